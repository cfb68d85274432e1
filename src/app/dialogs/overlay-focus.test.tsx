// @vitest-environment happy-dom
import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore, createAppState } from '../app-state';
import { focusTopmostOverlay, useOverlayFocus } from './overlay-focus';

afterEach(() => {
  cleanup();
  document.body.replaceChildren();
});

const CLOSE = '<button class="vrl-mobile-dialog-close">close</button>';

test.each([
  [
    'the first control, not the close button',
    `<div class="vrl-dialog is-visible">${CLOSE}<button id="target"></button></div>`,
  ],
  [
    'the control that has it',
    '<div class="vrl-dialog is-visible"><button></button><button id="target" class="focused"></button></div>',
  ],
  [
    'the answer that destroys nothing',
    '<div class="vrl-dialog is-visible"><button></button><button id="target" data-vrl-first-focus></button></div>',
  ],
  [
    'the overlay on top',
    `<div class="vrl-dialog is-visible" style="z-index: 5"><button id="target"></button></div>
     <div class="vrl-dialog is-visible" style="z-index: 1"><button class="focused"></button></div>`,
  ],
  [
    "the line that the game's own focus rests on",
    `<div id="question-dialog" class="vrl-dialog is-visible">
       <button class="vrl-menu-button focused"></button><button id="target" class="vrl-menu-button vrl-menu-button-active"></button>
     </div>`,
  ],
  [
    'the amount that is being typed',
    `<div id="question-dialog" class="vrl-dialog is-visible">
       <input id="target" type="number" class="focused"><button class="vrl-menu-button vrl-menu-button-active"></button>
     </div>`,
  ],
  [
    'the answer that the game proposes',
    `<div id="question-dialog" class="vrl-dialog is-visible">
       <button class="vrl-choice-button"></button><button id="target" class="vrl-choice-button vrl-choice-button-default"></button>
     </div>`,
  ],
  [
    'the loading overlay, which covers every dialog',
    `<div class="vrl-dialog is-visible" style="z-index: 5"><button class="focused"></button></div>
     <div class="loading" id="loading" tabindex="-1" style="z-index: 9"></div>`,
  ],
  [
    'nothing new in the text dialog',
    `<button id="target" class="focused"></button><div id="text-input-dialog" class="vrl-dialog is-visible"><input></div>`,
  ],
])('the focus goes to %s', (_target, html) => {
  document.body.innerHTML = html;
  document.querySelector<HTMLElement>('.focused')?.focus();
  focusTopmostOverlay();
  expect(document.activeElement).toBe(document.querySelector('#target, #loading'));
});

function Menu() {
  useOverlayFocus();
  return (
    <div id="question-dialog" className="vrl-dialog is-visible">
      <button type="button" className="vrl-menu-button">
        first
      </button>
      <button type="button">other</button>
    </div>
  );
}

test('a menu that turns its page gets the focus anew', () => {
  appStore.setState(createAppState(), true);
  render(<Menu />);
  const turnTo = (menuPageIndex: number) => {
    const question = { text: 'Drop what?', menuItems: [], menuPageIndex };
    act(() => gameUiStore.setState({ question: question as never }));
  };
  const [first, other] = screen.getAllByRole('button');
  turnTo(0);
  expect(document.activeElement).toBe(first);
  other?.focus();
  turnTo(0);
  expect(document.activeElement, 'the same page').toBe(other);
  turnTo(1);
  expect(document.activeElement).toBe(first);
});

function PauseMenu() {
  useOverlayFocus();
  return (
    <div className="vrl-dialog is-visible">
      <button type="button">Resume</button>
    </div>
  );
}

test.each(['.vrl-dialog button', 'a button that is gone'])(
  'a click beside a dialog leaves the keys with it: %s had the focus',
  async (focused) => {
    render(<PauseMenu />);
    document.querySelector<HTMLElement>(focused)?.focus();
    document.body.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
    (document.activeElement as HTMLElement).blur();
    await vi.waitFor(() => expect(document.activeElement?.textContent).toBe('Resume'));
  },
);

test('a question that comes under the pause menu leaves the focus there', () => {
  appStore.setState(createAppState(), true);
  gameUiStore.setState({ question: null });
  render(
    <>
      <Menu />
      <div className="vrl-dialog is-visible" style={{ zIndex: 5 }}>
        <button type="button">Resume</button>
      </div>
    </>,
  );
  act(() => gameUiStore.setState({ question: { text: 'Drop what?', menuItems: [] } as never }));
  expect(document.activeElement?.textContent).toBe('Resume');
});
