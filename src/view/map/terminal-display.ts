import {
  DEFAULT_TERMINAL_OPTION_STATES,
  parseTerminalOptionStates,
  splitRuntimeOptionList,
  type TerminalOptionStates,
} from '../../glyphs/terminal-options';
import { mixHexColors } from '../art/rgb-color';
import { createTerminalArt } from '../art/terminal-art';
import type { WorldView } from '../world-view';
import type { TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';

/** Shows the map in the characters and colours of the game's own terminal. */
export class TerminalDisplay {
  terminalRenderOptionStates: Readonly<TerminalOptionStates> = DEFAULT_TERMINAL_OPTION_STATES;
  /** How wide the pictures of the cells are, in device pixels. */
  terminalRasterCellWidthPx = 16;

  constructor(private readonly view: Pick<WorldView, 'core' | 'terminalCamera' | 'cellMeshes'>) {}

  /** From the game's start options and those that it reports. True when what is drawn may look different now. */
  refreshTerminalRenderOptionStates(configuredOptions?: unknown): boolean {
    const { core } = this.view;
    const before = this.terminalRenderOptionStates;
    const after = parseTerminalOptionStates([
      core.characterCreationConfig.initOptions,
      splitRuntimeOptionList(configuredOptions),
    ]);
    this.terminalRenderOptionStates = after;
    return JSON.stringify(after) !== JSON.stringify(before);
  }

  /** For every frame: characters are sharp only in pictures of the very size at which they are seen. */
  refreshTerminalCellMaterialsForRasterScale(cells: ReadonlyMap<TileKey, TileMeshRecord>): void {
    const { terminalCamera, cellMeshes } = this.view;
    const { cellWidthPx } = terminalCamera;
    if (cellWidthPx === this.terminalRasterCellWidthPx) return;
    this.terminalRasterCellWidthPx = cellWidthPx;
    cellMeshes.removeUnusedSheets();
    const art = createTerminalArt(cellWidthPx);
    for (const [key, record] of cells) cellMeshes.drawFloor(key, record, art.pictureFloor(record));
  }

  /** With its character mixed with another colour, until the cell is next drawn. */
  drawTintedCell(key: TileKey, record: TileMeshRecord, color: string, share: number): void {
    const art = createTerminalArt(this.terminalRasterCellWidthPx);
    const glyphTextColor =
      share > 0 ? mixHexColors(record.glyphTextColor, color, share) : record.glyphTextColor;
    this.view.cellMeshes.drawFloor(key, record, art.pictureFloor({ ...record, glyphTextColor }));
  }
}
