/*
 * Draws the question that `confirmation-flow` keeps in `appStore` and sends the pressed button
 * back as a choice. A request sets the state, which opens the global dialog; `resolveConfirmation`
 * clears it again and settles the waiting promise. The inner dialog doesn't touch the store: it
 * gets question and handlers as props, so another owner can use it with its own state.
 */
import { useId } from 'react';
import { useStore } from 'zustand';
import { appStore } from '../app-state';
import { ActionButton } from './action-button';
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
  /**
   * Null means closed; there is no separate flag for it.
   */
  dialog: ConfirmationDialogState | null;
  onConfirm: () => void;
  onCancel: () => void;
  /**
   * Can be left out when the question has no `extraLabel`, as its button is then not drawn.
   */
  onExtra?: () => void;
}

export function ConfirmationDialog({
  dialogId,
  dialog,
  onConfirm,
  onCancel,
  onExtra,
}: ConfirmationDialogProps) {
  // Unique for each instance, so two dialogs can't take each other's message as their label.
  const messageId = useId();
  // Never on what destroys something.
  const firstFocus = dialog?.isDestructive ? '' : undefined;
  // Escape counts as cancelling, so it also settles the question. When the first button destroys
  // something, the extra button and the cancel button both carry the focus mark; otherwise it is
  // undefined and React leaves the attribute out.
  return (
    <AnimatedDialog
      id={dialogId}
      className="vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions vrl-dialog-veiled"
      role="alertdialog"
      aria-modal
      aria-labelledby={messageId}
      open={dialog !== null}
      onEscape={onCancel}
    >
      {dialog && (
        <>
          {dialog.title && <div className="vrl-options-title">{dialog.title}</div>}
          <div id={messageId} className="vrl-question-text">
            {dialog.message}
          </div>
          <div className="vrl-menu-actions">
            <ActionButton kind={dialog.isDestructive ? 'destructive' : 'confirm'} onClick={onConfirm}>
              {dialog.confirmLabel}
            </ActionButton>
            {dialog.extraLabel && (
              <ActionButton kind="confirm" data-vrl-first-focus={firstFocus} onClick={onExtra}>
                {dialog.extraLabel}
              </ActionButton>
            )}
            <ActionButton data-vrl-first-focus={firstFocus} onClick={onCancel}>
              {dialog.cancelLabel}
            </ActionButton>
          </div>
        </>
      )}
    </AnimatedDialog>
  );
}
