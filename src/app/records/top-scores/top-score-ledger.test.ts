/*
 * Tests how stored score files and archived snapshots become one ranked list, mostly through
 * `loadTopScoreEntries` on a fake IndexedDB, and partly by calling the parsers and the matching
 * directly. `storeFile` and `archive` fill the databases, and `list` shortens each entry to one
 * line that is easy to compare. The databases are deleted before each test, so a test sees just
 * what it stored itself.
 */
import 'fake-indexeddb/auto';
import { openDB } from 'idb';
import { beforeEach, expect, test } from 'vitest';
import type { RunSnapshotRecord } from '../run-snapshot';
import { getTopScoreHeroName } from './run-description';
import { createRunSnapshot, createTopScoreEntry } from './run-fixture';
import { decodeIdbfsFileText } from './score-files';
import { parseRecordText, parseXlogfileText } from './score-lines';
import { attachRunSnapshots } from './snapshot-matching';
import { loadTopScoreEntries } from './top-score-ledger';
import { buildTopScoreOverviewCards } from './top-score-list';

const SAVES = '/save-wasm-5-forked';
const ROOT = '/root-wasm-5-forked';

/** Ten seconds before the fixture's snapshot. */
const END = 'endtime=1772366390';

beforeEach(async () => {
  // The deletions are not awaited: IndexedDB works through requests for one name in order, so a
  // later open waits. An open connection would block them, which is why the helpers close theirs.
  for (const { name } of await indexedDB.databases()) if (name) indexedDB.deleteDatabase(name);
});

async function storeFile(databaseName: string, path: string, text: string): Promise<void> {
  // The upgrade runs only when the database is new, so a second file in the same database does not
  // try to create the store again.
  const database = await openDB(databaseName, 21, {
    upgrade: (upgraded) => void upgraded.createObjectStore('FILE_DATA'),
  });
  await database.put('FILE_DATA', { contents: new TextEncoder().encode(text) }, path);
  database.close();
}

async function archive(...snapshots: RunSnapshotRecord[]): Promise<void> {
  // The store takes its key from the snapshot's `id`; of two snapshots with the same id only the
  // later would stay.
  const database = await openDB('vrl-top-score-details-v1', 1, {
    upgrade: (upgraded) => void upgraded.createObjectStore('details', { keyPath: 'id' }),
  });
  for (const snapshot of snapshots) await database.put('details', snapshot);
  database.close();
}

async function list(): Promise<string[]> {
  const entries = await loadTopScoreEntries('5.0');
  return entries.map(
    ({ rank, name, points, source, detail }) =>
      `${rank} ${name} ${points} ${source}${detail ? ` with ${detail.playerName}` : ''}`,
  );
}

test('ranks the games of `xlogfile` together with runs that only the archive knows', async () => {
  const tarn = `points=120\tname=Tarn\tturns=50\t${END}`;
  // Dot's 0 points are a score, but Nobody has no points at all and is left out.
  await storeFile(ROOT, '/xlogfile', `${tarn}\n\npoints=0\tname=Dot\tturns=1\nname=Nobody\n`);
  // The same game in a second database must not be listed twice.
  await storeFile(SAVES, '/save/xlogfile', tarn);
  // Old would lead with 900 points, but `record` does not count while `xlogfile` has games.
  await storeFile(ROOT, '/record', '5.0.0 900 0 1 1 0 9 1 20260301 20260301 0 Val Hum Fem Law Old,starved');
  // The first snapshot has 100 points against Tarn's 120, so the two are matched by their times.
  // Hilda has no line and comes from the archive alone; Elsewhere belongs to another runtime.
  await archive(
    createRunSnapshot(),
    createRunSnapshot({ playerName: 'Hilda', points: 110, turns: 7 }),
    createRunSnapshot({ playerName: 'Elsewhere', runtimeVersion: 'slashem' }),
  );
  expect(await list()).toEqual([
    '1 Tarn 120 xlogfile with Tarn the Stripling',
    '2 Hilda 110 vrl-snapshot with Hilda',
    '3 Dot 0 xlogfile',
  ]);
  expect((await loadTopScoreEntries('5.0'))[1]).toMatchObject({
    turns: 7,
    endtime: '2026-03-01T12:00:00.000Z',
    death: 'killed by a newt',
  });
});

