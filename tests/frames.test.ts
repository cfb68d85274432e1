/*
 * Counts the frames that the world view draws, to check that a resting game draws none and that a
 * change brings a new picture. The counting and measuring functions belong to the test page; the
 * helpers here call them through its window. The test first brings the view to rest, then measures
 * the hero's steps, then goes through the causes one by one, with a rest before each.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { ClientOptions } from '../src/config/client-options';
import { startBrowser } from './browser-fixture';
import type { WorldViewTestWindow } from './pages/world-view';

const { browserTest } = startBrowser();

function countFrames(page: Page, milliseconds: number): Promise<number> {
  // The function runs inside the page and cannot see variables of the test, so the time is handed
  // over as an argument.
  return page.evaluate((time) => {
    const { worldView, countFrames: count } = window as unknown as WorldViewTestWindow;
    return count(worldView, time);
  }, milliseconds);
}

async function comeToRest(page: Page): Promise<void> {
  // At rest means a whole second without a frame; this is tried again for up to 20 seconds.
  await expect.poll(() => countFrames(page, 1000), { timeout: 20_000 }).toBe(0);
}

function changeOptions(page: Page, change: Partial<ClientOptions>): Promise<void> {
  return page.evaluate((changed) => {
    const { worldView } = window as unknown as WorldViewTestWindow;
    // The change is laid over the current options, so those not named keep their values.
    worldView.setClientOptions({ ...worldView.core.clientOptions, ...changed });
  }, change);
}

/** The size changes, too, or the emulation tells the page nothing. */
async function changePixelRatio(page: Page): Promise<void> {
  const developerTools = await page.context().newCDPSession(page);
  const size = { width: 640, height: 420, deviceScaleFactor: 2, mobile: false };
  await developerTools.send('Emulation.setDeviceMetricsOverride', size);
  // 640 pixels of width at a ratio of 2 make a canvas 1280 wide, which shows that the view has
  // followed.
  await page.waitForFunction(() => document.querySelector('canvas')?.width === 1280);
}

/** What changes the picture without the game's doing. */
const CAUSES: [string, (page: Page) => Promise<unknown>][] = [
  ['a key', (page) => page.keyboard.press('Shift')],
  ['an option', (page) => changeOptions(page, { lightingEnabled: false })],
  ['another size of the window', (page) => page.setViewportSize({ width: 640, height: 400 })],
  ['a screen with finer pixels', changePixelRatio],
  [
    'the tab shown again',
    (page) => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange'))),
  ],
  [
    'the GPU lost and found again',
    async (page) => {
      await page.evaluate(() =>
        (window as unknown as WorldViewTestWindow).worldView.stage.renderer.forceContextLoss(),
      );
      await page.waitForTimeout(100);
      await page.evaluate(() =>
        (window as unknown as WorldViewTestWindow).worldView.stage.renderer.forceContextRestore(),
      );
    },
  ],
];

browserTest(
  'a game at rest draws nothing, and shows whatever changes with the next frame',
  async ({ page, picture }) => {
    await page.waitForFunction(
      () => (window as unknown as WorldViewTestWindow).worldView.core.hasSeenPlayerPosition,
    );
    // A glide takes its time on purpose.
    await changeOptions(page, { animatedMovement: false });
    await comeToRest(page);
    const steps = await page.evaluate(async () => {
      const { worldView, measureStep } = window as unknown as WorldViewTestWindow;
      const done = [];
      for (const key of 'hjklyubn') done.push(await measureStep(worldView, key));
      // Keys for which measureStep gives null are left out, so at least one measured step has to
      // remain.
      return done.filter((step) => step !== null).map(({ frames }) => frames);
    });
    expect(steps.length).toBeGreaterThan(0);
    // The set folds equal counts together: 1, 1, 1 becomes {1}, while a single 2 gives {1, 2} and
    // fails.
    expect(new Set(steps), 'frames from the answer to the hero in his new place').toEqual(new Set([1]));

    for (const [name, cause] of CAUSES) {
      // Without this rest, frames left over from the cause before could be counted for this one.
      await comeToRest(page);
      // Counting is started before the cause, so that its first frame falls into the counted
      // second.
      const [frames] = await Promise.all([countFrames(page, 1000), cause(page)]);
      expect(frames, name).toBeGreaterThan(0);
    }
    // The name of the picture holds because the lost GPU is the last entry of CAUSES.
    await picture('after the GPU was lost');
    const share = await page.evaluate(() => (window as unknown as WorldViewTestWindow).measureDrawnShare());
    expect(share).toBeGreaterThan(0.03);
  },
  {
    path: `tests/pages/world-view.html?start=${encodeURIComponent('["!legacy","number_pad:0"]')}`,
  },
);
