import { isLikelyNameInput } from '../name-like-input';
import { isNormalRuntimeExit } from '../normal-exit';
import type { RuntimeStartupOptions, RuntimeWorkerCommand, RuntimeWorkerMessage } from '../protocol';
import type { RuntimeEventHandler } from './game/game-host';
import type { GameFileSystem } from './game/game-module';
import type { LocalNetHackSession } from './local-nethack-session';
import { MapGlyphQueue } from './map/map-glyph-queue';
import { extractErrorText, extractExitStatus } from './startup/failure-text';
import { WorkerConsole } from './worker-console';

/** What the shell needs of a session. */
export type ShellSession = Pick<
  LocalNetHackSession,
  | 'start'
  | 'shutdown'
  | 'sendInput'
  | 'sendInputSequence'
  | 'sendMouseInput'
  | 'requestTileUpdate'
  | 'requestAreaUpdate'
  | 'requestRuntimeGlobalsSnapshot'
  | 'nethackModule'
>;

export type CreateSession = (handler: RuntimeEventHandler, options?: RuntimeStartupOptions) => ShellSession;

/** Stands between the page's messages and the one game of this worker. */
export class WorkerShell {
  private runtimeSession: ShellSession | null = null;
  /** A "start" command has started the session. */
  private sessionStarted = false;
  /** The shell itself has told the page that the game has ended. */
  private terminationPosted = false;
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
    this.console.installConsoleRelay();
    try {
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
        if (isLikelyNameInput(command.input)) {
          console.log('[NAME_DEBUG] Worker received send_input(name-like)', { input: command.input });
        }
        return this.getOrCreateRuntimeSession().sendInput(command.input);
      case 'send_input_sequence':
        return this.getOrCreateRuntimeSession().sendInputSequence(command.inputs);
      case 'send_mouse_input':
        return this.getOrCreateRuntimeSession().sendMouseInput(command.x, command.y, command.button);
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
      case 'shutdown':
        return this.shutdown();
    }
  }

  private async start(startupOptions: RuntimeStartupOptions | undefined): Promise<void> {
    this.console.setWorkerLoggingEnabled(startupOptions?.loggingEnabled);
    const session = this.getOrCreateRuntimeSession(startupOptions);
    if (!this.sessionStarted) {
      await session.start();
      this.sessionStarted = true;
    }
    this.postWorkerMessage({ type: 'runtime_ready' });
  }

  private getOrCreateRuntimeSession(startupOptions?: RuntimeStartupOptions): ShellSession {
    if (this.runtimeSession) return this.runtimeSession;
    this.console.installExitErrorConsoleHook({
      onNormalExit: (reason, exitCode) => this.postRuntimeTerminatedOnce(reason, exitCode),
      onFailure: (text) => this.postRuntimeError(text),
    });
    this.runtimeSession = this.createSession((event) => {
      this.postWorkerMessage({ type: 'runtime_event', event });
    }, startupOptions);
    return this.runtimeSession;
  }

  /** Tells the page while files are still being written. Without that, it ends the worker after 150 ms. */
  private async shutdown(): Promise<void> {
    const session = this.runtimeSession;
    const files = getWritableFiles(session);
    if (files) this.postRawWorkerMessage({ type: 'runtime_files', writing: true });
    try {
      session?.shutdown('runtime bridge dispose');
    } catch (error) {
      console.warn('Runtime shutdown hook error:', error);
    }
    if (files) {
      const error = await writeFiles(files);
      if (error) console.warn('Runtime shutdown file sync error:', error);
      this.postRawWorkerMessage({ type: 'runtime_files', writing: false });
    }
    this.runtimeSession = null;
    this.sessionStarted = false;
    this.terminationPosted = false;
  }

  private postWorkerMessage(message: RuntimeWorkerMessage): void {
    if (message.type === 'runtime_event' && this.mapGlyphs.coalesce(message.event)) return;
    this.mapGlyphs.flushQueuedMapGlyphs();
    const isTermination = message.type === 'runtime_event' && message.event.type === 'runtime_terminated';
    const files = isTermination ? getWritableFiles(this.runtimeSession) : null;
    if (files) this.postAfterWriting(files, message);
    else this.postRawWorkerMessage(message);
  }

  /** The page may close the worker on this message, so the game's last files come first. */
  private async postAfterWriting(files: GameFileSystem, message: RuntimeWorkerMessage): Promise<void> {
    console.log('Syncing game files before terminating');
    const error = await writeFiles(files);
    if (error) console.error('Game file sync before terminating failed:', error);
    else console.log('Game file sync complete');
    this.postRawWorkerMessage(message);
  }

  /** Whether the failure was the game's normal end. */
  reportFailure(failure: unknown): boolean {
    const text = extractErrorText(failure);
    const status = extractExitStatus(failure);
    const isExit = isNormalRuntimeExit(text, status);
    if (isExit) this.postRuntimeTerminatedOnce(text, status ?? 0);
    else this.postRuntimeError(text);
    return isExit;
  }

  private postRuntimeTerminatedOnce(reason: string, exitCode: number): void {
    if (this.terminationPosted) return;
    this.terminationPosted = true;
    const event = {
      type: 'runtime_terminated' as const,
      reason: reason || 'Program terminated with exit(0)',
      exitCode,
    };
    this.postWorkerMessage({ type: 'runtime_event', event });
  }

  private postRuntimeError(text: string): void {
    this.postWorkerMessage({ type: 'runtime_error', error: text || 'Runtime worker error' });
  }
}

function getWritableFiles(session: ShellSession | null): GameFileSystem | null {
  const files = session?.nethackModule?.FS;
  return files && typeof files.syncfs === 'function' ? files : null;
}

/** Gives the error, or null. */
function writeFiles(files: GameFileSystem): Promise<unknown> {
  return new Promise((resolve) => {
    try {
      files.syncfs(false, (error) => resolve(error ?? null));
    } catch (error) {
      resolve(error);
    }
  });
}
