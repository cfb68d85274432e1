import { classifyGlyphCell, type GlyphCellClassification } from '../../glyphs/cell-classifier';
import { resolveCellSymidx, type TerrainSnapshot } from '../../glyphs/glyph-registry';
import { GLYPH_FLAG_BITS } from '../../glyphs/terminal-colors';
import type { LevelRoom, MapCellGlyph, RuntimeEventOf } from '../../runtime/protocol';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import { isBoulderGlyphByCatalog } from './boulder-glyphs';
import {
  getMistKind,
  isLootLikeBehavior,
  isPassingEffect,
  isPersistentTerrainKind,
  shouldUseRaisedSpecialTileBillboardInTiles,
} from './cell-behavior';
import { resolveDisplayModes } from './display-modes';
import { classifyTerrainSnapshot } from './floor-behavior';
import { getTileKey, type TileKey } from './tile-key';

/** A cell as the game shows it, as far as that is known. */
export type TileUpdate = Pick<MapCellGlyph, 'x' | 'y' | 'glyph'> & Partial<MapCellGlyph>;

const HARMFUL_GROUNDS = ['water', 'lava'];

/** What lies beneath the things that the game shows on top. */
export class TerrainMemory {
  /** The ground last seen at each cell, which may be a trap; what stands on it doesn't replace it. */
  readonly lastKnownTerrain = new Map<TileKey, TerrainSnapshot>();
  /** Where the hero knows of a trap, which things may hide. */
  private readonly trappedCells = new Set<TileKey>();
  /** Nobody knows whether it is poisonous. */
  private readonly mistyCells = new Set<TileKey>();
  /** Of the level on screen, known and unknown ones. */
  private rooms: readonly LevelRoom[] = [];
  /** The thing on the hero's cell, whom the game draws on top; null where there is only ground. */
  private underfoot: { key: TileKey; thing: TerrainSnapshot } | null = null;

  constructor(private readonly view: Pick<WorldView, 'core'>) {}

  clearLevel(): void {
    this.lastKnownTerrain.clear();
    this.trappedCells.clear();
    this.mistyCells.clear();
    this.rooms = [];
    this.underfoot = null;
  }

  // --- what the game shows

  /** On a cleared map. */
  enterRooms(rooms: readonly LevelRoom[]): void {
    this.rooms = rooms;
  }

  classifyTilePayload(tile: TileUpdate): GlyphCellClassification {
    return classifyGlyphCell({
      glyph: tile.glyph,
      runtimeChar: tile.char,
      runtimeColor: tile.color,
      runtimeTileIndex: tile.tileIndex,
      runtimeSymidx: tile.symidx,
      priorTerrain: this.lastKnownTerrain.get(getTileKey(tile.x, tile.y)),
    });
  }

  /** Takes in a cell that is being drawn. */
  rememberTile(tile: TileUpdate, behavior: GlyphCellClassification): void {
    const key = getTileKey(tile.x, tile.y);
    const known = this.lastKnownTerrain.get(key);
    const mist = getMistKind(behavior);
    mark(this.trappedCells, key, ((tile.glyphFlags ?? 0) & GLYPH_FLAG_BITS.trapped) !== 0);
    // On the plane of air, clouds are the ground.
    mark(this.mistyCells, key, mist !== null && tile.floorUnderlayGlyph !== tile.glyph);
    const isGround = isPersistentTerrainKind(behavior.resolved.kind) && !isPassingEffect(behavior);
    if (isGround && !mist) {
      this.lastKnownTerrain.set(key, snapshotTile(tile, behavior, known));
      return;
    }
    // The game tells what a trap lies on.
    if (isTrap(known)) return;
    const floor = getToldFloor(tile);
    if (floor) this.lastKnownTerrain.set(key, floor);
    else this.lastKnownTerrain.delete(key);
  }

  // --- what lies under the hero; true when his cell looks different now

