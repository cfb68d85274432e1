import { detectBrowserLocale, type LocaleCode } from '../i18n/locale';
import { type BloodDetail, detectDefaultBloodDetail } from './blood-detail';
import { type ControllerBindings, normalizeControllerBindings } from './controller-bindings';
import { COARSE_POINTER_QUERY, matchesMediaQuery, PORTRAIT_COARSE_POINTER_QUERY } from './device';
import {
  getTilesetDefaultBackgroundTileId,
  getTilesetDefaultChromaKeyColor,
  getTilesetDefaultWeaponSpriteFlipX,
} from './tileset-defaults';
import { type BackgroundRemovalMode, DEFAULT_TILESET_PATH } from './tileset-table';

/** The map drawn as pictures, as blocks with characters on them, or as a terminal. */
export type TilesetMode = 'tiles' | 'ascii' | 'terminal';

/** By tileset path: what the player set for that tileset. */
export type TilesetMap<Value> = Record<string, Value>;

/**
 * The player's settings. Only what comes out of the normaliser is handed round, so every field is there and
 * valid. Colours are "#rrggbb".
 *
 * Eleven settings exist for each tileset: the field named "...ByTileset" holds what the player chose for any
 * tileset, the field beside it the value in force for the tileset in use.
 */
export interface ClientOptions {
  locale: LocaleCode;

  /** First-person view and mouse look; never together with the terminal. */
  fpsMode: boolean;
  /** In degrees. */
  fpsFov: number;
  fpsLookSensitivityX: number;
  fpsLookSensitivityY: number;
  /** W, A, S and D walk in first person instead of being game commands. */
  fpsWasdKeyboardMovementEnabled: boolean;
  lightingEnabled: boolean;
  /** Lay objects and features flat under a creature instead of standing them up. */
  fpsFlattenEntityBillboards: boolean;
  showItemsUnderPlayerInOverheadTilesMode: boolean;

  controllerEnabled: boolean;
  /** Between two steps while the left stick is held in first person, in milliseconds. */
  controllerFpsMoveRepeatMs: number;
  controllerBindings: ControllerBindings;
  invertLookYAxis: boolean;
  /** Movement keys and swipes turn with the camera. */
  cameraRelativeMovement: boolean;
  snapCameraYawToNearest45: boolean;
  invertTouchPanningDirection: boolean;
  /** Touch controls on a desktop, in the layout of a phone held this way. */
  desktopTouchInterfaceMode: 'off' | 'portrait' | 'landscape';

  animatedMovement: boolean;
  disableAnimatedTransitions: boolean;
  /** Tile icons in panels lose their background as the map's tiles do. */
  uiTileBackgroundRemoval: boolean;
  minimap: boolean;
  minimapColorMode: 'vorlith' | 'terminal';
  minimapScale: number;
  reduceInventoryMotion: boolean;
  /** Inventory icons move, rows keep their height. */
  inventoryTileOnlyMotion: boolean;
  /** Counts only while reduceInventoryMotion is on. */
  inventoryFixedTileSize: 'none' | 'small' | 'medium' | 'large';

  damageNumbers: boolean;
  displayStatChangesAbovePlayer: boolean;
  displayXpGainsAbovePlayer: boolean;
  tileShakeOnHit: boolean;
  bloodMist: boolean;
  bloodGround: boolean;
  bloodStrength: number;
  bloodColorLightHex: string;
  bloodColorDarkHex: string;
  bloodMistColorHex: string;
  bloodDetail: BloodDetail;
  monsterShatter: boolean;
  monsterShatterBloodBorders: boolean;

  liveMessageLog: boolean;
  showPersistentMobileMessageLog: boolean;
  rumbleEnabled: boolean;
  /** The insets below, in pixels, replace those that the device reports. */
  manualMobileBottomSafeZoneEnabled: boolean;
  manualMobileBottomSafeZoneVerticalPx: number;
  manualMobileBottomSafeZoneHorizontalPx: number;
  manualMobileRightSafeZoneHorizontalPx: number;
  liveMessageDisplayTimeMs: number;
  liveMessageFadeOutTimeMs: number;
  showVersionNotificationsOnLaunch: boolean;
  uiFontScale: number;
  liveMessageLogFontScale: number;
  desktopMessageLogWindowScale: number;
  soundEnabled: boolean;

