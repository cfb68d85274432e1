import { getCommandKey } from '../../../config/directions';
import { GAME_COMMANDS } from '../../../config/game-commands';
import { logAppLine } from '../../app-logging';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { isReadyForCommand } from '../input-owner';
import { closeWindows } from '../prompts/closing';
import { resolvePreferredKeyboardInputForExtendedCommand } from './extended-command-inputs';
import { isPickPrompt } from './glance-text';
import { getDirectionInputFromMapDelta, getStepTowards } from './movement-keys';
import type { RepeatableAction } from './repeat-action';

const COMMANDS = Object.values(GAME_COMMANDS);

/** Commands whose direction can be told in advance. */
const AIMED_COMMANDS = ['open', 'close', 'kick', 'throw', 'fire', 'zap'];
/** After these the next click is meant for the direction, and must not fire. */
const CLICK_TAKING_COMMANDS = ['open', 'close', 'kick'];
/** By then the player may look elsewhere, in milliseconds. */
const AIMED_DIRECTION_WINDOW_MS = 10_000;
/** A command that follows a click of a pad so soon was chosen with it, in milliseconds. */
const CONTROLLER_PROMPT_WINDOW_MS = 3000;

export interface CommandRunOptions {
  /** In first person, the command goes where the player looks, and doesn't ask for it. */
  autoDirectionFromFpsAim?: boolean;
  /** The cell from whose menu the command was chosen; a command that reaches it goes there. */
  tile?: MapCell;
  /** Of the command, as its entry in that menu tells it. */
  reach?: number;
}

type CommandParts = Pick<
  WorldView,
  | 'core'
  | 'inputState'
  | 'connection'
  | 'sender'
  | 'numberPad'
  | 'fpsAim'
  | 'infoWindow'
  | 'directionQuestion'
  | 'inventory'
  | 'repeatAction'
  | 'tileLook'
>;

/** Runs the commands of the interface's buttons and menus. */
export class CommandRunner {
  /** The game's next message may ask the player to pick a cell that is picked already. */
  private skipNextMobileFpsClickLookPromptMessage = false;
  /** Answers the direction question of the last command. `armedAtMs` is wall clock. */
  private aimedDirection: { answer: string; armedAtMs: number } | null = null;
  /** In first person, who chose the command with a pad also aims with it. Wall clock. */
  private controllerFpsDirectionPromptUiUntilMs = 0;

  constructor(private readonly view: CommandParts) {}

  // --- for the interface

  runQuickAction(id: string, options: CommandRunOptions = {}): void {
    const action = id.trim().toLowerCase();
    const hasRun = this.executeQuickAction(action, true);
    if (hasRun) this.prepareDirection(action, options);
  }

  runExtendedCommand(typedName: string, options: CommandRunOptions = {}): void {
    const name = typedName.trim().toLowerCase();
    const hasRun = this.executeExtendedCommand(name, true);
    if (hasRun) this.prepareDirection(name, options);
  }

  /** The game wants to hear a second time that it is to save, unless the player has confirmed it already. */
  saveGame(isConfirmed: boolean): void {
    if (!this.canExecuteRepeatableGameplayAction()) return;
    this.clearTheWay(false);
    this.send(isConfirmed ? ['S', 'y'] : ['S']);
  }

  /** What can be done at a cell besides the game's commands. */
  runContextualAction(id: string, { x, y }: MapCell): void {
    if (!this.canExecuteRepeatableGameplayAction()) return;
    this.clearTheWay(false);
    if (id === 'info') this.view.tileLook.lookUp({ x, y });
    if (id === 'approach') this.view.sender.sendMouseInput(x, y, 0);
    if (id === 'run') this.runTowards({ x, y });
  }

  private runTowards({ x, y }: MapCell): void {
    const { core, numberPad, sender } = this.view;
    const step = getStepTowards(x - core.playerPos.x, y - core.playerPos.y, 1);
    const direction = step && getDirectionInputFromMapDelta(step.dx, step.dy, numberPad.setting);
    if (direction) sender.sendForcedDirectionalInput(direction);
  }

  repeatLastAction(): void {
    const { repeatAction } = this.view;
    if (repeatAction.repeatableAction && this.execute(repeatAction.repeatableAction)) {
      repeatAction.expectSameDirection();
    }
  }

  /** A game runs, and it waits for a command. */
  canExecuteRepeatableGameplayAction(): boolean {
    const { connection, inputState } = this.view;
    return connection.session !== null && isReadyForCommand(inputState);
  }

  // --- directions that are known before the game asks

  private prepareDirection(command: string, { autoDirectionFromFpsAim, tile }: CommandRunOptions): void {
    const { core, fpsAim } = this.view;
    const isFirstPerson = core.isFpsMode();
    if (isFirstPerson && CLICK_TAKING_COMMANDS.includes(command)) fpsAim.armFpsFireSuppression();
    const isAimed = isFirstPerson && autoDirectionFromFpsAim && AIMED_COMMANDS.includes(command);
    const answer =
      (tile && this.getDirectionToTile(command, tile)) ??
      (isAimed ? fpsAim.getFpsDirectionQuestionInputFromAim() : null);
    if (answer) this.aimedDirection = { answer, armedAtMs: Date.now() };
  }

