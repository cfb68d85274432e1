import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import { DismissButton } from './dismiss-button';

interface MobileDialogCloseButtonProps {
  onClose: () => void;
  label?: string;
}

/** The first element of each dialog that can be closed. With a keyboard at hand there is Escape instead. */
export function MobileDialogCloseButton({ onClose, label }: MobileDialogCloseButtonProps) {
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  if (!isCoarsePointer) return null;
  return (
    <DismissButton
      className="vrl-mobile-dialog-close"
      label={label ?? getLocaleStrings().common.close}
      onClick={onClose}
    />
  );
}
