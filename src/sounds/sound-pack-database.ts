/*
 * Keeps sound packs, their audio files and the id of the active pack in three IndexedDB stores.
 * Changes go through one helper that opens a connection, hands a callback the three stores of a
 * single transaction and closes the connection afterwards, so packs and files change together.
 * Pack and file records are normalized as they are read, so callers get them in the present form
 * even when old data is stored. Packs refer to files by path, and the functions for files leave
 * the pack record itself to the caller.
 */
import { type DBSchema, type IDBPDatabase, type IDBPObjectStore, type IDBPTransaction, openDB } from 'idb';
import { collapseText, type SoundEffectKey } from './sound-effects';
import { defaultSoundFileName, sanitizeSoundFileName } from './sound-file-paths';
import {
  createDefaultSoundPackRecord,
  listSoundSlotEntries,
  normalizeSoundFileRecord,
  normalizeSoundPackRecord,
  type SoundFileRecord,
  type SoundPackRecord,
  type SoundSlot,
  sortSoundPacks,
  UNKNOWN_MIME_TYPE,
} from './sound-pack-records';

// Reads and writes the records of sound packs inside a transaction. While one is open, nothing but the database may be
// waited for, or the browser ends it.

const ACTIVE_SOUND_PACK_META_KEY = 'active-sound-pack-id';

interface SoundPackMetaRecord {
  key: string;
  /** The active pack's id. */
  value: string;
  updatedAt: number;
}

interface SoundPackDatabase extends DBSchema {
  'sound-packs': { key: string; value: SoundPackRecord };
  'sound-files': { key: string; value: SoundFileRecord };
  meta: { key: string; value: SoundPackMetaRecord };
}

type StoreName = 'sound-packs' | 'sound-files' | 'meta';
type Store<Name extends StoreName> = IDBPObjectStore<SoundPackDatabase, StoreName[], Name, 'readwrite'>;
export type PackStore = Store<'sound-packs'>;
export type FileStore = Store<'sound-files'>;
export type MetaStore = Store<'meta'>;

export async function openSoundPackDatabase(): Promise<IDBPDatabase<SoundPackDatabase>> {
  if (typeof indexedDB === 'undefined') {
    throw new Error('IndexedDB is not available in this browser context.');
  }
  return openDB<SoundPackDatabase>('vrl-soundpacks', 1, {
    // Runs only where the browser has no database of this version yet. Another store needs a
    // higher version number and a check of the old one, because creating a store that exists
    // throws.
    upgrade(database) {
      database.createObjectStore('sound-packs', { keyPath: 'id' });
      database.createObjectStore('sound-files', { keyPath: 'path' });
      database.createObjectStore('meta', { keyPath: 'key' });
    },
  });
}

export interface SoundPackStores {
  packs: PackStore;
  files: FileStore;
  meta: MetaStore;
}

/** Finishes when everything is written. A failure rolls all of it back, unless it was thrown by `work` on purpose. */
export async function changeSoundPacks<Result>(
  work: (stores: SoundPackStores) => Promise<Result>,
): Promise<Result> {
  const database = await openSoundPackDatabase();
  try {
    const transaction: IDBPTransaction<SoundPackDatabase, StoreName[], 'readwrite'> = database.transaction(
      ['sound-packs', 'sound-files', 'meta'],
      'readwrite',
    );
    // Waiting for both means the result is handed out only after the commit. It also means that a
    // rejection of `done` is handled when `work` has failed first.
    const [result] = await Promise.all([
      work({
        packs: transaction.objectStore('sound-packs'),
        files: transaction.objectStore('sound-files'),
        meta: transaction.objectStore('meta'),
      }),
      transaction.done,
    ]);
    return result;
  } finally {
    database.close();
  }
}

// --- packs

