import type { RuntimeVersion } from '../../config/runtime-version';
import type { GlyphCatalogEntry } from '../../glyphs/glyph-catalog';
import { needsLegacyTileRemap, remapLegacyTileIndex } from '../../glyphs/legacy-tile-remap';

// How the tile pickers name what a tile stands for.

const LAST_CODE_POINT = 0x10ffff;

function codePointToString(code: number | undefined): string | null {
  const isCodePoint = code !== undefined && Number.isInteger(code) && code >= 0 && code <= LAST_CODE_POINT;
  return isCodePoint ? String.fromCodePoint(code) : null;
}

export function describeGlyphCharacter(character: string): string {
  if (character === ' ') return 'space';
  const code = character.codePointAt(0) ?? 0;
  if (code >= 32 && code !== 127) return `'${character}'`;
  return `U+${code.toString(16).toUpperCase().padStart(4, '0')}`;
}

/** The character of each tile: that of its first glyph, unless only a later one has anything to show. */
export function buildTileCharacterMap(
  catalogue: readonly (Pick<GlyphCatalogEntry, 'tileIndex' | 'ch' | 'ttychar'> | null | undefined)[],
): Map<number, string> {
  const characters = new Map<number, string>();
  for (const entry of catalogue) {
    const tileIndex = Math.trunc(entry?.tileIndex ?? -1);
    const character = codePointToString(entry?.ch || entry?.ttychar);
    if (!(tileIndex >= 0) || character === null) continue;
    const known = characters.get(tileIndex);
    if (known === undefined || (known.trim() === '' && character.trim() !== ''))
      characters.set(tileIndex, character);
  }
  return characters;
}

/** Where the tile of a build stands in the atlas in use. */
export function remapTileIndexForRuntime(
  runtimeVersion: RuntimeVersion,
  tileIndex: number,
  tileCount: number,
): number {
  if (!(tileIndex >= 0)) return tileIndex;
  const index = Math.trunc(tileIndex);
  return needsLegacyTileRemap(runtimeVersion, tileCount) ? remapLegacyTileIndex(index) : index;
}
