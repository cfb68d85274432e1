import type { LucideIcon } from 'lucide-react';
import { useId } from 'react';
import { DecorativeIcon } from '../dialogs/decorative-icon';

interface ChoiceButtonProps {
  icon?: LucideIcon;
  label: string;
  /** A line below the label. */
  note?: string;
  /** A build of the game; "way-out" leads back or out, not on. */
  kind?: 'build' | 'way-out';
  /** Has the focus when its screen opens. */
  hasFirstFocus?: boolean;
  onClick: () => void;
}

export function ChoiceButton({ icon, label, note, kind, hasFirstFocus, onClick }: ChoiceButtonProps) {
  const noteId = useId();
  return (
    <button
      type="button"
      className={`vrl-choice-button vrl-character-setup-choice-button ${kind ? `is-${kind}` : ''}`}
      data-vrl-first-focus={hasFirstFocus || undefined}
      aria-describedby={note && noteId}
      onClick={onClick}
    >
      {icon && <DecorativeIcon icon={icon} size={20} strokeWidth={1.75} />}
      {label}
      {note && (
        <small id={noteId} aria-hidden="true">
          {note}
        </small>
      )}
    </button>
  );
}
