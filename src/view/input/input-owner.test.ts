/*
 * Opens the layers of the interface one over another, in plain copies of the input state, and
 * checks who gets the player's input, what the game still waits for beneath them, and whether a
 * command may run.
 */
import { expect, it } from 'vitest';
import { createQuestion } from '../../runtime/question';
import { getAwaitedInput, getInputOwner, type InputOwner, isReadyForCommand } from './input-owner';
import { InputState } from './input-state';

const QUESTION = createQuestion('choice', 'Really?');
/**
 * A spread copies fields but not the getters of a class, so the three values that InputState reads
 * from the interface's store are given here as plain fields, which the cases can override.
 */
const CLOSED = { ...new InputState(), isUiInputBlocked: false, interfaceDialog: null, openText: null };

it('gives the input to whatever lies on top, down to the game', () => {
  const layers: [owner: InputOwner, state: Partial<InputState>][] = [
    ['position', { positionInputModeActive: true }],
    ['question', { question: QUESTION }],
    ['direction', { isInDirectionQuestion: true }],
    ['inventory', { isInventoryDialogVisible: true }],
    ['window', { isInfoDialogVisible: true }],
    ['text', { isTextInputActive: true }],
    ['command-name', { metaCommandModeActive: true }],
    ['interface', { interfaceDialog: 'other' }],
    ['blocked', { isUiInputBlocked: true }],
  ];
  let state: InputState = CLOSED;
  expect(getInputOwner(state)).toBe('game');
  for (const [owner, opened] of layers) {
    // Nothing is closed again, so each layer must win over those before it: when the window opens,
    // the inventory, direction, question and cursor are still open beneath it.
    state = { ...state, ...opened } as InputState;
    expect(getInputOwner(state)).toBe(owner);
  }
});

it.each<[string, Partial<InputState>, InputOwner, boolean]>([
  ['nothing is open', {}, 'game', true],
  ['windows lie over the map', { isInfoDialogVisible: true, isInventoryDialogVisible: true }, 'game', true],
  ['the pause menu does', { interfaceDialog: 'other' }, 'game', true],
  ['a window lies over a question', { isInfoDialogVisible: true, question: QUESTION }, 'question', false],
  ['a menu lies over the cursor', { positionInputModeActive: true, question: QUESTION }, 'question', false],
  ['the player types a command', { metaCommandModeActive: true }, 'game', false],
  ['a question has not been shown yet', { isQuestionHeldBack: true }, 'game', false],
])('while %s, the game waits for its due', (_when, opened, awaited, isReady) => {
  const state = { ...CLOSED, ...opened };
  expect([getAwaitedInput(state), isReadyForCommand(state)]).toEqual([awaited, isReady]);
});
