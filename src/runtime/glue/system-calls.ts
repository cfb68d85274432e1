import type { GameModuleOptions } from '../worker/game/game-module';
import { ExitStatus } from './exit-status';
import type { MemoryFileSystem } from './memory-file-system';
import { byteLength, type TypedMemory } from './typed-memory';

interface SystemTools {
  module: { FS: MemoryFileSystem; ENV: Record<string, string | undefined> };
  memory: TypedMemory;
  options: Partial<GameModuleOptions>;
}

/** Runs a file operation; a failure of the file system is the negative of its error number. */
function answerErrors(operation: () => unknown): number {
  try {
    return Number(operation() ?? 0);
  } catch (error) {
    const { errno } = error as { errno?: unknown };
    if (typeof errno === 'number') return -errno;
    throw error;
  }
}

/** The game's imports for files, environment, time, standard streams and its end. */
export function createSystemCalls({ module, memory, options }: SystemTools) {
  // The host replaces operations of this object, so they are looked up at each call.
  const { FS } = module;
  const text = (address: number): string => memory.readText(address);
  return {
    sys_open: (path: number, flags: number) => answerErrors(() => FS.open(text(path), flags).fd),
    sys_read: (descriptor: number, address: number, length: number) =>
      answerErrors(() => {
        const bytes = FS.read(descriptor, length);
        memory.bytes.set(bytes, address);
        return bytes.length;
      }),
    sys_write: (descriptor: number, address: number, length: number) =>
      answerErrors(() => {
        FS.write(descriptor, memory.bytes.subarray(address, address + length));
        return length;
      }),
    sys_close: (descriptor: number) => answerErrors(() => FS.close(FS.requireOpenFile(descriptor))),
    sys_unlink: (path: number) => answerErrors(() => FS.unlink(text(path))),
    sys_getenv(name: number, buffer: number, size: number): number {
      const value = module.ENV[text(name)];
      if (value === undefined) return -1;
      memory.writeText(value, buffer, size);
      return byteLength(value);
    },
    sys_time: () => Date.now(),
    sys_stdin: () => options.stdin?.() ?? -1,
    sys_print: (address: number) => options.print?.(text(address)),
    sys_exit(status: number): never {
      const end = new ExitStatus(status);
      options.onExit?.(status);
      // `quit` should throw by itself. If it doesn't, the next line keeps the game from going on.
      options.quit?.(status, end);
      throw end;
    },
  };
}

/** Reads a text object of the game's language, which has its length in bytes before the text. */
function readManagedText(memory: TypedMemory, address: number): string {
  if (!address) return '';
  const length = memory.read(address - 4, 'i32');
  return new TextDecoder('utf-16le').decode(memory.bytes.slice(address, address + length));
}

/** Imports that the compiler of the game's language adds to every program. */
export function createLanguageImports(memory: TypedMemory, { onAbort }: Partial<GameModuleOptions>) {
  return {
    abort(message: number, fileName: number, line: number, column: number): never {
      const place = `${readManagedText(memory, fileName)}:${line}:${column}`;
      const reason = `${readManagedText(memory, message) || 'The game has stopped'} (${place})`;
      onAbort?.(reason);
      throw new WebAssembly.RuntimeError(reason);
    },
    seed: () => Date.now() * Math.random(),
  };
}
