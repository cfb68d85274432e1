import { LAST_ANSWERS } from '../runtime/last-answers';
import { isNormalRuntimeExit } from '../runtime/normal-exit';
import { hideQuestions } from './input/prompts/closing';
import type { GameFailure } from './interface/game-ui-state';
import type { WorldView } from './world-view';

/** The game program has ended: what it still asked for is closed, and a new game is offered. */
export function endGame(view: WorldView, reason: string, isHeroSaved = false): void {
  const { publisher, messageLog } = view;
  if (!closeGame(view)) return;
  publisher.updateConnectionStatus('Game ended', 'error');
  publisher.updateStatus('Game ended');
  publisher.setLoadingVisible(false);
  messageLog.addGameMessage('Game ended.');
  // In explore mode, a dead hero may leave the save from which he was loaded.
  publisher.setNewGamePrompt(true, reason, isHeroSaved && !view.gameOver.gameOverState.active);
}

/** The game can't be played on, and the player is told what can be done. */
export function failGame(view: WorldView, failure: GameFailure): void {
  if (!closeGame(view)) return;
  view.infoWindow.hideInfoMenuDialog();
  console.error('The game has failed:', failure.kind, failure.reason);
  view.publisher.updateConnectionStatus('Error', 'error');
  view.publisher.setLoadingVisible(false);
  view.core.uiAdapter.setGameFailure(failure);
}

/** Takes back what the game still asked for. False when its end is known already: it may be reported twice. */
function closeGame(view: WorldView): boolean {
  const { connection, publisher } = view;
  if (connection.hasEnded) return false;
  connection.hasEnded = true;
  view.typeAhead.clear();
  hideQuestions(view);
  view.inventory.hideInventoryDialog();
  view.tileContextMenu.closeAnyTileContextMenu();
  publisher.withdrawInputOffers();
  return true;
}

/**
 * For a player who leaves the page. A dead hero's score stands already, but only when the game has no more questions does it
 * count what he had with him, and leave his bones.
 */
export function declineQuestionsAfterDeath({ gameOver, sender }: WorldView): void {
  const { active, promptReady } = gameOver.gameOverState;
  if (active && !promptReady) sender.sendInputSequence([...LAST_ANSWERS]);
}

/** An error that came without its kind. In the middle of a game, only the last checkpoint leads on from it. */
export function showGameError(view: WorldView, error: string): void {
  const text = error.trim() || 'Runtime error';
  if (isNormalRuntimeExit(text)) {
    endGame(view, text);
    return;
  }
  const { connection, messageLog, publisher } = view;
  if (connection.hasEnded) return;
  const kind = publisher.runtimeConnectionState === 'running' ? 'crashed' : 'not_started';
  publisher.updateStatus('Runtime error');
  messageLog.addGameMessage(text);
  failGame(view, { kind, reason: text, heroName: connection.session?.storedHeroName });
}
