/*
 * Draws a small copy of the chart, stretched to the strip, and marks which part of it the
 * scrolling box shows. Scrolling or resizing the box updates `sight`, which reaches the styles as
 * two custom properties. Pressing or dragging on the strip sets the box's scroll position, and the
 * scroll event brings the new `sight` back.
 */
import {
  type CSSProperties,
  memo,
  type PointerEvent,
  type RefObject,
  useLayoutEffect,
  useState,
} from 'react';
import type { RunTimelineChartLayout } from './timeline-chart-layout';

interface TimelineOverviewProps {
  layout: RunTimelineChartLayout;
  /** The scrolling box in which the chart lies. */
  viewport: RefObject<HTMLDivElement | null>;
}

/** The whole run at a glance, under a chart that is wider than the window. It is the chart's scroll bar, too. */
export function TimelineOverview({ layout, viewport }: TimelineOverviewProps) {
  const [sight, setSight] = useState({ start: 0, share: 1 });

  useLayoutEffect(() => {
    const { current: box } = viewport;
    if (!box) return;
    const measure = () =>
      setSight({ start: box.scrollLeft / layout.width, share: box.clientWidth / layout.width });
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(box);
    box.addEventListener('scroll', measure, { passive: true });
    return () => {
      observer.disconnect();
      box.removeEventListener('scroll', measure);
    };
  }, [layout, viewport]);

  // Comes after the hooks, and the effect watches the box rather than the strip, so the strip
  // returns when the box gets narrower than the chart.
  if (sight.share >= 1) return null;

  const scrollToPointer = ({ currentTarget, clientX, buttons }: PointerEvent<HTMLElement>) => {
    const { current: box } = viewport;
    // Moves without a pressed button arrive here too and must not scroll.
    if (!box || buttons === 0) return;
    const { left, width } = currentTarget.getBoundingClientRect();
    // Centres the box on the pointer. On a strip 500 wide, for a chart of 2000 and a box of 800, a
    // press at 250 scrolls to 600.
    box.scrollLeft = ((clientX - left) / width) * layout.width - box.clientWidth / 2;
  };
  const sightStyle = { '--vrl-start': sight.start, '--vrl-share': sight.share } as CSSProperties;
  return (
    <div
      className="vrl-timeline-overview"
      style={sightStyle}
      onPointerDown={(event) => {
        // Keeps a drag going when the pointer leaves the strip.
        event.currentTarget.setPointerCapture(event.pointerId);
        scrollToPointer(event);
      }}
      onPointerMove={scrollToPointer}
    >
      <OverviewDrawing layout={layout} />
    </div>
  );
}

const OverviewDrawing = memo(function OverviewDrawing({ layout }: { layout: RunTimelineChartLayout }) {
  const { width, plotTop, plotBottom, series, clusters } = layout;
  return (
    <svg
      viewBox={`0 ${plotTop - 10} ${width} ${plotBottom - plotTop + 20}`}
      preserveAspectRatio="none"
      // The chart says the same.
      aria-hidden
    >
      {clusters
        .filter(({ isLineAnchored }) => !isLineAnchored)
        .map(({ id, x, color }) => (
          <line key={id} className="is-marker" x1={x} x2={x} y1={plotTop} y2={plotBottom} stroke={color} />
        ))}
      {series.map(({ id, linePath, color }) => (
        <path key={id} d={linePath} stroke={color} />
      ))}
    </svg>
  );
});
