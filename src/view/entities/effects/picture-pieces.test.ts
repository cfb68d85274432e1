/*
 * Breaks painted discs into pieces and puts these back together to see that nothing was moved,
 * altered or used twice. Each disc pixel carries its own coordinates as its colour, so a piece at
 * a wrong place gives itself away. Math.random is replaced by a seeded generator, which makes the
 * cracks repeatable, and is restored after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { PicturePixels } from './picture-cracks';
import { createMonsterBillboardShardDescriptors } from './picture-pieces';

afterEach(() => vi.restoreAllMocks());

/** The same numbers in every run. */
function seedRandom(seed: number): void {
  let state = seed;
  vi.spyOn(Math, 'random').mockImplementation(() => {
    // Math.imul keeps the product to 32 bits, and the mask leaves 31 of them, never negative.
    // Divided by 2 ** 31, the result stays below 1, as with the real Math.random.
    state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
    return state / 0x80000000;
  });
}

/** A disc on nothing; no two pixels of it are equal. */
function paintDisc(width: number, height: number): PicturePixels {
  const data = new Uint8ClampedArray(4 * width * height);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const isInside = Math.hypot((x + 0.5) / width - 0.5, (y + 0.5) / height - 0.5) < 0.45;
      if (isInside) data.set([x, y, 7, 200], 4 * (y * width + x));
    }
  }
  return { data, width, height };
}

type Pieces = ReturnType<typeof createMonsterBillboardShardDescriptors>;

/** Puts the pieces back to where they say that they belong; by place, each drawn pixel. */
function reassemble(pieces: Pieces, width: number, height: number) {
  const pixels = new Map<string, number[][]>();
  for (const { picture, centerU, centerV, widthRatio, heightRatio } of pieces) {
    // The centre less half the size is the box's left edge as a share of the width; rounding
    // removes the error of the fractions and gives the whole pixel again.
    const left = Math.round((centerU - widthRatio / 2) * width);
    const top = Math.round((centerV - heightRatio / 2) * height);
    for (let index = 0; index < picture.data.length / 4; index += 1) {
      const color = [...picture.data.subarray(4 * index, 4 * index + 4)];
      // The box around a piece also holds transparent pixels, which may belong to its neighbours.
      if (color[3] === 0) continue;
      const place = `${left + (index % picture.width)},${top + Math.floor(index / picture.width)}`;
      // Colours are gathered, not overwritten, so that two pieces claiming one pixel show up.
      pixels.set(place, [...(pixels.get(place) ?? []), color]);
    }
  }
  return pixels;
}

test.each([
  [32, 32, undefined],
  [45, 64, 3],
  // So many cracks that some pieces are dropped.
  [128, 128, 40],
])('a picture of %i by %i pixels falls into parts of itself', (width, height, pathCount) => {
  const disc = paintDisc(width, height);
  for (let seed = 1; seed <= 10; seed += 1) {
    seedRandom(seed);
    const pieces = createMonsterBillboardShardDescriptors(disc, { pathCount });
    expect(pieces.length).toBeGreaterThan(1);
    expect(pieces.length).toBeLessThanOrEqual(18);
    const areas = pieces.map(({ areaRatio }) => areaRatio);
    expect(Math.min(...areas)).toBeGreaterThanOrEqual(0.0014);
    const pixels = [...reassemble(pieces, width, height)];
    // The pixel at 10,12 must read "10,12,7,200". One covered twice would read as two colours with
    // a bar between them and fail too.
    const wrong = pixels.filter(([place, colors]) => colors.join('|') !== `${place},7,200`);
    expect(wrong).toEqual([]);
  }
});

test('blood colours the edges of the pieces and nothing beside them', () => {
  const disc = paintDisc(64, 64);
  seedRandom(5);
  const clean = reassemble(createMonsterBillboardShardDescriptors(disc), 64, 64);
  // The same seed again gives the same cracks, so both runs can be compared pixel by pixel.
  seedRandom(5);
  const bloody = reassemble(createMonsterBillboardShardDescriptors(disc, { hasBloodBorders: true }), 64, 64);
  // Joining flattens the nested list, so this holds only for a pixel with a single colour, and
  // that with the disc's own alpha.
  const isRed = (colors: number[][]) => colors.join() === '255,30,30,200';
  const redShare = [...bloody.values()].filter(isRed).length / bloody.size;
  expect([...bloody.keys()].sort()).toEqual([...clean.keys()].sort());
  expect(redShare).toBeGreaterThan(0.05);
  expect(redShare).toBeLessThan(0.5);
  for (const [place, colors] of bloody) if (!isRed(colors)) expect(colors).toEqual(clean.get(place));
});

test('a small picture is not all cracks', () => {
  seedRandom(3);
  // At 16 pixels the picture is doubled to 32 before it is split; areas are shares of the whole,
  // so the enlargement doesn't change what they mean.
  const areas = createMonsterBillboardShardDescriptors(paintDisc(16, 16)).map(({ areaRatio }) => areaRatio);
  // The disc covers 0.64 of its picture.
  expect(areas.reduce((sum, area) => sum + area, 0)).toBeGreaterThan(0.35);
});

test('an empty picture has no pieces', () => {
  const data = new Uint8ClampedArray(4 * 32 * 32);
  // With no cell drawn there is no place for cracks to start and no region to cut.
  expect(createMonsterBillboardShardDescriptors({ data, width: 32, height: 32 })).toEqual([]);
});
