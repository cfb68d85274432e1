// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { getGlyphKindRange } from '../../glyphs/glyph-registry';
import {
  item,
  monster,
  type PlayedGame,
  type SeenView,
  SYMBOL,
  startGame,
  symbol,
} from '../played/played-view-fixture';

const ICE = 33;

/**
 * Pairs the cell with the things on it, so that one comparison covers both; an empty place gives
 * `[null, []]`.
 */
const see = (view: SeenView, x: number, y: number) => [view.cellAt(x, y), view.thingsAt(x, y)];

/** A thing on ice, which the game shows only before the thing lies there. */
function dropOnIce(game: PlayedGame, view: SeenView, x: number, y: number): void {
  game.showCell(x, y, symbol(ICE));
  // Frames pass in between so that the ice has its own turn in the view before the item takes the
  // cell.
  view.passFrames(2);
  game.showCell(x, y, item());
}

// The hero leaves level 1, visits level 2 and comes back. The looks noted before leaving are
// compared with those after the return.
test('a level looks as it was left, but for what has changed, what is forgotten, and monsters', async () => {
  const { game, view } = await startGame();
  game.heroArrivesAt(10, 5, new Map(), 1);
  for (const x of [11, 14, 15]) game.showCell(x, 5, symbol(SYMBOL.floor));
  await view.passTime(500);
  dropOnIce(game, view, 12, 5);
  await view.passTime(500);
  const [floor, dagger] = [see(view, 11, 5), see(view, 12, 5)];
  // A copy of its own, taken before the monster at 30,9 is shown. That cell is thus not told again
  // on the return and must then be empty, and deleting from the copy leaves the game's map alone.
  const known = new Map(game.knownCells);
  game.showCell(30, 9, monster(4));

  game.heroArrivesAt(60, 15, new Map(), 2);
  await view.passTime(500);
  expect(see(view, 12, 5)).toEqual([null, []]);
  // The same item on the same cell, but with no ice shown first. It must look different, or the
  // ice of level 1 would have leaked into level 2.
  game.showCell(12, 5, item());
  await view.passTime(500);
  expect(see(view, 12, 5), 'another level').not.toEqual(dagger);

  // The game no longer knows this cell when the hero returns, so its floor must not come back from
  // the view's own memory.
  known.delete('15,5');
  game.heroArrivesAt(10, 5, known, 1);
  // Comes after the arrival that tells the old floor of this cell, so the newer wall has to win.
  game.showCell(14, 5, symbol(SYMBOL.wall));
  game.showCell(16, 5, monster(3));
  await view.passTime(500);
  expect(see(view, 11, 5)).toEqual(floor);
  expect(see(view, 12, 5)).toEqual(dagger);
  expect(view.cellAt(14, 5)?.isBlock, 'changed').toBe(true);
  expect(see(view, 15, 5), 'forgotten').toEqual([null, []]);
  expect(view.thingsAt(16, 5), 'seen now').not.toEqual([]);
  expect(see(view, 30, 9)).toEqual([null, []]);
});

// The same level arrives twice in a row, then once more after a map without a level number. The
// dagger on ice must look the same each time.
test('a level that is drawn anew looks as before without another word, also after a while inside a monster', async () => {
  const { game, view } = await startGame();
  game.heroArrivesAt(10, 5, new Map(), 1);
  dropOnIce(game, view, 12, 5);
  await view.passTime(500);
  const dagger = see(view, 12, 5);
  const { knownCells } = game;
  const drawAnew = async () => {
    game.heroArrivesAt(10, 5, knownCells, 1);
    await view.passTime(500);
    return see(view, 12, 5);
  };
  expect(await drawAnew()).toEqual(dagger);

  const inside = getGlyphKindRange('swallow')?.start ?? -1;
  // The nine cells round the hero, x from 9 to 11 and y from 4 to 6. The dagger at 12,5 lies just
  // outside them, so it must be gone while they are shown.
  const maw = [9, 10, 11].flatMap((x) => [4, 5, 6].map((y) => [`${x},${y}`, { glyph: inside }] as const));
  game.heroArrivesAt(10, 5, new Map(maw));
  await view.passTime(500);
  expect(see(view, 12, 5)).toEqual([null, []]);
  expect(await drawAnew()).toEqual(dagger);
});
