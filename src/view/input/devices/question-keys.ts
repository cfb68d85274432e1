import { takesAnyKey } from '../../../runtime/question';
import type { WorldView } from '../../world-view';
import {
  getFocusedSimpleQuestionChoiceValue,
  moveSimpleQuestionChoiceFocus,
} from '../dialogs/dialog-keyboard';
import { getModalNavigationDirection } from '../dialogs/navigation-keys';
import { getBearings, getPressedDirection } from './camera-relative-direction';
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
  const direction = getPressedDirection(event, getBearings(view));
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
  const isCentre = event.code === 'Numpad5' || (event.key === '5' && view.numberPad.numberPadModeEnabled);
  const answer = direction ?? (isCentre ? '.' : OTHER_DIRECTION_ANSWERS.get(event.key));
  if (answer) view.directionQuestion.submitDirectionAnswer(answer);
  return true;
}

export function answerQuestion(view: KeyboardParts, event: KeyboardEvent): true {
  const { question } = view;
  event.preventDefault();
  const isPlain = !event.altKey && !event.ctrlKey && !event.metaKey;
  if (isPlain && question.typeCount(event.key)) return true;
  if (question.activeQuestionMenuItems.length === 0) answerPlainQuestion(view, event);
  else answerMenu(question, event);
  return true;
}

/** "What command?" is also asked about those that are typed with Control or Alt. */
export function answerWithModifier(view: KeyboardParts, event: KeyboardEvent): boolean {
  const asksForKey = view.inputState.question?.asks === 'key';
  const input = asksForKey ? getModifiedInput(event, false) : null;
  if (input === null) return false;
  event.preventDefault();
  view.question.chooseQuestionChoice(input);
  return true;
}

function answerPlainQuestion(view: KeyboardParts, event: KeyboardEvent): void {
  const direction = getModalNavigationDirection(event);
  const { question } = view.inputState;
  const hasSaidHowMany =
    question?.asks === 'choice' && view.question.getActiveQuestionPendingCount() !== null;
  const isSpace = SPACE_KEYS.includes(event.key);
  const takesAny = question !== null && takesAnyKey(question);
  if (hasSaidHowMany && event.key === 'Enter') {
    view.question.chooseQuestionChoice('y');
  } else if (direction) {
    moveSimpleQuestionChoiceFocus(view, direction);
  } else if (isSpace && takesAny) {
    view.question.chooseQuestionChoice(' ');
  } else if (event.key === 'Enter' || isSpace) {
    const answer = getFocusedSimpleQuestionChoiceValue(view) ?? question?.defaultKey;
    if (takesAny && !answer) view.question.cancelQuestion();
    else view.question.chooseQuestionChoice(answer || event.key);
  } else {
    chooseByKey(view.question, event.key);
  }
}

/** The game's own keys go before those for many lines and for other pages. */
function answerMenu(question: WorldView['question'], event: KeyboardEvent): void {
  const { key } = event;
  const direction = getModalNavigationDirection(event);
  if (direction) question.moveQuestionDialogMenuLikeFocus(direction);
  else if (key === 'Enter' || SPACE_KEYS.includes(key)) pressFocused(question, key);
  else if (!chooseByKey(question, key) && !turnPage(question, key))
    question.handlePickupDialogShortcutKey(key);
}

function chooseByKey(question: WorldView['question'], key: string): boolean {
  const answer = question.resolveKey(key);
  if (answer !== null) question.chooseQuestionChoice(answer);
  return answer !== null;
}

function turnPage(question: WorldView['question'], key: string): boolean {
  if (question.activeQuestionMenuPageCount === 1) return false;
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
