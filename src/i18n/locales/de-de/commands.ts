/*
 * Supplies the German wording for aiming a command, for acting on an inventory item and for the
 * mobile action buttons. The objects hold plain strings without logic, keyed by command or by
 * input mode. Both imports are type-only and vanish at compile time, so the English module lends
 * its shape here and none of its text.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/commands';

/**
 * Keys such as hjkl/yubn, <, > and s are literal input and stay untranslated. The number pad range
 * skips 5, and aiming at yourself is described through the middle circle or s.
 */
export const directionHelp: PartialTree<typeof english.directionHelp> = {
  controller: 'Ziele mit dem linken Stick und bestätige, oder tippe auf das Steuerkreuz.',
  numpad:
    'Klicke auf eine Richtung. Der Kreis in der Mitte zielt auf dich selbst. Auch möglich: Nummernblock (1-4,6-9), Pfeiltasten, <, > oder s. ESC zum Abbrechen.',
  viKeys:
    'Klicke auf eine Richtung. Der Kreis in der Mitte zielt auf dich selbst. Auch möglich: hjkl/yubn, Pfeiltasten, <, > oder s. ESC zum Abbrechen.',
  fps: 'Ziele mit dem Blick. Linksklick oder W bestätigt. S zielt auf dich selbst. A/D oder Rechtsklick bricht ab.',
  fpsController: 'Ziele mit dem Blick und bestätige.',
  touch: 'Tippe auf eine Richtung. Der Kreis in der Mitte bist du selbst.',
  fpsTouch: 'Ziele mit dem Blick und tippe dann.',
};

export const inventoryContextActions: PartialTree<typeof english.inventoryContextActions> = {
  apply: 'Benutzen',
  invoke: 'Beschwören',
  tip: 'Auskippen',
  loot: 'Plündern',
  drop: 'Ablegen',
  eat: 'Essen',
  quaff: 'Trinken',
  read: 'Lesen',
  rub: 'Reiben',
  throw: 'Werfen',
  wield: 'Ausrüsten',
  quiver: 'In den Köcher',
  wear: 'Anlegen',
  takeOff: 'Ausziehen',
  putOn: 'Anziehen',
  remove: 'Abnehmen',
  zap: 'Abfeuern',
  untrap: 'Entschärfen',
  offer: 'Opfern',
  name: 'Benennen',
  call: 'Typ benennen',
  adjust: 'Umsortieren',
  engrave: 'Gravieren',
  dip: 'Eintauchen',
  info: 'Info',
  unwield: 'Wegstecken',
};

/**
 * Nine keys, from zap to takeOff, also occur in inventoryContextActions with the same German word,
 * so a changed term has to be edited in both objects.
 */
export const mobileActions: PartialTree<typeof english.mobileActions> = {
  wait: 'Warten',
  zap: 'Abfeuern',
  cast: 'Wirken',
  kick: 'Treten',
  read: 'Lesen',
  quaff: 'Trinken',
  eat: 'Essen',
  glance: 'Ansehen',
  loot: 'Plündern',
  open: 'Öffnen',
  wield: 'Ausrüsten',
  wear: 'Anlegen',
  putOn: 'Anziehen',
  takeOff: 'Ausziehen',
  extended: 'Erweitert',
};
