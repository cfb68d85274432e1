/*
 * Checks MemoryFileSystem through real opens, writes and closes: what several open modes do to a
 * file's contents, and which errno a refused call carries.
 */
import { expect, test } from 'vitest';
import { MemoryFileSystem } from './memory-file-system';

const readText = (files: MemoryFileSystem, path: string) => files.readFile(path, { encoding: 'utf8' });

test('opens files as their flags say', () => {
  const files = new MemoryFileSystem();
  const write = (path: string, flags: string | number, text: string) => {
    const { fd, ...stream } = files.open(path, flags);
    files.write(fd, new TextEncoder().encode(text));
    files.close({ fd });
    return stream;
  };
  expect(write('./record', 'w', 'one').path).toBe('/record');
  write('record', 'a', ' two');
  // Opening with r+ starts at position 0 and doesn't empty the file, so only the first letter of
  // "one two" is replaced.
  write('/record', 'r+', 'O');
  expect(readText(files, 'record')).toBe('One two');
  write('/record', 'w', '3');
  expect(readText(files, 'record')).toBe('3');

  expect(() => files.open('/nothing', 'r')).toThrow(expect.objectContaining({ errno: 2 }));
  // Create together with exclusive refuses a file that exists.
  expect(() => files.open('/record', 64 | 128)).toThrow(expect.objectContaining({ errno: 17 }));
  expect(() => files.open('/tmp', 'r')).toThrow(expect.objectContaining({ errno: 21 }));
  expect(() => write('/record', 'r', 'x')).toThrow(expect.objectContaining({ errno: 9 }));
  expect(files.readdir('/').sort()).toEqual(['.', '..', 'dev', 'home', 'record', 'tmp']);
});
