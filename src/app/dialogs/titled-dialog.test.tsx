// @vitest-environment happy-dom
import { cleanup, fireEvent, render } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { startFixtureGame } from '../app-fixture';
import { appStore } from '../app-state';
import { useAppEscapeKey } from '../escape-key';
import { useInterfaceDialog, useOverlayFocus } from './overlay-focus';
import { PauseMenu } from './pause-menu';
import { TitledDialog } from './titled-dialog';

afterEach(cleanup);

/**
 * Brings the shared hooks for Escape, focus and the store's interfaceDialog together with two
 * dialogs that compete for them.
 */
function Interface({ isOpen, close }: { isOpen: boolean; close: () => void }) {
  useAppEscapeKey();
  useOverlayFocus();
  useInterfaceDialog();
  return (
    <>
      <PauseMenu />
      <TitledDialog id="news" title="News" open={isOpen} onClose={close}>
        <button type="button">Read</button>
        <button type="button">Later</button>
      </TitledDialog>
    </>
  );
}

test('a new dialog has the focus, the keys and Escape, and gives them back', () => {
  startFixtureGame();
  const close = vi.fn();
  const { rerender } = render(<Interface isOpen close={close} />);
  const focusedText = () => document.activeElement?.textContent;
  // Keys start at the focused element, so a press reaches the right dialog only if the focus is
  // there.
  const press = (key: string) => fireEvent.keyDown(document.activeElement as Element, { key });
  expect([focusedText(), gameUiStore.getState().interfaceDialog]).toEqual(['Read', 'other']);
  press('ArrowDown');
  expect(focusedText()).toBe('Later');
  press('Escape');
  // The mock doesn't change isOpen, so the dialog is still open here. Escape must have gone to it
  // alone, without opening the pause menu as well.
  expect(close).toHaveBeenCalledOnce();
  expect(appStore.getState().pauseMenuOpen).toBe(false);

  rerender(<Interface isOpen={false} close={close} />);
  expect(gameUiStore.getState().interfaceDialog).toBeNull();
  press('Escape');
  // With no dialog open, the same key opens the pause menu, and the count of closes stays at 1.
  expect([close.mock.calls.length, focusedText()]).toEqual([1, 'Resume']);
  // Now the news opens over the pause menu. Escape goes to the upper one, and once that is gone
  // the focus returns to Resume.
  rerender(<Interface isOpen close={close} />);
  press('Escape');
  rerender(<Interface isOpen={false} close={close} />);
  expect([close.mock.calls.length, focusedText()]).toEqual([2, 'Resume']);
});
