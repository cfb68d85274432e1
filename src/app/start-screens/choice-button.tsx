import type { LucideIcon } from 'lucide-react';
import { DecorativeIcon } from '../dialogs/decorative-icon';

interface ChoiceButtonProps {
  icon?: LucideIcon;
  label: string;
  /** A build of the game; "way-out" leads back or out, not on. */
  kind?: 'build' | 'way-out';
  /** Has the focus when its screen opens. */
  hasFirstFocus?: boolean;
  onClick: () => void;
}

export function ChoiceButton({ icon, label, kind, hasFirstFocus, onClick }: ChoiceButtonProps) {
  return (
    <button
      type="button"
      className={`vrl-choice-button vrl-character-setup-choice-button ${kind ? `is-${kind}` : ''}`}
      data-vrl-first-focus={hasFirstFocus || undefined}
      onClick={onClick}
    >
      {icon && <DecorativeIcon icon={icon} size={20} strokeWidth={1.75} />}
      {label}
    </button>
  );
}
