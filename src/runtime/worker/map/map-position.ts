/*
 * Cuts loose coordinates down to whole map cells and compares two cells by column and row.
 */
import { truncatedOrNull } from '../game/runtime-numbers';

export interface MapPosition {
  x: number;
  y: number;
}

/** Null unless both are numbers. */
export function truncatePosition(position: MapPosition | null | undefined): MapPosition | null {
  const x = truncatedOrNull(position?.x);
  const y = truncatedOrNull(position?.y);
  return x === null || y === null ? null : { x, y };
}

/**
 * A missing second cell equals nothing.
 */
export function isSameCell(a: MapPosition, b: MapPosition | null): boolean {
  return b !== null && a.x === b.x && a.y === b.y;
}
