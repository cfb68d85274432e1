import { Mesh } from 'three';
import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from '../scene/world-units';
import type { WorldView } from '../world-view';
import { isLootLikeBehavior, isMonsterLikeBehavior, isUndiscoveredKind } from './cell-behavior';
import { shouldShowEntityBillboard, updateCellBillboards } from './cell-billboards';
import { logAsciiPlayerTileDebug } from './character-cell-log';
import {
  type CellScene,
  type DrawnCell,
  describeCellScene,
  resolveDrawnCell,
  resolveFloorUnderlay,
} from './drawn-cell';
import type { TileUpdate } from './terrain-memory';
import { getTileKey, type TileKey } from './tile-key';
import type { CellMesh, TileMeshRecord } from './tile-mesh-record';

/** How long a new cell takes to fade in, in milliseconds. */
const TILE_REVEAL_DURATION_MS = 225;

type RendererParts = Pick<
  WorldView,
  | 'core'
  | 'stage'
  | 'terrainMemory'
  | 'tileTextures'
  | 'tilesetLoader'
  | 'glyphMaterials'
  | 'entityBillboards'
  | 'effectTilePulse'
  | 'terminalDisplay'
>;

/** Turns what the game shows at a cell into the cell's mesh and sprites. */
export class TileRenderer {
  /** The mesh of every cell that the game has shown. */
  readonly tileMap = new Map<TileKey, CellMesh>();
  /** When the cells that are fading in began to, on the clock of the frames. */
  readonly tileRevealStartMs = new Map<TileKey, number>();

  constructor(private readonly view: RendererParts) {}

  clearLevel(): void {
    for (const mesh of this.tileMap.values()) this.view.stage.scene.remove(mesh);
    this.tileMap.clear();
    this.tileRevealStartMs.clear();
  }

  updateTile(tile: TileUpdate): void {
    const { terrainMemory, glyphMaterials, effectTilePulse } = this.view;
    const own = terrainMemory.classifyTilePayload(tile);
    const key = getTileKey(tile.x, tile.y);
    if (isUndiscoveredKind(own.effective.kind)) {
      this.removeTile(key);
      return;
    }
    terrainMemory.rememberTile(tile, own);
    const scene = describeCellScene(this.view, tile, own);
    const drawn = resolveDrawnCell(this.view, scene);
    const isNew = !this.tileMap.has(key);
    const mesh = this.placeMesh(scene, drawn.behavior);
    Object.assign(mesh.userData, this.describeMesh(scene, drawn));
    glyphMaterials.applyGlyphMaterial(key, mesh);
    if (isNew) {
      this.tileRevealStartMs.set(key, performance.now());
      glyphMaterials.setRevealOpacity(key, 0);
    }
    updateCellBillboards(this.view, scene, drawn);
    if (own.effectKind) effectTilePulse.activeEffectTileKeys.add(key);
    if (scene.isKnownPlayerTile) this.logPlayerTile(scene, drawn);
  }

  shouldShowEntityBillboard(tile: TileUpdate): boolean {
    const own = this.view.terrainMemory.classifyTilePayload(tile);
    return shouldShowEntityBillboard(describeCellScene(this.view, tile, own));
  }

  /** For every frame; `timeMs` is its time stamp. */
  updateTileRevealFades(timeMs: number): void {
    for (const [key, startMs] of this.tileRevealStartMs) {
      const progress = Math.min(1, Math.max(0, (timeMs - startMs) / TILE_REVEAL_DURATION_MS));
      const isFading = this.view.glyphMaterials.setRevealOpacity(key, 1 - (1 - progress) ** 3);
      if (!isFading || progress === 1) this.tileRevealStartMs.delete(key);
    }
  }

  private logPlayerTile({ tile, own }: CellScene, { behavior, textColor }: DrawnCell): void {
    logAsciiPlayerTileDebug(this.view.core, 'update_tile_color_resolution', tile.x, tile.y, {
      glyph: tile.glyph,
      char: tile.char,
      color: tile.color,
      tileIndex: tile.tileIndex,
      behaviorKind: own.effective.kind,
      behaviorDisposition: own.disposition,
      behaviorTextColor: own.textColor,
      renderKind: behavior.effective.kind,
      renderMaterialKind: behavior.materialKind,
      resolvedTileTextColor: textColor,
    });
  }

  private removeTile(key: TileKey): void {
    const { stage, terrainMemory, glyphMaterials, entityBillboards } = this.view;
    const mesh = this.tileMap.get(key);
    if (mesh) stage.scene.remove(mesh);
    this.tileMap.delete(key);
    this.tileRevealStartMs.delete(key);
    terrainMemory.forgetFlatFeature(key);
    entityBillboards.removeMonsterBillboard(key);
    glyphMaterials.disposeGlyphOverlay(key);
  }

  private placeMesh({ key, tile }: CellScene, drawn: GlyphCellClassification): CellMesh {
    const { stage, glyphMaterials } = this.view;
    const isBlock = drawn.geometryKind === 'wall';
    const geometry = isBlock ? stage.wallGeometry : stage.floorGeometry;
    let mesh = this.tileMap.get(key);
    if (!mesh) {
      mesh = new Mesh(geometry, glyphMaterials.getMaterialByKind(drawn.materialKind)) as unknown as CellMesh;
      this.tileMap.set(key, mesh);
      stage.scene.add(mesh);
    }
    mesh.geometry = geometry;
    mesh.position.set(
      tile.x * WORLD_TILE_SIZE,
      -tile.y * WORLD_TILE_SIZE,
      isBlock ? WORLD_WALL_HEIGHT / 2 : 0,
    );
    return mesh;
  }

  private describeMesh(scene: CellScene, drawn: DrawnCell): TileMeshRecord {
    const { tile, own } = scene;
    const { behavior } = drawn;
    return {
      tileX: tile.x,
      tileY: tile.y,
      sourceGlyph: tile.glyph,
      glyphChar: own.glyphChar,
      glyphDarkenFactor: own.darkenFactor,
      disposition: own.disposition,
      effectKind: own.effectKind,
      isMonsterLikeCharacter: isMonsterLikeBehavior(own),
      isLootLikeCharacter: isLootLikeBehavior(own),
      isWall: behavior.isWall,
      materialKind: behavior.materialKind,
      tileTextureSourceGlyph: behavior.effective.glyph,
      tileIndex: behavior.effective.tileIndex,
      tileUseBackgroundReferenceTile: behavior.useBackgroundReferenceTile ?? false,
      floorUnderlay: resolveFloorUnderlay(this.view, scene, behavior),
      drawnGlyphChar: drawn.glyphChar,
      glyphTextColor: drawn.textColor,
      glyphBackgroundColor: drawn.backgroundColor,
      drawnDarkenFactor: behavior.darkenFactor,
      hasGlyphBorder: scene.isFps,
    };
  }
}
