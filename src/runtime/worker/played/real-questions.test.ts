/*
 * Sends the inputs of the page to both real games and checks which questions come back, and of
 * what sort they are. One game for each version serves all tests of the group, so their order
 * matters: things wished for, dropped or drunk stay so for the tests that follow. Each test but
 * the last has to leave the game waiting for a command. The last one ends the hero, and the test
 * on bones therefore plays a game of its own.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { LAST_ANSWERS } from '../../last-answers';
import { LastingDatabases } from '../files/database-fixture';
import { PlayedGame, RealGameSession } from './played-game-fixture';

// What only NetHack and SLASH'EM themselves ask, answered by the inputs of the page.

const GAMES = ['3.6.7', 'slashem'] as const;

describe.skipIf(!GAMES.every(hasRealGame)).each(GAMES)('the questions of the real %s', (runtimeVersion) => {
  let game: PlayedGame;

  beforeAll(async () => {
    new LastingDatabases();
    vi.spyOn(console, 'log').mockImplementation(() => {});
    const hero = { name: 'wizard', role: 'Wizard', race: 'human', gender: 'female', align: 'neutral' };
    const initOptions = ['playmode:debug', '!legacy', '!autopickup', 'pettype:none', 'number_pad:0'];
    const options = { runtimeVersion, characterCreation: { mode: 'create' as const, ...hero }, initOptions };
    game = await PlayedGame.start(options, RealGameSession);
  });

  // Fails at once if the test before left a question open, and drops its events, so that a test
  // reads only its own.
  beforeEach(() => {
    expect(game.waitsFor).toBe('command');
    game.takeEvents();
  });

  // Opening the inventory also renews the items that the session's menus keep, which some tests
  // read right after.
  const listInventory = async (): Promise<string[]> => {
    await game.send('i');
    return game.takeEventsOf('inventory_update').flatMap(({ items }) => items.map(({ text }) => text));
  };

  // The same key may mean different things in the two games: Alt+C leads to the challenges in one
  // and is unknown in the other.
  const ALT_KEYS: Record<(typeof GAMES)[number], [key: string, text: RegExp][]> = {
    '3.6.7': [
      ['C', /Voluntary challenges/],
      ['O', /The Dungeons of Doom/],
      ['n', /What do you want to name/],
      ['N', /What do you want to name/],
      ['c', /Talk to whom/],
      ['A', /What do you want to call this dungeon level/],
    ],
    slashem: [
      ['n', /Name an individual object/],
      ['c', /Talk to whom/],
      ['t', /technique/i],
      ['C', /Unknown command 'M-C'/],
    ],
  };

  // Joins messages, questions and the lines of menus with line breaks, so a pattern with the m
  // flag can ask for the beginning of one text. The events are used up by it.
  const readTexts = (): string =>
    game
      .takeEvents()
      .flatMap((event) => [
        ...('text' in event ? [event.text] : []),
        ...(event.type === 'info_menu' ? event.lines : []),
      ])
      .join('\n');

  // Some commands ask several things in a row, so one Escape may not be enough.
  const leaveCommand = async (): Promise<void> => {
    while (game.waitsFor !== 'command') await game.send('Escape');
  };

  it.each(ALT_KEYS[runtimeVersion])('lets its own table tell what Alt+%s means', async (key, text) => {
    await game.send(`__META__:${key}`);
    expect(readTexts()).toMatch(text);
    await leaveCommand();
  });

  // In slashem both ways of naming are reached through the command name.
  const naming = runtimeVersion === 'slashem' ? 'name' : 'call';

  it.each([
    ['name', ['#', ...'name', 'Enter'], /What do you want to name (this|the) /],
    ['call', ['#', ...naming, 'Enter'], /^Call /m],
    ['engrave', ['E'], /You (write|engrave) in the .* with /],
  ])('uses a chosen ring to %s', async (action, inputs, text) => {
    await game.send('i');
    // The word bounds keep out things that merely have these letters in their names, such as a
    // string.
    const ring = game.session.menus.latestInventoryItems.find((item) => /\bring\b/.test(item.text));
    game.takeEvents();
    // The choice goes in ahead of the command, which then takes the ring without asking for a
    // thing.
    game.session.sendInput(`__INVCTX_SELECT__:${ring?.accelerator}:${action}`);
    await game.sendSequence(...inputs);
    expect(readTexts()).toMatch(text);
    await leaveCommand();
  });

  // The question which hand gets the ring knows only r and l. That Escape has really left it is
  // seen by the check before the next test.
  it('leaves a question that has neither q nor n among its answers', async () => {
    await game.send('P', 'd');
    expect(game.takeEventsOf('question').at(-1)).toMatchObject({ asks: 'choice', keys: ['r', 'l'] });
    await game.send('Escape');
  });

  it('asks again after the letter of a thing that nobody has', async () => {
    await game.send('d', 'Z', '$');
    expect(game.takeEventsOf('question')[0].asks).toBe('item');
    // The game may have given up on its own after the wrong letters, so Escape is sent only if it
    // still waits for a key.
    if (game.waitsFor === 'key') await game.send('Escape');
  });

  it('gets nothing from a wish that the player calls off', async () => {
    const before = await listInventory();
    await game.send('__CTRL__:w', 'Escape');
    expect(await listInventory()).toEqual(before);
  });

  it('shows a part of the inventory without taking it for the whole', async () => {
    const before = await listInventory();
    await game.send('*');
    const [page] = game.takeEventsOf('info_menu');
    expect(page.lines).toHaveLength(4);
    // The page of four lines must not replace the list that was read just before it.
    expect(game.session.menus.latestInventoryItems.map(({ text }) => text)).toEqual(before);
  });

  it('lets any number of lines be chosen where the game does', async () => {
    // The first Enter ends the choice of types, and the question about single things follows; both
    // must allow several lines.
    await game.send('D', 'b', 'c', 'Enter');
    const [types, things] = game.takeEventsOf('question');
    expect([types.asks, things.asks]).toEqual(['lines', 'lines']);
    await game.send('a', 'Enter');
    const messages = game.takeEventsOf('raw_print').map(({ text }) => text);
    expect(messages.join()).toMatch(/You drop .*quarterstaff/);
  });

  it('acts on a chosen thing, not on what lies underfoot', async () => {
    await game.send(
      '__CTRL__:w',
      '__TEXT_INPUT__:fountain',
      '__CTRL__:w',
      '__TEXT_INPUT__:3 uncursed potions of water',
    );
    await game.send('i');
    const water = game.session.menus.latestInventoryItems.find(({ text }) => /^3 .*potions/.test(text));
    game.takeEvents();
    await game.send(`__INVCTX_SELECT__:${water?.accelerator}:quaff`, 'q');
    // Over a fountain the game would ask whether to drink from it. No question at all means that
    // the chosen potion was taken directly.
    expect(game.takeEventsOf('question')).toEqual([]);
    // One of three potions is drunk. The pattern can't run past a comma, so the 2 and the word
    // potions belong to the same thing.
    expect((await listInventory()).join()).toMatch(/\b2 [^,]*potions/);
  });

  it('does a command again with the same things, and asks for those that it never got', async () => {
    // The command is left before it gets a weapon, so there is no answer that a repetition could
    // use.
    await game.send('w', 'Escape');
    game.takeEvents();
    await game.send('__CTRL__:a');
    expect(game.takeEventsOf('question')).toMatchObject([{ asks: 'item' }]);
    await game.send('-', '__CTRL__:w', '__TEXT_INPUT__:9 +0 arrows');
    await listInventory();
    const arrows = game.session.menus.latestInventoryItems.find(({ text }) => /^9 .*arrows/.test(text));
    await game.send('d');
    await game.sendSequence('2', arrows?.accelerator ?? '');
    game.takeEvents();
    await game.send('__CTRL__:a');
    expect(game.takeEventsOf('question')).toEqual([]);
    // Of nine arrows the command drops two and its repetition two more, which leaves five.
    expect((await listInventory()).join()).toMatch(/\b5 [^,]*arrows/);
    await game.send('d');
    await game.sendSequence('1', arrows?.accelerator ?? '');
    game.takeEvents();
    await game.send('1', '__CTRL__:a');
    expect(game.takeEventsOf('question'), 'a count comes before it').toEqual([]);
    // Dropping one arrow leaves four, and the repetition with a count before it leaves three.
    expect((await listInventory()).join()).toMatch(/\b3 [^,]*arrows/);
  });

  it('ends at once when the player leaves while it still asks about a dead hero', async () => {
    await game.runCommand('quit');
    await game.send('y', 'y');
    // The second y opens the first report on the hero, so the game isn't over yet. The last
    // answers must then end it exactly once.
    expect(game.takeEventsOf('game_over_complete')).toEqual([]);
    await game.sendSequence(...LAST_ANSWERS);
    expect(game.takeEventsOf('game_over_complete')).toHaveLength(1);
  });
});

it.runIf(hasRealGame('3.6.7'))(
  'the real 3.6.7 asks about bones apart from its reports on a dead hero',
  async () => {
    const hero = { name: 'wizard', role: 'Wizard', race: 'human', gender: 'female', align: 'neutral' };
    const initOptions = ['playmode:debug', '!legacy'];
    const options = {
      runtimeVersion: '3.6.7' as const,
      characterCreation: { mode: 'create' as const, ...hero },
      initOptions,
    };
    const game = await PlayedGame.start(options, RealGameSession);
    // Nobody comes back from level 0.
    await game.send('__CTRL__:v', '__TEXT_INPUT__:0', 'y', 'y');
    // Each key question is declined, whatever it is, until the game asks no more.
    while (game.waitsFor === 'key') await game.send('n');
    const reports = game.takeEventsOf('question').filter(({ isReport }) => isReport);
    // Several reports must have come, or the check that none of them speaks of bones would prove
    // nothing.
    expect(reports.length).toBeGreaterThan(2);
    expect(reports.map(({ text }) => text).join()).not.toContain('bones');
  },
);
