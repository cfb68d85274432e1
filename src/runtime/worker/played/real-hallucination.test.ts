/*
 * Plays the real slashem, where its files are present, to see that a hallucinating hero can still
 * be saved and loaded. The hero wishes for tools and cursed potions, drinks, and then looks at his
 * pack again and again before the save. The second game starts from the databases that were made
 * once before the test.
 */
import { beforeAll, expect, it } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { RUNTIME_INPUT_TOKENS, type RuntimeCharacterCreation } from '../../protocol';
import { LastingDatabases } from '../files/database-fixture';
import { holdClock } from '../fixed-clock-fixture';
import { PlayedGame, RealGameSession } from './played-game-fixture';

const HERO = { name: 'wizard', role: 'Archeologist', race: 'human', gender: 'female', align: 'lawful' };
const INIT_OPTIONS = ['!legacy', '!autopickup', '!number_pad', 'pettype:none'];
/** So many that some of the boxes that the hero sees in place of his tools have eggs or corpses in them. */
const TOOLS = 15;
const LOOKS = 1000;

// The clock begins the chance of the game.
holdClock();
beforeAll(() => {
  new LastingDatabases();
});

function start(characterCreation: RuntimeCharacterCreation) {
  const options = { runtimeVersion: 'slashem' as const, characterCreation, playsWithoutStorage: undefined };
  return PlayedGame.start({ ...options, initOptions: INIT_OPTIONS }, RealGameSession);
}

/** Gives the letter of the thing. */
async function wish(game: PlayedGame, thing: string): Promise<string> {
  await game.send('__CTRL__:w', `${RUNTIME_INPUT_TOKENS.textInputPrefix}${thing}`);
  // The letter comes from the last recent text that looks like a pack line, so "k - a bugle" gives
  // "k". Without such a line it is an empty string.
  const texts = game.session.callbacks.recentUICallbackHistory.map(({ text }) => text);
  return texts.flatMap((text) => /^(\w) - /.exec(text)?.[1] ?? []).at(-1) ?? '';
}

it.skipIf(!hasRealGame('slashem'))(
  'the real slashem can be saved and loaded after its hero has seen his pack in many hallucinations',
  async () => {
    const game = await start({ mode: 'create', ...HERO });
    for (let tool = 0; tool < TOOLS; tool++) await wish(game, 'bugle');
    const potions = await wish(game, '9 cursed potions of hallucination');
    await game.send('q', potions);
    await game.send('__CTRL__:v', `${RUNTIME_INPUT_TOKENS.textInputPrefix}20`);
    // The d asks what to drop and so names the things in the pack; Escape calls it off, and the
    // pack stays as it is for the next look.
    for (let look = 0; look < LOOKS; look++) await game.send('d', 'Escape');
    await game.send('S', 'y');
    const loaded = await start({ mode: 'resume', resumeCategory: 'manual', name: HERO.name });
    // Only a game that has come through its loading waits for a command.
    expect(loaded.waitsFor).toBe('command');
  },
);
