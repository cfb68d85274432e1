/*
 * Sorts the events of a finished run into eight categories and keeps track of which are switched
 * on. The table of categories sets the listing order, and the other functions go through it
 * instead of keeping an order of their own. An event gets its category from its kind, the filter
 * list counts events per category, and toggling returns the next selection without changing the
 * one it was given.
 */
import type { RunTimelineEvent, RunTimelineEventKind } from '../../../view/hero/run-timeline-event';
import { buildTopScoreTimeline } from './run-timeline';
import type { TopScoreEntry } from './top-score-entry';

export type RunBreakdownCategoryId =
  'kills' | 'gold' | 'loot' | 'secrets' | 'levels' | 'hazards' | 'magic' | 'milestones';

export interface RunBreakdownCategory {
  id: RunBreakdownCategoryId;
  label: string;
  detail: string;
  /**
   * `tint` repeats these red, green and blue values with a low opacity, so a change to one has to
   * be made in the other as well.
   */
  color: string;
  /** The same colour, as a ground for text. */
  tint: string;
  /** A line that climbs with each event, or a marker for each. */
  rowType: 'line' | 'markers';
}

/** The threads of a run, in the order in which they are listed. */
export const RUN_BREAKDOWN_CATEGORIES: readonly RunBreakdownCategory[] = [
  {
    id: 'kills',
    label: 'Kills',
    detail: 'Defeated enemies',
    color: '#ff8a8a',
    tint: 'rgba(255, 138, 138, 0.18)',
    rowType: 'line',
  },
  {
    id: 'gold',
    label: 'Gold',
    detail: 'Gold gathered',
    color: '#f2d06f',
    tint: 'rgba(242, 208, 111, 0.18)',
    rowType: 'line',
  },
  {
    id: 'loot',
    label: 'Loot',
    detail: 'Items picked up',
    color: '#8fe4c3',
    tint: 'rgba(143, 228, 195, 0.18)',
    rowType: 'line',
  },
  {
    id: 'secrets',
    label: 'Hidden Finds',
    detail: 'Hidden doors, passages, and traps',
    color: '#c7b8ff',
    tint: 'rgba(199, 184, 255, 0.18)',
    rowType: 'line',
  },
  {
    id: 'levels',
    label: 'Level',
    detail: 'Character level',
    color: '#9bd470',
    tint: 'rgba(155, 212, 112, 0.18)',
    rowType: 'line',
  },
  {
    id: 'hazards',
    label: 'Hazards',
    detail: 'Traps and bad surprises',
    color: '#ffb17a',
    tint: 'rgba(255, 177, 122, 0.18)',
    rowType: 'line',
  },
  {
    id: 'magic',
    label: 'Magic',
    detail: 'Spells learned',
    color: '#80e2ff',
    tint: 'rgba(128, 226, 255, 0.18)',
    rowType: 'line',
  },
  {
    id: 'milestones',
    label: 'Milestones',
    detail: 'Places and the ending',
    color: '#7ec8ff',
    tint: 'rgba(126, 200, 255, 0.18)',
    rowType: 'markers',
  },
];

/**
 * Derived from the table, so a new category is switched on from the start unless it is excluded
 * here, as magic is.
 */
export const DEFAULT_RUN_BREAKDOWN_FILTERS: readonly RunBreakdownCategoryId[] = RUN_BREAKDOWN_CATEGORIES.map(
  ({ id }) => id,
).filter((id) => id !== 'magic');

/** All others are milestones. */
const CATEGORY_IDS: Readonly<Partial<Record<RunTimelineEventKind, RunBreakdownCategoryId>>> = {
  kill: 'kills',
  gold: 'gold',
  loot: 'loot',
  'hidden-find': 'secrets',
  'experience-level': 'levels',
  trap: 'hazards',
  'spell-learned': 'magic',
};

export function getRunBreakdownCategoryId({ kind }: RunTimelineEvent): RunBreakdownCategoryId {
  // A kind missing from the map, such as "death", "escape" or "location", lands here, so a newly
  // added kind shows up as a milestone and is not lost.
  return CATEGORY_IDS[kind] ?? 'milestones';
}

export function findRunBreakdownCategory(id: RunBreakdownCategoryId): RunBreakdownCategory {
  // Every id of the type has its row in the table, so the fallback is there for `find`, whose type
  // allows undefined.
  return RUN_BREAKDOWN_CATEGORIES.find((category) => category.id === id) ?? RUN_BREAKDOWN_CATEGORIES[0];
}

export interface RunBreakdownFilter {
  category: RunBreakdownCategory;
  /**
   * Counts events, not what they are worth: picking up three daggers at once is one event.
   */
  eventCount: number;
}

/** The categories in which something happened. */
export function listRunBreakdownFilters(entry: TopScoreEntry): RunBreakdownFilter[] {
  // One id per event, repeats included, so that counting equal ids gives the number of events in a
  // category.
  const ids = buildTopScoreTimeline(entry).map(getRunBreakdownCategoryId);
  return RUN_BREAKDOWN_CATEGORIES.map((category) => ({
    category,
    eventCount: ids.filter((id) => id === category.id).length,
  })).filter(({ eventCount }) => eventCount > 0);
}

/** One category always stays. */
export function toggleRunBreakdownFilter(
  active: readonly RunBreakdownCategoryId[],
  toggled: RunBreakdownCategoryId,
): readonly RunBreakdownCategoryId[] {
  const isActive = active.includes(toggled);
  // Returns the very same array, so a caller that compares by identity sees that nothing has
  // changed.
  if (isActive && active.length === 1) return active;
  // Filtering the table instead of appending keeps the listing order: with loot and kills active,
  // switching on gold gives kills, gold, loot. The toggled id flips, and the others stay as they
  // were.
  return RUN_BREAKDOWN_CATEGORIES.map(({ id }) => id).filter((id) =>
    id === toggled ? !isActive : active.includes(id),
  );
}
