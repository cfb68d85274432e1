/*
 * Shows one run as a list item, with texts that helpers derive from its entry. The card holds no
 * state: its button stores the entry as `openEntry` through `setTopScores`.
 */
import type { Ref } from 'react';
import { describeTopScoreEnding, formatTopScoreArchetype, getTopScoreHeroName } from './run-description';
import { formatCount } from './score-texts';
import { StatCards } from './stat-cards';
import type { TopScoreEntry } from './top-score-entry';
import {
  buildTopScoreCardStats,
  buildTopScoreCardTags,
  formatTopScoreRank,
  getTopScoreArchiveBadge,
} from './top-score-list';
import { setTopScores } from './top-scores-flow';

interface TopScoreCardProps {
  entry: TopScoreEntry;
  /**
   * Goes to the button that opens the run, not to the list item.
   */
  buttonRef?: Ref<HTMLButtonElement>;
}

/** One run in the list. */
export function TopScoreCard({ entry, buttonRef }: TopScoreCardProps) {
  // Rank 0 marks a run that has no place, so the podium class below also asks for a rank above 0;
  // `<= 3` alone would let such runs in.
  const badge = getTopScoreArchiveBadge(entry);
  return (
    <li
      className={`vrl-top-score-card ${entry.rank > 0 && entry.rank <= 3 ? 'is-podium' : ''}`}
      data-rank={entry.rank}
    >
      <div className="vrl-top-score-rank">{formatTopScoreRank(entry)}</div>
      <div className="vrl-top-score-hero">
        <h3>{getTopScoreHeroName(entry)}</h3>
        <span>{formatTopScoreArchetype(entry)}</span>
        {badge && <span className="vrl-run-tag">{badge}</span>}
      </div>
      <div className="vrl-top-score-points">
        {formatCount(entry.points)}
        <small> pts</small>
      </div>
      <div className="vrl-top-score-story">
        <p>{describeTopScoreEnding(entry)}</p>
        <StatCards kind="row" cards={buildTopScoreCardStats(entry)} />
        <RunTags tags={buildTopScoreCardTags(entry)} />
      </div>
      <button
        ref={buttonRef}
        type="button"
        className="vrl-top-score-open"
        onClick={() => setTopScores({ openEntry: entry })}
      >
        Open run breakdown
      </button>
    </li>
  );
}

/**
 * The texts serve as React keys, so a list must not hold the same tag twice. An empty list renders
 * nothing, which keeps an empty `ul` off the page.
 */
export function RunTags({ tags }: { tags: readonly string[] }) {
  if (tags.length === 0) return null;
  return (
    <ul className="vrl-run-tags">
      {tags.map((tag) => (
        <li key={tag} className="vrl-run-tag">
          {tag}
        </li>
      ))}
    </ul>
  );
}
