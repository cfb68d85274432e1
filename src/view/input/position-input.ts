/*
 * Keeps whether the game waits for a place and what for, tells the interface's adapter when that
 * changes, and hands the purpose on whenever a key has to be resolved.
 */
import type { PositionInputOrigin } from '../../runtime/protocol';
import { logAppLine } from '../app-logging';
import type { WorldView } from '../world-view';
import { resolvePositionKey } from './position-keys';

/** The game waits for a place on the map, which the player finds with a cursor. */
export class PositionInput {
  positionInputModeActive = false;
  /** What the game wants the place for. */
  positionInputOrigin: PositionInputOrigin | null = null;

  constructor(private readonly view: Pick<WorldView, 'core' | 'gameKeys' | 'infoWindow' | 'sender'>) {}

  setPositionInputMode(active: boolean, origin: PositionInputOrigin | null = null): void {
    const wasActive = this.positionInputModeActive;
    this.positionInputModeActive = active;
    this.positionInputOrigin = active ? origin : null;
    // A repeated start has stored its new origin for resolveKey by now, but doesn't announce the
    // mode again. Switching off goes on even if the mode was off already, so the request is
    // cleared each time.
    if (active && wasActive) return;
    const { uiAdapter } = this.view.core;
    uiAdapter.setPositionInputActive(active, this.positionInputOrigin);
    if (!active) uiAdapter.setPositionRequest(null);
  }

  cancelPositionInputMode(reason = 'unknown'): void {
    logAppLine(`Cancelling position input mode (${reason})`);
    this.view.sender.sendInput('Escape');
    if (this.view.infoWindow.isInfoDialogVisible) this.view.infoWindow.hideInfoMenuDialog();
    // The mode ends here at once, without waiting for what the game makes of the Escape.
    this.setPositionInputMode(false);
  }

  resolveKey(event: KeyboardEvent): string | null {
    return resolvePositionKey(event, {
      origin: this.positionInputOrigin,
      numberPadMode: this.view.gameKeys.numberPadModeEnabled,
      runtimeVersion: this.view.core.resolveRuntimeVersion(),
    });
  }
}
