import type { ClientOptions } from '../config/client-options';
import { normalizeClientOptions } from '../config/client-options-normaliser';
import { isVultureTilesActive } from '../config/tilesets';
import { applyPlayMode } from './play-mode';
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
  isDue(change: OptionChange, view: WorldView): boolean;
  run(view: WorldView, change: OptionChange): void;
}

/** Which refresh each setting needs, in the order in which they run. */
const OPTION_REFRESHES: readonly OptionRefresh[] = [
  {
    isDue: ({ hasChanged }) => hasChanged('fpsMode'),
    run: (view, { after }) => applyPlayMode(view, after.fpsMode ? 'fps' : 'normal'),
  },
  {
    isDue: ({ hasChanged }, { core }) => hasChanged('fpsFov') && core.isFpsMode(),
    run: ({ cameras }) => cameras.setFieldOfView(cameras.resolveFpsCameraFov()),
  },
  {
    isDue: ({ hasChanged }) => hasChanged('lightingEnabled'),
    run: ({ lighting }) => lighting.configureBaseLightingForPlayMode(),
  },
  {
    isDue: ({ hasChanged }) => hasChanged('tilesetPath'),
    run: ({ tilesetLoader }, { after }) => tilesetLoader.loadTilesetTexture(after),
  },
  {
    isDue: ({ hasChanged }) => hasChanged('tilesetBackgroundTileId') && !hasChanged('tilesetPath'),
    run: ({ tilesetLoader }) => tilesetLoader.captureTilesetBackgroundReferenceTile(),
  },
  {
    isDue: ({ hasChanged }) =>
      hasChanged('tilesetBackgroundTileId', 'tilesetBackgroundRemovalMode', 'tilesetSolidChromaKeyColorHex'),
    run: redrawBillboardsAndCells,
  },
  {
    isDue: ({ hasChanged }) => hasChanged('tilesetMode'),
    run: redrawCells,
  },
  {
    isDue: ({ hasChanged }) => hasChanged('asciiColorMode') && !hasChanged('tilesetMode'),
    run: (view) => {
      view.tilesetLoader.invalidateTilesetDependentCaches();
      redrawCells(view);
    },
  },
  {
    isDue: ({ hasChanged }) => hasChanged('fpsFlattenEntityBillboards') && !hasChanged('tilesetMode'),
    run: redrawCells,
  },
  {
    isDue: ({ hasChanged }) => hasChanged('showItemsUnderPlayerInOverheadTilesMode'),
    run: redrawCells,
  },
  {
    isDue: ({ hasChanged }) => hasChanged('fpsFlattenEntityBillboards'),
    run: ({ entityBillboards }) => entityBillboards.updateMonsterBillboardPitchLockState(),
  },
  {
    isDue: ({ before, after }) => !isVultureTilesActive(before) && isVultureTilesActive(after),
    run: (view) => applyVultureIsometricCameraPresetIfNeeded(view),
  },
  {
    isDue: ({ before, after }) => isVultureTilesActive(before) && !isVultureTilesActive(after),
    run: (view) => applyStandardCameraPresetForTopDownModes(view),
  },
  {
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
    isDue: ({ hasChanged }, { core }) =>
      core.resolveRuntimeVersion() === '5.0' &&
      hasChanged(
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
    run: redrawBillboardsAndCells,
  },
  {
    isDue: () => true,
    run: ({ publisher }) => publisher.refreshTilesetCompilationLoadingState(),
  },
];

/** Takes in new settings and runs only the refreshes that the changed ones need. */
export function applyClientOptions(view: WorldView, options: unknown): void {
  const { core, vignette } = view;
  const change = compareClientOptions(core.clientOptions, normalizeClientOptions(options));
  core.clientOptions = change.after;
  vignette.vignetteUniforms.uBloodGroundStrength.value = change.after.bloodStrength;
  for (const { isDue, run } of OPTION_REFRESHES) {
    if (isDue(change, view)) run(view, change);
  }
}

function compareClientOptions(before: ClientOptions, after: ClientOptions): OptionChange {
  // Copies: a refresh may correct the settings in force, which must not look like a change.
  const [old, current] = [{ ...before }, { ...after }];
  return {
    before: old,
    after,
    hasChanged: (...fields) => fields.some((field) => old[field] !== current[field]),
  };
}

function redrawCells({ tileUpdateQueue }: WorldView): void {
  tileUpdateQueue.refreshTilesFromStateCache();
}

function redrawBillboardsAndCells(view: WorldView): void {
  view.tilesetLoader.invalidateBillboardTextureCaches();
  redrawCells(view);
}
