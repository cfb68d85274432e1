import { isAppLoggingEnabled, logAppLine } from '../app-logging';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import { getTileKey, parseTileKey, type TileKey } from './tile-key';

export interface TileRefreshOptions {
  /** Ask the game. Without it the request is only logged: the view's own memory serves. */
  forceRuntime?: boolean;
}

/** The first answer may come from before the change that the request is about. */
const TILE_REFRESH_RETRY_DELAYS_MS = [120, 240];
const FPS_CACHE_ASSUMPTION_REFRESH_COOLDOWN_MS = 280;
const MAX_ASSUMPTION_REFRESHES = 192;
const ASCII_PLAYER_TILE_DEBUG_LOG_THROTTLE_MS = 120;
const MAX_DEBUG_LOG_KEYS = 256;

type RefreshParts = Pick<
  WorldView,
  'core' | 'connection' | 'infoWindow' | 'terrainMemory' | 'tileRenderer' | 'tileUpdateQueue'
>;

/** Keeps the cells around the hero up to date where the game sends nothing new for them. */
export class PlayerCellRefresh {
  /** The next position of the hero may be on another level. */
  pendingPlayerTileRefreshOnNextPosition = true;
  /** By cell: the timers of the requests that are still to come. */
  private readonly tileRefreshRetryPlansByKey = new Map<TileKey, ReturnType<typeof setTimeout>[]>();
  /** Held back while a window covers the game. */
  private deferredPlayerTileRefreshReason: string | null = null;
  /** When a cell that is drawn from memory was last asked for, in milliseconds since 1970. */
  private readonly fpsCacheAssumptionRefreshLastRequestedAtByKey = new Map<string, number>();
  /** The same for the lines of the debug log. */
  private readonly asciiPlayerTileDebugLastLogAtByKey = new Map<string, number>();

  constructor(private readonly view: RefreshParts) {}

  // --- drawn again from memory

  refreshTilesAfterPlayerPositionUpdate(fromX: number, fromY: number, toX: number, toY: number): void {
    if (fromX === toX && fromY === toY) return;
    this.logAsciiPlayerTileDebug('refresh_after_player_position', toX, toY, {
      from: { x: fromX, y: fromY },
      playerPos: this.view.core.playerPos,
    });
    // What the game last showed on the old cell is the hero, whom one doesn't see in first person.
    if (this.view.core.isFpsMode()) this.refreshVacatedPlayerTileVisualDuringTransition(fromX, fromY);
    else this.view.tileUpdateQueue.refreshTileVisualFromStateCache(fromX, fromY);
    this.view.tileUpdateQueue.refreshTileVisualFromStateCache(toX, toY);
  }

  /** Until the game sends the cell that the hero has left, it shows what is remembered of it. */
  refreshVacatedPlayerTileVisualDuringTransition(x: number, y: number): void {
    const { terrainMemory, tileRenderer } = this.view;
    const remembered = terrainMemory.getPlayerTileUnderlaySnapshotFromCache(getTileKey(x, y));
    if (remembered) tileRenderer.updateTile({ x, y, ...remembered });
  }

  /** The game's cursor is where the hero is about to be, and was at the previous pending cell. */
  refreshAsciiPlayerTilesForCursorHint(x: number, y: number, previousPendingTile: MapCell | null): void {
    const { core, tileUpdateQueue } = this.view;
    if (!this.isCharacterMode() || !core.hasSeenPlayerPosition) return;
    const { playerPos } = core;
    this.logAsciiPlayerTileDebug('refresh_after_cursor_hint', x, y, { previousPendingTile, playerPos });
    const cells = [playerPos, { x, y }, previousPendingTile ?? playerPos];
    const cellsByKey = new Map(cells.map((cell) => [getTileKey(cell.x, cell.y), cell]));
    for (const cell of cellsByKey.values()) tileUpdateQueue.refreshTileVisualFromStateCache(cell.x, cell.y);
  }

  /** Seen from above, with characters for pictures. */
  private isCharacterMode(): boolean {
    const { core } = this.view;
    return !core.isFpsMode() && core.clientOptions.tilesetMode !== 'tiles';
  }

  // --- asked for from the game

  requestTileUpdate(x: number, y: number, { forceRuntime = false }: TileRefreshOptions = {}): void {
    if (!forceRuntime) return;
    const { session } = this.view.connection;
    logAppLine(
      session ? `Requesting tile update at (${x}, ${y})` : 'Cannot request tile update - runtime not started',
    );
    session?.requestTileUpdate(x, y);
  }

  /** The latest request for a cell takes the place of the earlier ones, whether the game is asked or not. */
  requestTileUpdateWithRetry(x: number, y: number, options: TileRefreshOptions = {}): void {
    this.requestTileUpdate(x, y, options);
    const key = getTileKey(x, y);
    this.clearTileRefreshRetryPlan(key);
    if (!options.forceRuntime) return;
    const retry = () => this.requestTileUpdate(x, y, options);
    const timers = TILE_REFRESH_RETRY_DELAYS_MS.map((delayMs) => setTimeout(retry, delayMs));
    this.tileRefreshRetryPlansByKey.set(key, timers);
  }

