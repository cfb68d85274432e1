/*
 * Renders labelled figures as a description list, or nothing at all when there are no cards, so no
 * empty list is left behind.
 */
import type { TopScoreStatCard } from './run-figures';
import './stat-cards.css';

interface StatCardsProps {
  cards: readonly TopScoreStatCard[];
  /** "row": small, in one line; "totals": eight in full rows. */
  kind?: 'row' | 'totals';
}

export function StatCards({ cards, kind }: StatCardsProps) {
  if (cards.length === 0) return null;
  // Labels serve as React keys, so they must differ within one list.
  return (
    <dl className={`vrl-stat-cards ${kind ? `is-${kind}` : ''}`}>
      {cards.map(({ label, value, detail }) => (
        <div key={label} className="vrl-stat-card">
          <dt>{label}</dt>
          <dd>{value}</dd>
          {detail && <dd className="vrl-stat-card-detail">{detail}</dd>}
        </div>
      ))}
    </dl>
  );
}
