/*
 * Wraps AnimatedDialog with a title that also names the dialog to assistive technology, and adds a
 * close button where closing is allowed. One callback, onClose, serves both that button and
 * Escape.
 */
import { AnimatedDialog, type AnimatedDialogProps } from './animated-dialog';
import { MobileDialogCloseButton } from './mobile-dialog-close-button';

interface TitledDialogProps extends AnimatedDialogProps {
  id: string;
  title: string;
  closeLabel?: string;
  /** Absent where the player has to decide. */
  onClose?: () => void;
}

/** A dialog with its title above, over everything that was open. */
export function TitledDialog(props: TitledDialogProps) {
  // The remaining attributes are spread last, so a caller's own onEscape replaces onClose for the
  // key.
  const { id, title, closeLabel, onClose, className = '', children, ...attributes } = props;
  const titleId = `${id}-title`;
  return (
    <AnimatedDialog
      id={id}
      className={`vrl-dialog vrl-dialog-fixed-actions vrl-dialog-veiled ${className}`}
      aria-labelledby={titleId}
      aria-modal
      onEscape={onClose}
      {...attributes}
    >
      {onClose && <MobileDialogCloseButton label={closeLabel} onClose={onClose} />}
      <div id={titleId} className="vrl-options-title">
        {title}
      </div>
      {children}
    </AnimatedDialog>
  );
}
