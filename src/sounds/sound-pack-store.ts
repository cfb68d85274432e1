import { collapseText } from './sound-effects';
import {
  BASE_VARIATION_ID,
  buildSoundFilePath,
  defaultSoundFileName,
  resolveSoundPackPathName,
  sanitizeSoundFileName,
} from './sound-file-paths';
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
  cloneSoundPackRecord,
  createBuiltinSoundEntry,
  createEmptySoundSlot,
  createSoundPackId,
  DEFAULT_SOUND_PACK_ID,
  listSoundSlotEntries,
  NO_BUNDLED_SOUND,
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
    await writeActiveSoundPackId(meta, activePackId);
    return { packs: packs.map(cloneSoundPackRecord), activePackId };
  });
}

export async function selectActiveSoundPack(id: string): Promise<void> {
  const packId = requireId(id);
  await changeSoundPacks(async ({ packs, meta }) => {
    if (!normalizeSoundPackRecord(await packs.get(packId))) {
      throw new Error('Selected sound pack no longer exists.');
    }
    await writeActiveSoundPackId(meta, packId);
  });
}

/** Begins with the sounds of the default pack. */
export async function createSoundPack(name: string): Promise<SoundPackRecord> {
  const packName = collapseText(name);
  assertUniqueSoundPackName([], packName, null);
  await ensureDefaultSoundPackImported();
  return changeSoundPacks(async (stores) => {
    const packs = await readAndRepairSoundPacks(stores.packs);
    assertUniqueSoundPackName(packs, packName, null);
    const id = createSoundPackId();
    const now = Date.now();
    const pathName = resolveSoundPackPathName(packName, id, packs);
    const sounds = { ...packs[0].sounds };
    for (const slot of Object.values(packs[0].sounds)) {
      const entries: SoundVariation[] = [];
      for (const entry of listSoundSlotEntries(slot)) {
        const copy = await copySoundEntry(stores, entry, { packId: id, pathName, now });
        if (copy) entries.push(copy);
      }
      sounds[slot.key] = buildSoundSlotFromEntries(slot.key, entries, createEmptySoundSlot(slot.key));
    }
    const pack = { id, name: packName, isDefault: false, createdAt: now, updatedAt: now, sounds };
    await stores.packs.put(pack);
    await writeActiveSoundPackId(stores.meta, id);
    return cloneSoundPackRecord(pack);
  });
}

/** Null for a variation whose file is gone. */
async function copySoundEntry(
  { files }: SoundPackStores,
  entry: SoundVariation,
  { packId, pathName, now }: { packId: string; pathName: string; now: number },
): Promise<SoundVariation | null> {
  const { id, key, enabled, volume } = entry;
  const attribution = collapseText(entry.attribution) || NO_BUNDLED_SOUND;
  const settings = { enabled, volume, attribution };
  if (entry.source !== 'user') return { id, ...createBuiltinSoundEntry(key, settings) };
  const record = await readSoundFileRecord(files, entry.path);
  if (!record) return id === BASE_VARIATION_ID ? { id, ...createBuiltinSoundEntry(key), ...settings } : null;
  const fileName = sanitizeSoundFileName(entry.fileName, defaultSoundFileName(key));
  const path = buildSoundFilePath(pathName, key, fileName, id);
  const mimeType = collapseText(entry.mimeType) || record.mimeType;
  await writeSoundFileRecord(files, {
    path,
    packId,
    soundKey: key,
    fileName,
    mimeType,
    blob: record.blob,
    now,
  });
  return { id, key, ...settings, fileName, mimeType, path, source: 'user' };
}

/** Returns the id of the pack that is active afterwards. */
export async function deleteSoundPack(id: string): Promise<string> {
  const packId = requireId(id);
  if (packId === DEFAULT_SOUND_PACK_ID) throw new Error('The default sound pack cannot be deleted.');
  return changeSoundPacks(async (stores) => {
    const packs = await readAndRepairSoundPacks(stores.packs);
    const pack = packs.find((each) => each.id === packId);
    if (!pack) throw new Error('Sound pack no longer exists.');
    await deleteSoundPackUserFiles(stores.files, pack);
    await stores.packs.delete(packId);
    const storedId = await readActiveSoundPackId(stores.meta);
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
    for (const path of wanted) {
      const record = normalizeSoundFileRecord(await store.get(path));
      if (record) blobs.set(path, record.blob);
    }
    await done;
    return blobs;
  } finally {
    database.close();
  }
}
