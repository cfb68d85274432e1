import { VULTURE_PROJECTION_PROFILE } from '../../src/view/art/vulture/projection-profile';
import type { Painting } from './painting/light';

type Corner = readonly [x: number, y: number];

export type Family = Exclude<keyof typeof VULTURE_PROJECTION_PROFILE, 'rotation' | 'doorRotation'>;

/** The size of a cell in the pictures. */
export const CELL = 112;

const FLOOR_HEIGHT = 42;

/** A picture's colour may run this far beyond its face, as a share of that, so that no gap shows beside it. */
const BLEED = 0.025;

/** Inverse bilinear interpolation: finds the place within a face that a point of the picture shows, both as shares. */
function placeOnFace(family: Family, x: number, y: number): Corner {
  const { topLeft, topRight, bottomRight, bottomLeft } = VULTURE_PROJECTION_PROFILE[family];
  let [u, v] = [0.5, 0.5];
  // Newton's method. The sides are nearly parallel, so few steps are enough.
  for (let round = 0; round < 4; round++) {
    const alongX = (1 - v) * (topRight.x - topLeft.x) + v * (bottomRight.x - bottomLeft.x);
    const alongY = (1 - v) * (topRight.y - topLeft.y) + v * (bottomRight.y - bottomLeft.y);
    const downX = (1 - u) * (bottomLeft.x - topLeft.x) + u * (bottomRight.x - topRight.x);
    const downY = (1 - u) * (bottomLeft.y - topLeft.y) + u * (bottomRight.y - topRight.y);
    const missingX = x - (topLeft.x * (1 - v) + bottomLeft.x * v + u * alongX);
    const missingY = y - (topLeft.y * (1 - v) + bottomLeft.y * v + u * alongY);
    const area = alongX * downY - alongY * downX;
    u += (missingX * downY - missingY * downX) / area;
    v += (missingY * alongX - missingX * alongY) / area;
  }
  return [u, v];
}

/** For every pixel of a leaning picture the pixel of the upright one that it shows, or -1. */
function traceFace(family: Family): Int32Array {
  const isFloor = family === 'floor';
  const height = isFloor ? FLOOR_HEIGHT : CELL;
  /** The client centres a low picture in a square. */
  const above = (CELL - height) / 2;
  const last = CELL - 1;
  const sources = new Int32Array(CELL * height).fill(-1);
  for (let i = 0; i < sources.length; i++) {
    const [u, v] = placeOnFace(family, (i % CELL) / last, (Math.floor(i / CELL) + above) / last);
    if (u < -BLEED || v < -BLEED || u > 1 + BLEED || v > 1 + BLEED) continue;
    // A floor lies a quarter turn round from how the map sees it.
    const [across, down] = isFloor ? [v, 1 - u] : [u, v];
    const column = Math.max(0, Math.min(last, Math.round(across * last)));
    sources[i] = Math.max(0, Math.min(last, Math.round(down * last))) * CELL + column;
  }
  return sources;
}

const TRACED = new Map<Family, Int32Array>();

/** Leans the upright picture of a cell's face, or lays it down, as isometric art shows it. */
export function leanPicture(face: Painting, family: Family): Painting {
  const sources = TRACED.get(family) ?? traceFace(family);
  TRACED.set(family, sources);
  const pixels = new Uint8ClampedArray(sources.length * 4);
  for (let i = 0; i < sources.length; i++) {
    if (sources[i] < 0) continue;
    for (let channel = 0; channel < 4; channel++) {
      pixels[i * 4 + channel] = face.pixels[sources[i] * 4 + channel];
    }
  }
  return { width: CELL, height: sources.length / CELL, pixels };
}

export function turnUpsideDown({ width, height, pixels }: Painting): Painting {
  const turned = new Uint8ClampedArray(pixels.length);
  for (let i = 0; i < width * height; i++) {
    turned.set(pixels.subarray(i * 4, i * 4 + 4), (width * height - 1 - i) * 4);
  }
  return { width, height, pixels: turned };
}

/** One cell out of a picture of many. */
export function cutOut({ width, pixels }: Painting, column: number, row: number): Painting {
  const cell = new Uint8ClampedArray(CELL * CELL * 4);
  for (let y = 0; y < CELL; y++) {
    const from = ((row * CELL + y) * width + column * CELL) * 4;
    cell.set(pixels.subarray(from, from + CELL * 4), y * CELL * 4);
  }
  return { width: CELL, height: CELL, pixels: cell };
}
