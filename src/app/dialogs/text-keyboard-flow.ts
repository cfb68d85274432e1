import { OPEN_TEXT_KEYBOARD_EVENT } from '../../config/window-events';
import { isTextField } from '../../view/input/dialogs/dialog-elements';
import { setInputValue } from '../../view/input/dialogs/slider-steps';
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

/** Enter answers the game's question. */
export function finishText(field: HTMLInputElement): void {
  closeTextKeyboard();
  dispatchControllerKeyDown('Enter', field);
}

/** In place of what is marked in the field, as a key would. */
export function writeText(field: HTMLInputElement, text: string): void {
  const { selectionStart, selectionEnd, value, maxLength } = field;
  const start = selectionStart ?? value.length;
  const end = selectionEnd ?? value.length;
  const length = value.length - (end - start) + text.length;
  if (maxLength < 0 || length <= maxLength) replaceText(field, text, start, end);
}

export function eraseText(field: HTMLInputElement): void {
  const { selectionStart, selectionEnd, value } = field;
  const end = selectionEnd ?? value.length;
  const start = selectionStart ?? end;
  // Some characters count as two.
  const lastLetter = [...value.slice(0, start)].at(-1) ?? '';
  replaceText(field, '', start === end ? start - lastLetter.length : start, end);
}

function replaceText(field: HTMLInputElement, text: string, start: number, end: number): void {
  const { value } = field;
  setInputValue(field, value.slice(0, start) + text + value.slice(end));
  field.setSelectionRange(start + text.length, start + text.length);
}
