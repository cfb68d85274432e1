/*
 * Holds the generated catalogue of each build against known numbers. The first suite runs once per
 * build and checks the structure: positions, ranges and source data. The tests after it pick
 * single glyphs whose values show how a build numbers its monsters, pets and map symbols. The last
 * one sends columns of numbers through packing and unpacking, without a catalogue.
 */
import { describe, expect, test } from 'vitest';
import * as catalog5 from './generated/glyph-catalog.5.generated';
import * as catalog367 from './generated/glyph-catalog.367.generated';
import * as catalogSlashem from './generated/glyph-catalog.slashem.generated';
import type { GlyphCatalogModule } from './glyph-catalog';
import { packColumn, unpackColumn } from './packed-catalog';

const CATALOGS: [build: string, catalog: GlyphCatalogModule, glyphs: number, kinds: number, file: string][] =
  [
    ['3.6.7', catalog367, 5976, 13, 'nethack-367'],
    ['5.0', catalog5, 9624, 15, 'nethack-5'],
    ['slashem', catalogSlashem, 8665, 12, 'slashem'],
  ];

describe.each(CATALOGS)('the catalogue of %s', (_build, catalog, glyphs, kinds, file) => {
  test('has every glyph once, in ranges without gaps', () => {
    const { GLYPH_CATALOG, GLYPH_CATALOG_META, GLYPH_CATALOG_RANGES } = catalog;
    expect(GLYPH_CATALOG).toHaveLength(glyphs);
    // Lookups index the array by glyph number, so a record out of place would be returned for the
    // wrong glyph.
    expect(GLYPH_CATALOG.every((entry, position) => entry.glyph === position)).toBe(true);
    // Of the hash only the form is checked. Both maxGlyph and noGlyph equal the count, so they lie
    // one past the last glyph.
    expect(GLYPH_CATALOG_META).toMatchObject({
      sourceJsPath: `public/${file}.js`,
      sourceWasmPath: `public/${file}.wasm`,
      sourceWasmSha256: expect.stringMatching(/^[0-9a-f]{64}$/),
      maxGlyph: glyphs,
      noGlyph: glyphs,
    });
    expect(new Set(GLYPH_CATALOG_RANGES.map(({ kind }) => kind)).size).toBe(kinds);
    // Carries the end of one range to the start of the next: the first must begin at 0 and the
    // last end at the glyph count, so a gap or an overlap fails.
    let next = 0;
    for (const { key, kind, start, endExclusive } of GLYPH_CATALOG_RANGES) {
      expect([key, start]).toEqual([`GLYPH_${kind.toUpperCase()}_OFF`, next]);
      expect(GLYPH_CATALOG.slice(start, endExclusive).every((entry) => entry.kind === kind)).toBe(true);
      next = endExclusive;
    }
    expect(next).toBe(glyphs);
  });
});

test('3.6.7 shows its glyphs as the game does', () => {
  const { GLYPH_CATALOG } = catalog367;
  const giantAnt = { ch: 97, asciiChar: 'a', color: 8, tileIndex: 0, special: 0, mgflags: 0 };
  expect(GLYPH_CATALOG[0]).toEqual({ glyph: 0, kind: 'mon', ...giantAnt });
  // The 381 monsters are numbered again as pets, so pet 381 + 0 looks like monster 0 but for its
  // flags.
  expect(GLYPH_CATALOG[381]).toEqual({ glyph: 381, kind: 'pet', ...giantAnt, special: 8 });
  expect(GLYPH_CATALOG[763]).toEqual({ glyph: 763, kind: 'detect', ...giantAnt, special: 4 });
  // The single glyph between the last pet, 381 + 380 = 761, and the first detected monster, 763.
  expect(GLYPH_CATALOG[762]).toMatchObject({ asciiChar: 'I', tileIndex: 393, special: 2 });
  // Tiles run ahead of glyphs by a growing distance, 1 here and 12 at glyph 380, so a tile can't
  // be computed from its glyph.
  expect(GLYPH_CATALOG[27].tileIndex).toBe(28);
  expect(GLYPH_CATALOG[380]).toMatchObject({ asciiChar: '@', tileIndex: 392 });
  // The room's floor, and the boulder.
  expect(GLYPH_CATALOG[2359 + 19]).toMatchObject({ kind: 'cmap', asciiChar: '.', tileIndex: 869 });
  expect(GLYPH_CATALOG[2353]).toMatchObject({ kind: 'obj', tileIndex: 844 });
});

test('5.0 has two pictures of each monster', () => {
  const { GLYPH_CATALOG } = catalog5;
  const giantAnt = {
    kind: 'mon',
    ch: 0,
    asciiChar: 'a',
    color: 3,
    ttychar: 97,
    framecolor: 0,
    symidx: 124,
    customcolor: 0,
    color256idx: 0,
    x: 0,
    y: 0,
    mgflags: 0,
  };
  expect(GLYPH_CATALOG[0]).toEqual({ ...giantAnt, glyph: 0, tileIndex: 0, glyphflags: 4097 });
  // The second picture of monster 0 comes 383 glyphs later but has the very next tile; besides the
  // glyph number, only the tile and glyphflags differ.
  expect(GLYPH_CATALOG[383]).toEqual({ ...giantAnt, glyph: 383, tileIndex: 1, glyphflags: 8193 });
  expect(GLYPH_CATALOG[1].color).toBe(11);
  expect(GLYPH_CATALOG[27].tileIndex).toBe(56);
  expect(GLYPH_CATALOG[381]).toMatchObject({ asciiChar: '@', color: 15, tileIndex: 784, symidx: 176 });
  // The last of the map symbols, of which some have several glyphs.
  expect(GLYPH_CATALOG[4050]).toMatchObject({ kind: 'cmap', symidx: 73, tileIndex: 1349 });
});

test("SLASH'EM numbers more monsters", () => {
  const { GLYPH_CATALOG } = catalogSlashem;
  expect(GLYPH_CATALOG[610]).toMatchObject({ kind: 'mon', asciiChar: '@', tileIndex: 635 });
  // With 611 monsters the pets begin at 611, where 3.6.7 has them at 381.
  expect(GLYPH_CATALOG[611]).toMatchObject({ kind: 'pet', asciiChar: 'a', tileIndex: 0, special: 8 });
  // The corridor is at place 20 here and not at 21, as this build has no dark room floor before
  // it.
  expect(GLYPH_CATALOG[3592 + 20]).toMatchObject({ kind: 'cmap', asciiChar: '#', tileIndex: 1195 });
});

test('a packed column comes back whole', () => {
  // Empty, single, constant, evenly falling past zero and repeating columns, so that runs and the
  // breaks between them are both met.
  for (const column of [[], [7], [3, 3, 3], [5, 3, 1, -1, 4, 4, 9], [0, 1, 2, 0, 1, 2]]) {
    expect(unpackColumn(packColumn(column))).toEqual(column);
  }
});
