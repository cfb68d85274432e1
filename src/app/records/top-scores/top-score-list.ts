/*
 * Works out what the list of top scores shows: one sorted page of runs, the cards over the list,
 * and the rank, figures, tags and badge of a single run. For a page each entry is reduced to one
 * number by the chosen sort key, the entries are ordered by it from the highest down, and a slice
 * of ten is cut out. Nothing is stored here and the given entries are not reordered, so the
 * functions can be called anew at each drawing.
 */
import {
  formatTopScoreDepth,
  getSnapshotAttribute,
  getTopScoreEndText,
  getTopScoreHeroName,
  getTopScoreTelemetry,
} from './run-description';
import { createCountCard, keepKnownCards, sum, type TopScoreStatCard } from './run-figures';
import { buildTopScoreTimeline, countKills } from './run-timeline';
import { parseDateMs } from './score-dates';
import { formatCount, formatHitPointsText, formatShortDate } from './score-texts';
import type { TopScoreEntry } from './top-score-entry';

const TOP_SCORES_PAGE_SIZE = 10;

export const TOP_SCORE_SORT_OPTIONS = [
  { key: 'date', label: 'Date' },
  { key: 'score', label: 'Score' },
  { key: 'depth', label: 'Depth' },
  { key: 'turns', label: 'Turns' },
  { key: 'kills', label: 'Kills' },
] as const;

/**
 * Derived from the options, so a new option widens this type by itself. It also needs a case in
 * `getSortValue`, which otherwise sorts it by points.
 */
export type TopScoreSortKey = (typeof TOP_SCORE_SORT_OPTIONS)[number]['key'];

// --- The order

/** The highest first; of equals the one with more points, then the better rank. */
function compareTopScoreEntries(one: TopScoreEntry, other: TopScoreEntry, sortKey: TopScoreSortKey): number {
  const [oneValue, otherValue] = [getSortValue(one, sortKey), getSortValue(other, sortKey)];
  // Two runs without a date are both infinitely old, and can't be subtracted.
  if (oneValue !== otherValue) return oneValue > otherValue ? -1 : 1;
  // Reached only when the sort values are equal. Under 'score' the points are then equal too, so
  // the ranks decide.
  return other.points - one.points || one.rank - other.rank || other.sourceLine - one.sourceLine;
}

function getSortValue(entry: TopScoreEntry, sortKey: TopScoreSortKey): number {
  if (sortKey === 'date') return getTopScoreEndTimeMs(entry);
  if (sortKey === 'depth') return getTopScoreMaxDepth(entry);
  if (sortKey === 'turns') return entry.turns ?? 0;
  return sortKey === 'kills' ? getTopScoreKillCount(entry) : entry.points;
}

/**
 * The first of the three times that can be parsed counts, in this order. A run with none gets
 * minus infinity and so sorts last.
 */
function getTopScoreEndTimeMs({ endtime, deathdate, detail }: TopScoreEntry): number {
  const times = [endtime, deathdate, detail?.capturedAtIso ?? ''].map(parseDateMs);
  return times.find((time) => time !== null) ?? Number.NEGATIVE_INFINITY;
}

function getTopScoreMaxDepth(entry: TopScoreEntry): number {
  // `parseInt` gives NaN for text that doesn't start with a number, and one NaN would make the
  // whole maximum NaN; hence the 0.
  const lastDepth = Number.parseInt(getSnapshotAttribute(entry, 'Dungeon level'), 10) || 0;
  return Math.max(entry.maxlvl ?? 0, entry.deathlev ?? 0, lastDepth);
}

/** The two counts are kept apart in the game, and either may have missed some. */
function getTopScoreKillCount(entry: TopScoreEntry): number {
  const kills = buildTopScoreTimeline(entry).filter(({ kind }) => kind === 'kill');
  const { weaponKills, spellKills, petKills } = getTopScoreTelemetry(entry);
  // The larger count is taken, not the total, because the same kill can stand in both. With 7
  // kills in the timeline and 5 + 1 + 2 in the telemetry the result is 8.
  return Math.max(
    sum(kills.map(countKills)),
    sum([...weaponKills, ...spellKills, ...petKills].map(({ count }) => count)),
  );
}

