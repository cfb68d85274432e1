/*
 * Gathers what the tile cache, the tile map and the billboards hold for one clicked cell, all
 * looked up by keys made from its coordinates, and writes it as a single log line.
 */
import { isAppLoggingEnabled, logAppLine } from '../../app-logging';
import { getPlayerUnderlayBillboardKey, getTileKey } from '../../map/tile-key';
import type { WorldView } from '../../world-view';

export type TracedParts = Pick<WorldView, 'tileUpdateQueue' | 'tileRenderer' | 'entityBillboards'>;

/** Logs what the view knows of a clicked cell, to find out why a click was taken for something else. */
export function logClickLookTileDebug(view: TracedParts, source: string, x: number, y: number): void {
  // Leaves before any lookup, so that a click costs next to nothing while logging is off.
  if (!isAppLoggingEnabled()) return;
  const key = getTileKey(x, y);
  const { monsterBillboards } = view.entityBillboards;
  const shown = view.tileUpdateQueue.tileStateCache.get(key);
  const cell = view.tileRenderer.tileMap.get(key);
  const values = {
    glyph: shown?.glyph,
    char: shown?.char,
    symidx: shown?.symidx,
    tileId: shown?.tileIndex,
    billboardTileId: monsterBillboards.get(key)?.userData.tileIndex,
    underBillboardFloorTileId: cell?.floorUnderlay?.tileIndex,
    underlayBillboardTileId: monsterBillboards.get(getPlayerUnderlayBillboardKey(key))?.userData.tileIndex,
  };
  // An index of 0 or an empty glyph is printed as it is; null and undefined become "unknown".
  const fields = Object.entries(values).map(([name, value]) => `${name}=${value ?? 'unknown'}`);
  logAppLine(`[clicklook:${source}] tile=<${x},${y}> ${fields.join(' ')}`);
}
