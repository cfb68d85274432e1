import type { MeshBasicMaterial } from 'three';
import { getBloodGroundPixelsPerTile } from '../../../config/blood-detail';
import type { ClientOptions } from '../../../config/client-options';
import { MAP_HEIGHT, MAP_WIDTH } from '../../map/map-size';
import type { WorldView } from '../../world-view';
import { createBloodGroundColorLut } from './blood-colors';
import type { DamageParticle } from './blood-droplets';
import { BloodGrid } from './blood-grid';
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

export type { FallenShard };

interface LevelBlood {
  grid: BloodGrid;
  overlay: BloodOverlay;
}

/** The blood that stays on the floors of a level. */
export class BloodGround {
  /** Null until blood is spilt on the level. */
  private level: LevelBlood | null = null;
  /** Null until it is needed, and after another colour was chosen. */
  private colors: Uint32Array | null = null;
  /** Serves all levels, as it takes long to make. */
  private material: MeshBasicMaterial | null = null;
  private hasFailed = false;

  constructor(readonly view: Pick<WorldView, 'core' | 'stage' | 'vignette' | 'cameras'>) {}

  /**
   * A rehearsal while the game still loads: code and shader are slow when they run for the first time, and the first
   * blow would be seen to falter.
   */
  prepare(): void {
    const { stage, cameras } = this.view;
    this.paintBloodGroundFromDirectHit(MAP_WIDTH / 2, MAP_HEIGHT / 2, 20, 'defeat', 0);
    this.level?.overlay.compile(stage, cameras.camera);
    this.clearLevel();
  }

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
  syncBloodGroundTexture(): void {
    if (!this.level) return;
    const { core } = this.view;
    const { grid, overlay } = this.level;
    if (grid.changedCells.size > 0) {
      this.colors ??= createBloodGroundColorLut(core.clientOptions);
      for (const cell of grid.changedCells) overlay.showCell(cell, this.colors);
      grid.changedCells.clear();
    }
    overlay.setVisible(core.clientOptions.bloodGround && !core.isTerminalDisplayMode());
  }

  /** In the colours that are chosen now, and also after the GPU has lost what it was sent. */
  refreshActiveBloodGroundVisuals(): void {
    this.colors = null;
    this.level?.grid.markAllChanged();
  }

  /** Null for a clean level, and for one that there is no memory left for. */
  captureActiveBloodGroundCacheSnapshot(): BloodGroundCacheSnapshot | null {
    if (!this.level?.grid.bloodyCells.size) return null;
    try {
      return packBlood(this.level.grid);
    } catch {
      return null;
    }
  }

  /** What was spilt since the hero came back stays. */
  restoreBloodGroundCacheSnapshot(snapshot: BloodGroundCacheSnapshot): void {
    const level = this.ensureLevel();
    if (level?.grid.pixelsPerCell === snapshot.pixelsPerCell) unpackBlood(snapshot, level.grid);
  }

  clearLevel(): void {
    this.level?.overlay.dispose();
    this.level = null;
  }

  dispose(): void {
    this.clearLevel();
    this.material?.dispose();
    this.material = null;
  }

  private paint(impact: BloodGroundImpact | null, intensity: number): void {
    if (!impact || !this.view.core.clientOptions.bloodGround) return;
    const level = this.ensureLevel();
    if (level) paintBloodGroundImpact(level.grid, impact, intensity);
  }

  /** Null where the device has no memory left for it; the game goes on without blood. */
  private ensureLevel(): LevelBlood | null {
    if (this.level || this.hasFailed) return this.level;
    const { core, stage, vignette } = this.view;
    const { maxTextureSize } = stage.renderer.capabilities;
    this.material ??= createBloodGroundMaterial(vignette);
    try {
      const grid = new BloodGrid(resolvePixelsPerCell(core.clientOptions.bloodDetail, maxTextureSize));
      this.level = { grid, overlay: new BloodOverlay(stage, this.material, grid) };
    } catch (error) {
      this.hasFailed = true;
      console.warn('Blood on the ground cannot be drawn.', error);
    }
    return this.level;
  }
}

/** As fine as the player wants it, or as the GPU can hold. */
export function resolvePixelsPerCell(detail: ClientOptions['bloodDetail'], maxTextureSize: number): number {
  let pixelsPerCell = getBloodGroundPixelsPerTile(detail);
  while (pixelsPerCell * MAP_WIDTH > maxTextureSize && pixelsPerCell > 1) pixelsPerCell /= 2;
  return pixelsPerCell;
}
