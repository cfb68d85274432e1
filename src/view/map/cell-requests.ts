import { logAppLine } from '../app-logging';
import type { WorldView } from '../world-view';
import { getTileKey, type TileKey } from './tile-key';

/** The first answer may come from before the change that the request is about. */
const TILE_REFRESH_RETRY_DELAYS_MS = [120, 240];

/** Asks the game to show cells once more. */
export class CellRequests {
  /** By cell: the timers of the requests that are still to come. */
  private readonly tileRefreshRetryPlansByKey = new Map<TileKey, ReturnType<typeof setTimeout>[]>();

  constructor(private readonly view: Pick<WorldView, 'core' | 'connection'>) {}

  requestTileUpdate(x: number, y: number): void {
    const { session } = this.view.connection;
    logAppLine(
      session ? `Requesting tile update at (${x}, ${y})` : 'Cannot request tile update - runtime not started',
    );
    session?.requestTileUpdate(x, y);
  }

  /** The latest request for a cell takes the place of the earlier ones. */
  requestTileUpdateWithRetry(x: number, y: number): void {
    this.requestTileUpdate(x, y);
    const key = getTileKey(x, y);
    this.clearTileRefreshRetryPlan(key);
    const timers = TILE_REFRESH_RETRY_DELAYS_MS.map((delayMs) =>
      setTimeout(() => this.requestTileUpdate(x, y), delayMs),
    );
    this.tileRefreshRetryPlansByKey.set(key, timers);
  }

  private clearTileRefreshRetryPlan(key: TileKey): void {
    for (const timer of this.tileRefreshRetryPlansByKey.get(key) ?? []) clearTimeout(timer);
    this.tileRefreshRetryPlansByKey.delete(key);
  }

  clearAllTileRefreshRetryPlans(): void {
    for (const key of this.tileRefreshRetryPlansByKey.keys()) this.clearTileRefreshRetryPlan(key);
  }

  /** Something has changed under the hero that the game, which draws the hero on top, doesn't show by itself. */
  requestPlayerTileRefresh(reason: string): void {
    const { core, connection } = this.view;
    if (!connection.session) return;
    const { x, y } = core.playerPos;
    logAppLine(`Requesting player tile refresh (${reason}) at (${x}, ${y})`);
    this.requestTileUpdateWithRetry(x, y);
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
}
