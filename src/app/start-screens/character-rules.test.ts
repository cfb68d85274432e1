/*
 * Checks the rules that turn a player's wishes into a character the chosen build allows. Fixed
 * examples pin down the fallbacks, a sweep over roles and races looks for dead ends, and random
 * rolls are fed back through the same resolver. The last test covers filling in missing names,
 * where object identity matters as well as content.
 */
import { expect, test } from 'vitest';
import { RUNTIME_VERSIONS, type RuntimeVersion } from '../../config/runtime-version';
import {
  type CharacterSelection,
  createDefaultCharacterPreferencesByRuntime,
  fillInNamesOf,
  getCharacterCreationTable,
  resolveCharacterCreationSelection,
  resolveCharacterSelection,
  rollRandomCharacter,
} from './character-rules';

// Choices are settled in order: role, race, then gender and alignment. Jester is unknown, so the
// first role takes its place, and as that role has no elves the race becomes human. The elven
// Priest keeps role and race, but lawful is not open to both and gives way to chaotic.
test.each<[RuntimeVersion, Partial<CharacterSelection>, string]>([
  ['3.6.7', {}, 'Archeologist human male lawful'],
  ['slashem', {}, 'Archeologist doppelganger male neutral'],
  ['3.6.7', { role: ' wizard ', race: 'HUMAN' }, 'Wizard human male neutral'],
  ['slashem', { role: 'flame mage' }, 'Flame Mage doppelganger male neutral'],
  ['5.0', { role: 'Jester', race: 'elf' }, 'Archeologist human male lawful'],
  ['3.6.7', { role: 'Knight', race: 'elf', gender: 'female' }, 'Knight human female lawful'],
  ['3.6.7', { role: 'Priest', race: 'elf', align: 'lawful' }, 'Priest elf male chaotic'],
  ['3.6.7', { role: 'Valkyrie', gender: 'male', align: 'chaotic' }, 'Valkyrie human female lawful'],
  ['slashem', { role: 'Yeoman', gender: 'female' }, 'Yeoman elf male lawful'],
])('%s makes of %o the character %s', (runtimeVersion, wanted, expected) => {
  const { role, race, gender, align } = resolveCharacterSelection(wanted, runtimeVersion);
  expect(`${role} ${race} ${gender} ${align}`).toBe(expected);
});

test('every role and race of every build leaves something to choose', () => {
  for (const runtimeVersion of RUNTIME_VERSIONS) {
    const { roles } = getCharacterCreationTable(runtimeVersion);
    expect(roles).toHaveLength(runtimeVersion === 'slashem' ? 18 : 13);
    for (const role of roles) {
      for (const race of resolveCharacterCreationSelection({ role }, runtimeVersion).raceOptions) {
        const choices = resolveCharacterCreationSelection({ role, race }, runtimeVersion);
        // An offered race must come back unchanged, or the screen would offer something it then
        // replaces.
        expect(choices.selection.race).toBe(race);
        // An empty list would leave the resolver without a first choice to fall back on, making
        // the value undefined.
        expect(choices.genderOptions, `${role} ${race}`).not.toEqual([]);
        expect(choices.alignOptions, `${role} ${race}`).not.toEqual([]);
      }
    }
  }
});

test('a rolled character is one that the game accepts, and every role comes up', () => {
  for (const runtimeVersion of RUNTIME_VERSIONS) {
    // With 18 roles the chance that a given one is missing from 800 even rolls is (17/18)^800, far
    // below one in a billion.
    const rolls = Array.from({ length: 800 }, () => rollRandomCharacter(runtimeVersion));
    // The resolver replaces whatever is not allowed, so getting the roll back unchanged proves it
    // valid.
    for (const roll of rolls) expect(resolveCharacterSelection(roll, runtimeVersion)).toEqual(roll);
    const roles = new Set(rolls.map((roll) => roll.role));
    expect(roles.size).toBe(getCharacterCreationTable(runtimeVersion).roles.length);
  }
});

test('stored names are filled in for the build that is shown, and whole ones are left alone', () => {
  const defaults = createDefaultCharacterPreferencesByRuntime();
  // The very same object has to come back, not an equal copy, when no name is missing.
  expect(fillInNamesOf('5.0', defaults)).toBe(defaults);

  const broken = { ...defaults['5.0'], randomName: '', createName: 'Tarn' };
  const filled = fillInNamesOf('5.0', { ...defaults, '5.0': broken });
  expect(filled['5.0']).toMatchObject({ randomName: 'Web_user', createName: 'Tarn' });
  // Entries of other builds are carried over by reference.
  expect(filled['3.6.7']).toBe(defaults['3.6.7']);
});
