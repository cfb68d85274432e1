/*
 * Answers the game's questions, menus and texts in a real browser and checks what the game
 * understood. Many tests go through `answer`: for each step it lets `bringUp` type the command and
 * a word, presses the step's keys and waits for the message in which the game reports the answer.
 * The lists of steps are shared, and the builds take different parts of them. The other tests
 * follow the focus through stacked dialogs, a hero's death, a choice of weapon, and taps on a
 * phone-sized screen.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { RuntimeVersion } from '../src/config/runtime-version';
import { startBrowser, type TestPage } from './browser-fixture';
import { press, readMessages, startGame } from './game-page';
import type { GameTestWindow } from './pages/game';

const { browserTest, browserTestsOnOnePage } = startBrowser();

/** What "#wizshow" is to bring up, the keys that answer it, and what the game understood. */
type Step = [word: string, keys: string, message: string];

/**
 * Where the game reports a number, it is the character code of the answer: 113 is q, 108 is l, 27
 * is Escape. The SLASH'EM test takes the second entry by its index, so the order matters.
 */
const QUESTIONS: Step[] = [
  ['yn', 'y', 'Yes.'],
  ['yn', 'Enter', 'No.'],
  ['yn', 'ArrowDown Enter', 'Yes.'],
  ['yn', 'x Escape', 'No.'],
  ['ynq', 'ArrowLeft Space', 'Answer 113.'],
  ['direction', 'l', 'Answer 108.'],
  ['direction', 'Escape', 'Answer 27.'],
  ['text', 'H i Enter', 'You typed "Hi".'],
  ['call', 'x Escape', 'You typed "".'],
  ['key', 'x', 'You pressed 120.'],
];

const MENUS: Step[] = [
  ['menu-any', '1 2 3 Backspace b Enter', 'Line 2, count 12.'],
  ['menu-any', '. ArrowUp Space ArrowDown Enter', 'Line 2, count -1.'],
  ['menu-gold', 'b', 'You chose line 2.'],
  ['menu-spell', 'Enter', 'You chose line 1.'],
  ['menu-armor', 'End Space', 'You chose line 2.'],
  ['menu-other', 'ArrowUp ArrowDown Enter', 'You chose line 0.'],
  ['menu-tile', 'Tab Enter', 'You chose line 2.'],
  ['menu-trap', 'Escape', 'You chose line 0.'],
];

/**
 * 100 is the letter d. In the second step the Tabs lead away from the letters, and Enter then
 * gives 27, the code of Escape.
 */
const ITEM_QUESTIONS: Step[] = [
  ['letter', 'ArrowDown Enter', 'Answer 100.'],
  ['letter', 'ArrowDown Tab Tab Enter', 'Answer 27.'],
];

/** With the keys alone, until the game asks. */
async function bringUp(page: Page, word: string): Promise<void> {
  await page.keyboard.type('#wizshow');
  await page.keyboard.press('Enter');
  // The word must not be typed before its prompt is open, or its letters could reach the game as
  // commands.
  await page.locator('.vrl-dialog.is-visible').getByText('Show what?').waitFor();
  await page.keyboard.type(word);
  await page.keyboard.press('Enter');
  await page.waitForFunction(() => {
    const { question, directionQuestion, textInput, infoMenu, gameMessages } = (
      window as unknown as GameTestWindow
    ).gameUiStore.getState();
    // The prompt for the word is a text input itself, so without this the wait could end before
    // the game has read the word.
    const isAskingForWord = textInput?.text.startsWith('Show what?');
    const isWaitingForKey = gameMessages[0] === 'Press any key.';
    return !isAskingForWord && (question || directionQuestion || textInput || infoMenu || isWaitingForKey);
  });
}

/** Texts of the game, and the keys that close them. */
const TEXTS = [
  ['page5', 'Space'],
  ['menu-page', 'Enter'],
  ['file help', 'PageDown Escape'],
];

async function answer({ page, picture }: TestPage, build: RuntimeVersion, steps: Step[]): Promise<void> {
  await startGame(page);
  for (const [word, keys, message] of steps) {
    // Answers such as "No." recur, so an old message must not pass for a new one: until the list
    // has grown, the poll sees "nothing".
    const { length } = await readMessages(page);
    await bringUp(page, word);
    await picture(`${build} ${word}`);
    await press(page, keys);
    const understood = async () => {
      const messages = await readMessages(page);
      return messages.length > length ? messages[0] : 'nothing';
    };
    await expect.poll(understood, { message: `${word}: ${keys}` }).toBe(message);
  }
  // Checked once, after the last step: no dialog may be left over, be it unanswered or opened by a
  // surplus key.
  expect(await page.locator('.vrl-dialog.is-visible').count()).toBe(0);
}

const optionsFor = (build: RuntimeVersion) => ({
  path: `tests/pages/game.html?build=${build}`,
  context: { viewport: { width: 900, height: 600 } },
});

