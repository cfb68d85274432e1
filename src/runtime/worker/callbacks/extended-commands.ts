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
import type { InputTokenSource } from '../input/runtime-input-broker';
import type { TextInput } from '../input/text-input';
import type { ChosenItem } from '../menus/chosen-item';
import type { StartupSettings } from '../state/startup-settings';

const CANCELLED = -1;

/** A `shim_get_ext_cmd` that waits for the page's choice. */
export interface PendingExtendedCommandRequest {
  resolve: (index: number) => void;
  /** What the suspended callback waits for: an index, or -1. */
  answer: Promise<number>;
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
  /** The "#" that makes the game ask for that name has been queued. */
  extendedCommandTriggerQueued = false;
  pendingExtendedCommandRequest: PendingExtendedCommandRequest | null = null;

  constructor(private readonly parts: ExtendedCommandParts) {}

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
    if (name === null) {
      console.log('Extended command cancelled before submission');
      return CANCELLED;
    }
    if (name === '') {
      if (!this.parts.startup.startupExtmenuEnabled) {
        console.log('Extended command submission was empty');
        return CANCELLED;
      }
      console.log('Extended command submission was empty; awaiting extmenu selection');
      return this.requestExtendedCommandSelectionFromUi();
    }
    const index = this.resolveExtendedCommandIndex(name);
    if (index < 0) {
      console.log(`Unknown extended command "${name}" (canceling command)`);
      return CANCELLED;
    }
    console.log(`Resolved extended command "${name}" to ${index}`);
    return index;
  }

  private dequeuePendingExtendedCommandSubmission(): string | null {
    const name = this.pendingExtendedCommand;
    this.forgetSubmission();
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
  queueExtendedCommandSubmission(name: string, source: InputTokenSource): void {
    if (!this.canQueueExtendedCommandSubmission()) {
      console.log('Skipping extended command submission while prompt input is active', name);
      this.clearQueuedExtendedCommandSubmission('prompt input active during queue request');
      // The item was chosen for this command, not for the question that came in its place.
      this.parts.chosenItem.forget();
      return;
    }
    if (this.resolvePendingExtendedCommandRequestFromText(name)) return;
    this.pendingExtendedCommand = name;
    this.extendedCommandTriggerQueued = true;
    this.parts.input.enqueueInputKeys(['#'], source);
  }

  /** Cancels a command that is being entered: the next keys answer the game's question. */
  giveWayToQuestion(): void {
    this.resolvePendingExtendedCommandRequest(CANCELLED);
    this.clearQueuedExtendedCommandSubmission('question input requested');
  }

  private clearQueuedExtendedCommandSubmission(reason: string): void {
    if (this.pendingExtendedCommand === null && !this.extendedCommandTriggerQueued) return;
    console.log(`Clearing queued extended command submission: ${reason}`, {
      triggerQueued: this.extendedCommandTriggerQueued,
      name: this.pendingExtendedCommand,
    });
    this.forgetSubmission();
  }

  private forgetSubmission(): void {
    this.pendingExtendedCommand = null;
    this.extendedCommandTriggerQueued = false;
  }

  // --- the page chooses from a menu

  private requestExtendedCommandSelectionFromUi(): CallbackAnswer {
    if (this.pendingExtendedCommandRequest) return this.pendingExtendedCommandRequest.answer;
    const menuItems = this.buildExtendedCommandPromptMenuItems();
    if (menuItems.length === 0 || !this.parts.host.eventHandler) return CANCELLED;

    let resolve: (index: number) => void = () => {};
    const answer = new Promise<number>((settle) => {
      resolve = settle;
    });
    this.pendingExtendedCommandRequest = {
      resolve,
      answer,
      commandBuffer: '',
      menuIndexToCommandIndex: new Map(menuItems.map((item) => [item.menuIndex, item.commandIndex])),
    };
    this.parts.host.emit(createQuestion('line', 'What extended command?', { lines: menuItems }));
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
    const name = text.trim().toLowerCase();
    const index = this.resolveExtendedCommandIndex(name);
    if (name === '') {
      this.cancelRequest();
    } else if (index < 0) {
      console.log(`Unknown extended command "${name}" while awaiting shim_get_ext_cmd; canceling`);
      this.cancelRequest();
    } else {
      this.resolvePendingExtendedCommandRequest(index);
    }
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

  /** When the session closes. */
  reset(): void {
    this.forgetSubmission();
    this.resolvePendingExtendedCommandRequest(CANCELLED);
  }
}
