import type { MapState } from '../map/cell-scene';
import type { CellArt } from './cell-art';
import { CHARACTER_ART } from './character-art';
import { createTerminalArt } from './terminal-art';
import { TileAtlasArt } from './tile-atlas-art';

type ArtChoice = Pick<MapState, 'modes' | 'tileset' | 'terminalCellWidthPx'>;

/** The style in which the map is drawn now. Without a tileset it shows characters, whatever the player chose. */
export function chooseCellArt({ modes, tileset, terminalCellWidthPx }: ArtChoice): CellArt {
  if (modes.isTerminal) return createTerminalArt(terminalCellWidthPx);
  return modes.isTiles && tileset ? new TileAtlasArt(tileset, tileset.backgroundRemoval) : CHARACTER_ART;
}
