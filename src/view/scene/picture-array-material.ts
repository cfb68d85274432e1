/*
 * Makes an unlit material whose shader takes its picture from a layer of a texture array. The
 * vignette patches the material first; the hook set here then runs the vignette's own hook and
 * edits the shader text that it leaves.
 */
import {
  type DataArrayTexture,
  type IUniform,
  MeshBasicMaterial,
  type MeshBasicMaterialParameters,
} from 'three';
import type { VignettePatch } from './vignette-patch';

const PICTURE_POSITION = /* glsl */ `
#include <uv_vertex>
// Rows of a picture are counted from above.
vPicturePosition = vec3(uv.x, 1.0 - uv.y, pictureLayer);
`;
/**
 * Takes the place of the usual map lookup. As it multiplies, the picture's alpha also counts
 * towards `alphaTest` and blending.
 */
const PICTURE_COLOR = /* glsl */ `
diffuseColor *= texture(pictures, vPicturePosition);
`;

/**
 * Draws quads that show pictures of one texture array, each in the colour and opacity of its corners. `pictures` may
 * get another texture at any time.
 */
export function createPictureArrayMaterial(
  vignette: VignettePatch,
  pictures: IUniform<DataArrayTexture>,
  look: Pick<MeshBasicMaterialParameters, 'transparent' | 'alphaTest' | 'depthWrite'>,
): MeshBasicMaterial {
  const material = new MeshBasicMaterial({ vertexColors: true, ...look });
  vignette.patchMaterialForVignette(material, { lightsCorners: true });
  // Kept because the assignment below replaces it; unless it is called there, the vignette's
  // changes are lost.
  const { onBeforeCompile } = material;
  // Read once before the method is replaced, which would otherwise call itself. The suffix keeps
  // three.js from sharing a program with materials that lack this patch.
  const programKey = `${material.customProgramCacheKey()}_picture_array`;
  material.customProgramCacheKey = () => programKey;
  material.onBeforeCompile = (shader, renderer) => {
    onBeforeCompile(shader, renderer);
    // The uniform object itself is shared, so a new `pictures.value` shows without compiling
    // again.
    shader.uniforms.pictures = pictures;
    const vertexShader = shader.vertexShader.replace('#include <uv_vertex>', PICTURE_POSITION);
    shader.vertexShader = `attribute float pictureLayer;\nvarying vec3 vPicturePosition;\n${vertexShader}`;
    const fragmentShader = shader.fragmentShader.replace('#include <map_fragment>', PICTURE_COLOR);
    shader.fragmentShader = `uniform sampler2DArray pictures;\nvarying vec3 vPicturePosition;\n${fragmentShader}`;
  };
  return material;
}
