import './player-ui-numbers.css';

import { MathUtils, Vector3 } from 'three';
import { matchesMediaQuery, REDUCED_MOTION_QUERY } from '../../../config/device';
import { resolveThirdPersonZoomFactor } from '../../scene/camera-control';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { WorldView } from '../../world-view';
import { createDamageNumberCanvas, LEAST_NUMBER_HEIGHT, NUMBER_TEXT_HEIGHT } from './number-canvas';
import { type NumberBox, stackNumbers } from './number-stacking';

const LIFETIME_MS = 1980;
const FADE_DELAY_MS = 550;
const DEFAULT_SCALE = 1.1;
const HEAL_COLOR = '#72ec9e';
const OUTLINE = { strokeStyle: 'rgba(46, 22, 22, 0.72)', strokeWidthMultiplier: 1.2 };

/** Of the picture, at most. */
const WIDTH_SHARE = 0.94;
/** A number further outside the picture than this share of it is given up. */
const MARGIN = 0.1;

const FPS_HEIGHT = 144;
const FPS_RISE = 40;
const OVERHEAD_RISE = 84;
/** In pixels: clear of the hero and of the red numbers that leap off him. */
const OVERHEAD_LIFT = 40;
/** In pixels, from one number to the next above it. */
const GAP = 12;
/** In the camera's own frame: right before the eye and a little lower. */
const FPS_PLACE = new Vector3(0, -0.1, -0.42);
const FPS_LATERAL_SPREAD = 0.14;

interface PlayerUiNumberParticle {
  element: HTMLCanvasElement;
  /** As a share of the picture, from its top left. It keeps its place there, whatever the camera does. */
  lockedScreenXNorm: number;
  lockedScreenYNorm: number;
  /** In pixels, above that place. */
  liftPx: number;
  /** In pixels, over its whole life. */
  risePx: number;
  ageMs: number;
  /** Its place in the latest frame. */
  box: NumberBox;
}

/** What the hero gains, as elements of the page over the picture of the world. */
export class PlayerUiNumbers {
  /** The newest first. */
  private playerUiNumberParticles: PlayerUiNumberParticle[] = [];
  /** Lies exactly over the picture. Null until it is first needed. */
  private playerUiNumberOverlay: HTMLElement | null = null;

  constructor(private readonly view: Pick<WorldView, 'core' | 'stage' | 'pipeline' | 'cameras'>) {}

  spawnPlayerUiNumberParticle(label: string, fillStyle = HEAL_COLOR, scale = DEFAULT_SCALE): void {
    const { core, pipeline } = this.view;
    const element = createDamageNumberCanvas(label, { fillStyle, ...OUTLINE });
    const aspect = element.width / element.height;
    const widest = WIDTH_SHARE * pipeline.getRendererViewportSize().width;
    const height = Math.min(Math.max(LEAST_NUMBER_HEIGHT, scale * this.resolveBaseHeight()), widest / aspect);
    element.style.height = `${height}px`;
    this.ensurePlayerUiNumberOverlay().append(element);
    const place = this.projectPlayerUiNumberWorldAnchor();
    const rise = core.isFpsMode() ? FPS_RISE : OVERHEAD_RISE;
    this.playerUiNumberParticles.unshift({
      element,
      lockedScreenXNorm: (place.x + 1) / 2,
      lockedScreenYNorm: (1 - place.y) / 2,
      liftPx: core.isFpsMode() ? 0 : OVERHEAD_LIFT,
      risePx: matchesMediaQuery(REDUCED_MOTION_QUERY) ? 0 : rise,
      ageMs: 0,
      box: { x: 0, y: 0, width: aspect * height, height: NUMBER_TEXT_HEIGHT * height },
    });
  }

