/*
 * Tests the codes that keys become and the way a session answers the game's requests for a key.
 * The play helper declares what the game awaits and then makes the request; the result is the code
 * itself when a key was already typed, or else a promise that a later sendInput fulfils. The
 * collected events show what the page hears.
 */
import { describe, expect, it } from 'vitest';
import { createSessionFixture } from '../session-fixture';
import type { AwaitedAnswer } from './awaited-input';
import { processKey } from './key-codes';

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
  expect([processKey(key, 1), processKey(key, 0)]).toEqual([on.charCodeAt(0), off.charCodeAt(0)]);
});

describe('a game that tells what it waits for', () => {
  function play() {
    const fixture = createSessionFixture();
    const { awaits, session } = fixture;
    const call = (name: string, ...args: unknown[]) => session.handleUICallback(name, args);
    const wait = (awaited: AwaitedAnswer) => {
      awaits(awaited);
      return call('shim_nh_poskey', 2000, 2004, 2008);
    };
    return { ...fixture, call, wait };
  }

  it('lets every key through to its cursor, until one picks the cell or leaves', async () => {
    const { call, eventsOf, session, wait } = play();
    call('shim_cliparound', 5, 6);
    // Enter becomes ';' to pick the cell, while 'm', '<' and 'i' pass unchanged and leave the
    // cursor active.
    for (const [key, code] of [
      ['m', 'm'],
      ['<', '<'],
      ['Enter', ';'],
      ['i', 'i'],
      ['Escape', '\x1b'],
    ]) {
      call('shim_curs', 3, 7, 8);
      const answer = wait('position');
      expect(session.playerWait.awaited).toBe('position');
      session.sendInput(key);
      expect(await answer).toBe(code.charCodeAt(0));
    }
    call('shim_cliparound', 7, 8);
    void wait('command');
    // The request that 'i' answers begins the choice anew after Enter has ended it, hence two
    // pairs of true and false.
    expect(eventsOf('position_input_state').map(({ active }) => active)).toEqual([true, false, true, false]);
    // The cell (7, 8) is announced twice, because ending the choice forgets the last announced
    // cell.
    expect(eventsOf('position_cursor')).toHaveLength(2);
    expect(eventsOf('player_position')).toMatchObject([{ x: 5 }, { x: 7 }]);
    expect(session.menus.isInventoryRequested).toBe(false);
  });

  it('says that the next click goes, when it asks where to travel', () => {
    const { call, eventsOf, wait } = play();
    // The message has to precede the request, since the origin is settled when the request begins.
    call('shim_raw_print', 'Where do you want to travel to?');
    void wait('position');
    expect(eventsOf('position_input_state')).toMatchObject([{ active: true, origin: 'travel' }]);
  });

  it('asks for the direction of a prefix, unless it was typed with it', async () => {
    const { eventsOf, session, wait } = play();
    session.sendInput('h');
    // The key typed beforehand is returned at once, and no question is shown.
    expect(wait('direction')).toBe('h'.charCodeAt(0));
    expect(eventsOf('question')).toEqual([]);
    const answer = wait('direction');
    expect(session.playerWait.awaited).toBe('direction');
    expect(eventsOf('question')).toMatchObject([{ asks: 'direction', text: '', takesCommands: true }]);
    session.sendInput('Escape');
    expect(await answer).toBe(27);
  });
});
