import { type KeyboardEvent, useState } from 'react';
import { createDialogKeyboard, type DialogKeyboard } from '../../dialogs/dialog-keyboard';

/** The keys of the options dialog, in which Escape leaves a field first. */
export function useOptionsKeyboard(): DialogKeyboard {
  const [keyboard] = useState(createOptionsKeyboard);
  return keyboard;
}

function createOptionsKeyboard(): DialogKeyboard {
  const keyboard = createDialogKeyboard();
  return {
    ...keyboard,
    onKeyDown(event: KeyboardEvent<HTMLElement>) {
      // Only fields are left this key. The next one then closes the dialog.
      if (event.key === 'Escape') event.currentTarget.focus();
      keyboard.onKeyDown(event);
    },
  };
}
