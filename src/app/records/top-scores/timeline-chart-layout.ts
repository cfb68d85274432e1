import type { RunTimelineEvent } from '../../../view/hero/run-timeline-event';
import {
  getRunBreakdownCategoryId,
  RUN_BREAKDOWN_CATEGORIES,
  type RunBreakdownCategory,
  type RunBreakdownCategoryId,
} from './run-breakdown-categories';
import { buildTopScoreTimeline } from './run-timeline';
import { buildTimelineSeries, type RunTimelineSeries } from './timeline-series';
import type { TopScoreEntry } from './top-score-entry';

// All lengths are pixels of the chart's own drawing.

const LEFT_PADDING = 64;
const RIGHT_PADDING = 26;
const TOP_PADDING = 20;
const BOTTOM_PADDING = 54;
const PLOT_HEIGHT = 236;
const PLOT_BOTTOM = TOP_PADDING + PLOT_HEIGHT;
const MAX_PLOT_WIDTH = 2800;

const MARKER_SIZE = 22;
const MARKER_BASE_Y = PLOT_BOTTOM - MARKER_SIZE / 2;
const MARKER_HIGHEST_Y = TOP_PADDING + MARKER_SIZE / 2;
const MARKER_ROW_STEP = 28;
const MARKER_LEAST_DISTANCE = MARKER_SIZE + 8;

/** Events of one category that lie close together, shown as one button. */
export interface RunTimelineCluster {
  id: string;
  filterLabel: string;
  color: string;
  /** It lies on its category's line. */
  isLineAnchored: boolean;
  /** The centre. */
  x: number;
  y: number;
  /** The row of a marker, from the lowest. */
  stackLevel: number;
  turnStart: number;
  turnEnd: number;
  events: RunTimelineEvent[];
}

export interface RunTimelineChartLayout {
  width: number;
  height: number;
  leftPadding: number;
  rightPadding: number;
  bottomPadding: number;
  plotTop: number;
  plotBottom: number;
  startTurn: number;
  endTurn: number;
  /** Parts of the plot's height. */
  progressTicks: readonly number[];
  series: RunTimelineSeries[];
  ticks: number[];
  /** From left to right. */
  clusters: RunTimelineCluster[];
}

/** Null when there is nothing to draw. A short run has as much room as a long one: `leastWidth`. */
export function layoutRunTimelineChart(
  entry: TopScoreEntry,
  activeIds: readonly RunBreakdownCategoryId[],
  leastWidth = 0,
): RunTimelineChartLayout | null {
  const timeline = buildTopScoreTimeline(entry);
  const threads = RUN_BREAKDOWN_CATEGORIES.filter(({ id }) => activeIds.includes(id))
    .map((category) => ({
      category,
      events: timeline.filter((event) => getRunBreakdownCategoryId(event) === category.id),
    }))
    .filter(({ events }) => events.length > 0);
  if (threads.length === 0) return null;

  const startTurn = 1;
  const endTurn = Math.max(startTurn, entry.turns ?? 0, ...timeline.map(({ turn }) => turn));
  const plotWidth = Math.max(
    leastWidth - LEFT_PADDING - RIGHT_PADDING,
    Math.min(MAX_PLOT_WIDTH, 640 + 2 * endTurn + 22 * timeline.length),
  );
  const turnToX = (turn: number) => {
    const shownTurn = Math.min(endTurn, Math.max(startTurn, turn));
    return LEFT_PADDING + ((shownTurn - startTurn) / Math.max(1, endTurn - startTurn)) * plotWidth;
  };
  const clusterGap = Math.max(1, Math.ceil(endTurn / 48));
  const plot = { left: LEFT_PADDING, right: turnToX(endTurn), bottom: PLOT_BOTTOM, height: PLOT_HEIGHT };

  const series: RunTimelineSeries[] = [];
  const clusters: RunTimelineCluster[] = [];
  for (const { category, events } of threads) {
    const { yByEvent, ...line } = buildTimelineSeries(category, events, turnToX, plot);
    series.push(line);
    const eventToY = (event: RunTimelineEvent) => yByEvent.get(event) ?? MARKER_BASE_Y;
    clusters.push(...clusterTimelineEvents(category, events, turnToX, eventToY, clusterGap));
  }
  return {
    width: LEFT_PADDING + plotWidth + RIGHT_PADDING,
    height: PLOT_BOTTOM + BOTTOM_PADDING,
    leftPadding: LEFT_PADDING,
    rightPadding: RIGHT_PADDING,
    bottomPadding: BOTTOM_PADDING,
    plotTop: TOP_PADDING,
    plotBottom: PLOT_BOTTOM,
    startTurn,
    endTurn,
    progressTicks: [0, 0.25, 0.5, 0.75, 1],
    series,
    ticks: computeChartTicks(startTurn, endTurn),
    clusters: [
      ...clusters.filter(({ isLineAnchored }) => isLineAnchored),
      ...stackTimelineMarkers(clusters.filter(({ isLineAnchored }) => !isLineAnchored)),
    ].sort(compareFromLeft),
  };
}

