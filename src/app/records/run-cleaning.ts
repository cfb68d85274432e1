/*
 * Brings the loosely typed parts of a run into the shape that the rest of the program expects.
 * `cleanRun` hands each field to its own normalizer, and `completeStoredRun` adds defaults for
 * what old records lack. Lists go through `cleanList`, which drops unusable items and sorts the
 * others, with `cleanEvents` on top of it for telemetry that has a turn. Nothing here throws on a
 * missing or wrongly typed field: it becomes null, 0, an empty text or an empty list, or its item
 * is left out.
 */
import { isPlainObject } from '../../config/plain-object';
import type { TestingMode } from '../../runtime/protocol';
import type { HeroOrigin } from '../../view/hero/hero-origin';
import { DEFAULT_PLAYER_STATS } from '../../view/hero/player-stats';
import {
  compareRunTelemetryBreakdownEntries,
  type RunTelemetryBreakdownEntry,
  type RunTelemetryHiddenFindEvent,
  type RunTelemetrySnapshot,
} from '../../view/hero/run-telemetry-snapshot';
import { isGoldLootTelemetryLabel } from '../../view/hero/run-telemetry-texts';
import {
  RUN_TIMELINE_EVENT_KINDS,
  type RunTimelineEvent,
  type RunTimelineEventKind,
} from '../../view/hero/run-timeline-event';
import type { GameOverPostmortemReports } from '../../view/interface/game-ui-state';
import type { RunSnapshotRecord } from './run-snapshot';
import { cleanLineText, cleanLowerText, cleanText, parseIntegerField } from './stored-values';

type StoredItem = Record<string, unknown>;

/**
 * The fields that a finished run and a stored record have in common, which is why one function can
 * clean both.
 */
type CleanedRun = Pick<
  RunSnapshotRecord,
  'heroName' | 'hero' | 'timeline' | 'tombstoneLines' | 'telemetry' | 'countedFromTurn' | 'postmortemReports'
>;

/** Puts a run in order, before it is stored and after it is read. What can't be used is dropped. */
export function cleanRun(run: Record<keyof CleanedRun, unknown>): CleanedRun {
  // The input values are typed as unknown on purpose, so that each normalizer has to check what it
  // gets, even where the caller's own type promises more.
  return {
    heroName: cleanText(run.heroName),
    hero: normalizeHeroOrigin(run.hero),
    timeline: normalizeRunTimelineEvents(run.timeline),
    tombstoneLines: cleanLines(run.tombstoneLines),
    telemetry: normalizeRunTelemetry(run.telemetry),
    countedFromTurn: normalizeFirstTurn(run.countedFromTurn),
    postmortemReports: normalizePostmortemReports(run.postmortemReports),
  };
}

/** Old records hold less. */
export function completeStoredRun(record: RunSnapshotRecord): RunSnapshotRecord {
  // The order of the spreads matters: cleaned fields replace the raw ones of the record, and
  // stored stats replace the defaults. A stat that the record doesn't have thus keeps its default
  // value.
  return {
    ...record,
    ...cleanRun(record),
    playerStats: { ...DEFAULT_PLAYER_STATS, ...record.playerStats },
    playMode: normalizePlayMode(record),
    attributes: record.attributes ?? {},
    inventory: record.inventory ?? [],
  };
}

/** The index counts what is dropped, too. */
function cleanList<Entry>(
  list: unknown,
  clean: (item: StoredItem, index: number) => Entry | null,
  compare: (one: Entry, other: Entry) => number,
): Entry[] {
  if (!Array.isArray(list)) return [];
  // `flatMap` removes an item for which `clean` gives null, as well as one that is no plain
  // object. It also makes a new array, so sorting doesn't touch the stored list.
  return list.flatMap((item, index) => (isPlainObject(item) ? (clean(item, index) ?? []) : [])).sort(compare);
}

/** Those that say something. */
function cleanOptionalTexts<Name extends string>(
  item: StoredItem,
  ...names: Name[]
): { [Each in Name]?: string } {
  // A blank text loses its key altogether, so callers can spread the result without creating empty
  // `detail` or `location` fields.
  const texts = names.map((name) => [name, cleanText(item[name])] as const);
  return Object.fromEntries(texts.filter(([, text]) => text !== '')) as { [Each in Name]?: string };
}

// --- the timeline

