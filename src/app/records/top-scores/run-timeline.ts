/*
 * Builds the ordered event list of one run and reads figures such as the peak level back out of
 * it. The saved timeline and the events made from telemetry are joined, searches dropped, and the
 * rest sorted by turn; when nothing remains, a single death event stands in. The result is cached
 * per entry, so all callers share one array, and whoever reorders or changes it does so for the
 * others too.
 */
import type { RunTelemetryPetKillEvent } from '../../../view/hero/run-telemetry-snapshot';
import type { RunTimelineEvent } from '../../../view/hero/run-timeline-event';
import { describeTopScoreLocation, getTopScoreTelemetry } from './run-description';
import { formatCount, textOrDash } from './score-texts';
import type { TopScoreEntry } from './top-score-entry';

/** Several figures of a run are counted from its events, and neither ever changes. */
const knownTimelines = new WeakMap<TopScoreEntry, RunTimelineEvent[]>();

/** What happened in a run, by turns. Never empty: of an old run at least the end is known. */
export function buildTopScoreTimeline(entry: TopScoreEntry): RunTimelineEvent[] {
  // The key is the entry object itself: a copy made by spreading, even with equal fields, gets a
  // timeline of its own.
  const timeline = knownTimelines.get(entry) ?? assembleTimeline(entry);
  knownTimelines.set(entry, timeline);
  return timeline;
}

function assembleTimeline(entry: TopScoreEntry): RunTimelineEvent[] {
  // Filtering yields a new array, so the sort below, which works in place, leaves the saved
  // timeline in its own order.
  const events = [...(entry.detail?.timeline ?? []), ...timelineEventsFromTelemetry(entry)].filter(
    ({ kind }) => kind !== 'search',
  );
  if (events.length === 0) return buildFallbackTimeline(entry);
  // Within one turn labels decide, so that "Loot picked up" precedes "Run ended". With equal
  // labels the stable sort keeps saved events ahead of those from telemetry.
  const sorted = events.sort((one, other) => one.turn - other.turn || one.label.localeCompare(other.label));
  const isSlashem = entry.detail?.runtimeVersion === 'slashem' || entry.version === 'slashem';
  // Must follow the sort: the first event of a place is the one kept, and only then is that the
  // earliest visit.
  return isSlashem ? dedupeSlashemLocationEvents(sorted) : sorted;
}

function buildFallbackTimeline(entry: TopScoreEntry): RunTimelineEvent[] {
  return [
    {
      id: `fallback-death-${entry.id}`,
      turn: Math.max(0, entry.turns ?? 0),
      kind: 'death',
      label: 'Run ended',
      summary: textOrDash(entry.death),
      location: describeTopScoreLocation(entry),
    },
  ];
}

function timelineEventsFromTelemetry(entry: TopScoreEntry): RunTimelineEvent[] {
  const { lootEvents, trapEvents, hiddenFindEvents, spellLearnedEvents, petKillEvents, petKills } =
    getTopScoreTelemetry(entry);
  // Summed pet kills are placed on this turn, the last one known, or on 0 if none is.
  const lastTurn = Math.max(0, entry.turns ?? entry.detail?.turns ?? 0);
  // Each list puts its own prefix before the ids, so that equal ids from two lists stay apart. The
  // fields after a spread replace those of the event.
  return [
    ...lootEvents.map((event): RunTimelineEvent => {
      const { id, label, quantity, category, detail } = event;
      const isSingle = quantity === 1;
      return {
        ...event,
        id: `telemetry-loot-${id}`,
        kind: 'loot',
        label: isSingle ? 'Loot picked up' : `${formatCount(quantity)} items picked up`,
        summary: `Picked up ${isSingle ? '' : `${formatCount(quantity)} `}${label}.`,
        detail: category || detail,
        amount: quantity,
      };
    }),
    ...trapEvents.map(
      (event): RunTimelineEvent => ({
        ...event,
        id: `telemetry-trap-${event.id}`,
        kind: 'trap',
        summary: event.detail || `${event.label} triggered.`,
      }),
    ),
    ...hiddenFindEvents.map(
      (event): RunTimelineEvent => ({
        ...event,
        id: `telemetry-hidden-find-${event.id}`,
        kind: 'hidden-find',
        summary: event.detail || `Found ${event.label}.`,
        detail: event.category,
        amount: 1,
      }),
    ),
    ...spellLearnedEvents.map(
      (event): RunTimelineEvent => ({
        ...event,
        id: `telemetry-spell-${event.id}`,
        kind: 'spell-learned',
        label: event.spell,
        summary: `Learned ${event.spell}.`,
      }),
    ),
    ...petKillEvents.map((kill) => describePetKill({ ...kill, id: `telemetry-pet-kill-${kill.id}` })),
    // Some runs only have the sums.
    ...(petKillEvents.length > 0 ? [] : petKills).map((kills, index) =>
      describePetKill({ ...kills, id: `telemetry-pet-kill-aggregate-${index}`, turn: lastTurn }),
    ),
  ];
}

