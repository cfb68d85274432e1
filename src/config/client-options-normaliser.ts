import { getCurrentLocale, resolveLocaleCode } from '../i18n/locale';
import { isPlainObject } from '../i18n/merge-locale-overlay';
import {
  type ClientOptions,
  clientOptionDefaults,
  FPS_LOOK_SENSITIVITY_MAX,
  FPS_LOOK_SENSITIVITY_MIN,
  resolveFpsModeForTilesetMode,
} from './client-options';
import { normalizeControllerBindings } from './controller-bindings';
import { normalizeHexColor } from './hex-color';
import {
  getTilesetDefaultBackgroundRemovalMode,
  getTilesetDefaultBackgroundTileId,
  getTilesetDefaultChromaKeyColor,
  getTilesetDefaultWeaponSpriteFlipX,
  isPixelHackTileset,
} from './tileset-defaults';
import {
  clampPercent,
  normalizeTilesetBackgroundRemovalModeMap,
  normalizeTilesetBackgroundTileIdMap,
  normalizeTilesetBooleanMap,
  normalizeTilesetChromaKeyColorMap,
  normalizeTilesetGridDarknessMap,
  normalizeTilesetSolidColorFpsMap,
  normalizeTilesetSolidColorMap,
  normalizeTilesetTileIdMap,
  normalizeTilesetWeaponSpriteFlipMap,
} from './tileset-maps';
import { isKnownTilesetPath } from './tilesets';

type StoredOptions = Readonly<Record<string, unknown>>;

type BooleanField = {
  [Field in keyof ClientOptions]: ClientOptions[Field] extends boolean ? Field : never;
}[keyof ClientOptions];

const BOOLEAN_FIELDS = (Object.keys(clientOptionDefaults) as (keyof ClientOptions)[]).filter(
  (field): field is BooleanField => typeof clientOptionDefaults[field] === 'boolean',
);

/** Lowest value, highest value, decimals kept. */
const NUMBER_RANGES = {
  fpsFov: [45, 110, 0],
  fpsLookSensitivityX: [FPS_LOOK_SENSITIVITY_MIN, FPS_LOOK_SENSITIVITY_MAX, 2],
  fpsLookSensitivityY: [FPS_LOOK_SENSITIVITY_MIN, FPS_LOOK_SENSITIVITY_MAX, 2],
  controllerFpsMoveRepeatMs: [80, 900, 0],
  minimapScale: [0.6, 2.2, 2],
  bloodStrength: [1, 2.5, 2],
  manualMobileBottomSafeZoneVerticalPx: [0, 100, 0],
  manualMobileBottomSafeZoneHorizontalPx: [0, 100, 0],
  manualMobileRightSafeZoneHorizontalPx: [0, 100, 0],
  liveMessageDisplayTimeMs: [250, 6000, 0],
  liveMessageFadeOutTimeMs: [120, 4000, 0],
  uiFontScale: [0.7, 1.8, 2],
  liveMessageLogFontScale: [0.7, 2.2, 2],
  desktopMessageLogWindowScale: [0.33, 1.5, 2],
  brightness: [-0.25, 0.25, 2],
  contrast: [-0.25, 0.25, 2],
  gamma: [0.5, 2.5, 2],
} as const satisfies Partial<Record<keyof ClientOptions, readonly [number, number, 0 | 2]>>;

type ChoiceField =
  | 'desktopTouchInterfaceMode'
  | 'minimapColorMode'
  | 'inventoryFixedTileSize'
  | 'bloodDetail'
  | 'tilesetMode'
  | 'asciiColorMode'
  | 'antialiasing';

const CHOICES: { readonly [Field in ChoiceField]: readonly ClientOptions[Field][] } = {
  desktopTouchInterfaceMode: ['off', 'portrait', 'landscape'],
  minimapColorMode: ['vorlith', 'terminal'],
  inventoryFixedTileSize: ['none', 'small', 'medium', 'large'],
  bloodDetail: ['veryLow', 'low', 'medium', 'high'],
  tilesetMode: ['tiles', 'ascii', 'terminal'],
  asciiColorMode: ['vorlith', 'classic', 'terminal'],
  antialiasing: ['taa', 'fxaa'],
};

