/*
 * Draws the map cell by cell. An update is classified, joined with the remembered terrain into a
 * scene, described as a cell, and then handed out as faces, sprites, mist, gas and pulsing
 * effects; a cell that shows nothing is taken away instead. The record last drawn is kept in
 * tileMap, which the wall chamfers share, so it must be stored or deleted before the blocks nearby
 * are refreshed. Fades and postponed blocks are carried on by methods meant to be called for every
 * frame.
 */
import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { getGlyphCatalogEntry, toTableIndex } from '../../glyphs/glyph-registry';
import type { CellArt, SpritePicture } from '../art/cell-art';
import { chooseCellArt } from '../art/choose-cell-art';
import { pictureInPlace } from '../art/placed-picture';
import type { WorldView } from '../world-view';
import type { BillboardLook } from './billboard-look';
import { getMistKind, isPassingEffect, isUndiscoveredKind, showsNothing } from './cell-behavior';
import { type CellDescription, describeCell } from './cell-description';
import { describeCellScene, type MapState, shouldShowEntityBillboard } from './cell-scene';
import { logAsciiPlayerTileDebug } from './character-cell-log';
import { resolveDisplayModes } from './display-modes';
import { classifyTerrainSnapshot } from './floor-behavior';
import { getToldFloor, type TileUpdate } from './terrain-memory';
import {
  getGasBillboardKey,
  getPlayerUnderlayBillboardKey,
  getThingAtFeetBillboardKey,
  getTileKey,
  type TileKey,
} from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';
import { WallChamfers } from './wall-chamfers';

/** How long a new cell takes to fade in, in milliseconds. */
const TILE_REVEAL_DURATION_MS = 225;

/**
 * Names the parts that are used here, so that a caller can pass a smaller object than a whole
 * WorldView.
 */
type RendererParts = Pick<
  WorldView,
  | 'core'
  | 'terrainMemory'
  | 'darkCorridorWalls'
  | 'terminalDisplay'
  | 'tilesetLoader'
  | 'cellMeshes'
  | 'floorOcclusion'
  | 'entityBillboards'
  | 'effectTilePulse'
  | 'mist'
  | 'minimap'
>;

/** Turns what the game shows at a cell into the cell's faces and sprites. */
export class TileRenderer {
  /** Every cell that the game has shown. */
  readonly tileMap = new Map<TileKey, TileMeshRecord>();
  /** When the cells that are fading in began to, on the clock of the frames. */
  readonly tileRevealStartMs = new Map<TileKey, number>();
  private readonly wallChamfers: WallChamfers;

  constructor(private readonly view: RendererParts) {
    // Hands over the map itself, not a copy. That is why clearLevel empties tileMap in place.
    this.wallChamfers = new WallChamfers(view, this.tileMap);
  }

  /**
   * Drops the records and running fades of the old level. The meshes and sprites are held by other
   * parts of the view and are not touched here.
   */
  clearLevel(): void {
    this.wallChamfers.clearLevel();
    this.tileMap.clear();
    this.tileRevealStartMs.clear();
  }

  /**
   * The order counts: a ray that ends at a block leaves first, then the terrain is remembered, and
   * only then is the scene described, as that reads the memory.
   */
  updateTile(tile: TileUpdate): void {
    const { core, terrainMemory, effectTilePulse, darkCorridorWalls } = this.view;
    const own = terrainMemory.classifyTilePayload(tile);
    const map = this.readMapState();
    // Leaves before the minimap, the memory and the faces are touched, so the wall stays just as
    // it was. A terminal shows the ray's character all the same.
    if (!map.modes.isTerminal && endsAtBlock(tile, own)) return;
    const key = getTileKey(tile.x, tile.y);
    // Blank rock still has to be drawn where a dark corridor wall is shown.
    const isBlank = showsNothing(own, core.resolveRuntimeVersion()) && !darkCorridorWalls.isShownAt(tile);
    this.view.minimap.showCell(tile, own, isBlank);
    // An undiscovered cell says nothing about its ground, and remembering it would overwrite what
    // is known.
    if (!isUndiscoveredKind(own.effective.kind)) terrainMemory.rememberTile(tile, own);
    if (isBlank) {
      this.removeTile(key, tile);
      return;
    }
    const scene = describeCellScene(map, tile, own);
    const cell = describeCell(scene);
    const art = chooseCellArt(map);
    this.drawMesh(key, cell, map, art);
    this.view.mist.setCell(key, tile, scene.mist);
    // A passing effect leaves the sprites alone, so a monster does not vanish while a ray crosses
    // it. Mist settles them in any case.
    if (getMistKind(own) || !isPassingEffect(cell.record)) {
      this.drawSprite(key, tile, cell.standing, art);
      this.drawSprite(getPlayerUnderlayBillboardKey(key), tile, cell.beneath, art);
      this.drawSprite(getThingAtFeetBillboardKey(key), tile, cell.atFeet, art);
    }
    // Outside the condition above, so gas is put up or removed even by a passing effect.
    this.drawGas(key, tile, cell.inAir, art);
    // The colours of a terminal stay as they are.
    const effect = cell.record.materialKind === 'effect_swallow' ? 'swallow' : own.effectKind;
    // Null ends a pulse that an earlier update began here.
    effectTilePulse.setEffect(key, tile, map.modes.isTerminal || scene.mist ? null : effect);
    if (scene.isKnownPlayerTile) this.logPlayerTile(tile, own, cell.record);
  }

