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

/** Each snapshot goes to one entry at most. The newest snapshots come first. */
export function attachRunSnapshots(
  entries: readonly TopScoreEntry[],
  snapshots: readonly RunSnapshotRecord[],
): TopScoreEntry[] {
  const index = indexSnapshots(snapshots);
  const used = new Set<RunSnapshotRecord>();
  return entries.map((entry) => {
    const detail = findSnapshot(entry, index, used);
    if (!detail) return entry;
    used.add(detail);
    // The lines of some games tell neither.
    const turns = entry.turns ?? getSnapshotTurns(detail);
    return { ...entry, turns, endtime: entry.endtime || detail.capturedAtIso, detail };
  });
}

type SnapshotsByKey = Map<string, RunSnapshotRecord[]>;

interface SnapshotIndex {
  byTurns: SnapshotsByKey;
  byPointsAndTurns: SnapshotsByKey;
  byPoints: SnapshotsByKey;
  byDate: SnapshotsByKey;
}

function indexSnapshots(snapshots: readonly RunSnapshotRecord[]): SnapshotIndex {
  const index: SnapshotIndex = {
    byTurns: new Map(),
    byPointsAndTurns: new Map(),
    byPoints: new Map(),
    byDate: new Map(),
  };
  for (const snapshot of snapshots) {
    const names = [getSnapshotName(snapshot), snapshot.heroName].flatMap(buildNameVariants);
    const turns = getSnapshotTurns(snapshot);
    const points = getSnapshotPoints(snapshot);
    const { scoreKey, fallbackScoreKey, capturedAtIso } = snapshot;
    addSnapshot(index.byTurns, snapshot, buildNameTurnsKeys(names, turns));
    addSnapshot(index.byPointsAndTurns, snapshot, [
      scoreKey,
      ...buildNamePointsTurnsKeys(names, points, turns),
    ]);
    addSnapshot(index.byPoints, snapshot, [fallbackScoreKey, ...buildNamePointsKeys(names, points)]);
    addSnapshot(index.byDate, snapshot, buildNameDateKeys(names, capturedAtIso));
  }
  return index;
}

function addSnapshot(snapshots: SnapshotsByKey, snapshot: RunSnapshotRecord, keys: readonly string[]): void {
  for (const key of new Set(keys)) {
    const sameKey = snapshots.get(key);
    if (sameKey) sameKey.push(snapshot);
    else snapshots.set(key, [snapshot]);
  }
}

function findSnapshot(
  entry: TopScoreEntry,
  index: SnapshotIndex,
  used: ReadonlySet<RunSnapshotRecord>,
): RunSnapshotRecord | undefined {
  const names = buildNameVariants(entry.name);
  const { points, turns, source, endtime, deathdate } = entry;
  const endMs = parseDateMs(endtime);
  const isNearEnd = ({ capturedAtMs }: RunSnapshotRecord) =>
    endMs === null || Math.abs(capturedAtMs - endMs) <= SNAPSHOT_MATCH_WINDOW_MS;

  const findByKeys = (
    snapshots: SnapshotsByKey,
    keys: readonly string[],
    fits: (snapshot: RunSnapshotRecord) => boolean = () => true,
  ): RunSnapshotRecord | undefined => {
    for (const key of keys) {
      const candidates = (snapshots.get(key) ?? []).filter(
        (snapshot) => !used.has(snapshot) && fits(snapshot),
      );
      if (candidates.length > 0) return pickClosest(candidates, points, endMs);
    }
    return undefined;
  };

  return (
    findByKeys(index.byTurns, buildNameTurnsKeys(names, turns), isNearEnd) ??
    findByKeys(index.byPointsAndTurns, buildNamePointsTurnsKeys(names, points, turns)) ??
    findByKeys(index.byPoints, buildNamePointsKeys(names, points)) ??
    (source === 'record' && turns === null && endMs === null
      ? findByKeys(index.byDate, buildNameDateKeys(names, deathdate))
      : undefined)
  );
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
