import { GAME_COMMANDS } from '../../../config/game-commands';
import { logAppLine } from '../../app-logging';
import type { DelayedInputOptions } from '../../connection/runtime-worker-bridge';
import type { WorldView } from '../../world-view';
import { isReadyForCommand } from '../input-owner';
import { closeWindows } from '../prompts/closing';
import { resolvePreferredKeyboardInputForExtendedCommand } from './extended-command-inputs';
import type { RepeatableAction } from './repeat-action';

const COMMANDS = Object.values(GAME_COMMANDS);

export interface CommandRunOptions {
  submitDelayMs?: number;
  /** Types the name after "#" even where a key would do. */
  forceHashSubmission?: boolean;
}

type CommandParts = Pick<
  WorldView,
  'core' | 'inputState' | 'connection' | 'sender' | 'numberPad' | 'infoWindow' | 'inventory' | 'repeatAction'
>;

/** Runs the commands of the interface's buttons and menus. */
export class CommandRunner {
  /** The game's next message may ask the player to pick a cell that is picked already. */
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

  // --- the three kinds of commands; each says whether it ran

  private execute({ kind, value }: RepeatableAction): boolean {
    if (kind === 'quick') return this.executeQuickAction(value, false);
    if (kind === 'extended') return this.executeExtendedCommand(value, false);
    return this.executeInventoryCommandWithoutSelection(value, false);
  }

  private executeQuickAction(id: string, recordForRepeat: boolean, options?: DelayedInputOptions): boolean {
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
    this.send(inputs, options);
    if (recordForRepeat) this.offerToRepeat({ kind: 'quick', value: id });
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
    const keys = forceHashSubmission ? null : this.resolveKeys(name);
    this.send(keys ?? ['#', ...name, 'Enter'], options);
    if (recordForRepeat) this.offerToRepeat({ kind: 'extended', value: name });
    return true;
  }

  /** Sends only the command's key; the game then asks for the item. */
  executeInventoryCommandWithoutSelection(key: string, recordForRepeat: boolean): boolean {
    if (key.length !== 1 || !this.canExecuteRepeatableGameplayAction()) return false;
    this.clearTheWay(recordForRepeat);
    this.view.sender.sendInput(key);
    if (recordForRepeat) this.offerToRepeat({ kind: 'inventory_command', value: key });
    return true;
  }

  private clearTheWay(recordForRepeat: boolean): void {
    const { repeatAction } = this.view;
    closeWindows(this.view);
    if (recordForRepeat) repeatAction.clearRepeatableAction();
    repeatAction.clearRepeatDirectionCandidate();
  }

  private offerToRepeat(action: RepeatableAction): void {
    this.view.repeatAction.queueRepeatDirectionCandidate(action);
  }

  private resolveKeys(name: string): string[] | null {
    const { core, numberPad } = this.view;
    return resolvePreferredKeyboardInputForExtendedCommand(
      name,
      core.resolveRuntimeVersion(),
      numberPad.numberPadModeEnabled,
    );
  }

  private send(inputs: string[], options?: DelayedInputOptions): void {
    if (inputs.length === 1) this.view.sender.sendInput(inputs[0], options);
    else this.view.sender.sendInputSequence(inputs, options);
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

export function isPickPrompt(message: string): boolean {
  const text = message
    .replace(/[\s\p{Cc}]+/gu, ' ')
    .trim()
    .toLowerCase();
  return /^pick (?:((an?|the) ?)?object\b|(a )?location\b|.*monster, object or location)/.test(text);
}
