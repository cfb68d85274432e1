import { type IDBPDatabase, type IDBPObjectStore, openDB } from 'idb';
import type { GameFileSystem } from '../game/game-module';

// An object database that holds game files by their absolute path. The page reads it as well.

const STORE_NAME: string = 'FILE_DATA';
const DATABASE_VERSION = 21;

export interface StoredFileRecord {
  /** When the file was last changed. */
  timestamp: Date;
  mode: number;
  contents: Uint8Array;
  /** Of the hero who is loaded from this file. Older ones have none. */
  runRecord?: unknown;
  /** What he has set otherwise than the start options, as his game tells it. */
  gameOptions?: unknown;
}

export type StoredFiles = IDBPObjectStore<unknown, string[], string, 'readwrite'>;

export function canStoreFiles(): boolean {
  return typeof indexedDB !== 'undefined' && indexedDB !== null;
}

function openStoredFiles(databaseName: string): Promise<IDBPDatabase> {
  return openDB(databaseName, DATABASE_VERSION, {
    upgrade(database, _oldVersion, _newVersion, transaction) {
      const store = database.objectStoreNames.contains(STORE_NAME)
        ? transaction.objectStore(STORE_NAME)
        : database.createObjectStore(STORE_NAME);
      if (!store.indexNames.contains('timestamp')) store.createIndex('timestamp', 'timestamp');
    },
  });
}

/** Every record by its key. */
export async function readStoredFiles(databaseName: string): Promise<Map<IDBValidKey, unknown>> {
  const database = await openStoredFiles(databaseName);
  try {
    const { store, done } = database.transaction(STORE_NAME, 'readonly');
    const [keys, records] = await Promise.all([store.getAllKeys(), store.getAll(), done]);
    return new Map(keys.map((key, index) => [key, records[index]]));
  } finally {
    database.close();
  }
}

/**
 * Makes all changes in one transaction, and comes back when they lie on the disk: if the worker is ended in the
 * middle, the files stay as they were. `change` must await nothing but the store.
 */
export async function changeStoredFiles(
  databaseName: string,
  change: (files: StoredFiles) => Promise<unknown>,
): Promise<void> {
  const database = await openStoredFiles(databaseName);
  try {
    const transaction = database.transaction(STORE_NAME, 'readwrite', { durability: 'strict' });
    const changed = change(transaction.store).catch((error: unknown) => {
      abort(transaction);
      throw error;
    });
    const results = await Promise.allSettled([changed, transaction.done]);
    const reasons = results.flatMap((result) => (result.status === 'rejected' ? [result.reason] : []));
    // One of the two may only say that the other has failed.
    if (reasons.length > 0) throw reasons.find((reason) => reason?.name !== 'AbortError') ?? reasons[0];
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
  const { mode, mtime: timestamp } = fileSystem.stat(path);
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
