import { speckleCracks } from './blood-borders';
import {
  buildMonsterBillboardLightningSplitMask,
  collectMonsterBillboardSplitRegions,
  getPixelBox,
  type PicturePixels,
  type PixelBox,
  resolveMonsterBillboardSplitGridAxisSize,
  type SplitGrid,
  sampleMonsterBillboardSplitOccupancyMask,
} from './picture-cracks';

/** A piece of a picture. Places and sizes are shares of the whole picture's width and height. */
export interface MonsterBillboardShardDescriptor {
  /** The box around the piece; what belongs to others is transparent. */
  picture: PicturePixels;
  /** The middle of the box, from the left and from the top. */
  centerU: number;
  centerV: number;
  widthRatio: number;
  heightRatio: number;
  areaRatio: number;
}

interface SplitOptions {
  /** How many cracks go out from the middle. */
  pathCount?: number;
  hasBloodBorders?: boolean;
}

/** Smaller pictures are enlarged first, or the cracks would leave little of them. */
const SMALLEST_PICTURE_SIZE = 32;
const MOST_PIECES = 18;
const SMALLEST_AREA_RATIO = 0.0014;

/** The pieces, the largest first. None when the picture doesn't fall apart. */
export function createMonsterBillboardShardDescriptors(
  source: PicturePixels,
  { pathCount, hasBloodBorders = false }: SplitOptions = {},
): MonsterBillboardShardDescriptor[] {
  const picture = enlarge(source, Math.ceil(SMALLEST_PICTURE_SIZE / Math.min(source.width, source.height)));
  const grid = {
    width: resolveMonsterBillboardSplitGridAxisSize(picture.width),
    height: resolveMonsterBillboardSplitGridAxisSize(picture.height),
  };
  const occupancy = sampleMonsterBillboardSplitOccupancyMask(picture, grid);
  const cracks = buildMonsterBillboardLightningSplitMask(grid, occupancy, pathCount);
  const regions = collectMonsterBillboardSplitRegions(grid, cracks, occupancy);
  if (regions.length < 2) return [];
  regions.sort((one, other) => other.length - one.length);
  const painted = hasBloodBorders ? speckleCracks(picture, grid, cracks, regions) : picture;
  return regions.slice(0, MOST_PIECES).flatMap((region) => cutPiece(painted, grid, region) ?? []);
}

/** By a whole factor: each pixel becomes a square. */
function enlarge(picture: PicturePixels, factor: number): PicturePixels {
  if (factor === 1) return picture;
  const width = factor * picture.width;
  const height = factor * picture.height;
  const data = new Uint8ClampedArray(4 * width * height);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const pixel = 4 * (Math.floor(y / factor) * picture.width + Math.floor(x / factor));
      data.set(picture.data.subarray(pixel, pixel + 4), 4 * (y * width + x));
    }
  }
  return { data, width, height };
}

/** Null for a crumb. */
function cutPiece(
  picture: PicturePixels,
  grid: SplitGrid,
  region: number[],
): MonsterBillboardShardDescriptor | null {
  const parts = region.map((cell) => getPixelBox(picture, grid, cell));
  const area = parts.reduce((sum, { left, top, right, bottom }) => sum + (right - left) * (bottom - top), 0);
  const areaRatio = area / (picture.width * picture.height);
  if (areaRatio < SMALLEST_AREA_RATIO) return null;
  const box = joinBoxes(parts);
  const piece = copyParts(picture, box, parts);
  return {
    picture: piece,
    centerU: (box.left + box.right) / 2 / picture.width,
    centerV: (box.top + box.bottom) / 2 / picture.height,
    widthRatio: piece.width / picture.width,
    heightRatio: piece.height / picture.height,
    areaRatio,
  };
}

function joinBoxes(boxes: PixelBox[]): PixelBox {
  return boxes.reduce((one, other) => ({
    left: Math.min(one.left, other.left),
    top: Math.min(one.top, other.top),
    right: Math.max(one.right, other.right),
    bottom: Math.max(one.bottom, other.bottom),
  }));
}

/** On a picture of the size of `box`. */
function copyParts(picture: PicturePixels, box: PixelBox, parts: PixelBox[]): PicturePixels {
  const width = box.right - box.left;
  const height = box.bottom - box.top;
  const data = new Uint8ClampedArray(4 * width * height);
  for (const { left, top, right, bottom } of parts) {
    for (let y = top; y < bottom; y += 1) {
      const row = y * picture.width;
      const pixels = picture.data.subarray(4 * (row + left), 4 * (row + right));
      data.set(pixels, 4 * ((y - box.top) * width + left - box.left));
    }
  }
  return { data, width, height };
}
