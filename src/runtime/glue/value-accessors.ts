import type { GetPointerValue, SetPointerValue } from '../worker/game/game-bridge';
import type { GameValueType } from '../worker/game/game-module';
import type { GlueVariant } from './glue-variant';
import type { TypedMemory } from './typed-memory';

// Values of the game's memory by type code: "s" text, "S" the address of a text's address, "p" address, "c" character,
// "b" boolean, "0" "1" "2" integers of 8, 16 and 32 bits, "i" "n" 32 bits, "f" "d" floats, "v" none.

/** The longest text that an answer may be, with its zero byte. */
const ANSWER_BYTES = 256;

export function createValueReader(memory: TypedMemory, variant: GlueVariant): GetPointerValue {
  return (_name, address, type) => {
    switch (type) {
      case 's':
        return memory.readText(address);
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
    if (type === 'S' && variant.hasTextSlots) {
      return address ? memory.readText(memory.read(address, '*')) : '';
    }
    throw new TypeError(variant.unknownTypeText(type));
  };
}

interface AnswerType {
  stored: GameValueType;
  accepts?: (value: unknown) => boolean;
  /** What the answer should have been. */
  expected?: string;
}

const isNumber = (value: unknown): value is number => typeof value === 'number';

const CHECKED_ANSWERS: Readonly<Record<string, AnswerType>> = {
  p: { stored: '*' },
  i: { stored: 'i32', accepts: Number.isInteger, expected: 'integer' },
  '1': { stored: 'i16', accepts: Number.isInteger, expected: 'integer' },
  c: {
    stored: 'i8',
    accepts: (value) => isNumber(value) && value >= 0 && value <= 127,
    expected: 'integer representing an ASCII character',
  },
  f: { stored: 'float', accepts: isNumber, expected: 'number' },
  d: { stored: 'double', accepts: isNumber, expected: 'number' },
  b: { stored: 'i8', accepts: (value) => typeof value === 'boolean', expected: 'boolean' },
};

const UNCHECKED_ANSWERS: Readonly<Record<string, AnswerType>> = {
  p: { stored: '*' },
  S: {
    stored: '*',
    accepts: (value) => value === null || isNumber(value),
    expected: 'pointer or null',
  },
  i: { stored: 'i32' },
  '2': { stored: 'i32' },
  '1': { stored: 'i16' },
  c: { stored: 'i8' },
  f: { stored: 'float' },
  d: { stored: 'double' },
  b: { stored: 'i8' },
};

export function createValueWriter(memory: TypedMemory, variant: GlueVariant): SetPointerValue {
  const answerTypes = variant.checksAnswers ? CHECKED_ANSWERS : UNCHECKED_ANSWERS;
  const refuse = (name: string, expected = ''): never => {
    throw new TypeError(`expected ${name} return type to be ${expected}`);
  };
  return (name, address, type, value = 0) => {
    if (type === 'v') return;
    if (type === 's') {
      if (typeof value !== 'string') return refuse(name, 'string');
      memory.writeText(value, address, ANSWER_BYTES);
      return;
    }
    const answerType = answerTypes[type];
    if (!answerType) throw new TypeError('unknown type');
    const { stored, accepts, expected } = answerType;
    if (accepts && !accepts(value)) refuse(name, expected);
    memory.write(address, Number(type === 'b' ? Boolean(value) : value), stored);
  };
}
