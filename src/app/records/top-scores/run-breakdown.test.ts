/*
 * Checks how finished runs are described, added up, grouped and sorted for the score list. The
 * fixtures build entries from a few given fields, with or without a `detail` record, and the tests
 * compare the finished texts and lists. Many cases turn on what happens when a source is missing:
 * the score file alone, the client's own record alone, or neither.
 */
import { expect, test, vi } from 'vitest';
import { createEmptyRunTelemetrySnapshot } from '../../../view/hero/run-telemetry-snapshot';
import { CHARACTER_CREATION_CONSTRAINTS } from '../../start-screens/character-tables';
import {
  buildRunBreakdownCards,
  buildRunVitalCards,
  groupInventoryEntriesByCategory,
  groupLootEventsByCategory,
} from './run-breakdown';
import { describeTopScoreEnding, formatTopScoreArchetype } from './run-description';
import { createRunSnapshot, createTimelineEvent, createTopScoreEntry } from './run-fixture';
import { buildTopScoreTimeline } from './run-timeline';
import { formatDurationSeconds, formatHitPointsText, formatShortDate } from './score-texts';
import { buildTopScoreCardTags, buildTopScoreOverviewCards, pickTopScorePage } from './top-score-list';

// The cases run from the most to the least that is known. A named location goes before dungeon and
// level, and the two depth figures of the score file serve when there is no detail. Without any
// place, the cause of death stands alone and gets no full stop.
test('tells where and how a run ended, as far as anybody knows', () => {
  // Wraps attributes in a snapshot, because the place is read from the stored record and not from
  // the score line.
  const withAttributes = (attributes: Record<string, string>) => ({
    detail: createRunSnapshot({ attributes }),
  });
  const death = { death: 'killed by a newt' };
  const mines = { Dungeon: 'The Gnomish Mines', 'Dungeon level': '5' };
  for (const [entry, ending] of [
    [createTopScoreEntry(death, withAttributes(mines)), 'Killed by a newt in The Gnomish Mines 5.'],
    [createTopScoreEntry({}, withAttributes({ ...mines, Location: 'Minetown' })), 'Recorded in Minetown.'],
    [
      createTopScoreEntry({ ...death, deathlev: '3', maxlvl: '7' }),
      'Killed by a newt in Depth 3 / deepest 7.',
    ],
    [createTopScoreEntry(death), 'Killed by a newt'],
    [createTopScoreEntry(), 'A recorded expedition.'],
  ] as const) {
    expect(describeTopScoreEnding(entry)).toBe(ending);
  }
});

// Cuts each name to its first three letters and expects the full name back. The lists come from
// the table of character creation, so a role or race added there but unknown to the description
// makes this fail.
test('knows everybody whom the player can choose to be by the short names of the score file', () => {
  const { roles, races } = CHARACTER_CREATION_CONSTRAINTS.slashem;
  const describe = (fields: Record<string, string>) => formatTopScoreArchetype(createTopScoreEntry(fields));
  expect(roles.map((role) => describe({ role: role.slice(0, 3) }))).toEqual(roles);
  // The races are written in lower case in the table but shown with a capital, so the expected
  // names are changed first.
  const capitalized = races.map((race) => race.charAt(0).toUpperCase() + race.slice(1));
  expect(capitalized.map((race) => describe({ race: race.slice(0, 3) }))).toEqual(capitalized);
});

test('writes figures, and dashes for what is not known', () => {
  // 3725 seconds are 3600 + 2 × 60 + 5. Zero is a real duration and is written as such, while a
  // negative one counts as unknown.
  expect([3725, 65, 0, -1].map(formatDurationSeconds)).toEqual(['1h 2m 5s', '1m 5s', '0s', '--']);
  // Missing current hit points become dashes, but a missing maximum drops the slash as well.
  expect([formatHitPointsText(null, 20), formatHitPointsText(5, null)]).toEqual(['--/20', '5']);

  // A date without a time is read by JavaScript as midnight UTC, which is still the 30th in Los
  // Angeles. The test would thus notice a date that is shifted into local time.
  vi.stubEnv('TZ', 'America/Los_Angeles');
  expect(formatShortDate('2026-01-31')).toContain('31');
  // Puts the time zone back, so the tests that follow don't depend on this one.
  vi.unstubAllEnvs();
  expect(formatShortDate('long ago')).toBe('long ago');
});

