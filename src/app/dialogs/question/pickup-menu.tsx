/*
 * Shows a menu page whose lines are marked first and sent together later. Lines with a
 * selectionInput become checkboxes, the others plain lines. Marks, counts and the active line are
 * all read from the question, and none is kept here: a click or the space key asks the view to
 * toggle, and the line looks different once a changed question is passed in. The action buttons
 * call the view in the same way.
 */
import type { KeyboardEvent } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { parseStackCount } from '../../../runtime/question';
import type {
  QuestionActionButton,
  QuestionDialogState,
  QuestionMenuItem,
} from '../../../view/interface/game-ui-state';
import { appStore } from '../../app-state';
import { ActionButton } from '../action-button';
import { ScrollFrame } from '../scroll-frame';
import { getMenuClassName, LineLead, PlainLine } from './menu-lines';
import { cancelQuestion, getView } from './question-actions';

/** A menu in which any number of lines is marked and then confirmed. */
export function PickupMenu({ question }: { question: QuestionDialogState }) {
  const { menuItems } = question;
  return (
    <>
      <ScrollFrame className={getMenuClassName(menuItems)}>
        {menuItems.map((item) =>
          item.selectionInput === undefined ? (
            <PlainLine key={item.menuIndex} item={item} question={question.text} />
          ) : (
            <PickupLine
              key={item.menuIndex}
              item={item}
              selectionInput={item.selectionInput}
              question={question}
            />
          ),
        )}
      </ScrollFrame>
      <PickupActions question={question} />
    </>
  );
}

interface PickupLineProps {
  item: QuestionMenuItem;
  selectionInput: string;
  question: QuestionDialogState;
}

function PickupLine({ item, selectionInput, question }: PickupLineProps) {
  // The mark is looked up by the line's letter, but the count and the active line by its
  // selectionInput. Whoever changes one of these keys has to change it in the question's state,
  // too.
  const isSelected = question.selectedAccelerators.includes(item.accelerator);
  const isActive = selectionInput === question.activeMenuSelectionInput;
  /** Only so many of the item. The game takes all of them for a greater number. */
  const count = question.selectedCounts[selectionInput];
  // If the text gives a stack of 5 and the count is 2, "x2" is shown; with a count of 5 or more it
  // is not. A text without a number counts as 1. A line without a count has undefined here, and
  // undefined < 5 is false, so it shows nothing either.
  const isPart = count < (parseStackCount(item.text) ?? 1);
  const toggle = () => getView()?.togglePickupChoice(selectionInput);
  // A div with the role of a checkbox gets no click from the space key as a real checkbox does, so
  // the key is handled here. Other keys pass on untouched.
  const toggleByKey = (event: KeyboardEvent) => {
    if (event.key !== ' ') return;
    // Without this the space key would also scroll the list. Stopping the event keeps handlers
    // further up from answering the same key press.
    event.preventDefault();
    event.stopPropagation();
    // A held key fires again and again and would make the mark flicker. The repeats are still
    // swallowed above, so they don't scroll.
    if (!event.repeat) toggle();
  };
  const states = `${isSelected ? 'vrl-pickup-item-selected' : ''} ${isActive ? 'vrl-pickup-item-active' : ''}`;
  return (
    // biome-ignore lint/a11y/useSemanticElements: the whole line is the checkbox, and it holds columns
    <div
      className={`vrl-pickup-item ${states}`}
      role="checkbox"
      aria-checked={isSelected}
      tabIndex={0}
      onClick={toggle}
      onKeyDown={toggleByKey}
      onFocus={() => getView()?.syncQuestionSelectionFocus(selectionInput)}
    >
      <input
        type="checkbox"
        className="vrl-pickup-checkbox"
        checked={isSelected}
        readOnly
        tabIndex={-1}
        aria-hidden
      />
      <LineLead item={item} keyClassName="vrl-pickup-key" />
      <span className="vrl-pickup-text">{item.text}</span>
      {isPart && <span className="vrl-pickup-count">x{count}</span>}
    </div>
  );
}

function PickupActions({ question }: { question: QuestionDialogState }) {
  const { common, app } = getLocaleStrings();
  const texts = app.dialogs.question;
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  // Headers and plain texts don't count, so a page with one header and one item has a lineCount of
  // 1 and gets no select-all button.
  const lineCount = question.menuItems.filter(({ selectionInput }) => selectionInput !== undefined).length;
  // With nothing to mark the whole row goes, except on touch screens, where the confirm and cancel
  // buttons stay as a way to close the menu.
  if (lineCount === 0 && !isCoarsePointer) return null;

  // Shared by the three buttons, so that each is highlighted by the same id that it reports.
  const getButtonProps = (id: QuestionActionButton, className: string) => ({
    className: `vrl-pickup-action-button ${className} ${question.activeActionButton === id ? 'vrl-action-button-active' : ''}`,
    // Tells the view when the focus comes by Tab or by a click, so that the highlighted button
    // follows it.
    onFocus: () => getView()?.syncQuestionActionFocus(id),
  });
  return (
    <div className="vrl-menu-actions vrl-pickup-actions">
      <ActionButton
        kind="confirm"
        {...getButtonProps('confirm', 'vrl-pickup-action-confirm')}
        onClick={() => getView()?.confirmPickupChoices()}
      >
        {common.confirm}
      </ActionButton>
      {lineCount > 1 && (
        <ActionButton
          {...getButtonProps('select-all', 'vrl-pickup-action-toggle-all')}
          onClick={() => getView()?.toggleAllPickupChoices()}
        >
          <span className="vrl-pickup-action-button-label">
            {question.allPickupSelected ? texts.deselectAll : texts.selectAll}
          </span>
          {/* The longer label keeps the button's width. */}
          <span className="vrl-pickup-action-button-sizer" aria-hidden>
            {texts.deselectAll}
          </span>
        </ActionButton>
      )}
      <ActionButton
        kind="cancel"
        {...getButtonProps('cancel', 'vrl-pickup-action-cancel')}
        onClick={cancelQuestion}
      >
        {common.cancel}
      </ActionButton>
    </div>
  );
}
