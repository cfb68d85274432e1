/** Calls `update` with each frame of a visible page, and by a timer while it is hidden. */
export class EngineUpdateLoop {
  /** Takes back the call that is to come. */
  private cancelNext: (() => void) | null = null;

  constructor(
    private readonly intervalMs: number,
    private readonly update: () => void,
  ) {}

  get isRunning(): boolean {
    return this.cancelNext !== null;
  }

  /** Also chooses anew between frames and timer. */
  start(): void {
    this.stop();
    this.scheduleNextUpdateLoopTick();
  }

  stop(): void {
    this.cancelNext?.();
    this.cancelNext = null;
  }

  private scheduleNextUpdateLoopTick(): void {
    const tick = () => {
      this.update();
      // The update may have stopped the loop.
      if (this.isRunning) this.scheduleNextUpdateLoopTick();
    };
    if (document.visibilityState === 'visible') {
      const id = requestAnimationFrame(tick);
      this.cancelNext = () => cancelAnimationFrame(id);
    } else {
      const id = setTimeout(tick, this.intervalMs);
      this.cancelNext = () => clearTimeout(id);
    }
  }
}
