/*
 * Drives the dialogs page with real key presses and checks where the focus, the scroll offset and
 * the field values end up. The part of the address after # differs between the tests and goes with
 * the dialogs that each one works on. Focus is read straight after a key, while marks, closing
 * dialogs and chosen values are polled, as they may need some frames to settle.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { startBrowser } from './browser-fixture';

const { browserTest } = startBrowser();

/** Frames can be slow without a GPU. */
const eventually = (read: () => unknown) => expect.poll(read, { timeout: 20_000 });

function workWithKeys(page: Page) {
  return {
    press: async (...keys: string[]) => {
      for (const key of keys) await page.keyboard.press(key);
    },
    focused: () =>
      page.evaluate(() => {
        // A label wins over the text, so that a field can be expected by its name even when its
        // text content is something else.
        const element = document.activeElement;
        return element?.getAttribute('aria-label') ?? element?.textContent;
      }),
    focus: (name: string) => page.getByText(name, { exact: true }).focus(),
  };
}

browserTest(
  'a long list leads to the buttons below it and back, and shows that it goes on',
  async ({ page }) => {
    const { press, focused, focus } = workWithKeys(page);
    const list = page.locator('.vrl-choice-list');
    // Sorting makes the order of the class names irrelevant. A list with neither mark gives
    // undefined, not an empty array.
    const glow = () => list.evaluate((element) => element.className.match(/y-(start|end)/g)?.sort());
    await focus('Line 1');
    await eventually(glow).toEqual(['y-end']);

    await press('PageDown');
    const { scrollTop, clientHeight } = await list.evaluate(({ scrollTop, clientHeight }) => ({
      scrollTop,
      clientHeight,
    }));
    // A page is nine tenths of the visible height in whole pixels: a height of 333 gives 299.7, so
    // 300.
    expect(scrollTop).toBe(Math.round(0.9 * clientHeight));
    expect(await focused(), 'what was scrolled away loses the focus').not.toBe('Line 1');
    await eventually(glow).toEqual(['y-end', 'y-start']);

    await press('End');
    await eventually(glow).toEqual(['y-start']);
    await focus('Line 30');
    await press('j');
    expect(await focused()).toBe('Close');
    await press('ArrowLeft');
    expect(await focused()).toBe('Stay');
    await press('ArrowRight');
    expect(await focused()).toBe('Close');
    await press('k');
    expect(await focused()).toBe('Line 30');

    await press('Home', 'ArrowDown');
    const roomBelow = await list.evaluate(
      (element) =>
        element.getBoundingClientRect().bottom -
        (document.activeElement?.getBoundingClientRect().bottom ?? 0),
    );
    // Lower edge of the list less that of the focused line: near zero means that the line sits
    // flush with the edge. A list that scrolled too far would leave a wider gap.
    expect(Math.abs(roomBelow), 'the list moves only as far as it must').toBeLessThan(1);

    await focus('Close');
    await press('Enter');
    await eventually(() => page.locator('.vrl-dialog').count()).toBe(0);
  },
  { path: 'tests/pages/dialogs.html#list' },
);

browserTest(
  'fields keep the keys that they need',
  async ({ page }) => {
    const { press, focused } = workWithKeys(page);
    await page.getByLabel('Name').focus();
    // The caret stands behind the first letter when Delete takes the second and j is typed in its
    // place. If the dialog took j or Home for moving the focus, the name would come out
    // differently.
    await press('Home', 'ArrowRight', 'Delete', 'j');
    expect(await page.getByLabel('Name').inputValue()).toBe('kjbold');

    await page.getByLabel('Volume').focus();
    await press('ArrowRight');
    expect(await page.locator('output').textContent()).toBe('4');
    // ArrowRight changed the value, but ArrowDown leaves the field for the next one.
    await press('ArrowDown');
    expect(await focused()).toBe('Size');

    await press('Space', 'ArrowDown', 'Enter');
    await eventually(() => page.getByLabel('Size').inputValue()).toBe('large');

    await page.getByText('More').focus();
    await press('ArrowDown');
    expect(await focused(), 'a closed disclosure hides its content from the keys').toBe('Close');
  },
  { path: 'tests/pages/dialogs.html#fields' },
);

browserTest(
  'the later of two open dialogs has the keys; tabs and panel lie side by side',
  async ({ page }) => {
    const { press, focused, focus } = workWithKeys(page);
    await focus('Display');
    await press('ArrowRight');
    expect(await focused()).toBe('Music');
    await press('ArrowDown');
    expect(await focused()).toBe('Steps');
    await press('ArrowLeft');
    expect(await focused()).toBe('Sound');

    // Focus is asked for by script here, on a button of the dialog underneath, so this does not
    // depend on key handling.
    await page.evaluate(() => document.querySelector<HTMLElement>('#list button')?.focus());
    expect(await focused(), 'what is covered takes no focus').toBe('Sound');
  },
  { path: 'tests/pages/dialogs.html#list,vrl-client-options-dialog' },
);