test('a run that only the score file knows shows what that holds, and counts nothing', () => {
  // No detail is passed, so the cards can draw on the fields of the score line alone.
  const entry = createTopScoreEntry({ hp: '0', maxhp: '16', align: 'Neu', maxlvl: '4', deaths: '1' });
  expect(buildRunVitalCards(entry).map(({ label, value }) => `${label} ${value}`)).toEqual([
    'Hit points 0/16',
    'Alignment Neutral',
    'Turn 50',
    'Depth 4',
    'Deaths on file 1',
  ]);
  // With no journal to read, the timeline consists of the death by itself, set at the run's last
  // turn.
  expect(buildTopScoreTimeline(entry)).toMatchObject([{ kind: 'death', turn: 50, label: 'Run ended' }]);
  // Empty instead of a row of zeros: nothing was counted, which is not the same as having counted
  // nothing.
  expect(buildRunBreakdownCards(entry)).toEqual([]);
});

test('adds up a run from its journal and its telemetry', () => {
  // The events are out of order on purpose, and journal and telemetry overlap in kind, so the test
  // covers both merging and sorting.
  const detail = createRunSnapshot({
    timeline: [
      createTimelineEvent('kill', 9),
      createTimelineEvent('gold', 3, { amount: 20 }),
      createTimelineEvent('search', 4),
      createTimelineEvent('experience-level', 5, { total: 6 }),
      createTimelineEvent('experience-level', 8, { total: 2 }),
    ],
    telemetry: {
      ...createEmptyRunTelemetrySnapshot(),
      lootEvents: [
        { id: 'a', turn: 7, label: 'dagger', quantity: 3, category: 'Weapons' },
        { id: 'b', turn: 2, label: 'apple', quantity: 1 },
        { id: 'c', turn: 1, label: 'dart', quantity: 1, category: 'Weapons' },
      ],
      petKills: [{ label: 'Kitten', count: 4 }],
    },
  });
  const entry = createTopScoreEntry({}, { detail });
  // The search on turn 4 is missing from the result. Pet kills are a total without a turn, so they
  // are placed at turn 50, the end of the run.
  expect(buildTopScoreTimeline(entry).map(({ turn, label }) => `${turn} ${label}`)).toEqual([
    '1 Loot picked up',
    '2 Loot picked up',
    '3 gold',
    '5 experience-level',
    '7 3 items picked up',
    '8 experience-level',
    '9 kill',
    '50 Pet defeated 4 enemies',
  ]);
  const cards = buildRunBreakdownCards(entry).map(
    ({ label, value, detail }) => `${label}: ${value} ${detail}`,
  );
  // Foes are 1 kill from the journal plus 4 by the pet. Loot adds quantities, 3 + 1 + 1. The level
  // is the highest one reached, 6, although the last event says 2.
  expect(cards).toEqual([
    'Foes defeated: 5 recorded kills',
    'Gold gathered: 20 pieces picked up',
    'Hidden finds: 0 secrets revealed',
    'Loot collected: 5 items tracked',
    'Spells learned: 0 spells discovered',
    'Traps sprung: 0 hazards triggered',
    'Places reached: 0 floors or branches logged',
    'Max level: 6 peak character level',
  ]);
  // Within a group the order is by turn, so the dart of turn 1 comes before the dagger of turn 7.
  // The apple has no category and goes to "Pack".
  expect(
    groupLootEventsByCategory(entry).map(({ title, events }) => [title, ...events.map(({ label }) => label)]),
  ).toEqual([
    ['Weapons', 'dart', 'dagger'],
    ['Pack', 'apple'],
  ]);
});

