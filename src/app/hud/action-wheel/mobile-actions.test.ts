/*
 * Runs each action through a fixture of the input, so that an entry without a label, or one that
 * sends nothing, fails under its own id.
 */
import { expect, test } from 'vitest';
import { FixtureInput } from '../../../view/input/input-fixture';
import { MOBILE_ACTIONS } from './mobile-actions';

test.each(MOBILE_ACTIONS)('the action $id has a label and reaches the game', ({ label, kind, value }) => {
  const input = new FixtureInput();
  if (kind === 'quick') input.view.commands.runQuickAction(value);
  else input.view.commands.runExtendedCommand(value);
  expect([Boolean(label), input.takeSent().length]).toEqual([true, 1]);
});