function normalizeRunTimelineEvents(list: unknown): RunTimelineEvent[] {
  return cleanList<RunTimelineEvent>(
    list,
    (item, index) => {
      const kind = normalizeTimelineEventKind(item.kind);
      const turn = parseIntegerField(item.turn);
      const label = cleanText(item.label);
      const summary = cleanText(item.summary);
      // Turn 0 is allowed, hence the comparison with null instead of a test for falsiness.
      if (!kind || turn === null || turn < 0 || label === '' || summary === '') return null;
      // An event without an id gets one from its place in the stored list: a gold event of turn 12
      // at index 3 becomes "gold-12-3". As the index differs, two ids made this way in one list
      // can't be the same.
      const id = cleanText(item.id) || `${kind}-${turn}-${index}`;
      // Zero and negative amounts are kept, as a lost experience level is noted with the amount
      // -1.
      const amount = parseIntegerField(item.amount);
      const total = parseIntegerField(item.total);
      return {
        id,
        turn,
        kind,
        label,
        summary,
        ...cleanOptionalTexts(item, 'detail', 'location'),
        ...(amount !== null && { amount }),
        ...(total !== null && { total }),
      };
    },
    byTurnAnd('label'),
  );
}

function normalizeTimelineEventKind(value: unknown): RunTimelineEventKind | undefined {
  const text = cleanText(value);
  // Returns the entry of the list instead of the text, which gives the exact type without a cast.
  // The comparison is case-sensitive.
  return RUN_TIMELINE_EVENT_KINDS.find((kind) => kind === text);
}

function byTurnAnd<Name extends string>(name: Name) {
  type Sorted = { turn: number } & Record<Name, string>;
  // A difference of 0 is falsy, so events of the same turn fall through to the comparison by text.
  return (one: Sorted, other: Sorted) => one.turn - other.turn || one[name].localeCompare(other[name]);
}

// --- the telemetry

function normalizeRunTelemetry(value: unknown): RunTelemetrySnapshot {
  // With nothing usable stored, the empty object still leads to a complete snapshot with a count
  // of 0 and empty lists.
  const stored = isPlainObject(value) ? value : {};
  return {
    searches: cleanCount(stored.searches),
    lootEvents: cleanEvents(stored.lootEvents, 'loot', byTurnAnd('label'), (item) => ({
      label: cleanText(item.label),
      quantity: cleanCount(item.quantity),
      ...cleanOptionalTexts(item, 'category', 'detail'),
    })).filter(({ label }) => !isGoldLootTelemetryLabel(label)),
    trapEvents: cleanEvents(stored.trapEvents, 'trap', byTurnAnd('label'), (item) => ({
      label: cleanText(item.label),
      ...cleanOptionalTexts(item, 'detail'),
    })),
    searchEvents: cleanEvents(stored.searchEvents, 'search', byTurnAnd('id'), (item) => ({
      count: cleanCount(item.count),
    })),
    hiddenFindEvents: cleanEvents(stored.hiddenFindEvents, 'hidden-find', byTurnAnd('label'), (item) => ({
      label: cleanText(item.label),
      category: cleanFindCategory(item.category),
      ...cleanOptionalTexts(item, 'detail'),
    })),
    spellLearnedEvents: cleanEvents(stored.spellLearnedEvents, 'spell', byTurnAnd('spell'), (item) => ({
      spell: cleanText(item.spell),
      ...cleanOptionalTexts(item, 'detail'),
    })),
    petKillEvents: cleanEvents(stored.petKillEvents, 'pet-kill', byTurnAnd('label'), cleanBreakdownEntry),
    weaponKills: normalizeTelemetryBreakdown(stored.weaponKills),
    spellKills: normalizeTelemetryBreakdown(stored.spellKills),
    petKills: normalizeTelemetryBreakdown(stored.petKills),
  };
}

/**
 * What telemetry events share, joined with the fields of one kind. `location` is missing if it is
 * blank.
 */
type CleanEvent<Own> = { id: string; turn: number; location?: string } & Own;

