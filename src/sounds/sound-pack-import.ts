/*
 * Brings sounds from ZIP archives into the database, either as a new pack, in place of the default
 * one, or as the page's one-time refresh of the default pack. Archives are fetched and unpacked
 * before a transaction opens, because waiting for that inside would end it. Inside, the packs are
 * read and repaired, the files are written, and the finished pack record is put last. The default
 * pack's volumes can also be reset to those in its served archive. All of this counts on the
 * default pack being first in the list.
 */
import { resolveAppAssetUrl } from '../config/app-asset-url';
import type { SoundEffectKey } from './sound-effects';
import { buildSoundFilePath, resolveSoundPackPathName } from './sound-file-paths';
import { openSoundPackArchive, type ParsedSoundEntry, type SoundPackArchive } from './sound-pack-archive';
import {
  changeSoundPacks,
  deleteSoundPackUserFiles,
  type FileStore,
  readActiveSoundPackId,
  readAndRepairSoundPacks,
  type SoundPackStores,
  writeActiveSoundPackId,
  writeSoundFileRecord,
} from './sound-pack-database';
import {
  buildSoundSlotFromEntries,
  createBuiltinSoundEntry,
  createSoundPackId,
  listSoundSlotEntries,
  mapSounds,
  type SoundPackRecord,
  type SoundSlot,
  type SoundVariation,
  uniqueImportedSoundPackName,
} from './sound-pack-records';

const DEFAULT_ARCHIVE_PATH = 'soundpacks/Default.soundpack.zip';

interface ImportOptions {
  /** Replaces the default pack instead of adding one. */
  intoDefaultSlot?: boolean;
  /** Hears how much of the sounds is unpacked, from 0 to 1. */
  onProgress?: (share: number) => void;
}

/** Stores the archive as a pack and makes that the active one. */
export async function importSoundPackArchive(
  blob: Blob,
  { intoDefaultSlot = false, onProgress }: ImportOptions = {},
): Promise<SoundPackRecord> {
  const archive = await openSoundPackArchive(blob, onProgress);
  return changeSoundPacks(async (stores) => {
    const packs = await readAndRepairSoundPacks(stores.packs);
    const pack = intoDefaultSlot
      ? await replaceDefaultPack(archive, packs, stores)
      : await storeNewPack(archive, packs, stores);
    await stores.packs.put(pack);
    // In the same transaction as the pack, so the active id can't point to an import that was
    // rolled back.
    await writeActiveSoundPackId(stores.meta, pack.id);
    return pack;
  });
}

async function replaceDefaultPack(
  archive: SoundPackArchive,
  packs: readonly SoundPackRecord[],
  { files }: SoundPackStores,
): Promise<SoundPackRecord> {
  // The old files go first. New ones may get the same paths, and deleting afterwards would take
  // them away again.
  await deleteSoundPackUserFiles(files, packs[0]);
  return storeSounds(archive, { ...packs[0], updatedAt: Date.now() }, packs, files);
}

async function storeNewPack(
  archive: SoundPackArchive,
  packs: readonly SoundPackRecord[],
  { files }: SoundPackStores,
): Promise<SoundPackRecord> {
  const id = createSoundPackId();
  // The name has to be settled before storeSounds runs, as the file paths are derived from it.
  const name = uniqueImportedSoundPackName(archive.packName, packs);
  const now = Date.now();
  // The default pack's slots serve as templates: they decide which sounds are gone through, and
  // lend their attribution to archive entries that have none.
  const pack = { id, name, isDefault: false, createdAt: now, updatedAt: now, sounds: packs[0].sounds };
  return storeSounds(archive, pack, packs, files);
}

/** Gives the pack with the sounds of the archive. What that doesn't tell stays as it is. */
async function storeSounds(
  archive: SoundPackArchive,
  pack: SoundPackRecord,
  packs: readonly SoundPackRecord[],
  fileStore: FileStore,
): Promise<SoundPackRecord> {
  const pathName = resolveSoundPackPathName(pack.name, pack.id, packs);
  // The pack's own time is used for its files, so all that one import writes carries the same
  // `updatedAt`.
  const destination = { packId: pack.id, pathName, now: pack.updatedAt };
  const sounds = { ...pack.sounds };
  for (const slot of Object.values(pack.sounds)) {
    const [base] = listSoundSlotEntries(slot);
    const entries: SoundVariation[] = [];
    // A sound that the archive doesn't list is passed on as the slot's own base entry, with no
    // archive path, so both cases take the same way through storeEntry.
    for (const entry of archive.soundsByKey.get(slot.key) ?? [{ ...base, archivePath: null }]) {
      // One after another, which keeps the order of the archive. It matters when no entry has the
      // base id, because the first one then becomes the base.
      entries.push(await storeEntry(entry, archive, slot, fileStore, destination));
    }
    sounds[slot.key] = buildSoundSlotFromEntries(slot.key, entries, slot);
  }
  return { ...pack, sounds };
}

async function storeEntry(
  entry: ParsedSoundEntry,
  { files }: SoundPackArchive,
  template: SoundSlot,
  fileStore: FileStore,
  { packId, pathName, now }: { packId: string; pathName: string; now: number },
): Promise<SoundVariation> {
  const { key } = template;
  const { id, enabled, volume, fileName, mimeType } = entry;
  const settings = { enabled, volume, attribution: entry.attribution || template.attribution };
  // The bytes are unpacked already, so this lookup doesn't hold up the transaction.
  const content = entry.archivePath === null ? undefined : files.get(entry.archivePath);
  // Bytes count for more than the declared source: an entry marked as built-in that has bytes is
  // still stored as a user file. Without bytes, only an entry marked as user stays one.
  if (!content && entry.source !== 'user') return { id, ...createBuiltinSoundEntry(key, settings) };
  const path = buildSoundFilePath(pathName, key, fileName, id);
  if (content) {
    const blob = new Blob([content], { type: mimeType });
    await writeSoundFileRecord(fileStore, { path, packId, soundKey: key, fileName, mimeType, blob, now });
  }
  return { id, key, ...settings, fileName, mimeType, path, source: 'user' };
}

