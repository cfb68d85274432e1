/*
 * Provides the Spanish texts for giving commands: prompts that explain how to pick a direction,
 * labels for actions on an inventory item, and labels for the touch action buttons. The three
 * tables are independent plain data, each checked against its English counterpart through a
 * type-only import.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/commands';

/**
 * The prompts differ by input method, and the key names inside them are literal: hjkl/yubn, W, S,
 * A/D and ESC must match what the input code accepts and are not translated. The numeric range is
 * written 1-4,6-9 because 5 is not among the direction keys listed.
 */
export const directionHelp: PartialTree<typeof english.directionHelp> = {
  controller: 'Apunte con el joystick izquierdo y confirme, o pulse el DPAD.',
  numpad:
    'Haga clic en una dirección. El círculo central le apunta a usted. También puede usar el teclado numérico (1-4,6-9), las flechas, <, > o s. Presione ESC para cancelar.',
  viKeys:
    'Haga clic en una dirección. El círculo central le apunta a usted. También puede usar hjkl/yubn, las flechas, <, > o s. Presione ESC para cancelar.',
  fps: 'Mire hacia donde quiera apuntar. El clic izquierdo o W confirma. S le apunta a usted. A/D o el clic derecho cancela.',
  fpsController: 'Mire hacia donde quiera apuntar y confirme.',
  touch: 'Toque una dirección. El círculo central es usted.',
  fpsTouch: 'Mire hacia donde quiera apuntar y toque.',
};

/**
 * Near synonyms must stay distinct, since each names a different command: wear is "Vestir" but
 * putOn is "Ponerse", takeOff is "Quitarse" but remove is "Retirar", and name is "Nombrar" but
 * call is "Apodar". Likewise apply is just "Usar", while zap adds "varita" to tell the two apart.
 */
export const inventoryContextActions: PartialTree<typeof english.inventoryContextActions> = {
  apply: 'Usar',
  invoke: 'Invocar',
  tip: 'Vaciar',
  loot: 'Saquear',
  drop: 'Soltar',
  eat: 'Comer',
  quaff: 'Beber',
  read: 'Leer',
  rub: 'Frotar',
  throw: 'Lanzar',
  wield: 'Empuñar',
  quiver: 'Al carcaj',
  wear: 'Vestir',
  takeOff: 'Quitarse',
  putOn: 'Ponerse',
  remove: 'Retirar',
  zap: 'Usar varita',
  untrap: 'Desarmar',
  offer: 'Ofrendar',
  name: 'Nombrar',
  call: 'Apodar',
  adjust: 'Cambiar letra',
  engrave: 'Grabar',
  dip: 'Mojar',
  info: 'Información',
  unwield: 'Desempuñar',
};

/**
 * Keys found in inventoryContextActions too, such as zap, quaff and takeOff, carry the same
 * wording but are separate copies, so a change of term has to be made in both tables.
 */
export const mobileActions: PartialTree<typeof english.mobileActions> = {
  wait: 'Esperar',
  zap: 'Usar varita',
  cast: 'Conjurar',
  kick: 'Patear',
  read: 'Leer',
  quaff: 'Beber',
  eat: 'Comer',
  glance: 'Mirar',
  loot: 'Saquear',
  open: 'Abrir',
  wield: 'Empuñar',
  wear: 'Vestir',
  putOn: 'Ponerse',
  takeOff: 'Quitarse',
  extended: 'Más',
};
