/*
 * Pins down the geometry of the run chart in exact pixels, along with its ticks, event texts and
 * category filters. Most chart tests go through `layout`, which builds an entry from a few events
 * and returns the finished chart. The plot starts at x 64 and ends 26 before the right edge; its
 * threads climb from y 256 at the bottom to 20 at the top.
 */
import { expect, test } from 'vitest';
import type { RunTimelineEvent } from '../../../view/hero/run-timeline-event';
import {
  DEFAULT_RUN_BREAKDOWN_FILTERS,
  type RunBreakdownCategoryId,
  toggleRunBreakdownFilter,
} from './run-breakdown-categories';
import { createRunSnapshot, createTimelineEvent, createTopScoreEntry } from './run-fixture';
import { computeChartTicks, layoutRunTimelineChart } from './timeline-chart-layout';
import { describeTimelineEventDetail } from './timeline-event-texts';

/**
 * A missing chart becomes an error here, so tests can use the result directly, and one that
 * expects no chart checks for a throw.
 */
function layout(
  turns: number,
  timeline: RunTimelineEvent[],
  activeIds: readonly RunBreakdownCategoryId[] = DEFAULT_RUN_BREAKDOWN_FILTERS,
  leastWidth?: number,
) {
  const entry = createTopScoreEntry({ turns: String(turns) }, { detail: createRunSnapshot({ timeline }) });
  const chart = layoutRunTimelineChart(entry, activeIds, leastWidth);
  if (!chart) throw new Error('There is no chart.');
  return chart;
}

test('lifts a marker that would cover another', () => {
  const { width, clusters } = layout(96, [
    createTimelineEvent('location', 10),
    createTimelineEvent('location', 13),
    createTimelineEvent('death', 96),
  ]);
  expect(width).toBe(898 + 64 + 26);
  // Turns 10 and 13 are too close for markers side by side, so the second goes up one level, 28
  // pixels higher. Turn 96 has room and stays at the base.
  expect(clusters.map(({ turnStart, stackLevel, y }) => [turnStart, stackLevel, y])).toEqual([
    [10, 0, 245],
    [13, 1, 217],
    [96, 0, 245],
  ]);
});

test('gathers events that lie close together, where their line has got to', () => {
  const kills = [100, 115, 140].map((turn) => createTimelineEvent('kill', turn));
  const { series, clusters } = layout(1000, kills);
  expect(clusters.map(({ turnStart, turnEnd, events }) => [turnStart, turnEnd, events.length])).toEqual([
    [100, 115, 2],
    [140, 140, 1],
  ]);
  // The cluster sits at its last turn: 115 is 114 turns after turn 1, of the 999 up to turn 1000,
  // on a plot 2706 wide.
  expect(clusters[0].x).toBeCloseTo(64 + (114 / 999) * 2706);
  // Two of the three kills have happened by then, so the marker is two thirds of the way up; the
  // third kill brings the next one to the top.
  expect(clusters[0].y).toBeCloseTo(256 - (2 / 3) * 236);
  expect(clusters[1].y).toBe(20);
  expect(series).toMatchObject([{ id: 'kills', summaryValue: '3 defeated' }]);
});

test('draws each thread in steps from its start to the end of the run', () => {
  const { series, width } = layout(11, [
    createTimelineEvent('gold', 2, { amount: 0 }),
    createTimelineEvent('experience-level', 6, { amount: 1, total: 3 }),
    createTimelineEvent('experience-level', 11, { total: 4 }),
  ]);
  // Turn 6 is halfway between 1 and 11, hence the middle. Gaining one level to reach 3 means the
  // thread starts at 2, so 3 lies halfway up to 4, at 138.
  const right = width - 26;
  const middle = (64 + right) / 2;
  expect(series.map(({ summaryValue }) => summaryValue)).toEqual(['0 gathered', 'peak level 4']);
  expect(series[0].linePath).toMatch(/^M 64 256 L .* 256$/);
  expect(series[1].linePath).toBe(`M 64 256 L ${middle} 256 L ${middle} 138 L ${right} 138 L ${right} 20`);
});

test('the width counts every event up to a limit, but fills its room, and what is switched off is not drawn', () => {
  const events = Array.from({ length: 120 }, (_, turn) => createTimelineEvent('kill', turn));
  expect(layout(1400, events).width).toBe(2890);
  // A least width of 1200 changes nothing where the events already need more; the short run below
  // is stretched to it.
  expect(layout(1400, events, undefined, 1200).width).toBe(2890);
  expect(layout(1, events.slice(0, 2), undefined, 1200)).toMatchObject({ width: 1200, ticks: [1] });
  const spell = createTimelineEvent('spell-learned', 1);
  // Magic is not among the default filters, so a lone spell leaves nothing to draw until that
  // category is asked for.
  expect(() => layout(1, [spell])).toThrow();
  expect(layout(1, [spell], ['magic']).clusters).toHaveLength(1);
});

test('says what an event adds to its sentence', () => {
  // Which extras appear depends on the kind: the trap row drops its detail and keeps the place,
  // the spell row does the reverse, and a kill with only a place adds nothing.
  for (const [kind, changes, detail] of [
    ['gold', { amount: 5, total: 12 }, '+5 gold / purse 12'],
    ['loot', { amount: 2, detail: 'Rings' }, '2 collected / Rings'],
    ['experience-level', { amount: 1, total: 3, detail: 'Sokoban' }, '+1 level / level 3 / Sokoban'],
    ['experience-level', { amount: -2, total: 1 }, '-2 levels / level 1'],
    ['trap', { detail: 'It hurts!', location: 'Sokoban' }, 'Sokoban'],
    ['spell-learned', { detail: 'from a book', location: 'Sokoban' }, 'from a book'],
    ['kill', { location: 'Sokoban' }, ''],
  ] as const) {
    expect(describeTimelineEventDetail(createTimelineEvent(kind, 1, changes))).toBe(detail);
  }
});

test('marks round turns', () => {
  // The first and last turns are both marked, with round steps between: 10 for 48 turns, 200 for
  // 1000. There the round turn nearest the start, 10 or 200, is left out.
  for (const [last, ticks] of [
    [1, [1]],
    [5, [1, 2, 3, 4, 5]],
    [10, [1, 4, 6, 8, 10]],
    [48, [1, 20, 30, 40, 48]],
    [1000, [1, 400, 600, 800, 1000]],
  ] as const) {
    expect(computeChartTicks(1, last)).toEqual(ticks);
  }
});

test('categories keep their order, and the last one stays', () => {
  // Switched on, magic lands between its neighbours, not at the end of the list.
  expect(toggleRunBreakdownFilter(DEFAULT_RUN_BREAKDOWN_FILTERS, 'magic').slice(-3)).toEqual([
    'hazards',
    'magic',
    'milestones',
  ]);
  expect(toggleRunBreakdownFilter(['gold', 'loot'], 'gold')).toEqual(['loot']);
  // Switching off the only active category has no effect, so the selection never becomes empty
  // this way.
  expect(toggleRunBreakdownFilter(['loot'], 'loot')).toEqual(['loot']);
});
