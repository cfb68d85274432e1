/*
 * Plays and operates the client by touch on emulated phones: walking, kicking, dialogs, sliders,
 * swipes from the edge and questions on very small screens. swipe sends raw touch events, readHero
 * and readTurn read the outcome from the game's store, and listUnreachableButtons and
 * measureQuestion judge the layout by what the browser finds at a point. Since the page answers a
 * touch some time later, results are mostly polled and not read once.
 */
import type { CDPSession, Page } from 'playwright-core';
import { expect } from 'vitest';
import { createQuestionState } from '../src/app/dialogs/question/question-fixture';
import type { QuestionDialogState } from '../src/view/interface/game-ui-state';
import { startBrowser } from './browser-fixture';
import { startGame } from './game-page';
import type { GameTestWindow } from './pages/game';

const { browserTest } = startBrowser();

const UPRIGHT = { width: 390, height: 844 };
const LYING = { width: 844, height: 390 };

/**
 * One finger; it goes from the middle of the page if nothing else is said, in a fifth of a second, however slow the page
 * is. It rests before it is lifted, or what it pushes would roll on, and the next tap would only stop that.
 */
async function swipe(page: Page, dx: number, dy: number, from?: { x: number; y: number }): Promise<void> {
  const { width, height } = page.viewportSize() ?? UPRIGHT;
  const { x, y } = from ?? { x: width / 2, y: height / 2 };
  // Playwright's touchscreen can only tap, so a moving finger needs the DevTools protocol, which
  // also lets the events carry their own timestamps.
  const session: CDPSession = await page.context().newCDPSession(page);
  const startedAt = Date.now() / 1000;
  // share is the part of the way already gone, and seconds the time since the start. The protocol
  // counts time in seconds, hence the division above, and wants no touch points when the finger is
  // lifted.
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', share: number, seconds: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: x + share * dx, y: y + share * dy }],
      timestamp: startedAt + seconds,
    });
  await send('touchStart', 0, 0);
  // For dx = -90 from x = 195 the finger is at 150 after 30 ms and at 106.8 after 60 ms. The last
  // 1.8 pixels take 140 ms, so it is almost still when it is lifted.
  await send('touchMove', 0.5, 0.03);
  await send('touchMove', 0.98, 0.06);
  await send('touchMove', 1, 0.2);
  await send('touchEnd', 1, 0.2);
  await session.detach();
}

/**
 * Gives undefined as long as the store has no engine controller.
 */
function readHero(page: Page): Promise<{ x: number; y: number } | undefined> {
  return page.evaluate(
    () => (window as unknown as GameTestWindow).gameUiStore.getState().engineController?.core.playerPos,
  );
}

function readTurn(page: Page): Promise<number> {
  return page.evaluate(() => (window as unknown as GameTestWindow).gameUiStore.getState().playerStats.time);
}

/** Buttons beyond the edge of the screen, under something else, or too small for their texts. */
function listUnreachableButtons(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    const isReachable = (button: Element) => {
      const { left, right, top, bottom } = button.getBoundingClientRect();
      // Only the middle of the button is probed. A hit on a child, such as a label, counts as the
      // button; outside the viewport the hit is null, and contains(null) is false.
      const hit = document.elementFromPoint((left + right) / 2, (top + bottom) / 2);
      const isOnScreen = left >= 0 && top >= 0 && right <= innerWidth && bottom <= innerHeight;
      return isOnScreen && button.contains(hit) && button.scrollWidth <= button.clientWidth;
    };
    const buttons = document.querySelectorAll(
      '.vrl-mobile-bottom-button, .is-fixed-layout button, .vrl-mobile-actions-title-row button, .is-visible:is(.startup, #new-game-dialog) button',
    );
    // The texts are returned, and not a count, so that a failed test names the buttons. A page
    // without such buttons gives an empty list too, so open what is to be checked before calling
    // this.
    return [...buttons].filter((button) => !isReachable(button)).map((button) => button.textContent ?? '');
  });
}

