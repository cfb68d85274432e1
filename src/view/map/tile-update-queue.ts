import { DIRECTIONS } from '../../config/directions';
import type { TerrainSnapshot } from '../../glyphs/glyph-registry';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import { logAsciiPlayerTileDebug } from './character-cell-log';
import type { TileUpdate } from './terrain-memory';
import { getTileKey, parseTileKey, type TileKey } from './tile-key';
import { buildTileStateSignatureFromPayload } from './tile-state-signature';

/** What one frame draws at the most; the first of the two limits that is reached ends it. */
const TILE_FLUSH_MAX_PER_FRAME = 72;
const TILE_FLUSH_FRAME_BUDGET_MS = 5;
/** So many cells are always drawn, however slow the machine is: what one step changes is seen at once. */
const TILE_FLUSH_MIN_PER_FRAME = 16;

/** What a cell is to show once somebody on the way has arrived there. */
interface DeferredEntityVisualUpdate {
  transitionId: string;
  /** Null for what the game last showed there. */
  tile: TileUpdate | null;
}

type QueueParts = Pick<WorldView, 'core' | 'terrainMemory' | 'tileRenderer' | 'entityBillboards'>;

/** Spreads the drawing of cells over frames, and knows what the game last showed at each of them. */
export class TileUpdateQueue {
  /** The latest update of each cell that waits, in the order in which the cells first changed. */
  private readonly pendingTileUpdates = new Map<TileKey, TileUpdate>();
  /** The updates being drawn, up to the index already done. Later ones wait until all of these are. */
  private pendingTileFlushQueue: TileUpdate[] = [];
  private pendingTileFlushQueueIndex = 0;
  /** Cells drawn since the queue was last empty whose ground is new or has changed, such as from lit to dark floor. */
  private readonly cellsWithChangedGround: MapCell[] = [];
  /** What the game last showed: from it every cell can be drawn again without asking the game. */
  readonly tileStateCache = new Map<TileKey, TileUpdate>();
  /**
   * Cells that were last drawn as something else than `tileStateCache` has. Their next update is drawn, even if it brings
   * back what the game showed there before.
   */
  private readonly cellsDrawnOtherwise = new Set<TileKey>();
  private readonly deferredEntityVisualUpdatesByKey = new Map<TileKey, DeferredEntityVisualUpdate>();

  constructor(private readonly view: QueueParts) {}

  clearLevel(): void {
    this.pendingTileUpdates.clear();
    this.pendingTileFlushQueue = [];
    this.pendingTileFlushQueueIndex = 0;
    this.cellsWithChangedGround.length = 0;
    this.tileStateCache.clear();
    this.cellsDrawnOtherwise.clear();
    this.deferredEntityVisualUpdatesByKey.clear();
  }

  // --- updates from the game

  enqueueTileUpdate(tile: TileUpdate): void {
    this.pendingTileUpdates.set(getTileKey(tile.x, tile.y), tile);
  }

  /** Draws everything that waits, because the hero is about to move over it. */
  flushPendingTileUpdatesForPlayerPositionReconcile(): void {
    if (this.hasPendingUpdates()) this.flushPendingTileUpdates(true);
  }

  /** Afterwards the view knows all that the game has shown. */
  drainPendingTileUpdates(): void {
    while (this.hasPendingUpdates()) this.flushPendingTileUpdates(true);
  }

  /** For every frame, before it is drawn. True while cells are left for the next one. */
  flushPendingTileUpdates(force = false): boolean {
    if (!this.hasUpdatesInDrawing()) {
      this.pendingTileFlushQueue = [...this.pendingTileUpdates.values()];
      this.pendingTileFlushQueueIndex = 0;
      this.pendingTileUpdates.clear();
    }
    const startMs = performance.now();
    for (let drawn = 0; this.hasUpdatesInDrawing(); drawn += 1) {
      if (!force && isFrameBudgetSpent(drawn, startMs)) break;
      const tile = this.pendingTileFlushQueue[this.pendingTileFlushQueueIndex];
      this.pendingTileFlushQueueIndex += 1;
      this.drawTile(tile, () => this.processPendingTileUpdate(tile));
    }
    if (!this.hasUpdatesInDrawing()) this.refreshCellsBesideChangedGround();
    return this.hasPendingUpdates();
  }

  private hasUpdatesInDrawing(): boolean {
    return this.pendingTileFlushQueueIndex < this.pendingTileFlushQueue.length;
  }

  hasPendingUpdates(): boolean {
    return this.hasUpdatesInDrawing() || this.pendingTileUpdates.size > 0;
  }

  private processPendingTileUpdate(tile: TileUpdate): void {
    const key = getTileKey(tile.x, tile.y);
    const looksAsBefore = haveSameLook(tile, this.tileStateCache.get(key));
    this.tileStateCache.set(key, tile);
    const deferred = this.deferredEntityVisualUpdatesByKey.get(key);
    if (deferred) deferred.tile = tile;
    else if (looksAsBefore && !this.cellsDrawnOtherwise.has(key)) this.reconcileBillboard(key, tile);
    else this.drawChangedTile(key, tile);
  }

