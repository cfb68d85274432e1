/*
 * Offers character buttons that write into an input of another dialog, held as textKeyboardField
 * in the app store. An event sets that field and closing clears it, which alone opens and shuts
 * this dialog. Keys works on its own copy of the text and its marked part; each edit makes a new
 * copy, must pass the check for room, and then goes to the field and the state together.
 */
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { setInputValue } from '../../view/input/dialogs/slider-steps';
import { appStore } from '../app-state';
import { ActionButton } from './action-button';
import { AnimatedDialog } from './animated-dialog';
import { ControllerHints } from './controller-hints';
import { DIGITS, KEYBOARD } from './keyboard-characters';
import { ScrollFrame } from './scroll-frame';
import {
  answerTextKeyboardRequests,
  closeTextKeyboard,
  eraseText,
  type FieldContent,
  finishText,
  hasRoomFor,
  readContent,
  writeText,
} from './text-keyboard-flow';
import './text-keyboard.css';

/** Writes into a text field of another dialog, for players with a pad alone. */
export function TextKeyboard() {
  // Listens also while the keyboard is closed, since such a request is what opens it. The returned
  // function is the cleanup.
  useEffect(answerTextKeyboardRequests, []);
  const field = useStore(appStore, (state) => state.textKeyboardField);
  return (
    <AnimatedDialog
      id="vrl-text-keyboard"
      className="vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions vrl-dialog-veiled"
      aria-labelledby="vrl-text-keyboard-title"
      aria-modal
      open={field !== null}
      onEscape={closeTextKeyboard}
    >
      {field && <Keys field={field} />}
    </AnimatedDialog>
  );
}

function Keys({ field }: { field: HTMLInputElement }) {
  const { app, common, controller } = getLocaleStrings();
  const texts = app.dialogs.textInput;
  const isNumber = field.type === 'number';
  // The field is read once, on mounting. From then on the cursor is kept here, because a number
  // field doesn't tell its own.
  const [content, setContent] = useState(() => readContent(field));
  // Differing start and end mean marked text, which the next character replaces: a marked 12
  // becomes 5 after the key 5, and the cursor then stands at 1.
  const { text, start, end } = content;
  const change = (next: FieldContent) => {
    // What doesn't fit is dropped whole, with field and copy unchanged: at a max of 20, the key 5
    // after a 2 would make 25, so the 2 stays.
    if (!hasRoomFor(field, next)) return;
    setInputValue(field, next.text);
    setContent(next);
  };
  return (
    <>
      <div id="vrl-text-keyboard-title" className="vrl-question-text">
        {field.getAttribute('aria-label') ?? field.labels?.[0]?.textContent}
      </div>
      <output className="vrl-text-keyboard-text">{start === end ? text : <mark>{text}</mark>}</output>
      <ScrollFrame className="vrl-choice-list is-compact is-keyboard">
        {(isNumber ? DIGITS : KEYBOARD).map((character) => (
          <button
            key={character}
            type="button"
            className="vrl-choice-button"
            onClick={() => change(writeText(content, character))}
          >
            {character}
          </button>
        ))}
      </ScrollFrame>
      <div className="vrl-menu-actions">
        <ActionButton kind="confirm" onClick={() => finishText(field)}>
          {common.done}
        </ActionButton>
        {!isNumber && (
          <ActionButton onClick={() => change(writeText(content, ' '))}>{texts.space}</ActionButton>
        )}
        <ActionButton onClick={() => change(eraseText(content))}>{texts.erase}</ActionButton>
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
