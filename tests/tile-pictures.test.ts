/*
 * Checks tile drawing in a real browser: cutting sprites out, darkening, floors underneath, and
 * item icons against the map. The drawing and comparing happen in functions that the test page
 * puts on its window, and the tests here only send arguments and judge the returned numbers. That
 * is why each test first waits until its function exists.
 */
import { expect } from 'vitest';
import type { RuntimeVersion } from '../src/config/runtime-version';
import { BUILTIN_TILESET_DEFINITIONS, DEFAULT_TILESET_PATH } from '../src/config/tileset-table';
import type { TilePicture } from '../src/view/art/tile-atlas-art';
import { startBrowser, type TestPage } from './browser-fixture';
import type { TilePicturesTestWindow } from './pages/tile-pictures';

const { browserTest } = startBrowser();
const path = 'tests/pages/tile-pictures.html';
const options = { path };

browserTest(
  'every monster of every tileset is cut out of its background, and something is left of it',
  async ({ page }) => {
    await page.waitForFunction(() => 'findBadSprites' in window);
    for (const { path: tilesetPath, tileLayoutVersion } of BUILTIN_TILESET_DEFINITIONS) {
      const badSprites = await page.evaluate(
        (tileset) => (window as unknown as TilePicturesTestWindow).findBadSprites(...tileset),
        [tileLayoutVersion, tilesetPath] as [RuntimeVersion, string],
      );
      // The page returns a list of what failed, so an empty list passes. The path as message tells
      // which tileset broke.
      expect(badSprites, tilesetPath).toEqual([]);
    }
  },
  options,
);

/**
 * These numbers are places in a tileset, so they hold only for a layout that has these pictures
 * there; readPixel below is fixed to one build and the default tileset.
 */
const GIANT_ANT = 0;
const SWORD = 427;
const ROOM_FLOOR = 869;

function readPixel({ page }: TestPage, picture: TilePicture, place: [number, number]): Promise<number[]> {
  return page.evaluate((request) => (window as unknown as TilePicturesTestWindow).readPixel(...request), [
    '3.6.7',
    DEFAULT_TILESET_PATH,
    picture,
    place,
  ] as Parameters<TilePicturesTestWindow['readPixel']>);
}

browserTest(
  'darkness falls on what is painted, and a floor shows where a tile was cut out',
  async (testPage) => {
    await testPage.page.waitForFunction(() => 'readPixel' in window);
    const corner: [number, number] = [0, 0];
    const floor = await readPixel(testPage, { tileIndex: ROOM_FLOOR }, corner);
    const darkFloor = await readPixel(testPage, { tileIndex: ROOM_FLOOR, darkenFactor: 0.5 }, corner);
    // Half of an odd value is no whole number: a red of 101 gives 50.5, and both 50 and 51 pass.
    expect(Math.abs(darkFloor[0] - floor[0] / 2)).toBeLessThanOrEqual(1);
    expect([floor[3], darkFloor[3]]).toEqual([255, 255]);

    const sprite: TilePicture = { tileIndex: GIANT_ANT, isCutOut: true };
    // The corner of the cut-out sprite is empty, and darkening must leave it fully transparent
    // instead of laying a grey veil over it.
    expect(await readPixel(testPage, { ...sprite, darkenFactor: 0.5 }, corner)).toEqual([0, 0, 0, 0]);
    const floorUnderlay = { tileIndex: ROOM_FLOOR };
    // With a floor beneath, the same empty corner must show exactly the pixel that the floor has
    // alone.
    expect(await readPixel(testPage, { ...sprite, floorUnderlay }, corner)).toEqual(floor);
  },
  options,
);

browserTest(
  'an item looks the same in the interface as on the map, also where nobody chose a background tile',
  async ({ page }) => {
    await page.waitForFunction(() => 'compareWithIcon' in window);
    for (const backgroundTileId of [1476, 0]) {
      const difference = await page.evaluate(
        (tiles) => (window as unknown as TilePicturesTestWindow).compareWithIcon(...tiles),
        [SWORD, backgroundTileId] as [number, number],
      );
      expect(difference, `background tile ${backgroundTileId}`).toBe(0);
    }
  },
  options,
);
