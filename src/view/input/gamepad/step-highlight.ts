import { getTileKey } from '../../map/tile-key';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { getDirectionVectorFromInput } from '../commands/movement-keys';

/** To be seen from the couch. */
const OPACITY = 0.85;

/** Lights up the neighbouring cell at which the pad points. */
export class StepHighlight {
  /** Null while the pad points at none that can be seen. */
  controllerMoveHighlightTile: MapCell | null = null;

  constructor(
    private readonly view: Pick<WorldView, 'core' | 'cellHighlight' | 'numberPad' | 'tileRenderer'>,
  ) {}

  /** Takes a direction as the game's key; null, and every other key, shows none. */
  show(input: string | null): void {
    const { cellHighlight } = this.view;
    const cell = input === null ? null : this.findCell(input);
    if (cell) cellHighlight.showOn(cell, OPACITY);
    else if (this.controllerMoveHighlightTile) cellHighlight.hide();
    this.controllerMoveHighlightTile = cell;
  }

  private findCell(input: string): MapCell | null {
    const { core, numberPad, tileRenderer } = this.view;
    const step = getDirectionVectorFromInput(input, numberPad.setting);
    if (!step) return null;
    const cell = { x: core.playerPos.x + step.dx, y: core.playerPos.y + step.dy };
    return tileRenderer.tileMap.has(getTileKey(cell.x, cell.y)) ? cell : null;
  }
}
