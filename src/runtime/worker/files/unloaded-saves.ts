import type { GameFileSystem } from '../game/game-module';
import {
  changeStoredFiles,
  readFileRecord,
  type StoredFileRecord,
  type StoredFilesLocation,
} from './stored-files';

/**
 * Stores the save directory when it could not be loaded. The build's own sync would then make the database
 * equal to an almost empty memory; this adds and replaces, and deletes only what it has stored itself.
 */
export class UnloadedSaves {
  private readonly storedPaths = new Set<string>();

  constructor(
    private readonly fileSystem: GameFileSystem,
    private readonly location: StoredFilesLocation,
    private readonly saveDirectory: string,
  ) {}

  async write(): Promise<void> {
    const snapshot = this.snapshotSaveFiles();
    const removed = [...this.storedPaths].filter((path) => !snapshot.has(path));
    await changeStoredFiles(this.location, async (files) => {
      for (const path of removed) await files.delete(path);
      for (const [path, record] of snapshot) await files.put(record, path);
    });
    for (const path of removed) this.storedPaths.delete(path);
    for (const path of snapshot.keys()) this.storedPaths.add(path);
  }

  private snapshotSaveFiles(): Map<string, StoredFileRecord> {
    const paths = this.fileSystem.readdir(this.saveDirectory).map((name) => `${this.saveDirectory}/${name}`);
    const files = paths.filter((path) => this.fileSystem.isFile(this.fileSystem.stat(path).mode));
    return new Map(files.map((path) => [path, readFileRecord(this.fileSystem, path)]));
  }
}
