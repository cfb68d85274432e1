/*
 * Checks which tiles TileAtlasArt chooses for floors, blocks and doors, mostly by reading the keys
 * of its pictures. A key names the tile, what lies under it and how its background is removed, so
 * nothing has to be painted and the tileset can do without an image. The glyph catalogue is shared
 * by all tests here, so those that look up symbols load the version they need first.
 */
import { afterAll, expect, test } from 'vitest';
import {
  getGlyphCatalogEntry,
  getGlyphForCmapIndex,
  setActiveGlyphCatalog,
} from '../../glyphs/glyph-registry';
import type { LoadedTileset } from '../../tilesets/loaded-tileset';
import { getTileKey } from '../map/tile-key';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import { TileAtlasArt, type TilePicture } from './tile-atlas-art';
import { resolveWallSideTileIndex } from './wall-pieces';

// The last version tested above would otherwise stay active.
afterAll(() => setActiveGlyphCatalog('3.6.7'));

test.each(['3.6.7', '5.0', 'slashem'])(
  'in %s the sides of all wall pieces show the piece that runs across the screen',
  async (version) => {
    await setActiveGlyphCatalog(version);
    const tileOf = (symbol: number) =>
      getGlyphCatalogEntry(getGlyphForCmapIndex(symbol) ?? -1)?.tileIndex ?? -1;
    const sideOf = (symbol: number, tileIndex = tileOf(symbol)) =>
      resolveWallSideTileIndex(getGlyphForCmapIndex(symbol) ?? -1, tileIndex);
    // Symbols 1 to 11 are the wall pieces, and 2 is the one that runs across the screen. Each has
    // to lead to its tile.
    for (let piece = 1; piece <= 11; piece += 1) expect(sideOf(piece)).toBe(tileOf(2));
    // The mines and other branches have wall tiles of their own, further back in the atlas.
    expect(sideOf(5, 2000)).toBe(1997);
    // A door is no wall piece, so it keeps its own tile on its sides.
    const closedDoor = 15;
    expect(sideOf(closedDoor)).toBe(tileOf(closedDoor));
  },
);

/**
 * Holds just the fields that go into a key or a size. Calling paint on one of these pictures would
 * fail.
 */
const TILESET = { assetUrl: 'one.png', atlas: { tileSize: 32 }, backgroundTile: null } as LoadedTileset;
const OPTIONS = { tilesetBackgroundRemovalMode: 'tile', tilesetSolidChromaKeyColorHex: '#466d6c' } as const;

// Pictures with the same key count as the same, so a key that leaves out something visible would
// show the wrong picture.
test('a picture has a key of its own for all that it is made from', () => {
  const background = (tileIndex: number) =>
    ({ backgroundTile: { tileIndex } }) as unknown as Partial<LoadedTileset>;
  const keyOf = (picture: TilePicture, tileset: Partial<LoadedTileset> = {}, options: object = {}) =>
    new TileAtlasArt({ ...TILESET, ...tileset }, { ...OPTIONS, ...options }).pictureTile(picture).key;
  const cutOut = { tileIndex: 5, isCutOut: true };
  const onBackground = { tileIndex: 5, useBackgroundReferenceTile: true };
  const keys = [
    keyOf({ tileIndex: 5 }),
    keyOf({ tileIndex: 6 }),
    keyOf({ tileIndex: 5 }, { assetUrl: 'other.png' }),
    keyOf({ tileIndex: 5, darkenFactor: 0.6 }),
    keyOf({ tileIndex: 5, floorUnderlay: { tileIndex: 6 } }),
    keyOf({ tileIndex: 5, floorUnderlay: { tileIndex: 6, isOnFloor: true } }),
    keyOf(cutOut),
    keyOf(cutOut, background(7)),
    keyOf(cutOut, {}, { tilesetBackgroundRemovalMode: 'none' }),
    keyOf(cutOut, {}, { tilesetSolidChromaKeyColorHex: '#000000' }),
    keyOf(onBackground, background(7)),
    keyOf(onBackground, background(8)),
  ];
  // A set drops duplicates, so it is smaller than the list as soon as two keys agree.
  expect(new Set(keys).size).toBe(keys.length);
  // The other way round: a tile that isn't cut out keeps its background, so neither the captured
  // tile nor the removal mode may change its key.
  expect(keyOf({ tileIndex: 5 }, background(7), { tilesetBackgroundRemovalMode: 'none' })).toBe(keys[0]);
});

test('the floor beneath a tile with holes is painted on flat ground, and seen through a block', () => {
  const floorUnderlay = {
    sourceGlyph: 1,
    tileIndex: 6,
    useBackgroundReferenceTile: false,
    materialKind: 'floor',
  };
  // The underlay alone makes this a tile with holes: describeTile cuts out whatever has one.
  const cell = { tileIndex: 5, materialKind: 'wall', drawnDarkenFactor: 1, floorUnderlay } as TileMeshRecord;
  const art = new TileAtlasArt(TILESET, OPTIONS);
  expect(art.pictureFloor(cell).key).toContain('under:6');
  // On a block the underlay is dropped from the picture but the holes stay, so that the real floor
  // behind shows through.
  const { top, south } = art.pictureBlock(cell);
  for (const face of [top, south]) {
    expect(face?.key).toContain('under:none');
    expect(face?.hasHoles).toBe(true);
  }
  // Without an underlay nothing is cut out, and the block is solid.
  expect(art.pictureBlock({ ...cell, floorUnderlay: null }).top.hasHoles).toBeFalsy();
});

