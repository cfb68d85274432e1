import type { RuntimeVersion } from '../../src/config/runtime-version';
import type { RuntimeEvent } from '../../src/runtime/protocol';
import { passTasks } from '../../src/runtime/worker/files/database-fixture';
import { gameBridgeGlobals } from '../../src/runtime/worker/game/game-bridge';
import { readAwaitedCommand } from '../../src/runtime/worker/input/awaited-input';
import type { LocalNetHackSession } from '../../src/runtime/worker/local-nethack-session';
import { RealGameSession } from '../../src/runtime/worker/played/played-game-fixture';
import { type Plan, Terminal } from './terminal';

const TIMEOUT_MS = 20_000;
/** Its number is that of the random numbers, too. */
const BEGINNING_MS = 1_700_000_000_000;

/** What the game tells the player, by the place of the text among the arguments. */
const TEXT_PLACES: Readonly<Record<string, number>> = {
  shim_putstr: 2,
  shim_raw_print: 0,
  shim_raw_print_bold: 0,
  shim_yn_function: 0,
  shim_getlin: 0,
  shim_end_menu: 1,
};

/**
 * A real game that two play by turns, always from the same moment on: the client, and somebody at a terminal. Between
 * them the game's memory is put back, so that the same luck and the same things wait for both.
 */
export class SharedGame {
  /** The game's option. */
  numberPad = '0';
  /** What the game has said since the one who plays began. */
  told: string[] = [];
  hero = { x: 0, y: 0 };
  /** Where he was seen during the first command since then. */
  readonly way: { x: number; y: number }[] = [];
  private isOnWay = false;
  private snapshot: { memory: Uint8Array<ArrayBuffer>; hero: { x: number; y: number } } | null = null;
  private terminal: Terminal | null = null;
  /** Where the game that waits for a command wants to read a click. */
  private pointers: readonly unknown[] = [];
  /** The client's answer to the game's request for a command. */
  private clientAnswer: Promise<unknown> | null = null;
  private answerGame: (answer: unknown) => void = () => {};

  private constructor(
    readonly version: RuntimeVersion,
    readonly session: LocalNetHackSession,
  ) {
    const answer = session.handleUICallback.bind(session);
    session.handleUICallback = (name, args) => this.handleCallback(name, args, answer);
  }

  /** The client has the first turn: until then the game's request is none of this. */
  static async start(
    version: RuntimeVersion,
    role: string,
    seed: number,
    onEvent: (event: RuntimeEvent) => void,
  ): Promise<SharedGame> {
    gameBridgeGlobals.nethackGlobal = undefined;
    const { now } = Date;
    Date.now = () => BEGINNING_MS + seed * 1000;
    try {
      const hero = { name: 'wizard', role, race: 'human', gender: 'female', align: 'neutral' };
      const session = new RealGameSession(onEvent, {
        runtimeVersion: version,
        characterCreation: { mode: 'create', ...hero },
        initOptions: ['playmode:debug', '!legacy', '!autopickup', 'pettype:none', 'runmode:walk'],
        playsWithoutStorage: true,
      });
      await session.start();
      while (!session.playerWait.awaited) await passTasks(1);
      return new SharedGame(version, session);
    } finally {
      Date.now = now;
    }
  }

  // --- the game's calls

  private handleCallback(
    name: string,
    args: unknown[],
    answerAsClient: (name: string, args: unknown[]) => unknown,
  ): unknown {
    this.note(name, args);
    // The pauses of a journey.
    if (name === 'shim_delay_output') return 0;
    const isForCommand = name === 'shim_nh_poskey' && readAwaitedCommand() === 'command';
    if (isForCommand) {
      this.pointers = args;
      this.isOnWay = false;
    }
    if (this.terminal) {
      const command = isForCommand ? this.terminal.giveCommand(args) : this.terminal.answer(name, args);
      if (!isForCommand || command !== null) return command;
      this.terminal = null;
      return this.waitForCommand(this.clientAnswer);
    }
    const answer = answerAsClient(name, args);
    return isForCommand && answer instanceof Promise ? this.waitForCommand(answer) : answer;
  }

  private waitForCommand(clientAnswer: Promise<unknown> | null): Promise<unknown> {
    this.clientAnswer = clientAnswer;
    return new Promise((resolve) => {
      this.answerGame = resolve;
      void clientAnswer?.then(resolve);
    });
  }

  private note(name: string, args: readonly unknown[]): void {
    const place = TEXT_PLACES[name];
    if (place !== undefined) this.told.push(String(args[place] ?? ''));
    if (name === 'shim_cliparound') this.hero = { x: Number(args[0]), y: Number(args[1]) };
    const [, x, y] = args.map(Number);
    if (name === 'shim_print_glyph' && this.isOnWay && args.at(-2) === 0) this.way.push({ x, y });
    if (name === 'shim_add_menu') this.told.push(args.slice(2).filter(isText).join('\t'));
  }

  /** Somebody begins to play. */
  listen(): void {
    this.told = [];
    this.way.length = 0;
    this.isOnWay = true;
  }

  // --- snapshots

  get isAwaitingCommand(): boolean {
    return this.session.playerWait.awaited === 'command';
  }

  private get memory(): Uint8Array {
    const { HEAPU8 } = this.session.host.nethackModule ?? {};
    if (!HEAPU8) throw new Error('The game has no memory.');
    return HEAPU8;
  }

  /** The game must wait for a command. */
  takeSnapshot(): void {
    this.snapshot = { memory: this.memory.slice() as Uint8Array<ArrayBuffer>, hero: this.hero };
  }

  restoreSnapshot(): void {
    if (!this.snapshot) throw new Error('No snapshot was taken.');
    this.memory.set(this.snapshot.memory);
    this.memory.fill(0, this.snapshot.memory.length);
    this.hero = this.snapshot.hero;
  }

  // --- without the client

  /** Plays a command to its end; the client hears nothing of it. */
  async play(plan: Plan): Promise<Terminal> {
    const { nethackModule } = this.session.host;
    if (!nethackModule) throw new Error('There is no game.');
    const terminal = new Terminal(this.version, nethackModule, plan, this.numberPad);
    terminal.hero = this.hero;
    this.terminal = terminal;
    this.listen();
    this.answerGame(terminal.giveCommand(this.pointers));
    await this.wait(() => this.terminal === null);
    return terminal;
  }

  async wait(isOver: () => boolean): Promise<void> {
    const deadline = performance.now() + TIMEOUT_MS;
    do {
      if (performance.now() > deadline)
        throw new Error(`The game does not answer: ${this.told.slice(-5).join(' / ')}`);
      // Until then the last answer may not have arrived.
      await passTasks(1);
    } while (!isOver());
  }

  /** What the hero carries, by letter. */
  async listPack(): Promise<ReadonlyMap<string, string>> {
    const { menu } = await this.play({ command: 'i', answers: [] });
    return new Map(
      menu.filter(({ identifier }) => identifier !== 0).map(({ letter, text }) => [letter, text]),
    );
  }
}

const isText = (value: unknown): boolean => typeof value === 'string';