  takeUnderfoot(event: RuntimeEventOf<'under_player_item_glyph'>): boolean {
    const key = getTileKey(event.x, event.y);
    const { glyph, char, color, tileIndex, symidx, glyphFlags } = event;
    const thing: TerrainSnapshot = { glyph, char, color, tileIndex, symidx, glyphFlags };
    if (isTrap(thing)) {
      this.underfoot = null;
      this.lastKnownTerrain.set(key, thing);
      return true;
    }
    const isNew = this.underfoot?.key !== key || this.underfoot.thing.glyph !== glyph;
    this.underfoot = { key, thing };
    return this.forgetTrap(key) || isNew;
  }

  clearUnderfoot({ x, y }: MapCell): boolean {
    const key = getTileKey(x, y);
    const isGone = this.underfoot?.key === key;
    this.underfoot = null;
    return this.forgetTrap(key) || isGone;
  }

  /** The ground beneath it is told with the cell. */
  private forgetTrap(key: TileKey): boolean {
    return isTrap(this.lastKnownTerrain.get(key)) && this.lastKnownTerrain.delete(key);
  }

  // --- questions about a cell

  /** As far as the hero knows. */
  isHarmful(cell: MapCell): boolean {
    const key = getTileKey(cell.x, cell.y);
    const ground = this.lastKnownTerrain.get(key);
    const isHarmfulGround = ground && HARMFUL_GROUNDS.includes(classifyTerrainSnapshot(ground).materialKind);
    return isHarmfulGround || this.mistyCells.has(key) || this.isTrapped(cell);
  }

  isTrapped({ x, y }: MapCell): boolean {
    const key = getTileKey(x, y);
    return this.trappedCells.has(key) || isTrap(this.lastKnownTerrain.get(key));
  }

  /** The innermost one, its walls counted in. */
  findRoom({ x, y }: MapCell): LevelRoom | null {
    const isAround = ({ left, top, right, bottom }: LevelRoom) =>
      x >= left - 1 && x <= right + 1 && y >= top - 1 && y <= bottom + 1;
    return this.rooms.findLast(isAround) ?? null;
  }

  findThingUnderfoot(key: TileKey): TerrainSnapshot | null {
    return this.underfoot?.key === key ? this.underfoot.thing : null;
  }

  /** What the hero stands on: the thing there, or else the ground. */
  findFooting(key: TileKey): TerrainSnapshot | null {
    return this.findThingUnderfoot(key) ?? this.lastKnownTerrain.get(key) ?? null;
  }

  /** The same as the hero himself sees it. A boulder there would be all that he sees. */
  findFootingUnderEye(key: TileKey): TerrainSnapshot | null {
    const footing = this.findFooting(key);
    const isBoulder = footing !== null && isBoulderGlyphByCatalog(footing.glyph);
    return isBoulder ? (this.lastKnownTerrain.get(key) ?? null) : footing;
  }

  /** In first person: the item or raised feature that stands up on the hero's own cell. */
  getFpsPlayerTileBillboardBehaviorFromCache(key: TileKey): GlyphCellClassification | null {
    const { isTiles, hasStandingSprites } = resolveDisplayModes(this.view.core);
    const footing = this.findFootingUnderEye(key);
    if (!isTiles || !hasStandingSprites || !footing) return null;
    const behavior = classifyTerrainSnapshot(footing);
    const isShown = isLootLikeBehavior(behavior) || shouldUseRaisedSpecialTileBillboardInTiles(behavior);
    return isShown ? behavior : null;
  }
}

function mark(cells: Set<TileKey>, key: TileKey, isMarked: boolean): void {
  if (isMarked) cells.add(key);
  else cells.delete(key);
}

function isTrap(snapshot: TerrainSnapshot | undefined): boolean {
  return snapshot !== undefined && classifyTerrainSnapshot(snapshot).materialKind === 'trap';
}

/** The floor that the game itself tells to lie beneath what it shows. */
export function getToldFloor(tile: TileUpdate): TerrainSnapshot | null {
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

function snapshotTile(
  { glyph, symidx }: Pick<TileUpdate, 'glyph' | 'symidx'>,
  { resolved }: GlyphCellClassification,
  known?: TerrainSnapshot,
): TerrainSnapshot {
  const { char, color, tileIndex } = resolved;
  return { glyph, char, color, tileIndex, symidx: resolveCellSymidx(glyph, symidx, known) };
}
