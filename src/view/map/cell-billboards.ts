/*
 * Keeps up to two sprites per cell in step with its scene: what stands there under the cell's own
 * key, and the feature beneath it under a second key. Each call of `updateCellBillboards` either
 * ensures or removes both, so a sprite that no longer applies doesn't linger. The feature is
 * sought beneath a shown entity first, and beneath the hero only if that finds none. Both searches
 * classify remembered terrain anew, and the second may also use a cached item.
 */
import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import type { WorldView } from '../world-view';
import type { BillboardLook } from './billboard-look';
import {
  isFlatOrRaisedFeature,
  isLootLikeBehavior,
  shouldUseRaisedSpecialTileBillboardInTiles,
} from './cell-behavior';
import { resolveLetterLook } from './character-look';
import type { CellScene, DrawnCell } from './drawn-cell';
import { classifyTerrainSnapshot } from './floor-behavior';
import type { TerrainMemory } from './terrain-memory';
import { getPlayerUnderlayBillboardKey } from './tile-key';

// The sprites of a cell: what stands on it, and the raised feature that this in turn stands upon.

type BillboardParts = Pick<WorldView, 'core' | 'terrainMemory' | 'entityBillboards' | 'terminalDisplay'>;

/** Added to the drawing order of all sprites, so that the lower of two on a cell comes first. */
const ORDER_OFFSETS = { onFeature: 0.1, shownUnderPlayer: -0.05, underPlayer: -0.25 };

/**
 * On the hero's cell in first person, `hasStandingContent` has no say: without a
 * `playerTileBillboard` there is no sprite.
 */
export function shouldShowEntityBillboard(scene: CellScene): boolean {
  return scene.isFpsPlayerTile ? scene.playerTileBillboard !== null : scene.hasStandingContent;
}

export function updateCellBillboards(view: BillboardParts, scene: CellScene, drawn: DrawnCell): void {
  const { entityBillboards } = view;
  const { key, tile } = scene;
  const isEntityShown = shouldShowEntityBillboard(scene);
  const entity = scene.playerTileBillboard ?? scene.own;
  // Null for a hidden entity, so that the underlay below falls back to what lies under the hero.
  const featureUnderEntity = isEntityShown ? findFeatureUnderEntity(view.terrainMemory, scene, entity) : null;
  if (isEntityShown) {
    // The spread comes first, as the fields after it replace the defaults of `describeLook`. An
    // entity on a feature gets 0.1 while the feature keeps 0, and so is drawn after it.
    const look: BillboardLook = {
      ...describeLook(view, entity, scene.isKnownPlayerTile && entity === scene.own),
      entityType: isLootLikeBehavior(entity) ? 'loot' : 'monster',
      isWall: (scene.playerTileBillboard ?? drawn.behavior).isWall,
      showPetHeart: entityBillboards.shouldShowPetHighlightHeart(entity, tile.glyphFlags),
      renderOrderOffset: featureUnderEntity ? ORDER_OFFSETS.onFeature : 0,
    };
    entityBillboards.ensureMonsterBillboard(key, tile.x, tile.y, look);
  } else {
    entityBillboards.removeMonsterBillboard(key);
  }
  const underlay = featureUnderEntity
    ? describeLook(view, featureUnderEntity)
    : describeFeatureUnderPlayer(view, scene, drawn.behavior);
  // A key of its own lets the underlay exist beside the entity's sprite on the same cell.
  const underlayKey = getPlayerUnderlayBillboardKey(key);
  if (underlay) entityBillboards.ensureMonsterBillboard(underlayKey, tile.x, tile.y, underlay);
  else entityBillboards.removeMonsterBillboard(underlayKey);
}

function findFeatureUnderEntity(
  { lastKnownTerrain }: TerrainMemory,
  { key, isTilesMode }: CellScene,
  entity: GlyphCellClassification,
): GlyphCellClassification | null {
  const terrain = lastKnownTerrain.get(key);
  if (!isTilesMode || !terrain) return null;
  const feature = classifyTerrainSnapshot(terrain);
  const { glyph, tileIndex } = feature.effective;
  // Remembered terrain can be the very thing that is shown. Without this check it would get two
  // sprites, one upon the other.
  const isEntityItself = glyph === entity.effective.glyph && tileIndex === entity.effective.tileIndex;
  return !isEntityItself && shouldUseRaisedSpecialTileBillboardInTiles(feature) ? feature : null;
}

/** Overhead, the item or feature that the hero stands on is drawn as well, unless the ground shows it. */
function describeFeatureUnderPlayer(
  view: BillboardParts,
  scene: CellScene,
  ground: GlyphCellClassification,
): BillboardLook | null {
  if (!scene.isTilesMode || !scene.isKnownPlayerTile || scene.isFpsPlayerTile) return null;
  const { terrainMemory } = view;
  const showsItems = terrainMemory.shouldShowUnderPlayerFeaturesInOverheadTilesMode();
  const item = showsItems && terrainMemory.flatFeatureUnderPlayerCache.get(scene.key);
  const terrain = terrainMemory.lastKnownTerrain.get(scene.key);
  const isShown = showsItems ? isFlatOrRaisedFeature : shouldUseRaisedSpecialTileBillboardInTiles;
  // The item goes before the terrain, but one that fails the test gives way to it. A glyph that
  // the ground already shows is passed over, and missing snapshots stay falsy through the map.
  const feature = [item, terrain]
    .map((snapshot) => snapshot && classifyTerrainSnapshot(snapshot))
    .find((behavior) => behavior && isShown(behavior) && behavior.effective.glyph !== ground.effective.glyph);
  if (!feature) return null;
  // Both are below the 0 of a hero's sprite without a feature under it, so the underlay comes
  // first.
  const renderOrderOffset = showsItems ? ORDER_OFFSETS.shownUnderPlayer : ORDER_OFFSETS.underPlayer;
  return { ...describeLook(view, feature), renderOrderOffset };
}

function describeLook(
  view: BillboardParts,
  behavior: GlyphCellClassification,
  isPlayer = false,
): BillboardLook {
  const { glyphChar, textColor } = resolveLetterLook(view, behavior, isPlayer);
  return {
    glyphChar,
    textColor,
    tileIndex: behavior.effective.tileIndex,
    entityType: 'monster',
    isWall: false,
    sourceGlyph: behavior.effective.glyph,
    materialKind: behavior.materialKind,
    showPetHeart: false,
    renderOrderOffset: 0,
  };
}
