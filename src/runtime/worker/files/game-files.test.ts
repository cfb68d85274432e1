/*
 * Runs the file side of game sessions against databases in memory and compares what these hold
 * with what a game wrote. A test starts a session, writes or unlinks files as the game would, and
 * then either calls the write itself or lets the delayed one come due. Starting a further session
 * shows what a later game would find. The databases are replaced before each test, while the
 * sessions within one test share them, which is how two games at once and a worker that ends
 * midway are played out.
 */
import { deleteDB, openDB } from 'idb';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { GameFileSystem } from '../game/game-module';
import { LastingDatabases, passTasks } from './database-fixture';
import { readGameFile, readStoredTexts, startFiles, writeGameFile } from './game-files-fixture';
import { changeStoredFiles } from './stored-files';

const SAVES = '/save-wasm-367-forked';
const ROOT_FILES = '/root-wasm-367-forked';
/**
 * Long enough to count as a whole checkpoint; the text 'lock', which some tests write to the same
 * file, is too short for that.
 */
const CHECKPOINT = 'x'.repeat(80);

let databases: LastingDatabases;

beforeEach(() => {
  // With these two faked, the delayed write waits until a test moves the clock. setImmediate stays
  // real, because `passTasks` and the databases in memory depend on it to go on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // The constructor puts a fresh factory in place of the global `indexedDB`, so nothing stored by
  // the previous test is seen.
  databases = new LastingDatabases();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

afterEach(() => {
  vi.useRealTimers();
  // Brings `indexedDB` back after the case that replaces it with undefined.
  vi.unstubAllGlobals();
});

const bytes = (text: string) => new TextEncoder().encode(text);
const newTarn = { mode: 'create', name: 'Tarn' } as const;

/**
 * Fills the databases by way of a game that is played and stored, so the records have the form
 * that the host itself writes. A bare name such as "record" lands in "/" and so in the database of
 * the root files.
 */
async function storeSaves(texts: Record<string, string>): Promise<void> {
  const { files, session } = await startFiles();
  for (const [path, text] of Object.entries(texts)) writeGameFile(files, path, text);
  await session.writing.write();
}

describe('the files of a game', () => {
  it('are there again for the next one without any call by the game', async () => {
    const { files } = await startFiles();
    writeGameFile(files, './0Tarn.12', 'level 12');
    writeGameFile(files, '0Tarn.0', CHECKPOINT);
    writeGameFile(files, 'record', '100 Tarn');
    writeGameFile(files, 'perm', '');
    writeGameFile(files, '/tmp/scratch', 'gone');
    // No write is called here. While timers are faked, `waitFor` moves the clock on between its
    // attempts, and so the delay of 50 ms runs out.
    await vi.waitFor(async () => {
      expect(await readStoredTexts(SAVES)).toEqual({
        '/save/0Tarn.0': CHECKPOINT,
        '/save/0Tarn.12': 'level 12',
      });
      expect(await readStoredTexts(ROOT_FILES)).toEqual({ '/record': '100 Tarn' });
    });
    const { files: next } = await startFiles();
    expect(readGameFile(next, '/save/0Tarn.12')).toBe('level 12');
    expect(readGameFile(next, '/record')).toBe('100 Tarn');
  });

  it('begin with the configuration that the build lacks', async () => {
    const { files } = await startFiles();
    expect(readGameFile(files, '/symbols')).toMatch(/^# NetHack 3.6 symbol sets/);
    // Runs before the host prepares the files, like a build that brings its own symbols: these
    // must not be replaced.
    const prepare = (own: GameFileSystem) => own.writeFile('/symbols', 'own');
    expect(readGameFile((await startFiles({ prepare })).files, '/symbols')).toBe('own');
    expect(readGameFile((await startFiles({ version: '5.0' })).files, '/symbols')).toBeNull();
  });

  it('are read as earlier versions have stored them, and what is none of them stays as it is', async () => {
    const record = { timestamp: new Date(5000), mode: 0o100644, contents: bytes('100 Tarn\n') };
    // Three records that must not become files: one lies below "/save", one has a reserved name,
    // and the mode of the third, 0o040755, is that of a directory.
    const junk = { '/save/record': record, '/perm': record, '/dir': { ...record, mode: 0o040755 } };
    await changeStoredFiles(ROOT_FILES, async (files) => {
      // The entry for "/logfile" has neither time nor mode, and its contents are a bare list of
      // numbers. It has to be loaded nevertheless.
      for (const [path, stored] of Object.entries({ ...junk, '/logfile': { contents: [55] } }))
        await files.put(stored, path);
    });
    const { files, session } = await startFiles();
    // The pattern leaves out "." and "..". Neither "perm" nor "dir" may turn up in the list.
    expect(
      files
        .readdir('/')
        .filter((name) => /^\w/.test(name))
        .sort(),
    ).toEqual(['dev', 'home', 'logfile', 'save', 'symbols', 'tmp']);
    writeGameFile(files, 'logfile', '8');
    await session.writing.write();
    // The ignored record is still in the database after a write: what was not loaded must not be
    // taken for something that the game has deleted.
    expect(await readStoredTexts(ROOT_FILES)).toMatchObject({ '/logfile': '8', '/perm': '100 Tarn\n' });
  });
});

it('a record that can not be read costs only its own hero', async () => {
  await storeSaves({ '/save/0Tarn': 'Tarn', '/save/0Ann': 'Ann', record: '100 Rat\n' });
  // Entries of the list of unfinished root files, each broken in another way. The one that names
  // "/record" without saying what comes after it must not cost the scores.
  const unfinished = [null, 'no change', { path: '/record', after: null }, { after: { contents: [55] } }];
  // First the whole list is unreadable, then it can be read but its entries can't.
  for (const damage of [null, unfinished]) {
    await changeStoredFiles(SAVES, async (files) => {
      await files.put(null, '/save/0Bob');
      await files.put(damage, '/unfinished-root-files');
    });
    const { files, session } = await startFiles({ characterCreation: { mode: 'resume', name: 'Tarn' } });
    expect([readGameFile(files, '/save/0Tarn'), readGameFile(files, '/record')]).toEqual([
      'Tarn',
      '100 Rat\n',
    ]);
    // A write stores nothing while the hero is still being resumed, so without this call the check
    // below would prove nothing.
    session.whenHeroIsBack();
    writeGameFile(files, '/save/0Tarn', 'Tarn');
    await session.writing.write();
    // Bob's record is still null; `readStoredTexts` gives an empty text for what it can't read. A
    // deleted record would be missing from the result.
    expect(await readStoredTexts(SAVES)).toMatchObject({ '/save/0Ann': 'Ann', '/save/0Bob': '' });
  }
  await expect(startFiles({ characterCreation: { mode: 'resume', name: 'Bob' } })).rejects.toMatchObject({
    fault: 'save_damaged',
  });
});

it('a player who clears the data of the site during a game loses nothing', async () => {
  await storeSaves({ '/save/0Rat': 'Rat', record: '100 Orc\n' });
  const { files, session } = await startFiles({ characterCreation: newTarn });
  writeGameFile(files, '0Tarn.1', 'level 1');
  writeGameFile(files, '0Tarn.0', CHECKPOINT);
  await session.writing.write();
  const stored = [await readStoredTexts(SAVES), await readStoredTexts(ROOT_FILES)];
  // Both databases go while the session runs on, which now has the sole copy of the files in its
  // memory.
  for (const name of [SAVES, ROOT_FILES]) await deleteDB(name);
  // One changed file is enough: the write must put back the others too, including Rat, whom this
  // game has not touched.
  writeGameFile(files, '0Tarn.0', `${CHECKPOINT}!`);
  await session.writing.write();
  expect([await readStoredTexts(SAVES), await readStoredTexts(ROOT_FILES)]).toEqual([
    { ...stored[0], '/save/0Tarn.0': `${CHECKPOINT}!` },
    stored[1],
  ]);
  // Somebody else has only deleted what is his.
  await changeStoredFiles(SAVES, async (saves) => {
    // This time the database itself remains and two records are missing from it. That is a
    // deletion by another game and no loss of everything.
    for (const path of ['/save/0Rat', '/save/0Tarn.1']) await saves.delete(path);
  });
  writeGameFile(files, '0Tarn.0', CHECKPOINT);
  await session.writing.write();
  // Rat stays deleted, since he is not the hero of this game. Level 1 belongs to the playing hero,
  // whose checkpoint would be incomplete without it, and so it is written again.
  expect(await readStoredTexts(SAVES)).toEqual({ '/save/0Tarn.0': CHECKPOINT, '/save/0Tarn.1': 'level 1' });
});

describe('what another game has stored meanwhile', () => {
  it('is neither replaced nor deleted', async () => {
    await storeSaves({ '/save/0Rat': 'old Rat', '/save/0Tarn': 'old Tarn', record: '100 Tarn\n' });
    // Both sessions load the same state before either writes, so the second knows nothing of what
    // the first stores.
    const { files: first, session: firstSession } = await startFiles();
    const { files: second, session: secondSession } = await startFiles();
    writeGameFile(first, '/save/0Rat', 'new Rat');
    writeGameFile(first, '/save/0Orc', 'Orc');
    writeGameFile(first, 'record', '100 Tarn\n7 Rat\n');
    await firstSession.writing.write();
    writeGameFile(second, '/save/0Tarn', 'new Tarn');
    // The second session knew the line "100 Tarn" and drops it in the second round, so it has to
    // go. It has never had "7 Rat", so that line must survive and be sorted in below its own.
    for (const records of ['200 Orc\n100 Tarn\n', '200 Orc\n150 Elf\n']) {
      writeGameFile(second, 'record', records);
      await secondSession.writing.write();
    }
    expect(await readStoredTexts(SAVES)).toEqual({
      '/save/0Rat': 'new Rat',
      '/save/0Orc': 'Orc',
      '/save/0Tarn': 'new Tarn',
    });
    expect(await readStoredTexts(ROOT_FILES)).toEqual({ '/record': '200 Orc\n150 Elf\n7 Rat\n' });
  });
});

describe('no game starts', () => {
  // The last column holds functions because the table is built before `beforeEach` has set
  // `databases`.
  it.each([
    ['a failed opening', 'files_unreadable', () => databases.failNextOpening()],
    ['a newer database', 'files_unreadable', async () => (await openDB(SAVES, 22)).close()],
    ['a browser that keeps nothing', 'storage_refused', () => vi.stubGlobal('indexedDB', undefined)],
  ])('on %s', async (_case, fault, breakStorage) => {
    await breakStorage();
    await expect(startFiles({ characterCreation: newTarn })).rejects.toMatchObject({ fault });
  });
});

describe('a hero leaves the databases', () => {
  it('only when a new one of his name can be resumed', async () => {
    // A saved game and a level file, so that the new hero has to displace both kinds.
    const old = { '/save/0Tarn': 'old', '/save/0Tarn.3': 'level 3' };
    await storeSaves(old);
    const { files, session, events } = await startFiles({ characterCreation: newTarn });
    // The new game doesn't get to see the files of its namesake, though they are still stored.
    expect(files.readdir('/save')).toEqual(['.', '..']);
    writeGameFile(files, '0Tarn.0', 'lock');
    await session.writing.write();
    // The stored hero can be resumed and the present one can't, as his first file is too short.
    // `chooseChanges` therefore holds back everything that belongs to this name.
    expect(await readStoredTexts(SAVES)).toEqual(old);
    writeGameFile(files, '0Tarn.0', CHECKPOINT);
    await session.writing.write();
    expect(await readStoredTexts(SAVES)).toEqual({ '/save/0Tarn.0': CHECKPOINT });
    // The event comes once: the write that had to wait must not announce a checkpoint.
    expect(events).toEqual([{ type: 'checkpoint_stored', heroName: 'Tarn' }]);
  });

  it('also when his file is damaged, and nobody else with him', async () => {
    await changeStoredFiles(SAVES, async (files) => {
      for (const path of ['/save/0Tarn', '/save/0Tarn.2', '/save/0Bob']) await files.put(null, path);
    });
    const { files, session } = await startFiles({ characterCreation: newTarn });
    writeGameFile(files, '0Tarn.0', 'lock');
    await session.writing.write();
    const readPaths = async () => Object.keys(await readStoredTexts(SAVES));
    // A damaged hero can't be resumed, so there is nothing to wait for and the lock is stored
    // beside his files. These remain until a whole checkpoint stands.
    expect(await readPaths()).toEqual(['/save/0Bob', '/save/0Tarn', '/save/0Tarn.0', '/save/0Tarn.2']);
    writeGameFile(files, '0Tarn.0', CHECKPOINT);
    await session.writing.write();
    writeGameFile(files, '0Tarn.2', 'level 2');
    // The first file has to change as well, or the newer level would look like a checkpoint that
    // is half written.
    writeGameFile(files, '0Tarn.0', `${CHECKPOINT}!`);
    await session.writing.write();
    // Level 2 is now the file of the new hero. Bob is as damaged as the old Tarn was, but bears
    // another name.
    expect(await readPaths()).toEqual(['/save/0Bob', '/save/0Tarn.0', '/save/0Tarn.2']);
  });

  it('together with his score, also when the worker ends between the two', async () => {
    // Each pass ends the worker one round of the event loop later. As a database answers one
    // request a round, the end falls between different steps of the write.
    for (let ending = 0; ending < 40; ending++) {
      await databases.killWorker();
      databases = new LastingDatabases();
      const { files, session } = await startFiles({ characterCreation: newTarn });
      writeGameFile(files, '0Tarn.0', CHECKPOINT);
      await session.writing.write();
      writeGameFile(files, 'xlogfile', 'Tarn\n');
      await session.writing.write();
      // The score is new but the lock is still there, so the hero doesn't count as dead yet and
      // both databases have to wait.
      expect(await readStoredTexts(ROOT_FILES)).toEqual({});
      files.unlink('0Tarn.0');
      // Inside `runWorker` the write belongs to the worker that is killed below. Its promise is
      // dropped, because it may never settle.
      databases.runWorker(() => void session.writing.write());
      await passTasks(ending);
      await databases.killWorker();
      // Read before the next start, for this decides which outcome is right: with the checkpoint
      // gone, the score must be there.
      const isDead = !('/save/0Tarn.0' in (await readStoredTexts(SAVES)));
      // The next start has to complete what the dead worker left unfinished between the two
      // databases.
      await startFiles();
      expect(await readStoredTexts(ROOT_FILES)).toEqual(isDead ? { '/xlogfile': 'Tarn\n' } : {});
    }
  });

  it.each([
    ['in its window', 'shim_putstr', [1, 0, 'Hello Tarn, welcome to NetHack!']],
    ['without a window', 'shim_raw_print', ['Hello Tarn, welcome to SlashEM!']],
    ['in the small dungeon', 'shim_putstr', [1, 0, 'Hello Tarn, welcome to the small dungeon!']],
  ])('not for a new one whom the game greets %s in place of a saved one', async (_place, callback, args) => {
    await storeSaves({ '/save/0Tarn': 'damaged' });
    const characterCreation = { mode: 'resume', name: 'Tarn' } as const;
    const { files, session, events } = await startFiles({ characterCreation });
    // What a game does when it rejects a saved file and begins anew: the file is removed and a
    // checkpoint of a different hero takes his name.
    files.unlink('/save/0Tarn');
    writeGameFile(files, '0Tarn.0', CHECKPOINT);
    // The reason comes before the greeting and has to be remembered, since the page is told of it
    // as the error.
    void session.handleUICallback('shim_raw_print', ['It is out of date.']);
    void session.handleUICallback(callback, args);
    await session.writing.write();
    // Neither the removal nor the new checkpoint may reach the database, although the new hero
    // could be resumed.
    expect(await readStoredTexts(SAVES)).toEqual({ '/save/0Tarn': 'damaged' });
    expect(events.at(-1)).toEqual({
      type: 'start_failed',
      error: 'It is out of date.',
      cause: 'save_damaged',
    });
  });
});

it('a dead hero leaves no bones before his score stands', async () => {
  const { files, session } = await startFiles({ characterCreation: newTarn });
  writeGameFile(files, '0Tarn.0', CHECKPOINT);
  await session.writing.write();
  files.unlink('0Tarn.0');
  writeGameFile(files, 'bonD0.5', 'bones');
  await session.writing.write();
  // Bones without a new score hold everything back, even the removal of the checkpoint, so the
  // hero can still be resumed.
  expect(await readStoredTexts(SAVES)).toEqual({ '/save/0Tarn.0': CHECKPOINT });
  // With a score and without a lock the hero counts as dead, and the bones and the removal are
  // stored in one write.
  writeGameFile(files, 'logfile', 'Tarn\n');
  await session.writing.write();
  expect(await readStoredTexts(SAVES)).toEqual({ '/save/bonD0.5': 'bones' });
});

it('a checkpoint is stored when it is whole, also when only the level differs from the last one', async () => {
  const { files, session } = await startFiles({ characterCreation: newTarn });
  // Sets the time of the file by hand, because the order of the times decides whether a checkpoint
  // is whole. Returns the level as the database then has it.
  const write = async (name: string, text: string, time: number) => {
    writeGameFile(files, name, text);
    files.setTime(`/save/${name}`, time);
    await session.writing.write();
    return (await readStoredTexts(SAVES))['/save/0Tarn.1'];
  };
  await write('0Tarn.1', 'level 1', 1);
  expect(await write('0Tarn.0', CHECKPOINT, 2)).toBe('level 1');
  // The level has time 3 and the first file time 2, so the checkpoint is half written and the old
  // level stays.
  expect(await write('0Tarn.1', 'level 1 with Rex', 3)).toBe('level 1');
  // The first file has the same contents as before and is no change. Its time, 4, is now later
  // than the 3 of the level, and that alone releases the level.
  expect(await write('0Tarn.0', CHECKPOINT, 4)).toBe('level 1 with Rex');
});

it('a failed write is told, and a hero who has left waits until the player has made room', async () => {
  const { files, session, events } = await startFiles({ characterCreation: newTarn });
  writeGameFile(files, '0Tarn.0', CHECKPOINT);
  await session.writing.write();
  writeGameFile(files, '/save/0Tarn', 'saved');
  // Removing the lock is what tells the host that the hero has left; the saved game was written
  // before it.
  files.unlink('0Tarn.0');
  events.length = 0;
  // Drops the delayed write that closing the files has scheduled. It could otherwise use up the
  // failure that is meant for the write of the departure.
  vi.clearAllTimers();
  databases.failNextWrite();
  let isTold = false;
  const told = session.writing.whenDepartureStands()?.then(() => {
    isTold = true;
  });
  await vi.waitFor(() => expect(events).toHaveLength(1));
  // The game counts as ended because the departure is still pending when the write fails.
  expect(events[0]).toMatchObject({ type: 'files_unwritten', isStorageFull: true, hasGameEnded: true });
  expect(isTold).toBe(false);
  // The successful write wakes the waiting departure, which writes once more before it settles.
  // That second write must not send another event.
  session.writing.retry();
  await told;
  expect(events.slice(1)).toEqual([{ type: 'files_written' }]);
  expect(await readStoredTexts(SAVES)).toEqual({ '/save/0Tarn': 'saved' });
});

it('a file for which the memory does not suffice fails the write, and not the game', async () => {
  const { files, session, events } = await startFiles({ characterCreation: newTarn });
  // Kept before the spy takes its place, so that the first call can still store something for
  // real.
  const { put: copy } = IDBObjectStore.prototype;
  const put = vi.spyOn(IDBObjectStore.prototype, 'put');
  // The second call throws at once instead of failing its request later, as happens when a value
  // can't be copied.
  put.mockImplementationOnce(copy).mockImplementationOnce(() => {
    throw new DOMException('Out of memory.', 'DataCloneError');
  });
  for (const path of ['0Tarn.0', '0Tarn.1']) writeGameFile(files, path, CHECKPOINT);
  await expect(session.writing.write()).rejects.toThrow('Out of memory.');
  expect(events).toMatchObject([{ type: 'files_unwritten', reason: 'Out of memory.' }]);
  // The prototype is shared with the tests that follow.
  put.mockRestore();
});

describe('the record of a life', () => {
  const annLee = { mode: 'resume', name: 'Ann Lee' } as const;
  // Starts a later session that resumes Ann Lee and picks out the event with her record; `loaded`
  // is undefined if none was sent.
  const loadAs = async (resumeCategory: 'manual' | 'autosave') => {
    const started = await startFiles({
      characterCreation: { ...annLee, resumeCategory },
      keepsRunRecord: true,
    });
    return { ...started, loaded: started.events.find(({ type }) => type === 'run_record_loaded') };
  };

  it('is that of the moment at which the hero was stored, and comes back with him', async () => {
    const characterCreation = { mode: 'create', name: 'Ann Lee' } as const;
    const { files, session, events } = await startFiles({ characterCreation, keepsRunRecord: true });
    writeGameFile(files, '0Ann_Lee.0', 'lock');
    writeGameFile(files, '0Ann_Lee.3', 'level 3');
    // The lock and a level are no file from which she can be loaded, so no record is asked for
    // yet.
    expect(events).toEqual([]);
    for (const [request, kills] of [
      [1, 5],
      [2, 6],
    ]) {
      // The number at the end makes the contents differ from round to round. Closing the file asks
      // the page for the record at once, before a write begins.
      writeGameFile(files, '0Ann_Lee.0', `${CHECKPOINT}${kills}`);
      expect(events.at(-1)).toEqual({ type: 'run_record_wanted', request });
      const written = session.writing.write();
      // Gives the write time to go wrong: it has to wait here for the answer instead of storing
      // the hero without it.
      await passTasks(20);
      session.runRecord.receive({ kills }, request);
      await written;
      // He slays one more, and then the page ends.
      session.runRecord.receive({ kills: 99 }, request);
      // The 99 came after the hero was stored. The record must match his file, so 5 comes back in
      // the first round and 6 in the second.
      expect((await loadAs('autosave')).loaded).toEqual({ type: 'run_record_loaded', record: { kills } });
    }
    writeGameFile(files, '/save/0Ann_Lee', 'saved');
    files.unlink('0Ann_Lee.0');
    // The player leaves the page, which answers no more requests.
    session.runRecord.receiveLast({ kills: 7 });
    await session.writing.write();
    // The saved game has to bring the record that was sent last, and not the 6 of the checkpoint.
    expect((await loadAs('manual')).loaded).toMatchObject({ record: { kills: 7 } });
  });

  it('never keeps a hero from being stored, and may be missing', async () => {
    await storeSaves({ '/save/0Ann_Lee': 'of an earlier version' });
    const { files, session, loaded } = await loadAs('manual');
    // The page still gets an event, with null, so it can tell a missing record from one that is
    // yet to come.
    expect(loaded).toEqual({ type: 'run_record_loaded', record: null });
    session.whenHeroIsBack();
    writeGameFile(files, '0Ann_Lee.0', CHECKPOINT);
    const written = session.writing.write();
    // Nobody answers the request for the record. The waiting has to end within these two seconds
    // of the faked clock, and the hero is then stored without an answer.
    await vi.advanceTimersByTimeAsync(2000);
    await written;
    expect(await readStoredTexts(SAVES)).toMatchObject({ '/save/0Ann_Lee.0': CHECKPOINT });
    // Without `keepsRunRecord` the page hears nothing of records.
    const { events } = await startFiles({ characterCreation: newTarn });
    expect(events).toEqual([]);
  });
});
