import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { type PreviewServer, preview } from 'vite';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { findChromium } from '../scripts/chromium.mjs';

/** Where the site with the test pages is; `npm test` makes it. */
const SITE_FOLDER = process.env.TEST_SITE ?? '.cache/test-site';
const SCREENSHOT_FOLDER = 'test-results/screenshots';

/** Draws WebGL 2 without a GPU; the rest keeps the browser from calling home. */
const BROWSER_ARGUMENTS = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--disable-quic',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--no-first-run',
];

export interface TestPage {
  page: Page;
  /** Stores a picture of the page for looking at: test-results/screenshots/NAME.png. */
  picture(name: string): Promise<void>;
}

/** Serves the built site and opens one browser for the tests of a file. */
export function useBrowser() {
  let server: PreviewServer;
  let browser: Browser;
  let address = '';

  beforeAll(async () => {
    mkdirSync(SCREENSHOT_FOLDER, { recursive: true });
    server = await preview({ build: { outDir: SITE_FOLDER }, preview: { port: 0 }, logLevel: 'error' });
    address = server.resolvedUrls?.local[0] ?? '';
    const executablePath = findChromium();
    if (!executablePath) throw new Error('No Chromium was found; name its program in CHROMIUM_PATH.');
    browser = await chromium.launch({ executablePath, args: BROWSER_ARGUMENTS });
  });

  afterAll(async () => {
    await browser?.close();
    await server?.close();
  });

  /** A test on a page with a fresh profile. It fails on any uncaught page error and then leaves a picture. */
  function browserTest(
    name: string,
    run: (testPage: TestPage) => Promise<void>,
    options: { path?: string; context?: BrowserContextOptions; timeout?: number } = {},
  ) {
    test(
      name,
      async () => {
        const context = await browser.newContext({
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
          await page.goto(new URL(options.path ?? '', address).href);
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
