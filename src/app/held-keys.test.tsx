// @vitest-environment happy-dom
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { AnimatedDialog } from './dialogs/animated-dialog';
import { useHeldKeys } from './held-keys';

test('a key that is held while another dialog opens does nothing in it until it is pressed again', () => {
  renderHook(useHeldKeys);
  const heard: string[] = [];
  // The step is the highest index that is open: 0 opens only the first dialog, 1 opens both, and
  // going back to 0 closes the second again.
  const showScreens = (step: number) =>
    ['first', 'second'].map((name, index) => (
      <AnimatedDialog key={name} open={index <= step} disableAnimations onKeyDown={() => heard.push(name)}>
        <button type="button">{name}</button>
      </AnimatedDialog>
    ));
  const { rerender } = render(showScreens(0));
  // The result is false when a listener has called preventDefault, which is how the test sees that
  // a repeat was held back.
  const press = (name: string, repeat = false) =>
    fireEvent.keyDown(screen.getByText(name), { key: 'Enter', repeat });
  press('first');
  expect(press('first', true), 'held in the same dialog').toBe(true);
  act(() => rerender(showScreens(1)));
  expect(press('second', true), 'the browser would press the button').toBe(false);
  press('second');
  act(() => rerender(showScreens(0)));
  // The last fresh press was in the second dialog, so this repeat is stopped before the first one
  // hears it and adds no fourth entry.
  press('first', true);
  expect(heard).toEqual(['first', 'first', 'second']);
});
