/*
 * Lays one translucent square over a map cell, on the floor or on top of a wall. The first showOn
 * makes the mesh and paints its picture; later calls only move, show or hide it. Frames are
 * requested only when the square appears, moves or goes. After dispose, showOn makes a new mesh.
 */
import { CanvasTexture, MathUtils, Mesh, MeshBasicMaterial, PlaneGeometry } from 'three';
import { createDrawingContext } from '../../tilesets/drawing-context';
import { getTileKey } from '../map/tile-key';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from '../scene/world-units';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import { STANDARD_BILLBOARD_RENDER_ORDER } from './entity-billboards';

const SIZE = 0.9 * WORLD_TILE_SIZE;
const TINT = 0xfff6a8;
const OPACITY = 0.344;
const FLOOR_Z = 0.03 * WORLD_TILE_SIZE;
const WALL_TOP_Z = WORLD_WALL_HEIGHT + 0.02;
/** Beneath whoever stands on the cell. */
const RENDER_ORDER = STANDARD_BILLBOARD_RENDER_ORDER - 3;

const PICTURE_SIZE = 256;
const FRAME_COLOR = [255, 238, 118];
const FRAME_ALPHA = 0.58;

/** A soft frame of light on one cell. */
export class CellHighlight {
  /** Null until it is first shown. */
  private quad: Mesh<PlaneGeometry, MeshBasicMaterial> | null = null;

  constructor(private readonly view: Pick<WorldView, 'stage' | 'tileRenderer' | 'frameClock'>) {}

  showOn({ x, y }: MapCell, opacity = OPACITY): void {
    this.quad ??= this.addQuad();
    this.quad.material.opacity = opacity;
    const { position } = this.quad;
    const isWall = this.view.tileRenderer.tileMap.get(getTileKey(x, y))?.isWall;
    const worldX = x * WORLD_TILE_SIZE;
    // Map rows count downwards, the world's y upwards: cell (3, 2) lies 3 tile sizes along x and
    // -2 along y.
    const worldY = -y * WORLD_TILE_SIZE;
    // Repeated calls for the cell already shown cost no frame. The opacity is set by then and
    // shows with the next frame drawn.
    if (this.quad.visible && position.x === worldX && position.y === worldY) return;
    position.set(worldX, worldY, isWall ? WALL_TOP_Z : FLOOR_Z);
    this.quad.visible = true;
    this.view.frameClock.requestFrame();
  }

  hide(): void {
    if (!this.quad?.visible) return;
    this.quad.visible = false;
    this.view.frameClock.requestFrame();
  }

  dispose(): void {
    // Removing a mesh from the scene frees nothing on the GPU, so its parts are disposed one by
    // one.
    if (!this.quad) return;
    const { geometry, material } = this.quad;
    this.quad.removeFromParent();
    geometry.dispose();
    material.map?.dispose();
    material.dispose();
    this.quad = null;
  }

  private addQuad(): Mesh<PlaneGeometry, MeshBasicMaterial> {
    const material = new MeshBasicMaterial({
      map: new CanvasTexture(paintFrame()),
      color: TINT,
      transparent: true,
      depthWrite: false,
      toneMapped: false,
    });
    const quad = new Mesh(new PlaneGeometry(SIZE, SIZE), material);
    quad.renderOrder = RENDER_ORDER;
    // Hidden until showOn has placed it: a visible quad at the origin would pass there for one
    // already shown on cell (0, 0).
    quad.visible = false;
    this.view.stage.scene.add(quad);
    return quad;
  }
}

/** Brightest near the edges, and clear in the middle. */
function paintFrame(): HTMLCanvasElement {
  const size = { width: PICTURE_SIZE, height: PICTURE_SIZE };
  const context = createDrawingContext('cell highlight', size);
  const image = new ImageData(PICTURE_SIZE, PICTURE_SIZE);
  for (let y = 0; y < PICTURE_SIZE; y += 1) {
    for (let x = 0; x < PICTURE_SIZE; x += 1) {
      // Measured from the middle of the pixel: 0.5 at the border, 127.5 at the centre, so depth
      // stays between 0 and 1.
      const toEdge = Math.min(x, y, PICTURE_SIZE - 1 - x, PICTURE_SIZE - 1 - y) + 0.5;
      const depth = toEdge / (PICTURE_SIZE / 2);
      // Rises up to a depth of 0.2 and falls off to nothing at 0.84. At 0.1 and at 0.5 the
      // strength is one half, an alpha of 74.
      const strength = MathUtils.smoothstep(depth, 0, 0.2) * (1 - MathUtils.smoothstep(depth, 0.16, 0.84));
      image.data.set([...FRAME_COLOR, Math.round(255 * FRAME_ALPHA * strength)], 4 * (y * PICTURE_SIZE + x));
    }
  }
  context.putImageData(image, 0, 0);
  return context.canvas;
}
