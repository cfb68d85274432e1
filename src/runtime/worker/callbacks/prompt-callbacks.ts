import { getItemQuestion, getQuestionBracketChoiceSpec } from '../../choice-letters';
import type { RuntimeMenuItem } from '../../protocol';
import {
  isContainerLootTypeQuestion,
  isGameOverPossessionsIdentifyQuestion,
  normalizeQuestionText,
  offersBareHands,
} from '../../question-texts';
import type { Checkpoints } from '../files/checkpoints';
import type { GameHost } from '../game/game-host';
import { truncatedOrNull } from '../game/runtime-numbers';
import { readAwaitedChoice } from '../input/awaited-input';
import type { CellLook } from '../input/cell-look';
import type { FarLookGuess } from '../input/far-look-guess';
import { type CallbackAnswer, ESCAPE_KEY_CODE, type InputRequests } from '../input/input-requests';
import type { PositionInput } from '../input/position-input';
import type { TextInput } from '../input/text-input';
import type { InventoryContextActions } from '../menus/inventory-context-actions';
import { getPlainItemName } from '../menus/item-name';
import { buildLegacySlashEmInventoryQuestionMenuItems } from '../menus/legacy-item-questions';
import type { MenuDisplay } from '../menus/menu-display';
import type { AskedQuestion } from '../state/asked-question';
import type { ShownMenu } from '../state/shown-menu';
import type { GameOverSequence } from '../texts/game-over-sequence';
import type { WindowText } from '../texts/window-text';

/** A SLASH'EM item question that comes again within this time is left to the player, ms. */
const LEGACY_HELP_GUARD_MS = 2500;

interface PromptParts {
  host: GameHost;
  question: AskedQuestion;
  input: Pick<InputRequests, 'hasQueuedAnswer' | 'requestInputCode' | 'waitForQuestionInput'>;
  textInput: TextInput;
  position: PositionInput;
  farLook: FarLookGuess;
  cellLook: Pick<CellLook, 'answerPrompt' | 'takeGlanceCancel'>;
  menus: ShownMenu;
  menuDisplay: Pick<MenuDisplay, 'reportMissingInventory'>;
  inventoryActions: InventoryContextActions;
  windows: Pick<WindowText, 'getGetlinPromptContextMessage'>;
  checkpoints: Pick<Checkpoints, 'shouldAutoConfirmCheckpointCleanup' | 'shouldAutoRecoverCheckpointResume'>;
  gameOver: Pick<GameOverSequence, 'beginGameOverSequence' | 'setPossessionsInventoryFlow'>;
  /** A saved hero waits for his first command. */
  whenHeroIsBack(): void;
}

/** The callbacks in which the game waits for the player: a key, a yes/no question, a position, a line. */
export class PromptCallbacks {
  /** The last SLASH'EM item question that was answered with its list of items, and until when (ms since 1970). */
  legacyAutoHelpYnPromptSignature = '';
  legacyAutoHelpYnPromptUntilMs = 0;

  constructor(private readonly parts: PromptParts) {}

  /** The callback `shim_nhgetch`. */
  handleNhgetch(): CallbackAnswer {
    return this.parts.input.requestInputCode('event');
  }

  // --- yes/no questions

  /** The callback `shim_yn_function`. */
  handleYnFunction(text: unknown, choices: unknown, defaultChoice: unknown): CallbackAnswer {
    const { farLook, gameOver, input, menus, position, question } = this.parts;
    const questionText = String(text ?? '');
    const choicesText = String(choices ?? '');
    question.lastQuestionText = questionText;
    question.itemQuestion = getItemQuestion(questionText);
    question.activeYnPrompt = null;

    const isAboutPossessions = isGameOverPossessionsIdentifyQuestion(questionText);
    gameOver.setPossessionsInventoryFlow(isAboutPossessions);
    if (isAboutPossessions) gameOver.beginGameOverSequence('possessions-question');

    const isCursorPrompt = this.isLegacySlashEmCursorPromptQuestion(questionText, choicesText, defaultChoice);
    const answer =
      (isCursorPrompt ? this.lookUpChosenItem() : null) ??
      this.findAutomaticAnswer(questionText, choicesText, normalizeYnDefaultChoice(defaultChoice));
    if (answer !== null) return position.processKey(answer);

    farLook.setPendingLegacySlashEmCursorPromptFarLook(isCursorPrompt);
    question.activeYnPrompt = { choices: choicesText, defaultChoice: truncatedOrNull(defaultChoice) ?? 0 };
    // The answer must not choose a line of the last menu.
    const menuItems = this.buildItemLines(questionText, choicesText);
    menus.offerLines(menuItems);
    if (!input.hasQueuedAnswer()) this.showQuestion(questionText, choices, defaultChoice, menuItems);
    return this.waitForYnAnswer();
  }

