import type { GameFileSyncCallback } from '../game/game-module';

interface SyncRequest {
  /** True to load the files, false to write them. */
  populate: boolean;
  callback: GameFileSyncCallback | undefined;
}

export interface SyncSteps {
  load: (callback: GameFileSyncCallback) => void;
  write: (callback: GameFileSyncCallback) => void;
  /** Stores the top-level files. */
  flushRootFiles: () => Promise<void>;
  hasUnstoredRootFiles: () => boolean;
}

/** Carries out the syncs of the save directory one at a time, in the order of the calls. */
export class FileSyncQueue {
  private readonly requests: SyncRequest[] = [];
  /** Null while no sync runs. */
  private running: Promise<void> | null = null;

  constructor(private readonly steps: SyncSteps) {}

  request(populate: boolean, callback?: GameFileSyncCallback): void {
    this.requests.push({ populate, callback });
    this.running ??= this.run();
  }

  async whenIdle(): Promise<void> {
    while (this.running) await this.running;
  }

  private async run(): Promise<void> {
    for (let next = this.requests.shift(); next; next = this.requests.shift()) {
      const error = await this.carryOut(next.populate);
      try {
        next.callback?.(error);
      } catch (failure) {
        console.error('A file sync callback failed:', failure);
      }
    }
    this.running = null;
  }

  private async carryOut(populate: boolean): Promise<unknown> {
    const { load, write, flushRootFiles, hasUnstoredRootFiles } = this.steps;
    if (populate) return reportOf(load);
    // The score of a dead hero is stored first, because this write may remove the checkpoint of that game.
    if (hasUnstoredRootFiles()) {
      await flushRootFiles().catch((error) => console.warn('NetHack root persistence flush failed:', error));
    }
    const error = await reportOf(write);
    if (error) return error;
    return flushRootFiles().then(
      () => undefined,
      (failure: unknown) => failure ?? new Error('The root files could not be stored.'),
    );
  }
}

/** The error that an operation reports or throws. */
export function reportOf(operation: (callback: GameFileSyncCallback) => void): Promise<unknown> {
  return new Promise((resolve) => {
    try {
      operation((error) => resolve(error ?? undefined));
    } catch (error) {
      resolve(error);
    }
  });
}
