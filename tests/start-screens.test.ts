/*
 * Walks through the start screens as a player does: each entry of `walks` starts a game, saves it,
 * reloads the page, loads the save and exits to the main menu. `waitForMap` holds the walk until
 * the game is on screen, and `pause` opens the menu from which it is saved or left. The steps
 * build on each other, since the save and the remembered name come from the first half. A separate
 * test blocks the request for a translation.
 */
import type { BrowserContextOptions, Page } from 'playwright-core';
import { expect } from 'vitest';
import type { WorldView } from '../src/view/world-view';
import { startBrowser } from './browser-fixture';

const { browserTest } = startBrowser();

/** In the open dialog; the one before it may still be fading out. */
async function press(page: Page, name: string): Promise<void> {
  // Names match in part unless `exact` is set, so "No" could also hit a longer name that contains
  // it.
  await page.locator('.vrl-dialog.is-visible').getByRole('button', { name, exact: true }).click();
}

async function waitForMap(page: Page): Promise<void> {
  await page.waitForFunction(() => {
    const view = (window as { nethackGame?: WorldView }).nethackGame;
    const isCovered = document.getElementById('loading') !== null;
    // The map counts as ready when the loading screen is gone, the hero's place is known and the
    // tile map has at least one cell.
    return !isCovered && view?.core.hasSeenPlayerPosition && view.tileRenderer.tileMap.size > 0;
  });
}

async function pause(page: Page): Promise<void> {
  const menu = page.getByText('Game Paused');
  // The game may have something to say first. A second Escape in a row would close the menu again.
  const opens = async () => {
    await page.keyboard.press('Escape');
    // A timeout becomes false instead of an error, so that the poll can press again: 30 seconds
    // leave room for about six tries of 5.
    return menu.waitFor({ timeout: 5000 }).then(
      () => true,
      () => false,
    );
  };
  await expect.poll(opens, { timeout: 30_000 }).toBe(true);
}

async function walkThrough(
  page: Page,
  build: string,
  picture: (name: string) => Promise<void>,
): Promise<void> {
  await press(page, build);
  await press(page, 'Random character');
  await page.getByRole('textbox').fill('Sir Tarn');
  await press(page, 'Start game');
  await waitForMap(page);
  await picture('map');

  await pause(page);
  await picture('pause');
  await press(page, 'Save game');
  // The y has to wait for the game's question, or it would not be taken as the answer.
  await page.waitForFunction(
    () => (window as unknown as { nethackGame: WorldView }).nethackGame.inputState.question !== null,
  );
  await page.keyboard.press('y');
  await page.getByText('Your game is saved.').waitFor();

  // What was chosen and what was saved outlast the page.
  await page.reload();
  await press(page, build);
  await press(page, 'Random character');
  expect(await page.getByRole('textbox').inputValue()).toBe('Sir Tarn');
  await press(page, 'Back');
  await press(page, 'Load game');
  // Only the start of the button's name is matched, so more may follow the hero's name.
  const save = page.getByRole('button', { name: /^Sir Tarn/ });
  await save.waitFor();
  await picture('saves');
  await save.click();
  await waitForMap(page);

  await pause(page);
  await press(page, 'Exit to main menu');
  await press(page, 'No');
  await page.getByText('Choose your NetHack variant:').waitFor();
}

const PHONE: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
  deviceScaleFactor: 2,
};

const walks: [string, string, BrowserContextOptions?][] = [
  ['NetHack 5.0', 'desktop'],
  ['NetHack 3.6.7', 'desktop'],
  ["SLASH'EM", 'desktop'],
  ['NetHack 3.6.7', 'phone', PHONE],
];

for (const [build, device, context] of walks) {
  browserTest(
    `on a ${device} a game of ${build} is started, saved, found again and resumed`,
    async ({ page, picture }) => {
      await page.getByText('Choose your NetHack variant:').waitFor();
      await picture(`${device} start`);
      await walkThrough(page, build, (name) => picture(`${device} ${build} ${name}`));
    },
    { context },
  );
}

browserTest(
  'a page whose translation does not load starts in English',
  async ({ page }) => {
    const translations: string[] = [];
    await page.route(/\/assets\/[a-z]{2}-[a-z]{2}-/, (route) => {
      translations.push(new URL(route.request().url()).pathname);
      return route.abort();
    });
    // The page was opened before the route was set, so only a reload sends the request through it.
    await page.reload();
    await page.getByText('Choose your NetHack variant:').waitFor();
    // Exactly one entry is expected: the German translation was asked for, and not a second time
    // after it failed.
    expect(translations).toEqual([expect.stringContaining('/de-de-')]);
  },
  { context: { locale: 'de-DE' } },
);
