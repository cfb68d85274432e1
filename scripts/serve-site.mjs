import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { getContentPolicyHeaders } from './content-policy.mjs';
import { digestGames } from './games-digest.mjs';

/** Where the bundler puts a file whose name changes with its contents; copied files lie in folders of their own. */
const HASHED_FILE = /^\/assets\/[^/]+-[\w-]{8}\.\w+$/;

/** With a game's file the page names the games that it was built for, as "3.6.7-" and their digest. */
const GAMES_TAG = /[?&]vrl_rt=[^&]*-(\w+)/;

/**
 * How a preview server gives the site: with the content policy, and so that browsers keep files with a hash in their
 * name for ever. Of the others they ask each time whether they changed. A page that was opened before an update gets
 * none of the new games, and tells the player to reload it: it would look for their heroes in the wrong place.
 */
export function serveSite(releaseCheckAddress) {
  return {
    name: 'serve-site',
    config: () => ({ preview: { headers: getContentPolicyHeaders(releaseCheckAddress) } }),
    configurePreviewServer({ middlewares, config }) {
      const site = resolve(config.root, config.build.outDir);
      middlewares.use((request, response, next) => {
        const url = request.url ?? '';
        const [path] = url.split('?');
        const [, digest] = GAMES_TAG.exec(url) ?? [];
        if (digest && digest !== digestGames(site)) {
          response.statusCode = 404;
          return response.end();
        }
        // A missing file is answered with the page, which nobody may keep in its place.
        if (HASHED_FILE.test(path) && existsSync(join(site, path))) {
          response.setHeader('Cache-Control', 'public, max-age=31536000, immutable');
        }
        next();
      });
    },
  };
}
