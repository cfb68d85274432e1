/*
 * Renders a button that shows nothing but a cross; the caller's attributes are spread first, so
 * its type, joined class and the label as accessible name take precedence over them.
 */
import { X } from 'lucide-react';
import type { ComponentProps } from 'react';
import { DecorativeIcon } from './decorative-icon';

interface DismissButtonProps extends ComponentProps<'button'> {
  /** What it closes, for those who can't see the icon. */
  label: string;
}

export function DismissButton({ label, className = '', type = 'button', ...attributes }: DismissButtonProps) {
  return (
    <button
      {...attributes}
      type={type}
      className={`vrl-dismiss-button ${className}`.trim()}
      aria-label={label}
    >
      <DecorativeIcon icon={X} size={15} strokeWidth={2.7} />
    </button>
  );
}
