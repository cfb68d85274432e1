import { PlaneGeometry, Sprite, SpriteMaterial } from 'three';
import type { PaintedSprite, SpritePicture } from '../art/cell-art';
import type { BillboardLook } from '../map/billboard-look';
import { PictureTextures, type SharedTexture } from '../map/picture-textures';
import {
  getPlayerUnderlayBillboardKey,
  getThingAtFeetBillboardKey,
  getTileKey,
  isUnderlayFeatureBillboardKey,
  parseTileKey,
  type TileKey,
} from '../map/tile-key';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from '../scene/world-units';
import type { WorldView } from '../world-view';
import {
  type BillboardProxy,
  copySpriteLook,
  createBillboardProxy,
  layFlat,
  standUpright,
} from './billboard-proxy';
import { BlobShadows } from './blob-shadows';
import { SpriteMeshes } from './sprite-meshes';

/** What a sprite knows of itself. */
interface EntityBillboardRecord extends BillboardLook {
  /** It is painted already. */
  picture: SpritePicture;
  shared: SharedTexture<PaintedSprite>;
  tileX: number;
  tileY: number;
  /** Of the surface under it. */
  floorZ: number;
  /** Stands or lies in the sprite's place. */
  proxy: BillboardProxy | null;
}

export type EntityBillboard = Sprite & { userData: EntityBillboardRecord };

export const STANDARD_BILLBOARD_RENDER_ORDER = 910;
/** Above the surface that a sprite stands on, to lie clear of it. */
const FLOOR_Z = 0.028;
const WALL_TOP_Z = WORLD_WALL_HEIGHT + 0.03;
/** Of a shadow, as a share of the width of what casts it. */
const SHADOW_WIDTH = 1.25;
const SHADOW_SHARE_OF_SHAKE = 0.4;

/** Monsters, items and raised features: pictures that stand on the map and face the camera. */
export class EntityBillboards {
  /** By cell key, the key of a cell's second sprite, or the id of who is between two cells. */
  readonly monsterBillboards = new Map<string, EntityBillboard>();
  readonly monsterBillboardTextures: PictureTextures<PaintedSprite>;
  private readonly shadows: BlobShadows;
  private readonly meshes: SpriteMeshes;
  /** All proxies share it. */
  private readonly proxyGeometry = new PlaneGeometry(1, 1);

  constructor(
    private readonly view: Pick<WorldView, 'stage' | 'vignette' | 'cameras' | 'cellMeshes' | 'mist'>,
  ) {
    this.monsterBillboardTextures = new PictureTextures(view);
    this.shadows = new BlobShadows(view);
    this.meshes = new SpriteMeshes(view);
  }

  clearLevel(): void {
    for (const key of this.monsterBillboards.keys()) this.removeMonsterBillboard(key);
    this.monsterBillboardTextures.disposeReleased();
    this.shadows.clear();
    this.meshes.clear();
    this.proxyGeometry.dispose();
  }

  /**
   * Stands a sprite on the cell, or changes the one that stands there. That keeps its picture until there is a new one.
   */
  ensureMonsterBillboard(
    key: string,
    x: number,
    y: number,
    look: BillboardLook,
    newPicture: SpritePicture,
  ): void {
    const known = this.monsterBillboards.get(key);
    const picture = (newPicture.isPlaceholder && known?.userData.picture) || newPicture;
    const shared = this.monsterBillboardTextures.acquire(picture);
    if (known) this.monsterBillboardTextures.release(known.userData.shared);
    const billboard = known ?? this.addSprite(key);
    const size = look.size * (picture.enlargement ?? 1);
    const { lowest, width, ground = lowest } = shared.painted.content;
    const floorZ = look.isWall ? WALL_TOP_Z : FLOOR_Z;
    // The lowest pixel drawn touches the ground, not the edge of the picture.
    const footDrop = (lowest - 0.5) * size;
    billboard.material.map = shared.texture;
    billboard.renderOrder = STANDARD_BILLBOARD_RENDER_ORDER + look.renderOrderOffset;
    billboard.scale.set(size, size, 1);
    billboard.position.set(x * WORLD_TILE_SIZE, -y * WORLD_TILE_SIZE, floorZ + footDrop);
    const painted = { ...picture, paint: () => shared.painted };
    const record = { ...look, picture: painted, shared, tileX: x, tileY: y, floorZ };
    Object.assign(billboard.userData, record satisfies Partial<EntityBillboardRecord>);
    if (look.place !== 'ground') {
      this.shadows.removeEntityBlobShadow(key);
    } else if (!isUnderlayFeatureBillboardKey(key)) {
      this.shadows.ensureEntityBlobShadow(key, {
        x: billboard.position.x,
        y: billboard.position.y,
        floorZ,
        width: size * width * SHADOW_WIDTH,
        footDrop: (ground - 0.5) * size,
        isUpright: look.stance === 'upright',
      });
    }
    this.updateMonsterBillboardPitchLockStateForEntry(billboard);
  }

