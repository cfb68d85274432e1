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
    const { farLook, position } = createSessionFixture().session;
    position.setNumberPadMode(false);
    farLook.armFarLook('direct');
    farLook.activateArmedFarLook();
    const continuing = (keys: string) =>
      [...keys].filter((key) => farLook.isFarLookContinuationInput(key)).join('');
    expect(continuing('hjk.,5;<xi')).toBe('hjk.,5<xi');
    expect(farLook.normalizeFarLookPositionInput('\n')).toBe(';');
    farLook.activateTravelPositionInputMode('test');
    expect(continuing('hjk.,5;<xi')).toBe('hjk5<xi');
    farLook.farLookOrigin = 'floor_target_menu';
    expect(farLook.normalizeFarLookPositionInput('Enter')).toBe('Enter');
  });

  it('tells the page of every change once, and puts a new cursor on the hero each time', () => {
    const { session, events } = createSessionFixture();
    session.handleUICallback('shim_cliparound', [5, 6]);
    events.length = 0;
    session.handleUICallback('shim_raw_print', ['Where do you want to travel to?']);
    session.handleUICallback('shim_curs', [3, 7, 8]);
    session.handleUICallback('shim_cliparound', [9, 9]);
    session.handleUICallback('shim_raw_print', ['Where do you want to travel to?']);
    expect(session.farLook.pendingTravelPositionInputArm).toBe(true);
    session.farLook.endFarLook();
    session.farLook.endFarLook();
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

describe('a game that tells what it waits for', () => {
  const COMMAND = 0;
  const PLACE = 1;
  const DIRECTION = 2;

  function play() {
    const fixture = createSessionFixture();
    const { bridge, session } = fixture;
    const call = (name: string, ...args: unknown[]) => session.handleUICallback(name, args);
    const wait = (awaited: number) => {
      bridge.globals = { awaited_input: awaited };
      return call('shim_nh_poskey', 2000, 2004, 2008);
    };
    return { ...fixture, call, wait };
  }

  it('lets every key through to its cursor, until one picks the cell or leaves', async () => {
    const { call, eventsOf, session, wait } = play();
    call('shim_cliparound', 5, 6);
    for (const [key, code] of [
      ['m', 'm'],
      ['<', '<'],
      ['Enter', ';'],
      ['i', 'i'],
      ['Escape', '\x1b'],
    ]) {
      call('shim_curs', 3, 7, 8);
      const answer = wait(PLACE);
      expect(session.playerWait.awaited).toBe('position');
      session.sendInput(key);
      expect(await answer).toBe(code.charCodeAt(0));
    }
    call('shim_cliparound', 7, 8);
    void wait(COMMAND);
    expect(eventsOf('position_input_state').map(({ active }) => active)).toEqual([true, false, true, false]);
    expect(eventsOf('position_cursor')).toHaveLength(2);
    expect(eventsOf('player_position')).toMatchObject([{ x: 5 }, { x: 7 }]);
    expect(session.menus.isInventoryRequested).toBe(false);
  });

  it('says that the next click goes, when it asks where to travel', () => {
    const { call, eventsOf, wait } = play();
    call('shim_raw_print', 'Where do you want to travel to?');
    void wait(PLACE);
    expect(eventsOf('position_input_state')).toMatchObject([{ active: true, origin: 'travel' }]);
  });

  it('asks for the direction of a prefix, unless it was typed with it', async () => {
    const { eventsOf, session, wait } = play();
    session.sendInput('h');
    expect(wait(DIRECTION)).toBe('h'.charCodeAt(0));
    expect(eventsOf('direction_question')).toEqual([]);
    const answer = wait(DIRECTION);
    expect(session.playerWait.awaited).toBe('direction');
    expect(eventsOf('direction_question')).toMatchObject([{ text: '', takesCommands: true }]);
    session.sendInput('Escape');
    expect(await answer).toBe(27);
  });
});
