/*
 * Runs the saves trial on the small dungeon of every version, and on the real game where its files
 * are there.
 */
import { expect, it } from 'vitest';
import { hasRealGame } from '../games/game-files';
import { RUNTIME_VERSIONS } from '../src/config/runtime-version';
import { runSavesTrial } from './saves-trial';
import { chooseRealGame, chooseSmallDungeon } from './saves-trial/trial-heroes';

const LIVES = 8;
const GAMES = [
  ...RUNTIME_VERSIONS.map((version) => [version, 'small dungeon', chooseSmallDungeon(version)] as const),
  ...RUNTIME_VERSIONS.filter(hasRealGame).map(
    (version) => [version, 'real game', chooseRealGame(version)] as const,
  ),
];

it.each(GAMES)(
  `every hero of %s (%s) is where the player was told, after ${LIVES} random ends`,
  async (_version, _kind, game) => {
    // A lost hero rejects the call, so the count only confirms that all lives were played.
    expect(await runSavesTrial(game, LIVES)).toMatchObject({ lives: LIVES });
  },
  60_000,
);
