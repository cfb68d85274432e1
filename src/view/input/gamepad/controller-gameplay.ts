import type { WorldView } from '../../world-view';
import { openCharacterSheet } from '../commands/character-sheet-request';
import { logClickLookTileDebug, type TracedParts } from '../commands/click-look-trace';
import { getDirectionVectorFromInput } from '../commands/movement-keys';
import { getSeenDirection } from '../devices/camera-relative-direction';
import { getInputOwner } from '../input-owner';
import { runInTurn, type TurnParts } from '../prompts/closing';
import type { ControllerCamera } from './controller-camera';
import { dispatchControllerActionWheelToggleRequest, dispatchControllerKeyDown } from './controller-events';
import { type ControllerActionSnapshot, readStick, type StickPosition } from './controller-snapshot';
import { DpadSteps } from './dpad-steps';
import type { StepHighlight } from './step-highlight';
import { getStickStep } from './stick-directions';

export type GameplayParts = TurnParts &
  TracedParts &
  Pick<
    WorldView,
    'core' | 'cameras' | 'connection' | 'minimap' | 'numberPad' | 'sender' | 'fpsAim' | 'commands'
  >;

const MIDDLE: StickPosition = { x: 0, y: 0 };

/** What a pad does while the game waits for a command. */
export class ControllerGameplay {
  private readonly dpadSteps = new DpadSteps();
  /** The direction in which the left stick points at the map. */
  private controllerLeftStickMovePreviewInput: string | null = null;

  // In first person a held stick walks on.
  private controllerFpsLeftStickLastMoveInput: string | null = null;
  /** On the wall clock. */
  private controllerFpsLeftStickNextMoveAtMs = 0;

  constructor(
    private readonly view: GameplayParts,
    private readonly camera: ControllerCamera,
    private readonly highlight: StepHighlight,
  ) {}

  handleControllerGameplayInput(snapshot: ControllerActionSnapshot, stepSeconds: number): void {
    const { core, inputState, connection } = this.view;
    const { pressed } = snapshot;
    if (pressed.pause_menu) dispatchControllerKeyDown('Escape');
    this.camera.update(snapshot, stepSeconds);
    if (inputState.isGameOver || connection.hasEnded) {
      this.highlight.show(null);
      // The hero's end, or the offer of a new game, waits until the player has seen the map.
      if (pressed.confirm || pressed.cancel_or_context) dispatchControllerKeyDown('Enter');
      return;
    }
    this.openDialogs(snapshot);
    if (core.isFpsMode()) this.walk(snapshot);
    else this.aimAndStep(snapshot);
  }

  /** Forgets which step the player was about to take. */
  clearControllerMovePreview(): void {
    this.dpadSteps.clear();
    this.controllerLeftStickMovePreviewInput = null;
    this.controllerFpsLeftStickLastMoveInput = null;
  }

  private openDialogs({ pressed }: ControllerActionSnapshot): void {
    const { view } = this;
    if (pressed.open_inventory) runInTurn(view, () => view.inventory.toggleInventoryDialogState());
    if (pressed.open_character) runInTurn(view, () => openCharacterSheet(view));
    if (pressed.action_menu) dispatchControllerActionWheelToggleRequest();
    if (pressed.toggle_large_minimap) view.minimap.toggleControllerLargeMinimap();
    if (pressed.cancel_or_context) this.act(() => this.openContextActions());
  }

  private openContextActions(): void {
    const { core, tileContextMenu } = this.view;
    const cell = this.highlight.controllerMoveHighlightTile ?? core.playerPos;
    if (core.isFpsMode()) tileContextMenu.openFpsCrosshairContextMenu();
    else tileContextMenu.openNormalTileContextMenuAtTarget(cell);
  }

  // --- seen from above