browserTest(
  'a game is played with the fingers alone, upright and lying',
  async ({ page, picture }) => {
    await startGame(page);
    // Strings must match the whole name, or 'Menu' would also find 'Menu / Actions'. Where several
    // buttons share a name, the first is tapped, since Playwright refuses to tap an ambiguous
    // match.
    const tap = (name: string | RegExp) =>
      page
        .getByRole('button', { name, exact: typeof name === 'string' })
        .first()
        .tap();
    const start = await readHero(page);
    await swipe(page, -90, 0);
    // A swipe to the left is one step: x falls by one and y stays. The swipe back must then lead
    // to the very same place.
    await expect.poll(() => readHero(page)).toEqual({ x: (start?.x ?? 0) - 1, y: start?.y });
    await swipe(page, 90, 0);
    await expect.poll(() => readHero(page)).toEqual(start);

    for (const size of [UPRIGHT, LYING]) {
      const name = size === LYING ? 'lying' : 'upright';
      await page.setViewportSize(size);
      // The page writes its visible height into this property, so '390px' after turning the phone
      // shows that the layout has followed. Without the wait, buttons could be measured in their
      // old places.
      await expect
        .poll(() =>
          page.evaluate(() => document.documentElement.style.getPropertyValue('--vrl-mobile-visible-height')),
        )
        .toBe(`${size.height}px`);
      await tap('Menu / Actions');
      await picture(`touch ${name} actions`);
      expect(await listUnreachableButtons(page)).toEqual([]);

      await tap('Kick');
      await page.locator('.vrl-dialog-direction.is-visible').waitFor();
      await picture(`touch ${name} direction`);
      // The turn is read before the direction is given, as the kick takes its time only after
      // that.
      const turn = await readTurn(page);
      // The touch lands 40 pixels left of the middle, upright at (155, 422), and serves as the
      // answer to the question for a direction.
      await page.touchscreen.tap(size.width / 2 - 40, size.height / 2);
      await expect.poll(() => readTurn(page)).toBeGreaterThan(turn);
      await page.locator('.vrl-dialog-direction').waitFor({ state: 'detached' });

      await tap('Inventory');
      await page.locator('#inventory-dialog.is-visible').waitFor();
      // Each dialog is closed again before the next button is tapped, as an open one could lie
      // over it.
      await page.locator('#inventory-dialog .vrl-mobile-dialog-close').tap();
      await tap('Character');
      await page.locator('#character-dialog.is-visible').waitFor();
      await page.locator('#character-dialog .vrl-mobile-dialog-close').tap();
      await tap('Log');
      await tap('Close message log');
    }

    await tap('Menu / Actions');
    await tap('Menu');
    await tap('Exit to main menu');
    await tap('No');
    await page.locator('.vrl-dialog.startup.is-visible').waitFor();
    await tap('NetHack 3.6.7');
    await page.locator('#character-setup-dialog-choose.is-visible').waitFor();
    await expect.poll(() => listUnreachableButtons(page)).toEqual([]);
  },
  {
    path: 'tests/pages/game.html?build=3.6.7',
    context: { viewport: UPRIGHT, hasTouch: true, isMobile: true },
  },
);

