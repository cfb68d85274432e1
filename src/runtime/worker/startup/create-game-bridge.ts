/*
 * Builds a bridge of fixed constants, default window globals and helpers, which are given a way to
 * read the module instead of the module itself, so it can exist before one is loaded.
 */
import { createStandbyAccessors } from '../../../foreign/standby-accessors';
import type { GameBridge } from '../game/game-bridge';
import type { GameModule } from '../game/game-module';
import { DEFAULT_WINDOW_GLOBALS, getRuntimeWindowTypeLabels } from '../game/window-ids';

export function createGameBridge(readModule: () => GameModule | null): GameBridge {
  return {
    constants: {
      WIN_TYPE: getRuntimeWindowTypeLabels(),
      STATUS_FIELD: {},
      MENU_SELECT: { PICK_NONE: 0, PICK_ONE: 1, PICK_ANY: 2 },
    },
    helpers: createStandbyAccessors(readModule),
    globals: { ...DEFAULT_WINDOW_GLOBALS },
  };
}
