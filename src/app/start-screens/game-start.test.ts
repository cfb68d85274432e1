// @vitest-environment happy-dom
import 'fake-indexeddb/auto';
import { openDB } from 'idb';
import { beforeEach, expect, test, vi } from 'vitest';
import { appStore, createAppState } from '../app-state';
import { type ConfirmationChoice, requestConfirmationChoice } from '../dialogs/confirmation-flow';
import { unlockBuild } from '../saves/build-lock';
import { deleteSaveFiles, listResumableSaves } from '../saves/save-catalogue';
import { readSavePresentationMap } from '../saves/save-presentation';
import { resumeSave, startCreatedGame, startRandomGame } from './game-start';
import {
  selectRuntimeVersion,
  updateCharacterPreferences,
  updateStartupInitOptionValue,
} from './start-choices';

// Vitest moves this call above the imports, so game-start.ts gets the mock as well: no question
// waits for a player, and the answer comes from the test.
vi.mock('../dialogs/confirmation-flow');

beforeEach(async () => {
  answer('cancel');
  vi.unstubAllGlobals();
  localStorage.clear();
  // The deletions are not awaited. IndexedDB handles requests for one database in order, so a
  // later open waits until its deletion is done.
  for (const { name } of await indexedDB.databases()) if (name) indexedDB.deleteDatabase(name);
  // `true` replaces the whole state instead of merging into it. The build must be selected
  // afterwards, or this would undo it.
  appStore.setState(createAppState(), true);
  selectRuntimeVersion('3.6.7');
});

/**
 * Adds files of the given sizes to those already stored, as if the game had written them; a name
 * that exists is overwritten.
 */
async function storeSaves(files: Record<string, number>): Promise<void> {
  // The upgrade runs only when the database is new or of a lower version, so a second call in one
  // test finds the store already there.
  const database = await openDB('/save-wasm-367-forked', 21, {
    upgrade: (upgraded) => void upgraded.createObjectStore('FILE_DATA'),
  });
  for (const [name, size] of Object.entries(files)) {
    const record = { timestamp: new Date(2026, 0, 1), mode: 33206, contents: new Uint8Array(size) };
    await database.put('FILE_DATA', record, `/save/${name}`);
  }
  // A connection left open would hold back the deletion before the next test.
  database.close();
}

/** From now on to every question. */
function answer(choice: ConfirmationChoice) {
  // The reset also drops earlier calls, so the returned mock counts only the questions asked from
  // here on.
  return vi.mocked(requestConfirmationChoice).mockReset().mockResolvedValue(choice);
}

const game = () => appStore.getState().characterCreationConfig;
/**
 * Keys tell a manual save and an autosave of one hero apart, so such a pair counts as two.
 */
const saveNames = async () => (await listResumableSaves('3.6.7')).map((save) => save.key).sort();

// The spaces around the name go and the comma becomes a space. The stored save bears another name,
// so there is nothing to ask, and a Samurai can only be lawful.
test('a new hero starts unasked, under a name that the game can take', async () => {
  await storeSaves({ '0Other': 900 });
  const ask = answer('cancel');
  updateCharacterPreferences({ createName: ' Sir,Tarn ', createRole: 'Samurai' });
  await startCreatedGame();
  expect(ask).not.toHaveBeenCalled();
  expect(game()).toMatchObject({
    mode: 'create',
    playMode: 'normal',
    runtimeVersion: '3.6.7',
    name: 'Sir Tarn',
    role: 'Samurai',
    align: 'lawful',
  });
  expect(game()?.initOptions).toContain('checkpoint');
  // The entry is recorded before the game has written any file for this hero.
  expect(readSavePresentationMap()['3.6.7:autosave:Sir Tarn']).toMatchObject({ characterName: 'Sir Tarn' });
});

