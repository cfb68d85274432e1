/*
 * Runs 40 lives of a game one after another on the same databases, and ends the worker of each at
 * another moment. A `Life` plays in the background and reports its progress in `part`, while the
 * test counts event loop tasks beside it and then kills it. `written` passes from life to life and
 * holds what must not be lost; `readStoredGame` tells after each end what is there and how the
 * next life starts. Timers are faked and moved on by `runClock`, which has to run throughout.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { RUNTIME_VERSIONS, type RuntimeVersion } from '../../../config/runtime-version';
import { getRootDirectoryPath, getSaveDirectoryPath, isResumableSaveSize } from '../../../config/save-names';
import type { RuntimeCharacterCreation } from '../../protocol';
import { LastingDatabases, passTasks } from '../files/database-fixture';
import { readStoredTexts, syncGameFiles } from '../files/game-files-fixture';
import { gameBridgeGlobals } from '../game/game-bridge';
import { PlayedGame } from './played-game-fixture';

// The worker is ended at many moments of real games, and the next start goes on as a player would.

const LIVES = 40;
/** Only this name may debug on every build. */
const HERO = { name: 'wizard', role: 'Wizard', race: 'human', gender: 'female', align: 'neutral' };
const INIT_OPTIONS = ['playmode:debug', '!legacy', '!autopickup', 'number_pad:0', 'pettype:none'];
/** The parts of a life, in one of which it ends. */
const PARTS = 6;

let isClockRunning: boolean;

beforeEach(() => {
  // Just these two are faked; `passTasks` still has to let real rounds of the event loop go by.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  isClockRunning = true;
  // Not awaited, for it runs until `afterEach` clears the flag.
  void runClock();
});

afterEach(() => {
  // Cleared before the real timers return, or the loop would go on advancing fake ones that are
  // gone.
  isClockRunning = false;
  vi.clearAllTimers();
  vi.useRealTimers();
});

/** A millisecond for each round of the event loop, so that no test waits for a timer. */
async function runClock(): Promise<void> {
  while (isClockRunning) {
    vi.advanceTimersByTime(1);
    await passTasks(1);
  }
}

async function killWorker(databases: LastingDatabases): Promise<void> {
  // The old game would call the next one's session.
  gameBridgeGlobals.nethackCallback = () => new Promise(() => {});
  // Cleared twice: `runClock` goes on during the wait below and could fire old timers, and the
  // dying worker may set new ones meanwhile.
  vi.clearAllTimers();
  await databases.killWorker();
  vi.clearAllTimers();
}

/** What a player has for certain: it was written before the worker ended. */
interface Written {
  /**
   * A turn whose writes had ended; 0 while no hero has one.
   */
  turn: number;
  scores: number;
}

interface StoredGame {
  mode: 'autosave' | 'manual' | 'create';
  scores: number;
}

/**
 * Looks for a checkpoint first, then for a manual save, and else has a new hero created. A
 * checkpoint counts only if its size passes `isResumableSaveSize`. Scores are the lines that
 * aren't empty, so 'a\nb\n' counts as 2 and a missing file as 0.
 */
async function readStoredGame(version: RuntimeVersion): Promise<StoredGame> {
  const saves = await readStoredTexts(getSaveDirectoryPath(version));
  const { '/xlogfile': scores = '' } = await readStoredTexts(getRootDirectoryPath(version));
  const hasCheckpoint = isResumableSaveSize(saves['/save/0wizard.0']?.length);
  return {
    mode: hasCheckpoint ? 'autosave' : '/save/0wizard' in saves ? 'manual' : 'create',
    scores: scores.split('\n').filter(Boolean).length,
  };
}

class Life {
  part = 0;
  /** The turn at which the game went on; null before that. */
  firstTurn: number | null = null;
  /**
   * While this is true, the stored game may be gone after the end.
   */
  isDying = false;
  failure: unknown = null;

  constructor(
    private readonly databases: LastingDatabases,
    private readonly version: RuntimeVersion,
    private readonly number: number,
    private readonly written: Written,
  ) {}

  async play(mode: StoredGame['mode']): Promise<void> {
    const characterCreation: RuntimeCharacterCreation =
      mode === 'create' ? { mode, ...HERO } : { mode: 'resume', resumeCategory: mode, name: HERO.name };
    const game = await PlayedGame.start({
      runtimeVersion: this.version,
      characterCreation,
      initOptions: INIT_OPTIONS,
    });
    const readTurn = () => game.session.status.readLatestStatusInteger('BL_TIME') ?? 0;
    this.firstTurn = readTurn();
    // A hero whom the monsters of two levels can't kill.
    if (mode === 'create') await this.command(game, 'levelchange', '30');
    this.part = 1;
    await this.changeLevel(game);
    // Read before the wait but noted in `written` only after it. Noted sooner, a life ended in
    // between would be blamed for losing a turn that was never fully stored.
    const turn = readTurn();
    this.part = 2;
    await new Promise((resolve) => setTimeout(resolve, 200));
    while (this.databases.isWriting) await passTasks(1);
    this.written.turn = turn;
    this.part = 3;
    await this.changeLevel(game);
    this.part = 4;
    // Every fourth life saves and every other fifth one dies; life 20 fits both and saves. Life 4
    // is ended once it has reached part 4, so around its save, and life 10 around its death.
    if (this.number % 4 === 0) await this.save(game);
    else if (this.number % 5 === 0) await this.die(game);
    this.part = 5;
  }

