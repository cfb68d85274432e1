/*
 * Plays start, failure and end of the bridge message by message, with a fake worker and fake
 * timers in place of a thread and real waiting. createBridge builds a bridge, collects its events
 * and hands out the worker that it made. The tests then speak for that worker through say and the
 * error handlers, and read from commands what the bridge posted. The bridge's module keeps one
 * promise for all ending workers, so a worker left over from one test would hold up the next;
 * afterEach lets every timer run out for that reason.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { RuntimeEvent, RuntimeWorkerCommand, RuntimeWorkerMessage } from '../../runtime/protocol';
import { RuntimeWorkerBridge, waitForEndingWorkers } from './runtime-worker-bridge';

class FakeWorker {
  /**
   * The bridge makes its worker itself, so this is how a test gets at it. The next bridge
   * overwrites it, so it has to be read right after the construction.
   */
  static latest: FakeWorker;
  readonly commands: RuntimeWorkerCommand[] = [];
  isEnded = false;
  onmessage: ((event: { data: RuntimeWorkerMessage }) => void) | null = null;
  onerror: ((event: object) => void) | null = null;
  onmessageerror: (() => void) | null = null;

  constructor() {
    FakeWorker.latest = this;
  }
  postMessage(command: RuntimeWorkerCommand): void {
    this.commands.push(command);
  }
  terminate(): void {
    this.isEnded = true;
  }
  say(data: RuntimeWorkerMessage): void {
    // Once a worker has ended, the bridge sets its handler to null, and speaking then does
    // nothing.
    this.onmessage?.({ data });
  }
}

function createBridge() {
  const events: RuntimeEvent[] = [];
  const bridge = new RuntimeWorkerBridge((event) => events.push(event), { runtimeVersion: '5.0' });
  return { bridge, events, worker: FakeWorker.latest };
}

