/*
 * Shows things on cell 5,5 of a fixture map and checks the sprites that result: their sizes, their
 * stances and the heart of pets.
 */
import { expect, test } from 'vitest';
import { getGlyphKindRange } from '../../glyphs/glyph-registry';
import { FixtureMap, item, monster, SYMBOL, symbol } from './map-fixture';

const FOUNTAIN = 31;
const BOULDER = 447;

test.each([
  ['normal', { monster: 1, item: 1, boulder: 1 }],
  ['fps', { monster: 0.75, item: 0.5, boulder: 1 }],
] as const)('the sizes of things in the mode "%s"', async (playMode, sizes) => {
  const map = await FixtureMap.create({}, { playMode });
  const sizeOf = (thing: ReturnType<typeof monster>) => {
    map.show(5, 5, thing);
    return map.sprites.get('5,5')?.size;
  };
  // A boulder is shown as an item too, but keeps size 1 in first person, because its glyph is
  // checked before the size for items is chosen.
  const shown = { monster: sizeOf(monster()), item: sizeOf(item()), boulder: sizeOf(item(BOULDER)) };
  expect(shown).toEqual(sizes);
});

// The monster's stance comes first, then the fountain's. Seen from above, the option lays down
// only what is beneath; in first person it decides for both.
test.each([
  ['normal', true, ['facing', 'flat']],
  ['normal', false, ['facing', 'facing']],
  ['fps', true, ['facing', 'facing']],
  ['fps', false, ['upright', 'upright']],
] as const)(
  'how a monster and the fountain under it stand: %s, flat %s',
  async (playMode, isFlat, stances) => {
    const options = { tilesetMode: 'tiles', fpsFlattenEntityBillboards: isFlat } as const;
    const map = await FixtureMap.create(options, { playMode });
    // The fountain must come first, to be remembered as the terrain under the monster.
    map.show(5, 5, symbol(FOUNTAIN));
    map.show(5, 5, monster());
    expect(['5,5', '5,5|underlay-feature'].map((key) => map.sprites.get(key)?.stance)).toEqual(stances);
  },
);

test('pets have a heart while the game highlights pets', async () => {
  const map = await FixtureMap.create();
  const hasHeart = (glyph: number, glyphFlags: number) => {
    map.showSymbol(5, 5, SYMBOL.floor);
    map.show(5, 5, { glyph, glyphFlags });
    return map.sprites.get('5,5')?.showPetHeart;
  };
  const pet = getGlyphKindRange('pet')?.start ?? -1;
  expect(hasHeart(pet, 0)).toBe(false);
  const options = map.terminalDisplay.terminalRenderOptionStates;
  map.terminalDisplay.terminalRenderOptionStates = { ...options, hilitePet: true };
  // Glyph 0 has no heart with flag 64, so with 8 the heart comes from the flag and not from the
  // kind of glyph.
  expect([hasHeart(pet, 0), hasHeart(0, 8), hasHeart(0, 64)]).toEqual([true, true, false]);
});
