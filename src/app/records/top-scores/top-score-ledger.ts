import { isRuntimeVersion, type RuntimeVersion } from '../../../config/runtime-version';
import { withoutRank } from '../../../view/hero/hero-name';
import { loadRunSnapshots } from '../run-archive';
import type { RunSnapshotRecord } from '../run-snapshot';
import { isoToUtcDate, parseDateMs } from './score-dates';
import { readTopScoreFiles } from './score-files';
import { isTestingLabel } from './score-labels';
import { formatKeyValueLine, parseRecordText, parseXlogfileText } from './score-lines';
import {
  attachRunSnapshots,
  getSnapshotName,
  getSnapshotPoints,
  getSnapshotTurns,
} from './snapshot-matching';
import { buildTopScoreEntry, type TopScoreEntry } from './top-score-entry';

/** The database of the run archive and its store, by which an entry names its origin. */
const ARCHIVE_DB_NAME = 'vrl-top-score-details-v1';
const ARCHIVE_STORE_NAME = 'details';

/** Every finished game of a build, the best first: the game's own score lines, joined with the run archive. */
export async function loadTopScoreEntries(runtimeVersion: RuntimeVersion): Promise<TopScoreEntry[]> {
  if (!isRuntimeVersion(runtimeVersion)) return [];
  const snapshots = await loadRunSnapshots(runtimeVersion);
  const files = await readTopScoreFiles(runtimeVersion);
  // The same games stand in both files; `record` knows less of them and not all.
  const extended = files.filter(({ filename }) => filename === 'xlogfile').flatMap(parseXlogfileText);
  const lines =
    extended.length > 0
      ? extended
      : files.filter(({ filename }) => filename === 'record').flatMap(parseRecordText);

  const entries = attachRunSnapshots(dropCopies(lines).sort(compareByScore), snapshots);
  const matched = new Set(entries.map(({ detail }) => detail));
  const unmatched = snapshots.filter((snapshot) => !matched.has(snapshot));
  return rankEntries([...entries, ...unmatched.map(topScoreEntryFromSnapshot)].sort(compareByScore));
}

/** Runs in which something was tried out stand among the others, and take no place from them. */
function rankEntries(entries: readonly TopScoreEntry[]): TopScoreEntry[] {
  let rank = 0;
  return entries.map((entry) => {
    if (entry.flagLabels.some(isTestingLabel)) return entry;
    rank += 1;
    return { ...entry, rank };
  });
}

/** The game's files may lie in several databases. */
function dropCopies(entries: readonly TopScoreEntry[]): TopScoreEntry[] {
  const byLine = new Map<string, TopScoreEntry>();
  for (const entry of entries) if (!byLine.has(entry.rawLine)) byLine.set(entry.rawLine, entry);
  return [...byLine.values()];
}

function compareByScore(one: TopScoreEntry, other: TopScoreEntry): number {
  const oneEnd = parseDateMs(one.endtime || one.deathdate);
  const otherEnd = parseDateMs(other.endtime || other.deathdate);
  return (
    other.points - one.points ||
    (oneEnd !== null && otherEnd !== null && otherEnd - oneEnd) ||
    other.sourceLine - one.sourceLine
  );
}

/** For a run that the game's own files don't list. */
function topScoreEntryFromSnapshot(snapshot: RunSnapshotRecord, index: number): TopScoreEntry {
  const { playerStats: stats, capturedAtIso } = snapshot;
  const rawFields = {
    version: snapshot.runtimeVersion,
    points: String(getSnapshotPoints(snapshot)),
    deathdnum: '',
    deathlev: String(stats.dlevel),
    maxlvl: String(stats.dlevel),
    hp: String(stats.hp),
    maxhp: String(stats.maxHp),
    deaths: '',
    deathdate: isoToUtcDate(capturedAtIso),
    birthdate: '',
    uid: '',
    role: snapshot.hero?.role ?? '',
    race: snapshot.hero?.race ?? '',
    gender: snapshot.hero?.gender ?? '',
    align: stats.alignment,
    name: snapshot.heroName || withoutRank(getSnapshotName(snapshot)),
    death: snapshot.deathMessage,
    while: '',
    conduct: '',
    turns: String(getSnapshotTurns(snapshot)),
    achieve: '',
    realtime: '',
    starttime: '',
    endtime: capturedAtIso,
    gender0: '',
    align0: stats.alignment,
    flags: { debug: '0x1', explore: '0x2', '': '' }[snapshot.playMode ?? ''],
    source: ARCHIVE_DB_NAME,
    capturedAt: capturedAtIso,
    scoreKey: snapshot.scoreKey,
  };
  const entry = buildTopScoreEntry(rawFields, formatKeyValueLine(rawFields), {
    source: 'vrl-snapshot',
    sourceDbName: ARCHIVE_DB_NAME,
    sourcePath: `${ARCHIVE_STORE_NAME}/${snapshot.id}`,
    sourceLine: index + 1,
  });
  return { ...entry, id: `vrl-snapshot:${snapshot.id}`, endtime: capturedAtIso, detail: snapshot };
}
