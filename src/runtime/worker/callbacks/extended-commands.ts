import type { RuntimeCommandMenuItem } from '../../protocol';
import { createQuestion } from '../../question';
import { readGlobalValue } from '../game/game-globals';
import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import {
  type ExtendedCommandEntry,
  findExtendedCommandIndex,
  isCommandCharacter,
  isDebugCommand,
  isListedCommand,
  isSubmitKey,
} from '../input/extended-command-names';
import { extractExtendedCommandEntriesFromMemory } from '../input/extended-command-table';
import type { CallbackAnswer, InputRequests } from '../input/input-requests';
import { decodeMenuSelectionIndex, isMenuSelectionInput } from '../input/input-tokens';
import type { TextInput } from '../input/text-input';
import type { ChosenItem } from '../menus/chosen-item';
import type { StartupSettings } from '../state/startup-settings';

const CANCELLED = -1;

/** A `shim_get_ext_cmd` that waits for the page's choice. */
export interface PendingExtendedCommandRequest {
  /** Lets the game go on with an index, or -1. */
  resolve: (index: number) => void;
  /** What has been typed while the question is open. */
  commandBuffer: string;
  /** Maps a line of the menu to the command's place in the game's table. */
  menuIndexToCommandIndex: Map<number, number>;
}

interface ExtendedCommandParts {
  host: GameHost;
  memory: GameMemory;
  startup: Pick<StartupSettings, 'startupExtmenuEnabled'>;
  input: InputRequests;
  textInput: Pick<TextInput, 'pendingTextRequest'>;
  chosenItem: Pick<ChosenItem, 'forget'>;
}

/** The game's extended commands: which there are, and which one the player means. */
export class ExtendedCommands {
  /** The game's table; null until it could be read. */
  extendedCommandEntries: ExtendedCommandEntry[] | null = null;
  /** The game adds commands for debugging when the hero sets out, and the others move on. */
  private isTableComplete = false;
  /** The name that answers the game's next question for a command. */
  pendingExtendedCommand: string | null = null;
  pendingExtendedCommandRequest: PendingExtendedCommandRequest | null = null;

  constructor(private readonly parts: ExtendedCommandParts) {}

  /** The "#" that makes the game ask for that name comes with it. */
  get extendedCommandTriggerQueued(): boolean {
    return this.pendingExtendedCommand !== null;
  }

  getExtendedCommandEntries(): ExtendedCommandEntry[] {
    if (this.extendedCommandEntries) return this.extendedCommandEntries;
    const { host, memory } = this.parts;
    if (!host.nethackModule) return [];
    const entries = extractExtendedCommandEntriesFromMemory(
      memory,
      memory.getRuntimePointerContract().extcmd,
    );
    if (entries.length > 0) this.extendedCommandEntries = entries;
    return entries;
  }

  emitExtendedCommands(source: 'snapshot'): void {
    const isDebugMode = Boolean(readGlobalValue('flags', 'debug'));
    const names = this.getExtendedCommandEntries()
      .filter((entry) => isListedCommand(entry) && (isDebugMode || !isDebugCommand(entry)))
      .map((entry) => entry.name);
    this.parts.host.emit({ type: 'extended_commands', commands: [...new Set(names)], source });
  }

  /** The game awaits a command, maybe its first. */
  completeTable(): void {
    if (this.isTableComplete) return;
    this.isTableComplete = true;
    this.extendedCommandEntries = null;
    this.emitExtendedCommands('snapshot');
  }

  resolveExtendedCommandIndex(text: string): number {
    return findExtendedCommandIndex(this.getExtendedCommandEntries(), text);
  }

  // --- the game asks for a command

  /** The callback `shim_get_ext_cmd`: a place in the game's table, or -1. */
  handleGetExtCmd(): CallbackAnswer {
    const name = this.dequeuePendingExtendedCommandSubmission() ?? this.consumeQueuedExtendedCommandInput();
    if (name === null) return CANCELLED;
    if (name !== '') return this.resolveExtendedCommandIndex(name);
    return this.parts.startup.startupExtmenuEnabled
      ? this.requestExtendedCommandSelectionFromUi()
      : CANCELLED;
  }

  private dequeuePendingExtendedCommandSubmission(): string | null {
    const name = this.pendingExtendedCommand;
    this.clearQueuedExtendedCommandSubmission();
    return name;
  }

