import type { Camera, MeshBasicMaterial } from 'three';
import { MAP_HEIGHT, MAP_WIDTH } from '../../map/map-size';
import { FLOOR_FACE } from '../../scene/cell-faces';
import { QuadMesh } from '../../scene/quad-mesh';
import type { SceneStage } from '../../scene/scene-stage';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { BloodGrid } from './blood-grid';
import { type BloodSheet, createBloodSheet } from './blood-sheet';

/** Above the floor, in world units. */
const OVERLAY_Z = 0.012;
const RENDER_ORDER = 111;

/** Shows a level's blood on its floors. Only cells with blood on them are drawn. */
export class BloodOverlay {
  private readonly mesh: QuadMesh;
  private readonly sheet: BloodSheet;
  // One cell on its way to the screen.
  private readonly square: Uint16Array;
  private readonly pixels: Uint32Array;
  private readonly shownCells = new Set<number>();

  constructor(
    stage: SceneStage,
    material: MeshBasicMaterial,
    private readonly grid: BloodGrid,
  ) {
    const { width, height, pixelsPerCell } = grid;
    const bytes = new Uint8ClampedArray(4 * pixelsPerCell ** 2);
    this.square = new Uint16Array(pixelsPerCell ** 2);
    this.pixels = new Uint32Array(bytes.buffer);
    this.sheet = createBloodSheet(stage, { width, height, squareSize: pixelsPerCell }, bytes);
    material.map = this.sheet.texture;
    this.mesh = new QuadMesh(material, ['position', 'uv']);
    this.mesh.renderOrder = RENDER_ORDER;
    stage.scene.add(this.mesh);
  }

  compile(stage: SceneStage, camera: Camera): void {
    this.mesh.compile(stage, camera);
  }

  setVisible(isVisible: boolean): void {
    this.mesh.visible = isVisible && this.shownCells.size > 0;
  }

  showCell(cell: number, colors: Uint32Array): void {
    const { square, pixels } = this;
    const { pixelsPerCell } = this.grid;
    this.grid.readCell(cell, square);
    for (let index = 0; index < pixels.length; index += 1) pixels[index] = colors[square[index]];
    const column = cell % MAP_WIDTH;
    const row = Math.floor(cell / MAP_WIDTH);
    this.sheet.showSquare(column * pixelsPerCell, row * pixelsPerCell);
    if (!this.shownCells.has(cell)) this.addQuad(cell, column, row);
  }

  dispose(): void {
    this.mesh.removeFromParent();
    this.mesh.empty();
    this.sheet.texture.dispose();
  }

  /** Rows count from the south. */
  private addQuad(cell: number, column: number, row: number): void {
    this.shownCells.add(cell);
    const quad = this.mesh.addQuad();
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
