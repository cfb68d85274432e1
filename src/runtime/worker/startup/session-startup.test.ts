/*
 * Follows a start from the option string to the running main program, with a fake build in place
 * of the real loader. createFakeGame makes a memory-only module that notes calls in steps, and
 * startSession wraps it in a factory that runs the host's hooks in order. The global bridge and
 * callback are shared by all sessions here, so the bridge is cleared before each test. Other cases
 * cover name lengths, asset addresses and writing the player's name.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { MemoryFileSystem } from '../../glue/memory-file-system';
import type { RuntimeEvent, RuntimeStartupOptions } from '../../protocol';
import { gameBridgeGlobals } from '../game/game-bridge';
import type { GameModule, GameModuleFactory, GameModuleOptions } from '../game/game-module';
import {
  buildRuntimeOptionEntries,
  normalizeCharacterNameValue,
  normalizeRuntimeVersion,
} from '../game/runtime-options';
import { LocalNetHackSession } from '../local-nethack-session';
import { createSessionFixture } from '../session-fixture';
import { appendRuntimeBuildTagToUrl, readRuntimeBuildTag, resolveWasmAssetUrl } from './runtime-assets';

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // A start keeps a bridge that is already there, so one left by an earlier test would carry its
  // constants into the next.
  gameBridgeGlobals.nethackGlobal = undefined;
});

afterEach(() => {
  // The test of the 3 s warning leaves fake timers on, and a later test that waits on a real
  // timeout would hang.
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('the option string', () => {
  const base367 =
    'color,mouse_support,runmode:walk,time,showexp,showscore,statushilites,force_invmenu,boulder:0,clicklook';
  // Commas separate options, so a comma inside a value becomes a space: "Wizard,playmode:debug"
  // stays one role and adds no second option. The init option "x,y" is dropped, a blank race adds
  // no entry, and a resumed game passes its name but not its role.
  const cases: [RuntimeStartupOptions, string][] = [
    [{}, `${base367},checkpoint,windowtype:shim`],
    [
      { characterCreation: { mode: 'random', name: 'Tarn' } },
      `${base367},role:random,race:random,gender:random,align:random,name:Tarn,checkpoint,windowtype:shim`,
    ],
    [
      { runtimeVersion: 'slashem', characterCreation: { mode: 'create', role: ' Valkyrie ', race: '' } },
      'color,mouse_support,runmode:walk,time,showexp,showscore,boulder:0,role:Valkyrie,checkpoint,windowtype:shim',
    ],
    [
      { characterCreation: { mode: 'resume', name: 'Tarn,  the Bold', role: 'Wizard' } },
      `${base367},name:Tarn the Bold,checkpoint,windowtype:shim`,
    ],
    [
      {
        characterCreation: { mode: 'create', role: 'Wizard,playmode:debug\n' },
        initOptions: ['!legacy', 'x,y'],
      },
      `${base367},role:Wizard playmode:debug,!legacy,checkpoint,windowtype:shim`,
    ],
  ];
  it.each(cases)('of %j', (options, expected) => {
    const version = normalizeRuntimeVersion(options.runtimeVersion);
    expect(buildRuntimeOptionEntries(options, version).join(',')).toBe(expected);
  });

  // The limit is 30 bytes of UTF-8, not 30 characters: 15 of "é" at two bytes, or 10 of "鱼" at
  // three. The dragon needs four bytes after 29 letters, so it is dropped whole and not split.
  it.each([
    ['a'.repeat(40), 'a'.repeat(30)],
    ['é'.repeat(20), 'é'.repeat(15)],
    ['鱼'.repeat(20), '鱼'.repeat(10)],
    [`${'a'.repeat(29)}🐉`, 'a'.repeat(29)],
  ])('cuts the name %s to what the game has room for', (name, expected) => {
    expect(normalizeCharacterNameValue(name)).toBe(expected);
  });
});

it('asks for the files of a build with its tag, unless they lie on the disk', () => {
  // Relative addresses are resolved against this location, which gives the expected host.
  vi.stubGlobal('location', { href: 'https://play.example/assets/worker.js' });
  vi.stubEnv('VITE_GAMES_DIGEST', '4f2a');
  const tag = readRuntimeBuildTag('5.0');
  expect(tag).toContain('4f2a');
  expect(resolveWasmAssetUrl('/nethack-5.wasm', '5.0')).toBe(
    `https://play.example/nethack-5.wasm?vrl_rt=${tag}`,
  );
  // Blanks around the address go, the old tag is replaced in its place, and the other parameter
  // stays.
  expect(appendRuntimeBuildTagToUrl(' /a.js?vrl_rt=old&x=1 ', '5.0')).toBe(
    `https://play.example/a.js?vrl_rt=${tag}&x=1`,
  );
  expect(appendRuntimeBuildTagToUrl('file:///a.js', '5.0')).toBe('file:///a.js');
  // The shared afterEach restores spies and timers but not stubbed globals or environment values,
  // so they are undone here.
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

interface FakeGame {
  steps: string[];
  module: GameModule;
  /**
   * Filled when the session calls the factory. Tests then call quit, onExit and onAbort through
   * it, as a loader would.
   */
  options?: GameModuleOptions;
  main?: () => number;
}

