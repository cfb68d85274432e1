import { isScoreFileName } from '../../../config/save-names';
import { getFileName } from './game-file-paths';
import { type StoredFileRecord, toPersistedFileBytes } from './stored-files';

// The files with one line for each game that has ended.

export function isScoreFile(path: string): boolean {
  return isScoreFileName(getFileName(path));
}

/** Two games may have ended with the same line. */
export function hasNewScore(before: StoredFileRecord | undefined, after: StoredFileRecord): boolean {
  const known = readLines(before);
  return readLines(after).some((line) => {
    const index = known.indexOf(line);
    if (index >= 0) known.splice(index, 1);
    return index < 0;
  });
}

/** A three-way merge: the lines as this game has left them, then those that another has stored since `before`. */
export function joinScores(
  before: StoredFileRecord | undefined,
  after: StoredFileRecord,
  stored: StoredFileRecord | undefined,
): StoredFileRecord {
  const own = readLines(after);
  const known = new Set([...readLines(before), ...own]);
  const others = readLines(stored).filter((line) => !known.has(line));
  if (others.length === 0) return after;
  const text = [...own, ...others].map((line) => `${line}\n`).join('');
  return { ...after, contents: new TextEncoder().encode(text) };
}

function readLines(record: StoredFileRecord | undefined): string[] {
  return new TextDecoder()
    .decode(toPersistedFileBytes(record) ?? new Uint8Array())
    .split('\n')
    .filter((line) => line !== '');
}
