import { CanvasTexture, PlaneGeometry, Sprite, SpriteMaterial } from 'three';
import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { GLYPH_FLAG_BITS } from '../../glyphs/terminal-colors';
import type { BillboardLook } from '../map/billboard-look';
import { isBoulderGlyphByCatalog } from '../map/boulder-glyphs';
import { readPixels } from '../map/drawing-context';
import {
  acquireSharedTexture,
  releaseSharedTexture,
  type SharedTexture,
  type SharedTextures,
} from '../map/shared-textures';
import {
  getPlayerUnderlayBillboardKey,
  getTileKey,
  isUnderlayFeatureBillboardKey,
  parseTileKey,
} from '../map/tile-key';
import type { TilePicture } from '../map/tile-textures';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from '../scene/world-units';
import type { WorldView } from '../world-view';
import {
  drawMonsterCharacter,
  drawPetHeart,
  measurePictureContent,
  type PictureContent,
} from './billboard-picture';
import {
  type BillboardProxy,
  copySpriteLook,
  createBillboardProxy,
  layFlat,
  standUpright,
} from './billboard-proxy';
import { BlobShadows } from './blob-shadows';

/** What a sprite knows of itself. */
export interface EntityBillboardRecord {
  /** The texture that it shows. */
  shared: SharedTexture;
  billboardKey: string;
  tileX: number;
  tileY: number;
  /** -1 for none. */
  tileIndex: number;
  sourceGlyph: number;
  materialKind: GlyphCellClassification['materialKind'];
  /** It stands on top of a wall. */
  isWall: boolean;
  /** Where it was put; what shakes returns there. */
  elevatedZ: number;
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
const FIRST_PERSON_SIZES = { loot: 0.5, monster: 0.75 };
/** Of a shadow, as a share of the width of what casts it. */
const SHADOW_WIDTH = 1.25;

type BillboardParts = Pick<
  WorldView,
  'core' | 'stage' | 'vignette' | 'cameras' | 'tileTextures' | 'tilesetLoader' | 'terminalDisplay'
>;

/** Monsters, items and raised features: pictures that stand on the map and face the camera. */
export class EntityBillboards {
  /** By cell key, or the key of a cell's second sprite. */
  readonly monsterBillboards = new Map<string, EntityBillboard>();
  readonly monsterBillboardTextures: SharedTextures = new Map();
  private readonly shadows: BlobShadows;
  /** All proxies share it. */
  private readonly proxyGeometry = new PlaneGeometry(1, 1);

  constructor(private readonly view: BillboardParts) {
    this.shadows = new BlobShadows(view);
  }

  clearLevel(): void {
    for (const key of this.monsterBillboards.keys()) this.removeMonsterBillboard(key);
    this.monsterBillboardTextures.clear();
    this.shadows.clear();
    this.proxyGeometry.dispose();
  }

  /** Stands a sprite on the cell, or changes the one that stands there. */
  ensureMonsterBillboard(key: string, x: number, y: number, look: BillboardLook): void {
    const shared = this.acquireMonsterBillboardTexture(look);
    const known = this.monsterBillboards.get(key);
    if (known) this.releaseMonsterBillboardTexture(known.userData.shared);
    const billboard = known ?? this.addSprite(key);
    const { lowest, width } = shared.texture.userData as PictureContent;
    const size = this.resolveSize(look);
    const floorZ = look.isWall ? WALL_TOP_Z : FLOOR_Z;
    // The lowest pixel drawn touches the ground, not the edge of the picture.
    const footDrop = (lowest - 0.5) * size;
    const elevatedZ = floorZ + footDrop;
    billboard.material.map = shared.texture;
    billboard.renderOrder = STANDARD_BILLBOARD_RENDER_ORDER + look.renderOrderOffset;
    billboard.scale.set(size, size, 1);
    billboard.position.set(x * WORLD_TILE_SIZE, -y * WORLD_TILE_SIZE, elevatedZ);
    Object.assign(billboard.userData, {
      shared,
      tileX: x,
      tileY: y,
      tileIndex: look.tileIndex,
      sourceGlyph: look.sourceGlyph,
      materialKind: look.materialKind,
      isWall: look.isWall,
      elevatedZ,
      floorZ,
    } satisfies Partial<EntityBillboardRecord>);
    if (!isUnderlayFeatureBillboardKey(key)) {
      const { x: middleX, y: middleY } = billboard.position;
      const shadowWidth = size * width * SHADOW_WIDTH;
      this.shadows.ensureEntityBlobShadow(key, {
        x: middleX,
        y: middleY,
        floorZ,
        width: shadowWidth,
        footDrop,
      });
    }
    this.updateMonsterBillboardPitchLockStateForEntry(billboard);
  }

  private addSprite(key: string): EntityBillboard {
    const material = new SpriteMaterial({ depthWrite: false });
    this.view.vignette.patchMaterialForVignette(material);
    const billboard = new Sprite(material) as EntityBillboard;
    billboard.userData.billboardKey = key;
    billboard.userData.proxy = null;
    this.monsterBillboards.set(key, billboard);
    this.view.stage.scene.add(billboard);
    return billboard;
  }

