// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { getGlyphKindRange } from '../../glyphs/glyph-registry';
import { monster, startGame, symbol } from '../played/played-view-fixture';

const TREE = 18;
const IRON_BARS = 17;

test('a corpse looks like the creature that it was, without its colours', async () => {
  const { game, view } = await startGame();
  // Bodies are numbered like the monsters that left them, so adding 4 gives the corpse of monster
  // 4.
  const firstBody = getGlyphKindRange('body')?.start ?? -1;
  game.showCell(11, 5, monster(4));
  game.showCell(12, 5, { glyph: firstBody + 4 });
  await view.passTime(2000);
  const [ant] = view.thingsAt(11, 5);
  const [corpse] = view.thingsAt(12, 5);
  expect(ant).toBe('Nevanda.png 4');
  // The same tile as the living ant, with a colour laid over it.
  expect(corpse).toMatch(/^Nevanda.png 4 \+ rgba/);
});

test('the inside of a monster has its colour', async () => {
  const { game, view } = await startGame();
  const glyph = getGlyphKindRange('swallow')?.start ?? -1;
  // The index moves the cell: colour 6 goes to x 11 and colour 3 to x 12, with the same glyph in
  // both.
  for (const [x, color] of [6, 3].entries()) game.showCell(11 + x, 5, { glyph, color });
  await view.passTime(2000);
  const [cloud, jelly] = [11, 12].map((x) => view.cellAt(x, 5)?.picture);
  expect(cloud).not.toBe(jelly);
});

test.each([
  ['pictures', 'tiles'],
  ['characters', 'ascii'],
] as const)('among %s a tree is told from iron bars from above', async (_, tilesetMode) => {
  const { game, view } = await startGame({ clientOptions: { tilesetMode } });
  game.showCell(11, 5, symbol(TREE));
  game.showCell(13, 5, symbol(IRON_BARS));
  await view.passTime(2000);
  const [tree, bars] = [11, 13].map((x) => view.cellAt(x, 5)?.picture);
  expect(tree).not.toBe(bars);
  // Among pictures the tree also stands on its cell as a sprite. Among characters nothing stands
  // there, and only the floor tells the two apart.
  expect(view.thingsAt(11, 5)).toEqual(tilesetMode === 'tiles' ? ['Nevanda.png 868'] : []);
});