  /** Null for a cell out of reach, and for a command that goes further. */
  private getDirectionToTile(command: string, { x, y }: MapCell): string | null {
    const { core, numberPad } = this.view;
    const dx = x - core.playerPos.x;
    const dy = y - core.playerPos.y;
    if (command === 'loot' && dx === 0 && dy === 0) return 's';
    const isInReach = Math.max(Math.abs(dx), Math.abs(dy)) === 1;
    if (!isInReach || !CLICK_TAKING_COMMANDS.includes(command)) return null;
    return getDirectionInputFromMapDelta(dx, dy, numberPad.setting);
  }

  /** Says whether it answered the direction question that the game has just asked. */
  tryAutoAnswerDirectionQuestionFromFpsContextAction(): boolean {
    const direction = this.aimedDirection;
    this.clearFpsContextAutoDirection();
    if (!direction || this.consumeControllerFpsDirectionPromptUi()) return false;
    if (Date.now() - direction.armedAtMs > AIMED_DIRECTION_WINDOW_MS) return false;
    this.view.directionQuestion.answerUnseen(direction.answer);
    return true;
  }

  armControllerFpsDirectionPromptUi(): void {
    if (!this.view.core.isFpsMode()) return;
    this.controllerFpsDirectionPromptUiUntilMs = Date.now() + CONTROLLER_PROMPT_WINDOW_MS;
  }

  consumeControllerFpsDirectionPromptUi(): boolean {
    const isOpen = this.view.core.isFpsMode() && Date.now() <= this.controllerFpsDirectionPromptUiUntilMs;
    this.controllerFpsDirectionPromptUiUntilMs = 0;
    return isOpen;
  }

  clearFpsContextAutoDirection(): void {
    this.aimedDirection = null;
  }

  // --- the three kinds of commands; each says whether it ran

  private execute({ kind, value }: RepeatableAction): boolean {
    if (kind === 'quick') return this.executeQuickAction(value, false);
    if (kind === 'extended') return this.executeExtendedCommand(value, false);
    return this.executeInventoryCommandWithoutSelection(value, false);
  }

  private executeQuickAction(id: string, recordForRepeat: boolean): boolean {
    if (!id || !this.canExecuteRepeatableGameplayAction()) return false;
    this.clearTheWay(recordForRepeat);
    if (recordForRepeat && id === 'look' && this.view.core.isFpsMode()) {
      this.skipNextMobileFpsClickLookPromptMessage = true;
    }
    const command = COMMANDS.find(({ quickAction }) => quickAction === id);
    const inputs = command && (this.resolveKeys(command.name) ?? [command.key]);
    if (!inputs) {
      logAppLine(`Unknown quick action requested: ${id}`);
      return false;
    }
    this.send(inputs);
    if (recordForRepeat) this.offerToRepeat({ kind: 'quick', value: id });
    return true;
  }

  private executeExtendedCommand(name: string, recordForRepeat: boolean): boolean {
    if (!name || !this.canExecuteRepeatableGameplayAction()) return false;
    this.clearTheWay(recordForRepeat);
    this.send(this.resolveKeys(name) ?? ['#', ...name, 'Enter']);
    if (recordForRepeat) this.offerToRepeat({ kind: 'extended', value: name });
    return true;
  }

  /** Sends only the command's key; the game then asks for the item. */
  executeInventoryCommandWithoutSelection(key: string, recordForRepeat: boolean): boolean {
    if (key.length !== 1 || !this.canExecuteRepeatableGameplayAction()) return false;
    this.clearTheWay(recordForRepeat);
    this.view.sender.sendInput(getCommandKey(key, this.view.numberPad.setting));
    if (recordForRepeat) this.offerToRepeat({ kind: 'inventory_command', value: key });
    return true;
  }

  private clearTheWay(recordForRepeat: boolean): void {
    const { repeatAction } = this.view;
    closeWindows(this.view);
    if (recordForRepeat) repeatAction.clearRepeatableAction();
    repeatAction.clearRepeatDirectionCandidate();
    this.clearFpsContextAutoDirection();
  }

  private offerToRepeat(action: RepeatableAction): void {
    this.view.repeatAction.queueRepeatDirectionCandidate(action);
  }

  private resolveKeys(name: string): string[] | null {
    const { core, numberPad } = this.view;
    return resolvePreferredKeyboardInputForExtendedCommand(
      name,
      core.resolveRuntimeVersion(),
      numberPad.setting,
    );
  }

  private send(inputs: string[]): void {
    if (inputs.length === 1) this.view.sender.sendInput(inputs[0]);
    else this.view.sender.sendInputSequence(inputs);
  }

  // --- messages

  /** Called when the game asks something else: what follows no longer belongs to the last command. */
  clearPendingRepeat(): void {
    this.view.repeatAction.clearPendingRepeat();
    this.skipNextMobileFpsClickLookPromptMessage = false;
  }

  /** Whether the game's next message asks for a cell that is chosen already. */
  shouldSkipMobileFpsClickLookPromptMessageEvent(text: string): boolean {
    const mayBePrompt = this.skipNextMobileFpsClickLookPromptMessage;
    this.skipNextMobileFpsClickLookPromptMessage = false;
    return mayBePrompt && isPickPrompt(text);
  }
}
