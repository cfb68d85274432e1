/*
 * Plays the game and the page against a session fixture to check which menu line gets chosen
 * without the player once an item has been named by a token. The usual course is to send the
 * token, show a menu as the game would, and await `selectMenu`, whose result holds pairs of line
 * identifier and count. The `question` events tell whether the player was asked as well. Time
 * matters, because a named item and a look at the map both expire, so the tests move the clock by
 * hand from `NOW`.
 */
import { describe, expect, it, vi } from 'vitest';
import { holdClock, NOW } from '../fixed-clock';
import { createSessionFixture } from '../session-fixture';
import { type GameMenuLine, PICK_ONE, selectMenu, showInventory, showMenu } from './menu-fixture';

const APPLY = 'What do you want to use or apply?';
/**
 * The flute is what the tokens name by "f". It stands after the axe in the menus, so a result of
 * 102 shows that the letter was matched and not that the first line was taken.
 */
const FLUTE: GameMenuLine = { text: 'a flute', identifier: 102, key: 'f' };
const AXE: GameMenuLine = { text: 'an axe', identifier: 101, key: 'a' };
const EVERYTHING: GameMenuLine = { text: '(list everything)', identifier: 42, key: '*' };

holdClock();

describe('InventoryContextActions', () => {
  // The second token names "F" while the line has the key "f", so it passes through the
  // case-insensitive match. The third carries a count: 3 ends up in the answer as [102, 3], where
  // a token without a count gives 1.
  it.each([
    { token: '__INVCTX_SELECT__:f:apply', chosen: [102, 1] },
    { token: '__INVCTX_SELECT__:F', chosen: [102, 1] },
    { token: '__INVCTX_SELECT_COUNT__:f:3:drop', chosen: [102, 3] },
  ])('answers the item menu of the command that follows $token', async ({ token, chosen }) => {
    const fixture = createSessionFixture();
    fixture.session.sendInputSequence([token, 'a']);
    // 97 is the code of "a". The token itself does not reach the game as a key; it only arms the
    // selection, and "a" counts as the command that belongs to it.
    expect(fixture.session.prompts.handleNhgetch()).toBe(97);
    showMenu(fixture, APPLY, [AXE, FLUTE]);
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 1, chosen: [chosen] });
    expect(fixture.eventsOf('question')).toEqual([]);
  });

  // No line has the key "f", so the first menu is answered with the "*" line, 42. That marks the
  // fallback as used. When the second menu lacks the item too, the selection is dropped and the
  // player gets the question, which prevents an endless round of "*" answers.
  it('looks through the whole inventory once, then asks the player', async () => {
    const fixture = createSessionFixture();
    fixture.session.sendInput('__INVCTX_SELECT__:f:apply');
    showMenu(fixture, APPLY, [AXE, EVERYTHING]);
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 1, chosen: [[42, 1]] });
    showMenu(fixture, APPLY, [AXE, EVERYTHING]);
    // Nobody answers this menu, so awaiting it would hang the test.
    void selectMenu(fixture, PICK_ONE);
    expect(fixture.eventsOf('question')).toHaveLength(1);
    expect(fixture.session.inventoryActions.hasPendingInventoryContextSelection()).toBe(false);
  });

  it('wakes a menu that was open before the item was named', async () => {
    const fixture = createSessionFixture();
    showMenu(fixture, APPLY, [AXE, FLUTE]);
    // The promise is kept and not awaited yet: the token has to arrive while the menu is already
    // waiting.
    const result = selectMenu(fixture, PICK_ONE);
    fixture.session.sendInput('__INVCTX_SELECT__:f:apply');
    expect(await result).toEqual({ count: 1, chosen: [[102, 1]] });
  });

  // The first input after the token is taken as its command and leaves the item pending; the
  // second, "x", drops it. The lifetime is inclusive: at 3000 ms the age is not greater than the
  // limit, at 3001 ms it is.
  it.each([
    { title: 'a second input', act: ['a', 'x'], wait: 0, isPending: false },
    { title: 'its command', act: ['a'], wait: 3000, isPending: true },
    { title: 'a late command', act: ['a'], wait: 3001, isPending: false },
  ])('keeps the item after $title: $isPending', ({ act, wait, isPending }) => {
    const { session } = createSessionFixture();
    session.sendInput('__INVCTX_SELECT__:f:apply');
    vi.setSystemTime(NOW + wait);
    for (const input of act) session.sendInput(input);
    expect(session.inventoryActions.hasPendingInventoryContextSelection()).toBe(isPending);
  });

  const MONSTER = { text: 'a monster', identifier: 1, key: 'm' };
  // In these menus the wanted line has the identifier 2 and stands second. The first two cases
  // share a question, so the action in the token decides: "call" looks for the type of an object,
  // "name" for a particular one.
  it.each([
    {
      token: '__INVCTX_SELECT__:f:name',
      question: 'What do you want to name?',
      lines: [MONSTER, { text: 'a particular object in inventory', identifier: 2, key: 'i' }],
    },
    {
      token: '__INVCTX_SELECT__:f:call',
      question: 'What do you want to name?',
      lines: [MONSTER, { text: 'the type of an object in inventory', identifier: 2, key: 'o' }],
    },
    {
      token: '__INVCTX_SELECT__:f:info',
      question: 'What do you want to look at:',
      lines: [
        { text: 'something on the map', identifier: 1, key: '/' },
        { text: "something you're carrying", identifier: 2, key: 'i' },
      ],
    },
  ])('finds the way from "$question" to the item for $token', async ({ token, question, lines }) => {
    const fixture = createSessionFixture();
    fixture.session.sendInput(token);
    showMenu(fixture, question, lines);
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 1, chosen: [[2, 1]] });
    // Choosing the way to the inventory must not use up the selection, or this second menu could
    // not be answered with the flute.
    showMenu(fixture, 'What do you want to pick?', [AXE, FLUTE]);
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 1, chosen: [[102, 1]] });
    expect(fixture.eventsOf('question')).toEqual([]);
  });

  // On "5.0" a selection with an action outlives the choice of the item, because a menu of actions
  // may follow. The first action is a trap: its text begins with "q - " but its key is "c", and
  // the right answer is 14.
  it('picks the item and then its action on "5.0"', async () => {
    const fixture = createSessionFixture('5.0');
    await showInventory(fixture, [AXE, FLUTE]);
    fixture.session.sendInput('__INVCTX_SELECT__:f:quaff');
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 1, chosen: [[102, 1]] });
    const actions = [
      { text: 'q - name it', identifier: 4, key: 'c' },
      { text: 'drink it', identifier: 14, key: 'q' },
    ];
    showMenu(fixture, 'Do what with the flute?', actions);
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 1, chosen: [[14, 1]] });
  });

  // No line has the key "z" and there is no "*" line to fall back on, so the selection is dropped
  // and the player is asked. Escape ends the menu with the count -1, which differs from 0 for
  // nothing chosen.
  it.each([
    ['f', 1, [[102, 1]]],
    ['Escape', -1, []],
  ])(
    'asks for an item that an inventory without a question lacks; %s answers',
    async (input, count, chosen) => {
      const fixture = createSessionFixture();
      await showInventory(fixture, [AXE, FLUTE]);
      fixture.session.sendInput('__INVCTX_SELECT__:z:apply');
      const result = selectMenu(fixture, PICK_ONE);
      expect(fixture.eventsOf('question')).toMatchObject([{ text: 'Choose an inventory item:' }]);
      fixture.session.sendInput(input);
      expect(await result).toEqual({ count, chosen });
    },
  );

  it('answers a look at the map only while the click can still come', async () => {
    const lines = [
      { text: 'something on the map', identifier: 1, key: '/' },
      { text: "something you're carrying", identifier: 2, key: 'i' },
    ];
    const fixture = createSessionFixture();
    fixture.session.sendInput('__CTX_LOOK_INFO_PROBE__');
    showMenu(fixture, 'What do you want to look at:', lines);
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 1, chosen: [[1, 1]] });
    vi.setSystemTime(NOW + 5001);
    showMenu(fixture, 'What do you want to look at:', lines);
    void selectMenu(fixture, PICK_ONE);
    expect(fixture.eventsOf('question')).toHaveLength(1);
  });
});
