// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { SYMBOL, startGame, symbol } from '../played/played-view-fixture';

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
  seeFloorBesideWall();
  game.showCell(9, 5, symbol(SYMBOL.stone));
  expect(seeFloorBesideWall()).toBe(plain);
});
