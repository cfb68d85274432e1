/*
 * Holds the Brazilian Portuguese text for the spell, technique and skill menus. Nearly all counted
 * phrases go through one shared pluralizer, which receives the count with a singular and a plural
 * form. The other functions simply place a number in a fixed phrase.
 */
import type { PartialTree } from '../../locale-strings';
import { createPluralizer } from '../../plurals';
import type * as english from '../en-us/spells-and-skills';

/**
 * Built once when the module loads and shared by all three menus, so it must not hold anything
 * specific to one of them.
 */
const pluralize = createPluralizer('pt-BR');

export const castMenu: PartialTree<typeof english.castMenu> = {
  schoolLabel: 'Escola:',
  headings: {
    name: 'Nome',
    level: 'Nível',
    category: 'Categoria',
    fail: 'Falha',
    retention: 'Retenção',
  },
  summary: {
    // The forms are feminine, as are those in `techniqueMenu` and `enhanceMenu.summary`, to agree
    // with "magia", "técnica" and "perícia".
    known: (count) => pluralize(count, { one: 'conhecida', other: 'conhecidas' }),
    // The plural changes the ending, "lançável" to "lançáveis", so both forms are written out in
    // full.
    castable: (count) => pluralize(count, { one: 'lançável', other: 'lançáveis' }),
    // Expects a value already on the 0 to 100 scale: 95 gives "Melhor sucesso 95%", but 0.95 would
    // give "0.95%".
    bestSuccess: (percent) => `Melhor sucesso ${percent}%`,
    averageFail: (percent) => `Falha média ${percent}%`,
    schoolCount: (count) => pluralize(count, { one: 'escola', other: 'escolas' }),
  },
  retention: {
    unknown: 'Desconhecida',
    gone: 'Esquecida',
    full: '100%',
  },
};

export const techniqueMenu: PartialTree<typeof english.techniqueMenu> = {
  status: 'Estado',
  level: (level) => `Nível ${level}`,
  summary: {
    known: (count) => pluralize(count, { one: 'conhecida', other: 'conhecidas' }),
    ready: (count) => pluralize(count, { one: 'pronta', other: 'prontas' }),
    active: (count) => pluralize(count, { one: 'ativa', other: 'ativas' }),
  },
};

export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: 'Perícias',
  maxLabel: 'Máx',
  slotCount: (count) => pluralize(count, { one: 'slot', other: 'slots' }),
  availability: {
    available_now: 'Disponível',
    needs_experience: 'Exp./Slots',
    needs_practice: 'Prática',
    maxed_out: 'No máximo',
  },
  summary: {
    available: (count) => pluralize(count, { one: 'disponível', other: 'disponíveis' }),
    gated: (count) =>
      pluralize(count, { one: 'bloqueada por experiência/slots', other: 'bloqueadas por experiência/slots' }),
    // The verb changes with the count, not a noun: "precisa" for one, "precisam" for several.
    practice: (count) => pluralize(count, { one: 'precisa de prática', other: 'precisam de prática' }),
    // "No máximo" is the same for one or many, so the pluralizer is not needed: 3 gives "3 no
    // máximo".
    maxed: (count) => `${count} no máximo`,
  },
};
