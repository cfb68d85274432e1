/*
 * Shows one text field while the store's textInput holds a request, and an empty closed dialog
 * otherwise. What is written lives in component state, which each new request sets back to its
 * typedText. Enter and the confirm button hand that state to the view; Escape, the cancel button
 * and the mobile close button all go to cancelQuestion.
 */
import { type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import type { TextInputRequestState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { AnimatedDialog } from './animated-dialog';
import { AnswerButton } from './answer-button';
import { ControllerHints } from './controller-hints';
import { MobileDialogCloseButton } from './mobile-dialog-close-button';
import { cancelQuestion, getView } from './question/question-actions';
import './game-dialog-placement.css';
import './text-input-dialog.css';

/** The game asks for a line of text. */
export function TextInputDialog() {
  const request = useStore(gameUiStore, (state) => state.textInput);
  return (
    <AnimatedDialog
      id="text-input-dialog"
      className="vrl-dialog vrl-dialog-text vrl-dialog-below-hero vrl-dialog-fixed-actions vrl-dialog-has-mobile-close"
      aria-labelledby="text-input-question"
      open={request !== null}
      isOfGame
    >
      {request && <TextInputContent request={request} />}
    </AnimatedDialog>
  );
}

/**
 * Stays mounted when one request directly follows another, so its state outlives a question and
 * has to be reset by hand.
 */
function TextInputContent({ request }: { request: TextInputRequestState }) {
  const { text, contextMessage, typedText = '', maxLength, placeholder } = request;
  const { app, common } = getLocaleStrings();
  const texts = app.dialogs.textInput;
  const [answer, setAnswer] = useState('');
  const field = useRef<HTMLInputElement>(null);
  // The field must be ready before the next key.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another request begins anew
  useLayoutEffect(() => {
    // A layout effect renders again before the browser paints, so the answer to the former
    // question is not seen under the new one. The request object itself is the dependency: the
    // same question in a new object starts over, too.
    setAnswer(typedText);
    field.current?.focus();
  }, [request]);

  // Sends the text as it stands, even when it is empty. Without a view nothing happens.
  const submitTextInputAnswer = () => getView()?.submitTextInput(answer);
  const handleKeyDown = (event: KeyboardEvent) => {
    // Comes before every return, so that letters and composed characters, too, are kept from key
    // handlers further up.
    event.stopPropagation();
    // While an input method composes a character, these keys belong to it. Safari tells only by key code 229.
    if (event.nativeEvent.isComposing || event.keyCode === 229) return;
    if (event.key === 'Enter') submitTextInputAnswer();
    else if (event.key === 'Escape') cancelQuestion();
    else return;
    // Only Enter and Escape get here. The other keys have returned and keep their default, which
    // is what writes into the field.
    event.preventDefault();
  };
  return (
    <>
      <MobileDialogCloseButton label={texts.cancelLabel} onClose={cancelQuestion} />
      {contextMessage && (
        <div className="vrl-text-input-context" role="note">
          <span className="vrl-text-input-context-value">{contextMessage}</span>
        </div>
      )}
      <div id="text-input-question" className="vrl-question-text">
        {text}
      </div>
      <input
        ref={field}
        type="text"
        className="vrl-text-input"
        maxLength={maxLength}
        autoCapitalize="off"
        autoComplete="off"
        autoCorrect="off"
        spellCheck={false}
        placeholder={placeholder || texts.placeholder}
        aria-label={text || texts.placeholder}
        value={answer}
        onChange={(event) => setAnswer(event.target.value)}
        onKeyDown={handleKeyDown}
      />
      <div className="vrl-menu-actions">
        <AnswerButton kind="confirm" onClick={submitTextInputAnswer}>
          {texts.ok}
        </AnswerButton>
        <AnswerButton kind="cancel" onClick={cancelQuestion}>
          {common.cancel}
        </AnswerButton>
      </div>
      <ControllerHints
        hints={[
          [['confirm'], texts.placeholder],
          [['cancel_or_context'], common.cancel],
        ]}
      />
    </>
  );
}
