import { useStore } from 'zustand';
import { getSimpleQuestionDefaultChoiceValue } from '../../../view/input/dialogs/dialog-keyboard';
import type { QuestionDialogState, QuestionMenuItem } from '../../../view/interface/game-ui-state';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import { appStore, getActiveRuntimeVersion } from '../../app-state';
import { type PicturedItem, TileIcon } from '../../tiles/tile-icon';
import { ScrollFrame } from '../scroll-frame';
import { describeChoice, findItemByLetter } from './choice-labels';
import { CancelRow, chooseQuestionChoice, getView } from './question-actions';
import type { ChoiceForm } from './question-form';

interface ChoiceButtonsProps {
  question: QuestionDialogState;
  form: ChoiceForm;
}

/** A question that is answered by one key: a button for each. */
export function ChoiceButtons({ question, form }: ChoiceButtonsProps) {
  const { text, menuItems, defaultChoice, activeActionButton } = question;
  const inventoryItems = useStore(gameUiStore, (state) => state.inventory.items);
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  const items = menuItems.length > 0 ? menuItems : inventoryItems;
  const defaultKey = getSimpleQuestionDefaultChoiceValue(form.keys, defaultChoice);

  const states = [form.isCompact && 'is-compact', form.isYesNo && 'is-yes-no'].filter(Boolean).join(' ');
  return (
    <>
      {form.keys.length > 0 && (
        <ScrollFrame
          className={`vrl-choice-list ${states} ${form.isLegacyShortcuts ? 'vrl-choice-list-legacy-shortcuts' : ''}`}
        >
          {form.keys.map((key) => {
            const item = form.namesItems ? findItemByLetter(key, items) : undefined;
            return (
              <ChoiceButton
                key={key}
                choice={key}
                text={form.namesItems ? describeChoice(text, key, item, runtimeVersion) : null}
                item={form.isLegacyShortcuts && key === '.' ? findPictureOfHere() : item}
                isDefault={key === defaultKey}
                isActive={isActiveLine(item, question)}
              />
            );
          })}
        </ScrollFrame>
      )}
      {form.hasCancelButton && <CancelRow activeButton={activeActionButton} />}
    </>
  );
}

/** In SLASH'EM's item question the arrow keys move from item to item; this is the one they have reached. */
function isActiveLine(item: QuestionMenuItem | undefined, question: QuestionDialogState): boolean {
  const { activeMenuSelectionInput } = question;
  return activeMenuSelectionInput !== null && item?.selectionInput === activeMenuSelectionInput;
}

function findPictureOfHere(): PicturedItem | undefined {
  const tileIndex = getView()?.resolveLegacyQuestionChoicePreviewTileIndex('.') ?? null;
  return tileIndex === null ? undefined : { isTileApplicable: true, tileIndex, glyphChar: '.' };
}

interface ChoiceButtonProps {
  choice: string;
  /** What the key stands for. */
  text: string | null;
  item: (PicturedItem & Pick<Partial<QuestionMenuItem>, 'selectionInput'>) | undefined;
  isDefault: boolean;
  isActive: boolean;
}

function ChoiceButton({ choice, text, item, isDefault, isActive }: ChoiceButtonProps) {
  const states = [
    isDefault && 'vrl-choice-button-default',
    isActive && 'vrl-menu-button-active',
    item?.isTileApplicable && 'vrl-choice-button-with-tile',
  ];
  const reportFocus = () => {
    if (item?.selectionInput) getView()?.syncQuestionSelectionFocus(item.selectionInput);
  };
  return (
    <button
      type="button"
      className={`vrl-choice-button ${states.filter(Boolean).join(' ')}`}
      data-vrl-choice-value={choice}
      onClick={() => chooseQuestionChoice(choice)}
      onFocus={reportFocus}
    >
      {item && <TileIcon item={item} />}
      <span className="vrl-choice-button-item-label">
        {text === null ? (
          choice
        ) : (
          <>
            <span className="vrl-menu-button-key">{choice})</span> <span>{text}</span>
          </>
        )}
      </span>
    </button>
  );
}
