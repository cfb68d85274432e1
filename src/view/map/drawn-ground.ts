/*
 * Finds the ground that a cell's block or floor is drawn as, and the second floor to paint beneath
 * tiles that let one see through. resolveDrawnGround goes by the kind of ground that the scene
 * names, and takes it from the cell itself, from what the game tells of its floor, or from the
 * terrain last seen there. resolveFloorUnderlay then takes the ground that was drawn and gives the
 * floor below it, or null where none is needed. Nothing here changes the memory it reads.
 */
import { classifyGlyphCell, type GlyphCellClassification } from '../../glyphs/cell-classifier';
import { getOpenDoorGlyph, type TerrainSnapshot } from '../../glyphs/glyph-registry';
import {
  isDisallowedSpecialDotFloorBehavior,
  isIronBarsLikeBehavior,
  isMonsterLikeBehavior,
  isOpenDoorFloorBehavior,
  isPassingEffect,
  shouldRenderFlatFeatureUnderPlayer,
  shouldUseRaisedSpecialTileBillboardInTiles,
} from './cell-behavior';
import type { CellScene } from './cell-scene';
import {
  classifyTerrainSnapshot,
  findDarkRoomFloorAround,
  resolveCorridorFloorBehavior,
  resolveFloorBehaviorUnderFpsPlayerTileBillboard,
  resolveFpsFloorUnderlayBehaviorFromCache,
  resolveNormalRoomFloorBehavior,
  resolveRaisedSpecialTileFloorBehavior,
  resolveTransparentOpenDoorwayFloorBehavior,
  resolveUnknownGround,
} from './floor-behavior';
import { getToldFloor } from './terrain-memory';
import type { FloorUnderlay } from './tile-mesh-record';

// What a cell's block or floor is drawn as.

export function resolveDrawnGround(scene: CellScene): GlyphCellClassification {
  const { own, key, map } = scene;
  switch (scene.ground) {
    case 'shown': {
      // From inside, a monster is all about the hero.
      if (own.effectKind === 'swallow' && map.modes.isFirstPerson)
        return { ...own, geometryKind: 'wall', isWall: true };
      // It is enough that one of the two is unknown. Only the material turns dark; the shape of
      // the cell stays as it was classified.
      const isUnknown = own.resolved.kind === 'unknown' || own.effective.kind === 'unknown';
      return isUnknown ? { ...own, materialKind: 'dark' } : own;
    }
    case 'under-eye':
      return resolveFloorUnderFpsPlayer(scene);
    case 'last-seen':
      // The told rock has to come first: the lookup in the memory turns every wall into corridor
      // floor, which would leave a gap in the wall around a ghost.
      return (
        findToldRock(scene) ?? resolveFpsFloorUnderlayBehaviorFromCache(map.memory.lastKnownTerrain.get(key))
      );
    case 'under-feature':
      return fitFloorToSurroundings(scene, resolveRaisedSpecialTileFloorBehavior(map));
    case 'under-entity':
      return resolveFloorUnderEntity(scene);
    case 'inferred-rock':
      return scene.own;
  }
}

/**
 * The floor of a feature is only a guess, as the game tells the feature itself: in a dark room, each fountain would stand
 * in a spot of light.
 */
function fitFloorToSurroundings(
  { map: { modes, memory }, tile }: CellScene,
  floor: GlyphCellClassification,
): GlyphCellClassification {
  if (modes.isFirstPerson) return floor;
  // More than half of the plain floors around must be dark. With 5 dark ones of 8, 10 > 8 holds
  // and the dark floor is taken; with 4 of 8, or with no floors at all, the given floor stays.
  return findDarkRoomFloorAround(memory.lastKnownTerrain, tile.x, tile.y) ?? floor;
}

/** Ghosts float through walls, and gold lies in the rock. */
function findToldRock({ tile }: CellScene): GlyphCellClassification | null {
  const told = getToldFloor(tile);
  const ground = told && classifyTerrainSnapshot(told);
  // A closed door counts as a wall too, but is no rock: it gives null, and the caller goes on to
  // the memory.
  return ground?.isWall && ground.materialKind !== 'door' ? ground : null;
}

