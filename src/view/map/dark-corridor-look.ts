/*
 * Decides which cells are drawn as the rock beside dark corridors, and what their blocks look
 * like. isDarkCorridorWall judges a cell by its scene and classified ground;
 * resolveDarkCorridorWallLook turns the player's options into the fields of the mesh record that
 * hold the look. A plain colour goes before a tile of the player's choice, and without either the
 * cell keeps its own glyph and tile. With Vulture tiles both choices are passed over.
 */
import { isVultureTilesActive } from '../../config/tilesets';
import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { getCmapIndex, getStoneGlyph } from '../../glyphs/glyph-registry';
import { lacksTile, resolveOverrideTileIndexForRuntime } from '../../tilesets/loaded-tileset';
import type { CellScene, MapState } from './cell-scene';
import type { TileMeshRecord } from './tile-mesh-record';

// The player chooses how the rock beside dark corridors looks.

/** The player's colour is that of rock in full light, which would outshine the rooms. */
const OVERHEAD_BRIGHTNESS = 0.22;

type WallLook = Pick<TileMeshRecord, 'tileTextureSourceGlyph' | 'tileIndex' | 'solidLook'>;

export function isDarkCorridorWall(scene: CellScene, ground: GlyphCellClassification): boolean {
  return scene.ground === 'inferred-rock' || isNh5DarkCorridorWallVariant(scene, ground);
}

/** The 5.0 build shows the rock itself, and has walls in more styles than some older tilesets. */
function isNh5DarkCorridorWallVariant(
  { map: { core, modes, tileset }, tile }: CellScene,
  { materialKind, effective: { glyph, tileIndex } }: GlyphCellClassification,
): boolean {
  if (core.resolveRuntimeVersion() !== '5.0' || !modes.isTiles) return false;
  if (!core.clientOptions.overrideNh5DarkCorridorWallTiles) return false;
  if (materialKind !== 'wall' && materialKind !== 'dark_wall') return false;
  // Index 0 is the rock itself, which counts even if the tileset has a tile for it. A wall of
  // another style counts only when its tile is lacking, so that walls the tileset can draw keep
  // their pictures.
  return getCmapIndex(glyph, tile.symidx) === 0 || lacksTile(tileset, tileIndex);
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
    // The stone glyph goes with the chosen tile, so that the source is no longer the wall variant
    // that the cell came with.
    return { tileTextureSourceGlyph: getStoneGlyph(), tileIndex: chosenTile, solidLook: null };
  }
  return { tileTextureSourceGlyph: glyph, tileIndex, solidLook: null };
}
