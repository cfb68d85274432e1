import type { MapCell } from '../view-core';
import { CORNERS, EDGES, measureFromEdges } from './floor-occlusion-masks';
import { getTileKey, type TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';

// Water and lava lie a little lower than the ground beside them, so there is a bank at their edges.

/** Where a liquid meets land, clockwise from the north edge and from the north-west corner, as the bits of masks. */
export interface Shore {
  edgeMask: number;
  /** Corners whose cell alone is land. */
  cornerMask: number;
}

export const NO_SHORE: Shore = { edgeMask: 0, cornerMask: 0 };

export function isLiquid({ materialKind, isWall }: TileMeshRecord): boolean {
  return !isWall && (materialKind === 'water' || materialKind === 'lava');
}

export function findShore(
  { tileX, tileY }: TileMeshRecord,
  cells: Pick<ReadonlyMap<TileKey, TileMeshRecord>, 'get'>,
): Shore {
  const isLand = ({ x, y }: MapCell) => {
    const cell = cells.get(getTileKey(tileX + x, tileY + y));
    // A wall stands in the water, and of unknown ground nobody knows where it ends.
    return cell !== undefined && !cell.isWall && !isLiquid(cell) && cell.tileTextureSourceGlyph >= 0;
  };
  const edges = EDGES.map(isLand);
  const corners = CORNERS.map((way, corner) => !edges[corner] && !edges[(corner + 3) % 4] && isLand(way));
  return { edgeMask: toMask(edges), cornerMask: toMask(corners) };
}

function toMask(bits: readonly boolean[]): number {
  return bits.reduce((mask, isSet, bit) => (isSet ? mask | (1 << bit) : mask), 0);
}

type Color = readonly [red: number, green: number, blue: number, opacity: number];

/** From the land outwards: up to which distance from it, in cells, something is seen. */
const BANK: readonly { reach: number; color: Color }[] = [
  { reach: 0.035, color: [150, 128, 98, 0.9] },
  { reach: 0.11, color: [62, 48, 36, 0.95] },
  { reach: 0.145, color: [214, 232, 240, 0.4] },
];
/** Of the bank on the liquid. */
const SHADOW = { reach: 0.42, opacity: 0.42 };
const CLEAR: Color = [0, 0, 0, 0];

/** What lies over the liquid at a place in its cell; `x` and `y` go from the north-west corner to the south-east one. */
export function colorShore({ edgeMask, cornerMask }: Shore, x: number, y: number): Color {
  let distance = Number.POSITIVE_INFINITY;
  for (const [edge, [along, depth]] of measureFromEdges(x, y).entries()) {
    if (edgeMask & (1 << edge)) distance = Math.min(distance, depth + waver(along));
    if (cornerMask & (1 << edge)) distance = Math.min(distance, Math.hypot(along, depth));
  }
  const band = BANK.find(({ reach }) => distance < reach);
  if (band) return band.color;
  return distance < SHADOW.reach ? [0, 0, 0, SHADOW.opacity * (1 - distance / SHADOW.reach)] : CLEAR;
}

/** No bank is straight. It goes on in the next cell as it ends in this one. */
function waver(along: number): number {
  return 0.018 * Math.sin(4 * Math.PI * along) + 0.012 * Math.sin(10 * Math.PI * along);
}
