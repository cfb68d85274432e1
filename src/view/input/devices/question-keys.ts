import type { WorldView } from '../../world-view';
import { resolveDirectionKey } from '../commands/movement-keys';
import {
  getFocusedSimpleQuestionChoiceValue,
  moveSimpleQuestionChoiceFocus,
} from '../dialogs/dialog-keyboard';
import { getModalNavigationDirection } from '../dialogs/navigation-keys';
import { answerFromAim } from './first-person-keys';
import { REST_KEYS, SPACE_KEYS } from './key-names';
import type { KeyboardParts } from './keyboard-rules';
import { getModifiedInput } from './modified-input';

/** By key: answers to a direction question that are no direction on the map. */
const OTHER_DIRECTION_ANSWERS = new Map([
  ['<', '<'],
  [',', '<'],
  ['>', '>'],
  ['s', 's'],
  ['S', 's'],
  ...REST_KEYS.map((key) => [key, '.'] as const),
]);

/** No key goes past an open question, nor to the page; those that don't answer it do nothing. */
export function answerDirectionQuestion(view: KeyboardParts, event: KeyboardEvent): true {
  event.preventDefault();
  const direction = resolveDirectionKey(event, view.numberPad.numberPadModeEnabled);
  if (view.directionQuestion.takesCommands && !direction && event.key.length === 1) {
    view.directionQuestion.submitDirectionAnswer(event.key);
    return true;
  }
  if (event.key === '?') {
    view.directionQuestion.askForHelp();
    return true;
  }
  if (view.core.isFpsMode()) {
    answerFromAim(view, event);
    return true;
  }
  const answer = direction ?? OTHER_DIRECTION_ANSWERS.get(event.key);
  const input = answer && view.keyboard.resolveDirectionQuestionInputForCurrentCamera(answer);
  if (input) view.directionQuestion.submitDirectionAnswer(input);
  return true;
}

export function answerQuestion(view: KeyboardParts, event: KeyboardEvent): true {
  const { question } = view;
  event.preventDefault();
  if (question.handleQuestionMenuCountKeyDown(event)) return true;
  if (question.activeQuestionMenuItems.length === 0) answerPlainQuestion(view, event);
  else answerMenu(view, event);
  return true;
}

/** "What command?" is also asked about those that are typed with Control or Alt. */
export function answerWithModifier(view: KeyboardParts, event: KeyboardEvent): boolean {
  const input = view.question.asksForKey ? getModifiedInput(event, false) : null;
  if (input === null) return false;
  event.preventDefault();
  view.question.chooseQuestionChoice(input);
  return true;
}

function answerPlainQuestion(view: KeyboardParts, event: KeyboardEvent): void {
  const direction = getModalNavigationDirection(event);
  if (direction) {
    moveSimpleQuestionChoiceFocus(view, direction);
  } else if (event.key === 'Enter' || SPACE_KEYS.includes(event.key)) {
    const answer = getFocusedSimpleQuestionChoiceValue(view) ?? view.question.activeQuestionDefaultChoice;
    view.question.chooseQuestionChoice(answer || event.key);
  } else {
    const answer = findAnswer(event.key, view.question.activeQuestionChoices);
    if (answer !== undefined) view.question.chooseQuestionChoice(answer);
  }
}

/**
 * The key itself, or the same letter in the other case. Keys that aren't offered are never sent: the game would take
 * them for a no, or even for a yes.
 */
function findAnswer(key: string, choices: string): string | undefined {
  if (key.length !== 1 || choices === '') return key.length === 1 ? key : undefined;
  return [key, key.toLowerCase(), key.toUpperCase()].find((each) => choices.includes(each));
}

function answerMenu(view: KeyboardParts, event: KeyboardEvent): void {
  const { question } = view;
  const { key } = event;
  if (question.activeQuestionMenuPageCount > 1 && turnPage(question, key)) return;
  if (question.activeQuestionIsPickupDialog && question.handlePickupDialogShortcutKey(key)) return;
  const direction = getModalNavigationDirection(event);
  if (direction) question.moveQuestionDialogMenuLikeFocus(direction);
  else if (key === 'Enter' || SPACE_KEYS.includes(key)) pressFocused(question, key);
  else if (!chooseLineOfKey(question, key)) chooseUnlistedItem(view, event);
}

function turnPage(question: WorldView['question'], key: string): boolean {
  if (key === '<') question.goToPreviousQuestionMenuPage();
  else if (key === '>') question.goToNextQuestionMenuPage();
  else if (key === '^') question.goToFirstQuestionMenuPage();
  else if (key === '|') question.goToLastQuestionMenuPage();
  else return false;
  return true;
}

/** Where several lines can be chosen, the space bar marks one and Enter is done with all. */
function pressFocused(question: WorldView['question'], key: string): void {
  if (question.activateFocusedQuestionAction()) return;
  if (!question.activeQuestionIsPickupDialog) question.confirmQuestionMenuChoice();
  else if (key === 'Enter') question.confirmPickupChoices();
  else question.toggleActivePickupFocusSelection();
}

function chooseLineOfKey(question: WorldView['question'], key: string): boolean {
  const input = question.resolveQuestionSelectionInputForKeyPress(key);
  if (input) question.chooseQuestionChoice(input);
  return input !== null;
}

/**
 * Some lists hold only what is usual, such as weapons to wield. Who knows the letter of something else needn't ask for
 * the list of everything first.
 */
function chooseUnlistedItem({ question, typeAhead }: KeyboardParts, event: KeyboardEvent): void {
  if (!/^[a-z$]$/i.test(event.key) || question.activeQuestionIsPickupDialog) return;
  if (!question.getActiveQuestionPendingCount() && chooseLineOfKey(question, '*')) typeAhead.repeatKey(event);
}
