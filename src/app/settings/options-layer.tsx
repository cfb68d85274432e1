/*
 * Wraps content in a modal dialog with a title and a close button, and passes other dialog
 * attributes on.
 */
import { AnimatedDialog, type AnimatedDialogProps } from '../dialogs/animated-dialog';
import { handleInfoDialogKeyDown } from '../dialogs/dialog-keyboard';
import { MobileDialogCloseButton } from '../dialogs/mobile-dialog-close-button';

interface OptionsLayerProps extends AnimatedDialogProps {
  id: string;
  title: string;
  closeLabel: string;
  onClose: () => void;
}

/** A dialog that the options dialog opens over itself. */
export function OptionsLayer(props: OptionsLayerProps) {
  // className is taken out so that it adds to the fixed classes; within the attributes, which are
  // spread last, it would replace them. That order also lets a caller bring its own onKeyDown.
  const { id, title, closeLabel, onClose, className = '', children, ...attributes } = props;
  const titleId = `${id}-title`;
  return (
    <AnimatedDialog
      id={id}
      className={`vrl-dialog vrl-dialog-fixed-actions vrl-dialog-veiled ${className}`}
      aria-labelledby={titleId}
      aria-modal
      onKeyDown={handleInfoDialogKeyDown}
      {...attributes}
    >
      <MobileDialogCloseButton label={closeLabel} onClose={onClose} />
      <div id={titleId} className="vrl-options-title">
        {title}
      </div>
      {children}
    </AnimatedDialog>
  );
}
