/*
 * Asks whether all options should go back to their defaults. The question shows while a store flag
 * is set; No clears the flag, and Yes starts the reset, which clears it too.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import { ConfirmationDialog } from '../../dialogs/confirmation-dialog';
import type { ConfirmationDialogState } from '../../dialogs/confirmation-flow';
import { askToResetOptions, resetClientOptionsToDefaults } from './options-dialog-flow';

/**
 * These texts are read once, when the module loads, not on each render.
 */
const { app, common } = getLocaleStrings();

const QUESTION: ConfirmationDialogState = {
  title: '',
  message: app.dialogs.clientOptions.resetPrompt,
  confirmLabel: common.yes,
  cancelLabel: common.no,
  isDestructive: true,
  extraLabel: '',
};

export function ResetOptionsConfirmation() {
  // Both flags must be set, so the question cannot outlast the options dialog.
  const isOpen = useStore(appStore, (state) => state.optionsDialogOpen && state.resetOptionsConfirmationOpen);
  return (
    <ConfirmationDialog
      dialogId="vrl-reset-client-options-confirmation-dialog"
      dialog={isOpen ? QUESTION : null}
      onConfirm={() => void resetClientOptionsToDefaults()}
      onCancel={() => askToResetOptions(false)}
    />
  );
}
