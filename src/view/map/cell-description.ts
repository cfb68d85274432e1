/*
 * Turns the scene of a cell into a description from which it can be drawn: block or flat, a mesh
 * record, and sprites. `describeCell` settles the ground first and hands the same one to both the
 * mesh and the sprites, so that they agree. The record mixes two sources: `own` is what the cell
 * itself shows, `ground` is the surface drawn for it, and the two may differ.
 */
import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { isDoorGlyph } from '../../glyphs/glyph-registry';
import { getTerminalColorHex } from '../../glyphs/terminal-colors';
import {
  hasExplicitPlayerVisual,
  isEmptyAdjacentFloorFallbackBehavior,
  isLootLikeBehavior,
  isMonsterLikeBehavior,
  isPassingEffect,
  shouldRenderFlatFeatureUnderPlayer,
} from './cell-behavior';
import type { CellScene } from './cell-scene';
import { type CellSprites, describeSprites } from './cell-sprites';
import { resolveGroundLook, resolveTerminalLook } from './character-look';
import { isDarkCorridorWall, resolveDarkCorridorWallLook } from './dark-corridor-look';
import { resolveDrawnGround, resolveFloorUnderlay } from './drawn-ground';
import type { TileMeshRecord } from './tile-mesh-record';

/** What is to be seen on a cell, whatever the style in which it is drawn. */
export interface CellDescription extends CellSprites {
  /** It is drawn as a block; otherwise it is flat. */
  isBlock: boolean;
  record: TileMeshRecord;
}

export function describeCell(scene: CellScene): CellDescription {
  // A terminal has no blocks: the cell's own behavior is used as a flattened copy, which leaves
  // the scene unchanged.
  const ground = scene.map.modes.isTerminal ? layFlat(scene.own) : resolveDrawnGround(scene);
  return {
    isBlock: ground.geometryKind === 'wall',
    record: describeMesh(scene, ground),
    ...describeSprites(scene, ground),
  };
}

function layFlat(behavior: GlyphCellClassification): GlyphCellClassification {
  return { ...behavior, geometryKind: 'floor', isWall: false };
}

function describeMesh(scene: CellScene, ground: GlyphCellClassification): TileMeshRecord {
  const { tile, own, map } = scene;
  // The tile's flags belong to its own glyph, so a ground with another glyph gets null instead.
  const isOwn = ground.effective.glyph === own.effective.glyph;
  const look = map.modes.isTerminal
    ? resolveTerminalLook(map, tile, own)
    : resolveGroundLook(map, ground, isOwn ? tile.glyphFlags : null);
  // Such a wall loses its glyph border, and its own look is spread last over the record, where it
  // replaces fields of the same name.
  const isDarkWall = isDarkCorridorWall(scene, ground);
  const floorUnderlay = resolveFloorUnderlay(scene, ground);
  // Under a ray, water is still water.
  const { materialKind } = isPassingEffect(ground) && floorUnderlay ? floorUnderlay : ground;
  // `standsOut` changes just the recorded kind; `engulferColor` still tests the one found above.
  return {
    tileX: tile.x,
    tileY: tile.y,
    room: map.memory.findRoom(tile),
    sourceGlyph: tile.glyph,
    glyphChar: own.glyphChar,
    disposition: own.disposition,
    effectKind: own.effectKind,
    isMonsterLikeCharacter: isMonsterLikeBehavior(own),
    isLootLikeCharacter: isLootLikeBehavior(own),
    isWall: ground.isWall,
    solidLook: null,
    materialKind: standsOut(scene) ? 'monster_friendly' : materialKind,
    tileTextureSourceGlyph: ground.effective.glyph,
    tileIndex: ground.effective.tileIndex,
    tileUseBackgroundReferenceTile: ground.useBackgroundReferenceTile ?? false,
    floorUnderlay,
    doorGlyph: findDoorGlyph(scene, ground),
    drawnGlyphChar: showsCharacter(scene, ground) ? look.glyphChar : ' ',
    glyphTextColor: look.textColor,
    glyphBackgroundColor: look.backgroundColorHex,
    drawnDarkenFactor: ground.darkenFactor,
    engulferColor: materialKind === 'effect_swallow' ? getTerminalColorHex(ground.resolved.color) : null,
    hasGlyphBorder: map.modes.isFirstPerson && !isDarkWall,
    hasTerminalCursor: map.modes.isTerminal && scene.isKnownPlayerTile,
    ...(isDarkWall && resolveDarkCorridorWallLook(map, ground.effective)),
  };
}

/**
 * Remembered terrain is the second choice, so a door is still found while the ground shows another
 * glyph. Null if neither is one.
 */
function findDoorGlyph({ key, map }: CellScene, ground: GlyphCellClassification): number | null {
  const { glyph } = ground.effective;
  if (isDoorGlyph(glyph)) return glyph;
  const terrain = map.memory.lastKnownTerrain.get(key);
  return terrain && isDoorGlyph(terrain.glyph) ? terrain.glyph : null;
}

/** Among characters, the hero's cell does. */
function standsOut({ map: { modes }, own, tile, isKnownPlayerTile }: CellScene): boolean {
  if (modes.isFirstPerson || modes.isTiles) return false;
  // Being the hero's cell isn't enough: it must also show a ridden glyph or an explicit visual of
  // the hero.
  return isKnownPlayerTile && (own.effective.kind === 'ridden' || hasExplicitPlayerVisual(own, tile.char));
}

/** A letter stands alone: a dot at its feet would look like a part of it. */
function showsCharacter(scene: CellScene, ground: GlyphCellClassification): boolean {
  if (!scene.isFpsPlayerTile) return !scene.hasStandingContent;
  // On the hero's cell in first person, standing content isn't asked about: a flat feature or the
  // fallback for empty floor shows its character, anything else a space.
  return shouldRenderFlatFeatureUnderPlayer(ground) || isEmptyAdjacentFloorFallbackBehavior(ground);
}
