/*
 * Checks in the real games what the page is told about things, spells and the status of the hero.
 * The helpers start a game, wish for a thing by debug command and gather the status fields; each
 * test then plays a few commands and compares the events they brought. The clock is held, since
 * chance begins with it, and one test moves it on purpose to get another course of play. Reading
 * events takes them away, so each check sees what is new since the one before.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { RUNTIME_INPUT_TOKENS, type RuntimeCharacterCreation } from '../../protocol';
import { LastingDatabases } from '../files/database-fixture';
import { holdClock, NOW } from '../fixed-clock-fixture';
import { PlayedGame, RealGameSession } from './played-game-fixture';

const GAMES = ['3.6.7', 'slashem'] as const;
const HERO = { name: 'wizard', role: 'Wizard', race: 'human', gender: 'female', align: 'neutral' };
const INIT_OPTIONS = ['!legacy', '!autopickup', '!number_pad', 'playmode:debug', 'pettype:none', 'showexp'];

// The clock begins the chance of the games.
holdClock();
// Once for all tests, so that a game saved by one session can be resumed by the next.
beforeAll(() => {
  new LastingDatabases();
});

function start(
  runtimeVersion: (typeof GAMES)[number],
  characterCreation: RuntimeCharacterCreation,
  initOptions = INIT_OPTIONS,
) {
  const options = { runtimeVersion, characterCreation, playsWithoutStorage: undefined };
  return PlayedGame.start({ ...options, initOptions }, RealGameSession);
}

const type = (line: string) => `${RUNTIME_INPUT_TOKENS.textInputPrefix}${line}`;

/** Gives the letter of the thing. */
async function wish(game: PlayedGame, thing: string): Promise<string> {
  game.takeEvents();
  await game.send('__CTRL__:w', type(thing));
  // Reads the history of the session and not the events, because callers still want to take those,
  // such as thing_taken. From "k - 5 arrows" it gets k, and the last such line wins.
  const [line] = game.session.callbacks.recentUICallbackHistory
    .map(({ text }) => /^(\w) - /.exec(text)?.[1] ?? '')
    .filter(Boolean)
    .slice(-1);
  return line;
}

function readStatus(game: PlayedGame): Record<string, unknown> {
  const updates = game.takeEventsOf('status_update');
  // A field that came more than once keeps its latest value; one that did not change since the
  // last reading is absent.
  return Object.fromEntries(updates.map(({ fieldName, value }) => [fieldName, value]));
}

it.skipIf(!GAMES.every(hasRealGame)).each(GAMES)(
  'the real %s tells which things are new to the hero',
  async (runtimeVersion) => {
    const game = await start(runtimeVersion, { mode: 'create', ...HERO });
    const arrows = await wish(game, '5 uncursed +0 arrows');
    const isNew = () => game.takeEventsOf('thing_taken').map((event) => event.isNew);
    expect(isNew()).toEqual([true]);
    // Readying the arrows takes nothing up, so no event may come. Dropped and picked up again,
    // they are known already.
    await game.send('Q', arrows);
    expect(isNew()).toEqual([]);
    await game.send('d', arrows, ',');
    expect(isNew()).toEqual([false]);
  },
);

it.skipIf(!GAMES.every(hasRealGame)).each(GAMES)(
  'the real %s tells the spells that the hero knows, and each that he learns',
  async (runtimeVersion) => {
    let learned: string[] = [];
    // Somebody may disturb him.
    for (let attempt = 0; learned.length === 0; attempt++) {
      // Each attempt starts a second later, which gives the game another chance; with the same
      // clock it would fail in the same way again.
      vi.setSystemTime(NOW + attempt * 1000);
      const game = await start(runtimeVersion, { mode: 'create', ...HERO });
      const spells = () =>
        game.takeEventsOf('spell_known').map((spell) => `${spell.name} ${spell.isLearned}`);
      // Each wizard knows others.
      expect(spells().join()).toMatch(/^(?:[a-z ]+ false,?)+$/);
      await game.send('r', await wish(game, 'blessed spellbook of jumping'));
      learned = spells();
    }
    expect(learned).toEqual(['jumping true']);
  },
);

it.skipIf(!GAMES.every(hasRealGame)).each(GAMES)(
  'a hero of the real %s who is loaded in another shape has his own level and experience',
  async (runtimeVersion) => {
    const game = await start(runtimeVersion, { mode: 'create', ...HERO });
    const status = readStatus(game);
    const ring = await wish(game, 'blessed ring of polymorph control');
    // Worn before the first potion, so that the game asks for the shape.
    await game.send('P', ring, 'r');
    const potions = await wish(game, '9 potions of polymorph');
    // Sometimes he only becomes another man.
    while (!status.BL_HD) {
      await game.send('q', potions, type('owlbear'));
      // Newer fields replace older ones and the rest stay, so the level and experience told
      // earlier are still there for the comparison.
      Object.assign(status, readStatus(game));
    }
    // Saves the game, which the next start resumes under the same name.
    await game.send('S', 'y');
    const loaded = await start(runtimeVersion, { mode: 'resume', resumeCategory: 'manual', name: HERO.name });
    const { BL_XP, BL_EXP, BL_HD } = status;
    expect(readStatus(loaded)).toMatchObject({ BL_XP, BL_EXP, BL_HD });
  },
);

it.skipIf(!GAMES.every(hasRealGame)).each(GAMES)(
  'the real %s tells the turn and the experience also while its options hide them',
  async (runtimeVersion) => {
    const game = await start(runtimeVersion, { mode: 'create', ...HERO }, [
      ...INIT_OPTIONS,
      '!time',
      '!showexp',
    ]);
    // Raising the level brings experience with it, so that there is a number to tell. The two
    // searches lead from turn 1 to turn 3.
    await game.runCommand('levelchange');
    await game.send(type('3'), 's', 's');
    expect(readStatus(game)).toMatchObject({ BL_TIME: '3', BL_EXP: expect.stringMatching(/^[1-9]/) });
  },
);
