import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { BrowserContextOptions, Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { type OpenTestSite, openTestSite, type TestSiteOptions } from './test-site';

const SCREENSHOT_FOLDER = 'test-results/screenshots';

export interface TestPage {
  page: Page;
  /** Stores a picture of the page for looking at: test-results/screenshots/NAME.png. */
  picture(name: string): Promise<void>;
}

type RunTest = (testPage: TestPage) => Promise<void>;

interface PageOptions {
  path?: string;
  context?: BrowserContextOptions;
}

interface OpenPage {
  page: Page;
  pageErrors: string[];
  close(): Promise<void>;
}

/** Serves the built site and opens one browser for the tests of a file. */
export function startBrowser(siteOptions?: TestSiteOptions) {
  let site: OpenTestSite;

  beforeAll(async () => {
    mkdirSync(SCREENSHOT_FOLDER, { recursive: true });
    site = await openTestSite(siteOptions);
  });

  afterAll(() => site?.close());

  async function openPage({ path = '', context: contextOptions }: PageOptions): Promise<OpenPage> {
    const context = await site.browser.newContext({
      viewport: { width: 1280, height: 720 },
      locale: 'en-US',
      ...contextOptions,
    });
    const page = await context.newPage();
    const pageErrors: string[] = [];
    page.on('pageerror', (error) => pageErrors.push(error.stack ?? String(error)));
    page.on('console', (message) => {
      if (message.text().includes('Content Security Policy')) pageErrors.push(message.text());
    });
    await page.goto(new URL(path, site.address).href);
    return { page, pageErrors, close: () => context.close() };
  }

  /** Fails on any uncaught page error and on whatever the content policy forbids, and leaves a picture of any failure. */
  async function runOn({ page, pageErrors }: OpenPage, name: string, run: RunTest): Promise<void> {
    const picture = async (pictureName: string) => {
      // A dialog that has just opened would still be transparent.
      const animations = 'disabled';
      await page.screenshot({ path: join(SCREENSHOT_FOLDER, `${pictureName}.png`), animations });
    };
    try {
      await run({ page, picture });
      expect(pageErrors).toEqual([]);
    } catch (failure) {
      await picture(`failed ${name}`.replace(/[^\w ]+/g, '')).catch(() => {});
      if (pageErrors.length > 0) console.error(pageErrors.join('\n'));
      throw failure;
    }
  }

  /** A test on a page with a fresh profile. */
  function browserTest(name: string, run: RunTest, options: PageOptions & { timeout?: number } = {}): void {
    const openAndRun = async () => {
      const openedPage = await openPage(options);
      await runOn(openedPage, name, run).finally(openedPage.close);
    };
    test(name, openAndRun, options.timeout);
  }

  /**
   * Tests that go on with one page, and so with one game, in their order. The one after a failure gets a fresh page, as
   * does one that runs alone.
   */
  function browserTestsOnOnePage(options: PageOptions, tests: Record<string, RunTest>): void {
    describe('on one page', () => {
      let idlePage: OpenPage | null = null;
      afterAll(() => idlePage?.close());
      for (const [name, run] of Object.entries(tests)) {
        test(name, async () => {
          const openedPage = idlePage ?? (await openPage(options));
          // A test that runs out of time plays on, so its page is nobody else's until it has passed.
          idlePage = null;
          await runOn(openedPage, name, run).catch(async (failure) => {
            await openedPage.close();
            throw failure;
          });
          idlePage = openedPage;
        });
      }
    });
  }

  return { browserTest, browserTestsOnOnePage };
}
