import type { RuntimeVersion } from '../../../config/runtime-version';
import type { MapCellGlyph } from '../../protocol';
import { type GameHelpers, getGameBridge, type MapGlyphDescription } from '../game/game-bridge';
import { countOrNull, truncatedOrNull } from '../game/runtime-numbers';

// How the game would draw a glyph at a cell, asked from the lookup functions that the build's glue installs.

/** What is known of a glyph's looks. */
export type GlyphAppearance = Pick<MapCellGlyph, 'char' | 'color' | 'tileIndex' | 'symidx' | 'glyphFlags'>;

/** The floor beneath whatever stands on a cell. */
export type FloorUnderlay = Pick<MapCellGlyph, Extract<keyof MapCellGlyph, `floorUnderlay${string}`>>;

export const UNKNOWN_APPEARANCE: GlyphAppearance = {
  char: null,
  color: null,
  tileIndex: null,
  symidx: null,
  glyphFlags: null,
};

/** A lookup function of the build, or null when the build has none of that name. */
export function getGameHelper<Name extends keyof GameHelpers>(
  name: Name,
): NonNullable<GameHelpers[Name]> | null {
  return getGameBridge()?.helpers?.[name] ?? null;
}

function extractGlyphInfoTileIndex({ tileidx, tileIdx }: MapGlyphDescription): number | null {
  return countOrNull(tileidx ?? tileIdx);
}

function extractGlyphInfoSymidx({ symidx }: MapGlyphDescription): number | null {
  return countOrNull(symidx);
}

function extractGlyphInfoGlyphFlags({ glyphflags, special }: MapGlyphDescription): number | null {
  return truncatedOrNull(glyphflags ?? special);
}

/** Asks the game how it draws a glyph; gives `known` back when it can't tell, and its character and colour when they lack. */
export function describeGlyphAt(
  version: RuntimeVersion,
  glyph: number,
  x: number,
  y: number,
  known: GlyphAppearance = UNKNOWN_APPEARANCE,
): GlyphAppearance {
  const describe = getGameHelper(version === '5.0' ? 'mapGlyphInfoHelper' : 'mapglyphHelper');
  if (!describe) return known;
  try {
    const description = describe(glyph, x, y, 0);
    const { ch = known.char, color = known.color } = description;
    return {
      char: typeof ch === 'number' ? String.fromCharCode(ch) : ch,
      color,
      tileIndex: extractGlyphInfoTileIndex(description),
      symidx: extractGlyphInfoSymidx(description),
      glyphFlags: extractGlyphInfoGlyphFlags(description),
    };
  } catch (error) {
    console.log(`⚠️ Error getting glyph info for ${glyph}:`, error);
    return known;
  }
}

export function lookUpTileIndex(glyph: number): number | null {
  return countOrNull(getGameHelper('tileIndexForGlyph')?.(glyph));
}

/** The floor at a cell, whatever stands on it; null where the hero knows none. */
export function askFloorGlyph(x: number, y: number): number | null {
  return countOrNull(getGameHelper('floorGlyphAtHelper')?.(x, y));
}

export function describeFloorUnderlay(
  version: RuntimeVersion,
  glyph: number | null,
  x: number,
  y: number,
): FloorUnderlay {
  const looks = glyph === null ? UNKNOWN_APPEARANCE : describeGlyphAt(version, glyph, x, y);
  return {
    floorUnderlayGlyph: glyph,
    floorUnderlayChar: looks.char,
    floorUnderlayColor: looks.color,
    floorUnderlayTileIndex: looks.tileIndex ?? (glyph === null ? null : lookUpTileIndex(glyph)),
    floorUnderlaySymidx: looks.symidx,
  };
}
