/*
 * Changes the top score state in the app store and reads the list into it. A reading marks the
 * list as loading, waits for ending games, and then writes either the entries or an error text,
 * unless a newer reading has begun meanwhile.
 */
import type { RuntimeVersion } from '../../../config/runtime-version';
import { waitForEndingWorkers } from '../../../view/connection/runtime-worker-bridge';
import { appStore } from '../../app-state';
import { loadTopScoreEntries } from './top-score-ledger';
import type { TopScoresState } from './top-scores-state';

/** The number of the latest reading of the list. An earlier one that finishes later is dropped. */
let lastReading = 0;

export function setTopScores(changes: Partial<TopScoresState>): void {
  appStore.setState(({ topScores }) => ({ topScores: { ...topScores, ...changes } }));
}

export async function openTopScores(runtimeVersion: RuntimeVersion): Promise<void> {
  // Emptied at once, so that runs of the build shown before don't stand under the new name while
  // loading. The sort key is kept.
  setTopScores({ runtimeVersion, entries: [], openEntry: null });
  await readTopScores(runtimeVersion);
}

export async function readTopScores(runtimeVersion: RuntimeVersion): Promise<void> {
  const reading = ++lastReading;
  setTopScores({ isLoading: true, error: null, pageIndex: 0 });
  let loaded: Pick<TopScoresState, 'entries' | 'error'>;
  try {
    // The game just left may still be writing its score.
    await waitForEndingWorkers();
    loaded = { entries: await loadTopScoreEntries(runtimeVersion), error: null };
  } catch (error) {
    console.warn('Failed to load top scores:', error);
    const message = error instanceof Error ? error.message : '';
    loaded = { entries: [], error: message || 'Unable to load top scores.' };
  }
  // A dropped reading leaves `isLoading` alone as well: the newer one is still running or has
  // already cleared it.
  if (reading === lastReading) setTopScores({ ...loaded, isLoading: false });
}

export function closeTopScores(): void {
  setTopScores({ runtimeVersion: null });
}

export function closeRunDetail(): void {
  setTopScores({ openEntry: null });
}
