/*
 * Checks the number pad mode from the start options through the game's later reports.
 */
import { expect, it } from 'vitest';
import { FixtureInput } from '../input-fixture';

it('begins with the number pad unless the options say otherwise, and follows the game', () => {
  expect(new FixtureInput({ initOptions: [] }).view.numberPad.numberPadModeEnabled).toBe(true);
  const input = new FixtureInput({ initOptions: ['number_pad:0'] });
  const { numberPad } = input.view;
  expect(input.getPublished('setNumberPadModeEnabled')).toBe(false);
  numberPad.changeSetting(1);
  numberPad.isNews = true;
  // The second 0 names the same keys as the first, so four calls leave three messages.
  for (const setting of [0, 0, -1, 3] as const) numberPad.changeSetting(setting);
  // The game's variables say no more than "on".
  numberPad.setNumberPadModeEnabled(true);
  // The mode was on already, so the call returned early and kept 3 instead of setting 1.
  expect(numberPad.setting).toBe(3);
  numberPad.setNumberPadModeEnabled(false);
  expect(input.getPublished('setNumberPadModeEnabled')).toBe(false);
  expect(input.messages).toEqual([
    'Number pad mode: hjklyubn',
    'Number pad mode: hjklzubn',
    'Number pad mode: numpad',
  ]);
});
