import type { PositionInputOrigin } from '../../../runtime/protocol';
import { logAppLine } from '../../app-logging';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { resolvePositionKey } from '../devices/position-keys';

type PositionInputParts = Pick<
  WorldView,
  'core' | 'inputState' | 'numberPad' | 'sender' | 'infoWindow' | 'positionCursor'
>;

/** The game waits for a place on the map, which the player finds with a cursor. */
export class PositionInput {
  /** What the game wants the place for. */
  positionInputOrigin: PositionInputOrigin | null = null;

  /** The cell that the cursor is on. */
  positionCursor: MapCell = { x: 0, y: 0 };
  /** The game has said where the cursor of this question is. */
  private hasRuntimePositionCursor = false;

  constructor(private readonly view: PositionInputParts) {}

  setPositionInputMode(active: boolean, origin: PositionInputOrigin | null = null): void {
    const { core, inputState, positionCursor } = this.view;
    const wasActive = inputState.positionInputModeActive;
    inputState.positionInputModeActive = active;
    this.positionInputOrigin = active ? origin : null;
    if (active && wasActive) return;
    core.uiAdapter.setPositionInputActive(active, this.positionInputOrigin);
    if (active) {
      if (!this.hasRuntimePositionCursor) this.positionCursor = core.playerPos;
      this.showCursor();
      return;
    }
    this.hasRuntimePositionCursor = false;
    core.positionCursor = null;
    positionCursor.clearPositionCursor();
    core.uiAdapter.setPositionRequest(null);
  }

  setPositionCursorPosition(x: number, y: number): void {
    if (!Number.isFinite(x) || !Number.isFinite(y)) return;
    this.positionCursor = { x, y };
    this.hasRuntimePositionCursor = true;
    if (this.view.inputState.positionInputModeActive) this.showCursor();
  }

  /** The camera follows it. */
  private showCursor(): void {
    this.view.core.positionCursor = this.positionCursor;
    this.view.positionCursor.showPositionCursor(this.positionCursor);
  }

  clearLevel(): void {
    if (this.view.inputState.positionInputModeActive) this.setPositionInputMode(false);
  }

  cancelPositionInputMode(reason = 'unknown'): void {
    logAppLine(`Cancelling position input mode (${reason})`);
    // The window closes first: after the cancellation the game would take its closing key for a command.
    if (this.view.inputState.isInfoDialogVisible) this.view.infoWindow.hideInfoMenuDialog();
    this.view.sender.sendInput('Escape');
    this.setPositionInputMode(false);
  }

  resolveKey(event: KeyboardEvent): string | null {
    return resolvePositionKey(event, {
      origin: this.positionInputOrigin,
      numberPadMode: this.view.numberPad.numberPadModeEnabled,
      runtimeVersion: this.view.core.resolveRuntimeVersion(),
    });
  }
}
