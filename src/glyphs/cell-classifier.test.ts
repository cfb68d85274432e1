/*
 * Runs the classifier against the real glyph registry, terrain sets and overrides, with nothing
 * mocked. Most cases name a map symbol by its index and let the active catalogue turn it into a
 * glyph; the others use glyph numbers directly. Catalogue and overrides are shared module state,
 * so the hooks select 3.6.7 before each test and clear the overrides after it, and a test that
 * needs another build switches for itself.
 */
import { afterEach, beforeEach, describe, expect, it, test } from 'vitest';
import { classifyGlyphCell, type GlyphCellInput } from './cell-classifier';
import { getCmapTerrainKind, getTerrainKindForChar, type TerrainKind } from './cmap-terrain';
import {
  clearGlyphOverrides,
  dumpGlyphOverrides,
  setGlyphKindOverride,
  setGlyphOverride,
} from './glyph-overrides';
import { getGlyphForCmapIndex, setActiveGlyphCatalog } from './glyph-registry';

/**
 * These four are glyph numbers in the 3.6.7 catalogue, not symbol indices.
 */
const BEAM = 2509;
const PET = 381;
const OBJECT = 1907;
const STATUE = 5595;

// The arrow hands back the result of the call, so that Vitest waits for the catalogue before the
// test begins.
beforeEach(() => setActiveGlyphCatalog('3.6.7'));
afterEach(clearGlyphOverrides);

function classifySymbol(index: number, input: Partial<GlyphCellInput> = {}) {
  // A symbol without a glyph becomes -1. The input is spread last and could replace even the
  // glyph.
  return classifyGlyphCell({ glyph: getGlyphForCmapIndex(index) ?? -1, ...input });
}

// The lists probe the edges of the ranges: in 3.6.7, 11 is the last wall piece, 42 and 64 are the
// first and last trap, and 65 is already a feature.
test.each<[string, Partial<Record<TerrainKind, number[]>>]>([
  [
    '3.6.7',
    {
      dark_wall: [0],
      wall: [1, 11, 17, 38],
      dark_floor: [20, 21],
      floor: [12, 19, 22],
      stairs_up: [23, 25],
      stairs_down: [24, 26],
      fountain: [31],
      water: [32, 41],
      lava: [34],
      ice: [33],
      air: [39],
      cloud: [40],
      trap: [42, 64],
      feature: [27, 28, 30, 65],
    },
  ],
  [
    '5.0',
    {
      dark_floor: [20, 22],
      floor: [21, 23, 24],
      stairs_up: [29],
      stairs_down: [32],
      water: [38, 48],
      lava: [40, 41],
      ice: [39],
      air: [46],
      cloud: [47],
      trap: [49, 73],
      feature: [33, 36],
    },
  ],
  [
    'slashem',
    {
      dark_floor: [20],
      floor: [21],
      stairs_up: [22],
      stairs_down: [25],
      fountain: [31],
      trap: [42, 63],
      feature: [26, 29, 64],
    },
  ],
])('map symbols of %s', async (runtime, kinds) => {
  await setActiveGlyphCatalog(runtime);
  for (const [kind, indices] of Object.entries(kinds)) {
    // Whole lists are compared, so a failure shows which index went astray.
    expect(indices.map(getCmapTerrainKind)).toEqual(indices.map(() => kind));
  }
});

it('lets a character say what a symbol is, where it says it clearly', () => {
  // Symbol 19 is plain floor, neither sink, grave nor lava, so the character alone decides; a dot
  // or null leaves it to the symbol.
  expect(['<', '>', '_', '}', '{', '.', null].map((char) => getTerrainKindForChar(19, char))).toEqual([
    'stairs_up',
    'stairs_down',
    'feature',
    'water',
    'fountain',
    null,
    null,
  ]);
  // The same characters on symbols that give them another sense. On a wall "|" says nothing, as it
  // may be just a wall piece.
  const [sink, grave, lava, wall] = [30, 28, 34, 1];
  expect(getTerrainKindForChar(lava, '}')).toBe('lava');
  expect(getTerrainKindForChar(sink, '{')).toBe('feature');
  expect(getTerrainKindForChar(grave, '|')).toBe('feature');
  expect(getTerrainKindForChar(wall, '|')).toBeNull();
});

it('tells lava from water also where the game sends no symbol with its character', () => {
  // No symbol index is passed, so it has to come from the glyph: 34 is in the lava set, 32 is not.
  const kinds = [32, 34].map((symbol) => classifySymbol(symbol, { runtimeChar: '}' }).materialKind);
  expect(kinds).toEqual(['water', 'lava']);
});

it('asks the character seen now, then the remembered one, then the catalogue’s', () => {
  const glyph = getGlyphForCmapIndex(19) as number;
  const priorTerrain = { glyph, char: '<', color: null, tileIndex: null, symidx: null };
  expect(classifyGlyphCell({ glyph, runtimeChar: '>', priorTerrain }).materialKind).toBe('stairs_down');
  // "\0" is not printable, so the remembered "<" counts. Below, "\x7f" is skipped too, and with
  // nothing remembered the catalogue's character is left.
  expect(classifyGlyphCell({ glyph, runtimeChar: '\0', priorTerrain }).materialKind).toBe('stairs_up');
  expect(classifyGlyphCell({ glyph, runtimeChar: '\x7f' }).materialKind).toBe('floor');
});

