/*
 * Checks the hand-kept tables from three sides: against fixed counts and positions, against each
 * other, and against running games. The first two tests pin lengths, unique names and class sizes,
 * the next two check that glyphs lead to tiles inside their layout and to the same picture across
 * builds. The last opens a real game and compares its own glyph output with the tables, so it is
 * the slow one and needs the game's files.
 */
import { expect, test } from 'vitest';
import { remapLegacyTileIndex, remapLegacyTileIndexSigned } from '../../src/glyphs/legacy-tile-remap';
import { openGame } from '../open-game';
import { GAME_BUILDS } from './game-build';
import { GLYPH_RANGES, glyphLook, glyphTile, maxGlyph, monsterTile, objectTile } from './glyph-layout';
import { MAP_SYMBOLS } from './map-symbols';
import { MONSTER_LETTERS, MONSTERS, monsterIndex } from './monsters';
import { OBJECTS, objectIndex } from './objects';

// Objects of 5.0 come to 481 because the 453 shared ones gain 28: 17 generic ones and 11 single
// additions.
test('each list has the length and the order that its build numbers by', () => {
  const lengths = GAME_BUILDS.map((build) => [
    MONSTERS[build].length,
    OBJECTS[build].length,
    MAP_SYMBOLS[build].length,
  ]);
  expect(lengths).toEqual([
    [381, 453, 87],
    [383, 481, 74],
    [611, 536, 84],
  ]);
  for (const build of GAME_BUILDS) {
    const names = [...MONSTERS[build].map((m) => m.identifier), ...OBJECTS[build].map((o) => o.tileName)];
    // Monster and object names are checked as one list, so a name may not occur in both. A failure
    // shows the number of repeats as a negative number.
    expect(new Set(names).size - names.length).toBe(0);
  }
  expect(MONSTERS['5.0'].every(({ letter }) => MONSTER_LETTERS.includes(letter))).toBe(true);
  const numbers = ['GIANT_ANT', 'GAS_SPORE', 'LICHEN', 'LONG_WORM_TAIL', 'ARCHEOLOGIST', 'APPRENTICE'];
  // Positions count from 0, so APPRENTICE at 380 is the last of the 381 monsters.
  expect(numbers.map((name) => monsterIndex('3.6.7', name))).toEqual([0, 27, 155, 326, 327, 380]);
  expect(objectIndex('3.6.7', 'BOULDER')).toBe(447);
});

test('the first build has as many objects of each class as the game', () => {
  const counts: Record<string, number> = {};
  for (const object of OBJECTS['3.6.7']) counts[object.class] = (counts[object.class] ?? 0) + 1;
  expect(counts).toEqual({
    ILLOBJ: 1,
    WEAPON: 70,
    ARMOR: 79,
    RING: 28,
    AMULET: 11,
    TOOL: 50,
    FOOD: 33,
    POTION: 26,
    SCROLL: 42,
    SPBOOK: 43,
    WAND: 27,
    COIN: 1,
    GEM: 31,
    ROCK: 7,
    BALL: 1,
    CHAIN: 1,
    VENOM: 2,
  });
});

test('what the first two builds share has the same picture in both tile layouts', () => {
  for (const [index, { identifier }] of MONSTERS['5.0'].entries()) {
    const sameMonster = monsterIndex('3.6.7', identifier);
    const tile = remapLegacyTileIndexSigned(monsterTile('5.0', index));
    // Names that only 5.0 has, such as the silver mace, have no number in 3.6.7 and are passed
    // over. The name stands beside the tile so that a failure tells which entry differs.
    if (sameMonster >= 0) expect([identifier, tile]).toEqual([identifier, monsterTile('3.6.7', sameMonster)]);
  }
  for (const [index, { tileName }] of OBJECTS['5.0'].entries()) {
    const sameObject = objectIndex('3.6.7', tileName);
    const tile = remapLegacyTileIndexSigned(objectTile('5.0', index));
    if (sameObject >= 0) expect([tileName, tile]).toEqual([tileName, objectTile('3.6.7', sameObject)]);
  }
  // Beams, an engulfing monster's inside, explosions and warnings.
  const tiles = [4051, 4093, 7157, 7220, 7226].map((glyph) => remapLegacyTileIndex(glyphTile('5.0', glyph)));
  // The same picture has another glyph number in each build, so the pairs are written out: 4051 in
  // 5.0 belongs to 2509 in 3.6.7.
  expect(tiles).toEqual([2509, 2541, 2446, 5589, 5595].map((glyph) => glyphTile('3.6.7', glyph)));
});

test('every glyph has a tile within its layout', () => {
  const tileCounts = { '3.6.7': 1476, '5.0': 2304, slashem: 1404 };
  for (const build of GAME_BUILDS) {
    for (let glyph = 0; glyph < maxGlyph(build); glyph += 1) {
      const tile = glyphTile(build, glyph);
      // Negating the whole range check also catches an undefined or NaN tile, which would slip
      // through "below 0 or too large".
      if (!(tile >= 0 && tile < tileCounts[build])) expect.fail(`${build} glyph ${glyph} has tile ${tile}`);
    }
  }
});

test.each(['3.6.7', 'slashem'] as const)(
  'the game of %s itself shows every glyph in this way',
  async (build) => {
    const { constants = {}, helpers = {} } = await openGame(build);
    const starts = GLYPH_RANGES[build].map(({ key, start }) => [key, start] as const);
    // NO_GLYPH is one past the last glyph, which is why it equals the count.
    expect(constants.GLYPH).toMatchObject({ ...Object.fromEntries(starts), NO_GLYPH: maxGlyph(build) });
    // Gathers the glyphs that differ before expecting anything, so one run shows them all. Without
    // the helper each row reads "undefined" and counts as different.
    const wrong = Array.from({ length: maxGlyph(build) }, (_, glyph) => {
      const shown = helpers.mapglyphHelper?.(glyph, 0, 0, 0);
      const { character, color } = glyphLook(build, glyph);
      return [
        glyph,
        `${String.fromCharCode(Number(shown?.ch))} ${shown?.color} ${shown?.tileIdx}`,
        `${character} ${color} ${glyphTile(build, glyph)}`,
      ];
    }).filter(([, byGame, byTables]) => byGame !== byTables);
    expect(wrong).toEqual([]);
  },
);