function resolveFloorUnderFpsPlayer({ key, playerTileBillboard, map }: CellScene): GlyphCellClassification {
  const snapshot = map.memory.findFootingUnderEye(key);
  // This comes before the billboard, so a cell without known footing gets the dark patch even if
  // the hero stands on a feature.
  if (!snapshot) return resolveUnknownGround();
  if (playerTileBillboard)
    return resolveFloorBehaviorUnderFpsPlayerTileBillboard(map, key, playerTileBillboard);
  const floor = classifyTerrainSnapshot(snapshot);
  // The eye can't be inside a block, so a wall underfoot becomes corridor floor.
  return floor.isWall ? resolveCorridorFloorBehavior() : floor;
}

function resolveFloorUnderEntity(scene: CellScene): GlyphCellClassification {
  const { map, key, own } = scene;
  const { isTiles } = map.modes;
  const isStatue = own.effective.kind === 'statue';
  const terrain = map.memory.lastKnownTerrain.get(key);
  if (!terrain) return resolveUnknownGround();
  const ground = classifyTerrainSnapshot(terrain);
  if (isTiles && !isStatue && isDisallowedSpecialDotFloorBehavior(ground)) {
    return fitFloorToSurroundings(scene, resolveNormalRoomFloorBehavior());
  }
  const isRaised = isTiles && shouldUseRaisedSpecialTileBillboardInTiles(ground);
  // A statue leaves the feature itself as the ground, unless the cell is known to be the player's.
  if (isRaised && (!isStatue || scene.isKnownPlayerTile)) {
    return fitFloorToSurroundings(scene, resolveRaisedSpecialTileFloorBehavior(map));
  }
  const isClosedDoor = ground.materialKind === 'door' && ground.isWall;
  // A closed door is a block that would hide a monster in it, so the door is drawn open. For
  // anything else on the cell it stays closed.
  return isClosedDoor && isMonsterLikeBehavior(own) ? openDoor(ground, terrain) : ground;
}

function openDoor(door: GlyphCellClassification, { color }: TerrainSnapshot): GlyphCellClassification {
  const openDoorGlyph = getOpenDoorGlyph(door.effective.glyph);
  // Without an open counterpart the door stays as it is. The colour last seen is passed on, so
  // that the opened door keeps it.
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
      isOnFloor: shouldUseRaisedSpecialTileBillboardInTiles(floor),
    }
  );
}

function resolveFloorBeneathFeature(
  { map, key, tile, hasStandingContent, isFpsPlayerTile }: CellScene,
  drawn: GlyphCellClassification,
): GlyphCellClassification | null {
  // A trap on ice shows the ice, and a ray over water the water.
  if (drawn.materialKind === 'trap' || isPassingEffect(drawn)) {
    const told = getToldFloor(tile);
    return told ? classifyTerrainSnapshot(told) : resolveUnknownGround();
  }
  if (isOpenDoorFloorBehavior(drawn)) return resolveTransparentOpenDoorwayFloorBehavior(map.tileset);
  // It is seen between the bars.
  if (isIronBarsLikeBehavior(drawn)) return resolveRaisedSpecialTileFloorBehavior(map);
  const isFeatureUnderPlayer = isFpsPlayerTile && shouldRenderFlatFeatureUnderPlayer(drawn);
  // With nothing standing on the cell and no flat feature under the hero, the tile covers its cell
  // and needs no floor below. After this, a raised feature gets the floor it was drawn upon, and a
  // flat one gets the remembered ground only under the hero in first person.
  if (!hasStandingContent && !isFeatureUnderPlayer) return null;
  if (shouldUseRaisedSpecialTileBillboardInTiles(drawn)) return resolveRaisedSpecialTileFloorBehavior(map);
  if (!isFeatureUnderPlayer) return null;
  return resolveFpsFloorUnderlayBehaviorFromCache(map.memory.lastKnownTerrain.get(key));
}
