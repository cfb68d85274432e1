/*
 * Checks WorkerShell from outside: commands go in, events come from a fake session, and the posted
 * messages and the calls on the session are compared. createShell gathers both in arrays and
 * leaves a file write pending until the test ends it, so that a test can look at the state in
 * between. The console is replaced before each test and put back afterwards, because a shell wraps
 * the global console and keeps state on the global object.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { RuntimeEvent, RuntimeMapTile, RuntimeWorkerCommand, RuntimeWorkerMessage } from '../protocol';
import { StartError } from './files/storage-faults';
import type { RuntimeEventHandler } from './game/game-host';
import { type ShellSession, WorkerShell } from './worker-shell';

const CONSOLE_LEVELS = ['log', 'info', 'warn', 'error', 'debug', 'trace', 'assert'] as const;
const originalConsole = { ...console };

// Runs before a shell exists, so these silent operations are what WorkerConsole saves as the
// originals and what its wrappers call in the end.
beforeEach(() => {
  for (const level of CONSOLE_LEVELS) console[level] = () => {};
});

afterEach(() => {
  Object.assign(console, originalConsole);
  // WorkerConsole fills its saved names with ??=, so without the deletion the next shell would go
  // on with the operations and the logging switch of the test before.
  for (const name of Object.keys(globalThis)) {
    if (name.startsWith('__VRL_')) Reflect.deleteProperty(globalThis, name);
  }
});

function createShell(start: () => Promise<void> = async () => {}) {
  const messages: RuntimeWorkerMessage[] = [];
  const calls: unknown[][] = [];
  /** For each write of the game's files, what ends it. */
  const writes: ((error?: Error) => void)[] = [];
  // Stays pending until the test calls the matching function in `writes`: without an argument the
  // write succeeds, with an error it fails.
  const write = () =>
    new Promise<void>((resolve, reject) => writes.push((error) => (error ? reject(error) : resolve())));
  const handlers: RuntimeEventHandler[] = [];
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      void calls.push([name, ...args]);
  // Here write and storeEndedGame share one list, so `writes` counts both in the order of their
  // calls.
  const session: ShellSession = {
    start,
    shutdown: note('shutdown'),
    sendInput: note('sendInput'),
    sendInputSequence: note('sendInputSequence'),
    sendMouseInput: note('sendMouseInput'),
    confirmInput: note('confirmInput'),
    requestTileUpdate: note('requestTileUpdate'),
    requestAreaUpdate: note('requestAreaUpdate'),
    requestRuntimeGlobalsSnapshot: note('requestRuntimeGlobalsSnapshot'),
    whenGameCrashes: note('crash'),
    writing: { write, storeEndedGame: write, retry: note('retry') },
    runRecord: { receive: note('runRecord'), receiveLast: () => {} },
    gameOver: { isHeroSaved: () => true },
    restCheckpoint: { write: async () => note('writeCheckpoint')() },
  };
  // The clone keeps the message as it was when posted, and it throws on a function, as posting to
  // another thread does.
  const shell = new WorkerShell(
    (message) => void messages.push(structuredClone(message)),
    (handler, options) => {
      handlers.push(handler);
      note('create')(options);
      return session;
    },
  );
  const send = (command: RuntimeWorkerCommand) => shell.handleCommand(command);
  // Needs an earlier command that has created a session, and stays with the first session even
  // when a second one exists.
  const emit = (event: RuntimeEvent) => handlers[0](event);
  return { shell, session, messages, calls, writes, handlers, send, emit };
}

const startCommand: RuntimeWorkerCommand = { type: 'start', startupOptions: { runtimeVersion: '5.0' } };

function glyphAt(x: number, y: number, glyph = 1) {
  return { type: 'map_glyph', x, y, glyph, window: 3 } as RuntimeEvent & { type: 'map_glyph' };
}

/** The game draws a cell, waits for its answer, and draws the next. */
function drawingEnds(): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, 1));
}