  clearTileRefreshRetryPlan(key: TileKey): void {
    for (const timer of this.tileRefreshRetryPlansByKey.get(key) ?? []) clearTimeout(timer);
    this.tileRefreshRetryPlansByKey.delete(key);
  }

  clearAllTileRefreshRetryPlans(): void {
    for (const key of this.tileRefreshRetryPlansByKey.keys()) this.clearTileRefreshRetryPlan(key);
  }

  requestPlayerTileRefresh(reason: string, options: TileRefreshOptions = {}): void {
    const { core, connection, infoWindow } = this.view;
    if (!connection.session) return;
    if (infoWindow.infoMenuBlockingActive) {
      this.deferredPlayerTileRefreshReason = reason || 'deferred';
      logAppLine(`Deferring player tile refresh (${reason}) until blocking info menu closes`);
      return;
    }
    const { x, y } = core.playerPos;
    logAppLine(`Requesting player tile refresh (${reason}) at (${x}, ${y})`);
    this.requestTileUpdateWithRetry(x, y, options);
  }

  flushDeferredPlayerTileRefreshIfNeeded(suffix: string): void {
    const reason = this.deferredPlayerTileRefreshReason;
    if (!reason) return;
    this.deferredPlayerTileRefreshReason = null;
    this.requestPlayerTileRefresh(`${reason}-${suffix}`);
  }

  /** A cell in first person is drawn from memory, which may be out of date. */
  maybeRequestRuntimeTileRefreshForFpsCacheAssumption(key: string, reason: string): void {
    const { core, connection } = this.view;
    const cell = parseTileKey(key);
    if (!cell || !connection.session || !core.isFpsMode()) return;
    const lastRequests = this.fpsCacheAssumptionRefreshLastRequestedAtByKey;
    const cooldownMs = FPS_CACHE_ASSUMPTION_REFRESH_COOLDOWN_MS;
    if (!isDue(lastRequests, key, cooldownMs, MAX_ASSUMPTION_REFRESHES)) return;
    if (cell.x === core.playerPos.x && cell.y === core.playerPos.y) {
      this.requestPlayerTileRefresh(`fps-cache-assumption-${reason}`);
      return;
    }
    logAppLine(
      `Requesting tile update to replace FPS cache assumption (${reason}) at (${cell.x}, ${cell.y})`,
    );
    this.requestTileUpdate(cell.x, cell.y);
  }

  /** After an action with a direction, such as kicking or opening a door. */
  requestDirectionalAnswerTileRefresh(direction: { dx: number; dy: number } | null): void {
    const { core, connection } = this.view;
    if (!connection.session) return;
    const { x, y } = core.playerPos;
    this.requestTileUpdateWithRetry(x, y);
    if (direction) this.requestTileUpdateWithRetry(x + direction.dx, y + direction.dy);
  }

  requestAreaUpdate(centerX: number, centerY: number, radius = 3): void {
    const { session } = this.view.connection;
    logAppLine(
      session
        ? `Requesting area update centered at (${centerX}, ${centerY}) with radius ${radius}`
        : 'Cannot request area update - runtime not started',
    );
    session?.requestAreaUpdate(centerX, centerY, radius);
  }

  requestPlayerAreaUpdate(radius = 5): void {
    const { x, y } = this.view.core.playerPos;
    this.requestAreaUpdate(x, y, radius);
  }

  // --- the debug log of the hero's cell in the character modes

  logAsciiPlayerTileDebug(event: string, x: number, y: number, details: object = {}): void {
    if (!isAppLoggingEnabled() || !this.isCharacterMode()) return;
    const key = `${event}:${x},${y}`;
    const throttleMs = ASCII_PLAYER_TILE_DEBUG_LOG_THROTTLE_MS;
    if (!isDue(this.asciiPlayerTileDebugLastLogAtByKey, key, throttleMs, MAX_DEBUG_LOG_KEYS)) return;
    logAppLine(`[ASCII_PLAYER_TILE_DEBUG] ${event}`, {
      nowMs: Date.now(),
      tileX: x,
      tileY: y,
      ...details,
    });
  }
}

/** Notes the time, unless the last time is too close. A map that grows too long forgets what is long past. */
function isDue(lastTimes: Map<string, number>, key: string, intervalMs: number, maxSize: number): boolean {
  const nowMs = Date.now();
  if (nowMs - (lastTimes.get(key) ?? Number.NEGATIVE_INFINITY) < intervalMs) return false;
  lastTimes.set(key, nowMs);
  if (lastTimes.size <= maxSize) return true;
  for (const [oldKey, timeMs] of lastTimes) {
    if (nowMs - timeMs > 8 * intervalMs) lastTimes.delete(oldKey);
  }
  return true;
}
