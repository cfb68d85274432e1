// @vitest-environment happy-dom
import 'fake-indexeddb/auto';
import { openDB } from 'idb';
import { beforeEach, expect, test, vi } from 'vitest';
import { deleteSaveFiles, listResumableSaves } from './save-catalogue';
import {
  readSavePresentationMap,
  recordSavePresentation,
  SAVE_PRESENTATION_STORAGE_KEY,
} from './save-presentation';

const SAVES = '/save-wasm-367-forked';
const ROOT = '/root-wasm-367-forked';

// The deletions aren't awaited: IndexedDB handles requests for one name in order, so a later open
// waits for them. A connection left open would hold them up, which is why the tests close theirs.
beforeEach(async () => {
  localStorage.clear();
  const databases = await indexedDB.databases();
  for (const { name } of databases) if (name) indexedDB.deleteDatabase(name);
});

/** Names with their sizes in bytes; each file is a second younger than the one before it. */
async function storeFiles(databaseName: string, files: Record<string, number>): Promise<void> {
  const database = await openDB(databaseName, 21, {
    upgrade: (upgraded) => void upgraded.createObjectStore('FILE_DATA'),
  });
  // The index becomes the second of the timestamp, so the order of the names decides the order of
  // the listing: the last file is the newest and comes first.
  for (const [index, [name, size]] of Object.entries(files).entries()) {
    const record = {
      timestamp: new Date(2026, 0, 1, 12, 0, index),
      mode: 33206,
      contents: new Uint8Array(size),
    };
    await database.put('FILE_DATA', record, `/save/${name}`);
  }
  database.close();
}

/**
 * Shortens each save to its key, its state and its number of files, such as "autosave:Tarn
 * resumable 2".
 */
async function list() {
  return (await listResumableSaves('3.6.7')).map(({ key, isResumable, files }) =>
    [key, isResumable ? 'resumable' : 'lost', files.length].join(' '),
  );
}

// The sizes of 79 and 80 bytes lie on either side of the limit for a level file: "1000Hero.0" is
// listed as lost, "0Tarn.0" is not. Both files of Tarn make one save, dated by the newer one at
// second 3. "01st_Lock" loses only its first 0, as the 1 belongs to the name.
test('tells saved games and interrupted ones from everything else', async () => {
  await storeFiles(SAVES, {
    '1000Hero': 900,
    '1000Hero.0': 79,
    '0Tarn.0': 80,
    '0Tarn.2': 4000,
    '0Levelheaded': 900,
    '0Wall-E': 900,
    '0Eve.e': 900,
    '01st_Lock': 900,
    record: 900,
    xlogfile: 900,
    perm: 900,
    'bonD0.3': 900,
    'Hero.bn': 900,
    'xlock.3': 900,
    Hero_lock: 900,
    levelfile: 900,
  });
  // In a root database only files of a hero count, so `symbols` and `options` must not show up as
  // saves. Root and the manual Hero both have second 0; the sort is stable, so they stay in the
  // order in which they were read.
  await storeFiles(ROOT, { '0Root.0': 200, symbols: 200, options: 200 });

  expect(await list()).toEqual([
    'manual:1st_Lock resumable 1',
    'autosave:Eve resumable 1',
    'manual:Wall-E resumable 1',
    'manual:Levelheaded resumable 1',
    'autosave:Tarn resumable 2',
    'autosave:Hero lost 1',
    'manual:Hero resumable 1',
    'autosave:Root resumable 1',
  ]);
});

test('lists a game that can not be read, so that the player can delete it', async () => {
  await storeFiles(SAVES, { '0Tarn': 900 });
  const database = await openDB(SAVES, 21);
  // A null record has neither a time nor a size. In the save directory a file name with a hero is
  // enough to list it, while the path without a hero is skipped.
  for (const path of ['/save/0Bob', '/save/0Eve.0', '/unfinished-root-files'])
    await database.put('FILE_DATA', null, path);
  database.close();
  expect(await list()).toEqual([
    'manual:Tarn resumable 1',
    'manual:Bob resumable 1',
    'autosave:Eve resumable 1',
  ]);
  const [, bob] = await listResumableSaves('3.6.7');
  // Without a timestamp the save is dated to the epoch. That puts it behind Tarn and leaves its
  // date empty instead of showing 1970.
  expect(bob).toMatchObject({ displayName: 'Bob', dateFormatted: '' });
  if (bob) await deleteSaveFiles(bob);
  expect(await list()).toEqual(['manual:Tarn resumable 1', 'autosave:Eve resumable 1']);
});

