import type {
  RuntimeCharacterCreation,
  RuntimeEvent,
  RuntimeMenuItem,
  RuntimeWorkerCommand,
  RuntimeWorkerMessage,
} from '../../src/runtime/protocol';
import { passTasks } from '../../src/runtime/worker/files/database-fixture';
import { REST_MS } from '../../src/runtime/worker/files/rest-checkpoint';
import { gameBridgeGlobals } from '../../src/runtime/worker/game/game-bridge';
import { PlayedSession, RealGameSession } from '../../src/runtime/worker/played/played-game-fixture';
import { WorkerShell } from '../../src/runtime/worker/worker-shell';
import { pause, type Random } from '../trial-parts/random';
import { findMarkedThing, type MarkedThing, markAnew } from './marked-thing';
import type { TrialGame, TrialHero } from './trial-heroes';

export const ROLES = ['Wizard', 'Valkyrie', 'Samurai', 'Healer'] as const;
const INIT_OPTIONS = ['!legacy', '!autopickup', 'number_pad:0', 'pettype:none'];
const TIMEOUT_MS = 20_000;
/** What is answered to a game that asks about a dead hero, or shows something. */
const LAST_ANSWERS = ['n', 'n', 'y', 'Escape'];

/** What the page has written down of a hero. */
interface TrialRecord {
  role: string;
  turn: number;
}

/** One worker with its page, from the start to whatever ends it. */
export class Life {
  turn = 0;
  level = 0;
  /** The hero's role, once the game has greeted him. */
  role = '';
  /** The player was told that the hero is safe with this turn. */
  promisedTurn: number | null = null;
  /** How the marked thing has been, from the first look at it. He may be killed before anybody sees the last change. */
  readonly marks: MarkedThing[] = [];
  /** So many of them when the hero was last safe. */
  promisedMarks = 0;
  /** Whether the first of them was seen when the hero had just come. */
  hasLooked = false;
  hasCheckpoint = false;
  isSaved = false;
  /** The player knows him dead, and his score stands. */
  isDead = false;
  isOver = false;
  /** Why the game could not start. */
  refusal: string | null = null;
  failedWrites = 0;
  crash: string | null = null;
  /** Set when the hero was loaded. */
  loadedRecord: TrialRecord | null = null;
  /** The first turn that the game has told. */
  firstTurn = 0;
  readonly log: string[] = [];
  isKilled = false;
  /** Sent by the page and not yet heard by the worker. */
  private readonly onTheWay: RuntimeWorkerCommand[] = [];
  /** The game asks what to show of a dead hero. */
  private isAtEnd = false;
  private session: PlayedSession | null = null;
  private pack: readonly RuntimeMenuItem[] = [];
  /** Told whether all is stored. */
  private whenFilesStand: (isStored: boolean) => void = () => {};
  private readonly shell = new WorkerShell(
    (message) => this.receive(message),
    (handler, options) => {
      const session = new (this.game.isReal ? RealGameSession : PlayedSession)(handler, options);
      const answer = session.handleUICallback.bind(session);
      session.handleUICallback = (name, args) => this.unlessKilled(answer(name, args));
      this.session = session;
      return session;
    },
  );

  constructor(
    private readonly game: TrialGame,
    private readonly hero: TrialHero,
    private readonly random: Random,
  ) {}

  kill(): void {
    this.isKilled = true;
  }

  /** The game of a dead worker gets no more answers, not even after a pause. */
  private unlessKilled(answer: unknown): unknown {
    if (this.isKilled) return new Promise(() => {});
    if (!(answer instanceof Promise)) return answer;
    return answer.then((value) => (this.isKilled ? new Promise(() => {}) : value));
  }

  /** What the worker's own listener does: one build ends by a failure that nobody else takes. */
  readonly reportFailure = (failure: unknown): void => {
    if (!this.isKilled) this.shell.reportFailure(failure);
  };

  private receive(message: RuntimeWorkerMessage): void {
    if (this.isKilled) return;
    if (message.type === 'runtime_files' && !message.writing) this.whenFilesStand(!message.error);
    if (message.type === 'runtime_error') {
      this.log.push(`error ${message.error}`);
      this.refusal ??= message.error;
    }
    if (message.type === 'runtime_event') this.follow(message.event);
  }

  private follow(event: RuntimeEvent): void {
    if (event.type === 'status_update' && event.fieldName === 'BL_TIME') {
      this.turn = Number(event.value);
      this.firstTurn ||= this.turn;
    }
    if (event.type === 'inventory_update') this.pack = event.items;
    if (event.type === 'run_record_loaded') this.loadedRecord = event.record as TrialRecord;
    if (event.type === 'run_record_wanted') this.sendRecord(event.request);
    if (event.type === 'status_update') this.level = event.levelIdentity?.dlevel ?? this.level;
    if (event.type === 'text' || event.type === 'raw_print' || event.type === 'question') {
      this.log.push(event.text);
      const greeting = /welcome (?:back )?to /.test(event.text);
      if (greeting) this.role = ROLES.find((role) => event.text.includes(role)) ?? event.text;
    }
    if (event.type === 'game_over_started') {
      this.isAtEnd = true;
      this.isDead = true;
    }
    if (event.type === 'checkpoint_stored') this.hasCheckpoint = true;
    if (event.type === 'start_failed') this.refusal = event.error;
    if (event.type === 'game_crashed') this.crash = event.error;
    if (event.type === 'runtime_terminated') {
      this.isOver = true;
      this.isSaved = event.reason.startsWith('Be seeing you');
      if (this.isSaved) this.promise(this.turn);
    }
    if (event.type === 'files_unwritten') {
      this.failedWrites++;
      this.log.push(`unwritten: ${event.reason}`);
      setTimeout(() => {
        if (!this.isKilled) void this.shell.handleCommand({ type: 'retry_file_write' });
      }, this.random(30));
    }
  }

