import { parseArgs } from 'node:util';
import { hasRealGame } from '../games/game-files';
import { listResumableSaves, type SaveEntry } from '../src/app/saves/save-catalogue';
import { RUNTIME_VERSIONS } from '../src/config/runtime-version';
import { getRootDirectoryPath } from '../src/config/save-names';
import type { RuntimeCharacterCreation } from '../src/runtime/protocol';
import { LastingDatabases, passTasks } from '../src/runtime/worker/files/database-fixture';
import { readStoredTexts, startFiles } from '../src/runtime/worker/files/game-files-fixture';
import { gameBridgeGlobals } from '../src/runtime/worker/game/game-bridge';
import { Life, ROLES } from './saves-trial/life';
import type { MarkedThing } from './saves-trial/marked-thing';
import {
  chooseRealGame,
  chooseSmallDungeon,
  type TrialGame,
  type TrialHero,
} from './saves-trial/trial-heroes';
import { quietConsole } from './trial-parts/quiet-console';
import { createRandom, pause, type Random } from './trial-parts/random';

// Fault injection: plays heroes on every build, ends their workers at random moments and lets storage fail, and then
// looks whether each hero is where the player was told. By hand: npx tsx scripts/saves-trial.ts 300 [--real] [--seed 1]

/** Saved once, and never touched again. */
const BYSTANDER: TrialHero = { name: 'Mira', initOptions: [], death: [] };
const LONGEST_LIFE_MS = 600;
/** Somebody who rests in between. */
const LONGEST_QUIET_LIFE_MS = 5000;
/** The status doesn't tell each turn of a prayer. */
const LONGEST_ACTION_TURNS = 5;

/** A hero whom the player may find at the next start, and from which turn on. */
interface FoundHero {
  role: string;
  turn: number;
  /** What the marked thing may be like; empty when nobody has looked. */
  marks: readonly MarkedThing[];
}

class Trial {
  readonly report = {
    lives: 0,
    saved: 0,
    died: 0,
    killedInWrites: 0,
    failedWrites: 0,
    refusedStarts: 0,
  };
  private readonly databases = new LastingDatabases();
  /** By name: whoever is found, it must be one of them; nobody when the list is empty. */
  private readonly expected = new Map<string, FoundHero[]>();
  private scores = 0;
  private bystander = '';

  constructor(
    private readonly game: TrialGame,
    private readonly random: Random,
  ) {}

  async run(lives: number): Promise<Trial['report']> {
    quietConsole();
    const first = new Life(this.game, BYSTANDER, this.random);
    process.on('unhandledRejection', first.reportFailure);
    await first.play({ mode: 'create', name: BYSTANDER.name, ...this.choosePerson() });
    await first.save();
    await this.endWorker(first);
    this.bystander = JSON.stringify(await this.findSaves(BYSTANDER.name));
    for (let life = 1; life <= lives; life++) {
      try {
        await this.runLife();
      } catch (error) {
        const reason = error instanceof Error ? error.stack : error;
        throw new Error(`${this.game.version}, life ${life}: ${reason}`);
      }
    }
    return this.report;
  }

  private choosePerson() {
    return { role: ROLES[this.random(ROLES.length)], race: 'human', gender: 'female', align: 'neutral' };
  }

  private async findSaves(name: string): Promise<SaveEntry[]> {
    const saves = await listResumableSaves(this.game.version);
    return saves.filter((save) => save.name === name && save.isResumable);
  }

  private async runLife(): Promise<void> {
    const hero = this.game.heroes[this.random(this.game.heroes.length)] as TrialHero;
    const [save] = await this.findSaves(hero.name);
    const isNew = !save || this.random(6) === 0;
    const life = new Life(this.game, hero, this.random);
    process.on('unhandledRejection', life.reportFailure);
    const creation: RuntimeCharacterCreation = isNew
      ? { mode: 'create', name: hero.name, ...this.choosePerson() }
      : { mode: 'resume', resumeCategory: save.category, name: hero.name };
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
    const before = this.expected.get(hero.name) ?? [];
    try {
      await this.judge(life, hero.name, isNew);
    } catch (error) {
      const told = JSON.stringify({ ...life, log: life.log.slice(-12), shell: null, session: null });
      throw new Error(`${error}\nbefore: ${JSON.stringify(before)}, start: ${creation.mode}\n${told}`);
    }
  }

  /** Comes back at the moment at which the worker is to end. */
  private async disturb(life: Life): Promise<void> {
    const end = Date.now() + this.random(this.random(20) === 0 ? LONGEST_QUIET_LIFE_MS : LONGEST_LIFE_MS);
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
    quietConsole();
  }

