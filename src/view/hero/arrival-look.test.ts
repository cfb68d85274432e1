// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { SYMBOL, startGame, symbol } from '../played/played-view-fixture';

test('in first person the first look at a level is along its longest view', async () => {
  const { game, view, player } = await startGame({ clientOptions: { fpsMode: true } });
  const { cameras } = player.controls;
  // Gives the yaw as a share of π: 0 is south, 0.5 west, 1 north and -0.5 east.
  const arrive = async (x: number, y: number, freeCells: [x: number, y: number][]) => {
    game.heroArrivesAt(x, y);
    for (const cell of freeCells) game.showCell(...cell, symbol(SYMBOL.floor));
    await view.passTime(500);
    return cameras.cameraYaw / Math.PI;
  };
  const toTheWest: [number, number][] = [
    [9, 5],
    [8, 5],
    [7, 5],
  ];
  // One free cell to the north stands against three to the west, so the eye turns west.
  expect(await arrive(10, 5, [[10, 4], ...toTheWest])).toBeCloseTo(0.5);
  // A turn of 0.2 is less than half of the 45 degrees between two directions, so he still looks
  // west, but now down at his own cell.
  cameras.turnEye(0.2, -9);
  // Three free cells ahead are just enough, so the yaw stays as it was and only the pitch is set
  // level.
  expect(await arrive(10, 5, toTheWest), 'he sees enough').toBeCloseTo(0.5 + 0.2 / Math.PI);
  expect(cameras.cameraPitch, 'no longer at the stairs he came by').toBe(0);
  cameras.turnEye(Math.PI, 0);
  await view.passTime(500);
  // A new free cell must not turn him, as the look of this arrival is over.
  game.showCell(10, 6, symbol(SYMBOL.floor));
  await view.passTime(500);
  expect(cameras.cameraYaw, 'from then on the eye is the player’s').toBeCloseTo(0.2 - Math.PI / 2);

  for (const x of [31, 32, 33]) game.showCell(x, 5, symbol(SYMBOL.floor));
  // The half turn makes him face west again, where nothing is free beside cell 30. Only the jump
  // from 10 to 30 can then turn him to the three cells in the east.
  cameras.turnEye(Math.PI, 0);
  game.heroStepsTo(30, 5);
  await view.passTime(500);
  expect(cameras.cameraYaw, 'teleported').toBeCloseTo(-Math.PI / 2);

  // Frames must pass in the view from above, since these are what mark him as arriving again.
  player.changes({ fpsMode: false });
  await view.passTime(500);
  player.changes({ fpsMode: true });
  cameras.turnEye(Math.PI, 0);
  await view.passTime(500);
  expect(cameras.cameraYaw, 'back from above').toBeCloseTo(-Math.PI / 2);
});

test('he looks on where he looked when the game draws his level anew, also after a while inside a monster', async () => {
  const { game, view, player } = await startGame({ clientOptions: { fpsMode: true } });
  const { cameras } = player.controls;
  const known = new Map([7, 8, 9, 10].map((x) => [`${x},5`, symbol(SYMBOL.floor)] as const));
  // A null level stands for the inside of the monster: it has no name and no known cells.
  const arrive = async (level: number | null) => {
    game.heroArrivesAt(10, 5, level === null ? new Map() : known, level);
    await view.passTime(500);
    return cameras.cameraYaw;
  };
  expect(await arrive(1)).toBeCloseTo(Math.PI / 2);
  // He now faces north, where no cell is free. Any new first look would turn him back west, and so
  // be noticed.
  cameras.turnEye(Math.PI / 2, 0.2);
  const gaze = [cameras.cameraYaw, cameras.cameraPitch];
  // The nameless level must not replace the remembered name, or the return to level 1 would count
  // as an arrival.
  for (const level of [1, null, 1]) await arrive(level);
  expect([cameras.cameraYaw, cameras.cameraPitch]).toEqual(gaze);
  expect(await arrive(2), 'another level').toBeCloseTo(Math.PI / 2);
});

test('he looks around behind a text that the game shows first', async () => {
  const { game, view, player } = await startGame({ clientOptions: { fpsMode: true } });
  // From here until `awaitsCommand` no command is awaited. Otherwise the look behind the text
  // would already be the last one.
  player.presses('s');
  game.clearsMap();
  game.tells({ type: 'player_position', x: 10, y: 5 });
  for (const x of [7, 8, 9]) game.showCell(x, 5, symbol(SYMBOL.floor));
  game.tells({ type: 'info_menu', title: '', lines: ['Long ago'], blocking: true });
  await view.passTime(500);
  expect(player.controls.cameras.cameraYaw).toBeCloseTo(Math.PI / 2);
  // Six free cells to the south now beat the three to the west, and the eye is turned north, away
  // from both.
  for (let y = 6; y < 12; y += 1) game.showCell(10, y, symbol(SYMBOL.floor));
  player.controls.cameras.turnEye(Math.PI / 2, 0);
  game.awaitsCommand();
  await view.passTime(500);
  expect(player.controls.cameras.cameraYaw, 'more of the level has come').toBeCloseTo(0);
});
