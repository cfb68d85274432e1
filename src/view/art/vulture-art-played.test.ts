// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { getGlyphKindRange } from '../../glyphs/glyph-registry';
import type { RuntimeMenuItem } from '../../runtime/protocol';
import { VULTURE_FLOOR_STYLES } from '../../tilesets/vulture/tile-names';
import { holdImages } from '../played/page-fixture';
import { item, SYMBOL, startGame, symbol } from '../played/played-view-fixture';
import { buildVultureProjectionProfileSignature } from './vulture/projection-profile';

const CLIENT_OPTIONS = { tilesetMode: 'tiles', tilesetPath: 'vulture:art' } as const;
const ARROW_TILE = 5000;
const DARK_ROOM = 20;
const STAIRS_DOWN = 24;
const POISON_GAS = 77;

/**
 * Names each cell of each floor pattern by its column and row: in a pattern 3 wide, cell 4 is
 * column 1, row 1.
 */
const FLOORS = Object.entries(VULTURE_FLOOR_STYLES).flatMap(([style, { width, height }]) =>
  Array.from({ length: width * height }, (_, cell) => `${style}_${cell % width}_${Math.floor(cell / width)}`),
);
/**
 * All cells of a style share one image file, so a test sees which style was chosen, whatever the
 * cell.
 */
const ENTRIES = Object.fromEntries(
  FLOORS.map((floor) => [`floor.FLOOR_${floor}|family:floor|face:none`, `${floor.split('_')[0]}.png`]),
);

/**
 * The arrow has one picture for lying on the floor and another for being held, so that a test can
 * tell which was used.
 */
const CONFIGURATION = `
object.ARROW = "arrow.png" -600 -600
held.ARROW = "large-arrow.png" -600 -600
misc.ZAP_MAGIC_MISSILE_VERTICAL = "ray.png" 0 0
misc.POISON_GAS = "gas.png" -600 -600
misc.STAIRS_DOWN = "stairs.png" 0 0
misc.UNSEEN_MONSTER = "question-mark.png" -600 -600
`;

// Has to come before a game starts, since the art is fetched from then on.
beforeEach(() => {
  // Stands in for pictures, too.
  vi.stubGlobal('HTMLImageElement', Image);
  // The signature is computed, not written down, so that it stays right when the projection
  // profile changes. Whatever isn't JSON gets the configuration.
  vi.stubGlobal('fetch', async (url: string) =>
    url.endsWith('.json')
      ? Response.json({ profileSignature: buildVultureProjectionProfileSignature(), entries: ENTRIES })
      : new Response(CONFIGURATION),
  );
});

type Played = Awaited<ReturnType<typeof startGame>>;

/**
 * Time passes here so that the stubbed answers can arrive before a test shows its first cell.
 */
async function enterRoom(): Promise<Played> {
  const played = await startGame({ clientOptions: CLIENT_OPTIONS });
  await played.view.passTime(100);
  return played;
}

/** Two small rooms that are covered by their carpets, and one cell of a cave. */
const ROOMS = [14, 30].map((left) => ({ left, top: 7, right: left + 2, bottom: 8 }));
/**
 * Lists the six cells of a room row by row: for the left one 14, 15 and 16 at y 7, then the same
 * at y 8.
 */
const CARPETED = ROOMS.map(({ left, top }) =>
  [0, 1, 2, 3, 4, 5].map((i) => [left + (i % 3), top + Math.floor(i / 3)]),
);
/**
 * Lies outside both rooms, so it shows what a floor without a carpet looks like.
 */
const CAVE = [40, 7];
const CELLS = [...CARPETED.flat(), CAVE];

function show({ game, view }: Played, cells: number[][], ground = SYMBOL.floor): void {
  for (const [x, y] of cells) game.showCell(x, y, symbol(ground));
  view.passFrames(30);
}

/**
 * In the order of CELLS, whatever order they were shown in, so that two results can be compared as
 * lists.
 */
const seeFloors = ({ view }: Played) => CELLS.map(([x, y]) => view.cellAt(x, y)?.picture);

