const LASTING_MS = 10_000;

/** A pulse that dies away until it is started again: at rest no frame is drawn for it. */
export class CalmingPulse {
  /** By the time stamps of the frames; null for a pulse that begins with the next one. */
  private startMs: number | null = null;

  start(): void {
    this.startMs = null;
  }

  /** From 1 down to 0, which is rest. */
  getStrength(timeMs: number): number {
    this.startMs ??= timeMs;
    return Math.max(1 - (timeMs - this.startMs) / LASTING_MS, 0);
  }
}
