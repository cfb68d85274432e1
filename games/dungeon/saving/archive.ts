// A record passes through an archive field by field, in one order for writing and reading alike:
// `this.count = archive.number(this.count)` keeps the value when writing and brings it back when reading.

export class Archive {
  private bytes: Uint8Array;
  private position: i32 = 0;
  readonly isReading: bool;
  /** In which format it is written; a reader may find an older one. */
  format: i32 = 0;
  /** Set when a file ends too early or holds nonsense; the reader then gives the file up. */
  isBroken: bool = false;

  constructor(bytes: Uint8Array | null = null) {
    this.isReading = bytes != null;
    this.bytes = bytes == null ? new Uint8Array(4096) : bytes;
  }

  private put(byte: i32): void {
    if (this.position == this.bytes.length) {
      const larger = new Uint8Array(this.bytes.length * 2);
      larger.set(this.bytes);
      this.bytes = larger;
    }
    this.bytes[this.position++] = <u8>byte;
  }

  private take(): i32 {
    if (this.position >= this.bytes.length) {
      this.isBroken = true;
      return 0;
    }
    return this.bytes[this.position++];
  }

  /** A zigzag varint, seven bits a byte with the sign in the lowest: most values take one byte. */
  number(current: i32): i32 {
    if (!this.isReading) {
      let rest = <u32>((current << 1) ^ (current >> 31));
      while (rest >= 128) {
        this.put((rest & 127) | 128);
        rest >>= 7;
      }
      this.put(rest);
      return current;
    }
    let folded: u32 = 0;
    for (let shift = 0; shift < 35; shift += 7) {
      const byte = this.take();
      folded |= (<u32>(byte & 127)) << shift;
      if (byte < 128) break;
    }
    return <i32>(folded >> 1) ^ -(<i32>(folded & 1));
  }

  flag(current: bool): bool {
    return this.number(current ? 1 : 0) != 0;
  }

  text(current: string): string {
    const length = this.number(current.length);
    if (!this.isReading) {
      for (let i = 0; i < length; i++) this.number(current.charCodeAt(i));
      return current;
    }
    let read = '';
    for (let i = 0; i < length && !this.isBroken; i++) read += String.fromCharCode(this.number(0));
    return read;
  }

  numbers(current: StaticArray<i32>): void {
    for (let i = 0; i < current.length; i++) current[i] = this.number(current[i]);
  }

  /** How many entries a list has; the caller brings the entries themselves. */
  length(current: i32): i32 {
    const count = this.number(current);
    if (count < 0 || count > 100000) {
      this.isBroken = true;
      return 0;
    }
    return count;
  }

  /** Entries that keep themselves. */
  all<Entry>(entries: Array<Entry>): void {
    const length = this.length(entries.length);
    for (let i = 0; i < length && !this.isBroken; i++) {
      if (this.isReading) entries.push(instantiate<Entry>());
      entries[i].keep(this);
    }
  }

  /** Run-length encoding: runs of equal values, as maps have them, take two numbers. */
  cells(current: StaticArray<u16>): void {
    let index = 0;
    while (index < current.length) {
      let run = 1;
      if (!this.isReading) {
        while (index + run < current.length && current[index + run] == current[index]) run++;
      }
      run = this.number(run);
      const filling = this.number(current[index]);
      if (run < 1 || index + run > current.length) {
        this.isBroken = true;
        return;
      }
      for (let i = 0; i < run; i++) current[index + i] = <u16>filling;
      index += run;
    }
  }

  written(): Uint8Array {
    return this.bytes.subarray(0, this.position);
  }
}
