import type { MapCell } from '../view-core';
import { getTileKey } from './tile-key';

/** Cells on one line from the hero. */
interface Ray {
  dx: number;
  dy: number;
  /** How far along it cells came into sight. */
  frontier: number;
}

/** The last cells that came into sight may have more beside them than the hero sees from where he stands. */
const UNSURE_DEPTH = 2;
/** In cells: as far as the strongest light makes a corridor visible. */
const FARTHEST_LIGHT = 9;

/** The cells between the hero and what has just come into sight, as far as he can see what lies beside them. */
export function listOverlookedCells(hero: MapCell, discovered: readonly MapCell[]): MapCell[] {
  // Cells far away come from magic that maps the level, which tells nothing of what lies beside them.
  const isMapped = discovered.some(
    ({ x, y }) => Math.max(Math.abs(x - hero.x), Math.abs(y - hero.y)) > FARTHEST_LIGHT,
  );
  if (isMapped) return [];
  const rays = new Map<string, Ray>();
  for (const { x, y } of discovered) {
    const depth = getGreatestCommonDivisor(Math.abs(x - hero.x), Math.abs(y - hero.y));
    if (depth === 0) continue;
    const dx = (x - hero.x) / depth;
    const dy = (y - hero.y) / depth;
    const key = getTileKey(dx, dy);
    const frontier = Math.max(depth, rays.get(key)?.frontier ?? 0);
    rays.set(key, { dx, dy, frontier });
  }
  return [...rays.values()].flatMap(({ dx, dy, frontier }) =>
    Array.from({ length: Math.max(0, frontier - UNSURE_DEPTH) }, (_, i) => ({
      x: hero.x + (i + 1) * dx,
      y: hero.y + (i + 1) * dy,
    })),
  );
}

function getGreatestCommonDivisor(one: number, other: number): number {
  return other === 0 ? one : getGreatestCommonDivisor(other, one % other);
}
