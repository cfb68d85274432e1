/*
 * Drives the interface's one shared store through its own setters and through the adapter of the
 * view. Fake timers let the tests step to the very millisecond at which a floating message goes.
 * Since all tests write to the same store, it is put back after each.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { gameUiStore } from './game-ui-store';
import { createUiAdapter } from './ui-adapter';

const shownTexts = () => gameUiStore.getState().floatingMessages.map((message) => message.text);

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  // True replaces the whole state instead of merging, so ids start at 1 again and the changed
  // timing is gone.
  gameUiStore.setState(gameUiStore.getInitialState(), true);
});

it('shows a floating message for the time that held when it came', () => {
  const { pushFloatingMessage, setFloatingMessageTiming } = gameUiStore.getState();
  pushFloatingMessage('  You  hear\n\ta door open. ');
  // Nothing but white space makes no message.
  pushFloatingMessage(' \n ');
  expect(gameUiStore.getState().floatingMessages).toEqual([{ id: 1, text: 'You hear a door open.' }]);

  setFloatingMessageTiming(100, 50);
  pushFloatingMessage('short');
  expect(shownTexts()).toEqual(['short', 'You hear a door open.']);
  // The new timing holds for "short" alone, which goes after 450 ms, though 100 + 50 + 80 would be
  // only 230.
  vi.advanceTimersByTime(449);
  expect(shownTexts()).toHaveLength(2);
  vi.advanceTimersByTime(1);
  expect(shownTexts()).toEqual(['You hear a door open.']);
  // The older message keeps its 2100 ms, of which 450 have passed.
  vi.advanceTimersByTime(1500 + 520 + 80 - 450);
  expect(shownTexts()).toEqual([]);
});

it('lets a passing message take the place of the last one', () => {
  const { pushFloatingMessage } = gameUiStore.getState();
  pushFloatingMessage('Count: 12', true);
  pushFloatingMessage('You hear a door open.');
  pushFloatingMessage('Count: 120', true);
  expect(shownTexts()).toEqual(['Count: 120', 'You hear a door open.']);
});

it('drops the oldest floating message beyond twelve, and its timer removes no other', () => {
  const { pushFloatingMessage } = gameUiStore.getState();
  pushFloatingMessage('first');
  vi.advanceTimersByTime(1000);
  for (let turn = 2; turn <= 13; turn += 1) pushFloatingMessage(`turn ${turn}`);
  expect(shownTexts()).toHaveLength(12);
  // Now 2100 ms have passed since "first" came, so its timer is due, but the message is long
  // pushed out. "turn 2" came at 1000 and must stay.
  vi.advanceTimersByTime(1100);
  expect(shownTexts()).toHaveLength(12);
  expect(shownTexts().at(-1)).toBe('turn 2');
});

it('knows an origin only while a position is asked for', () => {
  const adapter = createUiAdapter();
  const origin = () => gameUiStore.getState().positionInputOrigin;
  adapter.setPositionInputActive(true, 'travel');
  expect(origin()).toBe('travel');
  // An origin given along with false is not kept.
  adapter.setPositionInputActive(false, 'travel');
  expect(origin()).toBeNull();
  adapter.setPositionInputActive(true);
  expect(origin()).toBeNull();
});
