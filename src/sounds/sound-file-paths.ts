import { collapseText, type SoundEffectKey } from './sound-effects';

/** Names the base entry of a slot among its variations. */
export const BASE_VARIATION_ID = '__base__';

/** Names of files and folders must not contain them on all systems. */
const UNSAFE_CHARACTERS = /[\\/:*?"<>|]+/g;

export function slugifySoundPathSegment(text: string, fallback: string): string {
  const slug = text
    .toLowerCase()
    .normalize('NFKD')
    .replace(/[^a-z0-9._-]+/g, '-')
    .replace(/-+/g, '-')
    .replace(/^-|-$/g, '');
  return isUsableSegment(slug) ? slug : fallback;
}

export function sanitizeSoundFileName(name: unknown, fallback: string): string {
  const safeName = collapseText((collapseText(name) || fallback).replace(UNSAFE_CHARACTERS, '-'));
  return isUsableSegment(safeName) ? safeName : fallback;
}

/** Of a pack's archive, without its ending. */
export function sanitizeSoundPackFileName(name: string): string {
  return collapseText(name.replace(UNSAFE_CHARACTERS, '-')) || 'sound-pack';
}

/** "." and ".." lead to other folders. */
function isUsableSegment(segment: string): boolean {
  return !/^\.*$/.test(segment);
}

export function defaultSoundFileName(key: SoundEffectKey): string {
  return `${key}.bin`;
}

/** Where the file of an entry is kept, both as a record's key and in `resolveSoundPackPathName`'s folder. */
export function buildSoundFilePath(
  packPathName: string,
  key: SoundEffectKey,
  fileName: string,
  variationId: string = BASE_VARIATION_ID,
): string {
  const id = collapseText(variationId);
  const isVariation = id !== '' && id !== BASE_VARIATION_ID;
  const folders = [slugifySoundPathSegment(packPathName, 'sound-pack'), key];
  if (isVariation) folders.push(slugifySoundPathSegment(id, 'variation'));
  return ['soundpacks', ...folders, sanitizeSoundFileName(fileName, defaultSoundFileName(key))].join('/');
}

/**
 * The name under which a pack keeps its files. Names that differ only in signs or accents would share a folder, so such
 * a pack adds its id.
 */
export function resolveSoundPackPathName(
  name: string,
  id: string,
  packs: readonly { id: string; name: string }[],
): string {
  const folder = slugifySoundPathSegment(name, 'sound-pack');
  const isShared = packs.some(
    (pack) => pack.id !== id && slugifySoundPathSegment(pack.name, 'sound-pack') === folder,
  );
  return isShared ? `${name} ${id}` : name;
}

/** Where the editor keeps the file that was chosen for an entry but isn't saved yet. */
export function pendingSoundFileKey(key: SoundEffectKey, variationId?: string): string {
  return `${key}::${collapseText(variationId) || BASE_VARIATION_ID}`;
}
