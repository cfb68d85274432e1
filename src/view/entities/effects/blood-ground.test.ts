// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { SYMBOL, startGame, symbol } from '../../played/played-view-fixture';

/**
 * The hero arrives with an empty map of known cells. `strike` asks for a frame itself, as it calls
 * the effects directly instead of going through a message of the game.
 */
async function startOnFirstLevel() {
  const played = await startGame({ clientOptions: { bloodDetail: 'veryLow' } });
  played.game.heroArrivesAt(10, 5, new Map(), 1);
  // Blood shows only over a cell that has a tile, so the one that is struck needs a floor first.
  played.game.showCell(11, 5, symbol(SYMBOL.floor));
  const strike = (x: number, y: number) => {
    played.player.controls.bloodMist.spawnBloodEffects(x, y, 20, 'defeat');
    played.player.controls.frameClock.requestFrame();
  };
  return { ...played, strike };
}

test('blood stays on its level, and lies there again when the hero comes back', async () => {
  const { game, view, strike } = await startOnFirstLevel();
  const known = game.knownCells;
  strike(11, 5);
  // Longer than the 1830 ms that a drop of a defeat lives at most, so the stain has stopped
  // growing and can be compared later.
  await view.passTime(3000);
  const stain = view.bloodAt(11, 5);
  expect(stain).not.toBeNull();
  expect(view.bloodAt(11, 15)).toBeNull();

  game.heroArrivesAt(60, 15, new Map(), 2);
  game.showCell(61, 15, symbol(SYMBOL.floor));
  strike(61, 15);
  await view.passTime(3000);
  expect([view.bloodAt(11, 5), view.bloodAt(61, 15) !== null]).toEqual([null, true]);

  game.heroArrivesAt(10, 5, new Map(), 1);
  await view.passTime(500);
  // The blood is back in the grid, but without a tile `hasGround` refuses the cell.
  expect(view.bloodAt(11, 5), 'on ground that the hero has forgotten').toBeNull();

  // The cells known before bring the floor back. The new blow must add to the restored blood, not
  // replace it.
  game.heroArrivesAt(10, 5, known, 1);
  game.showCell(14, 9, symbol(SYMBOL.floor));
  strike(14, 9);
  await view.passTime(3000);
  expect(view.bloodAt(11, 5)).toEqual(stain);
  expect([view.bloodAt(14, 9) !== null, view.bloodAt(61, 15)]).toEqual([true, null]);
});

// `hasGround` turns a cell down for having no tile, a liquid, or a material or glyph that leads
// down.
test.each([
  ['forgotten', SYMBOL.stone],
  ['a pit', 52],
  ['a trap door', 55],
  ['a way down', 24],
  ['open air', 39],
  ['water', 32],
])('no blood is seen over ground that is %s, until there is a floor again', async (_name, index) => {
  const { game, view, strike } = await startOnFirstLevel();
  strike(11, 5);
  await view.passTime(3000);
  const stain = view.bloodAt(11, 5);
  game.showCell(11, 5, symbol(index));
  await view.passTime(500);
  expect(view.bloodAt(11, 5)).toBeNull();
  // Hiding leaves the density alone and marks the cell as changed, so the same stain is drawn
  // again without a new blow.
  game.showCell(11, 5, symbol(SYMBOL.floor));
  await view.passTime(500);
  expect(view.bloodAt(11, 5)).toEqual(stain);
});

test('blood looks as the player wants it, at once', async () => {
  const { game, view, player, strike } = await startOnFirstLevel();
  strike(11, 5);
  await view.passTime(3000);
  const stain = view.bloodAt(11, 5);
  player.changes({ bloodColorLightHex: '#0000ff', bloodColorDarkHex: '#0000ff' });
  view.passFrames();
  // Between two equal blues, red and green stay 0 and thickness only darkens the blue. Opacity
  // doesn't depend on the colours, so the rest of the stain must match.
  expect(view.bloodAt(11, 5)).toEqual({ ...stain, color: expect.stringMatching(/^#0000[^0]/) });
  for (const hidden of [{ bloodGround: false }, { tilesetMode: 'terminal' }] as const) {
    player.changes(hidden);
    view.passFrames();
    expect(view.bloodAt(11, 5)).toBeNull();
    player.changes({ bloodGround: true, tilesetMode: 'tiles' });
    view.passFrames();
    expect(view.bloodAt(11, 5)).not.toBeNull();
  }
  game.heroArrivesAt(60, 15, new Map(), 2);
  player.changes({ bloodDetail: 'low' });
  player.changes({ bloodDetail: 'veryLow' });
  game.heroArrivesAt(10, 5, new Map(), 1);
  await view.passTime(500);
  expect(view.bloodAt(11, 5), 'other pixels').toBeNull();
});

test('blood outlasts the loss of the GPU, and nothing of it the view', async () => {
  const { view, player, strike } = await startOnFirstLevel();
  strike(11, 5);
  await view.passTime(3000);
  const stain = view.bloodAt(11, 5);
  const canvas = document.querySelector('canvas');
  // Densities lie in ordinary memory, so the picture can be made again from them.
  canvas?.dispatchEvent(new Event('webglcontextlost'));
  canvas?.dispatchEvent(new Event('webglcontextrestored'));
  view.passFrames();
  expect(view.bloodAt(11, 5)).toEqual(stain);
  // This time the player leaves after two frames, not 3000 ms, so the view is torn down soon after
  // a blow.
  strike(11, 5);
  view.passFrames(2);
  player.leaves();
  expect(view.remains).toMatchObject({ onGpu: [], drawn: 0 });
});
