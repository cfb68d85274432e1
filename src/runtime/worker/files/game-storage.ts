import { isPlainObject } from '../../../config/plain-object';
import { heroFileOf, isLoadableFile, UNFINISHED_ROOT_FILES_KEY } from '../../../config/save-names';
import type { GameFileSystem } from '../game/game-module';
import {
  chooseChanges,
  type FileChange,
  type FileRecords,
  type GameProgress,
  type KeptFiles,
} from './file-changes';
import {
  getFileName,
  getRuntimeCheckpointStorageDir,
  isPersistableRootPath,
  toTopLevelRootPath,
} from './game-file-paths';
import { isScoreFile, joinScores } from './score-lines';
import {
  changeStoredFiles,
  readFileRecord,
  readStoredFiles,
  type StoredFileRecord,
  type StoredFiles,
  toPersistedFileBytes,
} from './stored-files';

interface StoredGame extends GameProgress, Pick<StoredFileRecord, 'gameOptions' | 'runRecord'> {}

/**
 * Moves files between the game's memory and the databases. Only what this game has changed is ever written or
 * deleted, so that other heroes are safe from it.
 */
export class GameStorage {
  /** The files as they were last read from the databases or written there. */
  private stored: KeptFiles = { saves: new Map(), rootFiles: new Map() };
  /** Paths of stored saves that can't be read, and so are not among the game's files. */
  private damagedSaves: readonly string[] = [];

  constructor(
    private readonly fileSystem: GameFileSystem,
    private readonly saveDatabase: string,
    private readonly rootDatabase: string,
  ) {}

  /** Gives the game its files; runs once, before the game does. Returns the saves, with what was stored of their heroes. */
  async load(): Promise<FileRecords> {
    const saveDirectory = getRuntimeCheckpointStorageDir();
    const saves = await readStoredFiles(this.saveDatabase);
    const unfinished = saves.get(UNFINISHED_ROOT_FILES_KEY);
    if (unfinished) await this.storeRootFiles(readChanges(unfinished));
    const rootFiles = await readStoredFiles(this.rootDatabase);
    this.stored = {
      saves: this.restore(saves, (key) => (key === `${saveDirectory}/${getFileName(key)}` ? key : '')),
      rootFiles: this.restore(rootFiles, (key) => {
        return isPersistableRootPath(key, '/') ? toTopLevelRootPath(key, '/') : '';
      }),
    };
    this.damagedSaves = [...saves.keys()]
      .map(String)
      .filter((key) => key.startsWith(`${saveDirectory}/`) && !this.stored.saves.has(key));
    return this.stored.saves;
  }

  /**
   * `toPath` gives an empty text for a record that is none of the game's files. One that can't be read costs only its own
   * hero, and stays as it is.
   */
  private restore(records: ReadonlyMap<IDBValidKey, unknown>, toPath: (key: string) => string): FileRecords {
    const restored = new Map<string, StoredFileRecord>();
    for (const [key, record] of records) {
      const path = toPath(String(key));
      const bytes = toPersistedFileBytes(record);
      if (path === '' || !bytes) continue;
      const { mode, timestamp, runRecord, gameOptions } = record as Partial<StoredFileRecord>;
      if (typeof mode === 'number' && !this.fileSystem.isFile(mode)) continue;
      this.fileSystem.writeFile(path, bytes);
      if (typeof mode === 'number') this.fileSystem.chmod(path, mode);
      const time = new Date(timestamp ?? Number.NaN).getTime();
      if (Number.isFinite(time)) this.fileSystem.setTime(path, time);
      restored.set(path, { ...readFileRecord(this.fileSystem, path), runRecord, gameOptions });
    }
    return restored;
  }

  /** Stores the files as they are now, and gives the changes in the save directory; null without anything to store. */
  async store({ runRecord, gameOptions, ...progress }: StoredGame): Promise<FileChange[] | null> {
    const present = this.readPresentFiles(progress.heroFile, gameOptions);
    const changes = chooseChanges(this.stored, present, progress);
    const replaced = findReplacedSaves(this.damagedSaves, changes.saves, progress.heroFile);
    const saves = [
      ...changes.saves.map((change) => addRunRecord(change, progress.heroFile, runRecord)),
      ...replaced.map((path) => ({ path })),
    ];
    let { rootFiles } = changes;
    if (saves.length === 0 && rootFiles.length === 0) return null;
    // The two databases can't change in one transaction. So the first also takes a write-ahead log of the second one's
    // share, with which the next start can finish it.
    await changeStoredFiles(this.saveDatabase, async (files) => {
      const lostFiles = findLostFiles(this.stored.saves, await files.getAllKeys(), progress.heroFile);
      const isCleared = lostFiles.length > 0 && lostFiles.length === this.stored.saves.size;
      if (isCleared) rootFiles = [...listFiles(this.stored.rootFiles), ...rootFiles];
      // All at once: a page that closes leaves little time.
      await Promise.all([
        rootFiles.length > 0 && files.put(rootFiles, UNFINISHED_ROOT_FILES_KEY),
        ...[...lostFiles, ...saves].map((change) => storeChange(files, change)),
      ]);
    });
    this.stored = { ...this.stored, saves: applyChanges(this.stored.saves, saves) };
    this.damagedSaves = this.damagedSaves.filter((path) => !saves.some((change) => change.path === path));
    if (rootFiles.length > 0) {
      await this.storeRootFiles(rootFiles);
      this.stored = { ...this.stored, rootFiles: applyChanges(this.stored.rootFiles, rootFiles) };
    }
    return saves;
  }

