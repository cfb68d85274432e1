// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { getModifiedInput } from './modified-input';

/**
 * The event's own getModifierState is replaced so that it answers for AltGraph alone, whatever
 * other modifiers are held; altGraph is no part of KeyboardEventInit, so the constructor passes it
 * over.
 */
const key = (code: string, key: string, modifiers: KeyboardEventInit & { altGraph?: boolean } = {}) => {
  const event = new KeyboardEvent('keydown', { code, key, ...modifiers });
  event.getModifierState = (name) => name === 'AltGraph' && modifiers.altGraph === true;
  return event;
};
const ALT = { altKey: true };
const CTRL = { ctrlKey: true };

// The table passes false for altOrMetaHeld, so the event alone decides. Digit7 gives 7 although it
// writes "/", because the code goes before the character; Slash has no such code and keeps its
// "?". AltGr yields null with Ctrl or alone, but not with Alt alone, which is the Mac's Option.
it.each([
  ['Alt and Shift', key('KeyA', 'A', { ...ALT, shiftKey: true }), '__META__:A'],
  ['a letter that Alt has changed', key('KeyA', 'å', ALT), '__META__:a'],
  ['a digit', key('Digit7', '/', CTRL), '__CTRL__:7'],
  ['a key without a letter of its own', key('Slash', '?', ALT), '__META__:?'],
  ['Ctrl and Alt', key('KeyX', 'x', { ...ALT, ...CTRL }), '__CTRL__:x'],
  ['no modifier', key('KeyA', 'a'), null],
  ['Shift alone', key('KeyA', 'A', { shiftKey: true }), null],
  ['Alt itself', key('AltLeft', 'Alt', ALT), null],
  ['a key with a name', key('ArrowUp', 'ArrowUp', ALT), null],
  ['AltGr as Windows reports it', key('KeyQ', '@', { ...ALT, ...CTRL, altGraph: true }), null],
  ['AltGr as Linux reports it', key('KeyQ', '@', { altGraph: true }), null],
  ['a Mac, where Option is called AltGr too', key('KeyD', '∂', { ...ALT, altGraph: true }), '__META__:d'],
])('%s', (_name, event, input) => {
  expect(getModifiedInput(event, false)).toBe(input);
});

it('knows that Alt is held where the event does not say so', () => {
  expect(getModifiedInput(key('KeyP', 'p'), true)).toBe('__META__:p');
});
