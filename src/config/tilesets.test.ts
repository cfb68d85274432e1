/*
 * Pins down how a stored tileset path is looked up, carried from one game build to another and
 * given its drawing defaults. The paths and numbers are written out here by hand, so a change to
 * the built-in table shows up as a failing row. Uploads live in module state that
 * registerUserTilesets replaces as a whole, and listing, lookup and defaults are then asked about
 * the same paths. Because that state outlasts a test, it is emptied after each one.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { RuntimeVersion } from './runtime-version';
import {
  computeTilesetTileSize,
  getTilesetDefaultBackgroundRemovalMode,
  getTilesetDefaultBackgroundTileId,
  getTilesetDefaultChromaKeyColor,
  getTilesetDefaultWeaponSpriteFlipX,
  getTilesetTilesPerRow,
  isPixelHackTileset,
} from './tileset-defaults';
import {
  BUILTIN_TILESETS,
  findTilesetByPath,
  findTilesetPathFor50Layout,
  getTilesetAssetUrl,
  getVultureTilesetPath,
  isKnownTilesetPath,
  listTilesetsForRuntime,
  registerUserTilesets,
  resolveTilesetPathForRuntime,
  stripTilesetVersionSuffix,
  userTilesets,
} from './tilesets';

/**
 * Has to match, letter for letter, the key that getVultureTilesetPath builds for a blank root,
 * since the registry compares whole paths.
 */
const VULTURE = 'vulture:assets/vulture/win/vulture/gamedata';
const ALL_BUILDS: RuntimeVersion[] = ['3.6.7', '5.0', 'slashem'];

// The spies are removed first, so made-up blob addresses left by a test go to the real
// revokeObjectURL; should that throw, releaseImageUrl swallows it.
afterEach(() => {
  vi.restoreAllMocks();
  registerUserTilesets([]);
});

// The rows follow the order of the checks: unknown path or general default, then layout, then
// label, then the build's default. For example, the 5.0 Nevanda has a layout that 3.6.7 cannot
// draw, so the label search finds the 3.6 atlas. "vulture:my/art" is not registered; its entry is
// made during the lookup with layout 3.6.7, which 5.0 accepts and slashem does not.
test.each([
  [
    'the default gives way to the art of the build',
    'assets/3.6/Nevanda.png',
    '5.0',
    'assets/5.0/PixelHack.png',
  ],
  ['the default stays on its own build', 'assets/3.6/Nevanda.png', '3.6.7', 'assets/3.6/Nevanda.png'],
  ['a chosen atlas that fits stays', 'assets/3.6/DawnHack.bmp', '5.0', 'assets/3.6/DawnHack.bmp'],
  ['the same art is found in another layout', 'assets/5.0/Nevanda.png', '3.6.7', 'assets/3.6/Nevanda.png'],
  [
    'art without a counterpart is replaced',
    'assets/3.6/Vanilla NetHack Tiles.png',
    'slashem',
    'assets/slashem/Absurd.png',
  ],
  ['Vulture art stays where its layout fits', 'vulture:my/art', '5.0', 'vulture:my/art'],
  ['Vulture art is replaced elsewhere', VULTURE, 'slashem', 'assets/slashem/Absurd.png'],
  ['an upload that is gone is replaced', 'user:gone', '5.0', 'assets/5.0/PixelHack.png'],
] as const)('%s', (_rule, path, runtime, expected) => {
  expect(resolveTilesetPathForRuntime(path, runtime)).toBe(expected);
});

test('an atlas of the older layout names its counterpart of the 5.0 build', () => {
  // Three different reasons give null: DawnHack has no 5.0 atlas with its label, the 5.0 Nevanda
  // does not have the 3.6.7 layout itself, and "x" is no tileset.
  expect(
    ['assets/3.6/Nevanda.png', 'assets/3.6/DawnHack.bmp', 'assets/5.0/Nevanda.png', 'x'].map(
      findTilesetPathFor50Layout,
    ),
  ).toEqual(['assets/5.0/Nevanda.png', null, null, null]);
  // The suffix needs a space before the bracket and digits after each dot, so "Nevanda(5.0)" and
  // "Old (3.)" keep theirs; the outer spaces go in either case.
  expect(
    ['Nevanda (3.4.3)', 'Nevanda(5.0)', 'Mine (user)', ' Old (3.) '].map(stripTilesetVersionSuffix),
  ).toEqual(['Nevanda', 'Nevanda(5.0)', 'Mine (user)', 'Old (3.)']);
});

