import { isVultureTilesActive } from '../../config/tilesets';
import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import {
  getCmapIndex,
  getGlyphCatalogEntry,
  getGlyphKindRange,
  getStoneGlyph,
} from '../../glyphs/glyph-registry';
import { isRearrangedTileset, resolveOverrideTileIndexForRuntime } from '../../tilesets/loaded-tileset';
import type { CellScene, MapState } from './cell-scene';
import type { TileMeshRecord } from './tile-mesh-record';

// The player chooses how the rock beside dark corridors looks.

const LAST_WALL_PIECE = 11;
/** The player's colour is that of rock in full light, which would outshine the rooms. */
const OVERHEAD_BRIGHTNESS = 0.22;

type WallLook = Pick<TileMeshRecord, 'tileTextureSourceGlyph' | 'tileIndex' | 'solidLook'>;

export function isDarkCorridorWall(scene: CellScene, ground: GlyphCellClassification): boolean {
  return scene.ground === 'inferred-rock' || isNh5DarkCorridorWallVariant(scene, ground);
}

/**
 * The 5.0 build shows the rock itself, and has walls in several styles. An older tileset has no picture for some of
 * them.
 */
function isNh5DarkCorridorWallVariant(
  { map: { core, modes, tileset }, tile }: CellScene,
  { materialKind, effective: { glyph, tileIndex } }: GlyphCellClassification,
): boolean {
  if (core.resolveRuntimeVersion() !== '5.0' || !modes.isTiles) return false;
  if (!core.clientOptions.overrideNh5DarkCorridorWallTiles) return false;
  if (materialKind !== 'wall' && materialKind !== 'dark_wall') return false;
  const symbol = getCmapIndex(glyph, tile.symidx);
  if (symbol === 0) return true;
  const firstGlyph = getGlyphKindRange('cmap')?.start;
  if (symbol === null || symbol > LAST_WALL_PIECE || firstGlyph === undefined) return false;
  if (!isRearrangedTileset(tileset)) return false;
  const plainGlyph = firstGlyph + symbol;
  return glyph !== plainGlyph || tileIndex !== getGlyphCatalogEntry(plainGlyph)?.tileIndex;
}

export function resolveDarkCorridorWallLook(
  { core, tileset }: MapState,
  { glyph, tileIndex }: GlyphCellClassification['effective'],
): WallLook {
  const options = core.clientOptions;
  const isVulture = isVultureTilesActive(options);
  if (!isVulture && options.darkCorridorWallSolidColorOverrideEnabled) {
    const { darkCorridorWallSolidColorHex, darkCorridorWallSolidColorHexFps } = options;
    const solidLook = {
      color: core.isFpsMode() ? darkCorridorWallSolidColorHexFps : darkCorridorWallSolidColorHex,
      gridDarknessPercent: options.darkCorridorWallSolidColorGridEnabled
        ? options.darkCorridorWallSolidColorGridDarknessPercent
        : 0,
      brightness: core.isFpsMode() ? 1 : OVERHEAD_BRIGHTNESS,
    };
    return { tileTextureSourceGlyph: glyph, tileIndex, solidLook };
  }
  if (!isVulture && options.darkCorridorWallTileOverrideEnabled) {
    const chosenTile = resolveOverrideTileIndexForRuntime(
      tileset,
      options.darkCorridorWallTileOverrideTileId,
    );
    return { tileTextureSourceGlyph: getStoneGlyph(), tileIndex: chosenTile, solidLook: null };
  }
  return { tileTextureSourceGlyph: glyph, tileIndex, solidLook: null };
}
