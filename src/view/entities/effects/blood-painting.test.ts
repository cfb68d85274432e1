/*
 * Checks the numbers behind the blood on the ground, with grids alone and no GPU. Blows are
 * painted into a fresh grid, and the tests then read its densities and its sets of bloody and
 * changed cells. The last two look only at which falling pieces leave a stain and at how finely a
 * cell is drawn.
 */
import { Quaternion, Vector2, Vector3 } from 'three';
import { expect, test } from 'vitest';
import { BloodGrid, MAX_BLOOD_DENSITY } from './blood-grid';
import { resolvePixelsPerCell } from './blood-ground';
import { paintBloodGroundImpact, resolveBloodGroundLowFpsScale } from './blood-impact';
import { describeDirectHit, describeShardLanding } from './blood-presets';
import { packBlood, unpackBlood } from './blood-snapshot';
import { STRIP_HEIGHT } from './blood-squares';

const sum = ({ density }: BloodGrid) => density.reduce((total, value) => total + value, 0);

test('blood never grows thicker than it can, and a full spot is not drawn again', () => {
  const grid = new BloodGrid(16);
  for (let blow = 0; blow < 400; blow += 1)
    paintBloodGroundImpact(grid, describeDirectHit(5, 5, 24, 'defeat', 0));
  // World y is the negative of the map's row, and pixels are stored row by row, so the index is
  // row times width plus column.
  const middle = grid.density[Math.round(grid.findPixelY(-5)) * grid.width + Math.round(grid.findPixelX(5))];
  expect(middle).toBe(MAX_BLOOD_DENSITY);
  expect(grid.density.every((density) => density <= MAX_BLOOD_DENSITY)).toBe(true);
  // Forgets the earlier blows, so that the set shows what the last one alone has changed.
  grid.changedCells.clear();
  paintBloodGroundImpact(grid, describeDirectHit(5, 5, 1, 'hit', 0));
  expect(grid.changedCells.size).toBe(0);
});

test('what lies off the map is left out', () => {
  const grid = new BloodGrid(16);
  for (const [x, y] of [
    [-9, 5],
    [90, 5],
    [5, -9],
    [5, 30],
  ]) {
    paintBloodGroundImpact(grid, describeDirectHit(x, y, 24, 'defeat', 0));
  }
  // Stains beyond each of the four sides must not wrap round to the opposite edge.
  expect(grid.bloodyCells.size).toBe(0);
  for (const [x, y] of [
    [0, 0],
    [78, 20],
  ])
    paintBloodGroundImpact(grid, describeDirectHit(x, y, 24, 'defeat', 0));
  // In the two corners part of each stain hangs over the edge; the part on the map still has to be
  // painted.
  expect(sum(grid)).toBeGreaterThan(0);
});

test('blood lies north where it fell north, and slow frames leave less of it', () => {
  const [full, faint] = [new BloodGrid(32), new BloodGrid(32)];
  for (let blow = 0; blow < 30; blow += 1) {
    // One description for both grids: its counts are random, and two of them could differ for that
    // reason alone. The angle of a quarter turn points north.
    const impact = describeDirectHit(40, 3, 24, 'hit', Math.PI / 2);
    paintBloodGroundImpact(full, impact);
    paintBloodGroundImpact(faint, impact, resolveBloodGroundLowFpsScale(0.25));
  }
  // Cells are numbered from the southern row up. Column 40 of row 3 is cell 1383, which lies 17
  // rows up, and 20 - 17 gives 3 again.
  const rows = [...full.bloodyCells].map((cell) => 20 - Math.floor(cell / 79));
  expect(Math.max(...rows)).toBe(3);
  expect(Math.min(...rows)).toBeLessThan(3);
  expect(sum(faint)).toBeLessThan(0.4 * sum(full));
});

test('a packed level is small, and comes back pixel for pixel under what was spilt since', () => {
  const grid = new BloodGrid(32);
  for (const x of [3, 30, 78]) paintBloodGroundImpact(grid, describeDirectHit(x, 7, 12, 'defeat', 1));
  const packed = packBlood(grid);
  expect(packed.packedDensity.byteLength).toBeLessThan(0.02 * grid.density.byteLength);
  const restored = new BloodGrid(32);
  unpackBlood(packed, restored);
  expect(restored.density.every((density, pixel) => density === grid.density[pixel])).toBe(true);
  // A restored level has to be drawn anew, so each cell with blood must be marked as changed.
  expect(restored.changedCells).toEqual(grid.bloodyCells);

  paintBloodGroundImpact(restored, describeDirectHit(50, 7, 12, 'defeat', 1));
  const later = sum(restored);
  unpackBlood(packed, restored);
  // Unpacking over blood that is already there adds nothing, or old stains would grow thicker.
  expect(sum(restored)).toBe(later);
});

test.each([8, 64])('all blood lies in the strips that are drawn, at %i pixels a cell', (pixelsPerCell) => {
  const grid = new BloodGrid(pixelsPerCell);
  paintBloodGroundImpact(grid, describeDirectHit(0, 0, 24, 'defeat', 0));
  for (let x = 3; x < 70; x += 6) paintBloodGroundImpact(grid, describeDirectHit(x, 7, 24, 'defeat', x));
  const strips = [...grid.bloodyCells].flatMap((cell) => grid.squares.takeStrips(cell));
  // A copy from which all that the strips cover is wiped. What remains would be blood that nobody
  // sees.
  const undrawn = grid.density.slice();
  // A pixel belongs to a strip if its middle lies inside. At 8 pixels a cell, 0.55 gives pixel 4,
  // whose middle is at 0.5625, and 0.57 gives pixel 5.
  const toPixel = (place: number) => Math.ceil(place * pixelsPerCell - 0.5);
  for (const { left, bottom, length } of strips) {
    for (let row = toPixel(bottom); row < toPixel(bottom + STRIP_HEIGHT); row += 1) {
      undrawn.fill(0, row * grid.width + toPixel(left), row * grid.width + toPixel(left + length));
    }
  }
  expect(undrawn.every((density) => density === 0)).toBe(true);
  const area = strips.reduce((whole, { length }) => whole + length * STRIP_HEIGHT, 0);
  expect(area, 'the rest is left out').toBeLessThan(0.8 * grid.bloodyCells.size);
});

test('a piece stains the ground only where it falls hard', () => {
  const pose = { position: new Vector3(1, -1, 0), quaternion: new Quaternion() };
  const shard = { pose, velocity: new Vector3(), baseScale: new Vector2(0.2, 0.2) };
  // The velocity is zero throughout, so the speed given apart and the count of earlier landings
  // alone decide.
  const isStain = (speed: number, groundImpactCount: number) =>
    describeShardLanding({ ...shard, groundImpactCount }, speed) !== null;
  expect([isStain(0.34, 0), isStain(0.35, 0), isStain(0.94, 1), isStain(0.95, 1)]).toEqual([
    false,
    true,
    false,
    true,
  ]);
});

test.each([
  ['high', 16384, 128],
  ['high', 10111, 64],
  ['medium', 4096, 32],
  ['veryLow', 1000, 8],
] as const)('at the detail %s on a GPU for %i pixels, a cell has %i', (detail, maxTextureSize, pixels) => {
  // The map is 79 cells wide, so 128 pixels a cell need 10112 in a row. A limit of 10111 is one
  // too few and halves the detail.
  expect(resolvePixelsPerCell(detail, maxTextureSize)).toBe(pixels);
});