  /** In first person sizes differ: seen from close up, a scroll must not be as big as a troll. */
  private resolveSize({ entityType, sourceGlyph }: BillboardLook): number {
    const isFullSize = !this.view.core.isFpsMode() || isBoulderGlyphByCatalog(sourceGlyph);
    return isFullSize ? 1 : FIRST_PERSON_SIZES[entityType];
  }

  /** Removes a cell's sprite together with the feature under it. */
  removeMonsterBillboard(key: string): void {
    const cell = parseTileKey(key);
    if (cell) this.removeMonsterBillboard(getPlayerUnderlayBillboardKey(getTileKey(cell.x, cell.y)));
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

  disposeDetachedMonsterBillboard(billboard: EntityBillboard): void {
    this.disposeProxy(billboard);
    this.releaseMonsterBillboardTexture(billboard.userData.shared);
    billboard.material.dispose();
  }

  // --- how sprites stand

  /** In first person everything stands upright instead of leaning with the eye. */
  shouldUseStandingBillboardOverlayMode(): boolean {
    return !this.view.core.clientOptions.fpsFlattenEntityBillboards;
  }

  /** For every frame: sprites that stand or lie follow the eye, and flash. */
  updateMonsterBillboardPitchLockState(): void {
    const isUpright = this.view.core.isFpsMode() && this.shouldUseStandingBillboardOverlayMode();
    this.shadows.followSpriteFeet(this.view.cameras.camera, isUpright);
    for (const billboard of this.monsterBillboards.values()) {
      this.updateMonsterBillboardPitchLockStateForEntry(billboard);
    }
  }

  private updateMonsterBillboardPitchLockStateForEntry(billboard: EntityBillboard): void {
    const { core, cameras, stage, vignette } = this.view;
    const { userData } = billboard;
    const isFps = core.isFpsMode();
    const isStanding = this.shouldUseStandingBillboardOverlayMode();
    const isProxyShown = isFps
      ? isStanding
      : !isStanding && isUnderlayFeatureBillboardKey(userData.billboardKey);
    billboard.visible = !isProxyShown;
    if (!isProxyShown) {
      this.disposeProxy(billboard);
      return;
    }
    if (!userData.proxy) {
      userData.proxy = createBillboardProxy(this.proxyGeometry);
      vignette.patchMaterialForVignette(userData.proxy.material);
      stage.scene.add(userData.proxy);
    }
    copySpriteLook(userData.proxy, billboard);
    if (isFps) standUpright(userData.proxy, billboard, cameras.camera.position);
    else layFlat(userData.proxy, billboard);
  }

  private disposeProxy({ userData }: EntityBillboard): void {
    if (!userData.proxy) return;
    this.view.stage.scene.remove(userData.proxy);
    userData.proxy.material.dispose();
    userData.proxy = null;
  }

  // --- pictures

  private acquireMonsterBillboardTexture(look: BillboardLook): SharedTexture {
    const { tileTextures, tilesetLoader } = this.view;
    const isTile = look.tileIndex >= 0 && tilesetLoader.isTileArtReady;
    const tile: TilePicture = { tileIndex: look.tileIndex, isCutOut: true };
    const pictureKey = isTile ? tileTextures.getTilePictureKey(tile) : `${look.glyphChar}|${look.textColor}`;
    const key = `${pictureKey}|${look.showPetHeart ? 'pet-heart' : 'plain'}`;
    return acquireSharedTexture(this.monsterBillboardTextures, key, () => {
      const texture = isTile ? this.createTileSpriteTexture(tile) : this.createMonsterBillboardTexture(look);
      if (look.showPetHeart) texture.image = drawPetHeart(texture.image);
      return texture;
    });
  }

  private releaseMonsterBillboardTexture(shared: SharedTexture): void {
    releaseSharedTexture(this.monsterBillboardTextures, shared);
  }

  // Both textures carry the measures of their picture as user data.

  private createTileSpriteTexture(tile: TilePicture): CanvasTexture {
    const texture = this.view.tileTextures.createTileTexture(tile);
    texture.userData = measurePictureContent(readPixels(texture.image));
    return texture;
  }

  private createMonsterBillboardTexture({ glyphChar, textColor }: BillboardLook): CanvasTexture {
    const { canvas, content } = drawMonsterCharacter(glyphChar, textColor);
    const texture = new CanvasTexture(canvas);
    texture.anisotropy = this.view.stage.resolveTextureAnisotropyLevel();
    texture.userData = content;
    return texture;
  }

  /** Pets have a heart where the game is told to highlight them. */
  shouldShowPetHighlightHeart(
    { effective }: GlyphCellClassification,
    glyphFlags: number | null | undefined,
  ): boolean {
    const isPet =
      effective.kind === 'pet' ||
      effective.kind === 'ridden' ||
      ((glyphFlags ?? 0) & GLYPH_FLAG_BITS.pet) !== 0;
    return isPet && this.view.terminalDisplay.terminalRenderOptionStates.hilitePet;
  }
}
