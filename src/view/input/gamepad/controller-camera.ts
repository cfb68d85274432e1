/*
 * Turns the sticks of a pad into camera moves, scaled by the seconds since the last step. From
 * above, the right stick pans; while the zoom button is held, it turns the camera and the left
 * stick zooms. In first person the right stick looks around, whatever the zoom button does. A turn
 * sets a flag, and the first update without turning clears it and queues a single yaw snap.
 */
import type { WorldView } from '../../world-view';
import { LOCKED_RADIANS_PER_PIXEL } from '../devices/first-person-mouse';
import { type ControllerActionSnapshot, readStick, type StickPosition } from './controller-snapshot';
import { AXIS_DEAD_ZONE } from './gamepad-bindings';
import { isDeflected } from './stick-directions';

// With a stick at its end, per second.
const LOOK_PIXELS = 700;
const PAN_CELLS = 9.2;
const ZOOM_DISTANCE = 14;
const TURN_RADIANS = Math.PI;

/** While the player holds the button to run. */
const FAST_PAN_FACTOR = 3;

export type CameraParts = Pick<WorldView, 'core' | 'cameras' | 'cameraControl' | 'fpsAim' | 'frameClock'>;

/** What the sticks do with the camera while the map is free. */
export class ControllerCamera {
  private controllerZoomCameraRotationActive = false;

  constructor(private readonly view: CameraParts) {}

  update(snapshot: ControllerActionSnapshot, stepSeconds: number): void {
    const { active, pressed } = snapshot;
    const isFirstPerson = this.view.core.isFpsMode();
    const isZooming = active.zoom_in && !isFirstPerson;
    const isStickPushed =
      pressed.left_stick_up || pressed.left_stick_down || pressed.left_stick_left || pressed.left_stick_right;
    // The left stick recenters only from above: in first person it walks, and with the zoom button
    // held it zooms.
    if (pressed.recenter_camera || (isStickPushed && !isFirstPerson && !isZooming)) this.recenter();

    const stick = readStick(snapshot, 'right_stick');
    if (isZooming) {
      const { y } = readStick(snapshot, 'left_stick');
      // A stick held at its end for half a second gives 1 * 14 * 0.5 = 7.
      if (Math.abs(y) > AXIS_DEAD_ZONE) this.view.cameraControl.zoom(y * ZOOM_DISTANCE * stepSeconds);
      this.rotate(stick, stepSeconds);
      return;
    }
    // Letting go of the zoom button in the middle of a turn ends the turn here.
    this.finishControllerZoomCameraRotation();
    if (!isDeflected(stick)) return;
    if (isFirstPerson) this.look(stick, stepSeconds);
    else this.pan(stick, stepSeconds * (active.run_modifier ? FAST_PAN_FACTOR : 1));
  }

  /** Lets the camera settle where the player has turned it. */
  finishControllerZoomCameraRotation(): void {
    // Runs at every update without zoom, so without this check a snap would be queued each time.
    if (!this.controllerZoomCameraRotationActive) return;
    this.controllerZoomCameraRotationActive = false;
    this.view.cameraControl.queueCameraYawSnap();
  }

  /**
   * Also called while the game asks for a direction in first person, when update doesn't run.
   */
  look({ x, y }: StickPosition, stepSeconds: number): void {
    const pixels = LOOK_PIXELS * stepSeconds;
    this.view.fpsAim.applyFpsLookDelta(x * pixels, y * pixels, LOCKED_RADIANS_PER_PIXEL);
  }

  private recenter(): void {
    this.view.cameras.recenterCameraOnPlayerIfNeeded();
    this.view.frameClock.requestFrame();
  }

  private pan({ x, y }: StickPosition, seconds: number): void {
    // The camera goes where the stick points, so the map comes towards it.
    const cells = -PAN_CELLS * seconds;
    // Running is already in the seconds: 0.1 s count as 0.3, which makes 2.76 cells instead of
    // 0.92.
    this.view.cameraControl.panThirdPersonCameraByScreenDelta(x, y, cells);
  }

  private rotate({ x, y }: StickPosition, stepSeconds: number): void {
    // Each axis has its own dead zone, so a push to the side with a slight slant turns the camera
    // without tilting it.
    const right = Math.abs(x) > AXIS_DEAD_ZONE ? x : 0;
    const down = Math.abs(y) > AXIS_DEAD_ZONE ? y : 0;
    if (right === 0 && down === 0) {
      this.finishControllerZoomCameraRotation();
      return;
    }
    this.controllerZoomCameraRotationActive = true;
    const radians = TURN_RADIANS * stepSeconds;
    this.view.cameraControl.turn(right * radians, down * radians);
  }
}
