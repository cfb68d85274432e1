import { CustomBlending, DstAlphaFactor, MeshBasicMaterial, OneFactor, Vector2, ZeroFactor } from 'three';
import { isAndroidDevice } from '../../../config/device';
import { MAP_HEIGHT, MAP_WIDTH } from '../../map/map-size';
import type { VignettePatch } from '../../scene/vignette-patch';

/** The sheen was tuned for so many, however finely the blood is drawn. */
const SHEEN_PIXELS_PER_CELL = 128;

/** Needs a map. Wet blood shines, but for that a phone would have to look at each pixel a dozen times. */
export function createBloodGroundMaterial(vignette: VignettePatch): MeshBasicMaterial {
  const isSimple = isAndroidDevice();
  const material = new MeshBasicMaterial({
    transparent: true,
    depthWrite: false,
    toneMapped: false,
    alphaTest: isSimple ? 4 / 255 : 0.001,
    // It covers only what is drawn there already, never the void beyond the floors.
    premultipliedAlpha: true,
    blending: CustomBlending,
    blendSrc: DstAlphaFactor,
    blendSrcAlpha: ZeroFactor,
    blendDstAlpha: OneFactor,
  });
  vignette.patchMaterialForVignette(material, {
    lightsCorners: true,
    bloodGroundDiscardEmptyTexels: true,
    bloodGroundSpecularEffectTexelSize: isSimple
      ? undefined
      : new Vector2(1 / (MAP_WIDTH * SHEEN_PIXELS_PER_CELL), 1 / (MAP_HEIGHT * SHEEN_PIXELS_PER_CELL)),
  });
  return material;
}
