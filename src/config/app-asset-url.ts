const SCHEME = /^[a-z][a-z0-9+.-]*:/i;

/** The whole address of a file that is served with the app. */
export function resolveAppAssetUrl(path: string): string {
  if (SCHEME.test(path) || typeof location === 'undefined') return path;
  return new URL(path.replace(/^\/+/, ''), new URL('/', location.href)).href;
}
