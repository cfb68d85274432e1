import { AmbientLight, DirectionalLight, PointLight, Vector2 } from 'three';
import type { WorldView } from '../world-view';
import { halfLifeFraction } from './half-life';
import { LIGHTING_VIGNETTE_MAX_DARK_ALPHA } from './vignette-patch';
import { WORLD_TILE_SIZE } from './world-units';

/** The renderer divides what a light gives by pi; strengths in this file are shares of a surface's own colour. */
const FULL_STRENGTH = Math.PI;

/**
 * Tile pictures are drawn as they are; these lights fall only on surfaces without one. The ambient light
 * keeps the sides of blocks from turning black.
 */
const BASE_LIGHTS = {
  off: { ambient: 1, directional: 0 },
  normal: { ambient: 0.55, directional: 0.3 },
  fps: { ambient: 0.5, directional: 0.35 },
};
const EYE_LIGHT_STRENGTH = 0.5;

const CENTER_HALF_LIFE_MS = 95;
/** The centre lands on the hero once it is this close, in cells. */
const CENTER_EPSILON_TILES = 0.001;

/** The lights, and the centre around which the world is bright. */
export class ViewLighting {
  readonly ambientLight = new AmbientLight();
  readonly directionalLight = new DirectionalLight();
  /** Travels with the eye; made when first person is first lit, then only hidden and shown. */
  fpsPlayerLight: PointLight | null = null;
  /** In cells; follows the hero smoothly. */
  private readonly lightingCenterCurrent = new Vector2();
  /** False makes the centre jump to the hero: at the start and on a new level. */
  private lightingCenterInitialized = false;

  constructor(private readonly view: Pick<WorldView, 'core' | 'stage' | 'cameras' | 'vignette'>) {}

  addLights(): void {
    this.directionalLight.position.set(10, 10, 5);
    this.view.stage.scene.add(this.ambientLight, this.directionalLight);
  }

  clearLevel(): void {
    this.lightingCenterInitialized = false;
  }

  configureBaseLightingForPlayMode(): void {
    const { core, vignette } = this.view;
    const isLit = core.clientOptions.lightingEnabled && !core.isTerminalDisplayMode();
    vignette.vignetteUniforms.uMaxDarkAlpha.value = isLit ? LIGHTING_VIGNETTE_MAX_DARK_ALPHA : 0;
    const strengths = BASE_LIGHTS[isLit ? core.playMode : 'off'];
    this.ambientLight.intensity = strengths.ambient * FULL_STRENGTH;
    this.directionalLight.intensity = strengths.directional * FULL_STRENGTH;
    if (isLit && core.isFpsMode()) {
      this.showFpsPlayerLight();
    } else if (this.fpsPlayerLight) {
      this.fpsPlayerLight.visible = false;
    }
  }

  /** First person: at the eye. Otherwise it follows the hero's cell; true while it is on its way there. */
  updateLightingCenter(stepSeconds: number): boolean {
    const { core, cameras, vignette } = this.view;
    const { uLightingCenter, uIsFpsMode } = vignette.vignetteUniforms;
    uIsFpsMode.value = core.isFpsMode();
    if (uIsFpsMode.value) {
      uLightingCenter.value.set(cameras.camera.position.x, cameras.camera.position.y, 0);
      return false;
    }
    const center = this.lightingCenterCurrent;
    const fraction = this.lightingCenterInitialized ? halfLifeFraction(stepSeconds, CENTER_HALF_LIFE_MS) : 1;
    center.lerp(core.playerPos, fraction);
    if (center.distanceTo(core.playerPos) <= CENTER_EPSILON_TILES) center.copy(core.playerPos);
    this.lightingCenterInitialized = true;
    uLightingCenter.value.set(center.x * WORLD_TILE_SIZE, -center.y * WORLD_TILE_SIZE, 0);
    return !center.equals(core.playerPos);
  }

  updateFpsPlayerLightPosition(): void {
    if (!this.fpsPlayerLight || !this.view.core.isFpsMode()) return;
    this.fpsPlayerLight.position.copy(this.view.cameras.camera.position);
    this.fpsPlayerLight.position.z += 0.04;
  }

  private showFpsPlayerLight(): void {
    if (!this.fpsPlayerLight) {
      this.fpsPlayerLight = new PointLight(
        0xfff4d8,
        EYE_LIGHT_STRENGTH * FULL_STRENGTH,
        14 * WORLD_TILE_SIZE,
        1.35,
      );
      this.view.stage.scene.add(this.fpsPlayerLight);
    }
    this.fpsPlayerLight.visible = true;
    this.updateFpsPlayerLightPosition();
  }
}
