import { ChevronDown, ChevronUp } from 'lucide-react';
import type { ChangeEvent, KeyboardEvent, MouseEvent } from 'react';
import { getLocaleStrings } from '../../../i18n/locale';
import { DecorativeIcon } from '../decorative-icon';
import { focusTopmostOverlay } from '../overlay-focus';
import { getView } from './question-actions';

const MAX_AMOUNT = 999_999;

/** How many of the marked thing, or of the one that is chosen next; without a number, all. */
export function AmountControls({ count }: { count: number | null }) {
  const texts = getLocaleStrings().app.dialogs.question;
  const changeAmount = ({ target }: ChangeEvent<HTMLInputElement>) => {
    getView()?.setQuestionSelectionCount(target.value === '' ? null : target.valueAsNumber);
  };
  return (
    <div className="vrl-question-amount-controls">
      <label className="vrl-question-amount-label" htmlFor="question-amount">
        {texts.amountLabel}
      </label>
      <StepButton
        label={texts.decreaseAmount}
        icon={ChevronDown}
        disabled={count === null}
        onClick={() => getView()?.stepQuestionSelectionCount(-1)}
      />
      <input
        id="question-amount"
        type="number"
        className="vrl-question-amount-input"
        inputMode="numeric"
        min={1}
        max={MAX_AMOUNT}
        placeholder="–"
        value={count ?? ''}
        onChange={changeAmount}
        onFocus={({ target }) => target.select()}
        onKeyDown={leaveFieldByKey}
      />
      <StepButton
        label={texts.increaseAmount}
        icon={ChevronUp}
        onClick={() => getView()?.stepQuestionSelectionCount(1)}
      />
    </div>
  );
}

interface StepButtonProps {
  label: string;
  icon: typeof ChevronUp;
  disabled?: boolean;
  onClick: () => void;
}

function StepButton({ label, icon, disabled, onClick }: StepButtonProps) {
  return (
    <button
      type="button"
      className="vrl-question-amount-button"
      aria-label={label}
      title={label}
      disabled={disabled}
      onMouseDown={keepFocusOnLine}
      onClick={onClick}
    >
      <DecorativeIcon icon={icon} size={13} />
    </button>
  );
}

/** Enter then chooses the line that the amount was set for. */
export function keepFocusOnLine(event: MouseEvent): void {
  event.preventDefault();
}

/** The digits are the field's own; with Enter or Escape the player is done with it. Other characters are answers. */
function leaveFieldByKey(event: KeyboardEvent<HTMLInputElement>): void {
  event.stopPropagation();
  const { key, nativeEvent } = event;
  const isAnswer = /^[^\d]$/.test(key) && !event.ctrlKey && !event.metaKey;
  if (key !== 'Enter' && key !== 'Escape' && !isAnswer) return;
  event.preventDefault();
  event.currentTarget.blur();
  focusTopmostOverlay();
  if (isAnswer) document.dispatchEvent(new KeyboardEvent(nativeEvent.type, nativeEvent));
}
