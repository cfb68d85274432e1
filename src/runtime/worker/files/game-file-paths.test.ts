/*
 * Pins down how path rules sort a game's files, and checks two neighbours on plain values: the
 * reading of stored bytes and the text of the symbol sets. The path functions get their working
 * directory as an argument, so neither a file system nor a database has to be started.
 */
import { describe, expect, it, vi } from 'vitest';
import {
  isPersistableRootPath,
  normalizeRuntimeFsPath,
  remapCheckpointLevelFilePath,
  toTopLevelRootPath,
} from './game-file-paths';
import { toPersistedFileBytes } from './stored-files';
import { SYMBOL_SETS_FILE_TEXT } from './symbol-sets-text';

describe('a path of the game', () => {
  // A ".." above the root has no effect: from "/x", "../../a/./b//c" first drops x, then pops an
  // empty list, and gathers a, b and c.
  it.each([
    ['record', '/', '/record'],
    ['./record', '/home/', '/home/record'],
    [' \\save\\0Tarn ', '/', '/save/0Tarn'],
    ['../../a/./b//c', '/x', '/a/b/c'],
    ['', '/', ''],
    [null, '/', ''],
  ])('%j in %j is %j', (path, workingDirectory, expected) => {
    expect(normalizeRuntimeFsPath(path, workingDirectory)).toBe(expected);
  });

  it('names a kept file when it lies in "/" and is the game’s own', () => {
    const kept = ['record', '/xlogfile', './logfile', '/bones', 'locker'];
    // Both "/" and ".." resolve to the root, which leaves an empty name, and 7 is no text.
    const others = [
      '/save/0Tarn',
      '/',
      'sysconf',
      'PERM',
      'perm_lock',
      'x.lock',
      'alock',
      'lock',
      '0Tarn.3',
      '..',
      7,
    ];
    // Comparing the wrongly judged paths with an empty list makes a failure name them.
    expect(kept.filter((path) => !isPersistableRootPath(path, '/'))).toEqual([]);
    expect(others.filter((path) => isPersistableRootPath(path, '/'))).toEqual([]);
    expect(toTopLevelRootPath('record', '/home')).toBe('');
  });

  // A level file in "/tmp" keeps its path, because that is neither "/" nor the working directory.
  it.each([
    ['0Tarn.3', '/save/0Tarn.3'],
    ['./0Tarn.3', '/save/0Tarn.3'],
    ['/0Tarn.3', '/save/0Tarn.3'],
    ['/save/0Tarn.3', '/save/0Tarn.3'],
    ['/tmp/0Tarn.3', '/tmp/0Tarn.3'],
    ['0Tarn.3a', '0Tarn.3a'],
    [undefined, undefined],
  ])('%j is opened as %j', (path, expected) => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    expect(remapCheckpointLevelFilePath(path, '/save', '/')).toBe(expected);
  });
});

it('reads the bytes of a stored file in every form that the databases hold', () => {
  const bytes = new Uint8Array([1, 255, 0]);
  // 300 has to come out as 255, the largest byte, and 'x', which is no number, as 0.
  const lists = [[1, 300, 'x'], { data: [1, 300, 'x'] }];
  for (const contents of [bytes, bytes.buffer, bytes.subarray(0), ...lists]) {
    expect(toPersistedFileBytes({ contents })).toEqual(bytes);
  }
  for (const record of [null, 'text', {}, { contents: 'text' }, { contents: { data: 'text' } }]) {
    expect(toPersistedFileBytes(record)).toBeNull();
  }
});

it('writes the symbol sets as the game reads them', () => {
  const lines = SYMBOL_SETS_FILE_TEXT.split('\n');
  // The final line feed leaves an empty text after the split, which counts among the 81.
  expect(lines).toHaveLength(81);
  expect(lines.slice(0, 7)).toEqual([
    '# NetHack 3.6 symbol sets bundled for the WASM runtime',
    'start: IBMgraphics',
    'Description: special line-drawing characters used for walls',
    'Restrictions: primary',
    'Handling: IBM',
    'S_vwall: \\xb3',
    'S_hwall: \\xc4',
  ]);
  expect(lines.filter((line) => line.startsWith('S_'))).toHaveLength(32 + 36);
  expect(lines.slice(-3)).toEqual(['S_explode8: \\xf3', 'finish', '']);
});
