/*
 * Plays short d-pad stories through one DpadSteps, frame by frame with invented times, and checks
 * which step comes out. Each row ends with nothing held, and the result of that frame is the step
 * taken. The rows differ mainly in how the second button of a diagonal is let go, measured against
 * the 150 ms that DpadSteps allows.
 */
import { expect, test } from 'vitest';
import { DpadSteps } from './dpad-steps';

const STEPS = {
  up: { dx: 0, dy: -1 },
  right: { dx: 1, dy: 0 },
  'up right': { dx: 1, dy: -1 },
  down: { dx: 0, dy: 1 },
  nothing: null,
};
type Held = keyof typeof STEPS;

// One button let go at 300 sets the limit to 450. A full release at exactly 450 still takes the
// diagonal, while one at 460 takes the button that was held last.
test.each<[player: string, frames: [atMs: number, held: Held][], taken: Held]>([
  [
    'presses and releases one button',
    [
      [0, 'up'],
      [300, 'nothing'],
    ],
    'up',
  ],
  [
    'releases two together',
    [
      [0, 'up'],
      [20, 'up right'],
      [300, 'nothing'],
    ],
    'up right',
  ],
  [
    'releases two one by one',
    [
      [0, 'up right'],
      [300, 'up'],
      [450, 'nothing'],
    ],
    'up right',
  ],
  [
    'keeps one of them',
    [
      [0, 'up right'],
      [300, 'up'],
      [460, 'up'],
      [500, 'nothing'],
    ],
    'up',
  ],
  [
    'lets go too late, with no frame before',
    [
      [0, 'up right'],
      [300, 'right'],
      [460, 'nothing'],
    ],
    'right',
  ],
  [
    'presses both again',
    [
      [0, 'up right'],
      [300, 'up'],
      [350, 'up right'],
      [600, 'nothing'],
    ],
    'up right',
  ],
  [
    'changes his mind',
    [
      [0, 'up right'],
      [300, 'up'],
      [350, 'down'],
      [400, 'nothing'],
    ],
    'down',
  ],
])('who %s takes the step that he means', (_player, frames, taken) => {
  const steps = new DpadSteps();
  const results = frames.map(([atMs, held]) => steps.update(STEPS[held], atMs));
  // pop also removes the last result, so the next check covers the earlier frames alone: nothing
  // may be taken while a button is held.
  expect(results.pop()).toEqual(STEPS[taken]);
  expect(results.every((result) => result === null)).toBe(true);
  // The release must leave nothing behind, or the next one would take the same step again.
  expect([steps.preview, steps.update(null, 9999)]).toEqual([null, null]);
});
