/*
 * Copies the present state of the view into a scene of its own, with one mesh for the cells, one
 * for the monsters and one for each shadow mesh. Cells and sprites are turned into quads in world
 * coordinates, and each group collects its pictures in one canvas. Later changes of the map, the
 * monsters or the camera's direction do not reach the quads.
 */
import {
  BufferAttribute,
  BufferGeometry,
  CanvasTexture,
  type Material,
  Mesh,
  MeshBasicMaterial,
  NearestFilter,
  Scene,
  Vector3,
} from 'three';
import { TileAtlasArt } from '../../src/view/art/tile-atlas-art';
import { SHADOW_RENDER_ORDER } from '../../src/view/entities/blob-shadows';
import type { EntityBillboard } from '../../src/view/entities/entity-billboards';
import type { TileMeshRecord } from '../../src/view/map/tile-mesh-record';
import {
  BLOCK_SIDE_FACES,
  BLOCK_TOP_FACE,
  FLOOR_FACE,
  PICTURE_CORNERS,
} from '../../src/view/scene/cell-faces';
import type { WorldView } from '../../src/view/world-view';

// What the view shows, in three meshes that never change.

const ATLAS_SIZE = 2048;
/**
 * Multiplied with the picture, this darkens the sides of blocks to about 77 percent.
 */
const SIDE_COLOR = [196 / 255, 192 / 255, 196 / 255];

/** Quads with their pictures in one large picture. */
class MergedQuads {
  private readonly atlas = document.createElement('canvas');
  /**
   * Places are numbered from 0 in the order in which the keys first come.
   */
  private readonly placesByPicture = new Map<string, number>();
  private readonly positions: number[] = [];
  private readonly pictureCorners: number[] = [];
  private readonly colors: number[] = [];

  /**
   * The size must divide ATLAS_SIZE, so that a row holds a whole number of pictures.
   */
  constructor(private readonly pictureSize: number) {
    this.atlas.width = ATLAS_SIZE;
    this.atlas.height = ATLAS_SIZE;
  }

  /**
   * Takes four corners as twelve numbers. `paint` is called only for a new key; quads with the
   * same key share one picture.
   */
  add(corners: readonly number[], key: string, paint: () => HTMLCanvasElement, color = [1, 1, 1]): void {
    const size = this.pictureSize;
    const perRow = ATLAS_SIZE / size;
    // A new key gets the next free place. With pictures of 128 a row holds 16, so place 17 is
    // column 1, row 1, and there is room for 256.
    const place = this.placesByPicture.get(key) ?? this.placesByPicture.size;
    const [column, row] = [place % perRow, Math.floor(place / perRow)];
    if (place === this.placesByPicture.size) {
      this.atlas.getContext('2d')?.drawImage(paint(), column * size, row * size, size, size);
      this.placesByPicture.set(key, place);
    }
    this.positions.push(...corners);
    for (let corner = 0; corner < 4; corner += 1) {
      const [right, up] = PICTURE_CORNERS.slice(2 * corner);
      // Rows are counted from the top but texture heights from the bottom. With 16 to a row, the
      // first row reaches from 0.9375 to 1.
      this.pictureCorners.push((column + right) / perRow, 1 - (row + 1 - up) / perRow);
      this.colors.push(...color);
    }
  }

  /**
   * Call it after the last `add`: the numbers are copied into the geometry here.
   */
  createMesh(view: WorldView, isTransparent: boolean): Mesh {
    const geometry = new BufferGeometry();
    const attributes = { position: this.positions, uv: this.pictureCorners, color: this.colors };
    for (const [name, values] of Object.entries(attributes)) {
      const size = name === 'uv' ? 2 : 3;
      geometry.setAttribute(name, new BufferAttribute(new Float32Array(values), size));
    }
    const quads = this.positions.length / 12;
    // Two triangles for each quad; the second quad gets 4, 5, 6 and 4, 6, 7.
    const indices = Array.from({ length: quads }, (_, quad) => [0, 1, 2, 0, 2, 3].map((i) => 4 * quad + i));
    geometry.setIndex(indices.flat());
    const map = new CanvasTexture(this.atlas);
    // Smoothing or mipmaps would mix in colors from neighboring pictures.
    map.magFilter = NearestFilter;
    map.minFilter = NearestFilter;
    map.generateMipmaps = false;
    // Sprites write no depth, so their clear corners don't hide what is drawn behind them later.
    const material: Material = new MeshBasicMaterial({
      map,
      vertexColors: true,
      transparent: isTransparent,
      depthWrite: !isTransparent,
    });
    view.vignette.patchMaterialForVignette(material);
    return new Mesh(geometry, material);
  }
}

