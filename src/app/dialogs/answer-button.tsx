import type { ComponentProps, KeyboardEvent } from 'react';

interface AnswerButtonProps extends ComponentProps<'button'> {
  kind: 'confirm' | 'cancel';
}

/** A button under something that the game asks. */
export function AnswerButton({ kind, className = '', ...attributes }: AnswerButtonProps) {
  return (
    <button
      type="button"
      {...attributes}
      className={`vrl-menu-action-button vrl-menu-action-${kind} ${className}`}
      onKeyDown={keepPress}
    />
  );
}

/** Otherwise the game's key handling would also take Enter, as the question's default answer. */
function keepPress(event: KeyboardEvent): void {
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.stopPropagation();
  if (event.repeat) event.preventDefault();
}
