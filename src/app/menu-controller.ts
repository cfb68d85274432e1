import { useEffect, useRef } from 'react';
import { useStore } from 'zustand';
import type { ClientOptions } from '../config/client-options';
import { getTopControllerOverlayElement } from '../view/input/dialogs/dialog-elements';
import { getConnectedGamepads } from '../view/input/gamepad/connected-gamepads';
import { dispatchControllerKeyDown } from '../view/input/gamepad/controller-events';
import { moveControllerDialogFocus, showFocusForController } from '../view/input/gamepad/controller-focus';
import { ControllerSampler } from '../view/input/gamepad/controller-snapshot';
import { DialogPad } from '../view/input/gamepad/dialog-pad';
import { runEachFrame } from '../view/input/gamepad/frame-steps';
import { gameUiStore } from '../view/interface/game-ui-store';
import { type AppState, appStore } from './app-state';
import { useScreenFlags } from './screen-flags';

// Before a game a pad works the start screens, and whatever opens over them. During a game the view reads the pads.

/** In seconds. */
const LONGEST_STEP = 0.2;
/** Hysteresis: a trigger has to come back this far before it presses again. */
const CONFIRM_RELEASE_LEVEL = 0.12;

const sampler = new ControllerSampler(CONFIRM_RELEASE_LEVEL);
const pad = new DialogPad({
  cursorDeadZone: 0.2,
  scrollDeadZone: 0.02,
  controlDeadZone: 0.2,
  scrollPixels: 1150,
});

export function useMenuController(): void {
  const { startupDataLoading, blockingOverlayVisible } = useScreenFlags();
  const isWanted = useStore(
    appStore,
    (state) => getOptionsInForce(state).controllerEnabled || state.controllerSupportPromptVisible,
  );
  // Also if the view could not be made, and the player is told so.
  const hasView = useStore(gameUiStore, (state) => state.engineController !== null);
  const isAfterGame = useRef(false);
  const isRunning = isWanted && !hasView && !startupDataLoading && !blockingOverlayVisible;
  useEffect(() => {
    if (hasView) isAfterGame.current = true;
    if (!isRunning) return;
    sampler.forget();
    // The button that left the game is still held, and would choose the next one.
    if (isAfterGame.current) sampler.consumeUntilRelease('confirm');
    isAfterGame.current = false;
    const stop = runEachFrame(update, LONGEST_STEP);
    return () => {
      stop();
      pad.rest();
    };
  }, [isRunning, hasView]);
}

/** What the player sees in the open options dialog already counts. */
function getOptionsInForce(state: AppState): ClientOptions {
  return state.optionsDialogOpen ? state.draftClientOptions : state.appliedClientOptions;
}

function update(stepSeconds: number): void {
  const app = appStore.getState();
  const snapshot = sampler.sample(getOptionsInForce(app).controllerBindings, getConnectedGamepads());
  if (app.controllerBindingCapture) {
    pad.stopAdjusting();
    return;
  }
  if (!sampler.isInUse) return;
  if (sampler.hasPress) showFocusForController();
  const { pressed } = snapshot;
  pad.show(getTopControllerOverlayElement());
  const isAdjusting = pad.adjustControl(snapshot, stepSeconds);
  if (!isAdjusting) {
    const direction = pad.readDirection(snapshot);
    if (direction) {
      pad.cursor.hide();
      moveControllerDialogFocus(direction);
    }
    pad.scrollAndPoint(snapshot, stepSeconds);
    if (pressed.search) pad.focusConfirmButton();
  }
  if (pressed.confirm) {
    if (isAdjusting || pad.click()) sampler.consumeUntilRelease('confirm');
    // Who swaps two buttons has one for both in between, and needs it to go on.
  } else if (pressed.cancel_or_context && !isAdjusting) dispatchControllerKeyDown('Escape');
}
