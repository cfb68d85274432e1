import { type IUniform, MeshBasicMaterial, type Texture } from 'three';
import type { VignettePatch } from './vignette-patch';

/** By Beer's law, `exp(-MIST_DENSITY)` is left of the light after one cell of the thickest mist. */
export const MIST_DENSITY = 1.9;

/** From where a look enters a box of mist to where it leaves it. More show no difference. */
const SAMPLES = 12;

const VERTEX_DECLARATIONS = /* glsl */ `
attribute vec4 box;
uniform sampler2D mistCover;
uniform vec2 mistMapSize;
uniform float mistDrift;
varying vec3 vMistNearSides;
varying vec3 vMistWay;
centroid varying float vMist;

/** Thick above the ground; it thins out towards the top and where the mist ends. */
float readMist(vec3 place) {
  vec3 wave = 2.3 * place + mistDrift * vec3(0.7, 0.4, -0.5);
  float billows = sin(wave.x + 1.6 * sin(0.9 * wave.y + wave.z)) * sin(1.2 * wave.y - 0.8 * wave.x);
  billows += 0.5 * sin(1.8 * wave.x - 1.1 * wave.y + wave.z) * sin(1.7 * wave.y + 0.6 * wave.x);
  float cover = texture2D(mistCover, (vec2(place.x, -place.y) + 0.5) / mistMapSize).r;
  float top = 1.0 - smoothstep(0.25, 0.95, place.z + 0.2 * billows);
  return smoothstep(0.45, 0.95, cover + 0.1 * billows) * top * max(0.75 + 0.6 * billows, 0.0);
}
`;

/** Mist is smooth, so the corners of its quads tell how thick it is. Where a look enters the box, each pixel knows. */
const VERTEX = /* glsl */ `
#include <fog_vertex>
vMistNearSides = clamp(cameraPosition, vec3(box.xy, 0.0), vec3(box.zw, 1.0)) - cameraPosition;
vMistWay = vVignettePosition - cameraPosition + 0.00001;
vec3 mistEntries = vMistNearSides / vMistWay;
float mistEntry = clamp(max(max(mistEntries.x, mistEntries.y), mistEntries.z), 0.0, 1.0);
vMist = 0.0;
for (int index = 0; index < ${SAMPLES}; index += 1) {
  vMist += readMist(cameraPosition + vMistWay * mix(mistEntry, 1.0, (float(index) + 0.5) / ${SAMPLES}.0));
}
vMist *= ${MIST_DENSITY} / ${SAMPLES}.0 * length(vMistWay);
// The light falls on the mist, and not on what is behind it.
vVignettePosition = cameraPosition + 0.5 * (mistEntry + 1.0) * vMistWay;
// The walls beside it begin where it ends.
vec4 nearer = projectionMatrix * vec4(mvPosition.xyz * (1.0 - 0.03 / length(mvPosition.xyz)), 1.0);
gl_Position.z = nearer.z / nearer.w * gl_Position.w;
`;

const FRAGMENT_DECLARATIONS = /* glsl */ `
varying vec3 vMistNearSides;
varying vec3 vMistWay;
centroid varying float vMist;
`;

const OPACITY = /* glsl */ `
#include <color_fragment>
vec3 entries = vMistNearSides / vMistWay;
diffuseColor.a = 1.0 - exp(-vMist * (1.0 - clamp(max(max(entries.x, entries.y), entries.z), 0.0, 1.0)));
`;

/**
 * For boxes of mist, drawn by the sides through which one's look leaves them, so that they are also seen from within.
 * `mistCover` tells where on the map there is any, from 0 to 1.
 */
export function createMistMaterial(
  vignette: VignettePatch,
  uniforms: { mistCover: IUniform<Texture>; mistMapSize: IUniform; mistDrift: IUniform<number> },
): MeshBasicMaterial {
  const material = new MeshBasicMaterial({ vertexColors: true, transparent: true, depthWrite: false });
  vignette.patchMaterialForVignette(material, { lightsCorners: true });
  const { onBeforeCompile } = material;
  const programKey = `${material.customProgramCacheKey()}_mist`;
  material.customProgramCacheKey = () => programKey;
  material.onBeforeCompile = (shader, renderer) => {
    onBeforeCompile(shader, renderer);
    Object.assign(shader.uniforms, uniforms);
    const vertexShader = shader.vertexShader.replace('#include <fog_vertex>', VERTEX);
    shader.vertexShader = `${VERTEX_DECLARATIONS}${vertexShader}`;
    const fragmentShader = shader.fragmentShader.replace('#include <color_fragment>', OPACITY);
    shader.fragmentShader = `${FRAGMENT_DECLARATIONS}${fragmentShader}`;
  };
  return material;
}