  private promise(turn: number): void {
    this.promisedTurn = turn;
    this.promisedMarks = this.marks.length;
  }

  private get record(): TrialRecord {
    return {
      role: this.role || (this.loadedRecord?.role ?? ''),
      turn: this.turn || (this.loadedRecord?.turn ?? 0),
    };
  }

  private sendRecord(request: number): void {
    this.onTheWay.push({ type: 'run_record', request, record: this.record });
    setTimeout(() => this.deliver());
  }

  private deliver(): void {
    for (const command of this.onTheWay.splice(0)) if (!this.isKilled) void this.shell.handleCommand(command);
  }

  async play(characterCreation: RuntimeCharacterCreation): Promise<void> {
    const initOptions = [...this.hero.initOptions, ...INIT_OPTIONS];
    // A new worker knows nothing of earlier games.
    gameBridgeGlobals.nethackGlobal = undefined;
    const startupOptions = {
      runtimeVersion: this.game.version,
      characterCreation,
      initOptions,
      keepsRunRecord: true,
    } as const;
    await this.shell.handleCommand({ type: 'start', startupOptions });
    await this.settle();
    if (!this.isAtCommand) return;
    await this.look();
    this.hasLooked = this.marks.length > 0;
  }

  private get hasStopped(): boolean {
    return this.isOver || this.refusal !== null || this.crash !== null;
  }

  private get isAtCommand(): boolean {
    return this.session?.playerWait.awaited === 'command';
  }

  /** Waits until the game wants something of the player. A dead worker's player never goes on. */
  private async settle(): Promise<void> {
    const deadline = Date.now() + TIMEOUT_MS;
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

  /** Of an input that begins with "#" the rest is the name of a command. */
  private async send(...inputs: string[]): Promise<void> {
    for (const input of inputs) {
      await this.stayAlive();
      if (this.hasStopped) return;
      if (input.startsWith('#')) {
        const keys = ['#', ...input.slice(1), 'Enter'];
        await this.shell.handleCommand({ type: 'send_input_sequence', inputs: keys });
      } else await this.shell.handleCommand({ type: 'send_input', input });
      await this.settle();
    }
  }

  /** Walks on until the hero is saved, dead, left or killed. */
  async goOn(): Promise<void> {
    while (!this.hasStopped) {
      await this.stayAlive();
      const choice = this.random(16);
      if (this.isAtEnd) await this.send(LAST_ANSWERS[this.random(LAST_ANSWERS.length)] ?? 'n');
      else if (!this.isAtCommand) await this.send('Escape');
      else if (choice < 5) await this.send(...'ssssss'.slice(this.random(6)));
      else if (choice < 8) await this.changeLevel();
      else if (choice < 9) await pause(this.random(60));
      else if (choice === 9) await this.save();
      else if (choice === 10) await this.die();
      else if (choice === 11) await this.hidePage();
      else if (choice === 12) await this.rest();
      else if (choice > 13) await this.mark();
      else return this.leave();
    }
  }

  private async look(): Promise<MarkedThing | null> {
    await this.send('i');
    const thing = findMarkedThing(this.pack);
    if (thing) this.marks.push(thing);
    return thing;
  }

  /** Changes something without a turn. */
  private async mark(): Promise<void> {
    const thing = await this.look();
    if (!thing) return;
    const changed = markAnew(thing, this.random);
    this.marks.push(changed);
    if (changed.letter !== thing.letter) await this.send('#adjust', thing.letter, changed.letter);
    else await this.send(...this.game.nameThing(thing.letter, changed.name));
    if (this.isAtCommand) await this.look();
  }

  private async changeLevel(): Promise<void> {
    const { level: oldLevel } = this;
    await this.send(...(this.hero.travel?.(1 + this.random(4)) ?? []));
    // A question may still hold him on the way.
    if (this.level === oldLevel || !this.isAtCommand || this.random(2) === 0) return;
    await this.expectStored(this.turn);
  }

  private async expectStored(turn: number): Promise<void> {
    const isStored = await this.session?.writing.write().then(
      () => true,
      () => false,
    );
    if (isStored && !this.isKilled) this.promise(turn);
  }

  private async hidePage(): Promise<void> {
    const { turn } = this;
    this.deliver();
    await this.shell.handleCommand({ type: 'write_checkpoint', runRecord: this.record });
    await this.expectStored(turn);
  }

  private async rest(): Promise<void> {
    const { turn } = this;
    // He may also rest over a question.
    if (this.random(2) === 0) await this.send('d');
    await pause(REST_MS);
    await this.expectStored(turn);
  }

  async save(): Promise<void> {
    await this.send('S', 'y');
    while (!this.isOver && !this.isKilled) await pause(1);
  }

  private async die(): Promise<void> {
    while (!this.hasStopped && !this.isAtEnd) await this.send(...this.hero.death);
  }

  private async leave(): Promise<void> {
    const { turn } = this;
    const stored = new Promise<boolean>((resolve) => {
      this.whenFilesStand = resolve;
    });
    this.deliver();
    void this.shell.handleCommand({ type: 'shutdown', runRecord: this.record });
    if ((await stored) && this.hasCheckpoint) this.promise(Math.max(turn, this.promisedTurn ?? 0));
  }
}
