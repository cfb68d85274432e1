/*
 * Tests the setters that change the draft of the client options, by calling them on the real app
 * store and reading the draft back. Many settings exist twice: as a plain field, which holds the
 * value for the selected tileset, and in a map by tileset path. The tests follow both, since a
 * setter must keep them in step. They also cover the limits of numbers, the fallback for unknown
 * choices and what a change of tileset or display mode brings with it.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import type { ClientOptions } from '../../config/client-options';
import { normalizeClientOptions } from '../../config/client-options-normaliser';
import { PIXELHACK_TILESET_PATH } from '../../config/tileset-table';
import { appStore, createAppState } from '../app-state';
import type { SelectOptionKey, SliderOptionKey } from './client-option-schema';
import {
  handleClientOptionSelectChange,
  selectOptionsDraftTileset,
  setDarkWallGridDarknessPercent,
  setDarkWallSolidColorOverrideEnabled,
  setDarkWallTileOverrideEnabled,
  setDraftClientOption,
  setDraftDarkWallSolidColor,
  setDraftDarkWallTileId,
  setDraftTilesetChromaKeyColor,
  setSliderClientOption,
  setTilesetBackgroundRemovalMode,
  setTilesetBackgroundTileId,
} from './draft-client-options';

/**
 * A function, because the draft has to be read afresh after each setter.
 */
const draft = () => appStore.getState().draftClientOptions;

beforeEach(() => {
  // Replaces the whole state, so no draft or atlas size from an earlier test remains.
  appStore.setState(createAppState(), true);
  // Setters called without a path act on the selected tileset, which is this one unless a test
  // chooses another.
  setDraftClientOption('tilesetPath', 'own.png');
});

test('a tileset keeps its own settings, and the one in use shows them', () => {
  const { appliedClientOptions } = appStore.getState();
  const colorBefore = draft().tilesetSolidChromaKeyColorHex;
  // A path other than the selected one changes only the map, and the plain field keeps its colour.
  // The colour is stored in lower case.
  setDraftTilesetChromaKeyColor('#AABBCC', 'other.png');
  expect(draft().tilesetSolidChromaKeyColorHexByTileset).toMatchObject({ 'other.png': '#aabbcc' });
  expect(draft().tilesetSolidChromaKeyColorHex).toBe(colorBefore);
  // Without a path both places change, and the missing "#" is added.
  setDraftTilesetChromaKeyColor('112233');
  expect(draft().tilesetSolidChromaKeyColorHexByTileset).toMatchObject({
    'own.png': '#112233',
    'other.png': '#aabbcc',
  });
  expect(draft().tilesetSolidChromaKeyColorHex).toBe('#112233');

  const unchanged = draft().tilesetSolidChromaKeyColorHexByTileset;
  // This tileset takes no colour of its own, so the map must stay as it was.
  setDraftTilesetChromaKeyColor('#ffffff', PIXELHACK_TILESET_PATH);
  expect(draft().tilesetSolidChromaKeyColorHexByTileset).toEqual(unchanged);
  // A blank path means that no tileset is selected, so the colour set next has nowhere to go and
  // the field keeps its earlier value.
  setDraftClientOption('tilesetPath', ' ');
  setDraftDarkWallSolidColor('#ffffff');
  expect(draft().darkCorridorWallSolidColorHex).toBe(appliedClientOptions.darkCorridorWallSolidColorHex);
  // Compared by identity: editing the draft must not even replace the applied options.
  expect(appStore.getState().appliedClientOptions, 'in force are still the old ones').toBe(
    appliedClientOptions,
  );
});

test('numbers stay within what the game can use', () => {
  setDraftDarkWallTileId(5000.7);
  expect(draft().darkCorridorWallTileOverrideTileId, 'no atlas says better').toBe(5000);
  // With 1000 tiles the ids run from 0 to 999, so 5000 ends at 999 below.
  appStore.setState(({ activeTilesetAtlas: { state, image } }) => ({
    activeTilesetAtlas: { state: { ...state, tileCount: 1000 }, image },
  }));
  setDraftDarkWallTileId(5000);
  expect(draft().darkCorridorWallTileOverrideTileIdByTileset['own.png']).toBe(999);
  setSliderClientOption('fpsLookSensitivityX', 1.2345);
  expect(draft().fpsLookSensitivityX).toBe(1.23);
  // Beyond the upper end of the slider's range, so the limit is stored.
  setSliderClientOption('fpsLookSensitivityX', 9);
  expect(draft().fpsLookSensitivityX).toBe(2.6);
});

// Shows the rounding of each slider, to whole numbers or to two decimals, and a value cut to its
// limit: 7000 becomes 6000. The halves 77.5 and 1.125 go up.
test.each<[SliderOptionKey, number, number]>([
  ['fpsFov', 44.6, 45],
  ['fpsFov', 77.5, 78],
  ['fpsFov', 110.4, 110],
  ['bloodStrength', 1.125, 1.13],
  ['brightness', -0.126, -0.13],
  ['liveMessageDisplayTimeMs', 7000, 6000],
  ['manualMobileRightSafeZoneHorizontalPx', 37.4, 37],
])('the slider of %s at %f sets %f', (key, value, expected) => {
  setSliderClientOption(key, value);
  expect(draft()[key]).toBe(expected);
});

// The state is reset before each row, so the result of a "stray" choice is a real fallback and not
// a leftover of the row above.
test.each<[SelectOptionKey, string, string]>([
  ['locale', 'ja', 'ja'],
  ['antialiasing', 'fxaa', 'fxaa'],
  ['antialiasing', 'stray', 'fxaa'],
  ['tilesetMode', 'stray', 'ascii'],
  ['inventoryFixedTileSize', 'large', 'large'],
  ['inventoryFixedTileSize', 'stray', 'medium'],
])('the choice of %s "%s" sets "%s"', (key, choice, expected) => {
  handleClientOptionSelectChange(key, choice);
  expect(draft()[key]).toBe(expected);
});

