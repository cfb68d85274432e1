import { type IDBPDatabase, openDB } from 'idb';

/** Opens a database whose records are kept by their "id" in one object store. */
export async function openRecordDatabase(name: string, storeName: string): Promise<IDBPDatabase> {
  if (typeof indexedDB === 'undefined')
    throw new Error('IndexedDB is not available in this browser context.');
  return openDB(name, 1, {
    upgrade(database) {
      if (!database.objectStoreNames.contains(storeName))
        database.createObjectStore(storeName, { keyPath: 'id' });
    },
  });
}

/** The connection lasts for one piece of work, so that no page keeps another from the database. */
export async function withDatabase<Result>(
  opening: Promise<IDBPDatabase>,
  work: (database: IDBPDatabase) => Promise<Result>,
): Promise<Result> {
  const database = await opening;
  try {
    return await work(database);
  } finally {
    database.close();
  }
}