test("in SLASH'EM a level counts once, however it is named", () => {
  // The index serves as the turn, which keeps the four events in the order in which they are
  // written.
  const timeline = ['The Dungeons of Doom 3', 'Level 3.', 'Sokoban', 'sokoban'].map((location, index) =>
    createTimelineEvent('location', index, { location }),
  );
  const count = (runtimeVersion: 'slashem' | '5.0') =>
    buildTopScoreTimeline(
      createTopScoreEntry({}, { detail: createRunSnapshot({ runtimeVersion, timeline }) }),
    ).length;
  // In SLASH'EM the first two names are the same level 3, and the last two differ in case alone,
  // which leaves 2. The other version keeps all 4.
  expect([count('slashem'), count('5.0')]).toEqual([2, 4]);
});

test('groups the pack by its headings', () => {
  const item = (text: string) => ({ text, isCategory: false });
  const heading = (text: string) => ({ text, isCategory: true });
  // The dagger stands before any heading and so gets the title "Pack". "Armor" has no item under
  // it and leaves no group.
  const pack = [item('a dagger'), heading('Armor'), heading('Rings'), item('a jade ring')];
  expect(groupInventoryEntriesByCategory(pack)).toEqual([
    { title: 'Pack', items: [item('a dagger')] },
    { title: 'Rings', items: [item('a jade ring')] },
  ]);
});

test('shows five tags at most, each once', () => {
  // The labels overlap with what the score fields already say and differ in case, as with "vegan".
  // Five tags are shown and three are left over, so eight different ones were found.
  const entry = createTopScoreEntry(
    { conduct: 'f', achieve: '0x3', flags: '7' },
    { achievementLabels: ['vegan', 'Invocation', 'Ascended'] },
  );
  expect(buildTopScoreCardTags(entry)).toEqual([
    'Wizard/debug',
    'Explore',
    'Foodless',
    'Vegan',
    'Vegetarian',
    '+3 more',
  ]);
});

test('sorts the list by any of its figures', () => {
  // Seven kills by weapon in the telemetry and one kill event in the timeline give Fierce a lead
  // in kills, though he has the fewest points.
  const telemetry = { ...createEmptyRunTelemetrySnapshot(), weaponKills: [{ label: 'dagger', count: 7 }] };
  const timeline = [createTimelineEvent('kill', 1)];
  // Each entry leads in something else: Rich in points, Deep in depth, Fierce in turns and kills.
  // No two neighbouring sort keys can thus pass by accident with the same order.
  const entries = [
    createTopScoreEntry({ name: 'Rich', points: '90', maxlvl: '2' }, { rank: 1 }),
    createTopScoreEntry({ name: 'Deep', points: '50', maxlvl: '9', deathdate: '20260101' }, { rank: 2 }),
    createTopScoreEntry(
      { name: 'Fierce', points: '10', turns: '900' },
      { rank: 3, detail: createRunSnapshot({ telemetry, timeline }) },
    ),
  ];
  // Takes the first page for a key and joins the names, so that an order can be compared as one
  // short text.
  const sort = (key: Parameters<typeof pickTopScorePage>[1]) =>
    pickTopScorePage(entries, key, 0)
      .entries.map(({ name }) => name)
      .join(' ');
  expect(sort('score')).toBe('Rich Deep Fierce');
  // Fierce passes no death date but has a stored record, and still comes before Deep. Rich has
  // neither and comes last.
  expect(sort('date')).toBe('Fierce Deep Rich');
  expect(sort('depth')).toBe('Deep Rich Fierce');
  // Rich and Deep are given no turns of their own, so they tie and follow in the order of their
  // rank; the same goes for kills.
  expect(sort('turns')).toBe('Fierce Rich Deep');
  expect(sort('kills')).toBe('Fierce Rich Deep');

  // The last card counts entries with a stored record, which is Fierce alone.
  const cards = buildTopScoreOverviewCards(entries).map(({ value, detail }) => `${value} ${detail}`);
  expect(cards).toEqual([
    '3 Names in the ledger',
    '90 Rich',
    expect.stringContaining('Fierce'),
    '1 final build saved',
  ]);
});