  private addSprite(key: string): EntityBillboard {
    const material = new SpriteMaterial({ depthWrite: false });
    this.view.vignette.patchMaterialForVignette(material);
    const billboard = new Sprite(material) as EntityBillboard;
    billboard.userData.proxy = null;
    this.monsterBillboards.set(key, billboard);
    this.view.stage.scene.add(billboard);
    return billboard;
  }

  /** With a cell's sprite go the others there. */
  removeMonsterBillboard(key: string): void {
    const cell = parseTileKey(key);
    if (cell) {
      const cellKey = getTileKey(cell.x, cell.y);
      this.removeMonsterBillboard(getPlayerUnderlayBillboardKey(cellKey));
      this.removeMonsterBillboard(getThingAtFeetBillboardKey(cellKey));
    }
    const billboard = this.detachMonsterBillboard(key);
    if (billboard) this.disposeDetachedMonsterBillboard(billboard);
  }

  /** Takes a sprite off the map; the caller may go on showing it, and has to dispose of it. */
  detachMonsterBillboard(key: string): EntityBillboard | null {
    this.shadows.removeEntityBlobShadow(key);
    const billboard = this.monsterBillboards.get(key);
    if (!billboard) return null;
    this.view.stage.scene.remove(billboard);
    this.monsterBillboards.delete(key);
    return billboard;
  }

  /** Takes a sprite off its cell, so that it can move about with its shadow. */
  rekeyMonsterBillboard(key: string, newKey: string): EntityBillboard | null {
    const billboard = this.monsterBillboards.get(key);
    if (!billboard) return null;
    this.monsterBillboards.delete(key);
    this.monsterBillboards.set(newKey, billboard);
    this.shadows.rekeyEntityBlobShadow(key, newKey);
    return billboard;
  }

  moveMonsterBillboard(key: string, worldX: number, worldY: number, renderOrder: number): void {
    const billboard = this.monsterBillboards.get(key);
    if (!billboard) return;
    billboard.position.setX(worldX).setY(worldY);
    billboard.renderOrder = renderOrder;
    this.shadows.moveEntityBlobShadow(key, worldX, worldY);
  }

  /** Moves the sprite of a cell away from its place, in the world, and back with 0 and 0. Its shadow follows a little. */
  shakeMonsterBillboard(key: TileKey, shiftX: number, shiftY: number): void {
    const billboard = this.monsterBillboards.get(key);
    if (!billboard) return;
    const x = billboard.userData.tileX * WORLD_TILE_SIZE;
    const y = -billboard.userData.tileY * WORLD_TILE_SIZE;
    billboard.position.setX(x + shiftX).setY(y + shiftY);
    this.shadows.moveEntityBlobShadow(
      key,
      x + SHADOW_SHARE_OF_SHAKE * shiftX,
      y + SHADOW_SHARE_OF_SHAKE * shiftY,
    );
  }

  disposeDetachedMonsterBillboard(billboard: EntityBillboard): void {
    this.disposeProxy(billboard);
    this.monsterBillboardTextures.release(billboard.userData.shared);
    billboard.material.dispose();
  }

  // --- how sprites stand

  /** For every frame: sprites that stand or lie follow the eye, and flash. */
  updateMonsterBillboardPitchLockState(): void {
    this.monsterBillboardTextures.disposeReleased();
    this.shadows.followSpriteFeet(this.view.cameras.camera);
    const sprites = [...this.monsterBillboards.values()];
    for (const billboard of sprites) this.updateMonsterBillboardPitchLockStateForEntry(billboard);
    const shown = sprites.filter((sprite) => this.meshes.canDraw(sprite) && !this.isHidden(sprite));
    this.meshes.draw(shown, STANDARD_BILLBOARD_RENDER_ORDER);
  }

  private updateMonsterBillboardPitchLockStateForEntry(billboard: EntityBillboard): void {
    const { cameras, stage, vignette } = this.view;
    const { userData } = billboard;
    const { stance } = userData;
    // The renderer leaves out what is on no layer.
    billboard.layers.mask = this.meshes.canDraw(billboard) || this.isHidden(billboard) ? 0 : 1;
    billboard.visible = stance === 'facing';
    if (stance === 'facing') {
      this.disposeProxy(billboard);
      return;
    }
    if (!userData.proxy) {
      userData.proxy = createBillboardProxy(this.proxyGeometry);
      vignette.patchMaterialForVignette(userData.proxy.material, { flashes: true });
      stage.scene.add(userData.proxy);
    }
    copySpriteLook(userData.proxy, billboard);
    if (stance === 'upright') standUpright(userData.proxy, billboard, cameras.camera);
    else layFlat(userData.proxy, billboard);
  }

  /** Nobody sees what stands behind walls. */
  private isHidden({ position, scale }: EntityBillboard): boolean {
    return this.view.cellMeshes.hiddenCells.hold(position, scale.x);
  }

  private disposeProxy({ userData }: EntityBillboard): void {
    if (!userData.proxy) return;
    this.view.stage.scene.remove(userData.proxy);
    userData.proxy.material.dispose();
    userData.proxy = null;
  }
}
