/*
 * Runs the sound pack modules against an in-memory IndexedDB and a stubbed fetch that serves an
 * archive built on the spot. Importing the modules afresh plays the part of a page load: their own
 * state is lost while the database stays. Tests look at the packs returned and often at the files
 * left in the store, whose text tells which entry they came from. Refused imports get archives
 * that are damaged, lie about sizes or hold too many variations.
 */
import 'fake-indexeddb/auto';
import { beforeEach, expect, test, vi } from 'vitest';
import { buildSoundPackArchive } from './sound-pack-archive';
import { openSoundPackDatabase } from './sound-pack-database';
import {
  createDefaultSoundPackRecord,
  normalizeSoundPackRecord,
  type SoundPackRecord,
  type SoundVariation,
} from './sound-pack-records';

// The archive that is served has one sound with a variation: "hit".
const served = { hitVolume: 0.5 };

beforeEach(async () => {
  // Not awaited, because IndexedDB handles requests for one database name in order, so the next
  // open waits for the deletion. A connection left open would hold it up, which is why listFiles
  // closes its own.
  indexedDB.deleteDatabase('vrl-soundpacks');
  served.hitVolume = 0.5;
  vi.stubGlobal('fetch', async () => new Response(await buildServedArchive()));
});

async function buildServedArchive(): Promise<Blob> {
  const pack = createDefaultSoundPackRecord(0);
  const hit = { ...pack.sounds.hit, enabled: true, source: 'user' as const, fileName: 'hit.wav' };
  pack.sounds.hit = { ...hit, volume: served.hitVolume, variations: [{ ...hit, id: 'hard' }] };
  // Each file contains the id of its entry as text, '__base__' or 'hard', so a test can tell after
  // copying and moving whose sound it is reading.
  const archive = await buildSoundPackArchive(pack, ({ key, id }) =>
    key === 'hit' ? new Blob([id], { type: 'audio/wav' }) : null,
  );
  return new Blob([archive]);
}

/** Modules remember what happened since the page was loaded. */
async function loadPage() {
  // Without this the imports would return the cached modules, and a test's second page would go on
  // with the state of its first.
  vi.resetModules();
  const modules = await Promise.all([
    import('./sound-pack-store'),
    import('./sound-pack-save'),
    import('./sound-pack-export'),
    import('./sound-pack-import'),
  ]);
  return Object.assign({}, ...modules) as (typeof modules)[0] &
    (typeof modules)[1] &
    (typeof modules)[2] &
    (typeof modules)[3];
}

async function listFiles(): Promise<Record<string, string>> {
  const database = await openSoundPackDatabase();
  const records = await database.getAll('sound-files');
  database.close();
  const texts = await Promise.all(records.map(async ({ path, blob }) => [path, await blob.text()]));
  return Object.fromEntries(texts);
}

/**
 * Copies the base entry along with its path, so the new variation starts out pointing at the
 * base's file. The pack that is passed in is changed itself.
 */
function addVariation(pack: SoundPackRecord, variation: Partial<SoundVariation>): void {
  const { variations, ...base } = pack.sounds.hit;
  variations.push({ ...base, id: 'new', ...variation });
}

test('the default pack is renewed with each page; what the player chose stays', async () => {
  const firstPage = await loadPage();
  // Two loads at once must still leave a single default pack.
  const [{ packs, activePackId }] = await Promise.all([
    firstPage.loadSoundPacks(),
    firstPage.loadSoundPacks(),
  ]);
  expect([packs.length, activePackId, packs[0].sounds.hit.volume]).toEqual([1, 'default-sound-pack', 0.5]);
  packs[0].sounds.hit.volume = 0.25;
  packs[0].sounds.hit.variations[0].enabled = false;
  await firstPage.saveSoundPack(packs[0]);
  const own = await firstPage.createSoundPack('Mine');

  served.hitVolume = 1;
  const nextPage = await loadPage();
  const next = await nextPage.loadSoundPacks();
  expect(next.activePackId).toBe(own.id);
  const { hit } = next.packs[0].sounds;
  expect([hit.volume, hit.variations[0].enabled]).toEqual([0.25, false]);
  // The reset gives 1, the volume served to the second page, and not the first page's 0.5. So the
  // default pack was renewed while the player's 0.25 stayed in force.
  expect((await nextPage.resetDefaultSoundPackVolumes()).sounds.hit).toMatchObject({
    enabled: true,
    volume: 1,
  });
});