test('only a browser that asks the player about lasting storage has it explained, and only once', async () => {
  const persist = vi.fn(async () => true);
  // Clears the running game first, since a start is ignored while there is one. Taking the calls
  // out with splice makes the count of persist calls that of this start alone.
  const start = async (userAgent: string, choice: ConfirmationChoice, state = 'prompt') => {
    const storage = { persist, persisted: async () => false };
    vi.stubGlobal('navigator', { userAgent, storage, permissions: { query: async () => ({ state }) } });
    appStore.setState({ characterCreationConfig: null });
    const ask = answer(choice);
    await startRandomGame();
    expect(game()).not.toBeNull();
    return { explained: ask.mock.calls.length, asked: persist.mock.calls.splice(0).length };
  };
  expect(await start('Chrome/140', 'cancel')).toEqual({ explained: 0, asked: 1 });
  expect(await start('Firefox/140', 'confirm', 'denied')).toEqual({ explained: 0, asked: 0 });
  expect(await start('Firefox/140', 'confirm')).toEqual({ explained: 1, asked: 1 });
  // `persisted` still says false, so the silence comes from what localStorage remembers; clearing
  // it brings the explanation back.
  expect(await start('Firefox/140', 'confirm')).toEqual({ explained: 0, asked: 0 });
  localStorage.clear();
  // Declining keeps the browser from being asked, but the game starts all the same, as `start`
  // checks.
  expect(await start('Firefox/140', 'cancel')).toEqual({ explained: 1, asked: 0 });
});

test('in debug mode the game is the wizard’s, and the list keeps the typed name', async () => {
  updateStartupInitOptionValue('playmode', 'debug');
  updateCharacterPreferences({ randomName: 'Merlin' });
  await startRandomGame();
  expect(game()?.name).toBe('wizard');
  expect(readSavePresentationMap()['3.6.7:manual:wizard']).toMatchObject({
    characterName: 'Merlin',
    playMode: 'debug',
  });
  // runGame resets the option after this game's init options were collected, so the reset does not
  // touch the game just started.
  expect(appStore.getState().startupInitOptionValues.playmode, 'of the next hero').toBe('normal');
});

// The typed space and the underscore in the file name count as the same hero. The three starts go
// through the three answers: cancel records nothing, extra loads the save, confirm starts anew.
test('a save of the same name, however the game spells it, is not lost unasked', async () => {
  await storeSaves({ '0Sir_Tarn': 900, '0Sir_Tarn.0': 900, '0Other': 900 });
  updateCharacterPreferences({ randomName: 'Sir Tarn' });

  const cancelling = answer('cancel');
  await startRandomGame();
  expect(cancelling.mock.calls[0]?.[0]).toMatchObject({
    confirmLabel: 'Overwrite',
    extraLabel: 'Load Existing Save',
  });
  expect(game()).toBeNull();
  expect(readSavePresentationMap()).toEqual({});
  expect(await saveNames()).toHaveLength(3);

  answer('extra');
  await startRandomGame();
  expect(game()).toMatchObject({ mode: 'resume', name: 'Sir_Tarn', resumeCategory: 'manual' });

  // Without this the next start would be ignored, because the resumed game is still set.
  appStore.setState({ characterCreationConfig: null });
  answer('confirm');
  await startRandomGame();
  expect(game()).toMatchObject({ mode: 'random', name: 'Sir Tarn' });
  const [knight] = (await listResumableSaves('3.6.7')).filter((save) => save.name === 'Sir_Tarn');
  // The replaced save is handed to recordSavePresentation, so that the new hero's options are not
  // taken for those of the old files.
  expect(knight?.initOptions, 'those of the old hero').toEqual([]);
  expect(await saveNames(), 'the old hero stays until the new one is stored').toHaveLength(3);
});

// The first start records "Ann Lee" and has to come before the file is stored, or it would itself
// be stopped by the question. The file can only say Ann_Lee; the spelling with the space comes
// from that record.
test('the question about a saved hero calls him by his own name', async () => {
  updateCharacterPreferences({ randomName: 'Ann Lee' });
  await startRandomGame();
  appStore.setState({ characterCreationConfig: null });
  await storeSaves({ '0Ann_Lee': 900 });
  const ask = answer('cancel');
  updateCharacterPreferences({ randomName: 'Ann_Lee' });
  await startRandomGame();
  expect(ask.mock.calls[0]?.[0].message).toContain('"Ann Lee"');
});

