import type { GlyphCellClassification } from '../../glyphs/cell-classifier';

/** Turned fully to the camera, upright and turned about its foot only, or flat on the ground. */
export type BillboardStance = 'facing' | 'upright' | 'flat';

/** On the ground, sunk to the chest in water, small at the feet of who stands on the cell, or all about him. */
type BillboardPlace = 'ground' | 'water' | 'at-feet' | 'air';

/** What stands on a cell as a sprite: a monster, an item or a raised feature. */
export interface BillboardLook {
  glyphChar: string;
  /** "#rrggbb". */
  textColor: string;
  /** -1 for none. */
  tileIndex: number;
  sourceGlyph: number;
  materialKind: GlyphCellClassification['materialKind'];
  showPetHeart: boolean;
  /** Nobody sees him, not even himself. */
  isFaint: boolean;
  /** Who sits on its back. */
  rider: BillboardLook | null;
  place: BillboardPlace;
  /** It stands on top of a wall. */
  isWall: boolean;
  /** The edge of its picture, in cells. */
  size: number;
  stance: BillboardStance;
  /** Added to the order of all sprites, for two on one cell. */
  renderOrderOffset: number;
}
