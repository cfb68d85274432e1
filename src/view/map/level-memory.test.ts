// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { getGlyphKindRange } from '../../glyphs/glyph-registry';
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

const ICE = 33;

function tellLevel(game: PlayedGame, ledgerNo: number): void {
  const levelIdentity = { dnum: 0, dlevel: ledgerNo, ledgerNo } as RuntimeLevelIdentity;
  game.tells({ type: 'status_update', fieldName: 'BL_TIME', value: 1, levelIdentity } as StatusUpdateEvent);
}

function tellDescriptor(game: PlayedGame, value: string): void {
  game.tells({ type: 'status_update', fieldName: 'BL_LEVELDESC', value } as StatusUpdateEvent);
}

const see = (view: SeenView, x: number, y: number) => [view.cellAt(x, y), view.thingsAt(x, y)];

/** A thing on ice, which the game shows only before the thing lies there. */
function dropOnIce(game: PlayedGame, view: SeenView, x: number, y: number): void {
  game.showCell(x, y, symbol(ICE));
  view.passFrames(2);
  game.showCell(x, y, item());
}

test('a level looks as it was left, but for what has changed, what is forgotten, and monsters', async () => {
  const { game, view } = await startGame();
  game.heroArrivesAt(10, 5);
  tellLevel(game, 1);
  for (const x of [11, 14, 15]) game.showCell(x, 5, symbol(SYMBOL.floor));
  await view.passTime(500);
  dropOnIce(game, view, 12, 5);
  await view.passTime(500);
  const [floor, dagger] = [see(view, 11, 5), see(view, 12, 5)];
  const known = new Map(game.knownCells);
  game.showCell(30, 9, monster(4));

  game.heroArrivesAt(60, 15);
  tellLevel(game, 2);
  await view.passTime(500);
  expect(see(view, 12, 5)).toEqual([null, []]);

  known.delete('15,5');
  game.heroArrivesAt(10, 5, known);
  game.showCell(14, 5, symbol(SYMBOL.wall));
  // Some of it is drawn before it is known which level this is.
  view.passFrames(3);
  game.showCell(16, 5, monster(3));
  tellLevel(game, 1);
  await view.passTime(500);
  expect(see(view, 11, 5)).toEqual(floor);
  expect(see(view, 12, 5)).toEqual(dagger);
  expect(view.cellAt(14, 5)?.isBlock, 'changed').toBe(true);
  expect(see(view, 15, 5), 'forgotten').toEqual([null, []]);
  expect(view.thingsAt(16, 5), 'seen now').not.toEqual([]);
  expect(see(view, 30, 9)).toEqual([null, []]);
});

async function startBesideDagger() {
  const { game, view } = await startGame();
  game.heroArrivesAt(10, 5);
  tellLevel(game, 1);
  dropOnIce(game, view, 12, 5);
  await view.passTime(500);
  return { game, view, dagger: see(view, 12, 5), known: game.knownCells };
}

test('a level that the game names before it shows it gets nothing of the last one', async () => {
  const { game, view, dagger, known } = await startBesideDagger();

  tellLevel(game, 2);
  game.heroArrivesAt(10, 5);
  game.showCell(12, 5, item());
  tellLevel(game, 2);
  await view.passTime(500);
  expect(see(view, 12, 5)).not.toEqual(dagger);

  tellLevel(game, 1);
  game.heroArrivesAt(10, 5, known);
  tellLevel(game, 1);
  await view.passTime(500);
  expect(see(view, 12, 5)).toEqual(dagger);
});

test('inside a monster nothing of the level is seen, and afterwards all that the hero remembers', async () => {
  const { game, view, dagger, known } = await startBesideDagger();

  const inside = getGlyphKindRange('swallow')?.start ?? -1;
  const maw = [9, 10, 11].flatMap((x) => [4, 5, 6].map((y) => [`${x},${y}`, { glyph: inside }] as const));
  game.heroArrivesAt(10, 5, new Map(maw));
  tellLevel(game, 1);
  await view.passTime(500);
  expect(see(view, 12, 5)).toEqual([null, []]);

  game.heroArrivesAt(10, 5, known);
  tellLevel(game, 1);
  await view.passTime(500);
  expect(see(view, 12, 5)).toEqual(dagger);
});

test('two levels of one name are told apart by their walls', async () => {
  const { game, view } = await startGame();
  const arrive = (wallsY: number, known?: PlayedGame['knownCells']) => {
    game.heroArrivesAt(10, 15, known);
    for (let x = 10; x < 22; x += 1) game.showCell(x, wallsY, symbol(SYMBOL.wall));
    tellDescriptor(game, 'Dlvl:3');
  };
  arrive(5);
  dropOnIce(game, view, 30, 5);
  const known = game.knownCells;
  await view.passTime(500);
  const onIce = view.cellAt(30, 5);
  arrive(9);
  game.showCell(30, 5, item());
  await view.passTime(500);
  expect(view.cellAt(30, 5), 'another level').not.toEqual(onIce);

  arrive(5, known);
  await view.passTime(500);
  expect(view.cellAt(30, 5)).toEqual(onIce);
});
