import type { Direction } from '../../../config/directions';
import type { MapCell } from '../../view-core';
import type { EffectDirection } from './effect-options';

/** From one end of a level to the other. */
const MOST_STEPS = 80;

/** Where the player pointed, and the cell on which the hero stood. */
export interface DirectionalAttackContext extends Pick<Direction, 'dx' | 'dy'> {
  originX: number;
  originY: number;
  /** Wall clock. */
  capturedAtMs: number;
}

/** On the line in a straight direction; anywhere in that quarter of the map in a diagonal one. */
export function isTileInDirectionalAttackPath(
  { dx, dy, originX, originY }: DirectionalAttackContext,
  { x, y }: MapCell,
): boolean {
  return Math.sign(x - originX) === dx && Math.sign(y - originY) === dy;
}

/** In steps, for cells on the path. Whatever is beside the line comes after all that is on it. */
export function measureAimDistance(
  { dx, dy, originX, originY }: DirectionalAttackContext,
  { x, y }: MapCell,
): number {
  const [columns, rows] = [Math.abs(x - originX), Math.abs(y - originY)];
  const isBeside = dx !== 0 && dy !== 0 && columns !== rows;
  return Math.max(columns, rows) + (isBeside ? MOST_STEPS : 0);
}

/** Nothing when one of the cells isn't known or both are the same. */
export function resolveDamageEffectDirectionFromTiles(
  from: MapCell | null,
  to: MapCell | null,
): EffectDirection {
  if (!from || !to) return {};
  const [east, north] = [to.x - from.x, from.y - to.y];
  const length = Math.hypot(east, north);
  return length > 0 ? { directionX: east / length, directionY: north / length } : {};
}
