import type { MapState } from '../map/cell-scene';
import type { CellArt } from './cell-art';
import { CHARACTER_ART } from './character-art';
import { createTerminalArt } from './terminal-art';
import { TileAtlasArt } from './tile-atlas-art';
import { VultureArt } from './vulture-art';

type ArtChoice = Pick<MapState, 'modes' | 'tileset' | 'vultureTileset' | 'terminalCellWidthPx'>;

/** The style in which the map is drawn now. Without a tileset it shows characters, whatever the player chose. */
export function chooseCellArt(choice: ArtChoice): CellArt {
  const { modes, tileset, vultureTileset, terminalCellWidthPx } = choice;
  if (modes.isTerminal) return createTerminalArt(terminalCellWidthPx);
  if (modes.isTiles && vultureTileset) return new VultureArt(vultureTileset, modes.isFirstPerson);
  if (!modes.isTiles || !tileset) return CHARACTER_ART;
  return new TileAtlasArt(tileset, tileset.backgroundRemoval, modes.isFirstPerson);
}
