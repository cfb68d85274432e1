/*
 * Plays the game page in a browser and works the hero's pack through the inventory dialog by keys,
 * mouse and touch. The first test runs once for each entry of RUNTIME_VERSIONS, the others on one
 * build. Things are wished for first, then each step is judged by the front of the message list,
 * by the focus or by what is visible. The steps build on each other: item letters, amounts and the
 * focus carry over from one to the next.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { RUNTIME_VERSIONS } from '../src/config/runtime-version';
import { startBrowser } from './browser-fixture';
import { press, readMessages, startGame } from './game-page';
import type { GameTestWindow } from './pages/game';

const { browserTest, browserTestsOnOnePage } = startBrowser();

/** Puts things into the pack, in the letters from "e" on. */
async function wishFor(page: Page, ...items: string[]): Promise<void> {
  // One wish is finished before the next begins, so the next command is not typed while the game
  // still deals with the last.
  for (const item of items) {
    await page.keyboard.type('#wizwish');
    await page.keyboard.press('Enter');
    await page.locator('#text-input-dialog.is-visible input').waitFor();
    // Counted before the item is sent, so the poll below can't be satisfied by a message that was
    // already there.
    const { length } = await readMessages(page);
    await page.keyboard.type(item);
    await page.keyboard.press('Enter');
    await expect.poll(async () => (await readMessages(page)).length).toBeGreaterThan(length);
  }
}

async function openInventory(page: Page): Promise<void> {
  await page.keyboard.press('i');
  await page.locator('#inventory-dialog.is-visible').waitFor();
}

const getLine = (page: Page, letter: string) =>
  page.locator(`.vrl-inventory-item[data-vrl-accelerator="${letter}"]`);
/**
 * Without `exact`, "Drop" would also match "Drop Amount" and "Drop Type", and "Wield" would match
 * "Unwield"; Playwright refuses to act on a locator with several matches.
 */
const getAction = (page: Page, name: string) => page.getByRole('menuitem', { name, exact: true });
const getFocusedText = (page: Page) => page.evaluate(() => document.activeElement?.textContent);

for (const build of RUNTIME_VERSIONS) {
  browserTest(
    `what the hero of ${build} carries is wielded, worn, named and thrown from its list`,
    async ({ page, picture }) => {
      await startGame(page);
      await wishFor(page, '12 daggers', 'cloak of protection');
      // One round through the list: the line gets the focus, Enter opens its menu, and Enter on
      // the action chooses it. `more` answers a question that the action asks, such as "h" for the
      // direction of the throw.
      const act = async (letter: string, action: string, message: RegExp, more = '') => {
        await openInventory(page);
        await getLine(page, letter).focus();
        await press(page, 'Enter');
        await picture(`inventory ${build} ${action}`);
        await getAction(page, action).focus();
        await press(page, 'Enter');
        if (more) {
          // The answer must wait until the store holds a question; pressed earlier, the key would
          // go somewhere else.
          await page.waitForFunction(() => {
            const game = (window as unknown as GameTestWindow).gameUiStore.getState();
            return game.directionQuestion ?? game.textInput;
          });
          await press(page, more);
        }
        // The dagger may hit somebody.
        const news = async () => (await readMessages(page)).slice(0, 3).join('\n');
        await expect.poll(news, { message: action }).toMatch(message);
      };
      // The three messages are joined by line breaks, so the `m` flag lets `^` match at the start
      // of any of them.
      await act('e', 'Wield', /^e - 12 daggers/m);
      await act('e', 'Unwield', /empty handed/);
      await act('f', 'Wear', /You are now wearing/);
      await act('e', 'Throw', /You throw/, 'h');
      await act('f', 'Take Off', /taking off/);
      await openInventory(page);
      await getLine(page, 'a').click();
      await getAction(page, 'Name').click();
      await page.getByText('What do you want to name').waitFor();
      await page.keyboard.type('Fang');
      await press(page, 'Enter');
      await openInventory(page);
      // Polled, because the list may open before its line has the new name.
      await expect.poll(() => getLine(page, 'a').textContent()).toContain('named Fang');
    },
    { path: `tests/pages/game.html?build=${build}` },
  );
}

