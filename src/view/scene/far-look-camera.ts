import { type Camera, MathUtils } from 'three';
import type { MapCell } from '../view-core';
import {
  type CameraPose,
  copyPoseOfCamera,
  createPose,
  MAX_CAMERA_PITCH,
  MIN_CAMERA_PITCH,
} from './camera-pose';
import { halfLifeFraction } from './half-life';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from './world-units';

const ORBIT_DISTANCE = 4.4 * WORLD_TILE_SIZE;
const ORBIT_HEIGHT = 0.18 * WORLD_WALL_HEIGHT;
/** Somewhat above the middle of the cursor's glow. */
const FOCUS_HEIGHT = 0.8 * WORLD_WALL_HEIGHT;
const LOWEST_FIRST_PITCH = Math.PI / 4;
/** From there the hand seems to turn the map and not the head: more slowly, and the other way up. */
const TURN_SPEED = 0.5;

const FOLLOW_HALF_LIFE_MS = 115;
/** While the player turns the eye, it keeps up with the hand. */
const TURNING_HALF_LIFE_MS = 34;
const TURNING_WINDOW_MS = 220;
const RETURN_HALF_LIFE_MS = 52;
/** This close to where it glides to, the eye is there. */
const ARRIVAL_DISTANCE = 0.002 * WORLD_TILE_SIZE;
const RETURN_ARRIVAL_DISTANCE = 0.05 * WORLD_TILE_SIZE;

/** In first person, while the game asks for a place: the eye leaves the hero and circles the cursor. */
export class FarLookCamera {
  /** Where the eye is, as long as it is away from the hero. */
  readonly pose = createPose();
  isAway = false;
  isOrbiting = false;
  /** In radians, as `ViewCameras` counts it. */
  yaw = 0;
  private pitch = 0;
  /** On the clock of the frames. */
  private turningUntilMs = 0;
  private readonly orbit = createPose();

  begin(camera: Camera, yaw: number, pitch: number): void {
    copyPoseOfCamera(this.pose, camera);
    this.isAway = true;
    this.isOrbiting = true;
    this.turningUntilMs = 0;
    this.yaw = yaw;
    this.pitch = Math.max(pitch, LOWEST_FIRST_PITCH);
  }

  /** To be at the hero's eyes at once. */
  reset(): void {
    this.isAway = false;
    this.isOrbiting = false;
  }

  turn(right: number, up: number): void {
    this.yaw += TURN_SPEED * right;
    this.pitch = MathUtils.clamp(this.pitch - TURN_SPEED * up, MIN_CAMERA_PITCH, MAX_CAMERA_PITCH);
    this.turningUntilMs = performance.now() + TURNING_WINDOW_MS;
  }

  /** `home` is the pose of the hero's eyes. True while the eye glides. */
  update(home: CameraPose, cursor: MapCell | null, stepSeconds: number): boolean {
    this.isOrbiting = cursor !== null;
    if (!this.isAway) return false;
    const isTurning = performance.now() <= this.turningUntilMs;
    const followHalfLifeMs = isTurning ? TURNING_HALF_LIFE_MS : FOLLOW_HALF_LIFE_MS;
    const aim = cursor ? this.placeAround(cursor) : home;
    const fraction = halfLifeFraction(stepSeconds, cursor ? followHalfLifeMs : RETURN_HALF_LIFE_MS);
    const { position, lookTarget } = this.pose;
    position.lerp(aim.position, fraction);
    lookTarget.lerp(aim.lookTarget, fraction);
    const distance = Math.max(position.distanceTo(aim.position), lookTarget.distanceTo(aim.lookTarget));
    const isGliding = distance > (cursor ? ARRIVAL_DISTANCE : RETURN_ARRIVAL_DISTANCE);
    if (!isGliding && !cursor) this.isAway = false;
    return isGliding;
  }

  private placeAround({ x, y }: MapCell): CameraPose {
    const { position, lookTarget } = this.orbit;
    lookTarget.set(x * WORLD_TILE_SIZE, -y * WORLD_TILE_SIZE, FOCUS_HEIGHT);
    const across = ORBIT_DISTANCE * Math.cos(this.pitch);
    position.set(
      lookTarget.x + across * Math.sin(this.yaw),
      lookTarget.y + across * Math.cos(this.yaw),
      ORBIT_HEIGHT + ORBIT_DISTANCE * Math.sin(this.pitch),
    );
    return this.orbit;
  }
}
