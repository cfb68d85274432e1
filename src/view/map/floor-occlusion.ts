import type { Picture } from '../art/cell-art';
import type { WorldView } from '../world-view';
import { computeFloorBlockAmbientOcclusionMasks, type OcclusionMasks } from './floor-occlusion-masks';
import { shadeFloorPicture } from './floor-occlusion-picture';
import { getTileKey, type TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';

interface ShadedFloor {
  record: TileMeshRecord;
  /** Without its shadow. */
  picture: Picture;
  masks: OcclusionMasks;
}

/** Draws the floors, with soft shadows where they meet a wall. These are part of the pictures: a frame costs no more. */
export class FloorOcclusion {
  private readonly floors = new Map<TileKey, ShadedFloor>();
  /** Beside walls that came or went. */
  private readonly changedCells = new Set<TileKey>();

  constructor(private readonly view: Pick<WorldView, 'core' | 'cellMeshes'>) {}

  drawFloor(key: TileKey, record: TileMeshRecord, picture: Picture): void {
    const { core, cellMeshes } = this.view;
    if (!core.clientOptions.blockAmbientOcclusion || core.isTerminalDisplayMode()) {
      this.floors.delete(key);
      cellMeshes.drawFloor(key, record, picture);
      return;
    }
    const masks = this.computeMasks(record);
    cellMeshes.drawFloor(key, record, shadeFloorPicture(picture, masks, core.isFpsMode()));
    this.floors.set(key, { record, picture, masks });
  }

  /** After a wall came or went. */
  refreshFloorBlockAmbientOcclusionNear(x: number, y: number): void {
    if (this.floors.size === 0) return;
    for (let row = y - 1; row <= y + 1; row += 1) {
      for (let column = x - 1; column <= x + 1; column += 1) this.changedCells.add(getTileKey(column, row));
    }
  }

  clearFloorBlockAmbientOcclusion(): void {
    this.floors.clear();
    this.changedCells.clear();
  }

  /** For every frame, after all that changes cells. */
  update(): void {
    if (this.changedCells.size === 0) return;
    for (const key of this.changedCells) this.refreshFloorBlockAmbientOcclusionAt(key);
    this.changedCells.clear();
  }

  private refreshFloorBlockAmbientOcclusionAt(key: TileKey): void {
    const floor = this.floors.get(key);
    if (!floor) return;
    const { record, picture, masks } = floor;
    if (this.view.cellMeshes.getRecord(key) !== record) this.floors.delete(key);
    else if (!isSameShadow(this.computeMasks(record), masks)) this.drawFloor(key, record, picture);
  }

  private computeMasks({ tileX, tileY }: TileMeshRecord): OcclusionMasks {
    const { cellMeshes } = this.view;
    return computeFloorBlockAmbientOcclusionMasks((columns, rows) =>
      cellMeshes.getRecord(getTileKey(tileX + columns, tileY + rows))?.isWall
        ? { cutCorners: 0, insets: null }
        : null,
    );
  }
}

function isSameShadow(one: OcclusionMasks, other: OcclusionMasks): boolean {
  return (
    one.edgeMask === other.edgeMask &&
    one.cornerMask === other.cornerMask &&
    one.edgeCutMask === other.edgeCutMask &&
    one.edgeTerminalMask === other.edgeTerminalMask
  );
}
