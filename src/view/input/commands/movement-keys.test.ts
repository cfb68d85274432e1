/*
 * Runs one table of inputs through the question whether an input moves the hero and through the
 * lookup of its direction, first with the number pad mode off, then on.
 */
import { expect, it } from 'vitest';
import { getDirectionVectorFromInput, isMovementInput } from './movement-keys';

const WEST = { dx: -1, dy: 0 };
const NORTH = { dx: 0, dy: -1 };

it.each([
  // input, then with the number pad mode off and on: moves the hero, points somewhere
  ['k', true, NORTH, false, null],
  ['K', true, NORTH, false, null],
  ['8', false, null, true, NORTH],
  ['5', false, null, false, null],
  ['.', false, null, false, null],
  ['ArrowLeft', true, WEST, true, WEST],
  ['Numpad4', true, WEST, true, WEST],
  ['Numpad5', true, null, true, null],
  ['Enter', false, null, false, null],
  ['', false, null, false, null],
])('tells whether %j moves, in both number pad modes', (input, movesOff, stepOff, movesOn, stepOn) => {
  // The two answers part only at Numpad5, which counts as movement though it has no direction.
  expect([isMovementInput(input, 0), getDirectionVectorFromInput(input, 0)]).toEqual([movesOff, stepOff]);
  expect([isMovementInput(input, 1), getDirectionVectorFromInput(input, 1)]).toEqual([movesOn, stepOn]);
});
