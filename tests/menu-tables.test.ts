/*
 * Chooses from the tables of spells, skills and techniques with keys, mouse and finger, on one
 * desktop page and one phone-sized page. A debugging command fills or shows what a test needs, a
 * key or an extended command opens the table, and the first message proves which entry was taken.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { startBrowser } from './browser-fixture';
import { press, readMessages, startGame } from './game-page';
import type { GameTestWindow } from './pages/game';

const { browserTest } = startBrowser();

/**
 * The name is handed over as an argument because the inner function runs in the page and can't see
 * this scope.
 */
async function runCommand(page: Page, command: string): Promise<void> {
  await page.evaluate(
    (name) =>
      (window as unknown as GameTestWindow).gameUiStore.getState().engineController?.runExtendedCommand(name),
    command,
  );
}

/**
 * Returns only when the dialog is hidden, so that the next key reaches the game and not the text
 * field.
 */
async function bringUp(page: Page, word: string): Promise<void> {
  await runCommand(page, 'wizshow');
  const dialog = page.locator('#text-input-dialog.is-visible');
  await dialog.getByRole('textbox').fill(word);
  await dialog.getByRole('button', { name: 'OK' }).click();
  await dialog.waitFor({ state: 'hidden' });
}

/**
 * Compares the whole text of the first message, and polls because the game answers later than the
 * click or key.
 */
const expectMessage = (page: Page, message: string) =>
  expect.poll(async () => (await readMessages(page))[0]).toBe(message);

browserTest(
  'a spell is chosen with the keys, and a skill with the mouse',
  async ({ page, picture }) => {
    await startGame(page);
    await bringUp(page, 'spells');
    await press(page, 'Z');
    await page.getByText('finger of death').waitFor();
    await press(page, 'ArrowDown');
    await picture('spells');
    // End goes to the last spell wherever ArrowDown had led.
    await press(page, 'End Enter');
    await expectMessage(page, 'You remember this spell wrongly.');

    await bringUp(page, 'skills');
    await runCommand(page, 'enhance');
    // Several skills may be available, and a click needs a single match.
    const card = page.getByRole('button', { name: /Available/ }).first();
    await card.waitFor();
    await picture('skills');
    await card.click();
    await expectMessage(page, 'You have grown better at two weapon combat.');
  },
  { path: 'tests/pages/game.html?build=5.0' },
);

browserTest(
  'a technique is chosen with a finger',
  async ({ page, picture }) => {
    await startGame(page);
    await runCommand(page, 'technique');
    const technique = page.getByText('second wind');
    await technique.waitFor();
    await picture('phone techniques');
    await technique.tap();
    await expectMessage(page, 'You catch your breath.');
    await bringUp(page, 'spells');
    await runCommand(page, 'cast');
    await page.getByText('finger of death').waitFor();
    await picture('phone spells');
    await page.getByText('finger of death').tap();
    await expectMessage(page, 'You remember this spell wrongly.');
  },
  {
    path: 'tests/pages/game.html?build=slashem',
    context: { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true, deviceScaleFactor: 2 },
  },
);
