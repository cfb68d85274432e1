import {
  getActiveGlyphCatalogRuntime,
  getGlyphCatalogEntry,
  getGlyphKindRange,
} from '../../glyphs/glyph-registry';

const BOULDER_CHAR_CODE = 96;
/** The boulder's place in the 5.0 build's table of symbols. */
const BOULDER_SYMIDX = 192;

/** Those of the build that was last asked about. */
let boulders: { runtime: string; glyphs: ReadonlySet<number> } | null = null;

export function isBoulderGlyphByCatalog(glyph: number): boolean {
  const runtime = getActiveGlyphCatalogRuntime();
  if (boulders?.runtime !== runtime) boulders = { runtime, glyphs: findBoulderGlyphs() };
  return boulders.glyphs.has(glyph);
}

/** Rocks of all kinds share the boulder's character, and the boulder comes first among them. */
function findBoulderGlyphs(): ReadonlySet<number> {
  const { start, endExclusive } = getGlyphKindRange('obj') ?? { start: 0, endExclusive: 0 };
  const objects = Array.from({ length: endExclusive - start }, (_, i) => getGlyphCatalogEntry(start + i));
  const boulders = objects.filter((entry) => entry?.symidx === BOULDER_SYMIDX);
  const lookalikes = objects.filter((entry) => (entry?.ttychar ?? entry?.ch) === BOULDER_CHAR_CODE);
  const found = boulders.length > 0 ? boulders : lookalikes.slice(0, 1);
  return new Set(found.flatMap((entry) => entry?.glyph ?? []));
}
