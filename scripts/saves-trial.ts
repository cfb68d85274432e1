import { listResumableSaves, type SaveEntry } from '../src/app/saves/save-catalogue';
import { RUNTIME_VERSIONS, type RuntimeVersion } from '../src/config/runtime-version';
import { getRootDirectoryPath } from '../src/config/save-names';
import type { RuntimeCharacterCreation, RuntimeEvent, RuntimeWorkerMessage } from '../src/runtime/protocol';
import { LastingDatabases, passTasks } from '../src/runtime/worker/files/database-fixture';
import { readStoredTexts, startFiles } from '../src/runtime/worker/files/game-files-fixture';
import { gameBridgeGlobals } from '../src/runtime/worker/game/game-bridge';
import type { LocalNetHackSession } from '../src/runtime/worker/local-nethack-session';
import { PlayedSession } from '../src/runtime/worker/played/played-game-fixture';
import { WorkerShell } from '../src/runtime/worker/worker-shell';

// Plays heroes on every build, ends their workers at random moments and lets storage fail, and then looks whether each
// hero is where the player was told. By hand: npx tsx scripts/saves-trial.ts 300 [seed]

/** Only this name may debug on every build, which makes dying quick. */
const HERO_NAME = 'wizard';
const ROLES = ['Wizard', 'Valkyrie', 'Samurai', 'Healer'] as const;
/** Saved once, and never touched again. */
const BYSTANDER_NAME = 'Mira';
const INIT_OPTIONS = ['!legacy', '!autopickup', 'number_pad:0', 'pettype:none'];
/** A checkpoint is written at least so often. */
const CHECKPOINT_TURNS = 20;
const LONGEST_LIFE_MS = 600;
const PATIENCE_MS = 20_000;

/** A hero whom the player may find at the next start, and from which turn on. */
interface Hero {
  role: string;
  turn: number;
}

/** Each worker relays its console, and warns of every failure that is tried out here. */
const SILENT_CONSOLE = { log() {}, warn() {}, error() {} };

type Random = (below: number) => number;

function createRandom(seed: number): Random {
  let state = seed * 7919 + 1;
  return (below) => {
    state = (state * 48271) % 0x7fffffff;
    return state % below;
  };
}

const pause = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/** One worker with its page, from the start to whatever ends it. */
class Life {
  turn = 0;
  level = 0;
  /** The hero's role, once the game has greeted him. */
  role = '';
  /** The player was told that the hero is safe with this turn. */
  promisedTurn: number | null = null;
  hasCheckpoint = false;
  isSaved = false;
  isDead = false;
  isOver = false;
  /** Why the game could not start. */
  refusal: string | null = null;
  failedWrites = 0;
  crash: string | null = null;
  readonly log: string[] = [];
  isKilled = false;
  private isDying = false;
  private session: LocalNetHackSession | null = null;
  private whenFilesStand: () => void = () => {};
  private readonly shell = new WorkerShell(
    (message) => this.receive(message),
    (handler, options) => {
      this.session = new PlayedSession(handler, options);
      return this.session;
    },
  );

  constructor(
    private readonly version: RuntimeVersion,
    private readonly random: Random,
  ) {}

  kill(): void {
    this.isKilled = true;
  }

  /** What the worker's own listener does: one build ends by a failure that nobody else takes. */
  readonly reportFailure = (failure: unknown): void => {
    if (!this.isKilled) this.shell.reportFailure(failure);
  };

  private receive(message: RuntimeWorkerMessage): void {
    if (this.isKilled) return;
    if (message.type === 'runtime_files' && !message.writing) this.whenFilesStand();
    if (message.type === 'runtime_error') {
      this.log.push(`error ${message.error}`);
      this.refusal ??= message.error;
    }
    if (message.type === 'runtime_event') this.follow(message.event);
  }

  private follow(event: RuntimeEvent): void {
    if (event.type === 'status_update' && event.fieldName === 'BL_TIME') this.turn = Number(event.value);
    if (event.type === 'status_update') this.level = event.levelIdentity?.dlevel ?? this.level;
    if (event.type === 'text' || event.type === 'raw_print') {
      this.log.push(event.text);
      const greeting = /welcome (?:back )?to /.test(event.text);
      if (greeting) this.role = ROLES.find((role) => event.text.includes(role)) ?? event.text;
    }
    // The first thing that the game says to somebody who has died.
    if (this.isDying && event.type === 'question' && !event.text.startsWith('Die?')) this.isDead = true;
    if (event.type === 'game_over_complete') this.isDead = true;
    if (event.type === 'checkpoint_stored') this.hasCheckpoint = true;
    if (event.type === 'start_failed') this.refusal = event.error;
    if (event.type === 'game_crashed') this.crash = event.error;
    if (event.type === 'runtime_terminated') {
      this.isOver = true;
      this.isSaved = event.reason.startsWith('Be seeing you');
      if (this.isSaved) this.promisedTurn = this.turn;
    }
    if (event.type === 'files_unwritten') {
      this.failedWrites++;
      this.log.push(`unwritten: ${event.reason}`);
      setTimeout(() => {
        if (!this.isKilled) void this.shell.handleCommand({ type: 'retry_file_write' });
      }, this.random(30));
    }
  }

