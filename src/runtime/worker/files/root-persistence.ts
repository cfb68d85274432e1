import type { GameFileSystem } from '../game/game-module';
import { DelayedWrite } from './delayed-write';
import { getFileName, isPersistableRootPath, toTopLevelRootPath } from './game-file-paths';
import {
  canStoreFiles,
  changeStoredFiles,
  readFileRecord,
  readStoredFiles,
  type StoredFileRecord,
  type StoredFiles,
  type StoredFilesLocation,
  toPersistedFileBytes,
} from './stored-files';

/** These files have one line for each game, so two copies can be joined line by line. */
const SCORE_FILE_NAMES = new Set(['record', 'logfile', 'xlogfile']);

/** The game closes several files when it ends; this delay (ms) stores them in one write. */
const WRITE_DELAY_MS = 75;

/**
 * Keeps the game's top-level files, the scores above all, in an object database. What is stored is only
 * replaced by what the game wrote, and only deleted when the game deleted it. Scores that another game has
 * stored, or that could not be read back, stay beside the new ones.
 */
export class RootPersistence {
  /** Above 0 while the host itself reads or writes top-level files, which is no change by the game. */
  private hostOperationDepth = 0;
  /** Nothing is stored before the stored files have been read back. */
  private hasReportedRestore = false;
  /** When each file was last changed, as it was last read from the database or stored there. */
  private readonly knownTimes = new Map<string, number>();
  /** By path: stored score lines that are missing in this run's own file. */
  private readonly otherScores = new Map<string, string[]>();
  private readonly removedPaths = new Set<string>();
  private readonly delayedWrite = new DelayedWrite(
    WRITE_DELAY_MS,
    () => this.flush('queued'),
    'NetHack root persistence flush failed:',
  );

  constructor(
    private readonly fileSystem: GameFileSystem,
    private readonly location: StoredFilesLocation,
    private readonly workingDirectory: string,
  ) {}

  /** True while changes by the game wait to be stored. */
  get hasUnstoredChanges(): boolean {
    return this.delayedWrite.isActive;
  }

  isChangeByGame(path: unknown): boolean {
    return this.hostOperationDepth === 0 && isPersistableRootPath(path, this.workingDirectory);
  }

  noteWrittenFile(): void {
    this.delayedWrite.schedule();
  }

  noteRemovedFile(path: string): void {
    this.removedPaths.add(toTopLevelRootPath(path, this.workingDirectory));
    this.delayedWrite.schedule();
  }

  isExistingFile(path: string): boolean {
    const { exists, object } = this.fileSystem.analyzePath(path);
    return exists && Boolean(object) && this.fileSystem.isFile(object?.mode ?? 0);
  }

  // --- writing

  /** Stores the files as they are at the moment of the call. */
  async flush(tag: string): Promise<void> {
    if (!this.hasReportedRestore || !canStoreFiles()) return;
    const snapshot = this.snapshotRootFiles();
    const removed = new Set(this.removedPaths);
    await changeStoredFiles(this.location, async (files) => {
      const storedPaths = new Set(await files.getAllKeys());
      for (const path of storedPaths) {
        if (typeof path === 'string' && this.isDeletable(path, removed)) await files.delete(path);
      }
      for (const [path, record] of snapshot) {
        const isChanged = this.knownTimes.get(path) !== record.timestamp.getTime();
        if (isChanged || !storedPaths.has(path)) await this.putFile(files, path, record);
      }
    });
    this.rememberTimes(snapshot);
    if (tag === 'postRun' && snapshot.size > 0) {
      console.log(
        `Persisted ${snapshot.size} NetHack root file(s) to ${this.location.databaseName} (${tag})`,
      );
    }
  }

  private rememberTimes(snapshot: ReadonlyMap<string, StoredFileRecord>): void {
    for (const [path, { timestamp }] of snapshot) this.knownTimes.set(path, timestamp.getTime());
  }

  /** Deletes the records of files that the game has removed, and those with a path that is never stored. */
  private isDeletable(key: string, removed: ReadonlySet<string>): boolean {
    return !isPersistableRootPath(key, '/') || removed.has(toTopLevelRootPath(key, '/'));
  }

  private async putFile(files: StoredFiles, path: string, record: StoredFileRecord): Promise<void> {
    if (!SCORE_FILE_NAMES.has(getFileName(path))) {
      await files.put(record, path);
      return;
    }
    const stored: unknown = await files.get(path);
    if (stored && readTime(stored) !== this.knownTimes.get(path)) {
      const ownLines = new Set(readLines(record));
      const otherLines = readLines(stored).filter((line) => !ownLines.has(line));
      this.otherScores.set(path, otherLines);
    }
    const others = this.otherScores.get(path) ?? [];
    const contents = others.length === 0 ? record.contents : writeLines([...readLines(record), ...others]);
    await files.put({ ...record, contents }, path);
  }

  private snapshotRootFiles(): Map<string, StoredFileRecord> {
    return this.asHost(() => {
      const snapshot = new Map<string, StoredFileRecord>();
      const paths = this.fileSystem.readdir('/').map((name) => `/${name}`);
      for (const path of paths.filter((entry) => isPersistableRootPath(entry, '/'))) {
        // The game has made the file again.
        this.removedPaths.delete(path);
        try {
          if (this.isExistingFile(path)) snapshot.set(path, readFileRecord(this.fileSystem, path));
        } catch (error) {
          console.warn(`Failed to read root file ${path} for persistence:`, error);
        }
      }
      return snapshot;
    });
  }

  // --- reading back

  /** Puts the stored files where the game looks for them; runs once, before the game does. */
  async restore(): Promise<void> {
    try {
      if (!canStoreFiles()) return;
      const stored = await readStoredFiles(this.location);
      const restored = [...stored].filter(([key, record]) => this.restoreRootFile(key, record)).length;
      if (restored > 0)
        console.log(`Restored ${restored} NetHack root file(s) from ${this.location.databaseName}`);
    } finally {
      this.hasReportedRestore = true;
      this.rememberTimes(this.snapshotRootFiles());
    }
  }

  private restoreRootFile(key: IDBValidKey, record: unknown): boolean {
    if (!isPersistableRootPath(key, '/')) return false;
    const path = toTopLevelRootPath(key, '/');
    const { mode } = (record ?? {}) as Partial<StoredFileRecord>;
    if (typeof mode === 'number' && !this.fileSystem.isFile(mode)) return false;
    const bytes = toPersistedFileBytes(record);
    if (!bytes) return false;
    try {
      this.asHost(() => {
        this.fileSystem.writeFile(path, bytes);
        if (typeof mode === 'number') this.fileSystem.chmod(path, mode);
        const time = readTime(record);
        if (Number.isFinite(time)) this.fileSystem.utime(path, time, time);
      });
      return true;
    } catch (error) {
      console.warn(`Failed to restore persisted root file ${path}:`, error);
      return false;
    }
  }

  private asHost<Result>(operation: () => Result): Result {
    this.hostOperationDepth++;
    try {
      return operation();
    } finally {
      this.hostOperationDepth--;
    }
  }
}

function readTime(record: unknown): number {
  return new Date((record as Partial<StoredFileRecord>).timestamp ?? Number.NaN).getTime();
}

function readLines(record: unknown): string[] {
  const text = new TextDecoder().decode(toPersistedFileBytes(record) ?? new Uint8Array());
  return text.split('\n').filter((line) => line !== '');
}

function writeLines(lines: readonly string[]): Uint8Array {
  return new TextEncoder().encode(lines.map((line) => `${line}\n`).join(''));
}