test('what has no tile is drawn as a character', () => {
  const art = new TileAtlasArt(TILESET, OPTIONS);
  const cell = { tileIndex: -1, materialKind: 'wall', drawnGlyphChar: '#', drawnDarkenFactor: 1 };
  const record = cell as TileMeshRecord;
  const { top, south } = art.pictureBlock(record);
  // The character art gives a block no side picture, only a top.
  expect([top.isPixelArt, south]).toEqual([false, null]);
  expect(art.pictureFloor(record).key).toBe(top.key);
  // A negative index is still a tile if the cell asks for the captured background.
  expect(art.pictureFloor({ ...record, tileUseBackgroundReferenceTile: true }).isPixelArt).toBe(true);
  // The same record with a real index gets its sides back.
  expect(art.pictureBlock({ ...record, tileIndex: 5 }).south?.isPixelArt).toBe(true);
});

test('over a closed door the wall goes on, as it is beside it', async () => {
  await setActiveGlyphCatalog('3.6.7');
  const [corner, vertical, horizontal, lyingDoor, standingDoor] = [3, 1, 2, 16, 15].map(
    (symbol) => getGlyphForCmapIndex(symbol) ?? -1,
  );
  const block = { isWall: true, drawnDarkenFactor: 1, floorUnderlay: null, materialKind: 'wall' };
  // Puts one piece of wall at x, y and a door at 5, 5, and returns the key of the door's top.
  const seeTop = (tileTextureSourceGlyph: number, x: number, y: number) => {
    // Tile 2003 is the corner in the walls of another branch.
    const wall = { ...block, tileX: x, tileY: y, tileTextureSourceGlyph: corner, tileIndex: 2003 };
    const door = { ...block, tileX: 5, tileY: 5, tileTextureSourceGlyph, tileIndex: 845 };
    const cells = new Map([[getTileKey(x, y), wall as TileMeshRecord]]);
    return new TileAtlasArt(TILESET, OPTIONS).pictureBlock(door as TileMeshRecord, cells).top.key;
  };
  const plainTile = (glyph: number) => `tile:${getGlyphCatalogEntry(glyph)?.tileIndex}|`;
  // The corner is symbol 3 and has tile 2003, so the horizontal piece, symbol 2, is tile 2002 in
  // the same branch.
  expect(seeTop(lyingDoor, 4, 5)).toContain('tile:2002|');
  // The vertical piece is symbol 1, two before the corner: 2001.
  expect(seeTop(standingDoor, 5, 6)).toContain('tile:2001|');
  // This wall is next to the door, but not in the line in which the door lies, so the plain piece
  // is taken.
  expect(seeTop(lyingDoor, 5, 6), 'no wall beside it').toContain(plainTile(horizontal));
  expect(seeTop(standingDoor, 9, 9)).toContain(plainTile(vertical));
});

test('an open door lies in its floor from above, and stands beside who walks through it', async () => {
  await setActiveGlyphCatalog('3.6.7');
  const [openDoor, closedDoor] = [13, 15].map((symbol) => getGlyphForCmapIndex(symbol) ?? -1);
  const tileOf = (glyph: number) => getGlyphCatalogEntry(glyph)?.tileIndex ?? -1;
  const cell = { tileIndex: tileOf(openDoor), doorGlyph: openDoor, isWall: false, drawnDarkenFactor: 1 };
  const record = { ...cell, materialKind: 'door', floorUnderlay: null } as TileMeshRecord;
  // The third argument, first person, is left out and defaults to false.
  const fromAbove = new TileAtlasArt(TILESET, OPTIONS);
  expect(fromAbove.pictureDoor(record)).toBeNull();
  expect(fromAbove.pictureFloor(record).key).toContain(`tile:${tileOf(openDoor)}`);
  const inFirstPerson = new TileAtlasArt(TILESET, OPTIONS, true);
  // The leaf shows the tile of the closed door, since that of the open one is drawn as part of a
  // floor.
  expect(inFirstPerson.pictureDoor(record)?.map(({ picture }) => picture.key)).toEqual([
    expect.stringContaining(`tile:${tileOf(closedDoor)}`),
  ]);
  // With the leaf standing upright, the floor beneath is that of a room; otherwise the door would
  // be seen twice.
  expect(inFirstPerson.pictureFloor(record).key).not.toContain(`tile:${tileOf(openDoor)}`);
  const closed = { ...record, doorGlyph: closedDoor, isWall: true };
  // A closed door is a wall, and is pictured as a block instead.
  expect(inFirstPerson.pictureDoor(closed)).toBeNull();
});
