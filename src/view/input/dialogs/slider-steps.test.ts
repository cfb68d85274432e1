// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { stepSliderValue } from './slider-steps';

// In the first row 3.3 lies 6.6 steps of 0.5 above the minimum, which rounds to 7; one more makes
// 8, hence 4. A null means that the slider has to refuse and keep its value.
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
  // One input and one change event share the mock.
  expect(onEvent).toHaveBeenCalledTimes(value === null ? 0 : 2);
});
