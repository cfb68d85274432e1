/*
 * Runs real games in the browser and checks the drawn world: levels and steps in each build, a
 * crowd of monsters under changing options, and a browser that refuses WebGL. The page offers the
 * running view, its store and measuring helpers on its window. Tests go through startGame first,
 * and through mapLevel before they measure what is drawn, since both wait for states that the
 * measurements rely on.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { ClientOptions } from '../src/config/client-options';
import { RUNTIME_VERSIONS, type RuntimeVersion } from '../src/config/runtime-version';
import { startBrowser } from './browser-fixture';
import type { WorldViewTestWindow } from './pages/world-view';

const { browserTest } = startBrowser();

/** SLASH'EM knows a debugging player by the name, the other builds by the option. */
function getGamePath(build: RuntimeVersion): string {
  // The options travel as JSON in the address, whose quotes and brackets must be encoded.
  // number_pad:0 makes letters such as h and j move the hero, which the steps below need.
  const start = encodeURIComponent(JSON.stringify(['playmode:debug', '!legacy', 'number_pad:0']));
  return `tests/pages/world-view.html?build=${build}&start=${start}&name=wizard`;
}

async function startGame(page: Page): Promise<void> {
  // A running connection is not enough: the loading screen must be gone and at least one tile be
  // on the map.
  await page.waitForFunction(() => {
    const { gameUiStore, worldView } = window as unknown as WorldViewTestWindow;
    const { connectionState, loadingVisible } = gameUiStore.getState();
    return connectionState === 'running' && !loadingVisible && worldView.tileRenderer.tileMap.size > 0;
  });
}

/** Shows the whole level and waits until it is drawn. */
async function mapLevel(page: Page): Promise<void> {
  await page.evaluate(() => (window as unknown as WorldViewTestWindow).mapLevel());
  await page.waitForFunction(
    () => (window as unknown as WorldViewTestWindow).worldView.tileRenderer.tileMap.size > 200,
  );
  // The tile map fills before the picture is on the screen, so the drawing gets half a second
  // more.
  await page.waitForTimeout(500);
}

function measureDrawnShare(page: Page): Promise<number> {
  return page.evaluate(() => (window as unknown as WorldViewTestWindow).measureDrawnShare());
}

for (const build of RUNTIME_VERSIONS) {
  browserTest(
    `a game of ${build} shows its levels, walks the hero, and leaves nothing behind when it is left`,
    async ({ page, picture }) => {
      await startGame(page);
      await mapLevel(page);
      expect(await measureDrawnShare(page)).toBeGreaterThan(0.03);
      await picture(`level ${build}`);

      const steps = await page.evaluate(async () => {
        const { worldView, measureStep } = window as unknown as WorldViewTestWindow;
        const done = [];
        // The eight directions are tried one after the other, as each step starts where the last
        // one ended. Steps that could not be measured give null and are dropped; one good step is
        // enough, since walls may block the others.
        for (const key of 'hjklyubn') done.push(await measureStep(worldView, key));
        return done.filter((step) => step !== null);
      });
      expect(steps.length, 'the hero is drawn where the steps lead').toBeGreaterThan(0);

      await page.evaluate(() => (window as unknown as WorldViewTestWindow).visitLevel(3));
      await mapLevel(page);
      expect(await measureDrawnShare(page)).toBeGreaterThan(0.03);
      const drawn = await page.evaluate(() => {
        const { worldView, countDrawnCells } = window as unknown as WorldViewTestWindow;
        return { faces: countDrawnCells(), cells: worldView.tileRenderer.tileMap.size };
      });
      // Faces that remain from the level before would make this number larger than that of the
      // cells in the map.
      expect(drawn.faces, 'nothing is left over from the old level').toBe(drawn.cells);

      const remains = await page.evaluate(() => {
        const { worldView, gameUiStore } = window as unknown as WorldViewTestWindow;
        worldView.dispose();
        // The second call is on purpose: disposing twice must neither throw nor change the result.
        worldView.dispose();
        // three.js counts here the textures and geometries it still holds on the GPU, so anything
        // not disposed of shows as more than 0.
        const { textures, geometries } = worldView.stage.renderer.info.memory;
        const { connectionState, question, textInput } = gameUiStore.getState();
        const elements = document.querySelectorAll('body > :not(script, #view), #view > *').length;
        return { textures, geometries, elements, connectionState, question, textInput };
      });
      expect(remains).toEqual({
        textures: 0,
        geometries: 0,
        elements: 0,
        connectionState: 'disconnected',
        question: null,
        textInput: null,
      });
      // Workers may end some time after the view is disposed of, so they get up to 12 seconds.
      await expect.poll(() => page.workers().length, { timeout: 12_000 }).toBe(0);
    },
    { path: getGamePath(build) },
  );
}

