/*
 * Turns one category's events into a summary text and, for a line, an SVG step path with the
 * height at each event. Levels are taken from the events as they stand; other categories are added
 * up to a running total. Values become heights between the category's own lowest and highest, so
 * the heights of two lines cannot be compared.
 */
import type { RunTimelineEvent } from '../../../view/hero/run-timeline-event';
import type { RunBreakdownCategory, RunBreakdownCategoryId } from './run-breakdown-categories';
import { experienceLevelFromTimelineEvent } from './run-timeline';
import { formatCount } from './score-texts';

/** One category of a run's events in the chart. */
export interface RunTimelineSeries extends RunBreakdownCategory {
  summaryValue: string;
  /** Of a path element. */
  linePath?: string;
}

interface PlacedSeries extends RunTimelineSeries {
  /** Where the line is at each event. */
  yByEvent: ReadonlyMap<RunTimelineEvent, number>;
}

interface PlotArea {
  left: number;
  right: number;
  bottom: number;
  height: number;
}

interface LinePoint {
  event: RunTimelineEvent;
  value: number;
}

type ChartPoint = readonly [x: number, y: number];

/** `events` of the category, in the order of their turns. */
export function buildTimelineSeries(
  category: RunBreakdownCategory,
  events: readonly RunTimelineEvent[],
  turnToX: (turn: number) => number,
  plot: PlotArea,
): PlacedSeries {
  // Markers get no path and no heights; the layout stacks them in rows instead.
  if (category.rowType === 'markers') {
    const { length } = events;
    const summaryValue = length === 1 ? 'one marked moment' : `${formatCount(length)} marked moments`;
    return { ...category, summaryValue, yByEvent: new Map() };
  }
  const isLevels = category.id === 'levels';
  const points = isLevels ? listLevels(events) : addUp(category, events);
  // Only levels can end up here with events present, when none of them tells a level. An event
  // missing from the map gets the layout's fallback height.
  if (points.length === 0) return { ...category, summaryValue: 'no level changes', yByEvent: new Map() };

  const values = points.map(({ value }) => value);
  const start = isLevels ? getStartingLevel(points[0]) : 0;
  const lowest = Math.min(start, ...values);
  // Running totals do not fall, so for them this is also the final total. For levels it is the
  // peak, even if the hero lost levels later.
  const highest = Math.max(start, ...values);
  // With totals 10, 30 and 40, a bottom of 256 and a height of 236, 10 lies at 197 and 40 at 20.
  // Equal values would divide by zero, so a flat line lies on the bottom.
  const valueToY = (value: number) =>
    highest <= lowest ? plot.bottom : plot.bottom - ((value - lowest) / (highest - lowest)) * plot.height;
  const steps = points.map(({ event, value }): ChartPoint => [turnToX(event.turn), valueToY(value)]);
  return {
    ...category,
    summaryValue: timelineSeriesSummaryText(category.id, highest),
    linePath: buildSvgPolylinePath(buildSteps([plot.left, valueToY(start)], steps, plot.right)),
    yByEvent: new Map(points.map(({ event, value }) => [event, valueToY(value)])),
  };
}

function addUp({ id }: RunBreakdownCategory, events: readonly RunTimelineEvent[]): LinePoint[] {
  let total = 0;
  return events.map((event) => {
    total += timelineSeriesIncrement(id, event);
    return { event, value: total };
  });
}

function listLevels(events: readonly RunTimelineEvent[]): LinePoint[] {
  return events.flatMap((event) => {
    const value = experienceLevelFromTimelineEvent(event);
    return value === null ? [] : [{ event, value }];
  });
}

/** The level that the hero had before the first change. */
function getStartingLevel({ event, value }: LinePoint): number {
  // A first change to level 5 with an amount of 2 starts the line at 3; without an amount it
  // starts at 1.
  return event.amount ? Math.max(1, value - Math.trunc(event.amount)) : 1;
}

/** The line stays level between events, and goes on to the end of the run. */
function buildSteps(start: ChartPoint, steps: readonly ChartPoint[], right: number): ChartPoint[] {
  // From [64, 256], a step to [100, 197] and a right edge of 200 give 64,256, then 100,256, then
  // 100,197, then 200,197. Points of one turn share their x, so they need no level piece between
  // them.
  const path = [start];
  const goTo = (x: number) => {
    const [lastX, lastY] = path[path.length - 1];
    if (lastX !== x) path.push([x, lastY]);
  };
  for (const step of steps) {
    goTo(step[0]);
    path.push(step);
  }
  goTo(right);
  return path;
}

function buildSvgPolylinePath(points: readonly ChartPoint[]): string {
  return points.map(([x, y], index) => `${index === 0 ? 'M' : 'L'} ${x} ${y}`).join(' ');
}

/** How much an event raises its category's line. */
function timelineSeriesIncrement(id: RunBreakdownCategoryId, { amount = 0 }: RunTimelineEvent): number {
  // Losses add nothing, so the line shows gold gathered and not the purse.
  if (id === 'gold') return Math.max(0, Math.trunc(amount));
  // An event without an amount still counts as one; three kills in one event raise the line by 3.
  const isCountedOnce = id === 'hazards' || id === 'magic' || amount < 1;
  return isCountedOnce ? 1 : Math.trunc(amount);
}

function timelineSeriesSummaryText(id: RunBreakdownCategoryId, value: number): string {
  const count = formatCount(value);
  const texts: Readonly<Record<RunBreakdownCategoryId, string>> = {
    kills: `${count} defeated`,
    gold: `${count} gathered`,
    loot: `${count} picked up`,
    secrets: `${count} found`,
    levels: `peak level ${count}`,
    hazards: `${count} triggered`,
    magic: `${count} learned`,
    milestones: `${count} logged`,
  };
  return texts[id];
}
