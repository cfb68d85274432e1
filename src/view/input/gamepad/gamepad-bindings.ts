import type { ControllerActionId } from '../../../config/controller-actions';
import {
  type ControllerBinding,
  type ControllerBindings,
  formatAxisBinding,
  formatButtonBinding,
  type ParsedControllerBinding,
  parseControllerBinding,
} from '../../../config/controller-bindings';
import { type GamepadReading, getConnectedGamepads } from './connected-gamepads';

/** Worn sticks don't return to their middle, so the first part of their way counts for nothing. */
export const AXIS_DEAD_ZONE = 0.35;

const REMAP_BUTTON_THRESHOLD = 0.7;
const REMAP_AXIS_THRESHOLD = 0.72;

/** Pads are read with every frame, and the texts hardly ever change. */
const parsedBindings = new Map<ControllerBinding, ParsedControllerBinding | null>();

function parseOnce(binding: ControllerBinding): ParsedControllerBinding | null {
  let parsed = parsedBindings.get(binding);
  if (parsed === undefined) {
    parsed = parseControllerBinding(binding);
    parsedBindings.set(binding, parsed);
  }
  return parsed;
}

/** From 0 to 1; 0 for an input that the pad doesn't have. */
export function readGamepadBindingValue(
  { axes, buttons }: GamepadReading,
  binding: ControllerBinding | null,
  deadZone = AXIS_DEAD_ZONE,
): number {
  const input = binding && parseOnce(binding);
  if (!input) return 0;
  if (input.kind === 'button') return readButton(buttons[input.index]);
  const deflection = (axes[input.index] ?? 0) * input.direction;
  return deflection > deadZone ? Math.min(1, (deflection - deadZone) / (1 - deadZone)) : 0;
}

function readButton(button: GamepadReading['buttons'][number] | undefined): number {
  if (button?.pressed) return 1;
  return Math.min(1, Math.max(0, button?.value || 0));
}

/** The strongest of the action's inputs on any pad. */
export function readControllerActionStrength(
  actionId: ControllerActionId,
  bindings: Readonly<ControllerBindings>,
  gamepads: readonly GamepadReading[],
  deadZone?: number,
): number {
  const [primary, secondary] = bindings[actionId];
  let strength = 0;
  for (const gamepad of gamepads) {
    strength = Math.max(
      strength,
      readGamepadBindingValue(gamepad, primary, deadZone),
      readGamepadBindingValue(gamepad, secondary, deadZone),
    );
  }
  return strength;
}

/** Every input that is pressed on any pad, the strongest first. */
export function listPressedGamepadBindings(
  buttonThreshold = REMAP_BUTTON_THRESHOLD,
  axisThreshold = REMAP_AXIS_THRESHOLD,
): ControllerBinding[] {
  const strengths = new Map<ControllerBinding, number>();
  const note = (binding: ControllerBinding, strength: number, threshold: number) => {
    if (strength >= threshold) strengths.set(binding, Math.max(strength, strengths.get(binding) ?? 0));
  };
  for (const { axes, buttons } of getConnectedGamepads()) {
    for (const [index, button] of buttons.entries()) {
      note(formatButtonBinding(index), readButton(button), buttonThreshold);
    }
    for (const [index, value] of axes.entries()) {
      note(formatAxisBinding(index, value), Math.abs(value), axisThreshold);
    }
  }
  return [...strengths]
    .sort(([a, strengthOfA], [b, strengthOfB]) => strengthOfB - strengthOfA || (a < b ? -1 : 1))
    .map(([binding]) => binding);
}
