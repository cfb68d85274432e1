/*
 * Breaks a creature's sprite into pieces, throws them, and keeps them until they have faded or are
 * cleared. Spawning picks the sprite, cuts up its painted picture, launches the pieces and files
 * them under one ShatteredPicture. The update then ages, moves and redraws them by the seconds
 * passed. A picture whose last piece is gone leaves the map and is disposed in the same step.
 * Pieces that persist stop ageing once they settle, and need no more frames.
 */
import { MathUtils, Vector2, Vector3 } from 'three';
import { readPixels } from '../../../tilesets/drawing-context';
import type { BillboardLook } from '../../map/billboard-look';
import { isKnownPlayerTile } from '../../map/player-tile';
import { getTileKey } from '../../map/tile-key';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { WorldView } from '../../world-view';
import type { EntityBillboard } from '../entity-billboards';
import { getTrackedEntityMoveTransitionId } from '../move-transition';
import { resolveBloodGroundLowFpsScale } from './blood-impact';
import type { MonsterBillboardShatterOptions } from './effect-options';
import { createMonsterBillboardShardDescriptors } from './picture-pieces';
import { aimBurst, launchShard, type StandingPicture } from './shard-launch';
import { type MonsterBillboardShardParticle, moveShard } from './shard-motion';
import { ShatteredPicture } from './shattered-picture';

const LIFETIME_MS = 3000;
const FADE_START_MS = 1500;
const FAINTEST = 0.01;

type ShatterParts = Pick<
  WorldView,
  | 'core'
  | 'stage'
  | 'vignette'
  | 'cameras'
  | 'tileRenderer'
  | 'entityBillboards'
  | 'moveTransitions'
  | 'monsterTracker'
  | 'bloodGround'
>;

/** The sprites of the slain break into pieces that fly away from the attacker. */
export class BillboardShatter {
  /** What is left of each sprite; the oldest first. */
  private readonly shardsByPicture = new Map<ShatteredPicture, MonsterBillboardShardParticle[]>();

  constructor(private readonly view: ShatterParts) {}

  /** True when pieces fly. */
  spawnMonsterBillboardShatterEffectAtTile(
    x: number,
    y: number,
    options: MonsterBillboardShatterOptions = {},
  ): boolean {
    const { core, entityBillboards, moveTransitions, monsterTracker } = this.view;
    // Without an id, the hero's own cell stands for him, as 0, and any other cell for an unknown
    // creature, as null.
    const { runtimeMonsterId: id = isKnownPlayerTile(core, { x, y }) ? 0 : null } = options;
    // Who breaks no longer moves.
    if (id !== null) moveTransitions.finishEntityMoveTransition(getTrackedEntityMoveTransitionId(id));
    // Both 0 and null skip the tracker; the sprite is then looked for on the cell.
    const appearance = id ? monsterTracker.resolveRuntimeMonsterBillboardAppearanceById(id) : null;
    const remembered = appearance && this.createDetachedRuntimeMonsterBillboardSprite(x, y, appearance);
    try {
      const source = remembered ?? this.findCreatureOnCell(x, y);
      const isBroken = source !== null && this.breakSprite(source, options);
      // Only after the break, which needs the sprite; if nothing broke, it stays.
      if (isBroken && options.removeSourceBillboard) this.removeSprite(x, y);
      return isBroken;
    } finally {
      // The detached sprite belongs to this call, so it is disposed even when the breaking fails
      // or throws.
      if (remembered) entityBillboards.disposeDetachedMonsterBillboard(remembered);
    }
  }

  /** A creature as it was last seen on a cell that may show something else by now. The caller disposes of it. */
  private createDetachedRuntimeMonsterBillboardSprite(x: number, y: number, look: BillboardLook) {
    const { entityBillboards, tileRenderer } = this.view;
    // Not the key of a cell, so the sprite that stands on the cell now is not replaced.
    const key = 'runtime-monster-shatter';
    entityBillboards.ensureMonsterBillboard(key, x, y, look, tileRenderer.pictureSprite(look));
    return entityBillboards.detachMonsterBillboard(key);
  }

