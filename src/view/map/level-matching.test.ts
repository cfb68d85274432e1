/*
 * Draws each level as one row of characters, turns the row into tile signatures and lets
 * `selectLevelByWalls` compare the seen row with the known ones. The expected result is the index
 * of a known row, or null when none fits or two fit equally well.
 */
import { beforeAll, expect, test } from 'vitest';
import { setActiveGlyphCatalog } from '../../glyphs/glyph-registry';
import { selectLevelByWalls } from './level-matching';
import { SYMBOL, symbol } from './map-fixture';
import { getTileKey } from './tile-key';
import { buildTileStateSignatureFromPayload } from './tile-state-signature';

// Vitest waits for the returned promise, so the catalog is active before a test builds rows with
// `symbol`.
beforeAll(() => setActiveGlyphCatalog('3.6.7'));

/** A row of cells: "#" is a wall, "." floor and " " nothing seen. */
function level(row: string) {
  const cells = [...row].flatMap((cell, x) => {
    // A blank gets no entry at all. In "#### " the fifth cell is therefore unknown, and a wall
    // seen there counts as one mismatch beside four matches, which is tolerated.
    if (cell === ' ') return [];
    const look = symbol(cell === '#' ? SYMBOL.wall : SYMBOL.floor);
    return [[getTileKey(x, 1), buildTileStateSignatureFromPayload({ x, y: 1, ...look })] as const];
  });
  return new Map(cells);
}

// The tolerated mismatches are the larger of 3 and 18 % of the comparisons, rounded down: 20 cells
// give 3, so 4 fail, while 30 cells give 5. In the last case the ratios 1 and 0.975 are less than
// 0.03 apart and the mismatches differ by one, so neither level wins.
test.each<[string, seen: string, known: string[], found: number | null]>([
  ['the same walls', '####', ['####'], 0],
  ['too few walls to compare', '###', ['###'], null],
  ['few walls among much floor', '####......', ['####......'], null],
  ['a wall where nothing was seen before', '#####', ['#### '], 0],
  ['3 of 20 that differ', '#'.repeat(20), [`${'#'.repeat(17)}...`], 0],
  ['4 of 20 that differ', '#'.repeat(20), [`${'#'.repeat(16)}....`], null],
  ['5 of 30 that differ', '#'.repeat(30), [`${'#'.repeat(25)}.....`], 0],
  ['as many that differ as agree', '######', ['###...'], null],
  ['the better of two', '#'.repeat(12), [`${'#'.repeat(10)}..`, '#'.repeat(12)], 1],
  ['two that are too much alike', '#'.repeat(40), [`${'#'.repeat(39)}.`, '#'.repeat(40)], null],
])('finds a level by its walls: %s', (_, seen, known, found) => {
  const levels = known.map((row, index) => [index, level(row)] as const);
  expect(selectLevelByWalls(level(seen), levels)).toBe(found);
});
