import type { MapGlyphEvent } from '../../runtime/protocol';
import type { BillboardLook } from '../map/billboard-look';
import type { TileUpdate } from '../map/terrain-memory';
import { getTileKey, type TileKey } from '../map/tile-key';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';

type TrackedTile = TileUpdate & Partial<Pick<MapGlyphEvent, 'isRuntimeUndiscoveredClear'>>;

/** Which creature stands where, by the ids that the game gives them; 0 is the hero. */
export class MonsterTracker {
  /** Who has left his cell stays in it for a while: he may turn up on another with the same burst of updates. */
  readonly runtimeMonsterTileKeyById = new Map<number, TileKey>();
  readonly runtimeMonsterIdByTileKey = new Map<TileKey, number>();
  /** The cell on which the game last showed each of them, as it looked then. Who is slain may be gone from the map. */
  private readonly runtimeMonsterLastSeenStateById = new Map<number, TrackedTile>();

  constructor(
    private readonly view: Pick<WorldView, 'moveTransitions' | 'tileRenderer' | 'tileUpdateQueue'>,
  ) {}

  clearLevel(): void {
    this.runtimeMonsterTileKeyById.clear();
    this.runtimeMonsterIdByTileKey.clear();
    this.runtimeMonsterLastSeenStateById.clear();
  }

  /** For each cell that the game shows, before it is drawn. */
  updateRuntimeMonsterTrackingFromTile(tile: TrackedTile): void {
    const { monsterId: id, isRuntimeUndiscoveredClear = false } = tile;
    // A refresh that can't tell who is there.
    if (id === undefined) return;
    const key = getTileKey(tile.x, tile.y);
    this.runtimeMonsterIdByTileKey.delete(key);
    if (id === null) return;
    if (isRuntimeUndiscoveredClear) {
      // It may be known to stand elsewhere by now.
      if (this.runtimeMonsterTileKeyById.get(id) === key) this.removeRuntimeMonsterTrackingById(id);
      return;
    }
    this.runtimeMonsterLastSeenStateById.set(id, tile);
    const previousKey = this.runtimeMonsterTileKeyById.get(id);
    if (previousKey !== undefined && previousKey !== key) {
      const { moveTransitions } = this.view;
      const isOnTheWay = moveTransitions.startRuntimeMonsterMoveTransition(id, previousKey, key, tile);
      if (this.runtimeMonsterIdByTileKey.get(previousKey) === id) {
        // The game has not told yet what is there without it.
        this.runtimeMonsterIdByTileKey.delete(previousKey);
        if (!isOnTheWay) this.view.tileUpdateQueue.showGround(previousKey);
      }
    }
    this.runtimeMonsterTileKeyById.set(id, key);
    this.runtimeMonsterIdByTileKey.set(key, id);
  }

  resolveRuntimeMonsterLastSeenTileById(id: number): MapCell | null {
    return this.runtimeMonsterLastSeenStateById.get(id) ?? null;
  }

  /** Null for who was never seen, or isn't shown as a sprite. */
  resolveRuntimeMonsterBillboardAppearanceById(id: number): BillboardLook | null {
    const tile = this.runtimeMonsterLastSeenStateById.get(id);
    return tile ? this.view.tileRenderer.describeStandingSprite(tile) : null;
  }

  /** Its id may be given to another. */
  forgetMonster(id: number): void {
    this.removeRuntimeMonsterTrackingById(id);
    this.runtimeMonsterLastSeenStateById.delete(id);
  }

  private removeRuntimeMonsterTrackingById(id: number): void {
    const key = this.runtimeMonsterTileKeyById.get(id);
    if (key !== undefined && this.runtimeMonsterIdByTileKey.get(key) === id)
      this.runtimeMonsterIdByTileKey.delete(key);
    this.runtimeMonsterTileKeyById.delete(id);
  }

  /** When all that the game has shown is drawn: who left a cell and was not seen elsewhere has no cell. */
  finalizePendingRuntimeMonsterVacatedTracking(): void {
    for (const [id, key] of this.runtimeMonsterTileKeyById) {
      if (this.runtimeMonsterIdByTileKey.get(key) !== id) this.runtimeMonsterTileKeyById.delete(id);
    }
  }
}
