// @vitest-environment happy-dom
import { Vector3 } from 'three';
import { expect, test } from 'vitest';
import { monster, SYMBOL, startGame, symbol } from '../played/played-view-fixture';

const POISON_GAS = 77;
const CLOUD = 40;

// Clarity is read at a point in the row of the hero, who stands at x 8. It must fall behind the
// gas and nowhere before it.
test('in first person gas stands in the room, also around who is seen in it, and the floor stays', async () => {
  const { game, view, player } = await startGame({ clientOptions: { fpsMode: true } });
  const { glyph } = symbol(SYMBOL.floor);
  for (let x = 8; x <= 16; x += 1) for (let y = 4; y <= 6; y += 1) game.showCell(x, y, { glyph });
  game.heroArrivesAt(8, 5, game.knownCells);
  await view.passTime(1000);
  const floor = view.cellAt(12, 5);
  // Rows count downwards while the world's y grows upwards, so row 5 lies at -5.
  const readClarity = (x: number) => player.controls.mist.getClarity(new Vector3(x, -5, 0.5));
  expect(readClarity(16)).toBe(1);

  // Three by three cells of gas between the hero and the point at 16. The floor glyph goes along
  // as what lies beneath, which lets the floor stay as it was.
  for (let x = 11; x <= 13; x += 1)
    for (let y = 4; y <= 6; y += 1) game.showCell(x, y, { ...symbol(POISON_GAS), floorUnderlayGlyph: glyph });
  await view.passTime(1000);
  expect(view.cellAt(12, 5)).toEqual(floor);
  const behind = readClarity(16);
  // The point at 9 lies before the gas and stays at 1, while the one at 16 is seen through it.
  expect([readClarity(9), behind < 0.8]).toEqual([1, true]);

  // The monster takes the place of the gas symbol in the middle cell. The clarity behind must stay
  // about the same, so the gas may not get a hole there.
  game.showCell(12, 5, { ...monster(), floorUnderlayGlyph: glyph });
  await view.passTime(1000);
  expect(readClarity(16)).toBeCloseTo(behind);

  // Seen from above, the same gas no longer dims anything.
  player.changes({ fpsMode: false });
  await view.passTime(1000);
  expect(readClarity(16)).toBe(1);
});

// The two clouds differ in the floor told with them: the one at 12 has a floor beneath and must
// leave it unchanged, the one at 14 has none and is drawn as the ground itself.
test('seen from above, vapour over a floor hides it no more than gas, and clouds are the ground of the planes', async () => {
  const { game, view } = await startGame();
  const { glyph } = symbol(SYMBOL.floor);
  for (let x = 8; x <= 16; x += 1) game.showCell(x, 5, { glyph });
  game.heroArrivesAt(8, 5, game.knownCells);
  await view.passTime(1000);
  const floor = view.cellAt(12, 5);
  game.showCell(12, 5, { ...symbol(CLOUD), floorUnderlayGlyph: glyph });
  game.showCell(14, 5, symbol(CLOUD));
  await view.passTime(1000);
  expect(view.cellAt(12, 5)).toEqual(floor);
  expect(view.cellAt(14, 5)).not.toEqual(floor);
});

test('a map full of clouds is drawn before they stand in the room', async () => {
  const { game, view, player } = await startGame({ clientOptions: { fpsMode: true } });
  game.heroArrivesAt(8, 5);
  await view.passTime(1000);
  // 52 columns by 20 rows make 1040 cells that change at once.
  for (let x = 9; x <= 60; x += 1) for (let y = 1; y <= 20; y += 1) game.showCell(x, y, symbol(CLOUD));
  const readClarity = () => player.controls.mist.getClarity(new Vector3(14, -5, 0.5));
  // After two frames the clarity is still 1, as the mist may wait while so many cells are drawn.
  // It has to be there once a second has passed.
  view.passFrames(2);
  expect(readClarity()).toBe(1);
  await view.passTime(1000);
  expect(readClarity()).toBeLessThan(0.8);
});
