import { formatCount, hasDisplayValue } from './score-texts';

/** A figure with its name, as the pages of the top scores show it. */
export interface TopScoreStatCard {
  label: string;
  value: string;
  detail?: string;
}

/** Without those that have nothing to say. */
export function keepKnownCards(cards: readonly TopScoreStatCard[]): TopScoreStatCard[] {
  return cards
    .filter(({ value }) => hasDisplayValue(value))
    .map(({ label, value, detail = '' }) =>
      hasDisplayValue(detail) ? { label, value, detail } : { label, value },
    );
}

export function createCountCard(label: string, count: number, one: string, many: string): TopScoreStatCard {
  return { label, value: formatCount(count), detail: count === 1 ? one : many };
}

export function sum(numbers: readonly number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}
