/*
 * Turns a build's WebAssembly bytes into callable functions on the host's module object. The
 * imports and the program need each other, so both sides share one TypedMemory and one module
 * object, which are filled in once instantiation is done. The exported functions are then copied
 * onto the module, main is wrapped so that it runs under the suspension, and memory access and
 * ccall are added. The map helpers come later, when the program calls js_helpers_init.
 */
import type { RuntimeVersion } from '../../config/runtime-version';
import { gameBridgeGlobals } from '../worker/game/game-bridge';
import type { GameModule, GameModuleOptions, LoadingModule } from '../worker/game/game-module';
import { createCallByName } from './call-by-name';
import type { MemoryFileSystem } from './memory-file-system';
import { createMapHelpers, type GameFunctions } from './page-helpers';
import { createPublishers } from './published-values';
import { Suspension } from './suspension';
import { createLanguageImports, createSystemCalls } from './system-calls';
import { TypedMemory } from './typed-memory';
import { createValueReader, createValueWriter } from './value-accessors';
import { createWindowCallback } from './window-callback';

export type StartingModule = LoadingModule & { FS: MemoryFileSystem };

/** Starts a build's program and gives the module its functions and its memory. */
export async function startGame(
  build: RuntimeVersion,
  module: StartingModule,
  bytes: BufferSource,
  options: Partial<GameModuleOptions>,
): Promise<void> {
  const memory = new TypedMemory();
  // The imports are made before the program, and find its functions on this object later.
  const game = module as unknown as GameFunctions;
  const suspension = new Suspension(game, memory);
  const env = {
    ...createSystemCalls({ module, memory, options }),
    ...createLanguageImports(memory, options),
    ...createPublishers(memory),
    js_helpers_init: () => installHelpers(build, game, memory),
    local_callback: createWindowCallback({ memory, suspension }),
  };
  const { instance } = await WebAssembly.instantiate(bytes, { env });
  for (const [name, value] of Object.entries(instance.exports)) {
    if (typeof value === 'function') Object.assign(module, { [toMemberName(name)]: value });
  }
  memory.memory = instance.exports.memory as WebAssembly.Memory;
  // Taken before the replacement below, or the wrapper would call itself.
  const main = game._main;
  game._main = (...args) => suspension.run(() => main(...args));
  offerMemory(module, memory);
  Object.assign(module, { ccall: createCallByName(game, memory) });
}

/**
 * The export main becomes _main, while a name such as _malloc stays as it is.
 */
function toMemberName(exportName: string): string {
  return exportName.startsWith('_') ? exportName : `_${exportName}`;
}

export function offerMemory(module: StartingModule, memory: TypedMemory): void {
  // A getter, since WebAssembly memory that grows gets a new buffer and detaches the old one; a
  // stored array would then have length 0.
  Object.defineProperty(module, 'HEAPU8', { enumerable: true, get: () => memory.bytes });
  Object.assign(module, {
    getValue: (address, type) => memory.read(address, type),
    setValue: (address, value, type) => memory.write(address, value, type),
    UTF8ToString: (address, maxBytes) => memory.readText(address, maxBytes),
    stringToUTF8: (text, address, maxBytes) => memory.writeText(text, address, maxBytes),
  } satisfies Partial<GameModule>);
}

function installHelpers(build: RuntimeVersion, game: GameFunctions, memory: TypedMemory): void {
  // Existing records are kept and filled in, so references to them stay valid and their other
  // entries survive.
  gameBridgeGlobals.nethackGlobal ??= {};
  const bridge = gameBridgeGlobals.nethackGlobal;
  bridge.helpers ??= {};
  Object.assign(bridge.helpers, createMapHelpers(build, { game, memory }), {
    getPointerValue: createValueReader(memory),
    setPointerValue: createValueWriter(memory),
  });
}
