import { type Material, SpriteMaterial, type Vector2, Vector3 } from 'three';
import { amendFragmentShader, amendVertexShader } from './vignette-shader';
import { WORLD_TILE_SIZE } from './world-units';

export interface VignettePatchOptions {
  /** Flash as sprites do, in the place of one. */
  flashes?: boolean;
  /** Drop the fragments of empty texels. */
  bloodGroundDiscardEmptyTexels?: boolean;
  /** Add the sheen of pooled blood: the size of a pixel of its grid in texture coordinates. */
  bloodGroundSpecularEffectTexelSize?: Vector2;
  /** For meshes of many faces, none larger than a cell: each pixel then takes less time. */
  lightsCorners?: boolean;
}

/** The darkness at and beyond the lighting radius while lighting is on. */
export const LIGHTING_VIGNETTE_MAX_DARK_ALPHA = 0.68;

/** Darkens the world with distance from the lighting centre, inside the renderer's own materials. */
export class VignettePatch {
  /** Every patched material holds these very records, so writing a value reaches all of them at once. */
  readonly vignetteUniforms = {
    /** In the world; z stays 0. */
    uLightingCenter: { value: new Vector3() },
    uLightingRadius: { value: 20 * WORLD_TILE_SIZE },
    uFalloffPower: { value: 1.08 },
    /** 0 while lighting is off. */
    uMaxDarkAlpha: { value: LIGHTING_VIGNETTE_MAX_DARK_ALPHA },
    uIsFpsMode: { value: false },
    uBloodGroundStrength: { value: 1.5 },
    /** The strength that the sheen of blood was tuned for. */
    uBloodGroundSpecularReferenceStrength: { value: 2.5 },
  };

  /**
   * For every material of the map and of entities, right after it is made; a copy of a material needs it anew.
   * A patched sprite is never tinted: it flashes red as far as its colour lacks green.
   */
  patchMaterialForVignette(material: Material, options: VignettePatchOptions = {}): void {
    const texelSize = options.bloodGroundSpecularEffectTexelSize?.clone();
    const amendments = {
      flashes: options.flashes === true || material instanceof SpriteMaterial,
      discardsEmptyTexels: options.bloodGroundDiscardEmptyTexels === true,
      hasSheen: texelSize !== undefined,
      lightsCorners: options.lightsCorners === true,
    };
    const programKey = resolveVignetteProgramKey(options);
    material.customProgramCacheKey = () => programKey;
    material.onBeforeCompile = (shader) => {
      Object.assign(shader.uniforms, this.vignetteUniforms);
      if (texelSize) shader.uniforms.uBloodGroundSpecularEffectTexelSize = { value: texelSize };
      shader.vertexShader = amendVertexShader(shader.vertexShader, amendments);
      shader.fragmentShader = amendFragmentShader(shader.fragmentShader, amendments);
    };
    material.needsUpdate = true;
  }
}

/** Materials of one type with the same key share one compiled program. */
function resolveVignetteProgramKey(options: VignettePatchOptions): string {
  const texelSize = options.bloodGroundSpecularEffectTexelSize;
  const sheen = texelSize
    ? `_blood_ground_specular_v2_${texelSize.x.toFixed(8)}_${texelSize.y.toFixed(8)}`
    : '';
  const guard = options.bloodGroundDiscardEmptyTexels === true ? '_blood_ground_color_guard_v1' : '';
  const flash = options.flashes === true ? '_flash' : '';
  const corners = options.lightsCorners === true ? '_corners' : '';
  return `vignette_patch_v9${sheen}${guard}${flash}${corners}`;
}
