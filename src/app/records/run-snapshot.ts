import type { RuntimeVersion } from '../../config/runtime-version';
import type { TestingMode } from '../../runtime/protocol';
import type { PlayerStats } from '../../view/hero/player-stats';
import type { RunRecord } from '../../view/hero/run-record';
import type { RunTimelineEvent } from '../../view/hero/run-timeline-event';
import type { GameOverPostmortemReports } from '../../view/interface/game-ui-state';

export interface StoredInventoryEntry {
  text: string;
  isCategory: boolean;
  accelerator?: string;
  glyphChar?: string;
  tileIndex?: number;
}

/** What is stored of a finished run. */
export interface RunSnapshotRecord extends Pick<RunRecord, 'hero' | 'telemetry' | 'countedFromTurn'> {
  id: string;
  runtimeVersion: RuntimeVersion;
  /** Of a run in the small dungeon that stood in for the build. */
  standInId?: string;
  /** Milliseconds since 1970. */
  capturedAtMs: number;
  capturedAtIso: string;
  /** Name, points and turns, by which the game's own score line is found. */
  scoreKey: string;
  /** Without the turns. */
  fallbackScoreKey: string;
  /** With the hero's rank. */
  playerName: string;
  /** Without it, and never cut; empty in old records. */
  heroName: string;
  /** Such a run takes no place among the others. Null for an ordinary one. */
  playMode: TestingMode | null;
  points: number | null;
  turns: number | null;
  deathMessage: string;
  /** By their labels. */
  attributes: Record<string, string>;
  playerStats: PlayerStats;
  inventory: StoredInventoryEntry[];
  timeline: RunTimelineEvent[];
  tombstoneLines: string[];
  postmortemReports: GameOverPostmortemReports;
}
