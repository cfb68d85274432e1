import { type IUniform, MeshBasicMaterial, type Texture } from 'three';
import type { VignettePatch } from './vignette-patch';

/** By Beer's law, `exp(-MIST_DENSITY)` is left of the light after one cell of the thickest mist. */
export const MIST_DENSITY = 1.9;

/** Of the ray marching through one cell. More show no difference. */
const STEPS = 2;

const DECLARATIONS = /* glsl */ `
uniform sampler2D mistCover;
uniform vec2 mistMapSize;
uniform float mistDrift;
varying vec3 vMistCell;

float readBillows(vec3 place) {
  vec3 wave = 2.3 * place + mistDrift * vec3(0.7, 0.4, -0.5);
  return sin(wave.x + 1.6 * sin(0.9 * wave.y + wave.z)) * sin(1.2 * wave.y - 0.8 * wave.x);
}

/** Thick above the ground; it thins out towards the top and where the mist ends. */
float readMist(vec3 place, float billows) {
  float cover = texture2D(mistCover, (vec2(place.x, -place.y) + 0.5) / mistMapSize).r;
  float top = 1.0 - smoothstep(0.25, 0.95, place.z + 0.2 * billows);
  return smoothstep(0.45, 0.95, cover + 0.1 * billows) * top * (0.75 + 0.4 * billows);
}
`;

const CELL = /* glsl */ `
#include <fog_vertex>
vMistCell = litPlace.xyz;
`;

/** Each cell is drawn by the sides through which one's look leaves it, so that it is also seen from within. */
const OPACITY = /* glsl */ `
#include <color_fragment>
vec3 way = vVignettePosition - cameraPosition;
float reach = length(way);
vec3 direction = way / reach + 0.00001;
vec3 sides = (vMistCell - 0.5 * sign(direction) - cameraPosition) / direction;
float entry = max(max(sides.x, sides.y), max(sides.z, 0.0));
float billows = readBillows(cameraPosition + 0.5 * (entry + reach) * direction);
float mist = 0.0;
for (int index = 0; index < ${STEPS}; index += 1) {
  mist += readMist(cameraPosition + direction * mix(entry, reach, (float(index) + 0.5) / ${STEPS}.0), billows);
}
// In one colour, the cells can be drawn in any order.
diffuseColor.a = 1.0 - exp(-${MIST_DENSITY} * mist * max(reach - entry, 0.0) / ${STEPS}.0);
`;

/** `mistCover` tells where on the map there is any, from 0 to 1. */
export function createMistMaterial(
  vignette: VignettePatch,
  uniforms: { mistCover: IUniform<Texture>; mistMapSize: IUniform; mistDrift: IUniform<number> },
): MeshBasicMaterial {
  const material = new MeshBasicMaterial({
    vertexColors: true,
    transparent: true,
    depthWrite: false,
    // The walls beside it begin where it ends.
    polygonOffset: true,
    polygonOffsetFactor: -1,
    polygonOffsetUnits: -1,
  });
  vignette.patchMaterialForVignette(material);
  const { onBeforeCompile } = material;
  const programKey = `${material.customProgramCacheKey()}_mist`;
  material.customProgramCacheKey = () => programKey;
  material.onBeforeCompile = (shader, renderer) => {
    onBeforeCompile(shader, renderer);
    Object.assign(shader.uniforms, uniforms);
    const vertexShader = shader.vertexShader.replace('#include <fog_vertex>', CELL);
    shader.vertexShader = `attribute vec4 litPlace;\nvarying vec3 vMistCell;\n${vertexShader}`;
    const fragmentShader = shader.fragmentShader.replace('#include <color_fragment>', OPACITY);
    shader.fragmentShader = `${DECLARATIONS}${fragmentShader}`;
  };
  return material;
}
