/*
 * Checks that slanted wall, floor and door art is stretched to a full square, and how prebaked
 * pictures are keyed. Each source pixel holds its own coordinates as colour, so a pixel of the
 * result tells where it was taken from. Source alpha is 200, which sets copied pixels apart from
 * those made solid afterwards at 255.
 */
import { expect, test } from 'vitest';
import {
  buildVultureProjectionProfileSignature,
  resolveVulturePrebakedProjectionLookupKey,
  type SquareProjection,
} from './projection-profile';
import { reprojectVultureWallTexture } from './reprojection';

const SIZE = 112;

/** Red and green tell the place of each pixel. */
function paintPlaces(isDrawn = (_x: number, _y: number) => true): Uint8ClampedArray {
  // Pixels that isDrawn refuses keep the array's zeros and are transparent. Coordinates end at
  // 111, so they fit in a byte unclamped.
  const pixels = new Uint8ClampedArray(4 * SIZE * SIZE);
  for (let y = 0; y < SIZE; y += 1) {
    for (let x = 0; x < SIZE; x += 1) if (isDrawn(x, y)) pixels.set([x, y, 0, 200], 4 * (y * SIZE + x));
  }
  return pixels;
}

const readPixel = (pixels: Uint8ClampedArray, x: number, y: number) => [
  ...pixels.slice(4 * (y * SIZE + x), 4 * (y * SIZE + x) + 4),
];

const LAST = SIZE - 1;
// The pairs are source x and y. The east wall's top left corner lies at 0.2165 and 0.2268 of the
// picture: times 111 that is 24.03 and 25.17, rounded to 24 and 25.
test.each<[string, SquareProjection, topLeft: [number, number], bottomLeft: [number, number]]>([
  ['a wall that looks east', { family: 'ew', face: 'east' }, [24, 25], [24, 111]],
  ['a wall that looks south', { family: 'sn', face: 'south' }, [24, 0], [25, 86]],
  ['a floor, whose north-west corner is at the top', { family: 'floor' }, [56, 34], [0, 55]],
  ['the front of a door, upright', { family: 'door_closed_ew', side: 'front' }, [28, 18], [27, 110]],
  ['its other side', { family: 'door_closed_ew', side: 'back' }, [28, 18], [27, 110]],
  ['the front of a door across, upside down', { family: 'door_open_sn', side: 'front' }, [78, 111], [78, 29]],
  ['its other side, upright', { family: 'door_open_sn', side: 'back' }, [12, 6], [11, 84]],
])('%s is stretched to a square', (_name, projection, topLeft, bottomLeft) => {
  const square = reprojectVultureWallTexture(paintPlaces(), SIZE, projection);
  expect(readPixel(square, 0, 0).slice(0, 2)).toEqual(topLeft);
  expect(readPixel(square, 0, LAST).slice(0, 2)).toEqual(bottomLeft);
});

test('one looks through the holes of a wall from behind only', () => {
  const source = paintPlaces((x) => x > 50 && x < 60);
  const project = (face: 'east' | 'west') =>
    reprojectVultureWallTexture(source, SIZE, { family: 'ew', face });
  expect(readPixel(project('west'), 0, 50)).toEqual([0, 0, 0, 0]);
  // The left edge is read from source column 24, outside the painted strip, so this alpha can come
  // only from the solid pass.
  expect(readPixel(project('east'), 0, 50)[3]).toBe(255);
  // South walls are made solid too, but a picture without one drawn pixel has no colour to spread.
  const empty = reprojectVultureWallTexture(
    paintPlaces(() => false),
    SIZE,
    { family: 'sn', face: 'south' },
  );
  expect(empty.every((value) => value === 0)).toBe(true);
});

test('prebaked pictures are known by what they show and by the profile of their making', () => {
  const signature = buildVultureProjectionProfileSignature();
  // The length guards the text beyond the start that the pattern spells out.
  expect(signature).toHaveLength(1188);
  expect(signature).toMatch(
    /^\{"ew":\{"topLeft":\{"x":0\.2165,"y":0\.2268\},"topRight":\{"x":0\.7835,"y":0\}/,
  );
  const wall = { category: 'wall', name: 'WALL_STUCCO_F_S', projection: 'sprite' } as const;
  const door = { category: 'misc', name: 'HDOOR_WOOD_OPEN', projection: 'sprite' } as const;
  expect([
    resolveVulturePrebakedProjectionLookupKey(wall, { family: 'sn', face: 'south' }),
    resolveVulturePrebakedProjectionLookupKey(wall, { family: 'floor' }),
    resolveVulturePrebakedProjectionLookupKey(door, { family: 'door_open_sn', side: 'back' }),
  ]).toEqual([
    'wall.WALL_STUCCO_F_S|family:sn|face:south',
    'wall.WALL_STUCCO_F_S|family:floor|face:none',
    'misc.HDOOR_WOOD_OPEN|family:door_open_sn|doorSide:back',
  ]);
});
