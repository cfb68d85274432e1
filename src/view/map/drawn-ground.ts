import { classifyGlyphCell, type GlyphCellClassification } from '../../glyphs/cell-classifier';
import { getOpenDoorGlyph, getRoomFloorGlyph, type TerrainSnapshot } from '../../glyphs/glyph-registry';
import {
  isDisallowedSpecialDotFloorBehavior,
  isIronBarsLikeBehavior,
  isLootLikeBehavior,
  isMonsterLikeBehavior,
  isOpenDoorFloorBehavior,
  shouldRenderFlatFeatureUnderPlayer,
  shouldUseRaisedSpecialTileBillboardInTiles,
} from './cell-behavior';
import type { CellScene } from './cell-scene';
import {
  classifyTerrainSnapshot,
  findDarkRoomFloorAround,
  resolveCorridorFloorBehavior,
  resolveFloorBehaviorFromNeighborTiles,
  resolveFloorBehaviorUnderFpsPlayerTileBillboard,
  resolveFpsFloorUnderlayBehaviorFromCache,
  resolveNormalRoomFloorBehavior,
  resolveRaisedSpecialTileFloorBehavior,
  resolveTransparentOpenDoorwayFloorBehavior,
} from './floor-behavior';
import { getToldFloor } from './terrain-memory';
import type { FloorUnderlay } from './tile-mesh-record';

// What a cell's block or floor is drawn as.

export function resolveDrawnGround(scene: CellScene): GlyphCellClassification {
  const { own, key, map } = scene;
  switch (scene.ground) {
    case 'shown': {
      const isUnknown = own.resolved.kind === 'unknown' || own.effective.kind === 'unknown';
      return isUnknown ? { ...own, materialKind: 'dark' } : own;
    }
    case 'under-eye':
      return resolveFloorUnderFpsPlayer(scene);
    case 'last-seen':
      return resolveFpsFloorUnderlayBehaviorFromCache(map.memory.lastKnownTerrain.get(key));
    case 'under-feature':
      return fitFloorToSurroundings(scene, resolveRaisedSpecialTileFloorBehavior(map));
    case 'under-entity':
      return fitFloorToSurroundings(scene, resolveFloorUnderEntity(scene));
    case 'inferred-rock':
      return scene.own;
  }
}

/**
 * The game darkens the floor of a room that the hero has left, but not beneath what is remembered there: each item
 * would lie in a spot of light.
 */
function fitFloorToSurroundings(
  { map: { modes, memory }, tile }: CellScene,
  floor: GlyphCellClassification,
): GlyphCellClassification {
  // Nothing stands inside a wall.
  if (floor.isWall) return resolveDefaultFloor(modes.isFirstPerson);
  if (modes.isFirstPerson || floor.effective.glyph !== getRoomFloorGlyph()) return floor;
  return findDarkRoomFloorAround(memory.lastKnownTerrain, tile.x, tile.y) ?? floor;
}

function resolveDefaultFloor(isFirstPerson: boolean): GlyphCellClassification {
  return isFirstPerson ? resolveCorridorFloorBehavior() : resolveNormalRoomFloorBehavior();
}

function resolveFloorUnderFpsPlayer({
  key,
  tile,
  playerTileBillboard,
  map,
}: CellScene): GlyphCellClassification {
  const snapshot = map.memory.getPlayerTileUnderlaySnapshotFromCache(key, getToldFloor(tile));
  if (!snapshot) {
    const beside = resolveFloorBehaviorFromNeighborTiles(map.memory.lastKnownTerrain, tile.x, tile.y);
    return beside ?? resolveCorridorFloorBehavior();
  }
  if (playerTileBillboard)
    return resolveFloorBehaviorUnderFpsPlayerTileBillboard(map, key, playerTileBillboard);
  const floor = classifyTerrainSnapshot(snapshot);
  return floor.isWall ? resolveCorridorFloorBehavior() : floor;
}

function resolveFloorUnderEntity(scene: CellScene): GlyphCellClassification {
  const { map, key, tile, own } = scene;
  const { isFirstPerson, isTiles } = map.modes;
  const { lastKnownTerrain } = map.memory;
  const isStatue = !isMonsterLikeBehavior(own) && !isLootLikeBehavior(own);
  const terrain = lastKnownTerrain.get(key);
  if (!terrain) {
    const neighborFloor = isStatue
      ? null
      : resolveFloorBehaviorFromNeighborTiles(lastKnownTerrain, tile.x, tile.y);
    return neighborFloor ?? resolveDefaultFloor(isFirstPerson);
  }
  const ground = classifyTerrainSnapshot(terrain);
  if (isTiles && !isStatue && isDisallowedSpecialDotFloorBehavior(ground)) {
    return resolveNormalRoomFloorBehavior();
  }
  const isRaised = isTiles && shouldUseRaisedSpecialTileBillboardInTiles(ground);
  if (isRaised && (!isStatue || scene.isKnownPlayerTile)) return resolveRaisedSpecialTileFloorBehavior(map);
  const isClosedDoor = ground.materialKind === 'door' && ground.isWall;
  return isClosedDoor && isMonsterLikeBehavior(own) ? openDoor(ground, terrain) : ground;
}

function openDoor(door: GlyphCellClassification, { color }: TerrainSnapshot): GlyphCellClassification {
  const openDoorGlyph = getOpenDoorGlyph(door.effective.glyph);
  return openDoorGlyph === null ? door : classifyGlyphCell({ glyph: openDoorGlyph, runtimeColor: color });
}

/** The floor to paint beneath a tile that was drawn to be cut out, or that has see-through parts. */
export function resolveFloorUnderlay(scene: CellScene, drawn: GlyphCellClassification): FloorUnderlay | null {
  const floor = scene.map.modes.isTiles ? resolveFloorBeneathFeature(scene, drawn) : null;
  return (
    floor && {
      sourceGlyph: floor.effective.glyph,
      tileIndex: floor.effective.tileIndex,
      useBackgroundReferenceTile: floor.useBackgroundReferenceTile ?? false,
      materialKind: floor.materialKind,
    }
  );
}

function resolveFloorBeneathFeature(
  { map, key, hasStandingContent, isFpsPlayerTile }: CellScene,
  drawn: GlyphCellClassification,
): GlyphCellClassification | null {
  if (isOpenDoorFloorBehavior(drawn)) return resolveTransparentOpenDoorwayFloorBehavior(map.tileset);
  // It is seen between the bars.
  if (isIronBarsLikeBehavior(drawn)) return resolveRaisedSpecialTileFloorBehavior(map);
  const isFeatureUnderPlayer = isFpsPlayerTile && shouldRenderFlatFeatureUnderPlayer(drawn);
  if (!hasStandingContent && !isFeatureUnderPlayer) return null;
  if (shouldUseRaisedSpecialTileBillboardInTiles(drawn)) return resolveRaisedSpecialTileFloorBehavior(map);
  if (!isFeatureUnderPlayer) return null;
  return resolveFpsFloorUnderlayBehaviorFromCache(map.memory.lastKnownTerrain.get(key));
}