// decideAboutExistingSaves passes over entries that are not resumable, such as these: a ".0" of 4
// bytes, and a ".3" without a usable ".0".
test('what nobody can be loaded from is no saved game, and keeps no name from a new hero', async () => {
  await storeSaves({ '0Web_user.0': 4, '0Web_user.3': 900 });
  const ask = answer('cancel');
  await startRandomGame();
  expect(ask).not.toHaveBeenCalled();
  expect(game()?.mode).toBe('random');
});

// In file names spaces and dots turn into underscores, while hyphens and letters of any script
// stay.
test.each([
  ['Ann Lee', '0Ann_Lee'],
  ['Jean-Paul d.J.', '0Jean-Paul_d_J_'],
  ['snake_case hero', '0snake_case_hero'],
  ['Jörmungandr Ü.', '0Jörmungandr_Ü_'],
  ['勇者 太郎', '0勇者_太郎'],
])('%s keeps this name, however often he is loaded', async (name, fileName) => {
  updateCharacterPreferences({ randomName: name });
  await startRandomGame();
  expect(game()?.name).toBe(name);
  // The second round adds an autosave beside the manual save, and shows that loading once has not
  // changed the recorded name.
  for (const file of [fileName, `${fileName}.0`]) {
    await storeSaves({ [file]: 900 });
    appStore.setState({ characterCreationConfig: null });
    const [save] = await listResumableSaves('3.6.7');
    await resumeSave(save);
    expect(game()).toMatchObject({ mode: 'resume', name });
  }
});

// Merlin and wizard are not the same hero by name, so createResumeConfig falls back on the name in
// the files, by which the game finds them.
test('a debug hero is loaded by the name of his files', async () => {
  updateStartupInitOptionValue('playmode', 'debug');
  updateCharacterPreferences({ randomName: 'Merlin' });
  await startRandomGame();
  await storeSaves({ '0wizard': 900 });
  appStore.setState({ characterCreationConfig: null });
  const [save] = await listResumableSaves('3.6.7');
  expect(save.displayName).toBe('Merlin');
  await resumeSave(save);
  expect(game()?.name).toBe('wizard');
});

test('a name is cut as the game cuts it, and then finds its save', async () => {
  // In UTF-8 the Cyrillic name is kept up to 31 bytes (9 × 2 + 1 + 6 × 2), and one more letter
  // would make 33. Ten of the three-byte characters make 30, eleven 33. A limit of 31 bytes that
  // splits no character gives both results.
  const names = {
    'Александр Великий': '0Александр_Велики',
    鱼鱼鱼鱼鱼鱼鱼鱼鱼鱼鱼: '0鱼鱼鱼鱼鱼鱼鱼鱼鱼鱼',
    'a\\b': '0a_b',
  };
  for (const [randomName, fileName] of Object.entries(names)) {
    await storeSaves({ [fileName]: 900 });
    updateCharacterPreferences({ randomName });
    // A fresh mock for each name keeps the count at one, and cancelling leaves no game that would
    // block the next start.
    const ask = answer('cancel');
    await startRandomGame();
    expect(ask, randomName).toHaveBeenCalledOnce();
  }
});

// The player's selection changes while the question is open. startGame read the build before
// asking, and the resumed game takes it from the save.
test('the question about a save starts the build that it was about', async () => {
  await storeSaves({ '0Tarn': 900 });
  updateCharacterPreferences({ randomName: 'Tarn' });
  vi.mocked(requestConfirmationChoice).mockImplementation(async () => {
    selectRuntimeVersion('slashem');
    return 'extra';
  });
  await startRandomGame();
  expect(game()).toMatchObject({ mode: 'resume', runtimeVersion: '3.6.7', name: 'Tarn' });
});

