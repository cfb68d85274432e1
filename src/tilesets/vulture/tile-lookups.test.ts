/*
 * Asks the lookups for pictures and compares their names with the expected ones, for the builds
 * 3.6.7, 5.0 and SLASH'EM. `createLookups` wraps one `VultureTileLookups` in short helpers that
 * fill in the rest of a request and return a name as text. The active glyph catalog is shared by
 * all the tests, so one for another build switches it first and awaits that before it creates its
 * lookups, and `afterEach` puts 3.6.7 back.
 */
import { afterEach, describe, expect, test } from 'vitest';
import type { GlyphKind } from '../../glyphs/glyph-catalog';
import { getGlyphCatalogEntry, getGlyphKindRange, setActiveGlyphCatalog } from '../../glyphs/glyph-registry';
import { selectRoomStyle } from './room-decor';
import { VultureTileLookups, type VultureTileRequest, type VultureWallFaceRequest } from './tile-lookups';
import type { WallFace } from './tile-names';

/**
 * Where the symbols and the objects start among the glyphs of 3.6.7; the tests of other builds ask
 * the catalog for their ranges instead.
 */
const CMAP_START = 2359;
const OBJECT_START = 1906;

const CELL: VultureTileRequest = {
  glyph: -1,
  tileIndex: null,
  tileX: null,
  tileY: null,
  materialKind: null,
  forBillboard: false,
};

function createLookups(runtimeVersion = '3.6.7') {
  const lookups = new VultureTileLookups(runtimeVersion);
  const nameTile = (request: Partial<VultureTileRequest>) => {
    const lookup = lookups.resolveLookupForTile({ ...CELL, ...request });
    return lookup && `${lookup.category}.${lookup.name}`;
  };
  return {
    lookups,
    nameTile,
    nameSymbol: (cmapIndex: number, tileX: number | null = null, tileY: number | null = null) =>
      nameTile({ glyph: CMAP_START + cmapIndex, tileX, tileY }),
    nameSprite: (glyph: number, tileIndex: number | null = null) =>
      nameTile({ glyph, tileIndex, forBillboard: true }),
    nameWallFace: (request: Partial<VultureWallFaceRequest>) =>
      lookups.resolveWallFaceLookup({
        face: 'east',
        wallX: 0,
        wallY: 0,
        floorRoom: null,
        floorTileIndex: null,
        floorGlyph: -1,
        floorMaterialKind: null,
        wallMaterialKind: 'wall',
        halfHeight: false,
        ...request,
      })?.name ?? null,
  };
}

/** One that is too small for a carpet, with its walls of that style. */
function findRoom(style: number) {
  const rooms = [2, 4, 6, 8, 10, 12, 14, 16, 18, 20].map((left) => ({
    left,
    top: 3,
    right: left + 1,
    bottom: 4,
  }));
  // A null would quietly turn a request into one for a cave, so the places above have to include
  // one for each style that a test asks for.
  return rooms.find((room) => selectRoomStyle(room) === style) ?? null;
}

/** A glyph of the build in use, by its place within its kind. */
function getGlyph(kind: GlyphKind, number = 0): number {
  return (getGlyphKindRange(kind)?.start ?? Number.NaN) + number;
}

// The result is returned so that the runner waits for the switch before the next test.
afterEach(() => setActiveGlyphCatalog('3.6.7'));

