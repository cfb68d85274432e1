import {
  detectBrowserLocale,
  getCurrentLocale,
  type LocaleCode,
  resolveLocaleCode,
  SUPPORTED_LOCALES,
} from '../i18n/locale';
import { BLOOD_DETAILS, detectDefaultBloodDetail } from './blood-detail';
import {
  choiceReader,
  color,
  group,
  numberReader,
  perTileset,
  readBoolean,
  section,
  select,
  slider,
  toggle,
  unlisted,
} from './client-option-rows';
import type { ClientOptions } from './client-options';
import { normalizeControllerBindings } from './controller-bindings';
import { COARSE_POINTER_QUERY, matchesMediaQuery, PORTRAIT_COARSE_POINTER_QUERY } from './device';
import { readHexColor } from './hex-color';
import {
  getTilesetDefaultBackgroundRemovalMode,
  getTilesetDefaultBackgroundTileId,
  getTilesetDefaultChromaKeyColor,
  getTilesetDefaultWeaponSpriteFlipX,
  isPixelHackTileset,
  isTilesetBackgroundRemovalDisabled,
} from './tileset-defaults';
import { type BackgroundRemovalMode, DEFAULT_TILESET_PATH } from './tileset-table';
import { isKnownTilesetPath, isVultureTilesActive } from './tilesets';

// Fixed when the page loads: turning the device later does not change what "default" means.
const lookSensitivity = matchesMediaQuery(COARSE_POINTER_QUERY) ? 1.5 : 1;
// A tall, narrow picture needs a wider angle to show both sides of a corridor.
const fieldOfView = matchesMediaQuery(PORTRAIT_COARSE_POINTER_QUERY) ? 95 : 62;

const readRemovalMode = choiceReader<BackgroundRemovalMode>(['none', 'solid', 'tile']);

// When an option cannot be changed. The type is written out, since that of the options follows from the table.
type Condition = (options: ClientOptions) => boolean;

const outsideFirstPerson: Condition = (options) => !options.fpsMode;
const withoutStickInFirstPerson: Condition = (options) => !options.fpsMode || !options.controllerEnabled;
const inTerminal: Condition = (options) => options.tilesetMode === 'terminal';
const withoutTiles: Condition = (options) => options.tilesetMode !== 'tiles';
const withStillInventory: Condition = (options) => inTerminal(options) || options.reduceInventoryMotion;
const withMovingInventory: Condition = (options) => inTerminal(options) || !options.reduceInventoryMotion;
const withReportedSafeZone: Condition = (options) => !options.manualMobileBottomSafeZoneEnabled;
const withoutBloodOnGround: Condition = (options) => inTerminal(options) || !options.bloodGround;
const withoutBloodMist: Condition = (options) => !options.bloodMist;
const withoutBlood: Condition = (options) => withoutBloodMist(options) && withoutBloodOnGround(options);
const withFixedDarkWalls: Condition = (options) => inTerminal(options) || isVultureTilesActive(options);
const withoutDarkWalls: Condition = (options) =>
  withFixedDarkWalls(options) || (!options.darkCorridorWalls367 && !options.overrideNh5DarkCorridorWallTiles);

/**
 * Every option of the client, one row each: its type, its default, the check of stored records and its row in
 * the options dialog follow from here. The dialog shows the rows in this order, except the unlisted ones; their
 * texts stand in the catalogue under the same names.
 */
