import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { GLYPH_FLAG_BITS } from '../../glyphs/terminal-colors';
import type { BillboardLook, BillboardStance } from './billboard-look';
import { isBoulderGlyphByCatalog } from './boulder-glyphs';
import {
  isFlatOrRaisedFeature,
  isLootLikeBehavior,
  shouldUseRaisedSpecialTileBillboardInTiles,
} from './cell-behavior';
import { type CellScene, shouldShowEntityBillboard } from './cell-scene';
import { resolveLetterLook } from './character-look';
import type { DisplayModes } from './display-modes';
import { classifyTerrainSnapshot } from './floor-behavior';

/** The sprites of a cell. */
export interface CellSprites {
  /** A monster, an item or a raised feature. */
  standing: BillboardLook | null;
  /** The feature on which that stands in turn, or what lies under the hero. */
  beneath: BillboardLook | null;
}

/** Added to the drawing order of all sprites, so that the lower of two on a cell comes first. */
const ORDER_OFFSETS = { onFeature: 0.1, shownUnderPlayer: -0.05, underPlayer: -0.25 };
/** Whatever stands at the hero's own feet must not block his view. */
const FIRST_PERSON_SIZES = { item: 0.5, other: 0.75, underfoot: 0.35 };

/** `ground` is what the cell's own block or floor is drawn as. */
export function describeSprites(scene: CellScene, ground: GlyphCellClassification): CellSprites {
  if (!shouldShowEntityBillboard(scene)) {
    return { standing: null, beneath: describeFeatureUnderPlayer(scene, ground) };
  }
  const { map, own, tile, playerTileBillboard } = scene;
  const entity = playerTileBillboard ?? own;
  const feature = findFeatureUnderEntity(scene, entity);
  const standing: BillboardLook = {
    ...describeLook(scene, entity, scene.isKnownPlayerTile && entity === own),
    size: resolveSize(map.modes, entity, scene.isFpsPlayerTile),
    stance: resolveStance(map.modes),
    isWall: (playerTileBillboard ?? ground).isWall,
    showPetHeart: map.terminalOptions.hilitePet && isPet(entity, tile.glyphFlags),
    isFaint: scene.isKnownPlayerTile && entity.effective.kind === 'detect',
    renderOrderOffset: feature ? ORDER_OFFSETS.onFeature : 0,
  };
  const beneath = feature ? describeLook(scene, feature) : describeFeatureUnderPlayer(scene, ground);
  return { standing, beneath };
}

function findFeatureUnderEntity(
  { key, map: { modes, memory } }: CellScene,
  entity: GlyphCellClassification,
): GlyphCellClassification | null {
  const terrain = memory.lastKnownTerrain.get(key);
  if (!modes.isTiles || !terrain) return null;
  const feature = classifyTerrainSnapshot(terrain);
  const { glyph, tileIndex } = feature.effective;
  const isEntityItself = glyph === entity.effective.glyph && tileIndex === entity.effective.tileIndex;
  return !isEntityItself && shouldUseRaisedSpecialTileBillboardInTiles(feature) ? feature : null;
}

/** Seen from above, the hero doesn't hide an item or a feature that the ground itself doesn't show. */
function describeFeatureUnderPlayer(scene: CellScene, ground: GlyphCellClassification): BillboardLook | null {
  const { modes, memory } = scene.map;
  if (!modes.isTiles || !scene.isKnownPlayerTile || scene.isFpsPlayerTile) return null;
  const showsItems = modes.showsItemsUnderPlayer;
  const item = showsItems ? memory.findThingUnderfoot(scene.key) : null;
  const terrain = memory.lastKnownTerrain.get(scene.key);
  const isShown = showsItems ? isFlatOrRaisedFeature : shouldUseRaisedSpecialTileBillboardInTiles;
  const feature = [item, terrain]
    .map((snapshot) => snapshot && classifyTerrainSnapshot(snapshot))
    .find((behavior) => behavior && isShown(behavior) && behavior.effective.glyph !== ground.effective.glyph);
  if (!feature) return null;
  const renderOrderOffset = showsItems ? ORDER_OFFSETS.shownUnderPlayer : ORDER_OFFSETS.underPlayer;
  return { ...describeLook(scene, feature), renderOrderOffset };
}

/** As of a feature beneath something else. */
function describeLook(
  { map, isFpsPlayerTile }: CellScene,
  behavior: GlyphCellClassification,
  isPlayer = false,
): BillboardLook {
  const { glyphChar, textColor } = resolveLetterLook(map, behavior, isPlayer);
  return {
    glyphChar,
    textColor,
    tileIndex: behavior.effective.tileIndex,
    sourceGlyph: behavior.effective.glyph,
    materialKind: behavior.materialKind,
    showPetHeart: false,
    isFaint: false,
    isWall: false,
    size: resolveSize(map.modes, behavior, isFpsPlayerTile),
    stance: resolveStance(map.modes, true),
    renderOrderOffset: 0,
  };
}

/** In first person things are seen from near by, and a scroll isn't as big as a troll. */
function resolveSize(
  { isFirstPerson }: DisplayModes,
  entity: GlyphCellClassification,
  isUnderfoot: boolean,
): number {
  if (!isFirstPerson || isBoulderGlyphByCatalog(entity.effective.glyph)) return 1;
  if (isLootLikeBehavior(entity)) return FIRST_PERSON_SIZES.item;
  return isUnderfoot ? FIRST_PERSON_SIZES.underfoot : FIRST_PERSON_SIZES.other;
}

function resolveStance(
  { isFirstPerson, hasStandingSprites }: DisplayModes,
  isBeneath = false,
): BillboardStance {
  if (isFirstPerson) return hasStandingSprites ? 'upright' : 'facing';
  return isBeneath && !hasStandingSprites ? 'flat' : 'facing';
}

export function isPet(
  { effective }: GlyphCellClassification,
  glyphFlags: number | null | undefined,
): boolean {
  if (effective.kind === 'pet' || effective.kind === 'ridden') return true;
  return ((glyphFlags ?? 0) & GLYPH_FLAG_BITS.pet) !== 0;
}
