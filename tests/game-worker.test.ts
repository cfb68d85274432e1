/*
 * Plays one game through for each runtime version, with the worker's events as the only evidence.
 * The helpers from gameOn call functions that the test page puts on its window, and readLines and
 * readLevel draw text and dungeon level from the events returned. The order matters: the game is
 * left on level 2, resumed from its autosave, saved, restored from that save and then lost, with a
 * page reload between the stages.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { RUNTIME_VERSIONS } from '../src/config/runtime-version';
import type { RuntimeEvent, RuntimeStartupOptions } from '../src/runtime/protocol';
import { startBrowser } from './browser-fixture';
import type { GameWorkerTestWindow } from './pages/game-worker';

const { browserTest } = startBrowser();

/** The operations of the page under their own names. */
function gameOn(page: Page) {
  const call = async <Result>(name: keyof GameWorkerTestWindow, ...args: unknown[]): Promise<Result> => {
    // After a reload the operations are missing until the page's script has run, so each call
    // waits for its own.
    await page.waitForFunction((operation) => operation in window, name);
    // Runs in the page, so name and arguments travel as one serialized pair.
    const run = ([operation, given]: [string, unknown[]]) =>
      (window as unknown as Record<string, (...values: unknown[]) => Promise<Result>>)[operation](...given);
    return page.evaluate<Result, [string, unknown[]]>(run, [name, args]);
  };
  return {
    start: (options: RuntimeStartupOptions) => call<string | null>('start', options),
    play: (...inputs: string[]) => call<RuntimeEvent[]>('play', ...inputs),
    runCommand: (name: string) => call<RuntimeEvent[]>('runCommand', name),
    waitForEvent: (type: RuntimeEvent['type']) => call<void>('waitForEvent', type),
    leave: () => call<void>('leave'),
  };
}

/**
 * Each printed text gets a line of its own, which lets the search for the dagger's letter anchor
 * at the start of a line.
 */
function readLines(events: RuntimeEvent[]): string {
  return events.flatMap((event) => (event.type === 'raw_print' ? [event.text] : [])).join('\n');
}

function readLevel(events: RuntimeEvent[]): number | undefined {
  // The latest update counts, since one batch of events may hold several. Without any the level is
  // undefined.
  const update = events.findLast((event) => event.type === 'status_update');
  return update?.levelIdentity?.dlevel;
}

for (const runtimeVersion of RUNTIME_VERSIONS) {
  browserTest(
    `a whole game of ${runtimeVersion} in its worker, left, resumed, saved, restored and lost`,
    async ({ page }) => {
      const game = gameOn(page);
      // Only this name may debug on every build.
      const hero = { name: 'wizard', role: 'Wizard', race: 'human', gender: 'female', align: 'neutral' };
      // With number_pad off, h, j, k and l walk. Without autopickup, things stay on the floor
      // until the comma command.
      const initOptions = ['playmode:debug', '!legacy', '!autopickup', 'number_pad:0', 'pettype:none'];
      const show = async (word: string) => {
        await game.runCommand('wizshow');
        return game.play(`__TEXT_INPUT__:${word}`);
      };

      const newGame: RuntimeStartupOptions = {
        runtimeVersion,
        characterCreation: { mode: 'create', ...hero },
        initOptions,
      };
      // Null stands for a start that worked; otherwise the result is the message, as at the end of
      // this test.
      expect(await game.start(newGame)).toBeNull();
      const walked = await game.play(...'hjkl');
      expect(walked.filter((event) => event.type === 'player_position').length).toBeGreaterThan(0);

      await show('pile');
      const question = (await game.play(',')).find((event) => event.type === 'question');
      expect(question?.text).toBe('Pick up what?');
      const dagger = question?.lines.find(({ text }) => text === 'a dagger');
      const taken = readLines(await game.play(`__MENU_SELECT__:${dagger?.menuIndex}`, 'Enter'));
      // A line such as "b - a dagger." gives b, the letter that the drop command then needs.
      const letter = /^(\w) - a dagger\./m.exec(taken)?.[1] ?? '';
      expect(readLines(await game.play('d', letter))).toContain('You drop a dagger.');

      await show('stairs');
      expect(readLevel(await game.play('>'))).toBe(2);
      await game.leave();
      await page.reload();

      const resume = (resumeCategory: 'autosave' | 'manual'): RuntimeStartupOptions => ({
        ...newGame,
        characterCreation: { mode: 'resume', resumeCategory, name: hero.name },
      });
      // Nothing has been saved by hand so far, so level 2 can only come back from the autosave.
      expect(await game.start(resume('autosave'))).toBeNull();
      expect(readLevel(await game.play('s'))).toBe(2);
      await game.play('S', 'y');
      // The save has to be finished and the runtime ended before the reload tears the page down.
      await game.waitForEvent('runtime_terminated');
      await page.reload();

      expect(await game.start(resume('manual'))).toBeNull();
      expect(readLevel(await game.play('s'))).toBe(2);
      await show('die');
      // The spread gives seven separate n answers, one input each, not one text of seven letters.
      await game.play('y', ...'nnnnnnn', 'Escape', 'Escape');
      await game.waitForEvent('game_over_complete');
      await game.waitForEvent('runtime_terminated');
      await page.reload();
      expect(await game.start(resume('autosave'))).toBe(
        'Autosave "wizard" does not have a recoverable checkpoint file yet.',
      );
    },
    { path: 'tests/pages/game-worker.html' },
  );
}
