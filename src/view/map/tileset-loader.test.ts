/*
 * Checks how tilesets are loaded, with images and canvases replaced by fakes so that a test
 * decides when an image arrives or fails. createLoader sets a loader on a minimal view, and its
 * load function chooses a tileset and returns the image requested last. After arrive or fail,
 * settle lets the waiting promises run before the tileset in use, the reported changes and the
 * loading sign are compared. The lists of requested images and drawn tiles are shared by the tests
 * and emptied before each.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { normalizeClientOptions } from '../../config/client-options-normaliser';
import { DEFAULT_TILESET_PATH } from '../../config/tileset-table';
import { TilesetLoader } from './tileset-loader';

/** Images that arrive when the test says so. */
const requestedImages: FakeImage[] = [];

class FakeImage {
  src = '';
  width = 1280;
  /**
   * With tiles of 32 pixels this is 40 columns by 37 rows, or 1480 tiles, so the background tile
   * 1476 expected below lies in the last row.
   */
  height = 1184;
  readonly decode = () => this.arrival;
  arrive!: () => void;
  fail!: () => void;
  /**
   * The promise runs its function at once, which sets arrive and fail. Both are declared above it,
   * because a field declared later could be reset to undefined.
   */
  private readonly arrival = new Promise<void>((resolve, reject) => {
    this.arrive = resolve;
    this.fail = () => reject(new Error('404'));
  });

  constructor() {
    requestedImages.push(this);
  }
}

const drawnTiles: { image: unknown; tileIndex: number }[] = [];

function createFakeCanvas() {
  const canvas = { width: 0, height: 0, getContext: () => context };
  const context = {
    canvas,
    clearRect: () => {},
    // The numbers after the image are the place and width of the piece taken from it, so the index
    // is that of the source: x = 32 and y = 32 at size 32 give 1 * 40 + 1 = 41.
    drawImage: (image: unknown, x: number, y: number, size: number) =>
      drawnTiles.push({ image, tileIndex: (y / size) * 40 + x / size }),
    getImageData: () => ({ data: new Uint8ClampedArray(4) }),
  };
  return canvas;
}

beforeEach(() => {
  requestedImages.length = 0;
  drawnTiles.length = 0;
  vi.stubGlobal('Image', FakeImage);
  vi.stubGlobal('document', { createElement: createFakeCanvas });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

function createLoader(runtimeVersion = '3.6.7') {
  const core = {
    clientOptions: normalizeClientOptions({}),
    resolveRuntimeVersion: () => runtimeVersion,
  };
  const publisher = { isLoading: false, setTilesetCompilationLoadingVisible: vi.fn() };
  const frameClock = { requestFrame: vi.fn() };
  const connection = { runtimeObjectTileIndexByObjectId: null };
  const view = { core, publisher, frameClock, connection };
  const loader = new TilesetLoader(view as unknown as ConstructorParameters<typeof TilesetLoader>[0]);
  const reportChange = vi.fn();
  const load = (tilesetPath: string) => {
    // Set before loading, since the loader reads the background settings from the core and not
    // from the options it is passed.
    core.clientOptions = normalizeClientOptions({ tilesetPath });
    // The path is put in again so that it reaches the loader as given, whatever the normaliser
    // makes of it.
    loader.loadTilesetTexture({ ...core.clientOptions, tilesetPath }, reportChange);
    return requestedImages[requestedImages.length - 1];
  };
  // What the loading sign was last told, or undefined if it was told nothing.
  const isLoadingShown = () => publisher.setTilesetCompilationLoadingVisible.mock.lastCall?.[0];
  return { loader, load, isLoadingShown, reportChange, frameClock };
}

/** Lets everything run that waits for an image. */
const settle = () => new Promise((resolve) => setTimeout(resolve));

test('of two tilesets chosen in a row the later one is shown, whatever arrives first', async () => {
  const { loader, load, isLoadingShown, reportChange } = createLoader();
  const earlier = load(DEFAULT_TILESET_PATH);
  const later = load('assets/3.6/DawnHack.bmp');
  later.arrive();
  await settle();
  // This load has request number 1 while the loader is at 2, so it stops without reporting a
  // change.
  earlier.arrive();
  await settle();
  expect(loader.loadedTileset?.source.image).toBe(later);
  expect(reportChange).toHaveBeenCalledTimes(1);
  expect(isLoadingShown()).toBe(false);
});

test('a tileset that fails to load leaves the one in use whole', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const { loader, load, isLoadingShown } = createLoader();
  load(DEFAULT_TILESET_PATH).arrive();
  await settle();
  const { loadedTileset } = loader;
  const broken = load('assets/3.6/NetHack Modern.bmp');
  expect(isLoadingShown()).toBe(true);
  broken.fail();
  await settle();
  // The settings in force are now those of the broken one.
  loader.captureTilesetBackgroundReferenceTile();
  // Compares identity: adding the background again would make a new object, even with equal
  // values.
  expect(loader.loadedTileset).toBe(loadedTileset);
  expect(loadedTileset).toMatchObject({
    backgroundTile: { tileIndex: 1476 },
    backgroundRemoval: { tilesetBackgroundRemovalMode: 'solid', tilesetSolidChromaKeyColorHex: '#466d6c' },
  });
  expect(isLoadingShown()).toBe(false);
  expect(warn).toHaveBeenCalledWith(
    'Failed to load tileset atlas: assets/3.6/NetHack Modern.bmp',
    expect.any(Error),
  );
});

test('the isometric tileset is being loaded until the hero has his picture', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // Runs the callback of a frame as a timer, since no frames are drawn here.
  vi.stubGlobal('requestAnimationFrame', setTimeout);
  const config = { ok: true, text: async () => 'monster.PM_KNIGHT = "knight.png" -30 -41' };
  vi.stubGlobal('fetch', async (url: string) => (url.endsWith('.conf') ? config : { ok: false }));
  const { loader, load, isLoadingShown, reportChange, frameClock } = createLoader();
  const hero = { category: 'monster', name: 'PM_KNIGHT', projection: 'sprite' } as const;
  // Plays the part of a frame that draws the hero. Asking for his picture is what starts its
  // loading; the loader hides the sign only when no picture is still being prepared.
  reportChange.mockImplementation(() => loader.vultureTileset?.pictureSprite(hero));
  load('vulture:assets/vulture/win/vulture/gamedata');
  await vi.waitFor(() => expect(requestedImages).toHaveLength(1));
  await settle();
  expect([isLoadingShown(), frameClock.requestFrame.mock.calls.length]).toEqual([true, 0]);
  requestedImages[0].arrive();
  await vi.waitFor(() =>
    expect([isLoadingShown(), frameClock.requestFrame.mock.calls.length]).toEqual([false, 1]),
  );
});

