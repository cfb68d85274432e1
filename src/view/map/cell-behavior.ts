import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import {
  isCloudGlyph,
  isGasGlyph,
  isGraveGlyph,
  isSinkGlyph,
  isThroneGlyph,
} from '../../glyphs/cmap-terrain';
import type { GlyphKind } from '../../glyphs/glyph-catalog';
import {
  getGlyphCatalogEntry,
  getOpenDoorGlyph,
  getStoneGlyph,
  isDoorGlyph,
  isIronBarsGlyph,
  isTreeGlyph,
} from '../../glyphs/glyph-registry';
import { isBoulderGlyphByCatalog } from './boulder-glyphs';

// What stands or lies on a cell, told from its classification.

type Kind = GlyphKind | 'unknown';

const MONSTER_KINDS: ReadonlySet<Kind> = new Set<Kind>(['mon', 'pet', 'ridden', 'detect', 'invis']);
const LOOT_KINDS: ReadonlySet<Kind> = new Set<Kind>(['obj', 'body']);

export function isMonsterLikeBehavior({ effective }: GlyphCellClassification): boolean {
  return MONSTER_KINDS.has(effective.kind);
}

export function isLootLikeBehavior({ effective }: GlyphCellClassification): boolean {
  return LOOT_KINDS.has(effective.kind);
}

export function isUndiscoveredKind(kind: Kind): boolean {
  return kind === 'unexplored' || kind === 'nothing';
}

/** Two of the builds send solid rock for what they don't show. */
export function showsNothing(
  { effective, resolved, glyphChar }: GlyphCellClassification,
  runtimeVersion: string,
): boolean {
  if (isUndiscoveredKind(effective.kind)) return true;
  if (runtimeVersion === '5.0' || resolved.kind !== 'cmap' || resolved.glyph !== getStoneGlyph())
    return false;
  return !resolved.char?.trim() || !glyphChar.trim();
}

/** Terrain outlasts what walks over it. */
export function isPersistentTerrainKind(kind: Kind): boolean {
  return kind === 'cmap';
}

function showsCharacter(behavior: GlyphCellClassification, character: string): boolean {
  const { glyphChar, effective, resolved } = behavior;
  return [glyphChar, effective.char, resolved.char].some((shown) => shown?.trim() === character);
}

function isFeatureShownAs(behavior: GlyphCellClassification, character: string): boolean {
  const { resolved, materialKind } = behavior;
  if (resolved.kind !== 'cmap' || materialKind !== 'feature') return false;
  // The game may send the character of another symbol set.
  const plainCharacter = getGlyphCatalogEntry(resolved.glyph)?.asciiChar;
  return plainCharacter === character || showsCharacter(behavior, character);
}

export function isAltarLikeBehavior(behavior: GlyphCellClassification): boolean {
  return isFeatureShownAs(behavior, '_');
}

export function isSinkLikeBehavior(behavior: GlyphCellClassification): boolean {
  return isSinkGlyph(behavior.effective.glyph) || isFeatureShownAs(behavior, '{');
}

export function isTombstoneLikeBehavior(behavior: GlyphCellClassification): boolean {
  const { resolved, effective, isWall, materialKind } = behavior;
  if (resolved.kind !== 'cmap') return false;
  return (
    isGraveGlyph(effective.glyph) || (showsCharacter(behavior, '|') && !isWall && materialKind !== 'door')
  );
}

/** They stand up in first person, also as characters. */
export function isAltarTombstoneOrThroneBehavior(behavior: GlyphCellClassification): boolean {
  return (
    isAltarLikeBehavior(behavior) ||
    isTombstoneLikeBehavior(behavior) ||
    isThroneGlyph(behavior.effective.glyph)
  );
}

/** Features that tiles show standing up. Stairs down lead into the floor and stay flat. */
export function shouldUseRaisedSpecialTileBillboardInTiles(behavior: GlyphCellClassification): boolean {
  const { effective, materialKind } = behavior;
  return (
    effective.kind === 'statue' ||
    isTreeGlyph(effective.glyph) ||
    materialKind === 'stairs_up' ||
    materialKind === 'fountain' ||
    isSinkLikeBehavior(behavior) ||
    isAltarTombstoneOrThroneBehavior(behavior)
  );
}

export function isIronBarsLikeBehavior({ effective }: GlyphCellClassification): boolean {
  return isIronBarsGlyph(effective.glyph);
}

function isPassableDoorwayTerrainBehavior({ isWall, effective }: GlyphCellClassification): boolean {
  return !isWall && isDoorGlyph(effective.glyph);
}

export function isOpenDoorFloorBehavior(behavior: GlyphCellClassification): boolean {
  const { materialKind, isWall, effective } = behavior;
  return materialKind === 'door' && !isWall && getOpenDoorGlyph(effective.glyph) === effective.glyph;
}

/** A door or doorway, which is no floor for what stands in it. */
export function isDisallowedSpecialDotFloorBehavior(behavior: GlyphCellClassification): boolean {
  const { effective, materialKind } = behavior;
  return effective.kind === 'cmap' && (materialKind === 'door' || isDoorGlyph(effective.glyph));
}

/** Plain ground, lit or dark. */
export function isEmptyAdjacentFloorFallbackBehavior(behavior: GlyphCellClassification): boolean {
  const { effective, materialKind } = behavior;
  const isGround = materialKind === 'floor' || materialKind === 'dark';
  return effective.kind === 'cmap' && isGround && !isDoorGlyph(effective.glyph);
}

function isBoulderLikeBehavior(behavior: GlyphCellClassification): boolean {
  const { effective, resolved } = behavior;
  if (effective.kind !== 'obj') return false;
  return (
    showsCharacter(behavior, '`') ||
    isBoulderGlyphByCatalog(effective.glyph) ||
    isBoulderGlyphByCatalog(resolved.glyph)
  );
}

/** Things that lie low enough to be seen under the hero. */
export function shouldRenderFlatFeatureUnderPlayer(behavior: GlyphCellClassification): boolean {
  if (behavior.resolved.kind === 'statue') return true;
  if (isLootLikeBehavior(behavior)) return !isBoulderLikeBehavior(behavior);
  if (isPassableDoorwayTerrainBehavior(behavior)) return true;
  return ['stairs_up', 'stairs_down', 'fountain', 'trap', 'feature'].includes(behavior.materialKind);
}

export function isFlatOrRaisedFeature(behavior: GlyphCellClassification): boolean {
  return shouldRenderFlatFeatureUnderPlayer(behavior) || shouldUseRaisedSpecialTileBillboardInTiles(behavior);
}

/** Whether the cell shows an "@". Other people are drawn so too, so it need not be the hero's cell. */
export function hasExplicitPlayerVisual(behavior: GlyphCellClassification, char?: string | null): boolean {
  return behavior.materialKind === 'player' || char?.trim() === '@' || showsCharacter(behavior, '@');
}

export type MistKind = 'gas' | 'cloud';

/** What stands in the room and hides who is there, as in the game; null for anything else. */
export function getMistKind({ resolved }: Pick<GlyphCellClassification, 'resolved'>): MistKind | null {
  if (isGasGlyph(resolved.glyph)) return 'gas';
  return isCloudGlyph(resolved.glyph) ? 'cloud' : null;
}

/** A ray or an explosion: whoever stands there stands in it. */
export function isPassingEffect({ effectKind }: Pick<GlyphCellClassification, 'effectKind'>): boolean {
  return effectKind === 'zap' || effectKind === 'explode';
}
