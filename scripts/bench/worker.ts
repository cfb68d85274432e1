import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { hasRealGame } from '../../games/game-files';
import { RUNTIME_VERSIONS, type RuntimeVersion } from '../../src/config/runtime-version';
import type { RuntimeWorkerMessage } from '../../src/runtime/protocol';
import { LastingDatabases } from '../../src/runtime/worker/files/database-fixture';
import { gameBridgeGlobals } from '../../src/runtime/worker/game/game-bridge';
import { PlayedSession, RealGameSession } from '../../src/runtime/worker/played/played-game-fixture';
import { WorkerShell } from '../../src/runtime/worker/worker-shell';
import { pause } from '../trial-parts/random';

// What a game costs in its worker: each played through the worker's own shell, in Node.js. The real games stand beside
// the small dungeon.

const WARM_UP_TURNS = 500;
const MEASURED_TURNS = 10_000;
const REDRAWS = 300;
const REDRAW_INPUT = '__CTRL__:r';
/** In debug mode it maps the level. */
const MAP_INPUT = '__CTRL__:f';

setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');
const print = console.log;
// What a worker tells its page of its start.
Object.assign(console, { log() {}, warn() {}, error() {} });

class MeasuredGame {
  private session: PlayedSession | null = null;
  private messageCount = 0;
  private eventCount = 0;

  private readonly shell = new WorkerShell(
    (message) => this.receive(structuredClone(message)),
    (handler, options) => {
      this.session = new this.Session(handler, options);
      return this.session;
    },
  );

  constructor(private readonly Session: typeof PlayedSession) {}

  private receive(message: RuntimeWorkerMessage): void {
    this.messageCount += 1;
    if (message.type !== 'runtime_event') return;
    const { event } = message;
    this.eventCount += event.type === 'map_glyph_batch' ? event.tiles.length : 1;
  }

  async start(runtimeVersion: RuntimeVersion): Promise<void> {
    // Only in debug mode, for this name, does a hero live so long without food.
    const characterCreation = { mode: 'create', name: 'wizard', role: 'Valkyrie' } as const;
    const initOptions = ['playmode:debug', '!legacy'];
    const startupOptions = { runtimeVersion, characterCreation, initOptions };
    await this.shell.handleCommand({ type: 'start', startupOptions });
    await this.waitForPlayer();
  }

  /** Gives the milliseconds from the input until the game waits for the next one. */
  async send(input: string): Promise<number> {
    const began = performance.now();
    void this.shell.handleCommand({ type: 'send_input', input });
    await this.waitForPlayer();
    return performance.now() - began;
  }

  /** The game runs on in microtasks, so nothing slower may look whether it has come to rest. */
  private async waitForPlayer(): Promise<void> {
    const deadline = performance.now() + 5000;
    for (let looks = 1; !this.session?.playerWait.awaited; looks += 1) {
      if (performance.now() > deadline) throw new Error('The game no longer asks for input.');
      // Now and then it pauses on purpose, for a missile on its way.
      await (looks % 1000 === 0 ? pause(0) : null);
    }
  }

  async measureTurns(count: number): Promise<number[]> {
    const times: number[] = [];
    for (let turn = 0; turn < count; turn += 1) {
      times.push(await this.send('s'));
      while (this.session?.playerWait.awaited !== 'command') await this.send('Escape');
      // The page answers, and the worker's timers run, between two turns.
      if (turn % 20 === 0) await pause(0);
    }
    return times.sort((a, b) => a - b);
  }

  async measureRedraws(): Promise<string> {
    void this.shell.handleCommand({ type: 'send_input', input: MAP_INPUT });
    await this.waitForPlayer();
    this.messageCount = 0;
    this.eventCount = 0;
    const began = performance.now();
    for (let count = 0; count < REDRAWS; count += 1) {
      await this.send(REDRAW_INPUT);
      await pause(0);
    }
    const seconds = (performance.now() - began) / 1000;
    const perSecond = Math.round(this.eventCount / seconds).toLocaleString('en-US');
    return `${perSecond} events a second in ${(this.messageCount / REDRAWS).toFixed(1)} messages a redraw`;
  }

  async close(): Promise<void> {
    await this.shell.handleCommand({ type: 'shutdown' });
  }
}

function readMegabytes(): string {
  collectGarbage();
  const { heapUsed, arrayBuffers } = process.memoryUsage();
  return ((heapUsed + arrayBuffers) / 2 ** 20).toFixed(1);
}

async function measure(name: string, build: RuntimeVersion, Session: typeof PlayedSession): Promise<void> {
  new LastingDatabases();
  // Each game has a worker of its own in the browser.
  gameBridgeGlobals.nethackGlobal = undefined;
  const game = new MeasuredGame(Session);
  await game.start(build);
  await game.measureTurns(WARM_UP_TURNS);
  const memoryBefore = readMegabytes();
  const times = await game.measureTurns(MEASURED_TURNS);
  const at = (share: number) => times[Math.floor(times.length * share)].toFixed(2);
  print(`${name}: input to the last event of its turn: median ${at(0.5)} ms, 99th percentile ${at(0.99)} ms`);
  print(
    `${name}: memory before and after ${MEASURED_TURNS} turns: ${memoryBefore} and ${readMegabytes()} MB`,
  );
  print(`${name}: a level drawn anew: ${await game.measureRedraws()}`);
  await game.close();
}

const games = [
  ...RUNTIME_VERSIONS.filter(hasRealGame).map((build) => [build, build, RealGameSession] as const),
  ...RUNTIME_VERSIONS.map((build) => [`${build}, small dungeon`, build, PlayedSession] as const),
];
for (const [name, build, Session] of games) {
  await measure(name, build, Session).catch((failure) => print(`${name}: not measured: ${failure}`));
}
process.exit(0);
