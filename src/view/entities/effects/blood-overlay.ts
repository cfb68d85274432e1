import type { MeshBasicMaterial } from 'three';
import { MAP_HEIGHT, MAP_WIDTH } from '../../map/map-size';
import { FLOOR_FACE } from '../../scene/cell-faces';
import { type Quad, QuadMesh } from '../../scene/quad-mesh';
import type { SceneStage } from '../../scene/scene-stage';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { BloodGrid } from './blood-grid';
import { type BloodSheet, createBloodSheet } from './blood-sheet';

/** Above the floor, in world units. */
const OVERLAY_Z = 0.012;
const RENDER_ORDER = 111;

/**
 * Shows the blood on the floors. Only cells with blood on them are drawn. It serves all levels, as the GPU takes long to
 * make room for so large a picture.
 */
export class BloodOverlay {
  private readonly mesh: QuadMesh;
  private readonly sheet: BloodSheet;
  // One cell on its way to the screen.
  private readonly square: Uint16Array;
  private readonly pixels: Uint32Array;
  private readonly shownCells = new Map<number, Quad>();

  constructor(
    stage: SceneStage,
    material: MeshBasicMaterial,
    readonly pixelsPerCell: number,
  ) {
    const [width, height] = [MAP_WIDTH * pixelsPerCell, MAP_HEIGHT * pixelsPerCell];
    const bytes = new Uint8ClampedArray(4 * pixelsPerCell ** 2);
    this.square = new Uint16Array(pixelsPerCell ** 2);
    this.pixels = new Uint32Array(bytes.buffer);
    this.sheet = createBloodSheet(stage, { width, height, squareSize: pixelsPerCell }, bytes);
    material.map = this.sheet.texture;
    this.mesh = new QuadMesh(material, ['position', 'uv']);
    this.mesh.renderOrder = RENDER_ORDER;
    stage.scene.add(this.mesh);
  }

  setVisible(isVisible: boolean): void {
    this.mesh.visible = isVisible && this.shownCells.size > 0;
  }

  showCell(grid: BloodGrid, cell: number, colors: Uint32Array): void {
    const { square, pixels } = this;
    grid.readCell(cell, square);
    for (let index = 0; index < pixels.length; index += 1) pixels[index] = colors[square[index]];
    this.sendPixels(cell);
    if (!this.shownCells.has(cell)) this.addQuad(cell);
  }

  isShown(cell: number): boolean {
    return this.shownCells.has(cell);
  }

  hideCell(cell: number): void {
    const quad = this.shownCells.get(cell);
    if (!quad) return;
    this.mesh.removeQuad(quad);
    this.shownCells.delete(cell);
  }

  /** For the next level. */
  clear(): void {
    this.pixels.fill(0);
    for (const cell of this.shownCells.keys()) this.sendPixels(cell);
    this.shownCells.clear();
    this.mesh.empty();
  }

  private sendPixels(cell: number): void {
    const { column, row } = getPlace(cell);
    this.sheet.showSquare(column * this.pixelsPerCell, row * this.pixelsPerCell);
  }

  dispose(): void {
    this.mesh.removeFromParent();
    this.mesh.empty();
    this.sheet.texture.dispose();
  }

  private addQuad(cell: number): void {
    const { column, row } = getPlace(cell);
    const quad = this.mesh.addQuad();
    this.shownCells.set(cell, quad);
    const { corners, pictureCorners } = FLOOR_FACE;
    const place = [column * WORLD_TILE_SIZE, (row + 1 - MAP_HEIGHT) * WORLD_TILE_SIZE, OVERLAY_Z];
    this.mesh.setValues(
      quad,
      'position',
      corners.map((value, index) => value + place[index % 3]),
    );
    this.mesh.setValues(
      quad,
      'uv',
      pictureCorners.map((value, index) =>
        index % 2 === 0 ? (column + value) / MAP_WIDTH : (row + value) / MAP_HEIGHT,
      ),
    );
  }
}

/** Rows count from the south. */
function getPlace(cell: number) {
  return { column: cell % MAP_WIDTH, row: Math.floor(cell / MAP_WIDTH) };
}