  private showQuestion(
    text: string,
    choices: unknown,
    defaultChoice: unknown,
    menuItems: RuntimeMenuItem[],
  ): void {
    if (text.toLowerCase().includes('direction')) {
      this.parts.host.emit({ type: 'direction_question', text, choices, default: defaultChoice });
      return;
    }
    this.parts.host.emit({
      type: 'question',
      text,
      choices: String(choices ?? ''),
      default: defaultChoice,
      menuItems,
    });
  }

  private waitForYnAnswer(): CallbackAnswer {
    const { input, question } = this.parts;
    const code = input.waitForQuestionInput();
    if (code instanceof Promise) {
      return code.finally(() => {
        question.activeYnPrompt = null;
      });
    }
    question.activeYnPrompt = null;
    return code;
  }

  /** The key that the host answers by itself, or null when the player is asked. The order matters. */
  private findAutomaticAnswer(question: string, choices: string, defaultChoice: string): string | null {
    const { checkpoints } = this.parts;
    if (checkpoints.shouldAutoRecoverCheckpointResume(question)) {
      const answer = /r/i.test(choices) ? 'r' : 'y';
      console.log(`Auto-confirming checkpoint recovery with "${answer}" during autosave resume`);
      return answer;
    }
    if (checkpoints.shouldAutoConfirmCheckpointCleanup(question)) {
      console.log('Auto-confirming stale checkpoint cleanup with "y" during fresh-game startup');
      return 'y';
    }
    if (isContainerLootTypeQuestion(question)) return 'a';
    return (
      this.takeChosenBareHands(question) ??
      this.chooseWhatToName(question) ??
      this.declineWhatLiesHere(choices) ??
      this.resolveLegacyAutoHelpYnPromptAnswer(question, choices) ??
      this.parts.cellLook.answerPrompt(question, choices, defaultChoice)
    );
  }

  /**
   * SLASH'EM tells about a place on the map or about a name, not about an item. When the page wants to know about an
   * item, the host declines the map and gives the item's name to the question after this.
   */
  private lookUpChosenItem(): string | null {
    const { inventoryActions, menus, textInput } = this.parts;
    const { accelerator, actionId } = inventoryActions.pendingInventoryContextSelection ?? {};
    const item = menus.latestInventoryItems.find(
      (line) => !line.isCategory && line.accelerator === accelerator,
    );
    if (actionId !== 'info' || !item) return null;
    inventoryActions.clearPendingInventoryContextSelection('looked up by its name');
    textInput.handleTextInputResponse(getPlainItemName(item.text), 'synthetic');
    return 'n';
  }

  /** Answers "-" when the page has already chosen bare hands for this question. */
  private takeChosenBareHands(question: string): string | null {
    const { inventoryActions } = this.parts;
    const { accelerator } = inventoryActions.pendingInventoryContextSelection ?? {};
    if (accelerator !== '-' || !offersBareHands(question)) return null;
    inventoryActions.clearPendingInventoryContextSelection('consumed by an item question');
    return accelerator;
  }

  /** SLASH'EM has one command for a thing's own name and for that of its kind. */
  private chooseWhatToName(question: string): string | null {
    if (normalizeQuestionText(question) !== 'name an individual object?') return null;
    return this.parts.inventoryActions.getPendingInventoryContextActionId() === 'name' ? 'y' : null;
  }

  /** The player has chosen a thing of the pack, and the game first offers the corpse or the fountain at his feet. */
  private declineWhatLiesHere(choices: string): string | null {
    const hasChosen = this.parts.inventoryActions.hasPendingInventoryContextSelection();
    return hasChosen && choices.includes('y') && choices.includes('n') ? 'n' : null;
  }

