/** What the page may load and do. A browser ignores the last rule outside the header. */
const POLICY = {
  'default-src': "'none'",
  'script-src': "'self' 'wasm-unsafe-eval'",
  'style-src': "'self'",
  'img-src': "'self' data: blob:",
  'media-src': "'self' blob:",
  'font-src': "'self' data:",
  'connect-src': "'self'",
  'worker-src': "'self'",
  'base-uri': "'none'",
  'form-action': "'none'",
  'frame-ancestors': "'none'",
};

/** The release check asks another host, if the build was given one. */
function listRules(releaseCheckAddress) {
  const host = releaseCheckAddress ? ` ${new URL(releaseCheckAddress).origin}` : '';
  return Object.entries(POLICY).map(([name, sources]) =>
    name === 'connect-src' ? `${name} ${sources}${host}` : `${name} ${sources}`,
  );
}

export function getContentPolicyHeaders(releaseCheckAddress) {
  return { 'Content-Security-Policy': listRules(releaseCheckAddress).join('; ') };
}

/** Puts the policy into the built pages too, for hosts that send no such header. */
export function writeContentPolicy(releaseCheckAddress) {
  const rules = listRules(releaseCheckAddress).filter((rule) => !rule.startsWith('frame-ancestors'));
  const tag = {
    tag: 'meta',
    attrs: { 'http-equiv': 'Content-Security-Policy', content: rules.join('; ') },
    injectTo: 'head-prepend',
  };
  return { name: 'write-content-policy', apply: 'build', transformIndexHtml: () => [tag] };
}
