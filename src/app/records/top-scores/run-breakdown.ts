/*
 * Turns one top-score entry into plain data for the sections of a run's page: stat cards, name and
 * value rows, label lists, loot and pack groups, and report blocks. Nothing is rendered or stored
 * here, and the builders can be called in any order. They draw on two sources, the fields of the
 * score line, which the entry itself carries, and the archived snapshot in `detail`, which can be
 * absent. Where both could answer, the snapshot is asked first and the score line fills the gap.
 * Texts that say nothing are dropped by `hasDisplayValue`, directly or through `keepKnownCards`.
 */
import type {
  RunTelemetryBreakdownEntry,
  RunTelemetryLootEvent,
} from '../../../view/hero/run-telemetry-snapshot';
import type { RunTimelineEvent } from '../../../view/hero/run-timeline-event';
import { createEmptyGameOverPostmortemReports } from '../../../view/interface/game-ui-state';
import type { StoredInventoryEntry } from '../run-snapshot';
import {
  ALIGNMENT_ABBREVIATIONS,
  describeTopScoreLocation,
  expandAbbreviation,
  formatTopScoreArchetype,
  formatTopScoreDepth,
  getSnapshotAttribute,
  getTopScoreEndText,
  getTopScoreHeroName,
  getTopScoreTelemetry,
} from './run-description';
import { createCountCard, keepKnownCards, sum, type TopScoreStatCard } from './run-figures';
import { buildTopScoreTimeline, countKills, getTopScorePeakLevel } from './run-timeline';
import {
  formatCount,
  formatDateTimeText,
  formatDurationSeconds,
  formatHitPointsText,
  hasDisplayValue,
  textOrDash,
} from './score-texts';
import type { TopScoreEntry } from './top-score-entry';

// What a run's own page says, section by section.

const PACK = 'Pack';

/**
 * The values can mix two kinds: plain strings are shown as tags, breakdown entries as counted
 * bars. The empty label is shown only when there are no values of either kind.
 */
export interface TopScoreLabelSection {
  label: string;
  values: readonly (string | RunTelemetryBreakdownEntry)[];
  emptyLabel: string;
}

export interface TopScoreLootGroup {
  title: string;
  events: RunTelemetryLootEvent[];
}

export interface TopScoreInventoryGroup {
  title: string;
  items: StoredInventoryEntry[];
}

/**
 * Null lines mean that the report was not captured, and the empty label takes their place. An
 * empty array is a captured report without lines, so the two must not be merged.
 */
export interface TopScoreReportBlockData {
  id: string;
  title: string;
  lines: string[] | null;
  emptyLabel: string;
}

/** Empty for a run that only the game's score line tells of: nobody counted there. */
export function buildRunBreakdownCards(entry: TopScoreEntry): TopScoreStatCard[] {
  if (!entry.detail) return [];
  const timeline = buildTopScoreTimeline(entry);
  const { hiddenFindEvents, lootEvents, spellLearnedEvents, trapEvents } = getTopScoreTelemetry(entry);
  const ofKind = (kind: RunTimelineEvent['kind']) => timeline.filter((event) => event.kind === kind);
  // Adds up what `countKills` makes of each kill event instead of counting the events themselves.
  const kills = sum(ofKind('kill').map(countKills));
  // A missing amount counts as 0 and a negative one is raised to 0, so amounts of 30, -10 and none
  // give 30.
  const gold = sum(ofKind('gold').map(({ amount }) => Math.max(0, amount ?? 0)));
  // Quantities are added, not events: a stack of 3 and a single item make 4.
  const loot = sum(lootEvents.map(({ quantity }) => quantity));
  // The set counts a place once however often the hero came back. An event with an empty location
  // is told apart by its label instead.
  const places = new Set(ofKind('location').map(({ location, label }) => location || label));
  return [
    createCountCard('Foes defeated', kills, 'one recorded kill', 'recorded kills'),
    createCountCard('Gold gathered', gold, 'piece picked up', 'pieces picked up'),
    createCountCard('Hidden finds', hiddenFindEvents.length, 'one secret revealed', 'secrets revealed'),
    createCountCard('Loot collected', loot, 'one item tracked', 'items tracked'),
    createCountCard('Spells learned', spellLearnedEvents.length, 'one spell discovered', 'spells discovered'),
    createCountCard('Traps sprung', trapEvents.length, 'one hazard triggered', 'hazards triggered'),
    createCountCard('Places reached', places.size, 'floor or branch logged', 'floors or branches logged'),
    { label: 'Max level', value: formatCount(getTopScorePeakLevel(entry)), detail: 'peak character level' },
  ];
}

