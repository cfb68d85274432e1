// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { createQuestion } from '../../../runtime/question';
import { openCharacterSheet } from '../commands/character-sheet-request';
import { resolveFpsDirectionTouchSwipeAction } from '../devices/direction-swipes';
import { FixtureInput } from '../input-fixture';
import {
  type DirectionPromptButtonId,
  resolveDirectionPromptInputFromOverlayButton,
  resolveDirectionPromptOverlayButtonFromInput,
} from './direction-prompt-buttons';

// Each row is checked in both directions, from button to key and back, with the number pad off and
// on. The keys for self, up and down are the same in both settings.
it.each([
  ['northwest', 'y', '7'],
  ['north', 'k', '8'],
  ['northeast', 'u', '9'],
  ['west', 'h', '4'],
  ['self', 's', 's'],
  ['east', 'l', '6'],
  ['southwest', 'b', '1'],
  ['south', 'j', '2'],
  ['southeast', 'n', '3'],
  ['up', '<', '<'],
  ['down', '>', '>'],
] as [DirectionPromptButtonId, string, string][])(
  'answers %s with %s, or %s on the number pad',
  (id, letter, digit) => {
    const getInput = (numberPad: 0 | 1) => resolveDirectionPromptInputFromOverlayButton(id, numberPad);
    expect([getInput(0), getInput(1)]).toEqual([letter, digit]);
    expect(resolveDirectionPromptOverlayButtonFromInput(letter, 0)).toBe(id);
    expect(resolveDirectionPromptOverlayButtonFromInput(digit, 1)).toBe(id);
  },
);

// Only a release on the pressed button answers. Two nulls are equal as well, but mean no button,
// and so they cancel.
it.each([
  ['north', 'north', 'k'],
  ['north', 'east', 'Escape'],
  [null, null, 'Escape'],
  [null, 'north', 'Escape'],
  ['down', 'down', '>'],
] as [DirectionPromptButtonId | null, DirectionPromptButtonId | null, string][])(
  'pressed on %s and let go on %s, sends %s',
  (pressed, released, sent) => {
    const input = new FixtureInput();
    const { directionQuestion } = input.view;
    directionQuestion.showDirectionQuestion('In what direction?');
    expect(input.getPublished('setDirectionQuestion')).toBe('In what direction?');
    directionQuestion.pressDirectionPromptOverlayButton(pressed);
    directionQuestion.releaseDirectionPromptOverlayButton(released);
    // The first release has closed the question and forgotten the pressed button, so this one must
    // send nothing more.
    directionQuestion.releaseDirectionPromptOverlayButton(released);
    expect(input.takeSent()).toEqual([sent]);
    expect(input.getPublished('setDirectionQuestion')).toBeNull();
  },
);

it('takes the place of a question that the game no longer asks', () => {
  const input = new FixtureInput();
  input.view.question.showQuestion(createQuestion('choice', 'Really attack?'));
  input.view.directionQuestion.showDirectionQuestion('In what direction?');
  expect([input.view.inputState.question, input.getPublished('setQuestion')]).toEqual([null, null]);
});

// Negative y is upwards. The larger of the two movements decides: (80, -90) counts as up, (90, 80)
// as sideways. A movement of 10 pixels passes in 200 ms but not in 300, and one of 100 pixels no
// longer counts at 721 ms.
it.each([
  [0, -100, 300, 'confirm'],
  [20, 100, 300, 'cancel'],
  [-100, 20, 300, 'cancel'],
  [80, -90, 300, 'confirm'],
  [90, 80, 300, 'cancel'],
  [0, -100, 721, null],
  [10, 0, 200, 'confirm'],
  [10, 0, 300, null],
])('reads a finger that moved by %i, %i in %i ms as %s', (dx, dy, durationMs, action) => {
  expect(resolveFpsDirectionTouchSwipeAction(dx, dy, durationMs)).toBe(action);
});

it('leaves the character sheet to the interface, if it wants it', () => {
  const input = new FixtureInput();
  openCharacterSheet(input.view);
  expect(input.takeSent()).toHaveLength(1);
  // Cancelling the event is how the interface claims the sheet. The listener removes itself after
  // one call, so that it can't affect later tests.
  window.addEventListener('vrl:open-character-sheet', (event) => event.preventDefault(), { once: true });
  openCharacterSheet(input.view);
  expect(input.takeSent()).toEqual([]);
});

// The first half closes a dialog that belongs to the question, the second leaves one alone that
// doesn't.
it('takes the explanation of its keys away with the answer', () => {
  const { view } = new FixtureInput({ runtimeVersion: '3.6.7' });
  view.directionQuestion.showDirectionQuestion('In what direction?');
  // Sends "?", which closes the question, and only then marks the explanation as asked for, since
  // closing clears that mark. It is still set when the question is shown again.
  view.directionQuestion.askForHelp();
  view.infoWindow.showInfoMenuDialog('Valid direction keys are:', ['y k u']);
  view.directionQuestion.showDirectionQuestion('In what direction?');
  view.directionQuestion.submitDirectionAnswer('h');
  expect(view.inputState.isInfoDialogVisible).toBe(false);
  // No help was asked for this time: the first answer has cleared the mark, so the list has to
  // outlast the second answer.
  view.infoWindow.showInfoMenuDialog('A list', ['of something else']);
  view.directionQuestion.showDirectionQuestion('In what direction?');
  view.directionQuestion.submitDirectionAnswer('h');
  expect(view.inputState.isInfoDialogVisible).toBe(true);
});
