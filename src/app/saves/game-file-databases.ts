import { type IDBPDatabase, openDB } from 'idb';

/** Where the game's file system keeps its files, by their paths. */
export const FILE_STORE_NAME = 'FILE_DATA';

export interface StoredGameFile {
  key: IDBValidKey;
  record: unknown;
}

/** Every file of a database; none where it does not exist. */
export async function readGameFiles(dbName: string): Promise<StoredGameFile[]> {
  const files = await withGameFiles(dbName, async (database) => {
    const { store, done } = database.transaction(FILE_STORE_NAME, 'readonly');
    const [keys, records] = await Promise.all([store.getAllKeys(), store.getAll(), done]);
    return keys.map((key, index) => ({ key, record: records[index] as unknown }));
  });
  return files ?? [];
}

/** Null where the database or its files do not exist; nothing is ever created. */
export async function withGameFiles<Result>(
  dbName: string,
  work: (database: IDBPDatabase) => Promise<Result>,
): Promise<Result | null> {
  const database = await openExistingDatabase(dbName);
  if (!database) return null;
  try {
    return database.objectStoreNames.contains(FILE_STORE_NAME) ? await work(database) : null;
  } finally {
    database.close();
  }
}

async function openExistingDatabase(dbName: string): Promise<IDBPDatabase | null> {
  let isMissing = false;
  try {
    return await openDB(dbName, undefined, {
      upgrade(_database, _oldVersion, _newVersion, transaction) {
        isMissing = true;
        transaction.done.catch(() => {});
        transaction.abort();
      },
    });
  } catch (error) {
    if (isMissing) return null;
    throw error;
  }
}