  /** The d-pad steps when it is released; the left stick only points, and a button takes the step. */
  private aimAndStep(snapshot: ControllerActionSnapshot): void {
    const { active, pressed } = snapshot;
    const isRunning = active.run_modifier;
    const heldStep = getStickStep(readStick(snapshot, 'dpad'));
    const releasedStep = this.dpadSteps.update(heldStep, Date.now());
    if (releasedStep) this.step(getSeenDirection(this.view, releasedStep), isRunning);

    const stick = active.zoom_in ? MIDDLE : readStick(snapshot, 'left_stick');
    const pointed = getSeenDirection(this.view, getStickStep(stick));
    // The stick may be let go with the very press.
    const target = pointed ?? (heldStep ? null : this.controllerLeftStickMovePreviewInput);
    this.controllerLeftStickMovePreviewInput = pointed;
    if (pressed.confirm) {
      if (target) this.step(target, isRunning);
      else this.clickOwnCell();
    }
    const preview = pointed ?? getSeenDirection(this.view, this.dpadSteps.preview);
    this.highlight.show(preview);
    if (pressed.search && !preview) this.search();
  }

  private step(direction: string | null, isRunning: boolean): void {
    if (!direction) return;
    if (isRunning) {
      this.submitControllerDirectionalInput(direction, true);
      return;
    }
    const { core, numberPad } = this.view;
    const step = getDirectionVectorFromInput(direction, numberPad.setting);
    if (!step) return;
    this.act(() => {
      const { x, y } = core.playerPos;
      this.click('controller-confirm-move', x + step.dx, y + step.dy);
    });
  }

  // --- in first person

  private walk(snapshot: ControllerActionSnapshot): void {
    const { active, pressed } = snapshot;
    this.highlight.show(null);
    if (pressed.confirm && this.view.fpsAim.shouldUseFpsSelfTileDirectionTarget()) {
      this.clickOwnCell();
      return;
    }
    // The smallest deflection counts.
    const findDirection = (stick: 'dpad' | 'left_stick') =>
      getSeenDirection(this.view, getStickStep(readStick(snapshot, stick), 0));
    if (pressed.dpad_up || pressed.dpad_down || pressed.dpad_left || pressed.dpad_right) {
      const direction = findDirection('dpad');
      if (direction) this.submitControllerDirectionalInput(direction, active.run_modifier);
    }
    this.walkByStick(findDirection('left_stick'), active.run_modifier);
    if (pressed.search) this.search();
  }

  private walkByStick(direction: string | null, isRunning: boolean): void {
    const { core, inputState } = this.view;
    const lastDirection = this.controllerFpsLeftStickLastMoveInput;
    if (!direction) {
      this.controllerFpsLeftStickLastMoveInput = null;
      return;
    }
    const nowMs = Date.now();
    const isHeld = direction === lastDirection;
    if (isHeld && nowMs < this.controllerFpsLeftStickNextMoveAtMs) return;
    // Only as fast as the game follows, or the hero would walk on after the stick is let go.
    if (lastDirection && inputState.isGameBusy()) return;
    this.controllerFpsLeftStickLastMoveInput = direction;
    this.controllerFpsLeftStickNextMoveAtMs = nowMs + core.clientOptions.controllerFpsMoveRepeatMs;
    this.submitControllerDirectionalInput(direction, isRunning);
  }

  // --- what the game gets

  private submitControllerDirectionalInput(direction: string, isRunning: boolean): void {
    const { sender } = this.view;
    this.act(() => {
      if (isRunning) sender.sendForcedDirectionalInput(direction);
      else sender.sendInput(direction);
    });
  }

  private search(): void {
    this.act(() => this.view.sender.sendInput('s'));
  }

  private clickOwnCell(): void {
    const { core, inputState } = this.view;
    // The press would be carried out at the end of the way.
    if (inputState.isShowingSteps()) return;
    this.act(() => this.click('controller-confirm-player', core.playerPos.x, core.playerPos.y));
  }

  private click(source: string, x: number, y: number): void {
    logClickLookTileDebug(this.view, source, x, y);
    this.view.sender.sendMouseInput(x, y, 0);
  }

  /** In its turn. If the game then asks something, the press was not meant for that. */
  private act(command: () => void): void {
    const { inputState, typeAhead } = this.view;
    typeAhead.run(() => {
      if (getInputOwner(inputState) === 'game') command();
    });
  }
}
