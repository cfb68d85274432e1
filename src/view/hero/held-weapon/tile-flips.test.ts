/*
 * Checks how the turn of a weapon's picture is chosen: an override for the tileset comes first,
 * then the built-in table, then the player's mirror option. The first test builds a resolver on a
 * stubbed view, and the second compares the table with the object lists of the builds.
 */
import { expect, test } from 'vitest';
import { GAME_BUILDS, type GameBuild } from '../../../../games/tables/game-build';
import { objectTile } from '../../../../games/tables/glyph-layout';
import { OBJECTS } from '../../../../games/tables/objects';
import { DEFAULT_TILESET_PATH } from '../../../config/tileset-table';
import type { WorldView } from '../../world-view';
import { BUILTIN_FPS_HELD_WEAPON_TILE_FLIPS } from './built-in-tile-flips';
import { HeldWeaponTileFlips } from './tile-flips';

/**
 * Counted as in 3.6.7, the layout that the stubbed loader reports. This tile has to be in the
 * built-in table, and the long sword's must not be.
 */
const MORNING_STAR = 451;
const LONG_SWORD = 431;

test('the player mirrors all weapons but those that lie another way round, and the editor has the last word', () => {
  // Gives the flips as digits in the order x, y, diagonal, so that '010' is upside down.
  const resolve = (fpsHeldWeaponSpriteFlipX: boolean, path: string, tile: number, isOverridden = false) => {
    const core = { clientOptions: { tilesetPath: path, fpsHeldWeaponSpriteFlipX } };
    const tilesetLoader = { loadedTileset: { path, layoutVersion: '3.6.7' } };
    const flips = new HeldWeaponTileFlips({ core, tilesetLoader } as unknown as WorldView);
    const upsideDown = { flipX: false, flipY: true, flipDiagonal: false };
    if (isOverridden) flips.fpsHeldWeaponTileFlipOverridesByTileset.set(path, new Map([[tile, upsideDown]]));
    const { flipX, flipY, flipDiagonal } = flips.resolveFpsHeldWeaponTileFlipState(tile);
    return [flipX, flipY, flipDiagonal].map(Number).join('');
  };
  expect([true, false].map((flipX) => resolve(flipX, DEFAULT_TILESET_PATH, LONG_SWORD))).toEqual([
    '100',
    '000',
  ]);
  // The table's entry, which has no flips, beats the option that is on. For an uploaded tileset
  // the table isn't asked, and the option counts again.
  expect(resolve(true, DEFAULT_TILESET_PATH, MORNING_STAR)).toBe('000');
  expect(resolve(true, 'user:mine', MORNING_STAR)).toBe('100');
  expect(resolve(true, DEFAULT_TILESET_PATH, MORNING_STAR, true)).toBe('010');
});

test('the same weapons lie another way round in the tiles of every build', () => {
  const namesOf = (build: GameBuild): string[] => {
    const tiles = Object.keys(BUILTIN_FPS_HELD_WEAPON_TILE_FLIPS[build] ?? {}).map(Number);
    return OBJECTS[build]
      .filter((_, i) => tiles.includes(objectTile(build, i)))
      .map(({ tileName }) => tileName);
  };
  for (const build of GAME_BUILDS) {
    expect(namesOf(build).sort()).toEqual(['BOOMERANG', 'FLAIL', 'MORNING_STAR', 'WAR_HAMMER', 'WORM_TOOTH']);
  }
});
