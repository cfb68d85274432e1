/*
 * Runs the archive of finished games against an in-memory IndexedDB. Runs are saved through the
 * public function and read back by build, so the checks see what survives storage: ids, order,
 * derived keys and cleaned lists. One test writes raw records past the saving code, to show that
 * reading copes with shapes that saving wouldn't produce. Each test begins with an empty database.
 */
import 'fake-indexeddb/auto';
import { IDBFactory } from 'fake-indexeddb';
import { beforeEach, expect, it, vi } from 'vitest';
import type { RuntimeVersion } from '../../config/runtime-version';
import { DEFAULT_PLAYER_STATS } from '../../view/hero/player-stats';
import { createEmptyRunTelemetrySnapshot } from '../../view/hero/run-telemetry-snapshot';
import { createEmptyGameOverPostmortemReports } from '../../view/interface/game-ui-state';
import {
  type FinishedRun,
  loadRunSnapshots,
  openTopScoreDetailsDatabase,
  saveRunSnapshot,
} from './run-archive';

beforeEach(() => {
  // A new factory holds no databases, so no run is left over from the test before.
  globalThis.indexedDB = new IDBFactory();
});

const RUN: FinishedRun = {
  runtimeVersion: '5.0',
  playerStats: { ...DEFAULT_PLAYER_STATS, name: 'Tarn the Digger', score: 1234, time: 77 },
  heroName: 'Tarn',
  testingMode: null,
  hero: { role: 'Fla', race: 'Hum', gender: 'Fem' },
  inventoryItems: [],
  timeline: [],
  countedFromTurn: null,
  deathMessage: 'killed by a newt',
  tombstoneLines: null,
  telemetry: createEmptyRunTelemetrySnapshot(),
  postmortemReports: createEmptyGameOverPostmortemReports(),
};

/** As it comes back from the database. */
async function store(change: object) {
  await saveRunSnapshot({ ...RUN, ...change });
  // Takes the first run of the build, which is the one just saved as long as a test calls this
  // once.
  return (await loadRunSnapshots('5.0'))[0];
}

it('keeps each run under its id and gives those of one build, the latest first', async () => {
  // Only the date is faked. The database needs working timers to answer, and the awaits would hang
  // without them.
  vi.useFakeTimers({ toFake: ['Date'], now: 1_000 });
  const first = await saveRunSnapshot(RUN);
  vi.setSystemTime(2_000);
  await saveRunSnapshot({ ...RUN, runtimeVersion: '3.6.7' });
  const second = await saveRunSnapshot(RUN);
  // Saving under a known id replaces the run and renews its time, so "first" now dates from 2,000.
  // The later save of "second" at 3,000 puts that one in front.
  expect(await saveRunSnapshot({ ...RUN, id: first, deathMessage: 'quit' })).toBe(first);
  vi.setSystemTime(3_000);
  await saveRunSnapshot({ ...RUN, id: second });
  vi.useRealTimers();
  // A build that isn't known gives an empty id instead of an error, and the lists read below don't
  // hold the run.
  expect(await saveRunSnapshot({ ...RUN, runtimeVersion: '3.4.3' as RuntimeVersion })).toBe('');
  const runs = await loadRunSnapshots('5.0');
  expect(runs.map(({ id, deathMessage, capturedAtIso }) => [id, deathMessage, capturedAtIso])).toEqual([
    [second, 'killed by a newt', '1970-01-01T00:00:03.000Z'],
    [first, 'quit', '1970-01-01T00:00:02.000Z'],
  ]);
  // The keys are made of the name in lower case, the score and the turn. The fallback leaves out
  // the turn.
  expect(runs[0]).toMatchObject({
    scoreKey: 'tarn the digger|1234|77',
    fallbackScoreKey: 'tarn the digger|1234',
    playerName: 'Tarn the Digger',
    attributes: { 'Hit points': '10/10', Turn: '77', Location: '' },
  });
});

