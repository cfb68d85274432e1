import { getOpenDoorGlyph, toTableIndex } from '../../../glyphs/glyph-registry';
import type { VultureTileRequest } from '../../../tilesets/vulture/vulture-translator';
import type { FloorUnderlay, TileMeshRecord } from '../../map/tile-mesh-record';

type Ground = Required<Pick<VultureTileRequest, 'glyph' | 'tileIndex' | 'materialKind'>>;

/**
 * What the game shows as the ground of a cell. A door stays one when somebody stands in it, or the walls beside it would
 * change with each who passes.
 */
export function describeGround(cell: TileMeshRecord): Ground {
  const { doorGlyph, isWall, tileTextureSourceGlyph, tileIndex, materialKind } = cell;
  if (doorGlyph === null) {
    return { glyph: tileTextureSourceGlyph, tileIndex: toTableIndex(tileIndex), materialKind };
  }
  const glyph = isWall ? doorGlyph : (getOpenDoorGlyph(doorGlyph) ?? doorGlyph);
  return { glyph, tileIndex: null, materialKind: 'door' };
}

/** The floor beneath that. */
export function describeFloor({ sourceGlyph, tileIndex, materialKind }: FloorUnderlay): Ground {
  return { glyph: sourceGlyph, tileIndex: toTableIndex(tileIndex), materialKind };
}
