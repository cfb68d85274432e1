/*
 * Feeds stored values to normalizeClientOptions and compares the record that comes back. The
 * tables cover how a single value is read: taken, rounded, clamped or replaced by a default. The
 * later tests cover what depends on the tileset in use, where the entry in a "ByTileset" map, the
 * plain value and the tileset's own default compete for one field. Registered uploads and the
 * active locale live outside the normaliser and outlast a call, so they are set before it and put
 * back after each test.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { setCurrentLocale } from '../i18n/locale';
import { type ClientOptions, clientOptionDefaults } from './client-options';
import { normalizeClientOptions } from './client-options-normaliser';
import { registerUserTilesets } from './tilesets';

/**
 * The default tileset. Records without a usable tilesetPath are resolved against it, so many
 * expected values below are its own.
 */
const NEVANDA = 'assets/3.6/Nevanda.png';
const DAWNHACK = 'assets/3.6/DawnHack.bmp';
const ABSURD = 'assets/slashem/Absurd.png';
const PIXELHACK = 'assets/5.0/PixelHack.png';

// Both are shared by the whole module graph: a locale or an upload left behind would change what
// the next test reads.
afterEach(() => {
  registerUserTilesets([]);
  setCurrentLocale('en');
});

test('anything but a record gives the defaults, with what the default tileset brings', () => {
  // Two fields differ from the plain defaults. The map is built from stored entries alone, so the
  // default entries do not appear in it, and the removal mode is resolved for the default tileset.
  const expected: ClientOptions = {
    ...clientOptionDefaults,
    darkCorridorWallTileOverrideTileIdByTileset: {},
    tilesetBackgroundRemovalMode: 'solid',
  };
  for (const input of [undefined, null, 'text', [], {}]) {
    const options = normalizeClientOptions(input);
    expect(options).toEqual(expected);
    // toEqual ignores the order of keys and those that are undefined; this line checks both.
    expect(Object.keys(options)).toEqual(Object.keys(clientOptionDefaults));
  }
});

test('a normalised record stays as it is, and neither input nor defaults are changed', () => {
  // Deep copies, since a change made in place would otherwise be compared with itself.
  const defaults = structuredClone(clientOptionDefaults);
  // The spread is shallow: the maps and binding pairs in this input are the very objects of the
  // defaults, so a normaliser that wrote to its input would change them too.
  const edited = normalizeClientOptions({ ...clientOptionDefaults, tilesetPath: DAWNHACK, gamma: 2 });
  const copy = structuredClone(edited);
  const again = normalizeClientOptions(edited);
  expect(again).toEqual(copy);

  // Writes into a nested map and a nested pair. Had the normaliser passed either on by reference,
  // the record it was given would change as well.
  again.darkCorridorWallTileOverrideTileIdByTileset[NEVANDA] = 1;
  again.controllerBindings.confirm[0] = null;
  expect(edited).toEqual(copy);
  expect(clientOptionDefaults).toEqual(defaults);
  expect(copy.darkCorridorWallTileOverrideTileId).toBe(872);
});

// A value of the wrong type is not converted: '90' gives the default 62 and 'false' gives true.
// Numbers are rounded and then held in range, so 44.6 becomes 45 and 200 becomes 110. The old
// single "blood" switch fills both newer ones, unless a newer one has a value of its own.
test.each<[Record<string, unknown>, Partial<ClientOptions>]>([
  [
    { minimap: false, soundEnabled: 'false' },
    { minimap: false, soundEnabled: true },
  ],
  [{ fpsFov: 44.6 }, { fpsFov: 45 }],
  [{ fpsFov: 77.5 }, { fpsFov: 78 }],
  [{ fpsFov: 200 }, { fpsFov: 110 }],
  [{ fpsFov: '90' }, { fpsFov: 62 }],
  [
    { gamma: Number.NaN, contrast: -9, brightness: 0.126 },
    { gamma: 1.5, contrast: -0.25, brightness: 0.13 },
  ],
  [
    { fpsLookSensitivityX: 0.1, fpsLookSensitivityY: 3 },
    { fpsLookSensitivityX: 0.4, fpsLookSensitivityY: 2.6 },
  ],
  [
    { minimapColorMode: 'classic', asciiColorMode: 'Terminal' },
    { minimapColorMode: 'vorlith', asciiColorMode: 'vorlith' },
  ],
  [
    { asciiColorMode: 'classic', bloodDetail: 'high' },
    { asciiColorMode: 'classic', bloodDetail: 'high' },
  ],
  [{ blood: false }, { bloodMist: false, bloodGround: false }],
  [
    { blood: false, bloodMist: true },
    { bloodMist: true, bloodGround: false },
  ],
  [{ blood: 0 }, { bloodMist: true, bloodGround: true }],
  [
    { bloodColorLightHex: ' AB00ff ', bloodColorDarkHex: '#12345' },
    { bloodColorLightHex: '#ab00ff', bloodColorDarkHex: '#b30000' },
  ],
  [
    { tilesetMode: 'terminal', fpsMode: true },
    { tilesetMode: 'terminal', fpsMode: false },
  ],
  [
    { tilesetMode: 'ascii', fpsMode: true },
    { tilesetMode: 'ascii', fpsMode: true },
  ],
  [{ tilesetMode: 'none' }, { tilesetMode: 'tiles' }],
  [{ tilesetPath: ` ${DAWNHACK} ` }, { tilesetPath: DAWNHACK }],
  [{ tilesetPath: 'vulture:any/root' }, { tilesetPath: 'vulture:any/root', tilesetBackgroundTileId: 0 }],
  [{ locale: 'pt_PT' }, { locale: 'pt-br' }],
])('%j is read as %j', (stored, expected) => {
  // Compares the named fields only, so a row says nothing about the other options.
  expect(normalizeClientOptions(stored)).toMatchObject(expected);
});

