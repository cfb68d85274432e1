// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openInDialogOrder } from '../../view/input/dialogs/dialog-order';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { startFixtureGame } from '../app-fixture';
import { AnimatedDialog } from './animated-dialog';
import { focusTopmostOverlay, useOverlayFocus } from './overlay-focus';

beforeEach(startFixtureGame);
// Unmounts what a test has rendered, so that no dialog is left on the page for the next one.
afterEach(cleanup);

/**
 * Comes first in its dialog, so the test shows that the focus passes over it.
 */
const CLOSE = '<button class="vrl-mobile-dialog-close">close</button>';

// The class "focused" marks what has the focus beforehand, and the id "target" what should have it
// afterwards.
test.each([
  [
    'the first control, not the close button',
    `<div class="vrl-dialog">${CLOSE}<button id="target"></button></div>`,
  ],
  [
    'the control that has it',
    '<div class="vrl-dialog"><button></button><button id="target" class="focused"></button></div>',
  ],
  [
    'the answer that destroys nothing',
    '<div class="vrl-dialog"><button></button><button id="target" data-vrl-first-focus></button></div>',
  ],
  [
    'the overlay on top',
    '<div class="vrl-dialog"><button class="focused"></button></div><div class="vrl-dialog"><button id="target"></button></div>',
  ],
  [
    "the line that the game's own focus rests on",
    `<div id="question-dialog" class="vrl-dialog">
       <button class="vrl-menu-button focused"></button><button id="target" class="vrl-menu-button vrl-menu-button-active"></button>
     </div>`,
  ],
  [
    'the amount that is being typed',
    `<div id="question-dialog" class="vrl-dialog">
       <input id="target" type="number" class="focused"><button class="vrl-menu-button vrl-menu-button-active"></button>
     </div>`,
  ],
  [
    'the answer that the game proposes',
    `<div id="question-dialog" class="vrl-dialog">
       <button class="vrl-choice-button"></button><button id="target" class="vrl-choice-button vrl-choice-button-default"></button>
     </div>`,
  ],
  [
    'a text without any control',
    '<div class="vrl-dialog"><button class="focused"></button></div><div id="target" tabindex="-1">Loading</div>',
  ],
])('the focus goes to %s', (_target, html) => {
  document.body.innerHTML = html;
  const elements = [...document.body.children] as HTMLElement[];
  // Plain HTML doesn't enter itself in the order of dialogs as AnimatedDialog would, so it's done
  // by hand. The elements are opened in the order of the page, which puts the last one on top.
  const closings = elements.map((element) =>
    openInDialogOrder({ element, coversDialogs: false, isModal: false, isOfGame: true }),
  );
  // Has to come before the call, because the result may depend on where the focus already is.
  document.querySelector<HTMLElement>('.focused')?.focus();
  focusTopmostOverlay();
  expect(document.activeElement).toBe(document.querySelector('#target'));
  // Emptying the page wouldn't call these, and the dialogs would stay open in the order.
  for (const close of closings) close();
  document.body.replaceChildren();
});

interface PageProps {
  lines?: readonly string[];
  isPaused?: boolean;
  /**
   * The text of the line whose button is disabled.
   */
  disabled?: string;
}

/**
 * The first button lies outside both dialogs, as a place to which the focus can stray. The dialog
 * with "Resume" comes second and opens just for isPaused.
 */
function Page({ lines = ['first', 'other', 'last'], isPaused = false, disabled }: PageProps) {
  useOverlayFocus();
  return (
    <>
      <button type="button">Inventory</button>
      <AnimatedDialog id="question-dialog" open isOfGame>
        {lines.map((line) => (
          <button key={line} type="button" className="vrl-menu-button" disabled={line === disabled}>
            {line}
          </button>
        ))}
      </AnimatedDialog>
      <AnimatedDialog open={isPaused}>
        <button type="button">Resume</button>
      </AnimatedDialog>
    </>
  );
}

const focusedText = () => document.activeElement?.textContent;
/**
 * Makes a new question object at each call, so asking for the same page twice shows that the page
 * counts and not the object. act lets the effects run before the test goes on.
 */
const ask = (menuPageIndex: number) => {
  const question = { text: 'Drop what?', menuItems: [], menuPageIndex };
  act(() => gameUiStore.setState({ question: question as never }));
};

test('a menu that turns its page gets the focus anew', () => {
  render(<Page />);
  ask(0);
  expect(focusedText()).toBe('first');
  // Away from the first line, or a jump back to it couldn't be noticed.
  screen.getByText('other').focus();
  ask(0);
  expect(focusedText(), 'the same page').toBe('other');
  ask(1);
  expect(focusedText()).toBe('first');
});

// The question is set last, yet the pause menu lies above its dialog and must keep the keys.
test('a question that comes under the pause menu leaves the focus there', () => {
  render(<Page isPaused />);
  ask(0);
  expect(focusedText()).toBe('Resume');
});

test.each(['a button of it', 'a button that is gone'])(
  'a click beside a dialog leaves the keys with it: %s had the focus',
  async (focused) => {
    render(<Page isPaused />);
    // With the focused button blurred, the click finds no element of the dialog in focus.
    if (focused === 'a button that is gone') (document.activeElement as HTMLElement).blur();
    // A dispatched mousedown doesn't move the focus as a real click would, so the blur after it is
    // done by hand.
    document.body.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
    (document.activeElement as HTMLElement).blur();
    // Waits, since the focus need not be back as soon as the events are over.
    await vi.waitFor(() => expect(focusedText()).toBe('Resume'));
  },
);

// The next line is preferred. In the last case none follows, so the focus goes back to the one
// before.
test.each<[string, PageProps, string]>([
  ['is deleted', { lines: ['first', 'last'] }, 'last'],
  ['can no longer be pressed', { disabled: 'other' }, 'last'],
  ['was the last one', { lines: ['first'] }, 'first'],
])('the focus goes on to the neighbour when its line %s', async (_event, changes, neighbour) => {
  // The lines are keyed by their text, so the buttons that remain are the same elements after
  // rerender.
  const { rerender } = render(<Page />);
  screen.getByText('other').focus();
  rerender(<Page {...changes} />);
  await vi.waitFor(() => expect(focusedText()).toBe(neighbour));
});

test('over a game Tab goes round in the dialog', () => {
  // The engineController is what tells that a game is running; nothing of it is called here, so an
  // empty object will do.
  gameUiStore.setState({ engineController: {} as never });
  render(<Page />);
  // fireEvent returns false if a handler has called preventDefault, and true if the key is left to
  // the browser.
  const press = (shiftKey: boolean) =>
    fireEvent.keyDown(document.activeElement as Element, { key: 'Tab', shiftKey });
  // The focus starts on the first line, so going backwards wraps round to the last, and the next
  // Tab wraps forwards again.
  press(true);
  expect(focusedText()).toBe('last');
  press(false);
  expect(focusedText()).toBe('first');
  // From the first line there is another one to go to, so the key isn't handled here.
  expect(press(false), 'the browser finds the next one').toBe(true);
  // From outside the dialog, Tab leads back to its first line.
  screen.getByText('Inventory').focus();
  press(false);
  expect(focusedText()).toBe('first');
});
