import type { MeshBasicMaterial } from 'three';
import { getBloodGroundPixelsPerTile } from '../../../config/blood-detail';
import type { ClientOptions } from '../../../config/client-options';
import { isOpeningGlyph } from '../../../glyphs/cmap-terrain';
import { MAP_WIDTH } from '../../map/map-size';
import { isLiquid } from '../../map/shores';
import { getTileKey } from '../../map/tile-key';
import type { TileMeshRecord } from '../../map/tile-mesh-record';
import type { WorldView } from '../../world-view';
import { createBloodGroundColorLut } from './blood-colors';
import type { DamageParticle } from './blood-droplets';
import { BloodGrid, getMapCell } from './blood-grid';
import { type BloodGroundImpact, paintBloodGroundImpact } from './blood-impact';
import { createBloodGroundMaterial } from './blood-material';
import { BloodOverlay } from './blood-overlay';
import {
  describeDirectHit,
  describeDropletLanding,
  describeShardLanding,
  type FallenShard,
} from './blood-presets';
import { type BloodGroundCacheSnapshot, packBlood, unpackBlood } from './blood-snapshot';
import type { DamageEffectKind } from './effect-options';

/** The blood that stays on the floors of a level. */
export class BloodGround {
  /** Null until blood is spilt on the level. */
  private grid: BloodGrid | null = null;
  private overlay: BloodOverlay | null = null;
  /** Null until it is needed, and after another colour was chosen. */
  private colors: Uint32Array | null = null;
  /** Serves all levels, as it takes long to make. */
  private material: MeshBasicMaterial | null = null;
  private hasFailed = false;

  constructor(
    readonly view: Pick<WorldView, 'core' | 'stage' | 'vignette' | 'tileRenderer' | 'cellMeshes'>,
  ) {}

  paintBloodGroundFromDirectHit(
    x: number,
    y: number,
    amount: number,
    kind: DamageEffectKind,
    angle: number,
  ): void {
    this.paint(describeDirectHit(x, y, amount, kind, angle), 1);
  }

  paintBloodGroundFromParticleImpact(droplet: DamageParticle, intensity: number): void {
    this.paint(describeDropletLanding(droplet), intensity);
  }

  paintBloodGroundFromShardImpact(shard: FallenShard, speed: number, intensity = 1): void {
    this.paint(describeShardLanding(shard, speed), intensity);
  }

  /** For every frame, after all that paint. */
  syncBloodGroundTexture({ needsGround = true } = {}): void {
    const { grid, overlay } = this;
    if (!grid || !overlay) return;
    const { core } = this.view;
    for (const cell of grid.bloodyCells) {
      if (needsGround && !this.hasGround(cell)) {
        overlay.hideCell(cell);
        grid.changedCells.add(cell);
      } else if (grid.changedCells.has(cell)) {
        this.colors ??= createBloodGroundColorLut(core.clientOptions);
        overlay.showCell(grid, cell, this.colors);
        grid.changedCells.delete(cell);
      }
    }
    overlay.setVisible(core.clientOptions.bloodGround && !core.isTerminalDisplayMode());
  }

  /** The hero forgets the floor of a dark room as soon as he is gone, and remembers nothing where he hasn't been. */
  private hasGround(cell: number): boolean {
    const { x, y } = getMapCell(cell);
    const ground = this.view.tileRenderer.tileMap.get(getTileKey(x, y));
    return ground !== undefined && !isLiquid(ground) && !leadsDown(ground);
  }

  /** In the colours that are chosen now, and also after the GPU has lost what it was sent. */
  refreshActiveBloodGroundVisuals(): void {
    this.colors = null;
    this.grid?.markAllChanged();
  }

  /** Null for a clean level, and for one that there is no memory left for. */
  captureActiveBloodGroundCacheSnapshot(): BloodGroundCacheSnapshot | null {
    if (!this.grid?.bloodyCells.size) return null;
    try {
      return packBlood(this.grid);
    } catch {
      return null;
    }
  }

  /** What was spilt since the hero came back stays. */
  restoreBloodGroundCacheSnapshot(snapshot: BloodGroundCacheSnapshot): void {
    const grid = this.ensureGrid();
    if (grid?.pixelsPerCell === snapshot.pixelsPerCell) unpackBlood(snapshot, grid);
  }

  clearLevel(): void {
    this.grid = null;
    this.overlay?.clear();
  }

  dispose(): void {
    this.grid = null;
    this.overlay?.dispose();
    this.overlay = null;
    this.material?.dispose();
    this.material = null;
  }

  private paint(impact: BloodGroundImpact | null, intensity: number): void {
    if (!impact || !this.view.core.clientOptions.bloodGround) return;
    const grid = this.ensureGrid();
    if (grid) paintBloodGroundImpact(grid, impact, intensity);
  }

  /** Null where the device has no memory left for it; the game goes on without blood. */
  private ensureGrid(): BloodGrid | null {
    if (this.grid || this.hasFailed) return this.grid;
    const { core, stage } = this.view;
    const { maxTextureSize } = stage.renderer.capabilities;
    const pixelsPerCell = resolvePixelsPerCell(core.clientOptions.bloodDetail, maxTextureSize);
    try {
      this.ensureOverlay(pixelsPerCell);
      this.grid = new BloodGrid(pixelsPerCell);
    } catch (error) {
      this.hasFailed = true;
      console.warn('Blood on the ground cannot be drawn.', error);
    }
    return this.grid;
  }

  private ensureOverlay(pixelsPerCell: number): void {
    if (this.overlay?.pixelsPerCell === pixelsPerCell) return;
    this.overlay?.dispose();
    this.material ??= createBloodGroundMaterial(this.view.vignette);
    this.overlay = new BloodOverlay(this.view, this.material, pixelsPerCell);
  }
}

/** Over an opening, blood would hang in the air. */
function leadsDown({ materialKind, tileTextureSourceGlyph }: TileMeshRecord): boolean {
  return ['stairs_down', 'air', 'cloud'].includes(materialKind) || isOpeningGlyph(tileTextureSourceGlyph);
}

/** As fine as the player wants it, or as the GPU can hold. */
export function resolvePixelsPerCell(detail: ClientOptions['bloodDetail'], maxTextureSize: number): number {
  let pixelsPerCell = getBloodGroundPixelsPerTile(detail);
  while (pixelsPerCell * MAP_WIDTH > maxTextureSize && pixelsPerCell > 1) pixelsPerCell /= 2;
  return pixelsPerCell;
}
