// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { findNextInLines, navigateDialogFocus } from './dialog-focus';
import type { NavigationDirection } from './navigation-keys';

/** Three buttons that don't stand quite on one line, and two below them. */
const PLACES = { a: [0, 0], b: [100, 4], c: [200, 12], d: [0, 40], e: [110, 40] };

const buttons = Object.entries(PLACES).map(([id, [x, y]]) => {
  const button = Object.assign(document.createElement('button'), { id });
  // happy-dom lays nothing out, so each button reports a fixed box. The middles of a and c are 10
  // and 22 high, just the 12 pixels that still make one line.
  button.getBoundingClientRect = () => new DOMRect(x, y, 90, 20);
  return button;
});

test.each<[from: string, Record<NavigationDirection, string>]>([
  ['a', { left: 'e', right: 'b', up: 'd', down: 'd' }],
  ['c', { left: 'b', right: 'd', up: 'e', down: 'e' }],
  ['e', { left: 'd', right: 'a', up: 'b', down: 'b' }],
  ['somewhere else', { left: 'e', right: 'a', up: 'e', down: 'a' }],
])('the focus goes round through lines of buttons: from %s', (from, targets) => {
  // No button has that last id, so the body stands for a focus outside the list.
  const start = buttons.find(({ id }) => id === from) ?? document.body;
  for (const [direction, target] of Object.entries(targets)) {
    const next = findNextInLines(buttons, start, direction as NavigationDirection);
    expect(next?.id, direction).toBe(target);
  }
});

test('up and down lead from line to line through the tiles, and out below the last one', () => {
  const tiles = Array.from({ length: 8 }, (_, id) => `<button class="vrl-tile-cell">${id}</button>`).join('');
  // The three column widths are what makes up and down move by three tiles.
  document.body.innerHTML = `<div><div class="vrl-tile-grid">
    <div style="display: grid; grid-template-columns: 9px 9px 9px">${tiles}</div></div>
    <div class="vrl-menu-actions"><button>Done</button></div></div>`;
  const dialog = document.body.firstElementChild as HTMLElement;
  dialog.querySelector<HTMLElement>('.vrl-tile-cell')?.focus();
  // From tile 0 down to 3 and 6, right to 7, up to 4 and back to 7; there is no tile 10, so the
  // last step leaves the grid.
  const walk = (['down', 'down', 'right', 'up', 'down', 'down'] as const).map((direction) => {
    navigateDialogFocus(direction, dialog);
    return document.activeElement?.textContent;
  });
  expect(walk).toEqual(['3', '6', '7', '4', '7', 'Done']);
  // Below tile 6 there is no tile 9, and the way out starts from the last tile, so 7 is passed
  // over.
  dialog.querySelectorAll<HTMLElement>('.vrl-tile-cell')[6].focus();
  navigateDialogFocus('down', dialog);
  expect(document.activeElement?.textContent).toBe('Done');
});
