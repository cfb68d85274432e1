import { Float32BufferAttribute, PlaneGeometry } from 'three';

/** Each side of the plane has so many squares. */
const SQUARES = 16;
/** The picture is smoothed, so that its pixels run into their neighbours. */
const MARGIN = 1 / 256;

/** How bright the corners of the picture are in a lit world, row by row: the grip lies in the shadow of the arm. */
const CORNER_LIGHT = [1, 0.86, 0.86, 0.5];

/** In squares, as the picture takes up much of the screen, and most of it is empty. */
export function createWeaponPlane(size: number): PlaneGeometry {
  const plane = new PlaneGeometry(size, size, SQUARES, SQUARES);
  const colors: number[] = [];
  for (let row = 0; row <= SQUARES; row += 1) {
    for (let column = 0; column <= SQUARES; column += 1) {
      const light = resolveLight(column / SQUARES, row / SQUARES);
      colors.push(light, light, light);
    }
  }
  return plane.setAttribute('color', new Float32BufferAttribute(colors, 3));
}

/** Even on both sides of the line from the lower left to the upper right. */
function resolveLight(right: number, down: number): number {
  const [upperLeft, upperRight, lowerLeft, lowerRight] = CORNER_LIGHT;
  return right + down <= 1
    ? upperLeft + right * (upperRight - upperLeft) + down * (lowerLeft - upperLeft)
    : lowerRight + (1 - right) * (lowerLeft - lowerRight) + (1 - down) * (upperRight - lowerRight);
}

/** Leaves out the squares in which the picture is empty. */
export function fitWeaponPlane(plane: PlaneGeometry, { data, width, height }: ImageData): void {
  const indices: number[] = [];
  const isFilled = (column: number, row: number) => {
    const [left, right] = [column / SQUARES - MARGIN, (column + 1) / SQUARES + MARGIN];
    const [top, bottom] = [row / SQUARES - MARGIN, (row + 1) / SQUARES + MARGIN];
    for (let y = Math.max(0, Math.floor(top * height)); y < Math.min(height, bottom * height); y += 1) {
      for (let x = Math.max(0, Math.floor(left * width)); x < Math.min(width, right * width); x += 1) {
        if (data[4 * (y * width + x) + 3] > 0) return true;
      }
    }
    return false;
  };
  for (let row = 0; row < SQUARES; row += 1) {
    for (let column = 0; column < SQUARES; column += 1) {
      if (!isFilled(column, row)) continue;
      const upperLeft = row * (SQUARES + 1) + column;
      const lowerLeft = upperLeft + SQUARES + 1;
      indices.push(upperLeft, lowerLeft, upperLeft + 1, lowerLeft, lowerLeft + 1, upperLeft + 1);
    }
  }
  // The GPU's buffer may be too short for them.
  plane.dispose();
  plane.setIndex(indices);
}
