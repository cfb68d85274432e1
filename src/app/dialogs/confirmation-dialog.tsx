import { useId } from 'react';
import { useStore } from 'zustand';
import { appStore } from '../app-state';
import { AnimatedDialog } from './animated-dialog';
import { type ConfirmationDialogState, resolveConfirmation } from './confirmation-flow';
import './confirmation-dialog.css';

/** Shows what the interface asks with `requestConfirmation`. */
export function GlobalConfirmationDialog() {
  return (
    <ConfirmationDialog
      dialogId="vrl-global-confirmation-dialog"
      dialog={useStore(appStore, (state) => state.confirmation)}
      onConfirm={() => resolveConfirmation('confirm')}
      onCancel={() => resolveConfirmation('cancel')}
      onExtra={() => resolveConfirmation('extra')}
    />
  );
}

interface ConfirmationDialogProps {
  dialogId: string;
  dialog: ConfirmationDialogState | null;
  onConfirm: () => void;
  onCancel: () => void;
  onExtra?: () => void;
}

export function ConfirmationDialog({
  dialogId,
  dialog,
  onConfirm,
  onCancel,
  onExtra,
}: ConfirmationDialogProps) {
  const messageId = useId();
  const firstFocus = dialog?.isDestructive ? (dialog.extraLabel ? 'extra' : 'cancel') : 'confirm';
  return (
    <AnimatedDialog
      id={dialogId}
      className="vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions vrl-dialog-veiled"
      role="alertdialog"
      aria-modal
      aria-labelledby={messageId}
      open={dialog !== null}
    >
      {dialog && (
        <>
          {dialog.title && <div className="vrl-options-title">{dialog.title}</div>}
          <div id={messageId} className="vrl-question-text">
            {dialog.message}
          </div>
          <div className="vrl-menu-actions">
            <button
              type="button"
              className={`vrl-menu-action-button ${dialog.isDestructive ? 'vrl-menu-action-destructive' : 'vrl-menu-action-confirm'}`}
              data-vrl-first-focus={firstFocus === 'confirm' || undefined}
              onClick={onConfirm}
            >
              {dialog.confirmLabel}
            </button>
            {dialog.extraLabel && (
              <button
                type="button"
                className="vrl-menu-action-button vrl-menu-action-confirm"
                data-vrl-first-focus={firstFocus === 'extra' || undefined}
                onClick={onExtra}
              >
                {dialog.extraLabel}
              </button>
            )}
            <button
              type="button"
              className="vrl-menu-action-button"
              data-vrl-first-focus={firstFocus === 'cancel' || undefined}
              onClick={onCancel}
            >
              {dialog.cancelLabel}
            </button>
          </div>
        </>
      )}
    </AnimatedDialog>
  );
}
