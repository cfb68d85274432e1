import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import type { LevelRoom } from '../../runtime/protocol';
import type { SolidLook } from '../art/solid-block';

/** The floor painted beneath a tile that has see-through parts. */
export interface FloorUnderlay {
  sourceGlyph: number;
  /** -1 for none. */
  tileIndex: number;
  useBackgroundReferenceTile: boolean;
  materialKind: GlyphCellClassification['materialKind'];
  /** Stairs and the like, which stand on the floor of a room. */
  isOnFloor: boolean;
}

/**
 * What is known of a drawn cell. Where a monster, an item or a feature stands on it as a sprite, the cell itself is
 * drawn as the floor beneath.
 */
export interface TileMeshRecord {
  tileX: number;
  tileY: number;
  /** In which it lies, or whose wall it is. */
  room: LevelRoom | null;

  // What the game shows there.
  sourceGlyph: number;
  glyphChar: string;
  disposition: GlyphCellClassification['disposition'];
  effectKind: GlyphCellClassification['effectKind'];
  isMonsterLikeCharacter: boolean;
  isLootLikeCharacter: boolean;

  // What the cell is drawn as.
  /** A block. */
  isWall: boolean;
  /** In place of all pictures. */
  solidLook: SolidLook | null;
  materialKind: GlyphCellClassification['materialKind'];
  /** The glyph whose picture it carries. */
  tileTextureSourceGlyph: number;
  /** In the tile layout of the game build; -1 for none. */
  tileIndex: number;
  /** The tileset's captured background tile instead of `tileIndex`. */
  tileUseBackgroundReferenceTile: boolean;
  floorUnderlay: FloorUnderlay | null;
  /** The cell's door or doorway, also beneath who stands there. */
  doorGlyph: number | null;
  drawnGlyphChar: string;
  /** "#rrggbb". */
  glyphTextColor: string;
  /** "#rrggbb"; null for the colour of the material. */
  glyphBackgroundColor: string | null;
  /** From 0, black, to 1, as it is. */
  drawnDarkenFactor: number;
  /** "#rrggbb", of the monster whose inside the cell is; null for all others. */
  engulferColor: string | null;
  hasGlyphBorder: boolean;
  /** In a terminal, the cursor is what tells the hero from everybody else who is shown as "@". */
  hasTerminalCursor: boolean;
}
