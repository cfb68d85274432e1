import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { BrowserContextOptions, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type OpenTestSite, openTestSite } from './test-site';

const SCREENSHOT_FOLDER = 'test-results/screenshots';

export interface TestPage {
  page: Page;
  /** Stores a picture of the page for looking at: test-results/screenshots/NAME.png. */
  picture(name: string): Promise<void>;
}

/** Serves the built site and opens one browser for the tests of a file. */
export function startBrowser() {
  let site: OpenTestSite;

  beforeAll(async () => {
    mkdirSync(SCREENSHOT_FOLDER, { recursive: true });
    site = await openTestSite();
  });

  afterAll(() => site?.close());

  /** A test on a page with a fresh profile. It fails on any uncaught page error and then leaves a picture. */
  function browserTest(
    name: string,
    run: (testPage: TestPage) => Promise<void>,
    options: { path?: string; context?: BrowserContextOptions; timeout?: number } = {},
  ) {
    test(
      name,
      async () => {
        const context = await site.browser.newContext({
          viewport: { width: 1280, height: 720 },
          locale: 'en-US',
          ...options.context,
        });
        const page = await context.newPage();
        const pageErrors: string[] = [];
        page.on('pageerror', (error) => pageErrors.push(error.stack ?? String(error)));
        const picture = async (pictureName: string) => {
          await page.screenshot({ path: join(SCREENSHOT_FOLDER, `${pictureName}.png`) });
        };
        try {
          await page.goto(new URL(options.path ?? '', site.address).href);
          await run({ page, picture });
          expect(pageErrors).toEqual([]);
        } catch (failure) {
          await picture(`failed ${name}`.replace(/[^\w ]+/g, '')).catch(() => {});
          if (pageErrors.length > 0) console.error(pageErrors.join('\n'));
          throw failure;
        } finally {
          await context.close();
        }
      },
      options.timeout,
    );
  }

  return { browserTest };
}
