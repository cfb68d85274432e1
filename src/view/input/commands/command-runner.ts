import { GAME_COMMANDS } from '../../../config/game-commands';
import { logAppLine } from '../../app-logging';
import type { DelayedInputOptions } from '../../connection/runtime-worker-bridge';
import type { WorldView } from '../../world-view';
import { isGameAsking } from '../prompts/open-prompts';
import { resolvePreferredKeyboardInputForExtendedCommand } from './extended-command-inputs';

/** A command that asks for its direction this soon can be repeated, in milliseconds. */
const REPEAT_DIRECTION_CANDIDATE_WINDOW_MS = 1100;
/** How long a repeated command may take to ask for its direction, in milliseconds. */
const REPEAT_AUTO_DIRECTION_WINDOW_MS = 1800;

const COMMANDS = Object.values(GAME_COMMANDS);

/** What the repeat button does again. */
export interface RepeatableAction {
  kind: 'quick' | 'extended' | 'inventory_command';
  /** The action's id, the command's name, or the one key of an inventory command. */
  value: string;
}

export interface CommandRunOptions {
  submitDelayMs?: number;
  /** Types the name after "#" even where a key would do. */
  forceHashSubmission?: boolean;
}

type CommandParts = Pick<
  WorldView,
  | 'core'
  | 'connection'
  | 'sender'
  | 'gameKeys'
  | 'commandPrompt'
  | 'question'
  | 'directionQuestion'
  | 'positionInput'
  | 'infoWindow'
  | 'inventory'
  | 'gameOver'
>;

/** Runs what buttons and menus name, and does it again. Times are wall clock. */
export class CommandRunner {
  private repeatableAction: RepeatableAction | null = null;
  private repeatActionVisible = false;
  /** The latest command: it can be repeated if it asks for a direction next. */
  private repeatDirectionCandidate: RepeatableAction | null = null;
  private repeatDirectionCandidateAtMs = 0;
  /** A command was repeated, and its direction is the one of the last time. */
  private repeatAutoDirectionPending = false;
  private repeatAutoDirectionArmedAtMs = 0;
  private lastRepeatDirectionInput: string | null = null;
  /** The game's next message may be an invitation to pick a cell that the player has picked already. */
  private skipNextMobileFpsClickLookPromptMessage = false;

  constructor(private readonly view: CommandParts) {}

  // --- for the interface

  runQuickAction(id: string, { submitDelayMs }: CommandRunOptions = {}): void {
    this.executeQuickAction(id.trim().toLowerCase(), true, { delayMs: submitDelayMs });
  }

  runExtendedCommand(name: string, { submitDelayMs, forceHashSubmission }: CommandRunOptions = {}): void {
    const options = { delayMs: submitDelayMs };
    this.executeExtendedCommand(name.trim().toLowerCase(), true, options, forceHashSubmission);
  }

  repeatLastAction(): void {
    if (!this.repeatableAction) return;
    if (!this.execute(this.repeatableAction)) return;
    this.repeatAutoDirectionPending = true;
    this.repeatAutoDirectionArmedAtMs = Date.now();
  }

  /** A game runs, and it waits for a command. */
  canExecuteRepeatableGameplayAction(): boolean {
    const { connection, commandPrompt } = this.view;
    return connection.session !== null && !commandPrompt.metaCommandModeActive && !isGameAsking(this.view);
  }

  // --- the three kinds of commands; each says whether it ran

  private execute({ kind, value }: RepeatableAction): boolean {
    if (kind === 'quick') return this.executeQuickAction(value, false);
    if (kind === 'extended') return this.executeExtendedCommand(value, false);
    return this.executeInventoryCommandWithoutSelection(value, false);
  }

  private executeQuickAction(id: string, recordForRepeat: boolean, options?: DelayedInputOptions): boolean {
    if (!id || !this.canExecuteRepeatableGameplayAction()) return false;
    this.clearTheWay(recordForRepeat);
    this.view.inventory.clearPendingThrownWeaponDirectionSound();
    if (recordForRepeat && id === 'look' && this.view.core.isFpsMode()) {
      this.skipNextMobileFpsClickLookPromptMessage = true;
    }
    const command = COMMANDS.find(({ quickAction }) => quickAction === id);
    const inputs = command && (this.resolveKeys(command.name) ?? [command.key]);
    if (!inputs) {
      logAppLine(`Unknown quick action requested: ${id}`);
      return false;
    }
    this.send(inputs, options);
    if (recordForRepeat) this.queueRepeatDirectionCandidate({ kind: 'quick', value: id });
    return true;
  }

  private executeExtendedCommand(
    name: string,
    recordForRepeat: boolean,
    options?: DelayedInputOptions,
    forceHashSubmission = false,
  ): boolean {
    if (!name || !this.canExecuteRepeatableGameplayAction()) return false;
    this.clearTheWay(recordForRepeat);
    this.cueThrownWeapon(name === 'throw' || name === 'fire');
    const keys = forceHashSubmission ? null : this.resolveKeys(name);
    this.send(keys ?? ['#', ...name, 'Enter'], options);
    if (recordForRepeat) this.queueRepeatDirectionCandidate({ kind: 'extended', value: name });
    return true;
  }

