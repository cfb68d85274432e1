/*
 * Follows one request from the published dialog to the token sent. The typed blanks must survive,
 * while a context message of one blank is left out of what is published.
 */
import { expect, it } from 'vitest';
import { FixtureInput } from '../input-fixture';

it('sends a text as it was typed, and closes', () => {
  const input = new FixtureInput();
  const { inputState, textRequest } = input.view;
  textRequest.showTextInputRequest('Call it:', 64, ' ');
  expect(input.getPublished('setTextInput')).toEqual({
    text: 'Call it:',
    maxLength: 64,
    placeholder: 'Enter text',
  });
  expect(inputState.isTextInputActive).toBe(true);
  textRequest.submitTextInput('  Fido: ');
  expect(input.takeSent()).toEqual(['__TEXT_INPUT__:  Fido: ']);
  expect([inputState.isTextInputActive, input.getPublished('setTextInput')]).toEqual([false, null]);
});
