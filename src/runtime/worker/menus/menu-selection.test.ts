/*
 * Plays whole menu choices through a session and checks the count and the array that the game
 * reads back. In a test the menu lines are added first, then `selectMenu` starts the request, and
 * mostly its promise is awaited only after the player's input, because that input is what settles
 * it. Keys sent before the menu wait in a queue, and if they answer it no question event is
 * emitted. Fixtures are built per case, so no choice carries over.
 */
import { describe, expect, it, vi } from 'vitest';
import { holdClock } from '../fixed-clock-fixture';
import type { AwaitedAnswer } from '../input/awaited-input';
import { createSessionFixture } from '../session-fixture';
import { type GameMenuLine, type MenuResult, PICK_ANY, PICK_ONE, selectMenu, showMenu } from './menu-fixture';

/**
 * Three names for a line meet here: tokens use its place, keys its `key`, and results its
 * `identifier`. The header takes place 0, so place 1 is the arrows, with key "a" and identifier
 * 101.
 */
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
      showMenu(fixture, 'Pick up what?', LINES);
      // Not awaited yet: the menu has to be open first, as a token that names a line is refused
      // while it is closed.
      const result = selectMenu(fixture, PICK_ANY);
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
      // Token 3 chooses the gold and "$" drops it again. Token 2:3 gives the dagger, already
      // chosen by "b", a count of 3; it stays second, since a Map keeps the place of a key that is
      // set again.
      expect(await result).toEqual({
        count: 2,
        chosen: [
          [101, -1],
          [102, 3],
        ],
      });
      expect(session.menuSelection.isOpen).toBe(false);
    },
  );

  // "Enter" without a choice gives 0, while "Escape" and a count of 0 both cancel with -1. For
  // these, `selectMenu` also throws unless the list pointer, preset to -1, was overwritten with 0.
  it.each([
    { input: 'b', how: PICK_ONE, expected: { count: 1, chosen: [[102, -1]] } },
    { input: '__MENU_SELECT__:1:7', how: PICK_ONE, expected: { count: 1, chosen: [[101, 7]] } },
    { input: '__MENU_SELECT__:1:0', how: PICK_ONE, expected: { count: -1, chosen: [] } },
    { input: 'Enter', how: PICK_ONE, expected: { count: 0, chosen: [] } },
    { input: 'Escape', how: PICK_ONE, expected: { count: -1, chosen: [] } },
    { input: 'Escape', how: PICK_ANY, expected: { count: -1, chosen: [] } },
  ])('answers a choice with $input, pick mode $how', async ({ input, how, expected }) => {
    const fixture = createSessionFixture();
    showMenu(fixture, 'What do you want to throw?', LINES);
    const result = selectMenu(fixture, how);
    fixture.session.sendInput(input);
    expect(await result).toEqual(expected);
  });

  it.each(['3.6.7', '5.0', 'slashem'] as const)('keeps what %s has chosen beforehand', async (version) => {
    const fixture = createSessionFixture(version);
    const options = LINES.map((line) => ({ ...line, isSelected: line.key === 'a' || line.key === 'b' }));
    showMenu(fixture, 'Set what options?', options);
    const result = selectMenu(fixture, PICK_ANY);
    expect(fixture.eventsOf('question')[0]).toMatchObject({ asks: 'lines', takesCount: true });
    // Lines selected beforehand are toggled on as the menu opens, so "b" drops 102 and "$" adds
    // 103 after 101.
    for (const input of ['b', '$', 'Enter']) fixture.session.sendInput(input);
    expect((await result).chosen.map(([identifier]) => identifier)).toEqual([101, 103]);
  });

  it('answers a menu with a key that was typed before it opened', async () => {
    const fixture = createSessionFixture();
    fixture.session.sendInput('b');
    showMenu(fixture, 'What do you want to throw?', LINES);
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 1, chosen: [[102, -1]] });
    expect(fixture.eventsOf('question')).toEqual([]);
  });

  it('marks several lines with keys that were typed before the menu opened', async () => {
    const fixture = createSessionFixture();
    for (const input of ['b', 'a', 'Enter']) fixture.session.sendInput(input);
    showMenu(fixture, 'Take out what?', LINES);
    // The order is that of choosing, not of the menu. Without the queued "Enter" the queue would
    // run dry and the question would be shown after all.
    expect((await selectMenu(fixture, PICK_ANY)).chosen).toEqual([
      [102, -1],
      [101, -1],
    ]);
    expect(fixture.eventsOf('question')).toEqual([]);
  });

  it('leaves a menu of several choices open until it is confirmed', async () => {
    const fixture = createSessionFixture();
    showMenu(fixture, 'Take out what?', LINES);
    const result = selectMenu(fixture, PICK_ANY);
    for (const input of ['b', 'ArrowUp', 'Enter']) fixture.session.sendInput(input);
    expect((await result).count).toBe(1);
  });

  it('tells the game of no choice when it could not be written', async () => {
    const fixture = createSessionFixture();
    showMenu(fixture, 'What do you want to throw?', LINES);
    const count = fixture.session.handleUICallback('shim_select_menu', [4, PICK_ONE, 2000]);
    // Replaced only now, because the fixture may itself reserve memory while it adds lines, and
    // before "b", because the array is reserved once the choice is made. The one chosen line is
    // then reported as 0, so the game won't read an array that it never got.
    vi.spyOn(fixture.module, '_malloc').mockReturnValue(0);
    fixture.session.sendInput('b');
    expect(await count).toBe(0);
  });

  it.each([
    { texts: ['Open the door', 'Kick the door'], isLater: false, picked: 1 },
    { texts: ['Talk to the peaceful elf', 'Swap places with the elf'], isLater: false, picked: 2 },
    { texts: ['Examine trap', 'Move here'], isLater: false, picked: null },
    { texts: ['Open the door', 'Kick the door'], isLater: true, picked: null },
  ])(
    'picks the action of a click on "5.0" from $texts (later: $isLater)',
    async ({ texts, isLater, picked }) => {
      const fixture = createSessionFixture('5.0');
      const { session } = fixture;
      const click = session.prompts.handleNhPoskey(2000, 2004, 2008);
      session.sendMouseInput(5, 5, 2);
      await click;
      // A further wait for a command comes between click and menu, so the menu no longer counts as
      // the answer to that click and the player is asked.
      if (isLater) void session.prompts.handleNhPoskey(2000, 2004, 2008);
      const lines = texts.map((text, index) => ({ text, identifier: index + 1 }));
      showMenu(fixture, 'What do you want to do?', lines);
      const result = selectMenu(fixture, PICK_ONE);
      expect(fixture.eventsOf('question')).toHaveLength(picked === null ? 1 : 0);
      // Where nothing was picked the menu still waits for a player, so awaiting the result would
      // hang the test.
      if (picked !== null) expect(await result).toEqual({ count: 1, chosen: [[picked, -1]] });
    },
  );

  // Digits gather until another key comes: "12b" is 12 of line "b". For an item, an unlisted
  // letter passes as its character code, "x" as 120; for a plain choice it is dropped and "b"
  // decides. A count of 0 cancels. Each row runs with the keys sent before the menu and again
  // after it, and both must agree.
  it.each<[AwaitedAnswer, string, MenuResult]>([
    ['counted-item', '12b', { count: 1, chosen: [[102, 12]] }],
    // The letter of a thing that isn't listed.
    ['counted-item', '3x', { count: 1, chosen: [[120, 3]] }],
    ['item', 'x', { count: 1, chosen: [[120, -1]] }],
    ['counted-item', '0b', { count: -1, chosen: [] }],
    ['choice', 'xb', { count: 1, chosen: [[102, -1]] }],
  ])('takes the keys for a %s as the terminal does: %s', async (awaited, keys, expected) => {
    for (const isTypedAhead of [true, false]) {
      const fixture = createSessionFixture();
      fixture.awaits(awaited);
      if (isTypedAhead) fixture.session.sendInputSequence([...keys]);
      showMenu(fixture, 'Which?', LINES);
      const result = selectMenu(fixture, PICK_ONE);
      if (!isTypedAhead) fixture.session.sendInputSequence([...keys]);
      expect(await result).toEqual(expected);
    }
  });
});
