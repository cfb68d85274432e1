import { createDrawingContext } from '../../tilesets/drawing-context';
import type { Picture } from '../art/cell-art';
import type { BlockInsets } from '../scene/block-shapes';
import { getEdgeEndBits, measureFromEdges, type OcclusionMasks } from './floor-occlusion-masks';
import { colorShore, NO_SHORE, type Shore } from './shores';

export interface GroundShadow {
  masks: OcclusionMasks;
  /** Of the narrowed door that stands on the ground. */
  door: BlockInsets | null;
  /** Of a liquid. */
  shore: Shore;
}

export const NO_SHADOW: GroundShadow = {
  masks: { edgeMask: 0, cornerMask: 0, edgeCutMask: 0, edgeTerminalMask: 0 },
  door: null,
  shore: NO_SHORE,
};

/** In pixels. From near by, one would see the steps of a shadow on smaller pictures; from above they are faster. */
const SMALLEST_FIRST_PERSON_SIZE = 64;

// In shares of the cell.
const BAND_DEPTH = 0.4;
/** How far from a cut corner a band begins. */
const CUT_LENGTH = 0.375;
const FADE_AT_CUT = 0.555;
const FADE_AT_WALL_END = 0.2;
const CORNER_RADIUS = 0.457;

const EDGE_OPACITY = 0.24;
/** From near by, and from the side, less would hardly be seen. */
const FIRST_PERSON_EDGE_OPACITY = 0.55;
const CORNER_OPACITY = 0.2;

/** The same picture with its banks, and with the shadows of the blocks around it and on it; its top is the north. */
export function shadeFloorPicture(picture: Picture, shadow: GroundShadow, isFirstPerson: boolean): Picture {
  const { masks, door, shore } = shadow;
  const { edgeMask, cornerMask, edgeCutMask, edgeTerminalMask } = masks;
  const hasShore = shore.edgeMask > 0 || shore.cornerMask > 0;
  if (edgeMask === 0 && !door && !hasShore) return picture;
  const edgeOpacity = isFirstPerson ? FIRST_PERSON_EDGE_OPACITY : EDGE_OPACITY;
  // By a whole number, so that pixels stay squares.
  const scale = isFirstPerson ? Math.ceil(SMALLEST_FIRST_PERSON_SIZE / picture.width) : 1;
  const [width, height] = [scale * picture.width, scale * picture.height];
  return {
    key: `${picture.key}|shadow:${[edgeMask, cornerMask, edgeCutMask, edgeTerminalMask, edgeOpacity].join()}${getDoorKey(door)}${hasShore ? `|${shore.kind}:${shore.edgeMask},${shore.cornerMask}` : ''}`,
    width,
    height,
    isPixelArt: picture.isPixelArt,
    paint: () => {
      const context = createDrawingContext('shaded floor', { width, height, willReadFrequently: true });
      const cover = new ImageData(width, height);
      for (let pixel = 0; pixel < width * height; pixel += 1) {
        const x = ((pixel % width) + 0.5) / width;
        const y = (Math.floor(pixel / width) + 0.5) / height;
        const beside = computeFloorOcclusion(masks, edgeOpacity, x, y);
        const atDoor = door ? edgeOpacity * computeDoorOcclusion(door, x, y) : 0;
        const light = (1 - beside) * (1 - atDoor);
        const [red, green, blue, opacity] = hasShore ? colorShore(shore, x, y) : BLACK;
        // The shadow falls on the bank, too.
        const covered = 1 - light * (1 - opacity);
        const share = covered > 0 ? (light * opacity) / covered : 0;
        cover.data.set([red * share, green * share, blue * share, 255 * covered], 4 * pixel);
      }
      context.putImageData(cover, 0, 0);
      context.globalCompositeOperation = 'destination-over';
      context.imageSmoothingEnabled = false;
      context.drawImage(picture.paint().canvas, 0, 0, width, height);
      return { canvas: context.canvas };
    },
  };
}

const BLACK = [0, 0, 0, 0] as const;

function getDoorKey(door: BlockInsets | null): string {
  return door ? `|door:${[door.north, door.east, door.south, door.west].join()}` : '';
}

/** From 1 at the sides of a narrowed door to 0 at the edges of its cell. */
export function computeDoorOcclusion(
  { north, east, south, west }: BlockInsets,
  x: number,
  y: number,
): number {
  const fallTowardsEdge = (distance: number, inset: number) => (distance < inset ? distance / inset : 0);
  return Math.max(
    fallTowardsEdge(y, north),
    fallTowardsEdge(1 - x, east),
    fallTowardsEdge(1 - y, south),
    fallTowardsEdge(x, west),
  );
}

/** How dark the floor is at a place, from 0 to 1; `x` and `y` go from its north-west corner to the south-east one. */
export function computeFloorOcclusion(
  masks: OcclusionMasks,
  edgeOpacity: number,
  x: number,
  y: number,
): number {
  let light = 1;
  for (const [edge, [along, depth]] of measureFromEdges(x, y).entries()) {
    if (masks.edgeMask & (1 << edge)) {
      light *= 1 - edgeOpacity * fall(depth, BAND_DEPTH) * computeEndFade(masks, edge, along);
    }
    if (masks.cornerMask & (1 << edge)) {
      light *= 1 - CORNER_OPACITY * fall(Math.hypot(along, depth), CORNER_RADIUS);
    }
  }
  return 1 - light;
}

/** What the ends of an edge leave of its shadow. */
function computeEndFade(
  { edgeCutMask, edgeTerminalMask }: OcclusionMasks,
  edge: number,
  along: number,
): number {
  const { first, last } = getEdgeEndBits(edge);
  const isCutAt = (end: number) => (edgeCutMask & end) !== 0;
  const start = isCutAt(first) ? CUT_LENGTH : 0;
  const stop = isCutAt(last) ? 1 - CUT_LENGTH : 1;
  const fade = (end: number, distance: number) => {
    if (distance < 0) return 0;
    if (!isCutAt(end) && !(edgeTerminalMask & end)) return 1;
    const length = Math.min(stop - start, isCutAt(end) ? FADE_AT_CUT : FADE_AT_WALL_END);
    return Math.min(1, distance / length);
  };
  return fade(first, along - start) * fade(last, stop - along);
}

/** From 1 at distance 0 to 0 at the reach. */
function fall(distance: number, reach: number): number {
  return Math.max(0, 1 - distance / reach);
}