// The first read throws, "confirm" tries again, and the second read finds Tarn and asks about
// overwriting, which is cancelled. The save has to be stored before `open` is replaced, or storing
// it would use up the one failure.
test('no hero starts where the saves cannot be read, until they can be', async () => {
  await storeSaves({ '0Tarn': 900 });
  updateCharacterPreferences({ randomName: 'Tarn' });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(indexedDB, 'open').mockImplementationOnce(() => {
    throw new Error('Internal error');
  });
  const ask = answer('cancel').mockResolvedValueOnce('confirm');
  await startRandomGame();
  const titles = ask.mock.calls.map(([{ title }]) => title);
  expect(titles).toEqual(['Your saved games could not be read', 'Overwrite Saved Game?']);
  expect(game()).toBeNull();
  vi.restoreAllMocks();
});

const heldLock = { name: 'vorlith-saves-wasm-367-forked' };

test('a build that another tab plays is left alone', async () => {
  let isFree = false;
  // Stands in for the Web Locks request: the callback gets null when the lock is not to be had.
  const request = (_name: string, _options: object, use: (lock: object | null) => unknown) =>
    Promise.resolve(use(isFree ? {} : null));
  vi.stubGlobal('navigator', { locks: { request, query: async () => ({ held: [heldLock] }) } });
  updateCharacterPreferences({ randomName: 'Tarn' });
  const ask = answer('cancel');
  await startRandomGame();
  expect(ask.mock.calls[0]?.[0].title).toBe('NetHack 3.6.7 is open elsewhere');
  expect(game()).toBeNull();

  isFree = true;
  await startRandomGame();
  expect(game()?.name).toBe('Tarn');
  // A build stays locked once its game runs, and beforeEach does not release it.
  unlockBuild();
  vi.unstubAllGlobals();
});

// The listed autosave is gone by the time the lock is granted. If a manual save of Tarn took its
// place, its key differs and resumeSave finds it by the hero's name; if nothing did, no game
// starts and the list is read again.
test.each([
  ['saved', { '0Tarn': 900 }, 'manual'],
  ['died', {}, undefined],
])(
  'a hero who has %s in another tab since he was listed is taken as he is now',
  async (_end, files, category) => {
    await storeSaves({ '0Tarn.0': 900 });
    const [listed] = await listResumableSaves('3.6.7');
    // Refuses the lock until the question has been asked, so the files change between the refusal
    // and the second try.
    const request = (_name: string, _options: object, use: (lock: object | null) => unknown) =>
      Promise.resolve(use(vi.mocked(requestConfirmationChoice).mock.calls.length > 0 ? {} : null));
    vi.stubGlobal('navigator', { locks: { request, query: async () => ({ held: [heldLock] }) } });
    vi.mocked(requestConfirmationChoice).mockImplementation(async () => {
      await deleteSaveFiles(listed);
      await storeSaves(files);
      return 'confirm';
    });
    await resumeSave(listed);
    expect(game()?.resumeCategory).toBe(category);
    expect(appStore.getState().saveEntries).toEqual([]);
    unlockBuild();
    vi.unstubAllGlobals();
  },
);

// The only lock held belongs to another build, so the refusal is not put down to another tab and
// the game starts.
test('a lock that the browser refuses without a holder keeps nobody from playing', async () => {
  const request = async (_name: string, _options: object, use: (lock: null) => unknown) => use(null);
  const held = [{ name: 'vorlith-saves-slashem-343-forked' }];
  vi.stubGlobal('navigator', { locks: { request, query: async () => ({ held }) } });
  updateCharacterPreferences({ randomName: 'Tarn' });
  await startRandomGame();
  expect(game()?.name).toBe('Tarn');
  vi.unstubAllGlobals();
});

test('two presses start one game', async () => {
  await storeSaves({ '0Other': 900 });
  const [save] = await listResumableSaves('3.6.7');
  answer('confirm');
  // Runs synchronously up to its first await and has set gameStartPending by then, so the two
  // starts that follow return at once.
  const first = startRandomGame();
  if (save) void resumeSave(save);
  await Promise.all([first, startRandomGame()]);
  const started = game();
  expect(started?.mode).toBe('random');

  // Now the running game itself blocks further starts; toBe checks that it is still the same
  // object.
  if (save) await resumeSave(save);
  await startRandomGame();
  expect(game()).toBe(started);
});
