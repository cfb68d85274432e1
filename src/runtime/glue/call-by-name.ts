import type { GameModule } from '../worker/game/game-module';
import type { GameFunctions } from './page-helpers';
import { byteLength, type TypedMemory } from './typed-memory';

/** Lets the host call the game's functions by name. Texts are put into the game's memory for the call. */
export function createNamedCalls(
  game: GameFunctions,
  memory: TypedMemory,
): Required<Pick<GameModule, 'ccall' | 'cwrap'>> {
  function ccall(
    name: string,
    returnType: string | null,
    argumentTypes: string[] = [],
    args: unknown[] = [],
  ): unknown {
    const call = game[`_${name}`];
    if (typeof call !== 'function') throw new TypeError(`The game has no function ${name}`);
    const texts: number[] = [];
    const values = args.map((value, index) => {
      if (argumentTypes[index] !== 'string') return Number(value);
      if (value === null || value === undefined) return 0;
      const bytes = byteLength(String(value)) + 1;
      const address = game._malloc(bytes);
      texts.push(address);
      memory.writeText(String(value), address, bytes);
      return address;
    });
    try {
      const result = call(...values);
      if (returnType === 'string') return memory.readText(result);
      return returnType === 'boolean' ? Boolean(result) : result;
    } finally {
      for (const address of texts) game._free(address);
    }
  }
  return {
    ccall,
    cwrap:
      (name, returnType, argumentTypes) =>
      (...args) =>
        ccall(name, returnType, argumentTypes, args),
  };
}