  async play(characterCreation: RuntimeCharacterCreation, isDebug = true): Promise<void> {
    const initOptions = isDebug ? ['playmode:debug', ...INIT_OPTIONS] : INIT_OPTIONS;
    // A new worker knows nothing of earlier games.
    gameBridgeGlobals.nethackGlobal = undefined;
    const startupOptions = { runtimeVersion: this.version, characterCreation, initOptions };
    await this.shell.handleCommand({ type: 'start', startupOptions });
    await this.settle();
  }

  private get hasStopped(): boolean {
    return this.isOver || this.refusal !== null || this.crash !== null;
  }

  /** Waits until the game wants something of the player. A dead worker's player never goes on. */
  private async settle(): Promise<void> {
    const deadline = Date.now() + PATIENCE_MS;
    do {
      if (Date.now() > deadline) throw new Error('The game does not answer.');
      await passTasks(1);
      await this.stayAlive();
    } while (!this.hasStopped && !this.session?.playerWait.awaited);
  }

  /** Whoever played a dead worker never comes back from this. */
  private stayAlive(): Promise<void> | undefined {
    return this.isKilled ? new Promise(() => {}) : undefined;
  }

  private async send(...inputs: string[]): Promise<void> {
    for (const input of inputs) {
      await this.stayAlive();
      if (this.hasStopped) return;
      await this.shell.handleCommand({ type: 'send_input', input });
      await this.settle();
    }
  }

  private async runCommand(name: string, answer: string): Promise<void> {
    await this.shell.handleCommand({ type: 'send_input_sequence', inputs: ['#', ...name, 'Enter'] });
    await this.settle();
    await this.send(`__TEXT_INPUT__:${answer}`);
  }

  /** Walks on until the hero is saved, dead, left or killed. */
  async goOn(): Promise<void> {
    while (!this.hasStopped) {
      await this.stayAlive();
      const choice = this.random(12);
      if (choice < 5) await this.send(...'ssssss'.slice(this.random(6)));
      else if (choice < 8) await this.changeLevel();
      else if (choice < 9) await pause(this.random(60));
      else if (choice === 9) await this.save();
      else if (choice === 10) await this.die();
      else return this.leave();
    }
  }

  private async changeLevel(): Promise<void> {
    const { level: oldLevel } = this;
    await this.runCommand('wizlevelport', String(1 + this.random(4)));
    if (this.level === oldLevel || this.random(2) === 0) return;
    const { turn } = this;
    const isStored = await this.session?.writing.write().then(
      () => true,
      () => false,
    );
    if (isStored && !this.isKilled) this.promisedTurn = turn;
  }

  async save(): Promise<void> {
    await this.send('S', 'y');
    while (!this.isOver && !this.isKilled) await pause(1);
  }

  private async die(): Promise<void> {
    await this.runCommand('wizshow', 'die');
    this.isDying = true;
    await this.send('y');
    while (!this.hasStopped) await this.send('n');
  }

  private async leave(): Promise<void> {
    const turn = this.turn - (this.turn % CHECKPOINT_TURNS);
    const stored = new Promise<void>((resolve) => {
      this.whenFilesStand = resolve;
    });
    void this.shell.handleCommand({ type: 'shutdown' });
    await stored;
    if (this.hasCheckpoint) this.promisedTurn = Math.max(turn, this.promisedTurn ?? 0);
  }
}

export interface TrialReport {
  lives: number;
  saved: number;
  died: number;
  killedInWrites: number;
  failedWrites: number;
  refusedStarts: number;
}

class Trial {
  readonly report: TrialReport = {
    lives: 0,
    saved: 0,
    died: 0,
    killedInWrites: 0,
    failedWrites: 0,
    refusedStarts: 0,
  };
  private readonly databases = new LastingDatabases();
  /** Whoever of these is found, it must be one of them; nobody when the list is empty. */
  private expected: Hero[] = [];
  private scores = 0;
  private bystander = '';

  constructor(
    private readonly version: RuntimeVersion,
    private readonly random: Random,
  ) {}

  async run(lives: number): Promise<TrialReport> {
    Object.assign(console, SILENT_CONSOLE);
    const first = new Life(this.version, this.random);
    process.on('unhandledRejection', first.reportFailure);
    await first.play({ mode: 'create', name: BYSTANDER_NAME, ...this.choosePerson() }, false);
    await first.save();
    await this.endWorker(first);
    this.bystander = JSON.stringify(await this.findSave(BYSTANDER_NAME));
    for (let life = 1; life <= lives; life++) {
      try {
        await this.runLife();
      } catch (error) {
        throw new Error(`${this.version}, life ${life}: ${error instanceof Error ? error.stack : error}`);
      }
    }
    return this.report;
  }

  private choosePerson() {
    return { role: ROLES[this.random(ROLES.length)], race: 'human', gender: 'female', align: 'neutral' };
  }