describe('3.6.7', () => {
  test('the ground is painted by its symbol, and floors go on from cell to cell', () => {
    const { nameSymbol, nameTile } = createLookups();
    expect([nameSymbol(19, 12, 7), nameSymbol(20, 12, 7)]).toEqual(
      Array(2).fill('floor.FLOOR_COBBLESTONE_0_1'),
    );
    // The cell need not lie in the room: the room gives only the style, and the cell's own place
    // gives the column and row.
    const inRoom = { tileX: 24, tileY: 8, room: findRoom(0) };
    expect(nameTile({ ...inRoom, glyph: CMAP_START + 19 })).toBe('floor.FLOOR_CERAMIC_0_2');
    expect(nameTile({ ...inRoom, glyph: CMAP_START + 20 }), 'in the dark').toBe('floor.FLOOR_CERAMIC_0_2');
    expect(nameTile({ ...inRoom, glyph: CMAP_START + 21 }), 'no floor').toBe('floor.FLOOR_ROUGH_0_2');
    // Column 5 leaves 2 in a pattern three wide, and row 7 leaves 1.
    expect([nameSymbol(21, 5, 7), nameSymbol(12, 5, 7)]).toEqual(Array(2).fill('floor.FLOOR_ROUGH_2_1'));
    expect(nameSymbol(32)).toBe('floor.FLOOR_WATER_1_1');
    // Pieces 1 and 10 are among `VERTICAL_WALL_PIECES` and show their east side; piece 0 is the
    // dark one.
    expect([0, 1, 2, 10].map((piece) => nameSymbol(piece))).toEqual([
      'wall.WALL_DARK_F_S',
      'wall.WALL_ROUGH_F_E',
      'wall.WALL_ROUGH_F_S',
      'wall.WALL_ROUGH_F_E',
    ]);
    expect([15, 60, 64].map((symbol) => nameSymbol(symbol))).toEqual([
      'misc.VDOOR_WOOD_CLOSED',
      'misc.STATUE_TRAP',
      'misc.MAGIC_TRAP',
    ]);
    // A beam's symbol has no picture.
    expect(nameSymbol(65)).toBe('floor.FLOOR_COBBLESTONE_1_1');
    // An unknown place counts as 1, but the dark floor is a pattern of a single cell, where 1 % 1
    // is 0.
    expect(nameTile({ glyph: CMAP_START + 65, materialKind: 'dark' })).toBe('floor.FLOOR_DARK_0_0');
    // The tile goes before the glyph.
    expect(nameTile({ glyph: 0, tileIndex: 850 + 34 })).toBe('floor.FLOOR_LAVA_1_1');
  });

  test('what stands on a cell is painted by its name', () => {
    const { nameSprite, nameTile } = createLookups();
    expect([0, 381, 763, 1525].map((glyph) => nameSprite(glyph, 0))).toEqual(
      Array(4).fill('monster.PM_GIANT_ANT'),
    );
    expect(nameSprite(5595)).toBe('statue.PM_GIANT_ANT');
    expect(nameSprite(5589)).toBe('misc.WARNLEV_1');
    // Ray 31 is 7 * 4 + 3: the fourth direction of the eighth ray.
    expect([0, 6, 31].map((ray) => nameSprite(getGlyph('zap', ray)))).toEqual([
      'misc.ZAP_MAGIC_MISSILE_VERTICAL',
      'misc.ZAP_FIRE_SLANT_LEFT',
      'misc.ZAP_ACID_SLANT_RIGHT',
    ]);
    expect([10, 62].map((piece) => nameSprite(getGlyph('explode', piece)))).toEqual([
      'explosion.NOXIOUS_2',
      'explosion.FROSTY_9',
    ]);
    expect(nameSprite(762)).toBe('misc.UNSEEN_MONSTER');
    expect([nameSprite(-1), nameSprite(99_999)]).toEqual([null, null]);

    // Without a tile this glyph gets only the strange object; tile 395 settles the name, with or
    // without a glyph. Asked for the cell itself, an object gives the default floor instead of its
    // picture.
    const arrow = OBJECT_START + 1;
    expect(nameSprite(arrow)).toBe('object.STRANGE_OBJECT');
    expect(nameSprite(arrow, 395)).toBe('object.ARROW');
    expect(nameSprite(-1, 395)).toBe('object.ARROW');
    expect(nameTile({ glyph: arrow, tileIndex: 395 })).toBe('floor.FLOOR_COBBLESTONE_1_1');
  });

  test('an object that the hero has to identify is drawn by its looks', () => {
    const { lookups, nameSprite } = createLookups();
    const [light, wishing] = [383, 387];
    // The tile alone names nothing at first, as NetHack shuffles the looks of its wands for each
    // game. Together with the glyph of object 387 it gives the picture of the looks, which are
    // those of 383.
    const tileOfLight = getGlyphCatalogEntry(OBJECT_START + light)?.tileIndex ?? -1;
    expect(nameSprite(-1, tileOfLight)).toBeNull();
    expect(nameSprite(OBJECT_START + wishing, tileOfLight)).toBe('object.WAN_LIGHT');
    lookups.setRuntimeObjectTileIndexByObjectId(null);
    expect(nameSprite(-1, tileOfLight)).toBeNull();
    // The game's own table.
    const tiles = Array(453).fill(-1);
    tiles[wishing] = tileOfLight;
    tiles[0] = 9999;
    // The same question was answered with null twice above, so the setter also has to drop the
    // remembered answers.
    lookups.setRuntimeObjectTileIndexByObjectId(tiles);
    expect([nameSprite(-1, tileOfLight), nameSprite(-1, 9999)]).toEqual([
      'object.WAN_LIGHT',
      'object.STRANGE_OBJECT',
    ]);
  });

  test('the side of a wall suits the floor that it looks upon', () => {
    const { nameWallFace } = createLookups();
    const floor = CMAP_START + 19;
    const faces: WallFace[] = ['north', 'east', 'south', 'west'];
    // Symbol 21 decides the style without any room, and the face gives only the last letter.
    expect(faces.map((face) => nameWallFace({ face, floorGlyph: CMAP_START + 21 }))).toEqual([
      'WALL_ROUGH_F_N',
      'WALL_ROUGH_F_E',
      'WALL_ROUGH_F_S',
      'WALL_ROUGH_F_W',
    ]);
    const stucco = { floorGlyph: floor, floorRoom: findRoom(0) };
    expect(nameWallFace({ ...stucco, halfHeight: true })).toBe('WALL_STUCCO_H_E');
    expect(nameWallFace({ ...stucco, floorGlyph: CMAP_START + 24 }), 'beside stairs').toBe('WALL_STUCCO_F_E');
    // A dark wall goes before the style of the room.
    expect(nameWallFace({ ...stucco, wallMaterialKind: 'dark_wall' })).toBe('WALL_DARK_F_E');
    expect(nameWallFace({ floorGlyph: floor }), 'in a cave').toBe('WALL_BRICK_F_E');
    // The first side looks upon a piece of wall; the second has no glyph, tile or kind to go by.
    expect([nameWallFace({ floorGlyph: CMAP_START + 2 }), nameWallFace({})]).toEqual([null, null]);
    // No glyph is given, so the kind of the cell has to tell the floor. The place of the wall then
    // picks between the plain wall, the pocket and the banner.
    const brick = { floorRoom: findRoom(1), floorMaterialKind: 'monster_hostile' } as const;
    const walls = [
      [0, 0],
      [1, 1],
      [2, 3],
    ].map(([wallX, wallY]) => nameWallFace({ ...brick, wallX, wallY }));
    expect(walls).toEqual(['WALL_BRICK_F_E', 'WALL_BRICK_POCKET_F_E', 'WALL_BRICK_BANNER_F_E']);
  });
});

