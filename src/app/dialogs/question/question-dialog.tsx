/*
 * Shows the question held in the game's UI store and closes when the store holds none. The
 * question is first resolved to a form, and this form then decides the placement of the dialog,
 * the body and where the first focus goes. Around the body stand the title, the controls for an
 * amount, the page buttons and the hints, each shown as the question calls for it. Answers, page
 * turns and cancelling go to the view, and the dialog changes when the store does.
 */
import { type CSSProperties, useMemo } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { isAboutStacks } from '../../../runtime/question';
import type { QuestionDialogState } from '../../../view/interface/game-ui-state';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import { AnimatedDialog } from '../animated-dialog';
import { type ControllerHint, DialogHint } from '../controller-hints';
import { MobileDialogCloseButton } from '../mobile-dialog-close-button';
import { hasColumns } from '../table-text';
import { AmountControls, keepFocusOnLine } from './amount-controls';
import { ChoiceButtons } from './choice-buttons';
import { QuestionMenu } from './menu-lines';
import { PickupMenu } from './pickup-menu';
import { cancelQuestion, getView } from './question-actions';
import { type QuestionForm, resolveQuestionForm } from './question-form';
import { QuestionTable } from './question-table';
import '../game-dialog-placement.css';
import './question-dialog.css';

/** Of a table: a character, and what stands beside the text of a line, such as its letter. */
const CHARACTER_EM = 0.53;
const BESIDE_TEXT_EM = 8;

/** What the game asks. The view closes the dialog with the answer, and opens it again if the game asks on. */
export function QuestionDialog() {
  const question = useStore(gameUiStore, (state) => state.question);
  // Resolving may parse the whole menu as a table, so it is done again only when the store holds
  // another question object. A question changed in place would keep its old form. Without a
  // question the form is null as well.
  const form = useMemo(() => question && resolveQuestionForm(question), [question]);
  return (
    <AnimatedDialog
      id="question-dialog"
      className={`vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions vrl-dialog-has-mobile-close ${getFormClassName(form)}`}
      aria-labelledby="question-title"
      open={question !== null}
      isOfGame
      style={{ '--vrl-table-width': `${question ? getTableWidth(question) : 0}em` } as CSSProperties}
    >
      {question && form && <QuestionContent question={question} form={form} />}
    </AnimatedDialog>
  );
}

/**
 * Menus and tables stand beside the hero, short questions below. A yes-no form is compact too, so
 * it is tested before isCompact; the other way round it would lose its own class. A table adds its
 * kind, so "cast" gives vrl-dialog-question-cast, and a new kind of table needs a style of that
 * name if it is to look different.
 */
function getFormClassName(form: QuestionForm | null): string {
  if (form?.kind === 'menu' || form?.kind === 'pickup')
    return 'vrl-dialog-beside-hero vrl-dialog-question-lines';
  if (!form) return 'vrl-dialog-below-hero';
  if (form.kind !== 'choices') return `vrl-dialog-beside-hero vrl-dialog-question-${form.kind}`;
  if (form.isYesNo) return 'vrl-dialog-below-hero vrl-dialog-question-yes-no';
  return form.isCompact ? 'vrl-dialog-below-hero' : 'vrl-dialog-beside-hero';
}

/** Such as for the list of all commands: its columns would break in the usual width. */
function getTableWidth({ menuItems }: QuestionDialogState): number {
  // Lines without columns can wrap, so they have no say in the width.
  const rows = menuItems.filter(({ text }) => hasColumns(text));
  // The 0 covers a menu without such rows, where Math.max of nothing would be -Infinity.
  // Indentation is trimmed off and takes no part in the length.
  const longest = Math.max(0, ...rows.map(({ text }) => text.trim().length));
  // With a longest row of 60 characters this is 60 * 0.53 + 8 = 39.8, rounded up to 40em. Rounding
  // down could break the last column. 0 stands for a menu that has no table.
  return rows.length > 0 ? Math.ceil(longest * CHARACTER_EM + BESIDE_TEXT_EM) : 0;
}

interface QuestionContentProps {
  question: QuestionDialogState;
  form: QuestionForm;
}

