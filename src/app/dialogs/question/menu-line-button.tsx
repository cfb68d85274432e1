import type { ReactNode } from 'react';
import { chooseQuestionChoice, getView } from './question-actions';

interface MenuLineButtonProps {
  className: string;
  selectionInput: string;
  /** The arrow keys have reached it. */
  isActive: boolean;
  children: ReactNode;
}

/** A line that the player can choose. */
export function MenuLineButton({ className, selectionInput, isActive, children }: MenuLineButtonProps) {
  return (
    <button
      type="button"
      className={`${className} ${isActive ? 'vrl-menu-button-active' : ''}`}
      onClick={() => chooseQuestionChoice(selectionInput)}
      onFocus={() => getView()?.syncQuestionSelectionFocus(selectionInput)}
    >
      {children}
    </button>
  );
}
