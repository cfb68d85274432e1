import { isNormalRuntimeExit, RESUME_FAILURE_LINE } from '../normal-exit';
import type { RuntimeConsoleLevel, RuntimeConsoleMessage } from '../protocol';
import { extractErrorText, extractExitStatus } from './startup/failure-text';

// The worker's console: its verbose levels can be switched off, and its lines reach the page.

const LEVELS: readonly RuntimeConsoleLevel[] = ['log', 'info', 'warn', 'error', 'debug', 'trace', 'assert'];
const VERBOSE_LEVELS: readonly RuntimeConsoleLevel[] = ['log', 'info', 'debug', 'trace', 'assert'];

type ConsoleOperation = (...args: unknown[]) => void;
type SavedConsole = Partial<Record<string, ConsoleOperation>> & { __VRL_LOGGING_ENABLED__?: boolean };

/** The console's own operations are kept on the global object, so that they outlive every wrapper. */
const saved = globalThis as typeof globalThis & SavedConsole;

const output = console as unknown as Record<RuntimeConsoleLevel, ConsoleOperation>;

function savedName(level: RuntimeConsoleLevel): string {
  return `__VRL_ORIGINAL_CONSOLE_${level.toUpperCase()}__`;
}

function isWorkerLoggingEnabled(): boolean {
  return saved.__VRL_LOGGING_ENABLED__ === true;
}

export interface ExitReport {
  /** The game has ended as it should. */
  onNormalExit: (reason: string, exitCode: number) => void;
  /** The game failed while it was resumed. */
  onFailure: (text: string) => void;
}

export class WorkerConsole {
  private consoleRelayInstalled = false;
  private exitErrorHookInstalled = false;

  constructor(private readonly post: (message: RuntimeConsoleMessage) => void) {
    for (const level of LEVELS) saved[savedName(level)] ??= output[level].bind(console);
    if (typeof saved.__VRL_LOGGING_ENABLED__ !== 'boolean') saved.__VRL_LOGGING_ENABLED__ = false;
    this.applyConsoleLoggingGate();
  }

  setWorkerLoggingEnabled(value: unknown): void {
    saved.__VRL_LOGGING_ENABLED__ = Boolean(value);
    this.applyConsoleLoggingGate();
  }

  private applyConsoleLoggingGate(): void {
    for (const level of VERBOSE_LEVELS) {
      output[level] = (isWorkerLoggingEnabled() && saved[savedName(level)]) || (() => {});
    }
  }

  installConsoleRelay(): void {
    if (this.consoleRelayInstalled) return;
    this.consoleRelayInstalled = true;
    for (const level of LEVELS) {
      const previous: ConsoleOperation = output[level];
      output[level] = (...args: unknown[]) => {
        if (level !== 'assert') this.relay(level, args);
        else if (!args[0]) this.relay(level, args.slice(1));
        previous(...args);
      };
    }
  }

  private relay(level: RuntimeConsoleLevel, args: unknown[]): void {
    try {
      this.post({ type: 'runtime_console', level, source: `runtime.worker.console.${level}`, args });
    } catch {
      // Some of what is logged can't be copied to the page.
    }
  }

  /** The glue only logs it when the game ends, or fails, while it is resumed. */
  installExitErrorConsoleHook(report: ExitReport): void {
    if (this.exitErrorHookInstalled) return;
    this.exitErrorHookInstalled = true;
    const previous: ConsoleOperation = console.error;
    console.error = (...args: unknown[]) => {
      const [line, failure] = args;
      const isAboutGame = line === RESUME_FAILURE_LINE;
      const text = extractErrorText(failure);
      const status = extractExitStatus(failure);
      if (isAboutGame && isNormalRuntimeExit(text, status)) {
        report.onNormalExit(text, status ?? 0);
        return;
      }
      previous(...args);
      if (isAboutGame) report.onFailure(text);
    };
  }
}
