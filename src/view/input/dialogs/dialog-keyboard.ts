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

/** Containers of focusable lists, the most specific first. */
const LIST_CONTAINERS = [
  '.vrl-choice-list',
  '.vrl-menu-actions',
  '.vrl-pickup-actions',
  '.vrl-context-menu-actions-inventory',
  '.vrl-context-menu-actions',
  '.vrl-enhance-skill-grid',
  '.vrl-mobile-actions-grid',
  '.vrl-mobile-actions-sections',
  '.vrl-options-nav',
  '.vrl-options-panel',
  '.vrl-controller-action-wheel-extended',
].join();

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
  return focusEnd(event, list ? listFocusableElements(list) : []);
}

function focusEnd(event: KeyboardEvent, elements: HTMLElement[]): boolean {
  const isTaken = focusIfAny(elements.at(event.key === 'Home' ? 0 : -1));
  if (isTaken) event.preventDefault();
  return isTaken;
}

/** The list around the focused element, or the first one of the dialog. */
function resolveModalFocusedListContainer(
  dialog: HTMLElement,
  focused: HTMLElement | null,
): HTMLElement | null {
  const marked = focused?.closest<HTMLElement>(LIST_CONTAINERS);
  if (marked && marked !== dialog && dialog.contains(marked)) return marked;
  let parent = focused?.parentElement;
  while (parent && parent !== dialog) {
    if (listFocusableElements(parent).length > 1) return parent;
    parent = parent.parentElement;
  }
  const lists = [...dialog.querySelectorAll<HTMLElement>(LIST_CONTAINERS), dialog];
  return lists.find((list) => listFocusableElements(list).length > 0) ?? null;
}

/** The open question has a focus of its own, apart from the page's. */
function handleQuestionHomeEndKeyDown(
  { inputState, question }: QuestionParts,
  event: KeyboardEvent,
): boolean {
  if (getInputOwner(inputState) !== 'question') return false;
  if (question.activeQuestionMenuItems.length === 0)
    return focusEnd(event, getSimpleQuestionChoiceButtons({ question }));
  const isHome = event.key === 'Home';
  const isTaken =
    (!question.isQuestionActionFocused() &&
      question.setQuestionSelectableFocusIndex(isHome ? 0 : Number.MAX_SAFE_INTEGER)) ||
    focusQuestionActionEnd(question, isHome);
  if (isTaken) event.preventDefault();
  return isTaken;
}

function focusQuestionActionEnd(question: WorldView['question'], isHome: boolean): boolean {
  const buttons = question.getActiveQuestionActionButtons();
  if (buttons.length === 0) return false;
  question.setQuestionActionFocusIndex(isHome ? 0 : buttons.length - 1);
  return true;
}

// --- the answers of a plain question

/** Empty for menus, and while the dialog isn't on the page. */
function getSimpleQuestionChoiceButtons({ question }: Pick<WorldView, 'question'>): HTMLElement[] {
  if (question.activeQuestionMenuItems.length > 0) return [];
  return [...document.querySelectorAll<HTMLElement>(CHOICE_BUTTONS)];
}

/** What Enter answers; null when the question shows no answers, or so many that the player has to choose one. */
export function getFocusedSimpleQuestionChoiceValue(view: QuestionParts): string | null {
  const { question } = view.inputState;
  const buttons = getSimpleQuestionChoiceButtons(view);
  const hasFirst = question !== null && !takesAnyKey(question);
  const button = findStartingButton(view, buttons) ?? (hasFirst ? buttons.at(0) : undefined);
  return button?.dataset.vrlChoiceValue ?? null;
}

export function moveSimpleQuestionChoiceFocus(view: QuestionParts, direction: NavigationDirection): void {
  const buttons = getSimpleQuestionChoiceButtons(view);
  const start = findStartingButton(view, buttons);
  // A whole keyboard has several lines.
  const findNext = buttons[0]?.closest('.is-keyboard') ? findNextInLines : findNextInOrder;
  focusIfAny(findNext(buttons, start, direction));
}

/** The focused button, else the default's. */
function findStartingButton({ inputState }: QuestionParts, buttons: HTMLElement[]): HTMLElement | null {
  const focused = buttons.find((button) => button === document.activeElement);
  if (focused) return focused;
  const defaultKey = inputState.question?.defaultKey;
  return buttons.find((button) => button.dataset.vrlChoiceValue === defaultKey) ?? null;
}
