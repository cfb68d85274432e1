/*
 * Shows the history of a run as totals, category filters, a chart and a list of the events behind
 * the chosen cluster. The panel owns two pieces of state, the active categories and the selected
 * cluster, and also measures its width. These feed `layoutRunTimelineChart`, whose clusters go to
 * the chart, and the chart reports a pick back through `onSelect`. Without a layout or a cluster
 * to focus on, a note replaces everything below the totals.
 */
import { type CSSProperties, type RefObject, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { buildRunBreakdownCards } from './run-breakdown';
import {
  DEFAULT_RUN_BREAKDOWN_FILTERS,
  findRunBreakdownCategory,
  getRunBreakdownCategoryId,
  listRunBreakdownFilters,
  toggleRunBreakdownFilter,
} from './run-breakdown-categories';
import { RunSection } from './run-sections';
import { formatCount } from './score-texts';
import { StatCards } from './stat-cards';
import { TimelineChart } from './timeline-chart';
import { layoutRunTimelineChart, type RunTimelineCluster } from './timeline-chart-layout';
import { describeTimelineEventDetail, formatTurnRange, timelineEventKindLabel } from './timeline-event-texts';
import type { TopScoreEntry } from './top-score-entry';
import './run-timeline-panel.css';

/** What happened when. Each run has a panel of its own. */
export function RunTimelinePanel({ entry }: { entry: TopScoreEntry }) {
  const [activeIds, setActiveIds] = useState(DEFAULT_RUN_BREAKDOWN_FILTERS);
  const [selectedId, setSelectedId] = useState('');
  // This paragraph stands in for the width of the panel. It is rendered only along with the chart,
  // so the first layout has to be made at width 0 before anything can be measured.
  const hint = useRef<HTMLParagraphElement>(null);
  const width = useWidth(hint);
  // Laid out anew only when the run, the filters or the width change; picking a cluster leaves the
  // layout as it is.
  const layout = useMemo(() => layoutRunTimelineChart(entry, activeIds, width), [entry, activeIds, width]);
  const clusters = layout?.clusters ?? [];
  // Falls back to the last cluster when the selected id is not among the present ones, which is
  // also how the first selection comes about. The state is then set during render; React renders
  // again at once, finds the id and stops, so the comparison below is what prevents an endless
  // loop.
  const focused = clusters.find(({ id }) => id === selectedId) ?? clusters.at(-1);
  // Once its category is switched off, a selection does not come back with it.
  if (focused && focused.id !== selectedId) setSelectedId(focused.id);

  return (
    <RunSection title="Run Timeline">
      <StatCards kind="totals" cards={buildRunBreakdownCards(entry)} />
      {entry.detail?.countedFromTurn && (
        <p className="vrl-run-note">
          {`Counted from turn ${formatCount(entry.detail.countedFromTurn)} on: what came before was not written down.`}
        </p>
      )}
      {layout && focused ? (
        <>
          <p ref={hint} className="vrl-run-note">
            Filter the run by what mattered most.
          </p>
          <div className="vrl-timeline-filters">
            {listRunBreakdownFilters(entry).map(({ category: { id, label, detail, color }, eventCount }) => (
              <button
                key={id}
                type="button"
                className={`vrl-run-filter ${activeIds.includes(id) ? 'is-active' : ''}`}
                aria-pressed={activeIds.includes(id)}
                title={detail}
                style={{ '--vrl-thread': color } as CSSProperties}
                onClick={() => setActiveIds(toggleRunBreakdownFilter(activeIds, id))}
              >
                {label}
                <small>{formatCount(eventCount)}</small>
              </button>
            ))}
          </div>
          <p className="vrl-run-note">
            Lines show how each active thread of the run climbed over time. Touch a cluster to unpack a busy
            stretch.
          </p>
          <TimelineChart layout={layout} focused={focused} onSelect={setSelectedId} />
          <FocusPanel cluster={focused} />
        </>
      ) : (
        <p className="vrl-run-note">This run was archived before turn-by-turn history was being kept.</p>
      )}
    </RunSection>
  );
}

/** In pixels; 0 until the element is there. */
function useWidth(element: RefObject<HTMLElement | null>): number {
  const [width, setWidth] = useState(0);
  // A layout effect measures before the browser paints, so the chart isn't first seen at width 0.
  // The ref object stays the same between renders, so this runs once per mount and needs the
  // element to be there by then.
  useLayoutEffect(() => {
    const { current: box } = element;
    if (!box) return;
    const measure = () => setWidth(box.clientWidth);
    // Measured once directly, so that the width is known without waiting for the observer's first
    // report.
    measure();
    // Follows later changes of size, such as a turned screen. Reporting an unchanged width causes
    // no new layout.
    const observer = new ResizeObserver(measure);
    observer.observe(box);
    // Without this the observer would go on watching an element that has left the page.
    return () => observer.disconnect();
  }, [element]);
  return width;
}

/** The events behind the picked button of the chart. */
function FocusPanel({ cluster }: { cluster: RunTimelineCluster }) {
  // The cluster's colour marks the panel as a whole, and the number of moments is given only when
  // there is more than one.
  const { filterLabel, events, color } = cluster;
  return (
    <div className="vrl-timeline-focus" style={{ '--vrl-thread': color } as CSSProperties}>
      <header>
        <h4>{filterLabel}</h4>
        <span>{formatTurnRange(cluster)}</span>
        {events.length > 1 && <span>{`${formatCount(events.length)} moments`}</span>}
      </header>
      <ol>
        {events.map((event) => {
          // Looked up for each event, so the badge takes the colours of the event's own category
          // and not those of the cluster.
          const category = findRunBreakdownCategory(getRunBreakdownCategoryId(event));
          const detail = describeTimelineEventDetail(event);
          return (
            <li key={event.id}>
              <span
                className="vrl-timeline-kind"
                style={{ color: category.color, backgroundColor: category.tint }}
              >
                {timelineEventKindLabel(event)}
              </span>
              <small>{`Turn ${formatCount(event.turn)}`}</small>
              <b>{event.label}</b>
              <span>{event.summary}</span>
              {detail && <small>{detail}</small>}
            </li>
          );
        })}
      </ol>
    </div>
  );
}
