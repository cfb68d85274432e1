import type { WorldView } from '../../world-view';
import { getAwaitedInput, getInputOwner } from '../input-owner';

// How whatever is open closes, for every device and for the interface's buttons.

type QuestionParts = Pick<WorldView, 'question' | 'directionQuestion' | 'textRequest'>;
type PromptParts = QuestionParts & Pick<WorldView, 'core' | 'inputState' | 'positionInput'>;
type WindowParts = Pick<WorldView, 'inputState' | 'infoWindow' | 'inventory'>;

/** One thing at a time: a window, or what the game asks. */
export function closeTopmost(view: PromptParts & WindowParts): void {
  const owner = getInputOwner(view.inputState);
  if (owner === 'window') view.infoWindow.hideInfoMenuDialog();
  else if (owner === 'inventory') view.inventory.hideInventoryDialog();
  else cancelActivePrompt(view);
}

/** Cancels what the game asks. While it waits for a command, it hears nothing. */
export function cancelActivePrompt(view: PromptParts): void {
  // The text that asks for a place may stand there without a cursor.
  view.core.uiAdapter.setPositionRequest(null);
  const awaited = getAwaitedInput(view.inputState);
  if (awaited === 'text') view.textRequest.submitTextInput('');
  if (awaited === 'direction') view.directionQuestion.cancelDirectionQuestion();
  if (awaited === 'question') view.question.cancelQuestion();
  if (awaited === 'position') view.positionInput.cancelPositionInputMode();
}

/** A game that waits for its window to be closed would take a command for the key that closes it. */
export function closeWindows({ inputState, infoWindow, inventory }: WindowParts): void {
  if (inputState.isInfoDialogVisible) infoWindow.hideInfoMenuDialog();
  if (inputState.isInventoryDialogVisible) inventory.hideInventoryDialog();
}

/** The game no longer asks them. */
export function hideQuestions(view: QuestionParts): void {
  view.question.hideQuestion();
  view.directionQuestion.hideDirectionQuestion();
  view.textRequest.hideTextInputRequest();
}
