import { classifyGlyphCell, type GlyphCellClassification } from '../../glyphs/cell-classifier';
import {
  getCorridorGlyph,
  getOpenDoorGlyph,
  getRoomFloorGlyph,
  getStoneGlyph,
  type TerrainSnapshot,
} from '../../glyphs/glyph-registry';
import type { WorldView } from '../world-view';
import {
  hasExplicitPlayerVisual,
  isAltarOrTombstoneLikeBehavior,
  isDisallowedSpecialDotFloorBehavior,
  isEmptyAdjacentFloorFallbackBehavior,
  isIronBarsLikeBehavior,
  isLootLikeBehavior,
  isMonsterLikeBehavior,
  isOpenDoorFloorBehavior,
  shouldRenderFlatFeatureUnderPlayer,
  shouldUseRaisedSpecialTileBillboardInTiles,
} from './cell-behavior';
import { resolveCharacterLook } from './character-look';
import {
  classifyTerrainSnapshot,
  resolveCorridorFloorBehavior,
  resolveFloorBehaviorFromNeighborTiles,
  resolveFloorBehaviorUnderFpsPlayerTileBillboard,
  resolveFpsFloorUnderlayBehaviorFromCache,
  resolveNormalRoomFloorBehavior,
  resolveRaisedSpecialTileFloorBehavior,
  resolveTransparentOpenDoorwayFloorBehavior,
} from './floor-behavior';
import { isFpsPlayerTile, isKnownPlayerTile } from './player-tile';
import type { TileUpdate } from './terrain-memory';
import { getTileKey, type TileKey } from './tile-key';
import type { FloorUnderlay } from './tile-mesh-record';

// What a cell's mesh is drawn as: what the game shows there, or the floor beneath what stands on it.

type CellParts = Pick<
  WorldView,
  'core' | 'terrainMemory' | 'tilesetLoader' | 'tileTextures' | 'terminalDisplay'
>;

/** A cell that is being drawn, with what its drawing depends on. */
export interface CellScene {
  key: TileKey;
  tile: TileUpdate;
  /** What the game shows there. */
  own: GlyphCellClassification;
  isFps: boolean;
  isTilesMode: boolean;
  isKnownPlayerTile: boolean;
  /** The first-person camera stands on the cell. */
  isFpsPlayerTile: boolean;
  /** In first person: the item or feature that stands up on the hero's own cell. */
  playerTileBillboard: GlyphCellClassification | null;
  /** What the game shows stands on the cell as a sprite. */
  hasStandingContent: boolean;
}

export interface DrawnCell {
  behavior: GlyphCellClassification;
  /** Drawn only without a tileset, like the colours below. */
  glyphChar: string;
  /** "#rrggbb". */
  textColor: string;
  /** "#rrggbb"; null for the colour of the material. */
  backgroundColor: string | null;
}

export function describeCellScene(
  { core, terrainMemory }: CellParts,
  tile: TileUpdate,
  own: GlyphCellClassification,
): CellScene {
  const key = getTileKey(tile.x, tile.y);
  const isFps = core.isFpsMode();
  const isTilesMode = core.clientOptions.tilesetMode === 'tiles';
  const isPlayerTile = isKnownPlayerTile(core, tile);
  return {
    key,
    tile,
    own,
    isFps,
    isTilesMode,
    isKnownPlayerTile: isPlayerTile,
    isFpsPlayerTile: isFpsPlayerTile(core, tile, own),
    playerTileBillboard:
      isFps && isPlayerTile ? terrainMemory.getFpsPlayerTileBillboardBehaviorFromCache(key) : null,
    hasStandingContent:
      isMonsterLikeBehavior(own) ||
      isLootLikeBehavior(own) ||
      (isFps && isAltarOrTombstoneLikeBehavior(own)) ||
      (isTilesMode && shouldUseRaisedSpecialTileBillboardInTiles(own)),
  };
}

