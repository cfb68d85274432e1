import 'fake-indexeddb/auto';
import { expect, test, vi } from 'vitest';
import { readStoredFiles } from '../worker/files/stored-files';
import { MemoryFileSystem } from './memory-file-system';
import { PersistentDirectoryType } from './persistent-directory';

function createFileSystem(): MemoryFileSystem {
  return new MemoryFileSystem(new PersistentDirectoryType());
}

function mountSaves(databaseName: string): MemoryFileSystem {
  const files = createFileSystem();
  files.mkdir('/save');
  files.mount(files.filesystems.IDBFS, { dbName: databaseName }, '/save');
  return files;
}

function sync(files: MemoryFileSystem, populate: boolean): Promise<void> {
  return new Promise((resolve, reject) => {
    files.syncfs(populate, (error) => (error ? reject(error) : resolve()));
  });
}

const readText = (files: MemoryFileSystem, path: string) => files.readFile(path, { encoding: 'utf8' });

test('opens files as their flags say', () => {
  const files = createFileSystem();
  const write = (path: string, flags: string | number, text: string) => {
    const { fd, ...stream } = files.open(path, flags);
    files.write(fd, new TextEncoder().encode(text));
    files.close({ fd });
    return stream;
  };
  expect(write('./record', 'w', 'one').path).toBe('/record');
  write('record', 'a', ' two');
  write('/record', 'r+', 'O');
  expect(readText(files, 'record')).toBe('One two');
  write('/record', 'w', '3');
  expect(readText(files, 'record')).toBe('3');

  expect(() => files.open('/nothing', 'r')).toThrow(expect.objectContaining({ errno: 2 }));
  expect(() => files.open('/record', 64 | 128)).toThrow(expect.objectContaining({ errno: 17 }));
  expect(() => files.open('/tmp', 'r')).toThrow(expect.objectContaining({ errno: 21 }));
  expect(() => write('/record', 'r', 'x')).toThrow(expect.objectContaining({ errno: 9 }));
  expect(files.readdir('/').sort()).toEqual(['.', '..', 'dev', 'home', 'record', 'tmp']);
});

test('refuses second names and follows symbolic ones', () => {
  const files = createFileSystem();
  files.writeFile('/perm', 'mine');
  expect(() => files.link('/perm', '/perm_lock')).toThrow(expect.objectContaining({ errno: 31 }));
  files.symlink('perm', '/tmp/../perm_lock');
  files.writeFile('/perm_lock', 'yours');
  expect(readText(files, '/perm')).toBe('yours');
  files.unlink('/perm_lock');
  expect(files.analyzePath('/perm').exists).toBe(true);

  files.symlink('/b', '/a');
  files.symlink('/a', '/b');
  expect(() => files.stat('/a')).toThrow(expect.objectContaining({ errno: 40 }));
  expect(files.analyzePath('/a').exists).toBe(false);
});

test('a mounted directory comes back in the next game, with its times and modes', async () => {
  const files = mountSaves('saves-kept');
  await sync(files, true);
  files.mkdir('/save/old');
  files.writeFile('/save/old/0Tarn', 'older');
  files.writeFile('/save/0Tarn', 'a game');
  files.chmod('/save/0Tarn', 0o600);
  files.writeFile('/elsewhere', 'not kept');
  await sync(files, false);

  const next = mountSaves('saves-kept');
  next.writeFile('/save/stale', 'not stored');
  await sync(next, true);
  expect(next.readdir('/save')).toEqual(['.', '..', '0Tarn', 'old']);
  expect(readText(next, '/save/old/0Tarn')).toBe('older');
  expect(next.stat('/save/0Tarn')).toMatchObject({ mode: 0o100600, mtime: files.stat('/save/0Tarn').mtime });
  expect(next.analyzePath('/elsewhere').exists).toBe(false);

  const location = { databaseName: 'saves-kept', storeName: 'FILE_DATA', databaseVersion: 21 };
  const stored = await readStoredFiles(location);
  expect(stored.get('/save/0Tarn')).toEqual({
    timestamp: files.stat('/save/0Tarn').mtime,
    mode: 0o100600,
    contents: new TextEncoder().encode('a game'),
  });
  expect(stored.get('/save/old')).not.toHaveProperty('contents');
});

test('a sync stores each change, also one within the same millisecond, and each removal', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const files = mountSaves('saves-changed');
  files.writeFile('/save/0Tarn.0', 'first');
  files.writeFile('/save/0Tarn.1', 'left');
  files.writeFile('/save/0Tarn.2', 'made');
  await sync(files, false);
  files.writeFile('/save/0Tarn.0', 'second');
  files.unlink('/save/0Tarn.1');
  files.unlink('/save/0Tarn.2');
  files.writeFile('/save/0Tarn.2', 'made again');
  await sync(files, false);
  vi.useRealTimers();

  const next = mountSaves('saves-changed');
  await sync(next, true);
  expect(next.readdir('/save')).toEqual(['.', '..', '0Tarn.0', '0Tarn.2']);
  expect(readText(next, '/save/0Tarn.0')).toBe('second');
  expect(readText(next, '/save/0Tarn.2')).toBe('made again');
});

test("two games that share a database leave each other's files alone", async () => {
  const first = mountSaves('saves-shared');
  first.writeFile('/save/0Tarn.0', 'early');
  await sync(first, false);
  const second = mountSaves('saves-shared');
  await sync(second, true);
  first.writeFile('/save/0Tarn.0', 'late');
  first.writeFile('/save/0Mira', 'new');
  await sync(first, false);
  second.writeFile('/save/0Odo', 'new too');
  await sync(second, false);

  await sync(second, true);
  expect(second.readdir('/save')).toEqual(['.', '..', '0Mira', '0Odo', '0Tarn.0']);
  expect(readText(second, '/save/0Tarn.0')).toBe('late');
});

test('the host can give a directory another database', async () => {
  const files = mountSaves('');
  const type = files.filesystems.IDBFS;
  const { getDB } = type;
  type.getDB = (name, callback) => getDB(name === '/save' ? 'named-by-host' : name, callback);
  files.writeFile('/save/0Tarn', 'a game');
  await sync(files, false);
  expect((await indexedDB.databases()).map(({ name }) => name)).toContain('named-by-host');

  type.getDB = (_name, callback) => callback(new Error('no room'));
  await expect(sync(files, false)).rejects.toThrow('no room');
});
