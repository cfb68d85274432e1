/*
 * Drives a real RuntimeConnection and InterfacePublisher against a fake worker and a view made of
 * recording stubs. What the interface is told lands in one list, so the tests can compare order as
 * well as content. A test connects, lets the fake worker speak, and then reads that list or the
 * commands the worker received. Timers are fake, and advancing them by zero lets pending promises
 * run on.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { setActiveGlyphCatalog } from '../../glyphs/glyph-registry';
import type {
  RuntimeGlobalsSnapshot,
  RuntimeWorkerCommand,
  RuntimeWorkerMessage,
} from '../../runtime/protocol';
import { endGame, showGameError } from '../game-end';
import { createEmptyRunRecord } from '../hero/run-record';
import { InterfacePublisher } from '../interface/interface-publisher';
import { TerminalDisplay } from '../map/terminal-display';
import { handleRuntimeEvent } from '../runtime-event-dispatcher';
import type { WorldView } from '../world-view';
import { RuntimeConnection } from './runtime-connection';

// The other exports stay real. Only the loading of the catalogue is replaced, so that a test can
// decide whether it succeeds.
vi.mock('../../glyphs/glyph-registry', async (original) => ({
  ...(await original()),
  setActiveGlyphCatalog: vi.fn(),
}));

class FakeWorker {
  /**
   * Shared by all connections of a test and emptied before each one, so the count also shows
   * whether a start got as far as making a worker.
   */
  static created: FakeWorker[] = [];
  readonly commands: RuntimeWorkerCommand[] = [];
  onmessage: ((event: { data: RuntimeWorkerMessage }) => void) | null = null;

  constructor() {
    FakeWorker.created.push(this);
  }
  postMessage(command: RuntimeWorkerCommand): void {
    this.commands.push(command);
  }
  terminate(): void {}
}

