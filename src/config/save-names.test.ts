/*
 * Checks the names under which builds store their games, and the rules that tell their files and
 * sizes apart. Most cases call the pure helpers directly. Those on databases put a stub in the
 * place of indexedDB, and the one on the small dungeon loads the module afresh under another
 * environment.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import {
  getRuntimeBuildId,
  getSaveDirectoryPath,
  getStoredFileByteLength,
  isCheckpointLevelFileName,
  isResumableSaveSize,
  listSaveDatabaseNames,
  normalizeDirectoryPath,
  runtimeSaveDirectory,
  slugifyBuildId,
} from './save-names';

// The indexedDB stub and the console spy would otherwise reach later tests. Environment stubs
// aren't undone here, so the test that sets one clears it itself.
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('each build has files of its own, and an unknown one those of the default build', () => {
  expect(['3.6.7', '5.0', 'slashem', '4.0', undefined].map(getRuntimeBuildId)).toEqual([
    'wasm-367-forked',
    'wasm-5-forked',
    'slashem-343-forked',
    'wasm-367-forked',
    'wasm-367-forked',
  ]);
  // Each run of other characters becomes one hyphen, giving "wasm-367-forked-", and then the
  // hyphen at the end goes. Of "***" only a hyphen is left, which goes too, so the fallback is
  // taken.
  expect(slugifyBuildId('  Wasm 367 (Forked)!! ', 'none')).toBe('wasm-367-forked');
  expect(slugifyBuildId('***', 'none')).toBe('none');
});

test('the small dungeon keeps its heroes apart from those of the games for which it stands in', async () => {
  vi.stubEnv('VITE_SMALL_DUNGEON_VERSIONS', '3.6.7,5.0');
  // The list of small dungeon versions is read once, when its module loads. The variable must be
  // set and the module cache emptied before the import, or the old list would still hold.
  vi.resetModules();
  const site = await import('./save-names');
  expect(['3.6.7', '5.0', 'slashem'].map(site.getRuntimeBuildId)).toEqual([
    'small-dungeon-367',
    'wasm-5-forked',
    'slashem-343-forked',
  ]);
  vi.unstubAllEnvs();
});

// Spaces are trimmed before the slashes at the end, so " /nethack// " loses both. A path of
// slashes alone becomes empty and gets its one slash back.
test.each([
  ['', '/'],
  ['/', '/'],
  ['\\', '/'],
  ['games/', '/games'],
  [' /nethack// ', '/nethack'],
  [null, '/'],
])('the directory %j is written %j', (path, expected) => {
  expect(normalizeDirectoryPath(path)).toBe(expected);
});

test('directories join without doubled slashes', () => {
  expect(getSaveDirectoryPath('slashem', 'nethack\\')).toBe('/nethack/save-slashem-343-forked');
  expect(getSaveDirectoryPath('slashem', '')).toBe('/save-slashem-343-forked');
  expect(runtimeSaveDirectory('/')).toBe('/save');
  expect(runtimeSaveDirectory('/home/')).toBe('/home/save');
});

describe('the databases of a build', () => {
  const hostNames = [
    '/save-wasm-367-forked',
    'game/save-wasm-367-forked',
    '/root-wasm-367-forked',
    'other',
    'save-wasm-5-forked',
    'my-save-wasm-367-forked',
    ' root-wasm-367-forked ',
  ];
  const fixedNames = ['/save-wasm-367-forked', '/nethack/save-wasm-367-forked', '/root-wasm-367-forked'];

  function stubHost(databases: unknown) {
    vi.stubGlobal('indexedDB', { databases });
  }

  test('are the fixed names, then what the host has besides', async () => {
    stubHost(async () => [{}, ...hostNames.map((name) => ({ name }))]);
    // The entry without a name and "my-save-wasm-367-forked" match no ending: a name must equal
    // the ending or have a slash right before it. Names are trimmed before they are compared, and
    // those already in the set keep their first place.
    expect(await listSaveDatabaseNames('3.6.7')).toEqual([
      ...fixedNames,
      'game/save-wasm-367-forked',
      'root-wasm-367-forked',
    ]);
  });

  test('are save databases alone for an unknown build', async () => {
    stubHost(async () => hostNames.map((name) => ({ name })));
    // The save names are borrowed from the default build, but root names are listed for known
    // builds only.
    expect(await listSaveDatabaseNames('4.0')).toEqual([
      '/save-wasm-367-forked',
      '/nethack/save-wasm-367-forked',
      'game/save-wasm-367-forked',
    ]);
  });

  test('are the fixed names where the host cannot or will not list', async () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    expect(await listSaveDatabaseNames('3.6.7')).toEqual(fixedNames);
    stubHost(undefined);
    expect(await listSaveDatabaseNames('3.6.7')).toEqual(fixedNames);
    // A host that offers no listing counts as one with no databases, without a warning. Only a
    // listing that fails is reported.
    expect(warn).not.toHaveBeenCalled();

    const refusal = new Error('refused');
    stubHost(() => Promise.reject(refusal));
    expect(await listSaveDatabaseNames('3.6.7')).toEqual(fixedNames);
    expect(warn).toHaveBeenCalledExactlyOnceWith(expect.any(String), refusal);
  });
});

test('only real bytes count as the size of a stored file', () => {
  const sizes = [
    { contents: new Uint8Array(1024) },
    { contents: [1, 2, 3] },
    { contents: { length: 7.9 } },
    { contents: { byteLength: -1 } },
    { contents: 'text' },
    { mode: 16877 },
    null,
  ].map(getStoredFileByteLength);
  // 7.9 is cut to 7. A negative byteLength gives null, as do text and a record without contents.
  expect(sizes).toEqual([1024, 3, 7, null, null, null, null]);
  expect([79, 80, '80', Number.POSITIVE_INFINITY, null].map(isResumableSaveSize)).toEqual([
    false,
    true,
    false,
    false,
    false,
  ]);
});

test('level files are told by their number', () => {
  // Only the digits after the last dot count as the level, so "1.0.3" passes with "1.0" before it.
  expect(['lock.0', '1.0.3', '0Ann.12'].every(isCheckpointLevelFileName)).toBe(true);
  expect(
    ['save/lock.0', 'a\\b.0', 'lock.', '.0', 'lock.0a', 'lock.0\n'].some(isCheckpointLevelFileName),
  ).toBe(false);
});
