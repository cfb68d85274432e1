/*
 * Defines the records of packs, slots and files, and turns unknown values into well-formed ones. A
 * pack is normalized from the top down: the pack calls for each slot, the slot for its base and
 * variations, and each level falls back on an empty slot where data is missing. Slots can be
 * spread into a flat list of entries and put together again, which lets other code treat the base
 * and the variations alike. Ids, names and volumes have their own rules here, among them the fixed
 * id and name of the default pack. Nothing here touches the database.
 */
import { isPlainObject } from '../config/plain-object';
import { createTimeId, createUuid } from '../config/unique-id';
import { collapseText, isSoundEffectKey, SOUND_EFFECT_KEYS, type SoundEffectKey } from './sound-effects';
import {
  BASE_VARIATION_ID,
  buildSoundFilePath,
  defaultSoundFileName,
  sanitizeSoundFileName,
} from './sound-file-paths';

// The records of sound packs, and how stored or imported ones are made sound.

export const DEFAULT_SOUND_PACK_ID = 'default-sound-pack';
export const DEFAULT_SOUND_PACK_NAME = 'Default';
export const NO_BUNDLED_SOUND = 'No bundled sound assigned.';
export const UNKNOWN_MIME_TYPE = 'application/octet-stream';
const BUILTIN_MIME_TYPE = 'audio/ogg';

/** Served addresses of sounds outside of packs. There are none: the default pack brings its own files. */
const BUILTIN_SOUND_PATHS: Readonly<Partial<Record<SoundEffectKey, string>>> = {};

export interface SoundEntry {
  key: SoundEffectKey;
  enabled: boolean;
  /** From 0 to 1, with at most 4 decimal places. */
  volume: number;
  fileName: string;
  mimeType: string;
  /** The key of the file's record; for a built-in entry the served address. Empty without a file. */
  path: string;
  source: 'builtin' | 'user';
  /** Source, creator or licence, as the player typed it. */
  attribution: string;
}

export interface SoundVariation extends SoundEntry {
  id: string;
}

/** A sound with its variations, of which one is chosen each time it plays. */
export interface SoundSlot extends SoundEntry {
  variations: SoundVariation[];
}

/** Times are milliseconds since 1970. */
export interface SoundPackRecord {
  id: string;
  name: string;
  isDefault: boolean;
  createdAt: number;
  updatedAt: number;
  sounds: Record<SoundEffectKey, SoundSlot>;
}

/**
 * Kept apart from the pack, whose entries refer to it by `path`. One record holds the bytes of one
 * base or variation.
 */
export interface SoundFileRecord {
  path: string;
  /** The pack that wrote the file. */
  packId: string;
  soundKey: SoundEffectKey;
  fileName: string;
  mimeType: string;
  blob: Blob;
  byteLength: number;
  createdAt: number;
  updatedAt: number;
}

type EntrySettings = Partial<Pick<SoundEntry, 'enabled' | 'volume' | 'attribution'>>;

// --- ids and numbers

export function createSoundPackId(): string {
  // Falls back on an id made from the time where no UUID can be had.
  return createUuid() ?? `sound-pack-${createTimeId()}`;
}

export function createSoundVariationId(key: SoundEffectKey): string {
  return `${key}-${createUuid() ?? createTimeId()}`;
}

/**
 * The base's id is reserved: buildSoundSlotFromEntries would take a variation with that id for the
 * base, or drop it. Such a variation gets a new id, as does one without any.
 */
export function normalizeSoundVariationId(id: unknown, key: SoundEffectKey): string {
  const text = collapseText(id);
  return text === '' || text === BASE_VARIATION_ID ? createSoundVariationId(key) : text;
}

/**
 * Rounds first, then limits, so 0.123456 gives 0.1235, 1.7 gives 1 and -0.2 gives 0. The fallback
 * goes through the same steps.
 */
export function clampSoundVolume(value: unknown, fallback = 1): number {
  const volume = readNumber(value, fallback);
  return Math.min(Math.max(Number(volume.toFixed(4)), 0), 1);
}