/** What was posted, short enough to compare: a batch as the cells that it holds. */
function summarize(messages: RuntimeWorkerMessage[]): unknown[] {
  // A lone cell becomes [x, y, glyph] and a batch a list of such triples, so the two stay apart in
  // a comparison.
  return messages.map((message) => {
    if (message.type !== 'runtime_event') return message.type;
    const { event } = message;
    if (event.type === 'map_glyph_batch') return event.tiles.map(({ x, y, glyph }) => [x, y, glyph]);
    return event.type === 'map_glyph' ? [event.x, event.y, event.glyph] : event.type;
  });
}

describe('map cells on their way to the page', () => {
  it('merges what is drawn in one go, cuts it into batches and posts it before anything else', async () => {
    const { messages, send, emit } = createShell();
    await send(startCommand);
    messages.length = 0;

    emit(glyphAt(3, 4, 1));
    emit(glyphAt(5, 6, 2));
    emit(glyphAt(3, 4, 3));
    emit({ type: 'player_position', x: 3, y: 4 });
    emit(glyphAt(7, 7, 4));
    await drawingEnds();
    // Cell 3,4 is drawn twice: it keeps its first place and its last glyph, 3. The position sends
    // both cells ahead of itself, and 7,7 then goes alone as a plain map_glyph.
    expect(summarize(messages)).toEqual([
      [
        [3, 4, 3],
        [5, 6, 2],
      ],
      'player_position',
      [7, 7, 4],
    ]);

    messages.length = 0;
    for (let x = 0; x < 385; x += 1) {
      emit(glyphAt(x, 0));
      // Lets microtasks run between the cells, which must still end up in one queue.
      await Promise.resolve();
    }
    await drawingEnds();
    // 385 cells are 384 and 1. A plain map_glyph would count as 3 here, for x, y and glyph, so the
    // 1 shows that the rest of a cut queue is still a batch.
    expect(summarize(messages).map((tiles) => (tiles as unknown[]).length)).toEqual([384, 1]);
  });

  it('gives a lone cell of the snapshot its type', async () => {
    const { messages, send, emit } = createShell();
    await send(startCommand);
    messages.length = 0;

    const { type: _, ...tile } = glyphAt(2, 2);
    emit({ type: 'map_glyph_batch', tiles: [tile as unknown as RuntimeMapTile] });
    await drawingEnds();
    expect(messages).toEqual([{ type: 'runtime_event', event: { ...tile, type: 'map_glyph' } }]);
  });
});

describe('the life of a worker', () => {
  it('starts one game, answers every start, and forwards commands to it', async () => {
    const { messages, calls, send } = createShell();
    // The click comes before the start and creates the session, so the later startup options no
    // longer reach createSession and `create` is noted with undefined.
    await send({ type: 'send_mouse_input', x: 1, y: 2, button: 2 });
    await send(startCommand);
    await send(startCommand);
    await send({ type: 'send_input', input: 's', number: 7 });
    await send({ type: 'request_area_update', centerX: 1, centerY: 2 });
    expect(calls).toEqual([
      ['create', undefined],
      ['sendMouseInput', 1, 2, 2],
      ['sendInput', 's'],
      ['confirmInput', 7],
      ['requestAreaUpdate', 1, 2, undefined],
    ]);
    expect(summarize(messages)).toEqual(['runtime_ready', 'runtime_ready']);
  });

  it('says that it writes files, and when it is done, so that it is not ended in the middle', async () => {
    const { messages, calls, writes, handlers, send } = createShell();
    await send({ type: 'shutdown' });
    expect(messages).toEqual([{ type: 'runtime_files', writing: false }]);

    await send(startCommand);
    messages.length = 0;
    // Not awaited, since the command can't finish while its write is pending. The first message is
    // posted before the first await, so it is there at once.
    const closing = send({ type: 'shutdown' });
    expect(messages).toEqual([{ type: 'runtime_files', writing: true }]);
    await vi.waitFor(() => expect(writes).toHaveLength(1));
    expect(calls.slice(-2)).toEqual([['writeCheckpoint'], ['shutdown', 'runtime bridge dispose']]);
    // A failed write still completes the shutdown, and the page gets the error along with the end
    // of writing.
    writes[0](new Error('disk full'));
    await closing;
    expect(messages.slice(1)).toEqual([{ type: 'runtime_files', writing: false, error: 'disk full' }]);

    await send(startCommand);
    expect(handlers).toHaveLength(2);
  });

  it('holds back the end of the game until its files are written, and nothing else', async () => {
    const { messages, writes, send, emit } = createShell();
    await send(startCommand);
    messages.length = 0;
    emit({ type: 'runtime_terminated', reason: 'Be seeing you...', exitCode: 0 });
    emit({ type: 'clear_scene', levelIdentity: null, rooms: [] });
    expect(summarize(messages)).toEqual(['clear_scene']);
    writes[0]();
    await Promise.resolve();
    await Promise.resolve();
    expect(summarize(messages)).toEqual(['clear_scene', 'runtime_terminated']);
    expect(messages[1]).toMatchObject({ event: { isHeroSaved: true } });
  });
});

