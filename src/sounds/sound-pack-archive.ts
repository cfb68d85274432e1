/*
 * Packs a sound pack into one ZIP and reads such a ZIP back. Writing goes through the slots in
 * catalogue order, puts the file of an entry under a path of its own and notes that path in the
 * manifest as archivePath. Reading takes the manifest first, normalises its entries, and unpacks
 * just the files they name, after checks of their number and total size. A wrong schema or
 * unreadable JSON throws, while odd single entries are skipped or filled with defaults.
 */
import { type Zippable, zipSync } from 'fflate';
import { isPlainObject } from '../config/plain-object';
import { getLocaleStrings } from '../i18n/locale';
import {
  collapseText,
  isSoundEffectKey,
  SOUND_EFFECT_KEYS,
  type SoundEffectKey,
  soundEffectLabel,
} from './sound-effects';
import {
  BASE_VARIATION_ID,
  defaultSoundFileName,
  pendingSoundFileKey,
  sanitizeSoundFileName,
  slugifySoundPathSegment,
} from './sound-file-paths';
import {
  clampSoundVolume,
  createSoundVariationId,
  listSoundSlotEntries,
  normalizeSoundVariationId,
  type SoundEntry,
  type SoundPackRecord,
  type SoundVariation,
  UNKNOWN_MIME_TYPE,
} from './sound-pack-records';
import { readZipArchive, type ZippedFile } from './zip-reader';

// A sound pack as one ZIP file: its sounds, and "manifest.json", which describes them. Packing works without a worker:
// the page's security policy allows none from generated code.

const MANIFEST_NAME = 'manifest.json';
const SCHEMA = 'vrl-soundpack';
const VERSION = 2;
const COMPRESSION_LEVEL = 6;
const BASE_FOLDER = 'base';
/** No honest archive comes near these, but a small one may unpack to more than the device can hold. */
const LARGEST_MANIFEST_BYTES = 2 ** 24;
/**
 * Compared with the sizes of all named files together; exactly 1 GiB still passes.
 */
const LARGEST_PACK_BYTES = 2 ** 30;
/**
 * Counts entries, so the base of a sound is one and its variations add to it.
 */
const MOST_SOUNDS = 1000;

interface ArchivedSoundEntry extends Omit<SoundEntry, 'key'> {
  /** The name of its file in the archive; null without one. */
  archivePath: string | null;
}

interface SoundPackArchiveVariation extends ArchivedSoundEntry {
  id: string;
}

/**
 * The base entry's fields lie on the sound itself, without an id; only the variations carry one.
 */
interface SoundPackArchiveSound extends ArchivedSoundEntry {
  key: SoundEffectKey;
  label: string;
  variations: SoundPackArchiveVariation[];
}

interface SoundPackArchiveManifest {
  schema: typeof SCHEMA;
  version: typeof VERSION;
  exportedAt: string;
  pack: { name: string; isDefault: boolean; sounds: SoundPackArchiveSound[] };
}

/** The base first, under the id that it has in a slot. */
export type ParsedSoundEntry = SoundPackArchiveVariation;

interface ParsedSoundPackManifest {
  packName: string;
  soundsByKey: ReadonlyMap<SoundEffectKey, readonly ParsedSoundEntry[]>;
}

export interface SoundPackArchive extends ParsedSoundPackManifest {
  /** Those that the manifest names, by their names in the archive. */
  files: ReadonlyMap<string, Blob>;
}

/** Files that were chosen for entries but aren't saved yet; null sends an entry back to the built-in sound. */
export type PendingSoundFileChanges = ReadonlyMap<string, Blob | null>;

/**
 * Undefined means that no change is pending, which a caller must not take for null.
 */
export function findPendingSoundFile(
  changes: PendingSoundFileChanges,
  key: SoundEffectKey,
  variationId: string,
): Blob | null | undefined {
  const change = changes.get(pendingSoundFileKey(key, variationId));
  // A base may also be stored under the bare key: for 'hit' the lookup tries 'hit::__base__', then
  // 'hit'. The comparison with undefined keeps a null from falling through.
  return change === undefined && variationId === BASE_VARIATION_ID ? changes.get(key) : change;
}