browserTest(
  'long words find room on a narrow phone, and a tombstone on a low one',
  async ({ page, picture }) => {
    await startGame(page);
    // The context asks for Russian, so the buttons are found by their Russian names, which are
    // longer than the English ones and put the narrow layout to the test.
    await page.getByRole('button', { name: 'Меню / Действия' }).tap();
    await page.getByRole('button', { name: 'Ещё', exact: true }).tap();
    await page.locator('.vrl-mobile-actions-sections').waitFor();
    await picture('touch narrow');
    expect(await listUnreachableButtons(page)).toEqual([]);

    await page.setViewportSize({ width: 667, height: 375 });
    await page.evaluate(() => {
      const ui = (window as unknown as GameTestWindow).gameUiStore.getState();
      // The end of the game is written straight into the store, which spares the test a dying
      // hero. Sixteen lines make a tombstone that is high for a screen of 375 pixels.
      ui.setGameOver({ ...ui.gameOver, active: true, tombstoneLines: Array(16).fill('|') });
      ui.setNewGamePrompt({ visible: true, reason: null });
    });
    await page.locator('#new-game-dialog.is-visible').waitFor();
    await expect.poll(() => listUnreachableButtons(page)).toEqual([]);
    await picture('touch low tombstone');
  },
  {
    path: 'tests/pages/game.html?build=slashem',
    context: { viewport: { width: 360, height: 740 }, hasTouch: true, isMobile: true, locale: 'ru-RU' },
  },
);

