/*
 * Checks how stored gamepad mappings are read, what single inputs are called and how actions are
 * grouped. Mappings go through the normaliser whole, so each case also shows that the other
 * actions keep their defaults.
 */
import { describe, expect, test } from 'vitest';
import { CONTROLLER_ACTION_IDS, CONTROLLER_ACTIONS_BY_GROUP } from './controller-actions';
import {
  defaultControllerBindings,
  normalizeControllerBindings,
  parseControllerBinding,
} from './controller-bindings';
import { getControllerBindingLabel } from './controller-labels';

describe('a stored mapping', () => {
  // Most cases use "confirm" because both its slots have a default, which shows that each slot
  // falls back by itself. The old text 'button:7' fills the first slot; the second would default
  // to the same input and is therefore emptied.
  test.each([
    ['in other letters and with blanks', 'search', [' BUTTON:07 ', 'Axis:5:+'], ['button:7', 'axis:5:+']],
    ['of an emptied slot', 'dpad_up', [null, 'button:3'], [null, 'button:3']],
    ['of two emptied slots', 'confirm', [null, null], [null, null]],
    ['with one slot', 'confirm', ['button:9'], ['button:9', 'button:7']],
    ['that cannot be read', 'confirm', ['button:-1', 'axis:1'], ['button:0', 'button:7']],
    ['with letters for a number', 'confirm', ['button:x', 5], ['button:0', 'button:7']],
    ['that names one input twice', 'confirm', ['button:0', 'BUTTON:0'], ['button:0', null]],
    ['of an older version', 'search', 'axis:2:-', ['axis:2:-', null]],
    ['of an older version that equals the second default', 'confirm', 'button:7', ['button:7', null]],
    ['of no kind', 'confirm', 7, ['button:0', 'button:7']],
    ['that is missing', 'confirm', undefined, ['button:0', 'button:7']],
  ] as const)('%s', (_kind, action, stored, expected) => {
    // The unknown action "jump" must vanish, as toEqual allows no extra key.
    expect(normalizeControllerBindings({ [action]: stored, jump: ['button:1'] })).toEqual({
      ...defaultControllerBindings,
      [action]: expected,
    });
  });

  test('that is no record gives the defaults, as a copy that can be edited', () => {
    for (const stored of [null, undefined, [['button:1']], 'button:1']) {
      const bindings = normalizeControllerBindings(stored);
      expect(bindings).toEqual(defaultControllerBindings);
      // Equal content is not enough: a shared pair would let an edit reach the defaults.
      expect(bindings.confirm).not.toBe(defaultControllerBindings.confirm);
    }
  });
});

test('an index too large for a number is no binding', () => {
  // 400 digits pass the pattern but convert to Infinity.
  expect(parseControllerBinding(`button:${'9'.repeat(400)}`)).toBeNull();
});

test.each([
  ['button:7', 'Right Trigger'],
  ['button:20', 'Button 20'],
  ['axis:1:-', 'Left Stick Up'],
  ['axis:2:+', 'Right Stick Right'],
  ['axis:5:+', 'Axis 5 +'],
  ['axis:5:-', 'Axis 5 -'],
  ['nonsense', 'Unbound'],
  [null, 'Unbound'],
])('%s is called %s', (binding, label) => {
  // Inputs without a name are called by their number, and text that cannot be parsed counts as
  // unbound.
  expect(getControllerBindingLabel(binding)).toBe(label);
});

test('the groups hold every action once', () => {
  const grouped = Object.values(CONTROLLER_ACTIONS_BY_GROUP).flat();
  // Sorted on both sides because grouping changes the order; a missing or doubled action would
  // still show.
  expect(grouped.map(({ id }) => id).sort()).toEqual([...CONTROLLER_ACTION_IDS].sort());
  expect(CONTROLLER_ACTIONS_BY_GROUP.lookAndCamera.map(({ id }) => id)).toEqual([
    'right_stick_up',
    'right_stick_down',
    'right_stick_left',
    'right_stick_right',
    'zoom_in',
    'recenter_camera',
  ]);
});
