import { CanvasTexture, MathUtils, Sprite, SpriteMaterial, Vector3 } from 'three';
import { matchesMediaQuery, REDUCED_MOTION_QUERY } from '../../../config/device';
import { TERMINAL_CELL_ASPECT } from '../../scene/terminal-camera';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { createDamageNumberCanvas, LEAST_NUMBER_HEIGHT, NUMBER_TEXT_HEIGHT } from './number-canvas';
import { stackNumbers } from './number-stacking';
import { resolveCollidableParticleWallCollision } from './particle-walls';

const LIFETIME_MS = 1860;
/** Over everything that stands or lies on the map. */
const RENDER_ORDER = 940;
/** Between two numbers, as a share of their height. */
const GAP = 0.06;
/** Lifted by this many of its own heights, a number is gone: only the latest blows are still read. */
const HIGHEST_LIFT = 3;
/** How fast a number makes room for a newer one, per second. */
const LIFT_RATE = 25;

// In the world: a leap, a fall and a small bounce.
const HEIGHT = 1.386;
const FADE_DELAY_MS = 250;
const START_Z = 0.3;
const FLOOR_Z = 0.02;
const LEAP_SPEED = [9.75, 12] as const;
const LEAP_ANGLE = MathUtils.degToRad(10);
const GRAVITY = 18.4;
const DRAG = 2.4;
const RADIUS = 0.055;
const WALL_BOUNCE = 0.35;
const FLOOR_BOUNCE = 0.22;
const FLOOR_FRICTION = 0.82;

// In first person, in the camera's own frame: right before the eye, rising from below.
const FPS_HEIGHT = 0.152;
const FPS_DISTANCE = 0.42;
const FPS_START_Y = -0.25;
/** The number starts no lower than this share of the way from the middle of the picture to its edge. */
const FPS_LOWEST_SHARE = 0.6;
const FPS_LATERAL_SPREAD = 0.14;
const FPS_RISE = 0.34;
const FPS_FADE_START = 0.42;

interface PlayerDamageNumberParticle {
  sprite: Sprite;
  width: number;
  height: number;
  ageMs: number;
  /** Where it would be if it were alone. */
  place: Vector3;
  /** How far above that it gives way to newer ones. */
  lift: number;
  /** Null for one that keeps its place, since the player wants little to move. */
  velocity: Vector3 | null;
  /** In the camera's frame; null for one that was not seen through the hero's eyes. */
  fpsCameraLocalAnchor: Vector3 | null;
}

/** The red numbers: sprites of the world. */
export class PlayerDamageNumbers {
  private readonly playerDamageNumberParticles: PlayerDamageNumberParticle[] = [];

  constructor(
    private readonly view: Pick<WorldView, 'core' | 'stage' | 'pipeline' | 'cameras' | 'tileRenderer'>,
  ) {}

  spawnPlayerDamageNumberParticle({ x, y }: MapCell, label: string): void {
    const { core, stage } = this.view;
    const canvas = createDamageNumberCanvas(label);
    const map = new CanvasTexture(canvas);
    map.anisotropy = stage.resolveTextureAnisotropyLevel();
    const sprite = new Sprite(new SpriteMaterial({ map, depthTest: false, depthWrite: false }));
    sprite.renderOrder = RENDER_ORDER;
    stage.scene.add(sprite);
    const height = core.isFpsMode() ? FPS_HEIGHT : Math.max(HEIGHT, this.resolveLeastHeight());
    this.playerDamageNumberParticles.push({
      sprite,
      width: (height * canvas.width) / canvas.height,
      height,
      ageMs: 0,
      place: new Vector3(x * WORLD_TILE_SIZE, -y * WORLD_TILE_SIZE, START_Z),
      lift: 0,
      velocity: matchesMediaQuery(REDUCED_MOTION_QUERY) ? null : createLeap(),
      fpsCameraLocalAnchor: core.isFpsMode() ? this.createFpsAnchor() : null,
    });
  }

  /** True while a number is up. */
  updatePlayerDamageNumberParticles(stepSeconds: number): boolean {
    const particles = this.playerDamageNumberParticles;
    for (let index = particles.length - 1; index >= 0; index -= 1) {
      const particle = particles[index];
      particle.ageMs += stepSeconds * 1000;
      this.move(particle, stepSeconds);
      if (particle.sprite.material.opacity <= 0.01) this.disposePlayerDamageNumberParticle(index);
    }
    if (particles.length > 0) this.keepApart(stepSeconds);
    return particles.length > 0;
  }

  clearPlayerDamageNumberParticles(): void {
    const particles = this.playerDamageNumberParticles;
    while (particles.length > 0) this.disposePlayerDamageNumberParticle(particles.length - 1);
  }

  private disposePlayerDamageNumberParticle(index: number): void {
    const [{ sprite }] = this.playerDamageNumberParticles.splice(index, 1);
    sprite.removeFromParent();
    sprite.material.map?.dispose();
    sprite.material.dispose();
  }