  private async changeLevel(game: PlayedGame): Promise<void> {
    await game.send('s', 's');
    const level = game.session.status.latestStatusUpdates.get(16)?.levelIdentity?.dlevel;
    // From level 2 to 3, from anywhere else to 2, so the hero does leave his level.
    await this.command(game, 'wizlevelport', level === 2 ? '3' : '2');
  }

  private async command(game: PlayedGame, name: string, answer: string): Promise<void> {
    await game.runCommand(name);
    await game.send(`__TEXT_INPUT__:${answer}`);
  }

  private async save(game: PlayedGame): Promise<void> {
    await game.send('S', 'y');
    expect(game.waitsFor).toBe('ended');
    // What the shell does when a game has ended.
    const files = game.session.nethackModule?.FS;
    if (files) await syncGameFiles(files);
  }

  private async die(game: PlayedGame): Promise<void> {
    await this.command(game, 'wizshow', 'die');
    // Set before the answer that lets the hero die, because from then on the files may vanish at
    // any moment.
    this.isDying = true;
    await game.send('y');
    while (game.waitsFor !== 'ended') await game.send('n');
    // The page hears of the end when all is written.
    while (game.takeEventsOf('game_over_complete').length === 0) await passTasks(1);
    // Counted only after the page was told, when the score has to outlast the end of the worker.
    this.written.scores++;
  }
}

it.each(RUNTIME_VERSIONS)(
  `no finished write of %s is lost when its worker is ended at ${LIVES} moments`,
  async (version) => {
    const databases = new LastingDatabases();
    let stored = await readStoredGame(version);
    const written: Written = { turn: 0, scores: 0 };
    const ends = { autosave: 0, manual: 0, create: 0, writing: 0 };
    for (let number = 1; number <= LIVES; number++) {
      const life = new Life(databases, version, number, written);
      // Copied before the life begins, which may raise `written.turn` itself; its first turn is
      // measured against what earlier lives had stored.
      const { turn: writtenTurn } = written;
      // Not awaited, since the life is to be cut off. An error is kept in `failure`, which also
      // ends the wait below, and is thrown after the kill.
      databases
        .runWorker(() => life.play(stored.mode))
        .catch((error: unknown) => {
          life.failure = error;
        });
      // Life 8 waits for part 8 % 6 = 2; life 6 waits for none and may end while it is still
      // starting.
      for (let waited = 0; life.part < number % PARTS && !life.failure; waited++) {
        if (waited > 50_000) throw new Error(`Life ${number} stands still in part ${life.part}.`);
        await passTasks(1);
      }
      // Shifts the end within the part: 7 tasks for life 1, 14 for life 2, 1 for life 6.
      await passTasks((number * 7) % 41);
      // Two of three lives wait up to 200 tasks more for a write to be under way; the third ends
      // wherever it is.
      for (let waited = 0; number % 3 > 0 && !databases.isWriting && waited < 200; waited++)
        await passTasks(1);
      ends[stored.mode]++;
      if (databases.isWriting) ends.writing++;
      await killWorker(databases);

      if (life.failure) throw life.failure;
      if (life.firstTurn !== null) expect(life.firstTurn).toBeGreaterThanOrEqual(writtenTurn);
      stored = await readStoredGame(version);
      expect(stored.scores).toBeGreaterThanOrEqual(written.scores);
      // More scores than promised may be stored, if the life ended between the write and its
      // count. They become the new minimum.
      written.scores = stored.scores;
      // Nothing to resume is right only if the hero was dying or had no finished write yet. The
      // next hero starts again without a promised turn.
      if (stored.mode === 'create') {
        if (written.turn > 0) expect(life.isDying).toBe(true);
        written.turn = 0;
      }
    }
    // Shows that the moments were well spread: at least 14 of the 40 lives must end during a
    // write, and as many must have begun from a checkpoint.
    expect(ends.writing).toBeGreaterThan(LIVES / 3);
    expect(ends.autosave).toBeGreaterThan(LIVES / 3);
    expect(ends.manual).toBeGreaterThan(0);
    expect(written.scores).toBeGreaterThan(0);
  },
  60_000,
);
