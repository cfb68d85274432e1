import { MathUtils } from 'three';
import type { WorldView } from '../world-view';
import { wrapAngle } from './view-cameras';
import { WORLD_TILE_SIZE } from './world-units';

const MIN_DISTANCE = 5;
const MAX_DISTANCE = 50;
const TERMINAL_MAX_DISTANCE = 160;
/** Radians for each pixel of the page. */
const ORBIT_SPEED = 0.01;
/** Cells for each pixel of the page. */
const PAN_SPEED = 0.05;

const YAW_SNAP_STEP = Math.PI / 4;
/** Of the remaining way, for each second. */
const YAW_SNAP_RATE = 10.5;
const YAW_SNAP_ARRIVAL = Math.PI / 1800;

/** How the player moves the overhead camera. */
export class CameraControl {
  private cameraYawSnapTarget: number | null = null;

  constructor(private readonly view: Pick<WorldView, 'core' | 'cameras' | 'frameClock'>) {}

  /** Away from the map, or towards it with a negative distance. */
  zoom(distance: number): void {
    const { core, cameras } = this.view;
    const farthest = core.isTerminalDisplayMode() ? TERMINAL_MAX_DISTANCE : MAX_DISTANCE;
    this.turnTo(cameras.cameraYaw, cameras.cameraPitch, {
      distance: MathUtils.clamp(cameras.cameraDistance + distance, MIN_DISTANCE, farthest),
    });
  }

  /** Turns the camera about what it looks at; in pixels of the page. */
  orbit(dx: number, dy: number): void {
    this.turn(dx * ORBIT_SPEED, dy * ORBIT_SPEED);
  }

  /** The same in radians. */
  turn(yaw: number, pitch: number): void {
    const { cameraYaw, cameraPitch } = this.view.cameras;
    this.cameraYawSnapTarget = null;
    this.turnTo(wrapAngle(cameraYaw + yaw), cameraPitch + pitch);
  }

  /** The map follows the mouse; in pixels of the page, or in units of so many cells. */
  panThirdPersonCameraByScreenDelta(dx: number, dy: number, cells?: number): void {
    const { core, cameras, frameClock } = this.view;
    const { cameraYaw, cameraPanX, cameraPanY } = cameras;
    const speed = cells ?? (core.clientOptions.invertTouchPanningDirection ? -PAN_SPEED : PAN_SPEED);
    const sin = Math.sin(cameraYaw) * speed;
    const cos = Math.cos(cameraYaw) * speed;
    cameras.centerCameraOnMinimapTile({
      x: core.playerPos.x + cameraPanX / WORLD_TILE_SIZE + dx * cos - dy * sin,
      y: core.playerPos.y - cameraPanY / WORLD_TILE_SIZE + dx * sin + dy * cos,
    });
    frameClock.requestFrame();
  }

  /** Lets the camera turn on to the nearest of eight directions, if the player wants that. */
  queueCameraYawSnap(): void {
    const { core, cameras, frameClock } = this.view;
    if (!core.clientOptions.snapCameraYawToNearest45) return;
    this.cameraYawSnapTarget = Math.round(cameras.cameraYaw / YAW_SNAP_STEP) * YAW_SNAP_STEP;
    frameClock.requestFrame();
  }

  /** True while it turns. */
  updateQueuedCameraYawSnap(stepSeconds: number): boolean {
    if (this.cameraYawSnapTarget === null) return false;
    const { core, cameras } = this.view;
    const way = wrapAngle(this.cameraYawSnapTarget - cameras.cameraYaw);
    const isWanted = core.clientOptions.snapCameraYawToNearest45 && !core.isFpsMode();
    const isTurning = Math.abs(way) > YAW_SNAP_ARRIVAL && isWanted;
    if (!isTurning) this.cameraYawSnapTarget = null;
    if (!isWanted) return false;
    const fraction = isTurning ? 1 - Math.exp(-stepSeconds * YAW_SNAP_RATE) : 1;
    cameras.setOverheadOrbit({
      yaw: wrapAngle(cameras.cameraYaw + way * fraction),
      pitch: cameras.cameraPitch,
    });
    return isTurning;
  }

  private turnTo(yaw: number, pitch: number, { distance }: { distance?: number } = {}): void {
    this.view.cameras.setOverheadOrbit({ distance, pitch, yaw });
    this.view.frameClock.requestFrame();
  }
}

/** From 0 with the overhead camera far away to 1 close to the map. */
export function resolveThirdPersonZoomFactor(cameraDistance: number): number {
  return MathUtils.clamp((MAX_DISTANCE - cameraDistance) / (MAX_DISTANCE - MIN_DISTANCE), 0, 1);
}
