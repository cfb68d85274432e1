/*
 * Checks how cell updates wait, are spread over frames and reach the tile renderer, on a map built
 * by a fixture. A test puts updates in with enqueue, which draws nothing yet, and runFrame then
 * flushes one frame and returns the cells that were passed to updateTile. Cells that the queue
 * skips because they look as before are therefore missing from that list. The clock is held at 0,
 * so a frame ends at the limit on cells unless a test moves the clock itself.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DIRECTIONS } from '../../config/directions';
import { getGlyphKindRange } from '../../glyphs/glyph-registry';
import { FixtureMap, monster, SYMBOL, symbol } from './map-fixture';
import type { TileUpdate } from './terrain-memory';
import { buildTileStateSignatureFromPayload } from './tile-state-signature';

beforeEach(() => {
  vi.spyOn(performance, 'now').mockReturnValue(0);
});

afterEach(() => vi.restoreAllMocks());

/** The cells that a frame draws; "..." when it leaves some to the next. */
function runFrame(map: FixtureMap): string[] {
  // Spied on anew for each frame and still calling through, so the cells are really drawn and
  // those of earlier frames aren't counted.
  const updateTile = vi.spyOn(map.tileRenderer, 'updateTile');
  const isUnfinished = map.tileUpdateQueue.flushPendingTileUpdates();
  const drawn = updateTile.mock.calls.map(([{ x, y, glyph }]) => `${x},${y}:${glyph}`);
  updateTile.mockRestore();
  return isUnfinished ? [...drawn, '...'] : drawn;
}

function enqueue(map: FixtureMap, ...tiles: TileUpdate[]): void {
  for (const tile of tiles) map.tileUpdateQueue.enqueueTileUpdate(tile);
}

it('draws each cell once, as it is last told, in the order in which cells first changed', async () => {
  const map = await FixtureMap.create();
  // Setting a key again in a Map keeps its first place: (1, 1) stays ahead of (2, 1) although
  // glyph 3 has replaced glyph 1.
  enqueue(map, { x: 1, y: 1, glyph: 1 }, { x: 2, y: 1, glyph: 2 }, { x: 1, y: 1, glyph: 3 });
  expect(runFrame(map)).toEqual(['1,1:3', '2,1:2']);
  expect(runFrame(map)).toEqual([]);
});

it('spreads many cells over frames, and gets a few done however slow the machine is', async () => {
  const map = await FixtureMap.create();
  const clock = vi.spyOn(performance, 'now').mockReturnValue(0);
  for (let x = 0; x < 92; x += 1) enqueue(map, { x, y: 1, glyph: 1 });
  // The limit of 72 cells ends the frame and the dots are the extra entry; the cells from x = 72
  // to x = 91 are left.
  expect(runFrame(map)).toHaveLength(72 + 1);
  // Each reading is now 6 ms after the one before, over the budget of 5 ms. The clock is first
  // compared after 16 cells, so exactly those are drawn.
  clock.mockImplementation(() => clock.mock.calls.length * 6);
  // The first cell changes again while later ones still wait: it is drawn after them.
  enqueue(map, { x: 79, y: 1, glyph: 5 });
  expect(runFrame(map)).toHaveLength(16 + 1);
  // A forced flush finishes only the batch being drawn, here x = 88 to 91. The new update of (79,
  // 1) waits for the next batch, so the cell still has glyph 1.
  map.tileUpdateQueue.flushPendingTileUpdatesForPlayerPositionReconcile();
  expect(map.recordAt(79, 1)?.sourceGlyph).toBe(1);
  expect(runFrame(map)).toEqual(['79,1:5']);
});

it('goes on after a cell that can’t be drawn, and tries that one again', async () => {
  const map = await FixtureMap.create();
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  const tiles = [1, 2, 3].map((x) => ({ x, y: 1, glyph: 1 }));
  map.brokenCells.add('2,1');
  enqueue(map, ...tiles);
  expect(runFrame(map)).toHaveLength(3);
  expect(report).toHaveBeenCalledTimes(1);
  map.brokenCells.clear();
  // The failure removed (2, 1) from the state cache, so the same update counts as new there, while
  // the cells beside it look as before and are skipped.
  enqueue(map, ...tiles);
  expect(runFrame(map)).toEqual(['2,1:1']);
});

