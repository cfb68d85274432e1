import type { RuntimeLevelIdentity } from '../../runtime/protocol';
import type { BloodGroundCacheSnapshot } from '../entities/effects/blood-snapshot';
import type { WorldView } from '../world-view';

/** Keeps the blood on each level until the hero comes back, or the game draws it anew. All else the game tells again. */
export class LevelMemory {
  /** By the levels' names. */
  private readonly leftLevels = new Map<string, BloodGroundCacheSnapshot | null>();
  /** Null while no level is on screen. */
  private shownLevel: string | null = null;

  constructor(private readonly view: Pick<WorldView, 'bloodGround'>) {}

  /** Before the map is cleared. The game may also clear it only to draw the same level anew. */
  leaveLevel(): void {
    if (this.shownLevel === null) return;
    this.leftLevels.set(this.shownLevel, this.view.bloodGround.captureActiveBloodGroundCacheSnapshot());
    this.shownLevel = null;
  }

  /** On the cleared map, before the first cell. */
  enterLevel(level: RuntimeLevelIdentity | null): void {
    this.shownLevel = level && nameLevel(level);
    const blood = this.shownLevel !== null && this.leftLevels.get(this.shownLevel);
    if (blood) this.view.bloodGround.restoreBloodGroundCacheSnapshot(blood);
  }

  clearAllCachedBloodGroundSnapshots(): void {
    this.leftLevels.clear();
  }
}

/** No other level of the game has it. */
export function nameLevel({ ledgerNo, dnum, dlevel }: RuntimeLevelIdentity): string {
  return ledgerNo === null ? `${dnum}:${dlevel}` : String(ledgerNo);
}
