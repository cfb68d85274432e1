import type { RuntimeMapTile } from '../../protocol';
import { getGameBridge } from '../game/game-bridge';
import { countOrNull, normalizeNonNegativeInteger } from '../game/runtime-numbers';

// What a glyph number stands for. Each build has its own ranges and publishes where they begin; without
// those constants no glyph belongs to any kind.

const GLYPH_FLAG_UNEXPLORED = 1024;
const GLYPH_FLAG_NOTHING = 2048;

function getGlyphConstants(): Record<string, string | number> | null {
  const constants = getGameBridge()?.constants?.GLYPH;
  return constants && typeof constants === 'object' ? constants : null;
}

/** The value of the first of these names that the build publishes. */
function getGlyphConstantValue(...names: string[]): number | null {
  const constants = getGlyphConstants();
  if (!constants) return null;
  for (const name of names) {
    const value = normalizeNonNegativeInteger(constants[name]);
    if (value !== null) return value;
  }
  return null;
}

/** The glyph number that stands for "no glyph" in a menu line. */
export function getNoGlyphValue(): number | null {
  return getGlyphConstantValue('NO_GLYPH', 'MAX_GLYPH');
}

/** The cell shows nothing that the view should draw. */
export function isUndiscoveredOrNothingGlyph(glyph: unknown, glyphFlags: unknown = null): boolean {
  const number = countOrNull(glyph);
  if (number === null) return false;
  if (number === getGlyphConstantValue('GLYPH_UNEXPLORED', 'GLYPH_UNEXPLORED_OFF')) return true;
  if (number === getGlyphConstantValue('GLYPH_NOTHING', 'GLYPH_NOTHING_OFF')) return true;
  const flags = normalizeNonNegativeInteger(glyphFlags) ?? 0;
  return (flags & (GLYPH_FLAG_UNEXPLORED | GLYPH_FLAG_NOTHING)) !== 0;
}

export function isRenderableRuntimeMapTile(tile: RuntimeMapTile | null | undefined): boolean {
  return (
    Boolean(tile) &&
    countOrNull(tile?.glyph) !== null &&
    !isUndiscoveredOrNothingGlyph(tile?.glyph, tile?.glyphFlags)
  );
}
