import { DIRECTIONS } from '../../../config/directions';
import type { WorldView } from '../../world-view';
import { dispatchControllerKeyDown } from './controller-events';
import { type ControllerActionSnapshot, readStick } from './controller-snapshot';
import { HeldRepeat } from './held-repeat';
import { getStickStep } from './stick-directions';

/** Leads the game's cursor over the map, with the d-pad or the left stick. */
export class ControllerPosition {
  private readonly repeat = new HeldRepeat<string>();
  /** The stick that has just chosen the command still points at it. */
  private hasStickRested = false;

  constructor(private readonly view: Pick<WorldView, 'inputState'>) {}

  moveCursor(snapshot: ControllerActionSnapshot): void {
    const pointed = getStickStep(readStick(snapshot, 'left_stick'));
    this.hasStickRested ||= pointed === null;
    const step = getStickStep(readStick(snapshot, 'dpad')) ?? (this.hasStickRested ? pointed : null);
    // Only as fast as the game follows.
    if (step && this.view.inputState.isGameBusy()) return;
    const direction = DIRECTIONS.find(({ dx, dy }) => dx === step?.dx && dy === step.dy);
    const key = this.repeat.update(direction?.keyName ?? null);
    if (key) dispatchControllerKeyDown(key);
  }

  rest(): void {
    this.hasStickRested = false;
  }
}
