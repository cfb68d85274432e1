/*
 * Runs createModuleFactory against a tiny WebAssembly game compiled for the tests, so that
 * loading, published values, callbacks and system calls are checked through the module a host
 * gets. The load function gives a bare module; loadWithPage also puts a page function on
 * globalThis and tells the game its name, after which the game's callbacks reach it. The shared
 * bridge record and that global outlive a single module, so they are removed after each test.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import type { RuntimeVersion } from '../../config/runtime-version';
import { gameBridgeGlobals } from '../worker/game/game-bridge';
import type { GameModule, GameModuleOptions } from '../worker/game/game-module';
import { createModuleFactory } from './module-factory';
import { compileTinyGame } from './tiny-game-fixture';

const PAGE = 'tinyPage';
let gameUrl = '';

beforeAll(async () => {
  // A data URL lets the loader fetch the game without a server or a file.
  gameUrl = `data:application/wasm;base64,${Buffer.from(await compileTinyGame()).toString('base64')}`;
});

afterEach(() => {
  vi.restoreAllMocks();
  gameBridgeGlobals.nethackGlobal = undefined;
  Reflect.deleteProperty(globalThis, PAGE);
});

function load(
  options: Partial<GameModuleOptions> = {},
  build: RuntimeVersion = '3.6.7',
): Promise<GameModule> {
  const createModule = createModuleFactory(build, 'file:///');
  return createModule({ locateFile: () => gameUrl, ...options } as GameModuleOptions);
}

/** Lets the game call `page`, as the host does. */
async function loadWithPage(
  page: (name: string, ...args: unknown[]) => unknown,
  options: Partial<GameModuleOptions> = {},
  build: RuntimeVersion = '3.6.7',
): Promise<GameModule> {
  const module = await load(options, build);
  Object.assign(globalThis, { [PAGE]: page });
  module.ccall?.('shim_graphics_set_callback', null, ['string'], [PAGE]);
  return module;
}

test('loading runs every step in its order', async () => {
  const steps: string[] = [];
  const module = await load({
    locateFile: (name) => {
      steps.push(name);
      return gameUrl;
    },
    preInit: [(loading) => steps.push(`preInit ${loading.FS.readdir('/').length}`)],
    preRun: [() => steps.push('preRun')],
    onRuntimeInitialized: () => steps.push('initialized'),
    postRun: [(loading) => steps.push(`postRun ${loading?.calledRun}`)],
  });

  // The five names are the two dot entries plus tmp, home and dev. The address is asked for before
  // preRun, and calledRun is already true in postRun.
  expect(steps).toEqual(['preInit 5', 'nethack-367.wasm', 'preRun', 'initialized', 'postRun true']);
  expect(module._main).toBeTypeOf('function');
});

test('a game that is missing fails the loading and is reported', async () => {
  const onAbort = vi.fn();
  await expect(load({ locateFile: () => 'file:///no/such/game.wasm', onAbort })).rejects.toThrow('ENOENT');
  expect(onAbort).toHaveBeenCalledOnce();
});

test('publishes constants, addresses and live variables', async () => {
  const module = await loadWithPage(() => 0);
  const { constants, pointers, globals } = gameBridgeGlobals.nethackGlobal ?? {};
  expect(constants?.GLYPH).toEqual({ GLYPH_MON_OFF: 5, '5': 'GLYPH_MON_OFF' });
  expect(constants?.VRL).toEqual({ POINTER_ABI_TAG: 'tiny-v1' });
  expect(pointers).toEqual({ extcmdlist: 1234 });
  expect(globals).toEqual({ plname: '', u: { uz: { dlevel: 7 } } });

  // The letter ø takes two bytes in UTF-8, so reading the name back also covers text that isn't
  // plain ASCII.
  Object.assign(globals ?? {}, { plname: 'Tørn' });
  expect(globals?.plname).toBe('Tørn');
  expect(module.HEAPU8?.length).toBeGreaterThan(0);
});

