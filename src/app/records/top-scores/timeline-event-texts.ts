/*
 * Puts the timeline's events and clusters into short texts: a label for the kind, a detail line,
 * and a range of turns. The detail line is built from optional fields of the event, and what is
 * missing drops out.
 */
import type { RunTimelineEvent, RunTimelineEventKind } from '../../../view/hero/run-timeline-event';
import { formatCount } from './score-texts';
import type { RunTimelineCluster } from './timeline-chart-layout';

// The words beside the chart, for what the player picks in it.

const EVENT_KIND_LABELS: Readonly<Record<RunTimelineEventKind, string>> = {
  kill: 'Kill',
  gold: 'Gold',
  loot: 'Loot',
  location: 'Location',
  'experience-level': 'Level',
  trap: 'Trap',
  escape: 'Escape',
  'hidden-find': 'Hidden',
  search: 'Search',
  'spell-learned': 'Spell',
  death: 'Ending',
};

export function timelineEventKindLabel({ kind }: RunTimelineEvent): string {
  return EVENT_KIND_LABELS[kind];
}

/** Empty when there is nothing to add to the event's own sentence. */
export function describeTimelineEventDetail(event: RunTimelineEvent): string {
  const { kind, amount, total, detail = '', location = '' } = event;
  switch (kind) {
    case 'gold':
      return joinParts(
        amount !== undefined && `${formatSigned(amount)} gold`,
        total !== undefined && `purse ${total}`,
      );
    case 'loot':
      return joinParts(amount !== undefined && `${formatCount(amount)} collected`, detail);
    case 'experience-level':
      // An `amount` of 0 is dropped here, while the gold case would write it out. An amount of -1
      // with a total of 4 gives "-1 level / level 4".
      return joinParts(
        amount && `${formatSigned(amount)} ${Math.abs(amount) === 1 ? 'level' : 'levels'}`,
        total !== undefined && `level ${total}`,
        detail,
      );
    case 'location':
    case 'search':
    case 'death':
      return location;
    case 'trap':
    case 'escape':
    case 'hidden-find':
      return location || detail;
    case 'spell-learned':
      return detail || location;
    default:
      return detail;
  }
}

/**
 * Drops false, undefined, 0 and empty texts, so callers can pass `condition && text`. With nothing
 * left the result is an empty string.
 */
function joinParts(...parts: (string | number | false | undefined)[]): string {
  return parts.filter(Boolean).join(' / ');
}

function formatSigned(amount: number): string {
  return amount > 0 ? `+${amount}` : String(amount);
}

export function formatTurnRange({ turnStart, turnEnd }: RunTimelineCluster): string {
  return turnStart === turnEnd
    ? `Turn ${formatCount(turnStart)}`
    : `Turns ${formatCount(turnStart)}-${formatCount(turnEnd)}`;
}
