/*
 * Sorts what the page sends into answers, cancellations and queued keys or clicks. A single input
 * is first offered to a pending extended command, then to text, chosen item and menu handling, and
 * only what none of them takes is queued as a key for the game. A sequence becomes one extended
 * command or runs through the same path input by input, marked as synthetic. Clicks have their own
 * path, which gives up open requests before the click is queued. The waiting state lives in the
 * parts, so the order of the calls is what matters here.
 */
import { RUNTIME_INPUT_TOKENS } from '../protocol';
import type { ExtendedCommands } from './callbacks/extended-commands';
import type { TravelPause } from './callbacks/travel-pause';
import type { GameHost } from './game/game-host';
import type { CellLook } from './input/cell-look';
import { extractExtendedCommandSubmission } from './input/extended-command-names';
import type { InputRequests } from './input/input-requests';
import {
  beginsWithToken,
  getControlCode,
  getMetaCode,
  getModifiedCharacter,
  getTextInput,
  isCtrlInput,
  isLiteralTextInput,
  isMetaInput,
  isTextInputCommand,
  isUnusedKey,
} from './input/input-tokens';
import { normalizeInputKey } from './input/key-codes';
import type { PositionInput } from './input/position-input';
import type { InputTokenSource } from './input/runtime-input-broker';
import type { TextInput } from './input/text-input';
import type { ChosenItem } from './menus/chosen-item';
import type { MenuSelection } from './menus/menu-selection';
import type { AskedQuestion } from './state/asked-question';

/**
 * These follow the browser's MouseEvent.button, where 1 is the middle button. They are not the
 * numbers that the game gets.
 */
const PRIMARY_BUTTON = 0;
const SECONDARY_BUTTON = 2;

interface RouterParts {
  host: GameHost;
  question: AskedQuestion;
  input: InputRequests;
  textInput: TextInput;
  position: PositionInput;
  cellLook: CellLook;
  travelPause: TravelPause;
  commands: ExtendedCommands;
  menuSelection: MenuSelection;
  chosenItem: ChosenItem;
}

/** Decides for every input of the player what it answers, cancels or becomes. */
export class InputRouter {
  /** The numbers by which the game knows the mouse buttons. */
  readonly mouseClickPrimaryMod = 1;
  readonly mouseClickSecondaryMod = 2;

  constructor(private readonly parts: RouterParts) {}

  // --- keys, texts and tokens

  /** The order of these steps matters: the first ones cancel something and let the input go on. */
  handleClientInput(input: string, source: InputTokenSource = 'user'): void {
    if (this.parts.host.isClosed || input === '') return;
    // The probe only prepares the look for the command and click that follow. It returns here so
    // that it never reaches the queue as a key.
    if (input === RUNTIME_INPUT_TOKENS.contextualLookInfoProbePrefix) {
      this.parts.cellLook.beginQuestion();
      return;
    }
    this.logInput(input, source);
    if (isUnusedKey(input)) return;
    const { menuSelection, position, textInput } = this.parts;
    // A direction gives up an open text request but is not used up by that: it goes on below and
    // can still become a key.
    if (position.isDirectionalMovementInput(input)) textInput.cancelTextRequest();
    const key = normalizeInputKey(input);
    // Tokens and text are recognised in the raw input, while menus and the queue get the
    // normalized key. The queue comes last, so a key that a menu takes is not read by the game as
    // well.
    if (this.takeTokenOrText(input) || menuSelection.handleMenuKey(key)) return;
    this.parts.input.enqueueInputKeys([key], source);
  }

