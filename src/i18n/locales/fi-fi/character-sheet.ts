/*
 * Supplies the Finnish text for the character sheet: its section headings, ability names and
 * command buttons. It is static data without functions, and its nesting has to follow the English
 * table, against which it is type-checked.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/character-sheet';

/**
 * Under commands, the keys are identifiers and stay untranslated; only label and detail are text
 * for the player. Similar commands need labels that can be told apart, as with spells ("Loitsut")
 * and seespells ("Loitsukirja"). The word "Yleiskatsaus" appears both as a section title and as a
 * command label, in two independent entries.
 */
export const characterSheet: PartialTree<typeof english.characterSheet> = {
  titleFallback: 'Hahmolomake',
  sectionTitles: {
    overview: 'Yleiskatsaus',
    background: 'Tausta',
    basics: 'Perustiedot',
    characteristics: 'Nykyiset ominaisuudet',
    status: 'Nykyinen tila',
    attributes: 'Nykyiset kyvyt',
    starting: 'Alussa',
    current: 'Nyt',
    deities: 'Jumalat',
  },
  statLabels: {
    strength: 'Voima',
    dexterity: 'Ketteryys',
    constitution: 'Kestävyys',
    intelligence: 'Älykkyys',
    wisdom: 'Viisaus',
    charisma: 'Karisma',
  },
  commands: {
    enhance: {
      label: 'Kehitä',
      detail: 'Paranna taitojasi',
    },
    conduct: {
      label: 'Haasteet',
      detail: 'Näytä haasteidesi tilanne',
    },
    overview: {
      label: 'Yleiskatsaus',
      detail: 'Näytä matkasi luolastossa',
    },
    spells: {
      label: 'Loitsut',
      detail: 'Kertaa osaamasi loitsut',
    },
    seespells: {
      label: 'Loitsukirja',
      detail: 'Listaa loitsusi',
    },
    technique: {
      label: 'Tekniikka',
      detail: 'Käytä hahmoluokan tai rodun kykyjä',
    },
    known: {
      label: 'Löydöt',
      detail: 'Listaa tunnetut esineet',
    },
    pray: {
      label: 'Rukoile',
      detail: 'Pyydä apua jumalaltasi',
    },
  },
};
