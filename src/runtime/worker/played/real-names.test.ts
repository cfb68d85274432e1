/*
 * Plays real games with names that are easily cut or mistaken: with hyphens, blanks, several
 * scripts or great length. The names go in through the character creation, the start options and
 * typed answers, and are read back from the status, the saved files, the tombstone, the scores and
 * the pack. Several tests load the hero again, which works because one set of databases serves all
 * games of such a test.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { getRootDirectoryPath } from '../../../config/save-names';
import { RUNTIME_INPUT_TOKENS, type RuntimeCharacterCreation } from '../../protocol';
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
      // The first title is read, since the status may be told more than once during the start.
      const [title] = game.takeEventsOf('status_update').filter(({ fieldName }) => fieldName === 'BL_TITLE');
      // Case is ignored, for the game may write the first letter of a name large.
      expect(String(title.value)).toMatch(new RegExp(`^${name} the Digger`, 'i'));
      const files = game.session.host.nethackModule?.FS?.readdir('/save') ?? [];
      // The whole name must stand in the file name, as in 0Jean-Val.0. A name cut at its hyphen
      // would give another file, and perhaps that of another hero.
      expect(files.join()).toContain(`0${name}.0`);
    }
  },
);

it.skipIf(!GAMES.every(hasRealGame)).each(GAMES)(
  'in the real %s, a hero who is loaded five times has one name and one line in the scores',
  async (runtimeVersion) => {
    for (const name of ['Ann Lee', 'Jörg d.Ä.', '勇者 太郎', 'Bartholomew the Magnificent']) {
      // Each name begins with empty databases, so the count of score lines at the end belongs to
      // this hero alone.
      new LastingDatabases();
      const play = async (characterCreation: RuntimeCharacterCreation) => {
        const options = { runtimeVersion, characterCreation, playsWithoutStorage: undefined };
        const game = await PlayedGame.start({ ...options, initOptions: ['!legacy'] }, RealGameSession);
        // Checked after each start, new or loaded, so a name that changes on the way is found at
        // the load that changed it.
        expect(readGlobalValue('plname')).toBe(name);
        const [title] = game
          .takeEventsOf('status_update')
          .filter(({ fieldName }) => fieldName === 'BL_TITLE');
        expect(String(title.value).trim()).toBe(`${name} the Digger`);
        return game;
      };
      let game = await play({ mode: 'create', name, role: 'Archeologist', race: 'human', gender: 'male' });
      // Both kinds of load follow each other in either order, and an autosave also follows an
      // autosave.
      for (const resumeCategory of ['manual', 'autosave', 'autosave', 'manual', 'autosave'] as const) {
        // Without a save the page dies, and leaves a checkpoint.
        if (resumeCategory === 'manual') await game.send('S', 'y');
        await game.session.writing.write();
        // Only S counts as a save by the hero; a page that dies leaves him unsaved, though he can
        // still be resumed.
        expect(game.session.gameOver.isHeroSaved()).toBe(resumeCategory === 'manual');
        game = await play({ mode: 'resume', resumeCategory, name });
      }
      await game.runCommand('quit');
      await game.send('y', 'q');
      // The end may come later than the last key, so the events are asked for again until it is
      // there; the rejection makes waitFor try once more. Of the longest name the stone then has
      // to show "Bartholomew the Ma", its first 18 characters.
      const { tombstoneLines } = await vi.waitFor(() => {
        const [end] = game.takeEventsOf('game_over_complete');
        return end ?? Promise.reject(new Error('The game goes on.'));
      });
      // The stone has no room for more.
      expect(tombstoneLines.join()).toContain(name.slice(0, 18));
      const { '/logfile': lines } = await readStoredTexts(getRootDirectoryPath(runtimeVersion));
      // Five loads must not add lines of their own. The trim removes the line break at the end,
      // which would count as a second line.
      expect(lines.trim().split('\n')).toHaveLength(1);
    }
  },
);

it.skipIf(!GAMES.every(hasRealGame)).each(GAMES)(
  'in the real %s, pets and fruits have whole names in every script, also after a load',
  async (runtimeVersion) => {
    new LastingDatabases();
    const type = (line: string) => `${RUNTIME_INPUT_TOKENS.textInputPrefix}${line}`;
    const hero = { name: 'wizard', role: 'Wizard', race: 'human', gender: 'female', align: 'neutral' };
    const initOptions = ['!legacy', 'playmode:debug', 'pettype:cat', 'catname:Шарик', 'fruit:Größe'];
    const start = (characterCreation: RuntimeCharacterCreation) => {
      const options = { runtimeVersion, characterCreation, playsWithoutStorage: undefined };
      return PlayedGame.start({ ...options, initOptions }, RealGameSession);
    };
    const wishForFruit = (game: PlayedGame) => game.send('__CTRL__:w', type('a fruit'));
    const game = await start({ mode: 'create', ...hero });
    // This fruit is made before the name changes, so it has to keep the name Größe in the pack.
    await wishForFruit(game);
    await game.send('O');
    const [{ lines }] = game.takeEventsOf('question');
    const line = lines.find(({ text }) => text.trim().startsWith('fruit'));
    // The game has room for ten of them, and a third of the next.
    const chosen = `${RUNTIME_INPUT_TOKENS.menuSelectionInputPrefix}${line?.menuIndex}`;
    // Sixteen characters of three bytes each are typed. Ten of them, 30 bytes, have to come back
    // as "ポチ" five times, without a broken piece of the eleventh.
    await game.send(chosen, 'Enter', type('ポチ'.repeat(8)));
    await wishForFruit(game);
    await game.send('S', 'y');

    const loaded = await start({ mode: 'resume', resumeCategory: 'manual', name: hero.name });
    const { x, y } = loaded.session.callbacks.playerPosition;
    // Looks at the hero's place and the eight around it, wherever the cat may be. Side 5 gives
    // column 2 and row 1, which is x + 1, y.
    for (let side = 0; side < 9; side++) {
      await loaded.send(';');
      await loaded.click(x - 1 + (side % 3), y - 1 + Math.floor(side / 3));
    }
    const seen = loaded.takeEvents().map((event) => ('text' in event ? event.text : ''));
    expect(seen.join()).toContain('tame kitten called Шарик');
    await loaded.send('i');
    const pack = loaded
      .takeEventsOf('inventory_update')
      .at(-1)
      ?.items.map(({ text }) => text);
    // Both fruits must be there after the load, each with its own name.
    expect(pack).toEqual(expect.arrayContaining(['a Größe', `a ${'ポチ'.repeat(5)}`]));
  },
);

it.skipIf(!hasRealGame('slashem'))(
  'the real slashem has room for every name of a kind of things',
  async () => {
    new LastingDatabases();
    const type = (line: string) => `${RUNTIME_INPUT_TOKENS.textInputPrefix}${line}`;
    const hero = { name: 'wizard', role: 'Archeologist', race: 'human', gender: 'female', align: 'lawful' };
    const characterCreation = { mode: 'create' as const, ...hero };
    const options = { runtimeVersion: 'slashem' as const, characterCreation, initOptions: ['!legacy'] };
    const game = await PlayedGame.start(options, RealGameSession);
    await game.send('__CTRL__:w', type('9 potions of sleeping'));
    // Finds the potions by their count of nine, since their description changes when they are
    // named. It serves to learn their letter and later to read the new name.
    const readPotions = async () => {
      await game.send('i');
      const items = game.takeEventsOf('inventory_update').at(-1)?.items;
      return items?.find(({ text }) => /^9 /.test(text));
    };
    const letter = (await readPotions())?.accelerator ?? '';
    await game.runCommand('name');
    // The n declines to name the single object, so the name goes to the kind. Eighty characters
    // are typed and twenty whole ones, 60 bytes in UTF-8, are kept.
    await game.send('n', letter, type('薬'.repeat(80)));
    expect((await readPotions())?.text).toBe(`9 potions called ${'薬'.repeat(20)}`);
  },
);
