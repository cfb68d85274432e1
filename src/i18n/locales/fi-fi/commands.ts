/*
 * Supplies the Finnish wording for game commands: help for choosing a direction, actions on an
 * inventory item, and the touch action buttons. The three tables are independent static data, each
 * checked against its English namesake. The keys identify commands or input methods, and the text
 * does not influence which command is sent.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/commands';

/**
 * There is one text per input method, and each names the actual keys or gestures, so a change in
 * the bindings has to be repeated here by hand. numpad and viKeys differ only in the movement keys
 * they list: digits 1-4 and 6-9 against hjkl/yubn. Digit 5 is left out of the range because it is
 * not a direction; the centre circle or s targets the player.
 */
export const directionHelp: PartialTree<typeof english.directionHelp> = {
  controller: 'Tähtää vasemmalla tatilla ja vahvista, tai paina ohjausristiä.',
  numpad:
    'Napsauta suuntaa. Keskiympyrä kohdistaa itseesi. Voit käyttää myös numeronäppäimistöä (1-4,6-9), nuolinäppäimiä tai merkkejä <, > ja s. Paina ESC peruuttaaksesi.',
  viKeys:
    'Napsauta suuntaa. Keskiympyrä kohdistaa itseesi. Voit käyttää myös näppäimiä hjkl/yubn, nuolinäppäimiä tai merkkejä <, > ja s. Paina ESC peruuttaaksesi.',
  fps: 'Tähtää katseella. Hiiren vasen painike tai W vahvistaa. S kohdistaa itseesi. A/D tai oikea painike peruuttaa.',
  fpsController: 'Tähtää katseella ja vahvista.',
  touch: 'Napauta suuntaa. Keskiympyrä olet sinä itse.',
  fpsTouch: 'Tähtää katseella ja napauta.',
};

/**
 * Several verbs are close in meaning and need distinct labels, because NetHack treats them as
 * different commands: wear and takeOff are for armour, putOn and remove for accessories. Likewise
 * name labels a single item, while call ("Nimeä laji") names its whole kind.
 */
export const inventoryContextActions: PartialTree<typeof english.inventoryContextActions> = {
  apply: 'Käytä',
  invoke: 'Herätä voima',
  tip: 'Tyhjennä',
  loot: 'Penko',
  drop: 'Pudota',
  eat: 'Syö',
  quaff: 'Juo',
  read: 'Lue',
  rub: 'Hiero',
  throw: 'Heitä',
  wield: 'Ota aseeksi',
  quiver: 'Laita viineen',
  wear: 'Pue',
  takeOff: 'Riisu',
  putOn: 'Laita ylle',
  remove: 'Ota pois',
  zap: 'Käytä sauvaa',
  untrap: 'Pura ansa',
  offer: 'Uhraa',
  name: 'Nimeä',
  call: 'Nimeä laji',
  adjust: 'Vaihda kirjain',
  engrave: 'Kaiverra',
  dip: 'Kasta',
  info: 'Tiedot',
  unwield: 'Laske ase',
};

/**
 * Nine keys also occur in inventoryContextActions with the same wording: zap, read, quaff, eat,
 * loot, wield, wear, putOn and takeOff. The strings are copies, so change both tables together to
 * keep one term per command.
 */
export const mobileActions: PartialTree<typeof english.mobileActions> = {
  wait: 'Odota',
  zap: 'Käytä sauvaa',
  cast: 'Loitsi',
  kick: 'Potkaise',
  read: 'Lue',
  quaff: 'Juo',
  eat: 'Syö',
  glance: 'Vilkaise',
  loot: 'Penko',
  open: 'Avaa',
  wield: 'Ota aseeksi',
  wear: 'Pue',
  putOn: 'Laita ylle',
  takeOff: 'Riisu',
  extended: 'Lisää',
};
