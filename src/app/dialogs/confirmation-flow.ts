import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';

// The question that the interface itself can ask over everything else. There is never more than one.

export interface ConfirmationRequest {
  title?: string;
  message?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  /** The first button destroys something. It is then marked as such, and never has the first focus. */
  isDestructive?: boolean;
  /** Of a third button, between the other two. */
  extraLabel?: string;
}

/** What the dialog shows; an empty text leaves its element out. */
export type ConfirmationDialogState = Required<ConfirmationRequest>;

export type ConfirmationChoice = 'confirm' | 'cancel' | 'extra';

/** Of the open question. */
let answer: ((choice: ConfirmationChoice) => void) | null = null;

/** Asks the player and awaits the answer. A new question takes the place of an open one, which then is cancelled. */
export async function requestConfirmationChoice(request: ConfirmationRequest): Promise<ConfirmationChoice> {
  const confirmation = completeRequest(request);
  if (!confirmation.message) return 'cancel';
  resolveConfirmation('cancel');
  return new Promise((resolve) => {
    answer = resolve;
    appStore.setState({ confirmation });
  });
}

export async function requestConfirmation(request: ConfirmationRequest): Promise<boolean> {
  return (await requestConfirmationChoice(request)) === 'confirm';
}

export function resolveConfirmation(choice: ConfirmationChoice): void {
  const resolve = answer;
  answer = null;
  appStore.setState({ confirmation: null });
  resolve?.(choice);
}

function completeRequest(request: ConfirmationRequest): ConfirmationDialogState {
  const { common } = getLocaleStrings();
  return {
    title: request.title?.trim() ?? '',
    message: request.message?.trim() ?? '',
    confirmLabel: request.confirmLabel?.trim() || common.confirm,
    cancelLabel: request.cancelLabel?.trim() || common.cancel,
    isDestructive: request.isDestructive ?? false,
    extraLabel: request.extraLabel?.trim() ?? '',
  };
}
