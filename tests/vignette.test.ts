/*
 * Reads single pixels drawn with the patched materials and compares them with expected colours.
 * The page's readPatchedColor draws one sample from a surface, a colour and a texel; read passes
 * it on and keeps the four channels of the first pixel.
 */
import { expect } from 'vitest';
import { startBrowser } from './browser-fixture';
import type { VignetteTestWindow } from './pages/vignette';

const { browserTest } = startBrowser();

browserTest(
  'materials darken with distance, sprites flash red without being tinted, empty blood is left out',
  async ({ page }) => {
    await page.waitForFunction(() => 'readPatchedColor' in window);
    const read = (sample: Parameters<VignetteTestWindow['readPatchedColor']>[0]) =>
      page.evaluate(
        (given) => (window as unknown as VignetteTestWindow).readPatchedColor(given).slice(0, 4),
        sample,
      );
    const white: [number, number, number, number] = [255, 255, 255, 255];
    const teal: [number, number, number, number] = [0, 100, 200, 255];

    expect(await read({ surface: 'mesh', color: '#ffffff', texel: white })).toEqual([255, 255, 255, 255]);
    // The sample is white, so what red lacks is the darkening: a red of 173 gives 1 - 173 / 255 =
    // 0.322.
    const darkened = async (distance: number, isFpsMode: boolean) =>
      1 - (await read({ surface: 'mesh', color: '#ffffff', texel: white, distance, isFpsMode }))[0] / 255;
    expect(await darkened(10, false)).toBeCloseTo(0.322, 2);
    expect(await darkened(10, true)).toBeCloseTo(0.468, 2);
    expect(await darkened(20, false)).toBeCloseTo(0.68, 2);
    expect(await darkened(60, true)).toBeCloseTo(0.68, 2);

    expect(await read({ surface: 'mesh', color: '#ff0000', texel: white })).toEqual([255, 0, 0, 255]);
    expect(await read({ surface: 'sprite', color: '#ffffff', texel: teal })).toEqual(teal);
    expect(await read({ surface: 'sprite', color: '#ff0000', texel: teal })).toEqual([255, 0, 0, 255]);
    // A mesh multiplies its colour, but a sprite moves towards red by what the colour lacks in
    // green and blue. #ff8080 lacks about half: (0, 100, 200) becomes (127, 50, 100).
    expect(await read({ surface: 'sprite', color: '#ff8080', texel: teal })).toEqual([127, 50, 100, 255]);

    const blood = { surface: 'mesh', color: '#ffffff', isBlood: true } as const;
    expect(await read({ ...blood, texel: [0, 0, 0, 255] })).toEqual([0, 0, 0, 0]);
    const thinBlood = await read({ ...blood, texel: [150, 0, 0, 120] });
    expect(thinBlood[1]).toBe(0);
    // The texel has no green, so green in the result can only come from a highlight, which the
    // thinner blood above must not have.
    const [red, green] = await read({ ...blood, texel: [150, 0, 0, 255] });
    expect(red).toBeGreaterThan(120);
    expect(green, 'pooled blood shines').toBeGreaterThan(0);
  },
  { path: 'tests/pages/vignette.html' },
);
