/*
 * Breaks the game in various ways, or starts it where a game already exists, and checks that the
 * player gets a message and a way on. The tests go through the menus with startHero, then either
 * wait for the running game or for the text of the failure. Faults are set up from outside, by
 * answering requests differently or by changing the worker, and are taken away again where the
 * next try has to succeed.
 */
import type { BrowserContextOptions, Page } from 'playwright-core';
import { expect } from 'vitest';
import { startBrowser } from './browser-fixture';

const { browserTest } = startBrowser();

/** In the open dialog on top; those before it may still be fading out. */
async function press(page: Page, name: string): Promise<void> {
  // Of several matches the last in document order is taken, which is the dialog added last.
  await page.locator('.vrl-dialog.is-visible').getByRole('button', { name, exact: true }).last().click();
}

/**
 * Has to begin at the choice of the version. It returns without waiting for the game, because some
 * tests expect the start to fail; the others call waitForGame next.
 */
async function startHero(page: Page, name: string): Promise<void> {
  await press(page, 'NetHack 5.0');
  await press(page, 'Random character');
  await page.getByRole('textbox').fill(name);
  await press(page, 'Start game');
}

async function waitForGame(page: Page): Promise<void> {
  // Both conditions count: the game object has to exist and the loading screen has to be gone.
  await page.waitForFunction(() => 'nethackGame' in window && !document.getElementById('loading'));
}

browserTest('a second tab says where the game is open, until it is left there', async ({ page }) => {
  await startHero(page, 'Tarn');
  await waitForGame(page);

  // A page of the same context shares its storage with the first, as two tabs of one browser do.
  // The fixture knows only the first page, so errors in this one are not collected and its picture
  // is taken by hand.
  const other = await page.context().newPage();
  await other.goto(page.url());
  await startHero(other, 'Hilda');
  await other.getByText('"Tarn" is being played in another tab').waitFor();
  await other.screenshot({ path: 'test-results/screenshots/open elsewhere.png', animations: 'disabled' });
  await press(other, 'Try again');
  await other.getByText('"Tarn" is being played in another tab').waitFor();

  // Closing the first tab gives the game up, so the same button now succeeds.
  await page.close();
  await press(other, 'Try again');
  await waitForGame(other);
});

browserTest('a view script that fails once is loaded by the next try', async ({ page, picture }) => {
  let isBroken = true;
  // The handler reads isBroken at each request, so setting it to false later is enough to let the
  // next one through.
  await page.route(/world-view-[^/]*\.js/, (route) => (isBroken ? route.abort() : route.continue()));
  await page.reload();
  await startHero(page, 'Tarn');
  await page.getByText('NetHack failed to initialize.').waitFor();
  await picture('view script failed');
  isBroken = false;
  await press(page, 'Try again');
  await waitForGame(page);
});

browserTest('a page from before an update offers to reload', async ({ page, picture }) => {
  const response = await page.request.get(page.url());
  // Only the first script address is replaced: src="/assets/index-abc.js" becomes
  // src="/assets/index-newer.js", so the page looks like one from another build.
  const updated = (await response.text()).replace(/src="[^"]*\.js"/, 'src="/assets/index-newer.js"');
  // What is gone is answered with the page of today.
  const answer = { contentType: 'text/html', body: updated };
  await page.route(/runtime-worker-[^/]*\.js/, (route) => route.fulfill(answer));
  // Only a fetch of the page's address gets the changed text; loading the page itself still goes
  // to the server.
  await page.route(page.url(), (route) =>
    route.request().resourceType() === 'fetch' ? route.fulfill(answer) : route.continue(),
  );
  await startHero(page, 'Tarn');
  await page.getByText('Vorlith has been updated.').waitFor();
  await picture('page outdated');
  await page.setViewportSize({ width: 390, height: 780 });
  await picture('page outdated on a phone');
  // The routes have to go before the reload, or the worker script would be answered with a page
  // again.
  await page.unrouteAll();
  await press(page, 'Reload the page');
  await startHero(page, 'Tarn');
  await waitForGame(page);
});

browserTest('a worker that closes by itself ends the game with a way back', async ({ page, picture }) => {
  await startHero(page, 'Tarn');
  await waitForGame(page);
  // The evaluation may be rejected because its worker is gone by then; the message awaited next
  // decides.
  for (const worker of page.workers()) await worker.evaluate(() => self.close()).catch(() => {});
  await page.getByText('The game has broken down.').waitFor();
  await picture('worker closed');
  await press(page, 'Return to main menu');
  await startHero(page, 'Hilda');
  await waitForGame(page);
});

browserTest('nothing under a question can be pressed', async ({ page, picture }) => {
  await startHero(page, 'Tarn');
  await waitForGame(page);
  // Reloading in the middle of a game and taking the same name again is what brings up the
  // question.
  await page.reload();
  await press(page, 'NetHack 5.0');
  await press(page, 'Random character');
  await page.getByRole('textbox').fill('Tarn');
  await page.keyboard.press('Enter');
  await page.getByText('Overwrite Saved Game?').waitFor();
  await picture('overwrite');
  const focused = page.locator(':focus');
  expect(await focused.textContent()).not.toBe('Overwrite');
  // Its lower edge looks out from under the question.
  const back = await page.locator('#character-setup-dialog-random .vrl-menu-action-cancel').boundingBox();
  // With a top of 600 and a height of 40, the click lands at 637, three pixels above the lower
  // edge.
  if (back) await page.mouse.click(back.x + back.width / 2, back.y + back.height - 3);
  expect(await page.getByText('Overwrite Saved Game?').isVisible()).toBe(true);
  expect(await page.getByText('Enter a name for your random character:').isVisible()).toBe(true);
});

const PHONE: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
};

for (const [device, context] of [
  ['desktop', {}],
  ['phone', PHONE],
] as const) {
  browserTest(
    `on a ${device} a full disk stays in sight while the player plays on, until his game is stored`,
    async ({ page, picture }) => {
      await startHero(page, 'Tarn');
      await waitForGame(page);
      const [worker] = page.workers();
      await worker.evaluate(() => {
        // The original put is kept inside makeRoom, which restores it. Until then every write to a
        // store in this worker throws what a full disk would throw.
        const { put } = IDBObjectStore.prototype;
        Object.assign(self, { makeRoom: () => Object.assign(IDBObjectStore.prototype, { put }) });
        IDBObjectStore.prototype.put = () => {
          throw new DOMException('', 'QuotaExceededError');
        };
      });
      const title = page.getByText('Your game is not saved!');
      // The first key may only close the game's greeting.
      for (const key of ['Enter', 's']) await page.keyboard.press(key, { delay: 300 });
      await title.waitFor();
      await press(page, 'Play on');
      const notice = page.getByRole('button', { name: 'Not saved' });
      await title.waitFor({ state: 'hidden' });
      await picture(`not saved on a ${device}`);
      await notice.click();
      // Room has to be made before the next try, which would otherwise fail as well.
      await worker.evaluate('makeRoom()');
      await press(page, 'Try again');
      await title.waitFor({ state: 'hidden' });
      expect(await notice.count()).toBe(0);
    },
    { context },
  );
}
