import { createStore } from 'zustand/vanilla';
import type { ClientOptions } from '../config/client-options';
import { DEFAULT_RUNTIME_VERSION, type RuntimeVersion } from '../config/runtime-version';
import {
  buildStartupInitOptionEntries,
  createDefaultStartupInitOptionValues,
  type StartupInitOptionValues,
  type StartupOptionEntry,
} from '../config/startup-options';
import type { CharacterCreationConfig } from '../view/view-core';
import type { ConfirmationDialogState } from './dialogs/confirmation-flow';
import type { DropCountDialogState, InventoryContextMenuState } from './dialogs/inventory/inventory-menus';
import { EMPTY_MESSAGE_HISTORY, type MessageHistory } from './dialogs/message-history';
import { CLOSED_COMMAND_PANELS, type CommandPanels } from './hud/action-wheel/command-panel-state';
import { createTopScoresState, type TopScoresState } from './records/top-scores/top-scores-state';
import type { SaveEntry } from './saves/save-catalogue';
import {
  type ClientOptionsTabId,
  DEFAULT_CLIENT_OPTION_TAB,
  type OptionRowKey,
} from './settings/client-option-schema';
import type { ControllerBindingCapture } from './settings/options-dialog/controller-remap/binding-capture';
import type { SafeZonePreview } from './settings/options-dialog/safe-zone-preview';
import type { SoundPackPanelState } from './settings/sound-packs/sound-pack-flow';
import { createStartupClientOptions } from './settings/startup-client-options';
import type { TilePickerId } from './settings/tile-pickers/tile-picker-flow';
import type { TilesetManagerState } from './settings/tileset-manager/tileset-manager-flow';
import type { UserTilesetRecord } from './settings/user-tileset-store';
import {
  type CharacterPreferencesByRuntime,
  createDefaultCharacterPreferencesByRuntime,
} from './start-screens/character-rules';
import { createEmptyTileAtlas, type LoadedTileAtlas } from './tiles/tileset-atlas';
import type { ReleaseCheckResult } from './updates/release-feed';

export type StartupStep = 'variant' | 'choose' | 'resume' | 'random' | 'create';

/**
 * Everything that the interface knows beside the running game, which has a store of its own. It lives as long
 * as the page; the settings store keeps the options and the choices for a new game beyond that.
 */
export interface AppState extends CommandPanels {
  // Start screens

  startupStep: StartupStep;
  /** The player has just left a game by saving it. Told until he goes on to another start screen. */
  hasSavedGame: boolean;
  /** The build picked on the first screen. */
  selectedRuntimeVersion: RuntimeVersion;
  /** They wait for the first loading overlay to end; once shown, they stay behind later overlays. */
  startScreensShownOnce: boolean;
  /** A game is about to start; further presses on "Start game" are ignored. */
  gameStartPending: boolean;
  /** The game to run. Each record is one game, even when its values are those of the last one. */
  characterCreationConfig: CharacterCreationConfig | null;

  /** The names and choices on the character screens, as typed. */
  characterPreferencesByRuntime: CharacterPreferencesByRuntime;
  /** The stored ones have been read, or reading them has failed. */
  characterPreferencesHydrated: boolean;
  /** The panel of game options is open on the character screens. */
  initOptionsPanelExpanded: boolean;
  startupInitOptionValues: StartupInitOptionValues;
  startupInitOptionsHydrated: boolean;

  /** Of the build `saveEntriesRuntimeVersion`; newest first, whether they can be resumed or not. */
  saveEntries: SaveEntry[];
  saveEntriesRuntimeVersion: RuntimeVersion | null;
  saveListLoading: boolean;
  /** Why some of the saves could not be read. */
  saveListError: string | null;

  topScores: TopScoresState;

  // Options

  /** In force and stored. */
  appliedClientOptions: ClientOptions;
  /** The working copy of the options dialog. */
  draftClientOptions: ClientOptions;
  clientOptionsHydrated: boolean;
  optionsDialogOpen: boolean;
  optionsDialogTab: ClientOptionsTabId;
  /** The row that shows its explanation. */
  explainedOption: OptionRowKey | null;
  /** Shown while the player sets the size of a safe zone. */
  safeZonePreview: SafeZonePreview | null;
  resetOptionsConfirmationOpen: boolean;
  controllerRemapDialogOpen: boolean;
  /** The slot that waits for an input of a pad. */
  controllerBindingCapture: ControllerBindingCapture | null;
  /** Null until the dialog shows its sound packs. */
  soundPackPanel: SoundPackPanelState | null;

  /** The tileset manager, which lies over the options dialog; null while it is closed. */
  tilesetManager: TilesetManagerState | null;
  /** What the player picks from a tileset's image, on top of those dialogs. */
  openTilePicker: TilePickerId | null;

  userTilesetRecords: UserTilesetRecord[];
  /** Of the working copy's tileset; empty without a game. */
  activeTilesetAtlas: LoadedTileAtlas;
  /** Of the tileset that the manager edits. */
  tilesetManagerAtlas: LoadedTileAtlas;

  /** Asks whether a connected controller may be used. */
  controllerSupportPromptVisible: boolean;
  /** Asked once in the life of the page. */
  controllerSupportPromptAnswered: boolean;

