/*
 * Checks the cleaning of player and tileset names, and the measuring of an atlas from the size of
 * its image alone, without loading one.
 */
import { expect, test } from 'vitest';
import { stripUserTilesetSuffix, withUserTilesetSuffix } from '../settings/user-tilesets';
import { sanitizePlayerName } from '../start-screens/player-name';
import { measureTileAtlas } from './tileset-atlas';

test('names are cleaned where the game or the list needs it', () => {
  expect([' , ', 'Sir,  Knight', 'x'.repeat(40)].map(sanitizePlayerName)).toEqual([
    'Web_user',
    'Sir Knight',
    'x'.repeat(30),
  ]);
  expect(stripUserTilesetSuffix('Dungeon (User) ')).toBe('Dungeon');
  expect(['Mine (user)', ' (user)'].map(withUserTilesetSuffix)).toEqual([
    'Mine (user)',
    'User Tileset (user)',
  ]);
});

// At 40 tiles a row, 600 pixels give tiles of 15; a height of 44 holds two whole rows, so 80
// tiles. A height of 20 holds no row of 32, which makes the atlas a failed one.
test.each([
  [1280, 1024, { tileSourceSize: 32, rows: 32, tileCount: 1280, loaded: true }],
  [600, 44, { tileSourceSize: 15, rows: 2, tileCount: 80, loaded: true }],
  [1280, 20, { rows: 0, tileCount: 0, loaded: false, failed: true }],
])('an upload of %d x %d pixels is measured by its width', (width, height, expected) => {
  expect(measureTileAtlas('user:1', width, height)).toMatchObject(expected);
});
