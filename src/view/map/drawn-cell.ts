import type { CellFace } from '../scene/cell-faces';
import type { Quad, QuadMesh } from '../scene/quad-mesh';
import { WORLD_WALL_HEIGHT } from '../scene/world-units';
import type { BlockShape } from './line-of-sight';
import type { PictureLayer, PictureLayers } from './picture-layers';
import type { TileMeshRecord } from './tile-mesh-record';

/** Faces whose pictures have the same size and sampling: they are drawn together. */
export interface PictureSheet {
  layers: PictureLayers;
  hasHoles: boolean;
  solid: QuadMesh;
  /** Of cells that fade in. Blending costs time in every frame, so only these are blended. */
  fading: QuadMesh;
}

interface ShownPicture {
  sheet: PictureSheet;
  layer: PictureLayer;
}

export interface DrawnFace {
  shape: CellFace;
  /** Null for the plain colour of the cell's kind. */
  picture: ShownPicture | null;
  /** Null while it isn't drawn, or fades. */
  quad: Quad | null;
  mesh: QuadMesh;
}

export interface DrawnCell {
  record: TileMeshRecord;
  isBlock: boolean;
  /** A block that doesn't fill its cell or has holes, so that one sees past it. */
  isCut: boolean;
  isLow: boolean;
  hasHoles: boolean;
  faces: DrawnFace[];
  /** From 0 to 1. */
  topBrightness: number;
  opacity: number;
  /** Of what looks up, from 0 to 255. */
  tint: readonly number[];
  /** How far it is from its place, in the world. */
  shiftX: number;
  shiftY: number;
}

/** Where a face stays, little has to be sent to the GPU. */
export function takeOverQuads(faces: readonly DrawnFace[], former: readonly DrawnFace[]): void {
  for (const [index, face] of faces.entries()) {
    if (former[index]?.mesh !== face.mesh) continue;
    face.quad = former[index].quad;
    former[index].quad = null;
  }
}

/** The upper faces of a block past which and through which one sees nothing. */
export function findOpaqueShape({
  isBlock,
  isLow,
  opacity,
  shiftX,
  shiftY,
  faces,
}: DrawnCell): BlockShape | null {
  if (!isBlock || isLow || opacity < 1 || shiftX !== 0 || shiftY !== 0) return null;
  if (faces.some(({ picture }) => picture?.sheet.hasHoles)) return null;
  const shapes = faces.map(({ shape }) => shape);
  return shapes.filter(({ corners, normals }) => normals[2] > 0 && corners[2] === WORLD_WALL_HEIGHT);
}
