import { MathUtils, type OrthographicCamera, PerspectiveCamera, Vector3 } from 'three';
import { COARSE_POINTER_QUERY, matchesMediaQuery } from '../../config/device';
import { MAP_HEIGHT, MAP_WIDTH } from '../map/map-size';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import { copyPoseOfCamera, createPose, MAX_CAMERA_PITCH, MIN_CAMERA_PITCH } from './camera-pose';
import { FarLookCamera } from './far-look-camera';
import { halfLifeFraction } from './half-life';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from './world-units';

const OVERHEAD_FIELD_OF_VIEW = 75;

/** Bounds of the eye's pitch in first person: not quite straight down, and up as far as a neck bends. */
export const FIRST_PERSON_PITCH_MIN = -Math.PI / 2 + 0.03;
export const FIRST_PERSON_PITCH_MAX = 1.18;
const FIRST_PERSON_EYE_HEIGHT = 0.62 * WORLD_WALL_HEIGHT;
/** A hero who moves further than this at once was teleported or fell. */
const LONGEST_STEP = 2 * WORLD_TILE_SIZE;
/**
 * An eye that looks exactly between two directions has edges of walls exactly beside it, and renderers without a GPU then
 * draw those walls in one colour. In radians; nobody sees it.
 */
const TURN_FROM_EDGES = 1e-4;
/** How far ahead the point lies that the eye looks at. */
const LOOK_DISTANCE = 2.5 * WORLD_TILE_SIZE;

const CAMERA_FOLLOW_HALF_LIFE_MS = 85;
const PLAYER_MOVE_FOLLOW_HALF_LIFE_MS = 150;
const PLAYER_MOVE_SETTLE_DISTANCE = 0.02 * WORLD_TILE_SIZE;
const PAN_HALF_LIFE_MS = 135;
/** This close to where it glides to, the camera is there: nobody sees the rest of the way. */
const ARRIVAL_DISTANCE = 0.002 * WORLD_TILE_SIZE;
const PLAY_MODE_TRANSITION_HALF_LIFE_MS = 120;
const PLAY_MODE_SETTLE_DISTANCE = 0.077;

/**
 * Where the view is seen from. Angles are in radians. Yaw is where the camera looks: 0 down the map, pi up the
 * map, in both modes.
 */
export class ViewCameras {
  /** Exists from the construction of the view on. */
  camera!: PerspectiveCamera;

  /** From the overhead camera to the point that it follows. */
  cameraDistance = 20;
  /** Overhead, how high the camera stands above the ground; in first person, how far the eye looks up. */
  cameraPitch = Math.PI / 2 - 0.3;
  cameraYaw = Math.PI;

  /** How far the overhead camera was moved away from the hero, and where it glides to. */
  cameraPanX = 0;
  cameraPanY = 0;
  cameraPanTargetX = 0;
  cameraPanTargetY = 0;
  isCameraCenteredOnPlayer = true;

  /** The point on the ground that the overhead camera looks at; it trails behind the hero. */
  readonly cameraFollowCurrent = new Vector3();
  private cameraFollowInitialized = false;
  /** Where the hero stood when the last level was dropped; null once the new level has its hero. */
  private cellOnDroppedLevel: MapCell | null = null;
  /** The hero has stepped on, and the camera takes its time to come along. */
  private normalModePlayerMoveCameraFollowActive = false;

  /** The eye glides from cell to cell. Null: it is to be where the hero is at once. */
  private fpsStepCameraTargetTile: MapCell | null = null;
  /** On the clock of the frames. */
  private fpsStepCameraStartMs = 0;
  private fpsStepCameraDurationMs = 0;
  private readonly fpsStepCameraFrom = new Vector3();
  private readonly fpsStepCameraTo = new Vector3();
  private readonly farLook = new FarLookCamera();

  /** A change of mode blends from one pose into the other. */
  private playModeCameraTransitionActive = false;
  private readonly playModeCameraTransitionCurrent = createPose();

  /** Where the camera should be, worked out anew for each frame. */
  private readonly pose = createPose();
  private readonly followTarget = new Vector3();

  constructor(private readonly view: Pick<WorldView, 'core' | 'stepClock' | 'terminalCamera'>) {}

