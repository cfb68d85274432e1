import { type Browser, chromium } from 'playwright-core';
import { preview } from 'vite';
import { findChromium } from '../scripts/chromium.mjs';

/** Where the site with the test pages is; `npm test` makes it. */
const SITE_FOLDER = process.env.TEST_SITE ?? '.cache/test-site';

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

export interface OpenTestSite {
  browser: Browser;
  address: string;
  close(): Promise<void>;
}

/** Serves the built site and opens a browser. */
export async function openTestSite(): Promise<OpenTestSite> {
  const executablePath = findChromium();
  if (!executablePath) throw new Error('No Chromium was found; name its program in CHROMIUM_PATH.');
  const server = await preview({ build: { outDir: SITE_FOLDER }, preview: { port: 0 }, logLevel: 'error' });
  const browser = await chromium.launch({ executablePath, args: BROWSER_ARGUMENTS });
  return {
    browser,
    address: server.resolvedUrls?.local[0] ?? '',
    close: async () => {
      await browser.close();
      await server.close();
    },
  };
}
