import { DataTexture, MathUtils, Mesh, MeshBasicMaterial, PlaneGeometry, Vector2, Vector3 } from 'three';
import { readPixels } from '../../../tilesets/drawing-context';
import { isKnownPlayerTile } from '../../map/player-tile';
import { getTileKey } from '../../map/tile-key';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { WorldView } from '../../world-view';
import { SHADOW_RENDER_ORDER } from '../blob-shadows';
import { createDetachedRuntimeMonsterBillboardSprite } from '../detached-billboard';
import { type EntityBillboard, STANDARD_BILLBOARD_RENDER_ORDER } from '../entity-billboards';
import { getTrackedEntityMoveTransitionId } from '../move-transition';
import { resolveBloodGroundLowFpsScale } from './blood-impact';
import type { MonsterBillboardShatterOptions } from './effect-options';
import type { PicturePixels } from './picture-cracks';
import { createMonsterBillboardShardDescriptors } from './picture-pieces';
import { aimBurst, launchShard, type StandingPicture } from './shard-launch';
import { type MonsterBillboardShardParticle, moveShard } from './shard-motion';

const LIFETIME_MS = 3000;
const FADE_START_MS = 1500;
/** In front of who stands there; once they have fallen, pieces lie under everybody's feet and shadow. */
const FLYING_RENDER_ORDER = STANDARD_BILLBOARD_RENDER_ORDER + 12;
const FALLEN_RENDER_ORDER = SHADOW_RENDER_ORDER - 1;

type ShatterParts = Pick<
  WorldView,
  | 'core'
  | 'stage'
  | 'vignette'
  | 'cameras'
  | 'tileRenderer'
  | 'tilesetLoader'
  | 'terminalDisplay'
  | 'entityBillboards'
  | 'moveTransitions'
  | 'monsterTracker'
  | 'bloodGround'
>;

/** The sprites of the slain break into pieces that fly away from the attacker. */
export class BillboardShatter {
  /** The oldest first. */
  private readonly monsterBillboardShardParticles: MonsterBillboardShardParticle[] = [];
  /** All pieces share it. */
  private readonly geometry = createTwoSidedPlane();

  constructor(private readonly view: ShatterParts) {}

  /** True when pieces fly. */
  spawnMonsterBillboardShatterEffectAtTile(
    x: number,
    y: number,
    options: MonsterBillboardShatterOptions = {},
  ): boolean {
    const { core, entityBillboards, moveTransitions, monsterTracker } = this.view;
    const { runtimeMonsterId: id = isKnownPlayerTile(core, { x, y }) ? 0 : null } = options;
    // Who breaks no longer moves.
    if (id !== null) moveTransitions.finishEntityMoveTransition(getTrackedEntityMoveTransitionId(id));
    const appearance = id ? monsterTracker.resolveRuntimeMonsterBillboardAppearanceById(id) : null;
    const remembered = appearance && createDetachedRuntimeMonsterBillboardSprite(this.view, x, y, appearance);
    try {
      const source = remembered ?? this.findCreatureOnCell(x, y);
      const isBroken = source !== null && this.breakSprite(source, options);
      if (isBroken && options.removeSourceBillboard) this.removeSprite(x, y);
      return isBroken;
    } finally {
      if (remembered) entityBillboards.disposeDetachedMonsterBillboard(remembered);
    }
  }

  /** In first person nothing on his own cell shows the hero, and an item there stays whole. */
  private findCreatureOnCell(x: number, y: number): EntityBillboard | null {
    const { core, tileRenderer, entityBillboards } = this.view;
    const key = getTileKey(x, y);
    if (core.isFpsMode() && isKnownPlayerTile(core, { x, y })) return null;
    if (!tileRenderer.tileMap.get(key)?.isMonsterLikeCharacter) return null;
    return entityBillboards.monsterBillboards.get(key) ?? null;
  }

  /** What lies under it stays. */
  private removeSprite(x: number, y: number): void {
    const { entityBillboards } = this.view;
    const billboard = entityBillboards.detachMonsterBillboard(getTileKey(x, y));
    if (billboard) entityBillboards.disposeDetachedMonsterBillboard(billboard);
  }