  createCamera({ width, height }: { width: number; height: number }): void {
    this.camera = new PerspectiveCamera(getOverheadFieldOfView(width / height), width / height, 0.1, 1000);
    this.camera.up.set(0, 0, 1);
    if (this.view.core.isFpsMode()) this.enterFirstPerson();
  }

  getActiveCamera(): PerspectiveCamera | OrthographicCamera {
    const { core, terminalCamera } = this.view;
    return core.isTerminalDisplayMode() ? terminalCamera.camera : this.camera;
  }

  /** For styles that are to move something along with the camera. */
  syncCameraSmoothingCssVariablesFromCode(): void {
    const { style } = document.documentElement;
    style.setProperty('--camera-follow-half-life-ms', String(CAMERA_FOLLOW_HALF_LIFE_MS));
    style.setProperty(
      '--camera-normal-player-move-follow-half-life-ms',
      String(PLAYER_MOVE_FOLLOW_HALF_LIFE_MS),
    );
  }

  clearLevel(): void {
    this.resetStepCamera();
    this.farLook.reset();
    this.normalModePlayerMoveCameraFollowActive = false;
    this.cellOnDroppedLevel = this.view.core.playerPos;
  }

  // --- modes

  setOverheadOrbit({ distance, pitch, yaw }: { distance?: number; pitch: number; yaw: number }): void {
    this.cameraDistance = distance ?? this.cameraDistance;
    this.cameraPitch = MathUtils.clamp(pitch, MIN_CAMERA_PITCH, MAX_CAMERA_PITCH);
    this.cameraYaw = yaw;
  }

  setFieldOfView(degrees: number): void {
    this.camera.fov = degrees;
    this.camera.updateProjectionMatrix();
  }

  /** The picture has another shape. */
  setAspect(aspect: number): void {
    this.camera.aspect = aspect;
    this.setFieldOfView(this.view.core.isFpsMode() ? this.camera.fov : getOverheadFieldOfView(aspect));
  }

  resolveFpsCameraFov(): number {
    return this.view.core.clientOptions.fpsFov;
  }

  enterFirstPerson(): void {
    this.setFieldOfView(this.resolveFpsCameraFov());
    this.cameraDistance = 0;
    this.cameraPitch = 0;
    this.resetStepCamera();
  }

  /** To the right and up. */
  turnEye(right: number, up: number): void {
    if (this.farLook.isOrbiting) {
      this.farLook.turn(right, up);
      return;
    }
    this.cameraYaw = wrapAngle(this.cameraYaw + right);
    this.cameraPitch = MathUtils.clamp(this.cameraPitch + up, FIRST_PERSON_PITCH_MIN, FIRST_PERSON_PITCH_MAX);
  }

  /** Where the eye looks, at the hero's place or away from it. */
  getActiveFpsAimYaw(): number {
    const isLookingFar = this.farLook.isOrbiting && this.view.core.positionCursor !== null;
    return isLookingFar ? this.farLook.yaw : this.cameraYaw;
  }

  leaveFirstPerson(): void {
    this.farLook.reset();
    this.setFieldOfView(getOverheadFieldOfView(this.camera.aspect));
    this.cameraFollowInitialized = false;
  }

  /** Call it before the mode's other settings change. */
  beginPlayModeCameraTransition(): void {
    copyPoseOfCamera(this.playModeCameraTransitionCurrent, this.camera);
    this.playModeCameraTransitionActive = true;
  }

  // --- following the hero

  followPlayerStep(): void {
    this.normalModePlayerMoveCameraFollowActive = true;
    this.recenterCameraOnPlayerIfNeeded();
  }

  /** How far the map still has to glide then; null once it rests. */
  getWayToHero(): Vector3 | null {
    const { core, terminalCamera } = this.view;
    const isBehind = this.normalModePlayerMoveCameraFollowActive && !core.positionCursor;
    if (!isBehind || core.isFpsMode()) return null;
    const target = this.getOverheadCameraFollowTarget().clone();
    const way = core.isTerminalDisplayMode()
      ? terminalCamera.measureWayTo(target)
      : target.sub(this.cameraFollowCurrent);
    return way.length() > PLAYER_MOVE_SETTLE_DISTANCE ? way : null;
  }

