import { describe, expect, it } from 'vitest';
import { createSessionFixture } from '../session-fixture';
import { isDirectionalMovementInput, processKey } from './key-codes';

it.each([
  ['ArrowUp', '8', 'k'],
  ['Numpad5', '5', '.'],
  ['Numpad7', '7', 'y'],
  ['PageDown', '3', 'n'],
  ['Space', '.', '.'],
  [' ', '.', '.'],
  ['Enter', '\r', '\r'],
  ['Escape', '\x1b', '\x1b'],
  ['Backspace', '\b', '\b'],
  ['Tab', '\t', '\t'],
  ['Delete', '\x7f', '\x7f'],
  ['A', 'A', 'A'],
  ['\x04', '\x04', '\x04'],
  ['', '\0', '\0'],
])('gives the game for the key %j the character %j with the number pad, %j without', (key, on, off) => {
  expect([processKey(key, true), processKey(key, false)]).toEqual([on.charCodeAt(0), off.charCodeAt(0)]);
});

it.each([
  ['k', false, true],
  ['K', false, true],
  ['8', true, false],
  ['5', false, false],
  ['ArrowUp', true, true],
  ['Home', true, true],
  ['Numpad5', false, false],
  [null, false, false],
])('counts %j as a direction with the number pad: %s, without: %s', (key, on, off) => {
  expect([isDirectionalMovementInput(key, true), isDirectionalMovementInput(key, false)]).toEqual([on, off]);
});

describe('the game’s cursor prompt', () => {
  it('goes on with moves and ends with the keys that choose or leave', () => {
    const { position } = createSessionFixture().session;
    position.setNumberPadMode(false);
    position.armFarLook('direct');
    position.activateArmedFarLook();
    const continuing = (keys: string) =>
      [...keys].filter((key) => position.isFarLookContinuationInput(key)).join('');
    expect(continuing('hjk.,5;<xi')).toBe('hjk.,5');
    expect(position.normalizeFarLookPositionInput('\n')).toBe(';');
    position.activateTravelPositionInputMode('test');
    expect(continuing('hjk.,5;<xi')).toBe('hjk5<xi');
    position.farLookOrigin = 'floor_target_menu';
    expect(position.normalizeFarLookPositionInput('Enter')).toBe('Enter');
  });

  it('tells the page of every change once, and puts a new cursor on the hero each time', () => {
    const { session, events } = createSessionFixture();
    session.handleUICallback('shim_cliparound', [5, 6]);
    events.length = 0;
    session.handleUICallback('shim_raw_print', ['Where do you want to travel to?']);
    session.handleUICallback('shim_curs', [3, 7, 8]);
    session.handleUICallback('shim_cliparound', [9, 9]);
    session.handleUICallback('shim_raw_print', ['Where do you want to travel to?']);
    expect(session.position.pendingTravelPositionInputArm).toBe(true);
    session.position.endFarLook();
    session.position.endFarLook();
    expect(session.position.positionCursor).toBeNull();
    expect(events.filter((event) => event.type !== 'raw_print')).toEqual([
      { type: 'position_input_state', active: true, origin: 'travel' },
      { type: 'position_cursor', x: 5, y: 6, window: null, source: 'travel_position_start' },
      { type: 'position_cursor', x: 7, y: 8, window: 3, source: 'curs' },
      { type: 'position_cursor', x: 9, y: 9, window: null, source: 'cliparound' },
      { type: 'position_input_state', active: false, origin: null },
    ]);
    expect(session.callbacks.playerPosition).toEqual({ x: 5, y: 6 });
  });
});