/** Only for maps that are shown in tiles. Sprites face the camera where it is now. */
export function createMergedScene(view: WorldView): Scene {
  const tileset = view.tilesetLoader.loadedTileset;
  if (!tileset) throw new Error('No tileset');
  const art = new TileAtlasArt(tileset, view.core.clientOptions);
  const { tileMap } = view.tileRenderer;
  const cells = new MergedQuads(tileset.atlas.tileSize);
  // A place without a cell is no block, so walls at the edge keep their outer sides.
  const isBlock = (x: number, y: number) => tileMap.get(`${x},${y}`)?.isWall === true;
  for (const cell of tileMap.values()) addCell(cells, art, cell, isBlock);
  const sprites = new MergedQuads(128);
  for (const sprite of view.entityBillboards.monsterBillboards.values()) addSprite(sprites, view, sprite);
  const shadows = view.stage.scene.children.filter(({ renderOrder }) => renderOrder === SHADOW_RENDER_ORDER);
  const merged = new Scene().add(cells.createMesh(view, false), sprites.createMesh(view, true));
  // The new meshes share geometry and material with the view's shadows but take over no position,
  // turn or scale.
  for (const shadow of shadows)
    if (shadow instanceof Mesh) merged.add(new Mesh(shadow.geometry, shadow.material));
  return merged;
}

function addCell(
  quads: MergedQuads,
  art: TileAtlasArt,
  cell: TileMeshRecord,
  isBlock: (x: number, y: number) => boolean,
): void {
  const { tileX, tileY, isWall } = cell;
  // Rows grow downwards on the map and upwards in the scene: for the cell 5,3 the corner 0.5, 0.5,
  // 0 becomes 5.5, -2.5, 0.
  const place = (corners: readonly number[]) =>
    corners.map((value, index) => value + [tileX, -tileY, 0][index % 3]);
  const top = isWall ? art.pictureBlock(cell).top : art.pictureFloor(cell);
  const topFace = isWall ? BLOCK_TOP_FACE : FLOOR_FACE;
  quads.add(place(topFace.corners), top.key, () => top.paint().canvas);
  if (!isWall) return;
  const pictures = art.pictureBlock(cell);
  for (const side of ['north', 'east', 'south', 'west'] as const) {
    const { corners, towards } = BLOCK_SIDE_FACES[side];
    const picture = pictures[side];
    // A side that faces another block can't be seen and is left out.
    if (!picture || (towards && isBlock(tileX + towards.x, tileY + towards.y))) continue;
    quads.add(place(corners), picture.key, () => picture.paint().canvas, SIDE_COLOR);
  }
}

function addSprite(quads: MergedQuads, { cameras: { camera } }: WorldView, sprite: EntityBillboard): void {
  const { shared } = sprite.userData;
  // Pairs of x and y: even positions give a corner, odd ones are skipped because the corner before
  // has used them.
  const corners = [-0.5, -0.5, 0.5, -0.5, 0.5, 0.5, -0.5, 0.5].flatMap((value, index, all) => {
    if (index % 2 === 1) return [];
    const offset = new Vector3(value, all[index + 1], 0).multiply(sprite.scale);
    // Scaling comes before the turn, so that it works along the sprite's own width and height.
    return offset.applyQuaternion(camera.quaternion).add(sprite.position).toArray();
  });
  quads.add(corners, shared.key, () => shared.painted.canvas);
}
