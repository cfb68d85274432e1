/*
 * Plays a real game in which a hero slays monsters on demand, and gathers both the game's own
 * events and what the page's telemetry and journal make of them. Inputs go to the game through
 * send, act and run; the events that follow pass through hear to note, which feeds the lists and
 * both recorders. Higher steps such as wish and slay read those lists to learn a letter or a
 * death. act and run end with the game waiting for a command again, and the next command relies on
 * that.
 */
import type { RuntimeVersion } from '../../src/config/runtime-version';
import type { QuestionEvent, RuntimeEvent, RuntimeEventOf } from '../../src/runtime/protocol';
import { PlayedGame, RealGameSession } from '../../src/runtime/worker/played/played-game-fixture';
import { DEFAULT_PLAYER_STATS } from '../../src/view/hero/player-stats';
import { RunJournal } from '../../src/view/hero/run-journal';
import { RunTelemetry } from '../../src/view/hero/run-telemetry';
import type { WorldView } from '../../src/view/world-view';

export interface Hero {
  role: string;
  align: string;
  /** The game's option. */
  pettype: string;
}

/**
 * Direction keys in reading order of the nine squares around and under the hero, so that an index
 * gives the offset: "l" has index 5, hence column 5 % 3 - 1 = 1 and row floor(5 / 3) - 1 = 0.
 */
const STEPS = [...'yku', ...'h.l', ...'bjn'];
/**
 * Turns spent waiting for a foe to come back count as blows, too.
 */
const MOST_BLOWS = 80;
const BEGINNING_MS = 1_700_000_100_000;

/** A real game in debug mode, in which the hero has whatever he wishes for, and what the page writes down of it. */
export class Arena {
  private readonly telemetry: RunTelemetry;
  private readonly journal: RunJournal;
  readonly deaths: RuntimeEventOf<'monster_killed'>[] = [];
  readonly blows: RuntimeEventOf<'monster_attack'>[] = [];
  /**
   * It only grows, so a length taken before a command marks where its answers begin.
   */
  private readonly messages: string[] = [];
  /**
   * Stays as it is until another question replaces it; choose picks from it.
   */
  private lines: QuestionEvent['lines'] = [];

  private constructor(
    readonly game: PlayedGame,
    runtimeVersion: RuntimeVersion,
  ) {
    // Only these members exist: whatever else the two recorders read of the view would be
    // undefined.
    const view = {
      core: { resolveRuntimeVersion: () => runtimeVersion },
      playerStatus: { playerStats: DEFAULT_PLAYER_STATS },
    } as unknown as WorldView;
    this.telemetry = new RunTelemetry(view);
    this.journal = new RunJournal(view);
  }

  /** Each round has other luck. */
  static async start(runtimeVersion: RuntimeVersion, { pettype, ...hero }: Hero, round = 0): Promise<Arena> {
    const { now } = Date;
    // With the clock the game's random numbers begin.
    Date.now = () => BEGINNING_MS + round * 1000;
    const game = await PlayedGame.start(
      {
        runtimeVersion,
        characterCreation: { mode: 'create', name: 'wizard', race: 'human', gender: 'male', ...hero },
        initOptions: ['playmode:debug', '!legacy', '!autopickup', 'number_pad:0', `pettype:${pettype}`],
      },
      RealGameSession,
    ).finally(() => {
      // Also after a failed start, or the whole process would keep the standing clock.
      Date.now = now;
    });
    const { session } = game;
    // Bound and kept before the replacement, so that the wrapper can hand the other callbacks to
    // the session's own method.
    const answer = session.handleUICallback.bind(session);
    // Nobody watches what flies.
    session.handleUICallback = (name, args) => (name === 'shim_delay_output' ? 0 : answer(name, args));
    const arena = new Arena(game, runtimeVersion);
    await arena.run('levelchange', '__TEXT_INPUT__:14');
    return arena;
  }

  // --- what the page and the game have counted

  /** As the record of the run tells them, with the hero's own weapons and spells together. */
  get record() {
    const { weaponKills, spellKills, petKills } = this.telemetry.buildRunTelemetrySnapshot();
    const kills = new Map([...weaponKills, ...spellKills].map(({ label, count }) => [label, count]));
    const toldKills = this.journal.write().timeline.filter(({ kind }) => kind === 'kill');
    return { kills, toldKills, petKills: petKills[0]?.count ?? 0 };
  }

  /** All who have died, by whomever. */
  async countVanquished(): Promise<number> {
    // Goes past run, which hears the events and drops them, while their lines are needed here.
    await this.game.runCommand('vanquished');
    let events = this.hear();
    // One of the games asks for their order.
    if (events.some(({ type }) => type === 'question')) {
      await this.game.send('Enter');
      events = this.hear();
    }
    await this.calm();
    const lines = events.flatMap((event) => (event.type === 'info_menu' ? event.lines : []));
    const total = lines.map((line) => /(\d+) creatures vanquished/.exec(line)?.[1]).find(Boolean);
    // A told total wins. Without one the first line that begins with a number counts, so "  3
    // newts" gives 3; lines without such a number mean one dead, and no lines mean none.
    return Number(total ?? /^\s*(\d+) /m.exec(lines.join('\n'))?.[1] ?? (lines.length > 0 ? 1 : 0));
  }

