/*
 * Checks the table that leads tiles of the 5.0 layout to the 3.6.7 layout, and the way back. Most
 * cases are fixed numbers, but one test names the tiles of both layouts from the game tables and
 * compares the names, so it doesn't rest on the remap itself. A negative entry marks a substitute:
 * its absolute value is the older tile to draw.
 */
import { describe, expect, it } from 'vitest';
import { glyphMeaning, glyphTile, maxGlyph } from '../../games/tables/glyph-layout';
import { MAP_SYMBOLS } from '../../games/tables/map-symbols';
import { MONSTERS } from '../../games/tables/monsters';
import { OBJECTS } from '../../games/tables/objects';
import {
  buildLegacyTileRemap,
  needsLegacyTileRemap,
  remapLegacyTileIndex,
  remapLegacyTileIndexSigned,
  unmapLegacyTileIndex,
} from './legacy-tile-remap';

/** Women whose tile the older layout has under a name of its own. */
const FEMALE_NAMES: Record<string, string> = { caveman: 'cavewoman', priest: 'priestess' };

/** What each tile of a build's layout shows, by name. */
function tileSubjects(build: '3.6.7' | '5.0'): Map<number, string> {
  const subjects = new Map<number, string>();
  for (let glyph = 0; glyph < maxGlyph(build); glyph++) {
    const meaning = glyphMeaning(build, glyph);
    const tile = glyphTile(build, glyph);
    // The first glyph that shows a tile names it; later glyphs with the same tile and further
    // parts of a picture are passed over.
    if (!meaning || subjects.has(tile) || meaning.part > 0) continue;
    const { index, kind, subject, female } = meaning;
    if (kind === 'body' || kind === 'swallow') continue;
    // Functions, so that only the table that the subject belongs to is read; the index may not
    // exist in the others.
    const names = {
      monster: () => {
        const { name } = MONSTERS[build][index];
        return `${kind === 'statue' ? 'statue of ' : ''}${(female && FEMALE_NAMES[name]) || name}`;
      },
      object: () => OBJECTS[build][index].tileName,
      symbol: () => MAP_SYMBOLS[build][index].key,
      offset: () => `${kind} ${index}`,
    };
    subjects.set(tile, names[subject]());
  }
  return subjects;
}

describe('legacy tile remap', () => {
  it('covers the whole 5.0 layout', () => {
    const remap = buildLegacyTileRemap();
    expect(remap).toHaveLength(2320);
    // The 5.0 layout has two tiles for each of these monsters, and both lead to the one older
    // tile.
    expect(remap.slice(0, 6)).toEqual([0, 0, 1, 1, 2, 2]);
    // Tiles 2304 to 2319 all share the last older tile, 1476.
    expect(remap.slice(-17)).toEqual([1475, ...Array(16).fill(1476)]);
    expect(Math.min(...remap)).toBe(-1294);
    expect(Math.max(...remap)).toBe(1476);
    expect(remap.filter((entry) => entry < 0)).toHaveLength(54);
  });

  it('leads every tile to the same thing in the older layout', () => {
    const older = tileSubjects('3.6.7');
    const olderNames = new Set(older.values());
    // Keeps the offending pairs, so a failure shows which tile and name went wrong. A name that
    // the older layout lacks passes with either sign.
    const wrong = [...tileSubjects('5.0')].filter(([tile, name]) => {
      const legacy = remapLegacyTileIndexSigned(tile);
      // Only what the older game lacks may have a substitute.
      return legacy < 0
        ? olderNames.has(name) && name !== 'altar'
        : olderNames.has(name) && older.get(legacy) !== name;
    });
    expect(wrong).toEqual([]);
  });

  // Tile 82 has the entry -38, which only the signed variant shows as such. Fractions are cut, 7.9
  // to 7, while numbers outside the table and NaN come back unchanged.
  it.each([
    [82, 38, -38],
    [788, 393, 393],
    [942, 525, 525],
    [943, 525, 525],
    [2319, 1476, 1476],
    [7.9, 3, 3],
    [2320, 2320, 2320],
    [-5, -5, -5],
    [Number.NaN, Number.NaN, Number.NaN],
  ])('remaps tile %s to %s, signed %s', (tile, legacy, signed) => {
    expect(remapLegacyTileIndex(tile)).toBe(legacy);
    expect(remapLegacyTileIndexSigned(tile)).toBe(signed);
  });

  // Where several 5.0 tiles share an older one, the first is given: 1 leads to 2, not 3, and 1476
  // to 2304. Tile 38 gives 76 and not 82, which merely borrows it.
  it.each([
    [0, 0],
    [1, 2],
    [38, 76],
    [394, 789],
    [411, 791],
    [877, 1305],
    [916, 916],
    [1476, 2304],
    [-3, -3],
  ])('finds the 5.0 tile of tile %s: %s', (legacy, tile) => {
    expect(unmapLegacyTileIndex(legacy)).toBe(tile);
  });

  // The older layout ends at tile 1476, so a full atlas has 1477 tiles. Without a named layout
  // that count is enough; naming 3.4.3 or 5.0 rules the translation out even though the count
  // fits.
  it('translates only short atlases of the older layout, and only for the 5.0 game', () => {
    expect(needsLegacyTileRemap('5.0', 1477, '3.6.7')).toBe(true);
    expect(needsLegacyTileRemap('5.0', 1477)).toBe(true);
    expect(needsLegacyTileRemap('5.0', 2320, '3.6.7')).toBe(false);
    expect(needsLegacyTileRemap('5.0', 0)).toBe(false);
    expect(needsLegacyTileRemap('5.0', 1477, '3.4.3')).toBe(false);
    expect(needsLegacyTileRemap('5.0', 1477, '5.0')).toBe(false);
    expect(needsLegacyTileRemap('3.6.7', 1477)).toBe(false);
  });
});