  /** Handles every input that is not a plain key; gives false for a plain key. */
  private takeTokenOrText(input: string): boolean {
    const { chosenItem, commands, menuSelection, textInput } = this.parts;
    // This must come first: while a command name is being asked for, its letters would otherwise
    // be taken as an item, a menu choice or a key.
    if (commands.tryConsumePendingExtendedCommandInput(input)) return true;
    if (isTextInputCommand(input)) textInput.handleTextInputResponse(getTextInput(input));
    else if (input === 'Escape' && textInput.pendingTextRequest) textInput.cancelTextRequest();
    else if (chosenItem.take(input)) return true;
    else if (isMetaInput(input)) this.sendModifiedKey(getMetaCode(getModifiedCharacter(input)), 'meta');
    else if (isCtrlInput(input)) this.sendModifiedKey(getControlCode(getModifiedCharacter(input)), 'ctrl');
    else if (isLiteralTextInput(input)) textInput.handleTextInputResponse(input);
    // A stale or malformed token is dropped: it is no text that anybody has typed.
    else return menuSelection.handleMenuSelectionToken(input) || beginsWithToken(input);
    return true;
  }

  handleClientInputSequence(inputs: readonly string[]): void {
    if (this.parts.host.isClosed) return;
    console.log('Received client input sequence:', inputs);
    // The keys "#", "p", "r", "a", "y", "Enter" give "pray". "#" followed at once by "Enter" gives
    // an empty name, which is not null and so still counts as a command.
    const command = extractExtendedCommandSubmission(inputs);
    // A command that the game can't take now is dropped: its letters would answer the open question.
    if (command !== null) this.parts.commands.queueExtendedCommandSubmission(command);
    else for (const input of inputs) this.handleClientInput(input, 'synthetic');
  }

  /**
   * Runs before the input is handled, so the logged state is the one that the input meets. Unused
   * keys are logged too.
   */
  private logInput(input: string, source: InputTokenSource): void {
    const { commands, input: requests, menuSelection, textInput } = this.parts;
    console.log('Received client input:', input, {
      source,
      awaitingQuestionInput: requests.awaitingQuestionInput,
      queuedTextAnswers: textInput.pendingTextResponses.length,
      activeRequest: requests.activeInputRequest?.kind ?? null,
      extendedCommandTriggerQueued: commands.extendedCommandTriggerQueued,
      hasExtendedCommandRequest: commands.pendingExtendedCommandRequest !== null,
      hasTextRequest: textInput.pendingTextRequest !== null,
      isMenuOpen: menuSelection.isOpen,
    });
  }

  /** The game's own table tells what the key means. */
  private sendModifiedKey(code: number, source: InputTokenSource): void {
    // A code of zero or below stands for no key, and nothing is queued for it.
    if (code > 0) this.parts.input.enqueueInputKeys([String.fromCharCode(code)], source);
  }

  // --- clicks on the map

  handleClientMouseInput(x: number, y: number, button: number): void {
    // Button 0 becomes 1 and button 2 becomes 2; another button, such as 1, gives null and is
    // ignored below.
    const mod = this.resolveMouseClickMod(button);
    if (this.parts.host.isClosed || mod === null) return;
    const { chosenItem, commands, textInput, travelPause } = this.parts;
    const click = `button=${button} tile=(${x}, ${y})`;
    // Only the primary button is held back here. The return comes before the cancellations, so a
    // discarded click leaves open requests as they were.
    if (button === PRIMARY_BUTTON && travelPause.isClickMoveBlocked()) {
      console.log(`Discarding click-move during travel overlap window: ${click}`);
      return;
    }
    console.log(`Received client mouse input: ${click} mod=${mod}`);
    // The index -1 means that no command was chosen. A click answers none of the open requests, so
    // they are given up before it is queued.
    commands.resolvePendingExtendedCommandRequest(-1);
    textInput.cancelTextRequest();
    chosenItem.forget();
    // The click is queued for position requests only, so a question that comes first can't use it
    // up.
    this.parts.input.enqueueMouseInput(x, y, mod);
  }

  resolveMouseClickMod(button: number): number | null {
    if (button === PRIMARY_BUTTON) return this.mouseClickPrimaryMod;
    return button === SECONDARY_BUTTON ? this.mouseClickSecondaryMod : null;
  }
}
