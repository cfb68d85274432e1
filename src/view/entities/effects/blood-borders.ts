import { MathUtils } from 'three';
import { findStepsInto, getPixelBox, type PicturePixels, type SplitGrid } from './picture-cracks';

const BLOOD_COLOR = [255, 30, 30];
const BLOOD_CHANCE = 0.4;
/** A speck has another one beside it, towards the crack. */
const BLEED_CHANCE = 0.42;
/** A speck on the largest piece is twice as wide and high. */
const LARGE_SPECK_CHANCE = 0.3;
/** How many specks go side by side into a cell, as far as it has the pixels. */
const SPECKS_ACROSS_CELL = 4;

/** A copy of the picture with blood on the edges of its regions. The first region is the largest. */
export function speckleCracks(
  picture: PicturePixels,
  grid: SplitGrid,
  cracks: Uint8Array,
  regions: number[][],
): PicturePixels {
  const speckled = { data: picture.data.slice(), width: picture.width, height: picture.height };
  for (const region of regions) {
    const largeSpeckChance = region === regions[0] ? LARGE_SPECK_CHANCE : 0;
    for (const cell of region) speckleCell(speckled, grid, cracks, cell, largeSpeckChance);
  }
  return speckled;
}

function speckleCell(
  picture: PicturePixels,
  grid: SplitGrid,
  cracks: Uint8Array,
  cell: number,
  largeSpeckChance: number,
): void {
  const towardSplitSteps = findStepsInto(grid, cracks, cell);
  if (towardSplitSteps.length === 0) return;
  const { left, top, right, bottom } = getPixelBox(picture, grid, cell);
  const size = Math.ceil((right - left) / SPECKS_ACROSS_CELL);
  const paint = (x: number, y: number) =>
    paintSpeck(picture, x, y, Math.random() < largeSpeckChance ? 2 * size : size);
  for (let y = top; y < bottom; y += size) {
    for (let x = left; x < right; x += size) {
      if (Math.random() >= BLOOD_CHANCE) continue;
      paint(x, y);
      if (Math.random() >= BLEED_CHANCE) continue;
      const { dx, dy } = towardSplitSteps[MathUtils.randInt(0, towardSplitSteps.length - 1)];
      paint(x + dx * size, y + dy * size);
    }
  }
}

/** What is transparent stays so. */
function paintSpeck({ data, width, height }: PicturePixels, left: number, top: number, size: number): void {
  for (let y = Math.max(0, top); y < Math.min(height, top + size); y += 1) {
    for (let x = Math.max(0, left); x < Math.min(width, left + size); x += 1) {
      const pixel = 4 * (y * width + x);
      if (data[pixel + 3] > 0) data.set(BLOOD_COLOR, pixel);
    }
  }
}
