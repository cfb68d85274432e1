/*
 * Moves the drops of blood from the blow until they fade. A blow first stains the ground, then, if
 * drops are wanted, gives each new particle a quad in one shared mesh; the map from quad to
 * particle is what the later steps work on. The update needs to be called for each frame with the
 * seconds passed, and it flies, fades and removes the drops. A drop that lands hard enough is
 * passed on to the ground's blood as well.
 */
import { matchesMediaQuery, REDUCED_MOTION_QUERY } from '../../../config/device';
import type { Quad } from '../../scene/quad-mesh';
import { TERMINAL_CELL_ASPECT } from '../../scene/terminal-camera';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { WorldView } from '../../world-view';
import { createBloodSpray, type DamageParticle, DROPLET_FLOOR_Z } from './blood-droplets';
import { resolveBloodAngle, resolveBloodGroundLowFpsScale } from './blood-impact';
import { BloodMistMesh } from './blood-mist-mesh';
import type { BloodEffectSpawnOptions, DamageEffectKind } from './effect-options';
import { resolveCollidableParticleWallCollision } from './particle-walls';

const GRAVITY = 67;
/** Per second, along the ground. */
const DRAG = 4.2;
const WALL_BOUNCE = 0.46;
const FLOOR_BOUNCE = 0.22;
const FLOOR_FRICTION = 0.82;
/** A drop that falls more slowly only slides on. */
const LEAST_LANDING_FALL = 0.12;
/** So that no drop passes a wall between two frames. */
const LONGEST_STEP = 0.35 * WORLD_TILE_SIZE;
/**
 * Caps the work for one drop. Beyond 1.4 cells a frame the steps grow longer than LONGEST_STEP.
 */
const MOST_STEPS = 4;
const FAINTEST = 0.01;

/** The drops that fly when somebody is hit. */
export class BloodMist {
  /**
   * A particle and its quad have to go together: an entry dropped alone would leave its quad
   * standing still in the air.
   */
  private readonly damageParticles = new Map<Quad, DamageParticle>();
  /** Null while the player wants no drops. */
  private mesh: BloodMistMesh | null = null;

  constructor(
    readonly view: Pick<
      WorldView,
      'core' | 'stage' | 'cameras' | 'vignette' | 'tileRenderer' | 'bloodGround'
    >,
  ) {}

  /** A stain under who was hit, and the drops. `damage` is a whole number from 1. */
  spawnBloodEffects(
    x: number,
    y: number,
    damage: number,
    kind: DamageEffectKind,
    options: BloodEffectSpawnOptions = {},
  ): void {
    const { core, bloodGround } = this.view;
    // By default from the hero to who is hit. Rows grow southward but the angle's y grows
    // northward, hence the swapped order: a hero at (10, 5) and a blow at (12, 4) give (2, 1).
    const { directionX = x - core.playerPos.x, directionY = core.playerPos.y - y } = options;
    const direction = resolveBloodAngle(directionX, directionY);
    bloodGround.paintBloodGroundFromDirectHit(x, y, damage, kind, direction);
    // Comes after the stain, which stays even for players who want no drops or less motion.
    if (!core.clientOptions.bloodMist || matchesMediaQuery(REDUCED_MOTION_QUERY)) return;
    this.mesh ??= new BloodMistMesh(this.view);
    for (const particle of createBloodSpray(x, y, damage, kind, direction, options)) {
      this.damageParticles.set(this.mesh.add(), particle);
    }
  }

  /** True while a droplet flies. */
  updateDamageParticles(stepSeconds: number): boolean {
    const { damageParticles, mesh } = this;
    if (damageParticles.size === 0 || !mesh) return false;
    const { core, cameras } = this.view;
    const camera = cameras.getActiveCamera();
    const aspect = core.isTerminalDisplayMode() ? TERMINAL_CELL_ASPECT : 1;
    const intensity = resolveBloodGroundLowFpsScale(stepSeconds);
    for (const [quad, particle] of damageParticles) {
      this.fly(particle, stepSeconds, intensity);
      const progress = particle.ageMs / particle.lifetimeMs;
      // Fades late: at half its life a drop is still about 0.77 opaque, and it falls below
      // FAINTEST just before the end.
      const opacity = 1 - progress ** 2.1;
      if (opacity > FAINTEST) {
        const growth = 1 + 0.34 * progress;
        const [width, height] = [growth * particle.width, (growth * particle.height) / aspect];
        mesh.place(quad, particle.position, width, height, opacity, camera);
      } else {
        mesh.remove(quad);
        damageParticles.delete(quad);
      }
    }
    return damageParticles.size > 0;
  }

  clearBloodMistParticles(): void {
    this.damageParticles.clear();
    this.mesh?.clear();
  }

  /** Also after other colours were chosen: the next drops have them. */
  dispose(): void {
    this.damageParticles.clear();
    this.mesh?.dispose();
    this.mesh = null;
  }

  private fly(particle: DamageParticle, seconds: number, intensity: number): void {
    const { position, velocity } = particle;
    particle.ageMs += 1000 * seconds;
    // At 18 cells a second a frame of 1/30 s covers 0.6 cells, which makes two steps. A resting
    // drop still gets one, so that gravity acts and nothing is divided by zero.
    const wantedSteps = Math.ceil((velocity.length() * seconds) / LONGEST_STEP);
    const stepCount = Math.min(Math.max(wantedSteps, 1), MOST_STEPS);
    const step = seconds / stepCount;
    // Exponential, so the slowing over a frame is the same however many steps it is cut into.
    // After one second about 1.5% of the speed along the ground is left.
    const drag = Math.exp(-DRAG * step);
    for (let index = 0; index < stepCount; index += 1) {
      velocity.set(velocity.x * drag, velocity.y * drag, velocity.z - GRAVITY * step);
      position.addScaledVector(velocity, step);
      resolveCollidableParticleWallCollision(this.view, position, velocity, particle.radius, WALL_BOUNCE);
      if (position.z < DROPLET_FLOOR_Z) this.land(particle, intensity);
    }
  }

  private land(particle: DamageParticle, intensity: number): void {
    const { position, velocity } = particle;
    // Has to look at the fall before the bounce below turns it round. A fall at 2 stains and then
    // rises at 0.44.
    if (velocity.z < -LEAST_LANDING_FALL) {
      this.view.bloodGround.paintBloodGroundFromParticleImpact(particle, intensity);
      // Raised only after painting, since describeDropletLanding asks more speed of a drop that
      // has landed before.
      particle.groundImpactCount += 1;
    }
    position.z = DROPLET_FLOOR_Z;
    velocity.x *= FLOOR_FRICTION;
    velocity.y *= FLOOR_FRICTION;
    if (velocity.z < 0) velocity.z *= -FLOOR_BOUNCE;
  }
}