it('draws a cell that looks as before only when its sprite is missing, and takes away one too many', async () => {
  const map = await FixtureMap.create({ tilesetMode: 'ascii' });
  const tile = { x: 1, y: 1, ...monster() };
  enqueue(map, tile);
  runFrame(map);
  enqueue(map, tile);
  expect(runFrame(map)).toEqual([]);
  expect(map.sprites.has('1,1')).toBe(true);
  // The update is unchanged, but the cell wants a sprite and has none, which is enough to draw it
  // again.
  map.sprites.clear();
  enqueue(map, tile);
  expect(runFrame(map)).toEqual(['1,1:0']);
  // The monster's id is part of the signature, so another id alone makes the cell look different.
  enqueue(map, { ...tile, monsterId: 4 });
  expect(runFrame(map)).toEqual(['1,1:0']);
  map.showSymbol(2, 1, SYMBOL.floor);
  // Plants a sprite on a floor that wants none; the same floor shown once more has to remove it.
  map.sprites.set('2,1', { ...(map.sprites.get('1,1') as NonNullable<unknown>) } as never);
  map.showSymbol(2, 1, SYMBOL.floor);
  expect(map.sprites.has('2,1')).toBe(false);
});

it('keeps who stands where a ray comes by twice', async () => {
  const map = await FixtureMap.create();
  const ray = { x: 1, y: 1, glyph: getGlyphKindRange('zap')?.start ?? -1 };
  enqueue(map, { x: 1, y: 1, ...monster() });
  runFrame(map);
  // The first pass is drawn as a change. The second looks as before and goes through the
  // comparison of sprites, which must not take away whoever stands under the ray.
  for (let pass = 0; pass < 2; pass += 1) {
    enqueue(map, ray);
    runFrame(map);
  }
  expect(map.sprites.has('1,1')).toBe(true);
});

it('lays a dark room under its stairs, whatever the game shows first', async () => {
  const map = await FixtureMap.create();
  const floor = DIRECTIONS.map(({ dx, dy }) => ({ x: 2 + dx, y: 2 + dy, ...symbol(SYMBOL.darkFloor) }));
  // The stairs come first, when no floor around them is known. The dark ground has to reach them
  // through the redraw beside changed ground, once the batch is done.
  enqueue(map, { x: 2, y: 2, ...symbol(SYMBOL.stairsUp) }, ...floor);
  runFrame(map);
  expect(map.recordAt(2, 2)?.materialKind).toBe('dark');
});

it('draws the whole map again from what it knows, with the marks of pets and piles', async () => {
  const map = await FixtureMap.create();
  const pet = { x: 1, y: 1, glyph: 381, char: 'd', color: 15, tileIndex: 12, symidx: null, glyphFlags: 8 };
  enqueue(map, pet, { x: 2, y: 1, glyph: 5 });
  runFrame(map);
  const updateTile = vi.spyOn(map.tileRenderer, 'updateTile');
  map.tileUpdateQueue.refreshTilesFromStateCache();
  map.tileUpdateQueue.refreshTileVisualFromStateCache(1, 1);
  map.tileUpdateQueue.refreshTileVisualFromStateCache(9, 9);
  // The refresh of all gives both cells in the order of the cache, the single refresh gives the
  // pet again, and (9, 9) was never shown and gives nothing. The pet must come back with its whole
  // payload, flags included.
  expect(updateTile.mock.calls.map(([tile]) => tile)).toEqual([pet, expect.objectContaining({ x: 2 }), pet]);
  map.tileUpdateQueue.clearLevel();
  map.tileUpdateQueue.refreshTilesFromStateCache();
  expect(updateTile).toHaveBeenCalledTimes(3);
});

it('writes a cell’s state as one text', () => {
  const tile = { x: 1, y: 1, glyph: 2378, char: '.', color: 7, tileIndex: 869, symidx: 19, glyphFlags: 0 };
  const signature = buildTileStateSignatureFromPayload(tile);
  // The position is left out, and a field that is absent keeps its prefix with nothing after it.
  expect(signature).toBe('2378|.|7|mid:|ti:869|si:19|gf:0|fg:|fc:|fco:|fti:|fsi:');
  const bar = buildTileStateSignatureFromPayload({ ...tile, char: '|', monsterId: 3 });
  // The bar separates the fields, so one that is the character itself is escaped.
  expect(bar).toBe('2378|%7C|7|mid:3|ti:869|si:19|gf:0|fg:|fc:|fco:|fti:|fsi:');
});
