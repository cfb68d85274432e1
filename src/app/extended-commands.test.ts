/*
 * Checks which commands are offered with and without a list from the game, and how debug commands
 * and debug mode are recognised.
 */
import { expect, test } from 'vitest';
import {
  describeWizardCommand,
  isDebugModeGame,
  isWizardCommand,
  listExtendedCommands,
} from './extended-commands';

test('the game’s own list decides what is offered, and until it comes the usual commands are', () => {
  const early = listExtendedCommands('3.6.7', []);
  expect(early.available).toHaveLength(80);
  expect(early.common).toHaveLength(12);
  expect(early.wizard).toHaveLength(23);

  // " Pray " and "pray" become one entry, and "#" and "?" are dropped. The available commands keep
  // the game's order, while the common ones keep their own, so drop comes before pray.
  const told = listExtendedCommands('3.6.7', [' Pray ', 'pray', '#', '?', 'wizmagic', 'drop']);
  expect(told).toEqual({
    available: ['pray', 'wizmagic', 'drop'],
    common: ['drop', 'pray'],
    wizard: ['wizmagic'],
  });
});

test('debug commands are known by name or by how they begin', () => {
  expect(['levelchange', ' WizMagic', 'pray', ''].map(isWizardCommand)).toEqual([true, true, false, false]);
  expect(describeWizardCommand('Wizwish')).toEqual({
    name: 'Wish',
    description: 'Create an item, trap, or terrain.',
  });
  // It has no details of its own, so its name comes back with the general description.
  expect(describeWizardCommand('wizmagic').name).toBe('wizmagic');
  expect(isDebugModeGame(['checkpoint', 'playmode:debug'])).toBe(true);
  expect(isDebugModeGame(['playmode:explore'])).toBe(false);
});