test('the game waits in each callback, keeps its objects and ends by its exit', async () => {
  const calls: unknown[][] = [];
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const onExit = vi.fn();
  const quit = vi.fn();
  const module = await loadWithPage(
    async (name, ...args) => {
      calls.push([name, ...args]);
      // Answers come now and later.
      if (args[0] === 1) await new Promise((resolve) => setTimeout(resolve, 10));
      // Answers 0, 10 and 20 for the three chapters; they come back below as word0, word1 and
      // word2, which shows that each answer reached the game.
      return name === 'shim_chapter' ? Number(args[0]) * 10 : undefined;
    },
    { onExit, quit },
  );
  Object.assign(gameBridgeGlobals.nethackGlobal?.globals ?? {}, { plname: 'Tarn!' });

  // The call returns 0 as soon as the first callback waits; the rest of the game runs after this,
  // once the answers arrive.
  expect(module._main?.(1, 0)).toBe(0);
  expect(calls).toHaveLength(1);
  await vi.waitFor(() => expect(log).toHaveBeenCalled());

  expect(calls).toEqual([
    ['shim_chapter', 0, 'chapter', 4321],
    ['shim_chapter', 1, 'chapter', 4321],
    ['shim_chapter', 2, 'chapter', 4321],
    ['shim_update_inventory'],
    ['shim_monster_attack', 1, 0, 5, 6],
    ['shim_monster_killed', 1, 0, 5, 6],
    ['shim_raw_print', 'word0=0 word1=10 word2=20'],
    ['shim_raw_print', 'Tarn!'],
  ]);
  const end = { name: 'ExitStatus', message: 'Program terminated with exit(3)', status: 3 };
  expect(log.mock.calls).toEqual([['Asyncify wakeUp failed:', expect.objectContaining(end)]]);
  expect(onExit).toHaveBeenCalledWith(3);
  expect(quit).toHaveBeenCalledWith(3, expect.objectContaining(end));
});

test('a second callback while the first one waits is logged', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const page = (name: string): Promise<void> => {
    // Never settles, so the first callback is still waiting when ccall starts the second.
    if (name === 'shim_chapter') return new Promise(() => {});
    throw new Error('enough');
  };
  const module = await loadWithPage(page, {});
  module._main?.(1, 0);
  // The second callback is only logged and not held back: it still reaches the page, whose error
  // comes out of ccall.
  expect(() => module.ccall?.('answer_type', null, ['string'], ['v'])).toThrow('enough');
  expect(log.mock.calls).toEqual([
    ["'shim_answer' is called while 'shim_chapter' still waits for its answer"],
  ]);
});

test('an argument of an unknown type reaches whoever runs the game, and not the page', async () => {
  const page = vi.fn();
  const module = await loadWithPage(page);
  // The test before this one passes v alone and reaches the page; the added x is what fails,
  // before the page is called.
  expect(() => module.ccall?.('answer_type', null, ['string'], ['vx'])).toThrow('unknown type: x');
  expect(page).not.toHaveBeenCalled();
});

test("the game's system calls see what the host has replaced", async () => {
  const lines: unknown[] = [];
  const keys = [114, null];
  const module = await load({
    print: (line) => lines.push(line),
    stdin: () => keys.shift() ?? null,
    preRun: [(loading) => Object.assign(loading?.ENV ?? {}, { NETHACKOPTIONS: 'name:Tarn' })],
  });
  const { FS } = module;
  if (!FS) throw new Error('no file system');
  const call = (name: string, ...args: (string | number)[]) =>
    module.ccall?.(
      name,
      'number',
      args.map((value) => (typeof value === 'string' ? 'string' : 'number')),
      args,
    );
  const buffer = module._malloc?.(64) ?? 0;

  // The field holds an arrow function, so it still works when taken off its object.
  const { open } = FS;
  const closed = vi.spyOn(FS, 'close');
  // Replaced after loading, so the file ends up in /tmp only if the system calls look FS.open up
  // anew when they need it.
  FS.open = (path, flags) => open(path === 'level.1' ? '/tmp/level.1' : path, flags);
  expect(call('write_file', 'level.1', 'seven bytes', 7)).toBe(7);
  expect(FS.readFile('/tmp/level.1', { encoding: 'utf8' })).toBe('seven b');
  // The flags 577 are 1 + 64 + 512: write only, create and empty.
  expect(closed).toHaveBeenCalledWith(expect.objectContaining({ path: '/tmp/level.1', flags: 577 }));
  expect(call('read_file', 'level.1', buffer, 60)).toBe(7);
  expect(module.UTF8ToString?.(buffer, 7)).toBe('seven b');

  // The error number 2 comes back negated instead of being thrown.
  expect(call('read_file', 'no file', buffer, 60)).toBe(-2);
  expect(call('unlink_file', 'no file')).toBe(-2);

  // The result is the full length of name:Tarn, 9, although the 6 bytes hold only name: and the
  // closing zero.
  expect(call('get_option', 'NETHACKOPTIONS', buffer, 6)).toBe(9);
  expect(module.UTF8ToString?.(buffer)).toBe('name:');
  expect(call('get_option', 'HOME', buffer, 6)).toBe(-1);
  // The end of the input, null, reaches the game as -1.
  expect([call('read_key'), call('read_key')]).toEqual([114, -1]);
  call('say', 'hello');
  expect(lines).toEqual(['hello']);
});
