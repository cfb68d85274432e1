/*
 * Feeds status fields one by one into a PlayerStatus with a stubbed core and publisher. The tests
 * look at the stats that it keeps, at the feedback that an update returns, and at how often the
 * publisher is called. What an update means depends on those before it, so the order of the calls
 * matters within a test, while each createStatus begins a new game.
 */
import { expect, it, vi } from 'vitest';
import type { RuntimeVersion } from '../../config/runtime-version';
import type { RuntimeLevelIdentity, StatusUpdateEvent } from '../../runtime/protocol';
import type { WorldView } from '../world-view';
import { PlayerStatus } from './player-status';

/**
 * Depth and dlevel differ, so that a test can tell which of them was used.
 */
const MINES: RuntimeLevelIdentity = {
  dnum: 2,
  dlevel: 1,
  ledgerNo: null,
  depth: 3,
  dungeonName: null,
  branchTag: 'mines',
};

function createStatus(version: RuntimeVersion = '3.6.7') {
  const publisher = { updateStatsDisplay: vi.fn() };
  const core = { resolveRuntimeVersion: () => version };
  const status = new PlayerStatus({ core, publisher } as unknown as WorldView);
  const update = (
    fieldName: string,
    value: number | string,
    field = -1,
    levelIdentity: RuntimeLevelIdentity | null = null,
  ) => status.updatePlayerStats({ field, fieldName, value, levelIdentity } as StatusUpdateEvent);
  // The stats are taken once, before the first update, so the tests rely on PlayerStatus changing
  // this object in place.
  return { status, stats: status.playerStats, update, publisher };
}

it('reads the values as the game writes them', () => {
  const { stats, update } = createStatus();
  // The title loses its outer spaces but keeps the rank. Of '18/50' the part before the slash
  // counts, and of the gold the part after the colon.
  update('BL_TITLE', ' Hero the Stripling ');
  update('BL_STR', '18/50');
  update('BL_AC', '-3');
  update('BL_HPMAX', '16');
  update('BL_GOLD', '\\G11E208A5:125');
  expect(stats).toMatchObject({
    name: 'Hero the Stripling',
    strength: 18,
    armor: -3,
    maxHp: 16,
    gold: 125,
  });
});

it('goes by the number of a field whose name says nothing, as the build numbers them', () => {
  const old = createStatus('slashem');
  old.update('', '7', 18);
  // A name that is known beats the number: 15 would be the experience in 5.0, as below, but here
  // the name says otherwise and the experience stays 0.
  old.update('BL_HD', '99', 15);
  expect(old.stats).toMatchObject({ hp: 7, experience: 0 });
  const recent = createStatus('5.0');
  recent.update('FIELD_9', '7', 9);
  recent.update('', '99', 15);
  expect(recent.stats).toMatchObject({ hp: 7, experience: 99 });
});

it('tells the level of the shape that the hero has, until he has his own again', () => {
  const { stats, update } = createStatus();
  update('BL_XP', '3');
  update('BL_HD', '5');
  expect(stats).toMatchObject({ level: 3, hitDice: 5 });
  // The level is the same as before, yet hearing it again is what sets the hit dice back to 0.
  update('BL_XP', '3');
  expect(stats).toMatchObject({ level: 3, hitDice: 0 });
});

it('keeps the old value and publishes nothing when a number can not be read', () => {
  const { status, stats, update, publisher } = createStatus();
  update('BL_GOLD', 'none');
  update('BL_HP', '');
  update('FIELD_40', '5', 40);
  expect(stats).toMatchObject({ gold: 0, hp: 10 });
  expect(publisher.updateStatsDisplay).not.toHaveBeenCalled();
  // The newest record comes first. Values that can't be read are recorded under their field, and a
  // field that isn't known under null.
  expect(status.statusDebugHistory.map((record) => record.mappedField)).toEqual([null, 'hp', 'gold']);
});

// A dungeon name in the identity goes before its branch tag. The last descriptor has no number, so
// dungeon and level keep their defaults.
it.each<[descriptor: string, identity: RuntimeLevelIdentity | null, dungeon: string, dlevel: number]>([
  ['Dlvl:5', null, 'Dungeons of Doom', 5],
  ['Dlvl:3', MINES, 'Gnomish Mines', 3],
  ['Dlvl:3', { ...MINES, dungeonName: 'The  Gnomish Caves' }, 'Gnomish Caves', 3],
  ['Home 2', null, 'Quest', 2],
  ['The Castle: 4 ', null, 'Castle', 4],
  ['Astral Plane', null, 'Dungeons of Doom', 1],
])('reads the level from %j', (descriptor, identity, dungeon, dlevel) => {
  const { stats, update } = createStatus();
  update('BL_LEVELDESC', descriptor, 20, identity);
  expect(stats).toMatchObject({ dungeon, dlevel });
});

it.each<[label: string, descriptor: string | null, identity: RuntimeLevelIdentity | null]>([
  ['Dungeons of Doom 5', 'Dlvl:5', null],
  ['Gnomish Mines 3', 'Dlvl:3', { ...MINES, dungeonName: 'The Gnomish Mines' }],
  ['Quest 2', 'Home 2', { ...MINES, dungeonName: 'The Quest' }],
  ['Astral Plane', 'astral', null],
  ['Fort Ludios', ' Fort  Ludios ', null],
  ['Gnomish Mines 3', null, { ...MINES, dungeonName: 'The Gnomish Mines' }],
  ['3', null, MINES],
  ['', null, null],
])('says where the hero is: %j', (label, descriptor, identity) => {
  const { stats, update } = createStatus();
  if (descriptor) update('BL_LEVELDESC', descriptor, 20, identity);
  // The turn brings the identity along, so that a label can be made without a descriptor. MINES
  // has no dungeon name, and its branch tag isn't used for the label: depth 3 gives just '3'.
  update('BL_TIME', '7', 16, identity);
  expect(stats.locationLabel).toBe(label);
});

