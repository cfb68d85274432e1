/*
 * Holds short French words and button captions meant for reuse across the interface, all of them
 * fixed strings.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/common';

/**
 * With no context to agree with, each adjective has one fixed gender: none is feminine and off is
 * masculine. Where that does not fit, a section carries its own form, as the desktop touch option
 * does with "Désactivée".
 */
export const common: PartialTree<typeof english.common> = {
  appName: 'Vorlith',
  confirm: 'Confirmer',
  cancel: 'Annuler',
  close: 'Fermer',
  back: 'Retour',
  yes: 'Oui',
  no: 'Non',
  delete: 'Supprimer',
  edit: 'Modifier',
  done: 'Terminé',
  resetToDefaults: 'Réinitialiser',
  later: 'Plus tard',
  checking: 'Vérification...',
  downloading: 'Téléchargement...',
  canceling: 'Annulation...',
  none: 'Aucune',
  off: 'Désactivé',
  normal: 'Mode normal',
  fps: 'Mode FPS',
};
