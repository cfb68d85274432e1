import type { RuntimeLevelIdentity } from '../../runtime/protocol';
import type { BloodGroundCacheSnapshot } from '../entities/effects/blood-snapshot';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import type { TileKey } from './tile-key';

/** As the hero last left it. */
interface LeftLevel {
  litFloors: readonly TileKey[];
  /** Which they are depends on the way that the hero has taken. */
  inferredWalls: readonly MapCell[];
  bloodGround: BloodGroundCacheSnapshot | null;
}

type LevelParts = Pick<
  WorldView,
  'terrainMemory' | 'tileUpdateQueue' | 'roomDecorRefresh' | 'darkCorridorWalls' | 'bloodGround'
>;

/** Keeps what the game doesn't tell again of a level when the hero comes back to it, or when it draws one anew. */
export class LevelMemory {
  /** By the levels' names. */
  private readonly leftLevels = new Map<string, LeftLevel>();
  /** Null while no level is on screen. */
  private shownLevel: string | null = null;

  constructor(private readonly view: LevelParts) {}

  /** Before the map is cleared. The game may also clear it only to draw the same level anew. */
  leaveLevel(): void {
    if (this.shownLevel === null) return;
    const { terrainMemory, tileUpdateQueue, darkCorridorWalls, bloodGround } = this.view;
    tileUpdateQueue.drainPendingTileUpdates();
    this.leftLevels.set(this.shownLevel, {
      litFloors: [...terrainMemory.litFloors],
      inferredWalls: darkCorridorWalls.listWalls(),
      bloodGround: bloodGround.captureActiveBloodGroundCacheSnapshot(),
    });
    this.shownLevel = null;
  }

  /**
   * On the cleared map, before the first cell. The game shows again what the hero remembers of a level, and only that is
   * drawn. What it doesn't tell comes from here: where rooms are, the rock beside corridors, and blood.
   */
  enterLevel(level: RuntimeLevelIdentity | null): void {
    this.shownLevel = level && nameLevel(level);
    const left = this.shownLevel !== null && this.leftLevels.get(this.shownLevel);
    if (!left) return;
    const { terrainMemory, roomDecorRefresh, darkCorridorWalls, bloodGround } = this.view;
    for (const floor of left.litFloors) terrainMemory.litFloors.add(floor);
    roomDecorRefresh.recallRooms();
    darkCorridorWalls.restoreWalls(left.inferredWalls);
    if (left.bloodGround) bloodGround.restoreBloodGroundCacheSnapshot(left.bloodGround);
  }

  clearAllCachedBloodGroundSnapshots(): void {
    for (const level of this.leftLevels.values()) level.bloodGround = null;
  }
}

/** No other level of the game has it. */
function nameLevel({ ledgerNo, dnum, dlevel }: RuntimeLevelIdentity): string {
  return ledgerNo === null ? `${dnum}:${dlevel}` : String(ledgerNo);
}
