// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { item, monster, SYMBOL, startGame, symbol } from '../played/played-view-fixture';

test('in first person the eye turns to where the hero runs, and leaves his single steps alone', async () => {
  const { game, view, player } = await startGame({ clientOptions: { fpsMode: true } });
  const { cameras, heldWeapon } = player.controls;
  const sway = vi.spyOn(heldWeapon, 'applyFpsHeldWeaponSwayImpulse');
  game.heroArrivesAt(10, 5);
  await view.passTime(1000);
  const yaw = cameras.cameraYaw;
  player.presses('ArrowRight');
  await view.passTime(300);
  // Coming 300 ms after the key, the step lies outside the 120 ms window. Only `isManualStepDue`
  // still marks it as the player's own, and this report uses the flag up, so the next step counts
  // as the game's.
  game.heroStepsTo(11, 5);
  await view.passTime(500);
  expect(cameras.cameraYaw, 'however late the game answers').toBe(yaw);
  expect(sway).toHaveBeenCalledExactlyOnceWith({ x: 10, y: 5 }, { x: 11, y: 5 });
  game.heroStepsTo(12, 5);
  // The eye turns gradually: at 8.8 radians per second a quarter turn takes about 0.18 s, so the
  // 500 ms below are enough to finish it.
  view.passFrames(3);
  expect(cameras.cameraYaw).not.toBe(yaw);
  await view.passTime(500);
  expect(cameras.cameraYaw).toBeCloseTo(-Math.PI / 2);
  cameras.turnEye(1, 0);
  // East is still `fpsAutoMoveYaw`, so `turnAlong` returns before it sets a target, and the offset
  // of 1 radian stays.
  game.heroStepsTo(13, 5);
  await view.passTime(500);
  expect(cameras.cameraYaw, 'the player looks about on the way').toBeCloseTo(1 - Math.PI / 2);
  game.heroStepsTo(13, 4);
  view.passFrames(2);
  // The key comes while the eye turns north. `stopAutoTurn` drops the target, so the eye halts in
  // between.
  player.presses('ArrowUp');
  const stopped = cameras.cameraYaw;
  await view.passTime(500);
  expect(cameras.cameraYaw).toBe(stopped);
  game.heroArrivesAt(40, 5);
  await view.passTime(500);
  expect(cameras.cameraYaw, 'nobody runs to another level').toBe(stopped);
});

test('a single step aside does not turn the eye from the way ahead, nor does a leap over the map', async () => {
  const { game, view, player } = await startGame({ clientOptions: { fpsMode: true } });
  const { cameras } = player.controls;
  // Column 0 counts as a first report but leaves `isOnLevel` false, so the step to (10, 5) ends
  // before `turnAlong`.
  game.tells({ type: 'player_position', x: 0, y: 0 });
  game.heroStepsTo(10, 5);
  await view.passTime(500);
  expect(cameras.cameraYaw, 'the game has only just placed him').toBe(Math.PI);
  const walk = async (...cells: [x: number, y: number][]) => {
    for (const [x, y] of cells) {
      game.heroStepsTo(x, y);
      await view.passTime(500);
    }
    return cameras.cameraYaw / Math.PI;
  };
  expect(await walk([11, 5])).toBeCloseTo(-0.5);
  // Both diagonals lie pi/4 aside, less than the 3 * pi/8 that turn the eye at once, and no two of
  // them follow each other in the same direction. The last step repeats its direction only in the
  // next walk, and that turns the eye.
  expect(await walk([12, 4], [13, 5], [14, 5], [15, 6])).toBeCloseTo(-0.5);
  expect(await walk([16, 7]), 'his way leads there now').toBeCloseTo(-0.25);
  // 24 columns at once exceed the limit of 8, so `isTeleport` ends the turn before any yaw is
  // computed.
  expect(await walk([40, 2]), 'teleported').toBeCloseTo(-0.25);
});

test('in first person the hero is never seen from outside', async () => {
  const { game, view, player } = await startGame({ clientOptions: { fpsMode: true } });
  const hero = { ...monster(327), char: '@', monsterId: 0 };
  const floor = { ...symbol(SYMBOL.floor), monsterId: null };
  game.tells({ type: 'player_position', x: 10, y: 5 });
  game.showCell(10, 5, hero);
  for (const x of [9, 11, 12, 13]) game.showCell(x, 5, floor);
  await view.passTime(1000);
  const look = () => [9, 10, 11, 12, 13].flatMap((x) => view.thingsAt(x, 5));
  const before = look();
  player.presses('ArrowRight');
  // The game may draw the hero on his new cell before it reports his position, and may still draw
  // him on the old one afterwards. Neither order may let his sprite appear.
  for (const x of [11, 12]) {
    game.showCell(x, 5, hero);
    view.passFrames();
    expect(look(), 'before he is there').toEqual(before);
    game.tells({ type: 'player_position', x, y: 5 });
    view.passFrames();
    game.showCell(x - 1, 5, hero);
    view.passFrames();
    expect(look(), 'after he has left').toEqual(before);
    game.showCell(x - 1, 5, floor);
    view.passFrames();
  }
  // Id 9 instead of 0 makes this somebody else, so hiding the hero must not hide every human.
  game.showCell(13, 5, { ...hero, ...monster(328), monsterId: 9 });
  view.passFrames();
  expect(look().length, 'another human').toBeGreaterThan(before.length);
});

test.each([true, false])(
  'in first person one sees who takes the place that the hero leaves, gliding: %s',
  async (animatedMovement) => {
    const { game, view } = await startGame({ clientOptions: { fpsMode: true, animatedMovement } });
    const floor = { ...symbol(SYMBOL.floor), monsterId: null };
    game.heroArrivesAt(9, 5);
    for (const x of [10, 11, 12]) game.showCell(x, 5, floor);
    view.passFrames(2);
    game.heroStepsTo(10, 5);
    game.showCell(11, 5, { ...monster(4), monsterId: 7 });
    await view.passTime(1000);
    // The pet is drawn here while the hero's reported cell is still this one. It must appear once
    // he has left, though the cell isn't shown again.
    game.showCell(10, 5, { ...monster(4), monsterId: 7 });
    game.tells({ type: 'player_position', x: 11, y: 5 });
    game.showCell(11, 5, { ...monster(327), char: '@', monsterId: 0 });
    await view.passTime(1000);
    expect(view.thingsAt(10, 5)).not.toEqual([]);

    // With `monsterId` null there is no occupant whose id could tell that the cell is taken, so
    // what lies there has to appear by another way than the pet did.
    game.showCell(11, 5, { ...item(447), monsterId: null });
    game.tells({ type: 'player_position', x: 12, y: 5 });
    game.showCell(12, 5, { ...monster(327), char: '@', monsterId: 0 });
    await view.passTime(1000);
    expect(view.thingsAt(11, 5), 'a boulder has fallen there').not.toEqual([]);
  },
);
