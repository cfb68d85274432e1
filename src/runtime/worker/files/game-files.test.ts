import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { GameFileSystem } from '../game/game-module';
import { LastingDatabases } from './database-fixture';
import {
  readGameFile,
  readStoredTexts,
  startFiles,
  syncGameFiles,
  writeGameFile,
} from './game-files-fixture';
import { changeStoredFiles } from './stored-files';

const SAVES = '/save-wasm-367-forked';
const ROOT_FILES = '/root-wasm-367-forked';

let databases: LastingDatabases;
let warnings: string[];

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  databases = new LastingDatabases();
  warnings = [];
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation((text) => void warnings.push(text));
});

afterEach(() => {
  vi.useRealTimers();
});

const bytes = (text: string) => new TextEncoder().encode(text);

async function storeRootFiles(records: Record<string, unknown>): Promise<void> {
  const location = { databaseName: ROOT_FILES, storeName: 'FILE_DATA', databaseVersion: 21 };
  await changeStoredFiles(location, async (files) => {
    for (const [path, record] of Object.entries(records)) await files.put(record, path);
  });
}

/** Makes the next load or write of the save directory do something else. */
function replaceSync(
  files: GameFileSystem,
  sync: (populate: boolean, callback: (error?: unknown) => void) => void,
) {
  files.syncfs = sync as GameFileSystem['syncfs'];
}