/** The default pack is always there, and the first. */
export async function readAllSoundPacks(packStore: PackStore): Promise<SoundPackRecord[]> {
  const packs = new Map<string, SoundPackRecord>();
  for (const stored of await packStore.getAll()) {
    const pack = normalizeSoundPackRecord(stored);
    // A record flagged as default under another id is normalized to the default id, so two records
    // can meet here. The one read later wins, and the list holds each id once.
    if (pack) packs.set(pack.id, pack);
  }
  const defaultPack = createDefaultSoundPackRecord(Date.now());
  if (!packs.has(defaultPack.id)) packs.set(defaultPack.id, defaultPack);
  return sortSoundPacks([...packs.values()]);
}

/** Also writes them back, so that every stored record is in the present form. */
export async function readAndRepairSoundPacks(packStore: PackStore): Promise<SoundPackRecord[]> {
  const packs = await readAllSoundPacks(packStore);
  // A missing default pack gets stored here, since readAllSoundPacks only adds it to the list it
  // returns.
  for (const pack of packs) await packStore.put(pack);
  return packs;
}

export async function readActiveSoundPackId(metaStore: MetaStore): Promise<string> {
  // The id comes back whether or not a pack has it. A caller that needs an existing pack has to
  // compare it with the list, as the import of the default pack does.
  return collapseText((await metaStore.get(ACTIVE_SOUND_PACK_META_KEY))?.value);
}

export async function writeActiveSoundPackId(metaStore: MetaStore, id: string): Promise<void> {
  await metaStore.put({ key: ACTIVE_SOUND_PACK_META_KEY, value: id, updatedAt: Date.now() });
}

// --- files

interface SoundFileToWrite {
  path: string;
  packId: string;
  soundKey: SoundEffectKey;
  fileName: string;
  mimeType: string;
  blob: Blob;
  now: number;
}

export async function readSoundFileRecord(
  fileStore: FileStore,
  path: string,
): Promise<SoundFileRecord | null> {
  const key = collapseText(path);
  return key === '' ? null : normalizeSoundFileRecord(await fileStore.get(key));
}

export async function writeSoundFileRecord(fileStore: FileStore, file: SoundFileToWrite): Promise<void> {
  const { path, packId, soundKey, blob, now } = file;
  // Must be read before the put replaces it, for its creation time. A file written at 1000 and
  // again at 5000 ends with `createdAt` 1000 and `updatedAt` 5000.
  const old = await readSoundFileRecord(fileStore, path);
  await fileStore.put({
    path,
    packId,
    soundKey,
    fileName: sanitizeSoundFileName(file.fileName, defaultSoundFileName(soundKey)),
    mimeType: collapseText(file.mimeType) || blob.type || UNKNOWN_MIME_TYPE,
    blob,
    byteLength: blob.size,
    createdAt: old?.createdAt ?? now,
    updatedAt: now,
  });
}

export async function moveSoundFileRecord(
  fileStore: FileStore,
  fromPath: string,
  toPath: string,
  now: number,
  packId: string,
  soundKey: SoundEffectKey,
): Promise<void> {
  // With equal paths the delete at the end would remove the record that was just written.
  if (fromPath === '' || toPath === '' || fromPath === toPath) return;
  const old = await readSoundFileRecord(fileStore, fromPath);
  if (!old) return;
  // The path is the store's key and can't be changed in place, so the file is written anew under
  // the other path. A record already there is replaced.
  await writeSoundFileRecord(fileStore, { ...old, path: toPath, packId, soundKey, now });
  await fileStore.delete(fromPath);
}

/**
 * Goes by the paths in the pack's entries, not by the `packId` of the file records. The pack still
 * names the deleted files, so the caller has to store changed sounds in the same transaction.
 */
export async function deleteSoundPackUserFiles(fileStore: FileStore, pack: SoundPackRecord): Promise<void> {
  for (const slot of Object.values(pack.sounds)) {
    for (const path of listUserFilePaths(slot)) await fileStore.delete(path);
  }
}

export function listUserFilePaths(slot: SoundSlot): string[] {
  // The path of a built-in entry is a served address, not a key in the file store.
  const userEntries = listSoundSlotEntries(slot).filter(({ source }) => source === 'user');
  return userEntries.map(({ path }) => collapseText(path)).filter((path) => path !== '');
}
