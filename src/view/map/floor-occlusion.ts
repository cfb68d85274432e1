import { DIRECTIONS } from '../../config/directions';
import type { Picture, UprightPicture } from '../art/cell-art';
import type { WorldView } from '../world-view';
import {
  computeFloorBlockAmbientOcclusionMasks,
  type FindWall,
  type OccludingWall,
} from './floor-occlusion-masks';
import { type GroundShadow, NO_SHADOW, shadeFloorPicture } from './floor-occlusion-picture';
import { canHaveShore, findShore, NO_SHORE } from './shores';
import { getTileKey, type TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';
import { findBlockCuts } from './wall-corners';

interface ShadedGround {
  record: TileMeshRecord;
  /** Without its shadow. */
  picture: Picture;
  shadow: GroundShadow;
  /** Of the picture that is drawn. */
  drawnKey: string;
  draw(picture: Picture): void;
}

const WHOLE_WALL: OccludingWall = { cutCorners: 0, insets: null };

/**
 * Draws floors and what is seen of the ground beside blocks, with ambient occlusion where they meet a wall and banks
 * where water ends. These are part of the pictures: a frame costs no more.
 */
export class FloorOcclusion {
  private readonly grounds = new Map<TileKey, ShadedGround>();
  /** Cells of water, lava and open air. */
  private readonly shores = new Set<TileKey>();
  /** New, or near a cell that looks different now. */
  private readonly changedCells = new Set<TileKey>();
  // The modes for which the shadows were made.
  private wereInFirstPerson = false;
  private wereShown = false;

  constructor(private readonly view: Pick<WorldView, 'core' | 'cellMeshes'>) {}

  /** `standing` are pictures on the floor. */
  drawFloor(
    key: TileKey,
    record: TileMeshRecord,
    picture: Picture,
    standing?: readonly UprightPicture[] | null,
  ): void {
    this.drawGround(record, picture, (shaded) =>
      this.view.cellMeshes.drawFloor(key, record, shaded, standing ?? []),
    );
  }

  /** `draw` is called again whenever the shadow changes, until the cell is drawn otherwise. */
  drawGround(record: TileMeshRecord, picture: Picture, draw: ShadedGround['draw']): void {
    const { core } = this.view;
    const key = getTileKey(record.tileX, record.tileY);
    // Its neighbours may still change in this frame.
    const known = this.grounds.get(key);
    const shadow = known?.shadow ?? NO_SHADOW;
    const hadBanks = this.shores.has(key);
    this.forgetGround(key);
    const hasBanks = canHaveShore(record) && core.clientOptions.tilesetMode === 'tiles';
    if (!hasBanks && !this.hasShadows()) {
      draw(picture);
      return;
    }
    if (hasBanks) this.shores.add(key);
    const shaded = shadeFloorPicture(picture, shadow, core.isFpsMode());
    draw(shaded);
    this.grounds.set(key, { record, picture, shadow, drawnKey: shaded.key, draw });
    if (!known || hasBanks !== hadBanks) this.changedCells.add(key);
  }

  /** The cell shows no ground any more. */
  forgetGround(key: TileKey): void {
    this.grounds.delete(key);
    this.shores.delete(key);
  }

  private hasShadows(): boolean {
    const { core } = this.view;
    return core.clientOptions.blockAmbientOcclusion && !core.isTerminalDisplayMode();
  }

  /** After a cell has changed in any way. */
  refreshBanksNear(x: number, y: number): void {
    if (this.shores.size === 0) return;
    for (const { dx, dy } of DIRECTIONS) {
      const key = getTileKey(x + dx, y + dy);
      if (this.shores.has(key)) this.changedCells.add(key);
    }
  }

  /** After a wall came or went, or in first person anything that decides how walls and doors are cut. */
  refreshFloorBlockAmbientOcclusionNear(x: number, y: number): void {
    if (this.grounds.size === 0) return;
    const reach = this.view.core.isFpsMode() ? 2 : 1;
    for (let row = y - reach; row <= y + reach; row += 1) {
      for (let column = x - reach; column <= x + reach; column += 1) {
        this.changedCells.add(getTileKey(column, row));
      }
    }
  }

  clearFloorBlockAmbientOcclusion(): void {
    this.grounds.clear();
    this.shores.clear();
    this.changedCells.clear();
  }

  /** For every frame, after all that changes cells. */
  update(): void {
    this.noteModes(this.view.core.isFpsMode(), this.hasShadows());
    if (this.changedCells.size === 0) return;
    for (const key of this.changedCells) this.refreshFloorBlockAmbientOcclusionAt(key);
    this.changedCells.clear();
  }

  private noteModes(isFirstPerson: boolean, areShown: boolean): void {
    if (isFirstPerson === this.wereInFirstPerson && areShown === this.wereShown) return;
    this.wereInFirstPerson = isFirstPerson;
    this.wereShown = areShown;
    for (const key of this.grounds.keys()) this.changedCells.add(key);
  }

  private refreshFloorBlockAmbientOcclusionAt(key: TileKey): void {
    const ground = this.grounds.get(key);
    if (!ground) return;
    ground.shadow = this.computeShadow(ground.record);
    const shaded = shadeFloorPicture(ground.picture, ground.shadow, this.view.core.isFpsMode());
    if (shaded.key === ground.drawnKey) return;
    ground.draw(shaded);
    ground.drawnKey = shaded.key;
  }

  private computeShadow(ground: TileMeshRecord): GroundShadow {
    const { core, cellMeshes } = this.view;
    const cells = { get: (key: TileKey) => cellMeshes.getRecord(key) };
    const isFirstPerson = core.isFpsMode();
    const findWall: FindWall = (columns, rows) => {
      const cell = cells.get(getTileKey(ground.tileX + columns, ground.tileY + rows));
      if (!cell?.isWall) return null;
      return isFirstPerson ? findBlockCuts(cells, cell) : WHOLE_WALL;
    };
    const shore = this.shores.has(getTileKey(ground.tileX, ground.tileY))
      ? findShore(ground, cells)
      : NO_SHORE;
    if (!this.hasShadows()) return { ...NO_SHADOW, shore };
    return {
      masks: computeFloorBlockAmbientOcclusionMasks(findWall),
      door: isFirstPerson && ground.isWall ? findBlockCuts(cells, ground).insets : null,
      shore,
    };
  }
}
