import { classifyGlyphCell, type GlyphCellClassification } from '../../glyphs/cell-classifier';
import { getRoomFloorGlyph, resolveCellSymidx, type TerrainSnapshot } from '../../glyphs/glyph-registry';
import type { MapCellGlyph, RuntimeEventOf } from '../../runtime/protocol';
import { logAppLine } from '../app-logging';
import type { WorldView } from '../world-view';
import {
  isLootLikeBehavior,
  isPassingEffect,
  isPersistentTerrainKind,
  shouldRenderFlatFeatureUnderPlayer,
  shouldUseRaisedSpecialTileBillboardInTiles,
} from './cell-behavior';
import { resolveDisplayModes } from './display-modes';
import {
  classifyTerrainSnapshot,
  resolveFloorBehaviorFromNeighborTiles,
  resolveNormalRoomFloorBehavior,
} from './floor-behavior';
import { isFpsPlayerTile, isKnownPlayerTile } from './player-tile';
import { getTileKey, type TileKey } from './tile-key';

/** A cell as the game shows it, as far as that is known. */
export type TileUpdate = Pick<MapCellGlyph, 'x' | 'y' | 'glyph'> & Partial<MapCellGlyph>;

/** What the game tells to lie beneath what it shows at a cell. */
export type ToldFloorFields = Pick<
  TileUpdate,
  | 'floorUnderlayGlyph'
  | 'floorUnderlayChar'
  | 'floorUnderlayColor'
  | 'floorUnderlayTileIndex'
  | 'floorUnderlaySymidx'
>;

/** The parts of the memory that are kept for each level. */
export interface RememberedTerrain {
  lastKnownTerrain: ReadonlyMap<TileKey, TerrainSnapshot>;
  flatFeatureUnderPlayerCache: ReadonlyMap<TileKey, TerrainSnapshot>;
  suppressedLootLikeUnderPlayerCacheKeys: ReadonlySet<TileKey>;
  litFloors: ReadonlySet<TileKey>;
}

/** What lies beneath the things that the game shows on top. */
export class TerrainMemory implements RememberedTerrain {
  /** The ground last seen at each cell; what stands on it doesn't replace it. */
  readonly lastKnownTerrain = new Map<TileKey, TerrainSnapshot>();
  /** The item or flat feature of a cell; it stays here while the hero covers it. */
  readonly flatFeatureUnderPlayerCache = new Map<TileKey, TerrainSnapshot>();
  /** Cells from under the hero whose item is gone, though older updates may still show it. */
  readonly suppressedLootLikeUnderPlayerCacheKeys = new Set<TileKey>();
  /** Floors of rooms that the hero has seen in light, though the game darkens them behind him. */
  readonly litFloors = new Set<TileKey>();

  constructor(private readonly view: Pick<WorldView, 'core'>) {}

  clearLevel(): void {
    this.lastKnownTerrain.clear();
    this.flatFeatureUnderPlayerCache.clear();
    this.suppressedLootLikeUnderPlayerCacheKeys.clear();
    this.litFloors.clear();
  }

  /** For a level that the hero knows. What has been seen of it since he came counts more. */
  restoreLevel(known: RememberedTerrain): void {
    const { lastKnownTerrain, flatFeatureUnderPlayerCache, suppressedLootLikeUnderPlayerCacheKeys } = this;
    for (const [key, terrain] of known.lastKnownTerrain) {
      if (!lastKnownTerrain.has(key)) lastKnownTerrain.set(key, terrain);
    }
    const reported = new Set([
      ...flatFeatureUnderPlayerCache.keys(),
      ...suppressedLootLikeUnderPlayerCacheKeys,
    ]);
    for (const [key, feature] of known.flatFeatureUnderPlayerCache) {
      if (!reported.has(key)) flatFeatureUnderPlayerCache.set(key, feature);
    }
    for (const key of known.suppressedLootLikeUnderPlayerCacheKeys) {
      if (!reported.has(key)) suppressedLootLikeUnderPlayerCacheKeys.add(key);
    }
    // In the order in which they were seen.
    const seenSince = [...this.litFloors];
    this.litFloors.clear();
    for (const key of [...known.litFloors, ...seenSince]) this.litFloors.add(key);
  }

