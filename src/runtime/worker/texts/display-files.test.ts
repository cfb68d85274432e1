/*
 * Checks how requests for a file, window texts and the recall of old messages become events for
 * the page. The checks that need a game build a session with createSessionFixture, feed it shim
 * callbacks and then read the events it collected. The two text helpers are called directly with
 * plain strings. Order counts within a check: the number pad mode is set before help is asked for,
 * because the text is chosen at the moment of the request.
 */
import { describe, expect, it, vi } from 'vitest';
import { createSessionFixture } from '../session-fixture';
import { shouldLogWindowTextInsteadOfDialog, splitHelpTextLines } from './display-files';

describe('a file that the game wants shown', () => {
  // The name is trimmed and lowercased before the lookup, so " HELP " finds help. On slashem the
  // word NetHack in a title is replaced, except for the license; "Gypsy" has no such word and
  // stays. "constructor" guards the own-property check: a plain index would find the member that
  // each object inherits and use it as a title.
  it.each([
    ['3.6.7', ' HELP ', 'help', 'NetHack Help'],
    ['slashem', 'history', 'history', "SLASH'EM History"],
    ['slashem', 'license', 'license', 'NetHack License'],
    ['slashem', 'gypsy.txt', 'gypsy.txt', 'Gypsy'],
    ['3.6.7', 'constructor', 'constructor', 'constructor'],
  ] as const)('of %s, %j, has the text that the game hands over', (build, name, file, title) => {
    const { session, events } = createSessionFixture(build);
    session.handleUICallback('shim_display_file', [name, 1, 'One\n  two\n\n']);
    const lines = ['One', '  two'];
    expect(events).toEqual([
      { type: 'info_menu', title, lines, source: 'display_file', file, mustExist: true },
    ]);
  });

  it.each([
    ['hh', 'hh', 'NetHack Help'],
    ['shelp', 'cmdhelp', 'Command Help'],
    ['optionfile', 'opthelp', 'Option Help'],
    ['port_help', 'porthelp', 'Port Help'],
  ])('of a game without files, %j, has a text of the host', (name, file, title) => {
    const { session, eventsOf } = createSessionFixture();
    session.handleUICallback('shim_display_file', [name, 1]);
    const [shown] = eventsOf('info_menu');
    expect(shown).toMatchObject({ title, file });
    expect(shown.lines.length).toBeGreaterThan(5);
  });

  // The help texts hold a block for letters and one for digits, between marker lines that begin
  // with an ampersand. One replacement keeps the block in force and drops the markers, so a marker
  // left at a line start means that a block was not matched.
  it.each([
    [0, 'h j k l', '4 2 8 6'],
    [1, '4 2 8 6', 'h j k l'],
  ])('teaches the movement keys of number pad mode %s alone, without any marks', (mode, taught, untaught) => {
    const { session, eventsOf } = createSessionFixture();
    session.handleUICallback('shim_number_pad', [mode]);
    for (const name of ['help', 'hh', 'shelp']) session.handleUICallback('shim_display_file', [name, 1]);
    const [long, short, keys] = eventsOf('info_menu').map(({ lines }) => lines.join('\n'));
    expect(keys).toContain(taught);
    expect(keys).not.toContain(untaught);
    expect([short.includes('y  k  u'), short.includes('7  8  9')]).toEqual([mode === 0, mode === 1]);
    expect(long + short + keys).not.toMatch(/^&/m);
  });

  // The last row hands over an empty text. That counts as the game's own answer, so the host's
  // help is not used in its place, whereas a row without a fourth value passes undefined and falls
  // back to the host's texts.
  it.each([
    ['news', 0, null],
    ['news', 1, 'No bundled help text available for "news".'],
    ['oracles', 0, null],
    ['constructor', 1, 'No bundled help text available for "constructor".'],
    ['', 1, 'No help file name was provided.'],
    ['help', 1, 'No bundled help text available for "help".', ''],
  ])('%j, required: %s, says %j when it is missing', (name, mustExist, text, ...ownText) => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const { session, eventsOf } = createSessionFixture();
    expect(session.handleUICallback('shim_display_file', [name, mustExist, ...ownText])).toBe(0);
    expect(eventsOf('text').map((event) => event.text)).toEqual(text === null ? [] : [text]);
    warn.mockRestore();
  });

  it('keeps its indentation and leaves an empty line for a page break', () => {
    // The form feed becomes two line ends, hence the empty line between two and three. Blank lines
    // are cut only after the last line with text, and the leading tab survives because only line
    // ends are trimmed.
    expect(splitHelpTextLines('\tone  \r\ntwo\fthree\r\n \n\n')).toEqual(['\tone', 'two', '', 'three']);
  });
});

// The heading must begin a line, and each non-blank line before it must start with "There is" or
// "There are". "Your inventory" breaks the second rule, and "You see here" is no heading at all.
it.each([
  [['', 'Things that are here:', 'a dagger'], true],
  [['There is a doorway here.', 'THINGS THAT ARE HERE:', 'a dagger'], true],
  [['There is a staircase up here.', '', 'Other things that are here:', 'a dagger'], true],
  [['Things that you feel here:', 'a dagger'], true],
  [['There is a doorway here.', 'You see here a dagger.'], false],
  [['Your inventory', 'things that are here: none'], false],
  [[' '], false],
])('window text %j goes to the log: %s', (lines, expected) => {
  expect(shouldLogWindowTextInsteadOfDialog(lines)).toBe(expected);
});

it('recalls the last messages, whichever way the game printed them', () => {
  const { session, eventsOf } = createSessionFixture();
  // With nothing to recall no event is sent, so the first info_menu found below belongs to the
  // second request.
  session.handleUICallback('shim_doprev_message', []);
  for (let turn = 1; turn < 120; turn += 1) session.handleUICallback('shim_putstr', [1, 0, `Turn ${turn}.`]);
  session.handleUICallback('shim_raw_print', ['@        Turn 120.']);
  session.handleUICallback('shim_message_menu', ['m', 1, 'm - 10 uncursed apples.']);
  session.handleUICallback('shim_putstr', [2, 0, 'Dlvl:1']);
  session.handleUICallback('shim_doprev_message', []);
  const [history] = eventsOf('info_menu');
  expect(history).toMatchObject({ title: 'Message History', source: 'doprev_message' });
  // Turns 23 to 120 make 98 lines, and the apples are the 99th. The status line of window 2 is
  // filtered out. The limit of 200 in the recall cuts nothing here, so the older turns have
  // already left the stored messages.
  expect([history.lines.length, history.lines[0], ...history.lines.slice(-2)]).toEqual([
    99,
    'Turn 23.',
    '@        Turn 120.',
    'm - 10 uncursed apples.',
  ]);
});