  /** True while a number is up. */
  updatePlayerUiNumberParticles(stepSeconds: number): boolean {
    if (this.playerUiNumberParticles.length === 0) return false;
    const { width, height } = this.view.stage.renderer.domElement.getBoundingClientRect();
    // They wait until the picture is seen again.
    if (width === 0 || height === 0) return false;
    this.playerUiNumberParticles = this.playerUiNumberParticles.filter((particle) => {
      particle.ageMs += stepSeconds * 1000;
      const progress = Math.min(1, particle.ageMs / LIFETIME_MS);
      // A long text is read to its end even where the hero is near the edge.
      const halfWidth = particle.box.width / 2;
      particle.box.x = MathUtils.clamp(particle.lockedScreenXNorm * width, halfWidth, width - halfWidth);
      particle.box.y = particle.lockedScreenYNorm * height - particle.liftPx - particle.risePx * progress;
      const opacity = resolveOpacity(particle);
      particle.element.style.opacity = opacity.toFixed(3);
      if (opacity <= 0.01) particle.element.remove();
      return opacity > 0.01;
    });
    stackNumbers(
      this.playerUiNumberParticles.map(({ box }) => box),
      GAP,
    );
    const drop = this.measureDropBelowMessages();
    for (const { element, box } of this.playerUiNumberParticles) {
      element.style.transform = `translate(${box.x}px, ${box.y + drop}px) translate(-50%, -50%)`;
    }
    return this.playerUiNumberParticles.length > 0;
  }

  /** In pixels. Several at once would climb into the messages over the hero; in first person they stand lower. */
  private measureDropBelowMessages(): number {
    if (this.view.core.isFpsMode()) return 0;
    const ceiling = Number.parseFloat(getComputedStyle(this.ensurePlayerUiNumberOverlay()).paddingTop) || 0;
    const tops = this.playerUiNumberParticles.map(({ box }) => box.y - box.height / 2);
    return Math.max(0, ceiling - Math.min(...tops));
  }

  clearPlayerUiNumberParticles(): void {
    for (const { element } of this.playerUiNumberParticles) element.remove();
    this.playerUiNumberParticles = [];
  }

  dispose(): void {
    this.clearPlayerUiNumberParticles();
    this.playerUiNumberOverlay?.remove();
    this.playerUiNumberOverlay = null;
  }

  private ensurePlayerUiNumberOverlay(): HTMLElement {
    if (this.playerUiNumberOverlay) return this.playerUiNumberOverlay;
    const overlay = document.createElement('div');
    overlay.className = 'vrl-player-ui-number-layer';
    this.view.stage.renderer.domElement.after(overlay);
    this.playerUiNumberOverlay = overlay;
    return overlay;
  }

  /** In pixels of the page. */
  private resolveBaseHeight(): number {
    const { core, cameras } = this.view;
    if (core.isFpsMode()) return FPS_HEIGHT;
    return 45 + (resolveThirdPersonZoomFactor(cameras.cameraDistance) - 0.5) * 50;
  }

  /** Over the hero's head; from -1 to 1 across the picture and up. */
  private projectPlayerUiNumberWorldAnchor(): Vector3 {
    const { core, cameras } = this.view;
    if (core.isFpsMode()) {
      const place = FPS_PLACE.clone();
      place.x = (Math.random() - 0.5) * FPS_LATERAL_SPREAD;
      return place.applyMatrix4(cameras.camera.projectionMatrix);
    }
    const { x, y } = core.playerPos;
    const height = 3.7 + (0.5 - resolveThirdPersonZoomFactor(cameras.cameraDistance)) * 6;
    return new Vector3(x * WORLD_TILE_SIZE, -y * WORLD_TILE_SIZE, height).project(cameras.getActiveCamera());
  }
}

function resolveOpacity({ ageMs, lockedScreenXNorm, lockedScreenYNorm }: PlayerUiNumberParticle): number {
  const isSeen = [lockedScreenXNorm, lockedScreenYNorm].every(
    (share) => share >= -MARGIN && share <= 1 + MARGIN,
  );
  const fade = MathUtils.clamp((ageMs - FADE_DELAY_MS) / (LIFETIME_MS - FADE_DELAY_MS), 0, 1);
  return isSeen ? Math.max(0, 1 - 1.05 * fade) : 0;
}
