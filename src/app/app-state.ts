import { createStore } from 'zustand/vanilla';
import { DEFAULT_RUNTIME_VERSION, type RuntimeVersion } from '../config/runtime-version';
import {
  buildStartupInitOptionEntries,
  createDefaultStartupInitOptionValues,
  type StartupOptionEntry,
} from '../config/startup-options';
import type { CharacterCreationConfig } from '../view/view-core';
import type { ConfirmationDialogState } from './dialogs/confirmation-flow';
import type { DropCountDialogState, InventoryContextMenuState } from './dialogs/inventory/inventory-menus';
import { EMPTY_MESSAGE_HISTORY } from './dialogs/message-history';
import { CLOSED_COMMAND_PANELS } from './hud/action-wheel/command-panel-state';
import { createTopScoresState } from './records/top-scores/top-scores-state';
import type { SaveEntry } from './saves/save-catalogue';
import { DEFAULT_CLIENT_OPTION_TAB, type OptionRowKey } from './settings/client-option-schema';
import type { ControllerBindingCapture } from './settings/options-dialog/controller-remap/binding-capture';
import type { SafeZonePreview } from './settings/options-dialog/safe-zone-preview';
import type { SoundPackPanelState } from './settings/sound-packs/sound-pack-flow';
import { createStartupClientOptions } from './settings/startup-client-options';
import type { TilePickerId } from './settings/tile-pickers/tile-picker-flow';
import type { TilesetManagerState } from './settings/tileset-manager/tileset-manager-flow';
import type { UserTilesetRecord } from './settings/user-tileset-store';
import { createDefaultCharacterPreferencesByRuntime } from './start-screens/character-rules';
import { createEmptyTileAtlas } from './tiles/tileset-atlas';
import type { ReleaseCheckResult } from './updates/release-feed';

export type StartupStep = 'variant' | 'choose' | 'resume' | 'random' | 'create';

/**
 * Everything that the interface knows beside the running game, which has a store of its own. It lives as long
 * as the page; the settings store keeps the options and the choices for a new game beyond that.
 */
export function createAppState() {
  const clientOptions = createStartupClientOptions();
  return {
    ...CLOSED_COMMAND_PANELS,

    // Start screens

    startupStep: 'variant' as StartupStep,
    /** The player has just left a game by saving it. Told until he goes on to another start screen. */
    hasSavedGame: false,
    /** The build picked on the first screen. */
    selectedRuntimeVersion: DEFAULT_RUNTIME_VERSION,
    /** The first of them doesn't fade in. */
    startScreensShownOnce: false,
    /** A game is about to start; further presses on "Start game" are ignored. */
    gameStartPending: false,
    /** The game to run. Each record is one game, even when its values are those of the last one. */
    characterCreationConfig: null as CharacterCreationConfig | null,

    /** The names and choices on the character screens, as typed. */
    characterPreferencesByRuntime: createDefaultCharacterPreferencesByRuntime(),
    /** The stored ones have been read, or reading them has failed. */
    characterPreferencesHydrated: false,
    /** The panel of game options is open on the character screens. */
    initOptionsPanelExpanded: false,
    startupInitOptionValues: createDefaultStartupInitOptionValues(),
    startupInitOptionsHydrated: false,

    /** Of the build `saveEntriesRuntimeVersion`; newest first, whether they can be resumed or not. */
    saveEntries: [] as SaveEntry[],
    saveEntriesRuntimeVersion: null as RuntimeVersion | null,
    saveListLoading: false,
    /** Why some of the saves could not be read. */
    saveListError: null as string | null,

    topScores: createTopScoresState(),

    // Options

    /** In force and stored. */
    appliedClientOptions: clientOptions,
    /** The working copy of the options dialog. */
    draftClientOptions: clientOptions,
    clientOptionsHydrated: false,
    optionsDialogOpen: false,
    optionsDialogTab: DEFAULT_CLIENT_OPTION_TAB,
    /** The row that shows its explanation. */
    explainedOption: null as OptionRowKey | null,
    /** Shown while the player sets the size of a safe zone. */
    safeZonePreview: null as SafeZonePreview | null,
    resetOptionsConfirmationOpen: false,
    controllerRemapDialogOpen: false,
    /** The slot that waits for an input of a pad. */
    controllerBindingCapture: null as ControllerBindingCapture | null,
    /** Null until the dialog shows its sound packs. */
    soundPackPanel: null as SoundPackPanelState | null,

    /** The tileset manager, which lies over the options dialog; null while it is closed. */
    tilesetManager: null as TilesetManagerState | null,
    /** What the player picks from a tileset's image, on top of those dialogs. */
    openTilePicker: null as TilePickerId | null,

    userTilesetRecords: [] as UserTilesetRecord[],
    /** Of the working copy's tileset; empty without a game. */
    activeTilesetAtlas: createEmptyTileAtlas(),
    /** Of the tileset that the manager edits. */
    tilesetManagerAtlas: createEmptyTileAtlas(),

    /** Asks whether a connected controller may be used. */
    controllerSupportPromptVisible: false,
    /** Asked once in the life of the page. */
    controllerSupportPromptAnswered: false,

    /** The field into which a player with a pad alone writes, letter by letter. */
    textKeyboardField: null as HTMLInputElement | null,

    /** What the interface asks over everything else. */
    confirmation: null as ConfirmationDialogState | null,

    // Newer releases of the client

    /** The last check that succeeded, at the start or by hand. */
    launchReleaseCheckResult: null as ReleaseCheckResult | null,
    /** Told on the first start screens; the others come first. */
    startupUpdateDialogVisible: false,
    startupUpdateDetailsExpanded: false,
    /** The last check by hand, even if it failed. */
    manualReleaseCheckResult: null as ReleaseCheckResult | null,
    manualUpdateCheckRunning: false,
    manualUpdateStatusText: '',

    // The debug log, which the player switches on

    debugLogsLinkVisible: false,
    debugLogsDialogOpen: false,

    // During a game

    pauseMenuOpen: false,
    /** The pause menu asks whether to save before leaving. */
    pauseExitConfirmationOpen: false,
    /** The item whose menu of actions is open in the inventory. */
    inventoryContextMenu: null as InventoryContextMenuState | null,
    /** That menu's ways to drop something are open. */
    dropTypeMenuOpen: false,
    /** The stack of which some are to be dropped. */
    dropCountDialog: null as DropCountDialogState | null,
    messageHistory: EMPTY_MESSAGE_HISTORY,
    /** The game's next text window, or the one on screen, is to be shown as the character sheet. */
    characterSheetRequested: false,
    /** The game has not answered that request yet. */
    characterSheetPending: false,
    /** The player put the prompt after the game's end aside to look at the map. */
    gameOverPromptDeferred: false,

    /** The player plays on although the game's files could not be written. */
    playsOnUnwritten: false,

    // The device

    /** The main pointing device is a finger. */
    isCoarsePointer: false,
  };
}

export type AppState = ReturnType<typeof createAppState>;

/** Components read one slot each: `useStore(appStore, (state) => state.startupStep)`. */
export const appStore = createStore<AppState>()(createAppState);

/** The build of the running game, else the one picked for the next. */
export function getActiveRuntimeVersion(state: AppState): RuntimeVersion {
  return state.characterCreationConfig?.runtimeVersion ?? state.selectedRuntimeVersion;
}

/** What the player chose for a new game, in the game's own syntax. */
export function getStartupInitOptionEntries(state: AppState): StartupOptionEntry[] {
  return buildStartupInitOptionEntries(state.startupInitOptionValues, state.selectedRuntimeVersion);
}
