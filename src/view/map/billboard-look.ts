import type { GlyphCellClassification } from '../../glyphs/cell-classifier';

/** How a monster, an item or a raised feature looks as a sprite. */
export interface BillboardLook {
  glyphChar: string;
  textColor: string;
  /** -1 for none. */
  tileIndex: number;
  entityType: 'monster' | 'loot';
  /** It stands on top of a wall. */
  isWall: boolean;
  sourceGlyph: number;
  materialKind: GlyphCellClassification['materialKind'];
  showPetHeart: boolean;
  /** Added to the order of all sprites, for two on one cell. */
  renderOrderOffset: number;
}
