import { isNormalRuntimeExit } from '../runtime/normal-exit';
import { hideQuestions } from './input/prompts/closing';
import type { WorldView } from './world-view';

/** The game program has ended: what it still asked for is closed, and a new game is offered. */
export function endGame(view: WorldView, reason: string): void {
  const { connection, publisher, messageLog } = view;
  // It may be reported more than once.
  if (connection.hasEnded) return;
  connection.hasEnded = true;
  hideQuestions(view);
  view.inventory.hideInventoryDialog();
  publisher.withdrawInputOffers();
  publisher.updateConnectionStatus('Game ended', 'error');
  publisher.updateStatus('Game ended');
  publisher.setLoadingVisible(false);
  messageLog.addGameMessage('Game ended.');
  publisher.setNewGamePrompt(true, reason);
}

/** The game may go on after an error, so nothing is closed. */
export function showGameError(view: WorldView, error: string): void {
  const text = error.trim() || 'Runtime error';
  if (isNormalRuntimeExit(text)) {
    endGame(view, text);
    return;
  }
  console.error('Runtime error:', text);
  view.publisher.updateConnectionStatus('Error', 'error');
  view.publisher.updateStatus('Runtime error');
  view.messageLog.addGameMessage(text);
}
