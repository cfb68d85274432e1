import type { MapCell } from '../view-core';
import { CORNERS, EDGES, measureFromEdges } from './floor-occlusion-masks';
import { getTileKey, type TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';

// Water and lava lie a little lower than the ground beside them, so there is a bank at their edges. Bubbles of air in the
// water have a rim, and clouds billow over the open air.

type ShoreKind = 'bank' | 'rim' | 'billows';

/** Where a liquid meets land, or the air a cloud, clockwise from the north edge and from the north-west corner, as the bits of masks. */
export interface Shore {
  kind: ShoreKind;
  edgeMask: number;
  /** Corners whose cell alone is land. */
  cornerMask: number;
}

export const NO_SHORE: Shore = { kind: 'bank', edgeMask: 0, cornerMask: 0 };

export function isLiquid({ materialKind, isWall }: TileMeshRecord): boolean {
  return !isWall && (materialKind === 'water' || materialKind === 'lava');
}

export function canHaveShore(cell: TileMeshRecord): boolean {
  return isLiquid(cell) || cell.materialKind === 'air';
}

export function findShore(
  { tileX, tileY, materialKind }: TileMeshRecord,
  cells: Pick<ReadonlyMap<TileKey, TileMeshRecord>, 'get'>,
): Shore {
  const isAir = materialKind === 'air';
  const find = ({ x, y }: MapCell) => cells.get(getTileKey(tileX + x, tileY + y));
  const isLand = (way: MapCell) => {
    const cell = find(way);
    if (isAir) return cell?.materialKind === 'cloud';
    // A wall stands in the water, and of unknown ground nobody knows where it ends.
    return cell !== undefined && !cell.isWall && !isLiquid(cell) && cell.tileTextureSourceGlyph >= 0;
  };
  const edges = EDGES.map(isLand);
  const corners = CORNERS.map((way, corner) => !edges[corner] && !edges[(corner + 3) % 4] && isLand(way));
  const isAtBubble = [...EDGES, ...CORNERS].some((way) => find(way)?.materialKind === 'air');
  const kind = isAir ? 'billows' : isAtBubble ? 'rim' : 'bank';
  return { kind, edgeMask: toMask(edges), cornerMask: toMask(corners) };
}

function toMask(bits: readonly boolean[]): number {
  return bits.reduce((mask, isSet, bit) => (isSet ? mask | (1 << bit) : mask), 0);
}

type Color = readonly [red: number, green: number, blue: number, opacity: number];

/** Something that is seen up to that distance from the land, in cells. */
interface Band {
  reach: number;
  color: Color;
}

/** From the land outwards. */
const BANDS: Readonly<Record<ShoreKind, readonly Band[]>> = {
  bank: [
    { reach: 0.035, color: [150, 128, 98, 0.9] },
    { reach: 0.11, color: [62, 48, 36, 0.95] },
    { reach: 0.145, color: [214, 232, 240, 0.4] },
  ],
  rim: [
    { reach: 0.05, color: [226, 242, 250, 0.85] },
    { reach: 0.12, color: [150, 200, 232, 0.6] },
  ],
  billows: [
    { reach: 0.2, color: [193, 203, 217, 1] },
    { reach: 0.27, color: [193, 203, 217, 0.55] },
  ],
};
/** What they throw on the liquid. */
const SHADOW = { reach: 0.42, opacity: 0.42 };
const CLEAR: Color = [0, 0, 0, 0];

/** What lies over the liquid at a place in its cell; `x` and `y` go from the north-west corner to the south-east one. */
export function colorShore({ kind, edgeMask, cornerMask }: Shore, x: number, y: number): Color {
  const form = kind === 'billows' ? billow : waver;
  let distance = Number.POSITIVE_INFINITY;
  for (const [edge, [along, depth]] of measureFromEdges(x, y).entries()) {
    if (edgeMask & (1 << edge)) distance = Math.min(distance, depth + form(along));
    if (cornerMask & (1 << edge)) distance = Math.min(distance, Math.hypot(along, depth) + form(0));
  }
  const band = BANDS[kind].find(({ reach }) => distance < reach);
  if (band) return band.color;
  if (kind !== 'bank') return CLEAR;
  return distance < SHADOW.reach ? [0, 0, 0, SHADOW.opacity * (1 - distance / SHADOW.reach)] : CLEAR;
}

/** No bank is straight. It goes on in the next cell as it ends in this one. */
function waver(along: number): number {
  return 0.018 * Math.sin(4 * Math.PI * along) + 0.012 * Math.sin(10 * Math.PI * along);
}

/** Three round heads of cloud, and less of it between them. */
function billow(along: number): number {
  return 0.12 * (1 - Math.abs(Math.sin(3 * Math.PI * along)));
}
