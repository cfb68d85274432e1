import type { GameValueType } from '../worker/game/game-module';

const decoder = new TextDecoder();
const encoder = new TextEncoder();
/** What the decoder writes for a byte that it can't read. */
const NOT_UTF8 = '\ufffd';
const SPACE = 0x20;

const READERS: Record<GameValueType, (view: DataView, address: number) => number> = {
  i8: (view, address) => view.getInt8(address),
  i16: (view, address) => view.getInt16(address, true),
  i32: (view, address) => view.getInt32(address, true),
  '*': (view, address) => view.getUint32(address, true),
  float: (view, address) => view.getFloat32(address, true),
  double: (view, address) => view.getFloat64(address, true),
};

const WRITERS: Record<GameValueType, (view: DataView, address: number, value: number) => void> = {
  i8: (view, address, value) => view.setInt8(address, value),
  i16: (view, address, value) => view.setInt16(address, value, true),
  i32: (view, address, value) => view.setInt32(address, value, true),
  '*': (view, address, value) => view.setUint32(address, value, true),
  float: (view, address, value) => view.setFloat32(address, value, true),
  double: (view, address, value) => view.setFloat64(address, value, true),
};

/** The game's memory as typed values and texts. Its buffer is replaced whenever the memory grows. */
export class TypedMemory {
  /** Empty until the game is loaded, which brings its own memory. */
  memory: Pick<WebAssembly.Memory, 'buffer'> = { buffer: new ArrayBuffer(0) };
  private bytesView = new Uint8Array(this.memory.buffer);
  private dataView = new DataView(this.memory.buffer);

  get bytes(): Uint8Array {
    this.follow();
    return this.bytesView;
  }

  read(address: number, type: GameValueType): number {
    this.follow();
    return READERS[type](this.dataView, address);
  }

  write(address: number, value: number, type: GameValueType): void {
    this.follow();
    WRITERS[type](this.dataView, address, value);
  }

  /** The text up to its zero byte, or `maxBytes` of it; address 0 is the empty text. */
  readText(address: number, maxBytes = Number.POSITIVE_INFINITY): string {
    if (!address) return '';
    const { bytes } = this;
    const limit = Math.min(address + maxBytes, bytes.length);
    const zero = bytes.indexOf(0, address);
    return decodeGameText(bytes.subarray(address, zero < 0 ? limit : Math.min(zero, limit)));
  }

  /** Writes whole characters and a zero byte into `maxBytes`; gives the text's length in bytes. */
  writeText(text: string, address: number, maxBytes: number): number {
    if (maxBytes <= 0) return 0;
    const { written } = encoder.encodeInto(text, this.bytes.subarray(address, address + maxBytes - 1));
    this.bytes[address + written] = 0;
    return written;
  }

  private follow(): void {
    if (this.bytesView.buffer === this.memory.buffer) return;
    this.bytesView = new Uint8Array(this.memory.buffer);
    this.dataView = new DataView(this.memory.buffer);
  }
}

/**
 * UTF-8, but a symbol of the map may stand in it as a code of an old terminal. That becomes the character of the same
 * number, as the game also sends the symbols themselves. What is left of a character in which the game has cut a name is
 * dropped.
 */
function decodeGameText(bytes: Uint8Array): string {
  const parts = decoder.decode(bytes).split(NOT_UTF8);
  let text = parts[0];
  let offset = byteLength(text);
  for (const part of parts.slice(1)) {
    const rest = countRestOfCharacter(bytes, offset);
    text += (rest > 0 ? '' : String.fromCharCode(bytes[offset])) + part;
    offset += Math.max(1, rest) + byteLength(part);
  }
  return text;
}

/** The bytes of a character that lacks its end; 0 for a symbol, which stands by itself and has one byte. */
function countRestOfCharacter(bytes: Uint8Array, offset: number): number {
  const isFirstByte = bytes[offset] >= 0xc2 && bytes[offset] <= 0xf4;
  if (!isFirstByte) return 0;
  let end = offset + 1;
  while (bytes[end] >= 0x80 && bytes[end] < 0xc0) end += 1;
  const before = bytes[offset - 1] ?? SPACE;
  // Only another symbol ends in such a byte.
  const isSymbol = before === SPACE || before >= 0xc0;
  return end - offset === 1 && isSymbol ? 0 : end - offset;
}

export function byteLength(text: string): number {
  return encoder.encode(text).length;
}
