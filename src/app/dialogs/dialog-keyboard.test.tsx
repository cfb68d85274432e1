// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useDialogKeyboard } from './dialog-keyboard';
import { stepSliderValue } from './slider-steps';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
let root: Root;
const onChoose = vi.fn();
const onKeyPastDialog = vi.fn();

function Dialog() {
  const keyboard = useDialogKeyboard();
  return (
    <div id="dialog" className="vrl-dialog is-visible" role="dialog" {...keyboard}>
      <select defaultValue="old" onChange={(event) => onChoose(event.target.value)}>
        <option>old</option>
        <option>new</option>
      </select>
      <button type="button">below</button>
    </div>
  );
}

beforeEach(async () => {
  root = createRoot(document.body.appendChild(document.createElement('div')));
  await act(async () => root.render(<Dialog />));
  window.addEventListener('keydown', onKeyPastDialog);
});
afterEach(async () => {
  window.removeEventListener('keydown', onKeyPastDialog);
  vi.clearAllMocks();
  await act(async () => root.unmount());
  document.body.replaceChildren();
});

const press = (target: Element, key: string, more: KeyboardEventInit = {}) =>
  act(async () => {
    const event = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true, ...more });
    target.dispatchEvent(event);
    await new Promise(requestAnimationFrame);
  });

test('a key that chooses in an open drop-down list takes the choice over once and leaves the list', async () => {
  const select = document.querySelector('select') as HTMLSelectElement;
  select.focus();
  await press(select, 'ArrowDown');
  expect(document.activeElement, 'the arrows change the choice').toBe(select);

  await press(select, 'Enter');
  select.value = 'new';
  await press(select, ' ');
  expect(onChoose).toHaveBeenCalledExactlyOnceWith('new');
  expect(document.activeElement).not.toBe(select);
  expect(onKeyPastDialog, 'only the space bar is kept from the page').toHaveBeenCalledTimes(2);

  await press(select, 'ArrowDown', { altKey: true });
  await press(select, 'Escape');
  await press(select, 'Enter');
  await press(select, 'Enter');
  expect(onChoose, 'nothing else was chosen').toHaveBeenCalledTimes(1);
});

test('movement letters lead through a dialog, but not with a modifier', async () => {
  const [button] = document.querySelectorAll('button');
  button?.focus();
  await press(button as Element, 'y', { ctrlKey: true });
  expect(document.activeElement).toBe(button);
  await press(button as Element, 'y');
  expect(document.activeElement?.tagName).toBe('SELECT');
  expect(onKeyPastDialog).toHaveBeenCalledTimes(1);
});

test.each([
  ['snaps first', { min: '0', max: '10', step: '0.5', value: '3.3' }, 1, '4'],
  ['stops at the end', { min: '0', max: '10', step: '0.5', value: '10' }, 1, null],
  ['counts whole steps', { min: '0', max: '10', step: '1', value: '5' }, -2.9, '3'],
  ['needs a whole step', { min: '0', max: '10', step: '1', value: '5' }, 0.9, null],
  ['starts from its minimum', { min: '5', max: '95', step: '10', value: '25' }, 1, '35'],
])('a slider %s', (_rule, attributes, steps, value) => {
  const slider = Object.assign(document.createElement('input'), { type: 'range' }, attributes);
  const onEvent = vi.fn();
  slider.addEventListener('input', onEvent);
  slider.addEventListener('change', onEvent);
  expect(stepSliderValue(slider, steps)).toBe(value !== null);
  expect(slider.value).toBe(value ?? attributes.value);
  expect(onEvent).toHaveBeenCalledTimes(value === null ? 0 : 2);
});