  private move(particle: PlayerDamageNumberParticle, stepSeconds: number): void {
    const { core } = this.view;
    const { sprite, width, height, ageMs, place, velocity, fpsCameraLocalAnchor } = particle;
    const progress = Math.min(1, ageMs / LIFETIME_MS);
    const isBeforeEye = fpsCameraLocalAnchor !== null && core.isFpsMode();
    if (isBeforeEye) this.hangBeforeEye(place, fpsCameraLocalAnchor, velocity ? progress : 0);
    else if (velocity) this.fly(place, velocity, stepSeconds);
    const scale = isBeforeEye ? 1 + 0.06 * progress : 1 + 0.08 * (1 - progress);
    const aspect = core.isTerminalDisplayMode() ? TERMINAL_CELL_ASPECT : 1;
    sprite.scale.set(width * scale, (height * scale) / aspect, 1);
    sprite.material.opacity = isBeforeEye
      ? 1 - Math.max(0, (progress - FPS_FADE_START) / (1 - FPS_FADE_START)) ** 1.7
      : 1 - MathUtils.clamp((ageMs - FADE_DELAY_MS) / (LIFETIME_MS - FADE_DELAY_MS), 0, 1) ** 2;
  }

  private fly(position: Vector3, velocity: Vector3, stepSeconds: number): void {
    const drag = Math.exp(-DRAG * stepSeconds);
    velocity.set(velocity.x * drag, velocity.y * drag, velocity.z - GRAVITY * stepSeconds);
    position.addScaledVector(velocity, stepSeconds);
    resolveCollidableParticleWallCollision(this.view, position, velocity, RADIUS, WALL_BOUNCE);
    if (position.z >= FLOOR_Z) return;
    position.z = FLOOR_Z;
    velocity.set(velocity.x * FLOOR_FRICTION, velocity.y * FLOOR_FRICTION, -FLOOR_BOUNCE * velocity.z);
  }

  /** Whatever the camera does, the number keeps its place in the picture. */
  private hangBeforeEye(position: Vector3, anchor: Vector3, progress: number): void {
    const { camera } = this.view.cameras;
    position.copy(anchor);
    position.y += FPS_RISE * progress;
    position.applyQuaternion(camera.quaternion).add(camera.position);
  }

  /** Several blows may fall at once, and one number before another would read as a third. */
  private keepApart(stepSeconds: number): void {
    const { position: eye, quaternion } = this.view.cameras.getActiveCamera();
    const right = new Vector3(1, 0, 0).applyQuaternion(quaternion);
    const up = new Vector3(0, 1, 0).applyQuaternion(quaternion);
    const newestFirst = this.playerDamageNumberParticles.toReversed();
    const boxes = newestFirst.map(({ sprite: { scale }, place }) => {
      const fromEye = place.clone().sub(eye);
      const height = NUMBER_TEXT_HEIGHT * scale.y;
      return { x: fromEye.dot(right), y: -fromEye.dot(up), width: scale.x, height };
    });
    const alone = boxes.map(({ y }) => y);
    stackNumbers(boxes, GAP * newestFirst[0].sprite.scale.y);
    newestFirst.forEach((particle, index) => {
      const lift = alone[index] - boxes[index].y;
      particle.lift = particle.velocity ? MathUtils.damp(particle.lift, lift, LIFT_RATE, stepSeconds) : lift;
      const { sprite, place } = particle;
      sprite.position.copy(place).addScaledVector(up, particle.lift);
      sprite.material.opacity *= MathUtils.clamp(HIGHEST_LIFT - particle.lift / sprite.scale.y, 0, 1);
    });
  }

  private createFpsAnchor(): Vector3 {
    const halfPictureHeight = FPS_DISTANCE / this.view.cameras.camera.projectionMatrix.elements[5];
    return new Vector3(
      (Math.random() - 0.5) * FPS_LATERAL_SPREAD,
      Math.max(FPS_START_Y, -FPS_LOWEST_SHARE * halfPictureHeight),
      -FPS_DISTANCE,
    );
  }

  /** In world units at the hero's place; small screens and a far camera make a number small. */
  private resolveLeastHeight(): number {
    const { core, cameras, pipeline } = this.view;
    const distance = core.isTerminalDisplayMode() ? 1 : cameras.cameraDistance;
    const pictureWidth = (2 * distance) / cameras.getActiveCamera().projectionMatrix.elements[0];
    return (LEAST_NUMBER_HEIGHT * pictureWidth) / pipeline.getRendererViewportSize().width;
  }
}

/** Almost straight up, to any side. */
function createLeap(): Vector3 {
  const speed = MathUtils.lerp(...LEAP_SPEED, Math.random());
  const side = 2 * Math.PI * Math.random();
  const across = speed * Math.sin(LEAP_ANGLE);
  return new Vector3(Math.cos(side) * across, Math.sin(side) * across, speed * Math.cos(LEAP_ANGLE));
}
