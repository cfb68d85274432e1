/*
 * Sets the size of the grid that cells are indexed by, with a test for its bounds and a list of
 * neighbours.
 */
import { DIRECTIONS } from '../../config/directions';
import type { MapCell } from '../view-core';

/** The cells of a level. */
export const MAP_WIDTH = 79;
export const MAP_HEIGHT = 21;

export function isOnMap(x: number, y: number): boolean {
  return x >= 0 && x < MAP_WIDTH && y >= 0 && y < MAP_HEIGHT;
}

/**
 * Neighbours beyond the edge are listed too, so callers that index by cell must check `isOnMap`.
 */
export function listCellsAround({ x, y }: MapCell): MapCell[] {
  return DIRECTIONS.map(({ dx, dy }) => ({ x: x + dx, y: y + dy }));
}
