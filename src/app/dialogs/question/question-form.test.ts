/*
 * Checks which form a question resolves to and what its answers are called. Each case builds a
 * question from the fixture, and describeForm turns the resolved form into a short text, so that a
 * table of cases can compare keys, order and traits at once. The labels are checked against the
 * English texts.
 */
import { expect, test } from 'vitest';
import type { AskedFor } from '../../../runtime/protocol';
import type { QuestionDialogState, QuestionMenuItem } from '../../../view/interface/game-ui-state';
import { describeChoice } from './choice-labels';
import { createQuestionState } from './question-fixture';
import { resolveQuestionForm } from './question-form';

const LINE: QuestionMenuItem = { text: 'a dagger', accelerator: 'b', selectionInput: '__MENU_SELECT__:0' };

/**
 * The keys are written as one string and split into characters, so '' means no keys. Each question
 * has one menu line unless told otherwise, which is why those without keys can come out as a menu.
 */
const createState = (asks: AskedFor, keys: string, text = 'What?', menuItems = [LINE]) =>
  createQuestionState({ asks, text, keys: [...keys], menuItems });

/** For example "ab compact cancel": the keys of the buttons and what else is true of the form. */
function describeForm(question: QuestionDialogState): string {
  const form = resolveQuestionForm(question);
  if (form.kind !== 'choices') return form.kind;
  // A trait that doesn't hold is false and is dropped below: five keys are too many for compact,
  // so "abcde" gives "abcde cancel".
  const traits = [form.isYesNo && 'yes-no', form.isCompact && 'compact', form.hasCancelButton && 'cancel'];
  return [form.keys.join(''), ...traits].filter(Boolean).join(' ');
}

/**
 * Written out here because the joined keys are compared in order: small letters first, then
 * capitals.
 */
const LETTERS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

// "fg?*" loses its "?" in an item question. For "$cd" the letters c and d are already among those
// offered, so only "$" is added at the end.
test.each<[AskedFor, string, string]>([
  ['choice', 'yn', 'yn yes-no compact'],
  ['choice', 'ynaq', 'ynaq yes-no compact'],
  ['choice', 'rl', 'rl compact cancel'],
  ['choice', 'abcde', 'abcde cancel'],
  ['item', 'fg?*', 'fg* cancel'],
  ['item', '', 'menu'],
  // Things can change places.
  ['letter', '$cd', `${LETTERS}$ compact cancel`],
  ['key', 'abc*?', 'abc*? compact cancel'],
  ['line', '', 'menu'],
  ['lines', '', 'pickup'],
])('a question for a %s with the keys "%s" offers: %s', (asks, keys, form) => {
  expect(describeForm(createState(asks, keys))).toBe(form);
});

test('any key can be pressed without a keyboard', () => {
  // A sample of the keys is enough here; the space is in it because it is added apart from the
  // keyboard's characters.
  expect(resolveQuestionForm(createState('key', ''))).toMatchObject({
    keys: expect.arrayContaining([...'aZ7& ']),
    isCompact: true,
    hasCancelButton: true,
  });
});

test('answers say what they stand for', () => {
  // An undefined text falls back to 'What?', a question that is not about the quiver.
  const describe = (key: string, text?: string, item?: QuestionMenuItem) =>
    describeChoice(createState('item', 'b-$*', text), key, item);
  expect(describe('b', undefined, LINE)).toBe('a dagger');
  expect(['$', '*', '-', '?'].map((key) => describe(key))).toEqual([
    'Gold',
    'All inventory',
    'Bare hands',
    null,
  ]);
  // The same "-" was "Bare hands" above; the text of the question alone makes the difference.
  expect(describe('-', 'What do you want to ready?')).toBe('Nothing');
  expect(describeChoice(createState('choice', 'rl'), 'l', undefined)).toBe('Left ring-finger');
  expect(describeChoice(createState('choice', 'yn'), 'y', undefined)).toBeNull();
});
