/*
 * Pins down how a session reads the game's memory and what it does when a callback's arguments
 * break the build's contract. Tests write raw values into a fixture's heap through the module,
 * then read them back through the session's memory object. A bad address is expected to give null
 * instead of an exception. The last group sends broken callbacks through the session and checks
 * answer, warning and events together.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { createSessionFixture } from '../session-fixture';

const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});

beforeEach(() => {
  warn.mockClear();
});

describe('reading the game’s memory', () => {
  it('checks every address against the heap, its alignment and zero', () => {
    const { session, module } = createSessionFixture();
    const { memory } = session;
    const end = module.HEAPU8.length;
    module.setValue(end - 4, -5, 'i32');
    // The last four bytes still hold a full i32, while end - 3 is misaligned and would run past
    // the heap. The string and the bigint are taken as address 16, where the untouched heap holds
    // 0.
    expect([end - 4, end - 3, 0, -4, Number.NaN, '16', 16n].map((at) => memory.readRuntimeI32(at))).toEqual([
      -5,
      null,
      null,
      null,
      null,
      0,
      0,
    ]);
    module.setValue(64, -1, 'i16');
    expect([memory.readRuntimeI16(64), memory.readRuntimeI16(64, true)]).toEqual([-1, 65535]);
    session.host.nethackModule = undefined;
    expect(memory.readRuntimeI32(64)).toBeNull();
  });

  it('follows a slot to an address, where 0 is an answer and an address past the heap is none', () => {
    const { session, module } = createSessionFixture();
    const { memory } = session;
    expect(memory.readPointerSlotValue(64, true)).toBe(0);
    // The heap's length is the first address outside it. Only the call with the flag checks the
    // value found in the slot.
    module.setValue(64, module.HEAPU8.length, '*');
    expect(memory.readPointerSlotValue(64, true)).toBeNull();
    expect(memory.readPointerSlotValue(64)).toBe(module.HEAPU8.length);
    expect(memory.readPointerSlotValue(66)).toBeNull();
  });

  it('takes names in printable ASCII only', () => {
    const { session, writeText } = createSessionFixture();
    const read = (text: string) => session.memory.readHeapCString(writeText(text));
    expect(read('pray')).toBe('pray');
    expect(read('two\twords')).toBe('');
    expect(read('prière')).toBe('');
    expect(read('x'.repeat(200))).toBe('x'.repeat(128));
  });

  it('decodes a glyph record of 5.0 and refuses one that can be no glyph', () => {
    const { session, module } = createSessionFixture('5.0');
    const address = module._malloc(36);
    module.setValue(address, 2360, 'i32');
    module.setValue(address + 4, 64, 'i32');
    module.setValue(address + 16, 15, 'i32');
    // Read back unsigned, so -1 becomes 65535.
    module.setValue(address + 30, -1, 'i16');
    expect(session.memory.decodeGlyphInfoPointer(address)).toEqual({
      pointer: address,
      glyph: 2360,
      ttychar: 64,
      color: 15,
      tileIndex: 65535,
    });
    module.setValue(address, 1_000_001, 'i32');
    expect(session.memory.decodeGlyphInfoPointer(address)).toBeNull();
    expect(createSessionFixture('slashem').session.memory.decodeGlyphInfoPointer(address)).toBeNull();
  });
});

describe('the contract with a build', () => {
  // Argument numbers in the warnings count from 0: in [4, 1, 66], number 2 is 66, which is no
  // multiple of 4. The fallback answer depends on the callback.
  it.each([
    ['3.6.7', 'shim_add_menu', Array(9).fill(0), 0, 'received unexpected arg count 9 (expected 8).'],
    ['3.6.7', 'shim_select_menu', [4, 1, 66], 0, 'received invalid pointer at arg 2 (menu_list_ptr_ptr).'],
    [
      '5.0',
      'shim_print_glyph',
      [3, 1, 1, 0, 0],
      0,
      'received invalid pointer at arg 3 (print_glyphinfo_ptr).',
    ],
    ['slashem', 'shim_nh_poskey', [8, 8, 0], 27, 'received invalid pointer at arg 2 (mod_ptr).'],
  ] as const)('on %s answers a broken %s safely and warns once', (version, name, args, answer, warning) => {
    const { session, events } = createSessionFixture(version);
    expect(session.handleUICallback(name, [...args])).toBe(answer);
    // The same fault again must give the same answer without a second warning.
    expect(session.handleUICallback(name, [...args])).toBe(answer);
    expect(warn.mock.calls).toEqual([[`[POINTER_CONTRACT] ${name} ${warning}`]]);
    expect(events).toEqual([]);
  });

  it('holds when the published tag differs only in its spelling', () => {
    const { session, bridge } = createSessionFixture('5.0');
    bridge.pointerAbiTag = '  NH5 pointer v1 ';
    expect(() => session.memory.validateRuntimePointerContract()).not.toThrow();
  });
});
