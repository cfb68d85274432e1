/*
 * Brings a running view in line with new settings. The settings are normalised and stored in the
 * core first; then a fixed table is walked from top to bottom, where each entry decides from the
 * settings before and after, and at times from the view, whether its refresh is due. Settings that
 * need the same work share an entry, so several changes at once run it a single time. The redraw
 * of the cells is also handed to the tileset loader, which may call it later, when an image has
 * arrived.
 */
import type { ClientOptions } from '../config/client-options';
import { normalizeClientOptions } from '../config/client-options-normaliser';
import { isVultureTilesActive } from '../config/tilesets';
import { shouldAnimateGlyphMoveTransitions } from './entities/move-transitions';
import {
  applyStandardCameraPresetForTopDownModes,
  applyVultureIsometricCameraPresetIfNeeded,
} from './scene/camera-presets';
import type { WorldView } from './world-view';

interface OptionChange {
  before: ClientOptions;
  after: ClientOptions;
  /** One of the fields has another value than before. */
  hasChanged(...fields: (keyof ClientOptions)[]): boolean;
}

interface OptionRefresh {
  /**
   * Asked right before its turn, after the earlier entries have run, so it may see what they
   * changed in the view.
   */
  isDue(change: OptionChange, view: WorldView): boolean;
  run(view: WorldView, change: OptionChange): void;
}

/** Which refresh each setting needs, in the order in which they run. */
const OPTION_REFRESHES: readonly OptionRefresh[] = [
  {
    // While moves are not animated this is due on each call, not just on a switch. It stands
    // before the change of play mode, so moves are finished before the camera and the cells change
    // over.
    isDue: ({ after, hasChanged }) => hasChanged('fpsMode') || !shouldAnimateGlyphMoveTransitions(after),
    run: ({ moveTransitions }) => moveTransitions.finishEntityMoveTransitions(),
  },
  {
    isDue: ({ hasChanged }) => hasChanged('fpsMode'),
    run: applyPlayMode,
  },
  {
    // From above, a new value is only stored, and the camera stays as it is.
    isDue: ({ hasChanged }, { core }) => hasChanged('fpsFov') && core.isFpsMode(),
    run: ({ cameras }) => cameras.setFieldOfView(cameras.resolveFpsCameraFov()),
  },
  {
    // Into the terminal, or out of it.
    isDue: ({ before, after }) => (before.tilesetMode === 'terminal') !== (after.tilesetMode === 'terminal'),
    // Going from tiles to characters doesn't lead here, as neither is the terminal. The cells
    // themselves are redrawn further down, where the tileset mode is listed.
    run: (view) => {
      view.cameras.recenterCameraOnPlayerIfNeeded();
      applyStandardCameraPresetForTopDownModes(view);
      view.stage.updateBackground();
      view.lighting.configureBaseLightingForPlayMode();
      view.minimap.updateMinimapVisibility();
    },
  },
  {
    isDue: ({ hasChanged }) => hasChanged('lightingEnabled'),
    run: ({ lighting }) => lighting.configureBaseLightingForPlayMode(),
  },
  {
    isDue: ({ after }) => !after.tileShakeOnHit,
    run: ({ damageEffects }) => damageEffects.shakes.clear(),
  },
  {
    // The loader decides, rather than a changed path: an upload can put another image behind the
    // same path. The cells are redrawn in the callback, so the old tiles stay in view until the
    // new image is there.
    isDue: ({ after }, { tilesetLoader }) => tilesetLoader.isLoadDue(after),
    run: (view, { after }) => view.tilesetLoader.loadTilesetTexture(after, () => redrawCells(view)),
  },
  {
    // With a new path these settings belong to a tileset that may still be loading; applying them
    // now would cut their colour out of the one before it.
    isDue: ({ hasChanged }) =>
      hasChanged(
        'tilesetBackgroundTileId',
        'tilesetBackgroundRemovalMode',
        'tilesetSolidChromaKeyColorHex',
      ) && !hasChanged('tilesetPath'),
    run: ({ tilesetLoader }) => tilesetLoader.captureTilesetBackgroundReferenceTile(),
  },
  {
    isDue: ({ hasChanged }) => hasChanged('minimap', 'minimapColorMode'),
    run: ({ minimap }) => {
      minimap.resetMinimap();
      minimap.updateMinimapVisibility();
    },
  },
  {
    // The path is missing from this list because the loader redraws when its image arrives.
    isDue: ({ hasChanged }) =>
      hasChanged(
        'minimap',
        'minimapColorMode',
        'tilesetMode',
        'tilesetBackgroundTileId',
        'tilesetBackgroundRemovalMode',
        'tilesetSolidChromaKeyColorHex',
        'asciiColorMode',
        'fpsFlattenEntityBillboards',
        'showItemsUnderPlayerInOverheadTilesMode',
        'blockAmbientOcclusion',
        'darkCorridorWalls367',
        'overrideNh5DarkCorridorWallTiles',
        'darkCorridorWallTileOverrideEnabled',
        'darkCorridorWallTileOverrideTileId',
        'darkCorridorWallSolidColorOverrideEnabled',
        'darkCorridorWallSolidColorHex',
        'darkCorridorWallSolidColorHexFps',
        'darkCorridorWallSolidColorGridEnabled',
        'darkCorridorWallSolidColorGridDarknessPercent',
      ),
    run: redrawCells,
  },
  {
    isDue: ({ before, after }) => isVultureTilesActive(before) !== isVultureTilesActive(after),
    run: (view, { after }) => {
      if (isVultureTilesActive(after)) applyVultureIsometricCameraPresetIfNeeded(view);
      else applyStandardCameraPresetForTopDownModes(view);
    },
  },
  {
    // Built first and sized second: the resolution has to reach the new pipeline, not the one it
    // replaces.
    isDue: ({ hasChanged }) => hasChanged('antialiasing'),
    run: ({ pipeline }) => {
      pipeline.initAntialiasingPipeline();
      pipeline.updateRendererResolution();
    },
  },
  {
    isDue: ({ hasChanged }) => hasChanged('brightness', 'contrast', 'gamma'),
    run: ({ pipeline }) => pipeline.updateToneAdjustPostProcess(),
  },
  {
    isDue: ({ after, hasChanged }) => hasChanged('damageNumbers') && !after.damageNumbers,
    run: ({ damageNumbers }) => damageNumbers.clearPlayerDamageNumberParticles(),
  },
  {
    isDue: ({ after, hasChanged }) => hasChanged('rumbleEnabled') && !after.rumbleEnabled,
    run: ({ damageRumble }) => damageRumble.stop(),
  },
  {
    isDue: ({ hasChanged }) => hasChanged('bloodMist', 'bloodStrength', 'bloodMistColorHex'),
    run: ({ bloodMist }) => bloodMist.dispose(),
  },
  {
    isDue: ({ hasChanged }) => hasChanged('bloodStrength', 'bloodColorLightHex', 'bloodColorDarkHex'),
    run: ({ bloodGround }) => bloodGround.refreshActiveBloodGroundVisuals(),
  },
  {
    // What was drawn in other pixels is lost.
    isDue: ({ hasChanged }) => hasChanged('bloodDetail'),
    run: ({ bloodGround, levelMemory }) => {
      bloodGround.clearLevel();
      levelMemory.clearAllCachedBloodGroundSnapshots();
    },
  },
  {
    // On a terminal nothing lies about.
    isDue: ({ after }) => !after.monsterShatter || after.tilesetMode === 'terminal',
    run: ({ billboardShatter }) => billboardShatter.clearMonsterBillboardShardParticles(),
  },
  {
    isDue: ({ hasChanged }) => hasChanged('soundEnabled'),
    run: ({ messageSoundHooks, actionNotes }, { after }) => {
      messageSoundHooks.setEnabled(after.soundEnabled);
      messageSoundHooks.prepare();
      if (!after.soundEnabled) actionNotes.forgetFootsteps();
    },
  },
  {
    isDue: ({ hasChanged }) =>
      hasChanged('tilesetPath', 'tilesetMode', 'fpsHeldWeaponSpriteFlipX', 'minimap'),
    run: ({ heldWeaponEditor }) => heldWeaponEditor.update(),
  },
  {
    // Due even when nothing changed, and last, so the loading state is worked out after a load was
    // started or became needless.
    isDue: () => true,
    run: ({ publisher, audioEngine, controller }) => {
      publisher.refreshTilesetCompilationLoadingState();
      audioEngine.syncWithClientOptions();
      controller.syncWithClientOptions();
    },
  },
];