/** Everything that the interface is told, in order. */
function createConnection({ isFps = false, version = '3.6.7', controllerEnabled = false } = {}) {
  const published: unknown[][] = [];
  // Makes a stub that records its name and arguments: setLoadingVisible(false) becomes
  // ['setLoadingVisible', false]. The proxy below hands one out for whatever property is read, so
  // no adapter method has to be listed.
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      void published.push([name, ...args]);
  const core = {
    disposed: false,
    uiAdapter: new Proxy({}, { get: (_target, name) => note(String(name)) }),
    characterCreationConfig: { mode: 'resume', playMode: 'normal', name: 'Hero', initOptions: ['!legacy'] },
    resolveRuntimeVersion: () => version,
    isFpsMode: () => isFps,
    clientOptions: { controllerEnabled },
  };
  // Stubs that do nothing stand for calls that the tests do not compare; the others write to the
  // shared list.
  const view = {
    core,
    messageLog: { addGameMessage: note('message') },
    numberPad: { setNumberPadModeEnabled: note('number pad') },
    typeAhead: { clear: () => {} },
    question: { hideQuestion: note('hide question') },
    directionQuestion: { hideDirectionQuestion: () => {} },
    textRequest: { hideTextInputRequest: () => {} },
    inventory: { hideInventoryDialog: () => {} },
    tileContextMenu: { closeAnyTileContextMenu: () => {} },
    tilesetLoader: { updateObjectTiles: () => {} },
    frameClock: { requestFrame: () => {} },
    tileUpdateQueue: { refreshTilesFromStateCache: note('redraw the map') },
  } as unknown as WorldView;
  // These parts take the view itself, so they can be added only once it exists. The connection
  // reads the publisher from the view when it connects, not when it is built.
  Object.assign(view, { publisher: new InterfacePublisher(view) });
  const connection = new RuntimeConnection(view);
  Object.assign(view, { connection, terminalDisplay: new TerminalDisplay(view) });
  // The promise is not awaited because it settles only after the worker has answered, which a test
  // brings about later through say.
  const connect = async () => {
    void connection.connectToRuntime(() => {});
    await vi.advanceTimersByTimeAsync(0);
  };
  // Speaks as the first worker made in the test, whichever connection owns it.
  const say = async (data: RuntimeWorkerMessage) => {
    FakeWorker.created[0].onmessage?.({ data });
    await vi.advanceTimersByTimeAsync(0);
  };
  return { view, connection, core, published, connect, say };
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('Worker', FakeWorker);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Set anew for each test, since one of them makes the catalogue fail.
  vi.mocked(setActiveGlyphCatalog).mockResolvedValue(undefined);
  FakeWorker.created = [];
});
afterEach(async () => {
  // Runs what is still waiting while the timers are fake, so that nothing reaches into the next
  // test.
  await vi.runAllTimersAsync();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

describe('the start of a game', () => {
  it('tells first of all that a small dungeon plays for 5.0', async () => {
    const messagesOf = async (version: string) => {
      const { published, connect } = createConnection({ version });
      await connect();
      return published.filter(([name]) => name === 'message');
    };
    // The worker has not reported ready at this point, so the message does not depend on a running
    // game.
    expect(await messagesOf('5.0')).toEqual([['message', 'A small dungeon stands in for NetHack 5.0.']]);
    expect(await messagesOf('3.6.7')).toEqual([]);
  });

  it('tells nothing of mouse and keys to a player with a pad', async () => {
    const { published, connect, say } = createConnection({ isFps: true, controllerEnabled: true });
    await connect();
    await say({ type: 'runtime_ready' });
    expect(published).toContainEqual(['setConnectionStatus', 'Running', 'running']);
    expect(published.filter(([name]) => name === 'message')).toEqual([]);
  });

  it('shows the game as running once the worker is ready', async () => {
    const { published, connect, say } = createConnection({ isFps: true });
    await connect();
    // The configuration names no version, so buildStartupOptions falls back to
    // DEFAULT_RUNTIME_VERSION; the version given to createConnection does not reach this command.
    expect(FakeWorker.created[0].commands).toEqual([
      {
        type: 'start',
        startupOptions: {
          runtimeVersion: '3.6.7',
          characterCreation: expect.objectContaining({ mode: 'resume', name: 'Hero' }),
          initOptions: ['!legacy'],
          keepsRunRecord: true,
          loggingEnabled: false,
        },
      },
    ]);
    // Drops the entries about starting. The array is emptied in place because the stubs keep
    // pushing into this same one.
    published.length = 0;
    await say({ type: 'runtime_ready' });
    expect(published).toEqual([
      ['setConnectionStatus', 'Running', 'running'],
      ['setStatus', 'Local NetHack runtime started'],
      ['message', expect.stringMatching(/^FPS mode active/)],
      ['setLoadingVisible', false],
    ]);
    // The last two follow only after the worker is ready; before that it has received nothing but
    // the start.
    expect(FakeWorker.created[0].commands.map((command) => command.type)).toEqual([
      'start',
      'set_logging',
      'request_runtime_globals_snapshot',
    ]);
  });

  it('tells of no keys in first person where the player has only fingers', async () => {
    // Answers yes to every media query, the one for coarse pointers included.
    vi.stubGlobal('matchMedia', () => ({ matches: true }));
    const { published, connect, say } = createConnection({ isFps: true });
    await connect();
    await say({ type: 'runtime_ready' });
    expect(published.filter(([name]) => name === 'message')).toEqual([]);
  });

  it('shows why it failed, also when the glyph catalogue does not load', async () => {
    const broken = createConnection();
    await broken.connect();
    await broken.say({ type: 'runtime_error', error: ' boom ' });
    const offline = createConnection();
    // Must come after the first connection has loaded its catalogue, or that one would fail before
    // it had a worker.
    vi.mocked(setActiveGlyphCatalog).mockRejectedValue(new Error('boom'));
    await offline.connect();
    for (const { published } of [broken, offline]) {
      // Both failures pass through the same handler, which trims the reason, so ' boom ' and
      // 'boom' read alike. The last five entries leave out those about starting.
      expect(published.slice(-5)).toEqual([
        ['setConnectionStatus', 'Error', 'error'],
        ['setStatus', 'Failed to start local NetHack runtime'],
        ['message', 'Failed to start local NetHack runtime: boom'],
        ['setLoadingVisible', false],
        ['setGameFailure', { kind: 'not_started', reason: 'boom' }],
      ]);
    }
    // The one worker belongs to the first connection; the second failed before making its own.
    expect(FakeWorker.created).toHaveLength(1);
  });

  it('does not call a game running that has ended meanwhile', async () => {
    const { view, published, connect, say } = createConnection();
    await connect();
    endGame(view, '');
    published.length = 0;
    await say({ type: 'runtime_ready' });
    // The connection state is no longer 'starting', so the running status is skipped, but the
    // loading screen must still go away.
    expect(published).toEqual([['setLoadingVisible', false]]);
  });

  it.each([
    ['while the catalogue loads', true, 0],
    ['while the worker starts', false, 1],
  ])('stops in silence when the view is left %s', async (_when, isEarly, workerCount) => {
    const { connection, core, published, connect } = createConnection();
    // The early case stays in the same turn: startGame waits for the catalogue and finds the view
    // disposed when it resumes, before making a worker. The late case already has a worker that
    // never reports ready.
    if (!isEarly) await connect();
    else void connection.connectToRuntime(() => {});
    core.disposed = true;
    connection.dispose(createEmptyRunRecord());
    // Emptied after the disposal, so that only what a late continuation would publish counts.
    published.length = 0;
    await vi.advanceTimersByTimeAsync(1000);
    expect(FakeWorker.created).toHaveLength(workerCount);
    expect(published).toEqual([]);
    expect(connection.session).toBeNull();
  });
});

// No worker is needed here, as the ending is reported straight to the view.
it('tells the end of a game once, and takes an exit that is reported as an error for it', () => {
  const { view, published } = createConnection();
  showGameError(view, 'Program terminated with exit(0)');
  expect(published).toContainEqual(['hide question']);
  expect(published.at(-1)).toEqual([
    'setNewGamePrompt',
    { visible: true, reason: 'Program terminated with exit(0)', isHeroSaved: false },
  ]);
  // Neither a second ending nor a later error may add an entry once the end has been told.
  const { length } = published;
  endGame(view, 'again');
  showGameError(view, 'broken');
  expect(published).toHaveLength(length);
});

it('takes from a snapshot only what it holds', () => {
  const { view, connection, published } = createConnection();
  const report = (snapshot: RuntimeGlobalsSnapshot) =>
    handleRuntimeEvent(view, { type: 'runtime_globals_snapshot', snapshot });
  // Fractions are cut off, and negative numbers and non-numbers become -1, which gives 5, -1, -1,
  // 7. The empty table in the next report is unusable and leaves this one in place.
  report({ objectTileIndexByObjectId: [5, -3, 'x', 7.9] });
  report({
    objectTileIndexByObjectId: [],
    nethackGlobal: { globals: { iflags: { num_pad: 'on' } } },
    configuredNethackOptions: 'number_pad:0',
  });
  // The second report switched the number pad on although its options said 0, since the game's own
  // flag goes first. Without that flag the option decides, and the last report, which names
  // neither, changes nothing about it.
  report({ configuredNethackOptions: 'hilite_pet,number_pad:0' });
  report({ configuredNethackOptions: 'hilite_pet' });
  expect(connection.runtimeObjectTileIndexByObjectId).toEqual([5, -1, -1, 7]);
  expect(published).toEqual([['number pad', true], ['number pad', false], ['redraw the map']]);
});
