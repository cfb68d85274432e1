import { expect, test } from 'vitest';
import type { RuntimeVersion } from '../../config/runtime-version';
import { GLUE_VARIANTS } from './glue-variant';
import { TypedMemory } from './typed-memory';
import { createValueReader, createValueWriter } from './value-accessors';

const ADDRESS = 16;

function openMemory(build: RuntimeVersion) {
  const memory = new TypedMemory();
  memory.memory = { buffer: new ArrayBuffer(1024) };
  const variant = GLUE_VARIANTS[build];
  const write = createValueWriter(memory, variant);
  const read = createValueReader(memory, variant);
  return {
    memory,
    read: (type: string, address = ADDRESS) => read('shim', address, type),
    write: (type: string, value: unknown) => write('shim', ADDRESS, type, value),
  };
}

test('reads every type of value', () => {
  const { memory, read } = openMemory('slashem');
  memory.bytes.set([0xfe, 0xff, 0xff, 0xff], ADDRESS);
  expect(['0', '1', '2', 'i', 'n', 'p', 'b'].map((type) => read(type))).toEqual([
    -2,
    -2,
    -2,
    -2,
    -2,
    0xfffffffe,
    false,
  ]);
  expect(read('c')).toBe('\ufffe');
  expect(read('v')).toBeUndefined();
  // Only 1 is true.
  memory.bytes[ADDRESS] = 2;
  expect(read('b')).toBe(false);
  memory.bytes[ADDRESS] = 1;
  expect(read('b')).toBe(true);

  memory.writeText('a wand', 100, 32);
  memory.write(ADDRESS, 100, '*');
  expect([read('s', 100), read('S'), read('s', 0), read('S', 0), read('p', 0)]).toEqual([
    'a wand',
    'a wand',
    '',
    '',
    0,
  ]);
  expect(() => read('x')).toThrow('unknown type: x');
  expect(() => openMemory('5.0').read('S')).toThrow('unknown type:S');
});

test('a text may hold codes of old terminals among its UTF-8', () => {
  const { memory, read } = openMemory('3.6.7');
  memory.bytes.set([0xc4, 0x20, 0xc3, 0xab, 0xf8, 0x2e], ADDRESS);
  expect(read('s')).toBe('Ä ëø.');
});

test.each([
  ['i', 1.5, 'expected shim return type to be integer'],
  ['1', '7', 'expected shim return type to be integer'],
  ['s', 7, 'expected shim return type to be string'],
  ['c', 128, 'expected shim return type to be integer representing an ASCII character'],
  ['f', '1', 'expected shim return type to be number'],
  ['b', 1, 'expected shim return type to be boolean'],
  ['2', 1, 'unknown type'],
])('3.6.7 refuses the answer %s %s', (type, value, message) => {
  const { memory, write } = openMemory('3.6.7');
  expect(() => write(type, value)).toThrow(new TypeError(message));
  expect(memory.read(ADDRESS, 'i32')).toBe(0);
});

test('answers come back as they were written', () => {
  for (const build of ['3.6.7', '5.0', 'slashem'] as const) {
    const { read, write, memory } = openMemory(build);
    for (const [type, value] of Object.entries({
      i: -7,
      '1': -3,
      f: 0.5,
      d: 0.1,
      b: true,
      s: 'Tarn',
      p: 99,
    })) {
      write(type, value);
      expect(read(type)).toBe(value);
    }
    write('c', 127);
    expect(read('0')).toBe(127);
    // No answer is 0, and a long text ends within its room.
    write('i', undefined);
    expect(read('i')).toBe(0);
    write('s', 'é'.repeat(200));
    expect(read('s')).toBe('é'.repeat(127));
    expect(memory.bytes[ADDRESS + 256]).toBe(0);
  }
});

test('SLASH-EM takes what it is given, but for texts and addresses', () => {
  const { read, write } = openMemory('slashem');
  write('2', '12');
  expect(read('i')).toBe(12);
  write('S', null);
  expect(read('p')).toBe(0);
  expect(() => write('S', 'text')).toThrow('expected shim return type to be pointer or null');
});