/**
 * Makes any value a complete and valid record: a stored one of an older version, an edited one, or none.
 * Uploaded tilesets must be registered before; settings of tilesets that nobody knows are dropped.
 */
export function normalizeClientOptions(input?: unknown): ClientOptions {
  const stored: StoredOptions = isPlainObject(input) ? input : {};
  const options: ClientOptions = { ...clientOptionDefaults };

  for (const field of BOOLEAN_FIELDS) {
    options[field] = readBoolean(stored[field], clientOptionDefaults[field]);
  }
  for (const field of Object.keys(NUMBER_RANGES) as (keyof typeof NUMBER_RANGES)[]) {
    options[field] = readNumber(stored[field], clientOptionDefaults[field], NUMBER_RANGES[field]);
  }
  for (const field of Object.keys(CHOICES) as ChoiceField[]) {
    applyChoice(options, stored, field);
  }

  options.locale = resolveLocaleCode(stored.locale) ?? getCurrentLocale();
  options.controllerBindings = normalizeControllerBindings(stored.controllerBindings);
  applyBlood(options, stored);
  applyTileset(options, stored);
  applyDarkWalls(options, stored);
  applyTileBackground(options, stored);
  applyWeaponFlip(options, stored);
  return options;
}

function readBoolean(value: unknown, fallback: boolean): boolean {
  return typeof value === 'boolean' ? value : fallback;
}

function readNumber(
  value: unknown,
  fallback: number,
  [min, max, decimals]: readonly [number, number, 0 | 2],
): number {
  const number = typeof value === 'number' && Number.isFinite(value) ? value : fallback;
  const clamped = Math.min(max, Math.max(min, number));
  return Number(clamped.toFixed(decimals));
}

function applyChoice<Field extends ChoiceField>(
  options: ClientOptions,
  stored: StoredOptions,
  field: Field,
): void {
  options[field] = CHOICES[field].find((choice) => choice === stored[field]) ?? clientOptionDefaults[field];
}

function applyBlood(options: ClientOptions, stored: StoredOptions): void {
  const defaults = clientOptionDefaults;
  // Older records had one switch for both.
  options.bloodMist = readBoolean(stored.bloodMist, readBoolean(stored.blood, defaults.bloodMist));
  options.bloodGround = readBoolean(stored.bloodGround, readBoolean(stored.blood, defaults.bloodGround));
  options.bloodColorLightHex = normalizeHexColor(stored.bloodColorLightHex, defaults.bloodColorLightHex);
  options.bloodColorDarkHex = normalizeHexColor(stored.bloodColorDarkHex, defaults.bloodColorDarkHex);
  options.bloodMistColorHex = normalizeHexColor(stored.bloodMistColorHex, defaults.bloodMistColorHex);
}

function applyTileset(options: ClientOptions, stored: StoredOptions): void {
  const path = typeof stored.tilesetPath === 'string' ? stored.tilesetPath.trim() : '';
  options.tilesetPath = isKnownTilesetPath(path) ? path : clientOptionDefaults.tilesetPath;
  options.fpsMode = resolveFpsModeForTilesetMode(options.fpsMode, options.tilesetMode);
}

