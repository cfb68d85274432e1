// What a game build tells about each of its glyphs. The catalogues themselves are made from the builds.

/** What a glyph stands for; "unexplored" and "nothing" only in 5.0, "statue" not in SLASH'EM. */
export type GlyphKind =
  | 'mon'
  | 'pet'
  | 'invis'
  | 'detect'
  | 'body'
  | 'ridden'
  | 'obj'
  | 'cmap'
  | 'explode'
  | 'zap'
  | 'swallow'
  | 'warning'
  | 'statue'
  | 'unexplored'
  | 'nothing';

export interface GlyphCatalogEntry {
  glyph: number;
  kind: GlyphKind;
  /** Code of the character that the game shows; 0 in 5.0, which has `ttychar`. */
  ch: number;
  asciiChar: string;
  /** 0 to 15; 8 is no colour, and the only one in the records of 3.6.7 and SLASH'EM. */
  color: number;
  /** In the build's own tile layout. */
  tileIndex: number;
  /** The option flags with which the game was asked about the glyph: always 0. */
  mgflags: number;

  /** Display flags of 3.6.7 and SLASH'EM. */
  special?: number;

  // The rest is there in 5.0 only.
  ttychar?: number;
  framecolor?: number;
  glyphflags?: number;
  /** Place in the game's table of symbols, which begins with the map symbols. */
  symidx?: number;
  customcolor?: number;
  color256idx?: number;
  x?: number;
  y?: number;
}

export interface GlyphCatalogRange {
  /** The game's name of the offset at which the range begins. */
  key: string;
  kind: GlyphKind;
  start: number;
  endExclusive: number;
}

/** The files that a catalogue was made from. */
export interface GlyphCatalogMeta {
  sourceJsPath: string;
  sourceWasmPath: string;
  sourceJsSha256: string;
  sourceWasmSha256: string;
  maxGlyph: number;
  noGlyph: number;
}

export interface GlyphCatalogModule {
  /** The record of glyph g is element g. */
  GLYPH_CATALOG: readonly GlyphCatalogEntry[];
  GLYPH_CATALOG_META: GlyphCatalogMeta;
  GLYPH_CATALOG_RANGES: readonly GlyphCatalogRange[];
}