  /** Compares what the player was told in this life with what the next start finds. */
  private async judge(life: Life, name: string, isNew: boolean): Promise<void> {
    const { report } = this;
    report.lives++;
    report.failedWrites += life.failedWrites;
    if (life.isSaved) report.saved++;
    if (life.refusal !== null) report.refusedStarts++;
    if (life.crash !== null) throw new Error(`The game has broken down: ${life.crash}`);
    if (life.refusal !== null && !life.refusal.includes('can not be opened')) throw new Error(life.refusal);

    const hasBegun = life.role !== '';
    const before = this.expected.get(name) ?? [];
    if (hasBegun && !isNew) {
      const found = before.find(({ role }) => role === life.role);
      if (!found) throw new Error(`A ${life.role} has come back.`);
      this.judgeRecord(life);
      if (life.turn < found.turn) throw new Error(`He has lost turns: ${life.turn}, not ${found.turn}.`);
      if (life.hasLooked && found.marks.length > 0) judgeMark(life.marks[0] as MarkedThing, found.marks);
    }
    const saves = await this.findSaves(name);
    const scores = await this.countScores();
    const deaths = scores - this.scores;
    this.scores = scores;
    report.died += deaths;
    if (deaths < 0 || deaths > 1) throw new Error(`The number of scores has changed by ${deaths}.`);
    if (life.isDead && deaths === 0) throw new Error('The score of a dead hero is missing.');
    if (deaths === 1 && saves.length > 0) throw new Error('A dead hero lives.');
    if (saves.length > 1) throw new Error('A hero is there twice.');
    if (JSON.stringify(await this.findSaves(BYSTANDER.name)) !== this.bystander)
      throw new Error('Another hero was touched.');

    const known = isNew ? [] : (before.find(({ role }) => role === life.role)?.marks ?? []);
    const marks =
      life.promisedMarks > 0 ? life.marks.slice(life.promisedMarks - 1) : [...known, ...life.marks];
    const own = { role: life.role, turn: life.promisedTurn ?? 0, marks };
    let expected = isNew
      ? before
      : before.map((found) => ({ ...found, marks: [...found.marks, ...life.marks] }));
    if (deaths === 1) expected = [];
    else if (life.promisedTurn !== null || (isNew && life.hasCheckpoint)) expected = [own];
    else if (isNew && hasBegun) expected = [...before, own];
    if (deaths === 0 && (before.length > 0 || life.promisedTurn !== null) && saves.length === 0)
      throw new Error('A hero is missing.');
    if (life.isSaved && saves[0]?.category !== 'manual') throw new Error('The saved game is not there.');
    this.expected.set(name, saves.length > 0 ? expected : []);
  }

  /** What was written down of a hero belongs to the moment from which he goes on. */
  private judgeRecord({ loadedRecord, firstTurn, role }: Life): void {
    const { role: knownRole, turn } = loadedRecord ?? { role: 'nobody', turn: Number.NaN };
    // The first checkpoint is older than the game's greeting.
    const isSameHero = knownRole === role || turn === 0;
    if (isSameHero && turn <= firstTurn && firstTurn <= turn + LONGEST_ACTION_TURNS) return;
    throw new Error(
      `The record of a ${knownRole} in turn ${turn} goes on with a ${role} in turn ${firstTurn}.`,
    );
  }

  private async countScores(): Promise<number> {
    // What a worker has left unfinished is finished by the next start.
    await startFiles({ version: this.game.version });
    const { '/logfile': lines = '' } = await readStoredTexts(getRootDirectoryPath(this.game.version));
    return lines.split('\n').filter(Boolean).length;
  }
}

function judgeMark({ letter, name }: MarkedThing, expected: readonly MarkedThing[]): void {
  if (expected.some((mark) => mark.letter === letter && mark.name === name)) return;
  throw new Error(`What took no turn is lost: ${letter} "${name}", not ${JSON.stringify(expected)}`);
}

/** Fails at the first hero who is not where he should be. */
export async function runSavesTrial(game: TrialGame, lives: number, seed = 1) {
  return new Trial(game, createRandom(seed)).run(lives);
}

if (process.argv[1]?.endsWith('saves-trial.ts')) {
  const { positionals, values } = parseArgs({
    allowPositionals: true,
    options: { real: { type: 'boolean', default: false }, seed: { type: 'string', default: '1' } },
  });
  const games = values.real
    ? RUNTIME_VERSIONS.filter(hasRealGame).map(chooseRealGame)
    : RUNTIME_VERSIONS.map(chooseSmallDungeon);
  for (const game of games) {
    const report = await runSavesTrial(game, Number(positionals[0] ?? 100), Number(values.seed));
    process.stdout.write(`${game.version} ${JSON.stringify(report)}\n`);
  }
}
