/*
 * Tests the lookups that go through the registry's one active catalogue. That catalogue is module
 * state shared by all tests here, so each test starts by activating 3.6.7, and the suites for
 * named cells then switch to their own build. The first suite covers switching, fetching and
 * failing; the rest cover how values told by the game, remembered ones and catalogue records are
 * ranked, and how map symbols lead to glyphs and back.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import {
  getActiveGlyphCatalogRuntime,
  getCmapIndex,
  getCorridorGlyph,
  getGlyphCatalogEntry,
  getGlyphForCmapIndex,
  getGlyphInfo,
  getGlyphKindRange,
  getOpenDoorGlyph,
  getRoomFloorGlyph,
  getStoneGlyph,
  isCorridorGlyph,
  isDoorGlyph,
  isIronBarsGlyph,
  isTreeGlyph,
  isVerticalDoorGlyph,
  loadGlyphCatalogModule,
  loadGlyphCatalogRecords,
  printableCharOrNull,
  resolveCellSymidx,
  setActiveGlyphCatalog,
} from './glyph-registry';

// The promise is returned so that the runner waits for the switch before the test reads anything.
beforeEach(() => setActiveGlyphCatalog('3.6.7'));

describe('the active catalogue', () => {
  it('is that of the last request, in whatever order catalogues arrive', async () => {
    // Both calls start before either catalogue arrives. The second raises the activation count, so
    // the first finds itself outdated and installs nothing.
    await Promise.all([setActiveGlyphCatalog('5.0'), setActiveGlyphCatalog('slashem')]);
    expect(getActiveGlyphCatalogRuntime()).toBe('slashem');
    // Now slashem is active already and its call returns at once, but it has still raised the
    // count, so 5.0 is dropped again.
    await Promise.all([setActiveGlyphCatalog('5.0'), setActiveGlyphCatalog('slashem')]);
    expect(getActiveGlyphCatalogRuntime()).toBe('slashem');
    expect(getGlyphKindRange('cmap')).toEqual({ start: 3592, endExclusive: 3676 });
  });

  it('is the default one for a build that has none', async () => {
    await setActiveGlyphCatalog('3.4.3');
    expect(getActiveGlyphCatalogRuntime()).toBe('3.4.3');
    // The default catalogue's map symbols begin at 2359 and the room floor is at place 19: 2359 +
    // 19 = 2378.
    expect(getRoomFloorGlyph()).toBe(2378);
  });

  it('is fetched once, but again after a failure, which leaves the old one active', async () => {
    // Makes the import below give a fresh registry with no fetches remembered and 3.6.7 active,
    // apart from the one imported above.
    vi.resetModules();
    const fetches = vi
      .fn()
      .mockRejectedValueOnce(new Error('offline'))
      .mockResolvedValue({ GLYPH_CATALOG: [] });
    vi.doMock('./generated/glyph-catalog.5.generated', fetches);
    const registry = await import('./glyph-registry');
    await expect(registry.setActiveGlyphCatalog('5.0')).rejects.toThrow();
    expect(registry.getActiveGlyphCatalogRuntime()).toBe('3.6.7');
    const [first, second] = await Promise.all([
      registry.loadGlyphCatalogModule('5.0'),
      registry.loadGlyphCatalogModule('5.0'),
    ]);
    expect(second).toBe(first);
    // One failed fetch and one successful: the failure was forgotten, and the two simultaneous
    // loads shared a single promise.
    expect(fetches).toHaveBeenCalledTimes(2);
    expect(registry.getActiveGlyphCatalogRuntime()).toBe('3.6.7');
    // Later imports of this path get the real catalogue again.
    vi.doUnmock('./generated/glyph-catalog.5.generated');
  });

  it('stays when another build is only looked at', async () => {
    expect(await loadGlyphCatalogRecords('slashem')).toHaveLength(8665);
    expect(await loadGlyphCatalogModule('slashem')).toBe(await loadGlyphCatalogModule('slashem'));
    // SLASH'EM also has a glyph 5975 but no statues, so this answer can only come from 3.6.7.
    expect(getGlyphCatalogEntry(5975)?.kind).toBe('statue');
  });
});

it('takes what the game tells before what the catalogue says, unless it is no value', () => {
  expect(getGlyphInfo(0)).toEqual({ glyph: 0, kind: 'mon', char: 'a', color: 8, tileIndex: 0 });
  // The empty string, the negative tile and the unknown kind fall back to the record; the colour
  // needs only to be finite, so 3.5 is kept as it is.
  expect(getGlyphInfo(0, '', 3.5, -2, 'unknown')).toEqual({ ...getGlyphInfo(0), color: 3.5 });
  const unlisted = { glyph: 99999, kind: 'obj', char: 'x', color: 7, tileIndex: 12 };
  expect(getGlyphInfo(99999, 'xy', 7, 12.9, 'obj')).toEqual(unlisted);
  expect(getGlyphInfo(99999)).toEqual({
    glyph: 99999,
    kind: 'unknown',
    char: null,
    color: null,
    tileIndex: -1,
  });
  // 5976 is one past the last glyph; a negative or fractional index finds no element either.
  for (const glyph of [-1, 5976, 2.5]) expect(getGlyphCatalogEntry(glyph)).toBeNull();
  expect(['\0', '\x7f', '', 'ab'].map(printableCharOrNull)).toEqual([null, null, null, 'a']);
});

it('remembers a map symbol for the glyph it was seen with', () => {
  const seen = { glyph: 2380, char: '#', color: 7, tileIndex: 871, symidx: 9 };
  // The game's own value wins over the remembered 9 and is cut to 4. In the next two lines -1
  // counts as not told, and a memory of another glyph is ignored.
  expect(resolveCellSymidx(2380, 4.7, seen)).toBe(4);
  expect(resolveCellSymidx(2380, -1, seen)).toBe(9);
  expect(resolveCellSymidx(2381, null, seen)).toBeNull();
  // Without a symbol the place in the range counts, 2380 - 2359 = 21; a given 7 goes before it,
  // but can't turn monster 0 into a map symbol.
  expect([getCmapIndex(2380), getCmapIndex(2380, 7), getCmapIndex(0, 7)]).toEqual([21, 7, null]);
  expect([getGlyphForCmapIndex(5), getGlyphForCmapIndex(200)]).toEqual([2364, null]);
});

// In 5.0 the distance from stone is not the symbol's number, as some symbols have several glyphs:
// the corridor is 3995 - 3929 = 66 glyphs on, yet is symbol 22.
describe.each([
  // Doorway, open doors, closed doors and bars follow each other in every build.
  { runtime: '3.6.7', stone: 2359, corridor: 2380, doorway: 2371 },
  { runtime: '5.0', stone: 3929, corridor: 3995, doorway: 3985 },
  { runtime: 'slashem', stone: 3592, corridor: 3612, doorway: 3604 },
])('named cells of $runtime', ({ runtime, stone, corridor, doorway }) => {
  // Runs after the outer hook, so this build replaces 3.6.7.
  beforeEach(() => setActiveGlyphCatalog(runtime));

  it('have the glyphs of the build', () => {
    expect([getStoneGlyph(), getCorridorGlyph(), getRoomFloorGlyph()]).toEqual([
      stone,
      corridor,
      doorway + 7,
    ]);
    expect(isCorridorGlyph(corridor)).toBe(true);
    expect(isCorridorGlyph(corridor + 1)).toBe(false);
  });

  it('open closed doors in their own direction', () => {
    const glyphs = [doorway, doorway + 1, doorway + 2, doorway + 3, doorway + 4, doorway + 5];
    // Open doors give themselves, closed ones the open door two places back; the empty doorway and
    // the bars have nothing to open.
    expect(glyphs.map(getOpenDoorGlyph)).toEqual([
      null,
      doorway + 1,
      doorway + 2,
      doorway + 1,
      doorway + 2,
      null,
    ]);
    expect(glyphs.map(isDoorGlyph)).toEqual([true, true, true, true, true, false]);
    expect(glyphs.map(isVerticalDoorGlyph)).toEqual([false, true, false, true, false, false]);
    expect(glyphs.map(isIronBarsGlyph)).toEqual([false, false, false, false, false, true]);
    expect([doorway + 5, doorway + 6].map(isTreeGlyph)).toEqual([false, true]);
  });
});
