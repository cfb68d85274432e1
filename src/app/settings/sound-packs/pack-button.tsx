/*
 * Draws a button with a text label, an optional icon and a look.
 */
import type { LucideIcon } from 'lucide-react';
import type { ComponentProps } from 'react';
import { DecorativeIcon } from '../../dialogs/decorative-icon';

interface PackButtonProps extends ComponentProps<'button'> {
  icon?: LucideIcon;
  label: string;
  look?: 'is-main' | 'is-playing' | 'is-danger' | 'is-addition' | false;
}

/**
 * Attributes are spread last, so a caller can make it a submit button, but a className would
 * replace the classes set here.
 */
export function PackButton({ icon, label, look, ...attributes }: PackButtonProps) {
  return (
    <button type="button" className={`vrl-soundpack-button ${look || ''}`} {...attributes}>
      {icon && <DecorativeIcon icon={icon} />}
      <span>{label}</span>
    </button>
  );
}