/** Takes in new settings and runs only the refreshes that the changed ones need. */
export function applyClientOptions(view: WorldView, options: unknown): void {
  const { core, vignette } = view;
  // Read before the core gets the new settings; afterwards the comparison would find no
  // difference.
  const before = core.clientOptions;
  const after = normalizeClientOptions(options);
  // Compares with !==, so a field that holds an object counts as changed for another object with
  // the same content.
  const hasChanged: OptionChange['hasChanged'] = (...fields) =>
    fields.some((field) => before[field] !== after[field]);
  // The refreshes ask the core for the mode, as applyPlayMode does, and must find the new settings
  // there.
  core.clientOptions = after;
  view.frameClock.requestFrame();
  vignette.vignetteUniforms.uBloodGroundStrength.value = after.bloodStrength;
  const change = { before, after, hasChanged };
  for (const { isDue, run } of OPTION_REFRESHES) {
    if (isDue(change, view)) run(view, change);
  }
}

/** After a switch between the overhead view and first person. */
function applyPlayMode(view: WorldView): void {
  const { core, cameras, lighting } = view;
  core.characterCreationConfig.playMode = core.playMode;
  cameras.resetStepCamera();
  cameras.beginPlayModeCameraTransition();
  if (core.isFpsMode()) {
    cameras.enterFirstPerson();
    if (view.publisher.runtimeConnectionState === 'running') {
      view.inventory.requestSilentInventoryRefresh('fps-mode-enter');
    }
  } else {
    cameras.leaveFirstPerson();
    applyStandardCameraPresetForTopDownModes(view);
    // The isometric angle comes after the standard one, which would otherwise replace it.
    applyVultureIsometricCameraPresetIfNeeded(view);
  }
  lighting.configureBaseLightingForPlayMode();
  // Cells are drawn differently in each mode.
  view.tileUpdateQueue.refreshTilesFromStateCache();
}

/**
 * Also for another tileset: a picture's texture goes by itself with the last cell or sprite that shows it.
 */
export function redrawCells(view: WorldView): void {
  view.tileUpdateQueue.refreshTilesFromStateCache();
  // The loader can call this long after the frame that applyClientOptions asked for, so it asks
  // for its own.
  view.frameClock.requestFrame();
  refreshMenuTilePreviewStateForUi(view);
}

/** Menus show the tiles, too. */
function refreshMenuTilePreviewStateForUi({ inputState, question, inventory }: WorldView): void {
  if (inputState.question) question.syncQuestionDialogState();
  if (inventory.currentInventory.length > 0) inventory.publish();
}
