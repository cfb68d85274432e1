/*
 * Builds a session over a bare block of WebAssembly memory, so that tests can drive it without a
 * game build. The bridge, the session's host and the returned fixture share one module object.
 * Making a fixture also replaces the global bridge, so the newest fixture is the one that global
 * lookups find. Everything the session emits gathers in one array, which eventsOf filters afresh
 * at each call.
 */
import type { RuntimeVersion } from '../../config/runtime-version';
import { offerMemory } from '../glue/game-instance';
import { MemoryFileSystem } from '../glue/memory-file-system';
import { TypedMemory } from '../glue/typed-memory';
import type { RuntimeEvent, RuntimeEventOf, RuntimeEventType, RuntimeStartupOptions } from '../protocol';
import { type GameBridge, gameBridgeGlobals } from './game/game-bridge';
import type { GameModule } from './game/game-module';
import { AWAITED_ANSWERS, type AwaitedAnswer } from './input/awaited-input';
import { LocalNetHackSession } from './local-nethack-session';
import type { PrintedMapCell } from './map/map-cells';
import { createGameBridge } from './startup/create-game-bridge';

// For tests: a session that loads no game, over a module that is only memory.

const FIRST_FREE_ADDRESS = 1024;

class UnstartedSession extends LocalNetHackSession {
  protected override initializeNetHack(): Promise<void> {
    return Promise.resolve();
  }
}

export interface SessionFixture {
  session: LocalNetHackSession;
  module: GameModule;
  bridge: GameBridge;
  /** Everything that the session has emitted. */
  events: RuntimeEvent[];
  eventsOf<Type extends RuntimeEventType>(type: Type): RuntimeEventOf<Type>[];
  /** Has the game's port say what it asks for. */
  awaits(answer: AwaitedAnswer): void;
  /** Gives the address of the text in the module's memory. */
  writeText(text: string): number;
}

export function createSessionFixture(
  runtimeVersion: RuntimeVersion = '3.6.7',
  startupOptions: RuntimeStartupOptions = {},
): SessionFixture {
  const events: RuntimeEvent[] = [];
  const module = createMemoryModule();
  const bridge = createGameBridge(() => module);
  gameBridgeGlobals.nethackGlobal = bridge;
  const session = new UnstartedSession((event) => events.push(event), { runtimeVersion, ...startupOptions });
  // The start above loads nothing, so the module has to be put in place by hand.
  session.host.nethackModule = module;
  return {
    session,
    module,
    bridge,
    events,
    eventsOf: <Type extends RuntimeEventType>(type: Type) =>
      events.filter((event): event is RuntimeEventOf<Type> => event.type === type),
    awaits: (answer) => {
      // The port names the expected answer by its index in AWAITED_ANSWERS. The copy keeps the
      // other globals.
      bridge.globals = { ...bridge.globals, awaited_input: AWAITED_ANSWERS.indexOf(answer) };
    },
    writeText: (text) => {
      // A UTF-16 unit needs at most three bytes in UTF-8, so this leaves room for the closing zero
      // too: "Tarn" asks for 17 bytes.
      const address = module._malloc(text.length * 4 + 1);
      module.stringToUTF8(text, address, text.length * 4 + 1);
      return address;
    },
  };
}

function createMemoryModule(): GameModule {
  const memory = new TypedMemory();
  memory.memory = new WebAssembly.Memory({ initial: 1 });
  const FS = new MemoryFileSystem();
  FS.mkdir('/save');
  let nextAddress = FIRST_FREE_ADDRESS;
  const module = {
    FS,
    ENV: {},
    calledRun: false,
    // Addresses only rise and nothing is freed: after 17 bytes at 1024, the next block starts at
    // 1048.
    _malloc: (bytes: number) => {
      const address = nextAddress;
      // The alignment of a real allocator.
      nextAddress += Math.ceil(bytes / 8) * 8;
      return address;
    },
  };
  offerMemory(module, memory);
  return module as typeof module & GameModule;
}

/** Has the game print a cell on its map. */
export function printMapCell(
  session: LocalNetHackSession,
  x: number,
  y: number,
  glyph: number,
  cell: Partial<PrintedMapCell> = {},
): void {
  // The spread stands last, so a field in cell replaces its null, and even x, y or glyph.
  session.mapCells.storePrintedMapCell({
    window: 3,
    x,
    y,
    glyph,
    char: null,
    color: null,
    tileIndex: null,
    monsterId: null,
    attackingTargetId: null,
    ...cell,
  });
}
