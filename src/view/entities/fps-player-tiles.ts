import { getTileKey, type TileKey } from '../map/tile-key';
import type { MapCell } from '../view-core';

const EXPECTED_MS = 220;
const LEFT_MS = 450;

/**
 * Where the hero is about to be and where he has just been. The game may show him there a frame before or after the
 * eye is on the cell.
 */
export class FpsPlayerTiles {
  /** Until when each of them counts; wall clock. */
  private readonly expiryMsByKey = new Map<TileKey, number>();

  expect(cell: MapCell): void {
    this.add(cell, EXPECTED_MS);
  }

  leave(cell: MapCell): void {
    this.add(cell, LEFT_MS);
  }

  has({ x, y }: MapCell): boolean {
    return Date.now() <= (this.expiryMsByKey.get(getTileKey(x, y)) ?? 0);
  }

  clear(): void {
    this.expiryMsByKey.clear();
  }

  private add({ x, y }: MapCell, durationMs: number): void {
    const now = Date.now();
    for (const [key, expiryMs] of this.expiryMsByKey) if (expiryMs < now) this.expiryMsByKey.delete(key);
    this.expiryMsByKey.set(getTileKey(x, y), now + durationMs);
  }
}
