import type { NumberPadSetting } from '../../../config/directions';
import {
  getDirectionVectorFromInput,
  getPressedInput,
  type MapStep,
  type PressedKey,
} from '../commands/movement-keys';
import { closeWindows } from '../prompts/closing';
import type { KeyboardParts } from './keyboard-rules';

/** Up leads ahead, right to the right. */
const WASD_STEPS = new Map<string, MapStep>([
  ['w', { dx: 0, dy: -1 }],
  ['a', { dx: -1, dy: 0 }],
  ['s', { dx: 0, dy: 1 }],
  ['d', { dx: 1, dy: 0 }],
]);

/** The step that a key stands for, as the player sees it; null for a key that doesn't move. */
export function getFirstPersonStep(
  press: PressedKey,
  usesWasd: boolean,
  numberPad: NumberPadSetting,
): MapStep | null {
  const wasdStep = usesWasd ? WASD_STEPS.get(press.key.toLowerCase()) : undefined;
  return wasdStep ?? getDirectionVectorFromInput(getPressedInput(press), numberPad);
}

/** Walks, runs with Shift, and searches with F, which has no other use beside W, A, S and D. */
export function actInFirstPerson(view: KeyboardParts, event: KeyboardEvent): boolean {
  const { core, fpsAim, inputState, sender } = view;
  if (!core.isFpsMode()) return false;
  const key = event.key.toLowerCase();
  const usesWasd = core.clientOptions.fpsWasdKeyboardMovementEnabled;
  // With Shift these are commands.
  const isCommand = usesWasd && event.shiftKey && ['a', 's', 'd'].includes(key);
  const direction = isCommand ? null : fpsAim.tryResolveFpsMovementInput(event);
  const isSearch = usesWasd && key === 'f';
  if (!direction && !isSearch) return false;
  event.preventDefault();
  if (isSearch) {
    closeWindows(view);
    sender.sendInput('s');
  } else if (direction && !inputState.isInventoryDialogVisible) {
    if (!event.shiftKey) sender.sendInput(direction);
    else if (!event.repeat) sender.sendForcedDirectionalInput(direction);
  }
  return true;
}
