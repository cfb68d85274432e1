import type { QuestionEvent } from '../../../runtime/protocol';
import { takesAnyKey } from '../../../runtime/question';
import {
  getFocusedSimpleQuestionChoiceValue,
  moveSimpleQuestionChoiceFocus,
} from '../dialogs/dialog-keyboard';
import { getModalNavigationDirection } from '../dialogs/navigation-keys';
import type { QuestionPrompt } from '../prompts/question-prompt';
import { getBearings, getPressedDirection } from './camera-relative-direction';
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
  const { core, directionQuestion, numberPad } = view;
  const { code, key } = event;
  event.preventDefault();
  const direction = getPressedDirection(event, getBearings(view));
  const isCentre = code === 'Numpad5' || (key === '5' && numberPad.numberPadModeEnabled);
  const answer = direction ?? (isCentre ? '.' : OTHER_DIRECTION_ANSWERS.get(key));
  if (directionQuestion.takesCommands && !direction && key.length === 1) {
    directionQuestion.submitDirectionAnswer(key);
  } else if (key === '?') directionQuestion.askForHelp();
  else if (core.isFpsMode()) answerFromAim(view, key);
  else if (answer) directionQuestion.submitDirectionAnswer(answer);
  return true;
}

/** In first person the player looks where he aims. */
function answerFromAim({ core, directionQuestion }: KeyboardParts, key: string): void {
  const wasdKey = core.clientOptions.fpsWasdKeyboardMovementEnabled ? key.toLowerCase() : '';
  const isConfirmed = key === 'Enter' || SPACE_KEYS.includes(key) || wasdKey === 'w';
  const answer = isConfirmed ? directionQuestion.getAimedAnswer() : OTHER_DIRECTION_ANSWERS.get(key);
  if (answer) directionQuestion.submitDirectionAnswer(answer);
  else if (wasdKey === 'a' || wasdKey === 'd') directionQuestion.cancelDirectionQuestion();
}

export function answerQuestion({ inputState, question: prompt }: KeyboardParts, event: KeyboardEvent): true {
  const { question } = inputState;
  event.preventDefault();
  const isPlain = !event.altKey && !event.ctrlKey && !event.metaKey;
  if (isPlain && prompt.typeCount(event.key)) return true;
  if (question && prompt.activeQuestionMenuItems.length === 0) answerPlainQuestion(prompt, question, event);
  else answerMenu(prompt, event);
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

function answerPlainQuestion(prompt: QuestionPrompt, question: QuestionEvent, event: KeyboardEvent): void {
  const { key } = event;
  const direction = getModalNavigationDirection(event);
  const isSpace = SPACE_KEYS.includes(key);
  const hasSaidHowMany = question.asks === 'choice' && prompt.getActiveQuestionPendingCount() !== null;
  if (hasSaidHowMany && key === 'Enter') prompt.chooseQuestionChoice('y');
  else if (direction) moveSimpleQuestionChoiceFocus(question, direction);
  else if (key === 'Enter' || isSpace) {
    const answer = getFocusedSimpleQuestionChoiceValue(question) ?? question.defaultKey;
    if (answer || isSpace) prompt.chooseQuestionChoice(answer || ' ');
    else if (takesAnyKey(question)) prompt.cancelQuestion();
    else prompt.chooseQuestionChoice(key);
  } else chooseByKey(prompt, key);
}

/** The game's own keys go before those for many lines and for other pages. */
function answerMenu(question: QuestionPrompt, event: KeyboardEvent): void {
  const { key } = event;
  const direction = getModalNavigationDirection(event);
  if (direction) question.moveQuestionDialogMenuLikeFocus(direction);
  else if (key === 'Enter' || SPACE_KEYS.includes(key)) pressFocused(question, key);
  else if (!chooseByKey(question, key) && !turnPage(question, key))
    question.handlePickupDialogShortcutKey(key);
}

function chooseByKey(question: QuestionPrompt, key: string): boolean {
  const answer = question.resolveKey(key);
  if (answer !== null) question.chooseQuestionChoice(answer);
  return answer !== null;
}

function turnPage(question: QuestionPrompt, key: string): boolean {
  if (question.activeQuestionMenuPageCount === 1) return false;
  if (key === '<') question.goToPreviousQuestionMenuPage();
  else if (key === '>') question.goToNextQuestionMenuPage();
  else if (key === '^') question.goToFirstQuestionMenuPage();
  else if (key === '|') question.goToLastQuestionMenuPage();
  else return false;
  return true;
}

/** Where several lines can be chosen, the space bar marks one and Enter is done with all. */
function pressFocused(question: QuestionPrompt, key: string): void {
  if (question.activateFocusedQuestionAction()) return;
  if (!question.activeQuestionIsPickupDialog) question.confirmQuestionMenuChoice();
  else if (key === 'Enter') question.confirmPickupChoices();
  else question.toggleActivePickupFocusSelection();
}
