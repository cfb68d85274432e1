import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { RUNTIME_VERSIONS } from '../src/config/runtime-version';
import { startBrowser } from './browser-fixture';
import { startGame } from './game-page';
import type { RandomKeysTestWindow } from './pages/random-keys';

// Fuzzing: whole games of random keys, typed as fast as the page takes them, on the games that players get. More of them
// with RANDOM_GAMES=10 RANDOM_KEYS=1000 npm run browser -- tests/random-keys.test.ts

const { browserTest } = startBrowser({ playsRealGames: true });

const GAMES = Number(process.env.RANDOM_GAMES ?? 1);
const KEYS = Number(process.env.RANDOM_KEYS ?? 150);
/** So many keys are typed without a look at the page. */
const BURST = 50;
const FIRST_SEED = Number(process.env.RANDOM_SEED ?? 1);

/** "S" would save the game and end it. */
const CHARACTERS = Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index)).filter(
  (character) => character !== 'S',
);
const NAMED_KEYS = [
  'Escape',
  'Enter',
  'ArrowUp',
  'ArrowDown',
  'ArrowLeft',
  'ArrowRight',
  'Backspace',
  'Tab',
  'Control+a',
];

/** What the page may believe, by what the game waits for. */
const AGREEING: Record<string, string[]> = {
  nothing: ['nothing'],
  command: ['game'],
  count: ['game'],
  position: ['position'],
  direction: ['direction'],
  key: ['question', 'direction', 'key'],
  menu: ['question'],
  text: ['text'],
};

/** Numbers from 0 up to 1, the same for the same seed. */
function createRandom(seed: number): () => number {
  let state = seed * 2_654_435_761;
  return () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 32;
  };
}

function chooseKeys(seed: number): string[] {
  const random = createRandom(seed);
  return Array.from({ length: KEYS }, () => {
    const keys = random() < 0.2 ? NAMED_KEYS : CHARACTERS;
    return keys[Math.floor(random() * keys.length)];
  });
}

async function readAwaited(page: Page) {
  const awaited = await page.waitForFunction(() => (window as unknown as RandomKeysTestWindow).readAwaited());
  return (await awaited.jsonValue()) as { game: string; page: string };
}

for (const build of RUNTIME_VERSIONS) {
  for (let seed = FIRST_SEED; seed < FIRST_SEED + GAMES; seed += 1) {
    browserTest(
      `after ${KEYS} random keys (${seed}), ${build} and the page agree on what is waited for`,
      async ({ page }) => {
        await startGame(page);
        const keys = chooseKeys(seed);
        for (let first = 0; first < KEYS; first += BURST) {
          const burst = keys.slice(first, first + BURST);
          for (const key of burst) await page.keyboard.press(key);
          const awaited = await readAwaited(page);
          const typed = `${awaited.game} after ${first} keys and ${burst.join(' ')}`;
          expect(AGREEING[awaited.game], typed).toContain(awaited.page);
        }
      },
      {
        path: `tests/pages/random-keys.html?build=${build}`,
        timeout: 120_000 + KEYS * 200,
      },
    );
  }
}