/** `cleanOwn` gives what only this kind of event has. Where a text of it is empty or a count is 0, nothing has happened. */
function cleanEvents<Own extends object>(
  list: unknown,
  idPrefix: string,
  compare: (one: CleanEvent<Own>, other: CleanEvent<Own>) => number,
  cleanOwn: (item: StoredItem) => Own,
): CleanEvent<Own>[] {
  const cleanEvent = (item: StoredItem, index: number) => {
    const turn = parseIntegerField(item.turn);
    const own = cleanOwn(item);
    // The optional texts can't fail this test, because `cleanOptionalTexts` has already left out
    // the blank ones. A new field in `cleanOwn` that may rightly be 0, false or empty would cause
    // its events to be dropped.
    if (turn === null || turn < 0 || !Object.values(own).every(Boolean)) return null;
    const id = cleanText(item.id) || `${idPrefix}-${turn}-${index}`;
    return { id, turn, ...own, ...cleanOptionalTexts(item, 'location') };
  };
  // Both the index and the sorting come from `cleanList`; the two functions differ in that this
  // one insists on a usable turn.
  return cleanList(list, cleanEvent, compare);
}

function cleanCount(value: unknown): number {
  // "4" gives 4, 2.9 gives 2, and -3 or "many" gives 0.
  return Math.max(0, parseIntegerField(value) ?? 0);
}

function cleanFindCategory(value: unknown): RunTelemetryHiddenFindEvent['category'] {
  const text = cleanLowerText(value);
  // An unknown or missing category becomes "other", which is a filled text, so a find is not
  // dropped for its category.
  return text === 'door' || text === 'passage' || text === 'trap' ? text : 'other';
}

/**
 * These are totals without a turn, so they are ordered by the comparison that belongs to breakdown
 * entries, not by `byTurnAnd`. An entry needs both a label and a count above 0.
 */
function normalizeTelemetryBreakdown(list: unknown): RunTelemetryBreakdownEntry[] {
  const cleanEntry = (item: StoredItem) => {
    const entry = cleanBreakdownEntry(item);
    return entry.label && entry.count ? entry : null;
  };
  return cleanList(list, cleanEntry, compareRunTelemetryBreakdownEntries);
}

/**
 * Makes no judgement itself: an empty label or a count of 0 is returned as it is, and the callers
 * drop the entry.
 */
function cleanBreakdownEntry(item: StoredItem): RunTelemetryBreakdownEntry {
  return {
    label: cleanText(item.label),
    count: cleanCount(item.count),
    ...cleanOptionalTexts(item, 'detail'),
  };
}

/** Null for a run that was followed from its first turn on. */
function normalizeFirstTurn(value: unknown): number | null {
  const turn = parseIntegerField(value);
  // Turn 1, 0, a negative number and an unreadable value all give null; 2 is the first turn that
  // is kept.
  return turn !== null && turn > 1 ? turn : null;
}

/** Old records have none. SLASH'EM gives debug mode to everybody of this name, and to nobody else. */
function normalizePlayMode({ playMode, playerStats, runtimeVersion }: RunSnapshotRecord): TestingMode | null {
  if (playMode === 'explore' || playMode === 'debug') return playMode;
  // The test is for undefined alone. A stored null means that the mode was recorded as ordinary,
  // and the name must not overrule that.
  const isOldDebugRun =
    playMode === undefined &&
    runtimeVersion === 'slashem' &&
    /^wizard the /i.test(cleanText(playerStats.name));
  return isOldDebugRun ? 'debug' : null;
}

// --- texts of the game

function normalizeHeroOrigin(value: unknown): HeroOrigin | null {
  // Null stands for an unknown hero. A plain object gives a hero even if some of its three texts
  // are empty.
  if (!isPlainObject(value)) return null;
  const { role, race, gender } = value;
  return { role: cleanText(role), race: cleanText(race), gender: cleanText(gender) };
}

function cleanLines(value: unknown): string[] {
  // Empty lines are kept in their places, so the layout of a tombstone or report survives.
  return Array.isArray(value) ? value.map(cleanLineText) : [];
}

function normalizePostmortemReports(value: unknown): GameOverPostmortemReports {
  const stored = isPlainObject(value) ? value : {};
  // The four keys are present even if nothing was stored, so a reader has to check for null but
  // not for a missing report.
  return {
    attributes: cleanReport(stored.attributes),
    vanquished: cleanReport(stored.vanquished),
    conduct: cleanReport(stored.conduct),
    dungeonOverview: cleanReport(stored.dungeonOverview),
  };
}

/** Null for one that says nothing. */
function cleanReport(value: unknown): string[] | null {
  const lines = cleanLines(value);
  // One line with text keeps the whole report, blank lines included. A missing report and one of
  // blank lines look the same afterwards.
  return lines.some((line) => line !== '') ? lines : null;
}