  // --- what the game shows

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
    this.rememberTerrain(key, tile, behavior);
    if (!shouldRenderFlatFeatureUnderPlayer(behavior)) {
      if (!this.isFlatFeatureUnderPlayer(key, tile, behavior)) this.flatFeatureUnderPlayerCache.delete(key);
      return;
    }
    if (isLootLikeBehavior(behavior) && !isKnownPlayerTile(this.view.core, tile)) {
      this.suppressedLootLikeUnderPlayerCacheKeys.delete(key);
    }
    if (this.isSuppressedLoot(key, behavior)) this.flatFeatureUnderPlayerCache.delete(key);
    else this.rememberFlatFeature(key, tile, behavior);
  }

  /** For a cell that the game no longer shows. Its ground is remembered all the same. */
  forgetFlatFeature(key: TileKey): void {
    this.flatFeatureUnderPlayerCache.delete(key);
    this.suppressedLootLikeUnderPlayerCacheKeys.delete(key);
  }

  /**
   * An update that another replaces before it was drawn: it may have shown the floor or the item that the hero
   * has stepped on since.
   */
  seedTerrainCacheFromSupersededPendingUpdate(superseded: TileUpdate): void {
    const { playerPos } = this.view.core;
    if (superseded.x !== playerPos.x || superseded.y !== playerPos.y) return;
    const key = getTileKey(superseded.x, superseded.y);
    const behavior = this.classifyTilePayload(superseded);
    this.rememberTerrain(key, superseded, behavior);
    this.seedFlatFeature(key, superseded, behavior);
  }

  /** Keeps what a cell showed until now, before the hero is drawn over it. */
  seedFlatFeatureUnderPlayerCacheFromPreviousState(previous: TileUpdate): void {
    this.seedFlatFeature(getTileKey(previous.x, previous.y), previous, this.classifyTilePayload(previous));
  }

  private seedFlatFeature(key: TileKey, tile: TileUpdate, behavior: GlyphCellClassification): void {
    if (!shouldRenderFlatFeatureUnderPlayer(behavior) || this.isSuppressedLoot(key, behavior)) return;
    this.rememberFlatFeature(key, tile, behavior);
  }

  private isSuppressedLoot(key: TileKey, behavior: GlyphCellClassification): boolean {
    return isLootLikeBehavior(behavior) && this.suppressedLootLikeUnderPlayerCacheKeys.has(key);
  }

  /** The cell shows the hero, who hides the feature but doesn't remove it. */
  private isFlatFeatureUnderPlayer(
    key: TileKey,
    tile: TileUpdate,
    behavior: GlyphCellClassification,
  ): boolean {
    const { core } = this.view;
    if (isFpsPlayerTile(core, tile, behavior)) return true;
    return (
      this.flatFeatureUnderPlayerCache.has(key) &&
      isKnownPlayerTile(core, tile) &&
      resolveDisplayModes(core).showsItemsUnderPlayer
    );
  }

  private rememberTerrain(key: TileKey, tile: TileUpdate, behavior: GlyphCellClassification): void {
    const known = this.lastKnownTerrain.get(key);
    if (isPersistentTerrainKind(behavior.resolved.kind) && !isPassingEffect(behavior)) {
      this.rememberGround(key, snapshotTile(tile, behavior, known));
      return;
    }
    const floor = getToldFloor(tile);
    // The game tells what a trap lies on.
    const isTrap = known && classifyTerrainSnapshot(known).materialKind === 'trap';
    if (floor && !isTrap) this.rememberGround(key, floor);
  }

  private rememberGround(key: TileKey, ground: TerrainSnapshot): void {
    this.lastKnownTerrain.set(key, ground);
    if (ground.glyph === getRoomFloorGlyph()) this.litFloors.add(key);
  }

  private rememberFlatFeature(key: TileKey, tile: TileUpdate, behavior: GlyphCellClassification): void {
    const known = this.flatFeatureUnderPlayerCache.get(key);
    this.flatFeatureUnderPlayerCache.set(key, snapshotTile(tile, behavior, known));
  }

  // --- what the game reports from under the hero; true when the cell looks different now

  shouldHandleUnderPlayerItemGlyphEvents(): boolean {
    const { isFirstPerson, showsItemsUnderPlayer } = resolveDisplayModes(this.view.core);
    return isFirstPerson || showsItemsUnderPlayer;
  }

  applyUnderPlayerItemGlyphEvent(event: RuntimeEventOf<'under_player_item_glyph'>): boolean {
    if (!this.shouldHandleUnderPlayerItemGlyphEvents()) return false;
    const { x, y, glyph } = event;
    const key = getTileKey(x, y);
    const cached = this.flatFeatureUnderPlayerCache.get(key);
    const known = cached?.glyph === glyph ? cached : null;
    const item: TerrainSnapshot = {
      glyph,
      kind: event.kind ?? known?.kind,
      char: event.char || (known?.char ?? null),
      color: event.color ?? known?.color ?? null,
      tileIndex: event.tileIndex ?? known?.tileIndex ?? null,
      symidx: event.symidx ?? known?.symidx ?? null,
      glyphFlags: event.glyphFlags ?? known?.glyphFlags,
    };
    logAppLine(`Applying under-player item glyph at (${x}, ${y}): ${glyph}`);
    const behavior = classifyTerrainSnapshot(item);
    if (shouldRenderFlatFeatureUnderPlayer(behavior)) {
      this.suppressedLootLikeUnderPlayerCacheKeys.delete(key);
      this.flatFeatureUnderPlayerCache.set(key, item);
    } else {
      this.forgetFlatFeature(key);
      // A boulder: the hero can't stand on it, so updates that show one there are out of date.
      if (isLootLikeBehavior(behavior)) this.suppressedLootLikeUnderPlayerCacheKeys.add(key);
    }
    return true;
  }

  clearUnderPlayerItemGlyphEvent({ x, y }: RuntimeEventOf<'under_player_item_glyph_cleared'>): boolean {
    if (!this.shouldHandleUnderPlayerItemGlyphEvents()) return false;
    logAppLine(`Clearing under-player item glyph at (${x}, ${y})`);
    const key = getTileKey(x, y);
    this.suppressedLootLikeUnderPlayerCacheKeys.add(key);
    this.flatFeatureUnderPlayerCache.delete(key);
    return true;
  }

  /** The game draws the hero over a feature that has gone, so nothing but a message tells. */
  invalidatePlayerTileFeature(materialKind: GlyphCellClassification['materialKind']): boolean {
    const { core } = this.view;
    if (!core.hasSeenPlayerPosition) return false;
    const { x, y } = core.playerPos;
    const key = getTileKey(x, y);
    const isGone = (snapshot?: TerrainSnapshot) =>
      snapshot !== undefined && classifyTerrainSnapshot(snapshot).materialKind === materialKind;
    const isFeatureGone = isGone(this.flatFeatureUnderPlayerCache.get(key));
    const isTerrainGone = isGone(this.lastKnownTerrain.get(key));
    if (isFeatureGone) this.flatFeatureUnderPlayerCache.delete(key);
    if (isTerrainGone) this.lastKnownTerrain.set(key, this.buildFallbackTerrainSnapshotForPlayerTile());
    return isFeatureGone || isTerrainGone;
  }

  buildFallbackTerrainSnapshotForPlayerTile(): TerrainSnapshot {
    const { x, y } = this.view.core.playerPos;
    const floor =
      resolveFloorBehaviorFromNeighborTiles(this.lastKnownTerrain, x, y) ?? resolveNormalRoomFloorBehavior();
    return snapshotTile({ glyph: floor.effective.glyph }, floor);
  }

  // --- questions about a cell

  /** What to draw where the hero stands: the feature there, else the floor that the game tells, else the ground. */
  getPlayerTileUnderlaySnapshotFromCache(
    key: TileKey,
    runtimeFloor: TerrainSnapshot | null = null,
  ): TerrainSnapshot | null {
    return (
      this.flatFeatureUnderPlayerCache.get(key) ?? runtimeFloor ?? this.lastKnownTerrain.get(key) ?? null
    );
  }

  /** In first person: the remembered item or raised feature that stands up on the hero's own cell. */
  getFpsPlayerTileBillboardBehaviorFromCache(key: TileKey): GlyphCellClassification | null {
    const { isTiles, hasStandingSprites } = resolveDisplayModes(this.view.core);
    if (!isTiles || !hasStandingSprites) return null;
    const snapshot = this.getPlayerTileUnderlaySnapshotFromCache(key);
    if (!snapshot) return null;
    const behavior = classifyTerrainSnapshot(snapshot);
    const isShown = isLootLikeBehavior(behavior) || shouldUseRaisedSpecialTileBillboardInTiles(behavior);
    return isShown ? behavior : null;
  }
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
