import { beforeAll, expect, it, vi } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { LastingDatabases } from '../files/database-fixture';
import { PlayedGame, RealGameSession } from './played-game-fixture';

const GAMES = ['3.6.7', 'slashem'] as const;

beforeAll(() => {
  new LastingDatabases();
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

it.skipIf(!GAMES.every(hasRealGame)).each(GAMES)(
  'in the real %s, a hyphen belongs to the name of a hero, who is nobody else',
  async (runtimeVersion) => {
    const hero = { role: 'Archeologist', race: 'human', gender: 'male', align: 'lawful' };
    for (const name of ['Jean-Val', '-x']) {
      const characterCreation = { mode: 'create' as const, name, ...hero };
      const game = await PlayedGame.start({ runtimeVersion, characterCreation }, RealGameSession);
      const [title] = game.takeEventsOf('status_update').filter(({ fieldName }) => fieldName === 'BL_TITLE');
      expect(String(title.value)).toMatch(new RegExp(`^${name} the Digger`, 'i'));
      const files = game.session.host.nethackModule?.FS?.readdir('/save') ?? [];
      expect(files.join()).toContain(`0${name}.0`);
    }
  },
);
