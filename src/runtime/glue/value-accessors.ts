import type { GetPointerValue, SetPointerValue } from '../worker/game/game-bridge';
import type { GameValueType } from '../worker/game/game-module';
import type { TypedMemory } from './typed-memory';

// Values of the game's memory by type code: "s" text, "S" the address of a text's address, "p" address, "c" character,
// "b" boolean, "0" "1" "2" integers of 8, 16 and 32 bits, "i" "n" 32 bits, "f" "d" floats, "v" none.

/** The longest text that an answer may be, with its zero byte. */
const ANSWER_BYTES = 256;

export function createValueReader(memory: TypedMemory): GetPointerValue {
  return (_name, address, type) => {
    switch (type) {
      case 's':
        return memory.readText(address);
      case 'S':
        return address ? memory.readText(memory.read(address, '*')) : '';
      case 'p':
        return address ? memory.read(address, '*') : 0;
      case 'c':
        return String.fromCharCode(memory.read(address, 'i8'));
      case 'b':
        return memory.read(address, 'i8') === 1;
      case '0':
        return memory.read(address, 'i8');
      case '1':
        return memory.read(address, 'i16');
      case '2':
      case 'i':
      case 'n':
        return memory.read(address, 'i32');
      case 'f':
        return memory.read(address, 'float');
      case 'd':
        return memory.read(address, 'double');
      case 'v':
        return undefined;
    }
    throw new TypeError(`unknown type: ${type}`);
  };
}

const ANSWER_SIZES: Readonly<Record<string, GameValueType>> = {
  p: '*',
  i: 'i32',
  '2': 'i32',
  '1': 'i16',
  c: 'i8',
  b: 'i8',
  f: 'float',
  d: 'double',
};

export function createValueWriter(memory: TypedMemory): SetPointerValue {
  return (name, address, type, value = 0) => {
    if (type === 'v') return;
    if (type === 's') {
      if (typeof value !== 'string') throw new TypeError(`expected ${name} return type to be string`);
      memory.writeText(value, address, ANSWER_BYTES);
      return;
    }
    const size = ANSWER_SIZES[type];
    if (!size) throw new TypeError(`unknown type: ${type}`);
    memory.write(address, Number(value), size);
  };
}
