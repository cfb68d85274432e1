/*
 * Tests the ordering of versions and the whole release check against a stubbed fetch, so nothing
 * goes over the network. Each test gives the answer that the stub returns, then compares the
 * result object, including its error texts. The client's own version counts as 1.5.0 throughout.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { checkForNewerReleases } from './release-feed';
import { compareSemanticVersions, parseSemanticVersion } from './semantic-version';

// The feed module reads these variables into constants when it loads, so they must be set before
// the imports run, which is what hoisting does.
vi.hoisted(() => {
  vi.stubEnv('VITE_RELEASE_REPOSITORY_OWNER', 'someone');
  vi.stubEnv('VITE_RELEASE_REPOSITORY_NAME', 'client');
  vi.stubEnv('VITE_RELEASES_API_URL', 'https://releases.test');
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const answerWith = (answer: () => Response | Promise<Response>) => {
  // The parameters are unused but give the mock its types, so that the address and request of the
  // last call can be read.
  const ask = vi.fn(async (_address: URL, _request: RequestInit) => answer());
  vi.stubGlobal('fetch', ask);
  return ask;
};

test('versions follow each other as they were released', () => {
  // Listed from oldest to newest: 9 before 10 and 2 before 11 as numbers, numbers before words,
  // "alpha" before "alpha.1", and the finished 1.6.0 after all its prereleases.
  const versions = ['1.5.9', '1.5.10', 'v1.6.0-2', '1.6.0-11', '1.6.0-alpha', '1.6.0-alpha.1', '1.6.0-beta'];
  versions.push('1.6.0-rc', '1.6.0', '1.10.0', '2.0.0');
  const parsed = versions.map((text) => parseSemanticVersion(text) ?? expect.fail(text));
  // Sorting starts from the reversed list, so a comparison that left everything in place would not
  // pass.
  expect(parsed.toReversed().sort(compareSemanticVersions)).toEqual(parsed);

  const strays = ['1.6', '1.6.0.1', 'V1.6.0', '1.6.0+build.7', 'release-7', ''];
  expect(strays.map(parseSemanticVersion)).toEqual(strays.map(() => null));
});

test('the releases newer than the client are listed, the newest first', async () => {
  // Trimming makes " v1.6.0 " the same tag as the later "v1.6.0", which is dropped. "1.6.0" is
  // another tag of equal version, so the names decide and the one with "v" comes first. The
  // prerelease flag is ignored, 1.5.0 is not newer than itself, and the draft and the malformed
  // entries fall out.
  const ask = answerWith(() =>
    Response.json([
      { tag_name: 'v1.6.0-beta.2', body: ' ', html_url: null },
      {
        tag_name: ' v1.6.0 ',
        body: ' Rain falls. ',
        html_url: 'https://releases.test/v1.6.0',
        prerelease: true,
      },
      { tag_name: '1.5.1' },
      { tag_name: 'v1.5.0' },
      { tag_name: '1.6.0' },
      { tag_name: 'v1.6.0', body: 'The same tag again' },
      { tag_name: 'release-7' },
      { tag_name: 'v2.0.0', draft: true },
      { tag_name: 3 },
      ['v3.0.0'],
      null,
    ]),
  );
  const bare = { releaseNotesMarkdown: null, releasePageUrl: null };
  expect(await checkForNewerReleases()).toEqual({
    currentVersion: '1.5.0',
    latestVersion: 'v1.6.0',
    hasUpdate: true,
    newerTags: [
      {
        name: 'v1.6.0',
        version: 'v1.6.0',
        releaseNotesMarkdown: 'Rain falls.',
        releasePageUrl: 'https://releases.test/v1.6.0',
      },
      { ...bare, name: '1.6.0', version: 'v1.6.0' },
      { ...bare, name: 'v1.6.0-beta.2', version: 'v1.6.0-beta.2' },
      { ...bare, name: '1.5.1', version: 'v1.5.1' },
    ],
    error: null,
  });
  const [address, request] = ask.mock.lastCall ?? [];
  expect(String(address)).toBe('https://releases.test/repos/someone/client/releases?per_page=100');
  expect(request?.cache).toBe('no-store');
});

test.each<[string, () => Response | Promise<Response>]>([
  [
    'GitHub release request failed (403 rate limited).',
    () => new Response('', { status: 403, statusText: 'rate limited' }),
  ],
  ['GitHub release request failed (404).', () => new Response('', { status: 404 })],
  ['GitHub releases response was invalid.', () => Response.json({ message: 'Moved' })],
  ['Failed to fetch', () => Promise.reject(new TypeError('Failed to fetch'))],
  ['Failed to check GitHub releases.', () => Promise.reject(new Error())],
])('a check that fails says "%s"', async (error, answer) => {
  answerWith(answer);
  expect(await checkForNewerReleases()).toMatchObject({ error, hasUpdate: false, latestVersion: null });
});

test('an answer that stalls half-way ends the check', async () => {
  const timer = new AbortController();
  // The test holds the signal itself, so it can let the time run out at once.
  vi.spyOn(AbortSignal, 'timeout').mockReturnValue(timer.signal);
  answerWith(() => {
    const body = new ReadableStream({
      start(stream) {
        // The JSON breaks off here, so the headers have arrived and the check is left waiting in
        // the reading of the body until the abort.
        stream.enqueue(new TextEncoder().encode('[{"tag_name":'));
        timer.signal.addEventListener('abort', () => stream.error(timer.signal.reason));
      },
    });
    return new Response(body);
  });
  const check = checkForNewerReleases();
  // The abort waits for a later task, by which time the request has been made and its body is
  // being read.
  setTimeout(() => timer.abort());
  expect((await check).error).toBe('GitHub release request timed out.');
});
