import type { MapCellGlyph } from '../../runtime/protocol';
import type { TileUpdate } from './terrain-memory';

/** All that a cell shows, as one text: cells with equal texts look equal. */
export type TileStateSignature = string;

/** What stands before each field. */
const FIELD_LABELS: Record<Exclude<keyof MapCellGlyph, 'x' | 'y'>, string> = {
  glyph: '',
  char: '',
  color: '',
  monsterId: 'mid:',
  tileIndex: 'ti:',
  symidx: 'si:',
  glyphFlags: 'gf:',
  floorUnderlayGlyph: 'fg:',
  floorUnderlayChar: 'fc:',
  floorUnderlayColor: 'fco:',
  floorUnderlayTileIndex: 'fti:',
  floorUnderlaySymidx: 'fsi:',
};
const FIELDS = Object.entries(FIELD_LABELS) as [keyof typeof FIELD_LABELS, string][];

export function buildTileStateSignatureFromPayload(tile: TileUpdate): TileStateSignature {
  return FIELDS.map(([field, label]) => label + encodeURIComponent(tile[field] ?? '')).join('|');
}
