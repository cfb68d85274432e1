import { Fragment } from 'react';

/** An action's name. Its words break at their soft hyphens only where a whole line is too narrow for them. */
export function ActionLabel({ text }: { text: string }) {
  return text.split(' ').map((word, index) => (
    <Fragment key={word}>
      {index > 0 && ' '}
      <span className="vrl-action-word">{word}</span>
    </Fragment>
  ));
}
