/*
 * Supplies the German labels and counters for the menus of spells, techniques and skills. Counters
 * whose wording is the same for one and many build their text with a plain template. Those where
 * German changes the noun or verb pass both forms to the shared pluralize function, which is
 * created once when the module loads. The English tables are imported as types alone and fix the
 * shape of each object.
 */
import type { PartialTree } from '../../locale-strings';
import { createPluralizer } from '../../plurals';
import type * as english from '../en-us/spells-and-skills';

/**
 * Must stand above the tables, since their functions close over it. It is bound to German, so the
 * forms passed to it have to be German ones.
 */
const pluralize = createPluralizer('de');

export const castMenu: PartialTree<typeof english.castMenu> = {
  schoolLabel: 'Schule:',
  headings: {
    name: 'Name',
    level: 'Stufe',
    category: 'Kategorie',
    fail: 'Fehlschlag',
    retention: 'Erinnerung',
  },
  summary: {
    known: (count) => `${count} bekannt`,
    castable: (count) => `${count} wirkbar`,
    // The percentage is printed as passed, without rounding: 87 gives "Beste Erfolgsquote 87%". A
    // caller that wants whole numbers has to round first.
    bestSuccess: (percent) => `Beste Erfolgsquote ${percent}%`,
    averageFail: (percent) => `Durchschn. Fehlschlag ${percent}%`,
    // German needs one form for 1 and another for the rest, 0 included. The forms hold the noun
    // alone, so the number is left to pluralize.
    schoolCount: (count) => pluralize(count, { one: 'Schule', other: 'Schulen' }),
  },
  retention: {
    unknown: 'Unbekannt',
    gone: 'Vergessen',
    full: '100%',
  },
};

export const techniqueMenu: PartialTree<typeof english.techniqueMenu> = {
  status: 'Status',
  level: (level) => `Stufe ${level}`,
  summary: {
    known: (count) => `${count} bekannt`,
    ready: (count) => `${count} bereit`,
    active: (count) => `${count} aktiv`,
  },
};

/**
 * The keys under availability are identifiers for states and stay as they are; the short texts
 * beside them are what is translated. The summary below words related states as counters.
 */
export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: 'Fertigkeiten',
  maxLabel: 'Max',
  slotCount: (count) => pluralize(count, { one: 'Slot', other: 'Slots' }),
  availability: {
    available_now: 'Verfügbar',
    needs_experience: 'EP/Slots',
    needs_practice: 'Übung',
    maxed_out: 'Maximal',
  },
  summary: {
    // An adjective after a number does not change here ("1 verfügbar", "4 verfügbar"), so no
    // plural forms are needed.
    available: (count) => `${count} verfügbar`,
    gated: (count) => `${count} durch Erfahrung/Slots gesperrt`,
    // Here the verb has to agree with the count: "benötigt" for one skill, "benötigen" for
    // several. A plain template like its neighbours would be wrong for one of the two.
    practice: (count) => pluralize(count, { one: 'benötigt Übung', other: 'benötigen Übung' }),
    maxed: (count) => `${count} maximal`,
  },
};
