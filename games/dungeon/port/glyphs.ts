// What a glyph number looks like. The page asks for this at any time, also while the game is suspended:
// nothing here may allocate or call back.
import {
  BUILD,
  BUILD_SLASHEM,
  CMAP_START,
  GLYPH_CHARACTERS,
  GLYPH_COLOURS,
  GLYPH_FLAGS,
  GLYPH_SYMBOLS,
  GLYPH_TILES,
  MAX_GLYPH,
  OBJECT_START,
  SYMBOL_COUNT,
  SYMBOL_DEC,
  SYMBOL_IBM,
} from '../../generated/tables';

const GLYPH_RECORD_BYTES: i32 = 36;
/** Records handed to the page with a cell: what is shown, and the floor beneath it. */
export const glyphRecord: usize = memory.data(36, 8);
export const floorRecord: usize = memory.data(36, 8);

const PILE_FLAG: i32 = 64;

/** Codes of the map symbols in a line-drawing set; 0 while all keep their plain characters. */
let symbolCodes: usize = 0;

export function setSymbolSet(name: string): void {
  if (BUILD == BUILD_SLASHEM) return;
  symbolCodes = name == 'IBMgraphics' ? SYMBOL_IBM : name == 'DECgraphics' ? SYMBOL_DEC : 0;
}

function isGlyph(glyph: i32): bool {
  return glyph >= 0 && glyph < MAX_GLYPH;
}

/** For messages: the line-drawing codes of a symbol set are no letters. */
export function plainCharacterOf(glyph: i32): i32 {
  return isGlyph(glyph) ? load<u8>(GLYPH_CHARACTERS + glyph) : 32;
}

export function characterOf(glyph: i32): i32 {
  if (!isGlyph(glyph)) return 32;
  const symbol = glyph - CMAP_START;
  const code = symbolCodes != 0 && symbol >= 0 && symbol < SYMBOL_COUNT ? load<u8>(symbolCodes + symbol) : 0;
  if (code != 0) return code;
  return load<u8>(GLYPH_CHARACTERS + glyph);
}

export function colourOf(glyph: i32): i32 {
  return isGlyph(glyph) ? load<u8>(GLYPH_COLOURS + glyph) : 8;
}

export function tileOf(glyph: i32): i32 {
  return isGlyph(glyph) ? load<u16>(GLYPH_TILES + glyph * 2) : 0;
}

export function flagsOf(glyph: i32, isPile: bool): i32 {
  if (!isGlyph(glyph)) return 0;
  const flags = load<u16>(GLYPH_FLAGS + glyph * 2);
  return isPile && glyph >= OBJECT_START && glyph < CMAP_START ? flags | PILE_FLAG : flags;
}

/** The 36 bytes that tell a page of the newest build all about a glyph. */
export function fillGlyphRecord(record: usize, glyph: i32, isPile: bool): void {
  memory.fill(record, 0, GLYPH_RECORD_BYTES);
  store<i32>(record, glyph);
  store<i32>(record + 4, characterOf(glyph));
  store<i32>(record + 12, flagsOf(glyph, isPile));
  store<i32>(record + 16, colourOf(glyph));
  store<i32>(record + 20, isGlyph(glyph) ? load<u16>(GLYPH_SYMBOLS + glyph * 2) : 0);
  store<i16>(record + 30, <i16>tileOf(glyph));
}
