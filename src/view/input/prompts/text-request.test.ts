import { expect, it } from 'vitest';
import { FixtureInput } from '../input-fixture';

it('sends a text as it was typed, and closes', () => {
  const input = new FixtureInput();
  const { question, textRequest } = input.view;
  textRequest.showTextInputRequest('Call it:', 64, ' ');
  expect(input.getPublished('setTextInput')).toEqual({
    text: 'Call it:',
    maxLength: 64,
    placeholder: 'Enter text',
  });
  expect(question.isInQuestion).toBe(true);
  textRequest.submitTextInput('  Fido: ');
  expect(input.takeSent()).toEqual(['__TEXT_INPUT__:  Fido: ']);
  expect([question.isInQuestion, input.getPublished('setTextInput')]).toEqual([false, null]);
});
