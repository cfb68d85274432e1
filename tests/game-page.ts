import type { Page } from 'playwright-core';
import type { GameTestWindow } from './pages/game';

// What browser tests do with a game that starts by itself (tests/pages/game.html).

/** The view looks into the pack by itself soon after the start; the game would take that for an answer. */
export async function startGame(page: Page): Promise<void> {
  await page.waitForFunction(
    () => (window as unknown as GameTestWindow).gameUiStore.getState().inventory.items.length > 0,
  );
}

/** Newest first. */
export function readMessages(page: Page): Promise<string[]> {
  return page.evaluate(() => (window as unknown as GameTestWindow).gameUiStore.getState().gameMessages);
}

/** Each key by its name, with blanks between. */
export async function press(page: Page, keys: string): Promise<void> {
  for (const key of keys.split(' ')) await page.keyboard.press(key);
}
