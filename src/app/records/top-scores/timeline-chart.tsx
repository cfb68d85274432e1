/*
 * Draws a run's chart from a finished layout: an SVG with grid, guides and lines, and HTML buttons
 * laid over it at the clusters' centres, all in one scrolling box. The chart keeps no choice of
 * its own: pointer, focus and click report a cluster's id through `onSelect`, and the picked
 * cluster comes in as `focused`. The box's ref is shared with the overview strip below, which
 * reads and sets its scroll position.
 */
import { type CSSProperties, memo, useLayoutEffect, useRef } from 'react';
import { formatCount } from './score-texts';
import type { RunTimelineChartLayout, RunTimelineCluster } from './timeline-chart-layout';
import { formatTurnRange } from './timeline-event-texts';
import { TimelineOverview } from './timeline-overview';

/** Pixels. The last turn takes the place of the number before it. */
const TICK_LABEL_WIDTH = 48;

interface TimelineChartProps {
  layout: RunTimelineChartLayout;
  /**
   * Compared by identity, so it has to be an object out of `layout.clusters`; an equal copy would
   * leave no button marked as active.
   */
  focused: RunTimelineCluster;
  onSelect: (clusterId: string) => void;
}

/** A line or a row of markers for each thread of the run, and a button for each stretch of events. */
export function TimelineChart({ layout, focused, onSelect }: TimelineChartProps) {
  const { width, height, clusters } = layout;
  const viewport = useRef<HTMLDivElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what the player picks is in sight already
  useLayoutEffect(() => {
    const { current: box } = viewport;
    if (!box) return;
    // Scrolls only when the cluster's centre is out of sight, and then centres it. In a box 600
    // wide, scrolled to 200, a cluster at 900 has the distance 700, so the box goes to 600.
    const distance = focused.x - box.scrollLeft;
    if (distance < 0 || distance > box.clientWidth) box.scrollLeft = focused.x - box.clientWidth / 2;
  }, [layout]);

  return (
    <>
      <div className="vrl-overflow-glow-frame">
        <div
          ref={viewport}
          className="vrl-timeline-viewport"
          data-vrl-overflow-glow=""
          data-vrl-overflow-glow-host="parent"
        >
          <div className="vrl-timeline-chart" style={{ width, height }}>
            <TimelineDrawing layout={layout} />
            {clusters.map((cluster) => {
              const { id, filterLabel, x, y, color, events } = cluster;
              return (
                <button
                  key={id}
                  type="button"
                  className={`vrl-timeline-cluster ${cluster === focused ? 'is-active' : ''}`}
                  style={{ left: x, top: y, '--vrl-thread': color } as CSSProperties}
                  aria-label={`${filterLabel} at ${formatTurnRange(cluster)}`}
                  onPointerMove={() => onSelect(id)}
                  onFocus={() => onSelect(id)}
                  onClick={() => onSelect(id)}
                >
                  {events.length > 1 && events.length}
                </button>
              );
            })}
          </div>
        </div>
      </div>
      <TimelineOverview layout={layout} viewport={viewport} />
    </>
  );
}

/**
 * Memoized on `layout` alone: a change of focus renders the buttons again but not the SVG, as long
 * as the same layout object is passed.
 */
const TimelineDrawing = memo(function TimelineDrawing({ layout }: { layout: RunTimelineChartLayout }) {
  const { width, height, leftPadding, rightPadding, bottomPadding, plotTop, plotBottom } = layout;
  const { startTurn, endTurn, ticks, progressTicks, series, clusters } = layout;
  const plotWidth = width - leftPadding - rightPadding;
  const plotHeight = plotBottom - plotTop;
  const axisY = height - bottomPadding;
  // Has to agree with the scale that placed the clusters, or the grid would drift away from the
  // buttons. The divisor of at least 1 covers a run of a single turn.
  const turnToX = (turn: number) =>
    leftPadding + ((turn - startTurn) / Math.max(1, endTurn - startTurn)) * plotWidth;
  return (
    <svg
      width={width}
      height={height}
      viewBox={`0 0 ${width} ${height}`}
      role="img"
      aria-label={series.map(({ label, summaryValue }) => `${label}: ${summaryValue}`).join(', ')}
    >
      <rect
        className="vrl-timeline-plot"
        x={leftPadding}
        y={plotTop}
        width={plotWidth}
        height={plotHeight}
        rx={14}
      />
      {progressTicks.map((progress) => {
        // SVG's y grows downwards. With the bottom at 256 and a height of 236, 0.25 lies at 197.
        const y = plotBottom - progress * plotHeight;
        return (
          <g key={progress}>
            <line className="vrl-timeline-grid" x1={leftPadding} x2={width - rightPadding} y1={y} y2={y} />
            <text x={16} y={y + 4}>{`${Math.round(progress * 100)}%`}</text>
          </g>
        );
      })}
      {ticks.map((turn) => {
        // A tick too near the last one keeps its grid line but loses its number. A run of 1010
        // turns has ticks at 1, 1000 and 1010; on a plot 2800 wide, 1000 lies about 28 pixels
        // before the end and stays without a label.
        const x = turnToX(turn);
        return (
          <g key={turn}>
            <line className="vrl-timeline-grid" x1={x} x2={x} y1={plotTop} y2={axisY + 8} />
            {(turn === endTurn || turnToX(endTurn) - x > TICK_LABEL_WIDTH) && (
              <text x={x} y={axisY + 26} textAnchor="middle">
                {formatCount(turn)}
              </text>
            )}
          </g>
        );
      })}
      <text x={width - 10} y={axisY + 44} textAnchor="end">
        Turns
      </text>
      {clusters
        .filter(({ isLineAnchored }) => !isLineAnchored)
        .map(({ id, x, color }) => (
          <line
            key={id}
            className="vrl-timeline-guide"
            x1={x}
            x2={x}
            y1={plotTop}
            y2={plotBottom}
            stroke={color}
          />
        ))}
      {series.map(({ id, linePath, color }) => (
        <g key={id} className="vrl-timeline-line" stroke={color}>
          <path className="is-glow" d={linePath} />
          <path d={linePath} />
        </g>
      ))}
    </svg>
  );
});
