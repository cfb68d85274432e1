import { expect, it } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { RUNTIME_INPUT_TOKENS } from '../../protocol';
import { LastingDatabases } from '../files/database-fixture';
import { holdClock } from '../fixed-clock-fixture';
import { PlayedGame, RealGameSession } from './played-game-fixture';

const GAMES = ['3.6.7', 'slashem'] as const;
const HERO = { name: 'wizard', role: 'Valkyrie', race: 'human', gender: 'female', align: 'neutral' };

// The clock begins the chance of the games.
holdClock();

it.skipIf(!GAMES.every(hasRealGame)).each(GAMES)(
  'the hero of the real %s, who only waits, strikes no eel that suffers on dry land',
  async (runtimeVersion) => {
    new LastingDatabases();
    const characterCreation = { mode: 'create' as const, ...HERO };
    const initOptions = ['!legacy', '!number_pad', 'playmode:debug', 'pettype:none'];
    const game = await PlayedGame.start({ runtimeVersion, characterCreation, initOptions }, RealGameSession);
    await game.send('__CTRL__:g', `${RUNTIME_INPUT_TOKENS.textInputPrefix}giant eel`);
    game.takeEvents();
    await game.send(...'s'.repeat(15));
    const attacks = game.takeEventsOf('monster_attack');
    expect(attacks.filter(({ attackerId }) => attackerId === null)).toEqual([]);
  },
);
