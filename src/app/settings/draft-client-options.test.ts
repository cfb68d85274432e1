import { beforeEach, expect, test } from 'vitest';
import { PIXELHACK_TILESET_PATH } from '../../config/tileset-table';
import { appStore, createAppState } from '../app-state';
import {
  setDraftClientOption,
  setDraftDarkWallSolidColor,
  setDraftDarkWallTileId,
  setDraftLookSensitivity,
  setDraftTilesetChromaKeyColor,
} from './draft-client-options';

const draft = () => appStore.getState().draftClientOptions;

beforeEach(() => {
  appStore.setState(createAppState(), true);
  setDraftClientOption('tilesetPath', 'own.png');
});

test('a tileset keeps its own settings, and the one in use shows them', () => {
  const { appliedClientOptions } = appStore.getState();
  const colorBefore = draft().tilesetSolidChromaKeyColorHex;
  setDraftTilesetChromaKeyColor('#AABBCC', 'other.png');
  expect(draft().tilesetSolidChromaKeyColorHexByTileset).toMatchObject({ 'other.png': '#aabbcc' });
  expect(draft().tilesetSolidChromaKeyColorHex).toBe(colorBefore);
  setDraftTilesetChromaKeyColor('112233');
  expect(draft().tilesetSolidChromaKeyColorHexByTileset).toMatchObject({
    'own.png': '#112233',
    'other.png': '#aabbcc',
  });
  expect(draft().tilesetSolidChromaKeyColorHex).toBe('#112233');

  const unchanged = draft().tilesetSolidChromaKeyColorHexByTileset;
  setDraftTilesetChromaKeyColor('#ffffff', PIXELHACK_TILESET_PATH);
  expect(draft().tilesetSolidChromaKeyColorHexByTileset).toEqual(unchanged);
  setDraftClientOption('tilesetPath', ' ');
  setDraftDarkWallSolidColor('#ffffff');
  expect(draft().darkCorridorWallSolidColorHex).toBe(appliedClientOptions.darkCorridorWallSolidColorHex);
  expect(appStore.getState().appliedClientOptions, 'in force are still the old ones').toBe(
    appliedClientOptions,
  );
});

test('numbers stay within what the game can use', () => {
  setDraftDarkWallTileId(5000.7);
  expect(draft().darkCorridorWallTileOverrideTileId, 'no atlas says better').toBe(5000);
  appStore.setState(({ activeTilesetAtlas: { state, image } }) => ({
    activeTilesetAtlas: { state: { ...state, tileCount: 1000 }, image },
  }));
  setDraftDarkWallTileId(5000);
  expect(draft().darkCorridorWallTileOverrideTileIdByTileset['own.png']).toBe(999);
  setDraftLookSensitivity('fpsLookSensitivityX', 1.2345);
  expect(draft().fpsLookSensitivityX).toBe(1.23);
  setDraftLookSensitivity('fpsLookSensitivityX', 9);
  expect(draft().fpsLookSensitivityX).toBe(2.6);
});
