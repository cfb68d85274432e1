import { describe, expect, it } from 'vitest';
import { getMapDirectionOfYaw, turnInputWithCamera } from '../devices/camera-relative-direction';
import { getDirectionVectorFromInput, isMovementInput, resolveDirectionKey } from './movement-keys';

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
  expect([isMovementInput(input, false), getDirectionVectorFromInput(input, false)]).toEqual([
    movesOff,
    stepOff,
  ]);
  expect([isMovementInput(input, true), getDirectionVectorFromInput(input, true)]).toEqual([movesOn, stepOn]);
});

it.each([
  // key, its place on the keyboard, direction with the number pad mode off and on
  ['ArrowUp', 'ArrowUp', 'k', '8'],
  ['ArrowUp', 'Numpad8', 'k', '8'],
  ['8', 'Numpad8', 'k', '8'],
  ['8', 'Digit8', null, '8'],
  ['5', 'Numpad5', '.', '5'],
  ['PageDown', 'PageDown', 'n', '3'],
  ['B', 'KeyB', 'b', null],
  ['x', 'KeyX', null, null],
  ['0', 'Numpad0', null, null],
])('reads %s on %s as a direction', (key, code, off, on) => {
  expect(resolveDirectionKey({ key, code }, false)).toBe(off);
  expect(resolveDirectionKey({ key, code }, true)).toBe(on);
});

describe('a camera that was turned', () => {
  const EAST_YAW = -Math.PI / 2;
  const NORTH_EAST_YAW = -Math.PI * 0.75;

  it('faces the nearest of the eight directions, and a diagonal a little sooner', () => {
    expect(getMapDirectionOfYaw(Math.PI)).toEqual(NORTH);
    expect(getMapDirectionOfYaw(0)).toEqual({ dx: 0, dy: 1 });
    expect(getMapDirectionOfYaw(Math.PI / 2)).toEqual(WEST);
    // Halfway between two directions lies at 22.5 degrees.
    expect(getMapDirectionOfYaw(Math.PI + (20.5 * Math.PI) / 180)).toEqual({ dx: 1, dy: -1 });
    expect(getMapDirectionOfYaw(Math.PI + (19.5 * Math.PI) / 180)).toEqual(NORTH);
  });

  it.each([
    ['k', EAST_YAW, false, 'l'],
    ['l', EAST_YAW, false, 'j'],
    ['K', EAST_YAW, false, 'L'],
    ['k', NORTH_EAST_YAW, false, 'u'],
    ['y', NORTH_EAST_YAW, false, 'k'],
    ['Numpad8', EAST_YAW, true, 'Numpad6'],
    ['8', EAST_YAW, true, '6'],
    ['<', EAST_YAW, false, '<'],
    ['Numpad5', EAST_YAW, true, 'Numpad5'],
  ])('turns %s along (yaw %f)', (input, yaw, numberPadMode, turned) => {
    expect(turnInputWithCamera(input, yaw, numberPadMode)).toBe(turned);
  });
});
