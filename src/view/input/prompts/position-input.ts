import type { NumberPadSetting } from '../../../config/directions';
import type { PositionInputOrigin } from '../../../runtime/protocol';
import { logAppLine } from '../../app-logging';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { getDirectionInputFromMapDelta } from '../commands/movement-keys';
import { getBearings, getPressedMove } from '../devices/camera-relative-direction';
import { REST_KEYS } from '../devices/key-names';

type PositionInputParts = Pick<
  WorldView,
  | 'core'
  | 'cameras'
  | 'inputState'
  | 'numberPad'
  | 'sender'
  | 'fpsAim'
  | 'infoWindow'
  | 'cursorMarker'
  | 'tileUpdateQueue'
  | 'cellRequests'
>;

/** The game waits for a place on the map, which the player finds with a cursor. */
export class PositionInput {
  /** What the game wants the place for. */
  positionInputOrigin: PositionInputOrigin | null = null;

  /** The cell that the cursor is on. */
  cursorCell: MapCell = { x: 0, y: 0 };
  /** The game has said where the cursor of this question is. */
  private hasRuntimePositionCursor = false;

  constructor(private readonly view: PositionInputParts) {}

  setPositionInputMode(active: boolean, origin: PositionInputOrigin | null = null): void {
    const { cellRequests, core, cursorMarker, inputState } = this.view;
    const wasActive = inputState.positionInputModeActive;
    inputState.positionInputModeActive = active;
    this.positionInputOrigin = active ? origin : null;
    if (active && wasActive) return;
    core.uiAdapter.setPositionInputActive(active, this.positionInputOrigin);
    if (active) {
      if (!this.hasRuntimePositionCursor) this.cursorCell = core.playerPos;
      this.showCursor();
      if (core.isFpsMode()) cellRequests.requestPlayerTileRefresh('fps-far-look-enter');
      this.redrawHero();
      return;
    }
    this.hasRuntimePositionCursor = false;
    core.positionCursor = null;
    cursorMarker.clearPositionCursor();
    core.uiAdapter.setPositionRequest(null);
    if (wasActive) this.redrawHero();
  }

  /** In first person one sees him only while the eye is away from him. */
  private redrawHero(): void {
    const { core, tileUpdateQueue } = this.view;
    const { x, y } = core.playerPos;
    if (core.isFpsMode()) tileUpdateQueue.refreshTileVisualFromStateCache(x, y);
  }

  setPositionCursorPosition(x: number, y: number): void {
    if (!Number.isFinite(x) || !Number.isFinite(y)) return;
    this.cursorCell = { x, y };
    this.hasRuntimePositionCursor = true;
    if (this.view.inputState.positionInputModeActive) this.showCursor();
  }

  /** The camera follows it. */
  private showCursor(): void {
    this.view.core.positionCursor = this.cursorCell;
    this.view.cursorMarker.showPositionCursor(this.cursorCell);
  }

  /** While travelling a click picks its cell. Otherwise the first one moves the cursor, and the next one picks. */
  handlePositionPointerSelection(target: MapCell, isDoubleClick: boolean): void {
    const { numberPad, sender } = this.view;
    const { x, y } = this.cursorCell;
    const isAtCursor = target.x === x && target.y === y;
    if (this.positionInputOrigin === 'travel' || isAtCursor) {
      sender.sendMouseInput(target.x, target.y, 0);
    } else if (isDoubleClick) {
      // The camera has followed the cursor, so another cell is under the mouse by now.
      sender.sendMouseInput(x, y, 0);
    } else {
      const steps = buildPositionCursorMovementInputSequence(this.cursorCell, target, numberPad.setting);
      this.setPositionCursorPosition(target.x, target.y);
      sender.sendInputSequence(steps);
    }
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
    const { core, fpsAim } = this.view;
    if (core.isFpsMode()) return resolvePositionKey(event, fpsAim.tryResolveFpsPositionLookInput(event));
    const bearings = getBearings(this.view);
    // Where digits move the cursor, letters make it leap.
    const leap = bearings.numberPad > 0 ? getPressedMove(event, { ...bearings, numberPad: 0 }) : null;
    return resolvePositionKey(event, getPressedMove(event, bearings) ?? leap);
  }
}

/**
 * The game's input for a key press; null for a key without a meaning. All characters have one: they move the cursor,
 * pick its cell, or jump from thing to thing. The direction is what the key stands for as the player sees the map.
 */
function resolvePositionKey(event: KeyboardEvent, direction: string | null): string | null {
  const { key, code } = event;
  if (event.altKey || event.ctrlKey || event.metaKey) return null;
  if (REST_KEYS.includes(key) || ['NumpadDecimal', 'Numpad5'].includes(code)) return '.';
  if (key === 'Enter') return key;
  return direction ?? (key.length === 1 ? key : null);
}

/** The keys that lead the cursor to a cell: slantwise first, then straight on. */
function buildPositionCursorMovementInputSequence(
  from: MapCell,
  target: MapCell,
  numberPad: NumberPadSetting,
): string[] {
  const dx = target.x - from.x;
  const dy = target.y - from.y;
  const length = Math.max(Math.abs(dx), Math.abs(dy));
  return Array.from({ length }, (_, step) => {
    const isStillLeft = (distance: number) => Math.abs(distance) > step;
    return getDirectionInputFromMapDelta(isStillLeft(dx) ? dx : 0, isStillLeft(dy) ? dy : 0, numberPad);
  }).filter((input) => input !== null);
}
