/*
 * Turns the page's commands into calls on one game session and the session's events into messages
 * to the page. Commands enter by handleCommand, which also catches what they throw; events leave
 * by postWorkerMessage, which gathers map cells and flushes them before the next message that
 * takes this way. An ended game is announced only after its files are stored, and isGameOver keeps
 * a second end or a late crash from being reported. A shutdown clears the session and both flags,
 * so that a later start begins anew.
 */
import { isLikelyNameInput } from '../name-like-input';
import { isNormalRuntimeExit } from '../normal-exit';
import type {
  RuntimeErrorMessage,
  RuntimeEventOf,
  RuntimePlayerCommand,
  RuntimeStartupOptions,
  RuntimeWorkerCommand,
  RuntimeWorkerMessage,
} from '../protocol';
import { describeStorageFault, StartError } from './files/storage-faults';
import type { RuntimeEventHandler } from './game/game-host';
import type { LocalNetHackSession } from './local-nethack-session';
import { MapGlyphQueue } from './map/map-glyph-queue';
import { extractErrorText, extractExitStatus, isProgramFailure } from './startup/failure-text';
import { WorkerConsole } from './worker-console';

/** What the shell needs of a session. */
export type ShellSession = Pick<
  LocalNetHackSession,
  | 'start'
  | 'shutdown'
  | 'sendInput'
  | 'sendInputSequence'
  | 'sendMouseInput'
  | 'confirmInput'
  | 'requestTileUpdate'
  | 'requestAreaUpdate'
  | 'requestRuntimeGlobalsSnapshot'
  | 'whenGameCrashes'
> & {
  writing: Pick<LocalNetHackSession['writing'], 'write' | 'storeEndedGame' | 'retry'>;
  runRecord: Pick<LocalNetHackSession['runRecord'], 'receive' | 'receiveLast'>;
  gameOver: Pick<LocalNetHackSession['gameOver'], 'isHeroSaved'>;
  restCheckpoint: Pick<LocalNetHackSession['restCheckpoint'], 'write'>;
};

export type CreateSession = (handler: RuntimeEventHandler, options?: RuntimeStartupOptions) => ShellSession;

/** Stands between the page's messages and the one game of this worker. */
export class WorkerShell {
  /**
   * Created by the first command that needs a game, and null again after a shutdown. Commands
   * about records and files don't create one.
   */
  private runtimeSession: ShellSession | null = null;
  /** A "start" command has started the session. */
  private sessionStarted = false;
  /** The game has ended in one way or another, so its program's last failure is no news. */
  private isGameOver = false;
  private readonly mapGlyphs: MapGlyphQueue;
  private readonly console: WorkerConsole;

  constructor(
    private readonly postRawWorkerMessage: (message: RuntimeWorkerMessage) => void,
    private readonly createSession: CreateSession,
  ) {
    this.mapGlyphs = new MapGlyphQueue((event) => postRawWorkerMessage({ type: 'runtime_event', event }));
    this.console = new WorkerConsole(postRawWorkerMessage);
  }

  async handleCommand(command: RuntimeWorkerCommand): Promise<void> {
    // Comes before a session installs its console.error hook, so the hook lies around the relay:
    // the log line of a normal exit then never reaches the page.
    this.console.installConsoleRelay();
    try {
      // Without the await a rejected command would slip past this catch.
      await this.runCommand(command);
    } catch (error) {
      this.reportFailure(error);
    }
  }

  private async runCommand(command: RuntimeWorkerCommand): Promise<void> {
    switch (command.type) {
      case 'start':
        return this.start(command.startupOptions);
      case 'send_input':
      case 'send_input_sequence':
      case 'send_mouse_input':
        return this.runPlayerCommand(command);
      case 'request_tile_update':
        return this.getOrCreateRuntimeSession().requestTileUpdate(command.x, command.y);
      case 'request_area_update': {
        const { centerX, centerY, radius } = command;
        return this.getOrCreateRuntimeSession().requestAreaUpdate(centerX, centerY, radius);
      }
      case 'request_runtime_globals_snapshot':
        return this.getOrCreateRuntimeSession().requestRuntimeGlobalsSnapshot();
      case 'set_logging':
        this.console.setWorkerLoggingEnabled(command.enabled);
        return;
      case 'run_record':
        this.runtimeSession?.runRecord.receive(command.record, command.request);
        return;
      case 'retry_file_write':
        this.runtimeSession?.writing.retry();
        return;
      case 'write_checkpoint':
        await this.writeCheckpoint(command.runRecord);
        // The page hears of a failure by an event.
        return this.runtimeSession?.writing.write().catch(() => {});
      case 'shutdown':
        return this.shutdown(command.runRecord);
    }
  }

  private runPlayerCommand(command: RuntimePlayerCommand): void {
    const session = this.getOrCreateRuntimeSession();
    if (command.type === 'send_input') {
      if (isLikelyNameInput(command.input)) {
        console.log('[NAME_DEBUG] Worker received send_input(name-like)', { input: command.input });
      }
      session.sendInput(command.input);
    } else if (command.type === 'send_input_sequence') session.sendInputSequence(command.inputs);
    else session.sendMouseInput(command.x, command.y, command.button);
    // Comes after the input has been handed over. A number of 0 is confirmed too.
    if (command.number !== undefined) session.confirmInput(command.number);
  }

