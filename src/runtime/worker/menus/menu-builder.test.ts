/*
 * Feeds menus to a session through the game's callbacks and checks what becomes of them: the keys
 * and tiles of the lines, the page of information or question that the player sees, and the
 * headers of the inventory. A menu is shown first and then selected from, and the mode given to
 * `selectMenu` decides the outcome. `PICK_NONE` leads to an `info_menu` or `inventory_update`
 * event, while `PICK_ONE` may put a `question`. The expected events therefore cover the code that
 * shows menus as well as the builder.
 */
import { describe, expect, it } from 'vitest';
import { holdClock } from '../fixed-clock-fixture';
import { createSessionFixture } from '../session-fixture';
import { type GameMenuLine, PICK_NONE, PICK_ONE, selectMenu, showInventory, showMenu } from './menu-fixture';
import { getPrintableAcceleratorCharacter } from './menu-lines';

holdClock();

describe('MenuBuilder', () => {
  // The header has no key and the gold keeps its own "$" without using up a letter. The 53 lines
  // then run from "a" at index 2 to "z" at 27, go on with "A" at 28, and start over with "a" at
  // 54, after 52 letters.
  it('gives selectable lines without a key the letters from a on', () => {
    const fixture = createSessionFixture();
    const choices = Array.from({ length: 53 }, (_, index) => ({
      text: `line ${index}`,
      identifier: index + 1,
    }));
    const gold = { text: '5 gold pieces', identifier: 99, key: '$' };
    showMenu(fixture, '', [{ text: 'header', isHeader: true }, gold, ...choices]);
    const keys = fixture.session.menus.currentMenuItems.map((item) => item.accelerator);
    expect([keys[0], keys[1], keys[2], keys[27], keys[28], keys[54]]).toEqual(['', '$', 'a', 'z', 'A', 'a']);
  });

  // The identifier 5 makes the line selectable, and that outweighs the header's print attribute.
  // With no key of its own it gets the first letter.
  it('lets a line be chosen that is printed like a header', () => {
    const fixture = createSessionFixture();
    showMenu(fixture, 'Which?', [{ text: 'inverse', isHeader: true, identifier: 5 }]);
    const [line] = fixture.session.menus.currentMenuItems;
    expect(line).toMatchObject({ isCategory: false, isSelectable: true, accelerator: 'a' });
  });

  // A key given as text counts on "3.6.7" but not on "5.0", which needs the character code, 97 for
  // "a". Codes 32 (space) and 127 (delete) give no key, and a leading null character is passed
  // over.
  it.each([
    ['a', '3.6.7', 'a'],
    ['a', '5.0', ''],
    [97, '5.0', 'a'],
    [32, 'slashem', ''],
    [127, 'slashem', ''],
    ['\u0000b', 'slashem', 'b'],
  ] as const)('reads the key %j of "%s"', (value, version, expected) => {
    expect(getPrintableAcceleratorCharacter(value, version)).toBe(expected);
  });

  it('shows a tile only for lines that have one', async () => {
    const fixture = createSessionFixture('slashem');
    fixture.bridge.constants = { ...fixture.bridge.constants, GLYPH: { NO_GLYPH: 9 } };
    fixture.bridge.helpers = {
      ...fixture.bridge.helpers,
      tileIndexForGlyph: (glyph) => glyph * 10,
      // Character 32 is a space and 41 is ")", so glyph 3 looks blank and the others do not.
      mapglyphHelper: (glyph) => ({ ch: glyph === 3 ? 32 : 41 }),
    };
    const glyphs = [2, 3, 9, 0];
    await showInventory(
      fixture,
      glyphs.map((glyph) => ({ text: `glyph ${glyph}`, identifier: 1, glyph })),
    );
    await selectMenu(fixture, PICK_NONE);
    const [sent] = fixture.eventsOf('inventory_update');
    // Only glyph 2 keeps its tile, 2 * 10 = 20. Glyph 3 is blank and glyph 9 equals `NO_GLYPH`;
    // both lose the tile but keep their character. Glyph 0 counts as no glyph, so it has no
    // character either.
    expect(sent.items.map(({ tileIndex, glyphChar }) => [tileIndex, glyphChar])).toEqual([
      [20, ')'],
      [undefined, ' '],
      [undefined, ')'],
      [undefined, ''],
    ]);
  });

  const header = (text: string) => ({ text, isHeader: true });
  // The title is the question if there is one, else a sole header, else the first plain line;
  // several headers give a general title. A first line that is the only one stays in the body too,
  // so that the page is not empty. The list of commands is an exception: it overrides even a
  // question, and its header "x" is left out. Blanks at the end of a line go, but those at the
  // start stay, because they align the columns of the spells.
  it.each<{ title: string; question: string; lines: GameMenuLine[]; expected: object }>([
    {
      title: 'one header above plain lines',
      question: '',
      lines: [header('Spells'), { text: 'none' }],
      expected: { title: 'Spells', lines: ['none'] },
    },
    {
      title: 'several headers',
      question: '',
      lines: [header('One'), { text: 'a' }, header('Two')],
      expected: { title: 'NetHack Information', lines: ['One', 'a', 'Two'] },
    },
    { title: 'one plain line', question: '', lines: [{ text: 'a' }], expected: { title: 'a', lines: ['a'] } },
    {
      title: 'plain lines',
      question: '',
      lines: [{ text: 'a' }, { text: 'b' }],
      expected: { title: 'a', lines: ['b'] },
    },
    {
      title: 'plain lines under a question',
      question: 'Known:',
      lines: [{ text: 'a ' }],
      expected: { title: 'Known:', lines: ['a'] },
    },
    {
      title: 'the list of commands',
      question: 'Which?',
      lines: [{ text: 'Extended Commands List' }, header('x')],
      expected: { title: 'NetHack Message', lines: ['Extended Commands List'] },
    },
    {
      title: 'a part of the inventory',
      question: '',
      lines: [header('Armor'), { text: 'a cloak', identifier: 98, key: 'b' }],
      expected: { title: 'Armor', lines: ['b - a cloak'] },
    },
    {
      title: 'a spell that the game leaves to the window to letter',
      question: 'Spells',
      lines: [{ text: '    Name     Fail' }, { text: 'sleep     40%', identifier: 1 }],
      expected: { title: 'Spells', lines: ['    Name     Fail', 'a - sleep     40%'] },
    },
  ])('shows $title as a page of information', async ({ question, lines, expected }) => {
    const fixture = createSessionFixture();
    showMenu(fixture, question, lines);
    expect(await selectMenu(fixture, PICK_NONE)).toEqual({ count: 0, chosen: [] });
    expect(fixture.eventsOf('info_menu')).toEqual([{ type: 'info_menu', window: 4, ...expected }]);
    expect(fixture.eventsOf('question')).toEqual([]);
    // Not even the part of an inventory, with its header and item, may replace the stored
    // inventory.
    expect(fixture.session.menus.latestInventoryItems).toEqual([]);
  });

  // The three cases are the sources of the question in order: the text of an item question just
  // answered with "?", without its bracket; a first line that can not be chosen; and a general
  // request. In the last case the first line is itself a choice, so it must not be used as a
  // title.
  it.each([
    {
      title: 'the question for an item that "?" or "*" has answered',
      asked: 'What do you want to throw? [a or ?*]',
      lines: [header('Weapons'), { text: 'a dagger', identifier: 97, key: 'a' }],
      question: 'What do you want to throw?',
    },
    {
      title: 'a first line that can not be chosen',
      lines: [{ text: 'Extended Commands List' }, { text: 'Search', identifier: 2, key: ':' }],
      question: 'Extended Commands List',
    },
    {
      title: 'nothing that it would have to guess',
      lines: [{ text: 'a scroll of light', identifier: 1 }],
      question: 'Please select an option:',
    },
  ])('asks to choose from a menu without a question by $title', async ({ asked, lines, question }) => {
    const fixture = createSessionFixture();
    if (asked) {
      // The "?" is sent before the game puts its question, and the menu comes after both. That
      // order links the menu to the question.
      fixture.session.sendInput('?');
      fixture.awaits('item');
      fixture.session.handleUICallback('shim_yn_function', [asked, '', 0]);
    }
    showMenu(fixture, '', lines);
    void selectMenu(fixture, PICK_ONE);
    expect(fixture.eventsOf('question')).toMatchObject([{ text: question, lines: expect.anything() }]);
  });

  it('finds the headers of an inventory that has none marked, and asks for no choice', async () => {
    const fixture = createSessionFixture();
    const lines = ['Weapons', 'Tools', '  (in use)'].map((text) => ({ text }));
    const item = { text: 'a - dagger', identifier: 5, key: 'a' };
    // "Weapons" directly above an item becomes a header, and so does "Tools". The indented "(in
    // use)" stays a plain line though an item follows it, and so does the second "Weapons", which
    // is followed by "Tools".
    await showInventory(fixture, [lines[0], item, lines[2], item, lines[0], lines[1], item]);
    expect(await selectMenu(fixture, PICK_ONE)).toEqual({ count: 0, chosen: [] });
    const categories = fixture.session.menus.latestInventoryItems.map((line) => line.isCategory);
    expect(categories).toEqual([true, false, false, false, false, true, false]);
    expect(fixture.eventsOf('question')).toEqual([]);
  });
});
