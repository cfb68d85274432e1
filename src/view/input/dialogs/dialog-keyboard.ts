import { DIRECTIONS, type Direction } from '../../../config/directions';
import type { WorldView } from '../../world-view';
import {
  findControllerScrollableElement,
  focusControllerDialogElement,
  getControllerFocusableElements,
  getTopControllerOverlayElement,
  isAnyModalVisible,
  isVisibleInRegion,
  scrollsVertically,
} from './dialog-elements';

export type NavigationDirection = 'up' | 'down' | 'left' | 'right';

const NAVIGATION_KEYS: Readonly<Record<string, NavigationDirection>> = {
  ArrowUp: 'up',
  ArrowDown: 'down',
  ArrowLeft: 'left',
  ArrowRight: 'right',
};

const NAVIGATION_CODES: Readonly<Record<string, NavigationDirection>> = Object.fromEntries(
  DIRECTIONS.map((direction) => [direction.numpadCode, getNavigationDirection(direction)]),
);

/** Inputs that take no text. */
const PLAIN_INPUT_TYPES = ['checkbox', 'radio', 'button', 'submit', 'reset', 'file', 'image'];

/** Where a focus list may be, the most particular first. */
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

type QuestionParts = Pick<WorldView, 'question' | 'directionQuestion'>;

/** In a list the diagonals go the way they point up or down. */
export function getNavigationDirection({ dx, dy }: Direction): NavigationDirection {
  if (dy !== 0) return dy < 0 ? 'up' : 'down';
  return dx < 0 ? 'left' : 'right';
}

export function getModalNavigationDirection({ key, code }: KeyboardEvent): NavigationDirection | null {
  return NAVIGATION_KEYS[key] ?? NAVIGATION_CODES[code] ?? null;
}

/** Whether typing into the element changes it. */
export function isEditableModalKeyboardTarget(target: EventTarget | null): boolean {
  if (!(target instanceof HTMLElement)) return false;
  if (target instanceof HTMLInputElement) return !PLAIN_INPUT_TYPES.includes(target.type);
  return target.isContentEditable || target.matches('textarea, select');
}

function isPlainKey(event: KeyboardEvent, ...keys: string[]): boolean {
  return keys.includes(event.key) && !event.altKey && !event.ctrlKey && !event.metaKey;
}

function getFocusedElementIn(root: Element): HTMLElement | null {
  const focused = document.activeElement;
  return focused instanceof HTMLElement && root.contains(focused) ? focused : null;
}

// --- PageUp and PageDown

/** Scrolls the topmost dialog. Its end takes the key as well, or the hero would move at the end of a list. */
export function handleModalPageScrollKeyDown(event: KeyboardEvent): boolean {
  if (!isPlainKey(event, 'PageUp', 'PageDown') || !isAnyModalVisible()) return false;
  const dialog = getTopControllerOverlayElement();
  const region = dialog && findScrollRegion(dialog);
  if (!region) return false;
  event.preventDefault();
  const direction = event.key === 'PageDown' ? 1 : -1;
  const scrollTop = region.scrollTop;
  region.scrollTop += direction * Math.max(96, Math.round(0.9 * region.clientHeight));
  if (Math.abs(region.scrollTop - scrollTop) >= 0.5) keepFocusVisible(region, direction);
  return true;
}

function findScrollRegion(dialog: HTMLElement): HTMLElement | null {
  let element = getFocusedElementIn(dialog);
  while (element && element !== dialog) {
    if (scrollsVertically(element)) return element;
    element = element.parentElement;
  }
  return findControllerScrollableElement(dialog);
}

/** The focus moves to the first element that came into view, seen in the direction of the scrolling. */
function keepFocusVisible(region: HTMLElement, direction: number): void {
  const focused = getFocusedElementIn(region);
  if (!focused || isVisibleInRegion(focused, region)) return;
  const visible = getControllerFocusableElements(region).filter((each) => isVisibleInRegion(each, region));
  const next = visible.at(direction > 0 ? 0 : -1);
  if (next) focusControllerDialogElement(next);
}

// --- Home and End