// --- The pages

export interface TopScorePage {
  entries: TopScoreEntry[];
  /** From 0. */
  index: number;
  count: number;
}

/** A page that doesn't exist gives the nearest one. */
export function pickTopScorePage(
  entries: readonly TopScoreEntry[],
  sortKey: TopScoreSortKey,
  pageIndex: number,
): TopScorePage {
  // An empty list still has one page, so `count - 1` can't fall below 0. 12 entries give 2 pages.
  const count = Math.max(1, Math.ceil(entries.length / TOP_SCORES_PAGE_SIZE));
  // With 2 pages, -1 becomes 0 and 5 becomes 1. The corrected index is returned, and callers
  // should go by it.
  const index = Math.min(Math.max(0, pageIndex), count - 1);
  const start = index * TOP_SCORES_PAGE_SIZE;
  // `toSorted` makes a copy: the overview cards rely on the given array staying in the order of
  // ranks.
  const sorted = entries.toSorted((one, other) => compareTopScoreEntries(one, other, sortKey));
  return { entries: sorted.slice(start, start + TOP_SCORES_PAGE_SIZE), index, count };
}

// --- What stands over the list, and on each card of it

/** `entries` in the order of their ranks. */
export function buildTopScoreOverviewCards(entries: readonly TopScoreEntry[]): TopScoreStatCard[] {
  // The `reduce` below has no starting value and would throw on an empty array.
  if (entries.length === 0) return [];
  // The first entry with a place is the best one, as long as the entries come in rank order. If no
  // run has a place, the card is left out.
  const best = entries.find(({ rank }) => rank > 0);
  const latest = entries.reduce((newest, entry) =>
    getTopScoreEndTimeMs(entry) > getTopScoreEndTimeMs(newest) ? entry : newest,
  );
  const archived = entries.filter(({ detail }) => detail !== undefined);
  return [
    createCountCard('Recorded runs', entries.length, 'One name in the ledger', 'Names in the ledger'),
    ...(best
      ? [{ label: 'Best score', value: formatCount(best.points), detail: getTopScoreHeroName(best) }]
      : []),
    {
      label: 'Latest entry',
      value: formatShortDate(getTopScoreEndText(latest)),
      detail: getTopScoreHeroName(latest),
    },
    createCountCard('Snapshots', archived.length, 'final build saved', 'final builds saved'),
  ];
}

/** A dash for a run without a place. */
export function formatTopScoreRank({ rank }: TopScoreEntry): string {
  return rank > 0 ? `#${formatCount(rank)}` : '–';
}

export function buildTopScoreCardStats(entry: TopScoreEntry): TopScoreStatCard[] {
  return keepKnownCards([
    { label: 'Turns', value: formatCount(entry.turns) },
    { label: 'Depth', value: formatTopScoreDepth(entry) },
    { label: 'Final HP', value: formatHitPointsText(entry.hp, entry.maxhp) },
    { label: 'Ended', value: formatShortDate(getTopScoreEndText(entry)) },
  ]);
}

const MAX_TAGS = 5;

export function buildTopScoreCardTags({
  flagLabels,
  conductLabels,
  achievementLabels,
}: TopScoreEntry): string[] {
  // The order matters for the cut below: flags stay before conducts, and achievements are the
  // first to go.
  const labels = [...flagLabels, ...conductLabels, ...achievementLabels]
    .map((label) => label.trim())
    .filter((label) => label !== '' && label.toLowerCase() !== 'bones disabled');
  // Of labels that differ only in case, the first is kept as it is written.
  const tags = labels.filter(
    (label, index) => labels.findIndex((other) => other.toLowerCase() === label.toLowerCase()) === index,
  );
  const shown = tags.slice(0, MAX_TAGS);
  // The rest is counted in one extra tag: 7 tags give five and '+2 more'.
  return tags.length > MAX_TAGS ? [...shown, `+${tags.length - MAX_TAGS} more`] : shown;
}

/** For a run of which only the game's score line is left. */
export function getTopScoreArchiveBadge({ detail }: TopScoreEntry): string | null {
  return detail ? null : 'Archive only';
}