/**
 * Nothing is converted: the text '0.5' gives the fallback, and so do NaN and the infinities.
 */
function readNumber(value: unknown, fallback: number): number {
  return typeof value === 'number' && Number.isFinite(value) ? value : fallback;
}

// --- entries and slots

export function resolveBuiltinSoundPath(key: SoundEffectKey): string | null {
  return collapseText(BUILTIN_SOUND_PATHS[key]) || null;
}

function builtinSoundFileName(key: SoundEffectKey): string {
  // Two sounds have file names that differ from their keys: this one, and 'monster-killed-other',
  // which shares 'monster-killed.ogg' with 'monster-killed'.
  if (key === 'player-walk') return 'player-footstep.ogg';
  return `${key === 'monster-killed-other' ? 'monster-killed' : key}.ogg`;
}

/**
 * Without a served address the entry is switched off whatever the settings say, and has neither
 * file name nor path, but keeps its volume. With one it is on unless `enabled` is exactly false,
 * so leaving the setting out means on.
 */
export function createBuiltinSoundEntry(key: SoundEffectKey, settings: EntrySettings = {}): SoundEntry {
  const path = resolveBuiltinSoundPath(key);
  return {
    key,
    enabled: path !== null && settings.enabled !== false,
    volume: clampSoundVolume(settings.volume),
    fileName: path === null ? '' : builtinSoundFileName(key),
    mimeType: BUILTIN_MIME_TYPE,
    path: path ?? '',
    source: 'builtin',
    attribution: collapseText(settings.attribution) || (path === null ? NO_BUNDLED_SOUND : ''),
  };
}

export function createEmptySoundSlot(key: SoundEffectKey): SoundSlot {
  return { ...createBuiltinSoundEntry(key, { attribution: NO_BUNDLED_SOUND }), variations: [] };
}

/** The base first, under an id of its own. */
export function listSoundSlotEntries({ variations, ...base }: SoundSlot): SoundVariation[] {
  // The entries are copies, so a caller can change them without touching the slot.
  // buildSoundSlotFromEntries is the way back.
  return [{ id: BASE_VARIATION_ID, ...base }, ...variations.map((variation) => ({ ...variation }))];
}

export function buildSoundSlotFromEntries(
  key: SoundEffectKey,
  entries: readonly SoundVariation[],
  fallbackSlot: SoundSlot,
): SoundSlot {
  // The base is found by its id wherever it stands, or else is the first entry. From the ids 'a'
  // and 'b', 'a' becomes the base and 'b' the only variation.
  const base = entries.find(({ id }) => id === BASE_VARIATION_ID) ?? entries[0];
  // The base carries no id inside a slot, so it is taken off here. An empty list takes the base of
  // the fallback slot and ends up without variations.
  const { id: _, ...fields } = base ?? listSoundSlotEntries(fallbackSlot)[0];
  // Leaves out the entry that became the base, and any further one that claims the base's id.
  const variations = entries.filter((entry) => entry !== base && entry.id !== BASE_VARIATION_ID);
  return { ...fields, key, variations: variations.map((variation) => ({ ...variation, key })) };
}

