// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { SYMBOL, startGame, symbol } from '../played/played-view-fixture';

// A cell is first drawn with the shadow already known for it, and update() computes the new one in
// a later frame, so each look has to pass frames first.
test('a floor is darkened when a wall appears beside it, for as long as that stands', async () => {
  const { game, view } = await startGame();
  const seeFloorBesideWall = () => {
    view.passFrames(2);
    return view.cellAt(9.55, 5)?.picture;
  };
  game.showCell(10, 5, symbol(SYMBOL.floor));
  const plain = seeFloorBesideWall();
  game.showCell(9, 5, symbol(SYMBOL.wall));
  expect(seeFloorBesideWall()).toBe(`${plain} + pixels`);
  game.showCell(9, 5, symbol(SYMBOL.floor));
  expect(seeFloorBesideWall()).toBe(plain);
  game.showCell(9, 5, symbol(SYMBOL.wall));
  // Called only for its frames: the shadow must have been drawn before the wall turns to stone, or
  // its removal would not be tested.
  seeFloorBesideWall();
  game.showCell(9, 5, symbol(SYMBOL.stone));
  expect(seeFloorBesideWall()).toBe(plain);
});

test.each([
  ['water has a bank beside land', 32, SYMBOL.floor],
  ['water has a rim beside a bubble of air', 41, 39],
  ['clouds billow over the air', 39, 40],
])('%s, and there is none beside more of the same, whatever comes first', async (_, open, land) => {
  // With block shadows off, only a bank can add pixels to the picture.
  const { game, view } = await startGame({ clientOptions: { blockAmbientOcclusion: false } });
  const seeShore = () => {
    view.passFrames(2);
    return view.cellAt(10.45, 5)?.picture;
  };
  game.showCell(10, 5, symbol(open));
  const plain = seeShore();
  game.showCell(11, 5, symbol(land));
  expect(seeShore()).toBe(`${plain} + pixels`);
  game.showCell(11, 5, symbol(open));
  expect(seeShore()).toBe(plain);
});

test('in first person it ends before a corner that is cut off the wall, for as long as that is', async () => {
  const { game, view } = await startGame({ clientOptions: { fpsMode: true } });
  for (const x of [9, 10, 11]) {
    game.showCell(x, 5, symbol(SYMBOL.floor));
    game.showCell(x, 4, symbol(x === 10 ? SYMBOL.wall : SYMBOL.floor));
  }
  const seeAlongWall = () => {
    view.passFrames(2);
    return [9.7, 10, 10.3].map((x) => view.cellAt(x, 4.6)?.picture.endsWith('pixels'));
  };
  // Both ends of the lone wall are cut, so its band covers only 0.375 to 0.625 of the cell. The
  // places looked at lie at 0.2, 0.5 and 0.8 across it.
  expect(seeAlongWall()).toEqual([false, true, false]);
  game.showCell(9, 4, symbol(SYMBOL.wall));
  // The wall now goes on to the west, so that end is no longer cut and the band reaches back over
  // 0.2.
  expect(seeAlongWall()).toEqual([true, true, false]);
  game.showCell(9, 4, symbol(SYMBOL.floor));
  expect(seeAlongWall()).toEqual([false, true, false]);
});