function QuestionContent({ question, form }: QuestionContentProps) {
  const texts = getLocaleStrings().app.dialogs.question;
  const { text, pendingSelectionCount, menuPageCount } = question;
  // A single letter names a thing.
  const title = text.replace(/^[a-z](?=[a-z])/, (letter) => letter.toUpperCase());
  const hasAmount = showsAmount(question);
  return (
    <>
      <MobileDialogCloseButton label={texts.cancelPrompt} onClose={cancelQuestion} />
      <div className={`vrl-question-text ${hasAmount ? 'vrl-question-text-has-amount' : ''}`}>
        <div
          id="question-title"
          className="vrl-question-title-label"
          // Among all keys none has the focus until the player chooses one.
          {...(form.kind === 'choices' && form.isKeyboard && { tabIndex: -1, 'data-vrl-first-focus': true })}
        >
          {title}
        </div>
        {hasAmount && <AmountControls count={pendingSelectionCount} />}
      </div>
      <QuestionBody question={question} form={form} />
      {menuPageCount > 1 && <PageControls question={question} />}
      <DialogHint
        className="vrl-dialog-hint"
        keys={menuPageCount > 1 ? texts.pageHintMultiple : texts.pageHintSingle}
        controller={listControllerHints(question)}
      />
    </>
  );
}

/**
 * The hints come in the order in which they are shown, and they name what the buttons do for this
 * question: in a menu with marks the confirm button marks a line, and a second hint tells how to
 * reach the button that sends the marks.
 */
function listControllerHints(question: QuestionDialogState): ControllerHint[] {
  const { asks, takesCount, menuItems, menuPageCount } = question;
  const { controller, common } = getLocaleStrings();
  const { choose, mark, amount, turnPage, goTo } = controller.hints;
  const hints: ControllerHint[] = [[['confirm'], asks === 'lines' ? mark : choose]];
  if (asks === 'lines') hints.push([['search'], goTo(common.confirm)]);
  hints.push([['cancel_or_context'], common.cancel]);
  // Stricter than showsAmount: a plain choice that takes a number shows the amount, but gets no
  // hint for it here.
  const hasStacks = takesCount && isAboutStacks(question, menuItems);
  if (hasStacks) hints.push([['dpad_left', 'dpad_right'], amount]);
  // Left and right on the pad can mean one thing at a time. Where they change the amount, the
  // pages are turned with two other buttons; without stacks they turn the pages.
  if (menuPageCount > 1)
    hints.push([hasStacks ? ['action_menu', 'zoom_in'] : ['dpad_left', 'dpad_right'], turnPage]);
  return hints;
}

/** A number may come before many answers, but only of a stack does one want so many. */
function showsAmount(question: QuestionDialogState): boolean {
  // A question for an item that is no stack hides the amount while pendingSelectionCount is null,
  // and shows it once a number is entered. The test is for null, so a pending 0 shows as well.
  // Without takesCount none of this matters.
  const { asks, takesCount, pendingSelectionCount, menuItems } = question;
  const mayWantSome = isAboutStacks(question, menuItems) || asks === 'choice';
  return takesCount && (mayWantSome || pendingSelectionCount !== null);
}

/** Each page of a menu is seen from its beginning. */
function QuestionBody({ question, form }: QuestionContentProps) {
  // The page index as key makes React build the menu anew when the page turns. With the same key
  // the list would be reused and keep the scroll position of the page before.
  if (form.kind === 'pickup') return <PickupMenu key={question.menuPageIndex} question={question} />;
  if (form.kind === 'menu') return <QuestionMenu key={question.menuPageIndex} question={question} />;
  if (form.kind === 'choices') return <ChoiceButtons question={question} form={form} />;
  // The returns above leave only the table forms for TypeScript here. A new kind of form that is
  // no table needs its own return before this line.
  return <QuestionTable key={question.menuPageIndex} question={question} form={form} />;
}

function PageControls({ question }: { question: QuestionDialogState }) {
  // The index counts from 0 and the label from 1: on the first of 3 pages the index is 0, the
  // label gets 1 and "<" is disabled; at index 2 it gets 3 and ">" is disabled.
  const { menuPageIndex, menuPageCount } = question;
  return (
    <div className="vrl-question-pagination">
      <button
        type="button"
        className="vrl-question-page-button"
        disabled={menuPageIndex === 0}
        onMouseDown={keepFocusOnLine}
        onClick={() => getView()?.goToPreviousQuestionMenuPage()}
      >
        {'<'}
      </button>
      <span className="vrl-question-page-indicator">
        {getLocaleStrings().app.dialogs.question.page(menuPageIndex + 1, menuPageCount)}
      </span>
      <button
        type="button"
        className="vrl-question-page-button"
        disabled={menuPageIndex === menuPageCount - 1}
        onMouseDown={keepFocusOnLine}
        onClick={() => getView()?.goToNextQuestionMenuPage()}
      >
        {'>'}
      </button>
    </div>
  );
}
