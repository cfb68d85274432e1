import { isPlainObject } from '../../../config/plain-object';
import type { RuntimeVersion } from '../../../config/runtime-version';
import { listSaveDatabaseNames, UNFINISHED_ROOT_FILES_KEY } from '../../../config/save-names';
import { readGameFiles, type StoredGameFile } from '../../saves/game-file-databases';
import type { TopScoreFileText } from './score-lines';

/** The game's own lists of finished games. A database that can't be read costs only its own. */
export async function readTopScoreFiles(runtimeVersion: RuntimeVersion): Promise<TopScoreFileText[]> {
  if (typeof indexedDB === 'undefined') return [];
  const files: TopScoreFileText[] = [];
  for (const dbName of await listSaveDatabaseNames(runtimeVersion)) {
    try {
      files.push(...(await readTopScoreFilesFromDatabase(dbName)));
    } catch (error) {
      console.warn(`Could not read top score files from ${dbName}:`, error);
    }
  }
  return files;
}

async function readTopScoreFilesFromDatabase(dbName: string): Promise<TopScoreFileText[]> {
  const stored = await readGameFiles(dbName);
  return [...stored, ...stored.flatMap(listUnfinishedFiles)].flatMap(({ key, record }) => {
    if (typeof key !== 'string') return [];
    const filename = key.slice(key.lastIndexOf('/') + 1).toLowerCase();
    if (filename !== 'xlogfile' && filename !== 'record') return [];
    const text = decodeIdbfsFileText(record);
    return text.trim() ? [{ dbName, key, filename, text }] : [];
  });
}

/** Scores that the next game puts in their place, since the page ended before this one could. */
function listUnfinishedFiles({ key, record }: StoredGameFile): StoredGameFile[] {
  if (key !== UNFINISHED_ROOT_FILES_KEY || !Array.isArray(record)) return [];
  return record.filter(isPlainObject).map(({ path, after }) => ({ key: String(path), record: after }));
}

/** Releases of the game's file system have stored contents in several forms. */
export function decodeIdbfsFileText(record: unknown): string {
  const contents = isPlainObject(record) ? record.contents : null;
  if (typeof contents === 'string') return contents;
  return new TextDecoder().decode(toBytes(contents));
}

function toBytes(contents: unknown): ArrayBuffer | ArrayBufferView<ArrayBuffer> {
  if (contents instanceof ArrayBuffer) return contents;
  if (ArrayBuffer.isView(contents)) return contents as ArrayBufferView<ArrayBuffer>;
  const list = isPlainObject(contents) ? contents.data : contents;
  return Uint8ClampedArray.from(Array.isArray(list) ? list : []);
}
