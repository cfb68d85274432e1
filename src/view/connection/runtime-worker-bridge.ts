import { isLikelyNameInput } from '../../runtime/name-like-input';
import { isNormalRuntimeExit } from '../../runtime/normal-exit';
import type {
  RuntimeEvent,
  RuntimePlayerCommand,
  RuntimeStartFault,
  RuntimeStartupOptions,
  RuntimeWorkerCommand,
  RuntimeWorkerMessage,
} from '../../runtime/protocol';
import { isAppLoggingEnabled, logAppLine } from '../app-logging';
import { logDebugSessionEvent } from '../debug-log/debug-session-log';
import type { RunRecord } from '../hero/run-record';

/**
 * Every worker answers when it is told to shut down. One that doesn't yet is busy, maybe with a change of level that
 * must not be lost. Then comes the longest time that it may take to write the game's files.
 */
const SILENT_WORKER_GRACE_MS = 5000;
const WRITING_WORKER_GRACE_MS = 10_000;

interface PendingStart {
  succeed: () => void;
  fail: (reason: Error) => void;
}

/** Settles when every worker that was told to shut down is gone. A new game must not read half-written files. */
let workersEnded: Promise<void> = Promise.resolve();

export function waitForEndingWorkers(): Promise<void> {
  return workersEnded;
}

/** Owns the worker of one game: operations become commands, and what comes back becomes events. */
export class RuntimeWorkerBridge {
  /**
   * Since when the game waits for a command, in milliseconds since 1970; Infinity while it doesn't. It puts its cursor
   * on the hero before it reads a command, and not before it reads the rest of one.
   */
  awaitsCommandSinceMs = Number.POSITIVE_INFINITY;
  /** The worker tells when the game has dealt with an input. */
  private confirmsInputs = false;
  private lastInput = 0;
  /** -1 before the game first waits for the player. */
  private lastConfirmedInput = -1;
  /** The game has paused since the last input, so that the player can watch. */
  private hasPaused = false;
  private readonly worker: Worker;
  private startResult: Promise<void> | null = null;
  /** Set while the start is neither done nor failed. */
  private pendingStart: PendingStart | null = null;
  private disposed = false;
  /** The autosave of this name brings the hero back; null without one. */
  storedHeroName: string | null = null;
  private readonly stopWatching = new AbortController();
  /** The worker holds the lock of this name for as long as it lives. */
  private readonly lifeLockName = `vorlith-worker-${Date.now()}-${Math.random()}`;

  constructor(
    private readonly onEvent: (event: RuntimeEvent) => void,
    private readonly startupOptions: RuntimeStartupOptions,
  ) {
    this.worker = new Worker(new URL('../../runtime/worker/runtime-worker.ts', import.meta.url), {
      type: 'module',
      name: this.lifeLockName,
    });
    this.worker.onmessage = (event: MessageEvent<RuntimeWorkerMessage>) =>
      this.handleWorkerMessage(event.data);
    this.worker.onerror = (event) => this.handleWorkerError(event);
    this.worker.onmessageerror = () => this.handleFailure('Runtime worker message error');
  }

  /** The game still deals with an input, so nobody knows yet what it will wait for. */
  get isGameBusy(): boolean {
    return this.confirmsInputs && this.lastConfirmedInput < this.lastInput;
  }

  /** The player watches step by step what his last input does, such as a journey of the hero. */
  get isShowingSteps(): boolean {
    return this.isGameBusy && this.hasPaused;
  }

  /** Every caller gets the same result. */
  start(): Promise<void> {
    if (this.disposed) return Promise.reject(new Error('Runtime bridge already disposed'));
    if (this.startResult) return this.startResult;
    this.startResult = new Promise((succeed, fail) => {
      this.pendingStart = { succeed, fail };
    });
    // The callers handle a failure; without them, as on leaving at once, nobody needs to.
    this.startResult.catch(() => {});
    this.postCommand({ type: 'start', startupOptions: this.startupOptions });
    return this.startResult;
  }

  sendInput(input: string): void {
    if (isAppLoggingEnabled() && isLikelyNameInput(input)) {
      const stackPreview = new Error().stack?.split('\n').slice(2, 7);
      logAppLine('[NAME_DEBUG] Bridge sendInput(name-like)', {
        input,
        stackPreview: stackPreview?.map((line) => line.trim()),
      });
    }
    this.postPlayerCommand({ type: 'send_input', input });
  }

  sendInputSequence(inputs: string[]): void {
    this.postPlayerCommand({ type: 'send_input_sequence', inputs });
  }

  sendMouseInput(x: number, y: number, button: number): void {
    this.postPlayerCommand({ type: 'send_mouse_input', x, y, button });
  }

  requestTileUpdate(x: number, y: number): void {
    this.postCommand({ type: 'request_tile_update', x, y });
  }

  requestAreaUpdate(centerX: number, centerY: number, radius?: number): void {
    this.postCommand({ type: 'request_area_update', centerX, centerY, radius });
  }

  /** The player has made room for files that could not be written. */
  retryFileWrite(): void {
    this.postCommand({ type: 'retry_file_write' });
  }

  sendRunRecord(record: RunRecord, request: number): void {
    this.postCommand({ type: 'run_record', record, request });
  }

