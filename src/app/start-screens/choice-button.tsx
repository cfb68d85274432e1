import type { LucideIcon } from 'lucide-react';
import { DecorativeIcon } from '../dialogs/decorative-icon';

interface ChoiceButtonProps {
  icon?: LucideIcon;
  label: string;
  /** A build of the game; "way-out" leads back or out, not on. */
  kind?: 'build' | 'way-out';
  onClick: () => void;
}

export function ChoiceButton({ icon, label, kind, onClick }: ChoiceButtonProps) {
  return (
    <button
      type="button"
      className={`vrl-choice-button vrl-character-setup-choice-button ${kind ? `is-${kind}` : ''}`}
      onClick={onClick}
    >
      {icon && <DecorativeIcon icon={icon} size={20} strokeWidth={1.75} />}
      {label}
    </button>
  );
}