  private breakSprite(source: EntityBillboard, options: MonsterBillboardShatterOptions): boolean {
    const { core } = this.view;
    const { position, userData } = source;
    const pieces = createMonsterBillboardShardDescriptors(readPixels(userData.shared.painted.canvas), {
      pathCount: options.splitTargetCountOverride,
      hasBloodBorders: core.clientOptions.monsterShatterBloodBorders,
    });
    const direction = new Vector2(
      options.directionX ?? position.x - core.playerPos.x * WORLD_TILE_SIZE,
      options.directionY ?? position.y + core.playerPos.y * WORLD_TILE_SIZE,
    );
    const burst = aimBurst(this.describePicture(source), direction);
    for (const piece of pieces) {
      const { position: start, ...shard } = launchShard(burst, piece);
      const mesh = this.createMesh(source, piece.picture);
      mesh.position.copy(start);
      mesh.quaternion.copy(burst.orientation);
      mesh.scale.set(shard.baseScale.x, shard.baseScale.y, 1);
      this.view.stage.scene.add(mesh);
      const persistOnGround = options.persistShardsOnGround === true;
      this.monsterBillboardShardParticles.push({ ...shard, mesh, persistOnGround });
    }
    return pieces.length > 0;
  }

  /** A sprite that doesn't stand by itself faces the camera. */
  private describePicture({ position, center, scale, userData }: EntityBillboard): StandingPicture {
    const { quaternion: orientation } = userData.proxy ?? this.view.cameras.camera;
    const { x: width, y: height } = scale;
    const middle = new Vector3(0, (0.5 - center.y) * height).applyQuaternion(orientation).add(position);
    return { middle, orientation, width, height };
  }

  private createMesh(
    { userData }: EntityBillboard,
    { data, width, height }: PicturePixels,
  ): MonsterBillboardShardParticle['mesh'] {
    const { magFilter, minFilter, generateMipmaps, anisotropy } = userData.shared.texture;
    const texture = new DataTexture(data, width, height);
    Object.assign(texture, { magFilter, minFilter, generateMipmaps, anisotropy, flipY: true });
    texture.needsUpdate = true;
    const material = new MeshBasicMaterial({
      map: texture,
      transparent: true,
      depthWrite: false,
    });
    this.view.vignette.patchMaterialForVignette(material);
    const mesh = new Mesh(this.geometry, material);
    mesh.renderOrder = FLYING_RENDER_ORDER;
    return mesh;
  }

  /** True while a piece moves or fades. */
  updateMonsterBillboardShardParticles(stepSeconds: number): boolean {
    const shards = this.monsterBillboardShardParticles;
    const bloodIntensity = resolveBloodGroundLowFpsScale(stepSeconds);
    let isMoving = false;
    for (let index = shards.length - 1; index >= 0; index -= 1) {
      const shard = shards[index];
      if (shard.settled && shard.persistOnGround) continue;
      isMoving = true;
      shard.ageMs += 1000 * stepSeconds;
      moveShard(this.view, shard, stepSeconds, bloodIntensity);
      if (shard.groundImpactCount > 0) shard.mesh.renderOrder = FALLEN_RENDER_ORDER;
      if (showAge(shard)) this.disposeMonsterBillboardShardParticle(index);
    }
    return isMoving;
  }

  private disposeMonsterBillboardShardParticle(index: number): void {
    const [{ mesh }] = this.monsterBillboardShardParticles.splice(index, 1);
    mesh.removeFromParent();
    mesh.material.map?.dispose();
    mesh.material.dispose();
    if (this.monsterBillboardShardParticles.length === 0) this.geometry.dispose();
  }

  clearMonsterBillboardShardParticles(): void {
    for (let index = this.monsterBillboardShardParticles.length - 1; index >= 0; index -= 1) {
      this.disposeMonsterBillboardShardParticle(index);
    }
  }
}

/**
 * With a material for both sides, or with normals, the first kill would have to wait for a shader of its own: the
 * shadows of sprites use the same one.
 */
function createTwoSidedPlane(): PlaneGeometry {
  const plane = new PlaneGeometry(1, 1);
  plane.deleteAttribute('normal');
  const front = [...(plane.index?.array ?? [])];
  plane.setIndex([...front, ...front.toReversed()]);
  return plane;
}

/** Pieces shrink a little and fade in the end. True when nothing is left to see. */
function showAge({
  mesh,
  ageMs,
  baseScale,
  settled,
  persistOnGround,
}: MonsterBillboardShardParticle): boolean {
  const stays = settled && persistOnGround;
  const age = stays ? 0 : Math.min(1, ageMs / LIFETIME_MS);
  const fade = stays ? 0 : MathUtils.clamp((ageMs - FADE_START_MS) / (LIFETIME_MS - FADE_START_MS), 0, 1);
  const size = 1 - 0.2 * age ** 1.2;
  mesh.scale.set(size * baseScale.x, size * baseScale.y, 1);
  mesh.material.opacity = 1 - fade ** 1.7;
  return mesh.material.opacity <= 0.01;
}
