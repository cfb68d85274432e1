/*
 * Sends rays at a small map and checks which cell the player means by them. A ray first finds the
 * block it hits, and findMeantCell then turns that hit into the cell behind, the floor before it
 * or the wall itself. The other tests cover which blocks may stand for another cell, and when thin
 * bars let a ray through. Rows of the map grow downwards while the world's y grows upwards, so row
 * 2 lies at y = -2.
 */
import { Ray, Vector3 } from 'three';
import { expect, test } from 'vitest';
import { setActiveGlyphCatalog } from '../../glyphs/glyph-registry';
import { findCellOnRay } from '../map/cell-on-ray';
import { SYMBOL, symbol } from '../map/map-fixture';
import type { TileKey } from '../map/tile-key';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import { findMeantCell, isPassedByRay, isPlainWall } from './wall-target';

// Has to be done before the glyphs for the cells are looked up.
await setActiveGlyphCatalog('3.6.7');
/** Two rooms with a wall between them, in which there is a closed door and an opening with iron bars. */
const MAP = ['.....', '.....', '##+=#', '.....', '.....'];
const cells = new Map<TileKey, TileMeshRecord>(
  MAP.flatMap((row, y) =>
    [...row].map((character, x): [TileKey, TileMeshRecord] => {
      // Bars keep the material of a wall and differ by their glyph alone, while the door has a
      // wall's glyph and differs by its material. So each exception in isPlainWall is tested by
      // itself.
      const materialKind = character === '+' ? 'door' : 'wall';
      const { glyph: sourceGlyph } = symbol(character === '=' ? SYMBOL.ironBars : SYMBOL.wall);
      const record = { tileX: x, tileY: y, isWall: character !== '.', materialKind, sourceGlyph };
      return [`${x},${y}`, record as TileMeshRecord];
    }),
  ),
);

type Place = [x: number, y: number, z: number];

function createRay(from: Place, to: Place): Ray {
  const origin = new Vector3(...from);
  return new Ray(origin, new Vector3(...to).sub(origin).normalize());
}

// The edge counts from 0.36 off the middle on both axes: x = 0.6 is 0.4 off and looks past the
// wall, x = 1.1 is 0.1 off and means the floor in front.
test.each<[string, from: Place, to: Place, meant: string]>([
  ['the top of a wall, for the floor behind', [1, -6, 4], [1, -1.6, 1], '1,0'],
  ['the top of a wall with nothing behind', [1, -2, 9], [1, -2, 1], '1,2'],
  ['the side towards a room, for the floor before it', [1, -6, 2], [1.1, -2.5, 0.5], '1,3'],
  ['the edge of a wall, for what is behind', [0.6, -6, 2], [0.6, -2.5, 0.9], '1,0'],
])('%s', (_name, from, to, meant) => {
  const ray = createRay(from, to);
  const hit = findCellOnRay(ray, cells);
  expect(hit).toMatchObject({ y: 2 });
  // The fallback only satisfies the type, as the check above fails without a hit.
  const { x, y } = findMeantCell(ray, hit ?? { x: 0, y: 0, distance: 0 }, cells);
  expect(`${x},${y}`).toBe(meant);
});

test('only a wall can stand for something else', () => {
  const row = [0, 1, 2, 3, 4].map((x) => isPlainWall(cells.get(`${x},2`)));
  expect(row).toEqual([true, true, false, false, true]);
});

// A ray is stopped in the plane of the bars or on the floor of their cell. The last one is still
// about 1.3 high at y = -2 and lands beyond the cell, so it passes.
test.each<[string, to: Place, isPassed: boolean]>([
  ['the bars', [3, -2, 0.9], false],
  ['the floor before them', [3, -2.4, 0], false],
  ['what is behind them', [3, -1.6, 0.95], true],
])('one points at %s where bars are thin', (_name, to, isPassed) => {
  const bars = cells.get('3,2') as TileMeshRecord;
  expect(isPassedByRay(createRay([3, -5, 4], to), bars, cells)).toBe(isPassed);
});