  /** The game asks which item. */
  executeInventoryCommandWithoutSelection(key: string, recordForRepeat: boolean): boolean {
    if (key.length !== 1 || !this.canExecuteRepeatableGameplayAction()) return false;
    this.clearTheWay(recordForRepeat);
    this.cueThrownWeapon(key === 't' || key === 'f');
    this.view.sender.sendInput(key);
    if (recordForRepeat) this.queueRepeatDirectionCandidate({ kind: 'inventory_command', value: key });
    return true;
  }

  private clearTheWay(recordForRepeat: boolean): void {
    const { infoWindow, inventory } = this.view;
    infoWindow.hideInfoMenuDialog();
    if (inventory.isInventoryDialogVisible) inventory.hideInventoryDialog();
    if (recordForRepeat) this.clearRepeatableAction();
    this.clearRepeatDirectionCandidate();
  }

  private cueThrownWeapon(isThrown: boolean): void {
    const { inventory } = this.view;
    if (isThrown) inventory.armPendingThrownWeaponDirectionSound();
    else inventory.clearPendingThrownWeaponDirectionSound();
  }

  private resolveKeys(name: string): string[] | null {
    const { core, gameKeys } = this.view;
    return resolvePreferredKeyboardInputForExtendedCommand(
      name,
      core.resolveRuntimeVersion(),
      gameKeys.numberPadModeEnabled,
    );
  }

  private send(inputs: string[], options?: DelayedInputOptions): void {
    if (inputs.length === 1) this.view.sender.sendInput(inputs[0], options);
    else this.view.sender.sendInputSequence(inputs, options);
  }

  // --- what can be repeated

  queueRepeatDirectionCandidate(action: RepeatableAction): void {
    this.repeatDirectionCandidate = action;
    this.repeatDirectionCandidateAtMs = Date.now();
  }

  consumeRepeatDirectionCandidate(): RepeatableAction | null {
    const candidate = this.repeatDirectionCandidate;
    const isRecent = Date.now() - this.repeatDirectionCandidateAtMs <= REPEAT_DIRECTION_CANDIDATE_WINDOW_MS;
    this.clearRepeatDirectionCandidate();
    return isRecent ? candidate : null;
  }

  clearRepeatDirectionCandidate(): void {
    this.repeatDirectionCandidate = null;
  }

  armRepeatableAction(action: RepeatableAction): void {
    this.clearRepeatableAction();
    this.repeatableAction = action;
    this.setRepeatActionVisible(true);
  }

  clearRepeatableAction(): void {
    this.repeatableAction = null;
    this.repeatAutoDirectionPending = false;
    this.clearRepeatDirectionCandidate();
    this.setRepeatActionVisible(false);
  }

  /** A question comes first: what follows it is not the repeated command's direction. */
  clearPendingRepeat(): void {
    this.repeatAutoDirectionPending = false;
    this.clearRepeatDirectionCandidate();
    this.skipNextMobileFpsClickLookPromptMessage = false;
  }

  private setRepeatActionVisible(visible: boolean): void {
    if (visible === this.repeatActionVisible) return;
    this.repeatActionVisible = visible;
    this.view.core.uiAdapter.setRepeatActionVisible(visible);
  }

  // --- directions

  submitDirectionAnswer(input: string): void {
    const answer = input.trim();
    const { directionQuestion, inventory, sender } = this.view;
    if (!directionQuestion.isInDirectionQuestion || !answer) return;
    this.lastRepeatDirectionInput = answer;
    inventory.maybePlayThrownWeaponSoundForDirectionAnswer(answer);
    sender.sendInput(answer);
    directionQuestion.hideDirectionQuestion();
  }

  /** Answers a repeated command's direction question as the last one was; says whether it did. */
  tryAutoAnswerDirectionQuestionFromRepeat(): boolean {
    const isRecent = Date.now() - this.repeatAutoDirectionArmedAtMs <= REPEAT_AUTO_DIRECTION_WINDOW_MS;
    const answer = this.repeatAutoDirectionPending && isRecent ? this.lastRepeatDirectionInput : null;
    this.repeatAutoDirectionPending = false;
    if (!answer) return false;
    this.view.directionQuestion.expectDirectionAnswer();
    this.submitDirectionAnswer(answer);
    return true;
  }

  // --- messages

  /** Whether the game's next message asks for a cell that is chosen already. */
  shouldSkipMobileFpsClickLookPromptMessageEvent(text: string): boolean {
    const mayBePrompt = this.skipNextMobileFpsClickLookPromptMessage;
    this.skipNextMobileFpsClickLookPromptMessage = false;
    return mayBePrompt && isPickPrompt(text);
  }
}

export function isPickPrompt(message: string): boolean {
  const text = message
    .replace(/[\s\p{Cc}]+/gu, ' ')
    .trim()
    .toLowerCase();
  return /^pick (?:((an?|the) ?)?object\b|(a )?location\b|.*monster, object or location)/.test(text);
}
