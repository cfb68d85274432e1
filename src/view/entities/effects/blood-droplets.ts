import { MathUtils, Vector3 } from 'three';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { BloodEffectSpawnOptions, DamageEffectKind } from './effect-options';

/** A drop of blood in the air. In world units, seconds and milliseconds. */
export interface DamageParticle {
  position: Vector3;
  velocity: Vector3;
  ageMs: number;
  lifetimeMs: number;
  /** For what it bumps into. */
  radius: number;
  /** Of its picture when it began to fly. */
  width: number;
  height: number;
  groundImpactCount: number;
}

interface SprayValues {
  /** The full angle of the cone that it fills. */
  cone: number;
  count: readonly [least: number, most: number];
  /** The most that the damage adds to the count. */
  countByDamage: number;
  lifetimeMs: readonly [least: number, most: number];
  /** Speeds along the ground: the least, what chance adds, the width of the jitter, and for each point of damage. */
  speed: number;
  speedSpan: number;
  speedJitter: number;
  speedByDamage: number;
  /** What the smallest drops have more than the largest. */
  speedOfSmall: number;
  rise: number;
  riseSpan: number;
  riseOfSmall: number;
  size: readonly [least: number, most: number];
}

const { degToRad, lerp, randInt } = MathUtils;

const SPRAYS: Readonly<Record<DamageEffectKind, SprayValues>> = {
  hit: {
    cone: degToRad(32),
    count: [5, 10],
    countByDamage: 0,
    lifetimeMs: [620, 880],
    speed: 3.1,
    speedSpan: 3.1 * 1.1,
    speedJitter: 0.9,
    speedByDamage: 0.16,
    speedOfSmall: 1.9,
    rise: 2.3,
    riseSpan: 2.2,
    riseOfSmall: 1.2,
    size: [0.049, 0.118],
  },
  defeat: {
    cone: degToRad(52),
    count: [18, 32],
    countByDamage: 12,
    lifetimeMs: [1250, 1830],
    speed: 4.2,
    speedSpan: 4.2 * 1.35,
    speedJitter: 1.4,
    speedByDamage: 0.24,
    speedOfSmall: 2.6,
    rise: 3.1,
    riseSpan: 3.2,
    riseOfSmall: 1.9,
    size: [0.086, 0.214],
  },
};

const SPAWN_WIDTH = 0.12;
const RADIUS_OF_SIZE = 0.52;
/** Where drops come to rest. */
export const DROPLET_FLOOR_Z = 0.02;

/** The drops that a blow strikes out of who stands on the cell. `damage` is a whole number. */
export function createBloodSpray(
  x: number,
  y: number,
  damage: number,
  kind: DamageEffectKind,
  direction: number,
  options: BloodEffectSpawnOptions,
): DamageParticle[] {
  const spray = SPRAYS[kind];
  const cone = options.radialSpread ? 2 * Math.PI : spray.cone;
  const count = randInt(...spray.count) + Math.min(spray.countByDamage, damage);
  const {
    mistParticleCountMultiplier = 1,
    horizontalSpeedMultiplier = 1,
    verticalSpeedMultiplier = 1,
  } = options;
  const scaledCount = Math.round(count * mistParticleCountMultiplier);
  return Array.from({ length: Math.max(1, scaledCount) }, () => {
    // Most are small, and these fly faster and higher.
    const bulk = Math.random() ** 1.35;
    const size = lerp(...spray.size, bulk);
    const heading = direction + (Math.random() - 0.5) * cone;
    const speed =
      spray.speed +
      spray.speedSpan * Math.random() +
      spray.speedJitter * (Math.random() - 0.5) +
      spray.speedByDamage * damage +
      spray.speedOfSmall * (1 - bulk);
    const rise = spray.rise + spray.riseSpan * Math.random() + spray.riseOfSmall * (1 - bulk);
    const groundSpeed = speed * horizontalSpeedMultiplier;
    return {
      position: new Vector3(
        x * WORLD_TILE_SIZE + (Math.random() - 0.5) * SPAWN_WIDTH,
        -y * WORLD_TILE_SIZE + (Math.random() - 0.5) * SPAWN_WIDTH,
        DROPLET_FLOOR_Z + 0.16 + 0.24 * Math.random(),
      ),
      velocity: new Vector3(
        Math.cos(heading) * groundSpeed,
        Math.sin(heading) * groundSpeed,
        rise * verticalSpeedMultiplier,
      ),
      ageMs: 0,
      lifetimeMs: lerp(...spray.lifetimeMs, Math.random()),
      radius: RADIUS_OF_SIZE * size,
      width: size * (0.82 + 0.36 * Math.random()),
      height: size * (0.82 + 0.36 * Math.random()),
      groundImpactCount: 0,
    };
  });
}
