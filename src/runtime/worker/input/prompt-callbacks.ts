import { getQuestionBracketChoiceSpec } from '../../choice-letters';
import type { RuntimeMenuItem } from '../../protocol';
import {
  isContainerLootTypeQuestion,
  isGameOverPossessionsIdentifyQuestion,
  normalizeQuestionText,
  offersBareHands,
} from '../../question-texts';
import { truncatedOrNull } from '../game/runtime-numbers';
import type { LocalNetHackSession } from '../local-nethack-session';
import { buildLegacySlashEmInventoryQuestionMenuItems } from '../menus/legacy-item-questions';
import { type CallbackAnswer, ESCAPE_KEY_CODE } from './input-requests';

/** A yes/no question while it waits. */
export interface ActiveYnPrompt {
  choices: string;
  /** The code of the default answer, or 0. */
  defaultChoice: number;
}

/** How long a SLASH'EM item question counts as asked again, ms. */
const LEGACY_HELP_GUARD_MS = 2500;

/** The callbacks in which the game waits for the player: a key, a yes/no question, a position, a line. */
export class PromptCallbacks {
  lastQuestionText: string | null = null;
  activeYnPrompt: ActiveYnPrompt | null = null;
  /** The last SLASH'EM item question that was answered with its list of items, and until when (ms since 1970). */
  legacyAutoHelpYnPromptSignature = '';
  legacyAutoHelpYnPromptUntilMs = 0;

  constructor(private readonly session: LocalNetHackSession) {}

  /** The callback `shim_nhgetch`. */
  handleNhgetch(): CallbackAnswer {
    return this.session.input.requestInputCode('event');
  }

  forgetLastQuestion(): void {
    this.lastQuestionText = null;
  }

  // --- yes/no questions

  /** The callback `shim_yn_function`. */
  handleYnFunction(question: unknown, choices: unknown, defaultChoice: unknown): CallbackAnswer {
    const { gameOver, position } = this.session;
    const questionText = String(question ?? '');
    const choicesText = String(choices ?? '');
    this.lastQuestionText = questionText;
    this.activeYnPrompt = null;

    const isAboutPossessions = isGameOverPossessionsIdentifyQuestion(questionText);
    gameOver.setPossessionsInventoryFlow(isAboutPossessions);
    if (isAboutPossessions) gameOver.beginGameOverSequence('possessions-question');

    const answer = this.findAutomaticAnswer(
      questionText,
      choicesText,
      normalizeYnDefaultChoice(defaultChoice),
    );
    if (answer !== null) return position.processKey(answer);

    const isCursorPrompt = this.isLegacySlashEmCursorPromptQuestion(questionText, choicesText, defaultChoice);
    position.setPendingLegacySlashEmCursorPromptFarLook(isCursorPrompt);
    this.activeYnPrompt = { choices: choicesText, defaultChoice: truncatedOrNull(defaultChoice) ?? 0 };
    if (!this.session.input.hasQueuedAnswer()) this.showQuestion(questionText, choices, defaultChoice);
    return this.waitForYnAnswer();
  }

  private showQuestion(text: string, choices: unknown, defaultChoice: unknown): void {
    if (text.toLowerCase().includes('direction')) {
      this.session.emit({ type: 'direction_question', text, choices, default: defaultChoice });
      return;
    }
    const menuItems = this.buildItemLines(text, String(choices ?? ''));
    if (menuItems.length > 0) this.session.menus.offerLines(menuItems);
    this.session.emit({
      type: 'question',
      text,
      choices: String(choices ?? ''),
      default: defaultChoice,
      menuItems,
    });
  }

  private waitForYnAnswer(): CallbackAnswer {
    const code = this.session.input.waitForQuestionInput();
    if (code instanceof Promise) {
      return code.finally(() => {
        this.activeYnPrompt = null;
      });
    }
    this.activeYnPrompt = null;
    return code;
  }

