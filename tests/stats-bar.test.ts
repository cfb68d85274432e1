/*
 * Puts ever larger numbers into the game's UI store on a phone-sized page and measures what the
 * stats bar makes of them. setStats writes to the store and measureNumbers reads the rendered
 * result. The steps build on each other, because the page and its stats stay as the step before
 * left them.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { PlayerStats } from '../src/view/hero/player-stats';
import { startBrowser } from './browser-fixture';
import type { GameTestWindow } from './pages/game';

const { browserTest } = startBrowser();

function setStats(page: Page, stats: Partial<PlayerStats>): Promise<void> {
  return page.evaluate((changes) => {
    const { playerStats, setPlayerStats } = (window as unknown as GameTestWindow).gameUiStore.getState();
    // The present stats are spread first, so fields that the caller does not name keep what an
    // earlier step gave them.
    setPlayerStats({ ...playerStats, ...changes });
  }, stats);
}

/** How the numbers stand on the bar: their size in pixels, and what is too long. */
function measureNumbers(page: Page) {
  return page.evaluate(() => {
    const group = document.querySelector('.vrl-stats-group-core');
    if (!group) throw new Error('There is no stats bar');
    // Content wider than its box counts as cut. Both heights are strings in px, so the test can
    // compare them as they are.
    return {
      size: Number.parseFloat(getComputedStyle(group.querySelector('.vrl-stats-cell') ?? group).fontSize),
      isCut: group.scrollWidth > group.clientWidth,
      reportedHeight: document.documentElement.style.getPropertyValue('--vrl-stats-bar-height'),
      height: `${document.getElementById('stats-bar')?.getBoundingClientRect().height}px`,
    };
  });
}

browserTest(
  'on a phone the numbers shrink until they fit, and then take more lines',
  async ({ page, picture }) => {
    await page.locator('#stats-bar').waitFor();
    expect(await measureNumbers(page)).toMatchObject({ size: 13, isCut: false });

    await setStats(page, { experience: 1e12, gold: 1e12, time: 1e12 });
    await picture('stats bar small');
    const small = await measureNumbers(page);
    expect(small.isCut).toBe(false);
    expect(small.size).toBeLessThan(12);
    expect(small.size).toBeGreaterThanOrEqual(8);

    await setStats(page, { experience: 1e20, gold: 1e20, time: 1e20 });
    await page.setViewportSize({ width: 320, height: 568 });
    await expect.poll(() => measureNumbers(page)).toMatchObject({ size: 13, isCut: false });
    await picture('stats bar wrapped');
    const wrapped = await measureNumbers(page);
    // The height in the custom property is polled, as it may be written after the layout has
    // changed.
    await expect.poll(async () => (await measureNumbers(page)).reportedHeight).toBe(wrapped.height);

    await page.setViewportSize({ width: 844, height: 390 });
    // Ordinary numbers on a wide screen must bring back 13 pixels, so the shrinking may not stick.
    await setStats(page, { experience: 2214, gold: 1312, time: 4127 });
    await expect.poll(async () => (await measureNumbers(page)).size).toBe(13);
  },
  {
    path: 'tests/pages/game.html?build=3.6.7',
    context: { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true, deviceScaleFactor: 2 },
  },
);
