/*
 * Reads single cells or square areas of the map again and passes them on to the page. A request
 * tries the game's glyph helper first, if the game may be called, and falls back on the cached
 * tile. While the player's input is awaited, requests are also queued in two collections, and a
 * flush replays them through the same public methods. The class doesn't notice the end of a wait
 * itself, so the flush has to be called from outside.
 */
import type { MapGlyphEvent, RuntimeMapTile } from '../../protocol';
import type { GameHost } from '../game/game-host';
import { countOrNull } from '../game/runtime-numbers';
import { getRuntimeWindowId } from '../game/window-ids';
import type { InputRequests } from '../input/input-requests';
import type { TextInput } from '../input/text-input';
import { getGameHelper } from './glyph-description';
import {
  getTrackedMonsterIdFromRuntimeTile,
  type MapCells,
  type RefreshMarks,
  type TileKey,
} from './map-cells';

export interface DeferredAreaRefreshRequest {
  centerX: number;
  centerY: number;
  radius: number;
}

const DEFAULT_AREA_RADIUS = 3;

interface TileRefreshParts {
  host: GameHost;
  mapCells: Pick<MapCells, 'queueMapGlyphUpdate' | 'storePrintedMapCell' | 'tileAt'>;
  input: Pick<InputRequests, 'activeInputRequest'>;
  textInput: Pick<TextInput, 'pendingTextRequest'>;
}

/**
 * Answers the page's requests to read map cells again. While the game waits for the player, the cache answers, and the
 * request runs once more after the wait.
 */
export class TileRefresh {
  /**
   * Keys have the form "x,y", so a cell that is requested repeatedly during one wait is queued
   * once.
   */
  readonly deferredTileRefreshKeys = new Set<TileKey>();
  /** By centre and radius, joined by commas. */
  readonly deferredAreaRefreshRequests = new Map<string, DeferredAreaRefreshRequest>();
  /**
   * Set from the scheduling of a flush until its timer fires, so that calls in between don't start
   * a second timer.
   */
  deferredTileRefreshFlushScheduled = false;

  constructor(private readonly parts: TileRefreshParts) {}

  /** True while the game waits for nothing from the player. */
  canQueryWasmHelpers(): boolean {
    const { input, textInput } = this.parts;
    return !input.activeInputRequest && !textInput.pendingTextRequest;
  }

  requestTileUpdate(x: number, y: number): void {
    if (this.parts.host.isClosed) return;
    // Deferring doesn't end the request: the cached tile below answers at once, and the queued key
    // brings another try at the game later.
    if (!this.canQueryWasmHelpers()) this.deferTileRefreshRequest(x, y);
    else if (this.refreshCellFromGame(x, y, { isRefresh: true })) return;
    const tile = this.parts.mapCells.tileAt(x, y);
    if (tile) {
      this.parts.mapCells.queueMapGlyphUpdate({ ...this.cachedCellEvent(tile), isRefresh: true });
      return;
    }
    const message = 'Tile data not available - may not be explored yet';
    this.parts.host.emit({ type: 'tile_not_found', x, y, message });
  }

  /**
   * The monster id and the timestamp are left out of the event; the area path puts a monster id
   * back in.
   */
  private cachedCellEvent({ monsterId: _, timestamp: __, ...cell }: RuntimeMapTile): MapGlyphEvent {
    return { type: 'map_glyph', ...cell, window: getRuntimeWindowId('WIN_MAP') };
  }

  requestAreaUpdate(centerX: number, centerY: number, radius = DEFAULT_AREA_RADIUS): void {
    if (this.parts.host.isClosed) return;
    const queryable = this.canQueryWasmHelpers();
    if (!queryable) this.deferAreaRefreshRequest(centerX, centerY, radius);
    let tilesRefreshed = 0;
    // Both ends are included: radius 3 covers 7 by 7, so 49 cells, and radius 0 the centre alone.
    for (let dx = -radius; dx <= radius; dx++) {
      for (let dy = -radius; dy <= radius; dy++) {
        if (this.refreshAreaCell(centerX + dx, centerY + dy, queryable)) tilesRefreshed++;
      }
    }
    this.parts.host.emit({ type: 'area_refresh_complete', centerX, centerY, radius, tilesRefreshed });
  }

