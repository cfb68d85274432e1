import { solidifyOpaqueTileToBorders } from '../../../tilesets/vulture/pixel-passes';
import {
  getProjectionRotation,
  getVultureWallProjectionQuad,
  type SquareProjection,
} from './projection-profile';

// Squares of pixels: red, green, blue and alpha bytes.

/** The art of one face as a square picture, from the art as it was drawn, which is a square of the same size. */
export function reprojectVultureWallTexture(
  source: Uint8ClampedArray,
  size: number,
  projection: SquareProjection,
): Uint8ClampedArray<ArrayBuffer> {
  const { topLeft, topRight, bottomRight, bottomLeft } = getVultureWallProjectionQuad(projection);
  const rotation = getProjectionRotation(projection);
  const last = Math.max(1, size - 1);
  const findPixel = (share: number) => Math.min(last, Math.max(0, Math.round(share * last)));
  const projected = new Uint8ClampedArray(source.length);
  for (let row = 0; row < size; row += 1) {
    for (let column = 0; column < size; column += 1) {
      const [u, v] = rotateVultureWallProjectionUv(column / last, row / last, rotation);
      const blend = (axis: 'x' | 'y') =>
        (1 - v) * ((1 - u) * topLeft[axis] + u * topRight[axis]) +
        v * (u * bottomRight[axis] + (1 - u) * bottomLeft[axis]);
      copyPixel(source, findPixel(blend('y')) * size + findPixel(blend('x')), projected, row * size + column);
    }
  }
  // These look at the eye, and nothing may be seen through them.
  const isSolid = 'face' in projection && (projection.face === 'east' || projection.face === 'south');
  if (isSolid) solidifyOpaqueTileToBorders(projected, size);
  return projected;
}

function rotateVultureWallProjectionUv(u: number, v: number, degrees: number): [u: number, v: number] {
  switch (degrees) {
    case 90:
      return [v, 1 - u];
    case 180:
      return [1 - u, 1 - v];
    case 270:
      return [1 - v, u];
    default:
      return [u, v];
  }
}

function copyPixel(
  source: Uint8ClampedArray,
  sourcePixel: number,
  target: Uint8ClampedArray,
  pixel: number,
): void {
  for (let channel = 0; channel < 4; channel += 1) {
    target[4 * pixel + channel] = source[4 * sourcePixel + channel];
  }
}
