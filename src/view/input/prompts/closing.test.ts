/*
 * Piles a blocking text, the inventory and a question on the cursor, then closes them press by
 * press while recording the owner and what was sent.
 */
import { expect, it } from 'vitest';
import { createQuestion } from '../../../runtime/question';
import { FixtureInput } from '../input-fixture';
import { getInputOwner } from '../input-owner';
import { closeTopmost } from './closing';

it('closes one thing at a time, and the game hears only of its own', () => {
  const input = new FixtureInput();
  const { infoWindow, inputState, inventory, positionInput, question } = input.view;
  positionInput.setPositionInputMode(true, 'travel');
  question.showQuestion(createQuestion('choice', 'Travel where?'));
  inventory.showInventoryDialog();
  infoWindow.showInfoMenuDialog('Help', ['Use the keys.'], { blocking: true });
  const closed: unknown[] = [];
  for (let press = 0; press < 5; press += 1) {
    // Read before the press, so a key appears one row after the press that sent it: closing the
    // text sends the space listed beside the inventory. The fifth press finds only the game and
    // sends nothing.
    closed.push([getInputOwner(inputState), ...input.takeSent()]);
    closeTopmost(input.view);
  }
  expect(closed).toEqual([
    ['window'],
    ['inventory', ' '],
    ['question'],
    ['position', 'Escape'],
    ['game', 'Escape'],
  ]);
  expect(input.takeSent()).toEqual([]);
});
