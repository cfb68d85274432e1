/*
 * Runs the upload store against an in-memory IndexedDB that is dropped before each test. Records
 * go in through the store's own save function, except for a damaged one that is written directly,
 * and are read back through the loader, so saving and the repair on loading are covered together.
 */
import 'fake-indexeddb/auto';
import { beforeEach, expect, test } from 'vitest';
import { withDatabase } from './settings-database';
import {
  deleteUserTileset,
  loadUserTilesets,
  openUserTilesetDatabase,
  saveUserTileset,
} from './user-tileset-store';

/**
 * The content equals the name, so reading the blob back tells which image was stored.
 */
const image = (name: string) => new File([name], name, { type: 'image/png' });

beforeEach(() => void indexedDB.deleteDatabase('vrl-user-tilesets'));

test('an upload keeps what a change of it leaves out', async () => {
  const { id, createdAt } = await saveUserTileset({
    label: ' Mine (user) ',
    tileSize: 16,
    tileLayoutVersion: '5.0',
    file: image('Dungeon.PNG'),
  });
  const [stored] = await loadUserTilesets();
  expect(stored).toMatchObject({ label: 'Mine (user)', tileLayoutVersion: '5.0', mimeType: 'image/png' });

  // Neither change names a layout, so the 5.0 of the first save has to survive both.
  await saveUserTileset({ id, label: 'Yours (user)', tileSize: 16, file: stored.blob });
  await saveUserTileset({ id, label: 'Yours (user)', tileSize: 32, file: stored.blob });
  expect(await loadUserTilesets()).toEqual([
    expect.objectContaining({
      id,
      label: 'Yours (user)',
      tileSize: 32,
      tileLayoutVersion: '5.0',
      fileName: 'Dungeon.PNG',
      createdAt,
    }),
  ]);
  expect(await (await loadUserTilesets())[0].blob.text()).toBe('Dungeon.PNG');

  // A new file brings its own name, which wins over the stored one.
  await saveUserTileset({ id, label: 'Yours', tileSize: 32, file: image('Cave.png') });
  expect((await loadUserTilesets())[0].fileName).toBe('Cave.png');
  await deleteUserTileset(id);
  expect(await loadUserTilesets()).toEqual([]);
});

test('uploads come by name, without those that have lost their image', async () => {
  for (const label of ['beta', 'Alpha', 'alpha2']) {
    await saveUserTileset({ label, tileSize: 16, file: image('a.png') });
  }
  // Bypasses the save function, which would demand an image. Its label would sort first if the
  // record were kept.
  await withDatabase(openUserTilesetDatabase(), (database) =>
    database.put('tilesets', { id: 'broken', label: 'aaa' }),
  );
  expect((await loadUserTilesets()).map(({ label }) => label)).toEqual(['Alpha', 'alpha2', 'beta']);
});
