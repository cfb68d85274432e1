import type { Color } from 'three';
import type { BlockPictures, Picture, UprightPicture } from '../art/cell-art';
import type { BaseMaterialKey } from '../scene/base-colors';
import type { CutBlockFace } from '../scene/block-shapes';
import {
  BLOCK_SIDE_FACES,
  BLOCK_TOP_FACE,
  type CellFace,
  FLOOR_FACE,
  LOW_BLOCK_SIDE_FACES,
  LOW_BLOCK_TOP_FACE,
} from '../scene/cell-faces';
import { createPictureArrayMaterial } from '../scene/picture-array-material';
import { type Quad, QuadMesh } from '../scene/quad-mesh';
import { WORLD_TILE_SIZE } from '../scene/world-units';
import type { WorldView } from '../world-view';
import {
  type DrawnCell,
  type DrawnFace,
  findOpaqueShape,
  type PictureSheet,
  takeOverQuads,
} from './drawn-cell';
import { HiddenCells } from './hidden-cells';
import { PictureLayers } from './picture-layers';
import { getTileKey, type TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';

/** Without a picture, the face has the colour of `plainKind`, or else of the cell's kind. */
type FacePicture = [shape: CellFace, picture: Picture | null, plainKind?: BaseMaterialKey];

/** A block past which one sees. */
export interface CutBlock {
  faces: readonly CutBlockFace[];
  /** What is seen where the block was cut away, or through its holes. */
  ground: Picture;
  /** The colour of cut corners where sides have no picture. */
  bevelKind: BaseMaterialKey;
}

const PLAIN_CELL = { isBlock: false, isCut: false, isLow: false, hasHoles: false, topBrightness: 1 };
const WHITE = [255, 255, 255];
/** Sides are a little darker than the floor, or a block would not stand out from it. */
const SIDE_SHADE = [196, 192, 196];
/** A cell that has left its place lies over its neighbours, by this much. */
const SHIFTED_CELL_LIFT = 0.004;
/** It reaches at least so far over them: in first person one would look beneath its raised edge into nothing. */
const SHIFTED_CELL_OVERLAP = 0.015;
/** Less is a hole: the edges of tiles are sharp. */
const LEAST_OPACITY = 0.01;
/** Where the outline runs of a picture that is smoothed. */
const SMOOTH_EDGE_OPACITY = 0.5;
const SIDES = ['north', 'east', 'south', 'west'] as const;

/** Draws the cells in batches: all faces whose pictures share a texture take one draw call. */
export class CellMeshes {
  private readonly cells = new Map<TileKey, DrawnCell>();
  /** Their faces are not up to date. */
  private readonly changedCells = new Set<DrawnCell>();
  private readonly fadingCells = new Set<DrawnCell>();
  /** By the format of their pictures. */
  private readonly sheets = new Map<string, PictureSheet>();
  /** Sides without a picture, by the kind of their cell. */
  private readonly plainSides = new Map<BaseMaterialKey, QuadMesh>();
  readonly hiddenCells = new HiddenCells();
  /** Their quads lie on cells, and are drawn as long as these are seen. */
  private readonly meshes = new Set<QuadMesh>();

  // The numbers of one quad on their way to its mesh.
  private readonly corners = new Float32Array(12);
  private readonly colors = new Uint8ClampedArray(16);
  private readonly layerIndexes = new Float32Array(4);

  constructor(private readonly view: Pick<WorldView, 'stage' | 'vignette' | 'cameras'>) {}

  clearLevel(): void {
    for (const { layers, solid, fading } of this.sheets.values()) {
      layers.clear();
      solid.empty();
      fading.empty();
    }
    for (const mesh of this.plainSides.values()) mesh.empty();
    this.cells.clear();
    this.changedCells.clear();
    this.fadingCells.clear();
    this.hiddenCells.clear();
  }

  /** Before pictures of a new size are drawn, or those of all former sizes would pile up. */
  removeUnusedSheets(): void {
    for (const [format, { layers, solid, fading }] of this.sheets) {
      if (layers.isShown) continue;
      this.sheets.delete(format);
      for (const mesh of [solid, fading]) {
        this.removeMesh(mesh);
        mesh.material.dispose();
      }
    }
  }

  /** `standing` are pictures on the floor. */
  drawFloor(
    key: TileKey,
    record: TileMeshRecord,
    picture: Picture,
    standing: readonly UprightPicture[] = [],
  ): void {
    const upright = standing.map(({ shape, picture }): FacePicture => [shape, picture]);
    this.draw(key, { ...PLAIN_CELL, record }, [[FLOOR_FACE, picture], ...upright]);
  }

  drawBlock(key: TileKey, record: TileMeshRecord, pictures: BlockPictures): void {
    const { isLow = false, topBrightness = 1 } = pictures;
    const sideFaces = isLow ? LOW_BLOCK_SIDE_FACES : BLOCK_SIDE_FACES;
    const sides = SIDES.map((side): FacePicture => [sideFaces[side], pictures[side]]);
    const faces: FacePicture[] = [[isLow ? LOW_BLOCK_TOP_FACE : BLOCK_TOP_FACE, pictures.top], ...sides];
    this.draw(key, { ...PLAIN_CELL, record, isBlock: true, isLow, topBrightness }, faces);
  }

  drawCutBlock(key: TileKey, record: TileMeshRecord, pictures: BlockPictures, cut: CutBlock): void {
    const faces = cut.faces.map(({ surface, shape }): FacePicture => {
      if (surface === 'ground') return [shape, cut.ground];
      return surface === 'bevel'
        ? [shape, pictures.bevel ?? pictures.south, cut.bevelKind]
        : [shape, pictures[surface]];
    });
    const { top, topBrightness = 1 } = pictures;
    const { hasHoles = false } = top;
    this.draw(key, { ...PLAIN_CELL, record, isBlock: true, isCut: true, hasHoles, topBrightness }, faces);
  }

  getRecord(key: TileKey): TileMeshRecord | undefined {
    return this.cells.get(key)?.record;
  }

  /** Of all pictures of the cell. False for a cell that isn't drawn. */
  setRevealOpacity(key: TileKey, opacity: number): boolean {
    const cell = this.cells.get(key);
    if (!cell) return false;
    const wasFading = cell.opacity < 1;
    const isFading = opacity < 1;
    cell.opacity = opacity;
    if (isFading) this.fadingCells.add(cell);
    else this.fadingCells.delete(cell);
    if (isFading !== wasFading) this.markChanged(cell);
    return true;
  }

  /** Colours the picture that looks up, until the cell is next drawn. */
  setTint(key: TileKey, { r, g, b }: Color): void {
    const cell = this.cells.get(key);
    if (!cell) return;
    cell.tint = [255 * r, 255 * g, 255 * b];
    this.changedCells.add(cell);
  }

  /** Away from its place, in the world, and back with 0 and 0. */
  moveCell(key: TileKey, shiftX: number, shiftY: number): void {
    const cell = this.cells.get(key);
    if (!cell) return;
    cell.shiftX = shiftX;
    cell.shiftY = shiftY;
    this.changedCells.add(cell);
  }

  removeCell(key: TileKey): void {
    const cell = this.cells.get(key);
    if (!cell) return;
    this.markChanged(cell);
    this.removeFaces(cell);
    this.cells.delete(key);
    this.changedCells.delete(cell);
    this.fadingCells.delete(cell);
    this.hiddenCells.setBlock(cell.record.tileX, cell.record.tileY, null);
  }

  /** For every frame, after all that changes cells. */
  update(): void {
    for (const cell of this.changedCells) {
      this.hiddenCells.setBlock(cell.record.tileX, cell.record.tileY, findOpaqueShape(cell));
      this.updateFaces(cell);
    }
    if (this.changedCells.size > 0 || this.fadingCells.size > 0) this.updateFadingFaces();
    this.changedCells.clear();
    const isNewView = this.hiddenCells.look(this.view.cameras.getActiveCamera());
    for (const mesh of this.meshes) {
      if (isNewView || mesh.hasOtherQuads) mesh.select(({ x, y }) => !this.hiddenCells.has(x, y));
    }
  }

  private draw(
    key: TileKey,
    drawn: Omit<DrawnCell, 'faces' | 'opacity' | 'tint' | 'shiftX' | 'shiftY'>,
    pictures: FacePicture[],
  ): void {
    // First, as it may fail, and so that a picture that stays isn't painted anew.
    const faces = pictures.map((face) => this.createFace(drawn.record.materialKind, face));
    const known = this.cells.get(key);
    const cell: DrawnCell = known ?? {
      ...drawn,
      faces,
      opacity: 1,
      tint: WHITE,
      shiftX: 0,
      shiftY: 0,
    };
    if (known) {
      if (known.isBlock !== drawn.isBlock || known.isLow !== drawn.isLow) this.markChanged(known);
      takeOverQuads(faces, known.faces);
      this.removeFaces(known);
      Object.assign(known, drawn, { faces, tint: WHITE });
    }
    this.cells.set(key, cell);
    this.markChanged(cell);
  }

  private createFace(
    cellKind: BaseMaterialKey,
    [shape, picture, plainKind = cellKind]: FacePicture,
  ): DrawnFace {
    if (!picture) return { shape, picture: null, mesh: this.getPlainSides(plainKind), quad: null };
    const sheet = this.getSheet(picture);
    return { shape, picture: { sheet, layer: sheet.layers.acquire(picture) }, mesh: sheet.solid, quad: null };
  }

  private removeFaces({ faces }: DrawnCell): void {
    for (const { picture, mesh, quad } of faces) {
      if (quad) mesh.removeQuad(quad);
      if (picture) picture.sheet.layers.release(picture.layer);
    }
  }

  /** A block hides the sides of those beside it. */
  private markChanged(cell: DrawnCell): void {
    this.changedCells.add(cell);
    if (!cell.isBlock) return;
    for (const side of SIDES) {
      const neighbor = this.findNeighbor(cell, BLOCK_SIDE_FACES[side]);
      if (neighbor?.isBlock) this.changedCells.add(neighbor);
    }
  }

  private findNeighbor(
    { record: { tileX, tileY } }: DrawnCell,
    { towards }: CellFace,
  ): DrawnCell | undefined {
    return towards ? this.cells.get(getTileKey(tileX + towards.x, tileY + towards.y)) : undefined;
  }

  private isInSight(cell: DrawnCell, { shape }: DrawnFace): boolean {
    const neighbor = this.findNeighbor(cell, shape);
    if (!neighbor?.isBlock || neighbor.opacity < 1 || (neighbor.isLow && !cell.isLow)) return true;
    // A row of bars has none across it.
    return neighbor.isCut && !(cell.hasHoles && neighbor.hasHoles);
  }

  private updateFaces(cell: DrawnCell): void {
    for (const face of cell.faces) {
      const { picture, mesh, quad } = face;
      const isFading = picture !== null && cell.opacity < 1;
      if (!isFading && this.isInSight(cell, face)) {
        face.quad = quad ?? mesh.addQuad(cell.record.tileX, cell.record.tileY);
        this.writeFace(mesh, face.quad, cell, face);
      } else if (quad) {
        mesh.removeQuad(quad);
        face.quad = null;
      }
    }
  }

  private updateFadingFaces(): void {
    for (const { fading } of this.sheets.values()) fading.removeAllQuads();
    if (this.fadingCells.size === 0) return;
    const eye = this.view.cameras.camera.position;
    const measureDistance = ({ record: { tileX, tileY } }: DrawnCell) =>
      (tileX * WORLD_TILE_SIZE - eye.x) ** 2 + (tileY * WORLD_TILE_SIZE + eye.y) ** 2;
    // The farthest first: each is blended with what lies behind it.
    const cells = [...this.fadingCells].sort((one, other) => measureDistance(other) - measureDistance(one));
    for (const cell of cells) {
      for (const face of cell.faces) {
        if (!face.picture || !this.isInSight(cell, face)) continue;
        const { fading } = face.picture.sheet;
        const quad = fading.addQuad(cell.record.tileX, cell.record.tileY);
        this.writeFace(fading, quad, cell, face);
      }
    }
  }

  private writeFace(mesh: QuadMesh, quad: Quad, cell: DrawnCell, { shape, picture }: DrawnFace): void {
    const { corners, colors, layerIndexes } = this;
    const { shiftX, shiftY } = cell;
    const { tileX, tileY } = cell.record;
    const shift = Math.max(Math.abs(shiftX), Math.abs(shiftY));
    // So that no gap opens beside a cell that has left its place.
    const size = shift > 0 ? 1 + (2 * (shift + SHIFTED_CELL_OVERLAP)) / WORLD_TILE_SIZE : 1;
    const lift = shift > 0 ? SHIFTED_CELL_LIFT : 0;
    for (let corner = 0; corner < corners.length; corner += 3) {
      corners[corner] = shape.corners[corner] * size + tileX * WORLD_TILE_SIZE + shiftX;
      corners[corner + 1] = shape.corners[corner + 1] * size - tileY * WORLD_TILE_SIZE + shiftY;
      corners[corner + 2] = shape.corners[corner + 2] + lift;
    }
    mesh.setValues(quad, 'position', corners);
    if (!picture) {
      mesh.setValues(quad, 'normal', shape.normals);
      return;
    }
    const looksUp = shape.normals[2] > 0;
    const [red, green, blue] = looksUp ? cell.tint : SIDE_SHADE;
    // A cut block also shows the floor beside it.
    const brightness = looksUp && shape.corners[2] > 0 ? cell.topBrightness : 1;
    for (let corner = 0; corner < colors.length; corner += 4) {
      colors[corner] = red * brightness;
      colors[corner + 1] = green * brightness;
      colors[corner + 2] = blue * brightness;
      colors[corner + 3] = 255 * cell.opacity;
    }
    mesh.setValues(quad, 'color', colors);
    mesh.setValues(quad, 'uv', shape.pictureCorners);
    mesh.setValues(quad, 'pictureLayer', layerIndexes.fill(picture.layer.index));
  }

  private getSheet({ width, height, isPixelArt, hasHoles = false }: Picture): PictureSheet {
    const format = `${width}x${height} ${isPixelArt} ${hasHoles}`;
    const known = this.sheets.get(format);
    if (known) return known;
    const { stage, vignette } = this.view;
    const layers = new PictureLayers({ stage }, { width, height, isPixelArt });
    const createMesh = (transparent: boolean) => {
      const edge = isPixelArt ? LEAST_OPACITY : SMOOTH_EDGE_OPACITY;
      const look = { transparent, alphaTest: hasHoles ? edge : 0 };
      const material = createPictureArrayMaterial(vignette, layers.texture, look);
      return this.addMesh(new QuadMesh(material, ['position', 'uv', 'pictureLayer', 'color']));
    };
    const sheet = { layers, hasHoles, solid: createMesh(false), fading: createMesh(true) };
    this.sheets.set(format, sheet);
    return sheet;
  }

  private getPlainSides(kind: BaseMaterialKey): QuadMesh {
    let mesh = this.plainSides.get(kind);
    if (!mesh) {
      mesh = this.addMesh(new QuadMesh(this.view.stage.materials[kind], ['position', 'normal']));
      this.plainSides.set(kind, mesh);
    }
    return mesh;
  }

  /** Also for what others show on cells: their quads name the cell. */
  addMesh(mesh: QuadMesh): QuadMesh {
    this.meshes.add(mesh);
    this.view.stage.scene.add(mesh);
    return mesh;
  }

  removeMesh(mesh: QuadMesh): void {
    this.meshes.delete(mesh);
    mesh.removeFromParent();
    mesh.empty();
  }
}