  private async findSave(name: string): Promise<SaveEntry | undefined> {
    const saves = await listResumableSaves(this.version);
    return saves.find((save) => save.name === name && save.isResumable);
  }

  private async runLife(): Promise<void> {
    const save = await this.findSave(HERO_NAME);
    const isNew = !save || this.random(6) === 0;
    const life = new Life(this.version, this.random);
    process.on('unhandledRejection', life.reportFailure);
    const creation: RuntimeCharacterCreation = isNew
      ? { mode: 'create', name: HERO_NAME, ...this.choosePerson() }
      : { mode: 'resume', resumeCategory: save.category, name: HERO_NAME };
    let failure: unknown = null;
    const played = this.databases.runWorker(async () => {
      await life.play(creation);
      await life.goOn();
    });
    const ended = played.catch((error: unknown) => {
      failure = error;
    });
    await Promise.race([ended, this.disturb(life)]);
    if (this.databases.isWriting) this.report.killedInWrites++;
    await this.endWorker(life);
    if (failure) throw failure;
    try {
      await this.judge(life, isNew);
    } catch (error) {
      const told = JSON.stringify({ ...life, log: life.log.slice(-12), shell: null, session: null });
      throw new Error(`${error}\nbefore: ${JSON.stringify(this.expected)}, start: ${creation.mode}\n${told}`);
    }
  }

  /** Comes back at the moment at which the worker is to end. */
  private async disturb(life: Life): Promise<void> {
    const end = Date.now() + this.random(LONGEST_LIFE_MS);
    while (Date.now() < end) {
      await pause(this.random(60));
      if (life.isKilled) return;
      const choice = this.random(25);
      if (choice === 0) this.databases.failNextOpening();
      if (choice === 1) this.databases.failNextWrite();
    }
    if (this.random(3) === 0) return;
    for (let waited = 0; !this.databases.isWriting && waited < 2000; waited++) await passTasks(1);
    await passTasks(this.random(4));
  }

  private async endWorker(life: Life): Promise<void> {
    life.kill();
    // The old game would call the next one's session.
    gameBridgeGlobals.nethackCallback = () => new Promise(() => {});
    await this.databases.killWorker();
    process.off('unhandledRejection', life.reportFailure);
    Object.assign(console, SILENT_CONSOLE);
  }

  /** Compares what the player was told in this life with what the next start finds. */
  private async judge(life: Life, isNew: boolean): Promise<void> {
    const { report } = this;
    report.lives++;
    report.failedWrites += life.failedWrites;
    if (life.isSaved) report.saved++;
    if (life.refusal !== null) report.refusedStarts++;
    if (life.crash !== null) throw new Error(`The game has broken down: ${life.crash}`);
    if (life.refusal !== null && !life.refusal.includes('can not be opened')) throw new Error(life.refusal);

    const hasBegun = life.role !== '';
    const before = this.expected;
    if (hasBegun && !isNew) {
      const found = before.find(({ role }) => role === life.role);
      if (!found) throw new Error(`A ${life.role} has come back.`);
      if (life.turn < found.turn) throw new Error(`He has lost turns: ${life.turn}, not ${found.turn}.`);
    }
    const save = await this.findSave(HERO_NAME);
    const scores = await this.countScores();
    const deaths = scores - this.scores;
    this.scores = scores;
    report.died += deaths;
    if (deaths < 0 || deaths > 1) throw new Error(`The number of scores has changed by ${deaths}.`);
    if (life.isDead && deaths === 0) throw new Error('The score of a dead hero is missing.');
    if (deaths === 1 && save) throw new Error('A dead hero lives.');
    if (JSON.stringify(await this.findSave(BYSTANDER_NAME)) !== this.bystander)
      throw new Error('Another hero was touched.');

    const own = { role: life.role, turn: life.promisedTurn ?? 0 };
    if (deaths === 1) this.expected = [];
    else if (life.promisedTurn !== null || (isNew && life.hasCheckpoint)) this.expected = [own];
    else if (isNew && hasBegun) this.expected = [...before, own];
    if (deaths === 0 && (before.length > 0 || life.promisedTurn !== null) && !save)
      throw new Error('A hero is missing.');
    if (life.isSaved && save?.category !== 'manual') throw new Error('The saved game is not there.');
    if (!save) this.expected = [];
  }

  private async countScores(): Promise<number> {
    // What a worker has left unfinished is finished by the next start.
    await startFiles({ version: this.version });
    const { '/xlogfile': lines = '' } = await readStoredTexts(getRootDirectoryPath(this.version));
    return lines.split('\n').filter(Boolean).length;
  }
}

/** Fails at the first hero who is not where he should be. */
export async function runSavesTrial(version: RuntimeVersion, lives: number, seed = 1): Promise<TrialReport> {
  return new Trial(version, createRandom(seed)).run(lives);
}

if (process.argv[1]?.endsWith('saves-trial.ts')) {
  const [lives = 100, seed = 1] = process.argv.slice(2).map(Number);
  for (const version of RUNTIME_VERSIONS) {
    process.stdout.write(`${version} ${JSON.stringify(await runSavesTrial(version, lives, seed))}\n`);
  }
}
