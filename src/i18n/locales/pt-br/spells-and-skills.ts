import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/spells-and-skills';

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
    known: (count) => `${count} conhecidas`,
    castable: (count) => `${count} lançáveis`,
    bestSuccess: (percent) => `Melhor sucesso ${percent}%`,
    averageFail: (percent) => `Falha média ${percent}%`,
    schoolCount: (count) => (count === 1 ? `${count} escola` : `${count} escolas`),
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
    known: (count) => `${count} ${count === 1 ? 'conhecida' : 'conhecidas'}`,
    ready: (count) => `${count} ${count === 1 ? 'pronta' : 'prontas'}`,
    active: (count) => `${count} ${count === 1 ? 'ativa' : 'ativas'}`,
  },
};

export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: 'Perícias',
  maxLabel: 'Máx',
  slotCount: (count) => (count === 1 ? `${count} slot` : `${count} slots`),
  availability: {
    available_now: 'Disponível',
    needs_experience: 'Exp./Slots',
    needs_practice: 'Prática',
    maxed_out: 'No máximo',
  },
  summary: {
    available: (count) => `${count} disponíveis`,
    gated: (count) => `${count} bloqueadas por experiência/slots`,
    practice: (count) => `${count} precisam de prática`,
    maxed: (count) => `${count} no máximo`,
  },
};
