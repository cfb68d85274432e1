/*
 * Remembers in localStorage how a game was started, and finds that record again for a save listed
 * later. Starting a game writes one record under two keys, since it isn't known yet whether a
 * manual save or an autosave will follow. Reading checks the stored JSON field by field and puts
 * defaults in place of what doesn't fit. A lookup tries the exact key, then the older form without
 * the build, then names that lead to the same file.
 */
import { isPlainObject } from '../../config/plain-object';
import { isRuntimeVersion, type RuntimeVersion } from '../../config/runtime-version';
import { getStandInId } from '../../config/save-names';
import { sanitizeStartupOptionEntries } from '../../config/startup-option-entries';
import type { StartupOptionEntry } from '../../config/startup-options';
import { isSameHero, sanitizePlayerName } from '../start-screens/player-name';
import type { SaveCategory } from './save-file-names';

export const SAVE_PRESENTATION_STORAGE_KEY = 'vrl-save-presentation-v1';

export type SavePlayMode = 'normal' | 'explore' | 'debug';

/** What the game's files do not tell of a save. */
interface SavePresentationRecord {
  /** As the player typed it. */
  characterName: string;
  playMode: SavePlayMode | null;
  initOptions: StartupOptionEntry[];
  runtimeVersion?: RuntimeVersion;
  /** ISO 8601; empty when unknown. */
  updatedAt: string;
  /** Of the hero in whose place this one starts. His save stands until the new game has stored its first checkpoint. */
  replaced?: SavePresentation;
}

export type SavePresentation = Pick<SavePresentationRecord, 'characterName' | 'playMode' | 'initOptions'>;

/** By build, category and name: "3.6.7:manual:Hero". Older entries lack the build. */
export type SavePresentationMap = Record<string, SavePresentationRecord>;

function savePresentationKey(runtimeVersion: RuntimeVersion, category: SaveCategory, name: string): string {
  return `${getStandInId(runtimeVersion) ?? runtimeVersion}:${category}:${name}`;
}

export function readSavePresentationMap(): SavePresentationMap {
  try {
    // A missing entry is parsed as `null`, which is no plain object and so gives an empty map.
    const stored: unknown = JSON.parse(localStorage.getItem(SAVE_PRESENTATION_STORAGE_KEY) ?? 'null');
    if (!isPlainObject(stored)) return {};
    // A broken entry is dropped by itself; the others survive.
    const entries = Object.entries(stored).filter(([key, value]) => key !== '' && isPlainObject(value));
    return Object.fromEntries(
      entries.map(([key, value]) => [key, readRecord(value as Record<string, unknown>)]),
    );
  } catch {
    return {};
  }
}

/**
 * `replaced` goes through `readPresentation`, so it is kept one level deep: what it may have
 * replaced in turn is not carried along.
 */
function readRecord(value: Record<string, unknown>): SavePresentationRecord {
  return {
    ...readPresentation(value),
    runtimeVersion: isRuntimeVersion(value.runtimeVersion) ? value.runtimeVersion : undefined,
    updatedAt: typeof value.updatedAt === 'string' ? value.updatedAt.trim() : '',
    replaced: isPlainObject(value.replaced) ? readPresentation(value.replaced) : undefined,
  };
}

function readPresentation(value: Record<string, unknown>): SavePresentation {
  return {
    characterName: sanitizePlayerName(typeof value.characterName === 'string' ? value.characterName : ''),
    playMode: isSavePlayMode(value.playMode) ? value.playMode : null,
    // What the build doesn't know is dropped when its saves are listed.
    initOptions: Array.isArray(value.initOptions) ? value.initOptions.map(String) : [],
  };
}

function isSavePlayMode(value: unknown): value is SavePlayMode {
  return value === 'debug' || value === 'explore' || value === 'normal';
}

function writeSavePresentationMap(map: SavePresentationMap): void {
  try {
    localStorage.setItem(SAVE_PRESENTATION_STORAGE_KEY, JSON.stringify(map));
  } catch (error) {
    // Storage may be full or forbidden. The game then goes on, and its save is shown by the name
    // in its files.
    console.warn('Failed to persist save presentation metadata:', error);
  }
}

export function lookupSavePresentation(
  map: SavePresentationMap,
  runtimeVersion: RuntimeVersion,
  category: SaveCategory,
  name: string,
  savedAt: Date,
): SavePresentation | null {
  const exact = map[savePresentationKey(runtimeVersion, category, name)] ?? map[`${category}:${name}`];
  // With an empty name the key is just the prefix, such as "3.6.7:manual:".
  const record = exact ?? findByFileName(map, savePresentationKey(runtimeVersion, category, ''), name);
  // If the new game was recorded at 10:05, a save from 10:00 is still the old hero's and one from
  // 10:10 the new one's. An empty `updatedAt` makes an invalid date, for which the comparison is
  // false, so the record itself is used.
  const isOfReplacedHero = record?.replaced && savedAt < new Date(record.updatedAt);
  return (isOfReplacedHero && record.replaced) || record;
}

/** "Sir Knight" is stored as "Sir_Knight". Of two names with the same files the later one owns them. */
function findByFileName(
  map: SavePresentationMap,
  prefix: string,
  name: string,
): SavePresentationRecord | null {
  // What follows the prefix is the recorded name. Keys without a build don't start with the prefix
  // and are not searched here.
  const records = Object.entries(map)
    .filter(([key]) => key.startsWith(prefix) && isSameHero(key.slice(prefix.length), name))
    .map(([, record]) => record);
  // ISO times in UTC sort as text in the order of time. An empty one counts as the oldest.
  return records.sort((one, other) => other.updatedAt.localeCompare(one.updatedAt))[0] ?? null;
}

function playModeFromStartupOptions(entries: readonly StartupOptionEntry[]): SavePlayMode {
  // Debug wins when both modes are among the options.
  if (entries.includes('playmode:debug')) return 'debug';
  return entries.includes('playmode:explore') ? 'explore' : 'normal';
}

/** Remembers how a game was started, for whichever kind of save it will leave. */
export function recordSavePresentation(
  saveName: string,
  characterName: string,
  runtimeVersion: RuntimeVersion,
  initOptions: readonly StartupOptionEntry[],
  replaced?: SavePresentation,
): void {
  // Cleaned first, so that the play mode is taken only from options that are also stored.
  const knownOptions = sanitizeStartupOptionEntries(initOptions, runtimeVersion);
  const record: SavePresentationRecord = {
    characterName: sanitizePlayerName(characterName),
    playMode: playModeFromStartupOptions(knownOptions),
    initOptions: knownOptions,
    runtimeVersion,
    updatedAt: new Date().toISOString(),
    replaced,
  };
  const name = sanitizePlayerName(saveName);
  // The new records come after the stored ones and so replace those with the same keys, while
  // other heroes keep theirs.
  writeSavePresentationMap({
    ...readSavePresentationMap(),
    [savePresentationKey(runtimeVersion, 'manual', name)]: record,
    [savePresentationKey(runtimeVersion, 'autosave', name)]: record,
  });
}
