/*
 * Loads, selects, creates and deletes sound packs, and reads the stored audio behind their paths.
 * Changes run in changeSoundPacks callbacks, which get the stores for packs, files and meta data
 * together. Loading and creating first wait for the default pack's import, because both rely on
 * that pack. The active pack id is shared state: creating a pack points it at the new one, while
 * loading and deleting fall back to the default pack when the id's pack is gone.
 */
import { collapseText } from './sound-effects';
import { BASE_VARIATION_ID, buildSoundFilePath, resolveSoundPackPathName } from './sound-file-paths';
import {
  changeSoundPacks,
  deleteSoundPackUserFiles,
  openSoundPackDatabase,
  readActiveSoundPackId,
  readAndRepairSoundPacks,
  readSoundFileRecord,
  type SoundPackStores,
  writeActiveSoundPackId,
  writeSoundFileRecord,
} from './sound-pack-database';
import { ensureDefaultSoundPackImported } from './sound-pack-import';
import {
  assertUniqueSoundPackName,
  buildSoundSlotFromEntries,
  createBuiltinSoundEntry,
  createEmptySoundSlot,
  createSoundPackId,
  DEFAULT_SOUND_PACK_ID,
  listSoundSlotEntries,
  normalizeSoundFileRecord,
  normalizeSoundPackRecord,
  type SoundPackRecord,
  type SoundVariation,
} from './sound-pack-records';

export interface SoundPackLoadResult {
  packs: SoundPackRecord[];
  activePackId: string;
}

export async function loadSoundPacks(): Promise<SoundPackLoadResult> {
  await ensureDefaultSoundPackImported();
  return changeSoundPacks(async ({ packs: packStore, meta }) => {
    const packs = await readAndRepairSoundPacks(packStore);
    const storedId = await readActiveSoundPackId(meta);
    const activePackId = packs.some(({ id }) => id === storedId) ? storedId : DEFAULT_SOUND_PACK_ID;
    // Written back even when unchanged, so the stored id agrees with the one returned after a
    // fallback.
    await writeActiveSoundPackId(meta, activePackId);
    return { packs, activePackId };
  });
}

export async function selectActiveSoundPack(id: string): Promise<void> {
  const packId = requireId(id);
  await changeSoundPacks(async ({ packs, meta }) => {
    // The record passes through the normalizer, so one that exists but can't be made into a pack
    // is refused too.
    if (!normalizeSoundPackRecord(await packs.get(packId))) {
      throw new Error('Selected sound pack no longer exists.');
    }
    await writeActiveSoundPackId(meta, packId);
  });
}

/** Begins with the sounds of the default pack. */
export async function createSoundPack(name: string): Promise<SoundPackRecord> {
  const packName = collapseText(name);
  // Without packs to compare, this can fail only for the name itself, before the import is
  // awaited. The check against the real packs follows inside the callback.
  assertUniqueSoundPackName([], packName, null);
  await ensureDefaultSoundPackImported();
  return changeSoundPacks(async (stores) => {
    const packs = await readAndRepairSoundPacks(stores.packs);
    assertUniqueSoundPackName(packs, packName, null);
    const id = createSoundPackId();
    const now = Date.now();
    const pathName = resolveSoundPackPathName(packName, id, packs);
    // The first pack is taken to be the default one, so this depends on the order in which
    // readAndRepairSoundPacks returns them.
    const sounds = { ...packs[0].sounds };
    for (const slot of Object.values(packs[0].sounds)) {
      const entries: SoundVariation[] = [];
      for (const entry of listSoundSlotEntries(slot)) {
        const copy = await copySoundEntry(stores, entry, { packId: id, pathName, now });
        // The entry with the base id never comes back as null, so a lost file can cost the slot a
        // variation but not its base.
        if (copy) entries.push(copy);
      }
      sounds[slot.key] = buildSoundSlotFromEntries(slot.key, entries, createEmptySoundSlot(slot.key));
    }
    const pack = { id, name: packName, isDefault: false, createdAt: now, updatedAt: now, sounds };
    await stores.packs.put(pack);
    await writeActiveSoundPackId(stores.meta, id);
    return pack;
  });
}

/** Null for a variation whose file is gone. */
async function copySoundEntry(
  { files }: SoundPackStores,
  entry: SoundVariation,
  { packId, pathName, now }: { packId: string; pathName: string; now: number },
): Promise<SoundVariation | null> {
  const { id, key, enabled, fileName } = entry;
  const builtin = { id, ...createBuiltinSoundEntry(key, entry) };
  if (entry.source !== 'user') return builtin;
  const record = await readSoundFileRecord(files, entry.path);
  // A slot can't do without its base entry, so that one stays as a builtin entry with its switch
  // as it was.
  if (!record) return id === BASE_VARIATION_ID ? { ...builtin, enabled } : null;
  const path = buildSoundFilePath(pathName, key, fileName, id);
  await writeSoundFileRecord(files, { ...entry, path, packId, soundKey: key, blob: record.blob, now });
  return { ...entry, path };
}

/** Returns the id of the pack that is active afterwards. */
export async function deleteSoundPack(id: string): Promise<string> {
  const packId = requireId(id);
  // The default pack has to stay, as the other methods fall back to it or copy from it.
  if (packId === DEFAULT_SOUND_PACK_ID) throw new Error('The default sound pack cannot be deleted.');
  return changeSoundPacks(async (stores) => {
    const packs = await readAndRepairSoundPacks(stores.packs);
    const pack = packs.find((each) => each.id === packId);
    if (!pack) throw new Error('Sound pack no longer exists.');
    await deleteSoundPackUserFiles(stores.files, pack);
    await stores.packs.delete(packId);
    const storedId = await readActiveSoundPackId(stores.meta);
    // Deleting a pack that isn't active leaves the active one in place.
    const activeId = storedId === packId || storedId === '' ? DEFAULT_SOUND_PACK_ID : storedId;
    await writeActiveSoundPackId(stores.meta, activeId);
    return activeId;
  });
}

function requireId(id: string): string {
  const packId = collapseText(id);
  if (packId === '') throw new Error('Sound pack id is required.');
  return packId;
}

export async function readUserSoundBlob(path: string): Promise<Blob | null> {
  // The map's keys are collapsed paths, so the lookup has to collapse its path as well.
  return (await readUserSoundBlobs([path])).get(collapseText(path)) ?? null;
}

/** By their paths; what isn't there is left out. */
export async function readUserSoundBlobs(paths: readonly string[]): Promise<Map<string, Blob>> {
  const blobs = new Map<string, Blob>();
  const wanted = paths.map(collapseText).filter((path) => path !== '');
  if (wanted.length === 0) return blobs;
  const database = await openSoundPackDatabase();
  try {
    const { store, done } = database.transaction('sound-files');
    // Only requests to this store may be awaited in the loop: IndexedDB commits a transaction by
    // itself once nothing is pending, and the next get would then fail.
    for (const path of wanted) {
      const record = normalizeSoundFileRecord(await store.get(path));
      if (record) blobs.set(path, record.blob);
    }
    await done;
    return blobs;
  } finally {
    // Closes after a failed read too, since an open connection can block a later upgrade or
    // deletion of the database.
    database.close();
  }
}
