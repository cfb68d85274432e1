import { readGlobalValue } from '../game/game-globals';
import type { CallbackAnswer } from '../input/input-requests';
import type { PositionInput } from '../input/position-input';
import type { FileWriting } from './file-writing';

/** After so long (ms) the player rests. */
export const REST_MS = 1500;
/** What the game gets instead of a key. It then tells that the checkpoint is written, and waits for the same key. */
const WRITE_CHECKPOINT = -1;
/** Typed again and again, and these ask the player nothing; 0 is a click. */
const QUICK_KEYS = new Set([0, ...Array.from('s.i', (key) => key.charCodeAt(0))]);

/**
 * While the game waits for a command, nobody may call into it, but its answer can be that it shall write a checkpoint. So
 * a player who rests or leaves finds his hero as he was. Within a command it can't write one, so it does before those that
 * may keep the player thinking. Most commands change something, also when they take no time: the game writes after each,
 * and only what differs from the last checkpoint is stored.
 */
export class RestCheckpoint {
  /** The player's next key or click. */
  private key: Promise<number> = Promise.resolve(0);
  /** Set while the game can write one. */
  private order: (() => void) | null = null;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly parts: {
      writing: Pick<FileWriting, 'canStore'>;
      position: Pick<PositionInput, 'isDirectionalMovementInput'>;
    },
  ) {}

  /** For the callback in which the game waits: gives its answer, which may first be the order. */
  watch(key: CallbackAnswer): CallbackAnswer {
    // Only our own ports have this variable.
    const canWrite = this.parts.writing.canStore && readGlobalValue('can_write_checkpoint');
    if (!(key instanceof Promise) || !canWrite) return key;
    this.key = key;
    const order = new Promise<number>((resolve) => {
      this.order = () => resolve(WRITE_CHECKPOINT);
    });
    this.timer = setTimeout(() => this.give(), REST_MS);
    return Promise.race([key.then((code) => this.answer(code)), order]);
  }

  private answer(code: number): number {
    const isDue = this.order !== null && !this.isQuick(code);
    this.forget();
    return isDue ? WRITE_CHECKPOINT : code;
  }

  private isQuick(code: number): boolean {
    return QUICK_KEYS.has(code) || this.parts.position.isDirectionalMovementInput(String.fromCharCode(code));
  }

  /** For the callback in which the game tells that it has done so. */
  goOnWaiting(): Promise<number> {
    return this.key;
  }

  /** Comes back when the game waits again, or at once when it can't write. */
  async write(): Promise<void> {
    if (!this.order) return;
    this.give();
    // The game runs only in microtasks.
    await new Promise((resolve) => setTimeout(resolve));
  }

  private give(): void {
    const { order } = this;
    this.forget();
    order?.();
  }

  private forget(): void {
    clearTimeout(this.timer);
    this.order = null;
  }
}
