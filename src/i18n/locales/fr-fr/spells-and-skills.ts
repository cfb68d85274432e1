import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/spells-and-skills';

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
    known: (count) => `${count} connu${count === 1 ? '' : 's'}`,
    castable: (count) => `${count} lançable${count === 1 ? '' : 's'}`,
    bestSuccess: (percent) => `Meilleure réussite ${percent}%`,
    averageFail: (percent) => `Échec moyen ${percent}%`,
    schoolCount: (count) => `${count} école${count === 1 ? '' : 's'}`,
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
    known: (count) => `${count} connue${count === 1 ? '' : 's'}`,
    ready: (count) => `${count} prête${count === 1 ? '' : 's'}`,
    active: (count) => `${count} active${count === 1 ? '' : 's'}`,
  },
};

export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: 'Compétences',
  maxLabel: 'Max',
  slotCount: (count) => `${count} emplacement${count === 1 ? '' : 's'}`,
  availability: {
    available_now: 'Disponible',
    needs_experience: 'Exp/Empl.',
    needs_practice: 'Pratique',
    maxed_out: 'Au maximum',
  },
  summary: {
    available: (count) => `${count} disponible${count === 1 ? '' : 's'}`,
    gated: (count) => `${count} bloqué${count === 1 ? '' : 's'} par l'expérience/les emplacements`,
    practice: (count) => `${count} nécessite${count === 1 ? '' : 'nt'} de la pratique`,
    maxed: (count) => `${count} au maximum`,
  },
};
