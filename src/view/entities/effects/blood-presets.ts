/*
 * Turns a blow, a landing droplet or a landing shard into the measures of a stain, such as its
 * radius, density and streaks. It paints nothing itself; the result goes to the painting code. The
 * counts are partly random, so equal input can give different stains. Lengths are in world units.
 */
import { MathUtils } from 'three';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { DamageParticle } from './blood-droplets';
import { type BloodGroundImpact, resolveBloodAngle } from './blood-impact';
import type { DamageEffectKind } from './effect-options';
import type { MonsterBillboardShardParticle } from './shard-motion';

/** What painting needs to know of a piece that falls to the ground. */
export type FallenShard = Pick<
  MonsterBillboardShardParticle,
  'pose' | 'velocity' | 'baseScale' | 'groundImpactCount'
>;

const { clamp, randInt } = MathUtils;

/** For who is hit on a cell. The angle is that of the blow. */
export function describeDirectHit(
  x: number,
  y: number,
  damage: number,
  kind: DamageEffectKind,
  angle: number,
): BloodGroundImpact {
  // Damage above 24 makes no larger stain. At 24 a defeat has a radius of 0.394 and a density of
  // 518, a mere hit 0.27 and 366.
  const amount = clamp(damage, 1, 24);
  const place = { worldX: x * WORLD_TILE_SIZE, worldY: -y * WORLD_TILE_SIZE, angle };
  if (kind === 'defeat') {
    return {
      ...place,
      baseRadiusWorld: 0.13 + 0.011 * amount,
      densityAmount: 230 + 12 * amount,
      scatterCount: randInt(8, 13) + Math.min(5, Math.floor(amount / 4)),
      streakCount: randInt(2, 4),
      streakLengthWorld: 0.28 + 0.03 * amount,
      elongation: 1.05,
    };
  }
  return {
    ...place,
    baseRadiusWorld: 0.09 + 0.0075 * amount,
    densityAmount: 150 + 9 * amount,
    scatterCount: randInt(4, 8) + Math.min(3, Math.floor(amount / 4)),
    streakCount: randInt(1, 2),
    streakLengthWorld: 0.16 + 0.018 * amount,
    elongation: 0.72,
  };
}

/** Null when it came down too softly to leave a stain. */
export function describeDropletLanding(droplet: DamageParticle): BloodGroundImpact | null {
  const { position, velocity, radius } = droplet;
  const speed = velocity.length();
  // After the first landing it takes more speed, so small bounces leave no trail of stains.
  if (speed < (droplet.groundImpactCount > 0 ? 1.05 : 0.3)) return null;
  // Leaves out the fall: a drop that comes straight down gets no streaks, however fast it is.
  const groundSpeed = Math.hypot(velocity.x, velocity.y);
  return {
    worldX: position.x,
    worldY: position.y,
    angle: resolveBloodAngle(velocity.x, velocity.y),
    baseRadiusWorld: clamp(0.95 * radius + 0.012 * speed, 0.02, 0.1),
    densityAmount: clamp(38 + 16 * speed, 28, 118),
    scatterCount: groundSpeed > 0.85 ? randInt(1, 3) : randInt(0, 1),
    streakCount: groundSpeed > 0.45 ? randInt(1, 2) : 0,
    streakLengthWorld: clamp(0.055 * groundSpeed, 0.04, 0.22),
    elongation: clamp(groundSpeed / 2.2, 0.12, 0.95),
  };
}

/** Null when it came down too softly to leave a stain. */
export function describeShardLanding(shard: FallenShard, speed: number): BloodGroundImpact | null {
  // The speed is handed in apart; the velocity here gives just the angle and the speed along the
  // ground.
  const { pose, velocity, baseScale, groundImpactCount } = shard;
  if (speed < (groundImpactCount > 0 ? 0.95 : 0.35)) return null;
  const groundSpeed = Math.hypot(velocity.x, velocity.y);
  // The geometric mean, so a long thin piece counts by its area: 0.1 by 0.4 is as large as 0.2 by
  // 0.2, with a sizeFactor of 2.
  const size = Math.sqrt(baseScale.x * baseScale.y);
  const sizeFactor = clamp(size / 0.1, 0.55, 2.5);
  // For a sizeFactor of 2 that is up to 4 streaks when it slides fast, else up to 2.
  const mostStreaks =
    groundSpeed > 0.35
      ? Math.max(2, 2 + Math.round(0.8 * sizeFactor))
      : Math.max(1, 1 + Math.round(0.55 * sizeFactor));
  // A piece of size 0.2 landing at speed 1 gets a radius of 0.1 and a density of 252; from speed
  // 2.75 the density stays at 280.
  return {
    worldX: pose.position.x,
    worldY: pose.position.y,
    angle: resolveBloodAngle(velocity.x, velocity.y),
    baseRadiusWorld: clamp(size * (0.3 + 0.07 * sizeFactor) + 0.012 * speed, 0.05, 0.22),
    densityAmount: clamp(74 + 16 * speed + 190 * size + 2000 * size ** 2 + 22 * sizeFactor, 68, 280),
    scatterCount: randInt(2, Math.max(3, 2 + Math.round(1.3 * sizeFactor))),
    streakCount: randInt(1, mostStreaks),
    streakLengthWorld: clamp(size * (0.64 + 0.1 * sizeFactor) + 0.072 * groundSpeed, 0.08, 0.34),
    elongation: clamp(0.26 + 0.14 * sizeFactor + groundSpeed / 2.45, 0.28, 1.08),
  };
}
