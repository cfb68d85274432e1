import type { MapCell } from '../../view-core';
import type { EffectDirection } from './effect-options';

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