describe('failures', () => {
  // The start rejects with the failure of the row. An exit is told by status 0 or by the text
  // alone, and an empty text gets the shell's fallback.
  it.each([
    [{ status: 0, message: 'whatever' }, 'runtime_terminated', { reason: 'whatever', exitCode: 0 }],
    ['Program terminated with exit(0)', 'runtime_terminated', { exitCode: 0 }],
    [{ name: 'ExitStatus', message: 'ExitStatus: exit(0)' }, 'runtime_terminated', {}],
    [new Error('no such build'), 'runtime_error', { error: 'no such build' }],
    [{ status: 1, reason: 'lost' }, 'runtime_error', { error: 'lost' }],
    ['', 'runtime_error', { error: 'Runtime worker error' }],
  ])('tells an end from a fault: %o', async (failure, type, fields) => {
    const { messages, writes, send } = createShell(() => Promise.reject(failure));
    await send(startCommand);
    // Only an end waits for a write; after a fault this list is empty.
    for (const finish of writes) finish();
    await Promise.resolve();
    await Promise.resolve();
    const posted = messages.map((message) => (message.type === 'runtime_event' ? message.event : message));
    expect(posted).toEqual([expect.objectContaining({ type, ...fields })]);
  });

  it('reads from the log how a resumed game has ended', async () => {
    const { messages, calls, writes, send } = createShell();
    await send(startCommand);
    messages.length = 0;
    // The hook on console.error takes this line as a normal end and doesn't pass it on, so no
    // console message is posted, and the end itself waits for its write. The second line finds the
    // game over and stores nothing again.
    console.error('Asyncify wakeUp failed:', { name: 'ExitStatus', message: 'exit(0)', status: 0 });
    console.error('Asyncify wakeUp failed:', { name: 'ExitStatus', message: 'exit(0)', status: 0 });
    expect(messages).toEqual([]);
    expect(writes).toHaveLength(1);

    console.error('Asyncify wakeUp failed:', new Error('unreachable executed'));
    expect(calls).not.toContainEqual(['crash', 'unreachable executed']);
  });

  it('tells a broken game from a fault of the host, and says why no game starts', async () => {
    const { shell, calls, messages, send } = createShell();
    await send(startCommand);
    messages.length = 0;
    shell.reportFailure(new TypeError('no such window'));
    shell.reportFailure(new WebAssembly.RuntimeError('unreachable executed'));
    expect(calls.at(-1)).toEqual(['crash', 'unreachable executed']);
    expect(messages).toEqual([{ type: 'runtime_error', error: 'no such window' }]);

    const failing = createShell(() => Promise.reject(new StartError('too new', 'files_unreadable')));
    await failing.send(startCommand);
    expect(failing.messages).toEqual([
      { type: 'runtime_error', error: 'too new', cause: 'files_unreadable' },
    ]);
  });
});

it('relays warnings always and verbose lines never once a game has started', async () => {
  const { messages, send } = createShell();
  // The start below carries no loggingEnabled, which turns logging off again and replaces the
  // verbose operations, their relay wrappers included.
  await send({ type: 'set_logging', enabled: true });
  await send(startCommand);
  messages.length = 0;
  console.log('chatty');
  console.warn('careful', { turn: 3 });
  // Cloning throws on the function, and the relay drops the line without failing the caller.
  console.warn(() => 'can not be copied');
  expect(messages).toEqual([
    {
      type: 'runtime_console',
      level: 'warn',
      source: 'runtime.worker.console.warn',
      args: ['careful', { turn: 3 }],
    },
  ]);
});
