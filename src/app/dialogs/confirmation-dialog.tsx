import { useCallback, useEffect, useId, useRef, useState } from 'react';
import { getLocaleStrings } from '../../i18n/locale';
import { AnimatedDialog } from './animated-dialog';
import './confirmation-dialog.css';

export interface ConfirmationRequest {
  title?: string;
  message?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  /** The first button destroys something. It is then marked as such, and never has the first focus. */
  isDestructive?: boolean;
  /** Of a third button, between the other two. */
  extraLabel?: string;
  extraClassName?: string;
}

/** What the dialog shows; an empty text leaves its element out. */
export type ConfirmationDialogState = Required<ConfirmationRequest>;

export type ConfirmationChoice = 'confirm' | 'cancel' | 'extra';

export interface Confirmation {
  dialog: ConfirmationDialogState | null;
  requestConfirmation(request: ConfirmationRequest): Promise<boolean>;
  requestConfirmationChoice(request: ConfirmationRequest): Promise<ConfirmationChoice>;
  resolveConfirmation(choice: ConfirmationChoice): void;
}

/** Lets code ask the player a question and await the answer. A new question takes the place of an open one. */
export function useConfirmationDialog(): Confirmation {
  const [dialog, setDialog] = useState<ConfirmationDialogState | null>(null);
  const pendingAnswer = useRef<((choice: ConfirmationChoice) => void) | null>(null);

  const answer = useCallback((choice: ConfirmationChoice) => {
    const resolve = pendingAnswer.current;
    pendingAnswer.current = null;
    resolve?.(choice);
  }, []);

  const resolveConfirmation = useCallback(
    (choice: ConfirmationChoice) => {
      setDialog(null);
      answer(choice);
    },
    [answer],
  );

  const requestConfirmationChoice = useCallback(
    async (request: ConfirmationRequest): Promise<ConfirmationChoice> => {
      const nextDialog = normalizeRequest(request);
      if (!nextDialog.message) return 'cancel';
      answer('cancel');
      return new Promise((resolve) => {
        pendingAnswer.current = resolve;
        setDialog(nextDialog);
      });
    },
    [answer],
  );

  const requestConfirmation = useCallback(
    async (request: ConfirmationRequest) => (await requestConfirmationChoice(request)) === 'confirm',
    [requestConfirmationChoice],
  );

  useEffect(() => () => answer('cancel'), [answer]);

  return { dialog, requestConfirmation, requestConfirmationChoice, resolveConfirmation };
}

function normalizeRequest(request: ConfirmationRequest): ConfirmationDialogState {
  const { common } = getLocaleStrings();
  return {
    title: request.title?.trim() ?? '',
    message: request.message?.trim() ?? '',
    confirmLabel: request.confirmLabel?.trim() || common.confirm,
    cancelLabel: request.cancelLabel?.trim() || common.cancel,
    isDestructive: request.isDestructive ?? false,
    extraLabel: request.extraLabel?.trim() ?? '',
    extraClassName: request.extraClassName?.trim() || 'vrl-menu-action-confirm',
  };
}

interface ConfirmationDialogProps {
  dialogId: string;
  /** From `useConfirmationDialog`. */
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
                className={`vrl-menu-action-button ${dialog.extraClassName}`}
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
