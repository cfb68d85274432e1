import type { RuntimeVersion } from '../../config/runtime-version';
import type { PlayerStats } from '../../view/hero/player-stats';
import type { RunTelemetrySnapshot } from '../../view/hero/run-telemetry-snapshot';
import type { GameOverPostmortemReports } from '../../view/interface/game-ui-state';
import type { HeroOrigin } from './hero-origin';

export const RUN_TIMELINE_EVENT_KINDS = [
  'kill',
  'gold',
  'loot',
  'location',
  'experience-level',
  'trap',
  'escape',
  'search',
  'hidden-find',
  'spell-learned',
  'death',
] as const;

export type RunTimelineEventKind = (typeof RUN_TIMELINE_EVENT_KINDS)[number];

export interface RunTimelineEvent {
  id: string;
  turn: number;
  kind: RunTimelineEventKind;
  label: string;
  /** One sentence. */
  summary: string;
  detail?: string;
  amount?: number;
  /** After the event. */
  total?: number;
  location?: string;
}

export interface StoredInventoryEntry {
  text: string;
  isCategory: boolean;
  accelerator?: string;
  glyphChar?: string;
  tileIndex?: number;
}

/** What is stored of a finished run. */
export interface RunSnapshotRecord {
  id: string;
  runtimeVersion: RuntimeVersion;
  /** Milliseconds since 1970. */
  capturedAtMs: number;
  capturedAtIso: string;
  /** Name, points and turns, by which the game's own score line is found. */
  scoreKey: string;
  /** Without the turns. */
  fallbackScoreKey: string;
  /** With the hero's rank. */
  playerName: string;
  /** Null where the greeting was not heard, as in old records. */
  hero: HeroOrigin | null;
  points: number | null;
  turns: number | null;
  deathMessage: string;
  /** By their labels. */
  attributes: Record<string, string>;
  playerStats: PlayerStats;
  inventory: StoredInventoryEntry[];
  timeline: RunTimelineEvent[];
  tombstoneLines: string[];
  telemetry: RunTelemetrySnapshot;
  postmortemReports: GameOverPostmortemReports;
}