it('counts levels from the surface, as the game shows them, and drops the article of a dungeon', () => {
  const { stats, update } = createStatus('5.0');
  update('BL_TIME', '7', 16, MINES);
  expect(stats).toMatchObject({ dungeon: 'Gnomish Mines', dlevel: 1 });
  update('BL_DLEVEL', '3', 20, MINES);
  update('BL_DNUM', 'The Gnomish Mines', 19, MINES);
  // The identity still says dlevel 1, which must not replace the 3 that the game has shown.
  update('BL_TIME', '8', 16, MINES);
  expect(stats).toMatchObject({ dungeon: 'Gnomish Mines', dlevel: 3 });
});

it('reads condition bits from numbers and texts, and keeps them when it can not', () => {
  const { status, stats, update, publisher } = createStatus();
  const masks: [number | string, number][] = [
    [32, 32],
    ['0x20', 32],
    ['-1', 4294967295],
    ['blind', 4294967295],
    [' 32 ', 32],
  ];
  // One status goes through all the values, so 'blind' has to leave the mask of '-1' before it,
  // which is 2 ** 32 - 1 when read as unsigned.
  for (const [value, mask] of masks) {
    update('', value, 22);
    expect(stats.conditionMask).toBe(mask);
  }
  // The text 'blind' is published too, though it leaves the mask as it was; an unreadable number
  // in another field is not.
  expect(publisher.updateStatsDisplay).toHaveBeenCalledTimes(masks.length);
  expect(status.isPlayerBlindForDarkCorridorInference()).toBe(true);
  // The same bit, 32, stands for blindness in 3.6.7 but not in 5.0.
  const recent = createStatus('5.0');
  recent.update('BL_CONDITION', 32);
  expect(recent.status.isPlayerBlindForDarkCorridorInference()).toBe(false);
});

it('tells what a change means, but not for the first value of a game, gold excepted', () => {
  const { update } = createStatus();
  // These values replace the defaults, which were never the hero's own: going from 10 to 12 hit
  // points is no healing here.
  const first = ['BL_HP', 'BL_AC', 'BL_STR', 'BL_EXP', 'BL_XP'].map((name) => update(name, '12'));
  expect(first).toEqual([null, null, null, null, null]);
  expect(update('BL_GOLD', '5')).toEqual({ kind: 'gold-gain' });
  expect(update('BL_GOLD', '3')).toBeNull();
  expect(update('BL_HP', '7')).toEqual({ kind: 'damage', amount: 5, hitPointsBefore: 12 });
  expect(update('BL_HP', '9')).toEqual({ kind: 'healing', amount: 2 });
  // A lower armor class is better, so the step from 12 to 11 is good, while the same step in
  // strength is bad.
  expect(update('BL_AC', '11')).toEqual({ kind: 'core-stat', label: 'Armor Class -1', isGood: true });
  expect(update('BL_STR', '11')).toEqual({ kind: 'core-stat', label: 'Strength -1', isGood: false });
  expect(update('BL_EXP', '2')).toEqual({ kind: 'experience', change: -10 });
  expect(update('BL_XP', '13')).toEqual({ kind: 'level-gain', level: 13 });
  // A lost level gives no feedback, unlike lost experience.
  expect(update('BL_XP', '11')).toBeNull();
});

/**
 * With moreFollow set, the field is one of several that the game tells together, and others are
 * still to come.
 */
const tellPart = (status: PlayerStatus, fieldName: string, value: string, moreFollow: boolean) =>
  status.updatePlayerStats({
    field: -1,
    fieldName,
    value,
    levelIdentity: null,
    moreFollow,
  } as StatusUpdateEvent);

it('takes the hit points of another shape for no wound, but those of another rank', () => {
  const { status } = createStatus();
  // Title and level come before the hit points, so that the change of shape is known when these
  // are judged. The feedback for the hit points is what the tests compare.
  const become = (title: string, level: string, hitPoints: string) => {
    tellPart(status, 'BL_TITLE', title, true);
    tellPart(status, 'BL_XP', level, true);
    const feedback = tellPart(status, 'BL_HP', hitPoints, true);
    tellPart(status, 'BL_HPMAX', hitPoints, false);
    return feedback;
  };
  become('Tarn the Investigator', '3', '40');
  expect(become('Tarn the Newt', '3', '4')).toBeNull();
  const wound = { kind: 'damage', amount: 1, hitPointsBefore: 4 };
  // The 4 hit points of the newt are the new measure: a wound in that shape counts from them, not
  // from the 40 before.
  expect(tellPart(status, 'BL_HP', '3', false)).toEqual(wound);
  expect(become('Tarn the Investigator', '3', '39')).toBeNull();
  // Here the level changes along with the title, as with a new rank, so the step from 39 to 30 is
  // a wound of 9.
  expect(become('Tarn the Digger', '2', '30')).toMatchObject({ kind: 'damage', amount: 9 });
});

it('publishes the hero once for all that the game tells at once', () => {
  const { status, publisher } = createStatus();
  const tell = (fieldName: string, value: string, moreFollow: boolean) =>
    tellPart(status, fieldName, value, moreFollow);
  tell('BL_GOLD', '5', true);
  tell('BL_VERS', '5.0', true);
  expect(publisher.updateStatsDisplay).not.toHaveBeenCalled();
  // This value can't be read, but it is the last part, and the gold from the first still waits to
  // be published.
  tell('BL_HP', '', false);
  expect(publisher.updateStatsDisplay).toHaveBeenCalledOnce();
});
