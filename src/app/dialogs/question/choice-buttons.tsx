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
  const { menuItems, defaultKey, activeActionButton } = question;
  const states = [
    form.isCompact && 'is-compact',
    form.isYesNo && 'is-yes-no',
    form.isKeyboard && 'is-keyboard',
  ];
  return (
    <>
      {form.keys.length > 0 && (
        <ScrollFrame className={`vrl-choice-list ${states.filter(Boolean).join(' ')}`}>
          {form.keys.map((key) => {
            const item = menuItems.find(({ accelerator }) => accelerator === key);
            return (
              <ChoiceButton
                key={key}
                choice={key}
                text={describeChoice(question, key, item)}
                item={question.asks === 'item' && key === '.' ? findPictureOfHere() : item}
                isDefault={key === defaultKey}
              />
            );
          })}
        </ScrollFrame>
      )}
      {form.hasCancelButton && <CancelRow activeButton={activeActionButton} />}
    </>
  );
}

function findPictureOfHere(): PicturedItem | undefined {
  const tileIndex = getView()?.resolveLegacyQuestionChoicePreviewTileIndex('.') ?? null;
  return tileIndex === null ? undefined : { isTileApplicable: true, tileIndex, glyphChar: '.' };
}

interface ChoiceButtonProps {
  choice: string;
  /** What the key stands for. */
  text: string | null;
  item: PicturedItem | undefined;
  isDefault: boolean;
}

function ChoiceButton({ choice, text, item, isDefault }: ChoiceButtonProps) {
  const states = [
    isDefault && 'vrl-choice-button-default',
    item?.isTileApplicable && 'vrl-choice-button-with-tile',
  ];
  return (
    <button
      type="button"
      className={`vrl-choice-button ${states.filter(Boolean).join(' ')}`}
      data-vrl-choice-value={choice}
      onClick={() => chooseQuestionChoice(choice)}
    >
      {item && <TileIcon item={item} />}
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