  private drawChangedTile(key: TileKey, tile: TileUpdate): void {
    const { terrainMemory, tileRenderer } = this.view;
    const groundBefore = terrainMemory.lastKnownTerrain.get(key)?.glyph;
    this.cellsDrawnOtherwise.delete(key);
    tileRenderer.updateTile(tile);
    if (groundBefore !== terrainMemory.lastKnownTerrain.get(key)?.glyph)
      this.cellsWithChangedGround.push(tile);
  }

  /** What stands there is drawn on the same floor as its surroundings. */
  private refreshCellsBesideChangedGround(): void {
    const { monsterBillboards } = this.view.entityBillboards;
    const cells = new Map<TileKey, MapCell>();
    for (const { x, y } of this.cellsWithChangedGround.splice(0)) {
      for (const { dx, dy } of DIRECTIONS) {
        const key = getTileKey(x + dx, y + dy);
        if (monsterBillboards.has(key)) cells.set(key, { x: x + dx, y: y + dy });
      }
    }
    for (const { x, y } of cells.values()) this.refreshTileVisualFromStateCache(x, y);
  }

  /** A cell that looks as before needs no drawing, unless its sprite went or stayed behind when the hero passed. */
  private reconcileBillboard(key: TileKey, tile: TileUpdate): void {
    const { tileRenderer, entityBillboards } = this.view;
    const isWanted = tileRenderer.shouldShowEntityBillboard(tile);
    // Drawn again as a whole, since who stands under a ray stays there.
    if (isWanted !== entityBillboards.monsterBillboards.has(key)) tileRenderer.updateTile(tile);
  }

  /** A cell that can't be drawn must not keep the others from it. It is tried again when the game next sends it. */
  private drawTile(tile: MapCell, draw: () => void): void {
    try {
      draw();
    } catch (error) {
      console.error(`Failed to draw the map cell at (${tile.x}, ${tile.y}):`, error);
      this.tileStateCache.delete(getTileKey(tile.x, tile.y));
    }
  }

  // --- cells that wait for somebody on the way

  /** In place of whoever headed for the cell before. */
  deferEntityVisualUpdate(key: TileKey, transitionId: string, tile: TileUpdate | null): void {
    this.deferredEntityVisualUpdatesByKey.set(key, { transitionId, tile });
  }

  applyDeferredEntityVisualUpdateForKey(key: TileKey, transitionId: string): void {
    const deferred = this.deferredEntityVisualUpdatesByKey.get(key);
    if (deferred?.transitionId !== transitionId) return;
    this.deferredEntityVisualUpdatesByKey.delete(key);
    const tile = deferred.tile ?? this.tileStateCache.get(key);
    if (tile) this.drawTile(tile, () => this.drawChangedTile(key, tile));
    // Whoever hurries on or is struck is drawn before his update has had its turn.
    if (deferred.tile && !haveSameLook(deferred.tile, this.tileStateCache.get(key))) {
      this.cellsDrawnOtherwise.add(key);
    }
  }

  applyDeferredUpdatesForTransition(transitionId: string): void {
    for (const key of this.deferredEntityVisualUpdatesByKey.keys()) {
      this.applyDeferredEntityVisualUpdateForKey(key, transitionId);
    }
  }

  // --- drawing again what is known

  /** For changes of how cells look. */
  refreshTilesFromStateCache(): void {
    for (const [key, tile] of this.tileStateCache) {
      if (this.deferredEntityVisualUpdatesByKey.has(key)) continue;
      this.drawTile(tile, () => this.view.tileRenderer.updateTile(tile));
    }
  }

  /** The ground without what lay or stood there, until the game sends the cell. */
  showGround(key: TileKey): void {
    const cell = parseTileKey(key);
    if (cell) this.showRemembered(cell, this.view.terrainMemory.lastKnownTerrain.get(key));
  }

  /** In place of what the game last showed there, until it sends the cell. */
  showRemembered({ x, y }: MapCell, remembered: TerrainSnapshot | null | undefined): void {
    if (!remembered) return;
    this.view.tileRenderer.updateTile({ x, y, ...remembered });
    this.cellsDrawnOtherwise.add(getTileKey(x, y));
  }

  refreshTileVisualFromStateCache(x: number, y: number): void {
    const { core, tileRenderer } = this.view;
    const key = getTileKey(x, y);
    if (this.deferredEntityVisualUpdatesByKey.has(key)) return;
    const tile = this.tileStateCache.get(key);
    if (tile) {
      logAsciiPlayerTileDebug(core, 'refresh_from_cache_update_tile', x, y, tile);
      this.drawTile(tile, () => tileRenderer.updateTile(tile));
    } else {
      logAsciiPlayerTileDebug(core, 'refresh_from_cache_missing_snapshot', x, y);
    }
  }
}

function haveSameLook(tile: TileUpdate, other: TileUpdate | undefined): boolean {
  return (
    other !== undefined &&
    buildTileStateSignatureFromPayload(tile) === buildTileStateSignatureFromPayload(other)
  );
}

function isFrameBudgetSpent(drawn: number, startMs: number): boolean {
  if (drawn < TILE_FLUSH_MIN_PER_FRAME) return false;
  return drawn >= TILE_FLUSH_MAX_PER_FRAME || performance.now() - startMs >= TILE_FLUSH_FRAME_BUDGET_MS;
}
