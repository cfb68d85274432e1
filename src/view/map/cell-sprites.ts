import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { GLYPH_FLAG_BITS } from '../../glyphs/terminal-colors';
import type { BillboardLook, BillboardStance } from './billboard-look';
import { isBoulderGlyphByCatalog } from './boulder-glyphs';
import {
  isFlatOrRaisedFeature,
  isLootLikeBehavior,
  isPassingEffect,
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
  /** The feature on which that stands in turn. */
  beneath: BillboardLook | null;
  /** The thing on the hero's cell, which he would hide. */
  atFeet: BillboardLook | null;
  /** Magic in the air, for styles in which it isn't a part of the ground. */
  inAir: BillboardLook | null;
}

/** Added to the drawing order of all sprites, so that the lower of two on a cell comes first. */
const ORDER_OFFSETS = {
  atFeet: 0.15,
  onFeature: 0.1,
  shownUnderPlayer: -0.05,
  underPlayer: -0.25,
  inAir: -0.3,
};
/** In cells: clouds run into each other. */
const CLOUD_SIZE = 1.4;
/** Whatever stands at the hero's own feet must not block his view. */
const FIRST_PERSON_SIZES = { item: 0.5, other: 0.75, underfoot: 0.35 };

/** `ground` is what the cell's own block or floor is drawn as. */
export function describeSprites(scene: CellScene, ground: GlyphCellClassification): CellSprites {
  const inAir = describeMagicInAir(scene);
  if (!shouldShowEntityBillboard(scene)) {
    return { standing: null, beneath: describeFeatureUnderPlayer(scene, ground), atFeet: null, inAir };
  }
  const { map, own, tile, playerTileBillboard, hiddenHero } = scene;
  const entity = playerTileBillboard ?? hiddenHero ?? own;
  const feature = findFeatureUnderEntity(scene, entity);
  const isPlayer = scene.isKnownPlayerTile && !playerTileBillboard;
  const rider = isPlayer && entity.effective.kind === 'ridden' ? map.core.heroPosture.rider : null;
  const standing: BillboardLook = {
    ...describeLook(scene, entity, isPlayer),
    rider: rider && describeLook(scene, classifyTerrainSnapshot(rider), true),
    place: isPlayer && map.core.heroPosture.isInWater ? 'water' : 'ground',
    size: resolveSize(map.modes, entity, scene.isFpsPlayerTile),
    stance: resolveStance(map.modes),
    isWall: (playerTileBillboard ?? ground).isWall,
    showPetHeart: map.terminalOptions.hilitePet && !rider && isPet(entity, tile.glyphFlags),
    isFaint: scene.isKnownPlayerTile && entity.effective.kind === 'detect',
    renderOrderOffset: feature ? ORDER_OFFSETS.onFeature : 0,
  };
  const beneath = feature ? describeLook(scene, feature) : describeFeatureUnderPlayer(scene, ground);
  const thing = describeThingUnderPlayer(scene);
  const atFeet = thing && { ...thing, renderOrderOffset: ORDER_OFFSETS.atFeet };
  return { standing, beneath, atFeet, inAir };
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

/** Seen from above, the hero doesn't hide a feature that the ground itself doesn't show. */
function describeFeatureUnderPlayer(scene: CellScene, ground: GlyphCellClassification): BillboardLook | null {
  const { modes, memory } = scene.map;
  if (!modes.isTiles || !scene.isKnownPlayerTile || scene.isFpsPlayerTile) return null;
  const terrain = memory.lastKnownTerrain.get(scene.key);
  const feature = terrain && classifyTerrainSnapshot(terrain);
  const { showsItemsUnderPlayer } = modes;
  const isShown = showsItemsUnderPlayer ? isFlatOrRaisedFeature : shouldUseRaisedSpecialTileBillboardInTiles;
  if (!feature || !isShown(feature) || feature.effective.glyph === ground.effective.glyph) return null;
  const renderOrderOffset = showsItemsUnderPlayer
    ? ORDER_OFFSETS.shownUnderPlayer
    : ORDER_OFFSETS.underPlayer;
  return { ...describeLook(scene, feature), renderOrderOffset };
}

function describeThingUnderPlayer(scene: CellScene): BillboardLook | null {
  const { modes, memory } = scene.map;
  const thing =
    modes.showsItemsUnderPlayer && scene.isKnownPlayerTile ? memory.findThingUnderfoot(scene.key) : null;
  const behavior = thing && classifyTerrainSnapshot(thing);
  if (!behavior || !isFlatOrRaisedFeature(behavior)) return null;
  // Flat on the ground, a wall in front would hide a part of it, and he the rest when the camera has turned.
  return { ...describeLook(scene, behavior), place: 'at-feet', stance: 'facing' };
}

/** Seen from above. */
function describeMagicInAir(scene: CellScene): BillboardLook | null {
  if (!isPassingEffect(scene.own) || scene.map.modes.isFirstPerson) return null;
  const { inAir: renderOrderOffset } = ORDER_OFFSETS;
  return {
    ...describeLook(scene, scene.own),
    place: 'air',
    size: CLOUD_SIZE,
    stance: 'flat',
    renderOrderOffset,
  };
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
    rider: null,
    place: 'ground',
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

function isPet({ effective }: GlyphCellClassification, glyphFlags: number | null | undefined): boolean {
  if (effective.kind === 'pet' || effective.kind === 'ridden') return true;
  return ((glyphFlags ?? 0) & GLYPH_FLAG_BITS.pet) !== 0;
}