export function resolveDrawnCell(view: CellParts, scene: CellScene): DrawnCell {
  const { own, tile, isFps, isTilesMode } = scene;
  const ground = resolveDrawnGround(view, scene);
  const isOwn = ground.effective.glyph === own.effective.glyph;
  const look = resolveCharacterLook(view, ground, isOwn ? tile.glyphFlags : null);
  const isShownPlayer = scene.isKnownPlayerTile && hasExplicitPlayerVisual(own, tile.char);
  return {
    // In the character modes the hero's cell stands out.
    behavior:
      isShownPlayer && !isFps && !isTilesMode ? { ...ground, materialKind: 'monster_friendly' } : ground,
    glyphChar: showsCharacter(scene, ground) ? look.glyphChar : ' ',
    textColor: look.textColor,
    backgroundColor: look.backgroundColorHex,
  };
}

/** A letter stands alone: a dot at its feet would look like a part of it. */
function showsCharacter(scene: CellScene, ground: GlyphCellClassification): boolean {
  if (!scene.isFpsPlayerTile) return !scene.hasStandingContent;
  return shouldRenderFlatFeatureUnderPlayer(ground) || isEmptyAdjacentFloorFallbackBehavior(ground);
}

function resolveDrawnGround(view: CellParts, scene: CellScene): GlyphCellClassification {
  const { own, key, isFps, isTilesMode } = scene;
  if (scene.isFpsPlayerTile) return resolveFloorUnderFpsPlayer(view, scene);
  if (!scene.hasStandingContent) {
    const isVoid = shouldFlattenVoidOrUnknownTileFor367(own, view.core.resolveRuntimeVersion());
    return isVoid ? { ...own, materialKind: 'dark', geometryKind: 'floor', isWall: false } : own;
  }
  if (isFps && !isTilesMode) {
    return resolveFpsFloorUnderlayBehaviorFromCache(view.terrainMemory.lastKnownTerrain.get(key));
  }
  const floor = resolveFloorUnderStandingContent(view, scene);
  // A creature or item can't stand in a wall, so what is remembered there must be wrong.
  if (floor.isWall) return resolveDefaultFloor(isFps);
  return isFps ? floor : dimFloorOutOfSight(view, scene, floor);
}

/**
 * The game darkens the floor of a room that the hero has left, but not beneath what is remembered there: each item
 * would lie in a spot of light.
 */
function dimFloorOutOfSight(
  { terrainMemory }: CellParts,
  { tile }: CellScene,
  floor: GlyphCellClassification,
): GlyphCellClassification {
  if (floor.effective.glyph !== getRoomFloorGlyph()) return floor;
  const beside = resolveFloorBehaviorFromNeighborTiles(terrainMemory.lastKnownTerrain, tile.x, tile.y);
  const isDarkRoom = beside?.materialKind === 'dark' && beside.effective.glyph !== getCorridorGlyph();
  return isDarkRoom ? beside : floor;
}

function resolveDefaultFloor(isFps: boolean): GlyphCellClassification {
  return isFps ? resolveCorridorFloorBehavior() : resolveNormalRoomFloorBehavior();
}

function resolveFloorUnderFpsPlayer(view: CellParts, scene: CellScene): GlyphCellClassification {
  const { key, tile, playerTileBillboard } = scene;
  const { terrainMemory } = view;
  const snapshot = terrainMemory.getPlayerTileUnderlaySnapshotFromCache(key, getRuntimeFloor(tile));
  if (!snapshot) return resolveCorridorFloorBehavior();
  if (playerTileBillboard) {
    const remembered = terrainMemory.lastKnownTerrain.get(key);
    return resolveFloorBehaviorUnderFpsPlayerTileBillboard(view, remembered, playerTileBillboard);
  }
  const floor = classifyTerrainSnapshot(snapshot);
  return floor.isWall ? resolveCorridorFloorBehavior() : floor;
}