// The answer follows the locale set here, so it is looked up at each call and not kept from
// loading.
test('a language that nobody knows is the active one', () => {
  setCurrentLocale('ja');
  expect([undefined, 'xx', 7].map((locale) => normalizeClientOptions({ locale }).locale)).toEqual([
    'ja',
    'ja',
    'ja',
  ]);
});

// The same record is read twice. Before registration the path falls back to the default tileset,
// whose entry 8 applies, and the upload's entry is dropped. Saving that first result would lose
// the 7, hence registration has to come first.
test('settings of an upload count only once it is registered', () => {
  const stored = { tilesetPath: 'user:a', tilesetBackgroundTileIdByTileset: { ' user:a ': 7, [NEVANDA]: 8 } };
  expect(normalizeClientOptions(stored)).toMatchObject({
    tilesetPath: NEVANDA,
    tilesetBackgroundTileId: 8,
    tilesetBackgroundTileIdByTileset: { [NEVANDA]: 8 },
  });
  registerUserTilesets([{ id: 'a' }]);
  const options = normalizeClientOptions(stored);
  expect(options).toMatchObject({ tilesetPath: 'user:a', tilesetBackgroundTileId: 7 });
  // An exact match, so the key must have lost its blanks and may not appear in both spellings.
  expect(options.tilesetBackgroundTileIdByTileset).toEqual({ 'user:a': 7, [NEVANDA]: 8 });
});

describe('what is set for each tileset', () => {
  // Entries follow rules of their own. The switch goes by truthiness, so 'false' turns it on here
  // although the same text is refused as a plain value. An unreadable tile id such as '5' is
  // dropped, while an unreadable colour, percentage or mode becomes the default of its tileset:
  // 'Solid' gives 'tile' for one and 'none' for another.
  test.each<[map: keyof ClientOptions, stored: unknown, expected: unknown]>([
    [
      'darkCorridorWallTileOverrideEnabledByTileset',
      { [NEVANDA]: 'false', [DAWNHACK]: 0, [ABSURD]: null, unknown: true },
      { [NEVANDA]: true, [DAWNHACK]: false, [ABSURD]: false },
    ],
    ['fpsHeldWeaponSpriteFlipXByTileset', [true], {}],
    [
      'darkCorridorWallTileOverrideTileIdByTileset',
      { [NEVANDA]: 7.9, [DAWNHACK]: -3, [ABSURD]: '5' },
      { [NEVANDA]: 7, [DAWNHACK]: 0 },
    ],
    [
      'darkCorridorWallSolidColorHexByTileset',
      { [NEVANDA]: 'ABCDEF', [DAWNHACK]: 'blue' },
      { [NEVANDA]: '#abcdef', [DAWNHACK]: '#C7DAFF' },
    ],
    ['darkCorridorWallSolidColorHexFpsByTileset', { [DAWNHACK]: null }, { [DAWNHACK]: '#0e131f' }],
    [
      'darkCorridorWallSolidColorGridDarknessPercentByTileset',
      { [NEVANDA]: 150, [DAWNHACK]: '7', [ABSURD]: 12.5 },
      { [NEVANDA]: 100, [DAWNHACK]: 33, [ABSURD]: 13 },
    ],
    [
      'tilesetBackgroundRemovalModeByTileset',
      { [NEVANDA]: 'tile', [DAWNHACK]: 'Solid', [ABSURD]: 'solid' },
      { [NEVANDA]: 'tile', [DAWNHACK]: 'tile', [ABSURD]: 'none' },
    ],
    [
      'tilesetSolidChromaKeyColorHexByTileset',
      { [PIXELHACK]: 'red', [NEVANDA]: '#FFFFFF' },
      { [PIXELHACK]: '#83aba2', [NEVANDA]: '#ffffff' },
    ],
  ])('%s', (map, stored, expected) => {
    expect(normalizeClientOptions({ [map]: stored })[map]).toEqual(expected);
  });

  test('is in force while the tileset is in use', () => {
    // The entry false beats the plain true because only null and undefined are passed over; a test
    // for truthiness would bring the true back. The entry of the tileset not in use has no effect.
    const options = normalizeClientOptions({
      tilesetPath: DAWNHACK,
      fpsHeldWeaponSpriteFlipX: true,
      fpsHeldWeaponSpriteFlipXByTileset: { [DAWNHACK]: false },
      darkCorridorWallSolidColorHexByTileset: { [DAWNHACK]: '#010203' },
      tilesetBackgroundRemovalModeByTileset: { [DAWNHACK]: 'solid', [NEVANDA]: 'none' },
    });
    expect(options).toMatchObject({
      fpsHeldWeaponSpriteFlipX: false,
      darkCorridorWallSolidColorHex: '#010203',
      tilesetBackgroundRemovalMode: 'solid',
    });
  });
});

