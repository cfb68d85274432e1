import type { RuntimeVersion } from '../../../config/runtime-version';
import type { TopScoreEntry } from './top-score-entry';
import type { TopScoreSortKey } from './top-score-list';

/** What the two dialogs of the top scores show. */
export interface TopScoresState {
  /** The build whose runs are listed; null while the list is closed. */
  runtimeVersion: RuntimeVersion | null;
  /** In the order of their ranks. */
  entries: readonly TopScoreEntry[];
  isLoading: boolean;
  /** Why the list could not be read. */
  error: string | null;
  sortKey: TopScoreSortKey;
  /** From 0. */
  pageIndex: number;
  /** The run whose own page is open. */
  openEntry: TopScoreEntry | null;
}

export function createTopScoresState(): TopScoresState {
  return {
    runtimeVersion: null,
    entries: [],
    isLoading: false,
    error: null,
    sortKey: 'score',
    pageIndex: 0,
    openEntry: null,
  };
}
