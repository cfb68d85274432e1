/*
 * Holds the French wording for giving commands: prompts for choosing a direction, item actions in
 * the inventory and the mobile action buttons. The three tables are independent, and their keys
 * name an input style or an action, so the caller selects a text by key. No entry takes a value.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/commands';

/**
 * One prompt per input style. The key names quoted in the texts, such as hjkl/yubn, ESC or W, are
 * literal and must match what the input code accepts. The numpad text lists 1-4 and 6-9, leaving
 * out 5, and points to the centre circle for aiming at yourself.
 */
export const directionHelp: PartialTree<typeof english.directionHelp> = {
  controller: 'Visez avec le stick gauche et confirmez, ou appuyez sur la croix directionnelle.',
  numpad:
    'Cliquez sur une direction. Le cercle central vous vise vous-même. Vous pouvez aussi utiliser le pavé numérique (1-4,6-9), les flèches, <, > ou s. Appuyez sur ESC pour annuler.',
  viKeys:
    'Cliquez sur une direction. Le cercle central vous vise vous-même. Vous pouvez aussi utiliser hjkl/yubn, les flèches, <, > ou s. Appuyez sur ESC pour annuler.',
  fps: 'Regardez pour viser. Un clic gauche ou W confirme. S vous vise vous-même. A/D ou un clic droit annule.',
  fpsController: 'Regardez pour viser, puis confirmez.',
  touch: "Touchez une direction. Le cercle central, c'est vous.",
  fpsTouch: 'Regardez pour viser, puis touchez.',
};

/**
 * Near-synonyms are kept apart on purpose, because NetHack has separate commands for armour (wear,
 * takeOff) and for accessories (putOn, remove). Likewise name labels one object, while call names
 * its whole type, hence "Nommer le type".
 */
export const inventoryContextActions: PartialTree<typeof english.inventoryContextActions> = {
  apply: 'Utiliser',
  invoke: 'Invoquer',
  tip: 'Vider',
  loot: 'Piller',
  drop: 'Poser',
  eat: 'Manger',
  quaff: 'Boire',
  read: 'Lire',
  rub: 'Frotter',
  throw: 'Lancer',
  wield: 'Empoigner',
  quiver: 'Mettre au carquois',
  wear: 'Revêtir',
  takeOff: 'Ôter',
  putOn: 'Mettre',
  remove: 'Retirer',
  zap: 'Zapper',
  untrap: 'Désamorcer',
  offer: 'Sacrifier',
  name: 'Nommer',
  call: 'Nommer le type',
  adjust: 'Réorganiser',
  engrave: 'Graver',
  dip: 'Tremper',
  info: 'Infos',
  unwield: 'Ranger',
};

/**
 * Nine verbs, from zap to takeOff, repeat the inventory table word for word but are stored
 * separately, so a new translation has to be made in both places to stay consistent.
 */
export const mobileActions: PartialTree<typeof english.mobileActions> = {
  wait: 'Attendre',
  zap: 'Zapper',
  cast: 'Lancer un sort',
  kick: 'Frapper du pied',
  read: 'Lire',
  quaff: 'Boire',
  eat: 'Manger',
  glance: 'Observer',
  loot: 'Piller',
  open: 'Ouvrir',
  wield: 'Empoigner',
  wear: 'Revêtir',
  putOn: 'Mettre',
  takeOff: 'Ôter',
  extended: 'Plus...',
};
