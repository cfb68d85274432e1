/*
 * Saves an edited sound pack over its stored record and brings the stored sound files into line
 * with it. The entries of each stored slot are first normalized; then the default pack takes over
 * just switches and volumes, while another pack has its files written, copied, moved or deleted.
 * The record is put last, after the file work of all slots, and everything runs inside one
 * changeSoundPacks callback. For each entry a pending change decides: a file replaces the sound,
 * null silences it, and no change keeps what there is.
 */
import { collapseText } from './sound-effects';
import {
  BASE_VARIATION_ID,
  buildSoundFilePath,
  defaultSoundFileName,
  resolveSoundPackPathName,
  sanitizeSoundFileName,
} from './sound-file-paths';
import { findPendingSoundFile, type PendingSoundFileChanges } from './sound-pack-archive';
import {
  changeSoundPacks,
  type FileStore,
  listUserFilePaths,
  moveSoundFileRecord,
  readAllSoundPacks,
  readSoundFileRecord,
  writeSoundFileRecord,
} from './sound-pack-database';
import {
  assertUniqueSoundPackName,
  buildSoundSlotFromEntries,
  clampSoundVolume,
  createBuiltinSoundEntry,
  createEmptySoundSlot,
  createSoundVariationId,
  DEFAULT_SOUND_PACK_NAME,
  listSoundSlotEntries,
  NO_BUNDLED_SOUND,
  normalizeSoundEntry,
  normalizeSoundVariationId,
  type SoundFileRecord,
  type SoundPackRecord,
  type SoundSlot,
  type SoundVariation,
} from './sound-pack-records';

/** Where the files of the pack that is saved belong. */
interface Destination {
  files: FileStore;
  changes: PendingSoundFileChanges;
  packId: string;
  pathName: string;
  now: number;
}

/** Stores an edited pack together with the files that were chosen for it. Its files follow its name. */
export async function saveSoundPack(
  pack: SoundPackRecord,
  pendingChanges: PendingSoundFileChanges = new Map(),
): Promise<SoundPackRecord> {
  const id = collapseText(pack.id);
  if (id === '') throw new Error('Sound pack id is required.');
  return changeSoundPacks(async ({ packs: packStore, files }) => {
    const packs = await readAllSoundPacks(packStore);
    const stored = packs.find((each) => each.id === id);
    if (!stored) throw new Error('Sound pack no longer exists.');
    const name = stored.isDefault ? DEFAULT_SOUND_PACK_NAME : collapseText(pack.name);
    // The pack's own id goes along so that saving under an unchanged name doesn't clash with
    // itself.
    assertUniqueSoundPackName(packs, name, id);
    const now = Date.now();
    const pathName = resolveSoundPackPathName(name, id, packs);
    const destination: Destination = { files, changes: pendingChanges, packId: id, pathName, now };
    // The stored slots decide which keys are saved: a slot that the edited pack lacks stays as
    // stored, and one that only the edited pack has is ignored.
    const sounds = { ...stored.sounds };
    for (const storedSlot of Object.values(stored.sounds)) {
      const { key } = storedSlot;
      const edited = normalizeEditedEntries(pack.sounds[key] ?? storedSlot, storedSlot, pathName);
      sounds[key] = stored.isDefault
        ? takeSettings(storedSlot, edited)
        : await saveSlot(storedSlot, edited, destination);
    }
    // Spreading the stored record keeps fields such as isDefault from being changed by the edited
    // pack.
    const saved = { ...stored, name, updatedAt: now, sounds };
    await packStore.put(saved);
    return saved;
  });
}

/**
 * The first entry becomes the base entry whatever id it carries, and a later one that claims the
 * base id is dropped. Of two variations with the id 'a', the first keeps it and the second gets a
 * new one, so ids are unique within the slot.
 */