  /** Contact shadows between floor and walls. */
  blockAmbientOcclusion: boolean;
  /** Infer the unlit walls beside dark corridors, which the 3.6.7 and SLASH'EM builds do not draw. */
  darkCorridorWalls367: boolean;
  /** Draw the dark walls that the 5.0 build does send in the way set below. */
  overrideNh5DarkCorridorWallTiles: boolean;
  /** Draw dark walls with one tile of the atlas. */
  darkCorridorWallTileOverrideEnabled: boolean;
  darkCorridorWallTileOverrideEnabledByTileset: TilesetMap<boolean>;
  darkCorridorWallTileOverrideTileId: number;
  darkCorridorWallTileOverrideTileIdByTileset: TilesetMap<number>;
  /** Draw dark walls in one colour; gives way to the tile. */
  darkCorridorWallSolidColorOverrideEnabled: boolean;
  darkCorridorWallSolidColorOverrideEnabledByTileset: TilesetMap<boolean>;
  darkCorridorWallSolidColorHex: string;
  darkCorridorWallSolidColorHexByTileset: TilesetMap<string>;
  darkCorridorWallSolidColorHexFps: string;
  darkCorridorWallSolidColorHexFpsByTileset: TilesetMap<string>;
  darkCorridorWallSolidColorGridEnabled: boolean;
  darkCorridorWallSolidColorGridEnabledByTileset: TilesetMap<boolean>;
  darkCorridorWallSolidColorGridDarknessPercent: number;
  darkCorridorWallSolidColorGridDarknessPercentByTileset: TilesetMap<number>;

  /** The atlas tile whose pixels count as background in removal mode "tile". */
  tilesetBackgroundTileId: number;
  tilesetBackgroundTileIdByTileset: TilesetMap<number>;
  tilesetBackgroundRemovalMode: BackgroundRemovalMode;
  tilesetBackgroundRemovalModeByTileset: TilesetMap<BackgroundRemovalMode>;
  /** The colour that counts as background in removal mode "solid". */
  tilesetSolidChromaKeyColorHex: string;
  tilesetSolidChromaKeyColorHexByTileset: TilesetMap<string>;

  fpsHeldWeaponVisible: boolean;
  fpsHeldWeaponSpriteFlipX: boolean;
  fpsHeldWeaponSpriteFlipXByTileset: TilesetMap<boolean>;

  tilesetMode: TilesetMode;
  /** Colours of the character blocks: the client's own, or the game's on dark grey or on black. */
  asciiColorMode: 'vorlith' | 'classic' | 'terminal';
  tilesetPath: string;

  antialiasing: 'taa' | 'fxaa';
  /** Brightness and contrast are offsets: 0 leaves the picture as it is. */
  brightness: number;
  contrast: number;
  gamma: number;
}

export const FPS_LOOK_SENSITIVITY_MIN = 0.4;
export const FPS_LOOK_SENSITIVITY_MAX = 2.6;
export const DEFAULT_BLOOD_COLOR_LIGHT_HEX = '#c70700';
export const DEFAULT_BLOOD_COLOR_DARK_HEX = '#b30000';
export const DEFAULT_BLOOD_MIST_COLOR_HEX = '#ff3333';

const defaultLookSensitivity = matchesMediaQuery(COARSE_POINTER_QUERY) ? 1.5 : 1;

