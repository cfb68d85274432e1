// @vitest-environment happy-dom
import 'fake-indexeddb/auto';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ClientOptions } from '../../config/client-options';
import {
  loadClientOptions,
  loadStartupCharacterPreferences,
  loadStartupInitOptions,
  openClientSettingsDatabase,
  saveClientOptions,
  saveStartupCharacterPreferences,
} from './client-settings-store';

/**
 * Written out rather than imported, so that a changed constant can't change the test along with
 * it.
 */
const LEGACY_KEY = 'vrl-client-options:v1';

beforeEach(() => {
  localStorage.clear();
  // Not awaited: IndexedDB handles requests for one database in order, so a later open waits for
  // the deletion.
  indexedDB.deleteDatabase('vrl-client-settings');
});
afterEach(() => void vi.restoreAllMocks());

/**
 * Writes a record directly, past the cleaning that the save functions do.
 */
async function put(id: string, value: unknown): Promise<void> {
  const database = await openClientSettingsDatabase();
  await database.put('settings', { id, value, updatedAt: 0 });
  // An open connection would hold up the deletion before the next test.
  database.close();
}

test('options of an earlier release are moved into the database once', async () => {
  localStorage.setItem(LEGACY_KEY, '{"gamma":1.2}');
  expect(await loadClientOptions(LEGACY_KEY)).toEqual({ options: { gamma: 1.2 }, readFailed: false });
  expect(localStorage.getItem(LEGACY_KEY)).toBeNull();

  // Once the database has a record, it wins: the new old-style entry is neither read nor removed.
  localStorage.setItem(LEGACY_KEY, '{"gamma":2}');
  expect((await loadClientOptions(LEGACY_KEY)).options).toEqual({ gamma: 1.2 });
  expect(localStorage.getItem(LEGACY_KEY)).toBe('{"gamma":2}');
});

test('an empty record counts, a broken old one does not', async () => {
  // An array, a number, an empty text and broken JSON. None is a usable set of options, and each
  // stays in local storage untouched.
  for (const text of ['[1]', '7', '', '{']) {
    localStorage.setItem(LEGACY_KEY, text);
    expect(await loadClientOptions(LEGACY_KEY)).toEqual({ options: null, readFailed: false });
    expect(localStorage.getItem(LEGACY_KEY)).toBe(text);
  }
  localStorage.setItem(LEGACY_KEY, '{"gamma":2}');
  // An empty object is a stored choice like any other, so the old entry with gamma 2 must not
  // replace it.
  await saveClientOptions({} as ClientOptions);
  expect((await loadClientOptions(LEGACY_KEY)).options).toEqual({});
});

test('a failed read is told apart from an absent record and moves nothing', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(indexedDB, 'open').mockImplementation(() => {
    throw new Error('locked');
  });
  localStorage.setItem(LEGACY_KEY, '{"gamma":1.2}');
  // The old options still serve for this session, but the flag warns against writing over the ones
  // that couldn't be read.
  expect(await loadClientOptions(LEGACY_KEY)).toEqual({ options: { gamma: 1.2 }, readFailed: true });
  expect(localStorage.getItem(LEGACY_KEY)).not.toBeNull();
  // Only the client options have a fallback; the other loaders pass the error on.
  await expect(loadStartupInitOptions()).rejects.toThrow('locked');
});

test('character preferences come back clean, in both stored forms', async () => {
  const entry = {
    randomName: 'Sir\tTarn\n\n of the forty characters long name',
    createName: 'Tarn',
    createRole: 7 as unknown as string,
    createRace: 'elf',
    createGender: 'female',
    createAlign: 'chaotic',
  };
  // Tab and line breaks collapse to single spaces, the name is cut to 30 characters, and the
  // number given as role becomes an empty text.
  const cleaned = { ...entry, randomName: 'Sir Tarn of the forty characte', createRole: '' };
  // The array is no entry and "3.4.3" is no known build, so both are left out of the result.
  await put('startup-character-preferences', { byRuntime: { '5.0': entry, slashem: [], '3.4.3': entry } });
  expect(await loadStartupCharacterPreferences()).toEqual({ '5.0': cleaned });

  // The older form has no byRuntime, so its single entry is copied to each known build.
  await put('startup-character-preferences', entry);
  expect(await loadStartupCharacterPreferences()).toEqual({
    '3.6.7': cleaned,
    '5.0': cleaned,
    slashem: cleaned,
  });

  await saveStartupCharacterPreferences({ slashem: cleaned });
  expect(await loadStartupCharacterPreferences()).toEqual({ slashem: cleaned });
});