  /** The field into which a player with a pad alone writes, letter by letter. */
  textKeyboardField: HTMLInputElement | null;

  /** What the interface asks over everything else. */
  confirmation: ConfirmationDialogState | null;

  // Newer releases of the client

  /** The last check that succeeded, at the start or by hand. */
  launchReleaseCheckResult: ReleaseCheckResult | null;
  /** Told on the first start screens; the others come first. */
  startupUpdateDialogVisible: boolean;
  startupUpdateDetailsExpanded: boolean;
  /** The last check by hand, even if it failed. */
  manualReleaseCheckResult: ReleaseCheckResult | null;
  manualUpdateCheckRunning: boolean;
  manualUpdateStatusText: string;

  // The debug log, which the player switches on

  debugLogsLinkVisible: boolean;
  debugLogsDialogOpen: boolean;

  // During a game

  pauseMenuOpen: boolean;
  /** The pause menu asks whether to save before leaving. */
  pauseExitConfirmationOpen: boolean;
  /** The item whose menu of actions is open in the inventory. */
  inventoryContextMenu: InventoryContextMenuState | null;
  /** That menu's ways to drop something are open. */
  dropTypeMenuOpen: boolean;
  /** The stack of which some are to be dropped. */
  dropCountDialog: DropCountDialogState | null;
  messageHistory: MessageHistory;
  /** The game's next text window, or the one on screen, is to be shown as the character sheet. */
  characterSheetRequested: boolean;
  /** The game has not answered that request yet. */
  characterSheetPending: boolean;
  /** The player put the prompt after the game's end aside to look at the map. */
  gameOverPromptDeferred: boolean;

  /** The player plays on although the game's files could not be written. */
  playsOnUnwritten: boolean;

  // The device

  /** The main pointing device is a finger. */
  isCoarsePointer: boolean;
}

export function createAppState(): AppState {
  const clientOptions = createStartupClientOptions();
  return {
    startupStep: 'variant',
    hasSavedGame: false,
    selectedRuntimeVersion: DEFAULT_RUNTIME_VERSION,
    startScreensShownOnce: false,
    gameStartPending: false,
    characterCreationConfig: null,
    characterPreferencesByRuntime: createDefaultCharacterPreferencesByRuntime(),
    characterPreferencesHydrated: false,
    initOptionsPanelExpanded: false,
    startupInitOptionValues: createDefaultStartupInitOptionValues(),
    startupInitOptionsHydrated: false,
    saveEntries: [],
    saveEntriesRuntimeVersion: null,
    saveListLoading: false,
    saveListError: null,
    topScores: createTopScoresState(),
    appliedClientOptions: clientOptions,
    draftClientOptions: clientOptions,
    clientOptionsHydrated: false,
    optionsDialogOpen: false,
    optionsDialogTab: DEFAULT_CLIENT_OPTION_TAB,
    explainedOption: null,
    safeZonePreview: null,
    resetOptionsConfirmationOpen: false,
    controllerRemapDialogOpen: false,
    controllerBindingCapture: null,
    soundPackPanel: null,
    tilesetManager: null,
    openTilePicker: null,
    userTilesetRecords: [],
    activeTilesetAtlas: createEmptyTileAtlas(),
    tilesetManagerAtlas: createEmptyTileAtlas(),
    controllerSupportPromptVisible: false,
    controllerSupportPromptAnswered: false,
    textKeyboardField: null,
    confirmation: null,
    launchReleaseCheckResult: null,
    startupUpdateDialogVisible: false,
    startupUpdateDetailsExpanded: false,
    manualReleaseCheckResult: null,
    manualUpdateCheckRunning: false,
    manualUpdateStatusText: '',
    debugLogsLinkVisible: false,
    debugLogsDialogOpen: false,
    pauseMenuOpen: false,
    pauseExitConfirmationOpen: false,
    ...CLOSED_COMMAND_PANELS,
    inventoryContextMenu: null,
    dropTypeMenuOpen: false,
    dropCountDialog: null,
    messageHistory: EMPTY_MESSAGE_HISTORY,
    characterSheetRequested: false,
    characterSheetPending: false,
    gameOverPromptDeferred: false,
    playsOnUnwritten: false,
    isCoarsePointer: false,
  };
}

/** Components read one slot each: `useStore(appStore, (state) => state.startupStep)`. */
export const appStore = createStore<AppState>()(createAppState);

/** The build of the running game, else the one picked for the next. */
export function getActiveRuntimeVersion(state: AppState): RuntimeVersion {
  return state.characterCreationConfig?.runtimeVersion ?? state.selectedRuntimeVersion;
}

const RUNTIME_DISPLAY_NAMES: Readonly<Record<RuntimeVersion, string>> = {
  '3.6.7': 'NetHack 3.6.7',
  '5.0': 'NetHack 5.0',
  slashem: "Slash'EM",
};

export function getRuntimeDisplayName(runtimeVersion: RuntimeVersion): string {
  return RUNTIME_DISPLAY_NAMES[runtimeVersion];
}

/** What the player chose for a new game, in the game's own syntax. */
export function getStartupInitOptionEntries(state: AppState): StartupOptionEntry[] {
  return buildStartupInitOptionEntries(state.startupInitOptionValues, state.selectedRuntimeVersion);
}
