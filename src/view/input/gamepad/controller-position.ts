import type { WorldView } from '../../world-view';
import type { MapStep } from '../commands/movement-keys';
import { getSeenDirection } from '../devices/camera-relative-direction';
import { type ControllerActionSnapshot, readStick } from './controller-snapshot';
import { DpadSteps } from './dpad-steps';
import { HeldRepeat } from './held-repeat';
import { getStickStep } from './stick-directions';

export type PositionParts = Pick<WorldView, 'core' | 'cameras' | 'inputState' | 'numberPad' | 'sender'>;

/** Leads the game's cursor over the map, with the d-pad or the left stick. */
export class ControllerPosition {
  private readonly stickRepeat = new HeldRepeat<string>();
  private readonly dpadRepeat = new HeldRepeat<string>(false);
  private readonly dpadSteps = new DpadSteps();

  constructor(private readonly view: PositionParts) {}

  moveCursor(snapshot: ControllerActionSnapshot): void {
    const pointed = getStickStep(readStick(snapshot, 'left_stick'));
    const direction = this.readDpad(snapshot) ?? this.follow(this.stickRepeat, pointed);
    if (direction) this.view.sender.sendInput(direction);
  }

  /** Two buttons are never pressed or released at once, so a tap counts when it ends. */
  private readDpad(snapshot: ControllerActionSnapshot): string | null {
    const isTap = !this.dpadRepeat.hasActed;
    const releasedStep = this.dpadSteps.update(getStickStep(readStick(snapshot, 'dpad')), Date.now());
    const repeated = this.follow(this.dpadRepeat, this.dpadSteps.preview);
    return releasedStep && isTap ? getSeenDirection(this.view, releasedStep) : repeated;
  }

  /** Only as fast as the game follows. */
  private follow(repeat: HeldRepeat<string>, step: MapStep | null): string | null {
    if (step && this.view.inputState.isGameBusy()) return null;
    return repeat.update(getSeenDirection(this.view, step));
  }

  clear(): void {
    this.dpadSteps.clear();
  }
}
