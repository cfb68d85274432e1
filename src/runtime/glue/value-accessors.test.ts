/*
 * Checks how type codes turn bytes of the game's memory into values and back. Each test gets a
 * fresh memory, places raw bytes or written values at one address, and reads them there. The text
 * cases pin down how the decoder tells a single-byte map symbol from a character that was cut
 * short.
 */
import { expect, test } from 'vitest';
import { TypedMemory } from './typed-memory';
import { createValueReader, createValueWriter } from './value-accessors';

const ADDRESS = 16;

function openMemory() {
  const memory = new TypedMemory();
  // The buffer is swapped after construction, as when a game is loaded, so the first access has to
  // renew the views.
  memory.memory = { buffer: new ArrayBuffer(1024) };
  const write = createValueWriter(memory);
  const read = createValueReader(memory);
  return {
    memory,
    read: (type: string, address = ADDRESS) => read('shim', address, type),
    write: (type: string, value: unknown) => write('shim', ADDRESS, type, value),
  };
}

test('reads every type of value', () => {
  const { memory, read } = openMemory();
  // Little-endian, these bytes are -2 at 8, 16 and 32 bits, but 4294967294 as an unsigned address.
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
  // The signed byte -2 wraps to the 16-bit character code 0xfffe.
  expect(read('c')).toBe('\ufffe');
  expect(read('v')).toBeUndefined();
  // Only 1 is true.
  memory.bytes[ADDRESS] = 2;
  expect(read('b')).toBe(false);
  memory.bytes[ADDRESS] = 1;
  expect(read('b')).toBe(true);

  memory.writeText('a wand', 100, 32);
  // "s" reads the text at 100 itself, while "S" finds that address stored here first.
  memory.write(ADDRESS, 100, '*');
  expect([read('s', 100), read('S'), read('s', 0), read('S', 0), read('p', 0)]).toEqual([
    'a wand',
    'a wand',
    '',
    '',
    0,
  ]);
  expect(() => read('x')).toThrow('unknown type: x');
});

test('a text may hold codes of old terminals among its UTF-8', () => {
  const { memory, read } = openMemory();
  // 0xc4 before a space and 0xf8, which can't begin a character, stand for themselves; 0xc3 0xab
  // is a proper "ë".
  memory.bytes.set([0xc4, 0x20, 0xc3, 0xab, 0xf8, 0x2e], ADDRESS);
  expect(read('s')).toBe('Ä ëø.');
});

// Ten bytes hold three characters of three bytes and one stray byte, which is dropped. After "M",
// a lone 0xc3 is a remnant, not a symbol.
test.each([
  ['勇者太郎', 10, '勇者太'],
  ['勇者太郎', 11, '勇者太'],
  ['김철수', 4, '김'],
  ['Ann Müller', 6, 'Ann M'],
  ['Lee-Ümit', 5, 'Lee-'],
])(
  'a name that the game has cut inside a character ends before it: %s after %i bytes',
  (name, length, whole) => {
    const { memory, read } = openMemory();
    const cut = new TextEncoder().encode(name).subarray(0, length);
    memory.bytes.set([...cut, ...new TextEncoder().encode(' the Digger'), 0], ADDRESS);
    expect(read('s')).toBe(`${whole} the Digger`);
    memory.bytes.set([...cut, 0], ADDRESS);
    expect(read('s')).toBe(whole);
  },
);

test('symbols of the map may stand in a row', () => {
  const { memory, read } = openMemory();
  // 0xc4 counts as a symbol here because the byte before it is 0xc0 or higher.
  memory.bytes.set([0xda, 0xc4, 0xc4, 0x20, 0xeb, 0], ADDRESS);
  expect(read('s')).toBe('ÚÄÄ ë');
});

test('answers come back as they were written', () => {
  const { read, write, memory } = openMemory();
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
  // Written as a number but read as a character by "c", so "0" reads it back.
  write('c', 127);
  expect(read('0')).toBe(127);
  // No answer is 0, and a long text ends within its room.
  write('i', undefined);
  expect(read('i')).toBe(0);
  write('s', 'é'.repeat(200));
  // Of 256 bytes one is for the zero, and 255 hold 127 whole characters of two bytes.
  expect(read('s')).toBe('é'.repeat(127));
  expect(memory.bytes[ADDRESS + 256]).toBe(0);
});
