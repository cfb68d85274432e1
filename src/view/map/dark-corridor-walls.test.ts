// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { ClientOptions } from '../../config/client-options';
import type { RuntimeVersion } from '../../config/runtime-version';
import { DEFAULT_TILESET_PATH } from '../../config/tileset-table';
import type { StatusUpdateEvent } from '../../runtime/protocol';
import {
  item,
  type PlayedGame,
  type SeenView,
  SYMBOL,
  startGame,
  symbol,
} from '../played/played-view-fixture';
import { listOverlookedCells } from './dark-corridor-sight';

const CORRIDOR = { '3.6.7': 21, slashem: 20, '5.0': 22 };
const BOULDER = 447;

interface Corridor {
  version?: RuntimeVersion;
  options?: Partial<ClientOptions>;
}

/** A corridor from (10, 5) to the east; the hero stands at its beginning and sees an arm's length. */
async function enterCorridor({ version = '3.6.7', options = {} }: Corridor = {}) {
  const played = await startGame({ runtimeVersion: version, clientOptions: options });
  const { game, view, player } = played;
  const corridor = symbol(CORRIDOR[version]);
  const walkTo = (x: number) => {
    player.presses('l');
    game.heroStepsTo(x, 5);
    game.showCell(x + 1, 5, corridor);
    view.passFrames(20);
  };
  game.showCell(10, 5, corridor);
  walkTo(10);
  return { ...played, corridor, walkTo };
}

/** Where blocks stand: one line for each of the rows 3 to 7, from column 8 on. */
function drawBlocks(view: SeenView): string[] {
  return [3, 4, 5, 6, 7].map((y) =>
    [8, 9, 10, 11, 12, 13, 14, 15, 16, 17].map((x) => (view.cellAt(x, y)?.isBlock ? '#' : '.')).join(''),
  );
}

function tellCondition(game: PlayedGame, value: number): void {
  game.tells({ type: 'status_update', fieldName: 'BL_CONDITION', value } as StatusUpdateEvent);
}

test.each<[RuntimeVersion, Partial<ClientOptions>, boolean]>([
  ['3.6.7', {}, true],
  ['slashem', { tilesetMode: 'ascii' }, true],
  ['3.6.7', { darkCorridorWalls367: false }, false],
  ['5.0', {}, false],
  ['3.6.7', { tilesetMode: 'terminal' }, false],
])('rock stands beside a corridor that the hero walks: %s %o', async (version, options, isExpected) => {
  const { view, walkTo } = await enterCorridor({ version, options });
  walkTo(11);
  walkTo(12);
  const rock = ['..........', '.#####....', '.#........', '.#####....', '..........'];
  const nothing = Array(5).fill('..........');
  expect(drawBlocks(view)).toEqual(isExpected ? rock : nothing);
});

test('it gives way to what the game shows there, but not to a blank', async () => {
  const { game, view, corridor } = await enterCorridor();
  game.showCell(10, 4, symbol(SYMBOL.stone));
  game.showCell(11, 4, corridor);
  view.passFrames(20);
  expect(drawBlocks(view).slice(1, 4)).toEqual(['.##.......', '.#........', '.###......']);
});

test('it goes with the corridor when the hero loses his memory, and of that nothing stays in sight', async () => {
  const { game, view, walkTo } = await enterCorridor();
  for (const x of [11, 12, 13, 14, 15]) walkTo(x);
  for (const x of [10, 11, 12, 13]) game.showCell(x, 5, { ...symbol(SYMBOL.stone), char: ' ' });
  view.passFrames(20);
  expect(drawBlocks(view).slice(1, 4)).toEqual(['.....####.', '..........', '.....####.']);
  expect(view.cellAt(11, 5)).toBeNull();
});

test('it does not stay beside a doorway alone', async () => {
  const { game, view, walkTo } = await enterCorridor();
  game.showCell(9, 5, symbol(SYMBOL.doorway));
  for (const x of [11, 12, 13]) walkTo(x);
  for (const x of [10, 11]) game.showCell(x, 5, { ...symbol(SYMBOL.stone), char: ' ' });
  view.passFrames(20);
  expect(drawBlocks(view).slice(1, 4)).toEqual(['...####...', '..........', '...####...']);
});

test('on the plane of earth it is all around the ground in sight, and elsewhere around the hero', async () => {
  const { game, view } = await startGame();
  const arrive = (descriptor: string) => {
    const known = new Map([11, 12, 13].map((x) => [`${x},5`, symbol(SYMBOL.floor)] as const));
    game.heroArrivesAt(11, 5, known);
    game.tells({ type: 'status_update', fieldName: 'BL_LEVELDESC', value: descriptor } as StatusUpdateEvent);
    game.showCell(12, 5, symbol(SYMBOL.floor));
    view.passFrames(20);
    return drawBlocks(view).slice(1, 4);
  };
  expect(arrive('Dlvl:3')).toEqual(['..###.....', '..#.......', '..###.....']);
  expect(arrive('Earth')).toEqual(['..#####...', '..#...#...', '..#####...']);
});