  recenterCameraOnPlayerIfNeeded(): void {
    if (this.isCameraCenteredOnPlayer) return;
    this.cameraPanX = 0;
    this.cameraPanY = 0;
    this.cameraPanTargetX = 0;
    this.cameraPanTargetY = 0;
    this.isCameraCenteredOnPlayer = true;
  }

  /** Over a place of the map, until the hero's next step. */
  centerCameraOnMinimapTile({ x, y }: MapCell): void {
    const { playerPos } = this.view.core;
    this.cameraPanX = (MathUtils.clamp(x, 0, MAP_WIDTH - 1) - playerPos.x) * WORLD_TILE_SIZE;
    this.cameraPanY = (playerPos.y - MathUtils.clamp(y, 0, MAP_HEIGHT - 1)) * WORLD_TILE_SIZE;
    this.cameraPanTargetX = this.cameraPanX;
    this.cameraPanTargetY = this.cameraPanY;
    this.isCameraCenteredOnPlayer = false;
  }

  /** True while it glides. */
  updateCameraPanInertia(stepSeconds: number): boolean {
    if (this.isCameraCenteredOnPlayer) return false;
    const wayX = this.cameraPanTargetX - this.cameraPanX;
    const wayY = this.cameraPanTargetY - this.cameraPanY;
    const isGliding = Math.hypot(wayX, wayY) > ARRIVAL_DISTANCE;
    const fraction = isGliding ? halfLifeFraction(stepSeconds, PAN_HALF_LIFE_MS) : 1;
    this.cameraPanX += wayX * fraction;
    this.cameraPanY += wayY * fraction;
    return isGliding;
  }

  resetStepCamera(): void {
    this.fpsStepCameraTargetTile = null;
  }

  // --- each frame

  /** True while it glides. */
  updateCamera(stepSeconds: number): boolean {
    const isGliding = this.view.core.isFpsMode()
      ? this.updateFirstPersonPose(stepSeconds)
      : this.updateOverheadPose(stepSeconds);
    if (this.playModeCameraTransitionActive) this.blendPlayModes(stepSeconds);
    const ownPose = this.farLook.isAway ? this.farLook.pose : this.pose;
    const { position, lookTarget } = this.playModeCameraTransitionActive
      ? this.playModeCameraTransitionCurrent
      : ownPose;
    this.camera.position.copy(position);
    this.camera.lookAt(lookTarget);
    const { core, terminalCamera } = this.view;
    if (core.isTerminalDisplayMode()) {
      terminalCamera.updateTerminalCamera(this.cameraFollowCurrent, this.cameraDistance);
    }
    return isGliding || this.playModeCameraTransitionActive;
  }

  private updateFirstPersonPose(stepSeconds: number): boolean {
    const { playerPos, positionCursor } = this.view.core;
    const target = this.fpsStepCameraTargetTile;
    if (target?.x !== playerPos.x || target.y !== playerPos.y) this.beginFpsStepCameraTransition(playerPos);
    const progress = Math.min(
      1,
      (performance.now() - this.fpsStepCameraStartMs) / this.fpsStepCameraDurationMs,
    );
    const { position, lookTarget } = this.pose;
    position.lerpVectors(this.fpsStepCameraFrom, this.fpsStepCameraTo, 1 - (1 - progress) ** 3);
    const across = -Math.cos(this.cameraPitch);
    const yaw = this.cameraYaw + TURN_FROM_EDGES;
    lookTarget
      .set(Math.sin(yaw) * across, Math.cos(yaw) * across, Math.sin(this.cameraPitch))
      .multiplyScalar(LOOK_DISTANCE)
      .add(position);
    if (positionCursor && !this.farLook.isOrbiting) {
      this.farLook.begin(this.camera, this.cameraYaw, this.cameraPitch);
    }
    return this.farLook.update(this.pose, positionCursor, stepSeconds) || progress < 1;
  }

  private beginFpsStepCameraTransition(cell: MapCell): void {
    const eye = this.pose.position;
    this.fpsStepCameraTo.set(cell.x * WORLD_TILE_SIZE, -cell.y * WORLD_TILE_SIZE, FIRST_PERSON_EYE_HEIGHT);
    const isStep =
      this.fpsStepCameraTargetTile !== null && eye.distanceTo(this.fpsStepCameraTo) <= LONGEST_STEP;
    this.fpsStepCameraFrom.copy(isStep ? eye : this.fpsStepCameraTo);
    this.fpsStepCameraStartMs = performance.now();
    this.fpsStepCameraDurationMs = this.view.stepClock.lastSharedStepMotionDurationMs;
    this.fpsStepCameraTargetTile = cell;
  }