  /** In first person nothing on his own cell shows the hero, and an item there stays whole. */
  private findCreatureOnCell(x: number, y: number): EntityBillboard | null {
    const { core, tileRenderer, entityBillboards } = this.view;
    const key = getTileKey(x, y);
    if (core.isFpsMode() && isKnownPlayerTile(core, { x, y })) return null;
    // The cell's record decides, as a sprite found there need not be a creature's.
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
    // By default the pieces fly away from the hero. World y is the negative row, so adding his row
    // subtracts his position: from (10, 5) to a sprite on (11, 5) gives one tile size along x and
    // 0 along y. A given 0 counts as a direction.
    const direction = new Vector2(
      options.directionX ?? position.x - core.playerPos.x * WORLD_TILE_SIZE,
      options.directionY ?? position.y + core.playerPos.y * WORLD_TILE_SIZE,
    );
    // Leaves before a ShatteredPicture exists, so there is nothing to dispose.
    if (pieces.length === 0) return false;
    const burst = aimBurst(this.describePicture(source), direction);
    const picture = new ShatteredPicture(
      this.view,
      pieces.map((piece) => piece.picture),
      userData.shared.texture,
    );
    const persistOnGround = options.persistShardsOnGround === true;
    const shards = pieces.map((piece, index) => ({
      ...launchShard(burst, piece),
      piece: index,
      persistOnGround,
    }));
    this.shardsByPicture.set(picture, shards);
    // Drawn at once, so the pieces show without waiting for the first update.
    picture.draw(shards, this.view.cameras.camera);
    return true;
  }

  /** A sprite that doesn't stand by itself faces the camera. */
  private describePicture({ position, center, scale, userData }: EntityBillboard): StandingPicture {
    const { quaternion: orientation } = userData.proxy ?? this.view.cameras.camera;
    const { x: width, y: height } = scale;
    // The position is the sprite's anchor, which need not be its middle. Anchored at the foot,
    // with center.y 0 and a height of 2, the middle lies 1 further along the picture's own up.
    const middle = new Vector3(0, (0.5 - center.y) * height).applyQuaternion(orientation).add(position);
    return { middle, orientation, width, height };
  }

  /** True while a piece moves or fades. */
  updateMonsterBillboardShardParticles(stepSeconds: number): boolean {
    const bloodIntensity = resolveBloodGroundLowFpsScale(stepSeconds);
    let isMoving = false;
    for (const [picture, shards] of this.shardsByPicture) {
      // Settled pieces that persist are left out. When all pieces are like that, nothing is
      // redrawn and the update returns false.
      const moving = shards.filter(({ settled, persistOnGround }) => !settled || !persistOnGround);
      if (moving.length === 0) continue;
      isMoving = true;
      for (const shard of moving) {
        shard.ageMs += 1000 * stepSeconds;
        moveShard(this.view, shard, stepSeconds, bloodIntensity);
        // Last, because it depends on the new age and on whether the piece has settled.
        showAge(shard);
      }
      // Filters all shards, not just the moving ones, or those at rest would vanish while others
      // still fly.
      this.keepShards(
        picture,
        shards.filter(({ opacity }) => opacity > FAINTEST),
      );
    }
    return isMoving;
  }

  private keepShards(picture: ShatteredPicture, shards: MonsterBillboardShardParticle[]): void {
    if (shards.length > 0) {
      // Setting a key that is already there keeps its place, so the update's loop doesn't meet it
      // twice.
      this.shardsByPicture.set(picture, shards);
      picture.draw(shards, this.view.cameras.camera);
    } else {
      this.shardsByPicture.delete(picture);
      picture.dispose();
    }
  }

  clearMonsterBillboardShardParticles(): void {
    // An empty list makes keepShards delete and dispose the picture.
    for (const picture of this.shardsByPicture.keys()) this.keepShards(picture, []);
  }
}

/** Pieces shrink a little and fade in the end. */
function showAge(shard: MonsterBillboardShardParticle): void {
  const { ageMs, baseScale, settled, persistOnGround } = shard;
  // A persisting piece that has settled gets back its full size and opacity, however old it was by
  // then.
  const stays = settled && persistOnGround;
  const age = stays ? 0 : Math.min(1, ageMs / LIFETIME_MS);
  const fade = stays ? 0 : MathUtils.clamp((ageMs - FADE_START_MS) / (LIFETIME_MS - FADE_START_MS), 0, 1);
  // Starts from the base scale each time, or the shrinking would add up from frame to frame. At
  // 1500 ms a piece has about 91% of its size and is still opaque; at 2250 ms it has 86% and an
  // opacity of about 0.69.
  shard.size.copy(baseScale).multiplyScalar(1 - 0.2 * age ** 1.2);
  shard.opacity = 1 - fade ** 1.7;
}
