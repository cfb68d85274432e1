/*
 * Checks ViewLighting against real three.js objects and a hand-made view holding the four things
 * it reads: core, stage, cameras and vignette. The tests change the fake core or the camera, call
 * the lighting, then read lights and uniforms. Nothing is rendered, so results are seen in the
 * same vector and light objects that a scene would use.
 */
import { PerspectiveCamera, Scene, type Vector3 } from 'three';
import { expect, test } from 'vitest';
import { ViewLighting } from './view-lighting';
import { VignettePatch } from './vignette-patch';

function createLighting() {
  const scene = new Scene();
  const core = {
    playerPos: { x: 10, y: 5 },
    playMode: 'normal',
    clientOptions: { lightingEnabled: true },
    // Reads playMode at each call, so a test changes mode by assigning core.playMode.
    isFpsMode: () => core.playMode === 'fps',
    isTerminalDisplayMode: () => false,
  };
  const camera = new PerspectiveCamera();
  const vignette = new VignettePatch();
  const view = { core, stage: { scene }, cameras: { camera }, vignette };
  const lighting = new ViewLighting(view as unknown as ConstructorParameters<typeof ViewLighting>[0]);
  lighting.addLights();
  // The vector inside the uniform is written in place, so this one reference shows each later
  // update.
  const center: Vector3 = vignette.vignetteUniforms.uLightingCenter.value;
  return { lighting, core, camera, center, scene, vignetteUniforms: vignette.vignetteUniforms };
}

test('the lighting centre jumps to the hero on a new level, glides after a step and waits during first person', () => {
  const { lighting, core, camera, center, vignetteUniforms } = createLighting();
  lighting.updateLightingCenter(1 / 60);
  expect(center.toArray()).toEqual([10, -5, 0]);

  core.playerPos = { x: 11, y: 5 };
  // Two steps of 47.5 ms add up to one half-life of 95 ms, so half of the one-cell way is left:
  // 10.5.
  lighting.updateLightingCenter(0.0475);
  lighting.updateLightingCenter(0.0475);
  expect(center.x).toBeCloseTo(10.5);

  core.playMode = 'fps';
  camera.position.set(40, -3, 0.6);
  lighting.updateLightingCenter(0.1);
  expect(center.toArray()).toEqual([40, -3, 0]);
  expect(vignetteUniforms.uIsFpsMode.value).toBe(true);
  core.playMode = 'normal';
  // First person writes the uniform but not the smoothed centre, so a step of no length shows 10.5
  // again.
  lighting.updateLightingCenter(0);
  expect(center.x, 'goes on from where it was').toBeCloseTo(10.5);
  // A second is over ten half-lives; the remaining 0.5 shrinks below 0.001 and the centre snaps to
  // exactly 11.
  for (let frame = 0; frame < 60; frame += 1) lighting.updateLightingCenter(1 / 60);
  expect(center.x).toBe(11);

  core.playerPos = { x: 70, y: 18 };
  lighting.clearLevel();
  lighting.updateLightingCenter(0);
  expect(center.toArray()).toEqual([70, -18, 0]);
});

test('lights follow the mode and the lighting setting, with one light for the eye', () => {
  const { lighting, core, camera, scene, vignetteUniforms } = createLighting();
  lighting.configureBaseLightingForPlayMode();
  const overheadStrength = lighting.directionalLight.intensity;
  expect(lighting.fpsPlayerLight).toBeNull();

  core.playMode = 'fps';
  camera.position.set(1, 2, 0.62);
  lighting.configureBaseLightingForPlayMode();
  const eyeLight = lighting.fpsPlayerLight;
  // The light sits 0.04 above the camera: 0.62 + 0.04.
  expect(eyeLight?.position.z).toBeCloseTo(0.66);
  expect(lighting.directionalLight.intensity).toBeGreaterThan(overheadStrength);

  core.clientOptions.lightingEnabled = false;
  lighting.configureBaseLightingForPlayMode();
  expect(eyeLight?.visible).toBe(false);
  expect(lighting.ambientLight.intensity / Math.PI, 'surfaces show their own colour').toBeCloseTo(1);
  expect([lighting.directionalLight.intensity, vignetteUniforms.uMaxDarkAlpha.value]).toEqual([0, 0]);

  core.clientOptions.lightingEnabled = true;
  lighting.configureBaseLightingForPlayMode();
  expect(lighting.fpsPlayerLight).toBe(eyeLight);
  expect(eyeLight?.visible).toBe(true);
  // Ambient, directional and a single eye light: switching lighting off and on adds no second one.
  expect(scene.children).toHaveLength(3);
});
