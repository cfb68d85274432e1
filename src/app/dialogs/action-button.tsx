import type { ComponentProps } from 'react';

interface ActionButtonProps extends ComponentProps<'button'> {
  /** What most players want, the way back, or what destroys something. */
  kind?: 'confirm' | 'cancel' | 'destructive';
}

/** One of the buttons at the foot of a dialog. */
export function ActionButton({ kind, className, ...attributes }: ActionButtonProps) {
  const classNames = ['vrl-menu-action-button', kind && `vrl-menu-action-${kind}`, className];
  return <button type="button" {...attributes} className={classNames.filter(Boolean).join(' ')} />;
}