/** Names and values. */
export function buildRunSummaryRows(entry: TopScoreEntry): [string, string][] {
  const rows: [string, string][] = [
    ['Adventurer', getTopScoreHeroName(entry)],
    ['Path', formatTopScoreArchetype(entry)],
    ['Final score', `${formatCount(entry.points)} ${entry.points === 1 ? 'point' : 'points'}`],
    ['Cause of end', textOrDash(entry.death)],
    ['Final location', describeTopScoreLocation(entry)],
    ['Turns survived', formatCount(entry.turns)],
    ['Real time', formatDurationSeconds(entry.realtimeSeconds)],
    ['Final HP', formatHitPointsText(entry.hp, entry.maxhp)],
    ['Started', formatDateTimeText(entry.starttime)],
    ['Ended', formatDateTimeText(getTopScoreEndText(entry))],
    ['State at death', textOrDash(entry.whileHelpless)],
  ];
  // Filtering comes last, so the rows that remain keep the order above whichever of them fall out.
  return rows.filter(([, value]) => hasDisplayValue(value));
}

export function buildRunVitalCards(entry: TopScoreEntry): TopScoreStatCard[] {
  const attribute = (key: string) => getSnapshotAttribute(entry, key);
  // An empty value stays empty here. Without that test the card would get a detail such as a lone
  // "Power".
  const named = (label: string, value: string) => value && `${label} ${value}`;
  // `Number('')` is 0, so Gold is tested for text before it is converted, or a run without that
  // attribute would claim to have 0 gold. Turn makes use of the same result: 0, or NaN from an
  // unreadable text, falls through to the turns of the score line.
  const cards = keepKnownCards([
    {
      label: 'Hit points',
      value: attribute('Hit points') || formatHitPointsText(entry.hp, entry.maxhp),
      detail: named('Power', attribute('Power')),
    },
    { label: 'Armor class', value: attribute('Armor class') },
    {
      label: 'Experience',
      value: attribute('Experience'),
      detail: named('Level', attribute('Level')),
    },
    { label: 'Gold', value: attribute('Gold') && formatCount(Number(attribute('Gold'))) },
    {
      label: 'Alignment',
      value: attribute('Alignment') || expandAbbreviation(ALIGNMENT_ABBREVIATIONS, entry.align),
    },
    { label: 'Turn', value: formatCount(Number(attribute('Turn')) || entry.turns) },
  ]);
  // Without snapshot attributes only Hit points, Alignment and Turn can be filled, which makes
  // three cards at most. Such a run gets the further cards from its score line, appended after the
  // ones it has.
  if (cards.length >= 4) return cards;
  return [
    ...cards,
    ...keepKnownCards([
      { label: 'Depth', value: formatTopScoreDepth(entry) },
      { label: 'Real time', value: formatDurationSeconds(entry.realtimeSeconds) },
      { label: 'Deaths on file', value: formatCount(entry.deaths) },
    ]),
  ];
}

export function buildTopScoreAttributeRows(entry: TopScoreEntry): TopScoreStatCard[] {
  // Each name is both the label on the card and the key into the snapshot's attributes, so
  // rewording one here would also stop its value from being found.
  const names = ['Strength', 'Dexterity', 'Constitution', 'Intelligence', 'Wisdom', 'Charisma'];
  return keepKnownCards(names.map((label) => ({ label, value: getSnapshotAttribute(entry, label) })));
}

