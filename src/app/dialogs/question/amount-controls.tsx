import { ChevronDown, ChevronUp } from 'lucide-react';
import { type ChangeEvent, type FocusEvent, type KeyboardEvent, type MouseEvent, useRef } from 'react';
import { getLocaleStrings } from '../../../i18n/locale';
import { DecorativeIcon } from '../decorative-icon';
import { focusTopmostOverlay } from '../overlay-focus';
import { getView } from './question-actions';

const MAX_AMOUNT = 999_999;
const ANSWER = '#question-dialog .vrl-choice-button';

/** How many of the marked thing, or of the one that is chosen next; without a number, all. */
export function AmountControls({ count }: { count: number | null }) {
  const texts = getLocaleStrings().app.dialogs.question;
  const changeAmount = ({ target }: ChangeEvent<HTMLInputElement>) => {
    getView()?.setQuestionSelectionCount(target.value === '' ? null : target.valueAsNumber);
  };
  const markedAnswer = useRef<HTMLElement>(null);
  const enterField = ({ target, relatedTarget }: FocusEvent<HTMLInputElement>) => {
    target.select();
    // A pad's small keyboard gives the focus back to the field first.
    if (relatedTarget?.matches(ANSWER)) markedAnswer.current = relatedTarget as HTMLElement;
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
        onFocus={enterField}
        onKeyDown={(event) => leaveFieldByKey(event, markedAnswer.current)}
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

/**
 * The digits are the field's own; with Enter or Escape the player is done with it, and back at the answer that was
 * marked. Other characters are answers.
 */
function leaveFieldByKey(event: KeyboardEvent<HTMLInputElement>, markedAnswer: HTMLElement | null): void {
  event.stopPropagation();
  const { key, nativeEvent } = event;
  const isAnswer = /^[^\d]$/.test(key) && !event.ctrlKey && !event.metaKey;
  if (key !== 'Enter' && key !== 'Escape' && !isAnswer) return;
  event.preventDefault();
  event.currentTarget.blur();
  markedAnswer?.focus({ preventScroll: true });
  focusTopmostOverlay();
  if (isAnswer) document.dispatchEvent(new KeyboardEvent(nativeEvent.type, nativeEvent));
}