  /**
   * Asks what an update would give without drawing it; the memory of terrain is read but the
   * update is not added to it.
   */
  shouldShowEntityBillboard(tile: TileUpdate): boolean {
    const own = this.view.terrainMemory.classifyTilePayload(tile);
    return shouldShowEntityBillboard(describeCellScene(this.readMapState(), tile, own));
  }

  /** What stands there when the game shows a cell like this; null for nothing. */
  describeStandingSprite(tile: TileUpdate): BillboardLook | null {
    const own = this.view.terrainMemory.classifyTilePayload(tile);
    return describeCell(describeCellScene(this.readMapState(), tile, own)).standing;
  }

  pictureSprite(look: BillboardLook): SpritePicture {
    return pictureInPlace(chooseCellArt(this.readMapState()), look);
  }

  /** For every frame, after the cells that have changed are drawn. True while some are left for the next one. */
  refreshBlocksBesideChanges(): boolean {
    const { wallChamfers } = this;
    // Spares most of the work on a frame with nothing waiting: neither the map state nor the art
    // is built.
    if (!wallChamfers.hasBlocksBesideChanges) return false;
    const map = this.readMapState();
    wallChamfers.refreshBlocksBesideChanges(map, chooseCellArt(map));
    // Asked again, as one call may leave some blocks for the next frame.
    return wallChamfers.hasBlocksBesideChanges;
  }

  /** For every frame; `timeMs` is its time stamp. True while a cell fades in. */
  updateTileRevealFades(timeMs: number): boolean {
    // Deleting the current entry while looping over a Map is allowed and skips none of the others.
    for (const [key, startMs] of this.tileRevealStartMs) {
      // Held between 0 and 1: a frame's time stamp can be earlier than the start, which was read
      // from the clock later in the same frame.
      const progress = Math.min(1, Math.max(0, (timeMs - startMs) / TILE_REVEAL_DURATION_MS));
      // Fast at first, then slower: after a quarter of the time the cell is already at about 0.58.
      // A false result ends the fade early.
      const isFading = this.view.cellMeshes.setRevealOpacity(key, 1 - (1 - progress) ** 3);
      if (!isFading || progress === 1) this.tileRevealStartMs.delete(key);
    }
    return this.tileRevealStartMs.size > 0;
  }

  /** The picture for "here" in a menu: what the hero stands on, as the map shows it. */
  resolveLegacyHereChoicePreviewTileIndex(): number | null {
    const { core, entityBillboards } = this.view;
    const { monsterBillboards } = entityBillboards;
    const key = getTileKey(core.playerPos.x, core.playerPos.y);
    const { hasStandingSprites } = resolveDisplayModes(core);
    // Where sprites stand, the plain key is the one to ask; elsewhere it is the key for what lies
    // under the hero.
    const spriteKey = hasStandingSprites ? key : getPlayerUnderlayBillboardKey(key);
    // Tried from the top down: the thing at his feet, the sprite, the layer under the cell's tile,
    // the tile itself. As `??` passes over null and undefined only, tile 0 still counts as a
    // picture.
    const record = this.tileMap.get(key);
    return (
      toTableIndex(monsterBillboards.get(getThingAtFeetBillboardKey(key))?.userData.tileIndex) ??
      toTableIndex(monsterBillboards.get(spriteKey)?.userData.tileIndex) ??
      toTableIndex(record?.floorUnderlay?.tileIndex) ??
      toTableIndex(record?.tileIndex)
    );
  }

