import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { RUNTIME_VERSIONS, type RuntimeVersion } from '../../src/config/runtime-version';
import type { RuntimeWorkerMessage } from '../../src/runtime/protocol';
import { LastingDatabases } from '../../src/runtime/worker/files/database-fixture';
import { gameBridgeGlobals } from '../../src/runtime/worker/game/game-bridge';
import { PlayedSession } from '../../src/runtime/worker/played/played-game-fixture';
import { WorkerShell } from '../../src/runtime/worker/worker-shell';

// What a game costs in its worker: each build played through the worker's own shell, in Node.js.

const WARM_UP_TURNS = 500;
const MEASURED_TURNS = 10_000;
const REDRAWS = 300;
const REDRAW_INPUT = '__CTRL__:r';

setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');
const print = console.log;

class MeasuredGame {
  private session: PlayedSession | null = null;
  private messageCount = 0;
  private eventCount = 0;

  private readonly shell = new WorkerShell(
    (message) => this.receive(structuredClone(message)),
    (handler, options) => {
      this.session = new PlayedSession(handler, options);
      return this.session;
    },
  );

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
    while (!this.session?.input.inputBroker.hasPendingRequests()) {
      if (performance.now() > deadline) throw new Error('The game no longer asks for input.');
      await (this.session?.textInput.pendingTextRequest ? passTask() : null);
    }
  }

  async measureTurns(count: number): Promise<number[]> {
    const times: number[] = [];
    for (let turn = 0; turn < count; turn += 1) {
      times.push(await this.send('s'));
      while (this.session?.input.awaitingQuestionInput) await this.send('Escape');
      // The page answers, and the worker's timers run, between two turns.
      if (turn % 20 === 0) await passTask();
    }
    return times.sort((a, b) => a - b);
  }

  async measureRedraws(): Promise<string> {
    void this.shell.handleCommand({ type: 'send_input_sequence', inputs: ['#', ...'wizmap', 'Enter'] });
    await this.waitForPlayer();
    this.messageCount = 0;
    this.eventCount = 0;
    const began = performance.now();
    for (let count = 0; count < REDRAWS; count += 1) {
      await this.send(REDRAW_INPUT);
      await passTask();
    }
    const seconds = (performance.now() - began) / 1000;
    const perSecond = Math.round(this.eventCount / seconds).toLocaleString('en-US');
    return `${perSecond} events a second in ${(this.messageCount / REDRAWS).toFixed(1)} messages a redraw`;
  }

  async close(): Promise<void> {
    await this.shell.handleCommand({ type: 'shutdown' });
  }
}

function passTask(): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, 0));
}

function readMegabytes(): string {
  collectGarbage();
  const { heapUsed, arrayBuffers } = process.memoryUsage();
  return ((heapUsed + arrayBuffers) / 2 ** 20).toFixed(1);
}

async function measure(build: RuntimeVersion): Promise<void> {
  new LastingDatabases();
  // Each game has a worker of its own in the browser.
  gameBridgeGlobals.nethackGlobal = undefined;
  const game = new MeasuredGame();
  await game.start(build);
  await game.measureTurns(WARM_UP_TURNS);
  const memoryBefore = readMegabytes();
  const times = await game.measureTurns(MEASURED_TURNS);
  const at = (share: number) => times[Math.floor(times.length * share)].toFixed(2);
  print(
    `${build}: input to the last event of its turn: median ${at(0.5)} ms, 99th percentile ${at(0.99)} ms`,
  );
  print(
    `${build}: memory before and after ${MEASURED_TURNS} turns: ${memoryBefore} and ${readMegabytes()} MB`,
  );
  print(`${build}: a level drawn anew: ${await game.measureRedraws()}`);
  await game.close();
}

for (const build of RUNTIME_VERSIONS) {
  await measure(build).catch((failure) => print(`${build}: not measured: ${failure}`));
}
process.exit(0);
