/*
 * Holds short German labels that are not tied to one dialog, such as confirm, cancel and progress
 * words. They are fixed strings, so nothing is computed or inserted.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/common';

export const common: PartialTree<typeof english.common> = {
  appName: 'Vorlith',
  confirm: 'Bestätigen',
  cancel: 'Abbrechen',
  close: 'Schließen',
  back: 'Zurück',
  yes: 'Ja',
  no: 'Nein',
  delete: 'Löschen',
  edit: 'Bearbeiten',
  done: 'Fertig',
  resetToDefaults: 'Auf Standard zurücksetzen',
  later: 'Später',
  checking: 'Wird geprüft...',
  downloading: 'Wird heruntergeladen...',
  canceling: 'Wird abgebrochen...',
  none: 'Keine',
  off: 'Aus',
  normal: 'Normal',
  fps: 'FPS',
};