export const CLIENT_OPTION_TABLE = {
  'group-controls': group('groupControls'),

  'section-controls-controller': section('sectionControlsController'),
  controllerEnabled: toggle(false),
  controllerBindings: unlisted(normalizeControllerBindings(null), normalizeControllerBindings),

  'section-controls-look': section('sectionControlsLook'),
  invertLookYAxis: toggle(false, { inactive: outsideFirstPerson }),
  invertTouchPanningDirection: toggle(false),
  fpsLookSensitivityX: slider(lookSensitivity, [0.4, 2.6], 0.01, 'x', { inactive: outsideFirstPerson }),
  fpsLookSensitivityY: slider(lookSensitivity, [0.4, 2.6], 0.01, 'x', { inactive: outsideFirstPerson }),
  snapCameraYawToNearest45: toggle(true, { inactive: inTerminal }),

  'section-controls-movement': section('sectionControlsMovement'),
  /** Movement keys and swipes turn with the camera. */
  cameraRelativeMovement: toggle(true, { inactive: inTerminal }),
  /** W, A, S and D walk in first person instead of being game commands. */
  fpsWasdKeyboardMovementEnabled: toggle(true, { inactive: outsideFirstPerson }),
  /** Between two steps while the left stick is held in first person. */
  controllerFpsMoveRepeatMs: slider(190, [80, 900], 10, 'ms', { inactive: withoutStickInFirstPerson }),

  'group-interface': group('groupInterface'),

  locale: select(detectBrowserLocale(), SUPPORTED_LOCALES, { read: readLocale }),

  'section-display-camera': section('sectionDisplayCamera'),
  /** First-person view and mouse look; never together with the terminal. */
  fpsMode: toggle(false, { inactive: inTerminal }),
  /** From above, features lie flat under a creature; in first person, sprites face the eye and don't keep upright. */
  fpsFlattenEntityBillboards: toggle(true, { inactive: inTerminal }),
  fpsHeldWeaponVisible: toggle(true, { inactive: inTerminal }),
  showItemsUnderPlayerInOverheadTilesMode: toggle(true, { inactive: inTerminal }),
  fpsFov: slider(fieldOfView, [45, 110], 1, '°', { inactive: outsideFirstPerson }),

  'section-display-graphics': section('sectionDisplayGraphics'),
  /** The map drawn as blocks with characters on them, as pictures, or as a terminal. */
  tilesetMode: select('tiles', ['ascii', 'tiles', 'terminal'], { strayChoice: 'ascii' }),
  /** Colours of the character blocks: the client's own, or the game's on dark grey or on black. */
  asciiColorMode: select('vorlith', ['vorlith', 'classic', 'terminal'], { inactive: inTerminal }),
  /** The dialog offers those that the build can draw. */
  tilesetPath: select<string>(DEFAULT_TILESET_PATH, [], { read: readTilesetPath, inactive: withoutTiles }),
  antialiasing: select('taa', ['taa', 'fxaa'], { strayChoice: 'fxaa', inactive: inTerminal }),
  lightingEnabled: toggle(true, { inactive: inTerminal }),
  /** Contact shadows between floor and walls. */
  blockAmbientOcclusion: toggle(true, { inactive: inTerminal }),
  /** An offset, as is the contrast: 0 leaves the picture as it is. */
  brightness: slider(0, [-0.25, 0.25], 0.01, '%', { inactive: inTerminal }),
  contrast: slider(0, [-0.25, 0.25], 0.01, '%', { inactive: inTerminal }),
  gamma: slider(1.5, [0.5, 2.5], 0.01, 'x', { inactive: inTerminal }),

  'section-display-interface': section('sectionDisplayInterface'),
  uiFontScale: slider(1, [0.7, 1.8], 0.01, '%'),
  animatedMovement: toggle(true, { inactive: inTerminal }),
  disableAnimatedTransitions: toggle(false),
  /** Tile icons in panels lose their background as the map's tiles do. */
  uiTileBackgroundRemoval: toggle(true, { inactive: inTerminal }),
  /** Touch controls on a desktop, in the layout of a phone held this way. */
  desktopTouchInterfaceMode: select('off', ['off', 'portrait', 'landscape']),

  'section-display-messages': section('sectionDisplayMessages'),
  desktopMessageLogWindowScale: slider(1, [0.33, 1.5], 0.01, '%', { inactive: inTerminal }),
  liveMessageLog: toggle(true),
  liveMessageDisplayTimeMs: slider(3000, [250, 6000], 50, 'ms'),
  liveMessageFadeOutTimeMs: slider(520, [120, 4000], 20, 'ms'),
  liveMessageLogFontScale: slider(1, [0.7, 2.2], 0.01, '%'),

  'section-display-minimap': section('sectionDisplayMinimap'),
  minimap: toggle(true),
  minimapColorMode: select('vorlith', ['vorlith', 'terminal']),
  minimapScale: slider(1, [0.6, 2.2], 0.01, '%'),

  'section-display-inventory': section('sectionDisplayInventory'),
  reduceInventoryMotion: toggle(true, { inactive: inTerminal }),
  /** Inventory icons move, rows keep their height. */
  inventoryTileOnlyMotion: toggle(true, { inactive: withStillInventory }),
  /** Counts only while reduceInventoryMotion is on. */
  inventoryFixedTileSize: select('medium', ['none', 'small', 'medium', 'large'], {
    inactive: withMovingInventory,
  }),

  'group-mobile': group('groupMobileControls'),

  'section-mobile-messages': section('sectionDisplayMessages'),
  showPersistentMobileMessageLog: toggle(false),
  rumbleEnabled: toggle(true),

  'section-mobile-safe-zone': section('sectionMobileSafeZone'),
  /** The insets below replace those that the device reports. */
  manualMobileBottomSafeZoneEnabled: toggle(false),
  manualMobileBottomSafeZoneVerticalPx: slider(0, [0, 100], 1, 'px', { inactive: withReportedSafeZone }),
  manualMobileBottomSafeZoneHorizontalPx: slider(0, [0, 100], 1, 'px', { inactive: withReportedSafeZone }),
  manualMobileRightSafeZoneHorizontalPx: slider(0, [0, 100], 1, 'px', { inactive: withReportedSafeZone }),

  'group-sound': group('groupSound'),

  soundEnabled: toggle(true),

  'group-combat': group('groupCombat'),

  damageNumbers: toggle(true),
  displayStatChangesAbovePlayer: toggle(true),
  displayXpGainsAbovePlayer: toggle(true),
  tileShakeOnHit: toggle(true),

  sectionCombatBlood: section('sectionCombatBlood'),
  bloodMist: toggle(true, { formerKey: 'blood' }),
  bloodGround: toggle(true, { formerKey: 'blood', inactive: inTerminal }),
  bloodStrength: slider(1.5, [1, 2.5], 0.05, 'x', { inactive: withoutBlood }),
  bloodDetail: select(detectDefaultBloodDetail(), BLOOD_DETAILS, {
    strayChoice: 'medium',
    inactive: withoutBloodOnGround,
  }),
  bloodColorLightHex: color('#c70700', { inactive: withoutBloodOnGround }),
  bloodColorDarkHex: color('#b30000', { inactive: withoutBloodOnGround }),
  bloodMistColorHex: color('#ff3333', { inactive: withoutBloodMist }),
  monsterShatter: toggle(true, { inactive: inTerminal }),
  monsterShatterBloodBorders: toggle(true, { inactive: inTerminal }),

  'group-compatibility': group('groupCompatibility'),

  /** Infer the unlit walls beside dark corridors, which the 3.6.7 and SLASH'EM builds do not draw. */
  darkCorridorWalls367: toggle(true, { inactive: withFixedDarkWalls }),
  /** Draw the dark walls that the 5.0 build does send in the way set below. */
  overrideNh5DarkCorridorWallTiles: toggle(true, { inactive: withFixedDarkWalls }),
  /** Draw dark walls with one tile of the atlas. */
  darkCorridorWallTileOverrideEnabled: perTileset(toggle(false, { inactive: withoutDarkWalls }), {
    readEntry: Boolean,
    withoutEntry: 'unchanged',
  }),
  darkCorridorWallTileOverrideTileId: perTileset(unlisted(850, readTileId), {
    readEntry: readTileId,
    defaultEntries: { 'assets/3.6/DawnHack.bmp': 872, 'assets/3.6/RZTiles.bmp': 869 },
  }),
  /** Draw dark walls in one colour; gives way to the tile. */
  darkCorridorWallSolidColorOverrideEnabled: perTileset(toggle(true, { inactive: withoutDarkWalls }), {
    readEntry: Boolean,
    withoutEntry: 'unchanged',
  }),
  darkCorridorWallSolidColorHex: perTileset(unlisted('#C7DAFF', readHexColor)),
  darkCorridorWallSolidColorHexFps: perTileset(unlisted('#0e131f', readHexColor), { withoutEntry: 'stored' }),
  darkCorridorWallSolidColorGridEnabled: perTileset(unlisted(true, readBoolean), {
    readEntry: Boolean,
    withoutEntry: 'unchanged',
  }),
  darkCorridorWallSolidColorGridDarknessPercent: perTileset(unlisted(33, numberReader(0, 100, 0)), {
    withoutEntry: 'unchanged',
  }),

  // Set in the tileset manager

  /** The atlas tile whose pixels count as background in removal mode "tile". */
  tilesetBackgroundTileId: perTileset(
    unlisted(getTilesetDefaultBackgroundTileId(DEFAULT_TILESET_PATH), readTileId),
    { getDefault: getTilesetDefaultBackgroundTileId, readEntry: readTileId, isFixed: isPixelHackTileset },
  ),
  tilesetBackgroundRemovalMode: perTileset(unlisted('tile', readRemovalMode), {
    getDefault: getTilesetDefaultBackgroundRemovalMode,
    readEntry: readRemovalModeEntry,
    isFixed: hasFixedRemovalMode,
  }),
  /** The colour that counts as background in removal mode "solid". */
  tilesetSolidChromaKeyColorHex: perTileset(
    unlisted(getTilesetDefaultChromaKeyColor(DEFAULT_TILESET_PATH), readHexColor),
    { getDefault: getTilesetDefaultChromaKeyColor, isFixed: isPixelHackTileset },
  ),
  fpsHeldWeaponSpriteFlipX: perTileset(
    unlisted(getTilesetDefaultWeaponSpriteFlipX(DEFAULT_TILESET_PATH), readBoolean),
    { getDefault: getTilesetDefaultWeaponSpriteFlipX, readEntry: Boolean, withoutEntry: 'stored' },
  ),

  // Set on the dialog's page of updates

  showVersionNotificationsOnLaunch: unlisted(true, readBoolean),
};

// How values are read

function readLocale(tag: unknown): LocaleCode {
  return resolveLocaleCode(tag) ?? getCurrentLocale();
}

function readTilesetPath(value: unknown): string | undefined {
  const path = typeof value === 'string' ? value.trim() : '';
  return isKnownTilesetPath(path) ? path : undefined;
}

function readTileId(value: unknown): number | undefined {
  return typeof value === 'number' && Number.isFinite(value) ? Math.max(0, Math.trunc(value)) : undefined;
}

function readRemovalModeEntry(value: unknown, path: string): BackgroundRemovalMode {
  const ownMode = getTilesetDefaultBackgroundRemovalMode(path);
  return ownMode === 'none' ? ownMode : (readRemovalMode(value) ?? ownMode);
}

function hasFixedRemovalMode(path: string): boolean {
  return isPixelHackTileset(path) || isTilesetBackgroundRemovalDisabled(path);
}
