/*
 * Supplies three groups of Portuguese command text: help for choosing a direction, the actions
 * offered on an inventory item, and the labels of the mobile action buttons. The groups are
 * separate exports with no shared strings, and the app strings module attaches each under the same
 * name.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/commands';

/**
 * There is one help text per way of playing. The numpad and viKeys texts differ only in the keys
 * they list, digits or hjkl/yubn, so a wording change in one belongs in the other as well.
 */
export const directionHelp: PartialTree<typeof english.directionHelp> = {
  controller: 'Aponte com o analógico esquerdo e confirme, ou toque no DPAD.',
  numpad:
    'Clique em uma direção. O círculo central mira em você. Você também pode usar o teclado numérico (1-4,6-9), as setas, <, > ou s. Pressione ESC para cancelar.',
  viKeys:
    'Clique em uma direção. O círculo central mira em você. Você também pode usar hjkl/yubn, as setas, <, > ou s. Pressione ESC para cancelar.',
  fps: 'Olhe para mirar. O botão esquerdo ou W confirma. S mira em você. A/D ou o botão direito cancela.',
  fpsController: 'Olhe para mirar e confirme.',
  touch: 'Toque em uma direção. O círculo central é você.',
  fpsTouch: 'Olhe para mirar e toque.',
};

/**
 * Near synonyms keep separate commands apart: wear is "Vestir" and putOn "Colocar", takeOff is
 * "Tirar" and remove "Remover".
 */
export const inventoryContextActions: PartialTree<typeof english.inventoryContextActions> = {
  apply: 'Usar',
  invoke: 'Invocar',
  tip: 'Esvaziar',
  loot: 'Saquear',
  drop: 'Largar',
  eat: 'Comer',
  quaff: 'Beber',
  read: 'Ler',
  rub: 'Esfregar',
  throw: 'Arremessar',
  wield: 'Empunhar',
  quiver: 'Pôr na aljava',
  wear: 'Vestir',
  takeOff: 'Tirar',
  putOn: 'Colocar',
  remove: 'Remover',
  zap: 'Usar varinha',
  untrap: 'Desarmar',
  offer: 'Oferecer',
  name: 'Nomear',
  call: 'Apelidar',
  adjust: 'Trocar letra',
  engrave: 'Gravar',
  dip: 'Mergulhar',
  info: 'Informações',
  unwield: 'Desempunhar',
};

/**
 * Nine entries, among them zap, quaff and takeOff, repeat the wording of inventoryContextActions
 * as separate literals, so a changed translation has to be made in both places.
 */
export const mobileActions: PartialTree<typeof english.mobileActions> = {
  wait: 'Esperar',
  zap: 'Usar varinha',
  cast: 'Conjurar',
  kick: 'Chutar',
  read: 'Ler',
  quaff: 'Beber',
  eat: 'Comer',
  glance: 'Olhar',
  loot: 'Saquear',
  open: 'Abrir',
  wield: 'Empunhar',
  wear: 'Vestir',
  putOn: 'Colocar',
  takeOff: 'Tirar',
  extended: 'Expandido',
};
