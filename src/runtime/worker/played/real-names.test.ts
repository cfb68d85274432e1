import { beforeAll, expect, it, vi } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { getRootDirectoryPath } from '../../../config/save-names';
import type { RuntimeCharacterCreation } from '../../protocol';
import { LastingDatabases } from '../files/database-fixture';
import { readStoredTexts } from '../files/game-files-fixture';
import { readGlobalValue } from '../game/game-globals';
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

it.skipIf(!GAMES.every(hasRealGame)).each(GAMES)(
  'in the real %s, a hero who is loaded five times has one name and one line in the scores',
  async (runtimeVersion) => {
    for (const name of ['Ann Lee', 'Jörg d.Ä.', '勇者 太郎', 'Bartholomew the Magnificent']) {
      new LastingDatabases();
      const play = async (characterCreation: RuntimeCharacterCreation) => {
        const options = { runtimeVersion, characterCreation, playsWithoutStorage: undefined };
        const game = await PlayedGame.start({ ...options, initOptions: ['!legacy'] }, RealGameSession);
        expect(readGlobalValue('plname')).toBe(name);
        const [title] = game
          .takeEventsOf('status_update')
          .filter(({ fieldName }) => fieldName === 'BL_TITLE');
        expect(String(title.value).trim()).toBe(`${name} the Digger`);
        return game;
      };
      let game = await play({ mode: 'create', name, role: 'Archeologist', race: 'human', gender: 'male' });
      for (const resumeCategory of ['manual', 'autosave', 'autosave', 'manual', 'autosave'] as const) {
        // Without a save the page dies, and leaves a checkpoint.
        if (resumeCategory === 'manual') await game.send('S', 'y');
        await game.session.writing.write();
        expect(game.session.gameOver.isHeroSaved()).toBe(resumeCategory === 'manual');
        game = await play({ mode: 'resume', resumeCategory, name });
      }
      await game.runCommand('quit');
      await game.send('y', 'q');
      const { tombstoneLines } = await vi.waitFor(() => {
        const [end] = game.takeEventsOf('game_over_complete');
        return end ?? Promise.reject(new Error('The game goes on.'));
      });
      // The stone has no room for more.
      expect(tombstoneLines.join()).toContain(name.slice(0, 18));
      const { '/logfile': lines } = await readStoredTexts(getRootDirectoryPath(runtimeVersion));
      expect(lines.trim().split('\n')).toHaveLength(1);
    }
  },
);