  private async start(startupOptions: RuntimeStartupOptions | undefined): Promise<void> {
    // Without startup options, or without the flag in them, logging is switched off.
    this.console.setWorkerLoggingEnabled(startupOptions?.loggingEnabled);
    const session = this.getOrCreateRuntimeSession(startupOptions);
    // The flag is set only once the start has succeeded. After a failed one reportFailure doesn't
    // take the fault for a crash, and another start command tries the same session again.
    if (!this.sessionStarted) {
      await session.start();
      this.sessionStarted = true;
    }
    this.postWorkerMessage({ type: 'runtime_ready', confirmsInputs: true });
  }

  /**
   * The options count only for the call that creates the session; later ones are ignored.
   */
  private getOrCreateRuntimeSession(startupOptions?: RuntimeStartupOptions): ShellSession {
    if (this.runtimeSession) return this.runtimeSession;
    // Installed once for the life of the shell. The callbacks look up the session when they run,
    // so they serve the sessions after a shutdown too.
    this.console.installExitErrorConsoleHook({
      onNormalExit: (reason, exitCode) => this.postRuntimeTerminatedOnce(reason, exitCode),
      onFailure: (text) => this.reportCrash(text),
    });
    this.runtimeSession = this.createSession((event) => {
      this.postWorkerMessage({ type: 'runtime_event', event });
    }, startupOptions);
    return this.runtimeSession;
  }

  /** The page may not live to answer any request for its record. */
  private async writeCheckpoint(runRecord: unknown): Promise<void> {
    await this.runtimeSession?.restCheckpoint.write();
    this.runtimeSession?.runRecord.receiveLast(runRecord);
  }

  /** Tells the page while files are still being written, so that it doesn't end the worker meanwhile. */
  private async shutdown(runRecord: unknown): Promise<void> {
    const session = this.runtimeSession;
    if (session) this.postRawWorkerMessage({ type: 'runtime_files', writing: true });
    let failure: { error?: string } = {};
    try {
      await this.writeCheckpoint(runRecord);
      session?.shutdown('runtime bridge dispose');
      await session?.writing.write();
    } catch (error) {
      failure = { error: describeStorageFault(error) };
    }
    // Posted even without a session or after a failure, so that the page isn't left waiting.
    this.postRawWorkerMessage({ type: 'runtime_files', writing: false, ...failure });
    this.runtimeSession = null;
    this.sessionStarted = false;
    this.isGameOver = false;
  }

  /**
   * Keeps the order of what the page sees: a map cell is queued, and anything else first sends the
   * queued cells.
   */
  private postWorkerMessage(message: RuntimeWorkerMessage): void {
    if (message.type === 'runtime_event' && this.mapGlyphs.coalesce(message.event)) return;
    this.mapGlyphs.flushQueuedMapGlyphs();
    const event = message.type === 'runtime_event' ? message.event : null;
    // Not awaited, so other messages still go out while the end waits for its files.
    if (event?.type === 'runtime_terminated') void this.postTermination(event);
    else this.postRawWorkerMessage(message);
    this.isGameOver ||= event?.type === 'start_failed' || event?.type === 'game_crashed';
  }

  /** What was saved or lost is stored before the player hears of it. */
  private async postTermination(event: RuntimeEventOf<'runtime_terminated'>): Promise<void> {
    if (this.isGameOver) return;
    // Set before the await, so that a second end arriving during the write returns above.
    this.isGameOver = true;
    // Kept here because a shutdown may clear the field during the write.
    const session = this.runtimeSession;
    await session?.writing.storeEndedGame(event.exitCode !== 0);
    // False or undefined adds no field to the event below.
    const isHeroSaved = event.exitCode === 0 && session?.gameOver.isHeroSaved();
    this.postRawWorkerMessage({
      type: 'runtime_event',
      event: { ...event, ...(isHeroSaved && { isHeroSaved }) },
    });
  }

  /** Whether the failure was the game's normal end. */
  reportFailure(failure: unknown): boolean {
    const text = extractErrorText(failure);
    const status = extractExitStatus(failure);
    // The order of the cases matters: an exit is recognised first, a failure of the program counts
    // as a crash only in a started game, and a start fault is reported with its cause even after
    // the game is over. Other errors are silent by then.
    const isExit = isNormalRuntimeExit(text, status);
    // The text alone may tell a normal exit, and then the missing status counts as 0.
    if (isExit) this.postRuntimeTerminatedOnce(text, status ?? 0);
    else if (this.sessionStarted && isProgramFailure(failure)) this.reportCrash(text);
    else if (failure instanceof StartError) this.postRuntimeError(text, { cause: failure.fault });
    else if (!this.isGameOver) this.postRuntimeError(text);
    return isExit;
  }

  private reportCrash(text: string): void {
    // The flag isn't set here, but when a game_crashed event passes through postWorkerMessage.
    if (!this.isGameOver) this.runtimeSession?.whenGameCrashes(text || 'Runtime worker error');
  }

  /**
   * That it happens once is up to postTermination, which ignores an end after the first.
   */
  private postRuntimeTerminatedOnce(reason: string, exitCode: number): void {
    const event = {
      type: 'runtime_terminated' as const,
      reason: reason || 'Program terminated with exit(0)',
      exitCode,
    };
    this.postWorkerMessage({ type: 'runtime_event', event });
  }

  private postRuntimeError(text: string, details: Pick<RuntimeErrorMessage, 'cause'> = {}): void {
    this.postWorkerMessage({ type: 'runtime_error', error: text || 'Runtime worker error', ...details });
  }
}
