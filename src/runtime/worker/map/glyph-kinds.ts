import type { RuntimeMapTile } from '../../protocol';
import { getGameBridge } from '../game/game-bridge';
import { countOrNull, normalizeNonNegativeInteger } from '../game/runtime-numbers';

// What a glyph number stands for. Each build has its own ranges and publishes where they begin; without
// those constants no glyph belongs to any kind.

const GLYPH_FLAG_UNEXPLORED = 1024;
const GLYPH_FLAG_NOTHING = 2048;

export function getGlyphConstants(): Record<string, string | number> | null {
  const constants = getGameBridge()?.constants?.GLYPH;
  return constants && typeof constants === 'object' ? constants : null;
}

/** The value of the first of these names that the build publishes. */
export function getGlyphConstantValue(...names: string[]): number | null {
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

/** Monsters, pets, remembered unseen monsters and detected ones; no corpses. */
export function isMonsterLikeGlyph(glyph: unknown): boolean {
  return isGlyphInRange(
    glyph,
    getGlyphConstantValue('GLYPH_MON_OFF'),
    getGlyphConstantValue('GLYPH_BODY_OFF', 'GLYPH_OBJ_OFF', 'GLYPH_CMAP_OFF'),
  );
}

/** Objects, boulders among them; no corpses and statues. */
export function isLootLikeGlyph(glyph: unknown): boolean {
  return isGlyphInRange(
    glyph,
    getGlyphConstantValue('GLYPH_OBJ_OFF'),
    getGlyphConstantValue('GLYPH_CMAP_OFF', 'GLYPH_EXPLODE_OFF', 'GLYPH_WARNING_OFF'),
  );
}

/** In the objects of every build, five follow the boulder. */
const BOULDER_PLACE_FROM_END = 6;

export function isBoulderGlyph(glyph: unknown): boolean {
  const end = getGlyphConstantValue('GLYPH_CMAP_OFF');
  return end !== null && countOrNull(glyph) === end - BOULDER_PLACE_FROM_END;
}

function isGlyphInRange(glyph: unknown, start: number | null, end: number | null): boolean {
  const number = countOrNull(glyph);
  return number !== null && start !== null && end !== null && number >= start && number < end;
}

export function isRenderableRuntimeMapTile(tile: RuntimeMapTile | null | undefined): boolean {
  return (
    Boolean(tile) &&
    countOrNull(tile?.glyph) !== null &&
    !isUndiscoveredOrNothingGlyph(tile?.glyph, tile?.glyphFlags)
  );
}

export function isMonsterLikeRuntimeMapTile(tile: RuntimeMapTile | null | undefined): boolean {
  return isMonsterLikeGlyph(tile?.glyph);
}

export function isLootLikeRuntimeMapTile(tile: RuntimeMapTile | null | undefined): boolean {
  return isLootLikeGlyph(tile?.glyph);
}
