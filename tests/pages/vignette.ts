/*
 * Gives the page one function that renders a single textured surface through the vignette patch
 * and returns the four bytes of its middle pixel. Every call builds a new patch, texture, material
 * and scene. Renderer and camera are shared between calls, so the camera is placed again for each
 * sample.
 */
import '../../src/view/scene/display-color';

import {
  DataTexture,
  LinearSRGBColorSpace,
  type Material,
  Mesh,
  MeshBasicMaterial,
  OrthographicCamera,
  PlaneGeometry,
  Scene,
  Sprite,
  SpriteMaterial,
  Vector2,
  WebGLRenderer,
} from 'three';
import { VignettePatch, type VignettePatchOptions } from '../../src/view/scene/vignette-patch';

// Draws one patched surface and reads the colour in its middle.

interface Sample {
  surface: 'mesh' | 'sprite';
  /** The material's own colour. */
  color: string;
  /** Red, green, blue and alpha of the texture's one texel. */
  texel: [number, number, number, number];
  /** From the lighting centre, in world units. */
  distance?: number;
  isFpsMode?: boolean;
  isBlood?: boolean;
}

const renderer = new WebGLRenderer({ preserveDrawingBuffer: true, alpha: true });
// Without an sRGB conversion at the end, the bytes read are the linear values of the shader.
renderer.outputColorSpace = LinearSRGBColorSpace;
renderer.setSize(9, 9);
/**
 * The view is one unit wide and high, like the plane and the sprite, so the surface fills the
 * canvas.
 */
const camera = new OrthographicCamera(-0.5, 0.5, 0.5, -0.5, 0.1, 10);

function readPatchedColor(sample: Sample): number[] {
  const vignette = new VignettePatch();
  vignette.vignetteUniforms.uIsFpsMode.value = sample.isFpsMode === true;
  const map = new DataTexture(new Uint8Array(sample.texel), 1, 1);
  map.needsUpdate = true;
  const options: VignettePatchOptions = sample.isBlood
    ? { bloodGroundDiscardEmptyTexels: true, bloodGroundSpecularEffectTexelSize: new Vector2(0.01, 0.01) }
    : {};
  const appearance = { map, color: sample.color, transparent: true };
  const material: Material =
    sample.surface === 'sprite' ? new SpriteMaterial(appearance) : new MeshBasicMaterial(appearance);
  vignette.patchMaterialForVignette(material, options);
  const object =
    material instanceof SpriteMaterial ? new Sprite(material) : new Mesh(new PlaneGeometry(), material);
  // Surface and camera move together: the surface stays in the middle, and only its distance from
  // the world's origin changes.
  object.position.x = sample.distance ?? 0;
  camera.position.set(object.position.x, 0, 5);
  renderer.render(new Scene().add(object), camera);
  const context = renderer.getContext();
  const pixel = new Uint8Array(4);
  // Of 9 by 9 pixels, counted from 0, column 4 and row 4 are the centre.
  context.readPixels(4, 4, 1, 1, context.RGBA, context.UNSIGNED_BYTE, pixel);
  return [...pixel];
}

const testWindow = { readPatchedColor };
export type VignetteTestWindow = typeof testWindow;
Object.assign(window, testWindow);