test('none is put around the hero on a map of what he has detected', async () => {
  const { game, view } = await startGame();
  const countBlocks = (isChoosingPlace: boolean) => {
    game.tells({ type: 'position_input_state', active: isChoosingPlace, origin: 'direct' });
    game.heroArrivesAt(11, 5, new Map([['11,5', symbol(SYMBOL.floor)]]));
    view.passFrames(20);
    return drawBlocks(view).join('').replaceAll('.', '').length;
  };
  expect([countBlocks(true), countBlocks(false)]).toEqual([0, 8]);
});

test('it waits for the whole of a map that magic draws', async () => {
  const { game, view, player, corridor } = await enterCorridor();
  const rock = drawBlocks(view);
  game.becomesSlow();
  player.presses('r');
  for (const x of [12, 13, 14, 15, 16]) game.showCell(x, 5, corridor);
  view.passFrames(20);
  expect(drawBlocks(view)).toEqual(rock);
  game.showCell(60, 5, corridor);
  game.awaits('command');
  view.passFrames(20);
  expect(drawBlocks(view)).toEqual(rock);
});

test('it stands also where a boulder hid the ground', async () => {
  const { game, view, player } = await enterCorridor();
  game.showCell(11, 5, item(BOULDER));
  view.passFrames();
  player.presses('l');
  game.showCell(12, 5, item(BOULDER));
  game.heroStepsTo(11, 5);
  view.passFrames(20);
  expect(drawBlocks(view).slice(1, 4)).toEqual(['.####.....', '.#........', '.####.....']);
});

test('a blind hero knows of none but for a moment after he has searched', async () => {
  const { game, view, player } = await enterCorridor();
  const rock = drawBlocks(view);
  const countBlocks = () => drawBlocks(view).join('').replaceAll('.', '').length;
  tellCondition(game, 32);
  view.passFrames(2);
  expect(countBlocks()).toBe(0);
  player.presses('s');
  await view.passTime(1500);
  expect(drawBlocks(view)).toEqual(rock);
  await view.passTime(200);
  expect(countBlocks()).toBe(0);
});

test('it is there when the hero comes back to the level', async () => {
  const { game, view, walkTo } = await enterCorridor();
  const arrive = async (x: number, level: number, known?: PlayedGame['knownCells']) => {
    game.heroArrivesAt(x, 5, known, level);
    await view.passTime(500);
  };
  await arrive(10, 1, game.knownCells);
  for (const x of [11, 12, 13]) walkTo(x);
  const rock = drawBlocks(view);
  const known = game.knownCells;
  await arrive(40, 2);
  expect(drawBlocks(view)).not.toEqual(rock);
  await arrive(13, 1, known);
  expect(drawBlocks(view)).toEqual(rock);
});

test.each<RuntimeVersion>(['3.6.7', '5.0'])('the player chooses its look: %s', async (version) => {
  const { game, view, player } = await enterCorridor({ version });
  // A blank to the older build, in whose place the inferred rock stays.
  game.showCell(10, 4, symbol(SYMBOL.stone));
  const see = () => {
    view.passFrames(20);
    return view.cellAt(10, 4)?.picture;
  };
  expect(see()).toContain('#2c3038');
  player.changes({ darkCorridorWallSolidColorHexByTileset: { [DEFAULT_TILESET_PATH]: '#123456' } });
  expect(see()).toContain('#040b13');
  if (version !== '5.0') return;
  player.changes({ overrideNh5DarkCorridorWallTiles: false });
  expect(see()).toContain('.png');
  // Walls of the mines are no rock, and the tileset has them.
  player.changes({ overrideNh5DarkCorridorWallTiles: true });
  game.showCell(10, 4, { glyph: symbol(SYMBOL.wall).glyph + 11 });
  expect(see()).toContain('.png');
});

test('a corridor is overlooked up to the last cells that came into sight', () => {
  const hero = { x: 10, y: 5 };
  const sight = [
    { x: 11, y: 5 },
    { x: 14, y: 5 },
    { x: 8, y: 3 },
    { x: 10, y: 5 },
  ];
  expect(listOverlookedCells(hero, sight)).toEqual([
    { x: 11, y: 5 },
    { x: 12, y: 5 },
  ]);
  expect(listOverlookedCells(hero, [...sight, { x: 40, y: 5 }]), 'a magic map').toEqual([]);
});