describe('the files of a game', () => {
  it('are there again for the next one without any sync by the game', async () => {
    const { files } = await startFiles();
    writeGameFile(files, '0Tarn.0', 'x'.repeat(80));
    writeGameFile(files, './0Tarn.12', 'level 12');
    writeGameFile(files, 'record', '100 Tarn');
    writeGameFile(files, 'perm', '');
    writeGameFile(files, '/tmp/scratch', 'gone');
    await vi.waitFor(async () => {
      expect(await readStoredTexts(SAVES)).toEqual({
        '/save/0Tarn.0': 'x'.repeat(80),
        '/save/0Tarn.12': 'level 12',
      });
      expect(await readStoredTexts(ROOT_FILES)).toEqual({ '/record': '100 Tarn' });
    });
    const { files: next } = await startFiles();
    expect(readGameFile(next, '/save/0Tarn.12')).toBe('level 12');
    expect(readGameFile(next, '/record')).toBe('100 Tarn');
    expect(warnings).toEqual([]);
  });

  it('leave their database when the game removes them', async () => {
    const { files } = await startFiles();
    writeGameFile(files, 'record', '100 Tarn');
    writeGameFile(files, 'xlogfile', 'x');
    writeGameFile(files, '0Tarn.1', 'x');
    await syncGameFiles(files);
    files.unlink('record');
    files.unlink('0Tarn.1');
    await syncGameFiles(files);
    expect(await readStoredTexts(ROOT_FILES)).toEqual({ '/xlogfile': 'x' });
    expect(await readStoredTexts(SAVES)).toEqual({});
  });

  it('begin with the configuration that the build lacks', async () => {
    const { files } = await startFiles();
    expect(readGameFile(files, '/symbols')).toMatch(/^# NetHack 3.6 symbol sets/);
    const prepare = (own: GameFileSystem) => own.writeFile('/symbols', 'own');
    expect(readGameFile((await startFiles({ prepare })).files, '/symbols')).toBe('own');
    expect(readGameFile((await startFiles({ version: '5.0' })).files, '/symbols')).toBeNull();
  });
});

describe('stored scores survive', () => {
  const scores = { timestamp: new Date(5000), mode: 0o100644, contents: bytes('100 Tarn\n') };

  it('a start whose clean-up writes files before they are read back', async () => {
    await storeRootFiles({ '/record': scores });
    const { files } = await startFiles();
    writeGameFile(files, '/save/alock.0', 'x');
    await syncGameFiles(files);
    const resumed = await startFiles({ characterCreation: { mode: 'resume', name: 'Tarn' } });
    expect(readGameFile(resumed.files, '/save/alock.0')).toBeNull();
    expect(readGameFile(resumed.files, '/record')).toBe('100 Tarn\n');
    expect(await readStoredTexts(ROOT_FILES)).toEqual({ '/record': '100 Tarn\n' });
  });

  it('a listing or a reading that fails', async () => {
    await storeRootFiles({ '/record': scores });
    const { files } = await startFiles();
    const { readdir, readFile } = files;
    files.readdir = () => {
      throw new Error('no listing');
    };
    expect(await syncGameFiles(files)).toEqual(new Error('no listing'));
    files.readdir = readdir;
    files.readFile = () => {
      throw new Error('unreadable');
    };
    expect(await syncGameFiles(files)).toBeUndefined();
    files.readFile = readFile;
    expect(await readStoredTexts(ROOT_FILES)).toEqual({ '/record': '100 Tarn\n' });
    expect(warnings).toEqual(['Failed to read root file /record for persistence:']);
  });

  it.each([
    ['fails as a whole', () => databases.failNextOpening()],
    [
      'fails for each file',
      (files: GameFileSystem) => {
        files.chmod = (path) => {
          files.unlink(path);
          throw new Error('full');
        };
      },
    ],
  ])('a restore that %s, and new ones join them', async (_case, beforeRestore) => {
    await storeRootFiles({ '/record': scores, '/notes': { ...scores, contents: bytes('old') } });
    const { files } = await startFiles({ beforeRestore });
    expect(readGameFile(files, '/record')).toBeNull();
    await syncGameFiles(files);
    expect(await readStoredTexts(ROOT_FILES)).toEqual({ '/record': '100 Tarn\n', '/notes': 'old' });
    writeGameFile(files, 'record', '7 Rat\n');
    await syncGameFiles(files);
    writeGameFile(files, 'record', '7 Rat\n9 Orc\n');
    await syncGameFiles(files);
    expect(await readStoredTexts(ROOT_FILES)).toEqual({
      '/record': '7 Rat\n9 Orc\n100 Tarn\n',
      '/notes': 'old',
    });
  });

  it('another game that is played at the same time', async () => {
    await storeRootFiles({ '/record': scores });
    const { files: first } = await startFiles();
    const { files: second } = await startFiles();
    writeGameFile(first, 'record', '100 Tarn\n7 Rat\n');
    await syncGameFiles(first);
    await syncGameFiles(second);
    writeGameFile(second, 'record', '200 Orc\n100 Tarn\n');
    await syncGameFiles(second);
    writeGameFile(second, 'record', '200 Orc\n150 Elf\n100 Tarn\n');
    await syncGameFiles(second);
    expect(await readStoredTexts(ROOT_FILES)).toEqual({ '/record': '200 Orc\n150 Elf\n100 Tarn\n7 Rat\n' });
  });

  it('and nothing else is read back or kept', async () => {
    const directory = { timestamp: new Date(), mode: 0o040755 };
    const junk = { '/save/record': scores, '/perm': scores, '/0Tarn.1': scores };
    await storeRootFiles({ ...junk, '/dir': { ...scores, ...directory }, '/logfile': { contents: [55] } });
    const { files } = await startFiles();
    const names = files.readdir('/').filter((name) => !name.startsWith('.'));
    expect(names.sort()).toEqual(['dev', 'home', 'logfile', 'save', 'symbols', 'tmp']);
    await syncGameFiles(files);
    expect(Object.keys(await readStoredTexts(ROOT_FILES)).sort()).toEqual(['/dir', '/logfile']);
  });
});

it('after a failed load saves are added and replaced, and only those of this run are deleted', async () => {
  const { files: earlier } = await startFiles();
  writeGameFile(earlier, '/save/0Tarn', 'old Tarn');
  writeGameFile(earlier, '/save/0Rat', 'old Rat');
  await syncGameFiles(earlier);
  const { files } = await startFiles({
    prepare: (own) => {
      const sync = own.syncfs;
      replaceSync(own, (populate, callback) => {
        if (populate) callback(new Error('unreadable'));
        else sync(populate, callback);
      });
    },
  });
  expect(readGameFile(files, '/save/0Rat')).toBeNull();
  writeGameFile(files, '/save/0Rat', 'new Rat');
  writeGameFile(files, '0Orc.1', 'level 1');
  await syncGameFiles(files);
  const saves = { '/save/0Tarn': 'old Tarn', '/save/0Rat': 'new Rat' };
  expect(await readStoredTexts(SAVES)).toEqual({ ...saves, '/save/0Orc.1': 'level 1' });
  files.unlink('0Orc.1');
  await syncGameFiles(files);
  expect(await readStoredTexts(SAVES)).toEqual(saves);
});

it('a checkpoint leaves its database after the score that replaces it is stored', async () => {
  const { files } = await startFiles({
    prepare: (own) => {
      const sync = own.syncfs;
      replaceSync(own, async (populate, callback) => {
        if (!populate) expect(await readStoredTexts(ROOT_FILES)).toEqual({ '/record': '100 Tarn' });
        sync(populate, callback);
      });
    },
  });
  writeGameFile(files, 'record', '100 Tarn');
  expect(await syncGameFiles(files)).toBeUndefined();
});

it('syncs run one after the other, and a failed one tells its caller and spares the scores', async () => {
  const steps: string[] = [];
  let finish: (error?: unknown) => void = () => {};
  const { files } = await startFiles({
    prepare: (own) => {
      replaceSync(own, (populate, callback) => {
        steps.push(populate ? 'load' : 'write');
        if (populate) callback();
        else finish = callback;
      });
    },
  });
  files.syncfs((error) => steps.push(`first ${error}`));
  files.syncfs(true, (error) => steps.push(`second ${error}`));
  await vi.waitFor(() => expect(steps).toEqual(['load', 'write']));
  files.readdir = () => {
    throw new Error('must not be listed');
  };
  finish('full');
  await vi.waitFor(() => expect(steps).toEqual(['load', 'write', 'first full', 'load', 'second undefined']));
});