function normalizeEditedEntries(slot: SoundSlot, storedSlot: SoundSlot, packName: string): SoundVariation[] {
  const { key } = storedSlot;
  const storedEntries = listSoundSlotEntries(storedSlot);
  const entries = new Map<string, SoundVariation>();
  listSoundSlotEntries(slot).forEach((entry, index) => {
    const isBase = index === 0;
    if (!isBase && entry.id === BASE_VARIATION_ID) return;
    let id = isBase ? BASE_VARIATION_ID : normalizeSoundVariationId(entry.id, key);
    while (entries.has(id)) id = createSoundVariationId(key);
    const fallback = storedEntries.find((stored) => stored.id === id) ?? createEmptySoundSlot(key);
    entries.set(id, { id, ...normalizeSoundEntry(entry, key, fallback, packName, id) });
  });
  return [...entries.values()];
}

/** Of the default pack only switches and volumes can be changed. */
function takeSettings(storedSlot: SoundSlot, edited: readonly SoundVariation[]): SoundSlot {
  // Walks the stored entries, not the edited ones, so variations that were added or removed in the
  // edit have no effect here.
  const entries = listSoundSlotEntries(storedSlot).map((stored) => {
    const { enabled, volume } = edited.find(({ id }) => id === stored.id) ?? stored;
    return { ...stored, enabled, volume: clampSoundVolume(volume, stored.volume) };
  });
  return buildSoundSlotFromEntries(storedSlot.key, entries, storedSlot);
}

async function saveSlot(
  storedSlot: SoundSlot,
  edited: readonly SoundVariation[],
  destination: Destination,
): Promise<SoundSlot> {
  const { key } = storedSlot;
  const storedEntries = new Map(listSoundSlotEntries(storedSlot).map((entry) => [entry.id, entry]));
  // A new variation begins with the file of the entry that it was made from, which this save may move or replace.
  const originals = new Map<string, SoundFileRecord | null>();
  for (const { id, source, path } of edited) {
    const isNew = storedEntries.get(id)?.source !== 'user' && source === 'user';
    if (isNew) originals.set(id, await readSoundFileRecord(destination.files, path));
  }
  const entries: SoundVariation[] = [];
  for (const entry of edited) {
    const { id } = entry;
    entries.push(
      await saveEntry(entry, storedEntries.get(id)?.path ?? '', originals.get(id) ?? null, destination),
    );
  }
  const slot = buildSoundSlotFromEntries(key, entries, createEmptySoundSlot(key));
  const usedPaths = listUserFilePaths(slot);
  // Runs after all entries are saved, because only then is it known which paths are still in use.
  // Renaming 'Mine' to 'Yours' and replacing a sound leaves soundpacks/mine/hit/hit.wav unused,
  // for example.
  for (const path of listUserFilePaths(storedSlot)) {
    if (!usedPaths.includes(path)) await destination.files.delete(path);
  }
  return slot;
}

async function saveEntry(
  entry: SoundVariation,
  storedPath: string,
  original: SoundFileRecord | null,
  { files, changes, packId, pathName, now }: Destination,
): Promise<SoundVariation> {
  const { id, key } = entry;
  const silent = { id, ...createBuiltinSoundEntry(key, entry) };
  const change = findPendingSoundFile(changes, key, id);
  // Compared strictly, since null is a sound that was taken away, while a missing change leaves
  // the entry as it is.
  if (change === null) return { ...silent, attribution: NO_BUNDLED_SOUND };
  if (!change && entry.source !== 'user') return silent;

  // Only a File has a name; a plain Blob goes on under the entry's present file name.
  const chosenName = change instanceof File ? change.name : '';
  const fileName = sanitizeSoundFileName(chosenName || entry.fileName, defaultSoundFileName(key));
  const path = buildSoundFilePath(pathName, key, fileName, id);
  const file = { path, packId, soundKey: key, fileName, now };
  if (change) {
    const mimeType = change.type || entry.mimeType;
    await writeSoundFileRecord(files, { ...file, mimeType, blob: change });
    return { ...entry, fileName, mimeType, path, source: 'user' };
  }
  if (original) {
    // The new place overrides the old path and owner; the rest of the original, such as its blob,
    // is kept.
    await writeSoundFileRecord(files, { ...original, ...file });
  } else {
    await moveSoundFileRecord(files, storedPath, path, now, packId, key);
  }
  // Reads the file back, so an entry whose file is nowhere to be found turns silent instead of
  // naming a path without a sound.
  return (await readSoundFileRecord(files, path)) ? { ...entry, fileName, path } : silent;
}
