import { getRuntimeDisplayName, type RuntimeVersion } from '../../config/runtime-version';
import { getRuntimeBuildId } from '../../config/save-names';
import { getLocaleStrings } from '../../i18n/locale';
import { requestConfirmationChoice } from '../dialogs/confirmation-flow';

// Two tabs must not change the files of one build: the same hero would play in both, and the last write would win.

const OPEN_HERO_STORAGE_KEY = 'vrl-open-hero-v1';

let release: (() => void) | null = null;
/** Settles when the browser has given the last lock back. */
let released: Promise<unknown> = Promise.resolve();

/** Holds the build for this tab until `unlockBuild`. False when another tab has it. */
async function lockBuild(runtimeVersion: RuntimeVersion): Promise<boolean> {
  // Browsers have locks on secure addresses only. Without them the game is played all the same.
  if (!navigator.locks) return true;
  await released;
  return new Promise((resolve) => {
    const name = `vorlith-saves-${getRuntimeBuildId(runtimeVersion)}`;
    released = navigator.locks
      .request(name, { ifAvailable: true }, async (lock) => {
        resolve(lock !== null || !(await isHeld(name)));
        if (!lock) return;
        return new Promise<void>((end) => {
          release = end;
        });
      })
      // A browser that keeps nothing for this site refuses locks, too.
      .catch(() => resolve(true));
  });
}

/** On a full disk a browser may refuse a lock that nobody has. */
async function isHeld(name: string): Promise<boolean> {
  const { held = [] } = await navigator.locks.query();
  return held.some((lock) => lock.name === name);
}

export function unlockBuild(): void {
  release?.();
  release = null;
}

/** As `lockBuild`; says where the game is open, and goes on when the player has closed it there. */
export async function lockBuildOrExplain(runtimeVersion: RuntimeVersion): Promise<boolean> {
  while (!(await lockBuild(runtimeVersion))) {
    const { openElsewhere } = getLocaleStrings().app.saves;
    const choice = await requestConfirmationChoice({
      title: openElsewhere.title(getRuntimeDisplayName(runtimeVersion)),
      message: openElsewhere.message(readOpenHero(runtimeVersion)),
      confirmLabel: getLocaleStrings().app.saves.tryAgain,
    });
    if (choice !== 'confirm') return false;
  }
  return true;
}

/** Lets the other tabs say who plays here. */
export function nameOpenHero(runtimeVersion: RuntimeVersion, heroName: string): void {
  try {
    localStorage.setItem(getHeroKey(runtimeVersion), heroName);
  } catch {
    // They then only say that the game is open.
  }
}

function readOpenHero(runtimeVersion: RuntimeVersion): string {
  try {
    return localStorage.getItem(getHeroKey(runtimeVersion)) ?? '';
  } catch {
    return '';
  }
}

function getHeroKey(runtimeVersion: RuntimeVersion): string {
  return `${OPEN_HERO_STORAGE_KEY}:${runtimeVersion}`;
}
