/*
 * Draws the blood of the map as one mesh with one large picture on it. Showing a cell turns its
 * values into colours, sends that square of the picture, and lays quads over the strips that hold
 * blood. The map from cells to quads tells what is on screen, and hiding or clearing works from
 * it. The two pixel buffers are shared by all cells, so one cell has to be sent before the next is
 * read.
 */
import type { MeshBasicMaterial } from 'three';
import { MAP_HEIGHT, MAP_WIDTH } from '../../map/map-size';
import { PICTURE_CORNERS } from '../../scene/cell-faces';
import { type Quad, QuadMesh } from '../../scene/quad-mesh';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { WorldView } from '../../world-view';
import { type BloodGrid, getMapCell } from './blood-grid';
import { type BloodSheet, createBloodSheet } from './blood-sheet';
import { type BloodStrip, STRIP_HEIGHT } from './blood-squares';

/** Above the floor, in world units. */
const OVERLAY_Z = 0.012;
const RENDER_ORDER = 111;

/**
 * Shows the blood on the floors. Only the parts with blood on them are drawn. It serves all levels, as the GPU takes long
 * to make room for so large a picture.
 */
export class BloodOverlay {
  private readonly mesh: QuadMesh;
  private readonly sheet: BloodSheet;
  // One cell on its way to the screen.
  private readonly square: Uint16Array;
  /**
   * Looks at the same memory as the bytes given to the sheet, so what is written here is what the
   * sheet sends. A new array in its place would cut that tie.
   */
  private readonly pixels: Uint32Array;
  /** By their cells. */
  private readonly shownStrips = new Map<number, Quad[]>();

  constructor(
    private readonly view: Pick<WorldView, 'stage' | 'cellMeshes'>,
    material: MeshBasicMaterial,
    readonly pixelsPerCell: number,
  ) {
    const [width, height] = [MAP_WIDTH * pixelsPerCell, MAP_HEIGHT * pixelsPerCell];
    const bytes = new Uint8ClampedArray(4 * pixelsPerCell ** 2);
    this.square = new Uint16Array(pixelsPerCell ** 2);
    this.pixels = new Uint32Array(bytes.buffer);
    this.sheet = createBloodSheet(view.stage, { width, height, squareSize: pixelsPerCell }, bytes);
    material.map = this.sheet.texture;
    this.mesh = new QuadMesh(material, ['position', 'uv']);
    this.mesh.renderOrder = RENDER_ORDER;
    view.cellMeshes.addMesh(this.mesh);
  }

  setVisible(isVisible: boolean): void {
    // Counts the strips only when called: after the first cell is shown, it takes another call to
    // make the mesh visible.
    this.mesh.visible = isVisible && this.shownStrips.size > 0;
  }

  showCell(grid: BloodGrid, cell: number, colors: Uint32Array): void {
    const { square, pixels } = this;
    grid.readCell(cell, square);
    for (let index = 0; index < pixels.length; index += 1) pixels[index] = colors[square[index]];
    this.sendPixels(cell);
    // When only the thickness changed, the new pixels are enough and the quads stay.
    if (!this.shownStrips.has(cell) || grid.squares.changedCells.has(cell)) {
      this.showStrips(cell, grid.squares.takeStrips(cell));
    }
  }

  hideCell(cell: number): void {
    this.showStrips(cell, []);
    // Needed after showStrips, which leaves an empty list behind; with that entry the cell would
    // still count as shown.
    this.shownStrips.delete(cell);
  }

  /** For the next level. */
  clear(): void {
    this.pixels.fill(0);
    // Blanks the squares while the map still knows which cells were shown.
    for (const cell of this.shownStrips.keys()) this.sendPixels(cell);
    this.shownStrips.clear();
    this.mesh.empty();
  }

  private sendPixels(cell: number): void {
    const [column, row] = [cell % MAP_WIDTH, Math.floor(cell / MAP_WIDTH)];
    this.sheet.showSquare(column * this.pixelsPerCell, row * this.pixelsPerCell);
  }

  dispose(): void {
    this.view.cellMeshes.removeMesh(this.mesh);
    this.sheet.texture.dispose();
  }

  private showStrips(cell: number, strips: readonly BloodStrip[]): void {
    for (const quad of this.shownStrips.get(cell) ?? []) this.mesh.removeQuad(quad);
    this.shownStrips.set(
      cell,
      strips.map((strip) => this.addQuad(cell, strip)),
    );
  }

  private addQuad(cell: number, { left, bottom, length }: BloodStrip): Quad {
    const { x, y } = getMapCell(cell);
    const quad = this.mesh.addQuad(x, y);
    const corners: number[] = [];
    const pictureCorners: number[] = [];
    for (let corner = 0; corner < PICTURE_CORNERS.length; corner += 2) {
      const x = left + PICTURE_CORNERS[corner] * length;
      const y = bottom + PICTURE_CORNERS[corner + 1] * STRIP_HEIGHT;
      // Cells have their middle on whole coordinates, and strips are measured from the map's
      // south-west corner. On a map 21 rows high, a bottom of 0 becomes -20.5, the southern edge
      // of row 20.
      corners.push((x - 0.5) * WORLD_TILE_SIZE, (y + 0.5 - MAP_HEIGHT) * WORLD_TILE_SIZE, OVERLAY_Z);
      pictureCorners.push(x / MAP_WIDTH, y / MAP_HEIGHT);
    }
    this.mesh.setValues(quad, 'position', corners);
    this.mesh.setValues(quad, 'uv', pictureCorners);
    return quad;
  }
}