it('walks on whatever shows a dot', () => {
  expect(classifySymbol(0)).toMatchObject({ materialKind: 'dark_wall', geometryKind: 'wall', isWall: true });
  const floor = { geometryKind: 'floor', isWall: false };
  expect(classifySymbol(0, { runtimeChar: '.' })).toMatchObject({ materialKind: 'floor', ...floor });
  expect(classifySymbol(15)).toMatchObject({ materialKind: 'door', isWall: true });
  // A closed door that shows a dot keeps its material and loses only its wall shape, unlike the
  // solid stone above.
  expect(classifySymbol(15, { runtimeChar: '.' })).toMatchObject({ materialKind: 'door', ...floor });
  // The dot of an override flattens as well, and beats the isWall given beside it.
  setGlyphKindOverride('cmap', { glyphChar: '.', isWall: true });
  expect(classifySymbol(1)).toMatchObject({ materialKind: 'floor', ...floor });
});

test.each([
  [PET, 'monster_friendly', 'friendly', '#F7FFF9', null],
  [0, 'monster_hostile', 'hostile', '#FFF5F5', null],
  [STATUE, 'monster_neutral', 'neutral', '#F3F8FF', null],
  [OBJECT, 'item', 'unknown', '#FFF7D6', null],
  [BEAM, 'effect_zap', 'hostile', '#F3FBFF', 'zap'],
  [99999, 'default', 'unknown', '#F4F4F4', null],
])('glyph %i is %s, %s, %s', (glyph, materialKind, disposition, textColor, effectKind) => {
  // The beam is hostile but has the colour of its effect, which goes before that of its
  // disposition. The number 99999 shows what an unknown glyph gets.
  const look = { materialKind, disposition, textColor, effectKind, isWall: false, darkenFactor: 1 };
  expect(classifyGlyphCell({ glyph })).toMatchObject(look);
});

describe('remembered terrain under a thing that the game shows by the glyph of darkness', () => {
  // Corridors give 0.45, other dark symbols and solid stone 0.6. Symbol 21 of 5.0 is a lit floor,
  // which hides nothing and stays at 1.
  it.each([
    ['3.6.7', 21, 0.45],
    ['3.6.7', 20, 0.6],
    ['5.0', 22, 0.45],
    ['slashem', 20, 0.45],
    ['5.0', 0, 0.6],
    ['5.0', 21, 1],
  ])('%s, symbol %i: drawn at %f', async (runtime, index, darkenFactor) => {
    await setActiveGlyphCatalog(runtime);
    const fountain = getGlyphForCmapIndex(runtime === '5.0' ? 37 : 31) as number;
    const priorTerrain = { glyph: fountain, char: '{', color: 4, tileIndex: 881, symidx: null };
    // The kind "obj" on a dark symbol is what makes the cell count as a thing lying on remembered
    // ground.
    const cell = classifySymbol(index, { runtimeKind: 'obj', runtimeChar: '?', priorTerrain });
    // The character is still the thing's own, though the fountain is what gets drawn.
    expect(cell).toMatchObject({ darkenFactor, glyphChar: '?' });
    expect(cell.effective.glyph === fountain).toBe(darkenFactor < 1);
  });
});

describe('overrides', () => {
  it('replace what they name, the glyph’s before its kind’s', () => {
    const override = { materialKind: 'trap', darkenFactor: 0.3 } as const;
    setGlyphOverride(OBJECT, override);
    setGlyphKindOverride('obj', { materialKind: 'water', glyphChar: 'xy' });
    // The two overrides are merged: material and darkening come from the glyph's, the character
    // from the kind's, cut to its first letter.
    expect(classifyGlyphCell({ glyph: OBJECT })).toMatchObject({ ...override, glyphChar: 'x' });
    expect(classifyGlyphCell({ glyph: OBJECT + 1 })).toMatchObject({
      materialKind: 'water',
      darkenFactor: 1,
    });
    // Changing a dump must not reach the stored overrides.
    dumpGlyphOverrides().byGlyph[OBJECT].darkenFactor = 0.9;
    expect(classifyGlyphCell({ glyph: OBJECT }).darkenFactor).toBe(0.3);
  });

  it('recolour the text with the disposition and the effect, unless they name a colour', () => {
    // Without its effect the beam falls back to the colour of its disposition, which is hostile.
    setGlyphOverride(BEAM, { effectKind: null });
    expect(classifyGlyphCell({ glyph: BEAM })).toMatchObject({ effectKind: null, textColor: '#FFF5F5' });
    setGlyphOverride(BEAM, { effectKind: null, disposition: 'friendly' });
    expect(classifyGlyphCell({ glyph: BEAM }).textColor).toBe('#F7FFF9');
    setGlyphOverride(BEAM, { effectKind: null, textColor: '#123456' });
    expect(classifyGlyphCell({ glyph: BEAM }).textColor).toBe('#123456');
  });
});
