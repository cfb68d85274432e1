import { expect, test } from 'vitest';
import { getGlyphForCmapIndex } from '../../glyphs/glyph-registry';
import type { VultureTileLookup, VultureWallFaceRequest } from '../../tilesets/vulture/vulture-translator';
import { getTileKey } from '../map/tile-key';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import { DOOR_FACES } from '../scene/cell-faces';
import { getProjectionRotation, type SquareProjection } from './vulture/projection-profile';
import type { VultureTileset } from './vulture/vulture-tileset';
import { VultureArt } from './vulture-art';

const RAISED_BRIDGE = 38;

type FaceRequest = Pick<VultureWallFaceRequest, 'face' | 'floorRoom' | 'floorMaterialKind'>;

/**
 * Each floor is a room of its own. Walls are named after the one that they look upon, or are the frame of a door, and
 * pictures after the art and the way it is stretched.
 */
function createArt(isFirstPerson = false): VultureArt {
  const translator = {
    resolveWallFaceLookup: ({ face, floorRoom, floorMaterialKind }: FaceRequest) => {
      const floor = floorMaterialKind === 'door' ? 'WALL_LIGHT' : `${floorRoom?.left},${floorRoom?.top}`;
      return { category: 'wall', name: `${floor}_${face === 'east' ? 'E' : 'S'}` };
    },
    resolveLookupForTile: ({ materialKind, glyph }: { materialKind: string; glyph: number }) => {
      if (glyph === getGlyphForCmapIndex(RAISED_BRIDGE)) return { category: 'misc', name: 'HCDBRIDGE' };
      return materialKind === 'door'
        ? { category: 'misc', name: 'DOOR' }
        : { category: 'wall', name: 'ROCK_S' };
    },
  };
  const pictureFace = ({ name }: VultureTileLookup, { family }: SquareProjection) => ({
    key: `${name} ${family}`,
  });
  const pictureUpright = () => ({ key: 'upright' });
  return new VultureArt(
    { translator, pictureFace, pictureUpright } as unknown as VultureTileset,
    isFirstPerson,
  );
}

const DOOR = 16;

/** "#" is a wall, "." a floor, "_" a corridor, "+" a closed door, "@" one with somebody in it, and " " unknown. */
function readMap(rows: string[]): Map<`${number},${number}`, TileMeshRecord> {
  const looks: Record<string, [symbol: number, materialKind: string]> = {
    '#': [2, 'wall'],
    '.': [19, 'floor'],
    '+': [DOOR, 'door'],
    '@': [19, 'floor'],
    _: [21, 'dark'],
  };
  const cells = rows.flatMap((row, tileY) =>
    [...row].flatMap((character, tileX) => {
      if (character === ' ') return [];
      const [symbol, materialKind] = looks[character];
      const tileTextureSourceGlyph = getGlyphForCmapIndex(symbol);
      const doorGlyph = '+@'.includes(character) ? getGlyphForCmapIndex(DOOR) : null;
      const isWall = '#+'.includes(character);
      const room = { left: tileX, top: tileY, right: tileX, bottom: tileY };
      return [
        { tileX, tileY, room, materialKind, tileTextureSourceGlyph, doorGlyph, isWall } as TileMeshRecord,
      ];
    }),
  );
  return new Map(cells.map((cell) => [getTileKey(cell.tileX, cell.tileY), cell]));
}

const ROOM = readMap(['####', '#..#', '#..#', '#+##']);

function pictureBlock(x: number, y: number, { cells = ROOM, isFirstPerson = false } = {}) {
  const cell = cells.get(getTileKey(x, y)) as TileMeshRecord;
  const { north, east, south, west, bevel, isLow } = createArt(isFirstPerson).pictureBlock(cell, cells);
  return { sides: [north, east, south, west].map((picture) => picture?.key), corner: bevel?.key, isLow };
}