/** `events` in the order of their turns. */
function clusterTimelineEvents(
  { id, label, color, rowType }: RunBreakdownCategory,
  events: readonly RunTimelineEvent[],
  turnToX: (turn: number) => number,
  eventToY: (event: RunTimelineEvent) => number,
  clusterGap: number,
): RunTimelineCluster[] {
  const isLineAnchored = rowType === 'line';
  const clusters: RunTimelineCluster[] = [];
  for (const event of events) {
    const { turn } = event;
    const x = turnToX(turn);
    const y = eventToY(event);
    const last = clusters.at(-1);
    if (last && turn - last.turnEnd <= clusterGap) {
      const count = last.events.length;
      // On a line it lies where the line has got to; markers stand in the middle of what they mark.
      last.x = isLineAnchored ? x : (last.x * count + x) / (count + 1);
      if (isLineAnchored) last.y = y;
      last.turnEnd = turn;
      last.events.push(event);
    } else {
      clusters.push({
        id: `${id}-${turn}-${clusters.length}`,
        filterLabel: label,
        color,
        isLineAnchored,
        x,
        y,
        stackLevel: 0,
        turnStart: turn,
        turnEnd: turn,
        events: [event],
      });
    }
  }
  return clusters;
}

/** Lifts each marker that would cover another into the lowest row with room for it. */
function stackTimelineMarkers(markers: readonly RunTimelineCluster[]): RunTimelineCluster[] {
  const lastXOfRows: number[] = [];
  return markers.toSorted(compareFromLeft).map((marker) => {
    const freeRow = lastXOfRows.findIndex((lastX) => marker.x - lastX >= MARKER_LEAST_DISTANCE);
    const stackLevel = freeRow < 0 ? lastXOfRows.length : freeRow;
    lastXOfRows[stackLevel] = marker.x;
    return {
      ...marker,
      stackLevel,
      y: Math.max(MARKER_HIGHEST_Y, MARKER_BASE_Y - MARKER_ROW_STEP * stackLevel),
    };
  });
}

function compareFromLeft(one: RunTimelineCluster, other: RunTimelineCluster): number {
  return (
    one.x - other.x || one.turnStart - other.turnStart || one.filterLabel.localeCompare(other.filterLabel)
  );
}

/** Round turns, and the first and last. The second tick keeps clear of the first. */
export function computeChartTicks(firstTurn: number, lastTurn: number): number[] {
  if (lastTurn <= firstTurn) return [firstTurn];
  const rawStep = Math.max(1, (lastTurn - firstTurn) / 5);
  const magnitude = 10 ** Math.floor(Math.log10(rawStep));
  const step = magnitude * ([1, 2, 5].find((factor) => factor >= rawStep / magnitude) ?? 10);
  const ticks = [firstTurn];
  for (let turn = Math.ceil((firstTurn + step) / step) * step; turn < lastTurn; turn += step)
    ticks.push(turn);
  return [...ticks, lastTurn];
}
