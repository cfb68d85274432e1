import { MathUtils, Vector2 } from 'three';
import { halfLifeFraction } from '../../scene/half-life';
import { FIRST_PERSON_PITCH_MAX, FIRST_PERSON_PITCH_MIN, wrapAngle } from '../../scene/view-cameras';

/** How far the weapon falls behind a turning eye: its share of the angle, in map cells at most. */
const YAW_LAG = { halfLifeMs: 84, amount: 0.38, max: 0.2 };
const PITCH_LAG = { halfLifeMs: 68, amount: 0.48, max: 0.12 };
/** Looking up lowers the weapon by this much, and looking down raises it. */
const PITCH_OFFSET_RANGE = 0.11;
/** In radians. Less can't be seen. */
const SMALLEST_LAG = 0.0005;

const SWAY_WIDTH = 29 / 600;
const SWAY_DEPTH = 0.055;
/** Speeds of the sway are in radians a second. */
const SWAY_SPEED_MAX = 4.07;
const SWAY_IMPULSE = { fromRest: 2.9, whileMoving: 0.95 };
const SWAY_APPROACH_HALF_LIFE_MS = 90;
const SWAY_DECAY_HALF_LIFE_MS = 650;
/** A slower sway is narrower than a pixel. */
const SLOWEST_SWAY = 0.15;
const LONGEST_SWAY_STEP_SECONDS = 0.1;

/** The weapon lags behind the eye that turns, and sways with the hero's steps. */
export class HeldWeaponMotion {
  /** From where the weapon rests, to the right and up in map cells. */
  readonly offset = new Vector2();
  /** The angles of the eye, followed slowly. Null: at once. */
  private lagYaw: number | null = null;
  private lagPitch = 0;
  private swayPhase = 0;
  private swaySpeed = 0;
  private swaySpeedTarget = 0;

  reset(): void {
    this.lagYaw = null;
    this.swayPhase = 0;
    this.swaySpeed = 0;
    this.swaySpeedTarget = 0;
  }

  /** The length of the step is in cells. */
  addStep(length: number): void {
    const { fromRest, whileMoving } = SWAY_IMPULSE;
    const impulse = MathUtils.lerp(fromRest, whileMoving, this.swaySpeedTarget / SWAY_SPEED_MAX);
    this.swaySpeedTarget = Math.min(SWAY_SPEED_MAX, this.swaySpeedTarget + length * impulse);
  }

  /** For an eye with these angles. True while the weapon moves by itself. */
  advance(stepSeconds: number, yaw: number, pitch: number, isStepping: boolean): boolean {
    const isLagging = this.followEye(stepSeconds, yaw, pitch);
    return this.sway(Math.min(stepSeconds, LONGEST_SWAY_STEP_SECONDS), isStepping) || isLagging;
  }

  private followEye(stepSeconds: number, yaw: number, pitch: number): boolean {
    if (this.lagYaw === null) {
      this.lagYaw = yaw;
      this.lagPitch = pitch;
    }
    this.lagYaw += wrapAngle(yaw - this.lagYaw) * halfLifeFraction(stepSeconds, YAW_LAG.halfLifeMs);
    this.lagPitch += (pitch - this.lagPitch) * halfLifeFraction(stepSeconds, PITCH_LAG.halfLifeMs);
    const yawLag = wrapAngle(yaw - this.lagYaw);
    const pitchLag = pitch - this.lagPitch;
    const pitchShare = MathUtils.inverseLerp(FIRST_PERSON_PITCH_MIN, FIRST_PERSON_PITCH_MAX, pitch);
    this.offset.set(
      MathUtils.clamp(-yawLag * YAW_LAG.amount, -YAW_LAG.max, YAW_LAG.max),
      (1 - 2 * pitchShare) * PITCH_OFFSET_RANGE +
        MathUtils.clamp(-pitchLag * PITCH_LAG.amount, -PITCH_LAG.max, PITCH_LAG.max),
    );
    return Math.max(Math.abs(yawLag), Math.abs(pitchLag)) > SMALLEST_LAG;
  }

  private sway(stepSeconds: number, isStepping: boolean): boolean {
    const { swaySpeedTarget: target } = this;
    if (!isStepping) this.swaySpeedTarget -= target * halfLifeFraction(stepSeconds, SWAY_DECAY_HALF_LIFE_MS);
    const way = this.swaySpeedTarget - this.swaySpeed;
    this.swaySpeed += way * halfLifeFraction(stepSeconds, SWAY_APPROACH_HALF_LIFE_MS);
    if (Math.max(this.swaySpeed, this.swaySpeedTarget) < SLOWEST_SWAY) {
      this.swaySpeed = 0;
      this.swaySpeedTarget = 0;
      return false;
    }
    this.swayPhase = (this.swayPhase + this.swaySpeed * stepSeconds) % (2 * Math.PI);
    const strength = MathUtils.smoothstep(this.swaySpeed, 0, SWAY_SPEED_MAX);
    this.offset.x += Math.cos(this.swayPhase) * SWAY_WIDTH * strength;
    this.offset.y -= Math.sin(this.swayPhase) ** 2 * SWAY_DEPTH * strength;
    return true;
  }
}
