/*
 * Turns the blows, kills and death of a fight into a length and a strength of vibration, if the
 * player's options allow it. What the hero deals out is felt at once, while his losses gather
 * behind a timer and are felt together. The death and a stop drop what has gathered, so that
 * nothing follows them.
 */
import type { WorldView } from '../world-view';
import { stopVibration, vibrateDevice } from './device-vibration';

const DURATION_MS = 300;
const INCOMING_DAMAGE_QUIET_MS = 140;

/** Lets the hero's fights be felt on devices that vibrate. */
export class DamageRumble {
  // Blows that follow each other closely are felt as one.
  private pendingIncomingDamageRumbleAmount = 0;
  /** Before the first of them. */
  private pendingIncomingDamageRumbleStartingHp = 0;
  private pendingIncomingDamageRumbleTimerId: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly view: Pick<WorldView, 'core'>) {}

  triggerOutgoingDamageRumble(): void {
    this.triggerDamageRumble(DURATION_MS, 0.5);
  }

  triggerPlayerKillRumble(): void {
    this.triggerDamageRumble(DURATION_MS, 0.75);
  }

  triggerPlayerDeathRumble(): void {
    this.clearPendingIncomingDamageRumble();
    this.triggerDamageRumble(2 * DURATION_MS, 1);
  }

  queueIncomingDamageRumble(loss: number, hitPointsBefore: number): void {
    if (this.pendingIncomingDamageRumbleAmount === 0) {
      // Never less than the loss, so the first blow alone can't make a share above 1.
      this.pendingIncomingDamageRumbleStartingHp = Math.max(loss, hitPointsBefore);
    }
    this.pendingIncomingDamageRumbleAmount += loss;
    // Each blow starts the wait anew, so a steady series is felt only when it pauses.
    clearTimeout(this.pendingIncomingDamageRumbleTimerId);
    this.pendingIncomingDamageRumbleTimerId = setTimeout(
      () => this.flushIncomingDamageRumble(),
      INCOMING_DAMAGE_QUIET_MS,
    );
  }

  clearPendingIncomingDamageRumble(): void {
    clearTimeout(this.pendingIncomingDamageRumbleTimerId);
    this.pendingIncomingDamageRumbleAmount = 0;
  }

  stop(): void {
    this.clearPendingIncomingDamageRumble();
    stopVibration();
  }

  private flushIncomingDamageRumble(): void {
    // Must be read before the clearing below, which sets the amount to 0.
    const lostShare = this.pendingIncomingDamageRumbleAmount / this.pendingIncomingDamageRumbleStartingHp;
    this.clearPendingIncomingDamageRumble();
    // A loss of 8 from 32 gives 0.75. Half of his life or more gives full strength.
    this.triggerDamageRumble(DURATION_MS, Math.min(1, 0.5 + lostShare));
  }

  private triggerDamageRumble(durationMs: number, intensity: number): void {
    if (this.view.core.clientOptions.rumbleEnabled) vibrateDevice(durationMs, intensity);
  }
}
