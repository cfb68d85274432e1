/*
 * Changes each enabled control on the tabs of the options dialog, confirms, reloads and expects
 * the same values again. Values are read as pairs of id and text, tab by tab, so the final
 * comparison also depends on their order.
 */
import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import { startBrowser } from './browser-fixture';

const { browserTest } = startBrowser();

/** Another language reloads the page, and controllers are asked for each time. */
const LEFT_ALONE = ['vrl-option-locale', 'vrl-option-controllerEnabled'];

async function openOptions(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'NetHack 3.6.7' }).click();
  await page.getByRole('button', { name: 'Vorlith Options' }).click();
}

/**
 * Switches tell their state in `aria-checked`, other controls in `value`. Playwright runs this
 * inside the page, so it can use nothing else from this module.
 */
const readControl = (control: Element) =>
  control.getAttribute('aria-checked') ?? (control as HTMLInputElement).value;

/** The values of the shown tab, by the ids of their controls. */
async function readTab(page: Page): Promise<[id: string, value: string][]> {
  const values = await page
    .locator('[id^="vrl-option-"]')
    .evaluateAll((controls) =>
      controls.map((control): [string, string] => [
        control.id,
        control.getAttribute('aria-checked') ?? (control as HTMLInputElement).value,
      ]),
    );
  return values.filter(([id]) => !LEFT_ALONE.includes(id));
}

async function readOptions(page: Page): Promise<[string, string][]> {
  const values: [id: string, value: string][] = [];
  for (const tab of await page.getByRole('tab').all()) {
    await tab.click();
    values.push(...(await readTab(page)));
  }
  return values;
}

async function changeControl(control: Locator): Promise<void> {
  // A select has no `type` attribute and gives its tag name, which leads to the last branch.
  const type = await control.evaluate((element) => element.getAttribute('type') ?? element.tagName);
  if (type === 'button') await control.press('Space');
  else if (type === 'color') await control.fill('#123456');
  else if (type === 'range') await control.press('ArrowRight');
  else await control.selectOption({ index: await control.evaluate(findOtherChoice) });
}

/**
 * From the first choice to the second, from any other to the first; the select needs at least two.
 */
const findOtherChoice = (select: Element) => ((select as HTMLSelectElement).selectedIndex === 0 ? 1 : 0);

browserTest(
  'every option that can be changed keeps its new value after a reload',
  async ({ page, picture }) => {
    await openOptions(page);
    for (const tab of await page.getByRole('tab').all()) {
      await tab.click();
      for (const [id, value] of await readTab(page)) {
        const control = page.locator(`#${id}`);
        // Disabled controls are not changed, but their values still take part in the comparison
        // after the reload.
        if (!(await control.isEnabled())) continue;
        await changeControl(control);
        expect(await control.evaluate(readControl), id).not.toBe(value);
      }
    }
    await picture('options');
    // Read again after all changes, since one option may alter another.
    const changed = await readOptions(page);
    await page.getByRole('button', { name: 'Confirm' }).click();
    await page.locator('#vrl-client-options-dialog').waitFor({ state: 'detached' });
    // They are written while the player goes on.
    await page.waitForTimeout(1000);
    await page.reload();
    await openOptions(page);
    expect(await readOptions(page)).toEqual(changed);
  },
  { timeout: 120_000 },
);
