import type { TerrainSnapshot } from '../../glyphs/glyph-registry';
import type { TileUpdate, ToldFloorFields } from './terrain-memory';

/**
 * What the game last showed at a cell, as one text: equal texts look equal. The fields from the monster on tell
 * their names; characters are percent-encoded, so that "|" separates fields only.
 */
export type TileStateSignature = string;

export function buildTileStateSignatureFromPayload(tile: TileUpdate): TileStateSignature {
  return [
    tile.glyph,
    encodeURIComponent(tile.char ?? ''),
    tile.color ?? '',
    `mid:${tile.monsterId ?? ''}`,
    `ti:${tile.tileIndex ?? ''}`,
    `si:${tile.symidx ?? ''}`,
    `gf:${tile.glyphFlags ?? ''}`,
    `fg:${tile.floorUnderlayGlyph ?? ''}`,
    `fc:${encodeURIComponent(tile.floorUnderlayChar ?? '')}`,
    `fco:${tile.floorUnderlayColor ?? ''}`,
    `fti:${tile.floorUnderlayTileIndex ?? ''}`,
    `fsi:${tile.floorUnderlaySymidx ?? ''}`,
  ].join('|');
}

/** The monster counts only when signatures are compared. */
export function parseTileStateSignature(
  signature: TileStateSignature,
): (TerrainSnapshot & ToldFloorFields) | null {
  const [glyphField, charField, colorField, ...namedFields] = signature.split('|');
  const glyph = parseInteger(glyphField);
  if (glyph === null || colorField === undefined) return null;
  const findField = (name: string) => namedFields.find((field) => field.startsWith(name))?.slice(name.length);
  const readField = (name: string) => parseInteger(findField(name));
  return {
    glyph,
    char: decodeURIComponent(charField) || null,
    color: parseInteger(colorField),
    tileIndex: readField('ti:'),
    symidx: readField('si:'),
    glyphFlags: readField('gf:'),
    ...(readField('fg:') !== null && {
      floorUnderlayGlyph: readField('fg:'),
      floorUnderlayChar: decodeURIComponent(findField('fc:') ?? '') || null,
      floorUnderlayColor: readField('fco:'),
      floorUnderlayTileIndex: readField('fti:'),
      floorUnderlaySymidx: readField('fsi:'),
    }),
  };
}

function parseInteger(text = ''): number | null {
  const value = Number.parseInt(text, 10);
  return Number.isNaN(value) ? null : value;
}