/** A build whose loader runs the given steps as a real one does, and notes what the host calls. */
function createFakeGame(): FakeGame {
  const { module } = createSessionFixture();
  // The fixture has just set its own bridge as the global one. Clearing it lets the session's
  // start make a new one.
  gameBridgeGlobals.nethackGlobal = undefined;
  const game: FakeGame = { steps: [], module };
  Object.assign(module, {
    FS: new MemoryFileSystem(),
    ENV: { NETHACKOPTIONS: ' autoquiver ' },
    ccall: (name: string, _type: string | null, _types: string[], args: unknown[]) =>
      game.steps.push(`${name} ${args}`),
    // Reads the arguments as a C program would: list points to a pointer, which points to the
    // name. The step becomes "main 1 nethack".
    _main: (count: number, list: number) => {
      const name = module.UTF8ToString(module.getValue(list, '*'));
      game.steps.push(`main ${count} ${name}`);
      return game.main?.() ?? 0;
    },
  } satisfies Partial<GameModule>);
  return game;
}

function startSession(game: FakeGame, startupOptions: RuntimeStartupOptions = {}) {
  const events: RuntimeEvent[] = [];
  // The hooks run before the factory's promise resolves, so they act while the host has no module
  // yet. This is why they are handed game.module directly.
  const createModule: GameModuleFactory = async (options) => {
    game.options = options;
    for (const step of [...options.preInit, ...options.preRun]) step(game.module);
    options.onRuntimeInitialized();
    for (const step of options.postRun) step(game.module);
    return game.module;
  };
  class FakeBuildSession extends LocalNetHackSession {
    /**
     * Replaces the import of a loader script, the one step of the start that needs a served file.
     */
    override async loadRuntimeFactory() {
      return createModule;
    }
  }
  const session = new FakeBuildSession((event) => events.push(event), {
    playsWithoutStorage: true,
    ...startupOptions,
  });
  return { session, events };
}