browserTestsOnOnePage(
  { path: 'tests/pages/game.html?build=3.6.7' },
  {
    'the character sheet shows when it is asked for, and its commands answer with text': async ({
      page,
      picture,
    }) => {
      await startGame(page);
      // A locator is looked up anew at each use, so this one serves for both openings of the
      // sheet.
      const dialog = page.locator('.vrl-dialog.is-visible');
      await press(page, 'Control+x');
      await dialog.getByText('Your strength is').waitFor();
      await press(page, 'Escape');

      await page.evaluate(() =>
        window.dispatchEvent(new Event('vrl:open-character-sheet', { cancelable: true })),
      );
      await dialog.getByText('Experience Progress').waitFor();
      await picture('character sheet');
      await dialog.getByRole('button', { name: /^Conduct/ }).click();
      await dialog.getByText('Voluntary challenges').waitFor();
      // `count` includes hidden elements, so 0 means that the first panel has left the document.
      expect(await page.getByText('Experience Progress').count()).toBe(0);
      await press(page, 'Escape');
      await dialog.waitFor({ state: 'hidden' });
    },

    'the inventory is worked with the keys alone, and Escape closes one thing at a time': async ({
      page,
      picture,
    }) => {
      await startGame(page);
      await wishFor(page, '12 daggers');
      await openInventory(page);
      await press(page, 'ArrowUp ArrowDown j');
      expect(await getFocusedText(page)).toContain('dagger');

      // The key that opens the menu is still down when its first button has the focus.
      for (let repeat = 0; repeat < 3; repeat += 1) await page.keyboard.down('Enter');
      await page.keyboard.up('Enter');
      // Repeated `down` calls without an `up` count as a held key. If the menu obeyed the repeats,
      // its first action would run instead of merely having the focus.
      expect(await getFocusedText(page)).toBe('Apply');
      await press(page, 'l l');
      expect(await getFocusedText(page), 'the buttons stand in two columns').toBe('Drop');
      await press(page, 'Escape');
      expect(await getFocusedText(page), 'the line has the focus again').toContain('dagger');
      await getLine(page, 'e').focus();
      await press(page, 'Enter ArrowLeft');
      expect(await getFocusedText(page)).toBe('Drop Amount');
      // Closes the menu alone; the list stays open for the click that follows.
      await press(page, 'Escape');

      await getLine(page, 'e').click();
      await getAction(page, 'Drop').hover();
      await picture('ways to drop');
      await getAction(page, 'Drop Amount').click();
      // End sets the amount to all 12 and ArrowLeft takes one off, which gives the 11 in the
      // message.
      await press(page, 'End ArrowLeft');
      await picture('how many to drop');
      await press(page, 'Enter');
      await expect.poll(async () => (await readMessages(page))[0]).toBe('You drop 11 daggers.');

      await openInventory(page);
      // One of the 12 daggers is left, so "e" still has a line.
      await getLine(page, 'e').click();
      await getAction(page, 'Drop').hover();
      // Three are open at first: the list, the menu of the line and the ways to drop. Menus that
      // are still fading out are left out of the count.
      const countOpen = () =>
        page.locator('#inventory-dialog.is-visible, .vrl-context-menu:not(.is-exiting)').count();
      for (const left of [2, 1, 0]) {
        await press(page, 'Escape');
        // Read once without polling, so each Escape has to take effect by the time its press is
        // done.
        expect(await countOpen()).toBe(left);
      }
    },
  },
);

browserTest(
  'a finger that rests on "Drop" gets the other ways to drop, and drops nothing',
  async ({ page, picture }) => {
    await startGame(page);
    await page.evaluate(() =>
      (window as unknown as GameTestWindow).gameUiStore.getState().engineController?.toggleInventoryDialog(),
    );
    await getLine(page, 'c').tap();
    const drop = getAction(page, 'Drop');
    // A trial tap only waits until the button could be tapped, so the menu stands still when its
    // box is measured.
    await drop.tap({ trial: true });
    await picture('phone inventory menu');

    const { x, y } = (await drop.boundingBox()) ?? { x: 0, y: 0 };
    // Playwright's own tap lifts the finger at once; raw touch events let it rest until the other
    // ways appear.
    const touch = await page.context().newCDPSession(page);
    const touchPoints = [{ x: x + 10, y: y + 10 }];
    await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
    await getAction(page, 'Drop Type').waitFor();
    await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    // Leaves time for a late click from the lifted finger, which would close the menu or drop the
    // item.
    await page.waitForTimeout(300);
    expect(await getAction(page, 'Drop Type').isVisible()).toBe(true);
    expect(await readMessages(page)).not.toContainEqual(expect.stringMatching(/drop/i));
  },
  {
    path: 'tests/pages/game.html?build=3.6.7',
    context: { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true, deviceScaleFactor: 2 },
  },
);
