// In milliseconds.
const START_MS = 260;
const INTERVAL_MS = 95;
/** A slow page sees a short press for a few frames, too, and must not take it for a long one. */
const LONGEST_FRAME_MS = 50;

/** Auto-repeat: a direction that is held acts again and again. Times are wall clock. */
export class HeldRepeat<Direction> {
  /** Whether what is held now has acted. */
  hasActed = false;
  private held: Direction | null = null;
  private lastFrameAtMs = 0;
  private waitMs = 0;

  /** A tap may have its effect elsewhere, when it ends. */
  constructor(private readonly actsAtOnce = true) {}

  /** Each frame, with null for nothing. Returns the direction when it acts now. */
  update(direction: Direction | null): Direction | null {
    const nowMs = Date.now();
    const isHeld = direction !== null && direction === this.held;
    this.waitMs -= Math.min(nowMs - this.lastFrameAtMs, LONGEST_FRAME_MS);
    this.lastFrameAtMs = nowMs;
    if (isHeld && this.waitMs > 0) return null;
    this.held = direction;
    this.waitMs = isHeld ? INTERVAL_MS : START_MS;
    this.hasActed = direction !== null && (isHeld || this.actsAtOnce);
    return this.hasActed ? direction : null;
  }
}
