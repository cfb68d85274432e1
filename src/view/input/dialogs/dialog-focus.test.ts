// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { findNextInLines } from './dialog-focus';
import type { NavigationDirection } from './navigation-keys';

/** Three buttons that don't stand quite on one line, and two below them. */
const PLACES = { a: [0, 0], b: [100, 4], c: [200, 12], d: [0, 40], e: [110, 40] };

const buttons = Object.entries(PLACES).map(([id, [x, y]]) => {
  const button = Object.assign(document.createElement('button'), { id });
  button.getBoundingClientRect = () => new DOMRect(x, y, 90, 20);
  return button;
});

test.each<[from: string, Record<NavigationDirection, string>]>([
  ['a', { left: 'e', right: 'b', up: 'd', down: 'd' }],
  ['c', { left: 'b', right: 'd', up: 'e', down: 'e' }],
  ['e', { left: 'd', right: 'a', up: 'b', down: 'b' }],
  ['somewhere else', { left: 'e', right: 'a', up: 'e', down: 'a' }],
])('the focus goes round through lines of buttons: from %s', (from, targets) => {
  const start = buttons.find(({ id }) => id === from) ?? document.body;
  for (const [direction, target] of Object.entries(targets)) {
    const next = findNextInLines(buttons, start, direction as NavigationDirection);
    expect(next?.id, direction).toBe(target);
  }
});
