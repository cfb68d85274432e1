/*
 * Checks on one page what the keyboard does while a dialog lies over a running game. Each key goes
 * through the browser's own keyboard, and scroll offset and focused text are read back afterwards,
 * so every step starts from the position and focus that the step before it left.
 */
import { expect } from 'vitest';
import { startBrowser } from './browser-fixture';
import type { DialogKeysTestWindow } from './pages/dialog-keys';

const { browserTest } = startBrowser();

browserTest(
  'during a game, keys scroll the open dialog and lead to the ends of its lists; none reaches the game',
  async ({ page }) => {
    const press = async (key: string) => {
      await page.keyboard.press(key);
      return page.evaluate(() => ({
        scrollTop: document.querySelector('.vrl-choice-list')?.scrollTop,
        focused: document.activeElement?.textContent,
      }));
    };
    await page.getByText('Line 1', { exact: true }).focus();
    // Nine tenths of 200 pixels, at 30 pixels a line.
    expect(await press('PageDown')).toEqual({ scrollTop: 180, focused: 'Line 7' });
    expect(await press('PageUp')).toEqual({ scrollTop: 0, focused: 'Line 7' });
    // Forty lines of 30 pixels make 1200; less the 200 in view, 1000 is the furthest offset.
    expect(await press('End')).toEqual({ scrollTop: 1000, focused: 'Line 40' });
    expect(await press('PageDown')).toEqual({ scrollTop: 1000, focused: 'Line 40' });
    expect((await press('PageUp')).focused).toBe('Line 34');
    expect((await press('Home')).focused).toBe('Line 1');

    await page.getByText('Cancel').focus();
    expect((await press('Home')).focused).toBe('Confirm');
    await page.locator('input').focus();
    await press('Home');
    await page.keyboard.type('a k');
    expect(await page.locator('input').inputValue()).toBe('a ktext');
    expect(await page.evaluate(() => (window as unknown as DialogKeysTestWindow).sent)).toEqual([]);
  },
  { path: 'tests/pages/dialog-keys.html' },
);
