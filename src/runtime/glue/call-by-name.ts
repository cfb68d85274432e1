import type { GameModule } from '../worker/game/game-module';
import type { GameFunctions } from './page-helpers';
import { byteLength, type TypedMemory } from './typed-memory';

/** Lets the host call the game's functions by name. Texts are put into the game's memory for the call. */
export function createCallByName(game: GameFunctions, memory: TypedMemory): GameModule['ccall'] {
  return (name, _returnType, argumentTypes, args) => {
    const call = game[`_${name}`];
    if (typeof call !== 'function') throw new TypeError(`The game has no function ${name}`);
    const texts: number[] = [];
    const values = args.map((value, index) => {
      if (argumentTypes[index] !== 'string') return Number(value);
      const bytes = byteLength(String(value)) + 1;
      const address = game._malloc(bytes);
      texts.push(address);
      memory.writeText(String(value), address, bytes);
      return address;
    });
    try {
      return call(...values);
    } finally {
      for (const address of texts) game._free(address);
    }
  };
}
