/*
 * Provides Finnish text for the spell, technique and skill menus. Unlike a purely static table, it
 * builds one shared Finnish pluralizer on loading, and the count formatters in all three menus
 * call it when a summary is needed.
 */
import type { PartialTree } from '../../locale-strings';
import { createPluralizer } from '../../plurals';
import type * as english from '../en-us/spells-and-skills';

/**
 * Finnish has two plural categories for whole numbers: one for exactly 1, and other for the rest,
 * including 0.
 */
const pluralize = createPluralizer('fi');

export const castMenu: PartialTree<typeof english.castMenu> = {
  schoolLabel: 'Koulu:',
  headings: {
    name: 'Nimi',
    level: 'Taso',
    category: 'Luokka',
    fail: 'Epäonn.',
    retention: 'Muistissa',
  },
  summary: {
    // The other form is the partitive singular, which Finnish uses after numerals: 1 selects
    // "tunnettu", while 0 or 4 selects "tunnettua".
    known: (count) => pluralize(count, { one: 'tunnettu', other: 'tunnettua' }),
    castable: (count) => pluralize(count, { one: 'loitsittava', other: 'loitsittavaa' }),
    bestSuccess: (percent) => `Paras onnistuminen ${percent}%`,
    // The percentage is not rounded here, so a long fraction would be shown in full.
    averageFail: (percent) => `Keskim. epäonn. ${percent}%`,
    schoolCount: (count) => pluralize(count, { one: 'koulukunta', other: 'koulukuntaa' }),
  },
  retention: {
    unknown: 'Tuntematon',
    gone: 'Unohtunut',
    full: 'Täysi',
  },
};

export const techniqueMenu: PartialTree<typeof english.techniqueMenu> = {
  status: 'Tila',
  level: (level) => `Taso ${level}`,
  summary: {
    known: (count) => pluralize(count, { one: 'tunnettu', other: 'tunnettua' }),
    ready: (count) => pluralize(count, { one: 'valmis', other: 'valmista' }),
    // Needs no plural choice, because käytössä stays the same for 1 and for 5.
    active: (count) => `${count} käytössä`,
  },
};

export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: 'Taidot',
  maxLabel: 'Maks.',
  // A count of 1 selects "paikka" and 3 selects "paikkaa".
  slotCount: (count) => pluralize(count, { one: 'paikka', other: 'paikkaa' }),
  availability: {
    available_now: 'Saatavilla',
    needs_experience: 'Kok./Paikat',
    needs_practice: 'Harjoitus',
    maxed_out: 'Maksimissa',
  },
  summary: {
    available: (count) => `${count} saatavilla`,
    // Covers two causes in one count, lack of experience and lack of slots, matching the combined
    // needs_experience label.
    gated: (count) => `${count} lukittu kokemuksella/paikoilla`,
    practice: (count) => `${count} tarvitsee harjoitusta`,
    maxed: (count) => `${count} maksimissa`,
  },
};
