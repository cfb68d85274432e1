import type { RuntimeLevelIdentity, StatusUpdateEvent } from '../../runtime/protocol';
import { logAppLine } from '../app-logging';
import type { WorldView } from '../world-view';
import {
  extractDlevelFromLevelDescriptor,
  formatLocationLabel,
  normalizeBranchDisplayName,
  normalizeDungeonDisplayName,
  normalizeLevelCacheName,
  resolveDungeonFromLevelDescriptor,
} from './level-names';
import { DEFAULT_PLAYER_STATS, type PlayerStats } from './player-stats';
import { resolveStatusFeedback, type StatusFeedback } from './status-feedback';
import {
  convertStatusValue,
  isConditionField,
  parseStatusConditionMaskValue,
  resolveStatKey,
  resolveStatusConditionBlindMask,
  type StatKey,
} from './status-fields';

const MAX_DEBUG_RECORDS = 200;

/** A status update as it came, and the stat that it was taken for. */
export interface StatusDebugRecord extends StatusUpdateEvent {
  /** Milliseconds since 1970. */
  ts: number;
  mappedField: StatKey | null;
}

/** Keeps the status line as the game reports it, field by field. */
export class PlayerStatus {
  readonly playerStats: PlayerStats = { ...DEFAULT_PLAYER_STATS };
  /** Newest first. */
  readonly statusDebugHistory: StatusDebugRecord[] = [];
  /** What a new value is compared with. The first of a game changes nothing, except that gold begins at none. */
  private readonly lastKnownValues = new Map<StatKey, number>([['gold', 0]]);
  private latestRuntimeLevelIdentity: RuntimeLevelIdentity | null = null;
  private latestLevelDescriptorName: string | null = null;
  private hasUnpublishedChange = false;
  /** With the present update the hero became another creature, whose hit points have nothing to do with the old ones. */
  private hasNewShape = false;

  constructor(private readonly view: Pick<WorldView, 'core' | 'publisher'>) {}

  /** Gives what the change means to the player, if anything. The interface only sees whole states of the hero. */
  updatePlayerStats(event: StatusUpdateEvent): StatusFeedback | null {
    const feedback = this.takeField(event);
    if (!event.moreFollow) this.hasNewShape = false;
    if (this.hasUnpublishedChange && !event.moreFollow) {
      this.hasUnpublishedChange = false;
      this.view.publisher.updateStatsDisplay(this.playerStats);
    }
    return feedback;
  }

  private takeField(event: StatusUpdateEvent): StatusFeedback | null {
    const key = resolveStatKey(event, this.view.core.resolveRuntimeVersion());
    this.statusDebugHistory.unshift({ ...event, ts: Date.now(), mappedField: key });
    if (this.statusDebugHistory.length > MAX_DEBUG_RECORDS) this.statusDebugHistory.pop();
    if (isConditionField(event)) {
      this.playerStats.conditionMask =
        parseStatusConditionMaskValue(event.value) ?? this.playerStats.conditionMask;
      this.hasUnpublishedChange = true;
      return null;
    }
    const value = key === null ? null : convertStatusValue(key, event.value);
    if (key === null || value === null) {
      logAppLine(
        `Skipping status update: field=${event.field}, fieldName=${event.fieldName}, value="${event.value}"`,
      );
      return null;
    }
    logAppLine(`Updating status ${key}: ${value}`);
    this.noteShape(key, value);
    this.applyRuntimeLevelIdentity(event.levelIdentity);
    this.storeStat(key, value);
    this.refreshOverviewStyleLocationLabel();
    this.hasUnpublishedChange = true;
    return typeof value === 'number' ? this.compareWithLastKnown(key, value) : null;
  }

  isPlayerBlindForDarkCorridorInference(): boolean {
    const blindMask = resolveStatusConditionBlindMask(this.view.core.resolveRuntimeVersion());
    return (this.playerStats.conditionMask & blindMask) !== 0;
  }

  private compareWithLastKnown(key: StatKey, value: number): StatusFeedback | null {
    const before = this.lastKnownValues.get(key);
    this.lastKnownValues.set(key, value);
    if (before === undefined || (key === 'hp' && this.hasNewShape)) return null;
    return resolveStatusFeedback(key, before, value);
  }

  /** The hero's title names his shape. It also changes when he rises or falls in rank, but so does his level then. */
  private noteShape(key: StatKey, value: number | string): void {
    if (key === 'name') this.hasNewShape = value !== this.playerStats.name;
    if (key === 'level' && value !== this.playerStats.level) this.hasNewShape = false;
  }

  private storeStat(key: StatKey, value: number | string): void {
    const stats = this.playerStats;
    if (key === 'levelDescriptor') this.applyLevelDescriptor(String(value));
    else if (key === 'dungeon') stats.dungeon = normalizeDungeonDisplayName(String(value)) ?? stats.dungeon;
    else if (key === 'maxhp') stats.maxHp = Number(value);
    else if (key === 'maxpower') stats.maxPower = Number(value);
    else Object.assign(stats, { [key]: value });
    // The game tells one or the other.
    if (key === 'level') stats.hitDice = 0;
  }

  // --- where the hero is

  private applyRuntimeLevelIdentity(identity: RuntimeLevelIdentity | null): void {
    if (!identity) return;
    this.latestRuntimeLevelIdentity = identity;
    const stats = this.playerStats;
    stats.dungeon =
      normalizeDungeonDisplayName(identity.dungeonName) ??
      normalizeBranchDisplayName(identity.branchTag) ??
      stats.dungeon;
    // The status line counts from the surface, the identity from the top of the branch.
    const isToldByStatus = this.latestLevelDescriptorName !== null || this.lastKnownValues.has('dlevel');
    if (!isToldByStatus) stats.dlevel = identity.dlevel;
  }

  private applyLevelDescriptor(text: string): void {
    const descriptor = normalizeLevelCacheName(text);
    if (!descriptor) return;
    this.latestLevelDescriptorName = descriptor;
    const stats = this.playerStats;
    stats.dlevel = extractDlevelFromLevelDescriptor(descriptor) ?? stats.dlevel;
    stats.dungeon = resolveDungeonFromLevelDescriptor(
      descriptor,
      this.latestRuntimeLevelIdentity,
      stats.dungeon,
    );
  }

  private refreshOverviewStyleLocationLabel(): void {
    this.playerStats.locationLabel = formatLocationLabel(
      this.latestLevelDescriptorName,
      this.latestRuntimeLevelIdentity,
      this.playerStats.dungeon,
    );
  }
}