export function buildRunFlagSections(entry: TopScoreEntry): TopScoreLabelSection[] {
  // A run without flags gets "Normal" as a real value, so it appears as a tag like any other rule
  // and not as a note about something missing.
  const { conductLabels, achievementLabels, flagLabels } = entry;
  return [
    {
      label: 'Challenge streaks',
      values: conductLabels,
      emptyLabel: 'No conduct streaks were recorded for this run.',
    },
    {
      label: 'Milestones',
      values: achievementLabels,
      emptyLabel: 'No milestone flags were recorded for this run.',
    },
    { label: 'Run rules', values: flagLabels.length > 0 ? flagLabels : ['Normal'], emptyLabel: 'Normal' },
  ];
}

export function buildKillBreakdownSections(entry: TopScoreEntry): TopScoreLabelSection[] {
  const { weaponKills, spellKills, petKills } = getTopScoreTelemetry(entry);
  // The keys of this object give the order of the sections and go into their texts: `pet` becomes
  // "Kills by pet" and "No pet-attributed kills were tracked for this run."
  return Object.entries({ weapon: weaponKills, spell: spellKills, pet: petKills }).map(
    ([killer, values]) => ({
      label: `Kills by ${killer}`,
      values,
      emptyLabel: `No ${killer}-attributed kills were tracked for this run.`,
    }),
  );
}

/** The largest group first. */
export function groupLootEventsByCategory(entry: TopScoreEntry): TopScoreLootGroup[] {
  const groups = new Map<string, RunTelemetryLootEvent[]>();
  for (const event of getTopScoreTelemetry(entry).lootEvents) {
    const title = event.category?.trim() || PACK;
    // A new array is built for each event, so the lists in the map belong to this function. That
    // allows the sort below to work in place without touching the telemetry.
    groups.set(title, [...(groups.get(title) ?? []), event]);
  }
  // Events run from the earliest turn to the latest within a group. Groups of equal size are
  // ordered by title, which keeps their order independent of which one was found first.
  return [...groups]
    .map(([title, events]) => ({ title, events: events.sort((one, other) => one.turn - other.turn) }))
    .sort((one, other) => other.events.length - one.events.length || one.title.localeCompare(other.title));
}

/** By the headings that the game put between the items. */
export function groupInventoryEntriesByCategory(
  inventory: readonly StoredInventoryEntry[],
): TopScoreInventoryGroup[] {
  // The first group catches items that stand before any heading. A sword, the heading Armor, the
  // heading Rings and a ring give Pack with the sword and Rings with the ring, while Armor falls
  // out at the end.
  const groups: TopScoreInventoryGroup[] = [{ title: PACK, items: [] }];
  for (const entry of inventory) {
    // Each heading opens a new group even if its title was used before, so titles in the result
    // can repeat.
    if (entry.isCategory) groups.push({ title: entry.text || PACK, items: [] });
    else groups.at(-1)?.items.push(entry);
  }
  // Callers rely on every group having at least one item: the pack section reads the first item of
  // each to build its key.
  return groups.filter(({ items }) => items.length > 0);
}

export function buildPostmortemReportBlocks({ detail }: TopScoreEntry): TopScoreReportBlockData[] {
  const reports = detail?.postmortemReports ?? createEmptyGameOverPostmortemReports();
  // `name` is the wording for the empty label and falls back to the id, so "conduct" serves as
  // both, while "attributes" is worded as "final-attributes".
  const describe = (id: string, title: string, lines: string[] | null, name = id) => {
    return { id, title, lines, emptyLabel: `No ${name} report was archived for this run.` };
  };
  // The attributes block has to stay first, because the run's page takes it by position and lays
  // it out apart from the rest.
  return [
    describe('attributes', 'Final attributes', reports.attributes, 'final-attributes'),
    describe('vanquished', 'Creatures vanquished', reports.vanquished, 'vanquished-creatures'),
    describe('conduct', 'Conduct', reports.conduct),
    describe('dungeon-overview', 'Dungeon overview', reports.dungeonOverview),
  ];
}