  /**
   * Put together anew on each call, so a change of mode, tileset or terminal size takes effect
   * with the next drawing.
   */
  private readMapState(): MapState {
    const { core, terrainMemory, terminalDisplay, tilesetLoader } = this.view;
    return {
      core,
      modes: resolveDisplayModes(core),
      memory: terrainMemory,
      tileset: tilesetLoader.loadedTileset,
      vultureTileset: tilesetLoader.vultureTileset,
      terminalOptions: terminalDisplay.terminalRenderOptionStates,
      terminalCellWidthPx: terminalDisplay.terminalRasterCellWidthPx,
    };
  }

  private drawMesh(key: TileKey, { isBlock, record }: CellDescription, map: MapState, art: CellArt): void {
    // Read before the new record replaces it; null marks a cell seen for the first time, the only
    // kind that fades in.
    const before = this.tileMap.get(key) ?? null;
    // First, as the walls beside it, by which a door is cut, follow what it is now.
    this.tileMap.set(key, record);
    if (isBlock) this.wallChamfers.drawBlock(record, map, art);
    else this.view.floorOcclusion.drawFloor(key, record, art.pictureFloor(record), art.pictureDoor?.(record));
    if (!before) {
      this.tileRevealStartMs.set(key, performance.now());
      // Hidden at once, as the first step of the fade may come only with a later frame.
      this.view.cellMeshes.setRevealOpacity(key, 0);
    }
    // Gets both records, the old one and the new one, so that the blocks around can be matched to
    // the change.
    this.wallChamfers.refreshNear(before, record, map.modes.isFirstPerson);
  }

  /**
   * A null look removes the sprite, so each layer is settled by one call whether or not something
   * is there.
   */
  private drawSprite(key: string, { x, y }: TileUpdate, look: BillboardLook | null, art: CellArt): void {
    const { entityBillboards } = this.view;
    if (look) entityBillboards.ensureMonsterBillboard(key, x, y, look, pictureInPlace(art, look));
    else entityBillboards.removeMonsterBillboard(key);
  }

  private drawGas(key: TileKey, { x, y }: TileUpdate, look: BillboardLook | null, art: CellArt): void {
    const { entityBillboards } = this.view;
    const gasKey = getGasBillboardKey(key);
    // Not every art can draw gas. Without pictureGas the result is undefined, and the gas sprite
    // is removed as if there were none.
    const picture = look && art.pictureGas?.(look);
    if (picture) entityBillboards.ensureMonsterBillboard(gasKey, x, y, look, picture);
    else entityBillboards.removeMonsterBillboard(gasKey);
  }

  /**
   * Leaves the terrain memory alone, so the ground is still known if the cell is shown again.
   */
  private removeTile(key: TileKey, tile: TileUpdate): void {
    const { cellMeshes, floorOcclusion, entityBillboards, effectTilePulse, mist } = this.view;
    const before = this.tileMap.get(key);
    this.tileMap.delete(key);
    this.tileRevealStartMs.delete(key);
    entityBillboards.removeMonsterBillboard(key);
    entityBillboards.removeMonsterBillboard(getGasBillboardKey(key));
    cellMeshes.removeCell(key);
    floorOcclusion.forgetGround(key);
    effectTilePulse.setEffect(key, tile, null);
    mist.setCell(key, tile, null);
    // The record is already gone from tileMap here, so the walls nearby see an empty cell. One
    // that was never drawn changes nothing for them.
    if (before) this.wallChamfers.refreshNear(before, null, this.view.core.isFpsMode());
  }

  /**
   * Sets what the game sent and how it was classified beside what was drawn, to trace where a
   * colour came from.
   */
  private logPlayerTile(tile: TileUpdate, own: GlyphCellClassification, drawn: TileMeshRecord): void {
    logAsciiPlayerTileDebug(this.view.core, 'update_tile_color_resolution', tile.x, tile.y, {
      glyph: tile.glyph,
      char: tile.char,
      color: tile.color,
      tileIndex: tile.tileIndex,
      behaviorKind: own.effective.kind,
      behaviorDisposition: own.disposition,
      behaviorTextColor: own.textColor,
      renderKind: getGlyphCatalogEntry(drawn.tileTextureSourceGlyph)?.kind,
      renderMaterialKind: drawn.materialKind,
      resolvedTileTextColor: drawn.glyphTextColor,
    });
  }
}

/** The game shows a ray also on the wall that it is thrown back from; one would see a hole there. */
function endsAtBlock(tile: TileUpdate, own: GlyphCellClassification): boolean {
  // Needs a floor told with this very update; remembered terrain does not count. A zap told to be
  // over a wall ends there, one over ice does not.
  const floor = isPassingEffect(own) && getToldFloor(tile);
  return floor ? classifyTerrainSnapshot(floor).isWall : false;
}
