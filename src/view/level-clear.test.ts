// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { item, monster, SYMBOL, startGame, symbol } from './played/played-view-fixture';

const CORRIDOR = 21;
const POISON_GAS = 77;

// Cells of the old level are shown again on the new one, or left out, to tell what was kept from
// what was drawn afresh.
test('after a change of level nothing of the old one stands, and the new one is drawn whole', async () => {
  // No rock around the hero, whose shadow would fall on the floor.
  const { game, view } = await startGame({ clientOptions: { darkCorridorWalls367: false } });
  game.showCell(10, 5, symbol(SYMBOL.floor));
  game.heroStepsTo(10, 5);
  view.passFrames(2);
  // The measure for the end of the test, where it is read again two frames after the hero is
  // placed. By then two levels have come and gone, and anything they left on the graphics card
  // would show as a difference.
  const memoryOfHero = view.gpuMemory;
  game.showCell(11, 5, symbol(SYMBOL.floor));
  game.showCell(12, 5, symbol(CORRIDOR));
  game.showCell(13, 5, monster(3));
  game.showCell(14, 5, item());
  view.passFrames(20);
  const floor = view.cellAt(11, 5);
  // Still on its way to the screen when the hero leaves.
  game.showCell(15, 5, monster(4));

  game.heroArrivesAt(60, 15);
  game.showCell(11, 5, symbol(SYMBOL.floor));
  // This cell was a corridor on the old level, and (70, 5) was never shown there. If terrain were
  // remembered across levels, the two monsters would stand on different ground.
  game.showCell(12, 5, monster(3));
  game.showCell(70, 5, monster(3));
  view.passFrames(2);
  // A cell kept from the old level would be at full opacity already.
  expect(view.cellAt(11, 5)?.opacity, 'it fades in like the first').toBeLessThan(1);
  view.passFrames(20);
  // After the fade it must match the floor recorded on the old level, which had 20 frames to
  // settle as well.
  expect(view.cellAt(11, 5)).toEqual(floor);
  expect(view.cellAt(12, 5), 'not the corridor of the old level').toEqual(view.cellAt(70, 5));
  // The hero's old cell, a monster, an item, and the monster that was still waiting to be drawn:
  // none may turn up on the new level.
  for (const x of [10, 13, 14, 15]) expect([view.cellAt(x, 5), view.thingsAt(x, 5)]).toEqual([null, []]);

  game.heroArrivesAt(3, 3);
  view.passFrames(2);
  expect(view.gpuMemory).toEqual(memoryOfHero);
});

test('eye and light are with the hero at once on a new level', async () => {
  const { game, view } = await startGame();
  game.heroArrivesAt(10, 5);
  // Long enough for eye and light to come to rest at the first place. Two frames after the next
  // arrival they must be exactly at (60, 15), which a glide over 50 columns wouldn't manage.
  view.passFrames(100);
  game.heroArrivesAt(60, 15);
  view.passFrames(2);
  expect(view.camera.target).toEqual({ x: 60, y: 15 });
  expect(view.light).toMatchObject({ x: 60, y: 15 });
});

test('magic that is left behind with its level costs no more frames', async () => {
  const { game, view } = await startGame();
  game.heroArrivesAt(10, 5);
  game.showCell(12, 5, symbol(POISON_GAS));
  await view.passTime(200);
  game.heroArrivesAt(60, 15);
  await view.passTime(3000);
  // Counted only after a long wait, so that the frames of the arrival itself are over. From here
  // on nothing moves, and a cloud that was still animated would raise the count.
  const { frameCount } = view.remains;
  await view.passTime(1000);
  expect(view.remains.frameCount).toBe(frameCount);
});

test('no question for a place and no request for a cell outlasts its level', async () => {
  const { game, view, player } = await startGame();
  game.heroStepsTo(10, 5);
  view.passFrames();
  game.tells({ type: 'position_input_state', active: true, origin: 'travel' });
  expect(view.interface.positionInputActive).toBe(true);
  // An unanswered request has plans for further tries, which must end with the level.
  player.controls.cellRequests.requestPlayerTileRefresh('test');
  const request = { type: 'request_tile_update', x: 10, y: 5 };
  expect(game.takeHeard()).toEqual([request]);

  game.heroArrivesAt(60, 15);
  // Time enough for a forgotten plan to ask again about a cell of the old level; the list of what
  // the game heard must stay empty.
  await view.passTime(1000);
  expect(view.interface.positionInputActive).toBe(false);
  expect(view.thingsAt(10, 5)).toEqual([]);
  expect(game.takeHeard()).toEqual([]);
});

test('a hero who changes levels in the middle of a step is seen on each step that follows', async () => {
  const { game, view } = await startGame();
  // The first round stops two frames into a step, so the arrival at 60 cuts that step short. The
  // second round fails if anything of it is left over.
  for (const start of [10, 60]) {
    game.heroArrivesAt(start, 5);
    game.showCell(start + 1, 5, symbol(SYMBOL.floor));
    view.passFrames(60);
    game.heroStepsTo(start + 1, 5);
    view.passFrames(2);
    // Halfway between the two cells, such as x = 10.5 for the step from 10 to 11: the hero is seen
    // under way, not already at the end.
    expect(view.thingsAt(start + 0.5, 5), `from ${start}`).toHaveLength(2);
  }
});
