import type { TerrainSnapshot } from '../../glyphs/glyph-registry';
import type { TileUpdate } from './terrain-memory';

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

/** The monster and the floor beneath it count only when signatures are compared. */
export function parseTileStateSignature(signature: TileStateSignature): TerrainSnapshot | null {
  const [glyphField, charField, colorField, ...namedFields] = signature.split('|');
  const glyph = parseInteger(glyphField);
  if (glyph === null || colorField === undefined) return null;
  const readField = (name: string) =>
    parseInteger(namedFields.find((field) => field.startsWith(name))?.slice(name.length));
  return {
    glyph,
    char: decodeCharacter(charField) || null,
    color: parseInteger(colorField),
    tileIndex: readField('ti:'),
    symidx: readField('si:'),
    glyphFlags: readField('gf:'),
  };
}

function parseInteger(text = ''): number | null {
  const value = Number.parseInt(text, 10);
  return Number.isNaN(value) ? null : value;
}

function decodeCharacter(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
