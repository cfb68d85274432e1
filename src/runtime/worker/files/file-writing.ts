import { readGlobalValue } from '../game/game-globals';
import type { GameHost } from '../game/game-host';
import type { StartupSettings } from '../state/startup-settings';
import { buildCheckpointLockBaseName } from './checkpoint-names';
import { findNewCheckpoints } from './file-changes';
import type { GameStorage } from './game-storage';
import { describeStorageFault, isStorageFull } from './storage-faults';
import type { StoredRunRecord } from './stored-run-record';

/** The game closes several files in a row. The write is debounced by so much (ms), to store them together. */
const WRITE_DELAY_MS = 50;

interface FileWritingParts {
  host: GameHost;
  startup: Pick<StartupSettings, 'heroName'>;
  runRecord: StoredRunRecord;
}

/**
 * Stores the game's files: soon after each change, and always before the player hears that a game has ended. Tells the
 * page when a write fails, and does it again when the player asks for it.
 */
export class FileWriting {
  /** Null before the files are loaded, when nothing can be kept, and after a crash. */
  private storage: GameStorage | null = null;
  private timer: ReturnType<typeof setTimeout> | null = null;
  /** Settles after all writes so far: they never overlap. */
  private lastWrite: Promise<unknown> = Promise.resolve();
  private hasFailed = false;
  /** The game's program has ended as it should, so nothing of its files has to wait any more. */
  private hasGameEnded = false;
  private hasHeroLeft = false;
  /** Settles when the files of a hero who has left the dungeon stand. */
  private departure: Promise<void> | null = null;
  /** Each waits for the first write that works again. */
  private readonly waitingForSuccess: (() => void)[] = [];
  /** Whether the playing hero has a stored checkpoint. */
  private hasCheckpoint = false;
  /** What belongs to the last file from which the hero can be loaded. */
  private gameOptions: unknown;

  constructor(private readonly parts: FileWritingParts) {}

  begin(storage: GameStorage, hasCheckpoint: boolean): void {
    this.storage = storage;
    this.hasCheckpoint = hasCheckpoint;
  }

  /** For a game that has broken down: what it has left in its memory may be half done. */
  abandon(): void {
    this.storage = null;
  }

  get canStore(): boolean {
    return this.storage !== null;
  }

  /** By this name the autosave can be resumed; null without one. */
  get checkpointName(): string | null {
    return this.hasCheckpoint ? this.parts.startup.heroName : null;
  }

  schedule(): void {
    if (!this.storage || this.timer !== null) return;
    this.timer = setTimeout(() => {
      this.timer = null;
      this.write().catch(() => {});
    }, WRITE_DELAY_MS);
  }

  /** Fails when the files don't stand; the page has then been told. */
  write(): Promise<void> {
    const write = this.lastWrite.then(() => this.store());
    this.lastWrite = write.catch(() => {});
    return write;
  }

  private async store(): Promise<void> {
    const { host, runRecord, startup } = this.parts;
    while (runRecord.isAwaited) await runRecord.waitForAnswer();
    // Until a resumed hero has come back, his files stay as they are.
    if (!this.storage || host.isResuming) return;
    const heroFile = buildCheckpointLockBaseName(startup.heroName);
    const isOver = this.hasGameEnded || this.departure !== null;
    try {
      const changes = await this.storage.store({
        heroFile,
        hasEnded: this.hasGameEnded,
        runRecord: runRecord.record,
        gameOptions: this.gameOptions,
      });
      if (!changes) return;
      if (this.hasFailed) this.endFailure();
      if (!findNewCheckpoints(changes).includes(heroFile)) return;
      this.hasCheckpoint = true;
      host.emit({ type: 'checkpoint_stored', heroName: startup.heroName });
    } catch (error) {
      this.hasFailed = true;
      console.warn('The game files could not be stored:', error);
      host.emit({
        type: 'files_unwritten',
        reason: describeStorageFault(error),
        isStorageFull: isStorageFull(error),
        hasGameEnded: isOver,
      });
      throw error;
    }
  }

  private endFailure(): void {
    this.hasFailed = false;
    this.parts.host.emit({ type: 'files_written' });
    for (const goOn of this.waitingForSuccess.splice(0)) goOn();
  }

  // --- the end of a game

  /** Comes back only when all stands: after a failure, when a later write has worked. */
  private async writeUntilStored(): Promise<void> {
    for (;;) {
      try {
        return await this.write();
      } catch {
        await new Promise<void>((resolve) => this.waitingForSuccess.push(resolve));
      }
    }
  }

  /** After a failure of the program, what it has removed is kept. */
  storeEndedGame(hasFailed = false): Promise<void> {
    this.hasGameEnded ||= !hasFailed;
    return this.writeUntilStored();
  }

  retry(): void {
    this.write().catch(() => {});
  }

  /** The game has written a file from which its hero can be loaded. */
  noteHeroSave(): void {
    // Only our own ports have this variable.
    this.gameOptions = readGlobalValue('changed_options') ?? undefined;
  }

  /** The game has removed the lock of its hero: he is saved or dead. */
  noteDeparture(): void {
    this.hasHeroLeft = true;
  }

  /** Whatever the game says after a hero has left waits for this. Null when nothing has to be waited for. */
  whenDepartureStands(): Promise<void> | null {
    if (this.hasHeroLeft) {
      this.hasHeroLeft = false;
      this.departure = this.writeUntilStored().finally(() => {
        this.departure = null;
      });
    }
    return this.departure;
  }
}
