import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { RUNTIME_VERSIONS, type RuntimeVersion } from '../src/config/runtime-version';
import type { GameUiState } from '../src/view/game-ui-state';
import { startBrowser } from './browser-fixture';
import type { WorldViewTestWindow } from './pages/world-view';

const { browserTest } = startBrowser();

/** What the game is told to ask, the keys that answer, and what the game then says it has understood. */
const ANSWERS: [prompt: string, keys: string, message: string][] = [
  ['yn', 'y', 'Yes.'],
  ['yn', 'Enter', 'No.'],
  ['yn', 'Escape', 'No.'],
  ['ynq', 'n', 'Answer 110.'],
  ['direction', 'ArrowLeft', 'Answer 104.'],
  ['direction', '<', 'Answer 60.'],
  ['direction', 'Escape', 'Answer 27.'],
  ['menu-any', 'b 3 a Enter', 'Line 1, count 3.'],
  ['menu-any', 'ArrowDown Space Enter', 'You picked 1 lines.'],
  ['menu-any', '$ Enter', 'You picked 1 lines.'],
  ['menu-any', 'Escape', 'You picked -1 lines.'],
  ['menu-gold', 'b', 'You chose line 2.'],
  ['menu-armor', 'ArrowDown Enter', 'You chose line 2.'],
  ['menu-tile', 'Tab Tab Enter', 'You chose line 0.'],
];

function read<Value>(page: Page, select: (state: GameUiState) => Value): Promise<Value> {
  return page.evaluate(
    `(${select})((${() => (window as unknown as WorldViewTestWindow).gameUiStore})().getState())`,
  ) as Promise<Value>;
}

const eventually = <Value>(page: Page, select: (state: GameUiState) => Value) =>
  expect.poll(() => read(page, select), { timeout: 20_000 });

const isAsking = ({ question, directionQuestion }: GameUiState) => Boolean(question ?? directionQuestion);

async function press(page: Page, keys: string): Promise<void> {
  for (const key of keys.split(' ')) await page.keyboard.press(key);
}

/** The game of a debugging player asks whatever it is told to. */
async function show(page: Page, what: string): Promise<void> {
  await press(page, '#');
  await page.keyboard.type('wizshow');
  await press(page, 'Enter');
  await eventually(page, ({ textInput }) => textInput !== null).toBe(true);
  await page.evaluate(
    (text) => (window as unknown as WorldViewTestWindow).worldView.submitTextInput(text),
    what,
  );
}

function playTest(name: string, build: RuntimeVersion, run: Parameters<typeof browserTest>[1]): void {
  const start = encodeURIComponent(JSON.stringify(['playmode:debug', '!legacy', 'number_pad:0']));
  const path = `tests/pages/world-view.html?build=${build}&mode=ascii&start=${start}&name=wizard`;
  browserTest(`${name} (${build})`, run, { path });
}

for (const build of RUNTIME_VERSIONS) {
  playTest('the game understands every answer by keyboard', build, async ({ page }) => {
    await eventually(page, ({ gameMessages }) => gameMessages.length > 0).toBe(true);
    for (const [prompt, keys, message] of ANSWERS) {
      const messageCount = await read(page, ({ gameMessages }) => gameMessages.length);
      await show(page, prompt);
      await eventually(page, isAsking).toBe(true);
      await press(page, keys);
      const getNewMessages = async () =>
        (await read(page, ({ gameMessages }) => gameMessages)).slice(0, -messageCount);
      await expect
        .poll(getNewMessages, { timeout: 20_000, message: `${prompt}: ${keys}` })
        .toContain(message);
      expect(await read(page, isAsking)).toBe(false);
    }
  });

  playTest('the hero dies, and the player sees it before anything is asked', build, async ({ page }) => {
    await eventually(page, ({ gameMessages }) => gameMessages.length > 0).toBe(true);
    await show(page, 'die');
    await eventually(page, isAsking).toBe(true);
    await press(page, 'y');
    await eventually(page, ({ gameOver }) => gameOver.active).toBe(true);
    expect(await read(page, isAsking)).toBe(false);
    await press(page, 'x');
    // Declined reports are fetched for the record.
    for (const subject of ['possessions', 'attributes', 'conduct', 'overview']) {
      await eventually(page, ({ question }) => question?.text ?? '').toContain(subject);
      await press(page, 'n');
    }
    await eventually(page, ({ infoMenu }) => infoMenu !== null).toBe(true);
    await press(page, 'Escape');
    await eventually(page, ({ gameOver }) => gameOver.promptReady).toBe(true);
    const { tombstoneLines, postmortemReports } = await read(page, ({ gameOver }) => gameOver);
    expect(tombstoneLines?.join()).toContain('wizard');
    expect(postmortemReports.conduct?.[0]).toBe('Voluntary challenges:');
    expect(postmortemReports.attributes).not.toBeNull();
  });
}