test('without a served archive there is a silent default pack', async () => {
  vi.stubGlobal('fetch', async () => new Response('', { status: 404 }));
  const { loadSoundPacks } = await loadPage();
  const { packs } = await loadSoundPacks();
  expect(packs[0].sounds.hit).toMatchObject({ enabled: false, path: '' });
});

test('an edited pack keeps exactly the files that it names', async () => {
  const { createSoundPack, saveSoundPack, deleteSoundPack } = await loadPage();
  const pack = await createSoundPack('Mine');
  const theirs = await listFiles();
  pack.name = 'Yours';
  // Drops 'hard' and adds 'new', which still names the base's old file, in the same save that
  // renames the pack and replaces the base sound.
  pack.sounds.hit.variations = [];
  addVariation(pack, {});
  const changes = new Map([['hit', new File(['loud'], 'hit.wav')]]);
  const saved = await saveSoundPack(pack, changes);
  // Taking away the two files of 'Mine' leaves those of the default pack, which no step of this
  // test may touch.
  const { 'soundpacks/mine/hit/hit.wav': _, 'soundpacks/mine/hit/hard/hit.wav': __, ...others } = theirs;
  // The variation 'new' holds '__base__', the base's sound from before the save, although the base
  // itself is now 'loud'.
  expect(await listFiles()).toEqual({
    ...others,
    'soundpacks/yours/hit/hit.wav': 'loud',
    'soundpacks/yours/hit/new/hit.wav': '__base__',
  });

  // A key such as 'hit::new' means one variation, and 'hit' alone means the base entry. Null takes
  // the sound away, and its file goes with it.
  const silenced = await saveSoundPack(saved, new Map([['hit::new', null]]));
  expect(silenced.sounds.hit.variations).toMatchObject([{ source: 'builtin', enabled: false }]);
  expect(await listFiles()).toEqual({ ...others, 'soundpacks/yours/hit/hit.wav': 'loud' });
  expect(await deleteSoundPack(pack.id)).toBe('default-sound-pack');
  expect(await listFiles()).toEqual(others);
});

test('packs whose names share a folder keep their files apart', async () => {
  const { createSoundPack, saveSoundPack, deleteSoundPack, readUserSoundBlob } = await loadPage();
  // The two are created one after the other, so the second finds the first in the store when its
  // folder is chosen.
  const [one, other] = [await createSoundPack('Drum!'), await createSoundPack('drum?')];
  await saveSoundPack(other, new Map([['hit', new File(['boom'], 'hit.wav')]]));
  const heard = async ({ sounds }: SoundPackRecord) => (await readUserSoundBlob(sounds.hit.path))?.text();
  expect(await heard(one)).toBe('__base__');
  await deleteSoundPack(one.id);
  expect(await heard(other)).toBe('boom');
  // Case and outer spaces don't make a name different, so ' DRUM? ' clashes with 'drum?'.
  await expect(createSoundPack(' DRUM? ')).rejects.toThrow("A sound pack named 'DRUM?' already exists.");
});

