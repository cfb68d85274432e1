/*
 * Supplies the short Spanish words, such as button captions and states, that do not belong to one
 * particular screen.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/common';

/**
 * Adjectives have a fixed gender here: none is feminine and off is masculine. A noun of the other
 * gender needs its own text, as desktopTouchInterfaceMode does with "Desactivada".
 */
export const common: PartialTree<typeof english.common> = {
  appName: 'Vorlith',
  confirm: 'Confirmar',
  cancel: 'Cancelar',
  close: 'Cerrar',
  back: 'Atrás',
  yes: 'Sí',
  no: 'No',
  delete: 'Eliminar',
  edit: 'Editar',
  done: 'Listo',
  resetToDefaults: 'Restablecer valores',
  later: 'Más tarde',
  checking: 'Comprobando...',
  downloading: 'Descargando...',
  canceling: 'Cancelando...',
  none: 'Ninguna',
  off: 'Desactivado',
  normal: 'Normal',
  fps: 'FPS',
};
