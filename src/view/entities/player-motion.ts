import { getTileKey, type TileKey } from '../map/tile-key';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';

const HERO_ID = 0;

type PlayerParts = Pick<
  WorldView,
  'core' | 'cameras' | 'inventory' | 'stepClock' | 'monsterTracker' | 'moveTransitions'
>;

/** Turns the game's reports of the hero's cell into steps that one sees. */
export class PlayerMotion {
  /** The game has told where the hero is on this level. */
  private isOnLevel = false;

  constructor(private readonly view: PlayerParts) {}

  clearLevel(): void {
    this.isOnLevel = false;
  }

  /** Call it while the view still has the hero on his old cell. */
  recordPlayerMovement(to: MapCell): void {
    const { core, cameras, inventory, stepClock } = this.view;
    const from = core.playerPos;
    const fromKey = getTileKey(from.x, from.y);
    const toKey = getTileKey(to.x, to.y);
    // The game may tell where he arrives before it clears the old level away. Then the new one shows him already.
    const isOnLevel = this.isOnLevel || this.isShownOn(fromKey);
    this.isOnLevel = true;
    if (!core.hasSeenPlayerPosition) {
      core.hasSeenPlayerPosition = true;
      inventory.postponeStartupInventoryRefresh();
      return;
    }
    if (fromKey === toKey) return;
    if (!isOnLevel) {
      cameras.resetStepCamera();
      if (!core.isFpsMode()) cameras.recenterCameraOnPlayerIfNeeded();
      return;
    }
    const durationMs = stepClock.reserveSharedStepMotionDurationMs();
    if (core.isFpsMode()) return;
    this.startOverheadStep(fromKey, toKey, durationMs);
    cameras.followPlayerStep();
  }

  /** He is on his way from there, though the game still shows him on that cell. */
  hasLeft({ x, y }: MapCell): boolean {
    return this.view.moveTransitions.isPlayerOnTheWay() && this.isShownOn(getTileKey(x, y));
  }

  private isShownOn(key: TileKey): boolean {
    return this.view.monsterTracker.runtimeMonsterIdByTileKey.get(key) === HERO_ID;
  }

  private startOverheadStep(fromKey: TileKey, toKey: TileKey, durationMs: number): void {
    const { monsterTracker, moveTransitions } = this.view;
    const displaced = monsterTracker.runtimeMonsterIdByTileKey.get(toKey) ?? HERO_ID;
    if (displaced !== HERO_ID) {
      moveTransitions.startProvisionalPlayerSwapTransitions(displaced, fromKey, toKey, durationMs);
      return;
    }
    // If he is on his way, he goes on as soon as the game shows him on his new cell.
    const isLedByCells = monsterTracker.runtimeMonsterTileKeyById.has(HERO_ID);
    if (isLedByCells && moveTransitions.isPlayerOnTheWay()) return;
    moveTransitions.startPlayerMoveTransition(fromKey, toKey, durationMs);
  }
}