// --- writing

/** `findFile` gives the file of an entry, if it has one. `exportedAt` is in milliseconds since 1970. */
export async function buildSoundPackArchive(
  pack: SoundPackRecord,
  findFile: (entry: SoundVariation) => Blob | null,
  exportedAt = Date.now(),
): Promise<Uint8Array<ArrayBuffer>> {
  const files: Zippable = {};
  const archiveEntry = async (entry: SoundVariation): Promise<SoundPackArchiveVariation> => {
    const { key, ...fields } = entry;
    const fileName = sanitizeSoundFileName(entry.fileName, defaultSoundFileName(key));
    const file = findFile(entry);
    const archivePath = file && chooseArchivePath(files, `sounds/${key}/${getFolder(entry.id)}`, fileName);
    if (file && archivePath) files[archivePath] = new Uint8Array(await file.arrayBuffer());
    return { ...fields, fileName, archivePath };
  };
  const sounds: SoundPackArchiveSound[] = [];
  for (const key of SOUND_EFFECT_KEYS) {
    const entries: SoundPackArchiveVariation[] = [];
    // One after another: an entry's path counts as taken only once its bytes have been read, so
    // entries packed side by side could choose the same path.
    for (const entry of listSoundSlotEntries(pack.sounds[key])) entries.push(await archiveEntry(entry));
    // Relies on the base standing first in the slot's list.
    const [{ id: _, ...base }, ...variations] = entries;
    sounds.push({ key, label: soundEffectLabel(key), ...base, variations });
  }
  const manifest: SoundPackArchiveManifest = {
    schema: SCHEMA,
    version: VERSION,
    exportedAt: new Date(exportedAt).toISOString(),
    pack: { name: pack.name, isDefault: pack.isDefault, sounds },
  };
  // Can't clash with a sound, whose path starts with "sounds/".
  files[MANIFEST_NAME] = new TextEncoder().encode(JSON.stringify(manifest, null, 2));
  return new Uint8Array(zipSync(files, { level: COMPRESSION_LEVEL, mtime: exportedAt }));
}

function getFolder(variationId: string): string {
  return variationId === BASE_VARIATION_ID ? BASE_FOLDER : slugifySoundPathSegment(variationId, 'variation');
}

/** Ids that differ only in signs would share a folder. */
function chooseArchivePath(files: Zippable, folder: string, fileName: string): string {
  // Compares whole paths, so two entries may share a folder if their file names differ. When
  // sounds/hit/loud/a.ogg is taken, the next one gets sounds/hit/loud-2/a.ogg.
  for (let number = 1; ; number += 1) {
    const path = `${folder}${number === 1 ? '' : `-${number}`}/${fileName}`;
    if (!(path in files)) return path;
  }
}

// --- reading

async function readSoundPackArchive(blob: Blob): Promise<Map<string, ZippedFile>> {
  return readZipArchive(blob).catch(blameArchive);
}

/**
 * Throws inside a catch handler, so the promise still rejects, with one common message and the
 * first error as its cause.
 */
function blameArchive(cause: unknown): never {
  throw new Error('Failed to read sound pack ZIP archive.', { cause });
}

/** `onProgress` hears how much of the sounds is ready, from 0 to 1. */
export async function openSoundPackArchive(
  blob: Blob,
  onProgress: (share: number) => void = () => {},
): Promise<SoundPackArchive> {
  const zipped = await readSoundPackArchive(blob);
  const manifest = zipped.get(MANIFEST_NAME);
  if (!manifest) throw new Error('Sound pack ZIP is missing manifest.json.');
  // Checked before unpacking, as are the number and the total size of the sounds below.
  refuseGiant(manifest.size, LARGEST_MANIFEST_BYTES);
  const text = await manifest.unpack().catch(blameArchive);
  const parsed = parseSoundPackManifest(parseManifestText(await text.arrayBuffer()));
  const entries = [...parsed.soundsByKey.values()].flat();
  refuseGiant(entries.length, MOST_SOUNDS);
  // A set, so a file that two entries name is unpacked and counted once. A name that the archive
  // lacks raises no error: it is simply absent from `files`.
  const names = new Set(entries.map(({ archivePath }) => archivePath ?? ''));
  const sounds = [...zipped].filter(([name]) => names.has(name));
  const size = sounds.reduce((sum, [, file]) => sum + file.size, 0);
  refuseGiant(size, LARGEST_PACK_BYTES);
  const files = new Map<string, Blob>();
  let ready = 0;
  for (const [name, file] of sounds) {
    // Takes the bytes read since the last call, not a total. With files of 300 and 100 bytes, the
    // end of the first one reports 300 / 400 = 0.75.
    const whenRead = (read: number) => {
      ready += read;
      onProgress(ready / size);
    };
    files.set(name, await file.unpack(whenRead).catch(blameArchive));
  }
  return { ...parsed, files };
}

