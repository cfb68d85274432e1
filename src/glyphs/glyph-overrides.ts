import type { GlyphCellClassification } from './cell-classifier';

/**
 * Replaces parts of how a glyph is drawn. For trying things out from the browser's console; a cell follows when
 * it is next drawn.
 */
export type GlyphOverride = Partial<
  Pick<
    GlyphCellClassification,
    | 'materialKind'
    | 'geometryKind'
    | 'isWall'
    | 'glyphChar'
    | 'textColor'
    | 'darkenFactor'
    | 'disposition'
    | 'effectKind'
  >
>;

export interface GlyphOverrideSnapshot {
  byGlyph: Record<number, GlyphOverride>;
  byKind: Record<string, GlyphOverride>;
}

const GLYPH_OVERRIDES_BY_GLYPH = new Map<number, GlyphOverride>();
const GLYPH_OVERRIDES_BY_KIND = new Map<string, GlyphOverride>();

export function setGlyphOverride(glyph: number, override: GlyphOverride): void {
  GLYPH_OVERRIDES_BY_GLYPH.set(glyph, { ...override });
}

export function clearGlyphOverride(glyph: number): void {
  GLYPH_OVERRIDES_BY_GLYPH.delete(glyph);
}

export function setGlyphKindOverride(kind: string, override: GlyphOverride): void {
  GLYPH_OVERRIDES_BY_KIND.set(kind, { ...override });
}

export function clearGlyphKindOverride(kind: string): void {
  GLYPH_OVERRIDES_BY_KIND.delete(kind);
}

export function clearGlyphOverrides(): void {
  GLYPH_OVERRIDES_BY_GLYPH.clear();
  GLYPH_OVERRIDES_BY_KIND.clear();
}

export function dumpGlyphOverrides(): GlyphOverrideSnapshot {
  return structuredClone({
    byGlyph: Object.fromEntries(GLYPH_OVERRIDES_BY_GLYPH),
    byKind: Object.fromEntries(GLYPH_OVERRIDES_BY_KIND),
  });
}

/** Joins what is set for the glyph and for its kind; where both set a field, the glyph's value counts. */
export function resolveGlyphOverride(glyph: number, kind: string): GlyphOverride | null {
  const byGlyph = GLYPH_OVERRIDES_BY_GLYPH.get(glyph);
  const byKind = GLYPH_OVERRIDES_BY_KIND.get(kind);
  return byGlyph || byKind ? { ...byKind, ...byGlyph } : null;
}