beforeEach(() => {
  vi.useFakeTimers();
  // The bridge looks up the global Worker when it is constructed, so the stub must be in place
  // before createBridge runs.
  vi.stubGlobal('Worker', FakeWorker);
  // A worker error after the start is also written to the console, unless it counts as a normal
  // exit.
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(async () => {
  // A disposed bridge may still have its grace timer of 5 or 10 seconds. It must fire while the
  // fake clock is in use, since that ends the worker and settles the shared promise.
  await vi.runAllTimersAsync();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

describe('the start', () => {
  it('is one for all callers, and done when the worker is ready', async () => {
    const { bridge, worker } = createBridge();
    const first = bridge.start();
    // Compares identity, which holds because start hands out its stored promise and is not an
    // async method itself.
    expect(bridge.start()).toBe(first);
    expect(worker.commands).toEqual([{ type: 'start', startupOptions: { runtimeVersion: '5.0' } }]);
    worker.say({ type: 'runtime_ready' });
    await expect(first).resolves.toBeUndefined();
  });

  // While a start is pending, every failure rejects it and none becomes an event. That goes for an
  // exit too, which during the game would be reported as runtime_terminated. The expected reasons
  // need only be part of the error's message.
  it.each<[string, (worker: FakeWorker, bridge: RuntimeWorkerBridge) => void, string]>([
    ['an error of the worker', (worker) => worker.say({ type: 'runtime_error', error: 'boom' }), 'boom'],
    ['its exit', (worker) => worker.say({ type: 'runtime_error', error: 'ExitStatus: exit(0)' }), 'exit(0)'],
    [
      'a script that does not load',
      (worker) => worker.onerror?.({ type: 'error' }),
      'Runtime worker failed to load (type=error)',
    ],
    ['an unreadable message', (worker) => worker.onmessageerror?.(), 'Runtime worker message error'],
    ['leaving the game', (_worker, bridge) => bridge.dispose(), 'Runtime bridge disposed'],
  ])('fails by %s, without an event', async (_name, fail, reason) => {
    const { bridge, events, worker } = createBridge();
    const start = bridge.start();
    fail(worker, bridge);
    await expect(start).rejects.toThrow(reason);
    expect(events).toEqual([]);
  });

  it('leaves the game busy until that first waits for the player', () => {
    const { bridge, worker } = createBridge();
    // With confirmed inputs the bridge compares two numbers: the last input is 0 and the last
    // confirmed one is -1, so the game is busy. The event below confirms 0, and 0 < 0 is false.
    worker.say({ type: 'runtime_ready', confirmsInputs: true });
    expect(bridge.isGameBusy).toBe(true);
    worker.say({ type: 'runtime_event', event: { type: 'input_awaited', awaited: 'key', lastInput: 0 } });
    expect(bridge.isGameBusy).toBe(false);
  });

  it('is refused once the game was left', async () => {
    const { bridge, worker } = createBridge();
    bridge.dispose();
    await expect(bridge.start()).rejects.toThrow('Runtime bridge already disposed');
    // The refused start posted nothing; the only command is that of dispose.
    expect(worker.commands).toEqual([{ type: 'shutdown' }]);
  });
});

// No start is pending here, so each failure reaches the events. Whether it is an end is judged by
// the bare message, while the event carries the text with the details in brackets. Line and column
// are left out of the last one because they are not finite numbers.
it('turns failures during the game into events, and tells an end from a crash', () => {
  const { events, worker } = createBridge();
  worker.say({ type: 'runtime_error', error: 'Program terminated with exit(0)' });
  worker.say({ type: 'runtime_error', error: 'Asyncify wakeUp failed: unreachable executed' });
  worker.onerror?.({ type: 'error', message: 'Boom', filename: 'worker', lineno: 3, colno: 7 });
  worker.onerror?.({ type: 'error', message: 'Asyncify wakeUp failed:' });
  expect(events).toEqual([
    { type: 'runtime_terminated', reason: 'Program terminated with exit(0)', exitCode: 0 },
    { type: 'runtime_error', error: 'Asyncify wakeUp failed: unreachable executed' },
    { type: 'runtime_error', error: 'Boom (type=error, file=worker, line=3, col=7)' },
    { type: 'runtime_terminated', reason: 'Asyncify wakeUp failed: (type=error)', exitCode: 0 },
  ]);
});

describe('the end of a worker', () => {
  it('comes after five seconds of silence, and nothing is heard of it meanwhile', () => {
    const { bridge, events, worker } = createBridge();
    bridge.dispose();
    // From dispose on, the worker's messages go to a handler that heeds runtime_files alone, so
    // this event is dropped and does not prolong the wait either.
    worker.say({ type: 'runtime_event', event: { type: 'clear_scene', levelIdentity: null, rooms: [] } });
    vi.advanceTimersByTime(4999);
    expect(worker.isEnded).toBe(false);
    vi.advanceTimersByTime(1);
    expect(worker.isEnded).toBe(true);
    expect(events).toEqual([]);
  });

  it('tells when the last files could not be written', async () => {
    const { bridge, worker } = createBridge();
    // Not awaited yet: dispose has swapped the message handler by the time it returns its promise,
    // so the two messages below are heard. The second ends the worker at once, without a timer.
    const writeError = bridge.dispose();
    worker.say({ type: 'runtime_files', writing: true });
    worker.say({ type: 'runtime_files', writing: false, error: 'The disk is full' });
    expect(await writeError).toBe('The disk is full');
  });

  it('that nobody asked for is a crash, after which the last checkpoint is offered', async () => {
    let giveLock = () => {};
    // Stands in for the browser's lock manager. It keeps the callback instead of calling it, as if
    // the worker still held the lock; calling giveLock later plays the worker's death. The promise
    // never settles, so the bridge goes on watching.
    const request = vi.fn((_name, _options, onFree: () => void) => {
      giveLock = onFree;
      return new Promise(() => {});
    });
    vi.stubGlobal('navigator', { locks: { request } });
    const { events, worker } = createBridge();
    worker.say({ type: 'runtime_ready' });
    const checkpoint = { type: 'checkpoint_stored', heroName: 'Tarn' } as const;
    worker.say({ type: 'runtime_event', event: checkpoint });
    giveLock();
    // The hero's name comes from the checkpoint event before it. The error is empty because a
    // worker that vanishes leaves no message.
    expect(events).toEqual([checkpoint, { type: 'game_crashed', error: '', heroName: 'Tarn' }]);
  });

  it('waits for files that are being written, but not for ever, and a new game waits for the end', async () => {
    const [finishing, stuck] = [createBridge(), createBridge()];
    for (const { bridge, worker } of [finishing, stuck]) {
      bridge.dispose();
      // Replaces the 5 seconds for a silent worker with 10 seconds for a writing one, counted from
      // now.
      worker.say({ type: 'runtime_files', writing: true });
    }
    const onAllEnded = vi.fn();
    void waitForEndingWorkers().then(onAllEnded);
    vi.advanceTimersByTime(2000);
    expect(finishing.worker.isEnded).toBe(false);
    finishing.worker.say({ type: 'runtime_files', writing: false });
    expect(finishing.worker.isEnded).toBe(true);
    // 2000 + 7999 = 9999, one millisecond short of the stuck worker's limit. The finishing one
    // ended at 2000, but the promise waits for both. The async variant also lets promise callbacks
    // run, without which onAllEnded could not have been called yet.
    await vi.advanceTimersByTimeAsync(7999);
    expect(onAllEnded).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(stuck.worker.isEnded).toBe(true);
    expect(onAllEnded).toHaveBeenCalled();
  });
});
