/*
 * Supplies short Finnish words for buttons and states that are not tied to one screen,
 * type-checked against the English common table.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/common';

/**
 * Entries stand alone as labels, so they are in their basic form and are not meant to be joined
 * into sentences.
 */
export const common: PartialTree<typeof english.common> = {
  appName: 'Vorlith -peli',
  confirm: 'Vahvista',
  cancel: 'Peruuta',
  close: 'Sulje',
  back: 'Takaisin',
  yes: 'Kyllä',
  no: 'Ei',
  delete: 'Poista',
  edit: 'Muokkaa',
  done: 'Valmis',
  resetToDefaults: 'Palauta oletukset',
  later: 'Myöhemmin',
  checking: 'Tarkistetaan...',
  downloading: 'Ladataan...',
  canceling: 'Peruutetaan...',
  none: 'Ei mitään',
  off: 'Pois',
  normal: 'Normaali',
  fps: 'FPS-tila',
};
