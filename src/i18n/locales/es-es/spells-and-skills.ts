import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/spells-and-skills';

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
    known: (count) => `${count} conocido`,
    castable: (count) => `${count} lanzable`,
    bestSuccess: (percent) => `Mejor éxito ${percent}%`,
    averageFail: (percent) => `Fallo promedio ${percent}%`,
    schoolCount: (count) => (count === 1 ? `${count} escuela` : `${count} escuelas`),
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
    known: (count) => `${count} ${count === 1 ? 'conocida' : 'conocidas'}`,
    ready: (count) => `${count} ${count === 1 ? 'lista' : 'listas'}`,
    active: (count) => `${count} ${count === 1 ? 'activa' : 'activas'}`,
  },
};

export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: 'Habilidades',
  maxLabel: 'Máx.',
  slotCount: (count) => (count === 1 ? `${count} ranura` : `${count} ranuras`),
  availability: {
    available_now: 'Disponible',
    needs_experience: 'Exp./Ranuras',
    needs_practice: 'Práctica',
    maxed_out: 'Al máximo',
  },
  summary: {
    available: (count) => `${count} disponible`,
    gated: (count) => `${count} cerrado por experiencia/espacios`,
    practice: (count) => `${count} necesitan práctica`,
    maxed: (count) => `${count} al máximo`,
  },
};
