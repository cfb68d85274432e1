import type { MapCell } from '../view-core';

/** The cell's column and row joined by a comma. Whatever the view keeps for each cell is kept under it. */
export type TileKey = `${number},${number}`;

export function getTileKey(x: number, y: number): TileKey {
  return `${x},${y}`;
}

export function parseTileKey(key: string): MapCell | null {
  const match = /^(-?\d+),(-?\d+)$/.exec(key);
  return match ? { x: Number(match[1]), y: Number(match[2]) } : null;
}

const UNDERLAY_FEATURE_SUFFIX = '|underlay-feature';

/** A cell's second sprite: the feature that its monster, item or hero stands on. */
export function getPlayerUnderlayBillboardKey(key: TileKey): string {
  return `${key}${UNDERLAY_FEATURE_SUFFIX}`;
}

/** Its third: the thing at the hero's feet. */
export function getThingAtFeetBillboardKey(key: TileKey): string {
  return `${key}|at-feet`;
}

/** The gas over it, whoever stands there. */
export function getGasBillboardKey(key: TileKey): string {
  return `${key}|gas`;
}

export function isUnderlayFeatureBillboardKey(key: string): boolean {
  return key.endsWith(UNDERLAY_FEATURE_SUFFIX);
}
