/*
 * Checks that both forms of the greeting, for a new and for a returning hero, give his role, race
 * and gender, and that another message gives null.
 */
import { expect, it } from 'vitest';
import { readHeroGreeting } from './hero-origin';

it.each([
  ['Hello Ann, welcome to NetHack! You are a neutral human Priestess.', 'Pri Hum Fem'],
  ['Salutations Tarn, welcome to NetHack! You are a lawful male dwarven Archeologist.', 'Arc Dwa Mal'],
  ['Hello Ann, welcome to the small dungeon! You are a neutral female gnomish Healer.', 'Hea Gno Fem'],
  ['Velkommen Ann, the human Valkyrie, welcome back to NetHack!', 'Val Hum Fem'],
  ['Hello Tarn, the chaotic vampiric Ice Mage, welcome back to SlashEM!', 'Ice Vam '],
  ['Hello, adventurer! Welcome to Delphi!', null],
])('reads who the hero is: %s', (greeting, expected) => {
  const hero = readHeroGreeting(greeting);
  // An unknown gender is empty, which leaves the space at the end of 'Ice Vam '.
  expect(hero && [hero.role, hero.race, hero.gender].join(' ')).toBe(expected);
});
