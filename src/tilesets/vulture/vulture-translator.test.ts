/*
 * Checks how the translator fetches its configuration and pictures, and when it reports progress.
 * Network, images and animation frames are replaced by fakes, so a test decides itself when a file
 * arrives or fails and when a frame begins. Drawing a glyph sets off the requests, the test
 * answers them, and passing a frame lets the answers take effect before anything is counted.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { VultureTilesetTranslator } from './vulture-translator';

/**
 * Inside the template string the double backslash is a single one, so the first path also checks
 * that "./tiles\ant.png" is asked for as "tiles/ant.png".
 */
const CONFIG = `
monster.PM_GIANT_ANT = "./tiles\\ant.png" -30 -41
monster.PM_KILLER_BEE = "tiles/bee.png" -30 -41
monster.default => monster.PM_GIANT_ANT
`;

const requestedImages = new Map<string, { arrive(): void; fail(): void }>();
let frames: (() => void)[] = [];
/**
 * Set anew before each test: a promise runs its function at once, so this is ready before anything
 * is fetched.
 */
let respond: (response: Partial<Response>) => void;
const fetchConfig = vi.fn();

class FakeImage {
  src = '';
  width = 60;
  height = 50;

  /**
   * The picture is filed under the address it has now, so src must be set before decoding starts.
   */
  decode(): Promise<void> {
    return new Promise((arrive, fail) => requestedImages.set(this.src, { arrive, fail }));
  }
}

beforeEach(() => {
  requestedImages.clear();
  frames = [];
  fetchConfig.mockReset();
  fetchConfig.mockReturnValue(
    new Promise((resolve) => {
      respond = resolve as typeof respond;
    }),
  );
  vi.stubGlobal('fetch', fetchConfig);
  vi.stubGlobal('Image', FakeImage);
  vi.stubGlobal('requestAnimationFrame', (callback: () => void) => frames.push(callback));
  // Vitest runs the returned function after the test, also when that failed, so faked timers don't
  // leak into the next one.
  return () => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  };
});

/** Lets everything that has arrived be taken in, and the next frame begin. */
async function passFrame(): Promise<void> {
  // A timer fires only after the chain of promises already settled has run through. With
  // setTimeout faked this would wait forever, so frames are passed before the clock is replaced.
  await new Promise((resolve) => setTimeout(resolve));
  // Emptying the list first leaves callbacks that are requested meanwhile to the next frame.
  for (const callback of frames.splice(0)) callback();
}

function createTranslator() {
  const onAssetReady = vi.fn();
  const translator = new VultureTilesetTranslator({ dataRootUrl: 'my/art//', onAssetReady });
  const context = { drawImage: vi.fn() };
  const target = { context: context as unknown as CanvasRenderingContext2D, size: 112, forBillboard: true };
  const draw = (glyph: number) => {
    // Without a tile index, the glyph number alone decides the picture.
    const cell = { glyph, tileIndex: null, tileX: null, tileY: null, materialKind: null, forBillboard: true };
    const lookup = translator.resolveLookupForTile(cell);
    return lookup !== null && translator.drawLookupTile({ ...target, lookup });
  };
  return { translator, onAssetReady, context, draw };
}

test('pictures are fetched when they are first drawn, and a frame with new ones is told once', async () => {
  const { translator, onAssetReady, context, draw } = createTranslator();
  expect([fetchConfig.mock.calls.length, translator.isAssetCompilationInProgress()]).toEqual([0, false]);
  expect([draw(0), translator.isAssetCompilationInProgress()]).toEqual([false, true]);
  respond({ ok: true, text: async () => CONFIG });
  await passFrame();
  expect(fetchConfig.mock.calls).toEqual([['my/art/config/vulture_tiles.conf']]);
  expect([onAssetReady.mock.calls.length, translator.isAssetCompilationInProgress()]).toEqual([1, false]);

  // Four draws lead to two requests: the repeated glyph shares one, and glyph 2 has no entry of
  // its own and falls back to the ant.
  expect([draw(0), draw(0), draw(1), draw(2)]).toEqual([false, false, false, false]);
  expect([...requestedImages.keys()]).toEqual(['my/art/tiles/ant.png', 'my/art/tiles/bee.png']);
  requestedImages.get('my/art/tiles/ant.png')?.arrive();
  requestedImages.get('my/art/tiles/bee.png')?.fail();
  // From here on, the map would show only new requests, such as a second try for the failed bee.
  requestedImages.clear();
  await passFrame();
  expect([onAssetReady.mock.calls.length, translator.isAssetCompilationInProgress()]).toEqual([2, false]);
  expect([draw(0), draw(1), draw(2)]).toEqual([true, false, true]);
  expect(context.drawImage).toHaveBeenCalledTimes(2);
  expect(requestedImages.size).toBe(0);
});

test('over a slow line, nobody but the first is missing until his picture is late', async () => {
  const { translator, draw } = createTranslator();
  translator.ensureAssetLoadingStarted();
  respond({ ok: true, text: async () => CONFIG });
  await passFrame();
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const ant = { category: 'monster', name: 'PM_GIANT_ANT', projection: 'sprite' } as const;
  const bee = { ...ant, name: 'PM_KILLER_BEE' };
  draw(0);
  expect(translator.isOnItsWay(ant)).toBe(true);
  // This is exactly the longest absence, at which the ant turns from loading to late.
  vi.advanceTimersByTime(400);
  expect(translator.isOnItsWay(ant)).toBe(false);
  // As the ant is late, the bee counts as late from the start, without a timer of its own.
  draw(1);
  expect(translator.isOnItsWay(bee)).toBe(false);
});

test('without its configuration the tileset draws nothing and says so once', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const { translator, onAssetReady, draw } = createTranslator();
  translator.ensureAssetLoadingStarted();
  respond({ ok: false, status: 404 });
  await passFrame();
  expect([draw(0), translator.isAssetCompilationInProgress()]).toEqual([false, false]);
  expect([fetchConfig.mock.calls.length, onAssetReady.mock.calls.length]).toEqual([1, 1]);
  expect(warn.mock.calls).toEqual([
    ["Failed to load Vulture tile config from 'my/art/config/vulture_tiles.conf':", new Error('HTTP 404')],
  ]);
  warn.mockRestore();
});

test('a tileset that was given up hears of nothing that arrives later', async () => {
  const { translator, onAssetReady, draw } = createTranslator();
  translator.ensureAssetLoadingStarted();
  respond({ ok: true, text: async () => CONFIG });
  await passFrame();
  draw(0);
  // The arrival is handled only after the current code has run, hence after the disposal below.
  requestedImages.get('my/art/tiles/ant.png')?.arrive();
  translator.dispose();
  await passFrame();
  expect([draw(0), translator.isAssetCompilationInProgress()]).toEqual([false, false]);
  expect([onAssetReady.mock.calls.length, fetchConfig.mock.calls.length]).toEqual([1, 1]);
});
