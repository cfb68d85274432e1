import { getCmapIndex } from '../../glyphs/glyph-registry';

/** The pieces of a room's wall among the map symbols; every set of wall tiles has them in this order. */
const WALL_PIECES = { first: 1, vertical: 1, horizontal: 2, last: 11 };

type StraightPiece = 'vertical' | 'horizontal';

/** The tile of another piece in the same set; null for what is no piece of a wall. */
export function resolveWallPieceTileIndex(
  glyph: number,
  tileIndex: number,
  piece: StraightPiece,
): number | null {
  const symbol = getCmapIndex(glyph);
  if (symbol === null || symbol < WALL_PIECES.first || symbol > WALL_PIECES.last) return null;
  return tileIndex - symbol + WALL_PIECES[piece];
}

/**
 * Wall tiles show masonry from above, mitred where walls meet. From the side all pieces of a set look like the one
 * that runs across the screen.
 */
export function resolveWallSideTileIndex(glyph: number, tileIndex: number): number {
  return resolveWallPieceTileIndex(glyph, tileIndex, 'horizontal') ?? tileIndex;
}
