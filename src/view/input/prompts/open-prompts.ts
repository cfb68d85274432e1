import type { WorldView } from '../../world-view';

/** A question, menu, text request or direction question waits for its answer. */
export function isPromptOpen(view: Pick<WorldView, 'question' | 'directionQuestion'>): boolean {
  return view.question.isInQuestion || view.directionQuestion.isInDirectionQuestion;
}

/** The game waits for something other than a command. */
export function isGameAsking(
  view: Pick<WorldView, 'question' | 'directionQuestion' | 'positionInput' | 'gameOver'>,
): boolean {
  return (
    isPromptOpen(view) || view.positionInput.positionInputModeActive || view.gameOver.isQuestionHeldBack()
  );
}