function refuseGiant(size: number, limit: number): void {
  if (size > limit) throw new Error(getLocaleStrings().app.soundPack.tooLarge);
}

function parseManifestText(bytes: ArrayBuffer): unknown {
  try {
    // With `fatal`, bytes that aren't UTF-8 throw instead of turning into replacement characters,
    // and so end in the same error as bad JSON.
    return JSON.parse(new TextDecoder('utf-8', { fatal: true }).decode(bytes));
  } catch (cause) {
    throw new Error('Sound pack manifest.json is not valid JSON.', { cause });
  }
}

function parseSoundPackManifest(value: unknown): ParsedSoundPackManifest {
  if (!isPlainObject(value)) throw new Error('Invalid sound pack archive manifest.');
  // Number() lets a version written as the string "2" pass.
  if (value.schema !== SCHEMA || ![1, VERSION].includes(Number(value.version))) {
    throw new Error('Unsupported sound pack archive format.');
  }
  const { pack } = value;
  if (!isPlainObject(pack)) throw new Error('Sound pack archive is missing pack metadata.');
  const soundsByKey = new Map<SoundEffectKey, ParsedSoundEntry[]>();
  for (const sound of Array.isArray(pack.sounds) ? pack.sounds : []) {
    // The first of two sounds with the same key wins; unknown keys are skipped.
    if (!isPlainObject(sound) || !isSoundEffectKey(sound.key) || soundsByKey.has(sound.key)) continue;
    soundsByKey.set(sound.key, parseSound(sound, sound.key));
  }
  return { packName: collapseText(pack.name) || 'Imported Sound Pack', soundsByKey };
}

function parseSound(sound: Record<string, unknown>, key: SoundEffectKey): ParsedSoundEntry[] {
  const entries = new Map([[BASE_VARIATION_ID, parseEntry(sound, key, BASE_VARIATION_ID)]]);
  const folders = new Set([BASE_FOLDER]);
  const variations: unknown[] = Array.isArray(sound.variations) ? sound.variations : [];
  for (const variation of variations) {
    if (!isPlainObject(variation)) continue;
    const wantedId = normalizeSoundVariationId(variation.id, key);
    // A repeated id is dropped, and so is a variation that claims the base's id.
    if (entries.has(wantedId)) continue;
    // Ids such as 'Loud' and 'loud' give the same folder, and 'base' gives the base's own; the
    // later one is kept under a new id.
    const id = folders.has(getFolder(wantedId)) ? createSoundVariationId(key) : wantedId;
    entries.set(id, parseEntry(variation, key, id));
    folders.add(getFolder(id));
  }
  return [...entries.values()];
}

function parseEntry(entry: Record<string, unknown>, key: SoundEffectKey, id: string): ParsedSoundEntry {
  // Anything but 'user' counts as built in, which also decides the default type below.
  const source = entry.source === 'user' ? 'user' : 'builtin';
  return {
    id,
    enabled: Boolean(entry.enabled),
    volume: clampSoundVolume(entry.volume),
    fileName: sanitizeSoundFileName(entry.fileName, defaultSoundFileName(key)),
    mimeType: collapseText(entry.mimeType) || (source === 'user' ? UNKNOWN_MIME_TYPE : 'audio/ogg'),
    path: '',
    source,
    attribution: collapseText(entry.attribution),
    archivePath: collapseText(entry.archivePath) || null,
  };
}
