import { flushSync } from 'react-dom';
import { OPEN_TEXT_KEYBOARD_EVENT } from '../../config/window-events';
import { isTextField } from '../../view/input/dialogs/dialog-elements';
import { dispatchControllerKeyDown } from '../../view/input/gamepad/controller-events';
import { appStore } from '../app-state';

export function answerTextKeyboardRequests(): () => void {
  const open = ({ target }: Event) => {
    if (isTextField(target)) appStore.setState({ textKeyboardField: target });
  };
  window.addEventListener(OPEN_TEXT_KEYBOARD_EVENT, open);
  return () => window.removeEventListener(OPEN_TEXT_KEYBOARD_EVENT, open);
}

/** What is written stays in the field. */
export function closeTextKeyboard(): void {
  appStore.setState({ textKeyboardField: null });
}

/** Enter answers the game's question, or leaves the field for the dialog around it, which must be on top by then. */
export function finishText(field: HTMLInputElement): void {
  flushSync(closeTextKeyboard);
  dispatchControllerKeyDown('Enter', field);
}

/** The text of the field while it is written, and which part of that is marked. */
export interface FieldContent {
  text: string;
  start: number;
  end: number;
}

/** A preset text is marked as a whole, and so is every number: such fields don't tell what is marked in them. */
export function readContent({ value, selectionStart, selectionEnd }: HTMLInputElement): FieldContent {
  return { text: value, start: selectionStart ?? 0, end: selectionEnd ?? value.length };
}

/** In place of what is marked, as a key would. */
export function writeText({ text, start, end }: FieldContent, added: string): FieldContent {
  const cursor = start + added.length;
  return { text: text.slice(0, start) + added + text.slice(end), start: cursor, end: cursor };
}

export function eraseText(content: FieldContent): FieldContent {
  const { text, start, end } = content;
  if (start !== end) return writeText(content, '');
  // Some characters count as two.
  const lastLetter = [...text.slice(0, start)].at(-1) ?? '';
  return writeText({ text, start: start - lastLetter.length, end }, '');
}

export function hasRoomFor({ maxLength, max }: HTMLInputElement, { text }: FieldContent): boolean {
  return (maxLength < 0 || text.length <= maxLength) && (max === '' || Number(text) <= Number(max));
}
