// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import type { TileContextMenuState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import type { WorldView } from '../../view/world-view';
import { TileContextMenu } from './tile-context-menu';

afterEach(cleanup);

/**
 * One action of each kind, so that every way to the controller is taken. The title holds tags to
 * show that they appear as text, and without an anchor the menu belongs to the crosshair.
 */
const MENU: TileContextMenuState = {
  title: '<b>door</b>',
  tileX: 3,
  tileY: 4,
  autoDirectionFromFpsAim: true,
  actions: [
    { id: 'open', label: 'Open', kind: 'quick', value: 'open' },
    { id: 'kick', label: 'Kick', kind: 'extended', value: 'kick' },
    { id: 'info', label: 'Info', kind: 'contextual', value: 'info' },
  ],
};

test('each button does its action at the cell, and a press beside the menu closes it', () => {
  const view = {
    runQuickAction: vi.fn(),
    runExtendedCommand: vi.fn(),
    runContextualAction: vi.fn(),
    dismissFpsCrosshairContextMenu: vi.fn(),
  };
  gameUiStore.setState({ engineController: view as unknown as WorldView, fpsCrosshairContext: MENU });
  render(<TileContextMenu />);
  screen.getByText('<b>door</b>');
  // A real click begins with a press. It must not count as one beside the menu, or the menu would
  // be dismissed before its action runs.
  for (const button of screen.getAllByRole('menuitem')) {
    fireEvent.pointerDown(button);
    fireEvent.click(button);
  }
  const tile = { x: 3, y: 4 };
  // The actions have no reach, so the menu passes it as undefined, which this comparison treats
  // like a missing property.
  const options = { autoDirectionFromFpsAim: true, tile };
  expect(view.runQuickAction).toHaveBeenCalledWith('open', options);
  expect(view.runExtendedCommand).toHaveBeenCalledWith('kick', options);
  expect(view.runContextualAction).toHaveBeenCalledWith('info', tile);
  expect(view.dismissFpsCrosshairContextMenu).not.toHaveBeenCalled();
  fireEvent.pointerDown(document.body);
  expect(view.dismissFpsCrosshairContextMenu).toHaveBeenCalledOnce();
  // This press lands on a menu item and dismisses all the same, because of its button.
  fireEvent.pointerDown(screen.getByText('Open'), { button: 2 });
  expect(view.dismissFpsCrosshairContextMenu, 'by the button that opened it').toHaveBeenCalledTimes(2);

  // The dismissal is only a mock, so the store still holds the menu and it is still shown.
  const menu = screen.getByRole('menu');
  expect(menu.className).toContain('vrl-fps-crosshair-context');
  // Inside act the effect that places the menu has run before its style is read.
  act(() =>
    gameUiStore.setState({ fpsCrosshairContext: { ...MENU, anchorClientX: 500, anchorClientY: 400 } }),
  );
  expect([menu.className, menu.style.left]).toEqual([
    expect.stringContaining('vrl-tile-context-menu'),
    '370px',
  ]);
});
