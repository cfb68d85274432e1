import type { RuntimeVersion } from '../../../config/runtime-version';
import { type GameHelpers, getGameBridge, type MapGlyphDescription } from '../game/game-bridge';
import { countOrNull, truncatedOrNull } from '../game/runtime-numbers';

// How the game would draw a glyph at a cell, asked from the lookup functions that the build's glue installs.

/** What is known of a glyph's looks. */
export interface GlyphAppearance {
  char: string | null;
  color: number | null;
  tileIndex: number | null;
  symidx: number | null;
  glyphFlags: number | null;
}

export type GlyphDescriber = (glyph: number, x: number, y: number, flags?: number) => MapGlyphDescription;

/** The floor beneath whatever stands on a cell. */
export interface FloorUnderlay {
  glyph: number;
  char: string | null;
  color: number | null;
  tileIndex: number | null;
  symidx: number | null;
}

export interface FloorUnderlayFields {
  floorUnderlayGlyph: number | null;
  floorUnderlayChar: string | null;
  floorUnderlayColor: number | null;
  floorUnderlayTileIndex: number | null;
  floorUnderlaySymidx: number | null;
}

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
  const helper = getGameBridge()?.helpers?.[name];
  return typeof helper === 'function' ? helper : null;
}

export function getGlyphDescriber(version: RuntimeVersion): GlyphDescriber | null {
  return getGameHelper(version === '5.0' ? 'mapGlyphInfoHelper' : 'mapglyphHelper');
}

function extractGlyphInfoTileIndex(description: unknown): number | null {
  return countOrNull(firstNumber(description, 'tileidx', 'tileIdx'));
}

function extractGlyphInfoSymidx(description: unknown): number | null {
  return countOrNull(firstNumber(description, 'symidx', 'symIdx'));
}

function extractGlyphInfoGlyphFlags(description: unknown): number | null {
  return truncatedOrNull(firstNumber(description, 'glyphflags', 'glyphFlags', 'special'));
}

function firstNumber(description: unknown, ...names: string[]): unknown {
  if (!description || typeof description !== 'object') return null;
  const record = description as Record<string, unknown>;
  return names.map((name) => record[name]).find((value) => typeof value === 'number');
}

/** Updates `known` with what the description has. Tile, symbol and flags always come from the description. */
function readGlyphDescription(
  description: MapGlyphDescription | null | undefined,
  known: GlyphAppearance,
): GlyphAppearance {
  const character = description?.ch;
  return {
    char:
      typeof character === 'number'
        ? String.fromCharCode(character)
        : character === undefined || character === null
          ? known.char
          : String(character),
    color: truncatedOrNull(description?.color) ?? known.color,
    tileIndex: extractGlyphInfoTileIndex(description),
    symidx: extractGlyphInfoSymidx(description),
    glyphFlags: extractGlyphInfoGlyphFlags(description),
  };
}

/** Asks the game how it draws a glyph; gives `known` back when there is no describer or it fails. */
export function describeGlyphAt(
  describe: GlyphDescriber | null,
  glyph: number,
  x: number,
  y: number,
  known: GlyphAppearance,
  failureText: string,
): GlyphAppearance {
  if (!describe) return known;
  try {
    return readGlyphDescription(describe(glyph, x, y, 0), known);
  } catch (error) {
    console.log(failureText, error);
    return known;
  }
}

/** The floor at a cell, whatever stands on it; null where the hero knows none. */
export function askFloorGlyph(x: number, y: number): number | null {
  const floorGlyphAt = getGameHelper('floorGlyphAtHelper');
  const column = truncatedOrNull(x);
  const row = truncatedOrNull(y);
  if (!floorGlyphAt || column === null || row === null) return null;
  try {
    return countOrNull(floorGlyphAt(column, row));
  } catch (error) {
    console.log('[WARN] floorGlyphAtHelper failed:', error);
    return null;
  }
}

export function describeFloorUnderlay(
  glyph: number | null,
  x: number,
  y: number,
  describe: GlyphDescriber | null,
): FloorUnderlay | null {
  if (glyph === null) return null;
  const failureText = '[WARN] floor underlay mapGlyph decode failed:';
  const { char, color, tileIndex, symidx } = describeGlyphAt(
    describe,
    glyph,
    x,
    y,
    UNKNOWN_APPEARANCE,
    failureText,
  );
  return { glyph, char, color, tileIndex: tileIndex ?? lookUpFloorTileIndex(glyph), symidx };
}

function lookUpFloorTileIndex(glyph: number): number | null {
  try {
    return countOrNull(getGameHelper('tileIndexForGlyph')?.(glyph));
  } catch (error) {
    console.log('[WARN] floor underlay tileIndexForGlyph failed:', error);
    return null;
  }
}

export function floorUnderlayFields(floor: FloorUnderlay | null): FloorUnderlayFields {
  return {
    floorUnderlayGlyph: floor?.glyph ?? null,
    floorUnderlayChar: floor?.char ?? null,
    floorUnderlayColor: floor?.color ?? null,
    floorUnderlayTileIndex: floor?.tileIndex ?? null,
    floorUnderlaySymidx: floor?.symidx ?? null,
  };
}
