import { type IDBPDatabase, unwrap, wrap } from 'idb';
import {
  canStoreFiles,
  openStoredFiles,
  type StoredFileRecord,
  toPersistedFileBytes,
} from '../worker/files/stored-files';
import type { PersistentFileSystemType } from '../worker/game/game-module';
import {
  createDirectory,
  createFile,
  type FileNode,
  isDirectoryMode,
  isLinkMode,
  readBytes,
  setContents,
} from './file-node';

export interface MountedDirectory {
  type: PersistentDirectoryType;
  mountPoint: string;
  entries: Map<string, FileNode>;
  databaseName: string;
  /** What this directory has loaded or stored, by path. */
  stored: Map<string, StoredState>;
}

/** The node is compared too, since a file that was removed and made again may have the same time. */
interface StoredState {
  node: FileNode;
  modifiedAt: Date;
}

type StoredRecord = Omit<StoredFileRecord, 'contents'> & { contents?: Uint8Array };
type DatabaseCallback = (error: unknown, database?: IDBDatabase) => void;

/** The kind of directory whose files are also kept in an object database, by their full paths. */
export class PersistentDirectoryType implements PersistentFileSystemType {
  readonly DB_STORE_NAME = 'FILE_DATA';
  readonly DB_VERSION = 21;

  /** The host replaces this to give a directory another database. */
  getDB = (name: string, callback: DatabaseCallback): void => {
    if (!canStoreFiles()) {
      callback(new Error('There is no object database here.'));
      return;
    }
    const location = { databaseName: name, storeName: this.DB_STORE_NAME, databaseVersion: this.DB_VERSION };
    openStoredFiles(location).then((database) => callback(null, unwrap(database)), callback);
  };

  async sync(directory: MountedDirectory, populate: boolean): Promise<void> {
    const database = await this.openDatabase(directory.databaseName);
    try {
      if (populate) await this.load(directory, database);
      else await this.store(directory, database);
    } finally {
      database.close();
    }
  }

  private openDatabase(name: string): Promise<IDBPDatabase> {
    return new Promise((resolve, reject) => {
      this.getDB(name, (error, database) => {
        if (database) resolve(wrap(database));
        else reject(error);
      });
    });
  }

  /** Makes the directory equal to its database. */
  private async load(directory: MountedDirectory, database: IDBPDatabase): Promise<void> {
    const { entries, mountPoint } = directory;
    const { store, done } = database.transaction(this.DB_STORE_NAME, 'readonly');
    const [paths, records] = await Promise.all([store.getAllKeys(), store.getAll(), done]);
    entries.clear();
    const stored = paths.map((path, index) => ({
      path: String(path),
      record: records[index] as StoredRecord,
    }));
    // Directories come before what they hold.
    for (const { path, record } of stored.sort((a, b) => (a.path < b.path ? -1 : 1))) {
      if (path.startsWith(`${mountPoint}/`)) {
        addRecord(entries, path.slice(mountPoint.length + 1).split('/'), record);
      }
    }
    directory.stored = noteStates(directory);
  }

  /**
   * Stores what has changed here since this directory was last loaded or stored, in one transaction. Another game may
   * use the same database, so the rest of it is left alone.
   */
  private async store(directory: MountedDirectory, database: IDBPDatabase): Promise<void> {
    const { stored } = directory;
    const transaction = database.transaction(this.DB_STORE_NAME, 'readwrite');
    // All files are copied before anything is awaited, so that their stored copies belong to one moment.
    const states = noteStates(directory);
    const removals = [...stored.keys()]
      .filter((path) => !states.has(path))
      .map((path) => transaction.store.delete(path));
    const updates = [...states]
      .filter(([path, state]) => isChanged(state, stored.get(path)))
      .map(([path, { node }]) => transaction.store.put(toRecord(node), path));
    await Promise.all([transaction.done, ...removals, ...updates]);
    directory.stored = states;
  }
}

function noteStates({ mountPoint, entries }: MountedDirectory): Map<string, StoredState> {
  const nodes = [...listNodes(mountPoint, entries)];
  return new Map(nodes.map(([path, node]) => [path, { node, modifiedAt: node.modifiedAt }]));
}

function isChanged({ node, modifiedAt }: StoredState, stored?: StoredState): boolean {
  return node !== stored?.node || modifiedAt.getTime() !== stored.modifiedAt.getTime();
}

function addRecord(entries: Map<string, FileNode>, parts: string[], record: StoredRecord): void {
  const name = parts.pop() ?? '';
  let directory = entries;
  for (const part of parts) {
    const parent = directory.get(part) ?? createDirectory();
    directory.set(part, parent);
    directory = parent.entries;
  }
  const isDirectory = isDirectoryMode(record.mode);
  const node = isDirectory ? createDirectory(record.mode) : createFile(record.mode);
  if (!isDirectory) setContents(node, toPersistedFileBytes(record) ?? new Uint8Array(0));
  node.modifiedAt = new Date(record.timestamp);
  directory.set(name, node);
}

function* listNodes(path: string, entries: Map<string, FileNode>): Generator<[string, FileNode]> {
  for (const [name, node] of entries) {
    if (isLinkMode(node.mode)) continue;
    const nodePath = `${path}/${name}`;
    yield [nodePath, node];
    yield* listNodes(nodePath, node.entries);
  }
}

function toRecord(node: FileNode): StoredRecord {
  const record = { timestamp: node.modifiedAt, mode: node.mode };
  return isDirectoryMode(node.mode) ? record : { ...record, contents: readBytes(node, 0, node.size).slice() };
}
