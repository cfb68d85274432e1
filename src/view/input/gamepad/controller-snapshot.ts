import {
  CONTROLLER_ACTION_IDS,
  type ControllerActionId,
  createControllerActionFlags,
  createControllerActionValues,
} from '../../../config/controller-actions';
import type { ControllerBindings } from '../../../config/controller-bindings';
import type { GamepadReading } from './connected-gamepads';
import { AXIS_DEAD_ZONE, readControllerActionStrength } from './gamepad-bindings';

const PRESS_THRESHOLD = 0.5;

const STICKS = ['dpad', 'left_stick', 'right_stick'] as const;

export type Stick = (typeof STICKS)[number];

const findStick = (id: ControllerActionId) => STICKS.find((stick) => id.startsWith(stick));

/** What the player holds with one finger: a button, or a stick with its four ways. A modifier does nothing by itself. */
const INPUTS: readonly (readonly ControllerActionId[])[] = [
  ...STICKS.map((stick) => CONTROLLER_ACTION_IDS.filter((id) => findStick(id) === stick)),
  ...CONTROLLER_ACTION_IDS.filter((id) => !findStick(id) && id !== 'run_modifier').map((id) => [id]),
];

type ActionFlags = Record<ControllerActionId, boolean>;

/** What the player does with all pads together. */
export interface ControllerActionSnapshot {
  /** No input was touched in the frame before. */
  isFirst: boolean;
  /** From 0 to 1. */
  values: Record<ControllerActionId, number>;
  /** The same without a dead zone: how far each input is really pushed. */
  deflections: Record<ControllerActionId, number>;
  active: ActionFlags;
  /** Active now, and not in the frame before. */
  pressed: ActionFlags;
  /** Active in the frame before, and not now. */
  released: ActionFlags;
}

export interface StickPosition {
  /** To the right. */
  x: number;
  /** Downwards. */
  y: number;
}

/** The dead zone shortens the way of a stick, and leaves its direction as it is. */
export function readStick({ deflections }: ControllerActionSnapshot, stick: Stick): StickPosition {
  const x = deflections[`${stick}_right`] - deflections[`${stick}_left`];
  const y = deflections[`${stick}_down`] - deflections[`${stick}_up`];
  const length = Math.hypot(x, y);
  if (length <= AXIS_DEAD_ZONE) return { x: 0, y: 0 };
  const share = Math.min(1, (length - AXIS_DEAD_ZONE) / (1 - AXIS_DEAD_ZONE) / length);
  return { x: x * share, y: y * share };
}

/** Reads the pads frame by frame, always into the same snapshot. */
export class ControllerSampler {
  /** Some input is touched. */
  isInUse = false;
  /** Some action has just become active. */
  hasPress = false;

  private readonly snapshot: ControllerActionSnapshot = {
    isFirst: true,
    values: createControllerActionValues(),
    deflections: createControllerActionValues(),
    active: createControllerActionFlags(),
    pressed: createControllerActionFlags(),
    released: createControllerActionFlags(),
  };
  private controllerPreviousActionState = createControllerActionFlags();
  /** Their press has had its effect, and nobody is told of its end. */
  private readonly consumed = new Set<ControllerActionId>();
  /** These seem untouched until they have rested. */
  private readonly ignored = new Set<(typeof INPUTS)[number]>();

  /** A press that was consumed has ended once the value has fallen to this. */
  constructor(private readonly releaseLevel = PRESS_THRESHOLD) {}

  sample(
    bindings: Readonly<ControllerBindings>,
    gamepads: readonly GamepadReading[],
  ): ControllerActionSnapshot {
    const { values, deflections, active, pressed, released } = this.snapshot;
    this.snapshot.isFirst = !this.isInUse;
    this.isInUse = false;
    this.hasPress = false;
    for (const id of CONTROLLER_ACTION_IDS) {
      const wasActive = this.controllerPreviousActionState[id];
      values[id] = readControllerActionStrength(id, bindings, gamepads);
      deflections[id] = readControllerActionStrength(id, bindings, gamepads, 0);
      active[id] = values[id] >= PRESS_THRESHOLD;
      pressed[id] = active[id] && !wasActive;
      released[id] = !active[id] && wasActive;
      this.controllerPreviousActionState[id] = active[id];
      this.isInUse ||= values[id] > 0 || released[id];
      this.hasPress ||= pressed[id];
    }
    for (const id of this.consumed) {
      pressed[id] = false;
      released[id] = false;
      if (!active[id] && values[id] <= this.releaseLevel) this.consumed.delete(id);
    }
    for (const input of this.ignored) {
      if (!this.isHeld(input)) this.ignored.delete(input);
      this.hide(input);
    }
    return this.snapshot;
  }

  /** What is held was meant for what the player saw before, and does nothing until it has rested. */
  ignoreHeld(keptStick?: Stick): void {
    for (const input of INPUTS) {
      if (keptStick && findStick(input[0]) === keptStick) {
        this.ignored.delete(input);
        continue;
      }
      if (this.isHeld(input)) this.ignored.add(input);
      this.hide(input);
    }
  }

  private isHeld(input: readonly ControllerActionId[]): boolean {
    return Math.hypot(...input.map((id) => this.snapshot.deflections[id])) > AXIS_DEAD_ZONE;
  }

  private hide(input: readonly ControllerActionId[]): void {
    const { values, deflections, active, pressed, released } = this.snapshot;
    for (const id of input) {
      values[id] = deflections[id] = 0;
      active[id] = pressed[id] = released[id] = false;
    }
  }

  consumeUntilRelease(id: ControllerActionId): void {
    this.consumed.add(id);
  }

  /** What is held from now on counts as pressed anew. */
  forget(): void {
    this.controllerPreviousActionState = createControllerActionFlags();
    this.consumed.clear();
    this.ignored.clear();
  }
}