// The choice of a floor may depend on the rooms and the place, but not on the order of discovery,
// the light or the moment at which the art was chosen. The first run gives the floors that the
// later ones are compared with.
test('a floor looks the same however the hero got to know it', async () => {
  const enterLevel = async () => {
    const played = await enterRoom();
    played.game.heroArrivesAt(60, 15, new Map(), 1, ROOMS);
    return played;
  };
  const played = await enterLevel();
  const { game, view } = played;
  show(played, CELLS);
  const floors = seeFloors(played);
  const styles = floors.map((picture) => picture?.split('.')[0]);
  // Six cells for each room, then the one in the cave.
  expect(styles).toEqual([...Array(6).fill('CARPET'), ...Array(6).fill('MURAL'), 'COBBLESTONE']);

  // Reversed, so that the cells are drawn in another order than the one in which they were found.
  const known = new Map([...game.knownCells].reverse());
  game.heroArrivesAt(60, 15, known, 1, ROOMS);
  view.passFrames(30);
  expect(seeFloors(played), 'on a map that is drawn anew').toEqual(floors);
  // No rooms are given for this level, so every cell has to look like the one in the cave, the
  // last of the list.
  game.heroArrivesAt(60, 15, new Map(), 2);
  show(played, CELLS);
  expect(new Set(seeFloors(played)), 'without the rooms, on another level').toEqual(new Set([floors.at(-1)]));

  const later = await enterLevel();
  // One at a time and from the end, so that a floor is chosen while its neighbours are still
  // unknown.
  for (const cell of CELLS.toReversed()) show(later, [cell]);
  expect(seeFloors(later), 'seen cell by cell').toEqual(floors);

  const dark = await enterLevel();
  show(dark, CELLS, DARK_ROOM);
  // A dark floor is the same picture under a layer of black, not another style.
  const dimFloors = floors.map((picture) => `${picture} + rgba(0, 0, 0, 0.35)`);
  expect(seeFloors(dark), 'known from a map').toEqual(dimFloors);

  // Starts without the art of this file and changes to it only when the cells are on the map.
  const restyled = await startGame();
  restyled.game.heroArrivesAt(60, 15, new Map(), 1, ROOMS);
  show(restyled, CELLS);
  restyled.player.changes(CLIENT_OPTIONS);
  await restyled.view.passTime(500);
  expect(seeFloors(restyled), 'in art that is chosen later').toEqual(floors);
});

test('objects are found by the tiles that the game tells of them', async () => {
  const { game, view } = await enterRoom();
  // The list is indexed by object id, so object 1 gets ARROW_TILE. The item shown next carries the
  // same tile, which links it to the arrow's picture.
  game.tells({ type: 'runtime_object_tile_map', objectTileIndexByObjectId: [-1, ARROW_TILE] } as never);
  game.showCell(12, 5, { ...item(40), tileIndex: ARROW_TILE });
  await view.passTime(500);
  expect(view.thingsAt(12, 5)).toContain('arrow.png 0');
});

test('the first ray is not gone before its picture has arrived', async () => {
  const { game, view } = await enterRoom();
  // Images are held back only after the room was entered. A ray that asked for its picture on
  // appearing would still be without it three frames later.
  holdImages();
  game.showCell(12, 5, { glyph: getGlyphKindRange('zap')?.start ?? -1 });
  view.passFrames(3);
  expect(view.cellAt(12, 5)?.picture).toContain('ray.png');
});

test('a ray over stairs shows the floor on which they stand', async () => {
  const { game, view } = await enterRoom();
  // The glyph under the ray is the stairs, yet the expected picture has the floor on which they
  // stand and no stairs.png.
  const floorUnderlayGlyph = symbol(STAIRS_DOWN).glyph;
  game.showCell(12, 5, { glyph: getGlyphKindRange('zap')?.start ?? -1, floorUnderlayGlyph });
  await view.passTime(500);
  expect(view.cellAt(12, 5)?.picture).toBe('COBBLESTONE.png 0 + ray.png 0');
});

test('gas hangs over its cell until it is gone', async () => {
  const { game, view } = await enterRoom();
  game.showCell(12, 5, symbol(POISON_GAS));
  await view.passTime(500);
  expect(view.thingsAt(12, 5)).toContain('gas.png 0');
  // An ordinary floor in the same cell has to take the gas away with it.
  game.showCell(12, 5, symbol(SYMBOL.floor));
  await view.passTime(500);
  expect(view.thingsAt(12, 5)).not.toContain('gas.png 0');
});