  /** The player may not come back: the hero is stored as he is now, if the game waits for a command. */
  writeCheckpoint(runRecord: RunRecord): void {
    this.postCommand({ type: 'write_checkpoint', runRecord });
  }

  requestRuntimeGlobalsSnapshot(): void {
    this.postCommand({ type: 'request_runtime_globals_snapshot' });
  }

  setLoggingEnabled(enabled: boolean): void {
    this.postCommand({ type: 'set_logging', enabled });
  }

  /** Writes the last files and ends the worker. Resolves with the reason when they could not be written. */
  async dispose(runRecord?: RunRecord): Promise<string | undefined> {
    if (this.disposed) return;
    this.postCommand({ type: 'shutdown', runRecord });
    this.disposed = true;
    this.pendingStart?.fail(new Error('Runtime bridge disposed'));
    this.pendingStart = null;
    this.startResult = null;
    this.stopWatching.abort();
    const ended = endWorker(this.worker);
    workersEnded = Promise.all([workersEnded, ended]).then(() => {});
    return ended;
  }

  private postCommand(command: RuntimeWorkerCommand): void {
    if (!this.disposed) this.worker.postMessage(command);
  }

  private postPlayerCommand(command: RuntimePlayerCommand): void {
    this.awaitsCommandSinceMs = Number.POSITIVE_INFINITY;
    this.lastInput += 1;
    this.postCommand(this.confirmsInputs ? { ...command, number: this.lastInput } : command);
  }

  private handleWorkerMessage(message: RuntimeWorkerMessage): void {
    switch (message.type) {
      case 'runtime_ready':
        this.confirmsInputs = message.confirmsInputs ?? false;
        this.pendingStart?.succeed();
        this.pendingStart = null;
        void this.watchWorker();
        return;
      case 'runtime_error':
        this.handleFailure(message.error, message.error, message.cause);
        return;
      case 'runtime_event':
        this.followEvent(message.event);
        this.onEvent(message.event);
        return;
      case 'runtime_console':
        logDebugSessionEvent(message.source || 'runtime.worker.console', message.args, message.level);
        return;
    }
  }

  /** No event tells of a worker that closes by itself, but its lock is free then. */
  private async watchWorker(): Promise<void> {
    try {
      await navigator.locks?.request(this.lifeLockName, { signal: this.stopWatching.signal }, () => {
        this.onEvent({ type: 'game_crashed', error: '', heroName: this.storedHeroName });
      });
    } catch {
      // The game was left.
    }
  }

  private followEvent(event: RuntimeEvent): void {
    if (event.type === 'map_cursor') this.awaitsCommandSinceMs = Date.now();
    if (event.type === 'checkpoint_stored') this.storedHeroName = event.heroName;
    if (event.type === 'travel_step_delay') this.hasPaused = true;
    if (event.type === 'input_awaited') {
      this.lastConfirmedInput = event.lastInput;
      this.hasPaused = false;
    }
    if (event.type === 'runtime_terminated') this.lastConfirmedInput = Number.POSITIVE_INFINITY;
  }

  /** The worker's script did not load, or a failure escaped it. */
  private handleWorkerError(event: ErrorEvent): void {
    const message = event.message || event.error?.message || '';
    const text = `${message || 'Runtime worker failed to load'} (${buildWorkerErrorDetails(event)})`;
    if (!this.pendingStart && !isNormalRuntimeExit(message)) console.error('Runtime worker error:', event);
    this.handleFailure(text, message);
  }

  /** A failed start is for its callers; any other failure is an event, and may be the game's normal end. */
  private handleFailure(text: string, message = text, cause?: RuntimeStartFault): void {
    // Whoever waits for the game now would wait for ever.
    this.lastConfirmedInput = Number.POSITIVE_INFINITY;
    if (this.pendingStart) {
      this.pendingStart.fail(new Error(text, { cause }));
      this.pendingStart = null;
    } else if (isNormalRuntimeExit(message)) {
      this.onEvent({ type: 'runtime_terminated', reason: text, exitCode: 0 });
    } else {
      this.onEvent({ type: 'runtime_error', error: text });
    }
  }
}

function buildWorkerErrorDetails(event: ErrorEvent): string {
  const details = [`type=${event.type}`];
  if (event.filename) details.push(`file=${event.filename}`);
  if (Number.isFinite(event.lineno)) details.push(`line=${event.lineno}`);
  if (Number.isFinite(event.colno)) details.push(`col=${event.colno}`);
  return details.join(', ');
}

/** Resolves with the reason when the last files could not be written. */
function endWorker(worker: Worker): Promise<string | undefined> {
  worker.onerror = null;
  worker.onmessageerror = null;
  return new Promise((resolve) => {
    const end = (writeError?: string) => {
      clearTimeout(timer);
      worker.onmessage = null;
      worker.terminate();
      resolve(writeError);
    };
    let timer = setTimeout(end, SILENT_WORKER_GRACE_MS);
    worker.onmessage = ({ data }: MessageEvent<RuntimeWorkerMessage>) => {
      if (data.type !== 'runtime_files') return;
      if (!data.writing) return end(data.error);
      clearTimeout(timer);
      timer = setTimeout(end, WRITING_WORKER_GRACE_MS);
    };
  });
}
