/*
 * Runs PrebakedProjections against a stubbed fetch and a fake Image, so that a test decides which
 * manifest arrives and which pictures fail. The helper serves the manifest and waits until loading
 * has settled; missingImages steers the fake and requestedImages records what it was asked for,
 * both emptied before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PrebakedProjections } from './prebaked-projections';
import { buildVultureProjectionProfileSignature } from './projection-profile';

const FLOOR = { category: 'floor', name: 'FLOOR_ICE_0_0', projection: 'iso_floor' } as const;
/**
 * The key has to equal the one that find builds for FLOOR with the floor projection. The path
 * mixes "./" with a backslash, so finding 'art/prebaked/ice.png' also proves that paths are
 * cleaned.
 */
const ENTRIES = { 'floor.FLOOR_ICE_0_0|family:floor|face:none': './prebaked\\ice.png' };

let missingImages: string[] = [];
let requestedImages: string[] = [];

class FakeImage {
  src = '';
  decode(): Promise<void> {
    requestedImages.push(this.src);
    return missingImages.includes(this.src) ? Promise.reject(new Error('404')) : Promise.resolve();
  }
}

beforeEach(() => {
  missingImages = [];
  requestedImages = [];
  vi.stubGlobal('Image', FakeImage);
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

async function load(manifest: unknown, status = 200) {
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify(manifest), { status }));
  const pictures = new PrebakedProjections('art');
  await pictures.ensureVulturePrebakedProjectionManifest();
  return pictures;
}

test('a picture that was missing is asked for again when it is next drawn', async () => {
  missingImages = ['art/prebaked/ice.png'];
  const pictures = await load({
    profileSignature: buildVultureProjectionProfileSignature(),
    entries: ENTRIES,
  });
  // From here on the picture can be had. The first find still answers null, but it starts the
  // second request, whose result waitFor polls for.
  missingImages = [];
  expect(pictures.find(FLOOR, { family: 'floor' })).toBeNull();
  await vi.waitFor(() =>
    expect(pictures.find(FLOOR, { family: 'floor' })).toMatchObject({ src: 'art/prebaked/ice.png' }),
  );
  expect(requestedImages).toHaveLength(2);
  expect(pictures.find(FLOOR, { family: 'sn', face: 'south' })).toBeNull();
});

test('pictures of another profile are never used', async () => {
  // Only the first match is replaced, so a single coordinate differs by 0.0001. That is enough,
  // since signatures are compared as whole strings.
  const profileSignature = buildVultureProjectionProfileSignature().replace('0.2165', '0.2166');
  const pictures = await load({ profileSignature, entries: ENTRIES });
  expect([pictures.find(FLOOR, { family: 'floor' }), requestedImages]).toEqual([null, []]);
});

// The second row's 'x' matches no profile either, but empty entries are refused before signatures
// are compared, hence the warning.
test.each([
  ['nothing is there', {}, 404, 'HTTP 404'],
  ['it names no picture', { profileSignature: 'x', entries: {} }, 200, 'Invalid manifest payload'],
  ['it lacks the profile', { entries: ENTRIES }, 200, 'Invalid manifest payload'],
])('the art does without a manifest where %s', async (_name, manifest, status, reason) => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const pictures = await load(manifest, status);
  expect(pictures.find(FLOOR, { family: 'floor' })).toBeNull();
  expect(warn).toHaveBeenCalledWith(
    "Failed to load Vulture prebaked projection manifest from 'art/prebaked/projection-manifest.json':",
    expect.objectContaining({ message: reason }),
  );
});
