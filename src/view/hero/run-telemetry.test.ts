import { beforeEach, describe, expect, it } from 'vitest';
import type { RuntimeMenuItem } from '../../runtime/protocol';
import type { WorldView } from '../world-view';
import { DEFAULT_PLAYER_STATS } from './player-stats';
import { RunTelemetry } from './run-telemetry';
import type { RunTelemetrySnapshot } from './run-telemetry-snapshot';

const PET = 7;
const playerStats = { ...DEFAULT_PLAYER_STATS };
let inventoryText: string;
let recentSpell: string | null;
let inventory: { currentInventory: unknown[] };
let telemetry: RunTelemetry;

beforeEach(() => {
  Object.assign(playerStats, DEFAULT_PLAYER_STATS, { time: 40 });
  inventoryText = '';
  recentSpell = null;
  inventory = { currentInventory: [] };
  telemetry = new RunTelemetry({
    playerStatus: { playerStats },
    inventory,
    heldWeapon: { findHeldWeaponInventoryItem: () => inventoryText && { text: inventoryText } },
    actionNotes: { resolveRecentSpellKillAttribution: () => recentSpell },
    monsterTracker: { isRuntimeMonsterPetById: (id: number) => id === PET },
  } as unknown as WorldView);
});

const hear = (...messages: string[]) => {
  for (const message of messages) telemetry.captureRunTelemetryFromMessage(message);
  return telemetry.buildRunTelemetrySnapshot();
};

describe('what is picked up', () => {
  it.each([
    ['f - 2 daggers.', 2, 'daggers'],
    ['f -  an  apple (unpaid, 4 zorkmids).', 1, 'apple (unpaid, 4 zorkmids)'],
    ['c - 9 darts (in quiver pouch).', 9, 'darts (in quiver pouch)'],
    ['a - 2 daggers (weapon in hand) (5 in total).', 2, 'daggers (weapon in hand) (5 in total)'],
    ['With care you pick up the golden wand!', 1, 'golden wand'],
    ['You have a little trouble lifting f - an iridium wand.', 1, 'iridium wand'],
    ['You have much trouble lifting b - 3 boulders.', 3, 'boulders'],
    ['You have a little trouble removing c - a chest.', 1, 'chest'],
  ])('%s', (message, quantity, label) => {
    expect(hear(message).lootEvents).toMatchObject([{ quantity, label }]);
  });

  it.each([
    '$ - 12 gold pieces.',
    'You pick up a gold piece.',
    'a - a long sword (weapon in hand).',
    'b - a bow (alternate weapon; not wielded).',
    'c - a cloak (being worn).',
    'd - a ring (on left hand).',
    'You take a sip of very cold water.',
    'f - ',
    '',
  ])('is none of the hero’s own or gold: %s', (message) => {
    expect(hear(message).lootEvents).toEqual([]);
  });

  it('is told with its turn and place, and never changes a record that was handed out', () => {
    const before = hear('f - 2 daggers.');
    playerStats.time = 90;
    playerStats.locationLabel = 'Gnomish Mines 3';
    expect(hear('f - 2 daggers.').lootEvents).toMatchObject([
      { id: 'loot-40-1', turn: 40, location: 'Dungeons of Doom 1' },
      { id: 'loot-90-2', turn: 90, location: 'Gnomish Mines 3' },
    ]);
    expect(before.lootEvents).toHaveLength(1);
  });
});

describe('a trap', () => {
  it('is told by the game, and counts each time', () => {
    for (const kind of [3, 17, 3]) telemetry.noteSprungTrap(kind);
    const { trapEvents } = telemetry.buildRunTelemetrySnapshot();
    expect(trapEvents.map(({ id, label }) => [id, label])).toEqual([
      ['trap-40-1', 'Falling rock trap'],
      ['trap-40-2', 'Falling rock trap'],
    ]);
  });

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

describe('a spell', () => {
  it.each([
    ['You learn "force bolt".', 'force bolt'],
    ['You learn the "force bolt" spell.', 'force bolt'],
    ["You learn the mage's hand spell.", "mage's hand"],
    ['You add the "sleep" spell to your repertoire.', 'sleep'],
    ["You add 'sleep' to your repertoire.", 'sleep'],
    ['You learn how to wield a club.', null],
  ])('%s: %s', (message, spell) => {
    expect(hear(message).spellLearnedEvents.map((event) => event.spell)).toEqual(spell ? [spell] : []);
  });

  it('is known from when it was first seen', () => {
    const items = [
      { text: 'Name', isCategory: true },
      { text: 'Sleep\t1' },
      { text: '[sort spells]' },
    ] as RuntimeMenuItem[];
    telemetry.captureKnownSpellsFromQuestionMenu('Choose which spell to cast', items);
    telemetry.captureKnownSpellsFromQuestionMenu('What do you want to name?', [{ ...items[1], text: 'dog' }]);
    expect(hear('You learn the "sleep" spell.').spellLearnedEvents).toMatchObject([
      { id: 'spell-40-1', spell: 'Sleep', detail: 'First seen in the spellbook list.' },
    ]);
  });
});

describe('a kill', () => {
  const kill = (killerId: number | null) => telemetry.recordRunKillTelemetryFromRuntimeEvent(killerId);
  const count = (list: RunTelemetrySnapshot['weaponKills']) => list.map((each) => [each.label, each.count]);

  it('counts for the spell just cast, else for the weapon in hand, the most first', () => {
    kill(0);
    inventoryText = 'a +1 long sword (weapon in right hand) (lit)';
    kill(0);
    inventoryText = 'a +1 Long sword (wielded)';
    kill(0);
    recentSpell = 'force bolt';
    kill(0);
    const { weaponKills, spellKills } = hear();
    expect(count(weaponKills)).toEqual([
      ['a +1 long sword', 2],
      ['Unarmed / other', 1],
    ]);
    expect(count(spellKills)).toEqual([['force bolt', 1]]);
  });

  it('counts for the weapon that the game has just told, until the next inventory', () => {
    inventoryText = 'a dagger (weapon in hand)';
    hear('b - an axe (weapon in hand).');
    kill(0);
    hear('You are empty handed.');
    kill(0);
    inventory.currentInventory = [];
    kill(0);
    expect(count(hear().weaponKills)).toEqual([
      ['a dagger', 1],
      ['an axe', 1],
      ['Unarmed / other', 1],
    ]);
  });

  it('by a pet is one witnessed; others count nowhere', () => {
    for (const killerId of [PET, 8, null]) kill(killerId);
    const { petKills, petKillEvents, weaponKills } = hear();
    expect(petKills).toEqual([{ label: 'Pet ally', count: 1, detail: 'kills witnessed by the player' }]);
    expect(petKillEvents).toMatchObject([{ id: 'pet-kill-40-1', label: 'Pet ally', count: 1 }]);
    expect(weaponKills).toEqual([]);
  });
});