  /**
   * The game may ask for an item by its letter, or take a key that lists them all. SLASH'EM always does. The host
   * presses that key to find the item that the page has named, or to learn what the letters stand for; the question
   * then comes again, and the player answers it. Some lists lack the bare hands, which may be the answer.
   */
  private resolveLegacyAutoHelpYnPromptAnswer(question: string, choices: string): string | null {
    const { host, inventoryActions, menus } = this.parts;
    const hasChosen = inventoryActions.hasPendingInventoryContextSelection();
    if (!hasChosen && (host.runtimeVersion !== 'slashem' || offersBareHands(question))) return null;
    const spec = choices.trim().toLowerCase() + getQuestionBracketChoiceSpec(question).toLowerCase();
    if (!spec.includes('*')) return null;
    const signature = `${normalizeQuestionText(question)}|${spec}`;
    const now = Date.now();
    const isRepeated = signature === this.legacyAutoHelpYnPromptSignature;
    if (isRepeated && now <= this.legacyAutoHelpYnPromptUntilMs) return null;
    this.legacyAutoHelpYnPromptSignature = signature;
    this.legacyAutoHelpYnPromptUntilMs = now + LEGACY_HELP_GUARD_MS;
    menus.isInventoryRequested = true;
    return '*';
  }

  private isLegacySlashEmCursorPromptQuestion(
    question: string,
    choices: string,
    defaultChoice: unknown,
  ): boolean {
    return (
      this.parts.host.runtimeVersion === 'slashem' &&
      normalizeQuestionText(question) === 'specify unknown object by cursor?' &&
      normalizeQuestionText(choices) === 'ynq' &&
      normalizeYnDefaultChoice(defaultChoice) === 'q'
    );
  }

  private buildItemLines(question: string, choices: string): RuntimeMenuItem[] {
    if (this.parts.host.runtimeVersion !== 'slashem') return [];
    return buildLegacySlashEmInventoryQuestionMenuItems(
      question,
      choices,
      this.parts.menus.latestInventoryItems,
    );
  }

  // --- positions

  /** The callback `shim_nh_poskey`: a key code, or 0 after a click. */
  handleNhPoskey(xPtr: unknown, yPtr: unknown, modPtr: unknown): CallbackAnswer {
    const { cellLook, farLook, host, input, position, question } = this.parts;
    if (host.isResuming) this.parts.whenHeroIsBack();
    // The next command may ask the same question anew.
    this.legacyAutoHelpYnPromptSignature = '';
    question.itemQuestion = '';
    this.parts.menuDisplay.reportMissingInventory();
    const awaited = readAwaitedChoice();
    if (cellLook.takeGlanceCancel() && awaited !== 'command') {
      console.log('Auto-canceling contextual look/glance follow-up position request');
      position.setPositionInputActive(false);
      return ESCAPE_KEY_CODE;
    }
    if (awaited === null) farLook.beginRequest();
    else position.beginRequest(awaited);
    if (awaited === 'direction' && !input.hasQueuedAnswer('position')) {
      host.emit({ type: 'direction_question', text: '', choices: '', default: 0, takesCommands: true });
    }
    return input.requestInputCode('position', { xPtr, yPtr, modPtr });
  }

  // --- lines of text

  /** The callback `shim_getlin`: 0 once the line is in the game's buffer. */
  handleGetlin(prompt: unknown, bufferAddress: unknown): CallbackAnswer {
    const { host, textInput, windows } = this.parts;
    const text = String(prompt ?? '');
    const buffer = textInput.resolveTextInputBufferPointer(bufferAddress);
    if (buffer === null) return 0;

    const queuedLine = textInput.takeQueuedTextResponse();
    if (queuedLine !== null || !host.eventHandler) {
      textInput.writeTextInputBuffer(buffer, queuedLine ?? '', textInput.textInputMaxLength);
      return 0;
    }
    textInput.cancelTextRequest();
    const contextMessage = windows.getGetlinPromptContextMessage(text);
    host.emit({
      type: 'text_request',
      text,
      ...(contextMessage && { contextMessage }),
      maxLength: textInput.textInputMaxLength,
    });
    return textInput.requestText(text, buffer);
  }

  /** When the session closes. */
  reset(): void {
    this.legacyAutoHelpYnPromptSignature = '';
    this.legacyAutoHelpYnPromptUntilMs = 0;
  }
}

/** The default answer as one lower-case character, or "". */
export function normalizeYnDefaultChoice(value: unknown): string {
  if (typeof value === 'string') return value.trim().charAt(0).toLowerCase();
  const code = truncatedOrNull(value) ?? 0;
  return code > 0 ? String.fromCharCode(code).toLowerCase() : '';
}