test('each side of a wall belongs to the floor that it looks upon, and the others go with it', () => {
  expect(pictureBlock(1, 0).sides).toEqual(['1,1_S sn', '1,1_E ew', '1,1_S sn', '1,1_E ew']);
  const between = readMap(['.#.']);
  expect(pictureBlock(1, 0, { cells: between, isFirstPerson: true }).sides).toEqual([
    '2,0_S sn',
    '2,0_E ew',
    '2,0_S sn',
    '0,0_E ew',
  ]);
  const low = pictureBlock(1, 0, { cells: between }).sides;
  expect(new Set(low), 'cut low').toEqual(new Set(['ROCK_S sn']));
  const [, , south] = pictureBlock(0, 0).sides;
  expect(south, 'a corner').toBe('1,1_S sn');
  expect(pictureBlock(0, 0, { cells: readMap(['#']) }).sides[0], 'rock').toBe('ROCK_S sn');
  const inside = readMap(['#.']);
  Object.assign(inside.get('0,0') ?? {}, { effectKind: 'swallow' });
  const { sides } = pictureBlock(0, 0, { cells: inside, isFirstPerson: true });
  expect(new Set(sides), 'inside a monster').toEqual(new Set(['ROCK_S sn']));
});

test('a doorway is framed up to the corners of the walls beside it, and no farther', () => {
  const [beside, others] = [pictureBlock(2, 3, { isFirstPerson: true }), pictureBlock(3, 3)];
  expect(beside.sides).toEqual(['2,2_S sn', '2,2_E ew', '2,2_S sn', 'WALL_LIGHT_E ew']);
  expect([beside.corner, others.corner]).toEqual(['WALL_LIGHT_E ew', '2,2_S sn']);
});

test('from above, the walls before a room are low, and all others as high as in first person', () => {
  const findLowWalls = (cells: typeof ROOM, isFirstPerson = false) =>
    [...cells.values()]
      .filter(({ materialKind, tileX, tileY }) => {
        return materialKind === 'wall' && pictureBlock(tileX, tileY, { cells, isFirstPerson }).isLow;
      })
      .map(({ tileX, tileY }) => `${tileX},${tileY}`);
  expect(findLowWalls(ROOM)).toEqual(['3,1', '3,2', '2,3', '3,3']);
  expect(findLowWalls(ROOM, true)).toEqual([]);
  expect(findLowWalls(readMap(['#@##', '#..#'])), 'beside who comes in').toEqual(['3,1']);
  expect(findLowWalls(readMap(['____', '####', '....'])), 'before a corridor').toEqual([]);
  expect(findLowWalls(readMap(['____', '####'])), 'of the corridor itself').toHaveLength(4);
});

test('bars stand in line with the walls beside them', () => {
  const bars = { tileX: 1, tileY: 1, tileTextureSourceGlyph: getGlyphForCmapIndex(17) } as TileMeshRecord;
  const seeFaces = (rows: string[]) =>
    createArt()
      .pictureBars(bars, readMap(rows))
      ?.map(({ shape }) => shape);
  expect(seeFaces(['...', '#.#', '...'])).toEqual([DOOR_FACES.sn.front, DOOR_FACES.sn.back]);
  expect(seeFaces(['.#.', '...', '.#.'])).toEqual([DOOR_FACES.ew.front, DOOR_FACES.ew.back]);
});

test('a raised drawbridge stands in its gate, and is no part of the wall', () => {
  const tileTextureSourceGlyph = getGlyphForCmapIndex(RAISED_BRIDGE);
  const bridge = { tileTextureSourceGlyph, doorGlyph: null, isWall: true } as TileMeshRecord;
  const faces = createArt().pictureDoor(bridge);
  expect(faces?.map(({ shape }) => shape)).toEqual([DOOR_FACES.sn.front, DOOR_FACES.sn.back]);
});

test('a door stands upright on both sides, and a doorway is empty', () => {
  const seeDoor = (symbol: number, isWall: boolean) => {
    const doorGlyph = getGlyphForCmapIndex(symbol);
    return createArt()
      .pictureDoor({ doorGlyph, isWall } as TileMeshRecord)
      ?.map(({ picture }) => picture.key);
  };
  expect(seeDoor(16, true)).toEqual(['DOOR door_closed_sn', 'DOOR door_closed_sn']);
  expect(seeDoor(13, false)).toEqual(['DOOR door_open_ew', 'DOOR door_open_ew']);
  expect(seeDoor(16, false), 'somebody stands in it').toEqual(seeDoor(14, false));
  expect(seeDoor(12, false), 'a doorway').toBeUndefined();
  for (const orientation of ['ew', 'sn'] as const) {
    for (const side of ['front', 'back'] as const) {
      const isUpsideDown = getProjectionRotation({ family: `door_closed_${orientation}`, side }) === 180;
      const [, lowerEdge] = DOOR_FACES[orientation][side].pictureCorners;
      expect(lowerEdge, `${orientation} ${side}`).toBe(isUpsideDown ? 1 : 0);
    }
  }
});
