/*
 * Takes a view apart in one synchronous pass: frames and input stop, dialogs close, the interface
 * is told, the connection ends, then sounds, effects and overlays go, and the stage last.
 */
import { writeRunRecord } from './hero/run-record';
import { hideQuestions } from './input/prompts/closing';
import { clearScene } from './level-clear';
import type { WorldView } from './world-view';

/**
 * Ends the view for good. Dialogs close while the game can still be answered, and listeners are gone before the
 * drawing context is.
 */
export function disposeWorldView(view: WorldView): void {
  const { core, publisher, stage } = view;
  if (core.disposed) return;
  // Set before any other step, so callbacks set off by the steps below already see it, and a
  // second call returns at once.
  core.disposed = true;
  view.frameClock.stop();
  core.domEventAbortController.abort();
  view.controller.dispose();
  view.gameOver.clearGameOverUiRevealDelayState();
  closeDialogs(view);
  core.uiAdapter.clearGame();
  publisher.updateConnectionStatus('Disconnected', 'disconnected');
  publisher.setLoadingVisible(false);
  clearScene(view);
  view.touch.dropGestures();
  // The record is written first, being an argument, and `closeDialogs` has run by then because its
  // answers need the connection.
  view.connection.dispose(writeRunRecord(view));
  view.messageSoundHooks.dispose();
  view.audioEngine.dispose();
  view.damageRumble.stop();
  view.damageNumbers.dispose();
  view.bloodMist.dispose();
  view.bloodGround.dispose();
  view.frameRateOverlay.removeFpsDebugDisplay();
  view.heldWeaponEditor.removeFpsHeldWeaponAnimationDebugPanel();
  view.directionPromptOverlay.dispose();
  view.cursorMarker.dispose();
  view.cellHighlight.dispose();
  view.commandPrompt.dispose();
  view.minimap.dispose();
  view.tilesetLoader.dispose();
  view.pipeline.disposeAntialiasingPipeline();
  stage.dispose();
}

function closeDialogs(view: WorldView): void {
  view.commandPrompt.exitMetaCommandMode();
  hideQuestions(view);
  view.inventory.hideInventoryDialog();
  view.infoWindow.hideInfoMenuDialog();
}
