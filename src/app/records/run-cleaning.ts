import { isPlainObject } from '../../config/plain-object';
import type { TestingMode } from '../../runtime/protocol';
import type { HeroOrigin } from '../../view/hero/hero-origin';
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

// Puts the lists of a run in order, before they are stored and after they are read. What can't be used is dropped.

type StoredItem = Record<string, unknown>;

/** The index counts what is dropped, too. */
function cleanList<Entry>(
  list: unknown,
  clean: (item: StoredItem, index: number) => Entry | null,
  compare: (one: Entry, other: Entry) => number,
): Entry[] {
  if (!Array.isArray(list)) return [];
  return list.flatMap((item, index) => (isPlainObject(item) ? (clean(item, index) ?? []) : [])).sort(compare);
}

/** Those that say something. */
function cleanOptionalTexts<Name extends string>(
  item: StoredItem,
  ...names: Name[]
): { [Each in Name]?: string } {
  const texts = names.map((name) => [name, cleanText(item[name])] as const);
  return Object.fromEntries(texts.filter(([, text]) => text !== '')) as { [Each in Name]?: string };
}

// --- the timeline

export function normalizeRunTimelineEvents(list: unknown): RunTimelineEvent[] {
  return cleanList<RunTimelineEvent>(
    list,
    (item, index) => {
      const kind = normalizeTimelineEventKind(item.kind);
      const turn = parseIntegerField(item.turn);
      const label = cleanText(item.label);
      const summary = cleanText(item.summary);
      if (!kind || turn === null || turn < 0 || label === '' || summary === '') return null;
      const id = cleanText(item.id) || `${kind}-${turn}-${index}`;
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
  return RUN_TIMELINE_EVENT_KINDS.find((kind) => kind === text);
}

function byTurnAnd<Name extends string>(name: Name) {
  type Sorted = { turn: number } & Record<Name, string>;
  return (one: Sorted, other: Sorted) => one.turn - other.turn || one[name].localeCompare(other[name]);
}

// --- the telemetry

export function normalizeRunTelemetry(value: unknown): RunTelemetrySnapshot {
  const stored = isPlainObject(value) ? value : {};
  return {
    searches: cleanCount(stored.searches),
    lootEvents: cleanList(
      stored.lootEvents,
      (item, index) => {
        const event = cleanEvent(item, index, 'loot');
        const quantity = cleanCount(item.quantity);
        const label = cleanText(item.label);
        if (!event || quantity === 0 || label === '' || isGoldLootTelemetryLabel(label)) return null;
        return { ...event, label, quantity, ...cleanOptionalTexts(item, 'category', 'detail') };
      },
      byTurnAnd('label'),
    ),
    trapEvents: cleanList(
      stored.trapEvents,
      (item, index) => {
        const event = cleanEvent(item, index, 'trap');
        const label = cleanText(item.label);
        return event && label ? { ...event, label, ...cleanOptionalTexts(item, 'detail') } : null;
      },
      byTurnAnd('label'),
    ),
    searchEvents: cleanList(
      stored.searchEvents,
      (item, index) => {
        const event = cleanEvent(item, index, 'search');
        const count = cleanCount(item.count);
        return event && count > 0 ? { ...event, count } : null;
      },
      byTurnAnd('id'),
    ),
    hiddenFindEvents: cleanList(
      stored.hiddenFindEvents,
      (item, index) => {
        const event = cleanEvent(item, index, 'hidden-find');
        const label = cleanText(item.label);
        const category = cleanFindCategory(item.category);
        return event && label ? { ...event, label, category, ...cleanOptionalTexts(item, 'detail') } : null;
      },
      byTurnAnd('label'),
    ),
    spellLearnedEvents: cleanList(
      stored.spellLearnedEvents,
      (item, index) => {
        const event = cleanEvent(item, index, 'spell');
        const spell = cleanText(item.spell);
        return event && spell ? { ...event, spell, ...cleanOptionalTexts(item, 'detail') } : null;
      },
      byTurnAnd('spell'),
    ),
    petKillEvents: cleanList(
      stored.petKillEvents,
      (item, index) => {
        const event = cleanEvent(item, index, 'pet-kill');
        const label = cleanText(item.label);
        const count = cleanCount(item.count);
        if (!event || label === '' || count === 0) return null;
        return { ...event, label, count, ...cleanOptionalTexts(item, 'detail') };
      },
      byTurnAnd('label'),
    ),
    weaponKills: normalizeTelemetryBreakdown(stored.weaponKills),
    spellKills: normalizeTelemetryBreakdown(stored.spellKills),
    petKills: normalizeTelemetryBreakdown(stored.petKills),
  };
}

function cleanEvent(item: StoredItem, index: number, idPrefix: string) {
  const turn = parseIntegerField(item.turn);
  if (turn === null || turn < 0) return null;
  const id = cleanText(item.id) || `${idPrefix}-${turn}-${index}`;
  return { id, turn, ...cleanOptionalTexts(item, 'location') };
}

function cleanCount(value: unknown): number {
  return Math.max(0, parseIntegerField(value) ?? 0);
}

function cleanFindCategory(value: unknown): RunTelemetryHiddenFindEvent['category'] {
  const text = cleanLowerText(value);
  return text === 'door' || text === 'passage' || text === 'trap' ? text : 'other';
}

function normalizeTelemetryBreakdown(list: unknown): RunTelemetryBreakdownEntry[] {
  return cleanList<RunTelemetryBreakdownEntry>(
    list,
    (item) => {
      const label = cleanText(item.label);
      const count = cleanCount(item.count);
      return label && count > 0 ? { label, count, ...cleanOptionalTexts(item, 'detail') } : null;
    },
    compareRunTelemetryBreakdownEntries,
  );
}

/** Null for a run that was followed from its first turn on. */
export function normalizeFirstTurn(value: unknown): number | null {
  const turn = parseIntegerField(value);
  return turn !== null && turn > 1 ? turn : null;
}

/** Old records have none. SLASH'EM gives debug mode to everybody of this name, and to nobody else. */
export function normalizePlayMode({
  playMode,
  playerStats,
  runtimeVersion,
}: RunSnapshotRecord): TestingMode | null {
  if (playMode === 'explore' || playMode === 'debug') return playMode;
  const isOldDebugRun =
    playMode === undefined &&
    runtimeVersion === 'slashem' &&
    /^wizard the /i.test(cleanText(playerStats.name));
  return isOldDebugRun ? 'debug' : null;
}

// --- texts of the game

export function normalizeHeroOrigin(value: unknown): HeroOrigin | null {
  if (!isPlainObject(value)) return null;
  const { role, race, gender } = value;
  return { role: cleanText(role), race: cleanText(race), gender: cleanText(gender) };
}

export function normalizeTombstoneLines(value: unknown): string[] {
  return Array.isArray(value) ? value.map(cleanLineText) : [];
}

export function normalizePostmortemReports(value: unknown): GameOverPostmortemReports {
  const stored = isPlainObject(value) ? value : {};
  return {
    attributes: cleanReport(stored.attributes),
    vanquished: cleanReport(stored.vanquished),
    conduct: cleanReport(stored.conduct),
    dungeonOverview: cleanReport(stored.dungeonOverview),
  };
}

/** Null for one that says nothing. */
function cleanReport(value: unknown): string[] | null {
  const lines = Array.isArray(value) ? value.map(cleanLineText) : [];
  return lines.some((line) => line !== '') ? lines : null;
}