test('who points beside gas does not mean its cell', async () => {
  const { game, view, player } = await enterRoom();
  const { cameras, cellPicker } = player.controls;
  game.heroArrivesAt(10, 5);
  for (const x of [11, 12, 13]) game.showCell(x, 5, symbol(x === 12 ? POISON_GAS : SYMBOL.floor));
  await view.passTime(2000);
  // Turns a place on the map into a point on the page. Row 5 is at -5 in the scene, and project
  // gives -1 to 1 with y upwards, so x 0 becomes the middle of the window and y is turned over.
  const pointAt = (x: number) => {
    const point = cameras.camera.position.clone().set(x, -5, 0).project(cameras.camera);
    const [clientX, clientY] = [((point.x + 1) / 2) * innerWidth, ((1 - point.y) / 2) * innerHeight];
    return cellPicker.getTilePositionFromClientCoordinates(clientX, clientY)?.x;
  };
  // Cells are centred on whole numbers: 11.4 is still in cell 11 and 12.6 already in 13, both
  // close to the gas.
  expect([11.4, 12, 12.6].map(pointAt)).toEqual([11, 12, 13]);
});

test('in first person the hero holds a weapon of the same art', async () => {
  const { game, view, player } = await enterRoom();
  game.tells({ type: 'runtime_object_tile_map', objectTileIndexByObjectId: [-1, ARROW_TILE] } as never);
  game.heroArrivesAt(10, 5);
  // The weapon is looked for only in this mode, in the cell before the hero, who stands at 10, 5.
  player.changes({ fpsMode: true });
  const items = [{ text: 'an arrow (weapon in hand)', tileIndex: ARROW_TILE, isCategory: false }];
  game.tells({ type: 'inventory_update', items: items as RuntimeMenuItem[], window: 4 });
  await view.passTime(2000);
  expect(view.thingsAt(10, 4)).toContain('large-arrow.png 0');
});

test('nobody is missing for long while his picture is on its way', async () => {
  // Held before the room is entered, so that pictures loaded ahead are late as well. The arrow
  // doesn't match the pattern and arrives as usual.
  const arrive = holdImages(/question-mark|stairs/);
  const { game, view } = await enterRoom();
  const someone = { glyph: getGlyphKindRange('invis')?.start ?? -1 };
  game.tells({ type: 'runtime_object_tile_map', objectTileIndexByObjectId: [-1, ARROW_TILE] } as never);
  // Shown first and drawn, so that the unseen monster at x 14 has something to replace, while the
  // one at x 12 comes to an empty cell.
  game.showCell(14, 5, { ...item(40), tileIndex: ARROW_TILE });
  view.passFrames(3);
  game.showCell(12, 5, someone);
  game.showCell(13, 5, symbol(STAIRS_DOWN));
  game.showCell(14, 5, someone);
  view.passFrames(3);
  // The substitute for a late picture is the character I.
  const letter = expect.stringMatching(/^I /);
  expect(view.thingsAt(12, 5), 'no letter flashes up').not.toContainEqual(letter);
  // Stairs whose picture is late leave a plain floor, not a hole.
  expect(view.cellAt(13, 5)?.picture).toBe('ROUGH.png 0');
  expect(view.thingsAt(14, 5), 'in place of what was seen there').toContain('arrow.png 0');
  // The wait for the picture has a limit: after half a second both monsters are shown as letters.
  await view.passTime(500);
  expect([view.thingsAt(12, 5), view.thingsAt(14, 5)]).toEqual(
    Array(2).fill(expect.arrayContaining([letter])),
  );
  // Lets the held pictures through, which must then take the place of the letter and the bare
  // floor.
  arrive();
  await view.passTime(500);
  expect(view.thingsAt(12, 5)).toContain('question-mark.png 0');
  expect(view.cellAt(13, 5)?.picture).toContain('stairs.png');
});

test('a wall before a floor is cut low as soon as that is in sight', async () => {
  const { game, view } = await enterRoom();
  game.showCell(12, 6, symbol(SYMBOL.wall));
  view.passFrames(30);
  // Full height, as long as no floor is known behind the wall.
  expect(view.heightAt(12, 6)).toBeCloseTo(1);
  game.showCell(12, 5, symbol(SYMBOL.floor));
  // Three frames, not thirty: the wall has to be low at once instead of sinking slowly.
  view.passFrames(3);
  expect(view.heightAt(12, 6)).toBeCloseTo(0.25);
});
