import type { Color, DataArrayTexture, IUniform, MeshBasicMaterial } from 'three';
import { createPictureArrayMaterial } from '../scene/picture-array-material';
import type { VignettePatch } from '../scene/vignette-patch';
import { SPRITE_DEPTH, SPRITE_FLASH_COLOR } from '../scene/vignette-shader';

/** Each corner tells where the light falls on it, and whether it counts as nearer when it is seen from above. */
const SPRITE_CORNER = /* glsl */ `
#include <fog_vertex>
vVignettePosition = litPlace.xyz;
if (litPlace.w > 0.0) {
  ${SPRITE_DEPTH}
}
`;

/** Red tells how clearly one sees the picture through mist, and green how strongly it flashes. */
const SPRITE_OPACITY = /* glsl */ `
diffuseColor = vec4(mix(mistColor, diffuseColor.rgb, vColor.r), diffuseColor.a * vColor.a);
float flashAmount = 1.0 - vColor.g;
`;

/** Draws many sprites at once, each as the library's own would look. */
export function createSpriteMaterial(
  vignette: VignettePatch,
  pictures: IUniform<DataArrayTexture>,
  mistColor: IUniform<Color>,
): MeshBasicMaterial {
  const material = createPictureArrayMaterial(vignette, pictures, { transparent: true, depthWrite: false });
  const { onBeforeCompile } = material;
  const programKey = `${material.customProgramCacheKey()}_sprites`;
  material.customProgramCacheKey = () => programKey;
  material.onBeforeCompile = (shader, renderer) => {
    onBeforeCompile(shader, renderer);
    shader.uniforms.mistColor = mistColor;
    const vertexShader = shader.vertexShader.replace('#include <fog_vertex>', SPRITE_CORNER);
    shader.vertexShader = `attribute vec4 litPlace;\n${vertexShader}`;
    shader.fragmentShader = `uniform vec3 mistColor;\n${shader.fragmentShader}`
      .replace('#include <color_fragment>', SPRITE_OPACITY)
      .replace('#include <fog_fragment>', `#include <fog_fragment>\n${SPRITE_FLASH_COLOR}`);
  };
  return material;
}
