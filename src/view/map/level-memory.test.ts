// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { RuntimeLevelIdentity, StatusUpdateEvent } from '../../runtime/protocol';
import {
  item,
  monster,
  type PlayedGame,
  type SeenView,
  SYMBOL,
  startGame,
  symbol,
} from '../played/played-view-fixture';

const STAIRS_DOWN = 24;

function tellLevel(game: PlayedGame, ledgerNo: number): void {
  const levelIdentity = { dnum: 0, dlevel: ledgerNo, ledgerNo } as RuntimeLevelIdentity;
  game.tells({ type: 'status_update', fieldName: 'BL_TIME', value: 1, levelIdentity } as StatusUpdateEvent);
}

function tellDescriptor(game: PlayedGame, value: string): void {
  game.tells({ type: 'status_update', fieldName: 'BL_LEVELDESC', value } as StatusUpdateEvent);
}

const see = (view: SeenView, x: number, y: number) => [view.cellAt(x, y), view.thingsAt(x, y)];

test('a level looks as it was left, but for what has changed and for monsters that nobody sees now', async () => {
  const { game, view } = await startGame();
  game.heroArrivesAt(10, 5);
  tellLevel(game, 1);
  game.showCell(11, 5, symbol(SYMBOL.floor));
  game.showCell(12, 5, item());
  game.showCell(13, 5, symbol(STAIRS_DOWN));
  game.showCell(14, 5, symbol(SYMBOL.floor));
  await view.passTime(500);
  const stairs = see(view, 13, 5);
  const dagger = see(view, 12, 5);
  const floor = see(view, 11, 5);
  game.showCell(13, 5, monster(3));
  game.showCell(30, 9, monster(4));
  // Still on its way to the screen when the hero leaves.
  game.showCell(15, 5, symbol(SYMBOL.floor));

  game.heroArrivesAt(60, 15);
  tellLevel(game, 2);
  await view.passTime(500);
  expect(see(view, 12, 5)).toEqual([null, []]);

  game.heroArrivesAt(10, 5);
  game.showCell(14, 5, symbol(SYMBOL.wall));
  // Some of it is drawn before it is known which level this is.
  view.passFrames(3);
  game.showCell(16, 5, monster(3));
  tellLevel(game, 1);
  await view.passTime(500);
  expect(see(view, 11, 5)).toEqual(floor);
  expect(see(view, 12, 5)).toEqual(dagger);
  expect(see(view, 13, 5)).toEqual(stairs);
  expect(see(view, 15, 5)).toEqual(floor);
  expect(view.cellAt(14, 5)?.isBlock, 'changed').toBe(true);
  expect(view.thingsAt(16, 5), 'seen now').not.toEqual([]);
  expect(see(view, 30, 9)).toEqual([null, []]);
});

test('drawing the same level anew loses nothing, even if the status says nothing for a while', async () => {
  const { game, view } = await startGame();
  game.heroArrivesAt(10, 5);
  tellLevel(game, 1);
  game.showCell(12, 5, item());
  await view.passTime(500);
  const dagger = see(view, 12, 5);
  game.heroArrivesAt(10, 5);
  game.heroStepsTo(11, 5);
  tellLevel(game, 1);
  await view.passTime(500);
  expect(see(view, 12, 5)).toEqual(dagger);
});

test('two levels of one name are told apart by their walls', async () => {
  const { game, view } = await startGame();
  const arrive = (wallsY: number) => {
    game.heroArrivesAt(10, 15);
    for (let x = 10; x < 22; x += 1) game.showCell(x, wallsY, symbol(SYMBOL.wall));
    tellDescriptor(game, 'Dlvl:3');
  };
  arrive(5);
  game.showCell(30, 5, item());
  arrive(9);
  game.showCell(30, 9, item(2));
  await view.passTime(500);
  expect(view.thingsAt(30, 5)).toEqual([]);

  arrive(5);
  await view.passTime(500);
  expect(view.thingsAt(30, 5)).not.toEqual([]);
  expect(view.thingsAt(30, 9)).toEqual([]);
});
