import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LastingDatabases, passTasks } from '../files/database-fixture';
import {
  readGameFile,
  readStoredTexts,
  type StartedFiles,
  startFiles,
  syncGameFiles,
  writeGameFile,
} from '../files/game-files-fixture';

// The worker is ended at many moments of a scripted game that does to its files what the real ones do.
// Whatever was stored before must be there again, or something newer.

const LIVES = 150;

/** What a file of the scripted game holds; hero after hero plays under the same name. */
interface HeroState {
  hero: number;
  turn: number;
  /** Only in the checkpoint: for each level left behind, the turn at which it was. */
  levels: Record<string, number>;
}

interface StoredGame {
  saved: HeroState | null;
  checkpoint: HeroState | null;
  scores: number[];
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

afterEach(() => {
  vi.useRealTimers();
});

class ScriptedGame {
  /** Dead heroes, whose end may not have been stored when the worker ends. */
  static readonly dead = new Set<number>();
  private state: HeroState;

  constructor(
    private readonly started: StartedFiles,
    newHero: number,
  ) {
    const checkpoint = this.read('/save/0Tarn.0');
    const saved = this.read('/save/0Tarn');
    this.state = checkpoint ?? saved ?? { hero: newHero, turn: 1, levels: {} };
    this.writeCheckpoint();
    if (saved) this.started.files.unlink('/save/0Tarn');
  }

  private read(path: string): HeroState | null {
    return JSON.parse(readGameFile(this.started.files, path) ?? 'null');
  }

  private write(path: string, text: string): void {
    writeGameFile(this.started.files, path, text);
  }

  private writeCheckpoint(): void {
    for (const [level, turn] of Object.entries(this.state.levels)) this.write(`0Tarn.${level}`, String(turn));
    // Each resumed start finds this one stale, and writes its clean-up before the scores are read back.
    this.write('alock.0', '');
    this.write('0Tarn.0', JSON.stringify(this.state).padEnd(80));
  }

  changeLevel(): void {
    this.state.turn++;
    this.state.levels[1 + (this.state.turn % 5)] = this.state.turn;
    this.writeCheckpoint();
  }

  async save(): Promise<void> {
    const { files } = this.started;
    this.write('/save/0Tarn', JSON.stringify({ ...this.state, levels: {} }));
    for (const level of ['0', ...Object.keys(this.state.levels)]) files.unlink(`0Tarn.${level}`);
    // What the shell does when the game has ended.
    await syncGameFiles(files);
  }

  async die(): Promise<void> {
    const { files, session } = this.started;
    ScriptedGame.dead.add(this.state.hero);
    for (const name of ['record', 'xlogfile']) {
      this.write(name, `${readGameFile(files, name) ?? ''}${this.state.hero}\n`);
    }
    await new Promise<void>((resolve) =>
      session.checkpoints.cleanupAndFlushCheckpointShardsAfterGameOver(resolve),
    );
  }
}

async function playUntilKilled(stored: StoredGame, life: number, killed: AbortSignal): Promise<void> {
  const isResume = stored.checkpoint !== null || stored.saved !== null;
  const started = await startFiles({
    characterCreation: {
      mode: isResume ? 'resume' : 'create',
      resumeCategory: stored.checkpoint ? 'autosave' : 'manual',
      name: 'Tarn',
    },
  });
  const game = new ScriptedGame(started, life);
  for (let step = 1; !killed.aborted; step++) {
    game.changeLevel();
    await passTasks((life + step) % 3);
    vi.advanceTimersByTime([20, 80, 160][(life + step) % 3]);
    await passTasks((life + step) % 7);
    if (step === 4 && life % 5 === 0) return game.die();
    if (step === 6 && life % 4 === 0) return game.save();
  }
}

async function readStoredGame(): Promise<StoredGame> {
  const saves = await readStoredTexts('/save-wasm-367-forked');
  const scores = await readStoredTexts('/root-wasm-367-forked');
  const checkpoint: HeroState | null = JSON.parse(saves['/save/0Tarn.0'] ?? 'null');
  for (const [level, turn] of Object.entries(checkpoint?.levels ?? {})) {
    expect(saves[`/save/0Tarn.${level}`], 'a level that fits its checkpoint').toBe(String(turn));
  }
  expect(scores['/xlogfile']).toBe(scores['/record']);
  return {
    saved: JSON.parse(saves['/save/0Tarn'] ?? 'null'),
    checkpoint,
    scores: (scores['/record'] ?? '').split('\n').filter(Boolean).map(Number),
  };
}

/** Two of three lives end in the middle of a write. */
async function waitForEndOfLife(databases: LastingDatabases, life: number): Promise<void> {
  await passTasks(1 + ((life * 37) % 211));
  if (life % 3 === 0) return;
  for (let waited = 0; !databases.isWriting && waited < 300; waited++) await passTasks(1);
  await passTasks(life % 8);
}

it(`loses no finished write when the worker is ended at ${LIVES} moments`, async () => {
  const databases = new LastingDatabases();
  let stored = await readStoredGame();
  let newest: Pick<HeroState, 'hero' | 'turn'> | null = null;
  const ends = { inWrites: 0, withSave: 0, withCheckpoint: 0 };
  for (let life = 1; life <= LIVES; life++) {
    const earlierScores = stored.scores;
    const killed = new AbortController();
    void databases.runWorker(() => playUntilKilled(stored, life, killed.signal));
    await waitForEndOfLife(databases, life);
    if (databases.isWriting) ends.inWrites++;
    killed.abort();
    vi.clearAllTimers();
    await databases.killWorker();

    stored = await readStoredGame();
    if (stored.saved) ends.withSave++;
    if (stored.checkpoint) ends.withCheckpoint++;
    expect(stored.scores.slice(0, earlierScores.length)).toEqual(earlierScores);
    const hero: HeroState | null = stored.checkpoint ?? stored.saved;
    if (newest && hero?.hero === newest.hero) expect(hero.turn).toBeGreaterThanOrEqual(newest.turn);
    else if (newest) expect(ScriptedGame.dead, `after life ${life}`).toContain(newest.hero);
    newest = hero;
  }
  expect(ends.inWrites).toBeGreaterThan(LIVES / 3);
  expect(ends.withSave).toBeGreaterThan(10);
  expect(ends.withCheckpoint).toBeGreaterThan(LIVES / 3);
  expect(stored.scores.length).toBeGreaterThan(10);
}, 60_000);