test('without a setting for the tileset, some values carry over from the last one and some do not', () => {
  // No maps are stored, so no entry exists. The first five options then take the tileset's default
  // even though 5 and '#010203' are readable. The last five keep the plain value once it is read:
  // 150 becomes 100.
  expect(
    normalizeClientOptions({
      darkCorridorWallTileOverrideTileId: 5,
      darkCorridorWallSolidColorHex: '#010203',
      tilesetBackgroundTileId: 5,
      tilesetBackgroundRemovalMode: 'none',
      tilesetSolidChromaKeyColorHex: '#010203',
      darkCorridorWallSolidColorOverrideEnabled: false,
      darkCorridorWallSolidColorHexFps: 'ABCDEF',
      darkCorridorWallSolidColorGridEnabled: false,
      darkCorridorWallSolidColorGridDarknessPercent: 150,
      fpsHeldWeaponSpriteFlipX: false,
    }),
  ).toMatchObject({
    darkCorridorWallTileOverrideTileId: 850,
    darkCorridorWallSolidColorHex: '#C7DAFF',
    tilesetBackgroundTileId: 1476,
    tilesetBackgroundRemovalMode: 'solid',
    tilesetSolidChromaKeyColorHex: '#466d6c',
    darkCorridorWallSolidColorOverrideEnabled: false,
    darkCorridorWallSolidColorHexFps: '#abcdef',
    darkCorridorWallSolidColorGridEnabled: false,
    darkCorridorWallSolidColorGridDarknessPercent: 100,
    fpsHeldWeaponSpriteFlipX: false,
  });
});

test('a dark wall drawn with a tile has no colour of its own', () => {
  // Both switches resolve to true, and the colour is switched off in a last step. That step
  // touches the plain field alone; the map entry stays true and counts again once the tile is
  // switched off.
  const options = normalizeClientOptions({
    darkCorridorWallTileOverrideEnabledByTileset: { [NEVANDA]: true },
    darkCorridorWallSolidColorOverrideEnabledByTileset: { [NEVANDA]: true },
  });
  expect(options.darkCorridorWallTileOverrideEnabled).toBe(true);
  expect(options.darkCorridorWallSolidColorOverrideEnabled).toBe(false);
});

test("PixelHack's background is its own affair, yet what was stored for it is kept", () => {
  // A fixed tileset takes its default before entries are looked at, so 5 yields to 2304. Spreading
  // the stored maps into the expectation shows that they survive unused.
  const stored = {
    tilesetBackgroundTileIdByTileset: { [PIXELHACK]: 5 },
    tilesetBackgroundRemovalModeByTileset: { [PIXELHACK]: 'solid' },
    tilesetSolidChromaKeyColorHexByTileset: { [PIXELHACK]: '#000000' },
  };
  expect(normalizeClientOptions({ ...stored, tilesetPath: PIXELHACK })).toMatchObject({
    ...stored,
    tilesetBackgroundTileId: 2304,
    tilesetBackgroundRemovalMode: 'tile',
    tilesetSolidChromaKeyColorHex: '#83aba2',
  });
});
