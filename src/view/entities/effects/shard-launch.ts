import { MathUtils, Quaternion, Vector2, Vector3 } from 'three';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { MonsterBillboardShardDescriptor } from './picture-pieces';
import type { MonsterBillboardShardParticle } from './shard-motion';

/** A picture as it stands in the world, before it breaks. */
export interface StandingPicture {
  middle: Vector3;
  orientation: Quaternion;
  width: number;
  height: number;
}

/** How a picture bursts. */
interface Burst extends StandingPicture {
  /** Along the picture's edges. */
  right: Vector3;
  up: Vector3;
  /** Away from the attacker, in the world's plane; of length 1. */
  direction: Vector2;
  /** From there the pieces are thrown. */
  origin: Vector3;
}

type ShardStart = Omit<MonsterBillboardShardParticle, 'piece' | 'persistOnGround'>;

/** Of the burst's place, as a share of the picture. */
const ORIGIN_SPREAD = 0.72;
/** From the middle of the picture towards the attacker. */
const ORIGIN_DISTANCE = 0.17 * WORLD_TILE_SIZE;
/** How far the way of a piece is turned to that of the burst: 1 is all of it. */
const COMMON_WAY = 0.52;
const SMALLEST_SIZE = 0.02;

/** `direction` is a vector of any length; without one the burst goes anywhere. */
export function aimBurst(picture: StandingPicture, direction: Vector2): Burst {
  const { middle, orientation, width, height } = picture;
  const right = new Vector3(1, 0, 0).applyQuaternion(orientation);
  const up = new Vector3(0, 1, 0).applyQuaternion(orientation);
  const randomAngle = 2 * Math.PI * Math.random();
  const anywhere = new Vector2(Math.cos(randomAngle), Math.sin(randomAngle));
  const way = normalizeOr(direction, anywhere);
  const origin = middle
    .clone()
    .addScaledVector(right, MathUtils.randFloatSpread(ORIGIN_SPREAD) * width)
    .addScaledVector(up, MathUtils.randFloatSpread(ORIGIN_SPREAD) * height)
    .addScaledVector(new Vector3(way.x, way.y), -ORIGIN_DISTANCE);
  return { ...picture, right, up, direction: way, origin };
}

/** The piece starts where it was in the picture. The smaller it is, the faster and higher it flies. */
export function launchShard(burst: Burst, piece: MonsterBillboardShardDescriptor): ShardStart {
  const { middle, orientation, right, up, width, height, direction, origin } = burst;
  const position = middle
    .clone()
    .addScaledVector(right, (piece.centerU - 0.5) * width)
    .addScaledVector(up, (0.5 - piece.centerV) * height);
  const baseScale = new Vector2(
    Math.max(SMALLEST_SIZE, width * piece.widthRatio),
    Math.max(SMALLEST_SIZE, height * piece.heightRatio),
  );
  const ownWay = normalizeOr(new Vector2(position.x - origin.x, position.y - origin.y), direction);
  const way = normalizeOr(ownWay.lerp(direction, COMMON_WAY), direction);
  const lightness = 1 - Math.sqrt(piece.areaRatio);
  const rise = Math.max(0, position.z - origin.z);
  const speed = -1 + 4 * lightness + 1.6 * Math.random();
  const speedUp = -2.5 + 5 * lightness + 1.25 * rise + 1.35 * Math.random();
  return {
    pose: { position, quaternion: orientation.clone() },
    baseScale,
    size: baseScale.clone(),
    opacity: 1,
    velocity: new Vector3(way.x * speed, way.y * speed, speedUp),
    radius: MathUtils.clamp(0.34 * Math.max(baseScale.x, baseScale.y), 0.03, 0.24),
    angularVelocity: new Vector3().randomDirection().multiplyScalar(MathUtils.randFloat(3.2, 8.3)),
    flatOrientation: new Quaternion().setFromAxisAngle(new Vector3(0, 0, 1), 2 * Math.PI * Math.random()),
    ageMs: 0,
    floorContactMs: 0,
    settled: false,
    groundImpactCount: 0,
  };
}

function normalizeOr(vector: Vector2, fallback: Vector2): Vector2 {
  return vector.length() < 1e-3 ? fallback.clone() : vector.clone().normalize();
}