it('has nothing to show without a database, and fails to save', async () => {
  // Reading gives an empty list, but saving rejects, so whoever saves has to expect a failure.
  vi.stubGlobal('indexedDB', undefined);
  expect(await loadRunSnapshots('5.0')).toEqual([]);
  await expect(saveRunSnapshot(RUN)).rejects.toThrow('IndexedDB is not available.');
  vi.unstubAllGlobals();
});

it('drops from the lists what can’t be used, and sorts the rest', async () => {
  const told = { turn: 3, label: 'b', summary: 's' };
  const run = await store({
    inventoryItems: [
      { text: 'Weapons', accelerator: '', isCategory: true, glyphChar: '' },
      { text: 'a dagger\0', accelerator: ' ', originalAccelerator: 'a', tileIndex: 4 },
      { text: ' ', accelerator: 'b' },
    ],
    timeline: [
      { ...told, kind: 'kill', turn: -1 },
      { ...told, kind: 'feast' },
      { ...told, kind: 'gold', summary: ' ' },
      { ...told, kind: 'gold', amount: '12', total: 'x', detail: '' },
      { ...told, kind: 'kill', label: 'a' },
    ],
    telemetry: {
      searches: -2,
      lootEvents: [
        { turn: 1, quantity: 0, label: 'rock' },
        { turn: 1, quantity: 2, label: 'zorkmids' },
        { turn: 1, quantity: 1, label: 'apple (unpaid, 4 zorkmids)' },
        { turn: 0, quantity: 1, label: 'golden wand' },
      ],
      hiddenFindEvents: [
        { turn: 1, label: 'x', category: 'DOOR' },
        { turn: 2, label: 'y', category: 'sock' },
      ],
      weaponKills: [
        { label: 'axe', count: 1 },
        { label: 'bow', count: 0 },
        { label: 'club', count: 3 },
      ],
    },
    tombstoneLines: ['  RIP \r', ''],
    postmortemReports: { conduct: ['', ' '], vanquished: ['', 'a newt'] },
  });
  // The ids hold the turn and the place in the list as it was given: "gold-3-3" was the fourth
  // entry, though three before it are dropped. Loot goes when its quantity is 0 or it is plain
  // zorkmids, while a price in zorkmids or a "golden" wand does no harm. Weapons are sorted by
  // kills, the most first. Tombstone lines lose only what trails, since their indent matters, and
  // a report of nothing but blanks becomes null.
  expect(run).toMatchObject({
    inventory: [
      { text: 'Weapons', isCategory: true },
      { text: 'a dagger', isCategory: false, accelerator: 'a', tileIndex: 4 },
    ],
    timeline: [
      { id: 'kill-3-4', label: 'a' },
      { id: 'gold-3-3', turn: 3, kind: 'gold', label: 'b', summary: 's', amount: 12 },
    ],
    telemetry: {
      searches: 0,
      lootEvents: [{ id: 'loot-0-3' }, { id: 'loot-1-2' }],
      trapEvents: [],
      hiddenFindEvents: [{ category: 'door' }, { category: 'other' }],
      weaponKills: [{ label: 'club' }, { label: 'axe' }],
    },
    tombstoneLines: ['  RIP', ''],
    postmortemReports: { attributes: null, vanquished: ['', 'a newt'], conduct: null, dungeonOverview: null },
  });
});

it('reads stored records of another shape, and skips those that say nothing of the hero', async () => {
  // Writes to the store directly, since saving would bring the records into shape first.
  const database = await openTopScoreDetailsDatabase();
  const old = { id: 'old', runtimeVersion: '5.0', capturedAtMs: 1, timeline: 'none', playerStats: {} };
  await database.put('details', old);
  // Without the hero's stats the record is skipped, while the empty stats of the other one are
  // enough to keep it.
  await database.put('details', { ...old, id: 'damaged', playerStats: undefined });
  database.close();
  expect(await loadRunSnapshots('5.0')).toMatchObject([
    { id: 'old', timeline: [], telemetry: { searches: 0 }, attributes: {}, inventory: [] },
  ]);
});
