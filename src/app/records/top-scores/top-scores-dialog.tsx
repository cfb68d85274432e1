/*
 * Draws the dialog of the top scores from the `topScores` part of the app store. It is open while
 * a build is set there. Clicks on its buttons go through the flow functions, which change the
 * store, and the change draws the dialog again. Sorting and paging are done while drawing: the
 * store holds just the sort key and the page index, and its entries keep the order of their ranks.
 */
import { useEffect, useRef } from 'react';
import { useStore } from 'zustand';
import { getRuntimeDisplayName, type RuntimeVersion } from '../../../config/runtime-version';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import { ActionButton } from '../../dialogs/action-button';
import { AnimatedDialog } from '../../dialogs/animated-dialog';
import { MobileDialogCloseButton } from '../../dialogs/mobile-dialog-close-button';
import { ScrollFrame } from '../../dialogs/scroll-frame';
import { StatCards } from './stat-cards';
import { TopScoreCard } from './top-score-card';
import {
  buildTopScoreOverviewCards,
  pickTopScorePage,
  TOP_SCORE_SORT_OPTIONS,
  type TopScorePage,
} from './top-score-list';
import { closeTopScores, readTopScores, setTopScores } from './top-scores-flow';
import type { TopScoresState } from './top-scores-state';
import './top-scores-dialog.css';

// The top scores read in English in every language, as the game's own words in them do.

/** The finished games of a build, ranked. */
export function TopScoresDialog() {
  // Only this part of the store is selected, so changes elsewhere in the app don't draw the dialog
  // again.
  const topScores = useStore(appStore, (state) => state.topScores);
  const { runtimeVersion } = topScores;
  return (
    <AnimatedDialog
      id="vrl-top-scores-dialog"
      className="vrl-dialog vrl-dialog-fixed-actions"
      aria-labelledby="vrl-top-scores-title"
      aria-modal
      open={runtimeVersion !== null}
      onEscape={closeTopScores}
    >
      {runtimeVersion !== null && <TopScores runtimeVersion={runtimeVersion} topScores={topScores} />}
    </AnimatedDialog>
  );
}

interface TopScoresProps {
  /**
   * Passed on its own although `topScores` has it too, because here it is known not to be null.
   */
  runtimeVersion: RuntimeVersion;
  topScores: TopScoresState;
}

function TopScores({ runtimeVersion, topScores }: TopScoresProps) {
  const { entries, isLoading, sortKey, pageIndex } = topScores;
  // From here on `page.index` counts, not `pageIndex`, which may point past the last page.
  const page = pickTopScorePage(entries, sortKey, pageIndex);
  const firstRun = useRef<HTMLButtonElement>(null);

  // The list comes later than its dialog.
  useEffect(() => {
    // The entries arrive in the same store change that ends the loading, so the first card is
    // already drawn when this runs. With an empty list there is no button and nothing is focused.
    // Paging and sorting don't touch `isLoading`, so the focus isn't pulled away from the button
    // just pressed. `preventScroll` keeps the overview cards above the first run in view.
    if (!isLoading) firstRun.current?.focus({ preventScroll: true });
  }, [isLoading]);

  // The key of the scroll frame joins sort key and page, as in 'score 0' and 'score 1'. When it
  // changes, React builds a new frame, and the old scroll position goes with the old one.
  return (
    <>
      <MobileDialogCloseButton onClose={closeTopScores} />
      <header className="vrl-top-scores-heading">
        <div>
          <div className="vrl-dialog-context-label">{getRuntimeDisplayName(runtimeVersion)}</div>
          <h2 id="vrl-top-scores-title" className="vrl-options-title">
            Top Scores
          </h2>
        </div>
        <SortMenu topScores={topScores} />
      </header>
      {/* Another page begins at its top. */}
      <ScrollFrame key={`${sortKey} ${page.index}`} className="vrl-top-scores-list">
        <StatCards cards={buildTopScoreOverviewCards(entries)} />
        <TopScoresNote topScores={topScores} />
        <ol className="vrl-top-score-cards">
          {page.entries.map((entry, index) => (
            <TopScoreCard key={entry.id} entry={entry} buttonRef={index === 0 ? firstRun : undefined} />
          ))}
        </ol>
      </ScrollFrame>
      <div className="vrl-menu-actions">
        {page.count > 1 && <PageButtons page={page} />}
        <ActionButton disabled={isLoading} onClick={() => void readTopScores(runtimeVersion)}>
          Refresh
        </ActionButton>
        <ActionButton kind="cancel" onClick={closeTopScores}>
          {getLocaleStrings().common.close}
        </ActionButton>
      </div>
    </>
  );
}

/**
 * Disabling the fieldset disables all the buttons in it; with fewer than two runs there is nothing
 * to sort. A new key goes back to page 0, because the old page number would show unrelated runs in
 * the new order.
 */
function SortMenu({ topScores: { entries, isLoading, sortKey } }: { topScores: TopScoresState }) {
  return (
    <fieldset className="vrl-top-scores-sort" disabled={isLoading || entries.length < 2}>
      <legend>Sort by</legend>
      {TOP_SCORE_SORT_OPTIONS.map(({ key, label }) => (
        <button
          key={key}
          type="button"
          className={`vrl-run-filter ${key === sortKey ? 'is-active' : ''}`}
          aria-pressed={key === sortKey}
          onClick={() => setTopScores({ sortKey: key, pageIndex: 0 })}
        >
          {label}
        </button>
      ))}
    </fieldset>
  );
}

/**
 * The order of the cases matters. A failed reading leaves the list empty too, so the error comes
 * first. During a refresh the old entries stay on screen, and the loading note appears only when
 * there are none. What remains is a finished reading that found no run.
 */
function TopScoresNote({ topScores: { entries, isLoading, error } }: { topScores: TopScoresState }) {
  if (error !== null) return <p role="alert">{error}</p>;
  if (entries.length > 0) return null;
  if (isLoading) return <p className="vrl-top-scores-note">Reading the ledger...</p>;
  return (
    <p className="vrl-top-scores-note">
      No run has ended yet. Every hero's end is written down here, with the story that led to it.
    </p>
  );
}

/**
 * The index counts from 0 and the text from 1. Each button is disabled at its own end, so a click
 * can't leave the range from 0 to `count - 1`.
 */
function PageButtons({ page: { index, count } }: { page: TopScorePage }) {
  return (
    <>
      <ActionButton disabled={index === 0} onClick={() => setTopScores({ pageIndex: index - 1 })}>
        Previous
      </ActionButton>
      <span className="vrl-top-scores-page">{`Page ${index + 1} of ${count}`}</span>
      <ActionButton disabled={index === count - 1} onClick={() => setTopScores({ pageIndex: index + 1 })}>
        Next
      </ActionButton>
    </>
  );
}