const CROWD = [
  'jackal',
  'newt',
  'gnome lord',
  'floating eye',
  'soldier ant',
  'tame kitten',
  'dwarf',
  'acid blob',
  'owlbear',
  'cockatrice',
];

browserTest(
  'a crowd of monsters is drawn as pictures, as characters and in first person, switched while the game runs',
  async ({ page, picture }) => {
    // Each change is laid over the options in force, so changes add up: the contrast set in the
    // second call still holds in the last, and after the characters tilesetMode has to be set back
    // to tiles. Returns how many monster billboards there are afterwards.
    const show = async (name: string, change: Partial<ClientOptions>) => {
      await page.evaluate((changed) => {
        const { worldView } = window as unknown as WorldViewTestWindow;
        worldView.setClientOptions({ ...worldView.core.clientOptions, ...changed });
      }, change);
      await page.waitForTimeout(700);
      await picture(`crowd ${name}`);
      expect(await measureDrawnShare(page)).toBeGreaterThan(0.03);
      return page.evaluate(
        () => (window as unknown as WorldViewTestWindow).worldView.entityBillboards.monsterBillboards.size,
      );
    };

    await startGame(page);
    await mapLevel(page);
    await page.evaluate(async (names) => {
      const { worldView, createMonster } = window as unknown as WorldViewTestWindow;
      for (const name of names) await createMonster(name);
      worldView.cameras.cameraDistance = 8;
    }, CROWD);
    const sprites = await show('in tiles', {});
    // More than half of the ten, so six are enough; the test does not depend on each monster
    // finding its place in view.
    expect(sprites).toBeGreaterThan(CROWD.length / 2);
    await show('smoothed afterwards, with more contrast', { antialiasing: 'fxaa', contrast: 0.1 });
    await show('as characters', { tilesetMode: 'ascii' });
    await show('in first person', { tilesetMode: 'tiles', fpsMode: true });
    expect(await show('in tiles again', { fpsMode: false })).toBeGreaterThan(CROWD.length / 2);
  },
  { path: getGamePath('3.6.7') },
);

browserTest(
  'a browser without a GPU renderer is told why, and nothing is left running',
  async ({ page }) => {
    await startGame(page);
    const outcome = await page.evaluate(() => {
      const { worldView, gameUiStore } = window as unknown as WorldViewTestWindow;
      worldView.dispose();
      // The real method is kept, so that 2D canvases still work while requests for other contexts
      // get null, as in a browser without WebGL.
      const { getContext } = HTMLCanvasElement.prototype;
      HTMLCanvasElement.prototype.getContext = function getFlatContext(
        this: HTMLCanvasElement,
        type: string,
      ) {
        return type === '2d' ? getContext.call(this, type) : null;
      } as typeof getContext;
      // The class is taken from the running view, and the new one gets the same adapter and mount
      // element, which dispose has emptied before.
      const WorldView = worldView.constructor as new (options: object) => unknown;
      const { uiAdapter, mountElement } = worldView.core;
      let reason = '';
      try {
        new WorldView({ uiAdapter, mountElement });
      } catch (error) {
        // The reason is in the cause of the error, not in its message, and is set only if the
        // constructor throws.
        reason = String((error as Error).cause);
      }
      const { connectionState } = gameUiStore.getState();
      return { reason, connectionState, elements: mountElement?.childElementCount };
    });
    expect(outcome).toEqual({
      reason: 'no_graphics',
      connectionState: 'disconnected',
      elements: 0,
    });
  },
  { path: getGamePath('3.6.7') },
);