  private updateOverheadPose(stepSeconds: number): boolean {
    const isGliding = this.followPlayer(stepSeconds);
    const { position, lookTarget } = this.pose;
    lookTarget.copy(this.cameraFollowCurrent);
    const across = Math.cos(this.cameraPitch);
    position
      .set(Math.sin(this.cameraYaw) * across, Math.cos(this.cameraYaw) * across, Math.sin(this.cameraPitch))
      .multiplyScalar(this.cameraDistance)
      .add(lookTarget);
    return isGliding;
  }

  private followPlayer(stepSeconds: number): boolean {
    const target = this.getOverheadCameraFollowTarget();
    const followsStep = this.normalModePlayerMoveCameraFollowActive && this.isCameraCenteredOnPlayer;
    const halfLifeMs = followsStep ? PLAYER_MOVE_FOLLOW_HALF_LIFE_MS : CAMERA_FOLLOW_HALF_LIFE_MS;
    const { playerPos, hasSeenPlayerPosition } = this.view.core;
    if (this.cellOnDroppedLevel) {
      // On a new level the camera jumps to the hero instead of flying there from the old place.
      if (this.cameraFollowCurrent.distanceTo(target) > LONGEST_STEP) this.cameraFollowInitialized = false;
      if (this.cellOnDroppedLevel !== playerPos) this.cellOnDroppedLevel = null;
    }
    const fraction = this.cameraFollowInitialized ? halfLifeFraction(stepSeconds, halfLifeMs) : 1;
    this.cameraFollowCurrent.lerp(target, fraction);
    this.cameraFollowInitialized = hasSeenPlayerPosition;
    const distance = this.cameraFollowCurrent.distanceTo(target);
    if (distance <= PLAYER_MOVE_SETTLE_DISTANCE) this.normalModePlayerMoveCameraFollowActive = false;
    if (distance > ARRIVAL_DISTANCE) return true;
    this.cameraFollowCurrent.copy(target);
    return false;
  }

  /** The player's cursor while there is one, else the hero. */
  private getOverheadCameraFollowTarget(): Vector3 {
    const { core } = this.view;
    if (core.positionCursor) {
      const { x, y } = core.positionCursor;
      return this.followTarget.set(x * WORLD_TILE_SIZE, -y * WORLD_TILE_SIZE, 0);
    }
    const { x, y } = core.playerPos;
    return this.followTarget.set(
      x * WORLD_TILE_SIZE + this.cameraPanX,
      -y * WORLD_TILE_SIZE + this.cameraPanY,
      0,
    );
  }

  private blendPlayModes(stepSeconds: number): void {
    const { position, lookTarget } = this.playModeCameraTransitionCurrent;
    const fraction = halfLifeFraction(stepSeconds, PLAY_MODE_TRANSITION_HALF_LIFE_MS);
    position.lerp(this.pose.position, fraction);
    lookTarget.lerp(this.pose.lookTarget, fraction);
    const distance = Math.max(
      position.distanceTo(this.pose.position),
      lookTarget.distanceTo(this.pose.lookTarget),
    );
    this.playModeCameraTransitionActive = distance > PLAY_MODE_SETTLE_DISTANCE;
  }
}

/** Above -pi, and pi at most. */
export function wrapAngle(radians: number): number {
  return Math.PI - MathUtils.euclideanModulo(Math.PI - radians, 2 * Math.PI);
}

/** In degrees. On a phone that lies it covers the width, so that fingers find cells as large as on one that stands. */
function getOverheadFieldOfView(aspect: number): number {
  if (aspect <= 1 || !matchesMediaQuery(COARSE_POINTER_QUERY)) return OVERHEAD_FIELD_OF_VIEW;
  const halfWidth = Math.tan(MathUtils.degToRad(OVERHEAD_FIELD_OF_VIEW / 2));
  return MathUtils.radToDeg(2 * Math.atan(halfWidth / aspect));
}