test('shows a save as its player named it, also where the game wrote the name otherwise', async () => {
  // One call covers both kinds of save: "0wizard.0" is an autosave and "0Sir_Knight" a manual one,
  // and both find their record.
  recordSavePresentation('Sir Knight', 'Sir Knight', '3.6.7', ['!autopickup', 'playmode:explore']);
  recordSavePresentation('wizard', 'Merlin', '3.6.7', ['playmode:debug']);
  await storeFiles(SAVES, { '0Sir_Knight': 900, '0wizard.0': 900, '0Nobody': 900 });

  const shown = (await listResumableSaves('3.6.7')).map((save) => [save.displayName, save.displayPlayMode]);
  // Nobody has no record, so the name from the file is shown and the mode is null. "Sir_Knight"
  // has no key of its own and is found by comparing hero names.
  expect(shown).toEqual([
    ['Nobody', null],
    ['Merlin', 'debug'],
    ['Sir Knight', 'explore'],
  ]);
  const [, , knight] = await listResumableSaves('3.6.7');
  expect(knight?.initOptions).toEqual(['!autopickup', 'playmode:explore']);
});

test('reads entries of earlier releases and survives broken ones', async () => {
  await storeFiles(SAVES, { '0Hero': 900 });
  // The key lacks the build, as in older entries, and the lookup falls back to it. A mode that
  // isn't known is read as null, without losing the name beside it.
  localStorage.setItem(
    SAVE_PRESENTATION_STORAGE_KEY,
    '{"manual:Hero":{"characterName":"Old Hero","playMode":"odd"}}',
  );
  expect((await listResumableSaves('3.6.7'))[0]).toMatchObject({
    displayName: 'Old Hero',
    displayPlayMode: null,
  });

  // Text that can't be parsed counts as an empty map, so the next record replaces it instead of
  // failing.
  localStorage.setItem(SAVE_PRESENTATION_STORAGE_KEY, 'no JSON');
  expect(readSavePresentationMap()).toEqual({});
  recordSavePresentation('Hero', 'Hero', '3.6.7', []);
  expect(Object.keys(readSavePresentationMap())).toEqual(['3.6.7:manual:Hero', '3.6.7:autosave:Hero']);
});

test('deletes the files of one save from every database, and creates none', async () => {
  await storeFiles(SAVES, { '0Hero.0': 900, '0Hero': 900 });
  await storeFiles(ROOT, { '0Hero.0': 900, '0Hero.1': 900 });
  const databaseNames = (await indexedDB.databases()).map(({ name }) => name);

  const interrupted = (await listResumableSaves('3.6.7')).find((save) => save.category === 'autosave');
  // One file comes from the first database and two from the second: they share the key
  // "autosave:Hero" and thus make one save. "0Hero" has the same hero but is a manual save, and
  // has to outlive the deletion.
  expect(interrupted?.files).toHaveLength(3);
  if (interrupted) await deleteSaveFiles(interrupted);

  expect(await list()).toEqual(['manual:Hero resumable 1']);
  // Opening a database that doesn't exist would normally create it. The names must be the same as
  // before, although listing and deleting have opened databases by name.
  expect((await indexedDB.databases()).map(({ name }) => name)).toEqual(databaseNames);
});

test('the small dungeon gets back its heroes that lie among those of the real game', async () => {
  vi.stubEnv('VITE_SMALL_DUNGEON_VERSIONS', '3.6.7');
  // Modules loaded earlier may have read the environment already. After the reset the dynamic
  // import loads them anew with the stubbed value; the functions imported at the top still belong
  // to the old ones.
  vi.resetModules();
  const site = await import('./save-catalogue');
  // The first bytes of each file decide whose hero it is: those starting with 6, 0 or 4, 0 are
  // fetched, those with 0, 7 or 1, 0 stay where they are.
  const starts = { '0Ann': [6, 0], '0Bob.0': [4, 0], '0Bob.1': [4, 0], '0Kim': [0, 7], '0Lou.0': [1, 0] };
  await storeFiles(SAVES, Object.fromEntries(Object.keys(starts).map((name) => [name, 900])));
  const database = await openDB(SAVES, 21);
  for (const [name, start] of Object.entries(starts)) {
    const record = await database.get('FILE_DATA', `/save/${name}`);
    record.contents.set(start);
    await database.put('FILE_DATA', record, `/save/${name}`);
  }
  const heroes = (await site.listResumableSaves('3.6.7')).map(({ key }) => key);
  // Bob comes first because his second level file, at second 2, is younger than Ann's file at
  // second 0.
  expect(heroes).toEqual(['autosave:Bob', 'manual:Ann']);
  // The fetched files are gone from the shared database, so they were moved and not just copied.
  expect(await database.getAllKeys('FILE_DATA')).toEqual(['/save/0Kim', '/save/0Lou.0']);
  database.close();
  vi.unstubAllEnvs();
});

test('a database that cannot be read costs only its own saves', async () => {
  await storeFiles(SAVES, { '0Hero': 900 });
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const open = indexedDB.open.bind(indexedDB);
  vi.spyOn(indexedDB, 'open').mockImplementation((name, version) => {
    // Thrown inside an async function, this reaches the catalogue as a rejected promise, as a real
    // failure to open would.
    if (name === ROOT) throw new Error('locked');
    return open(name, version);
  });
  expect(await list()).toEqual(['manual:Hero resumable 1']);
  expect(warn).toHaveBeenCalledWith(`Could not read IndexedDB ${ROOT}:`, expect.any(Error));
  vi.restoreAllMocks();
});