/** `packName` and `variationId` tell where a file without a path is to be. */
export function normalizeSoundEntry(
  value: unknown,
  key: SoundEffectKey,
  fallback: SoundEntry,
  packName: string,
  variationId = BASE_VARIATION_ID,
): SoundEntry {
  if (!isPlainObject(value)) {
    // With nothing usable stored, the file details come from the fallback unchanged, while the key
    // is the one asked for.
    const { fileName, mimeType, path, source } = fallback;
    const attribution = collapseText(fallback.attribution);
    const volume = clampSoundVolume(fallback.volume);
    return { key, enabled: Boolean(fallback.enabled), volume, fileName, mimeType, path, source, attribution };
  }
  // A missing `enabled` counts as off here, whereas a missing volume or attribution is taken from
  // the fallback.
  const settings = {
    enabled: Boolean(value.enabled),
    volume: clampSoundVolume(value.volume, fallback.volume),
    attribution: collapseText(value.attribution) || collapseText(fallback.attribution),
  };
  // Any source but 'user' is rebuilt as a built-in entry, so a stored file name or path of such an
  // entry is dropped.
  if (value.source !== 'user') return createBuiltinSoundEntry(key, settings);
  // The fallback may be an empty slot without a file name, so it first gets the default name for
  // the sound.
  const fallbackName = sanitizeSoundFileName(fallback.fileName, defaultSoundFileName(key));
  const fileName = sanitizeSoundFileName(value.fileName, fallbackName);
  // A stored path is kept even if it no longer matches the pack's name, because the file's record
  // lies under it. Only an entry without one gets a path built from the names.
  return {
    key,
    ...settings,
    fileName,
    mimeType: collapseText(value.mimeType) || fallback.mimeType || UNKNOWN_MIME_TYPE,
    path: collapseText(value.path) || buildSoundFilePath(packName, key, fileName, variationId),
    source: 'user',
  };
}

function normalizeSoundSlot(
  value: unknown,
  key: SoundEffectKey,
  fallbackSlot: SoundSlot,
  packName: string,
): SoundSlot {
  if (!isPlainObject(value)) return cloneSlot(fallbackSlot);
  const stored = Array.isArray(value.variations) ? value.variations : [];
  const variations = new Map<string, SoundVariation>();
  stored.forEach((variation: unknown, index) => {
    // A skipped item still counts in `index`, so the ones after it keep their own counterparts in
    // the fallback slot.
    if (!isPlainObject(variation)) return;
    const id = normalizeSoundVariationId(variation.id, key);
    // Of variations with the same id the first is kept, as later lookups go by id.
    if (variations.has(id)) return;
    const fallback = fallbackSlot.variations[index] ?? fallbackSlot;
    variations.set(id, { id, ...normalizeSoundEntry(variation, key, fallback, packName, id) });
  });
  return {
    ...normalizeSoundEntry(value, key, fallbackSlot, packName),
    variations: [...variations.values()],
  };
}

function cloneSlot(slot: SoundSlot): SoundSlot {
  // Entries hold only plain values, so copying one level of each is enough to separate the two
  // slots.
  return { ...slot, variations: slot.variations.map((variation) => ({ ...variation })) };
}

// --- packs and files

/** One slot for each sound. */
export function mapSounds<Result>(make: (key: SoundEffectKey) => Result): Record<SoundEffectKey, Result> {
  // The cast holds as long as SOUND_EFFECT_KEYS lists every key of the type.
  return Object.fromEntries(SOUND_EFFECT_KEYS.map((key) => [key, make(key)])) as Record<
    SoundEffectKey,
    Result
  >;
}

/**
 * Its sounds are empty slots, switched off until an archive has been imported.
 */
export function createDefaultSoundPackRecord(now: number): SoundPackRecord {
  return {
    id: DEFAULT_SOUND_PACK_ID,
    name: DEFAULT_SOUND_PACK_NAME,
    isDefault: true,
    createdAt: now,
    updatedAt: now,
    sounds: mapSounds(createEmptySoundSlot),
  };
}

export function cloneSoundPackRecord(pack: SoundPackRecord): SoundPackRecord {
  return { ...pack, sounds: mapSounds((key) => cloneSlot(pack.sounds[key])) };
}

