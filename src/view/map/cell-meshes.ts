import { type BufferGeometry, type Color, Mesh, MeshBasicMaterial } from 'three';
import type { BlockPictures, Picture } from '../art/cell-art';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from '../scene/world-units';
import type { WorldView } from '../world-view';
import { PictureTextures, type SharedTexture } from './picture-textures';
import type { TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';

export type CellMesh = Mesh & { userData: TileMeshRecord };

/** A picture that one cell shows. The material is the cell's own: it fades and flashes alone. */
interface CellPicture {
  material: MeshBasicMaterial;
  shared: SharedTexture;
}

interface DrawnCell {
  mesh: CellMesh;
  /** Of a floor, or of a block's upper face. */
  top: CellPicture;
  /** Of a block's four sides; null where these show the material of the cell's kind. */
  sides: CellPicture | null;
}

/** Sides are a little darker than what looks up, or a block would not stand out from the floor. */
const SIDE_SHADE = 0xc4c0c4;

/** Draws the cells: a mesh for each, in the pictures that it is given. */
export class CellMeshes {
  readonly textures: PictureTextures;
  private readonly drawnCells = new Map<TileKey, DrawnCell>();
  /** Of cells that are gone. The renderer has a lot to do for a material that it sees for the first time. */
  private readonly spareMaterials: MeshBasicMaterial[] = [];

  constructor(private readonly view: Pick<WorldView, 'stage' | 'vignette'>) {
    this.textures = new PictureTextures(view);
  }

  clearLevel(): void {
    for (const key of this.drawnCells.keys()) this.removeCell(key);
  }

  drawFloor(key: TileKey, record: TileMeshRecord, picture: Picture): CellMesh {
    const { mesh, top } = this.draw(key, record, this.view.stage.floorGeometry, picture, null);
    mesh.position.z = 0;
    mesh.material = top.material;
    return mesh;
  }

  /** The geometry has one slot for all four sides, as no style draws them apart yet. */
  drawBlock(key: TileKey, record: TileMeshRecord, { top, south }: BlockPictures): CellMesh {
    const { stage } = this.view;
    const drawn = this.draw(key, record, stage.wallGeometry, top, south);
    const { mesh, sides } = drawn;
    mesh.position.z = WORLD_WALL_HEIGHT / 2;
    mesh.material = [sides?.material ?? stage.materials[record.materialKind], drawn.top.material];
    return mesh;
  }

  private draw(
    key: TileKey,
    record: TileMeshRecord,
    geometry: BufferGeometry,
    topPicture: Picture,
    sidePicture: Picture | null,
  ): DrawnCell {
    // Both before anything is changed or given back: one may fail, and one that stays isn't painted anew.
    const topTexture = this.textures.acquire(topPicture);
    const sideTexture = sidePicture && this.textures.acquire(sidePicture);
    const known = this.drawnCells.get(key);
    const top = this.showTexture(known?.top, topTexture, 0xffffff);
    const sides = sideTexture && this.showTexture(known?.sides, sideTexture, SIDE_SHADE);
    if (known?.sides && !sides) this.disposePicture(known.sides);
    const mesh = known?.mesh ?? this.addMesh(geometry, top.material);
    mesh.geometry = geometry;
    mesh.position.set(record.tileX * WORLD_TILE_SIZE, -record.tileY * WORLD_TILE_SIZE, 0);
    mesh.userData = record;
    const drawn = { mesh, top, sides };
    this.drawnCells.set(key, drawn);
    return drawn;
  }

  private addMesh(geometry: BufferGeometry, material: MeshBasicMaterial): CellMesh {
    const mesh = new Mesh(geometry, material) as unknown as CellMesh;
    this.view.stage.scene.add(mesh);
    return mesh;
  }

  private showTexture(
    known: CellPicture | null | undefined,
    shared: SharedTexture,
    color: number,
  ): CellPicture {
    if (known) this.textures.release(known.shared);
    const material = known?.material ?? this.takeMaterial();
    material.map = shared.texture;
    material.color.set(color);
    return { material, shared };
  }

  private takeMaterial(): MeshBasicMaterial {
    const spare = this.spareMaterials.pop();
    if (spare) {
      setOpacity(spare, 1);
      return spare;
    }
    const material = new MeshBasicMaterial();
    this.view.vignette.patchMaterialForVignette(material);
    return material;
  }

  private disposePicture({ material, shared }: CellPicture): void {
    this.textures.release(shared);
    this.spareMaterials.push(material);
  }

  /** Of all that fades with the cell. False for a cell that isn't drawn. */
  setRevealOpacity(key: TileKey, opacity: number): boolean {
    const drawn = this.drawnCells.get(key);
    if (!drawn) return false;
    setOpacity(drawn.top.material, opacity);
    if (drawn.sides) setOpacity(drawn.sides.material, opacity);
    return true;
  }

  /** Colours the picture that looks up, until the cell is next drawn. */
  setTint(key: TileKey, color: Color): void {
    this.drawnCells.get(key)?.top.material.color.copy(color);
  }

  removeCell(key: TileKey): void {
    const drawn = this.drawnCells.get(key);
    if (!drawn) return;
    this.view.stage.scene.remove(drawn.mesh);
    this.disposePicture(drawn.top);
    if (drawn.sides) this.disposePicture(drawn.sides);
    this.drawnCells.delete(key);
  }
}

/** Blending costs time in every frame, so only a cell that fades is blended. */
function setOpacity(material: MeshBasicMaterial, opacity: number): void {
  const isFading = opacity < 1;
  if (material.transparent !== isFading) material.needsUpdate = true;
  material.transparent = isFading;
  material.opacity = opacity;
}