/** Leads to the first or last entry of the list that has the focus. */
export function handleModalHomeEndFocusKeyDown(view: QuestionParts, event: KeyboardEvent): boolean {
  if (!isPlainKey(event, 'Home', 'End')) return false;
  if (handleQuestionHomeEndKeyDown(view, event)) return true;
  const dialog = getTopControllerOverlayElement();
  if (!dialog || isEditableModalKeyboardTarget(event.target)) return false;
  const list = resolveModalFocusedListContainer(dialog, getFocusedElementIn(dialog));
  return focusEnd(event, list ? getControllerFocusableElements(list) : []);
}

function focusEnd(event: KeyboardEvent, elements: HTMLElement[]): boolean {
  const target = elements.at(event.key === 'Home' ? 0 : -1);
  if (!target) return false;
  event.preventDefault();
  focusControllerDialogElement(target);
  return true;
}

/** The list around the focused element, or the first one of the dialog. */
export function resolveModalFocusedListContainer(
  dialog: HTMLElement,
  focused: HTMLElement | null,
): HTMLElement | null {
  const marked = focused?.closest<HTMLElement>(LIST_CONTAINERS);
  if (marked && marked !== dialog && dialog.contains(marked)) return marked;
  let parent = focused === dialog ? null : focused?.parentElement;
  while (parent && parent !== dialog) {
    if (getControllerFocusableElements(parent).length > 1) return parent;
    parent = parent.parentElement;
  }
  const lists = [...dialog.querySelectorAll<HTMLElement>(LIST_CONTAINERS), dialog];
  return lists.find((list) => getControllerFocusableElements(list).length > 0) ?? null;
}

/** The open question has a focus of its own, apart from the page's. */
function handleQuestionHomeEndKeyDown(
  { question, directionQuestion }: QuestionParts,
  event: KeyboardEvent,
): boolean {
  if (!question.isInQuestion || directionQuestion.isInDirectionQuestion) return false;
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
export function getSimpleQuestionChoiceButtons({ question }: Pick<WorldView, 'question'>): HTMLElement[] {
  if (!question.isInQuestion || question.activeQuestionMenuItems.length > 0) return [];
  return [...document.querySelectorAll<HTMLElement>(CHOICE_BUTTONS)];
}

/** The answer among these that is the question's default. The game may give it as a character code. */
export function getSimpleQuestionDefaultChoiceValue(
  answers: readonly string[],
  defaultChoice: string,
): string | null {
  const text = defaultChoice.trim();
  const code = /^\d{2,}$/.test(text) ? Number(text) : 0;
  const candidates = code > 0 && code <= 0xffff ? [String.fromCharCode(code), text] : [text];
  return candidates.find((candidate) => candidate !== '' && answers.includes(candidate)) ?? null;
}

/** What Enter answers; null when the question shows no answers. */
export function getFocusedSimpleQuestionChoiceValue(view: Pick<WorldView, 'question'>): string | null {
  const buttons = getSimpleQuestionChoiceButtons(view);
  return getChoiceValue(buttons[findStartingButton(view, buttons)] ?? buttons[0]);
}

/** Round and round. */
export function moveSimpleQuestionChoiceFocus(view: Pick<WorldView, 'question'>, step: 1 | -1): boolean {
  const buttons = getSimpleQuestionChoiceButtons(view);
  if (buttons.length === 0) return false;
  const start = findStartingButton(view, buttons);
  const index = start < 0 && step < 0 ? -1 : (start + step) % buttons.length;
  buttons.at(index)?.focus();
  return true;
}

/** The focused button, else the default's; -1 for neither. */
function findStartingButton({ question }: Pick<WorldView, 'question'>, buttons: HTMLElement[]): number {
  const focused = buttons.indexOf(document.activeElement as HTMLElement);
  if (focused >= 0) return focused;
  const answers = buttons.map((button) => getChoiceValue(button) ?? '');
  const defaultAnswer = getSimpleQuestionDefaultChoiceValue(answers, question.activeQuestionDefaultChoice);
  return defaultAnswer === null ? -1 : answers.indexOf(defaultAnswer);
}

function getChoiceValue(button: HTMLElement | undefined): string | null {
  return button?.dataset.vrlChoiceValue ?? null;
}