browserTestsOnOnePage(optionsFor('3.6.7'), {
  'questions of 3.6.7 are answered with the keys, and nothing else is': (testPage) =>
    answer(testPage, '3.6.7', [...QUESTIONS, ...ITEM_QUESTIONS]),

  'menus of 3.6.7 are answered with the keys, and nothing else is': (testPage) =>
    answer(testPage, '3.6.7', MENUS),

  'texts are read and closed with the keys': async ({ page, picture }) => {
    await startGame(page);
    for (const [word, keys] of TEXTS) {
      await bringUp(page, word);
      await picture(`text ${word}`);
      await press(page, keys);
      await expect.poll(() => page.locator('.vrl-dialog.is-visible').count(), { message: word }).toBe(0);
    }
  },

  'the keys stay in the topmost of several dialogs, and on the way back the player finds his place': async ({
    page,
  }) => {
    const focusedText = () => page.evaluate(() => document.activeElement?.textContent);
    await startGame(page);
    await bringUp(page, 'yn');
    // However often Tab is pressed, the focus has to stay inside the dialog.
    await press(page, 'Tab Tab Tab Tab Tab');
    expect(await page.locator('#question-dialog :focus').count()).toBe(1);
    await press(page, 'Escape');
    // Each poll presses Escape again, until the focus on "Resume" tells that the pause menu is
    // open.
    const pause = async () => {
      await press(page, 'Escape');
      return focusedText();
    };
    // Right after the question the key is none for the pause.
    await expect.poll(pause, { interval: 500 }).toBe('Resume');
    // The arrow goes from "Resume" to "Options", Enter opens that dialog, and Shift+Tab steps
    // backwards to its reset button.
    await press(page, 'ArrowDown Enter Shift+Tab');
    expect(await focusedText()).toBe('Reset to Defaults');
    await press(page, 'Enter ArrowRight');
    expect(await focusedText()).toBe('Yes');
    // Each Escape closes one dialog, and the focus returns to the button that opened it: first in
    // the options, then in the pause menu.
    for (const place of ['Reset to Defaults', 'Options']) {
      await press(page, 'Escape');
      expect(await focusedText()).toBe(place);
    }
    await press(page, 'Escape');
    expect(await page.locator('.vrl-dialog.is-visible').count()).toBe(0);
  },

  'a hero dies, is mourned and makes room for the next one, all with the keys': async ({ page }) => {
    const expectDialog = (text: string | RegExp) =>
      page.locator('.vrl-dialog.is-visible').getByText(text).first().waitFor();
    await startGame(page);
    await bringUp(page, 'die');
    await press(page, 'y');
    await page.waitForFunction(
      () => (window as unknown as GameTestWindow).gameUiStore.getState().gameOver.active,
    );
    // The player has seen the last turn.
    await press(page, 'Space');
    await expectDialog('Do you want your possessions identified?');
    await press(page, 'q');
    await expectDialog(/killed by an orc/);
    await press(page, 'Enter');
    await expectDialog('Return to main menu?');
    await press(page, 'ArrowRight Enter');
    // The next Enter is to bring the question up anew, so it must not reach the dialog that is
    // still closing.
    await page.locator('#new-game-dialog').waitFor({ state: 'hidden' });
    await press(page, 'Enter');
    await expectDialog('Return to main menu?');
    await press(page, 'Enter');
    await expectDialog('Choose your NetHack variant:');
  },
});

browserTest(
  'questions and menus of 5.0 are answered with the keys, and nothing else is',
  (testPage) => answer(testPage, '5.0', [...ITEM_QUESTIONS, ...MENUS.slice(0, 2)]),
  optionsFor('5.0'),
);

browserTestsOnOnePage(optionsFor('slashem'), {
  'questions and menus of slashem are answered with the keys, and nothing else is': (testPage) =>
    answer(testPage, 'slashem', [QUESTIONS[1], ...MENUS.slice(0, 3)]),

  "SLASH'EM offers the bare hands beside the weapons": async ({ page, picture }) => {
    await startGame(page);
    await page.keyboard.press('w');
    const hands = page.locator('[data-vrl-choice-value="-"]');
    await hands.waitFor();
    await press(page, 'ArrowDown');
    const focused = () => page.evaluate(() => document.activeElement?.getAttribute('data-vrl-choice-value'));
    expect(await focused()).toBe('b');
    await picture('slashem wield');
    await hands.click();
    await expect.poll(async () => (await readMessages(page))[0]).toMatch(/empty handed/);
  },
});

browserTest(
  'a finger picks things up, and the hero stays in sight',
  async ({ page, picture }) => {
    await startGame(page);
    await page.evaluate(() =>
      (window as unknown as GameTestWindow).gameUiStore
        .getState()
        .engineController?.runExtendedCommand('wizshow'),
    );
    const dialog = page.locator('.vrl-dialog.is-visible');
    await dialog.getByRole('textbox').fill('menu-any');
    await dialog.getByRole('button', { name: 'OK' }).tap();
    await dialog.getByText('12 arrows').tap();
    // Two taps make the count 2, while the dagger below gets no count and so reports -1.
    for (let amount = 0; amount < 2; amount += 1) {
      await dialog.getByRole('button', { name: 'Increase amount by one' }).tap();
    }
    await dialog.getByText('a dagger').tap();
    await picture('phone menu');
    const top = (await dialog.boundingBox())?.y ?? 0;
    // 422 is half of the screen's height of 844. Without a box the top counts as 0, which fails
    // the test too.
    expect(top, 'the middle of the screen is free').toBeGreaterThan(422);
    await dialog.getByRole('button', { name: 'Confirm' }).tap();
    // The newest message comes first, so the lines stand in reverse order.
    await expect
      .poll(async () => (await readMessages(page)).slice(0, 3))
      .toEqual(['Line 2, count -1.', 'Line 1, count 2.', 'You picked 2 lines.']);
  },
  {
    path: 'tests/pages/game.html?build=3.6.7',
    context: { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true, deviceScaleFactor: 2 },
  },
);
