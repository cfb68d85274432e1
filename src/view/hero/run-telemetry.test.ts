/*
 * Tells a RunTelemetry of finds, traps, spells, messages and defeats, and checks the snapshot that
 * it gives back. Turn and place come from `playerStats`, one object that the tests change and that
 * the telemetry reads at each event. `hear` and `find` pass something on and return the snapshot
 * as it is after that.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { WorldView } from '../world-view';
import { DEFAULT_PLAYER_STATS } from './player-stats';
import { RunTelemetry } from './run-telemetry';
import type { RunTelemetrySnapshot } from './run-telemetry-snapshot';

const playerStats = { ...DEFAULT_PLAYER_STATS };
let telemetry: RunTelemetry;

beforeEach(() => {
  // Puts back the place and turn that a test has changed. The object itself must stay the same,
  // though each test gets a new telemetry.
  Object.assign(playerStats, DEFAULT_PLAYER_STATS, { time: 40 });
  telemetry = new RunTelemetry({ playerStatus: { playerStats } } as WorldView);
});

/**
 * Without messages it only reads the snapshot.
 */
const hear = (...messages: string[]) => {
  for (const message of messages) telemetry.captureRunTelemetryFromMessage(message);
  return telemetry.buildRunTelemetrySnapshot();
};

const find = (name: string) => {
  telemetry.noteFind(name);
  return telemetry.buildRunTelemetrySnapshot();
};

describe('what the hero has never had before', () => {
  // The count is split off and the notes stay in the label. The apple's price names zorkmids, but
  // the notes are dropped before the test for gold, so it still counts as loot.
  it.each([
    ['2 daggers', 2, 'daggers'],
    ['an apple (unpaid, 4 zorkmids)', 1, 'apple (unpaid, 4 zorkmids)'],
    ['9 darts (in quiver pouch)', 9, 'darts (in quiver pouch)'],
  ])('%s', (name, quantity, label) => {
    expect(find(name).lootEvents).toMatchObject([{ quantity, label }]);
  });

  it('is no gold, and nothing that only messages name', () => {
    find('12 gold pieces');
    // Messages are searched for hidden finds alone. Loot has to come through `noteFind`, so
    // neither line adds any.
    expect(hear('c - 5 arrows (in quiver).', 'You pick up a rock.').lootEvents).toEqual([]);
  });

  it('is told with its turn and place, and never changes a record that was handed out', () => {
    // The same name told twice gives two events, each with the turn and place of its own moment.
    // The first snapshot still holds one, because adding replaces the list.
    const before = find('2 daggers');
    playerStats.time = 90;
    playerStats.locationLabel = 'Gnomish Mines 3';
    expect(find('2 daggers').lootEvents).toMatchObject([
      { id: 'loot-40-1', turn: 40, location: 'Dungeons of Doom 1' },
      { id: 'loot-90-2', turn: 90, location: 'Gnomish Mines 3' },
    ]);
    expect(before.lootEvents).toHaveLength(1);
  });
});

describe('a trap', () => {
  it('is told by the game, and counts each time', () => {
    // Kind 17 is the magic portal, which does no harm. It is left out and takes no number, so the
    // ids run on from 1 to 2.
    for (const kind of [3, 17, 3]) telemetry.noteSprungTrap(kind);
    const { trapEvents } = telemetry.buildRunTelemetrySnapshot();
    expect(trapEvents.map(({ id, label }) => [id, label])).toEqual([
      ['trap-40-1', 'Falling rock trap'],
      ['trap-40-2', 'Falling rock trap'],
    ]);
  });

  // The third text lacks the full stop that the pattern asks for; the fourth fits the pattern, but
  // its find is no known trap.
  it.each([
    ['You find a hidden passage.', [{ label: 'Hidden passage', category: 'passage' }]],
    ['You find a dart trap.', [{ label: 'Dart trap', category: 'trap' }]],
    ['You find a dart trap', []],
    ['You find a giant mimic.', []],
  ])('may only be found: %s', (message, finds) => {
    const { hiddenFindEvents } = hear(message);
    expect(hiddenFindEvents).toMatchObject(finds);
    expect(hiddenFindEvents).toHaveLength(finds.length);
  });
});

it('a spell is learned once, however often the game lists it', () => {
  // "Sleep" is the same spell as "sleep", and the first spelling stays. The message heard
  // afterwards adds no spell.
  for (const name of ['sleep', 'force bolt', 'Sleep']) telemetry.noteSpell(name, name === 'force bolt');
  const { spellLearnedEvents } = hear('You continue your efforts to memorize the spell.');
  expect(spellLearnedEvents.map(({ id, spell, detail }) => [id, spell, detail])).toEqual([
    ['spell-40-1', 'sleep', 'First seen in the spellbook list.'],
    ['spell-40-2', 'force bolt', 'Learned from an in-game message.'],
  ]);
});

describe('a defeated foe', () => {
  const count = (list: RunTelemetrySnapshot['weaponKills']) => list.map((each) => [each.label, each.count]);

  it('counts for the spell or the thing that the game names, the most first', () => {
    // The empty name becomes "Unarmed / other". The other two lose their notes and the weight,
    // then differ only in case, so they make one entry of 2 under the first spelling.
    const names = ['', 'a +1 long sword (weapon in right hand) (lit)', 'a +1 Long sword (wielded) {40}'];
    for (const name of names) telemetry.noteDefeat({ type: 'foe_defeated', by: 'thing', name });
    telemetry.noteDefeat({ type: 'foe_defeated', by: 'spell', name: 'force bolt' });
    const { weaponKills, spellKills } = hear();
    expect(count(weaponKills)).toEqual([
      ['a +1 long sword', 2],
      ['Unarmed / other', 1],
    ]);
    expect(count(spellKills)).toEqual([['force bolt', 1]]);
  });

  it('of a pet is one witnessed', () => {
    // One defeat goes into two lists, the count by label and the dated event, and leaves the
    // weapons alone.
    telemetry.noteDefeat({ type: 'foe_defeated', by: 'pet', name: '' });
    const { petKills, petKillEvents, weaponKills } = hear();
    expect(petKills).toEqual([{ label: 'Pet ally', count: 1, detail: 'kills witnessed by the player' }]);
    expect(petKillEvents).toMatchObject([{ id: 'pet-kill-40-1', label: 'Pet ally', count: 1 }]);
    expect(weaponKills).toEqual([]);
  });
});