  countMessages(pattern: RegExp): number {
    return this.messages.filter((text) => pattern.test(text)).length;
  }

  // --- what the hero does

  async send(...inputs: string[]): Promise<void> {
    // Leaves an open question open, so that choose can still answer it; act would call it off.
    for (const input of inputs) {
      await this.game.send(input);
      this.hear();
    }
  }

  /** Of the lines that the game has just shown. */
  async choose(text: string): Promise<void> {
    const line = this.lines.find((each) => each.text.includes(text));
    if (!line) throw new Error(`There is no ${text}: ${this.messages.slice(-4).join(' / ')}`);
    await this.send(`__MENU_SELECT__:${line.menuIndex}`);
  }

  /** A whole command; whatever the game still asks is called off. */
  async act(...inputs: string[]): Promise<void> {
    await this.send(...inputs);
    await this.calm();
  }

  async run(command: string, ...inputs: string[]): Promise<void> {
    await this.game.runCommand(command);
    this.hear();
    await this.act(...inputs);
  }

  /** Gives its letter. */
  async wish(thing: string): Promise<string> {
    const told = this.messages.length;
    await this.act('__CTRL__:w', `__TEXT_INPUT__:${thing}`);
    // "k - a blessed katana" gives k. The slice keeps out the letters told before this wish.
    const letter = this.messages
      .slice(told)
      .map((line) => /^(\S) - /.exec(line)?.[1])
      .find(Boolean);
    if (!letter) throw new Error(`No ${thing}: ${this.messages.slice(told).join(' / ')}`);
    return letter;
  }

  async use(command: string, thing: string, ...inputs: string[]): Promise<string> {
    const letter = await this.wish(thing);
    await this.act(command, letter, ...inputs);
    return letter;
  }

  make = (monster: string) => this.act('__CTRL__:g', `__TEXT_INPUT__:${monster}`);

  /** Lets him strike the newest monster at his side until it is dead. */
  async slay(monster: string, strike: (direction: string) => Promise<void>): Promise<void> {
    await this.make(monster);
    // The newest monster has the highest id. With nobody at his side this is -Infinity, which
    // matches no one, so the loop only waits and the call then throws.
    const id = Math.max(...this.listNeighbours().map((each) => each.id));
    const isDead = () => this.deaths.some(({ monsterId }) => monsterId === id);
    for (let blow = 0; blow < MOST_BLOWS && !isDead(); blow += 1) {
      // Looked up before each blow, because the foe may have moved; while it is out of reach the
      // hero searches for a turn instead.
      const foe = this.listNeighbours().find((each) => each.id === id);
      await (foe ? strike(foe.direction) : this.act('s'));
    }
    if (!isDead()) throw new Error(`The ${monster} is still alive: ${this.messages.slice(-4).join(' / ')}`);
  }

  listNeighbours(): { id: number; direction: string }[] {
    const { callbacks, mapCells } = this.game.session;
    const { x, y } = callbacks.playerPosition;
    return STEPS.flatMap((direction, index) => {
      const cell = mapCells.tileAt(x - 1 + (index % 3), y - 1 + Math.floor(index / 3));
      return cell?.monsterId ? { id: cell.monsterId, direction } : [];
    });
  }

  private async calm(): Promise<void> {
    for (let asked = 0; this.game.waitsFor !== 'command'; asked += 1) {
      // At most 21 Escapes are sent. A game that has ended fails at once, since it will not wait
      // for a command again.
      if (asked > 20 || this.game.waitsFor === 'ended')
        throw new Error(`The hero is stuck: ${this.messages.slice(-4).join(' / ')}`);
      await this.send('Escape');
    }
  }

  private hear(): RuntimeEvent[] {
    const events = this.game.takeEvents();
    for (const event of events) this.note(event);
    return events;
  }

  private note(event: RuntimeEvent): void {
    if (event.type === 'monster_killed') this.deaths.push(event);
    if (event.type === 'monster_attack') this.blows.push(event);
    if (event.type === 'question') this.lines = event.lines;
    if (event.type === 'foe_defeated') {
      this.telemetry.noteDefeat(event);
      // A pet's kill goes to the telemetry alone.
      if (event.by !== 'pet') this.journal.noteKill(DEFAULT_PLAYER_STATS);
    }
    if (event.type !== 'raw_print' && event.type !== 'text') return;
    this.messages.push(event.text);
    this.journal.noteMessage(event.text, DEFAULT_PLAYER_STATS);
  }
}
