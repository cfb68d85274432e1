/*
 * Reads stored gamepad mappings and converts single inputs between text and parsed form. A mapping
 * is taken apart by action and then by slot; each text is parsed and written anew, so equal inputs
 * end up as equal strings. Nothing is kept between calls, and the defaults are only read.
 */
import { CONTROLLER_ACTION_IDS, type ControllerActionId } from './controller-actions';
import { isPlainObject } from './plain-object';

/** One input of a pad as it is stored, numbered as in the browser's standard gamepad layout. */
export type ControllerBinding = `button:${number}` | `axis:${number}:${'+' | '-'}`;

/** Null is a slot that the player emptied. */
type ControllerBindingPair = [primary: ControllerBinding | null, secondary: ControllerBinding | null];

/**
 * After normalising, every action has a pair and no pair names one input twice. Two actions may
 * share an input, and the first slot may be empty while the second is not.
 */
export type ControllerBindings = Record<ControllerActionId, ControllerBindingPair>;

export type ParsedControllerBinding =
  | { readonly kind: 'button'; readonly index: number }
  | { readonly kind: 'axis'; readonly index: number; readonly direction: -1 | 1 };

/**
 * Readonly covers the actions but not the pairs inside, so copy a pair before editing it.
 */
export const defaultControllerBindings: Readonly<ControllerBindings> = {
  dpad_up: ['button:12', null],
  dpad_down: ['button:13', null],
  dpad_left: ['button:14', null],
  dpad_right: ['button:15', null],
  left_stick_up: ['axis:1:-', null],
  left_stick_down: ['axis:1:+', null],
  left_stick_left: ['axis:0:-', null],
  left_stick_right: ['axis:0:+', null],
  right_stick_up: ['axis:3:-', null],
  right_stick_down: ['axis:3:+', null],
  right_stick_left: ['axis:2:-', null],
  right_stick_right: ['axis:2:+', null],
  confirm: ['button:0', 'button:7'],
  search: ['button:2', null],
  cancel_or_context: ['button:1', null],
  action_menu: ['button:4', null],
  run_modifier: ['button:6', null],
  zoom_in: ['button:5', null],
  recenter_camera: [null, null],
  toggle_large_minimap: ['button:11', null],
  pause_menu: ['button:9', null],
  open_inventory: ['button:3', null],
  open_character: ['button:8', null],
};

function createBindingPair(
  primary: ControllerBinding | null,
  secondary: ControllerBinding | null = null,
): ControllerBindingPair {
  // A new array each time, which keeps callers from editing the defaults.
  return [primary, secondary];
}

export function formatButtonBinding(index: number): ControllerBinding {
  return `button:${normalizeIndex(index)}`;
}

/**
 * A direction of 0 counts as positive.
 */
export function formatAxisBinding(index: number, direction: number): ControllerBinding {
  return `axis:${normalizeIndex(index)}:${direction < 0 ? '-' : '+'}`;
}

/**
 * Cuts off fractions and lifts negatives to 0: 7.9 gives 7 and -3 gives 0.
 */
function normalizeIndex(index: number): number {
  return Math.max(0, Math.trunc(index));
}

export function parseControllerBinding(text: string | null | undefined): ParsedControllerBinding | null {
  // Matches the whole text in either case. An axis needs its sign and a button may not have one,
  // so 'axis:1' is refused.
  const match = /^(?:button:(\d+)|axis:(\d+):([+-]))$/i.exec((text ?? '').trim());
  if (!match) return null;
  const [, button, axis, sign] = match;
  // Just one of the two groups has matched. Number also drops leading zeros: '07' gives 7.
  const index = Number(button ?? axis);
  // A very long row of digits becomes Infinity.
  if (!Number.isFinite(index)) return null;
  return sign ? { kind: 'axis', index, direction: sign === '-' ? -1 : 1 } : { kind: 'button', index };
}

/** A slot that was never stored takes the default; one that was emptied stays empty. */
function normalizeControllerBinding(
  value: unknown,
  fallback: ControllerBinding | null,
): ControllerBinding | null {
  // Has to come before the check for text, which would treat null as unreadable and bring the
  // default back.
  if (value === null) return null;
  const parsed = typeof value === 'string' ? parseControllerBinding(value) : null;
  if (!parsed) return fallback;
  // Writing the text anew turns ' BUTTON:07 ' into 'button:7', which lets the two slots be
  // compared as strings.
  return parsed.kind === 'button'
    ? formatButtonBinding(parsed.index)
    : formatAxisBinding(parsed.index, parsed.direction);
}

function normalizeControllerBindingPair(
  stored: unknown,
  [defaultPrimary, defaultSecondary]: Readonly<ControllerBindingPair>,
): ControllerBindingPair {
  // Older records hold one text an action.
  const slots: readonly unknown[] = Array.isArray(stored)
    ? stored
    : typeof stored === 'string'
      ? [stored]
      : [];
  // A slot beyond the end of the list is undefined and so takes its default; slots after the
  // second are ignored.
  const primary = normalizeControllerBinding(slots[0], defaultPrimary);
  const secondary = normalizeControllerBinding(slots[1], defaultSecondary);
  // Compared after the defaults are filled in, since a default can repeat the stored input. The
  // first slot wins.
  return createBindingPair(primary, secondary === primary ? null : secondary);
}

/** Makes any stored mapping a complete one. */
export function normalizeControllerBindings(stored: unknown): ControllerBindings {
  // The result is built from the known actions, so stored names outside that list are left behind.
  const pairs = isPlainObject(stored) ? stored : {};
  return Object.fromEntries(
    CONTROLLER_ACTION_IDS.map((id) => [
      id,
      normalizeControllerBindingPair(pairs[id], defaultControllerBindings[id]),
    ]),
  ) as ControllerBindings;
}
