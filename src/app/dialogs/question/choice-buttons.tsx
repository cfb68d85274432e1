/*
 * Draws a button for each key in form.keys and, when form.hasCancelButton is set, a cancel row
 * below them. The form decides which keys appear and how they are laid out, while the question
 * supplies the labels, the default key and the pictures. A click hands the key to the view through
 * chooseQuestionChoice; nothing is remembered here.
 */
import type { QuestionDialogState } from '../../../view/interface/game-ui-state';
import { type PicturedItem, TileIcon } from '../../tiles/tile-icon';
import { ScrollFrame } from '../scroll-frame';
import { describeChoice, nameKey } from './choice-labels';
import { CancelRow, chooseQuestionChoice, getView } from './question-actions';
import type { ChoiceForm } from './question-form';

interface ChoiceButtonsProps {
  question: QuestionDialogState;
  form: ChoiceForm;
}

/** A question that is answered by one key: a button for each. */
export function ChoiceButtons({ question, form }: ChoiceButtonsProps) {
  // Traits that don't hold stay in the array as false, and filter(Boolean) drops them before the
  // join, so the word "false" never gets into the class name.
  const states = [
    form.isCompact && 'is-compact',
    form.isYesNo && 'is-yes-no',
    form.isKeyboard && 'is-keyboard',
  ];
  return (
    <>
      {form.keys.length > 0 && (
        <ScrollFrame className={`vrl-choice-list ${states.filter(Boolean).join(' ')}`}>
          {form.keys.map((key) => (
            <ChoiceButton key={key} choice={key} question={question} />
          ))}
        </ScrollFrame>
      )}
      {form.hasCancelButton && <CancelRow activeButton={question.activeActionButton} />}
    </>
  );
}

function findPictureOfHere(): PicturedItem | undefined {
  // Compared with null further on, not tested for truth, because 0 is a tile index like the
  // others.
  const tileIndex = getView()?.resolveLegacyQuestionChoicePreviewTileIndex('.') ?? null;
  return tileIndex === null ? undefined : { isTileApplicable: true, tileIndex, glyphChar: '.' };
}

function ChoiceButton({ choice, question }: { choice: string; question: QuestionDialogState }) {
  const item = question.menuItems.find(({ accelerator }) => accelerator === choice);
  const text = describeChoice(question, choice, item);
  // In an item question "." takes its picture from the view even if a menu line has that letter;
  // the label would still come from the line.
  const picture = question.asks === 'item' && choice === '.' ? findPictureOfHere() : item;
  const states = [
    choice === question.defaultKey && 'vrl-choice-button-default',
    picture?.isTileApplicable && 'vrl-choice-button-with-tile',
  ];
  return (
    <button
      type="button"
      className={`vrl-choice-button ${states.filter(Boolean).join(' ')}`}
      data-vrl-choice-value={choice}
      onClick={() => chooseQuestionChoice(choice)}
    >
      {picture && <TileIcon item={picture} />}
      <span className="vrl-choice-button-item-label">
        {text === null ? (
          nameKey(choice)
        ) : (
          <>
            <span className="vrl-menu-button-key">{choice})</span> <span>{text}</span>
          </>
        )}
      </span>
    </button>
  );
}
