/*
 * Supplies the Spanish wording for the spell, technique and skill menus. Unlike a table of fixed
 * text, it creates one pluralizer for Spanish when the module loads, and the counting functions of
 * all three menus share it. Each of them hands over its count with a singular and a plural form.
 * createPluralizer is the one import that survives compilation, as the other two are types.
 */
import type { PartialTree } from '../../locale-strings';
import { createPluralizer } from '../../plurals';
import type * as english from '../en-us/spells-and-skills';

/**
 * Created once for the whole module and used inside the functions below, which run later, when a
 * menu asks for its text.
 */
const pluralize = createPluralizer('es');

export const castMenu: PartialTree<typeof english.castMenu> = {
  schoolLabel: 'Escuela:',
  headings: {
    name: 'Nombre',
    level: 'Nivel',
    category: 'Categoría',
    fail: 'Fallo',
    retention: 'Retención',
  },
  summary: {
    // Masculine, to agree with "hechizos". The same key in techniqueMenu is feminine for
    // "técnicas", so the two can't share one text.
    known: (count) => pluralize(count, { one: 'conocido', other: 'conocidos' }),
    castable: (count) => pluralize(count, { one: 'lanzable', other: 'lanzables' }),
    // The percent sign is added here, so the argument is the bare number on a scale of 100: 85
    // gives "Mejor éxito 85%", while a fraction such as 0.85 would show as "0.85%".
    bestSuccess: (percent) => `Mejor éxito ${percent}%`,
    averageFail: (percent) => `Fallo promedio ${percent}%`,
    schoolCount: (count) => pluralize(count, { one: 'escuela', other: 'escuelas' }),
  },
  retention: {
    unknown: 'Desconocida',
    gone: 'Olvidado',
    full: '100%',
  },
};

export const techniqueMenu: PartialTree<typeof english.techniqueMenu> = {
  status: 'Estado',
  level: (level) => `Nivel ${level}`,
  summary: {
    // The forms in this summary are feminine, agreeing with "técnicas": "conocida", "lista" and
    // "activa" with their plurals.
    known: (count) => pluralize(count, { one: 'conocida', other: 'conocidas' }),
    ready: (count) => pluralize(count, { one: 'lista', other: 'listas' }),
    active: (count) => pluralize(count, { one: 'activa', other: 'activas' }),
  },
};

export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: 'Habilidades',
  maxLabel: 'Máx.',
  slotCount: (count) => pluralize(count, { one: 'ranura', other: 'ranuras' }),
  availability: {
    available_now: 'Disponible',
    needs_experience: 'Exp./Ranuras',
    needs_practice: 'Práctica',
    maxed_out: 'Al máximo',
  },
  summary: {
    available: (count) => pluralize(count, { one: 'disponible', other: 'disponibles' }),
    // The adjective changes with the count and the rest stays, so both forms have to be written
    // out in full. Editing the reason after it means editing it twice.
    gated: (count) =>
      pluralize(count, {
        one: 'bloqueada por experiencia/ranuras',
        other: 'bloqueadas por experiencia/ranuras',
      }),
    // Here the verb changes and not an adjective: one skill "necesita", several "necesitan".
    practice: (count) => pluralize(count, { one: 'necesita práctica', other: 'necesitan práctica' }),
    // Needs no pluralizer because "al máximo" doesn't change with number: 1 gives "1 al máximo"
    // and 4 gives "4 al máximo".
    maxed: (count) => `${count} al máximo`,
  },
};
