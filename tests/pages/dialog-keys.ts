/*
 * Puts a dialog with a long list, two action buttons and a text field on the page and hands each
 * keydown to the view's keyboard. Tests read what the game would have been sent from `sent` on the
 * window.
 */
import { openInDialogOrder } from '../../src/view/input/dialogs/dialog-order';
import { FixtureInput } from '../../src/view/input/input-fixture';
import { gameUiStore } from '../../src/view/interface/game-ui-store';

// A dialog of the interface over a game that only writes down what it is sent.

const input = new FixtureInput();
gameUiStore.setState({ interfaceDialog: 'other' });
window.addEventListener('keydown', (event) => input.view.keyboard.handleKeyDown(event));

const lines = Array.from({ length: 40 }, (_, index) => `<button>Line ${index + 1}</button>`);
document.body.insertAdjacentHTML(
  'beforeend',
  `<div class="vrl-dialog is-visible">
    <div class="vrl-choice-list">${lines.join('')}</div>
    <div class="vrl-menu-actions"><button>Confirm</button><button>Cancel</button></div>
    <input value="text">
  </div>`,
);

// Has to follow the insertion above, or the query finds no dialog.
openInDialogOrder({
  element: document.querySelector('.vrl-dialog') as HTMLElement,
  coversDialogs: true,
  isModal: false,
  isOfGame: false,
});

const testWindow = { sent: input.sent };
export type DialogKeysTestWindow = typeof testWindow;
Object.assign(window, testWindow);
