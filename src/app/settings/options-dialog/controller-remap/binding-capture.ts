import type { ControllerActionId } from '../../../../config/controller-actions';
import {
  type ControllerBinding,
  defaultControllerBindings,
  normalizeControllerBindings,
} from '../../../../config/controller-bindings';
import { AXIS_DEAD_ZONE, listPressedGamepadBindings } from '../../../../view/input/gamepad/gamepad-bindings';
import { appStore } from '../../../app-state';
import { setDraftClientOption } from '../../draft-client-options';

// How an input of a pad gets bound to an action of the options dialog's working copy.

/** The stick that led to the slot may still be on its way back, in milliseconds. */
const REMAP_CAPTURE_DELAY_MS = 150;
/** At or below this a button is released. */
const RELEASED_BUTTON = 0.12;

export type SlotIndex = 0 | 1;

export interface ControllerBindingCapture {
  actionId: ControllerActionId;
  slotIndex: SlotIndex;
  /** On the clock of the frames. */
  startedAtMs: number;
  /** What is held since the start, such as the button that pressed the slot. It can be taken once it was let go. */
  blockedBindings: readonly ControllerBinding[];
  /** What was taken. The capture lasts until it is released, or it would act at once. */
  takenBinding: ControllerBinding | null;
}

export function openControllerRemapDialog(): void {
  appStore.setState({ controllerBindingCapture: null, controllerRemapDialogOpen: true });
}

export function closeControllerRemapDialog(): void {
  appStore.setState({ controllerBindingCapture: null, controllerRemapDialogOpen: false });
}

/** For Escape: a slot that waits for an input stops waiting first. */
export function leaveControllerRemapDialog(): void {
  if (appStore.getState().controllerBindingCapture) cancelControllerBindingCapture();
  else closeControllerRemapDialog();
}

export function startControllerBindingCapture(actionId: ControllerActionId, slotIndex: SlotIndex): void {
  appStore.setState({
    controllerBindingCapture: {
      actionId,
      slotIndex,
      startedAtMs: performance.now(),
      blockedBindings: listPressedGamepadBindings(),
      takenBinding: null,
    },
  });
}

export function cancelControllerBindingCapture(): void {
  appStore.setState({ controllerBindingCapture: null });
}

/** Each frame while a capture lasts. */
export function continueControllerBindingCapture(): void {
  const capture = appStore.getState().controllerBindingCapture;
  if (!capture) return;
  const { actionId, slotIndex, startedAtMs, blockedBindings, takenBinding } = capture;
  if (takenBinding) {
    const isHeld = listPressedGamepadBindings(RELEASED_BUTTON, AXIS_DEAD_ZONE).includes(takenBinding);
    if (!isHeld) cancelControllerBindingCapture();
    return;
  }
  const held = listPressedGamepadBindings(RELEASED_BUTTON, AXIS_DEAD_ZONE);
  const stillHeld = blockedBindings.filter((each) => held.includes(each));
  if (stillHeld.length < blockedBindings.length) {
    appStore.setState({ controllerBindingCapture: { ...capture, blockedBindings: stillHeld } });
    return;
  }
  if (performance.now() - startedAtMs < REMAP_CAPTURE_DELAY_MS) return;
  const binding = listPressedGamepadBindings().find((each) => !blockedBindings.includes(each));
  if (!binding) return;
  setDraftControllerBinding(actionId, slotIndex, binding);
  appStore.setState({ controllerBindingCapture: { ...capture, takenBinding: binding } });
}

/** Null leaves the slot without an input. */
export function setDraftControllerBinding(
  actionId: ControllerActionId,
  slotIndex: SlotIndex,
  binding: ControllerBinding | null,
): void {
  const { controllerBindings } = appStore.getState().draftClientOptions;
  const pair = controllerBindings[actionId].with(slotIndex, binding);
  setDraftClientOption(
    'controllerBindings',
    normalizeControllerBindings({ ...controllerBindings, [actionId]: pair }),
  );
}

export function resetDraftControllerBindings(): void {
  cancelControllerBindingCapture();
  setDraftClientOption('controllerBindings', normalizeControllerBindings(defaultControllerBindings));
}