test('an image that arrives after the end of the view changes nothing, and an unknown tileset leaves none', async () => {
  const { loader, load, reportChange } = createLoader();
  load(DEFAULT_TILESET_PATH).arrive();
  await settle();
  // No entry is found for this path, so the tileset is dropped and the change reported within the
  // call, with no need to settle.
  load('user:gone');
  expect(loader.loadedTileset).toBeNull();
  expect(reportChange).toHaveBeenCalledTimes(2);

  const late = load(DEFAULT_TILESET_PATH);
  // Raises the request number, which makes the load under way stale before its image arrives.
  loader.dispose();
  late.arrive();
  await settle();
  expect(loader.loadedTileset).toBeNull();
  expect(reportChange).toHaveBeenCalledTimes(2);
});

test('the "5.0" build gets an older atlas in its own layout, with what that lacks from the same art', async () => {
  const { loader, load } = createLoader('5.0');
  const legacy = load(DEFAULT_TILESET_PATH);
  legacy.arrive();
  await settle();
  // Preparing the older atlas has asked for a second image by now, from which the missing tiles
  // are taken.
  const fuseBase = requestedImages[requestedImages.length - 1];
  expect(fuseBase.src).toBe('assets/5.0/Nevanda.png');
  // 1856 / 32 = 58 rows of 40 tiles give the 2320 of the newer layout. It has to be set before the
  // image arrives and is measured.
  fuseBase.height = 1856;
  fuseBase.arrive();
  await settle();
  expect(loader.loadedTileset?.layoutVersion).toBe('5.0');
  expect(loader.loadedTileset?.atlas).toMatchObject({ columns: 40, tileCount: 2320, tileSize: 32 });
  // The first monsters in both their pictures, and the displacer beast, which only the newer layout has.
  expect(drawnTiles[0]).toEqual({ image: legacy, tileIndex: 0 });
  expect(drawnTiles[3]).toEqual({ image: legacy, tileIndex: 1 });
  expect(drawnTiles[82]).toEqual({ image: fuseBase, tileIndex: 82 });
  // Two pictures for each monster and one monster more put the older atlas behind: 84 / 2 - 1 =
  // 41.
  expect(drawnTiles[84]).toEqual({ image: legacy, tileIndex: 41 });
});
