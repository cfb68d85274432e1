// Finds pixels of an atlas that is shown enlarged.

export interface Point {
  x: number;
  y: number;
}

interface Size {
  width: number;
  height: number;
}

/** Pixels; an enlarged atlas gets no wider or higher. */
const LONGEST_EDGE = 3200;

/** The smaller the tiles, the more they are enlarged. */
const ZOOMS = [
  { tileSize: 24, zoom: 3.5 },
  { tileSize: 32, zoom: 2.75 },
  { tileSize: 48, zoom: 2 },
  { tileSize: Number.POSITIVE_INFINITY, zoom: 1.6 },
];

export function resolveAtlasZoom(tileSize: number, { width, height }: Size): number {
  const wanted = ZOOMS.find((step) => tileSize <= step.tileSize)?.zoom ?? 1;
  const zoom = Math.max(1, Math.min(wanted, LONGEST_EDGE / width, LONGEST_EDGE / height));
  return Number(zoom.toFixed(2));
}

/** The atlas pixel under a point of the page. */
export function findAtlasPixel({ x, y }: Point, shown: DOMRect, atlas: Size): Point {
  return {
    x: clamp(Math.floor(((x - shown.left) / shown.width) * atlas.width), 0, atlas.width - 1),
    y: clamp(Math.floor(((y - shown.top) / shown.height) * atlas.height), 0, atlas.height - 1),
  };
}

/** Pixels of the atlas along each edge of the magnifier. */
export const MAGNIFIED_PIXELS = 15;

/** The upper left corner of what the magnifier shows, with the pixel in the middle where that can be. */
export function findMagnifiedCorner({ x, y }: Point, atlas: Size): Point {
  const reach = (MAGNIFIED_PIXELS - 1) / 2;
  return {
    x: clamp(x - reach, 0, Math.max(0, atlas.width - MAGNIFIED_PIXELS)),
    y: clamp(y - reach, 0, Math.max(0, atlas.height - MAGNIFIED_PIXELS)),
  };
}

/** The magnifier with its texts, in pixels of the page. */
export const MAGNIFIER_SIZE: Size = { width: 190, height: 160 };
const DISTANCE_FROM_POINTER = 18;
const MARGIN = 8;

/** Beside the pointer, and inside the window. */
export function placeMagnifier({ x, y }: Point, viewport: Size): Point {
  const { width, height } = MAGNIFIER_SIZE;
  return {
    x: clamp(x + DISTANCE_FROM_POINTER, MARGIN, viewport.width - width - MARGIN),
    y: clamp(y + DISTANCE_FROM_POINTER, MARGIN, viewport.height - height - MARGIN),
  };
}

function clamp(value: number, min: number, max: number): number {
  return Math.max(min, Math.min(max, value));
}
