import type { GameHost } from '../game/game-host';

/** A page that is too busy to answer may cost its record some turns, but never the hero. */
const TIMEOUT_MS = 1000;

/**
 * What the page has written down of the hero's life is stored with him. The game has no part in it, so the page is asked
 * whenever the game has written a file from which he can be loaded.
 */
export class StoredRunRecord {
  /** As it was when the last such file was written; null when the page keeps none. */
  record: unknown = null;
  private lastRequest = 0;
  private lastAnswer = 0;
  private whenAnswered: () => void = () => {};

  constructor(private readonly parts: { host: GameHost }) {}

  /** For a hero who is loaded: his record goes on. */
  continue(record: unknown): void {
    this.record = record;
    this.parts.host.emit({ type: 'run_record_loaded', record });
  }

  ask(): void {
    const { host } = this.parts;
    if (!host.startupOptions.keepsRunRecord) return;
    this.lastRequest += 1;
    host.emit({ type: 'run_record_wanted', request: this.lastRequest });
  }

  /** Every answer is good for the earlier requests, too; one that comes too late changes nothing. */
  receive(record: unknown, request: number): void {
    if (!this.isAwaited) return;
    this.record = record;
    this.lastAnswer = request;
    if (!this.isAwaited) this.whenAnswered();
  }

  /** The page leaves, and hears no more requests. */
  receiveLast(record: unknown = this.record): void {
    this.receive(record, this.lastRequest);
  }

  get isAwaited(): boolean {
    return this.lastAnswer < this.lastRequest;
  }

  /** Only while it is awaited. */
  waitForAnswer(): Promise<void> {
    return new Promise((resolve) => {
      const stopWaiting = () => {
        clearTimeout(timer);
        this.lastAnswer = this.lastRequest;
        resolve();
      };
      const timer = setTimeout(stopWaiting, TIMEOUT_MS);
      this.whenAnswered = stopWaiting;
    });
  }
}
