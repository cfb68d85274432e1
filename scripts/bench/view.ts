/*
 * Opens one page with a running game and prints, one after the other, its frames at rest, the
 * delay of a step, the cost of a frame, the time of a level change and the growth of memory. The
 * functions given to page.evaluate run in the browser and reach the view through its window; only
 * plain values come back. All measurements share that page, so their order matters: each leaves
 * its options and its level to the next.
 */
import type { Page } from 'playwright-core';
import type { FrameTimes } from '../../tests/pages/view-figures';
import type { WorldViewTestWindow } from '../../tests/pages/world-view';
import { openTestSite } from '../../tests/test-site';

// How the 3D view fares on a whole level, drawn without a GPU.

const LEVEL_CHANGES = 100;
/**
 * The start options are JSON, whose quotes and brackets must be encoded to pass through the query.
 */
const PATH = `tests/pages/world-view.html?start=${encodeURIComponent('["playmode:debug","!legacy","number_pad:0","fruit:seed 5"]')}`;

const site = await openTestSite();
try {
  const page = await site.browser.newPage({ viewport: { width: 1280, height: 720 } });
  await page.goto(new URL(PATH, site.address).href);
  // A running connection isn't enough: until the first tiles have come there is no level to
  // measure.
  await page.waitForFunction(() => {
    const { gameUiStore, worldView } = window as unknown as WorldViewTestWindow;
    return gameUiStore.getState().connectionState === 'running' && worldView.tileRenderer.tileMap.size > 0;
  });
  await printFramesAtRest(page);
  await printStepDelays(page);
  await printFrameCost(page);
  await printLevelChange(page);
  await printMemory(page);
} finally {
  await site.close();
}

async function printFramesAtRest(page: Page): Promise<void> {
  // The start has its glides and fades.
  await page.waitForTimeout(4000);
  const frames = await page.evaluate(() => {
    const { worldView, countFrames } = window as unknown as WorldViewTestWindow;
    return countFrames(worldView, 2000);
  });
  console.log(`at rest: ${frames} frames in 2 s`);
}

async function printStepDelays(page: Page): Promise<void> {
  const steps = await page.evaluate(async () => {
    const { worldView, measureStep } = window as unknown as WorldViewTestWindow;
    // A glide takes its time on purpose.
    worldView.setClientOptions({ ...worldView.core.clientOptions, animatedMovement: false });
    // Each key is followed by its opposite, left and right, then down and up, so the hero stays
    // near his start. The steps are awaited singly, so that none is timed together with the next.
    const done = [];
    for (const key of 'hljkhljkhljk') done.push(await measureStep(worldView, key));
    // Steps without a measurement come back as null and would break the sorting.
    return done.filter((step) => step !== null);
  });
  // Takes the element at half the length of the sorted list: the seventh of twelve, the sixth of
  // eleven. One slow step hardly moves it, as it would an average.
  const median = (read: (step: (typeof steps)[number]) => number) =>
    steps.map(read).sort((one, other) => one - other)[steps.length >> 1];
  console.log(
    `a step: answered after ${median((step) => step.answer).toFixed(1)} ms, on screen after ` +
      `${median((step) => step.shown).toFixed(1)} ms, ${median((step) => step.frames)} frames after the answer`,
  );
}

async function printFrameCost(page: Page): Promise<void> {
  for (const fpsMode of [false, true]) {
    const cost = await page.evaluate(async (isFirstPerson) => {
      const { worldView, measureFrameCost } = window as unknown as WorldViewTestWindow;
      worldView.setClientOptions({ ...worldView.core.clientOptions, fpsMode: isFirstPerson });
      return measureFrameCost(worldView);
    }, fpsMode);
    // The ratio sets the view against the same scene merged: 6 ms against 4 ms prints 1.50 times.
    const compare = ({ view, merged }: FrameTimes) =>
      `${view.toFixed(1)} ms, ${(view / merged).toFixed(2)} times the merged scene`;
    console.log(
      `a frame of ${cost.cells} cells and ${cost.sprites} sprites ${fpsMode ? 'in first person' : 'from above'}, ` +
        `${cost.drawCalls} draw calls: at rest ${compare(cost.atRest)}, in a fight ${compare(cost.inFight)}`,
    );
  }
  // Back to the view from above, so that the level changes after this aren't measured in first
  // person.
  await page.evaluate(() => {
    const { worldView } = window as unknown as WorldViewTestWindow;
    worldView.setClientOptions({ ...worldView.core.clientOptions, fpsMode: false });
  });
}

async function printLevelChange(page: Page): Promise<void> {
  const milliseconds = await page.evaluate(() => {
    const { worldView, measureLevelChange, visitLevel } = window as unknown as WorldViewTestWindow;
    return measureLevelChange(worldView, () => visitLevel(2));
  });
  console.log(
    `a new level: its last cell is drawn ${milliseconds.toFixed(0)} ms after the old one is cleared`,
  );
}

async function printMemory(page: Page): Promise<void> {
  // The first 20 changes fill what is kept for both levels, so that the difference below shows
  // what goes on growing.
  await changeLevels(page, 20);
  const before = await readMemory(page);
  await changeLevels(page, LEVEL_CHANGES);
  const after = await readMemory(page);
  console.log(
    `${LEVEL_CHANGES} level changes: textures ${before.textures} to ${after.textures}, ` +
      `geometries ${before.geometries} to ${after.geometries}, ` +
      `script memory ${before.megabytes.toFixed(1)} to ${after.megabytes.toFixed(1)} MB`,
  );
}

/** Each level is mapped whole; ends on level 2. */
async function changeLevels(page: Page, count: number): Promise<void> {
  await page.evaluate(async (changes) => {
    const { visitLevel, mapLevel } = window as unknown as WorldViewTestWindow;
    for (let change = 1; change <= changes; change += 1) {
      // Odd changes go to level 3 and even ones to level 2. As the hero starts on level 2, each is
      // a real change, and an even count brings him back there for the next call.
      await visitLevel(change % 2 ? 3 : 2);
      mapLevel();
    }
  }, count);
  await page.waitForTimeout(1000);
}

async function readMemory(page: Page) {
  const developerTools = await page.context().newCDPSession(page);
  // Without this, garbage not yet collected would count as memory in use.
  await developerTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await developerTools.send('Runtime.getHeapUsage');
  const { textures, geometries } = await page.evaluate(
    () => (window as unknown as WorldViewTestWindow).worldView.stage.renderer.info.memory,
  );
  return { textures, geometries, megabytes: usedSize / 2 ** 20 };
}
