import type { MapGlyphEvent, RuntimeMapTile } from '../../protocol';
import type { GameHost } from '../game/game-host';
import { countOrNull, truncatedOrNull } from '../game/runtime-numbers';
import { getRuntimeWindowId } from '../game/window-ids';
import type { InputRequests } from '../input/input-requests';
import type { TextInput } from '../input/text-input';
import { getGameHelper } from './glyph-description';
import {
  getTrackedMonsterIdFromRuntimeTile,
  type MapCells,
  type TileKey,
  type UnflaggedMapGlyphEvent,
} from './map-cells';

export interface DeferredAreaRefreshRequest {
  centerX: number;
  centerY: number;
  radius: number;
}

const DEFAULT_AREA_RADIUS = 3;

interface TileRefreshParts {
  host: GameHost;
  mapCells: Pick<MapCells, 'queueMapGlyphUpdate' | 'showGlyph' | 'tileAt'>;
  input: Pick<InputRequests, 'activeInputRequest'>;
  textInput: Pick<TextInput, 'pendingTextRequest'>;
}

/**
 * Answers the page's requests to read map cells again. While the game waits for the player its functions
 * can't be called, so the cache answers and the request runs once more after the wait.
 */
export class TileRefresh {
  readonly deferredTileRefreshKeys = new Set<TileKey>();
  /** By centre and radius, joined by commas. */
  readonly deferredAreaRefreshRequests = new Map<string, DeferredAreaRefreshRequest>();
  deferredTileRefreshFlushScheduled = false;

  constructor(private readonly parts: TileRefreshParts) {}

  /** True while the game waits for nothing from the player. */
  canQueryWasmHelpers(): boolean {
    const { input, textInput } = this.parts;
    return !input.activeInputRequest && !textInput.pendingTextRequest;
  }

  requestTileUpdate(x: number, y: number): void {
    if (this.parts.host.isClosed) return;
    console.log(`🔄 Client requested tile update for (${x}, ${y})`);
    const queryable = this.canQueryWasmHelpers();
    if (!queryable) this.deferTileRefreshRequest(x, y);
    const refreshed = queryable && this.refreshCellFromGame(x, y, { isRefresh: true }, SINGLE_CELL_TEXTS);
    if (!refreshed) this.resendCachedCell(x, y);
  }

  private resendCachedCell(x: number, y: number): void {
    const tile = this.parts.mapCells.tileAt(x, y);
    if (tile) {
      console.log(`📤 Resending tile data for (${x}, ${y}):`, tile);
      this.parts.mapCells.queueMapGlyphUpdate({ ...this.cachedCellEvent(tile), isRefresh: true });
      return;
    }
    console.log(`⚠️ No tile data found for (${x}, ${y}) - tile may not be explored yet`);
    this.parts.host.emit({
      type: 'tile_not_found',
      x,
      y,
      message: 'Tile data not available - may not be explored yet',
    });
  }

  private cachedCellEvent(tile: RuntimeMapTile): UnflaggedMapGlyphEvent {
    const { monsterId: _, timestamp: __, ...cell } = tile;
    return { type: 'map_glyph', ...cell, window: this.mapWindow() };
  }

  requestAreaUpdate(centerX: number, centerY: number, radius = DEFAULT_AREA_RADIUS): void {
    if (this.parts.host.isClosed) return;
    console.log(`🔄 Client requested area update centered at (${centerX}, ${centerY}) with radius ${radius}`);
    const queryable = this.canQueryWasmHelpers();
    if (!queryable) this.deferAreaRefreshRequest(centerX, centerY, radius);
    let tilesRefreshed = 0;
    for (let dx = -radius; dx <= radius; dx++) {
      for (let dy = -radius; dy <= radius; dy++) {
        if (this.refreshAreaCell(centerX + dx, centerY + dy, queryable)) tilesRefreshed++;
      }
    }
    console.log(`📤 Refreshed ${tilesRefreshed} tiles in area around (${centerX}, ${centerY})`);
    this.parts.host.emit({ type: 'area_refresh_complete', centerX, centerY, radius, tilesRefreshed });
  }

