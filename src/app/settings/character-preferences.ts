import { isPlainObject } from '../../config/plain-object';
import { RUNTIME_VERSIONS, type RuntimeVersion } from '../../config/runtime-version';
import { MAX_PLAYER_NAME_LENGTH } from '../start-screens/player-name';

/** What the player last typed and chose on the character screens of one build. */
export interface StartupCharacterPreferenceEntry {
  randomName: string;
  createName: string;
  createRole: string;
  createRace: string;
  createGender: string;
  createAlign: string;
}

export type StartupCharacterPreferences = Partial<Record<RuntimeVersion, StartupCharacterPreferenceEntry>>;

function cleanCharacterPreferenceText(value: unknown): string {
  if (typeof value !== 'string') return '';
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what must go
  const blanked = value.replace(/[\u0000-\u001f\u007f]/g, ' ');
  return blanked.replace(/\s+/g, ' ').trim().slice(0, MAX_PLAYER_NAME_LENGTH);
}

function normalizeCharacterPreferenceEntry(value: unknown): StartupCharacterPreferenceEntry | null {
  if (!isPlainObject(value)) return null;
  return {
    randomName: cleanCharacterPreferenceText(value.randomName),
    createName: cleanCharacterPreferenceText(value.createName),
    createRole: cleanCharacterPreferenceText(value.createRole),
    createRace: cleanCharacterPreferenceText(value.createRace),
    createGender: cleanCharacterPreferenceText(value.createGender),
    createAlign: cleanCharacterPreferenceText(value.createAlign),
  };
}

/** Reads the record {byRuntime}, and the older one, a single entry that stood for every build. */
export function normalizeStartupCharacterPreferences(value: unknown): StartupCharacterPreferences | null {
  if (!isPlainObject(value)) return null;
  const { byRuntime } = value;
  const preferences: StartupCharacterPreferences = {};
  for (const version of RUNTIME_VERSIONS) {
    const entry = normalizeCharacterPreferenceEntry(isPlainObject(byRuntime) ? byRuntime[version] : value);
    if (entry) preferences[version] = entry;
  }
  return preferences;
}
