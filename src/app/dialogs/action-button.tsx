import type { ComponentProps } from 'react';

interface ActionButtonProps extends ComponentProps<'button'> {
  kind?: 'confirm' | 'cancel' | 'destructive';
}

/** What a dialog lets the player do, at its foot. */
export function ActionButton({ kind, className = '', ...attributes }: ActionButtonProps) {
  const kindClass = kind ? `vrl-menu-action-${kind}` : '';
  return (
    <button
      type="button"
      {...attributes}
      className={`vrl-menu-action-button ${kindClass} ${className}`.trim()}
    />
  );
}
