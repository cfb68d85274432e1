import type { RuntimeVersion } from '../../../config/runtime-version';
import type { RuntimeEvent, RuntimeStartupOptions } from '../../protocol';
import type { GameModule } from './game-module';

export type RuntimeEventHandler = (event: RuntimeEvent) => void;

/** What every part of a session needs: which game it is, its program, and the way to the page. */
export class GameHost {
  /** The game's program with its memory and files, once it can be used. */
  nethackModule: GameModule | undefined = undefined;
  /** Set when the session closes: from then on nothing is answered to the game. */
  isClosed = false;
  /** The page has been told that the game has ended. */
  runtimeTerminationEmitted = false;
  /** A saved hero is to come back, and has not yet been seen to wait for a command. */
  isResuming: boolean;
  /** What the game said when it closed its windows. */
  farewell = '';

  constructor(
    readonly runtimeVersion: RuntimeVersion,
    readonly startupOptions: RuntimeStartupOptions,
    private readonly eventHandler: RuntimeEventHandler,
  ) {
    this.isResuming = startupOptions.characterCreation?.mode === 'resume';
  }

  /** All events for the page are sent through here. */
  emit(event: RuntimeEvent): void {
    this.eventHandler(event);
  }

  emitRuntimeTerminated(reason: string, exitCode: number): void {
    if (this.runtimeTerminationEmitted) return;
    this.runtimeTerminationEmitted = true;
    if (this.isResuming) {
      this.emit({ type: 'start_failed', error: this.farewell || reason, cause: 'save_damaged' });
      return;
    }
    this.emit({ type: 'runtime_terminated', reason, exitCode });
  }
}