/** Null for a record without an id. */
export function normalizeSoundPackRecord(value: unknown): SoundPackRecord | null {
  if (!isPlainObject(value)) return null;
  const storedId = collapseText(value.id);
  if (storedId === '') return null;
  // Either the id or the flag makes a pack the default one, and it then gets the fixed id and
  // name. So { id: 'x', isDefault: true } comes back under 'default-sound-pack'.
  const isDefault = storedId === DEFAULT_SOUND_PACK_ID || value.isDefault === true;
  const name = isDefault ? DEFAULT_SOUND_PACK_NAME : collapseText(value.name) || 'Sound Pack';
  // Read ahead of the record because a missing `updatedAt` falls back on it.
  const createdAt = readNumber(value.createdAt, Date.now());
  // In the merge below, a sound stored under the present name wins over the one under the former
  // name, because `stored` is spread last.
  const stored = isPlainObject(value.sounds) ? value.sounds : {};
  // The step had another name once.
  const sounds = { 'player-walk': stored['player-footstep'], ...stored };
  // Only known sounds are asked for, so entries under other keys fall away and a missing sound
  // gets an empty slot.
  return {
    id: isDefault ? DEFAULT_SOUND_PACK_ID : storedId,
    name,
    isDefault,
    createdAt,
    updatedAt: readNumber(value.updatedAt, createdAt),
    sounds: mapSounds((key) =>
      normalizeSoundSlot((sounds as Record<string, unknown>)[key], key, createEmptySoundSlot(key), name),
    ),
  };
}

/** Null for a record without its path, its sound or its bytes. */
export function normalizeSoundFileRecord(value: unknown): SoundFileRecord | null {
  if (!isPlainObject(value) || !(value.blob instanceof Blob) || !isSoundEffectKey(value.soundKey))
    return null;
  const path = collapseText(value.path);
  if (path === '') return null;
  const { blob, soundKey } = value;
  const now = Date.now();
  return {
    path,
    packId: collapseText(value.packId),
    soundKey,
    fileName: sanitizeSoundFileName(value.fileName, defaultSoundFileName(soundKey)),
    mimeType: collapseText(value.mimeType) || blob.type || UNKNOWN_MIME_TYPE,
    blob,
    byteLength: readNumber(value.byteLength, blob.size),
    createdAt: readNumber(value.createdAt, now),
    updatedAt: readNumber(value.updatedAt, now),
  };
}

/** The default pack first, the others by name. */
export function sortSoundPacks(packs: readonly SoundPackRecord[]): SoundPackRecord[] {
  // Sorts a copy. Between a default pack and another the first difference decides; among the
  // others it is 0 and the names are compared, with case and accents ignored. Code that takes the
  // first pack for the default one depends on this order.
  return packs.toSorted(
    (one, other) =>
      Number(other.isDefault) - Number(one.isDefault) ||
      one.name.localeCompare(other.name, undefined, { sensitivity: 'base' }),
  );
}

/**
 * When a pack is renamed, `exceptId` is its own id, so that its present name doesn't count as
 * taken. Null compares with all packs.
 */
export function assertUniqueSoundPackName(
  packs: readonly SoundPackRecord[],
  name: string,
  exceptId: string | null,
): void {
  if (collapseText(name) === '') throw new Error('Sound pack name is required.');
  const isTaken = packs.some((pack) => pack.id !== exceptId && hasName(pack, name));
  if (isTaken) throw new Error(`A sound pack named '${name}' already exists.`);
}

export function uniqueImportedSoundPackName(name: string, packs: readonly SoundPackRecord[]): string {
  const wanted = collapseText(name) || 'Imported Sound Pack';
  const isFree = (candidate: string) => !packs.some((pack) => hasName(pack, candidate));
  if (isFree(wanted)) return wanted;
  // Numbering starts at 2, as the pack that has the plain name counts as the first. With 'Forest'
  // and 'forest (2)' taken, 'Forest' becomes 'Forest (3)'.
  for (let number = 2; number <= 999; number += 1) {
    if (isFree(`${wanted} (${number})`)) return `${wanted} (${number})`;
  }
  return `${wanted} (${Date.now()})`;
}

/**
 * Names that differ only in case count as the same, both in the check and in the numbering.
 */
function hasName(pack: SoundPackRecord, name: string): boolean {
  return collapseText(pack.name).toLowerCase() === collapseText(name).toLowerCase();
}
