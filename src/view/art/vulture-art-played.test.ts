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

const FLOORS = Object.entries(VULTURE_FLOOR_STYLES).flatMap(([style, { width, height }]) =>
  Array.from({ length: width * height }, (_, cell) => `${style}_${cell % width}_${Math.floor(cell / width)}`),
);
const ENTRIES = Object.fromEntries(
  FLOORS.map((floor) => [`floor.FLOOR_${floor}|family:floor|face:none`, `${floor.split('_')[0]}.png`]),
);

beforeEach(() => {
  // Stands in for pictures, too.
  vi.stubGlobal('HTMLImageElement', Image);
  vi.stubGlobal('fetch', async (url: string) =>
    url.endsWith('.json')
      ? Response.json({ profileSignature: buildVultureProjectionProfileSignature(), entries: ENTRIES })
      : new Response('object.ARROW = "arrow.png" -600 -600\nmisc.ZAP_VERTICAL = "ray.png" 0 0'),
  );
});

type Played = Awaited<ReturnType<typeof startGame>>;

async function enterRoom(): Promise<Played> {
  const played = await startGame({ clientOptions: CLIENT_OPTIONS });
  await played.view.passTime(100);
  return played;
}

function showRoom({ game, view }: Played, left: number, top: number): void {
  for (let y = top; y < top + 2; y += 1) {
    for (let x = left; x < left + 3; x += 1) game.showCell(x, y, symbol(SYMBOL.floor));
  }
  view.passFrames(30);
}

const listFloors = ({ view }: Played, left: number, top: number) =>
  [0, 1, 2, 3, 4, 5].map((cell) => view.cellAt(left + (cell % 3), top + Math.floor(cell / 3))?.picture);

test('a room gets its carpet when it is known, also where the floor was drawn before', async () => {
  const played = await enterRoom();
  showRoom(played, 10, 5);
  expect(new Set(listFloors(played, 10, 5))).toEqual(new Set(['CARPET.png 0']));
});

test('a room keeps its floor in the dark, also for art that is chosen only then', async () => {
  const darken = (played: Played) => {
    for (let x = 10; x < 13; x += 1) {
      for (const y of [5, 6]) played.game.showCell(x, y, symbol(DARK_ROOM));
    }
    played.view.passFrames(30);
  };
  const dimCarpet = new Set(['CARPET.png 0 + rgba(0, 0, 0, 0.5)']);
  const played = await enterRoom();
  showRoom(played, 10, 5);
  darken(played);
  expect(new Set(listFloors(played, 10, 5))).toEqual(dimCarpet);

  const later = await startGame();
  showRoom(later, 10, 5);
  darken(later);
  later.player.changes(CLIENT_OPTIONS);
  await later.view.passTime(500);
  expect(new Set(listFloors(later, 10, 5))).toEqual(dimCarpet);
});

test('the rooms of a level have the same carpets when the hero comes back', async () => {
  const played = await enterRoom();
  const { game, view } = played;
  game.heroArrivesAt(60, 15, new Map(), 1);
  // The one to the right is seen first, and gets its carpet before there is another room.
  for (const left of [30, 10]) showRoom(played, left, 5);
  const seeRooms = () => [10, 30].map((left) => listFloors(played, left, 5));
  const rooms = seeRooms();
  const known = new Map([...game.knownCells].sort(([one], [other]) => one.localeCompare(other)));
  game.heroArrivesAt(60, 15, new Map(), 2);
  game.heroArrivesAt(60, 15, known, 1);
  view.passFrames(30);
  expect(seeRooms()).toEqual(rooms);
});

test('a new level knows nothing of the rooms of the last one', async () => {
  const played = await enterRoom();
  showRoom(played, 10, 5);
  played.game.heroArrivesAt(60, 15);
  showRoom(played, 12, 5);
  expect(new Set(listFloors(played, 12, 5))).toEqual(new Set(['CARPET.png 0']));
});

test('objects are found by the tiles that the game tells of them', async () => {
  const { game, view } = await enterRoom();
  game.tells({ type: 'runtime_object_tile_map', objectTileIndexByObjectId: [-1, ARROW_TILE] } as never);
  game.showCell(12, 5, { ...item(40), tileIndex: ARROW_TILE });
  await view.passTime(500);
  expect(view.thingsAt(12, 5)).toContain('arrow.png 0');
});

test('the first ray is not gone before its picture has arrived', async () => {
  const { game, view } = await enterRoom();
  holdImages();
  game.showCell(12, 5, { glyph: getGlyphKindRange('zap')?.start ?? -1 });
  view.passFrames(3);
  expect(view.cellAt(12, 5)?.picture).toContain('ray.png');
});

test('in first person the hero holds a weapon of the same art', async () => {
  const { game, view, player } = await enterRoom();
  game.tells({ type: 'runtime_object_tile_map', objectTileIndexByObjectId: [-1, ARROW_TILE] } as never);
  game.heroArrivesAt(10, 5);
  player.changes({ fpsMode: true });
  const items = [{ text: 'an arrow (weapon in hand)', tileIndex: ARROW_TILE, isCategory: false }];
  game.tells({ type: 'inventory_update', items: items as RuntimeMenuItem[], window: 4 });
  await view.passTime(2000);
  expect(view.thingsAt(10, 4)).toContain('arrow.png 0');
});

test('a wall before a floor is cut low as soon as that is in sight', async () => {
  const { game, view } = await enterRoom();
  game.showCell(12, 6, symbol(SYMBOL.wall));
  view.passFrames(30);
  expect(view.heightAt(12, 6)).toBeCloseTo(1);
  game.showCell(12, 5, symbol(SYMBOL.floor));
  view.passFrames(3);
  expect(view.heightAt(12, 6)).toBeCloseTo(0.25);
});