function resolveFloorUnderStandingContent(view: CellParts, scene: CellScene): GlyphCellClassification {
  const { key, tile, own, isFps, isTilesMode } = scene;
  const { lastKnownTerrain } = view.terrainMemory;
  const isEntity = isMonsterLikeBehavior(own) || isLootLikeBehavior(own);
  if (!isEntity && own.effective.kind !== 'statue') return resolveRaisedSpecialTileFloorBehavior(view);

  const terrain = view.terrainMemory.getTerrainUnderEntity(key, getRuntimeFloor(tile));
  if (!terrain) {
    const neighborFloor = isEntity && resolveFloorBehaviorFromNeighborTiles(lastKnownTerrain, tile.x, tile.y);
    return neighborFloor || resolveDefaultFloor(isFps);
  }
  const ground = classifyTerrainSnapshot(terrain);
  if (isTilesMode && isEntity && isDisallowedSpecialDotFloorBehavior(ground)) {
    return resolveNormalRoomFloorBehavior();
  }
  const isRaised = isTilesMode && shouldUseRaisedSpecialTileBillboardInTiles(ground);
  if (isRaised && (isEntity || scene.isKnownPlayerTile)) return resolveRaisedSpecialTileFloorBehavior(view);
  const isClosedDoor = ground.materialKind === 'door' && ground.isWall;
  return isClosedDoor && isMonsterLikeBehavior(own) ? openDoor(ground, terrain) : ground;
}

function openDoor(door: GlyphCellClassification, { color }: TerrainSnapshot): GlyphCellClassification {
  const openDoorGlyph = getOpenDoorGlyph(door.effective.glyph);
  return openDoorGlyph === null ? door : classifyGlyphCell({ glyph: openDoorGlyph, runtimeColor: color });
}

/** The floor that the game itself tells to lie beneath what it shows. */
function getRuntimeFloor(tile: TileUpdate): TerrainSnapshot | null {
  const glyph = tile.floorUnderlayGlyph ?? null;
  if (glyph === null) return null;
  return {
    glyph,
    char: tile.floorUnderlayChar ?? null,
    color: tile.floorUnderlayColor ?? null,
    tileIndex: tile.floorUnderlayTileIndex ?? null,
    symidx: tile.floorUnderlaySymidx ?? null,
  };
}

/** Two of the builds send solid rock for empty or unknown cells, which must not be drawn as dark blocks. */
export function shouldFlattenVoidOrUnknownTileFor367(
  { resolved, effective, glyphChar }: GlyphCellClassification,
  runtimeVersion: string,
): boolean {
  if (runtimeVersion === '5.0') return false;
  if (resolved.kind === 'unknown' || effective.kind === 'unknown') return true;
  const isStone = resolved.kind === 'cmap' && resolved.glyph === getStoneGlyph();
  return isStone && (!resolved.char?.trim() || !glyphChar.trim());
}

/** The floor to paint beneath a tile that was drawn to be cut out, or that has see-through parts. */
export function resolveFloorUnderlay(
  view: CellParts,
  scene: CellScene,
  drawn: GlyphCellClassification,
): FloorUnderlay | null {
  if (!scene.isTilesMode) return null;
  const floor = resolveFloorBeneathFeature(view, scene, drawn);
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
  view: CellParts,
  { key, hasStandingContent, isFpsPlayerTile: isPlayerTile }: CellScene,
  drawn: GlyphCellClassification,
): GlyphCellClassification | null {
  if (isOpenDoorFloorBehavior(drawn)) return resolveTransparentOpenDoorwayFloorBehavior(view);
  // Between the bars one would look into an empty block.
  if (isIronBarsLikeBehavior(drawn)) return resolveRaisedSpecialTileFloorBehavior(view);
  const isFeatureUnderPlayer = isPlayerTile && shouldRenderFlatFeatureUnderPlayer(drawn);
  if (!hasStandingContent && !isFeatureUnderPlayer) return null;
  if (shouldUseRaisedSpecialTileBillboardInTiles(drawn)) return resolveRaisedSpecialTileFloorBehavior(view);
  if (!isFeatureUnderPlayer) return null;
  return resolveFpsFloorUnderlayBehaviorFromCache(view.terrainMemory.lastKnownTerrain.get(key));
}
