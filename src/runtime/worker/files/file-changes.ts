import { heroFileOf, isBonesFileName, isCheckpointFile, isLoadableFile } from '../../../config/save-names';
import { getFileName } from './game-file-paths';
import { hasNewScore, isScoreFile } from './score-lines';
import type { StoredFileRecord } from './stored-files';

// What of a game's files is to be stored now, decided over plain records.

/** Files by their paths. */
export type FileRecords = ReadonlyMap<string, StoredFileRecord>;

export interface KeptFiles {
  /** The save directory: saved games, and the level files of running and interrupted ones. */
  saves: FileRecords;
  /** The scores, and whatever else the game keeps in "/". */
  rootFiles: FileRecords;
}

export interface FileChange {
  path: string;
  before?: StoredFileRecord;
  /** Missing when the file is gone. */
  after?: StoredFileRecord;
}

export interface KeptChanges {
  saves: FileChange[];
  rootFiles: FileChange[];
}

export interface GameProgress {
  /** What the file names of the playing hero begin with. */
  heroFile: string;
  /** The game's program has ended as it should. */
  hasEnded: boolean;
}

/** The changes between what is stored and what the game has now, without those that have to wait for others. */
export function chooseChanges(stored: KeptFiles, present: KeptFiles, progress: GameProgress): KeptChanges {
  const saves = findChanges(stored.saves, present.saves);
  const rootFiles = findChanges(stored.rootFiles, present.rootFiles);
  if (progress.hasEnded) return { saves, rootFiles };
  const hasScore = rootFiles.some(({ path, before, after }) => {
    return after !== undefined && isScoreFile(path) && hasNewScore(before, after);
  });
  const hasBones = saves.some(
    ({ path, before, after }) => !before && after && isBonesFileName(getFileName(path)),
  );
  // A hero who has died is stored as dead in one go, when his score stands and the game has removed his level files.
  const isDead = hasScore && !hasLock(present.saves, progress.heroFile);
  if ((hasScore || hasBones) && !isDead) return { saves: [], rootFiles: [] };
  const mustWait = (hero: string) => {
    if (canBeResumed(stored.saves, hero) && !canBeResumed(present.saves, hero)) return !hasScore;
    return isCheckpointHalfWritten(saves, present.saves, hero);
  };
  const waiting = new Set([...new Set(saves.map(({ path }) => heroOf(path)))].filter(mustWait));
  return { saves: saves.filter(({ path }) => !waiting.has(heroOf(path))), rootFiles };
}

function findChanges(before: FileRecords, after: FileRecords): FileChange[] {
  const removed = [...before].filter(([path]) => !after.has(path));
  const written = [...after].filter(([path, record]) => !isSame(record, before.get(path)));
  return [
    ...removed.map(([path, record]) => ({ path, before: record })),
    ...written.map(([path, record]) => ({ path, before: before.get(path), after: record })),
  ];
}

function isSame({ contents, gameOptions }: StoredFileRecord, other: StoredFileRecord | undefined): boolean {
  if (contents.length !== other?.contents.length || gameOptions !== other.gameOptions) return false;
  return contents.every((byte, index) => byte === other.contents[index]);
}

function heroOf(path: string): string {
  return heroFileOf(getFileName(path));
}

function hasLock(saves: FileRecords, hero: string): boolean {
  return hero !== '' && [...saves.keys()].some((path) => getFileName(path) === `${hero}.0`);
}

/** A hero is gone when there is neither a saved game nor a whole checkpoint of him. */
function canBeResumed(saves: FileRecords, hero: string): boolean {
  if (hero === '') return false;
  return [...saves].some(([path, { contents }]) => {
    return heroOf(path) === hero && isLoadableFile(getFileName(path), contents.length);
  });
}

/**
 * The first file of a checkpoint tells which levels belong to it, and is written last. It may come out as it was: a name
 * for somebody on the level changes only that.
 */
function isCheckpointHalfWritten(changes: readonly FileChange[], saves: FileRecords, hero: string): boolean {
  const [firstPath, first] =
    [...saves].find(([path, { contents }]) => {
      return hero !== '' && getFileName(path) === `${hero}.0` && isCheckpointFile(path, contents.length);
    }) ?? [];
  const changed = changes.filter(({ path }) => heroOf(path) === hero);
  if (!first || changed.some(({ path }) => path === firstPath)) return false;
  return changed.some(({ after }) => !after || after.timestamp > first.timestamp);
}

/** The heroes whose checkpoints are new or have gone on, as the names of their files begin. */
export function findNewCheckpoints(changes: readonly FileChange[]): string[] {
  return changes
    .filter(
      ({ path, after }) => after && heroOf(path) !== '' && isCheckpointFile(path, after.contents.length),
    )
    .map(({ path }) => heroOf(path));
}
