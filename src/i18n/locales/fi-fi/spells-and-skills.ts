import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/spells-and-skills';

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
    known: (count) => `${count} tunnettua`,
    castable: (count) => `${count} loitsittavaa`,
    bestSuccess: (percent) => `Paras onnistuminen ${percent}%`,
    averageFail: (percent) => `Keskim. epäonn. ${percent}%`,
    schoolCount: (count) => `${count} ${count === 1 ? 'koulukunta' : 'koulukuntaa'}`,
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
    known: (count) => `${count} ${count === 1 ? 'tunnettu' : 'tunnettua'}`,
    ready: (count) => `${count} ${count === 1 ? 'valmis' : 'valmista'}`,
    active: (count) => `${count} käytössä`,
  },
};

export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: 'Taidot',
  maxLabel: 'Maks.',
  slotCount: (count) => `${count} ${count === 1 ? 'paikka' : 'paikkaa'}`,
  availability: {
    available_now: 'Saatavilla',
    needs_experience: 'Kok./Paikat',
    needs_practice: 'Harjoitus',
    maxed_out: 'Maksimissa',
  },
  summary: {
    available: (count) => `${count} saatavilla`,
    gated: (count) => `${count} lukittu kokemuksella/paikoilla`,
    practice: (count) => `${count} tarvitsee harjoitusta`,
    maxed: (count) => `${count} maksimissa`,
  },
};