  /** Idempotent: it may be done again with the same changes. */
  private async storeRootFiles(changes: readonly FileChange[]): Promise<void> {
    await changeStoredFiles(this.rootDatabase, async (files) => {
      for (const { path, before, after } of changes) {
        const stored = (await files.get(path)) as StoredFileRecord | undefined;
        const joined = after && isScoreFile(path) ? joinScores(before, after, stored) : after;
        await storeChange(files, { path, after: joined });
      }
    });
    await changeStoredFiles(this.saveDatabase, (files) => files.delete(UNFINISHED_ROOT_FILES_KEY));
  }

  private readPresentFiles(heroFile: string, gameOptions: unknown): KeptFiles {
    const saves = this.readDirectory(getRuntimeCheckpointStorageDir(), () => true);
    for (const [path, record] of saves) {
      const isOwn = gameOptions !== undefined && isLoadedFrom(path, record, heroFile);
      record.gameOptions = isOwn ? gameOptions : this.stored.saves.get(path)?.gameOptions;
    }
    return {
      saves,
      rootFiles: this.readDirectory('', (path) => isPersistableRootPath(path, '/')),
    };
  }

  private readDirectory(directory: string, isKept: (path: string) => boolean): FileRecords {
    const paths = this.fileSystem
      .readdir(directory || '/')
      .filter((name) => name !== '.' && name !== '..')
      .map((name) => `${directory}/${name}`)
      .filter((path) => isKept(path) && this.fileSystem.isFile(this.fileSystem.stat(path).mode));
    return new Map(paths.map((path) => [path, readFileRecord(this.fileSystem, path)]));
  }
}

/** What a worker has left unfinished, as far as it can be read. */
function readChanges(stored: unknown): FileChange[] {
  if (!Array.isArray(stored)) return [];
  return stored.filter((change) => {
    if (!isPlainObject(change) || typeof change.path !== 'string') return false;
    return change.after === undefined || toPersistedFileBytes(change.after) !== null;
  });
}

function listFiles(records: FileRecords): FileChange[] {
  return [...records].map(([path, after]) => ({ path, after }));
}

/**
 * The player may clear the site's data while he plays. A database that has none of its files gets them all again; else
 * others may have deleted their own.
 */
function findLostFiles(
  records: FileRecords,
  storedKeys: readonly IDBValidKey[],
  heroFile: string,
): FileChange[] {
  const keys = new Set(storedKeys);
  const lost = listFiles(records).filter(({ path }) => !keys.has(path));
  if (lost.length === records.size) return lost;
  return lost.filter(({ path }) => heroFile !== '' && heroFileOf(getFileName(path)) === heroFile);
}

/** A hero's damaged saves go when he can be loaded from a new one, as whole ones do. */
function findReplacedSaves(
  damagedSaves: readonly string[],
  changes: readonly FileChange[],
  heroFile: string,
): string[] {
  const isStored = changes.some(({ path, after }) => after && isLoadedFrom(path, after, heroFile));
  if (!isStored) return [];
  return damagedSaves.filter((path) => {
    return heroFileOf(getFileName(path)) === heroFile && !changes.some((change) => change.path === path);
  });
}

/** In the same record as the file, neither can get ahead of the other. */
function addRunRecord(change: FileChange, heroFile: string, runRecord: unknown): FileChange {
  const { path, after } = change;
  if (!after || runRecord === null || !isLoadedFrom(path, after, heroFile)) return change;
  return { path, after: { ...after, runRecord } };
}

function isLoadedFrom(path: string, { contents }: StoredFileRecord, heroFile: string): boolean {
  const fileName = getFileName(path);
  return heroFile !== '' && heroFileOf(fileName) === heroFile && isLoadableFile(fileName, contents.length);
}

/** Fails only by its promise: what was asked for before it has to be awaited, or its own failure ends the game. */
async function storeChange(files: StoredFiles, { path, after }: FileChange): Promise<unknown> {
  return after ? files.put(after, path) : files.delete(path);
}

function applyChanges(records: FileRecords, changes: readonly FileChange[]): FileRecords {
  const changed = new Map(records);
  for (const { path, after } of changes) {
    if (after) changed.set(path, after);
    else changed.delete(path);
  }
  return changed;
}
