/*
 * Plays the small dungeon of every version and checks what the page is told about the map. Each
 * test starts its own game, brings the hero to a spot with room, empties the list of events, and
 * then looks at the events that its next inputs cause. Things are put on the map by the game's
 * `wizshow` command, which asks for a word.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { RUNTIME_VERSIONS } from '../../../config/runtime-version';
import { LastingDatabases } from '../files/database-fixture';
import { PlayedGame } from './played-game-fixture';

beforeEach(() => {
  new LastingDatabases();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

describe.each(RUNTIME_VERSIONS)('on the map of %s', (runtimeVersion) => {
  async function start(): Promise<PlayedGame> {
    // The dungeon of this name is always the same; the hero has room to his right after three steps.
    const hero = { name: 'wizard', role: 'Wizard', race: 'human', gender: 'female', align: 'neutral' };
    const game = await PlayedGame.start({
      runtimeVersion,
      characterCreation: { mode: 'create', ...hero },
      initOptions: ['playmode:debug', '!legacy', '!autopickup', 'number_pad:0', 'pettype:none'],
    });
    await game.send('h', 'h', 'h');
    return game;
  }

  async function show(game: PlayedGame, word: string): Promise<void> {
    await game.runCommand('wizshow');
    await game.send(`__TEXT_INPUT__:${word}`);
    // Drops what the command itself caused, so a test sees only the events of its own inputs.
    game.takeEvents();
  }

  it('a boulder that the hero pushes is told with both its cells', async () => {
    const game = await start();
    // Read before the push: the hero steps from x to x + 1, and the boulder goes from x + 1 to x +
    // 2.
    const { x, y } = game.session.callbacks.playerPosition;
    await show(game, 'boulder');
    await game.send('l');
    const events = game.takeEvents();
    expect(events.find(({ type }) => type === 'confirmed_boulder_push')).toMatchObject({
      fromX: x + 1,
      fromY: y,
      toX: x + 2,
      toY: y,
    });
    // Only the last such event tells what holds in the end: the hero stands where the boulder was,
    // and nothing lies there.
    expect(events.findLast(({ type }) => type.startsWith('under_player_item'))).toEqual({
      type: 'under_player_item_glyph_cleared',
      x: x + 1,
      y,
    });
  });

  it('a picture that is drawn anew begins with the name of its level, and its rooms', async () => {
    const game = await start();
    game.takeEvents();
    await game.send('__CTRL__:r');
    const pictures = game.takeEventsOf('clear_scene');
    // Matching against a list of one also demands that the picture was cleared exactly once.
    expect(pictures).toMatchObject([{ levelIdentity: { dnum: 0, dlevel: 1 } }]);
    expect(pictures[0].rooms.length).toBeGreaterThan(2);
  });

  it('the page hears what lies under the hero as soon as that is something else', async () => {
    const game = await start();
    await show(game, 'pile');
    const underHero = async (...inputs: string[]) => {
      await game.send(...inputs);
      return game.takeEvents().findLast(({ type }) => type.startsWith('under_player_item'));
    };
    // Taking a thing from further down leaves the top of the pile as it was, so the page must hear
    // nothing.
    expect(await underHero(',', 'b', 'Enter'), 'not on top').toBeUndefined();
    expect(await underHero(',', '$', 'Enter')).toMatchObject({ type: 'under_player_item_glyph', char: ')' });
    // In one of the dungeons a ring has lain there before.
    const rest = runtimeVersion === '3.6.7' ? { char: '=' } : { type: 'under_player_item_glyph_cleared' };
    expect(await underHero(',', 'a', 'Enter')).toMatchObject(rest);
  });

  it('a refresh asked for while the game waits comes from memory, then from the game', async () => {
    const game = await start();
    const { x, y } = game.session.callbacks.playerPosition;
    game.takeEvents();
    game.session.requestAreaUpdate(x, y, 1);
    // Taken without letting the game run, so these events can only come from what the session
    // remembers.
    const remembered = game.takeEvents();
    await game.send('s');
    // The next input gives the game its turn to answer the same request; cursor events are left
    // out, as they would upset the comparison.
    const asked = game.takeEvents().filter((event) => event.type !== 'map_cursor');
    // A radius of 1 makes 3 × 3 = 9 cells. With one event more, that is the ten with which the
    // game's own answer has to begin, in the same order.
    expect(remembered.filter((event) => event.type === 'map_glyph')).toHaveLength(9);
    expect(asked.slice(0, 10)).toEqual(remembered);
  });
});
