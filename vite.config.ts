/*
 * Builds the Vite settings from the mode: browser-tests adds the HTML pages under tests/pages as
 * inputs and writes to a separate folder. Facts gathered while the config loads, such as the
 * commit and a digest of public, are put into the code as constants. After bundling, a plugin adds
 * links for the late-loaded app to the pages that import it.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import { posix } from 'node:path';
import react from '@vitejs/plugin-react';
import { defineConfig, type HtmlTagDescriptor, loadEnv, type Plugin } from 'vite';
import { hasRealGame } from './games/game-files.ts';
import { GAME_BUILDS } from './games/tables/game-build.ts';
import { writeContentPolicy } from './scripts/content-policy.mjs';
import { digestGames } from './scripts/games-digest.mjs';
import { serveSite } from './scripts/serve-site.mjs';

export default defineConfig(({ mode }) => {
  const isForBrowserTests = mode === 'browser-tests';
  const testPages = isForBrowserTests
    ? readdirSync('tests/pages')
        .filter((name) => name.endsWith('.html'))
        .map((name) => `tests/pages/${name}`)
    : [];
  // The default runs git only when the variable is undefined; one set to an empty string stays
  // empty.
  const { VITE_RELEASES_API_URL: releaseCheckAddress, VITE_BUILD_COMMIT: commit = readCommit() } = loadEnv(
    mode,
    process.cwd(),
  );
  // Values under define are inserted as expressions, so strings need JSON.stringify to arrive
  // quoted.
  return {
    // The site may lie in any folder of a server.
    base: './',
    plugins: [
      react(),
      fetchAppWithEntry(),
      writeContentPolicy(releaseCheckAddress),
      serveSite(releaseCheckAddress),
    ],
    worker: { format: 'es' },
    define: {
      'import.meta.env.VITE_HAS_AUDIO_ENGINE': existsSync('public/fmod/fmodstudio.js'),
      'import.meta.env.VITE_BUILD_COMMIT': JSON.stringify(commit),
      'import.meta.env.VITE_GAMES_DIGEST': JSON.stringify(digestGames('public')),
      'import.meta.env.VITE_SMALL_DUNGEON_VERSIONS': JSON.stringify(
        GAME_BUILDS.filter((build) => !hasRealGame(build)),
      ),
    },
    build: {
      target: 'es2022',
      outDir: isForBrowserTests ? '.cache/test-site' : 'dist',
      emptyOutDir: true,
      chunkSizeWarningLimit: 1500,
      rolldownOptions: { input: ['index.html', ...testPages] },
    },
  };
});

/** The present one; empty where the project lies in no repository of its own. */
function readCommit(): string {
  // Without this check git would search the parent folders and could report the commit of an
  // enclosing repository.
  if (!existsSync('.git')) return '';
  try {
    return execFileSync('git', ['rev-parse', 'HEAD'], { encoding: 'utf8' }).trim();
  } catch {
    // Reached when git is not installed or HEAD has no commit yet.
    return '';
  }
}

/** The entry file imports the app late; named in the page, the app's files are fetched along with it. */
function fetchAppWithEntry(): Plugin {
  return {
    name: 'fetch-app-with-entry',
    transformIndexHtml: {
      order: 'post',
      handler(_html, { bundle = {}, chunk, path }) {
        const app = Object.values(bundle).find((file) => file.type === 'chunk' && file.name === 'app');
        // The dev server passes no bundle, so no tags are added there, nor to a page whose entry
        // never imports the app dynamically.
        if (app?.type !== 'chunk' || !chunk?.dynamicImports.includes(app.fileName)) return;
        // Relative addresses match the base: from /tests/pages/a.html, assets/app.js becomes
        // ../../assets/app.js.
        const link = (rel: string, file: string): HtmlTagDescriptor => ({
          tag: 'link',
          attrs: { rel, crossorigin: true, href: posix.relative(posix.dirname(path), `/${file}`) },
          injectTo: 'head',
        });
        const stylesheets = [...(app.viteMetadata?.importedCss ?? [])];
        return [link('modulepreload', app.fileName), ...stylesheets.map((file) => link('stylesheet', file))];
      },
    },
  };
}
