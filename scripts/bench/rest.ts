/*
 * Opens three scenes in one page, the start screen, a game and a game with a dialog, and prints
 * for each how much processor time the browser takes at rest. Each figure is the difference of two
 * readings of the processes' own clocks, divided by the time between them.
 */
import type { CDPSession, Page } from 'playwright-core';
import type { GameTestWindow } from '../../tests/pages/game';
import { openTestSite } from '../../tests/test-site';

// What the browser spends while nothing happens, in shares of a processor core. Without a GPU, drawing is most of it.

const MEASURED_MS = 5000;
/** The page has its fades, and the game its first messages. */
const SETTLING_MS = 12_000;

const site = await openTestSite();
try {
  const developerTools = await site.browser.newBrowserCDPSession();
  const page = await site.browser.newPage({ viewport: { width: 1280, height: 720 } });
  await page.goto(site.address);
  await page.locator('.vrl-dialog.is-visible').waitFor();
  await printCost('the start screen', page, developerTools);
  await page.goto(new URL('tests/pages/game.html', site.address).href);
  await page.waitForFunction(
    () => (window as unknown as GameTestWindow).gameUiStore.getState().connectionState === 'running',
  );
  await printCost('a game', page, developerTools);
  await page.keyboard.press('i');
  await page.locator('.vrl-dialog.is-visible').waitFor();
  await printCost('a game with a dialog', page, developerTools);
} finally {
  await site.close();
}

async function printCost(name: string, page: Page, developerTools: CDPSession): Promise<void> {
  await page.waitForTimeout(SETTLING_MS);
  const before = await readProcessorSeconds(developerTools);
  const start = performance.now();
  await page.waitForTimeout(MEASURED_MS);
  const after = await readProcessorSeconds(developerTools);
  // The time that really passed, as a wait may last longer than asked.
  const seconds = (performance.now() - start) / 1000;
  // From 3.0 to 5.5 processor seconds within 5 seconds gives 50 %. Several busy threads can bring
  // it above 100 %.
  const share = (process: string) => `${((100 * (after[process] - before[process])) / seconds).toFixed(0)} %`;
  console.log(`${name} at rest: drawing ${share('GPU')}, the page ${share('renderer')}`);
}

async function readProcessorSeconds(developerTools: CDPSession): Promise<Record<string, number>> {
  const { processInfo } = await developerTools.send('SystemInfo.getProcessInfo');
  const seconds: Record<string, number> = {};
  // Processes of one type are added up, so all renderers count as one.
  for (const { type, cpuTime } of processInfo) seconds[type] = (seconds[type] ?? 0) + cpuTime;
  return seconds;
}
