import { type IDBPDatabase, type IDBPObjectStore, openDB } from 'idb';
import type { GameFileSystem } from '../game/game-module';

// An object database that holds game files by their absolute path. The page reads it as well.

export interface StoredFileRecord {
  /** When the file was last changed. */
  timestamp: Date;
  mode: number;
  contents: Uint8Array;
}

/** Where a set of files is stored. */
export interface StoredFilesLocation {
  databaseName: string;
  storeName: string;
  databaseVersion: number;
}

export type StoredFiles = IDBPObjectStore<unknown, string[], string, 'readwrite'>;

export function canStoreFiles(): boolean {
  return typeof indexedDB !== 'undefined';
}

export function openStoredFiles({
  databaseName,
  storeName,
  databaseVersion,
}: StoredFilesLocation): Promise<IDBPDatabase> {
  return openDB(databaseName, databaseVersion, {
    upgrade(database, _oldVersion, _newVersion, transaction) {
      const store = database.objectStoreNames.contains(storeName)
        ? transaction.objectStore(storeName)
        : database.createObjectStore(storeName);
      if (!store.indexNames.contains('timestamp')) store.createIndex('timestamp', 'timestamp');
    },
  });
}

/** Every record by its key; a database without the store holds none. */
export async function readStoredFiles(location: StoredFilesLocation): Promise<Map<IDBValidKey, unknown>> {
  const database = await openStoredFiles(location);
  try {
    if (!database.objectStoreNames.contains(location.storeName)) return new Map();
    const { store, done } = database.transaction(location.storeName, 'readonly');
    const [keys, records] = await Promise.all([store.getAllKeys(), store.getAll(), done]);
    return new Map(keys.map((key, index) => [key, records[index]]));
  } finally {
    database.close();
  }
}

/**
 * Makes all changes in one transaction: if the worker is ended in the middle, the files stay as they were.
 * `change` must await nothing but the store.
 */
export async function changeStoredFiles(
  location: StoredFilesLocation,
  change: (files: StoredFiles) => Promise<void>,
): Promise<void> {
  const database = await openStoredFiles(location);
  try {
    const transaction = database.transaction(location.storeName, 'readwrite');
    const changed = change(transaction.store).catch((error: unknown) => {
      abort(transaction);
      throw error;
    });
    await Promise.all([changed, transaction.done]);
  } finally {
    database.close();
  }
}

function abort(transaction: { abort: () => void }): void {
  try {
    transaction.abort();
  } catch {
    // A failed request has already ended the transaction.
  }
}

export function readFileRecord(fileSystem: GameFileSystem, path: string): StoredFileRecord {
  const { mode, mtime } = fileSystem.stat(path);
  const timestamp = mtime instanceof Date ? mtime : new Date();
  return { timestamp, mode, contents: fileSystem.readFile(path).slice() };
}

/** The bytes of a stored record; null for a directory and for contents that hold none. */
export function toPersistedFileBytes(record: unknown): Uint8Array | null {
  const contents = readMember(record, 'contents');
  if (ArrayBuffer.isView(contents)) {
    return new Uint8Array(contents.buffer, contents.byteOffset, contents.byteLength).slice();
  }
  if (contents instanceof ArrayBuffer) return new Uint8Array(contents);
  const list = Array.isArray(contents) ? contents : readMember(contents, 'data');
  return Array.isArray(list) ? new Uint8Array(Uint8ClampedArray.from(list, Number)) : null;
}

function readMember(record: unknown, name: string): unknown {
  return record && typeof record === 'object' ? (record as Record<string, unknown>)[name] : undefined;
}