// Going to "ascii" keeps first person, going to "terminal" switches it off, and leaving the
// terminal again doesn't bring it back.
test('the terminal ends first person for good', () => {
  setDraftClientOption('fpsMode', true);
  handleClientOptionSelectChange('tilesetMode', 'ascii');
  expect(draft().fpsMode).toBe(true);
  handleClientOptionSelectChange('tilesetMode', 'terminal');
  expect(draft().fpsMode).toBe(false);
  handleClientOptionSelectChange('tilesetMode', 'tiles');
  expect(draft().fpsMode).toBe(false);
});

describe('what is set for each tileset', () => {
  const NEVANDA = 'assets/3.6/Nevanda.png';
  const DAWNHACK = 'assets/3.6/DawnHack.bmp';
  const ABSURD = 'assets/slashem/Absurd.png';

  function startWith(options: Partial<ClientOptions>): void {
    // Sets the draft as a whole, so the path from the general setup is gone. Without a tilesetPath
    // the normaliser selects Nevanda, on which the next test relies.
    appStore.setState({ draftClientOptions: normalizeClientOptions(options) });
  }

  test('dark walls are drawn with a tile or in a colour, never both', () => {
    startWith({ darkCorridorWallSolidColorOverrideEnabledByTileset: { [NEVANDA]: true, [DAWNHACK]: true } });
    // Turning on the tile must turn off the colour for the selected tileset only: the entry of
    // DawnHack stays true.
    setDarkWallTileOverrideEnabled(true);
    expect(draft()).toMatchObject({
      darkCorridorWallTileOverrideEnabled: true,
      darkCorridorWallSolidColorOverrideEnabled: false,
      darkCorridorWallTileOverrideEnabledByTileset: { [NEVANDA]: true },
      darkCorridorWallSolidColorOverrideEnabledByTileset: { [NEVANDA]: false, [DAWNHACK]: true },
    });
    setDarkWallSolidColorOverrideEnabled(true);
    expect(draft()).toMatchObject({
      darkCorridorWallTileOverrideEnabled: false,
      darkCorridorWallSolidColorOverrideEnabled: true,
      darkCorridorWallTileOverrideEnabledByTileset: { [NEVANDA]: false },
    });
    // Switching the colour off leaves both off; the tile that it displaced doesn't return.
    setDarkWallSolidColorOverrideEnabled(false);
    expect(draft().darkCorridorWallTileOverrideEnabled).toBe(false);
  });

  test('comes into force with the tileset; without an entry only what is no matter of the art stays', () => {
    // DawnHack is in use with its own grid, colour and weapon flip, while Nevanda has an entry for
    // its background tile alone.
    startWith({
      tilesetPath: DAWNHACK,
      darkCorridorWallSolidColorGridEnabledByTileset: { [DAWNHACK]: false },
      darkCorridorWallSolidColorHexFpsByTileset: { [DAWNHACK]: '#111111' },
      fpsHeldWeaponSpriteFlipXByTileset: { [DAWNHACK]: false },
      tilesetBackgroundTileIdByTileset: { [NEVANDA]: 7 },
    });
    // The spaces around the path must be trimmed, or the lookup by path would miss the entry.
    handleClientOptionSelectChange('tilesetPath', ` ${NEVANDA} `);
    // Tile 7 comes from Nevanda's entry. The colour and the flip depend on the art and return to
    // their defaults, whereas the grid stays off as it was under DawnHack.
    expect(draft()).toMatchObject({
      tilesetPath: NEVANDA,
      tilesetBackgroundTileId: 7,
      darkCorridorWallSolidColorGridEnabled: false,
      darkCorridorWallSolidColorHexFps: '#0e131f',
      fpsHeldWeaponSpriteFlipX: true,
    });
    // The entries of DawnHack outlast the switch and apply again.
    selectOptionsDraftTileset(DAWNHACK);
    expect(draft()).toMatchObject({
      darkCorridorWallSolidColorHexFps: '#111111',
      fpsHeldWeaponSpriteFlipX: false,
    });
  });

  test('fits the tileset', () => {
    startWith({});
    // The last argument is the number of tiles: 700 of 600 becomes 599, the last id, and -5
    // becomes 0. The third tileset gets no entry at all.
    setTilesetBackgroundTileId(700, DAWNHACK, 600);
    setTilesetBackgroundTileId(-5, NEVANDA, 600);
    setTilesetBackgroundTileId(5, PIXELHACK_TILESET_PATH, 600);
    expect(draft().tilesetBackgroundTileIdByTileset).toEqual({ [DAWNHACK]: 599, [NEVANDA]: 0 });
    for (const path of [DAWNHACK, PIXELHACK_TILESET_PATH, ABSURD]) {
      setTilesetBackgroundRemovalMode('solid', path);
    }
    // Only DawnHack accepts this mode; for the other two the call leaves no entry.
    expect(draft().tilesetBackgroundRemovalModeByTileset).toEqual({ [DAWNHACK]: 'solid' });
    // 62.5 is rounded up, 150 is cut to 100, and what is no number gives 33. Zero is a valid
    // darkness and must not be taken for a missing value.
    const darkness = [62.5, 0, 150, Number.NaN].map((percent) => {
      setDarkWallGridDarknessPercent(percent);
      return draft().darkCorridorWallSolidColorGridDarknessPercent;
    });
    expect(darkness).toEqual([63, 0, 100, 33]);
  });
});
