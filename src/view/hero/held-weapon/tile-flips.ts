import { USER_TILESET_PATH_PREFIX } from '../../../config/tilesets';
import type { WorldView } from '../../world-view';
import { BUILTIN_FPS_HELD_WEAPON_TILE_FLIPS, type FpsHeldWeaponTileFlipState } from './built-in-tile-flips';

/** Turns the pictures of weapons so that a right hand could hold them. Tiles are counted as the game does. */
export class HeldWeaponTileFlips {
  /** What the editor has changed, by the path of the tileset and the tile. */
  readonly fpsHeldWeaponTileFlipOverridesByTileset = new Map<
    string,
    Map<number, FpsHeldWeaponTileFlipState>
  >();

  constructor(private readonly view: Pick<WorldView, 'core' | 'tilesetLoader'>) {}

  resolveFpsHeldWeaponTileFlipState(tileIndex: number): FpsHeldWeaponTileFlipState {
    const { tilesetPath } = this.view.core.clientOptions;
    return (
      this.fpsHeldWeaponTileFlipOverridesByTileset.get(tilesetPath)?.get(tileIndex) ??
      this.resolveBuiltInFpsHeldWeaponTileFlipDefaultState(tileIndex)
    );
  }

  /** An override that changes nothing is forgotten. */
  setFpsHeldWeaponTileFlipOverride(tileIndex: number, flips: FpsHeldWeaponTileFlipState): void {
    const overrides = this.fpsHeldWeaponTileFlipOverridesByTileset;
    const { tilesetPath } = this.view.core.clientOptions;
    const tiles = overrides.get(tilesetPath) ?? new Map<number, FpsHeldWeaponTileFlipState>();
    const builtIn = this.resolveBuiltInFpsHeldWeaponTileFlipDefaultState(tileIndex);
    const names = ['flipX', 'flipY', 'flipDiagonal'] as const;
    if (names.every((name) => flips[name] === builtIn[name])) tiles.delete(tileIndex);
    else tiles.set(tileIndex, flips);
    if (tiles.size > 0) overrides.set(tilesetPath, tiles);
    else overrides.delete(tilesetPath);
  }

  countFpsHeldWeaponTileFlipOverridesForTileset(tilesetPath: string): number {
    return this.fpsHeldWeaponTileFlipOverridesByTileset.get(tilesetPath)?.size ?? 0;
  }

  countFpsHeldWeaponTileFlipOverrides(): number {
    const tilesets = [...this.fpsHeldWeaponTileFlipOverridesByTileset.values()];
    return tilesets.reduce((count, tiles) => count + tiles.size, 0);
  }

  private resolveBuiltInFpsHeldWeaponTileFlipDefaultState(tileIndex: number): FpsHeldWeaponTileFlipState {
    const { core, tilesetLoader } = this.view;
    // The isometric art has no layout of its own, and shows the same drawings.
    const { path, layoutVersion } = tilesetLoader.loadedTileset ?? {
      path: core.clientOptions.tilesetPath,
      layoutVersion: core.resolveRuntimeVersion(),
    };
    const isUpload = path.startsWith(USER_TILESET_PATH_PREFIX);
    const listed = !isUpload && BUILTIN_FPS_HELD_WEAPON_TILE_FLIPS[layoutVersion]?.[tileIndex];
    return listed || this.resolveTilesetDefaultFpsHeldWeaponTileFlipState();
  }

  resolveTilesetDefaultFpsHeldWeaponTileFlipState(): FpsHeldWeaponTileFlipState {
    const { fpsHeldWeaponSpriteFlipX } = this.view.core.clientOptions;
    return { flipX: fpsHeldWeaponSpriteFlipX, flipY: false, flipDiagonal: false };
  }
}
