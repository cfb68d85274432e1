/*
 * Checks that an item chosen in the page's inventory answers what the game then asks, without the
 * player being asked again. The tests send a token and a command key into a session, play the
 * game's side by calling the prompt handlers and showing menus, and look at the returned codes and
 * the question events. A call of awaits comes before the prompt that it describes. The last test
 * covers a look at the map, which has a token of its own.
 */
import { describe, expect, it } from 'vitest';
import { holdClock } from '../fixed-clock-fixture';
import { createSessionFixture, type SessionFixture } from '../session-fixture';
import { type GameMenuLine, PICK_ONE, selectMenu, showInventory, showMenu } from './menu-fixture';

const AXE: GameMenuLine = { text: 'an axe', identifier: 97, key: 'a' };
const WHOLE_STACK = -1;
const code = (character: string) => character.charCodeAt(0);

holdClock();

/** The page names the item and sends the command, which the game reads. */
function act(fixture: SessionFixture, token: string, command: string): void {
  fixture.session.sendInputSequence([token, command]);
  fixture.awaits('command');
  // Reading the command is part of the set-up: from here on the item is pending for this command.
  expect(fixture.session.prompts.handleNhPoskey(2000, 2004, 2008)).toBe(code(command));
}

describe('an item that the player has chosen in the inventory', () => {
  // Each row pairs a token with both forms of its answer: "f" is code 102 and "-" is 45, and a
  // count of 30 goes before the letter as "30f".
  it.each([
    { token: '__INVCTX_SELECT__:f:apply', chosen: [102, WHOLE_STACK], keys: 'f' },
    { token: '__INVCTX_SELECT_COUNT__:f:30:drop', chosen: [102, 30], keys: '30f' },
    { token: '__INVCTX_SELECT__:-:unwield', chosen: [45, WHOLE_STACK], keys: '-' },
  ])('answers the question for it, be it a menu that lacks it ($token)', async ({ token, chosen, keys }) => {
    const fixture = createSessionFixture();
    const { session } = fixture;
    act(fixture, token, 'a');
    fixture.awaits('counted-item');
    showMenu(fixture, 'Which?', [AXE]);
    // The menu offers the axe alone, yet the identifier comes from the chosen letter, so 102 is
    // returned though no line has it.
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 1, chosen: [chosen] });

    // The menu used the item up, so it is chosen anew before the same request comes as a question.
    act(fixture, token, 'a');
    fixture.awaits('counted-item');
    // "y" and "n" are things here.
    const codes = [session.prompts.handleYnFunction('Which? [a-z or ?*]', '', 0)];
    // The question returns the first key and further reads take the rest: "30f" comes as "3", "0"
    // and "f".
    while (codes.length < keys.length) codes.push(session.prompts.handleNhgetch());
    expect(codes).toEqual([...keys].map(code));
    expect(fixture.eventsOf('question')).toEqual([]);
  });

  it('is meant, and not what lies here; a name is for the thing itself', () => {
    const fixture = createSessionFixture('slashem');
    const ask = () => fixture.session.prompts.handleYnFunction('Eat the corpse here?', 'ynq', code('n'));
    act(fixture, '__INVCTX_SELECT__:f:eat', 'e');
    expect(ask()).toBe(code('n'));
    act(fixture, '__INVCTX_SELECT__:f:name', 'N');
    // The same question gets the opposite answer, because the token's action decides and not the
    // wording.
    expect(ask()).toBe(code('y'));
  });

  it('answers nothing that its command asks about something else', () => {
    const fixture = createSessionFixture();
    act(fixture, '__INVCTX_SELECT__:f:untrap', 'u');
    // Untrap has no prepared answer, so this waits for the player; awaiting it would hang the
    // test.
    void fixture.session.prompts.handleYnFunction(
      'There is a box here. Check it for traps?',
      'ynq',
      code('q'),
    );
    expect(fixture.eventsOf('question')).toHaveLength(1);
  });

  it('is tipped, and none of the boxes that lie here', async () => {
    const fixture = createSessionFixture();
    act(fixture, '__INVCTX_SELECT__:a:tip', 'x');
    fixture.awaits('choice');
    showMenu(fixture, 'Tip which container?', [
      { text: 'a chest', identifier: 5000 },
      { text: 'tip something being carried', identifier: 6000, isSelected: true },
    ]);
    // The line that is already selected stands for what is carried, so 6000 is taken and not the
    // chest's 5000. The item stays pending for the next menu.
    expect((await selectMenu(fixture, PICK_ONE)).chosen).toEqual([[6000, WHOLE_STACK]]);
    fixture.awaits('item');
    showMenu(fixture, 'Tip what?', [AXE]);
    expect((await selectMenu(fixture, PICK_ONE)).chosen).toEqual([[97, WHOLE_STACK]]);
  });

  // Keys are upper case and identifiers are codes of lower-case letters, so a choice made by key
  // would fail here.
  const LINES = ['m', 'i', 'o'].map((key) => ({ text: key, identifier: code(key), key: key.toUpperCase() }));
  it.each([
    ['name', 'i'],
    ['call', 'o'],
    ['info', 'i'],
  ])('is found behind the first menu of the command to %s', async (action, line) => {
    const fixture = createSessionFixture();
    act(fixture, `__INVCTX_SELECT__:a:${action}`, 'x');
    fixture.awaits('choice');
    showMenu(fixture, 'What?', LINES);
    expect((await selectMenu(fixture, PICK_ONE)).chosen).toEqual([[code(line), WHOLE_STACK]]);
    // For info the second menu is still a plain choice, answered by the letter queued behind the
    // menu line.
    if (action !== 'info') fixture.awaits('item');
    showMenu(fixture, '', [AXE]);
    expect((await selectMenu(fixture, PICK_ONE)).chosen).toEqual([[97, WHOLE_STACK]]);
    expect(fixture.eventsOf('question')).toEqual([]);
  });

  it("is looked up by its name in SLASH'EM", async () => {
    const fixture = createSessionFixture('slashem');
    await showInventory(fixture, [
      { text: '2 blessed +1 daggers (weapon in hand)', identifier: 97, key: 'a' },
    ]);
    await selectMenu(fixture, PICK_ONE);
    act(fixture, '__INVCTX_SELECT__:a:info', '/');
    expect(fixture.session.prompts.handleYnFunction('By cursor?', 'ynq', code('q'))).toBe(code('n'));
    const buffer = fixture.writeText(' '.repeat(40));
    expect(fixture.session.prompts.handleGetlin('Specify what?', buffer)).toBe(0);
    // Count, blessing, enchantment and the note in brackets are gone from the name.
    expect(fixture.module.UTF8ToString(buffer)).toBe('daggers');
  });

  it('is forgotten when the game awaits the next command', () => {
    const fixture = createSessionFixture();
    act(fixture, '__INVCTX_SELECT__:f:take-off', 'T');
    // The command was already read in act, so a second wait for one means that the game never
    // asked for the item.
    void fixture.session.prompts.handleNhPoskey(2000, 2004, 2008);
    expect(fixture.session.chosenItem.isPending).toBe(false);
  });
});

it('answers a look at the map only until the next command', async () => {
  const fixture = createSessionFixture();
  const look = () => {
    showMenu(fixture, 'What do you want to look at:', [
      { text: 'something on the map', identifier: 47 },
      { text: "something you're carrying", identifier: 105 },
    ]);
    return selectMenu(fixture, PICK_ONE);
  };
  fixture.session.sendInput('__CTX_LOOK_INFO_PROBE__');
  expect((await look()).chosen).toEqual([[47, WHOLE_STACK]]);
  void fixture.session.prompts.handleNhPoskey(0, 0, 0);
  void look();
  // The one event is from the second look; the first was answered without a question.
  expect(fixture.eventsOf('question')).toHaveLength(1);
});
