import { readFile } from 'node:fs/promises';
import { type Browser, chromium } from 'playwright-core';
import { type Plugin, preview } from 'vite';
import { SMALL_DUNGEON_FOLDER } from '../games/game-files';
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

export interface TestSiteOptions {
  /** The games that players get, and not the small dungeon in their place. */
  playsRealGames?: boolean;
}

/** Serves the built site and opens a browser. */
export async function openTestSite({ playsRealGames }: TestSiteOptions = {}): Promise<OpenTestSite> {
  const executablePath = findChromium();
  if (!executablePath) {
    throw new Error('The browser tests need Chromium: install it, or name its program in CHROMIUM_PATH.');
  }
  const server = await preview({
    // Many have the client in a folder of their site.
    base: '/games/vorlith/',
    build: { outDir: SITE_FOLDER },
    preview: { port: 0 },
    logLevel: 'error',
    plugins: playsRealGames ? [] : [serveSmallDungeon()],
  });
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

/** The small dungeon in place of all games. */
function serveSmallDungeon(): Plugin {
  return {
    name: 'serve-small-dungeon',
    configurePreviewServer({ middlewares }) {
      middlewares.use(async (request, response, next) => {
        const [, game] = /\/([\w-]+\.wasm)(\?|$)/.exec(request.url ?? '') ?? [];
        if (!game) return next();
        response.setHeader('Content-Type', 'application/wasm');
        response.end(await readFile(new URL(game, SMALL_DUNGEON_FOLDER)));
      });
    },
  };
}
