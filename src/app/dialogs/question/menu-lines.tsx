/*
 * Draws a page of a menu in which one line is chosen, and lends its line parts and class names to
 * the menu with marks. A line with a selectionInput becomes a button that sends this input to the
 * view; a line without one goes to PlainLine, which tells headers, texts and fixed options apart.
 * The highlight comes from the question, so the arrow keys and the mouse share one state.
 */
import { isAbout } from '../../../runtime/question-texts';
import type { QuestionDialogState, QuestionMenuItem } from '../../../view/interface/game-ui-state';
import { TileIcon } from '../../tiles/tile-icon';
import { ScrollFrame } from '../scroll-frame';
import { alignTabbedColumns, hasColumns, isTableText } from '../table-text';
import { MenuLineButton } from './menu-line-button';
import { CancelRow } from './question-actions';

/** A menu in which one line is chosen. */
export function QuestionMenu({ question }: { question: QuestionDialogState }) {
  const { text, activeMenuSelectionInput, activeActionButton } = question;
  // All lines are aligned together, because the width of a column depends on its longest cell. The
  // results are matched to their items by index, so alignTabbedColumns has to keep the number and
  // the order of the lines.
  const lines = alignTabbedColumns(question.menuItems.map((item) => item.text));
  const menuItems = question.menuItems.map((item, index) => ({ ...item, text: lines[index] }));
  // A page of plain text has nothing to decline and gets no cancel row.
  const canChoose = menuItems.some(({ selectionInput }) => selectionInput !== undefined);
  return (
    <>
      <ScrollFrame className={getMenuClassName(menuItems)}>
        {menuItems.map((item) =>
          item.selectionInput === undefined ? (
            <PlainLine key={item.menuIndex} item={item} question={text} />
          ) : (
            <MenuLineButton
              key={item.menuIndex}
              className="vrl-menu-button"
              selectionInput={item.selectionInput}
              isActive={item.selectionInput === activeMenuSelectionInput}
            >
              <LineLead item={item} keyClassName="vrl-menu-button-key" />
              <span className="vrl-menu-button-label">{item.text}</span>
            </MenuLineButton>
          ),
        )}
      </ScrollFrame>
      {canChoose && <CancelRow activeButton={activeActionButton} />}
    </>
  );
}

/** The picture and the letter of a line, which stand in columns of their own. */
export function LineLead({ item, keyClassName }: { item: QuestionMenuItem; keyClassName: string }) {
  return (
    <span className="vrl-question-item-leading">
      <TileIcon item={item} />
      <span className={keyClassName}>{item.accelerator})</span>
    </span>
  );
}

/** A line that can't be chosen: a header, a text, or an option that can't be changed now. */
export function PlainLine({ item, question = '' }: { item: QuestionMenuItem; question?: string }) {
  // Headers are sorted out before the options, so a header that ends in brackets is not drawn as a
  // disabled button.
  if (item.isCategory && hasColumns(item.text)) {
    return <div className="vrl-menu-category vrl-menu-column-heads">{item.text.trimStart()}</div>;
  }
  if (item.isCategory) return <div className="vrl-menu-category">{item.text}</div>;
  if (!isReadOnlyOption(item.text, question)) return <div className="vrl-menu-row">{item.text}</div>;
  return (
    <button type="button" className="vrl-menu-button vrl-menu-button-readonly" disabled>
      <span className="vrl-question-item-leading">
        <span className="vrl-menu-button-key">-</span>
      </span>
      <span className="vrl-menu-button-label">{item.text.trimStart()}</span>
    </button>
  );
}

/** Such as "  name      [Tarn]" among the options. */
function isReadOnlyOption(text: string, question: string): boolean {
  // Needs two or more leading spaces and a filled bracket at the end: "  name      [Tarn]" passes,
  // while " name [Tarn]" and "  name  []" don't. The question is checked as well, since other
  // menus may have lines of this shape.
  return isAbout('options', question) && /^ {2,}\S.*\[[^\]]+\] *$/.test(text);
}

export function getMenuClassName(lines: readonly QuestionMenuItem[]): string {
  const isTable = isTableText(lines.map(({ text }) => text));
  // Two spaces must stand right before the bracket, so "name  [Tarn]" counts as a value and "name
  // [Tarn]" is ordinary text. One such line is enough for the whole menu.
  const hasValues = lines.some(({ text }) => / {2}\[.*\]$/.test(text));
  const hasPictures = lines.some(({ isTileApplicable }) => isTileApplicable);
  return `vrl-question-menu ${isTable ? 'is-table' : ''} ${hasValues ? 'has-values' : ''} ${hasPictures ? 'has-pictures' : ''}`;
}
