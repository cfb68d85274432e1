// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { ClientOptions } from '../../config/client-options';
import type { RuntimeVersion } from '../../config/runtime-version';
import { DEFAULT_TILESET_PATH } from '../../config/tileset-table';
import type { StatusUpdateEvent } from '../../runtime/protocol';
import { type PlayedGame, type SeenView, SYMBOL, startGame, symbol } from '../played/played-view-fixture';

/**
 * The corridor's symbol has another number in each build, so enterCorridor looks it up by the
 * version it starts.
 */
const CORRIDOR = { '3.6.7': 21, slashem: 20, '5.0': 22 };

interface Corridor {
  version?: RuntimeVersion;
  options?: Partial<ClientOptions>;
}

/** A corridor from (9, 5) to the east, and the rock beside it as far as the hero has come. */
async function enterCorridor({ version = '3.6.7', options = {} }: Corridor = {}) {
  const played = await startGame({ runtimeVersion: version, clientOptions: options });
  const { game, view } = played;
  const blank = { ...symbol(SYMBOL.stone), char: ' ' };
  const rock = { ...blank, floorUnderlayGlyph: blank.glyph };
  game.heroArrivesAt(10, 5, new Map(), 1);
  for (const x of [9, 10, 11, 12]) game.showCell(x, 5, symbol(CORRIDOR[version]));
  for (const x of [9, 10, 11]) for (const y of [4, 6]) game.showCell(x, y, rock);
  game.heroStepsTo(10, 5);
  view.passFrames(20);
  return { ...played, blank };
}

/** Where blocks stand: one line for each of the rows 4 to 6, from column 8 on. */
function drawBlocks(view: SeenView): string[] {
  // A cell with nothing drawn and a flat floor both give a dot, so the corridor in row 5 looks as
  // empty as unseen cells. Rock at columns 9 to 11 gives '.###..', as the string starts at column
  // 8.
  return [4, 5, 6].map((y) =>
    [8, 9, 10, 11, 12, 13].map((x) => (view.cellAt(x, y)?.isBlock ? '#' : '.')).join(''),
  );
}

const SEEN_ROCK = ['.###..', '......', '.###..'];
const NO_ROCK = Array(3).fill('......');

function tellCondition(game: PlayedGame, value: number): void {
  game.tells({ type: 'status_update', fieldName: 'BL_CONDITION', value } as StatusUpdateEvent);
}

// In 3.6.7, turning the option off or using the terminal takes the rock away. In 5.0 the same
// option changes nothing, and its rock stays.
test.each<[RuntimeVersion, Partial<ClientOptions>, string[]]>([
  ['3.6.7', {}, SEEN_ROCK],
  ['slashem', { tilesetMode: 'ascii' }, SEEN_ROCK],
  ['3.6.7', { darkCorridorWalls367: false }, NO_ROCK],
  ['3.6.7', { tilesetMode: 'terminal' }, NO_ROCK],
  ['5.0', { darkCorridorWalls367: false }, SEEN_ROCK],
])(
  'rock that the hero knows is seen, though the game shows nothing there: %s %o',
  async (version, options, rock) => {
    const { view } = await enterCorridor({ version, options });
    expect(drawBlocks(view)).toEqual(rock);
  },
);

test('it is the same on a map that is drawn anew, and goes when he forgets it or when something else is there', async () => {
  const { game, view, blank } = await enterCorridor();
  // Turned round, so that the cells are told in another order than at first: the rock must not
  // depend on which of its neighbours comes before it.
  const known = new Map([...game.knownCells].reverse());
  game.heroArrivesAt(40, 5, new Map(), 2);
  view.passFrames(20);
  expect(drawBlocks(view)).toEqual(NO_ROCK);
  game.heroArrivesAt(12, 5, known, 1);
  view.passFrames(20);
  expect(drawBlocks(view)).toEqual(SEEN_ROCK);

  game.showCell(9, 4, blank);
  game.showCell(11, 4, symbol(CORRIDOR['3.6.7']));
  view.passFrames(20);
  // In row 4, the cell at 9 became blank with no ground told for it, and the one at 11 became a
  // flat corridor, so only the block at 10 is left. Row 6 was not touched.
  expect(drawBlocks(view)).toEqual(['..#...', '......', '.###..']);
  expect(view.cellAt(9, 4)).toBeNull();
});

test('the player can do without it at any time', async () => {
  const { view, player } = await enterCorridor();
  const see = (darkCorridorWalls367: boolean) => {
    player.changes({ darkCorridorWalls367 });
    view.passFrames(20);
    return drawBlocks(view);
  };
  // The elements run from left to right: the rock goes first and then comes back, though the game
  // has told no cell again in between.
  expect([see(false), see(true)]).toEqual([NO_ROCK, SEEN_ROCK]);
});

test('a blind hero knows of none but for a moment after he has searched', async () => {
  const { game, view, player } = await enterCorridor();
  // He must be blind before he presses the key, as a search counts only if he is blind at that
  // moment.
  tellCondition(game, 32);
  view.passFrames(2);
  expect(drawBlocks(view)).toEqual(NO_ROCK);
  player.presses('s');
  // A search lasts 1600 ms. After 1500 the rock is still known; the next 200 make 1700, and it is
  // gone.
  await view.passTime(1500);
  expect(drawBlocks(view)).toEqual(SEEN_ROCK);
  await view.passTime(200);
  expect(drawBlocks(view)).toEqual(NO_ROCK);
});

test.each<RuntimeVersion>(['3.6.7', '5.0'])('the player chooses its look: %s', async (version) => {
  const { game, view, player } = await enterCorridor({ version });
  const see = () => {
    view.passFrames(20);
    return view.cellAt(10, 4)?.picture;
  };
  expect(see()).toContain('#2c3038');
  player.changes({ darkCorridorWallSolidColorHexByTileset: { [DEFAULT_TILESET_PATH]: '#123456' } });
  // Seen from above, the colour is dimmed to 0.22 of itself: 0x12 is 18 and gives 4, 0x34 is 52
  // and gives 11, 0x56 is 86 and gives 19, which together make #040b13.
  expect(see()).toContain('#040b13');
  // The option that follows is looked at in 5.0 only.
  if (version !== '5.0') return;
  player.changes({ overrideNh5DarkCorridorWallTiles: false });
  expect(see()).toContain('.png');
  // Walls of the mines are no rock, and the tileset has them.
  player.changes({ overrideNh5DarkCorridorWallTiles: true });
  game.showCell(10, 4, { glyph: symbol(SYMBOL.wall).glyph + 11 });
  expect(see()).toContain('.png');
});
