import type { QuestionEvent } from '../../../runtime/protocol';
import { takesAnyKey } from '../../../runtime/question';
import type { WorldView } from '../../world-view';
import { getInputOwner } from '../input-owner';
import {
  getFocusedElementIn,
  getTopControllerOverlayElement,
  isEditableModalKeyboardTarget,
  listFocusableElements,
} from './dialog-elements';
import { findNextInLines, findNextInOrder, focusIfAny } from './dialog-focus';
import { scrollDialogByKey } from './dialog-scrolling';
import type { NavigationDirection } from './navigation-keys';

// What keys do in an open dialog while a game runs.

const CHOICE_BUTTONS =
  '#question-dialog.vrl-dialog.is-visible .vrl-choice-list .vrl-choice-button[data-vrl-choice-value]:not(:disabled)';

type QuestionParts = Pick<WorldView, 'inputState' | 'question'>;

function isPlainKey(event: KeyboardEvent, ...keys: string[]): boolean {
  return keys.includes(event.key) && !event.altKey && !event.ctrlKey && !event.metaKey;
}

/** Scrolls the topmost dialog. The key is used up even at the dialog's end, or it would move the hero. */
export function handleModalPageScrollKeyDown(event: KeyboardEvent): boolean {
  if (!isPlainKey(event, 'PageUp', 'PageDown')) return false;
  const dialog = getTopControllerOverlayElement();
  if (!dialog || !scrollDialogByKey(dialog, event.key)) return false;
  event.preventDefault();
  return true;
}

// --- Home and End

/** Leads to the first or last entry of the list that has the focus. */
export function handleModalHomeEndFocusKeyDown(view: QuestionParts, event: KeyboardEvent): boolean {
  if (!isPlainKey(event, 'Home', 'End')) return false;
  if (handleQuestionHomeEndKeyDown(view, event)) return true;
  const dialog = getTopControllerOverlayElement();
  if (!dialog || isEditableModalKeyboardTarget(event.target)) return false;
  const list = resolveModalFocusedListContainer(dialog, getFocusedElementIn(dialog));
  return focusEnd(event, listFocusableElements(list));
}

function focusEnd(event: KeyboardEvent, elements: HTMLElement[]): boolean {
  const isTaken = focusIfAny(elements.at(event.key === 'Home' ? 0 : -1));
  if (isTaken) event.preventDefault();
  return isTaken;
}

/** What holds the focused element beside others, at most the whole dialog. */
function resolveModalFocusedListContainer(dialog: HTMLElement, focused: HTMLElement | null): HTMLElement {
  let list = focused?.parentElement ?? dialog;
  while (list !== dialog && listFocusableElements(list).length < 2) list = list.parentElement ?? dialog;
  return list;
}

/** The open question has a focus of its own, apart from the page's. */
function handleQuestionHomeEndKeyDown(
  { inputState, question }: QuestionParts,
  event: KeyboardEvent,
): boolean {
  if (getInputOwner(inputState) !== 'question') return false;
  if (question.activeQuestionMenuItems.length === 0) return focusEnd(event, getSimpleQuestionChoiceButtons());
  const isHome = event.key === 'Home';
  if (question.isQuestionActionFocused()) {
    question.setQuestionActionFocusIndex(isHome ? 0 : question.getActiveQuestionActionButtons().length - 1);
  } else if (!question.setQuestionSelectableFocusIndex(isHome ? 0 : Number.MAX_SAFE_INTEGER)) return false;
  event.preventDefault();
  return true;
}

// --- the answers of a plain question

/** Empty while the dialog isn't on the page. */
function getSimpleQuestionChoiceButtons(): HTMLElement[] {
  return [...document.querySelectorAll<HTMLElement>(CHOICE_BUTTONS)];
}

/** What Enter answers; null when the question shows no answers, or so many that the player has to choose one. */
export function getFocusedSimpleQuestionChoiceValue(question: QuestionEvent): string | null {
  const buttons = getSimpleQuestionChoiceButtons();
  const button = findStartingButton(question, buttons) ?? (takesAnyKey(question) ? undefined : buttons[0]);
  return button?.dataset.vrlChoiceValue ?? null;
}

export function moveSimpleQuestionChoiceFocus(question: QuestionEvent, direction: NavigationDirection): void {
  const buttons = getSimpleQuestionChoiceButtons();
  // A whole keyboard has several lines.
  const findNext = buttons[0]?.closest('.is-keyboard') ? findNextInLines : findNextInOrder;
  focusIfAny(findNext(buttons, findStartingButton(question, buttons) ?? null, direction));
}

/** The focused button, else the default's. */
function findStartingButton({ defaultKey }: QuestionEvent, buttons: HTMLElement[]): HTMLElement | undefined {
  const focused = buttons.find((button) => button === document.activeElement);
  return focused ?? buttons.find((button) => button.dataset.vrlChoiceValue === defaultKey);
}
