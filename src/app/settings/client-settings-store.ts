/*
 * Keeps client options, the options of a new game and the character preferences as three records
 * in one IndexedDB store. Each read or write goes through readSettings or writeSettings, which
 * open the database for that one operation. Client options may still lie in local storage, and
 * loading them moves them over; a caller must heed readFailed before it saves. The other two kinds
 * are normalised both when saved and when loaded, and their errors reach the caller.
 */
import type { IDBPDatabase } from 'idb';
import type { ClientOptions } from '../../config/client-options';
import { isPlainObject } from '../../config/plain-object';
import { normalizeStartupInitOptionValues, type StartupInitOptionValues } from '../../config/startup-options';
import {
  normalizeStartupCharacterPreferences,
  type StartupCharacterPreferences,
} from './character-preferences';
import { openRecordDatabase, withDatabase } from './settings-database';

const STORE_NAME = 'settings';

/** Where earlier releases kept the client options, in local storage. */
export const LEGACY_CLIENT_OPTIONS_STORAGE_KEY = 'vrl-client-options:v1';

/**
 * These ids are keys of stored records: renaming one would leave the existing record unread.
 */
type ClientSettingsId = 'client-options' | 'startup-init-options' | 'startup-character-preferences';

interface ClientSettingsRecord {
  id: ClientSettingsId;
  value: unknown;
  /** Milliseconds since 1970. */
  updatedAt: number;
}

export interface LoadedClientOptions {
  /** As stored, neither complete nor checked. */
  options: Record<string, unknown> | null;
  /** There may be stored options that could not be read; nothing may be written over them. */
  readFailed: boolean;
}

export function openClientSettingsDatabase(): Promise<IDBPDatabase> {
  return openRecordDatabase('vrl-client-settings', STORE_NAME);
}

/** Null where there is no record. */
async function readSettings(id: ClientSettingsId): Promise<{ value: unknown } | null> {
  const record = await withDatabase(openClientSettingsDatabase(), (database) => database.get(STORE_NAME, id));
  // The wrapper tells a missing record, which is null, from a record whose value is itself empty.
  return isPlainObject(record) ? { value: record.value } : null;
}

async function writeSettings(id: ClientSettingsId, value: unknown): Promise<void> {
  // The record is replaced as a whole, so a caller must pass complete settings and not just what
  // changed.
  const record: ClientSettingsRecord = { id, value, updatedAt: Date.now() };
  await withDatabase(openClientSettingsDatabase(), (database) => database.put(STORE_NAME, record));
}

// Client options

/** Options that still lie in local storage are moved over. Never fails. */
export async function loadClientOptions(legacyStorageKey: string): Promise<LoadedClientOptions> {
  try {
    const stored = await readStoredClientOptions();
    // An empty object is truthy and so counts as stored. Only a missing or malformed value goes on
    // to local storage.
    if (stored) return { options: stored, readFailed: false };
  } catch (error) {
    console.warn('Failed to read client options from IndexedDB:', error);
    // Returns without moving anything: the database may hold newer options, which the old ones
    // would overwrite.
    return { options: readLegacyClientOptions(legacyStorageKey), readFailed: true };
  }

  const options = readLegacyClientOptions(legacyStorageKey);
  if (options) {
    try {
      await writeSettings('client-options', options);
      // Only after the write has succeeded, so the options exist in at least one place at each
      // moment. If the removal itself fails, the next load finds the database record first and
      // ignores the leftover.
      removeLegacyClientOptions(legacyStorageKey);
    } catch {
      // They stay where they are until a write succeeds.
    }
  }
  // A failed write isn't reported as a failed read: there was no usable record that a later save
  // could destroy.
  return { options, readFailed: false };
}

async function readStoredClientOptions(): Promise<Record<string, unknown> | null> {
  const value = (await readSettings('client-options'))?.value;
  return isPlainObject(value) ? value : null;
}

function readLegacyClientOptions(storageKey: string): Record<string, unknown> | null {
  try {
    // An absent or empty entry is parsed as null instead of making JSON.parse throw.
    const value: unknown = JSON.parse(localStorage.getItem(storageKey) || 'null');
    return isPlainObject(value) ? value : null;
  } catch {
    // Broken JSON and a refused access to local storage are treated like an absent entry.
    return null;
  }
}

function removeLegacyClientOptions(storageKey: string): void {
  localStorage.removeItem(storageKey);
}

export async function saveClientOptions(options: ClientOptions): Promise<void> {
  await writeSettings('client-options', options);
}

// Options of a new game

export async function loadStartupInitOptions(): Promise<StartupInitOptionValues | null> {
  const record = await readSettings('startup-init-options');
  // A missing record stays null, so the caller can tell it from stored values that were
  // normalised.
  return record && normalizeStartupInitOptionValues(record.value);
}

export async function saveStartupInitOptions(values: StartupInitOptionValues): Promise<void> {
  await writeSettings('startup-init-options', normalizeStartupInitOptionValues(values));
}

// The character screens

export async function loadStartupCharacterPreferences(): Promise<StartupCharacterPreferences | null> {
  const record = await readSettings('startup-character-preferences');
  return record && normalizeStartupCharacterPreferences(record.value);
}

export async function saveStartupCharacterPreferences(
  preferences: StartupCharacterPreferences,
): Promise<void> {
  // Wrapping the argument makes the normaliser read it as the form with one entry per build;
  // builds without an entry are left out. The fallback only satisfies the type, as the wrapper is
  // a plain object.
  const byRuntime = normalizeStartupCharacterPreferences({ byRuntime: preferences }) ?? {};
  await writeSettings('startup-character-preferences', { byRuntime });
}
