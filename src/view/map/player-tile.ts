import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import type { MapCellGlyph } from '../../runtime/protocol';
import type { MapCell, ViewCore } from '../view-core';

/** The hero is on this cell, as far as the game has told where that is. */
export function isKnownPlayerTile(
  { hasSeenPlayerPosition, playerPos }: ViewCore,
  { x, y }: MapCell,
): boolean {
  return hasSeenPlayerPosition && playerPos.x === x && playerPos.y === y;
}

/** The eye stands here, or is about to: the hero's own picture is left out. */
export function isFpsPlayerTile(
  core: ViewCore,
  tile: MapCell & Pick<Partial<MapCellGlyph>, 'monsterId'>,
  behavior: GlyphCellClassification,
): boolean {
  if (!core.isFpsMode()) return false;
  return tile.monsterId === 0 || behavior.materialKind === 'player' || isKnownPlayerTile(core, tile);
}
