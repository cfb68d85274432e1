import { isVultureTilesActive } from '../../config/tilesets';
import type { ViewCore } from '../view-core';

/** How the player wants to see the map, as far as that decides what a cell is drawn as. */
export interface DisplayModes {
  isFirstPerson: boolean;
  /** Pictures instead of characters, though there may be no tileset to take them from. */
  isTiles: boolean;
  /** A flat text terminal, on which nothing stands. */
  isTerminal: boolean;
  /** Sprites keep upright when the eye looks down on them, or up. */
  hasStandingSprites: boolean;
  /** From above, the hero doesn't hide what lies on the cell. */
  showsItemsUnderPlayer: boolean;
}

export function resolveDisplayModes(core: ViewCore): DisplayModes {
  const { tilesetMode, fpsFlattenEntityBillboards, showItemsUnderPlayerInOverheadTilesMode } =
    core.clientOptions;
  const isFirstPerson = core.isFpsMode();
  const isTiles = tilesetMode === 'tiles';
  return {
    isFirstPerson,
    isTiles,
    isTerminal: core.isTerminalDisplayMode(),
    hasStandingSprites: !fpsFlattenEntityBillboards || isVultureTilesActive(core.clientOptions),
    showsItemsUnderPlayer: !isFirstPerson && isTiles && showItemsUnderPlayerInOverheadTilesMode,
  };
}
