import { useEffect } from 'react';
import { isTextEntry } from '../view/input/dialogs/dialog-elements';
import { getTopmostDialog } from '../view/input/dialogs/dialog-order';
import { isControllerKey } from '../view/input/gamepad/controller-events';
import { gameUiStore } from '../view/interface/game-ui-store';
import { openPauseMenu } from './app-handlers';
import { appStore } from './app-state';
import { endLastLook } from './dialogs/game-over-prompt';
import { isGameAsking } from './screen-flags';

/** Many press Escape twice to be out of every question for sure. The second press doesn't pause the game. */
const SECOND_PRESS_MS = 400;

/** Decides what Escape means, before anybody else hears of it. */
export function useAppEscapeKey(): void {
  useEffect(() => {
    /** When the key was last left to the game. */
    let leftAtMs = Number.NEGATIVE_INFINITY;
    /** What the player has last done something in. */
    let lastUsed: EventTarget | null = null;

    const handleKeyDown = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') {
        lastUsed = event.target;
        return;
      }
      const isForField = belongsToField(event.target, lastUsed);
      lastUsed = null;
      const isForGame = isAnythingOpenInGame();
      // Held too long, it has closed something already.
      const sinceLeftMs = event.repeat ? 0 : event.timeStamp - leftAtMs;
      if (isForField || !handleAppEscapeKey(sinceLeftMs)) {
        // A pad has one button to go back and another for the pause.
        if (isForGame && !isControllerKey(event)) leftAtMs = event.timeStamp;
        return;
      }
      event.preventDefault();
      event.stopImmediatePropagation();
    };
    const handlePointerDown = ({ target }: PointerEvent) => {
      lastUsed = target;
    };
    window.addEventListener('keydown', handleKeyDown, { capture: true });
    window.addEventListener('pointerdown', handlePointerDown, { capture: true });
    return () => {
      window.removeEventListener('keydown', handleKeyDown, { capture: true });
      window.removeEventListener('pointerdown', handlePointerDown, { capture: true });
    };
  }, []);
}

/** A field or list in use has the first press for itself. The next one is for its dialog. */
function belongsToField(target: EventTarget | null, lastUsed: EventTarget | null): boolean {
  if (!isTextEntry(target) && !(target instanceof HTMLSelectElement)) return false;
  const dialog = getTopmostDialog();
  return !dialog || (target === lastUsed && dialog.element.contains(target as Element));
}

/** Closes what lies on top, or pauses the game; returns whether the key meant either. */
export function handleAppEscapeKey(sinceLeftMs = Number.POSITIVE_INFINITY): boolean {
  const dialog = getTopmostDialog();
  if (!dialog) return endLastLook() || (sinceLeftMs > SECOND_PRESS_MS && pauseGame());
  dialog.onEscape?.();
  return dialog.onEscape !== undefined || !dialog.isOfGame;
}

function pauseGame(): boolean {
  // While the game is busy, the view keeps the key until that has its turn.
  if (isAnythingOpenInGame() || getView()?.isGameBusy()) return false;
  openPauseMenu();
  return appStore.getState().pauseMenuOpen;
}

/** The view closes all of these by the same key, its "#" prompt and the beginning of a count too. */
function isAnythingOpenInGame(): boolean {
  const isAsking = isGameAsking(gameUiStore.getState());
  return getTopmostDialog()?.isOfGame || isAsking || getView()?.isTyping() === true;
}

function getView() {
  return gameUiStore.getState().engineController;
}
