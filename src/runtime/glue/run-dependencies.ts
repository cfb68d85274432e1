/** What a module still waits for before it counts as loaded. */
export class RunDependencies {
  /**
   * Holds are counted by name: after two `add` calls for one name, it takes two `remove` calls to
   * bring `count` back to 0.
   */
  private readonly held = new Map<string, number>();
  private onNone: (() => void) | null = null;
  count = 0;

  constructor(private readonly monitor: (count: number) => void = () => {}) {}

  add = (name: string): void => {
    this.held.set(name, (this.held.get(name) ?? 0) + 1);
    this.change(1);
  };

  remove = (name: string): void => {
    const times = this.held.get(name) ?? 0;
    // A name that isn't held changes nothing, so `count` can't fall below 0 and the monitor isn't
    // told.
    if (times === 0) return;
    this.held.set(name, times - 1);
    this.change(-1);
  };

  whenNone(): Promise<void> {
    return new Promise((resolve) => {
      this.onNone = resolve;
      // With nothing held, no later change may come to resolve the promise.
      if (this.count === 0) resolve();
    });
  }

  private change(difference: number): void {
    this.count += difference;
    this.monitor(this.count);
    if (this.count === 0) this.onNone?.();
  }
}
