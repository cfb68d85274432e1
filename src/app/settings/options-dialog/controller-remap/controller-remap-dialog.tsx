/*
 * Shows the controller actions by group and lets the player fill, clear or reset their slots. A
 * click on a slot puts a capture into the app store; while it is there, a step on each frame looks
 * for a pressed input and writes it to the draft options. Slots and status line read capture and
 * draft straight from the store, so they follow without props being passed around. Closing the
 * dialog clears the capture, which also ends the frame steps.
 */
import { X } from 'lucide-react';
import { useLayoutEffect } from 'react';
import { useStore } from 'zustand';
import {
  CONTROLLER_ACTIONS_BY_GROUP,
  CONTROLLER_GROUP_LABELS,
  CONTROLLER_GROUP_ORDER,
  type ControllerActionDefinition,
} from '../../../../config/controller-actions';
import { getControllerBindingLabel } from '../../../../config/controller-labels';
import { getLocaleStrings } from '../../../../i18n/locale';
import { countConnectedGamepads } from '../../../../view/input/gamepad/connected-gamepads';
import { runEachFrame } from '../../../../view/input/gamepad/frame-steps';
import { appStore } from '../../../app-state';
import { ActionButton } from '../../../dialogs/action-button';
import { DecorativeIcon } from '../../../dialogs/decorative-icon';
import { ScrollFrame } from '../../../dialogs/scroll-frame';
import { TitledDialog } from '../../../dialogs/titled-dialog';
import {
  cancelControllerBindingCapture,
  closeControllerRemapDialog,
  continueControllerBindingCapture,
  leaveControllerRemapDialog,
  resetDraftControllerBindings,
  type SlotIndex,
  setDraftControllerBinding,
  startControllerBindingCapture,
} from './binding-capture';
import './controller-remap-dialog.css';

/** Which inputs of a pad do what. Each action has two slots for them. */
export function ControllerRemapDialog() {
  const { app, common } = getLocaleStrings();
  const { buttons, controllerRemap } = app.dialogs.clientOptions;
  // Both flags are needed: the remap dialog belongs to the options dialog and is not shown without
  // it.
  const isOpen = useStore(appStore, (state) => state.optionsDialogOpen && state.controllerRemapDialogOpen);
  useCapture();
  return (
    <TitledDialog
      id="vrl-controller-remap-dialog"
      title={controllerRemap.title}
      closeLabel={controllerRemap.closeLabel}
      open={isOpen}
      onClose={closeControllerRemapDialog}
      onEscape={leaveControllerRemapDialog}
    >
      <div className="vrl-question-text">{controllerRemap.hint}</div>
      <CaptureStatus />
      <ScrollFrame className="vrl-control-table">
        {CONTROLLER_GROUP_ORDER.map((group) => (
          <section key={group}>
            <h3 className="vrl-options-section">{CONTROLLER_GROUP_LABELS[group]}</h3>
            {CONTROLLER_ACTIONS_BY_GROUP[group].map((action) => (
              <ActionRow key={action.id} action={action} />
            ))}
          </section>
        ))}
      </ScrollFrame>
      <div className="vrl-menu-actions">
        <ActionButton kind="confirm" onClick={closeControllerRemapDialog}>
          {common.done}
        </ActionButton>
        <ActionButton kind="cancel" onClick={resetDraftControllerBindings}>
          {buttons.resetControllerDefaults}
        </ActionButton>
      </div>
    </TitledDialog>
  );
}

/**
 * Runs the capture steps only while a capture exists, so an idle dialog costs nothing per frame.
 */
function useCapture(): void {
  // Reduced to a boolean because the capture object is replaced as inputs are released or taken.
  // Depending on the object would stop and restart the steps each time.
  const isCapturing = useStore(appStore, (state) => state.controllerBindingCapture !== null);
  useLayoutEffect(() => {
    // What runEachFrame returns becomes the cleanup of the effect, which React calls when the
    // capture ends or the dialog unmounts.
    if (isCapturing) return runEachFrame(continueControllerBindingCapture, 1);
  }, [isCapturing]);
}

function CaptureStatus() {
  const { app, controller } = getLocaleStrings();
  const capture = useStore(appStore, (state) => state.controllerBindingCapture);
  const count = countConnectedGamepads();
  const idleText = count > 0 ? controller.controllerDetected(count) : controller.noControllerDetected;
  // A capture outlives the taking of its input until that input is released. The status is back to
  // its idle text by then, since nothing more is awaited.
  const isListening = capture !== null && !capture.takenBinding;
  // The text counts slots from one, so slotIndex 0 is passed as 1.
  const { listeningFor } = app.dialogs.clientOptions.controllerRemap;
  return (
    <div className={`vrl-controller-remap-status ${isListening ? 'is-listening' : ''}`} role="status">
      {isListening
        ? listeningFor(controller.actions[capture.actionId].label, capture.slotIndex + 1)
        : idleText}
    </div>
  );
}

function ActionRow({ action }: { action: ControllerActionDefinition }) {
  return (
    <div className="vrl-controller-remap-action">
      <div>
        <div className="vrl-option-label">{action.label}</div>
        <div className="vrl-option-description">{action.description}</div>
      </div>
      <Slot action={action} slotIndex={0} />
      <Slot action={action} slotIndex={1} />
    </div>
  );
}

/**
 * The store holds a single capture, so a click here takes over from any other slot that was
 * waiting. A click on the slot that is already listening starts its capture afresh, with a new
 * delay and a new list of held inputs.
 */
function Slot({ action, slotIndex }: { action: ControllerActionDefinition; slotIndex: SlotIndex }) {
  const { id, label } = action;
  const texts = getLocaleStrings().controller;
  const binding = useStore(appStore, (state) => state.draftClientOptions.controllerBindings[id][slotIndex]);
  // Gives a boolean, so a slot renders again when its own listening starts or ends and not for
  // each replaced capture object.
  const isListening = useStore(appStore, ({ controllerBindingCapture: capture }) => {
    return capture?.actionId === id && capture.slotIndex === slotIndex && !capture.takenBinding;
  });
  // A capture left running for this slot would fill it again with the next input. One that waits
  // for another slot goes on undisturbed.
  const clear = () => {
    if (isListening) cancelControllerBindingCapture();
    setDraftControllerBinding(id, slotIndex, null);
  };
  return (
    <div className="vrl-controller-remap-slot">
      <button
        type="button"
        className={`vrl-controller-remap-binding ${isListening ? 'is-listening' : ''} ${binding ? '' : 'is-unbound'}`}
        onClick={() => startControllerBindingCapture(id, slotIndex)}
      >
        <span className="vrl-controller-remap-slot-label">{texts.slotLabel(slotIndex)}</span>
        {isListening ? texts.listening : getControllerBindingLabel(binding)}
      </button>
      <button
        type="button"
        className="vrl-controller-remap-clear"
        aria-label={`${texts.clear}: ${label}, ${texts.slotLabel(slotIndex)}`}
        title={texts.clear}
        onClick={clear}
      >
        <DecorativeIcon icon={X} size={16} />
      </button>
    </div>
  );
}
