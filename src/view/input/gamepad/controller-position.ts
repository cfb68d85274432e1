import type { WorldView } from '../../world-view';
import { getSeenDirection } from '../devices/camera-relative-direction';
import { type ControllerActionSnapshot, readStick } from './controller-snapshot';
import { HeldRepeat } from './held-repeat';
import { getStickStep } from './stick-directions';

export type PositionParts = Pick<WorldView, 'core' | 'cameras' | 'inputState' | 'numberPad' | 'sender'>;

/** Leads the game's cursor over the map, with the d-pad or the left stick. */
export class ControllerPosition {
  private readonly repeat = new HeldRepeat<string>();
  /** The stick that has just chosen the command still points at it. */
  private hasStickRested = false;

  constructor(private readonly view: PositionParts) {}

  moveCursor(snapshot: ControllerActionSnapshot): void {
    const pointed = getStickStep(readStick(snapshot, 'left_stick'));
    this.hasStickRested ||= pointed === null;
    const step = getStickStep(readStick(snapshot, 'dpad')) ?? (this.hasStickRested ? pointed : null);
    // Only as fast as the game follows.
    if (step && this.view.inputState.isGameBusy()) return;
    const direction = this.repeat.update(getSeenDirection(this.view, step));
    if (direction) this.view.sender.sendInput(direction);
  }

  rest(): void {
    this.hasStickRested = false;
  }
}