function applyDarkWalls(options: ClientOptions, stored: StoredOptions): void {
  const path = options.tilesetPath;
  const defaults = clientOptionDefaults;

  const tileEnabled = normalizeTilesetBooleanMap(stored.darkCorridorWallTileOverrideEnabledByTileset);
  options.darkCorridorWallTileOverrideEnabledByTileset = tileEnabled;
  options.darkCorridorWallTileOverrideEnabled =
    tileEnabled[path] ?? options.darkCorridorWallTileOverrideEnabled;

  // The tile's number and the overhead colour are not carried over from another tileset.
  const tileIds = normalizeTilesetTileIdMap(stored.darkCorridorWallTileOverrideTileIdByTileset);
  options.darkCorridorWallTileOverrideTileIdByTileset = tileIds;
  options.darkCorridorWallTileOverrideTileId = tileIds[path] ?? defaults.darkCorridorWallTileOverrideTileId;

  const colors = normalizeTilesetSolidColorMap(stored.darkCorridorWallSolidColorHexByTileset);
  options.darkCorridorWallSolidColorHexByTileset = colors;
  options.darkCorridorWallSolidColorHex = colors[path] ?? defaults.darkCorridorWallSolidColorHex;

  const fpsColors = normalizeTilesetSolidColorFpsMap(stored.darkCorridorWallSolidColorHexFpsByTileset);
  options.darkCorridorWallSolidColorHexFpsByTileset = fpsColors;
  options.darkCorridorWallSolidColorHexFps =
    fpsColors[path] ??
    normalizeHexColor(stored.darkCorridorWallSolidColorHexFps, defaults.darkCorridorWallSolidColorHexFps);

  const colorEnabled = normalizeTilesetBooleanMap(stored.darkCorridorWallSolidColorOverrideEnabledByTileset);
  options.darkCorridorWallSolidColorOverrideEnabledByTileset = colorEnabled;
  options.darkCorridorWallSolidColorOverrideEnabled =
    !options.darkCorridorWallTileOverrideEnabled &&
    (colorEnabled[path] ?? options.darkCorridorWallSolidColorOverrideEnabled);

  const gridEnabled = normalizeTilesetBooleanMap(stored.darkCorridorWallSolidColorGridEnabledByTileset);
  options.darkCorridorWallSolidColorGridEnabledByTileset = gridEnabled;
  options.darkCorridorWallSolidColorGridEnabled =
    gridEnabled[path] ?? options.darkCorridorWallSolidColorGridEnabled;

  const darkness = normalizeTilesetGridDarknessMap(
    stored.darkCorridorWallSolidColorGridDarknessPercentByTileset,
  );
  options.darkCorridorWallSolidColorGridDarknessPercentByTileset = darkness;
  options.darkCorridorWallSolidColorGridDarknessPercent =
    darkness[path] ??
    clampPercent(
      stored.darkCorridorWallSolidColorGridDarknessPercent,
      defaults.darkCorridorWallSolidColorGridDarknessPercent,
    );
}

function applyTileBackground(options: ClientOptions, stored: StoredOptions): void {
  const path = options.tilesetPath;
  const tileIds = normalizeTilesetBackgroundTileIdMap(stored.tilesetBackgroundTileIdByTileset);
  const modes = normalizeTilesetBackgroundRemovalModeMap(stored.tilesetBackgroundRemovalModeByTileset);
  const colors = normalizeTilesetChromaKeyColorMap(stored.tilesetSolidChromaKeyColorHexByTileset);
  options.tilesetBackgroundTileIdByTileset = tileIds;
  options.tilesetBackgroundRemovalModeByTileset = modes;
  options.tilesetSolidChromaKeyColorHexByTileset = colors;

  const isFixed = isPixelHackTileset(path);
  options.tilesetBackgroundTileId =
    (isFixed ? undefined : tileIds[path]) ?? getTilesetDefaultBackgroundTileId(path);
  options.tilesetBackgroundRemovalMode =
    (isFixed ? undefined : modes[path]) ?? getTilesetDefaultBackgroundRemovalMode(path);
  options.tilesetSolidChromaKeyColorHex =
    (isFixed ? undefined : colors[path]) ?? getTilesetDefaultChromaKeyColor(path);
}

function applyWeaponFlip(options: ClientOptions, stored: StoredOptions): void {
  const path = options.tilesetPath;
  const flips = normalizeTilesetWeaponSpriteFlipMap(stored.fpsHeldWeaponSpriteFlipXByTileset);
  options.fpsHeldWeaponSpriteFlipXByTileset = flips;
  options.fpsHeldWeaponSpriteFlipX =
    flips[path] ?? readBoolean(stored.fpsHeldWeaponSpriteFlipX, getTilesetDefaultWeaponSpriteFlipX(path));
}