  private refreshAreaCell(x: number, y: number, queryable: boolean): boolean {
    const marks = { isRefresh: true, isAreaRefresh: true } as const;
    if (queryable && this.refreshCellFromGame(x, y, marks, AREA_TEXTS)) return true;
    const tile = this.parts.mapCells.tileAt(x, y);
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
  private refreshCellFromGame(
    x: number,
    y: number,
    marks: Pick<MapGlyphEvent, 'isRefresh' | 'isAreaRefresh'>,
    texts: RefreshFailureTexts,
  ): boolean {
    let glyph: number | null;
    try {
      glyph = truncatedOrNull(getGameHelper('glyphAtHelper')?.(x, y));
    } catch (error) {
      console.log(texts.glyph, error);
      return false;
    }
    if (glyph === null) return false;
    const tile = this.parts.mapCells.tileAt(x, y);
    this.parts.mapCells.showGlyph({
      x,
      y,
      glyph,
      known: {
        char: tile ? tile.char : '',
        color: tile?.color ?? null,
        tileIndex: tile?.tileIndex ?? null,
        symidx: tile?.symidx ?? null,
        glyphFlags: null,
      },
      // The game's lookup functions tell no ids, so the cell keeps the one it had.
      monsterId: getTrackedMonsterIdFromRuntimeTile(tile),
      attackingTargetId: null,
      window: this.mapWindow(),
      marks,
      failureText: texts.description,
    });
    return true;
  }

  private deferTileRefreshRequest(x: number, y: number): void {
    if (Number.isFinite(x) && Number.isFinite(y)) this.deferredTileRefreshKeys.add(`${x},${y}`);
  }

  private deferAreaRefreshRequest(centerX: number, centerY: number, requestedRadius: number): void {
    if (!Number.isFinite(centerX) || !Number.isFinite(centerY)) return;
    const radius = countOrNull(requestedRadius) ?? 0;
    this.deferredAreaRefreshRequests.set(`${centerX},${centerY},${radius}`, { centerX, centerY, radius });
  }

  maybeFlushDeferredTileRefreshes(): void {
    if (this.deferredTileRefreshFlushScheduled || !this.canFlush()) return;
    this.deferredTileRefreshFlushScheduled = true;
    setTimeout(() => {
      this.deferredTileRefreshFlushScheduled = false;
      this.flushDeferredTileRefreshesNow();
    }, 0);
  }

  flushDeferredTileRefreshesNow(): void {
    if (!this.canFlush()) return;
    const areas = [...this.deferredAreaRefreshRequests.values()];
    const cells = [...this.deferredTileRefreshKeys].map((key) => key.split(',').map(Number));
    this.deferredAreaRefreshRequests.clear();
    this.deferredTileRefreshKeys.clear();
    for (const { centerX, centerY, radius } of areas) this.requestAreaUpdate(centerX, centerY, radius);
    for (const [x, y] of cells) this.requestTileUpdate(x, y);
  }

  private canFlush(): boolean {
    const isEmpty = this.deferredTileRefreshKeys.size === 0 && this.deferredAreaRefreshRequests.size === 0;
    return !this.parts.host.isClosed && !isEmpty && this.canQueryWasmHelpers();
  }

  private mapWindow(): number {
    return getRuntimeWindowId('WIN_MAP');
  }
}

interface RefreshFailureTexts {
  glyph: string;
  description: string;
}

const SINGLE_CELL_TEXTS: RefreshFailureTexts = {
  glyph: '[WARN] glyphAtHelper refresh failed:',
  description: '⚠️ Error decoding glyph for refresh:',
};

const AREA_TEXTS: RefreshFailureTexts = {
  glyph: '⚠️ glyphAtHelper area refresh failed:',
  description: '⚠️ Error decoding glyph for area refresh:',
};
