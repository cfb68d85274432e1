import { expect, it } from 'vitest';
import { FixtureInput } from '../input-fixture';

it('begins with the number pad unless the options say otherwise, and follows the game', () => {
  expect(new FixtureInput({ initOptions: [] }).view.numberPad.numberPadModeEnabled).toBe(true);
  const input = new FixtureInput({ initOptions: ['number_pad:0'] });
  const { core, numberPad } = input.view;
  expect(input.getPublished('setNumberPadModeEnabled')).toBe(false);
  numberPad.setNumberPadModeEnabled(true);
  core.hasSeenPlayerPosition = true;
  for (const isEnabled of [false, false, true]) numberPad.setNumberPadModeEnabled(isEnabled);
  numberPad.setNumberPadModeEnabled(false, { announce: false });
  expect(input.getPublished('setNumberPadModeEnabled')).toBe(false);
  expect(input.messages).toEqual(['Number pad mode: hjklyubn', 'Number pad mode: numpad']);
});
