import type { ComponentProps, KeyboardEvent } from 'react';
import { ActionButton } from './action-button';

/** A button under something that the game asks. */
export function AnswerButton(attributes: ComponentProps<typeof ActionButton>) {
  return <ActionButton {...attributes} onKeyDown={keepPress} />;
}

/** Otherwise the game's key handling would also take Enter, as the question's default answer. */
function keepPress(event: KeyboardEvent): void {
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.stopPropagation();
  if (event.repeat) event.preventDefault();
}