test('reads `record` where `xlogfile` says nothing, and creates no database', async () => {
  await storeFile(ROOT, '/xlogfile', 'name=Nobody\tturns=3\n');
  // The line's name is cut to ten characters and it has no turns or time of day; the expected 50
  // turns and the end time come from the snapshot.
  const line = '5.0.0 100 0 3 4 -2 16 1 20260301 20260228 0 Val Hum Fem Law';
  await storeFile(ROOT, '/record', `${line} Bartholome,killed by a gnome, while praying Conduct=0\n`);
  await archive(createRunSnapshot({ playerName: 'Bartholomew the Stripling' }));
  expect(await list()).toEqual(['1 Bartholome 100 record with Bartholomew the Stripling']);
  expect((await loadTopScoreEntries('5.0'))[0]).toMatchObject({
    death: 'killed by a gnome, while praying',
    turns: 50,
    endtime: '2026-03-01T12:00:00.000Z',
  });
  // Looking for saves must not leave an empty database behind: `SAVES` was not stored here, so it
  // must not appear.
  const names = (await indexedDB.databases()).map(({ name }) => name);
  expect(names.toSorted()).toEqual([ROOT, 'vrl-top-score-details-v1']);
});

test('lists a game whose page ended before its score was put in its place', async () => {
  const line = (name: string, points: number) => `points=${points}\tname=${name}\tturns=1\t${END}\n`;
  await storeFile(ROOT, '/xlogfile', line('Tarn', 5));
  await storeFile(SAVES, '/save/0Dot', 'saved');
  // Opened by hand because `storeFile` can only write a text record, and this value is a list of
  // changes. The store exists already from the line before.
  const database = await openDB(SAVES, 21);
  const contents = new TextEncoder().encode(line('Tarn', 5) + line('Hilda', 7));
  // The pending contents replace the stored `/xlogfile`: Hilda appears although the stored file
  // lacks her, and Tarn is still listed once. The entry for `/perm` has no `after` and must do no
  // harm.
  const changes = [{ path: '/xlogfile', after: { contents } }, { path: '/perm' }];
  await database.put('FILE_DATA', changes, '/unfinished-root-files');
  database.close();
  expect(await list()).toEqual(['1 Hilda 7 xlogfile', '2 Tarn 5 xlogfile']);
});

test('a game and its snapshot find each other', () => {
  const entry = createTopScoreEntry({ endtime: '1772366100' });
  // Counted from the entry's end, 11:55:00 UTC.
  const minutes = (count: number) => Date.parse('2026-03-01T11:55:00Z') + count * 60_000;
  const pick = (...snapshots: RunSnapshotRecord[]) => attachRunSnapshots([entry], snapshots)[0].detail?.id;

  // With different points a snapshot may be at most five minutes late, and one millisecond more is
  // too much. With the same points even 90 minutes will do.
  expect(pick(createRunSnapshot({ id: 'in time', points: 1, capturedAtMs: minutes(5) }))).toBe('in time');
  expect(pick(createRunSnapshot({ id: 'late', points: 1, capturedAtMs: minutes(5) + 1 }))).toBeUndefined();
  expect(pick(createRunSnapshot({ id: 'same points', capturedAtMs: minutes(90) }))).toBe('same points');
  // Both would match, and the closer one is passed last, so closeness has to decide and not the
  // order.
  expect(
    pick(
      createRunSnapshot({ id: 'later', capturedAtMs: minutes(4) }),
      createRunSnapshot({ id: 'closer', capturedAtMs: minutes(1) }),
    ),
  ).toBe('closer');

  // No snapshot serves two games.
  const once = attachRunSnapshots([entry, createTopScoreEntry()], [createRunSnapshot()]);
  expect(once.map(({ detail }) => detail !== undefined)).toEqual([true, false]);
});

test.each([
  ['Ann Lee', 'Ann Lee the Stripling', 'Ann_Lee'],
  ['Ann Lee', 'Ann_Lee the Stripling', 'Ann Lee'],
  ['Sir Robin the Bold', 'Sir Robin the Bold the Troglodyte', 'Sir_Robin_'],
  ['Jörmungandr', 'Jörmungandr the Digger', 'Jörmungan'],
  // Cut inside a character.
  ['勇者太郎', '勇者太郎 the Digger', '勇者太\ufffd'],
])(
  'the line of %s belongs to his run, and he has one name: %s, %s',
  async (heroName, playerName, lineName) => {
    const line = '3.6.7 100 0 3 4 -2 16 1 20260301 20260228 0 Val Hum Fem Law';
    await storeFile(ROOT, '/record', `${line} ${lineName},killed by a gnome\n`);
    await archive(createRunSnapshot({ heroName, playerName }));
    const entries = await loadTopScoreEntries('5.0');
    expect(entries.map(getTopScoreHeroName)).toEqual([heroName]);
  },
);

