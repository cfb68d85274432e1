import type { RuntimeVersion } from '../../config/runtime-version';
import type { RuntimeEvent, RuntimeEventOf, RuntimeEventType, RuntimeStartupOptions } from '../protocol';
import { type GameBridge, gameBridgeGlobals } from './game/game-bridge';
import type { GameModule, GameValueType } from './game/game-module';
import { AWAITED_ANSWERS, type AwaitedAnswer } from './input/awaited-input';
import { LocalNetHackSession } from './local-nethack-session';
import type { PrintedMapCell } from './map/map-cells';
import { createGameBridge } from './startup/create-game-bridge';

// For tests: a session that loads no game, over a module that is only memory.

const MEMORY_BYTES = 64 * 1024;
const FIRST_FREE_ADDRESS = 1024;

class UnstartedSession extends LocalNetHackSession {
  protected override initializeNetHack(): Promise<void> {
    return Promise.resolve();
  }
}

export interface SessionFixture {
  session: LocalNetHackSession;
  module: GameModule & Required<Pick<GameModule, MemoryOperation>>;
  bridge: GameBridge;
  /** Everything that the session has emitted. */
  events: RuntimeEvent[];
  eventsOf<Type extends RuntimeEventType>(type: Type): RuntimeEventOf<Type>[];
  /** Has the game's port say what it asks for. */
  awaits(answer: AwaitedAnswer): void;
  /** Gives the address of the text in the module's memory. */
  writeText(text: string): number;
}

type MemoryOperation =
  'HEAPU8' | 'getValue' | 'setValue' | 'UTF8ToString' | 'stringToUTF8' | '_malloc' | '_free';

export function createSessionFixture(
  runtimeVersion: RuntimeVersion = '3.6.7',
  startupOptions: RuntimeStartupOptions = {},
): SessionFixture {
  const events: RuntimeEvent[] = [];
  const module = createMemoryModule();
  const bridge = createGameBridge(() => module);
  gameBridgeGlobals.nethackGlobal = bridge;
  const session = new UnstartedSession((event) => events.push(event), { runtimeVersion, ...startupOptions });
  session.host.nethackModule = module;
  return {
    session,
    module,
    bridge,
    events,
    eventsOf: <Type extends RuntimeEventType>(type: Type) =>
      events.filter((event): event is RuntimeEventOf<Type> => event.type === type),
    awaits: (answer) => {
      bridge.globals = { ...bridge.globals, awaited_input: AWAITED_ANSWERS.indexOf(answer) };
    },
    writeText: (text) => {
      const address = module._malloc(text.length * 4 + 1);
      module.stringToUTF8(text, address, text.length * 4 + 1);
      return address;
    },
  };
}

function createMemoryModule(): SessionFixture['module'] {
  const heap = new Uint8Array(MEMORY_BYTES);
  const view = new DataView(heap.buffer);
  let nextAddress = FIRST_FREE_ADDRESS;
  const readers: Record<GameValueType, (address: number) => number> = {
    i8: (address) => view.getInt8(address),
    i16: (address) => view.getInt16(address, true),
    i32: (address) => view.getInt32(address, true),
    float: (address) => view.getFloat32(address, true),
    double: (address) => view.getFloat64(address, true),
    '*': (address) => view.getUint32(address, true),
  };
  const writers: Record<GameValueType, (address: number, value: number) => void> = {
    i8: (address, value) => view.setInt8(address, value),
    i16: (address, value) => view.setInt16(address, value, true),
    i32: (address, value) => view.setInt32(address, value, true),
    float: (address, value) => view.setFloat32(address, value, true),
    double: (address, value) => view.setFloat64(address, value, true),
    '*': (address, value) => view.setUint32(address, value, true),
  };
  return {
    HEAPU8: heap,
    getValue: (address, type) => readers[type](address),
    setValue: (address, value, type) => writers[type](address, value),
    UTF8ToString: (address, maxBytes = MEMORY_BYTES) => {
      const bytes = heap.subarray(address, address + maxBytes);
      const end = bytes.indexOf(0);
      return new TextDecoder().decode(end < 0 ? bytes : bytes.subarray(0, end));
    },
    stringToUTF8: (text, address, maxBytes) => {
      const { written } = new TextEncoder().encodeInto(text, heap.subarray(address, address + maxBytes - 1));
      heap[address + written] = 0;
      return written;
    },
    _malloc: (bytes) => {
      const address = nextAddress;
      // The alignment of a real allocator.
      nextAddress += Math.ceil(bytes / 8) * 8;
      return address;
    },
    _free: () => {},
  };
}

/** Has the game print a cell on its map. */
export function printMapCell(
  session: LocalNetHackSession,
  x: number,
  y: number,
  glyph: number,
  cell: Partial<PrintedMapCell> = {},
): void {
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
