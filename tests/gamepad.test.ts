/*
 * Plays from the first screen into a game, out again and back to the choice of version, with
 * nothing but a simulated gamepad. connectPad puts a pad object on the page, press changes its
 * buttons in place, and the page finds the changes when it reads the pad. Each press acts on
 * whatever has the focus, so the test waits for a dialog to appear or vanish before it goes on.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { WorldView } from '../src/view/world-view';
import { startBrowser } from './browser-fixture';

const { browserTest } = startBrowser();

/**
 * These are indexes into the pad's buttons, numbered as in the browser's standard gamepad layout;
 * with 17 buttons, 0 to 16 are valid.
 */
const A = 0;
const B = 1;
const X = 2;
const Y = 3;
const PAUSE = 9;
const DOWN = 13;
const RIGHT = 15;

type PadWindow = { pad: { buttons: { pressed: boolean; value: number }[] } };

/** The browser has no pad, so the page gets one that the test holds. */
async function connectPad(page: Page): Promise<void> {
  // An init script takes effect only when a page loads, hence the reload below. The same pad
  // object is returned at every call, so later changes to it are seen.
  await page.addInitScript(() => {
    const buttons = Array.from({ length: 17 }, () => ({ pressed: false, value: 0 }));
    const pad = { connected: true, axes: [0, 0, 0, 0], buttons };
    Object.assign(window, { pad });
    navigator.getGamepads = () => [pad as unknown as Gamepad];
  });
  await page.reload();
}

/** Long enough for the page to see it, however slowly it draws. */
async function press(page: Page, ...buttons: number[]): Promise<void> {
  for (const button of buttons) {
    // Down, then up, three frames each: two buttons take twelve frames. Without the release, a
    // second press of the same button would look like one long hold.
    for (const pressed of [true, false]) {
      await page.evaluate(
        async ([index, value]) => {
          Object.assign((window as unknown as PadWindow).pad.buttons[index], { pressed: value === 1, value });
          // requestAnimationFrame serves as the promise's executor, so the promise resolves at the
          // next frame.
          for (let frame = 0; frame < 3; frame += 1) await new Promise(requestAnimationFrame);
        },
        [button, Number(pressed)],
      );
    }
  }
}

/** Where the focus is. */
const readFocus = (page: Page) => page.evaluate(() => document.activeElement?.textContent);

async function waitForMap(page: Page): Promise<void> {
  await page.waitForFunction(() => {
    const view = (window as { nethackGame?: WorldView }).nethackGame;
    return document.getElementById('loading') === null && view?.core.hasSeenPlayerPosition;
  });
}

browserTest(
  'a pad alone leads from the first screen into a game, and on to the next hero',
  async ({ page, picture }) => {
    await connectPad(page);
    const find = (name: string) =>
      page.locator('.vrl-dialog.is-visible').getByRole('button', { name, exact: true });
    await find('Yes').waitFor();
    await press(page, A);
    await find('Yes').waitFor({ state: 'detached' });
    await press(page, A);
    await find('Random character').waitFor();
    await press(page, A);
    await find('Start game').waitFor();
    // The field holds a preset name, which the first letter replaces.
    await press(page, A);
    await find('Done').waitFor();
    for (const letter of ['b', 'o']) {
      // Moves right until b has the focus, then down until o has it. A letter that is never
      // reached keeps the loop going until the test runs out of time.
      while ((await readFocus(page)) !== letter) await press(page, letter === 'o' ? DOWN : RIGHT);
      await press(page, A);
    }
    await picture('gamepad-keyboard');
    await press(page, X, A);
    await find('Done').waitFor({ state: 'detached' });
    while ((await readFocus(page)) !== 'Start game') await press(page, DOWN);
    await picture('gamepad');
    await press(page, A);
    await waitForMap(page);
    await page.getByText(/^Bo\b/i).first().waitFor();

    // The game may have something to say first.
    const pauses = async () => {
      // A try that brings up no Resume button within five seconds gives false instead of failing,
      // and the poll below then presses again, for up to 30 seconds in all.
      await press(page, PAUSE);
      return find('Resume')
        .waitFor({ timeout: 5000 })
        .then(() => true)
        .catch(() => false);
    };
    await expect.poll(pauses, { timeout: 30_000 }).toBe(true);
    await press(page, A);
    await find('Resume').waitFor({ state: 'detached' });

    // Back closes the inventory, and does not pause the game as well.
    await press(page, Y);
    await find('Close').waitFor();
    await press(page, B);
    await find('Close').waitFor({ state: 'detached' });
    // Counted only once the inventory is gone, since one press handled twice would have opened the
    // pause dialog by then.
    expect(await find('Resume').count()).toBe(0);

    await press(page, PAUSE);
    await find('Resume').waitFor();
    while ((await readFocus(page)) !== 'Exit to main menu') await press(page, DOWN);
    await press(page, A);
    await find('No').waitFor();
    await press(page, RIGHT, A);
    await find('NetHack 5.0').waitFor();
    // The focus is on a version button again, so the pad can go straight on to another hero.
    expect(await readFocus(page)).toBe('NetHack 3.6.7');
  },
);