test('addresses of built-in tilesets are relative, so that the page can stand in any folder', () => {
  for (const { assetUrl } of BUILTIN_TILESETS) {
    // A leading slash or a scheme in assetUrl would make URL drop the folder of the base, and
    // /games/vorlith/ would be missing from the result. The loop covers the Vulture entry too.
    expect(new URL(assetUrl, 'https://host/games/vorlith/').pathname).toMatch(/^\/games\/vorlith\/assets\//);
  }
});

describe('Vulture art', () => {
  test('is known by any data root, written in any way', () => {
    // The key is only trimmed and keeps its backslashes, while the address is normalised: my\art\
    // becomes my/art/ and then my/art. Two spellings of one folder are therefore two paths with
    // the same address.
    expect(findTilesetByPath(' vulture:my\\art\\ ')).toMatchObject({
      path: 'vulture:my\\art\\',
      assetUrl: 'my/art',
    });
    // A bare prefix stays as it is in the path; only the address falls back to the default data
    // root.
    expect(findTilesetByPath('vulture:')).toMatchObject({
      path: 'vulture:',
      assetUrl: 'assets/vulture/win/vulture/gamedata',
    });
    // Here the root is normalised before the key is built, so a blank one yields the registered
    // default path.
    expect(getVultureTilesetPath(' ')).toBe(VULTURE);
    // The prefix is matched with its case, and values that are not strings are turned down before
    // anything is trimmed.
    expect([' ', 'Vulture:x', null, 5].some(isKnownTilesetPath)).toBe(false);
  });

  test('is offered to the builds whose layout it has', () => {
    const offered = ALL_BUILDS.map((runtime) =>
      listTilesetsForRuntime(runtime).some(({ path }) => path === VULTURE),
    );
    // Vulture entries carry layout 3.6.7, which the first two builds list and slashem does not.
    expect(offered).toEqual([true, true, false]);
  });
});

describe('uploads', () => {
  const image = new Blob(['atlas']);

  beforeEach(() => {
    // Counting starts again for each test, so the number in an address tells which blob was the
    // first, second and so on to get one.
    let made = 0;
    vi.spyOn(URL, 'createObjectURL').mockImplementation(() => `blob:upload-${++made}`);
    vi.spyOn(URL, 'revokeObjectURL').mockImplementation(() => {});
  });

  test('are read with care, the first of an id winning', () => {
    // The id is trimmed before it is compared, so " a " and "a" collide and the second is skipped
    // before an address is made for it; that is why "c" gets blob:upload-2. A blank id is dropped.
    // Sizes are cut to whole pixels and held at 1 or more: 16.8 gives 16, -4 gives 1, and NaN or a
    // missing size gives 32. An unlisted layout such as "4.0" becomes "unknown".
    registerUserTilesets([
      { id: ' a ', label: 'Mine', tileSize: 16.8, tileLayoutVersion: 'slashem', blob: image },
      { id: 'a', label: 'Second', tileSize: 8, blob: image },
      { id: '  ', label: 'Nameless', tileSize: 8, blob: image },
      { id: 'b', label: 'Yours (USER)', tileSize: Number.NaN, tileLayoutVersion: '4.0' },
      { id: 'c', tileSize: -4, blob: image },
      { id: 'd', label: ' ', blob: null },
    ]);
    // The import is a live binding, so it shows the array that registerUserTilesets has just
    // assigned.
    expect(userTilesets).toEqual([
      {
        path: 'user:a',
        label: 'Mine (user)',
        tileSize: 16,
        source: 'user',
        assetUrl: 'blob:upload-1',
        tileLayoutVersion: 'slashem',
      },
      {
        path: 'user:b',
        label: 'Yours (USER)',
        tileSize: 32,
        source: 'user',
        assetUrl: '',
        tileLayoutVersion: 'unknown',
      },
      {
        path: 'user:c',
        label: 'user:c (user)',
        tileSize: 1,
        source: 'user',
        assetUrl: 'blob:upload-2',
        tileLayoutVersion: 'unknown',
      },
      {
        path: 'user:d',
        label: 'User Tileset (user)',
        tileSize: 32,
        source: 'user',
        assetUrl: '',
        tileLayoutVersion: 'unknown',
      },
    ]);
    // An upload without an image holds an empty address, which getTilesetAssetUrl reports as null.
    expect([getTilesetAssetUrl('user:a'), getTilesetAssetUrl('user:b')]).toEqual(['blob:upload-1', null]);
    const offered = ALL_BUILDS.map(
      (runtime) => listTilesetsForRuntime(runtime).filter(({ source }) => source === 'user').length,
    );
    // An unknown layout counts as fitting any build, so b, c and d are offered everywhere and a
    // joins them for slashem alone.
    expect(offered).toEqual([3, 3, 4]);
  });

  test('release their images when they are replaced', () => {
    registerUserTilesets([{ id: 'a', blob: image }, { id: 'b' }]);
    // Even if releasing an image throws, the new uploads must still be registered.
    vi.mocked(URL.revokeObjectURL).mockImplementation(() => {
      throw new Error('gone');
    });
    registerUserTilesets([{ id: 'c', blob: image }]);
    // Upload b had no image, and addresses that do not start with "blob:" are not released.
    expect(vi.mocked(URL.revokeObjectURL).mock.calls).toEqual([['blob:upload-1']]);
    expect([isKnownTilesetPath('user:a'), isKnownTilesetPath('user:c')]).toEqual([false, true]);
  });

  test('do not take the defaults of a built-in tileset whose name they bear', () => {
    registerUserTilesets([{ id: 'a', label: 'Nevanda' }]);
    // The same values as for an unknown upload below, not the 1476 and "solid" of the built-in
    // Nevanda.
    expect(defaultsOf('user:a')).toEqual([40, 0, '#466d6c', 'tile']);
  });
});

/**
 * Gathers four separate lookups into one array, in the order of the expected rows: tiles per row,
 * background tile, chroma key, removal mode.
 */
function defaultsOf(path: string) {
  return [
    getTilesetTilesPerRow(path),
    getTilesetDefaultBackgroundTileId(path),
    getTilesetDefaultChromaKeyColor(path),
    getTilesetDefaultBackgroundRemovalMode(path),
  ];
}

// The last two rows show the general values; other rows differ from them only where an atlas needs
// its own, such as 38 tiles per row for the slashem atlases.
test.each([
  ['assets/slashem/Abigaba.bmp', [38, 0, '#466d6c', 'solid']],
  ['assets/slashem/Absurd.png', [38, 0, '#466d6c', 'none']],
  ['assets/3.6/Absurdly Evil.png', [40, 869, '#466d6c', 'none']],
  ['assets/3.6/DawnHack.bmp', [40, 869, '#466d6c', 'tile']],
  ['assets/3.6/NetHack Modern.bmp', [40, 850, '#000000', 'solid']],
  ['assets/3.6/Nevanda.png', [40, 1476, '#466d6c', 'solid']],
  ['assets/5.0/Nevanda.png', [40, 1476, '#466d6c', 'solid']],
  ['assets/3.6/RZTiles.bmp', [40, 0, '#466d6c', 'tile']],
  ['assets/3.6/Vanilla NetHack Tiles.png', [40, 1476, '#476c6c', 'solid']],
  ['assets/5.0/Vanilla NetHack Tiles.png', [40, 1476, '#476c6c', 'solid']],
  ['assets/5.0/PixelHack.png', [40, 2304, '#83aba2', 'tile']],
  [VULTURE, [40, 0, '#466d6c', 'tile']],
  ['user:unknown', [40, 0, '#466d6c', 'tile']],
])('%s has its own row length, background tile, chroma key and removal mode', (path, expected) => {
  expect(defaultsOf(path)).toEqual(expected);
  expect(getTilesetDefaultWeaponSpriteFlipX(path)).toBe(true);
  expect(isPixelHackTileset(path)).toBe(path.includes('PixelHack'));
});

test('the size of a tile follows from the width of its atlas', () => {
  // At 38 tiles per row, 770 / 38 is about 20.3 and gives 20; with the usual 40 it would be 19.25,
  // so the path matters as well as the width.
  expect(computeTilesetTileSize(770, 'assets/slashem/Absurd.png')).toBe(20);
  // 12 / 40 is less than a pixel, and the size does not fall below 1.
  expect(computeTilesetTileSize(12, 'assets/3.6/Nevanda.png')).toBe(1);
  // Without a usable width the default tile size is returned.
  expect(
    [0, -5, Number.NaN].map((width) => computeTilesetTileSize(width, 'assets/slashem/Absurd.png')),
  ).toEqual([32, 32, 32]);
});
