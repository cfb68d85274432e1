import { getLocaleStrings } from '../i18n/locale';
import { parseControllerBinding } from './controller-bindings';

const strings = getLocaleStrings().controller;
const { directions } = strings;

/** By the button's number in the standard gamepad layout; a pad may have more buttons than these. */
const CONTROLLER_BUTTON_LABELS: Readonly<Partial<Record<number, string>>> = strings.buttonLabels;

/** By axis number: the text towards its negative end and the one towards its positive end. */
const STICK_DIRECTIONS: readonly (readonly [negative: string, positive: string])[] = [
  [directions.leftStickLeft, directions.leftStickRight],
  [directions.leftStickUp, directions.leftStickDown],
  [directions.rightStickLeft, directions.rightStickRight],
  [directions.rightStickUp, directions.rightStickDown],
];

export function getControllerBindingLabel(binding: string | null | undefined): string {
  const parsed = parseControllerBinding(binding);
  if (!parsed) return strings.unbound;
  if (parsed.kind === 'axis') return getAxisDirectionLabel(parsed.index, parsed.direction);
  return CONTROLLER_BUTTON_LABELS[parsed.index] ?? strings.buttonFallback(parsed.index);
}

function getAxisDirectionLabel(axis: number, direction: number): string {
  const stick = STICK_DIRECTIONS[axis];
  if (stick) return direction < 0 ? stick[0] : stick[1];
  return `${strings.axisFallback(axis)} ${direction < 0 ? '-' : '+'}`;
}