  private refreshAreaCell(x: number, y: number, queryable: boolean): boolean {
    const marks = { isRefresh: true, isAreaRefresh: true } as const;
    if (queryable && this.refreshCellFromGame(x, y, marks)) return true;
    const tile = this.parts.mapCells.tileAt(x, y);
    // A cell that neither the game nor the cache knows is passed over without an event, and the
    // count leaves it out.
    if (!tile) return false;
    this.parts.mapCells.queueMapGlyphUpdate({
      ...this.cachedCellEvent(tile),
      monsterId: getTrackedMonsterIdFromRuntimeTile(tile),
      attackingTargetId: null,
      ...marks,
    });
    return true;
  }

  /** False when the game gives no glyph for the cell. */
  private refreshCellFromGame(x: number, y: number, marks: RefreshMarks): boolean {
    // The result is compared with undefined, so glyph 0 is a valid answer. An absent helper gives
    // undefined too.
    const glyph = getGameHelper('glyphAtHelper')?.(x, y);
    if (glyph === undefined) return false;
    const { mapCells } = this.parts;
    const tile = mapCells.tileAt(x, y);
    // The helper is asked for a glyph alone, so the rest of the appearance comes from the cached
    // tile, or from these defaults if there is none.
    const { char = '', color = null, tileIndex = null } = tile ?? {};
    // The game's lookup functions tell no ids, so the cell keeps the one it had.
    const monsterId = getTrackedMonsterIdFromRuntimeTile(tile);
    const window = getRuntimeWindowId('WIN_MAP');
    const cell = { x, y, glyph, char, color, tileIndex, monsterId, attackingTargetId: null, window };
    mapCells.storePrintedMapCell(cell, marks);
    return true;
  }

  private deferTileRefreshRequest(x: number, y: number): void {
    // NaN or an infinite coordinate would queue a key that names no cell.
    if (Number.isFinite(x) && Number.isFinite(y)) this.deferredTileRefreshKeys.add(`${x},${y}`);
  }

  private deferAreaRefreshRequest(centerX: number, centerY: number, requestedRadius: number): void {
    if (!Number.isFinite(centerX) || !Number.isFinite(centerY)) return;
    // This radius goes into both the key and the request, so equal areas share one entry. Where
    // countOrNull gives null, 0 leaves just the centre.
    const radius = countOrNull(requestedRadius) ?? 0;
    this.deferredAreaRefreshRequests.set(`${centerX},${centerY},${radius}`, { centerX, centerY, radius });
  }

  maybeFlushDeferredTileRefreshes(): void {
    if (this.deferredTileRefreshFlushScheduled || !this.canFlush()) return;
    this.deferredTileRefreshFlushScheduled = true;
    // The timer lets the running code finish first. The player may be asked something meanwhile,
    // so the flush checks its conditions again and leaves the queues as they are if they fail.
    setTimeout(() => {
      this.deferredTileRefreshFlushScheduled = false;
      this.flushDeferredTileRefreshesNow();
    }, 0);
  }

  flushDeferredTileRefreshesNow(): void {
    if (!this.canFlush()) return;
    const areas = [...this.deferredAreaRefreshRequests.values()];
    const cells = [...this.deferredTileRefreshKeys].map((key) => key.split(',').map(Number));
    // Emptied after copying and before replaying, so that a request deferred again during the
    // replay stays queued for a later flush.
    this.deferredAreaRefreshRequests.clear();
    this.deferredTileRefreshKeys.clear();
    for (const { centerX, centerY, radius } of areas) this.requestAreaUpdate(centerX, centerY, radius);
    for (const [x, y] of cells) this.requestTileUpdate(x, y);
  }

  private canFlush(): boolean {
    const isEmpty = this.deferredTileRefreshKeys.size === 0 && this.deferredAreaRefreshRequests.size === 0;
    return !this.parts.host.isClosed && !isEmpty && this.canQueryWasmHelpers();
  }
}