/**
 * Serves single kills and sums alike. A count of 3 reads "3 enemies", and the same count becomes
 * the amount that `countKills` reads.
 */
function describePetKill(kill: RunTelemetryPetKillEvent): RunTimelineEvent {
  const enemies = kill.count === 1 ? 'an enemy' : `${formatCount(kill.count)} enemies`;
  return {
    ...kill,
    kind: 'kill',
    label: `Pet defeated ${enemies}`,
    summary: `${kill.label} defeated ${enemies}.`,
    amount: kill.count,
  };
}

/** That game names a level anew each time the hero comes back to it. */
function dedupeSlashemLocationEvents(events: readonly RunTimelineEvent[]): RunTimelineEvent[] {
  const seen = new Set<string>();
  return events.filter((event) => {
    // An empty key lets an event through unchecked: one of another kind, or a location without any
    // text.
    const key = event.kind === 'location' ? getSlashemLocationKey(event) : '';
    if (key === '') return true;
    const isNew = !seen.has(key);
    seen.add(key);
    return isNew;
  });
}

function getSlashemLocationKey({ location, summary, detail, label }: RunTimelineEvent): string {
  const place = (location || summary || detail || label).trim();
  // Only a number at the very end counts, with or without a full stop: "Level 05." and "Dlvl 5"
  // both give `slashem-depth:5`. Without one, the whole text in lower case is the key.
  const depth = /(-?\d+)\s*\.?$/.exec(place)?.[1];
  return depth === undefined ? place.toLowerCase() : `slashem-depth:${Number(depth)}`;
}

// --- What the events add up to

/** How many enemies a kill event stands for. */
export function countKills({ amount }: RunTimelineEvent): number {
  // A missing, zero or negative amount still stands for one kill, since the event itself took
  // place.
  return amount !== undefined && amount > 0 ? Math.trunc(amount) : 1;
}

export function experienceLevelFromTimelineEvent(event: RunTimelineEvent): number | null {
  if (event.kind !== 'experience-level') return null;
  // The total wins over any wording. Levels below 1 are raised to 1, here and below.
  if (Number.isFinite(event.total)) return Math.max(1, Math.trunc(Number(event.total)));
  const text = [event.label, event.summary, event.detail].join(' ');
  // "Reached level 5" gives 5. Absent fields join as empty text, so they can't break the search.
  const level = /\blevel\s+(-?\d+)\b/i.exec(text)?.[1];
  return level === undefined ? null : Math.max(1, Number(level));
}

function getTopScoreFinalLevel({ detail }: TopScoreEntry): number | null {
  return detail ? Math.max(1, Math.trunc(detail.playerStats.level)) : null;
}

/**
 * The final level alone would not do: a hero who reached 8 and was drained to 6 peaked at 8.
 */
export function getTopScorePeakLevel(entry: TopScoreEntry): number | null {
  const levels = [
    ...buildTopScoreTimeline(entry).map(experienceLevelFromTimelineEvent),
    getTopScoreFinalLevel(entry),
  ].filter((level) => level !== null);
  // `Math.max` of nothing is -Infinity, hence the check.
  return levels.length > 0 ? Math.max(...levels) : null;
}
