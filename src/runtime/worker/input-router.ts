import { RUNTIME_INPUT_TOKENS } from '../protocol';
import type { ExtendedCommands } from './callbacks/extended-commands';
import type { TravelPause } from './callbacks/travel-pause';
import type { GameHost } from './game/game-host';
import { truncatedOrNull } from './game/runtime-numbers';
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
    if (this.parts.host.isClosed || typeof input !== 'string' || input === '') return;
    if (this.beginCellLook(input)) return;
    this.logInput(input, source);
    if (isUnusedKey(input)) return;
    if (this.parts.position.isDirectionalMovementInput(input)) this.cancelTypedPromptsForMove(input);
    if (!this.takeTokenOrText(input, source)) this.handleKey(normalizeInputKey(input), source);
  }

  /** Handles every input that is not a plain key; gives false for a plain key. */
  private takeTokenOrText(input: string, source: InputTokenSource): boolean {
    const { chosenItem, commands, menuSelection, textInput } = this.parts;
    if (commands.tryConsumePendingExtendedCommandInput(input)) return true;
    if (isTextInputCommand(input)) textInput.handleTextInputResponse(getTextInput(input), source);
    else if (input === 'Escape' && textInput.pendingTextRequest) textInput.cancelTextRequest();
    else if (chosenItem.take(input)) return true;
    else if (isMetaInput(input)) this.sendModifiedKey(getMetaCode(getModifiedCharacter(input)), 'meta');
    else if (isCtrlInput(input)) this.sendModifiedKey(getControlCode(getModifiedCharacter(input)), 'ctrl');
    else if (isLiteralTextInput(input)) textInput.handleTextInputResponse(input, source);
    // A stale or malformed token is dropped: it is no text that anybody has typed.
    else return menuSelection.handleMenuSelectionToken(input, source) || beginsWithToken(input);
    return true;
  }

  private handleKey(key: string, source: InputTokenSource): void {
    if (this.parts.menuSelection.handleMenuKey(key, source)) return;
    this.parts.input.enqueueInputKeys([key], source);
  }

  handleClientInputSequence(inputs: readonly string[]): void {
    if (this.parts.host.isClosed || !Array.isArray(inputs)) return;
    const keys = inputs.filter((input) => typeof input === 'string' && input !== '');
    if (keys.length === 0) return;
    console.log('Received client input sequence:', keys);

    const { commands } = this.parts;
    const command = extractExtendedCommandSubmission(keys);
    if (command !== null) {
      // A command that the game can't take now is dropped: its letters would answer the open question.
      if (!commands.resolvePendingExtendedCommandRequestFromText(command)) {
        commands.queueExtendedCommandSubmission(command, 'synthetic');
      }
      return;
    }
    for (const key of keys) this.handleClientInput(key, 'synthetic');
  }

  /** True when the input only announces that the page will ask about a map cell. */
  private beginCellLook(input: string): boolean {
    const { cellLook } = this.parts;
    if (input === RUNTIME_INPUT_TOKENS.contextualGlanceProbePrefix) cellLook.beginGlance();
    else if (input === RUNTIME_INPUT_TOKENS.contextualLookInfoProbePrefix) cellLook.beginQuestion();
    else return false;
    return true;
  }

  private logInput(input: string, source: InputTokenSource): void {
    const { commands, input: requests, menuSelection, textInput } = this.parts;
    console.log('Received client input:', input, {
      source,
      awaitingQuestionInput: requests.awaitingQuestionInput,
      queuedTextAnswers: textInput.pendingTextResponses.length,
      activeRequest: requests.activeInputRequest?.kind ?? null,
      hasExtendedCommandRequest: commands.pendingExtendedCommandRequest !== null,
      hasTextRequest: textInput.pendingTextRequest !== null,
      isMenuOpen: menuSelection.isOpen,
    });
  }

  private cancelTypedPromptsForMove(input: string): void {
    const { textInput } = this.parts;
    if (textInput.pendingTextRequest) {
      console.log('Cancelling pending text request due directional input', input);
      textInput.cancelTextRequest();
    }
  }

  /** The game's own table tells what the key means. */
  private sendModifiedKey(code: number, source: InputTokenSource): void {
    if (code > 0) this.parts.input.enqueueInputKeys([String.fromCharCode(code)], source);
  }

  // --- clicks on the map

  handleClientMouseInput(clickedX: number, clickedY: number, clickedButton: number): void {
    if (this.parts.host.isClosed) return;
    const x = truncatedOrNull(clickedX);
    const y = truncatedOrNull(clickedY);
    const button = truncatedOrNull(clickedButton);
    const mod = this.resolveMouseClickMod(button);
    if (x === null || y === null || mod === null) return;

    const click = `button=${button} tile=(${x}, ${y})`;
    if (button === PRIMARY_BUTTON && this.parts.travelPause.isClickMoveBlocked()) {
      console.log(`Discarding click-move during travel overlap window: ${click}`);
      return;
    }
    console.log(`Received client mouse input: ${click} mod=${mod}`);
    this.cancelTypedPromptsForClick();
    this.parts.input.enqueueMouseInput(x, y, mod);
  }

  resolveMouseClickMod(button: number | null): number | null {
    if (button === PRIMARY_BUTTON) return this.mouseClickPrimaryMod;
    return button === SECONDARY_BUTTON ? this.mouseClickSecondaryMod : null;
  }

  private cancelTypedPromptsForClick(): void {
    const { chosenItem, commands, textInput } = this.parts;
    if (commands.pendingExtendedCommandRequest) {
      console.log('Cancelling pending extended-command request due mouse input');
      commands.resolvePendingExtendedCommandRequest(-1);
    }
    if (textInput.pendingTextRequest) {
      console.log('Cancelling pending text request due mouse input');
      textInput.cancelTextRequest();
    }
    chosenItem.forget();
  }
}
