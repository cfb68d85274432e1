/*
 * Supplies the French wording of the spell, technique and skill menus. Most counts in the
 * summaries go through one shared pluralizer, which gets a singular and a plural form and picks
 * between them by the rules of French. The words agree in gender with what is counted, so similar
 * entries in different menus are not interchangeable.
 */
import type { PartialTree } from '../../locale-strings';
import { createPluralizer } from '../../plurals';
import type * as english from '../en-us/spells-and-skills';

/**
 * Created once for the whole module and used by the three menus below. The locale matters, since
 * French treats zero as singular where English uses the plural.
 */
const pluralize = createPluralizer('fr');

export const castMenu: PartialTree<typeof english.castMenu> = {
  schoolLabel: 'École :',
  headings: {
    name: 'Nom',
    level: 'Niveau',
    category: 'Catégorie',
    fail: 'Échec',
    retention: 'Mémoire',
  },
  summary: {
    // Masculine, as it refers to `sort`; the technique menu has `connue` and `connues` for the
    // same key.
    known: (count) => pluralize(count, { one: 'connu', other: 'connus' }),
    castable: (count) => pluralize(count, { one: 'lançable', other: 'lançables' }),
    // Expects a percentage from 0 to 100 and does not scale or round: 85 gives `Meilleure réussite
    // 85%`, but 0.85 would give `0.85%`.
    bestSuccess: (percent) => `Meilleure réussite ${percent}%`,
    averageFail: (percent) => `Échec moyen ${percent}%`,
    schoolCount: (count) => pluralize(count, { one: 'école', other: 'écoles' }),
  },
  retention: {
    unknown: 'Inconnue',
    gone: 'Perdue',
    full: '100 %',
  },
};

export const techniqueMenu: PartialTree<typeof english.techniqueMenu> = {
  status: 'État',
  level: (level) => `Niveau ${level}`,
  summary: {
    // Feminine forms, since they agree with `technique`.
    known: (count) => pluralize(count, { one: 'connue', other: 'connues' }),
    ready: (count) => pluralize(count, { one: 'prête', other: 'prêtes' }),
    active: (count) => pluralize(count, { one: 'active', other: 'actives' }),
  },
};

export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: 'Compétences',
  maxLabel: 'Max',
  slotCount: (count) => pluralize(count, { one: 'emplacement', other: 'emplacements' }),
  availability: {
    available_now: 'Disponible',
    needs_experience: 'Exp/Empl.',
    needs_practice: 'Pratique',
    maxed_out: 'Au maximum',
  },
  summary: {
    available: (count) => pluralize(count, { one: 'disponible', other: 'disponibles' }),
    gated: (count) =>
      pluralize(count, {
        one: "bloquée par l'expérience/les emplacements",
        other: "bloquées par l'expérience/les emplacements",
      }),
    // The verb changes with the number here, `nécessite` against `nécessitent`, so both forms
    // carry the whole phrase and not just an ending.
    practice: (count) =>
      pluralize(count, { one: 'nécessite de la pratique', other: 'nécessitent de la pratique' }),
    // `au maximum` does not vary with number, so a plain template is enough: 1 and 3 give `1 au
    // maximum` and `3 au maximum`.
    maxed: (count) => `${count} au maximum`,
  },
};