  /** The letters that have been typed ahead; null when Escape is among them. */
  private consumeQueuedExtendedCommandInput(): string | null {
    const { inputBroker } = this.parts.input;
    let name = '';
    for (let token = inputBroker.dequeueToken(); token; token = inputBroker.dequeueToken()) {
      const { key } = token;
      if (key === 'Escape') return null;
      if (isSubmitKey(key)) return name;
      if (key === 'Backspace') name = name.slice(0, -1);
      else if (isCommandCharacter(key)) name += key.toLowerCase();
      else if (key !== '#') {
        inputBroker.prependToken(token);
        return name;
      }
    }
    return name;
  }

  // --- whole commands from the page

  canQueueExtendedCommandSubmission(): boolean {
    const { input, textInput } = this.parts;
    return !input.awaitingQuestionInput && textInput.pendingTextRequest === null;
  }

  /** Does nothing while a prompt is open. */
  queueExtendedCommandSubmission(name: string): void {
    if (!this.canQueueExtendedCommandSubmission()) {
      this.clearQueuedExtendedCommandSubmission();
      // The item was chosen for this command, not for the question that came in its place.
      this.parts.chosenItem.forget();
      return;
    }
    if (this.resolvePendingExtendedCommandRequestFromText(name)) return;
    this.pendingExtendedCommand = name;
    this.parts.input.enqueueInputKeys(['#'], 'synthetic');
  }

  /** Cancels a command that is being entered: the next keys answer the game's question, or the session closes. */
  giveWayToQuestion(): void {
    this.resolvePendingExtendedCommandRequest(CANCELLED);
    this.clearQueuedExtendedCommandSubmission();
  }

  private clearQueuedExtendedCommandSubmission(): void {
    this.pendingExtendedCommand = null;
  }

  // --- the page chooses from a menu

  private requestExtendedCommandSelectionFromUi(): CallbackAnswer {
    const lines = this.buildExtendedCommandPromptMenuItems();
    if (lines.length === 0) return CANCELLED;
    const answer = new Promise<number>((resolve) => {
      const menuIndexToCommandIndex = new Map(lines.map((line) => [line.menuIndex, line.commandIndex]));
      this.pendingExtendedCommandRequest = { resolve, commandBuffer: '', menuIndexToCommandIndex };
    });
    this.parts.host.emit(createQuestion('line', 'What extended command?', { lines }));
    return answer;
  }

  buildExtendedCommandPromptMenuItems(): RuntimeCommandMenuItem[] {
    return this.getExtendedCommandEntries()
      .filter(isListedCommand)
      .map(({ index, name }, menuIndex) => {
        return { menuIndex, commandIndex: index, accelerator: '', text: name, isCategory: false };
      });
  }

  /** True when the open menu of commands has used the input. */
  tryConsumePendingExtendedCommandInput(input: string): boolean {
    const request = this.pendingExtendedCommandRequest;
    if (!request) return false;
    if (isMenuSelectionInput(input)) {
      const index = request.menuIndexToCommandIndex.get(decodeMenuSelectionIndex(input) ?? -1);
      if (index === undefined) this.cancelRequest();
      else this.resolvePendingExtendedCommandRequest(index);
      return true;
    }
    if (input === 'Escape') {
      this.cancelRequest();
      return true;
    }
    if (isSubmitKey(input)) return this.resolvePendingExtendedCommandRequestFromText(request.commandBuffer);
    if (input === 'Backspace') {
      request.commandBuffer = request.commandBuffer.slice(0, -1);
      return true;
    }
    if (isCommandCharacter(input)) {
      request.commandBuffer += input.toLowerCase();
      return true;
    }
    this.cancelRequest();
    return false;
  }

  /** False when no request waits. */
  resolvePendingExtendedCommandRequestFromText(text: string): boolean {
    if (!this.pendingExtendedCommandRequest) return false;
    const index = this.resolveExtendedCommandIndex(text);
    if (index < 0) this.cancelRequest();
    else this.resolvePendingExtendedCommandRequest(index);
    return true;
  }

  resolvePendingExtendedCommandRequest(index: number): void {
    const request = this.pendingExtendedCommandRequest;
    if (!request) return;
    this.pendingExtendedCommandRequest = null;
    request.resolve(index);
  }

  private cancelRequest(): void {
    this.resolvePendingExtendedCommandRequest(CANCELLED);
    this.parts.chosenItem.forget();
  }
}
