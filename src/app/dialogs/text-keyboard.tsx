import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import { ActionButton } from './action-button';
import { AnimatedDialog } from './animated-dialog';
import { ControllerHints } from './controller-hints';
import { handleInfoDialogKeyDown } from './dialog-keyboard';
import { KEYBOARD } from './keyboard-characters';
import { ScrollFrame } from './scroll-frame';
import { answerTextKeyboardRequests, eraseText, finishText, writeText } from './text-keyboard-flow';
import './text-keyboard.css';

/** Writes into a text field of another dialog, for players with a pad alone. */
export function TextKeyboard() {
  useEffect(answerTextKeyboardRequests, []);
  const field = useStore(appStore, (state) => state.textKeyboardField);
  return (
    <AnimatedDialog
      id="vrl-text-keyboard"
      className="vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions vrl-dialog-veiled"
      aria-labelledby="vrl-text-keyboard-title"
      aria-modal
      open={field !== null}
      onKeyDown={handleInfoDialogKeyDown}
    >
      {field && <Keys field={field} />}
    </AnimatedDialog>
  );
}

function Keys({ field }: { field: HTMLInputElement }) {
  const { app, common, controller } = getLocaleStrings();
  const texts = app.dialogs.textInput;
  const [{ text, isMarked }, setContent] = useState(() => readContent(field));
  const act = (change: (field: HTMLInputElement) => void) => {
    change(field);
    setContent(readContent(field));
  };
  return (
    <>
      <div id="vrl-text-keyboard-title" className="vrl-question-text">
        {field.getAttribute('aria-label') ?? field.labels?.[0]?.textContent}
      </div>
      <output className="vrl-text-keyboard-text">{isMarked ? <mark>{text}</mark> : text}</output>
      <ScrollFrame className="vrl-choice-list is-compact is-keyboard">
        {KEYBOARD.map((character) => (
          <button
            key={character}
            type="button"
            className="vrl-choice-button"
            onClick={() => act(() => writeText(field, character))}
          >
            {character}
          </button>
        ))}
      </ScrollFrame>
      <div className="vrl-menu-actions">
        <ActionButton kind="confirm" onClick={() => finishText(field)}>
          {common.done}
        </ActionButton>
        <ActionButton onClick={() => act(() => writeText(field, ' '))}>{texts.space}</ActionButton>
        <ActionButton onClick={() => act(eraseText)}>{texts.erase}</ActionButton>
      </div>
      <ControllerHints
        hints={[
          [['confirm'], controller.hints.choose],
          [['search'], controller.hints.goTo(common.done)],
          [['cancel_or_context'], common.close],
        ]}
      />
    </>
  );
}

/** A preset text is marked as a whole: the first letter takes its place. */
function readContent({ value, selectionStart, selectionEnd }: HTMLInputElement) {
  return { text: value, isMarked: selectionStart !== selectionEnd };
}
