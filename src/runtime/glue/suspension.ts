import type { GameFunctions } from './page-helpers';
import type { TypedMemory } from './typed-memory';

const UNWINDING = 1;
const REWINDING = 2;

/** Room for the values on the game's stack while it waits. */
const SAVED_STACK_BYTES = 256 * 1024;
/** The record begins with two addresses: where the next value is saved, and where the room ends. */
const RECORD_BYTES = 8;

/**
 * Lets the game wait inside a call to its loader, by Asyncify. Its stack is unwound, so that whoever ran it gets control
 * back, and is wound up again when the wait is over: then the same call is made once more and returns.
 */
export class Suspension {
  private record = 0;
  private program: (() => unknown) | null = null;

  constructor(
    private readonly game: GameFunctions,
    private readonly memory: TypedMemory,
  ) {}

  /** Runs the game's program until it ends or waits. */
  run<Result>(program: () => Result): Result {
    this.program = program;
    const result = program();
    this.settle();
    return result;
  }

  /** Lets the game go on when it repeats the call in which it waited; gives false for a new call. */
  finishWaiting(): boolean {
    if (this.game._asyncify_get_state() !== REWINDING) return false;
    this.game._asyncify_stop_rewind();
    return true;
  }

  /** Makes the game wait. The import that calls this must return at once. */
  beginWaiting(): void {
    this.record ||= this.game._malloc(RECORD_BYTES + SAVED_STACK_BYTES);
    const start = this.record + RECORD_BYTES;
    this.memory.write(this.record, start, '*');
    this.memory.write(this.record + 4, start + SAVED_STACK_BYTES, '*');
    this.game._asyncify_start_unwind(this.record);
  }

  /** Lets a waiting game go on. */
  resume(): void {
    const { program } = this;
    if (!program) throw new Error('No game is waiting.');
    this.game._asyncify_start_rewind(this.record);
    program();
    this.settle();
  }

  private settle(): void {
    if (this.game._asyncify_get_state() === UNWINDING) this.game._asyncify_stop_unwind();
  }
}
