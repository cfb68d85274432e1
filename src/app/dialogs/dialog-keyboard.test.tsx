// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useDialogKeyboard } from './dialog-keyboard';

const onChoose = vi.fn();
const onKeyPastDialog = vi.fn();

/**
 * While isOpen is false the hook returns undefined, and spreading that puts no handlers on the
 * element.
 */
function Dialog({ hasName = false, isOpen = true }) {
  const keyboard = useDialogKeyboard(isOpen);
  return (
    <div id="dialog" className="vrl-dialog is-visible" role="dialog" {...keyboard}>
      <select defaultValue="old" onChange={(event) => onChoose(event.target.value)}>
        <option>old</option>
        <option>new</option>
      </select>
      <button type="button">below</button>
      {hasName && (
        <input data-vrl-takes-typing="" defaultValue="Bo" onFocus={({ target }) => target.select()} />
      )}
    </div>
  );
}

beforeEach(() => {
  render(<Dialog />);
  // Sits outside the dialog, so it counts just those keys whose propagation the dialog didn't
  // stop.
  window.addEventListener('keydown', onKeyPastDialog);
});
afterEach(() => {
  window.removeEventListener('keydown', onKeyPastDialog);
  vi.clearAllMocks();
  cleanup();
});

const press = (key: string, more: KeyboardEventInit = {}) =>
  act(async () => {
    fireEvent.keyDown(document.activeElement as Element, { key, ...more });
    // A choice is committed in an animation frame, so the press has to outlast one before anything
    // can be expected of it.
    await new Promise(requestAnimationFrame);
  });

test('a key that chooses in an open drop-down list takes the choice over once', async () => {
  const select = screen.getByRole<HTMLSelectElement>('combobox');
  select.focus();
  await press('ArrowDown');
  expect(document.activeElement, 'the arrows change the choice').toBe(select);

  // Enter marks the list as open and remembers "old". Setting the value by hand stands for a
  // browser that changes it without an event, and the space bar then commits "new".
  await press('Enter');
  select.value = 'new';
  await press(' ');
  expect(onChoose).toHaveBeenCalledExactlyOnceWith('new');
  expect(document.activeElement, 'the player finds his place').toBe(select);
  expect(onKeyPastDialog, 'only the space bar is kept from the page').toHaveBeenCalledTimes(2);

  // Alt+ArrowDown opens the list and Escape forgets that. The first Enter therefore opens it anew
  // and the second commits, but the value is still "new", so no event is sent.
  await press('ArrowDown', { altKey: true });
  await press('Escape');
  await press('Enter');
  await press('Enter');
  expect(onChoose, 'nothing else was chosen').toHaveBeenCalledTimes(1);
});

test('movement letters lead through a dialog, but not with a modifier', async () => {
  const button = screen.getByRole('button', { name: 'below' });
  button.focus();
  await press('y', { ctrlKey: true });
  expect(document.activeElement).toBe(button);
  // The button is the second control, so a step back reaches the drop-down list. This key is
  // consumed, which leaves the count at the one press with Ctrl.
  await press('y');
  expect(document.activeElement).toBe(screen.getByRole('combobox'));
  expect(onKeyPastDialog).toHaveBeenCalledTimes(1);
});

test('where a name is wanted, letters go there until the player has moved the focus', () => {
  // The dialog from beforeEach has no name field.
  cleanup();
  const { rerender } = render(<Dialog hasName />);
  const button = screen.getByRole('button', { name: 'below' });
  button.focus();
  expect(fireEvent.keyDown(button, { key: 'B' }), 'the browser types it').toBe(true);
  const field = screen.getByRole<HTMLInputElement>('textbox');
  // Focusing the field selects its whole text, which the typed letter would replace. A selection
  // start of 2 shows that the caret was put behind "Bo".
  expect([document.activeElement, field.selectionStart]).toEqual([field, 'Bo'.length]);
  button.focus();
  // The focus has left a control in the dialog by now, so the letter moves the focus instead of
  // being typed.
  fireEvent.keyDown(button, { key: 'k' });
  expect(document.activeElement).toBe(screen.getByRole('combobox'));

  // Has to come before the reopening: a blur afterwards would count as a moved focus in the new
  // handlers too, and "k" would no longer lead to the field.
  (document.activeElement as HTMLElement).blur();
  for (const isOpen of [false, true]) rerender(<Dialog hasName isOpen={isOpen} />);
  button.focus();
  fireEvent.keyDown(button, { key: 'k' });
  expect(document.activeElement, 'when it opens again').toBe(field);
});
