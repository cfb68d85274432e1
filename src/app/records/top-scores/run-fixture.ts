/*
 * Builds records for tests: run snapshots, score entries and timeline events, each complete with
 * defaults that a caller overrides in part. Entries go through the real `buildTopScoreEntry`, so
 * they have the shape that a parsed line would have.
 */
import { DEFAULT_PLAYER_STATS } from '../../../view/hero/player-stats';
import { createEmptyRunTelemetrySnapshot } from '../../../view/hero/run-telemetry-snapshot';
import type { RunTimelineEvent } from '../../../view/hero/run-timeline-event';
import { createEmptyGameOverPostmortemReports } from '../../../view/interface/game-ui-state';
import type { RunSnapshotRecord } from '../run-snapshot';
import { formatKeyValueLine } from './score-lines';
import { buildTopScoreEntry, type TopScoreEntry } from './top-score-entry';

/** At noon, with 100 points after 50 turns. */
export function createRunSnapshot(changes: Partial<RunSnapshotRecord> = {}): RunSnapshotRecord {
  // Defaults replace only undefined, so a null for points or turns is kept. It then leaves its
  // part of the keys empty and counts as 0 in the player stats.
  const { playerName = 'Tarn the Stripling', points = 100, turns = 50 } = changes;
  const capturedAtMs = changes.capturedAtMs ?? Date.parse('2026-03-01T12:00:00Z');
  const fallbackScoreKey = `${playerName.toLowerCase()}|${points ?? ''}`;
  // Ids, keys and stats are derived from the changed values, and the changes are spread last. The
  // defaults give the score key "tarn the stripling|100|50".
  return {
    id: `${playerName} ${capturedAtMs}`,
    runtimeVersion: '5.0',
    capturedAtMs,
    capturedAtIso: new Date(capturedAtMs).toISOString(),
    scoreKey: `${fallbackScoreKey}|${turns ?? ''}`,
    fallbackScoreKey,
    playerName,
    heroName: '',
    playMode: null,
    hero: null,
    countedFromTurn: null,
    points,
    turns,
    deathMessage: 'killed by a newt',
    attributes: {},
    playerStats: { ...DEFAULT_PLAYER_STATS, name: playerName, score: points ?? 0, time: turns ?? 0 },
    inventory: [],
    timeline: [],
    tombstoneLines: [],
    telemetry: createEmptyRunTelemetrySnapshot(),
    postmortemReports: createEmptyGameOverPostmortemReports(),
    ...changes,
  };
}

/** `fields` as in the game's `xlogfile`. */
export function createTopScoreEntry(
  fields: Record<string, string> = {},
  changes: Partial<TopScoreEntry> = {},
): TopScoreEntry {
  // Merged first, so that the parsed fields and the raw line agree.
  const allFields = { name: 'Tarn', points: '100', turns: '50', ...fields };
  const origin = {
    source: 'xlogfile',
    sourceDbName: 'files',
    sourcePath: '/xlogfile',
    sourceLine: 1,
  } as const;
  // These changes come after parsing and do not show in the raw line.
  return { ...buildTopScoreEntry(allFields, formatKeyValueLine(allFields), origin), ...changes };
}

export function createTimelineEvent(
  kind: RunTimelineEvent['kind'],
  turn: number,
  changes: Partial<RunTimelineEvent> = {},
): RunTimelineEvent {
  // Two events of one kind on the same turn share this id unless the changes set another.
  return { id: `${kind}-${turn}`, turn, kind, label: kind, summary: `${kind} at ${turn}.`, ...changes };
}
