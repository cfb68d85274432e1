/*
 * Imports a tileset through the dialogs, reloads the page and checks that a new game is drawn with
 * it. The tileset is a bitmap built in memory in a single loud colour, so a screenshot is enough
 * to tell whether it is in use: createMagentaAtlas makes the file and measureMagentaShare counts
 * its colour on the screen.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { WorldView } from '../src/view/world-view';
import { startBrowser } from './browser-fixture';

const { browserTest } = startBrowser();

/** An atlas all of one colour, with tiles of 8 pixels. */
function createMagentaAtlas(): Buffer {
  // A row takes 3 * 320 = 960 bytes, which divides by 4, so the rows need no padding as BMP would
  // otherwise demand. Tiles of 8 pixels make 40 columns and 37 rows.
  const [width, height, headerSize] = [320, 296, 54];
  const file = Buffer.alloc(headerSize + 3 * width * height);
  file.write('BM');
  // BMP numbers are little-endian at fixed offsets. Fields not written here stay zero from
  // Buffer.alloc, among them the compression, where zero means plain pixels.
  file.writeUInt32LE(file.length, 2);
  file.writeUInt32LE(headerSize, 10);
  file.writeUInt32LE(40, 14);
  file.writeUInt32LE(width, 18);
  file.writeUInt32LE(height, 22);
  file.writeUInt16LE(1, 26);
  file.writeUInt16LE(24, 28);
  for (let pixel = headerSize; pixel < file.length; pixel += 3) file.set([255, 0, 255], pixel);
  return file;
}

/** Of the page as the player sees it; light and dark alike. */
async function measureMagentaShare(page: Page): Promise<number> {
  const picture = (await page.screenshot()).toString('base64');
  return page.evaluate(async (data) => {
    const image = new Image();
    image.src = `data:image/png;base64,${data}`;
    await image.decode();
    const context = new OffscreenCanvas(image.width, image.height).getContext('2d');
    if (!context) return 0;
    context.drawImage(image, 0, 0);
    const pixels = context.getImageData(0, 0, image.width, image.height).data;
    let count = 0;
    for (let i = 0; i < pixels.length; i += 4) {
      const [red, green, blue] = pixels.subarray(i, i + 3);
      // The tests are relative to red, so shaded tiles count too: (200, 0, 200) and (60, 0, 60)
      // pass, while (40, 0, 40) is too dark and (200, 60, 200) too pale.
      if (red > 50 && green < red / 4 && Math.abs(red - blue) < red / 4) count += 1;
    }
    // Each pixel has four bytes, so 100 hits among 10,000 pixels give 400 / 40,000 = 0.01.
    return (4 * count) / pixels.length;
  }, picture);
}

browserTest(
  "the player's own tileset is still there after a reload, and the game is drawn with it",
  async ({ page, picture }) => {
    const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
    await press('NetHack 3.6.7');
    await press('Vorlith Options');
    await press('Manage Tile Sets');
    await press('+ Import New Tile Set');
    const file = { name: 'Magenta.bmp', mimeType: 'image/bmp', buffer: createMagentaAtlas() };
    await page.locator('#vrl-tileset-upload-file').setInputFiles(file);
    await press('Create Tile Set');
    await page.getByText('Edit Tile Set: Magenta (user)').waitFor();
    await picture('tileset manager');

    await press(/^Tileset Background Tile Picker/);
    // Keys go to the focused element, so the arrows must wait until a cell has the focus.
    await page.locator('.vrl-tile-cell:focus').waitFor();
    await page.keyboard.press('ArrowDown');
    await page.keyboard.press('ArrowRight');
    await page.keyboard.press('Enter');
    const selected = await page.getByText('Selected: tile #').textContent();
    // If the text has no number after the #, Number gives NaN, and the comparison fails as it
    // should.
    expect(Number(selected?.split('#')[1]), 'in the second line').toBeGreaterThan(2);
    await picture('tile picker');
    await page.keyboard.press('Escape');
    await press('Save Tile Set');
    await press('Done');
    await page.locator('#vrl-option-tilesetPath').selectOption({ label: 'Magenta (user)' });
    await press('Confirm');
    // The reload waits until the dialog is gone, so that confirming the options is over by then.
    await page.locator('#vrl-client-options-dialog').waitFor({ state: 'detached' });

    await page.reload();
    await press('NetHack 3.6.7');
    await press('Random character');
    await press('Start game');
    await page.waitForFunction(() => {
      const view = (window as { nethackGame?: WorldView }).nethackGame;
      return !document.getElementById('loading') && view?.core.hasSeenPlayerPosition;
    });
    // Of a small room a dialog leaves little to be seen.
    await expect.poll(() => measureMagentaShare(page), { timeout: 30_000 }).toBeGreaterThan(0.005);
    await picture('own tileset');
  },
  { timeout: 180_000 },
);
