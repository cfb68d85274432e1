const SCHEME = /^[a-z][a-z0-9+.-]*:/i;

/** The whole address of a file that is served with the app, for the page and its workers. */
export function resolveAppAssetUrl(path: string): string {
  if (SCHEME.test(path) || typeof location === 'undefined') return path;
  return new URL(path.replace(/^\/+/, ''), getAppRoot()).href;
}

/** A built app may lie in any folder of a site, and its scripts lie one folder deeper. */
function getAppRoot(): URL {
  return import.meta.env.PROD
    ? new URL(/* @vite-ignore */ '..', import.meta.url)
    : new URL('/', location.href);
}
