import {
  type ClientOptions,
  FPS_LOOK_SENSITIVITY_MAX,
  FPS_LOOK_SENSITIVITY_MIN,
  type TilesetMap,
} from '../../config/client-options';
import { normalizeHexColor } from '../../config/hex-color';
import { isPixelHackTileset } from '../../config/tileset-defaults';
import { appStore } from '../app-state';

// Edits of the options dialog's working copy. What is set for one tileset goes into that tileset's entry and,
// when the copy uses the tileset, into the plain field beside the map.

function changeDraft(change: (draft: ClientOptions) => Partial<ClientOptions>): void {
  appStore.setState(({ draftClientOptions }) => ({
    draftClientOptions: { ...draftClientOptions, ...change(draftClientOptions) },
  }));
}

export function setDraftClientOption<Key extends keyof ClientOptions>(
  key: Key,
  value: ClientOptions[Key],
): void {
  changeDraft(() => ({ [key]: value }));
}

export function setDraftFpsFov(degrees: number): void {
  setDraftClientOption('fpsFov', clamp(Math.round(degrees), 45, 110));
}

export function setDraftLookSensitivity(
  key: 'fpsLookSensitivityX' | 'fpsLookSensitivityY',
  value: number,
): void {
  const sensitivity = clamp(value, FPS_LOOK_SENSITIVITY_MIN, FPS_LOOK_SENSITIVITY_MAX);
  setDraftClientOption(key, Number(sensitivity.toFixed(2)));
}

/** The plain field that holds the value of the map "...ByTileset" for the tileset in use. */
type TilesetField = {
  [Field in keyof ClientOptions]: `${Field}ByTileset` extends keyof ClientOptions ? Field : never;
}[keyof ClientOptions];

function setForTileset<Field extends TilesetField>(
  draft: ClientOptions,
  field: Field,
  value: ClientOptions[Field],
  givenPath = '',
): Partial<ClientOptions> {
  const ownPath = draft.tilesetPath.trim();
  const path = givenPath.trim() || ownPath;
  if (!path) return {};
  const mapField = `${field}ByTileset` as const;
  const entries = draft[mapField] as TilesetMap<ClientOptions[Field]>;
  return {
    [mapField]: { ...entries, [path]: value },
    ...(path === ownPath && { [field]: value }),
  };
}

/** Of the atlas in use, which has no tiles while no game runs. */
export function setDraftDarkWallTileId(tileId: number): void {
  const { tileCount } = appStore.getState().activeTilesetAtlas.state;
  const value = clamp(Math.trunc(tileId), 0, tileCount > 0 ? tileCount - 1 : Number.MAX_SAFE_INTEGER);
  changeDraft((draft) => ({
    darkCorridorWallTileOverrideTileId: value,
    ...setForTileset(draft, 'darkCorridorWallTileOverrideTileId', value),
  }));
}

export function setDraftDarkWallSolidColor(color: string): void {
  changeDraft((draft) => setForTileset(draft, 'darkCorridorWallSolidColorHex', normalizeHexColor(color)));
}

export function setDraftDarkWallSolidColorFps(color: string): void {
  changeDraft((draft) => setForTileset(draft, 'darkCorridorWallSolidColorHexFps', normalizeHexColor(color)));
}

export function setDraftDarkWallGridEnabled(enabled: boolean): void {
  changeDraft((draft) => setForTileset(draft, 'darkCorridorWallSolidColorGridEnabled', enabled));
}

export function setDraftTilesetChromaKeyColor(color: string, path?: string): void {
  changeDraft((draft) => {
    // Its background has a colour of its own.
    if (isPixelHackTileset(path?.trim() || draft.tilesetPath)) return {};
    return setForTileset(draft, 'tilesetSolidChromaKeyColorHex', normalizeHexColor(color), path);
  });
}

export function setDraftWeaponSpriteFlip(enabled: boolean, path?: string): void {
  changeDraft((draft) => setForTileset(draft, 'fpsHeldWeaponSpriteFlipX', enabled, path));
}

function clamp(value: number, min: number, max: number): number {
  return Math.min(max, Math.max(min, value));
}