describe('a start', () => {
  it('sets the game up, then hands it to its main program', async () => {
    const game = createFakeGame();
    const { session, events } = startSession(game, { characterCreation: { mode: 'resume', name: 'Tarn' } });
    await session.start();
    // The exact list also proves the order: the build learns the callback's name before main runs.
    expect(game.steps).toEqual(['shim_graphics_set_callback nethackCallback', 'main 1 nethack']);
    const { NETHACKOPTIONS, HACKDIR } = game.module.ENV ?? {};
    // The option already in the build's environment is trimmed and stays in front of the session's
    // own.
    expect(NETHACKOPTIONS).toMatch(/^autoquiver,color,.*,name:Tarn,checkpoint,windowtype:shim$/);
    expect(HACKDIR).toBe('/');
    // The first four types follow the order of the reconnect snapshot. Tiles, status and texts are
    // absent because the fake game has printed nothing.
    expect(events.map((event) => event.type)).toEqual([
      'clear_scene',
      'extended_commands',
      'player_position',
      'inventory_update',
      'runtime_globals_snapshot',
    ]);
  });

  it('fails with the reason of a build that does not fit, and never runs it', async () => {
    const game = createFakeGame();
    // This must come after createFakeGame, which clears the bridge. The start keeps this one, and
    // its tag does not match that of the default version.
    gameBridgeGlobals.nethackGlobal = { constants: { VRL: { POINTER_ABI_TAG: 'nh5-pointer-v1' } } };
    const { session } = startSession(game);
    await expect(session.start()).rejects.toThrow(
      'WASM pointer ABI tag mismatch (runtime=nh5-pointer-v1, configured=nh367-pointer-v1).',
    );
    expect(game.steps.join()).not.toContain('main');
  });

  it('leaves the game unbegun when it was closed while it loaded', async () => {
    const game = createFakeGame();
    const { session } = startSession(game);
    // The start checks for a closed session after the files are loaded, so ready still resolves
    // and main is not called.
    session.shutdown();
    await session.ready;
    expect(game.steps.join()).not.toContain('main');
  });

  it('suspends the game for good once the session is closed', async () => {
    const game = createFakeGame();
    const { session } = startSession(game);
    await session.ready;
    await expect(gameBridgeGlobals.nethackCallback?.('shim_player_selection_cb')).resolves.toBe(true);
    session.shutdown();
    const answer = gameBridgeGlobals.nethackCallback?.('shim_player_selection_cb');
    // A promise that never settles can't be awaited, so it races a 5 ms timer, and the timer must
    // win.
    const late = new Promise((resolve) => setTimeout(resolve, 5, 'no answer'));
    await expect(Promise.race([answer, late])).resolves.toBe('no answer');
    // Called directly, a closed session answers 0 at once. Only the global callback stays pending.
    expect(session.handleUICallback('shim_player_selection_cb', [])).toBe(0);
  });

  it('reports the end of the program once, and lets the exit run on', async () => {
    const game = createFakeGame();
    const { session, events } = startSession(game);
    await session.ready;
    const exit = { name: 'ExitStatus', message: 'Program terminated with exit(0)', status: 0 };
    // quit has to throw the exit record on after reporting it.
    expect(() => game.options?.quit(0, exit)).toThrow();
    game.options?.onExit(0);
    game.options?.onAbort(undefined);
    // quit and onExit both report the end, yet one event comes out, with the first reason. An
    // abort without a cause gets the default text.
    expect(events).toEqual([
      { type: 'runtime_terminated', reason: 'Program terminated with exit(0)', exitCode: 0 },
      { type: 'runtime_error', error: 'Runtime aborted' },
    ]);
  });

  it.each([
    [true, 0],
    [false, 2],
  ])('warns after 3 s when no callback comes (one came: %s)', async (callbackCame, warnings) => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const game = createFakeGame();
    const { session } = startSession(game);
    // The clock is replaced before ready is awaited, so that the start sets its 3 s timer on the
    // fake one.
    vi.useFakeTimers();
    await session.ready;
    if (callbackCame) session.handleUICallback('shim_get_nh_event', []);
    vi.advanceTimersByTime(10_000);
    // One report makes two warnings, the message and its diagnostics. The timer fires once, so 10
    // s bring no more.
    expect(warn).toHaveBeenCalledTimes(warnings);
  });
});

it('writes the name into the game, at the top of its globals or in their record g', () => {
  const { session, bridge } = createSessionFixture();
  // The bridge has no field for the name yet, so there is nothing to write to.
  expect(session.startup.setRuntimePlayerName('Tarn')).toBe(false);
  const g = { plname: '' };
  bridge.globals = { g };
  expect(session.startup.setRuntimePlayerName('Tarn, the Bold')).toBe(true);
  expect(g.plname).toBe('Tarn the Bold');
  // A name at the top level goes before the one in g. When its setter throws, the result is false,
  // and the last known name stays as it was.
  bridge.globals = {
    g,
    get plname() {
      return '';
    },
    set plname(_name: string) {
      throw new TypeError('read only');
    },
  };
  expect(session.startup.setRuntimePlayerName('Bo')).toBe(false);
  expect(session.startup.lastKnownPlayerName).toBe('Tarn the Bold');
});
