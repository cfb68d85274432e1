import type { AwaitedInput } from '../../../runtime/protocol';
import type { WorldView } from '../../world-view';
import { getAwaitedInput, getInputOwner, isReadyForCommand } from '../input-owner';

// Closes what is open, for every device and for the interface's buttons.

type QuestionParts = Pick<WorldView, 'question' | 'directionQuestion' | 'textRequest'>;
type PromptParts = QuestionParts & Pick<WorldView, 'core' | 'inputState' | 'positionInput' | 'sender'>;
type WindowParts = Pick<WorldView, 'inputState' | 'infoWindow' | 'inventory'>;
export type ClosingParts = PromptParts & WindowParts & Pick<WorldView, 'tileContextMenu'>;
export type TurnParts = WindowParts & Pick<WorldView, 'tileContextMenu' | 'typeAhead'>;

/** Closes only the topmost window, or cancels what the game asks when no window is open. */
export function closeTopmost(view: ClosingParts): void {
  const owner = getInputOwner(view.inputState);
  if (owner === 'window') view.infoWindow.hideInfoMenuDialog();
  else if (owner === 'inventory') view.inventory.hideInventoryDialog();
  else if (owner === 'tile-menu') view.tileContextMenu.closeAnyTileContextMenu();
  else cancelActivePrompt(view);
}

/** Cancels what the game asks, or a count that has been begun. Sends nothing while the game waits for a command. */
export function cancelActivePrompt(view: PromptParts): void {
  // The text that asks for a place may be shown without a cursor.
  view.core.uiAdapter.setPositionRequest(null);
  const awaited = getAwaitedInput(view.inputState);
  if (awaited === 'text') view.textRequest.cancelTextInput();
  if (awaited === 'direction') view.directionQuestion.cancelDirectionQuestion();
  if (awaited === 'question') view.question.cancelQuestion();
  if (awaited === 'position') view.positionInput.cancelPositionInputMode();
  if (awaited === 'game' && view.inputState.isTypingCount) view.sender.sendInput('Escape');
}

/** Called before a command is sent, whose key the game would take as the one that closes its window. */
export function closeWindows({ inputState, infoWindow, inventory }: WindowParts): void {
  if (inputState.isInfoDialogVisible) infoWindow.hideInfoMenuDialog();
  if (inputState.isInventoryDialogVisible) inventory.hideInventoryDialog();
}

/** Runs a command of the interface in its turn. The texts that the game wants to be closed before are closed first. */
export function runInTurn(view: TurnParts, run: () => void): void {
  view.tileContextMenu.closeAnyTileContextMenu();
  view.typeAhead.run(() => {
    if (!view.inputState.infoMenuBlockingActive || !isReadyForCommand(view.inputState)) {
      run();
      return;
    }
    view.infoWindow.hideInfoMenuDialog();
    runInTurn(view, run);
  });
}

/** Hides the questions without an answer, once the game no longer asks them. */
export function hideQuestions(view: QuestionParts): void {
  view.question.hideQuestion();
  view.directionQuestion.hideDirectionQuestion();
  view.textRequest.hideTextInputRequest();
}

type UnaskedParts = QuestionParts &
  Pick<WorldView, 'inputState' | 'positionInput' | 'infoWindow' | 'commands' | 'commandPrompt'>;

/** Closes what the game doesn't wait for. A question may lie over the cursor, which then stays. */
export function closeUnasked(view: UnaskedParts, awaited: AwaitedInput): void {
  const { inputState } = view;
  const asksKey = awaited === 'key' || awaited === 'menu';
  const asksDirection = asksKey || awaited === 'direction';
  if (awaited === 'command') view.commands.clearFpsContextAutoDirection();
  if (awaited !== 'command') view.commandPrompt.exitMetaCommandMode();
  if (awaited !== 'text') view.textRequest.hideTextInputRequest();
  if (!asksKey && inputState.question) view.question.hideQuestion();
  if (!asksDirection && inputState.isInDirectionQuestion) view.directionQuestion.hideDirectionQuestion();
  if (awaited === 'command' && inputState.positionInputModeActive)
    view.positionInput.setPositionInputMode(false);
  if (!asksKey) view.infoWindow.release();
}