/** Fixed when the page loads: turning the device later does not change what "default" means. */
export const clientOptionDefaults: Readonly<ClientOptions> = {
  locale: detectBrowserLocale(),
  fpsMode: false,
  // A tall, narrow picture needs a wider angle to show both sides of a corridor.
  fpsFov: matchesMediaQuery(PORTRAIT_COARSE_POINTER_QUERY) ? 95 : 62,
  fpsLookSensitivityX: defaultLookSensitivity,
  fpsLookSensitivityY: defaultLookSensitivity,
  fpsWasdKeyboardMovementEnabled: true,
  lightingEnabled: true,
  fpsFlattenEntityBillboards: true,
  showItemsUnderPlayerInOverheadTilesMode: true,
  controllerEnabled: false,
  controllerFpsMoveRepeatMs: 190,
  controllerBindings: normalizeControllerBindings(null),
  invertLookYAxis: false,
  cameraRelativeMovement: true,
  snapCameraYawToNearest45: true,
  invertTouchPanningDirection: false,
  desktopTouchInterfaceMode: 'off',
  animatedMovement: true,
  disableAnimatedTransitions: false,
  uiTileBackgroundRemoval: true,
  minimap: true,
  minimapColorMode: 'vorlith',
  minimapScale: 1,
  reduceInventoryMotion: true,
  inventoryTileOnlyMotion: true,
  inventoryFixedTileSize: 'medium',
  damageNumbers: true,
  displayStatChangesAbovePlayer: true,
  displayXpGainsAbovePlayer: true,
  tileShakeOnHit: true,
  bloodMist: true,
  bloodGround: true,
  bloodStrength: 1.5,
  bloodColorLightHex: DEFAULT_BLOOD_COLOR_LIGHT_HEX,
  bloodColorDarkHex: DEFAULT_BLOOD_COLOR_DARK_HEX,
  bloodMistColorHex: DEFAULT_BLOOD_MIST_COLOR_HEX,
  bloodDetail: detectDefaultBloodDetail(),
  monsterShatter: true,
  monsterShatterBloodBorders: true,
  liveMessageLog: true,
  showPersistentMobileMessageLog: false,
  rumbleEnabled: true,
  manualMobileBottomSafeZoneEnabled: false,
  manualMobileBottomSafeZoneVerticalPx: 0,
  manualMobileBottomSafeZoneHorizontalPx: 0,
  manualMobileRightSafeZoneHorizontalPx: 0,
  liveMessageDisplayTimeMs: 3000,
  liveMessageFadeOutTimeMs: 520,
  showVersionNotificationsOnLaunch: true,
  uiFontScale: 1,
  liveMessageLogFontScale: 1,
  desktopMessageLogWindowScale: 1,
  soundEnabled: true,
  blockAmbientOcclusion: true,
  darkCorridorWalls367: true,
  overrideNh5DarkCorridorWallTiles: true,
  darkCorridorWallTileOverrideEnabled: false,
  darkCorridorWallTileOverrideEnabledByTileset: {},
  darkCorridorWallTileOverrideTileId: 850,
  darkCorridorWallTileOverrideTileIdByTileset: {
    'assets/3.6/DawnHack.bmp': 872,
    'assets/3.6/RZTiles.bmp': 869,
  },
  darkCorridorWallSolidColorOverrideEnabled: true,
  darkCorridorWallSolidColorOverrideEnabledByTileset: {},
  darkCorridorWallSolidColorHex: '#C7DAFF',
  darkCorridorWallSolidColorHexByTileset: {},
  darkCorridorWallSolidColorHexFps: '#0e131f',
  darkCorridorWallSolidColorHexFpsByTileset: {},
  darkCorridorWallSolidColorGridEnabled: true,
  darkCorridorWallSolidColorGridEnabledByTileset: {},
  darkCorridorWallSolidColorGridDarknessPercent: 33,
  darkCorridorWallSolidColorGridDarknessPercentByTileset: {},
  tilesetBackgroundTileId: getTilesetDefaultBackgroundTileId(DEFAULT_TILESET_PATH),
  tilesetBackgroundTileIdByTileset: {},
  tilesetBackgroundRemovalMode: 'tile',
  tilesetBackgroundRemovalModeByTileset: {},
  tilesetSolidChromaKeyColorHex: getTilesetDefaultChromaKeyColor(DEFAULT_TILESET_PATH),
  tilesetSolidChromaKeyColorHexByTileset: {},
  fpsHeldWeaponVisible: true,
  fpsHeldWeaponSpriteFlipX: getTilesetDefaultWeaponSpriteFlipX(DEFAULT_TILESET_PATH),
  fpsHeldWeaponSpriteFlipXByTileset: {},
  tilesetMode: 'tiles',
  asciiColorMode: 'vorlith',
  tilesetPath: DEFAULT_TILESET_PATH,
  antialiasing: 'taa',
  brightness: 0,
  contrast: 0,
  gamma: 1.5,
};

/** The terminal has no first-person view. */
export function resolveFpsModeForTilesetMode(fpsMode: boolean, tilesetMode: TilesetMode): boolean {
  return tilesetMode !== 'terminal' && fpsMode;
}
