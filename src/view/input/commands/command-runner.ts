import { getCommandKey } from '../../../config/directions';
import { GAME_COMMANDS } from '../../../config/game-commands';
import { getLocaleStrings } from '../../../i18n/locale';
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
  | 'messageLog'
  | 'numberPad'
  | 'fpsAim'
  | 'infoWindow'
  | 'directionQuestion'
  | 'inventory'
  | 'repeatAction'
  | 'tileLook'
  | 'terrainMemory'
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
    const value = id.trim().toLowerCase();
    if (this.executeQuickAction(value, true)) this.prepareDirection(value, options);
  }

  runExtendedCommand(typedName: string, options: CommandRunOptions = {}): void {
    const value = typedName.trim().toLowerCase();
    if (this.executeExtendedCommand(value, true)) this.prepareDirection(value, options);
  }

  /** The game wants to hear a second time that it is to save, unless the player has confirmed it already. */
  saveGame(isConfirmed: boolean): void {
    this.send(isConfirmed ? ['S', 'y'] : ['S']);
  }

  /** What can be done at a cell besides the game's commands. */
  runContextualAction(id: string, { x, y }: MapCell): void {
    if (!this.canExecuteRepeatableGameplayAction()) return;
    this.clearTheWay();
    if (id === 'info') this.view.tileLook.lookUp({ x, y });
    if (id === 'approach') this.view.sender.sendMouseInput(x, y, 0);
    if (id === 'run') this.runTowards({ x, y });
  }

  /** The game looks ahead only from the second step on. */
  runTowards({ x, y }: MapCell, threshold = 1): void {
    const { core, messageLog, numberPad, sender, terrainMemory } = this.view;
    const { playerPos } = core;
    const step = getStepTowards(x - playerPos.x, y - playerPos.y, threshold);
    const direction = step && getDirectionInputFromMapDelta(step.dx, step.dy, numberPad.setting);
    if (!direction) return;
    const next = { x: playerPos.x + step.dx, y: playerPos.y + step.dy };
    if (terrainMemory.isTrapped(next)) {
      messageLog.addGameMessage(getLocaleStrings().app.noSafeWay);
      return;
    }
    // The game knows whether the hero would sink there, and tells him.
    if (terrainMemory.isHarmful(next)) sender.sendMouseInput(next.x, next.y, 0);
    else sender.sendForcedDirectionalInput(direction);
  }

  repeatLastAction(): void {
    const { repeatAction } = this.view;
    const action = repeatAction.repeatableAction;
    if (action && this.execute(action)) repeatAction.expectSameDirection();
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

  private executeQuickAction(value: string, recordForRepeat: boolean): boolean {
    const command = COMMANDS.find(({ quickAction }) => quickAction === value);
    if (!command) return false;
    const inputs = this.resolveKeys(command.name) ?? [command.key];
    const hasRun = this.send(inputs, recordForRepeat && { kind: 'quick', value });
    const isLook = hasRun && recordForRepeat && value === 'look';
    if (isLook && this.view.core.isFpsMode()) this.skipNextMobileFpsClickLookPromptMessage = true;
    return hasRun;
  }

  private executeExtendedCommand(value: string, recordForRepeat: boolean): boolean {
    const inputs = this.resolveKeys(value) ?? ['#', ...value, 'Enter'];
    return value !== '' && this.send(inputs, recordForRepeat && { kind: 'extended', value });
  }

  /** Sends only the command's key; the game then asks for the item. */
  executeInventoryCommandWithoutSelection(value: string, recordForRepeat: boolean): boolean {
    const input = getCommandKey(value, this.view.numberPad.setting);
    return this.send([input], recordForRepeat && { kind: 'inventory_command', value });
  }

  /** If the game waits for a command. The repeat button is then for this one, if it can be repeated. */
  private send(inputs: string[], repeatable: RepeatableAction | false = false): boolean {
    const { repeatAction, sender } = this.view;
    if (!this.canExecuteRepeatableGameplayAction()) return false;
    this.clearTheWay();
    if (repeatable) repeatAction.clearRepeatableAction();
    if (inputs.length === 1) sender.sendInput(inputs[0]);
    else sender.sendInputSequence(inputs);
    if (repeatable) repeatAction.queueRepeatDirectionCandidate(repeatable);
    return true;
  }

  private clearTheWay(): void {
    closeWindows(this.view);
    this.view.repeatAction.clearRepeatDirectionCandidate();
    this.clearFpsContextAutoDirection();
  }

  private resolveKeys(name: string): string[] | null {
    const { core, numberPad } = this.view;
    return resolvePreferredKeyboardInputForExtendedCommand(
      name,
      core.resolveRuntimeVersion(),
      numberPad.setting,
    );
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
