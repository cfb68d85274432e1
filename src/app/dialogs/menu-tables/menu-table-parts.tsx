/*
 * Holds the parts that the menu tables share: the chips above a table, a row, and the name within
 * a row. The game's selectionInput decides whether a row becomes a button or a plain div, and the
 * caller supplies its contents as children.
 */
import type { ReactNode } from 'react';
import type { QuestionMenuItem } from '../../../view/interface/game-ui-state';
import { MenuLineButton } from '../question/menu-line-button';

interface SummaryChipsProps {
  /**
   * Also the stem of each chip's class: "vrl-enhance-summary" gives "vrl-enhance-summary-chip".
   */
  className: string;
  /** By the class that colours them. */
  chips: Record<string, string>;
}

/** What a table comes to, above it. */
export function SummaryChips({ className, chips }: SummaryChipsProps) {
  return (
    <div className={`vrl-menu-summary ${className}`} data-vrl-overflow-glow="">
      {Object.entries(chips).map(([state, text]) => (
        <span key={state} className={`vrl-menu-chip ${className}-chip ${state}`}>
          {text}
        </span>
      ))}
    </div>
  );
}

interface MenuTableRowProps {
  menuItem: QuestionMenuItem;
  activeSelectionInput: string | null;
  className: string;
  children: ReactNode;
}

/** A button if the game lets its line be chosen. */
export function MenuTableRow({ menuItem, activeSelectionInput, className, children }: MenuTableRowProps) {
  const { selectionInput } = menuItem;
  // The same test as in canBeChosen: just undefined makes a row inert, so the table and its parser
  // agree on what is a choice.
  if (selectionInput === undefined) return <div className={`${className} is-disabled`}>{children}</div>;
  return (
    <MenuLineButton
      className={className}
      selectionInput={selectionInput}
      isActive={selectionInput === activeSelectionInput}
    >
      {children}
    </MenuLineButton>
  );
}

/** With the key that chooses it. */
export function MenuRowName({
  menuItem: { accelerator },
  name,
}: {
  menuItem: QuestionMenuItem;
  name: string;
}) {
  return (
    <>
      {accelerator !== '' && <span className="vrl-menu-button-key">{accelerator})</span>} <span>{name}</span>
    </>
  );
}
