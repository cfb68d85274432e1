import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { getContentPolicyHeaders } from './content-policy.mjs';

/** Where the bundler puts a file whose name changes with its contents; copied files lie in folders of their own. */
const HASHED_FILE = /^\/assets\/[^/]+-[\w-]{8}\.\w+$/;

/**
 * How a preview server gives the site: with the content policy, and so that browsers keep files with a hash in their
 * name for ever. Of the others they ask each time whether they changed.
 */
export function serveSite(releaseCheckAddress) {
  return {
    name: 'serve-site',
    config: () => ({ preview: { headers: getContentPolicyHeaders(releaseCheckAddress) } }),
    configurePreviewServer({ middlewares, config }) {
      const site = resolve(config.root, config.build.outDir);
      middlewares.use((request, response, next) => {
        const [path] = (request.url ?? '').split('?');
        // A missing file is answered with the page, which nobody may keep in its place.
        if (HASHED_FILE.test(path) && existsSync(join(site, path))) {
          response.setHeader('Cache-Control', 'public, max-age=31536000, immutable');
        }
        next();
      });
    },
  };
}