// --- the default pack

/** Once for each page: whether it succeeds or not, it isn't tried again. */
let defaultImport: Promise<void> | null = null;

/** Brings the default pack's sounds up to date. What the player has set of it stays; so does the active pack. */
export function ensureDefaultSoundPackImported(): Promise<void> {
  // Keeping the promise rather than a flag lets callers that come during the import wait for the
  // same run. Since a failure is caught here and only logged, waiting for it never rejects.
  defaultImport ??= importDefaultArchive().catch((error) => {
    console.warn('Unable to import bundled default sound pack ZIP on load.', error);
  });
  return defaultImport;
}

async function importDefaultArchive(): Promise<void> {
  const blob = await fetchDefaultArchive();
  if (!blob) return;
  const archive = await openSoundPackArchive(blob);
  await changeSoundPacks(async (stores) => {
    const packs = await readAndRepairSoundPacks(stores.packs);
    const imported = await replaceDefaultPack(archive, packs, stores);
    // `packs[0]` still holds the settings from before, because storeSounds builds new objects
    // instead of changing the pack it is given.
    await stores.packs.put(keepSettings(imported, packs[0]));
    const activeId = await readActiveSoundPackId(stores.meta);
    // The active pack changes only if its id belongs to no pack, as on the first visit, when none
    // has been written.
    if (!packs.some(({ id }) => id === activeId)) await writeActiveSoundPackId(stores.meta, imported.id);
  });
}

/** Null where nothing can be fetched, or the file isn't served. */
async function fetchDefaultArchive(): Promise<Blob | null> {
  if (typeof fetch === 'undefined') return null;
  // Bypasses the browser's HTTP cache, so that a newer archive on the server is noticed.
  const response = await fetch(resolveAppAssetUrl(DEFAULT_ARCHIVE_PATH), { cache: 'no-store' });
  return response.ok ? response.blob() : null;
}

/** The switches and volumes of the sounds that had a file before. */
function keepSettings(pack: SoundPackRecord, before: SoundPackRecord): SoundPackRecord {
  const sounds = mapSounds((key) => {
    const old = new Map(listSoundSlotEntries(before.sounds[key]).map((entry) => [entry.id, entry]));
    const entries = listSoundSlotEntries(pack.sounds[key]).map((entry) => {
      // An id that wasn't there before falls back on the new entry, which then keeps its own
      // values.
      const { source, path, enabled, volume } = old.get(entry.id) ?? entry;
      // An entry that had no file was switched off for want of one, not by the player. Taking that
      // over would silence the sound when its file first arrives. So a former user entry at 0.3
      // keeps 0.3, while a former empty one takes the archive's 0.6.
      return source === 'user' && path !== '' ? { ...entry, enabled, volume } : entry;
    });
    return buildSoundSlotFromEntries(key, entries, pack.sounds[key]);
  });
  return { ...pack, sounds };
}

// --- its volumes

export interface DefaultSoundVolumes {
  baseVolume: number;
  /** By the ids of the variations. */
  variationVolumeById: ReadonlyMap<string, number>;
}

export function createDefaultSoundVolumes(): Record<SoundEffectKey, DefaultSoundVolumes> {
  return mapSounds(() => ({ baseVolume: 1, variationVolumeById: new Map() }));
}

/** As the default archive has them; full volume where that can't be read. */
export async function readBundledDefaultVolumes(): Promise<Record<SoundEffectKey, DefaultSoundVolumes>> {
  const volumes = createDefaultSoundVolumes();
  try {
    const blob = await fetchDefaultArchive();
    const archive = blob && (await openSoundPackArchive(blob));
    // The first entry of each sound is taken as the base. Without an archive the loop has nothing
    // to go through and the full volumes stay.
    for (const [key, [base, ...variations]] of archive?.soundsByKey ?? []) {
      const variationVolumeById = new Map(variations.map(({ id, volume }) => [id, volume]));
      volumes[key] = { baseVolume: base.volume, variationVolumeById };
    }
    return volumes;
  } catch {
    // Made anew, because `volumes` may be partly filled when the failure comes.
    return createDefaultSoundVolumes();
  }
}

export async function resetDefaultSoundPackVolumes(): Promise<SoundPackRecord> {
  // Fetched before the transaction opens, which couldn't stay open during a download.
  const volumes = await readBundledDefaultVolumes();
  return changeSoundPacks(async ({ packs: packStore }) => {
    const [pack] = await readAndRepairSoundPacks(packStore);
    const sounds = mapSounds((key) => {
      const { baseVolume, variationVolumeById } = volumes[key];
      const slot = pack.sounds[key];
      // A variation that the archive doesn't know gets the base volume. With a base of 0.8 and a
      // known variation of 0.5, the known one goes to 0.5 and one added by the player to 0.8.
      // Switches and files stay as they are.
      const variations = slot.variations.map((variation) => ({
        ...variation,
        volume: variationVolumeById.get(variation.id) ?? baseVolume,
      }));
      return { ...slot, volume: baseVolume, variations };
    });
    const reset = { ...pack, updatedAt: Date.now(), sounds };
    await packStore.put(reset);
    return reset;
  });
}
