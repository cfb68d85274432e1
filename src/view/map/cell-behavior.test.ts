/*
 * Classifies map symbols of several builds and checks which of the cell tests each one passes,
 * then checks the search for the boulder's glyph. The glyph catalog is shared by the whole module
 * graph, so each case must activate its own before it asks for a glyph.
 */
import { expect, it, test } from 'vitest';
import { classifyGlyphCell, type GlyphCellClassification } from '../../glyphs/cell-classifier';
import { getGlyphForCmapIndex, setActiveGlyphCatalog } from '../../glyphs/glyph-registry';
import { isBoulderGlyphByCatalog } from './boulder-glyphs';
import {
  isAltarLikeBehavior,
  isIronBarsLikeBehavior,
  isOpenDoorFloorBehavior,
  isSinkLikeBehavior,
  isTombstoneLikeBehavior,
  shouldRenderFlatFeatureUnderPlayer,
  shouldUseRaisedSpecialTileBillboardInTiles,
} from './cell-behavior';

const isRaised = shouldUseRaisedSpecialTileBillboardInTiles;
const isFlat = shouldRenderFlatFeatureUnderPlayer;
/**
 * Expected lists must name their tests in this order, because the filter keeps it and the
 * comparison heeds it.
 */
const SYMBOL_TESTS = [
  isAltarLikeBehavior,
  isSinkLikeBehavior,
  isTombstoneLikeBehavior,
  isOpenDoorFloorBehavior,
  isIronBarsLikeBehavior,
  isRaised,
  isFlat,
];

// The keys are symbol indexes of that one build: 27 is the altar in 3.6.7 but the tombstone in
// slashem. An empty list means that the symbol passes none of the tests.
test.each<[string, Record<number, ((behavior: GlyphCellClassification) => boolean)[]>]>([
  [
    '3.6.7',
    {
      1: [],
      12: [isFlat],
      14: [isOpenDoorFloorBehavior, isFlat],
      15: [],
      17: [isIronBarsLikeBehavior],
      19: [],
      23: [isRaised, isFlat],
      24: [isFlat],
      27: [isAltarLikeBehavior, isRaised, isFlat],
      28: [isTombstoneLikeBehavior, isRaised, isFlat],
      29: [isRaised, isFlat],
      30: [isSinkLikeBehavior, isRaised, isFlat],
      31: [isRaised, isFlat],
      42: [isFlat],
    },
  ],
  [
    '5.0',
    {
      29: [isRaised, isFlat],
      33: [isAltarLikeBehavior, isRaised, isFlat],
      34: [isTombstoneLikeBehavior, isRaised, isFlat],
      36: [isSinkLikeBehavior, isRaised, isFlat],
    },
  ],
  [
    'slashem',
    { 27: [isTombstoneLikeBehavior, isRaised, isFlat], 29: [isSinkLikeBehavior, isRaised, isFlat] },
  ],
])('map symbols of %s', async (runtime, symbols) => {
  // Glyph numbers depend on the active catalog, so this must be finished before the first lookup.
  await setActiveGlyphCatalog(runtime);
  for (const [index, expected] of Object.entries(symbols)) {
    // The altar of a set that draws it as a line character.
    const runtimeChar = { 33: '\xfb' }[runtime === '5.0' ? index : ''];
    const cell = classifyGlyphCell({ glyph: getGlyphForCmapIndex(Number(index)) ?? -1, runtimeChar });
    // The index stands on both sides only so that a failure tells which symbol it was.
    expect([index, SYMBOL_TESTS.filter((passes) => passes(cell))]).toEqual([index, expected]);
  }
});

it.each([
  ['3.6.7', 2353],
  ['5.0', 3923],
  ['slashem', 3586],
])('%s has one boulder', async (runtime, boulder) => {
  await setActiveGlyphCatalog(runtime);
  // The glyphs on either side must fail, such as 2352 and 2354 around 2353. Going from build to
  // build also shows that the remembered boulders are looked up again when the catalog changes.
  expect([boulder - 1, boulder, boulder + 1].map(isBoulderGlyphByCatalog)).toEqual([false, true, false]);
});
