/*
 * Checks in the real games that the digits typed with a command arrive as a count, for things
 * dropped or thrown, for turns and for stacks. Each situation starts one game with its own
 * options, changes one of them through the options menu of the game where asked, and wishes for
 * darts and gold. Its tests then share this game and its pack and run in order: the first gets rid
 * of all the darts, so later ones wish for their own.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import type { RuntimeVersion } from '../../../config/runtime-version';
import { LastingDatabases } from '../files/database-fixture';
import { PlayedGame, RealGameSession } from './played-game-fixture';

// How many of a thing are meant: the games themselves get the keys of the page, whatever their options are.

/** The game, how digits are used, and an option that is then changed in the game, with its new value if it has any. */
const SITUATIONS: [RuntimeVersion, numberPad: string, option?: string, value?: string][] = [
  ['3.6.7', 'number_pad:0'],
  ['3.6.7', 'number_pad:0', 'altmeta'],
  ['3.6.7', 'number_pad:1', 'force_invmenu'],
  ['3.6.7', 'number_pad:1', 'menustyle', 'traditional'],
  ['slashem', 'number_pad:0'],
  ['slashem', 'number_pad:1', 'menustyle', 'traditional'],
];

/**
 * One absent game skips all situations, not just its own.
 */
const isPlayable = SITUATIONS.every(([runtimeVersion]) => hasRealGame(runtimeVersion));

describe.skipIf(!isPlayable).each(SITUATIONS)(
  'counts in the real %s with %s %s',
  (runtimeVersion, numberPad, option, value) => {
    let game: PlayedGame;

    beforeAll(async () => {
      new LastingDatabases();
      vi.spyOn(console, 'log').mockImplementation(() => {});
      const hero = {
        name: 'wizard',
        role: 'Caveman',
        race: 'human',
        gender: 'female',
        align: 'neutral',
      };
      const initOptions = ['playmode:debug', '!legacy', '!autopickup', 'pettype:none', numberPad];
      const start = { runtimeVersion, characterCreation: { mode: 'create' as const, ...hero }, initOptions };
      game = await PlayedGame.start(start, RealGameSession);
      // An option without a value is switched by choosing its line. With one, as for menustyle,
      // Enter leads on to a second menu, from which the value is chosen below.
      if (option) {
        await game.send('O');
        await chooseLine(option);
        await game.send('Enter');
      }
      if (value) await chooseLine(value);
      for (const wish of ['20 uncursed darts', '500 gold pieces']) {
        await game.send('__CTRL__:w', `__TEXT_INPUT__:${wish}`);
      }
    });

    beforeEach(() => {
      expect(game.waitsFor).toBe('command');
      game.takeEvents();
    });

    /** Of the menu that has just been shown. */
    async function chooseLine(text: string): Promise<void> {
      // The menu must not have been taken from the events before. Texts may be indented, hence the
      // trimming.
      const lines = game.takeEventsOf('question').at(-1)?.lines ?? [];
      const line = lines.find((each) => each.text.trim().startsWith(text));
      await game.send(`__MENU_SELECT__:${line?.menuIndex}`);
    }

    /** The darts of the pack: their letter, and how many there are. */
    async function findDarts(): Promise<{ letter: string; count: number }> {
      await game.send('i');
      const items = game.takeEventsOf('inventory_update').flatMap((event) => event.items);
      const darts = items.find(({ text }) => /\bdarts?\b/.test(text));
      // Reads the number at the start of the text, so "20 uncursed darts" gives 20. Without darts
      // the count is 0 and the letter empty.
      return { letter: darts?.accelerator ?? '', count: Number.parseInt(darts?.text ?? '0', 10) };
    }

    // Looks at the latest values in the session, so it takes no events away from a test. A field
    // that never came gives NaN.
    const readStatus = (fieldName: string) =>
      Number(
        [...game.session.status.latestStatusUpdates.values()].find((field) => field.fieldName === fieldName)
          ?.value,
      );

    it('drops so many, none, or all where there are fewer', async () => {
      const { letter, count } = await findDarts();
      expect(count).toBe(20);
      await game.send('d');
      // The question itself has to tell the page that digits are welcome.
      expect(game.takeEventsOf('question')).toMatchObject([{ asks: 'item', takesCount: true }]);
      // Of 20 darts 12 go, which leaves 8. A count of 0 then drops none, and 99 is more than there
      // are, so all 8 go.
      await game.sendSequence('1', '2', letter);
      expect((await findDarts()).count).toBe(8);
      await game.send('d');
      await game.sendSequence('0', letter);
      expect((await findDarts()).count).toBe(8);
      await game.send('d');
      await game.sendSequence('9', '9', letter);
      expect((await findDarts()).count).toBe(0);
    });

    it('leaves the rest of the gold in the purse', async () => {
      const before = readStatus('BL_GOLD');
      await game.send('t');
      await game.sendSequence('1', '0', '0', '$');
      // Asking for a direction means that the count and the purse were both accepted.
      expect(game.takeEventsOf('question').at(-1)?.asks).toBe('direction');
      await game.send('>');
      expect(readStatus('BL_GOLD')).toBe(before - 100);
    });

    it('forgets a count that the player calls off', async () => {
      const before = readStatus('BL_TIME');
      // With the number pad on, digits are moves, so n has to open the count. The string is spread
      // into single keys.
      await game.send(...(numberPad === 'number_pad:1' ? 'n20' : '20'));
      expect(game.waitsFor).toBe('count');
      await game.send('Escape');
      expect(game.waitsFor).toBe('command');
      await game.send('s');
      // Had the 20 survived, searching would take that many turns and not one.
      expect(readStatus('BL_TIME')).toBe(before + 1);
    });

    it.runIf(value === 'traditional')('asks of each stack how many are meant', async () => {
      // The closing bracket stands for weapons, so the game goes through the stacks of that class.
      await game.send('__CTRL__:w', '__TEXT_INPUT__:20 uncursed darts', 'D', '__TEXT_INPUT__:)');
      while (game.waitsFor === 'key') {
        const asked = game.takeEventsOf('question').at(-1);
        expect(asked?.asks).toBe('choice');
        // Five of the 20 darts go and 15 stay; other weapons are declined. The loop ends when no
        // more keys are asked for.
        if (/\bdarts\b/.test(asked?.text ?? '')) await game.sendSequence('5', 'y');
        else await game.send('n');
      }
      expect((await findDarts()).count).toBe(15);
    });

    it.runIf(runtimeVersion === '3.6.7')('gives a part of a stack another letter', async () => {
      // Blessed darts don't join uncursed ones, so these 9 make a stack of their own.
      await game.send('__CTRL__:w', '__TEXT_INPUT__:9 blessed darts');
      await game.send('i');
      const [{ items }] = game.takeEventsOf('inventory_update');
      const darts = items.find(({ text }) => /\b9 .*darts/.test(text));
      await game.runCommand('adjust');
      await game.sendSequence('4', darts?.accelerator ?? '');
      expect(game.takeEventsOf('question').at(-1)).toMatchObject({
        asks: 'letter',
        text: 'Adjust letter to what?',
      });
      // Z has to be a free letter: there the 4 darts become a new stack, which the next list of
      // the pack shows.
      await game.send('Z', 'i');
      const [{ items: after }] = game.takeEventsOf('inventory_update');
      expect(after.find(({ accelerator }) => accelerator === 'Z')?.text).toMatch(/\b4 .*darts/);
    });
  },
);