test('a run without a line is told under the name of its hero, not under his rank', async () => {
  await archive(createRunSnapshot({ playerName: 'Sir_Robin the Stripling' }));
  expect(await list()).toEqual(['1 Sir_Robin 100 vrl-snapshot with Sir_Robin the Stripling']);
});

test('what was only tried out stands in the list with its mark, and takes no place', async () => {
  // The flags 0x1 and 0x2 cost a run its place, 0x4 does not. The list is still in the order of
  // points, so Dot with 70 stands above Tarn, who is first with 60.
  const line = (name: string, points: number, flags: string) =>
    `points=${points}\tname=${name}\tturns=1\tflags=${flags}\t${END}\n`;
  await storeFile(
    ROOT,
    '/xlogfile',
    line('Merlin', 900, '0x1') + line('Dot', 70, '0x2') + line('Eve', 50, '0x4'),
  );
  await archive(
    createRunSnapshot({ playerName: 'Ivan', points: 800, turns: 3, playMode: 'explore' }),
    createRunSnapshot({ playerName: 'Tarn', points: 60, turns: 4 }),
  );
  expect((await list()).map((entry) => entry.split(' ', 2).join(' '))).toEqual([
    '0 Merlin',
    '0 Ivan',
    '0 Dot',
    '1 Tarn',
    '2 Eve',
  ]);
  // The second entry is Ivan, who has no line: his label comes from the snapshot's `playMode`.
  const entries = await loadTopScoreEntries('5.0');
  expect(entries[1].flagLabels).toEqual(['Explore']);
  const best = buildTopScoreOverviewCards(entries).find(({ label }) => label === 'Best score');
  expect(best?.detail).toBe('Tarn');
  // The first three entries all have rank 0, so there is no best score to show.
  expect(buildTopScoreOverviewCards(entries.slice(0, 3)).map(({ label }) => label)).not.toContain(
    'Best score',
  );
});

test('reads the fields of a score line, whatever stands in it', () => {
  const parse = (text: string) =>
    parseXlogfileText({ dbName: 'files', key: '/xlogfile', filename: 'xlogfile', text });
  const [first, second] = parse(
    [
      '',
      ' points = 5 \t=x\tno value\tconduct=0x3\tachieve=100\tflags=zz\tdeathdate=20260131\tbirthdate=2026013',
      'points=-1\tendtime=99999999999999999\tstarttime=0\tturns=many',
      'points=1.5',
    ].join('\r\n'),
  );
  expect(first).toMatchObject({
    id: 'xlogfile:files:/xlogfile:2',
    points: 5,
    conductLabels: ['Foodless', 'Vegan'],
    achievementLabels: ['Ascended'],
    flagLabels: [],
    deathdate: '2026-01-31',
    birthdate: '2026013',
    turns: null,
  });
  expect(Object.keys(first.rawFields)).not.toContain('');
  // Negative points are kept, while times that are zero or out of range become empty and a number
  // that cannot be read becomes null.
  expect(second).toMatchObject({ sourceLine: 3, points: -1, endtime: '', starttime: '', turns: null });
  expect(parse('points=1.5')).toEqual([]);
});

test('accepts only whole lines of `record`', () => {
  const parse = (text: string) =>
    parseRecordText({ dbName: 'files', key: '/record', filename: 'record', text }).map(
      ({ name, death, hp, align }) => ({ name, death, hp, align }),
    );
  // The name may hold spaces and ends at the first comma; later commas belong to the death.
  const before = '3.6.7 12 0 1 1 -3 10 1 20260101 20260101 0 Wiz Elf Mal Cha';
  expect(parse(`${before} Sir Tarn,killed by a newt, while helpless`)).toEqual([
    { name: 'Sir Tarn', death: 'killed by a newt, while helpless', hp: -3, align: 'Cha' },
  ]);
  // No comma, zero points, and a version of two parts: each is enough to drop the line.
  for (const broken of [
    `${before} no comma`,
    `${before.replace(' 12 ', ' 0 ')} Tarn,starved`,
    `${before.replace('3.6.7', '3.6')} Tarn,starved`,
  ]) {
    expect(parse(broken)).toEqual([]);
  }
});

test('reads files in every form in which they were ever stored', () => {
  // Two bytes in UTF-8, so reading byte by byte would show up as two characters.
  const bytes = [...new TextEncoder().encode('é')];
  for (const contents of [
    'é',
    Uint8Array.from(bytes),
    Uint8Array.from(bytes).buffer,
    bytes,
    { data: bytes },
  ]) {
    expect(decodeIdbfsFileText({ contents })).toBe('é');
  }
  // A record without readable contents gives an empty text instead of an error.
  for (const record of [null, {}, { contents: 7 }]) expect(decodeIdbfsFileText(record)).toBe('');
});
