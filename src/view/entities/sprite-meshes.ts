import { Vector3 } from 'three';
import type { SpritePicture } from '../art/cell-art';
import { type PictureLayer, PictureLayers } from '../map/picture-layers';
import { PICTURE_CORNERS } from '../scene/cell-faces';
import { sortBackToFront } from '../scene/draw-order';
import { QuadMesh, spanCorners } from '../scene/quad-mesh';
import type { WorldView } from '../world-view';
import type { EntityBillboard } from './entity-billboards';
import { createSpriteMaterial } from './sprite-material';

/** Larger pictures would need too much memory in one texture. */
const LARGEST_PICTURE = 256;

/** Sprites whose pictures have the same size and sampling. */
interface SpriteSheet {
  layers: PictureLayers;
  /** By their place in the drawing order. */
  meshes: Map<number, QuadMesh>;
}

/** Between two meshes in the drawing order. */
const ORDER_STEP = 0.001;

/** Draws sprites in batches, as each draw call costs more than dozens of them. */
export class SpriteMeshes {
  /** By the format of their pictures. */
  private readonly sheets = new Map<string, SpriteSheet>();
  /** Of the sprites of the last frame. */
  private shownPictures: { layers: PictureLayers; layer: PictureLayer }[] = [];

  // The numbers of one sprite on their way to its mesh.
  private readonly cell = new Vector3();
  private readonly right = new Vector3();
  private readonly up = new Vector3();
  private readonly corners = new Float32Array(12);
  private readonly litPlaces = new Float32Array(16);
  private readonly colors = new Uint8ClampedArray(16).fill(255);
  private readonly layerIndexes = new Float32Array(4);

  constructor(private readonly view: Pick<WorldView, 'stage' | 'vignette' | 'cameras' | 'mist'>) {}

  /** Others have to be drawn one by one. */
  canDraw({ userData }: EntityBillboard): boolean {
    const { width, height } = userData.picture;
    return Math.max(width, height) <= LARGEST_PICTURE;
  }

  /** For every frame: sprites turn to the camera, move and flash. `firstOrder` is their place in the drawing order. */
  draw(sprites: readonly EntityBillboard[], firstOrder: number): void {
    for (const { meshes } of this.sheets.values()) {
      for (const mesh of meshes.values()) mesh.removeAllQuads();
    }
    const picturesBefore = this.shownPictures;
    this.shownPictures = [];
    let order = firstOrder;
    let lastSheet: SpriteSheet | null = null;
    for (const sprite of this.orderSprites(sprites)) {
      const sheet = this.getSheet(sprite.userData.picture);
      if (lastSheet && sheet !== lastSheet) order += ORDER_STEP;
      lastSheet = sheet;
      this.drawSprite(sprite, sheet, order);
    }
    for (const { layers, layer } of picturesBefore) layers.release(layer);
  }

  /** The GPU's memory is free until there are sprites again. */
  clear(): void {
    this.shownPictures = [];
    for (const { layers, meshes } of this.sheets.values()) {
      layers.clear();
      for (const mesh of meshes.values()) mesh.empty();
    }
  }

  /**
   * First what lies flat, then what stands, the farthest cell first. Their own places in the drawing order count only
   * among the sprites of one cell: whoever stands on stairs is still behind who stands before them.
   */
  private orderSprites(sprites: readonly EntityBillboard[]): EntityBillboard[] {
    const inOrder = [...sprites].sort((one, other) => one.renderOrder - other.renderOrder);
    const isFlat = ({ userData }: EntityBillboard) => userData.stance === 'flat';
    const standing = inOrder.filter((sprite) => !isFlat(sprite));
    const findCell = ({ position, userData }: EntityBillboard) =>
      this.cell.set(position.x, position.y, userData.floorZ).round();
    return [...inOrder.filter(isFlat), ...sortBackToFront(standing, this.view.cameras.camera, findCell)];
  }

  private drawSprite(sprite: EntityBillboard, sheet: SpriteSheet, order: number): void {
    const { corners, litPlaces, colors, layerIndexes } = this;
    const { scale, material, userData } = sprite;
    const { proxy, picture } = userData;
    const { position } = proxy ?? sprite;
    const { quaternion } = proxy ?? this.view.cameras.camera;
    const right = this.right.set(scale.x, 0, 0).applyQuaternion(quaternion);
    const clarity = this.view.mist.getClarity(position);
    const up = this.up.set(0, scale.y, 0).applyQuaternion(quaternion);
    spanCorners(corners, position, right, up);
    for (let corner = 0; corner < 4; corner += 1) {
      // The light falls on the whole of what turns to the camera.
      litPlaces[4 * corner] = proxy ? corners[3 * corner] : position.x;
      litPlaces[4 * corner + 1] = proxy ? corners[3 * corner + 1] : position.y;
      litPlaces[4 * corner + 2] = proxy ? corners[3 * corner + 2] : position.z;
      litPlaces[4 * corner + 3] = proxy ? 0 : 1;
      colors[4 * corner] = 255 * clarity;
      colors[4 * corner + 1] = 255 * material.color.g;
      colors[4 * corner + 3] = 255 * material.opacity;
    }
    const { layers } = sheet;
    const layer = layers.acquire(picture);
    this.shownPictures.push({ layers, layer });
    const mesh = this.getMesh(sheet, order);
    const quad = mesh.addQuad();
    mesh.setValues(quad, 'position', corners);
    mesh.setValues(quad, 'uv', PICTURE_CORNERS);
    mesh.setValues(quad, 'pictureLayer', layerIndexes.fill(layer.index));
    mesh.setValues(quad, 'color', colors);
    mesh.setValues(quad, 'litPlace', litPlaces);
  }

  private getSheet({ width, height, isPixelArt }: SpritePicture): SpriteSheet {
    const format = `${width}x${height} ${isPixelArt}`;
    const known = this.sheets.get(format);
    if (known) return known;
    const layers = new PictureLayers(this.view, { width, height, isPixelArt });
    const sheet = { layers, meshes: new Map() };
    this.sheets.set(format, sheet);
    return sheet;
  }

  private getMesh({ layers, meshes }: SpriteSheet, renderOrder: number): QuadMesh {
    let mesh = meshes.get(renderOrder);
    if (!mesh) {
      const { vignette, mist } = this.view;
      const material = createSpriteMaterial(vignette, layers.texture, mist.color);
      mesh = new QuadMesh(material, ['position', 'uv', 'pictureLayer', 'color', 'litPlace']);
      mesh.renderOrder = renderOrder;
      meshes.set(renderOrder, mesh);
      this.view.stage.scene.add(mesh);
    }
    return mesh;
  }
}
