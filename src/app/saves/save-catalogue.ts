import { isPlainObject } from '../../config/plain-object';
import type { RuntimeVersion } from '../../config/runtime-version';
import {
  getStoredFileByteLength,
  heroFileOf,
  isHeroLockFileName,
  isLoadableFile,
  listSaveDatabaseNames,
} from '../../config/save-names';
import { sanitizeStartupOptionEntries } from '../../config/startup-option-entries';
import type { StartupOptionEntry } from '../../config/startup-options';
import { getFormattingLocale } from '../../i18n/locale';
import { FILE_STORE_NAME, readGameFiles, withGameFiles } from './game-file-databases';
import {
  classifySaveFileCategory,
  isSaveFileName,
  type SaveCategory,
  saveNameFromFileName,
} from './save-file-names';
import {
  lookupSavePresentation,
  readSavePresentationMap,
  type SavePlayMode,
  type SavePresentation,
  type SavePresentationMap,
} from './save-presentation';
import { fetchStandInHeroes } from './stand-in-heroes';

/** One of the game's files. */
interface SaveFileRef {
  dbName: string;
  /** The file's path in the game's file system. */
  key: string;
  filename: string;
  timestamp: Date;
}

/** A saved game: one file, or the level files of an interrupted game. */
export interface SaveEntry {
  runtimeVersion: RuntimeVersion;
  /** Category and name; unique in a listing. */
  key: string;
  /** As it stands in the names of the files. The game finds the save by it. */
  name: string;
  displayName: string;
  displayPlayMode: SavePlayMode | null;
  /** The options that the game was started with. */
  initOptions: StartupOptionEntry[];
  category: SaveCategory;
  isResumable: boolean;
  /** Of the newest file. */
  timestamp: Date;
  /** Empty when no file can be read. */
  dateFormatted: string;
  files: SaveFileRef[];
}

interface FoundSaveFile extends SaveFileRef {
  name: string;
  category: SaveCategory;
  isResumable: boolean;
}

/**
 * Every save of a build, newest first, whether it can be resumed or not. A database that can't be read costs only its own
 * saves, unless `onUnreadable` throws.
 */
export async function listResumableSaves(
  runtimeVersion: RuntimeVersion,
  onUnreadable: (error: unknown) => void = () => {},
): Promise<SaveEntry[]> {
  await fetchStandInHeroes(runtimeVersion).catch((error) => {
    console.warn('The heroes of the small dungeon were left where they are:', error);
    onUnreadable(error);
  });
  const presentations = readSavePresentationMap();
  const filesOfSaves = new Map<string, FoundSaveFile[]>();
  for (const dbName of await listSaveDatabaseNames(runtimeVersion)) {
    for (const file of await readSaveFiles(dbName, onUnreadable)) {
      const key = `${file.category}:${file.name}`;
      filesOfSaves.set(key, [...(filesOfSaves.get(key) ?? []), file]);
    }
  }
  return [...filesOfSaves]
    .map(([key, files]) => createSaveEntry(key, files, runtimeVersion, presentations))
    .sort((one, other) => other.timestamp.getTime() - one.timestamp.getTime());
}

async function readSaveFiles(
  dbName: string,
  onUnreadable: (error: unknown) => void,
): Promise<FoundSaveFile[]> {
  try {
    const stored = await readGameFiles(dbName);
    return stored.flatMap(({ key, record }) => readSaveFile(dbName, key, record) ?? []);
  } catch (error) {
    console.warn(`Could not read IndexedDB ${dbName}:`, error);
    onUnreadable(error);
    return [];
  }
}

function readSaveFile(dbName: string, key: IDBValidKey, record: unknown): FoundSaveFile | null {
  if (typeof key !== 'string') return null;
  const filename = key.slice(key.lastIndexOf('/') + 1);
  if (!isSaveFileName(filename)) return null;
  const time = isPlainObject(record) ? record.timestamp : null;
  // Outside the save directory lie many files that no save belongs to, and some records are no files.
  if ((isRootDatabase(dbName) || !time) && heroFileOf(filename) === '') return null;

  const category = classifySaveFileCategory(filename);
  const name = saveNameFromFileName(filename, category);
  if (name === '') return null;
  const size = getStoredFileByteLength(record);
  // The player gets to know of a damaged game, too: the game says that it can't load it.
  const isResumable = isLoadableFile(filename, size) || (size === null && isHeroLockFileName(filename));
  const timestamp = new Date((time as Date | null) ?? 0);
  return { dbName, key, filename, timestamp, name, category, isResumable };
}

function isRootDatabase(dbName: string): boolean {
  return /(?:^|\/)root-[^/]*$/.test(dbName);
}

function createSaveEntry(
  key: string,
  files: FoundSaveFile[],
  runtimeVersion: RuntimeVersion,
  presentations: SavePresentationMap,
): SaveEntry {
  const [{ name, category }] = files;
  const timestamp = new Date(Math.max(...files.map((file) => file.timestamp.getTime())));
  const presentation = lookupSavePresentation(presentations, runtimeVersion, category, name, timestamp);
  return {
    runtimeVersion,
    key,
    name,
    displayName: presentation?.characterName ?? name,
    displayPlayMode: presentation?.playMode ?? null,
    initOptions: sanitizeStartupOptionEntries(presentation?.initOptions, runtimeVersion),
    category,
    isResumable: files.some((file) => file.isResumable),
    timestamp,
    dateFormatted: timestamp.getTime() > 0 ? timestamp.toLocaleString(getFormattingLocale()) : '',
    files,
  };
}

/** Goes on when a database fails: what is left shows in the next listing. */
export async function deleteSaveFiles(entry: SaveEntry): Promise<void> {
  for (const dbName of new Set(entry.files.map((file) => file.dbName))) {
    const keys = entry.files.filter((file) => file.dbName === dbName).map((file) => file.key);
    try {
      await withGameFiles(dbName, async (database) => {
        const { store, done } = database.transaction(FILE_STORE_NAME, 'readwrite');
        await Promise.all([...keys.map((key) => store.delete(key)), done]);
      });
    } catch (error) {
      console.warn(`Could not delete from IndexedDB ${dbName}:`, error);
    }
  }
}

/** What `recordSavePresentation` once wrote down of a save. */
export function toSavePresentation(save: SaveEntry): SavePresentation {
  return {
    characterName: save.displayName,
    playMode: save.displayPlayMode,
    initOptions: save.initOptions,
  };
}
