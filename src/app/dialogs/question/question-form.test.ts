import { expect, test } from 'vitest';
import type { RuntimeVersion } from '../../../config/runtime-version';
import type { QuestionDialogState, QuestionMenuItem } from '../../../view/interface/game-ui-state';
import { describeChoice, findItemByLetter } from './choice-labels';
import { resolveQuestionForm } from './question-form';

const LINE: QuestionMenuItem = { text: 'a dagger', accelerator: 'b', selectionInput: '__MENU_SELECT__:0' };

/** For example "ab compact cancel": the keys of the buttons and what else is true of the form. */
function describeForm(
  text: string,
  choices: string,
  build: RuntimeVersion,
  question: Partial<QuestionDialogState> = {},
): string {
  const form = resolveQuestionForm(
    { text, choices, menuItems: [], isPickupDialog: false, ...question } as unknown as QuestionDialogState,
    build,
  );
  if (form.kind !== 'choices') return form.kind;
  const traits = [
    form.isYesNo && 'yes-no',
    form.isCompact && 'compact',
    form.isLegacyShortcuts && 'shortcuts',
    form.hasCancelButton && 'cancel',
  ];
  return [form.keys.join(''), ...traits].filter(Boolean).join(' ');
}

test.each<[string, string, RuntimeVersion, string]>([
  ['Really attack?', 'yn', '3.6.7', 'yn yes-no compact'],
  ['Dip it into the fountain?', 'ynaq', '5.0', 'ynaq yes-no compact'],
  ['Continue?', 'yn#', '3.6.7', 'yn# yes-no compact cancel'],
  ['What do you want to eat? [fg or ?*]', '', '3.6.7', 'fg?* cancel'],
  ['What do you want to eat? [fg or .?*]', '', '3.6.7', '.fg?* cancel'],
  ['What do you want to eat? [fg or .?*]', '', '5.0', 'fg.?* cancel'],
  ['What do you want to eat? [fg or ?*]', '', '5.0', 'fg?* compact cancel'],
  ['What do you want to eat? [fg or ?*]', '', 'slashem', 'fg* shortcuts cancel'],
  ['What do you want to eat? [*]', '', 'slashem', '* shortcuts cancel'],
  ['What do you want to wield? [- a-c or ?*]', '', 'slashem', '-abc* shortcuts cancel'],
  ['Which ring-finger, Right or Left? [rl]', 'rl', '3.6.7', 'rl compact cancel'],
  ['Adjust letter to what [a-e]?', '', '3.6.7', 'abcde compact cancel'],
  ['Pay what?', 'abcde', '3.6.7', 'abcde cancel'],
  ['What do you look for?', '', '3.6.7', 'letter'],
  ['Press a key', '', '3.6.7', 'compact cancel'],
])('"%s" with the choices "%s" on %s', (text, choices, build, form) => {
  expect(describeForm(text, choices, build)).toBe(form);
});

test("lines make a menu, except under SLASH'EM's item questions", () => {
  const lines = { menuItems: [LINE] };
  expect(describeForm('What now? [yn]', 'yn', '3.6.7', lines)).toBe('menu');
  expect(describeForm('Eat what? [b or ?*]', '', 'slashem', lines)).toBe('b* shortcuts cancel');
  expect(describeForm('Pick up what?', '', 'slashem', { ...lines, isPickupDialog: true })).toBe('pickup');
});

test('answers say what they stand for', () => {
  const items = [LINE, { ...LINE, accelerator: 'B', text: 'a bow' }];
  const describe = (question: string, key: string, build: RuntimeVersion) =>
    describeChoice(question, key, findItemByLetter(key, items), build);
  expect(describe('Wear what? [bB or ?*]', 'B', '3.6.7')).toBe('a bow');
  expect(describe('Wear what? [bB or ?*]', '?', '3.6.7')).toBe('Eligible items');
  expect(describe('Wear what? [bB or ?*]', '?', '5.0')).toBeNull();
  expect(describe('What do you want to drop? [$b or ?*]', '$', 'slashem')).toBe('Gold');
  expect(describe('What do you want to wield? [- b or ?*]', '-', 'slashem')).toBe('Bare hands');
  expect(describe('What do you want to ready? [- b or ?*]', '-', '3.6.7')).toBe('Nothing');
  expect(describe('Which ring-finger, Right or Left?', 'l', '5.0')).toBe('Left ring-finger');
});