  /** The key that the host answers by itself, or null when the player is asked. The order matters. */
  private findAutomaticAnswer(question: string, choices: string, defaultChoice: string): string | null {
    const { checkpoints } = this.session;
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
      this.resolveLegacyAutoHelpYnPromptAnswer(question, choices) ??
      this.resolveContextualLookInfoAutoAnswer(question, choices, defaultChoice)
    );
  }

  /** The page has said beforehand that nothing is to be wielded. */
  private takeChosenBareHands(question: string): string | null {
    const { inventoryActions } = this.session;
    const { accelerator } = inventoryActions.pendingInventoryContextSelection ?? {};
    if (accelerator !== '-' || !offersBareHands(question)) return null;
    inventoryActions.clearPendingInventoryContextSelection('consumed by an item question');
    return accelerator;
  }

  /**
   * SLASH'EM's item questions take a key that lists the items. Asked again, or with an answer that the list lacks,
   * the question is the player's, unless the item is chosen already: it is found in the list.
   */
  private resolveLegacyAutoHelpYnPromptAnswer(question: string, choices: string): string | null {
    const { inventoryActions, runtimeVersion } = this.session;
    if (runtimeVersion !== 'slashem') return null;
    if (offersBareHands(question) && !inventoryActions.hasPendingInventoryContextSelection()) return null;
    const spec = choices.trim().toLowerCase() + getQuestionBracketChoiceSpec(question).toLowerCase();
    const answer = [',', '*'].find((key) => spec.includes(key));
    if (answer === undefined) return null;
    const signature = `${normalizeQuestionText(question)}|${spec}`;
    const now = Date.now();
    const isRepeated = signature === this.legacyAutoHelpYnPromptSignature;
    if (isRepeated && now <= this.legacyAutoHelpYnPromptUntilMs) return null;
    this.legacyAutoHelpYnPromptSignature = signature;
    this.legacyAutoHelpYnPromptUntilMs = now + LEGACY_HELP_GUARD_MS;
    return answer;
  }

  /** Carries the page's question about a map cell through the prompts that it expects. */
  private resolveContextualLookInfoAutoAnswer(
    question: string,
    choices: string,
    defaultChoice: string,
  ): string | null {
    const { input, runtimeVersion } = this.session;
    if (!input.isContextualLookInfoAutoFlowActive()) return null;
    const text = normalizeQuestionText(question);
    const asks = (phrase: string, keys: string, expectedDefault: string): boolean => {
      const offersKeys = [...keys].every((key) => choices.toLowerCase().includes(key));
      return (
        runtimeVersion === 'slashem' &&
        text.includes(phrase) &&
        offersKeys &&
        defaultChoice === expectedDefault
      );
    };
    const stage = input.contextualLookInfoAutoFlowStage;
    if (stage === 'await_cursor_confirm' && asks('cursor', 'yq', 'q')) {
      input.advanceContextualLookInfo('await_mouse_target');
      return 'y';
    }
    if (stage === 'await_more_info' && asks('more info', 'yn', 'n')) {
      input.advanceContextualLookInfo('await_exit');
      return 'y';
    }
    input.clearContextualLookInfoAutoFlow('unexpected prompt');
    return 'Escape';
  }

  private isLegacySlashEmCursorPromptQuestion(
    question: string,
    choices: string,
    defaultChoice: unknown,
  ): boolean {
    return (
      this.session.runtimeVersion === 'slashem' &&
      normalizeQuestionText(question) === 'specify unknown object by cursor?' &&
      normalizeQuestionText(choices) === 'ynq' &&
      normalizeYnDefaultChoice(defaultChoice) === 'q'
    );
  }

  private buildItemLines(question: string, choices: string): RuntimeMenuItem[] {
    if (this.session.runtimeVersion !== 'slashem') return [];
    return buildLegacySlashEmInventoryQuestionMenuItems(
      question,
      choices,
      this.session.menus.latestInventoryItems,
    );
  }

  /** The choice that Escape stands for in the waiting question, or null when the game takes Escape itself. */
  resolveEscapeForActiveYnPrompt(): string | null {
    if (!this.activeYnPrompt) return null;
    const answer = resolveEscapeChoice(this.activeYnPrompt);
    if (answer !== null) console.log('Mapping Escape to', answer, this.activeYnPrompt);
    return answer;
  }

  // --- positions

  /** The callback `shim_nh_poskey`: a key code, or 0 after a click. */
  handleNhPoskey(xPtr: unknown, yPtr: unknown, modPtr: unknown): CallbackAnswer {
    const { input, playerTile, position } = this.session;
    playerTile.refreshPendingPostActionPlayerTile('nh_poskey');
    if (input.takeContextualGlanceAutoCancel()) {
      console.log('Auto-canceling contextual look/glance follow-up position request');
      position.setPositionInputActive(false);
      return ESCAPE_KEY_CODE;
    }
    if (position.farLookMode === 'none' && position.pendingTravelPositionInputArm) {
      position.activateTravelPositionInputMode('nh_poskey fallback');
    }
    if (position.farLookMode === 'armed') position.activateArmedFarLook();
    else position.setPositionInputActive(position.farLookMode === 'active');
    return input.requestInputCode('position', { xPtr, yPtr, modPtr });
  }

  // --- lines of text

  /** The callback `shim_getlin`: 0 once the line is in the game's buffer. */
  handleGetlin(prompt: unknown, bufferAddress: unknown): CallbackAnswer {
    const { input, textInput, windows } = this.session;
    const text = String(prompt ?? '');
    const buffer = input.resolveTextInputBufferPointer(bufferAddress);
    if (buffer === null) return 0;

    const queuedLine = textInput.takeQueuedTextResponse();
    if (queuedLine !== null || !this.session.eventHandler) {
      textInput.writeTextInputBuffer(buffer, queuedLine ?? '', textInput.textInputMaxLength);
      return 0;
    }
    textInput.cancelTextRequest();
    const contextMessage = windows.getGetlinPromptContextMessage(text);
    this.session.emit({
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

/**
 * Escape takes the default, else "n", else "q". It never says yes, and never picks an item: questions that
 * offer "?" or "*" ask for an inventory letter.
 */
export function resolveEscapeChoice({ choices, defaultChoice }: ActiveYnPrompt): string | null {
  const offered = choices.toLowerCase();
  if (/[?*]/.test(offered)) return null;
  const isCharacter = defaultChoice >= 1 && defaultChoice <= 255;
  const preferred = isCharacter ? String.fromCharCode(defaultChoice).toLowerCase() : '';
  const candidates = ['y', 'a', ''].includes(preferred) ? ['n', 'q'] : [preferred, 'n', 'q'];
  return candidates.find((choice) => offered.includes(choice)) ?? null;
}