test('an exported pack comes back as it was, under a name of its own', async () => {
  const { createSoundPack, exportSoundPackArchive, importSoundPackArchive, readUserSoundBlob } =
    await loadPage();
  const pack = await createSoundPack('Mine');
  // Awkward cases on purpose: 'base' is close to the reserved id '__base__', 'HARD' differs from
  // 'hard' only in case, and '..' below can't serve as a file name. All three variations must
  // still end up at paths of their own.
  addVariation(pack, { id: 'base', attribution: 'Tarn' });
  addVariation(pack, { id: 'HARD' });
  const changes = new Map([
    ['hit::base', new File(['soft'], '..')],
    ['hit::HARD', new File(['shout'], 'hit.wav')],
  ]);
  // The edited pack was never saved, so 'soft' and 'shout' can reach the archive only through the
  // pending changes.
  const copy = await importSoundPackArchive(await exportSoundPackArchive(pack, changes));
  expect(copy).toMatchObject({ name: 'Mine (2)', isDefault: false });
  const { hit } = copy.sounds;
  expect(hit).toMatchObject({ volume: 0.5, enabled: true, fileName: 'hit.wav' });
  const texts = hit.variations.map(async ({ path }) => (await readUserSoundBlob(path))?.text());
  expect(await Promise.all(texts)).toEqual(['hard', 'soft', 'shout']);
  expect(hit.variations[1]).toMatchObject({ attribution: 'Tarn' });
  expect(new Set(hit.variations.map(({ path }) => path)).size).toBe(3);
});

/** An archive whose list tells another size of the one sound in it. */
async function buildLyingArchive(size: number): Promise<Blob> {
  const pack = createDefaultSoundPackRecord(0);
  const sound = new Blob(['x'.repeat(1000)]);
  const archive = await buildSoundPackArchive(pack, ({ key }) => (key === 'hit' ? sound : null));
  // Looks for the bytes that begin an entry in the archive's closing list. The unpacked size
  // stands 24 bytes further on, as a little-endian 32-bit number, so 3e9 still fits.
  const listed = Buffer.from(archive.buffer).indexOf(Buffer.from([0x50, 0x4b, 1, 2]));
  new DataView(archive.buffer).setUint32(listed + 24, size, true);
  return new Blob([archive]);
}

async function buildCrowdedArchive(): Promise<Blob> {
  const pack = createDefaultSoundPackRecord(0);
  // No audio is supplied, so it is the variations alone that get this archive refused.
  for (let number = 1; number <= 10_000; number += 1) addVariation(pack, { id: `hit ${number}` });
  return new Blob([await buildSoundPackArchive(pack, () => null)]);
}

test.each([
  ['not a ZIP', () => new Blob(['PK']), 'Failed to read sound pack ZIP archive.'],
  ['a small archive of giant sounds', () => buildLyingArchive(3e9), /^Unpacked, this archive is far larger/],
  ['one sound in 10,000 variations', buildCrowdedArchive, /^Unpacked, this archive is far larger/],
  ['an archive of more than it tells', () => buildLyingArchive(10), 'Failed to read sound pack ZIP archive.'],
])('%s is refused', async (_, build, message) => {
  const { importSoundPackArchive } = await loadPage();
  await expect(importSoundPackArchive(await build())).rejects.toThrow(message);
});

test('records of earlier releases and damaged ones are made sound', () => {
  // The old key 'player-footstep' turns into 'player-walk', the volume 1.5 is cut to 1, and the
  // slash in the file name becomes a dash. The text '0.5' doesn't count as a volume, so 1 takes
  // its place. Of the variations, the second 'a' gets a new id, while '__base__' and 7 are
  // dropped.
  const pack = normalizeSoundPackRecord({
    id: 'x',
    sounds: {
      'player-footstep': { source: 'user', enabled: 1, volume: 1.5, fileName: 'a/b.wav' },
      hit: { volume: '0.5', variations: [{ id: 'a' }, { id: 'a' }, { id: '__base__' }, 7] },
    },
  });
  expect(pack).toMatchObject({ name: 'Sound Pack', isDefault: false });
  expect(pack?.sounds['player-walk']).toMatchObject({
    volume: 1,
    path: 'soundpacks/sound-pack/player-walk/a-b.wav',
  });
  expect(pack?.sounds.hit).toMatchObject({ volume: 1, enabled: false });
  expect(pack?.sounds.hit.variations.map(({ id }) => id)).toEqual(['a', expect.stringMatching(/^hit-/)]);
  expect(normalizeSoundPackRecord({ name: 'without an id' })).toBeNull();
});
