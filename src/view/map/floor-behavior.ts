import { DIRECTIONS } from '../../config/directions';
import { classifyGlyphCell, type GlyphCellClassification } from '../../glyphs/cell-classifier';
import { getCorridorGlyph, getRoomFloorGlyph, type TerrainSnapshot } from '../../glyphs/glyph-registry';
import { resolveOverrideTileIndexForRuntime } from '../../tilesets/loaded-tileset';
import {
  isEmptyAdjacentFloorFallbackBehavior,
  isMonsterLikeBehavior,
  shouldUseRaisedSpecialTileBillboardInTiles,
} from './cell-behavior';
import type { MapState } from './cell-scene';
import { getTileKey, type TileKey } from './tile-key';

// The game shows only what is on top. These find the floor to draw beneath it.

export function classifyTerrainSnapshot(snapshot: TerrainSnapshot): GlyphCellClassification {
  const { glyph, char, color, tileIndex } = snapshot;
  return classifyGlyphCell({
    glyph,
    runtimeChar: char,
    runtimeColor: color,
    runtimeTileIndex: tileIndex,
    priorTerrain: snapshot,
  });
}

export function resolveNormalRoomFloorBehavior(): GlyphCellClassification {
  return classifyGlyphCell({ glyph: getRoomFloorGlyph(), runtimeChar: '.' });
}

/** Far away, where the hero only senses a creature, and inside of one: a patch of dark. */
export function resolveUnknownGround(): GlyphCellClassification {
  return { ...classifyGlyphCell({ glyph: -1, runtimeChar: ' ' }), materialKind: 'dark', darkenFactor: 0.35 };
}

export function resolveCorridorFloorBehavior(): GlyphCellClassification {
  return classifyGlyphCell({ glyph: getCorridorGlyph(), runtimeChar: '.' });
}

/** In first person: the ground as last seen, unless that is nothing to stand on. */
export function resolveFpsFloorUnderlayBehaviorFromCache(
  rememberedTerrain: TerrainSnapshot | undefined,
): GlyphCellClassification {
  const remembered = rememberedTerrain && classifyTerrainSnapshot(rememberedTerrain);
  if (!remembered || remembered.isWall || isMonsterLikeBehavior(remembered)) {
    return resolveCorridorFloorBehavior();
  }
  return remembered.materialKind === 'player' ? resolveCorridorFloorBehavior() : remembered;
}

type KnownPlace = [lastKnownTerrain: ReadonlyMap<string, TerrainSnapshot>, x: number, y: number];

/** The plain floors beside a cell, as last seen. */
function* findFloorsAround(...[terrains, x, y]: KnownPlace): Generator<GlyphCellClassification> {
  for (const { dx, dy } of DIRECTIONS) {
    const terrain = terrains.get(getTileKey(x + dx, y + dy));
    const floor = terrain && classifyTerrainSnapshot(terrain);
    if (floor && isEmptyAdjacentFloorFallbackBehavior(floor)) yield floor;
  }
}

/** What the ground of a cell never seen bare is likely to be: a lit floor beside it before a dark one. */
export function resolveFloorBehaviorFromNeighborTiles(...place: KnownPlace): GlyphCellClassification | null {
  let darkFloor: GlyphCellClassification | null = null;
  for (const floor of findFloorsAround(...place)) {
    if (floor.materialKind !== 'dark') return floor;
    darkFloor ??= floor;
  }
  return darkFloor;
}

/**
 * The floor of a dark room, if that is most of the floor about a cell. A few lit cells tell nothing: the game doesn't
 * darken those on which something lies.
 */
export function findDarkRoomFloorAround(...place: KnownPlace): GlyphCellClassification | null {
  const floors = [...findFloorsAround(...place)];
  const darkFloors = floors.filter(
    ({ materialKind, effective }) => materialKind === 'dark' && effective.glyph !== getCorridorGlyph(),
  );
  return 2 * darkFloors.length > floors.length ? darkFloors[0] : null;
}

/**
 * Under stairs, fountains, altars and other features that stand up. Where the tileset's background is told by one
 * of its tiles, that tile is also what such a feature was drawn upon.
 */
export function resolveRaisedSpecialTileFloorBehavior({
  core,
  modes,
  tileset,
}: MapState): GlyphCellClassification {
  const { tilesetBackgroundRemovalMode, tilesetBackgroundTileId } = core.clientOptions;
  // Tile 0 is a monster in every layout: nobody has chosen a background then.
  const hasBackgroundTile =
    modes.isTiles && tilesetBackgroundRemovalMode === 'tile' && tilesetBackgroundTileId > 0;
  if (!hasBackgroundTile) return resolveNormalRoomFloorBehavior();
  if (tileset?.backgroundTile) {
    return { ...resolveNormalRoomFloorBehavior(), useBackgroundReferenceTile: true };
  }
  return classifyGlyphCell({
    glyph: getRoomFloorGlyph(),
    runtimeChar: '.',
    runtimeTileIndex: resolveOverrideTileIndexForRuntime(tileset, tilesetBackgroundTileId),
  });
}

/** Under what the hero stands on in first person. */
export function resolveFloorBehaviorUnderFpsPlayerTileBillboard(
  map: MapState,
  key: TileKey,
  shownBehavior: GlyphCellClassification,
): GlyphCellClassification {
  return shouldUseRaisedSpecialTileBillboardInTiles(shownBehavior)
    ? resolveRaisedSpecialTileFloorBehavior(map)
    : resolveFpsFloorUnderlayBehaviorFromCache(map.memory.lastKnownTerrain.get(key));
}

/** The doorway's tile in each layout; 3.6 is the layout of every other tileset. */
const DOORWAY_TILES = new Map([
  ['slashem', 1187],
  ['3.4.3', 1187],
  ['5.0', 1284],
]);
const DOORWAY_TILE_36 = 862;

/** Open doors are drawn over the floor of a doorway. */
export function resolveTransparentOpenDoorwayFloorBehavior(
  tileset: MapState['tileset'],
): GlyphCellClassification {
  return classifyGlyphCell({
    glyph: getRoomFloorGlyph(),
    runtimeChar: '.',
    runtimeTileIndex: DOORWAY_TILES.get(tileset?.layoutVersion ?? 'unknown') ?? DOORWAY_TILE_36,
  });
}
