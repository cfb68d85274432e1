/**
 * Writes some time after the last request, so that a burst of changes costs one write. Writes never overlap:
 * any number of requests during one lead to exactly one more.
 */
export class DelayedWrite {
  private timer: ReturnType<typeof setTimeout> | null = null;
  private isRunning = false;
  private isAskedForAgain = false;

  constructor(
    private readonly delayMs: number,
    private readonly write: () => Promise<void>,
    private readonly failureText: string,
  ) {}

  /** True from a request until its write has ended. */
  get isActive(): boolean {
    return this.timer !== null || this.isRunning;
  }

  schedule(): void {
    if (this.timer !== null) clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.timer = null;
      void this.run();
    }, this.delayMs);
  }

  private async run(): Promise<void> {
    if (this.isRunning) {
      this.isAskedForAgain = true;
      return;
    }
    this.isRunning = true;
    try {
      await this.write();
    } catch (error) {
      console.warn(this.failureText, error);
    }
    this.isRunning = false;
    if (!this.isAskedForAgain) return;
    this.isAskedForAgain = false;
    await this.run();
  }
}
