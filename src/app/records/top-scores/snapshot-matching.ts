import { formatHeroFileName } from '../../../config/save-names';
import { cutToUtf8Bytes } from '../../../runtime/worker/game/utf8-text';
import { withoutRank } from '../../../view/hero/hero-name';
import type { RunSnapshotRecord } from '../run-snapshot';
import { cleanText } from '../stored-values';
import { normalizeDateKey, parseDateMs } from './score-dates';
import type { TopScoreEntry } from './top-score-entry';

// The game writes its score lines and the archive its snapshots, and neither knows of the other. Here each line finds
// the snapshot of its run: by name and turns, else by what else both hold.

/** The game cuts names in its `record`. */
const NAME_VARIANT_MAX_BYTES = 10;
const SNAPSHOT_MATCH_WINDOW_MS = 5 * 60 * 1000;

/** One way to find the snapshot of an entry: both have a key in common. */
interface Match {
  listSnapshotKeys(snapshot: RunSnapshotRecord, names: readonly string[]): string[];
  listEntryKeys(entry: TopScoreEntry, names: readonly string[]): string[];
  /** The snapshot must have been taken when the entry's game ended. */
  isTimed?: boolean;
}

/** The surest first. */
const MATCHES: readonly Match[] = [
  {
    listSnapshotKeys: (snapshot, names) => buildNameTurnsKeys(names, getSnapshotTurns(snapshot)),
    listEntryKeys: ({ turns }, names) => buildNameTurnsKeys(names, turns),
    isTimed: true,
  },
  {
    listSnapshotKeys: (snapshot, names) => [
      snapshot.scoreKey,
      ...buildNamePointsTurnsKeys(names, getSnapshotPoints(snapshot), getSnapshotTurns(snapshot)),
    ],
    listEntryKeys: ({ points, turns }, names) => buildNamePointsTurnsKeys(names, points, turns),
  },
  {
    listSnapshotKeys: (snapshot, names) => [
      snapshot.fallbackScoreKey,
      ...buildNamePointsKeys(names, getSnapshotPoints(snapshot)),
    ],
    listEntryKeys: ({ points }, names) => buildNamePointsKeys(names, points),
  },
  {
    listSnapshotKeys: ({ capturedAtIso }, names) => buildNameDateKeys(names, capturedAtIso),
    listEntryKeys: ({ source, turns, endtime, deathdate }, names) =>
      source === 'record' && turns === null && parseDateMs(endtime) === null
        ? buildNameDateKeys(names, deathdate)
        : [],
  },
];

/** Each snapshot goes to one entry at most. The newest snapshots come first. */
export function attachRunSnapshots(
  entries: readonly TopScoreEntry[],
  snapshots: readonly RunSnapshotRecord[],
): TopScoreEntry[] {
  const index = indexSnapshots(snapshots);
  const used = new Set<RunSnapshotRecord>();

  const findSnapshot = (entry: TopScoreEntry): RunSnapshotRecord | undefined => {
    const names = buildNameVariants(entry.name);
    const endMs = parseDateMs(entry.endtime);
    const isNearEnd = ({ capturedAtMs }: RunSnapshotRecord) =>
      endMs === null || Math.abs(capturedAtMs - endMs) <= SNAPSHOT_MATCH_WINDOW_MS;
    for (const [rank, { listEntryKeys, isTimed }] of MATCHES.entries()) {
      for (const key of listEntryKeys(entry, names)) {
        const unused = (index.get(`${rank}|${key}`) ?? []).filter((snapshot) => !used.has(snapshot));
        const candidates = isTimed ? unused.filter(isNearEnd) : unused;
        if (candidates.length > 0) return pickClosest(candidates, entry.points, endMs);
      }
    }
    return undefined;
  };

  return entries.map((entry) => {
    const detail = findSnapshot(entry);
    if (!detail) return entry;
    used.add(detail);
    // The lines of some games tell neither.
    const turns = entry.turns ?? getSnapshotTurns(detail);
    return { ...entry, turns, endtime: entry.endtime || detail.capturedAtIso, detail };
  });
}

/** By the rank of the match, and its key. */
function indexSnapshots(snapshots: readonly RunSnapshotRecord[]): Map<string, RunSnapshotRecord[]> {
  const index = new Map<string, RunSnapshotRecord[]>();
  for (const snapshot of snapshots) {
    const names = [getSnapshotName(snapshot), snapshot.heroName].flatMap(buildNameVariants);
    const keys = MATCHES.flatMap(({ listSnapshotKeys }, rank) =>
      listSnapshotKeys(snapshot, names).map((key) => `${rank}|${key}`),
    );
    for (const key of new Set(keys)) index.set(key, [...(index.get(key) ?? []), snapshot]);
  }
  return index;
}

function pickClosest(
  candidates: readonly RunSnapshotRecord[],
  points: number,
  endMs: number | null,
): RunSnapshotRecord | undefined {
  const timeDistance = ({ capturedAtMs }: RunSnapshotRecord) =>
    endMs === null ? 0 : Math.abs(capturedAtMs - endMs);
  const pointsDistance = (snapshot: RunSnapshotRecord) => Math.abs(getSnapshotPoints(snapshot) - points);
  return candidates.toSorted(
    (one, other) =>
      timeDistance(one) - timeDistance(other) ||
      pointsDistance(one) - pointsDistance(other) ||
      other.capturedAtMs - one.capturedAtMs,
  )[0];
}

// --- What a snapshot knows of itself; older ones only have the status line

export function getSnapshotName({ playerName, playerStats }: RunSnapshotRecord): string {
  return playerName || cleanText(playerStats.name);
}

export function getSnapshotTurns({ turns, playerStats }: RunSnapshotRecord): number {
  return turns ?? Math.trunc(playerStats.time);
}

export function getSnapshotPoints({ points, playerStats }: RunSnapshotRecord): number {
  return points ?? Math.trunc(playerStats.score);
}

// --- Keys: one for each form of the name

/**
 * With and without the rank that the status line adds, and both as the game cuts them. Heroes were once renamed after
 * their files, so all are written in that form.
 */
function buildNameVariants(name: string): string[] {
  const whole = cleanText(name).toLowerCase();
  if (whole === '') return [];
  const names = [whole, withoutRank(whole)].map(formatHeroFileName);
  return [...new Set([...names, ...names.map((variant) => cutToUtf8Bytes(variant, NAME_VARIANT_MAX_BYTES))])];
}

function buildNameTurnsKeys(names: readonly string[], turns: number | null): string[] {
  return turns === null ? [] : names.map((name) => `${name}|${turns}`);
}

function buildNamePointsTurnsKeys(names: readonly string[], points: number, turns: number | null): string[] {
  return names.map((name) => `${name}|${points}|${turns ?? ''}`);
}

function buildNamePointsKeys(names: readonly string[], points: number): string[] {
  return names.map((name) => `${name}|${points}`);
}

function buildNameDateKeys(names: readonly string[], date: string): string[] {
  const day = normalizeDateKey(date);
  return day === '' ? [] : names.map((name) => `${name}|${day}`);
}