describe('5.0', () => {
  /** The category and the first word of the names that a kind of glyph gets. */
  function listArt(kinds: GlyphKind[], forBillboard: boolean): string[] {
    const { nameTile } = createLookups('5.0');
    // A kind without a range yields no glyphs, and a glyph without a picture becomes `none`, so
    // gaps show in the list.
    const glyphs = kinds.flatMap((kind) => {
      const { start, endExclusive } = getGlyphKindRange(kind) ?? { start: 0, endExclusive: 0 };
      return Array.from({ length: endExclusive - start }, (_, i) => start + i);
    });
    const names = glyphs.map((glyph) => nameTile({ glyph, forBillboard }));
    return [...new Set(names.map((name) => name?.split(/[._]/).slice(0, 2).join('.') ?? 'none'))].sort();
  }

  test('every glyph has the art of its kind', async () => {
    await setActiveGlyphCatalog('5.0');
    expect(listArt(['mon', 'pet', 'detect', 'ridden'], true)).toEqual(['monster.PM']);
    // One entry for each style of explosion; a number past the last style would add
    // `explosion.undefined` as an eighth.
    expect(listArt(['explode'], true)).toHaveLength(7);
    expect(listArt(['warning'], true)).toEqual(['misc.WARNLEV']);
    expect(listArt(['obj', 'body', 'statue'], true)).not.toContain('none');
    expect(listArt(['cmap', 'unexplored', 'nothing'], false)).not.toContain('none');
  });

  test('the build is told by its own tiles, or by those of its glyphs', async () => {
    await setActiveGlyphCatalog('5.0');
    const { nameTile, nameSprite, nameWallFace, lookups } = createLookups('5.0');
    const tileOf = (glyph: number) => getGlyphCatalogEntry(glyph)?.tileIndex ?? -1;
    // Several glyphs of this build can share a `symidx`, so this returns a list.
    const findSymbol = (symbol: number) => {
      const { start, endExclusive } = getGlyphKindRange('cmap') ?? { start: 0, endExclusive: 0 };
      const glyphs = Array.from({ length: endExclusive - start }, (_, i) => start + i);
      return glyphs.filter((glyph) => getGlyphCatalogEntry(glyph)?.symidx === symbol);
    };
    // Lava is symbol 40 in this build but 34 in the numbers by which the art is chosen, as the
    // third expectation shows.
    const [lava] = findSymbol(40);
    expect(nameTile({ glyph: lava })).toBe('floor.FLOOR_LAVA_1_1');
    expect(nameTile({ glyph: -1, tileIndex: tileOf(lava) })).toBe('floor.FLOOR_LAVA_1_1');
    expect(lookups.resolveCmapIndexForTileIndex(tileOf(lava))).toBe(34);
    const [corridor] = findSymbol(22);
    expect(nameTile({ glyph: corridor })).toBe('floor.FLOOR_ROUGH_1_1');
    expect(nameWallFace({ floorGlyph: corridor })).toBe('WALL_ROUGH_F_E');
    // The pieces of a wall have a tile for each part of the dungeon.
    const northToSouth = findSymbol(1).map((glyph) => nameTile({ glyph }));
    expect(northToSouth).toEqual(Array(5).fill('wall.WALL_ROUGH_F_E'));

    // The second picture of a monster, and a monster that moved in the order.
    expect(nameSprite(getGlyph('mon', 383))).toBe('monster.PM_GIANT_ANT');
    expect(nameSprite(getGlyph('mon', 382))).toBe('monster.PM_APPRENTICE');
    expect(nameSprite(getGlyph('body'))).toBe('object.CORPSE');
    expect(nameSprite(getGlyph('obj', 18))).toBe('object.ARROW');
    // This table gives the arrow's tile to object 0, yet the answer has to stay the arrow.
    lookups.setRuntimeObjectTileIndexByObjectId([tileOf(getGlyph('obj', 18))]);
    expect(nameSprite(getGlyph('obj', 18))).toBe('object.ARROW');
  });
});

test("SLASH'EM has creatures and objects of its own", async () => {
  await setActiveGlyphCatalog('slashem');
  const { lookups, nameSprite } = createLookups('slashem');
  // Even with tile 7 put on object 0, neither request may borrow a name from NetHack's tables. A
  // warning still gets its picture from the glyph, whatever its tile.
  lookups.setRuntimeObjectTileIndexByObjectId([7]);
  expect([nameSprite(0, 0), nameSprite(-1, 7)]).toEqual([null, null]);
  expect(nameSprite(getGlyph('warning'), 9999)).toBe('misc.WARNLEV_1');
});
