/*
 * Asks once whether to play with a controller, as soon as a connected one is found. While the
 * options are hydrated and no answer has been given, an effect polls for gamepads and listens for
 * new ones, and a find sets a flag in the app store. The dialog opens and closes by that flag.
 * Yes, No and Escape all write the answer to the client options and mark the question as answered,
 * which also stops the search.
 */
import { useEffect } from 'react';
import { useStore } from 'zustand';
import { normalizeClientOptions } from '../../config/client-options-normaliser';
import { getLocaleStrings } from '../../i18n/locale';
import { getConnectedGamepads } from '../../view/input/gamepad/connected-gamepads';
import { appStore } from '../app-state';
import { updateClientOptions } from '../settings/stored-settings';
import { ActionButton } from './action-button';
import { AnimatedDialog } from './animated-dialog';

const CHECK_INTERVAL_MS = 1200;

/** Offers to use a controller as soon as one is there. */
export function ControllerSupportPrompt() {
  useControllerDetection();
  const isOpen = useStore(appStore, (state) => state.controllerSupportPromptVisible);
  const { app, common } = getLocaleStrings();
  return (
    <AnimatedDialog
      id="vrl-controller-support-dialog"
      className="vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions"
      aria-labelledby="vrl-controller-support-question"
      aria-modal
      open={isOpen}
      onEscape={() => setControllerSupportEnabled(false)}
    >
      <div id="vrl-controller-support-question" className="vrl-question-text">
        {app.dialogs.controllerSupport.prompt}
      </div>
      <div className="vrl-menu-actions">
        <ActionButton kind="confirm" onClick={() => setControllerSupportEnabled(true)}>
          {common.yes}
        </ActionButton>
        <ActionButton kind="cancel" onClick={() => setControllerSupportEnabled(false)}>
          {common.no}
        </ActionButton>
      </div>
    </AnimatedDialog>
  );
}

/** Closed without an answer, it comes back with the next look for a controller. */
export function showControllerSupportPrompt(controllerSupportPromptVisible: boolean): void {
  // Leaves the answered flag alone, so hiding the prompt this way doesn't end the polling.
  appStore.setState({ controllerSupportPromptVisible });
}

/** The answer. */
function setControllerSupportEnabled(controllerEnabled: boolean): void {
  updateClientOptions((options) => normalizeClientOptions({ ...options, controllerEnabled }));
  // Both flags change together. If only the first did, the next look, at most 1200 ms later, would
  // open the dialog again.
  appStore.setState({ controllerSupportPromptVisible: false, controllerSupportPromptAnswered: true });
}

/** Not every browser tells of a controller that was connected before the page opened, so it also looks. */
function useControllerDetection(): void {
  const isLooking = useStore(
    appStore,
    (state) => state.clientOptionsHydrated && !state.controllerSupportPromptAnswered,
  );
  useEffect(() => {
    if (!isLooking) return;
    const look = () => {
      if (getConnectedGamepads().length > 0) showControllerSupportPrompt(true);
    };
    // The interval first fires after 1200 ms, so a pad that is already there is looked for at
    // once.
    look();
    const timer = setInterval(look, CHECK_INTERVAL_MS);
    window.addEventListener('gamepadconnected', look);
    // Runs when the question is answered or the component goes away. The listener can only be
    // removed with the same function that was added.
    return () => {
      clearInterval(timer);
      window.removeEventListener('gamepadconnected', look);
    };
  }, [isLooking]);
}
