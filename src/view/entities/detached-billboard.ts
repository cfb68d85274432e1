import { chooseCellArt } from '../art/choose-cell-art';
import { pictureInPlace } from '../art/placed-picture';
import type { BillboardLook } from '../map/billboard-look';
import { resolveDisplayModes } from '../map/display-modes';
import type { WorldView } from '../world-view';
import type { EntityBillboard } from './entity-billboards';

/**
 * A creature as it was last seen on a cell that may show something else by now. The sprite is not on the map; the
 * caller has to dispose of it.
 */
export function createDetachedRuntimeMonsterBillboardSprite(
  view: Pick<WorldView, 'core' | 'tilesetLoader' | 'terminalDisplay' | 'entityBillboards'>,
  x: number,
  y: number,
  appearance: BillboardLook,
): EntityBillboard | null {
  const { core, tilesetLoader, terminalDisplay, entityBillboards } = view;
  const art = chooseCellArt({
    modes: resolveDisplayModes(core),
    tileset: tilesetLoader.loadedTileset,
    vultureTileset: tilesetLoader.vultureTileset,
    terminalCellWidthPx: terminalDisplay.terminalRasterCellWidthPx,
  });
  const key = 'runtime-monster-shatter';
  entityBillboards.ensureMonsterBillboard(key, x, y, appearance, pictureInPlace(art, appearance));
  return entityBillboards.detachMonsterBillboard(key);
}
