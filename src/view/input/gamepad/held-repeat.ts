// In milliseconds.
const START_MS = 260;
const INTERVAL_MS = 95;

/** A direction that is held acts again and again. Times are wall clock. */
export class HeldRepeat<Direction> {
  private held: Direction | null = null;
  private nextAtMs = 0;

  /** Each frame, with null for nothing. Returns the direction when it acts now. */
  update(direction: Direction | null): Direction | null {
    const nowMs = Date.now();
    const isHeld = direction !== null && direction === this.held;
    if (isHeld && nowMs < this.nextAtMs) return null;
    this.held = direction;
    this.nextAtMs = nowMs + (isHeld ? INTERVAL_MS : START_MS);
    return direction;
  }
}
