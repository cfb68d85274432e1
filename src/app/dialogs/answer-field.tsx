import { type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react';
import { getLocaleStrings } from '../../i18n/locale';
import { AnswerButton } from './answer-button';

interface AnswerFieldProps {
  /** What is asked. Another request begins anew. */
  request: unknown;
  /** What stands there at first. */
  typedText?: string;
  label: string;
  placeholder?: string;
  maxLength: number;
  className?: string;
  onAnswer: (answer: string) => void;
  onCancel: () => void;
}

/** A line to write into, and its two buttons. */
export function AnswerField({
  request,
  typedText = '',
  label,
  placeholder,
  maxLength,
  className = '',
  onAnswer,
  onCancel,
}: AnswerFieldProps) {
  const { common, app } = getLocaleStrings();
  const texts = app.dialogs.textInput;
  const [answer, setAnswer] = useState('');
  const field = useRef<HTMLInputElement>(null);
  // The field must be ready before the next key.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it has to run again when this changes
  useLayoutEffect(() => {
    setAnswer(typedText);
    field.current?.focus();
  }, [request]);

  const handleKeyDown = (event: KeyboardEvent) => {
    event.stopPropagation();
    // While an input method composes a character, these keys belong to it. Safari tells only by key code 229.
    if (event.nativeEvent.isComposing || event.keyCode === 229) return;
    if (event.key === 'Enter') onAnswer(answer);
    else if (event.key === 'Escape') onCancel();
    else return;
    event.preventDefault();
  };
  return (
    <>
      <input
        ref={field}
        type="text"
        className={`vrl-text-input ${className}`}
        maxLength={maxLength}
        autoCapitalize="off"
        autoComplete="off"
        autoCorrect="off"
        spellCheck={false}
        placeholder={placeholder || texts.placeholder}
        aria-label={label || texts.placeholder}
        value={answer}
        onChange={(event) => setAnswer(event.target.value)}
        onKeyDown={handleKeyDown}
      />
      <div className="vrl-menu-actions">
        <AnswerButton kind="confirm" onClick={() => onAnswer(answer)}>
          {texts.ok}
        </AnswerButton>
        <AnswerButton kind="cancel" onClick={onCancel}>
          {common.cancel}
        </AnswerButton>
      </div>
    </>
  );
}
