import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { hasGasGlyph } from '../../glyphs/cmap-terrain';
import type { TerminalOptionStates } from '../../glyphs/terminal-options';
import type { LoadedTileset } from '../../tilesets/loaded-tileset';
import type { VultureTileset } from '../art/vulture/vulture-tileset';
import type { ViewCore } from '../view-core';
import {
  getMistKind,
  isAltarTombstoneOrThroneBehavior,
  isLootLikeBehavior,
  isMonsterLikeBehavior,
  type MistKind,
  shouldUseRaisedSpecialTileBillboardInTiles,
  showsNothing,
} from './cell-behavior';
import type { DisplayModes } from './display-modes';
import { classifyTerrainSnapshot } from './floor-behavior';
import { isFpsPlayerTile, isKnownPlayerTile } from './player-tile';
import { getToldFloor, type TerrainMemory, type TileUpdate } from './terrain-memory';
import { getTileKey, type TileKey } from './tile-key';

/** All that a cell is drawn from beside what the game shows there. Describing cells only reads it. */
export interface MapState {
  core: Readonly<ViewCore>;
  modes: DisplayModes;
  memory: Readonly<TerrainMemory>;
  tileset: LoadedTileset | null;
  vultureTileset: VultureTileset | null;
  terminalOptions: Readonly<TerminalOptionStates>;
  terminalCellWidthPx: number;
}

/** Which ground a cell's block or floor is drawn as. */
type GroundSource =
  /** What the game shows there. */
  | 'shown'
  /** What the hero stands on in first person. */
  | 'under-eye'
  /** Among characters in first person: the ground as last seen, whatever stands on it. */
  | 'last-seen'
  /** The floor of a feature that stands up. */
  | 'under-feature'
  /** What lies beneath a monster, an item or a statue. */
  | 'under-entity'
  /** Solid rock, though the game shows nothing there. */
  | 'inferred-rock';

/** A cell that is being drawn, and what the modes make of it. */
export interface CellScene {
  map: MapState;
  key: TileKey;
  tile: TileUpdate;
  /** What the game shows there; under mist, what it tells of the ground. */
  own: GlyphCellClassification;
  isKnownPlayerTile: boolean;
  /** He, where the game shows only the gas in which he stands. */
  hiddenHero: GlyphCellClassification | null;
  /** What stands in the room, and is no part of the ground. */
  mist: MistKind | null;
  /** The eye stands here. */
  isFpsPlayerTile: boolean;
  /** In first person: the item or feature that stands up on the hero's own cell. */
  playerTileBillboard: GlyphCellClassification | null;
  /** What the game shows stands on the cell as a sprite. */
  hasStandingContent: boolean;
  ground: GroundSource;
}

export function describeCellScene(
  map: MapState,
  tile: TileUpdate,
  shown: GlyphCellClassification,
): CellScene {
  const { core, modes, memory } = map;
  const key = getTileKey(tile.x, tile.y);
  const mist = findMist(modes, tile, shown);
  const floor = mist ? getToldFloor(tile) : null;
  const own = floor ? classifyTerrainSnapshot(floor) : shown;
  const isPlayerTile = isKnownPlayerTile(core, tile);
  // The eye leaves the hero while the player looks for a place, and then sees him.
  const isEyeTile = isFpsPlayerTile(core, tile, shown) && core.positionCursor === null;
  const { rider } = core.heroPosture;
  const hiddenHero = isPlayerTile && rider && getMistKind(shown) ? classifyTerrainSnapshot(rider) : null;
  const hasStandingContent = standsUp(modes, hiddenHero ?? own);
  return {
    map,
    key,
    tile,
    own,
    isKnownPlayerTile: isPlayerTile,
    hiddenHero,
    mist,
    isFpsPlayerTile: isEyeTile,
    playerTileBillboard:
      modes.isFirstPerson && isPlayerTile ? memory.getFpsPlayerTileBillboardBehaviorFromCache(key) : null,
    hasStandingContent,
    ground: isEyeTile
      ? 'under-eye'
      : showsNothing(own, core.resolveRuntimeVersion())
        ? 'inferred-rock'
        : chooseGround(modes, own, hasStandingContent && !hiddenHero),
  };
}

/**
 * Seen from above, gas has a picture, and clouds are the ground of the planes. Elsewhere the same symbol is vapour, or gas
 * in a game that has no symbol for it.
 */
function findMist(
  { isFirstPerson, isTerminal }: DisplayModes,
  tile: TileUpdate,
  own: GlyphCellClassification,
): MistKind | null {
  const kind = isTerminal ? null : getMistKind(own);
  const floor = kind === 'cloud' ? getToldFloor(tile) : null;
  const isOverFloor =
    floor !== null && !['cloud', 'air'].includes(classifyTerrainSnapshot(floor).materialKind);
  if (isOverFloor) return hasGasGlyph() ? 'cloud' : 'gas';
  return isFirstPerson ? kind : null;
}

function standsUp(
  { isFirstPerson, isTiles, isTerminal }: DisplayModes,
  own: GlyphCellClassification,
): boolean {
  if (isTerminal) return false;
  if (isEntity(own)) return true;
  if (isFirstPerson && isAltarTombstoneOrThroneBehavior(own)) return true;
  return isTiles && shouldUseRaisedSpecialTileBillboardInTiles(own);
}

function chooseGround(
  { isFirstPerson, isTiles }: DisplayModes,
  own: GlyphCellClassification,
  hasStandingContent: boolean,
): GroundSource {
  if (!hasStandingContent) return 'shown';
  if (isFirstPerson && !isTiles) return 'last-seen';
  return isEntity(own) || own.effective.kind === 'statue' ? 'under-entity' : 'under-feature';
}

/** Somebody, something, or a number that warns of somebody. */
function isEntity(own: GlyphCellClassification): boolean {
  return isMonsterLikeBehavior(own) || isLootLikeBehavior(own) || own.effectKind === 'warning';
}

export function shouldShowEntityBillboard(scene: CellScene): boolean {
  return scene.isFpsPlayerTile ? scene.playerTileBillboard !== null : scene.hasStandingContent;
}
