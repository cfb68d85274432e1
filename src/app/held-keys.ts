import { useEffect } from 'react';
import { getTopmostDialog, type OpenDialog } from '../view/input/dialogs/dialog-order';

/** A key acts only where it went down. Held a little too long, it would also press what comes next. */
export function useHeldKeys(): void {
  useEffect(() => {
    let pressedIn: OpenDialog | undefined;
    const handleKeyDown = (event: KeyboardEvent) => {
      const dialog = getTopmostDialog();
      if (!event.repeat) pressedIn = dialog;
      // The view knows whether the key was a command, which also closes the game's menus.
      const isForView = !dialog && pressedIn?.isOfGame;
      if (dialog === pressedIn || isForView) return;
      event.preventDefault();
      event.stopImmediatePropagation();
    };
    window.addEventListener('keydown', handleKeyDown, { capture: true });
    return () => window.removeEventListener('keydown', handleKeyDown, { capture: true });
  }, []);
}