browserTest(
  'a slider follows a finger that moves sideways, and none that scrolls past it',
  async ({ page }) => {
    await page.getByRole('button', { name: 'NetHack 3.6.7' }).tap();
    await page.getByRole('button', { name: 'Vorlith Options' }).tap();
    const slider = page.locator('.vrl-options-rows input[type=range]:enabled').first();
    await slider.scrollIntoViewIfNeeded();
    const before = await slider.inputValue();
    // The place is a fifth along the slider and is measured anew for each swipe, because scrolling
    // moves the slider under a fixed point. From there, 40 pixels to the right are meant to raise
    // or change its value.
    const findPlace = async () => {
      const { x, y, width, height } = (await slider.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
      return { x: x + width * 0.2, y: y + height / 2 };
    };
    const place = await findPlace();
    await swipe(page, 4, -90, place);
    // Waiting until the slider has moved on the screen proves that the page scrolled; only then
    // does an unchanged value mean that the slider let the finger pass.
    await expect.poll(findPlace).not.toEqual(place);
    expect(await slider.inputValue()).toBe(before);
    await swipe(page, 40, 4, await findPlace());
    await expect.poll(() => slider.inputValue()).not.toBe(before);
  },
  { context: { viewport: UPRIGHT, hasTouch: true, isMobile: true } },
);

browserTest(
  'a long swipe pushes what goes on sideways, and never leaves the page',
  async ({ page }) => {
    // Now there is a page to go back to.
    await page.goto(`${page.url()}?again`);
    const tap = (name: string) => page.getByRole('button', { name }).tap();
    // The finger starts 15 pixels from the left edge, where browsers may take a swipe as going
    // back, and ends at 375, still within the 390 pixels of the page.
    const swipeRight = async (...places: number[]) => {
      for (const y of places) await swipe(page, 360, 0, { x: 15, y });
    };
    await tap('NetHack 3.6.7');
    await swipeRight(40, 420, 800);
    await tap('Vorlith Options');
    const tabs = page.locator('.vrl-options-nav');
    const measureWay = () => tabs.evaluate(({ scrollLeft }) => scrollLeft);
    const { y, height } = (await tabs.boundingBox()) ?? { y: 0, height: 0 };
    const middle = y + height / 2;
    await swipe(page, -300, 0, { x: 350, y: middle });
    await expect.poll(measureWay).toBeGreaterThan(100);
    // The first swipe to the right brings the tabs back to 0. The next one finds nothing left to
    // scroll, which is when a browser could turn to its history instead.
    await swipeRight(middle);
    await expect.poll(measureWay).toBe(0);
    await swipeRight(middle, 420);
    await tap('Cancel');
    await tap('Top Scores');
    await swipeRight(420);
    await page.keyboard.press('Escape');
    await tap('Back');
    await page.locator('#character-setup-dialog-choose').waitFor({ state: 'detached' });
    // Only the second address contains 'again', so going back at any point above would show here.
    expect(page.url()).toContain('again');
  },
  { context: { viewport: UPRIGHT, hasTouch: true, isMobile: true, reducedMotion: 'reduce' } },
);

/**
 * Twelve long lines, more than the smallest screens are asked to show. The counts run from 2 to
 * 13, so the plural fits each of them.
 */
const LINES = Array.from({ length: 12 }, (_, index) => ({
  accelerator: 'abcdefghijkl'[index],
  selectionInput: 'abcdefghijkl'[index],
  menuIndex: index,
  text: `${index + 2} blessed elven arrows (in quiver)`,
  glyphChar: ')',
  isTileApplicable: true,
  tileIndex: 1,
}));

/** The lines of the title, and how many answers are seen at once. */
function measureQuestion(page: Page): Promise<{ titleLines: number; answers: number }> {
  return page.evaluate(() => {
    const title = document.getElementById('question-title') as HTMLElement;
    // Rounding absorbs fractions of a pixel: 41 pixels at a line height of 20 are 2 lines. The
    // style must give the line height in pixels, as 'normal' would end in NaN.
    const titleLines = Math.round(title.offsetHeight / Number.parseFloat(getComputedStyle(title).lineHeight));
    const answers = [...document.querySelectorAll('.vrl-choice-button, .vrl-pickup-item')].filter(
      (answer) => {
        const { left, right, top, bottom } = answer.getBoundingClientRect();
        // An answer counts only if it is hit both 4 pixels below its top and 4 above its bottom,
        // so one that is half scrolled away or covered is left out.
        return [top + 4, bottom - 4].every((y) =>
          answer.contains(document.elementFromPoint((left + right) / 2, y)),
        );
      },
    );
    return { titleLines, answers: answers.length };
  });
}

browserTest(
  'on the smallest phones a question leaves room for its answers, and a field for its keyboard',
  async ({ page, picture }) => {
    await startGame(page);
    // part is spread last and so wins over the defaults: the question with 'lines' switches
    // takesCount off again.
    const ask = (part: Partial<QuestionDialogState>) =>
      page.evaluate(
        (question) => (window as unknown as GameTestWindow).gameUiStore.setState({ question } as never),
        createQuestionState({
          text: 'What do you want to throw?',
          keys: LINES.map(({ accelerator }) => accelerator),
          takesCount: true,
          menuItems: LINES,
          ...part,
        }),
      );
    for (const [name, size, leastAnswers] of [
      ['upright', { width: 360, height: 640 }, 4],
      ['lying', { width: 640, height: 360 }, 1],
    ] as const) {
      await page.setViewportSize(size);
      for (const part of [
        { asks: 'item' },
        { asks: 'lines', takesCount: false, menuPageCount: 2 },
      ] as const) {
        await ask(part);
        await picture(`touch smallest ${name} ${part.asks}`);
        const { titleLines, answers } = await measureQuestion(page);
        expect(titleLines, `${name} ${part.asks}`).toBeLessThanOrEqual(2);
        expect(answers, `${name} ${part.asks}`).toBeGreaterThanOrEqual(leastAnswers);
      }
    }

    await page.evaluate(() => {
      (window as unknown as GameTestWindow).gameUiStore.setState({
        question: null,
        textInput: { text: 'What do you want to engrave here, or on whatever lies here?', maxLength: 80 },
      } as never);
    });
    const field = page.locator('#text-input-dialog input');
    await field.tap();
    await page.evaluate(() => {
      // No real keyboard opens here. The height is read-only on the prototype, so an own property
      // hides it, and the event tells the page to look again: 170 of 360 pixels are left.
      Object.defineProperty(visualViewport, 'height', { value: 170 });
      visualViewport?.dispatchEvent(new Event('resize'));
    });
    await picture('touch smallest keyboard');
    // A field without a box gives NaN, which fails the comparison instead of passing as a field at
    // the top.
    const { y, height } = (await field.boundingBox()) ?? { y: Number.NaN, height: 0 };
    expect(y + height).toBeLessThanOrEqual(170);
  },
  {
    path: 'tests/pages/game.html?build=3.6.7',
    context: { viewport: UPRIGHT, hasTouch: true, isMobile: true },
  },
);
