import { describe, expect, it, vi } from 'vitest';
import { holdClock, NOW } from '../fixed-clock';
import { createSessionFixture } from '../session-fixture';
import { type GameMenuLine, PICK_ANY, PICK_NONE, PICK_ONE, selectMenu, showMenu } from './menu-fixture';

const LINES: GameMenuLine[] = [
  { text: 'Weapons', isHeader: true },
  { text: '12 arrows', identifier: 101, key: 'a' },
  { text: 'a dagger', identifier: 102, key: 'b' },
  { text: '40 gold pieces', identifier: 103, key: '$' },
  { text: 'nothing to pick' },
];

holdClock();

describe('MenuSelection', () => {
  it.each(['3.6.7', '5.0', 'slashem'] as const)(
    'hands several lines with their counts to %s',
    async (version) => {
      const fixture = createSessionFixture(version);
      const { session } = fixture;
      const wait = showMenu(fixture, 'Pick up what?', LINES);
      // Dropping a line and counting a chosen one; "z" names no line, 4 can't be picked.
      for (const input of [
        'a',
        'b',
        '__MENU_SELECT__:3',
        '$',
        '__MENU_SELECT__:2:3',
        'z',
        '__MENU_SELECT__:4',
      ]) {
        session.sendInput(input);
      }
      expect(session.input.awaitingQuestionInput).toBe(true);
      session.sendInput('Enter');
      await wait;
      expect(await selectMenu(fixture, PICK_ANY)).toEqual({
        count: 2,
        chosen: [
          [101, -1],
          [102, 3],
        ],
      });
      expect(session.menuSelection.isInMultiPickup).toBe(false);
    },
  );

  it.each([
    { input: 'b', how: PICK_ONE, expected: { count: 1, chosen: [[102, 1]] } },
    { input: '$', how: PICK_ANY, expected: { count: 1, chosen: [[103, -1]] } },
    { input: '__MENU_SELECT__:1:7', how: PICK_ONE, expected: { count: 1, chosen: [[101, 7]] } },
    { input: 'Enter', how: PICK_ONE, expected: { count: 0, chosen: [] } },
    { input: 'Escape', how: PICK_ONE, expected: { count: -1, chosen: [] } },
    { input: 'Escape', how: PICK_ANY, expected: { count: -1, chosen: [] } },
    { input: 'Escape', how: PICK_NONE, expected: { count: 0, chosen: [] } },
  ])('answers a single choice with $input, pick mode $how', async ({ input, how, expected }) => {
    const fixture = createSessionFixture();
    const wait = showMenu(fixture, 'What do you want to throw?', LINES);
    fixture.session.sendInput(input);
    await wait;
    expect(await selectMenu(fixture, how)).toEqual(expected);
  });

  it('answers a menu with a key that was typed before it opened', async () => {
    const fixture = createSessionFixture();
    fixture.session.sendInput('b');
    expect(showMenu(fixture, 'What do you want to throw?', LINES)).toBe('b'.charCodeAt(0));
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 1, chosen: [[102, 1]] });
    expect(fixture.eventsOf('question')).toEqual([]);
  });

  it('gives one line where two were chosen for a single pick', async () => {
    const fixture = createSessionFixture();
    const wait = showMenu(fixture, 'Take out what?', LINES);
    for (const input of ['b', 'a', 'Enter']) fixture.session.sendInput(input);
    await wait;
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 1, chosen: [[102, 1]] });
  });

  it.each([
    ['a move', (press: (input: string) => void) => press('ArrowUp'), -1],
    ['Enter', (press: (input: string) => void) => press('Enter'), 1],
  ])('ends a menu that the game has already asked for with %s', async (_, act, count) => {
    const fixture = createSessionFixture();
    const wait = showMenu(fixture, 'Take out what?', LINES);
    fixture.session.input.enqueueInputKeys(['x']);
    await wait;
    const result = selectMenu(fixture, PICK_ANY);
    fixture.session.sendInput('b');
    act((input) => fixture.session.sendInput(input));
    expect((await result).count).toBe(count);
  });

  it('tells the game of no choice when it could not be written', async () => {
    const fixture = createSessionFixture();
    const wait = showMenu(fixture, 'What do you want to throw?', LINES);
    fixture.session.sendInput('b');
    await wait;
    vi.spyOn(fixture.module, '_malloc').mockReturnValue(0);
    expect(fixture.session.menuSelection.handleSelectMenu(4, PICK_ONE, 2000)).toBe(0);
  });

  it.each([
    { texts: ['Open the door', 'Kick the door'], wait: 0, picked: 1 },
    { texts: ['Talk to the peaceful elf', 'Swap places with the elf'], wait: 0, picked: 2 },
    { texts: ['Examine trap', 'Move here'], wait: 0, picked: null },
    { texts: ['Open the door', 'Kick the door'], wait: 2001, picked: null },
  ])('picks the action of a click on "5.0" from $texts after $wait ms', async ({ texts, wait, picked }) => {
    const fixture = createSessionFixture('5.0');
    const { session } = fixture;
    const click = session.prompts.handleNhPoskey(2000, 2004, 2008);
    session.sendMouseInput(5, 5, 2);
    await click;
    vi.setSystemTime(NOW + wait);
    const lines = texts.map((text, index) => ({ text, identifier: index + 1 }));
    const answer = showMenu(fixture, 'What do you want to do?', lines);
    if (picked === null) {
      expect(answer).toBeInstanceOf(Promise);
      expect(fixture.eventsOf('question')).toHaveLength(1);
      return;
    }
    expect(answer).toBe(0);
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 1, chosen: [[picked, 1]] });
  });

  it('asks for a position after a line of the naming and look menus', async () => {
    const naming = createSessionFixture();
    const nameWait = showMenu(naming, 'What do you want to name?', [
      { text: 'a monster', identifier: 109, key: 'm' },
      { text: 'a particular object in inventory', identifier: 105, key: 'i' },
    ]);
    naming.session.sendInput('__MENU_SELECT__:0');
    expect(await nameWait).toBe(59);
    expect(naming.session.position.farLookOrigin).toBe('floor_target_menu');

    const look = createSessionFixture();
    const lines = [{ text: 'something on the map', identifier: 47, key: '/' }];
    const lookWait = showMenu(look, 'What do you want to look at:', lines);
    look.session.sendInput('/');
    expect(await lookWait).toBe(59);
    expect(await selectMenu(look, PICK_ONE)).toMatchObject({ count: 1 });
    expect(look.session.position.farLookMode).toBe('armed');
  });
});
