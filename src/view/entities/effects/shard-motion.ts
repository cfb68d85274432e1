import { MathUtils, Quaternion, type Vector2, Vector3 } from 'three';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { WorldView } from '../../world-view';
import { resolveCollidableParticleWallCollision } from './particle-walls';

/** A piece of a picture that flies, falls, and lies on the floor. */
export interface MonsterBillboardShardParticle {
  /** Which piece it is. */
  piece: number;
  pose: { position: Vector3; quaternion: Quaternion };
  /** World units a second. */
  velocity: Vector3;
  ageMs: number;
  /** Of the ball that it is for walls. */
  radius: number;
  /** Its width and height when it broke off. */
  baseScale: Vector2;
  /** And now. */
  size: Vector2;
  opacity: number;
  /** The axis about which it spins, as long as the radians a second. */
  angularVelocity: Vector3;
  /** Since it was last in the air. */
  floorContactMs: number;
  /** It lies flat and still. */
  settled: boolean;
  flatOrientation: Quaternion;
  groundImpactCount: number;
  /** It stays when it has settled. */
  persistOnGround: boolean;
}

const FLOOR_Z = 0.02;
const GRAVITY = 23;
/** A second; along the ground only. */
const DRAG = 2.9;
/** Walls throw pieces back faster than they came. */
const WALL_BOUNCE = 2.5;
const FLOOR_BOUNCE = 0.28;
/** What would bounce up more slowly stays down. */
const SLOWEST_BOUNCE = 0.44;
const FLOOR_FRICTION = 0.72;
const AIR_SPIN_LEFT = 0.985;
/** After a sixtieth of a second on the floor. */
const FLOOR_SPIN_LEFT = 0.22;
const FLATTENING_MS = 220;
const SETTLED_SPEED = 0.055;
const SETTLED_SPIN = 0.18;
/** Who falls more slowly only lies there. */
const SLOWEST_LANDING = 0.14;

const MOST_STEPS = 4;
const LONGEST_STEP = 0.35 * WORLD_TILE_SIZE;
/** In longer ones, gravity would make pieces on the floor hop for ever. */
const LONGEST_STEP_SECONDS = 0.05;

type ShardSurroundings = Pick<WorldView, 'tileRenderer' | 'bloodGround'>;

const axis = new Vector3();
const turn = new Quaternion();

/** `bloodIntensity` is how much blood a landing leaves. */
export function moveShard(
  view: ShardSurroundings,
  shard: MonsterBillboardShardParticle,
  stepSeconds: number,
  bloodIntensity: number,
): void {
  const way = shard.velocity.length() * stepSeconds;
  const wantedSteps = Math.ceil(Math.max(way / LONGEST_STEP, stepSeconds / LONGEST_STEP_SECONDS));
  const steps = MathUtils.clamp(wantedSteps, 1, MOST_STEPS);
  for (let step = 0; step < steps && !shard.settled; step += 1) {
    moveAtOnce(view, shard, stepSeconds / steps, bloodIntensity);
  }
}

function moveAtOnce(
  view: ShardSurroundings,
  shard: MonsterBillboardShardParticle,
  seconds: number,
  bloodIntensity: number,
): void {
  const { pose, velocity, radius, angularVelocity } = shard;
  const drag = Math.exp(-DRAG * seconds);
  velocity.set(velocity.x * drag, velocity.y * drag, velocity.z - GRAVITY * seconds);
  pose.position.addScaledVector(velocity, seconds);
  resolveCollidableParticleWallCollision(view, pose.position, velocity, radius, WALL_BOUNCE);
  if (pose.position.z < FLOOR_Z) {
    if (velocity.z < -SLOWEST_LANDING) {
      view.bloodGround.paintBloodGroundFromShardImpact(shard, velocity.length(), bloodIntensity);
      shard.groundImpactCount += 1;
    }
    touchFloor(shard, seconds);
    return;
  }
  shard.floorContactMs = 0;
  angularVelocity.multiplyScalar(AIR_SPIN_LEFT);
  const spin = angularVelocity.length();
  if (spin < 0.001) return;
  axis.copy(angularVelocity).divideScalar(spin);
  pose.quaternion.multiply(turn.setFromAxisAngle(axis, spin * seconds));
}

function touchFloor(shard: MonsterBillboardShardParticle, seconds: number): void {
  const { pose, velocity, angularVelocity, flatOrientation } = shard;
  pose.position.z = FLOOR_Z;
  shard.floorContactMs += 1000 * seconds;
  const bounce = -FLOOR_BOUNCE * velocity.z;
  velocity.set(
    velocity.x * FLOOR_FRICTION,
    velocity.y * FLOOR_FRICTION,
    bounce < SLOWEST_BOUNCE ? 0 : bounce,
  );
  angularVelocity.multiplyScalar(FLOOR_SPIN_LEFT ** (60 * seconds));
  const flatness = Math.min(1, shard.floorContactMs / FLATTENING_MS);
  pose.quaternion.slerp(flatOrientation, 0.12 + 0.64 * flatness);
  if (flatness < 1 || velocity.length() >= SETTLED_SPEED || angularVelocity.length() >= SETTLED_SPIN) return;
  shard.settled = true;
  pose.quaternion.copy(flatOrientation);
}
