// Whole files by name, over the system calls of the loader.
import { sys_close, sys_open, sys_read, sys_unlink, sys_write } from '../host-imports';
import { writeText } from '../port/wire';

const READ: i32 = 0;
const WRITE: i32 = 1;
const CREATE: i32 = 64;
const EMPTY: i32 = 512;
const APPEND: i32 = 1024;

/**
 * One buffer serves both `open` and `removeFile`. Each call overwrites the path before it, so the
 * text must be used by the system call that directly follows.
 */
const pathText: usize = memory.data(256, 8);

function open(path: string, flags: i32): i32 {
  writeText(pathText, path, 256);
  return sys_open(pathText, flags);
}

export function readFile(path: string): Uint8Array | null {
  const file = open(path, READ);
  if (file < 0) return null;
  let bytes = new Uint8Array(0);
  const part = new Uint8Array(65536);
  while (true) {
    const count = sys_read(file, part.dataStart, part.length);
    if (count <= 0) break;
    // Arrays have a fixed length, so each part read means a new array and a copy of the old one.
    // With full reads, 70000 bytes arrive as 65536 and then 4464.
    const longer = new Uint8Array(bytes.length + count);
    longer.set(bytes);
    longer.set(part.subarray(0, count), bytes.length);
    bytes = longer;
  }
  sys_close(file);
  return bytes;
}

function writeBytes(path: string, flags: i32, bytes: Uint8Array): bool {
  const file = open(path, flags);
  if (file < 0) return false;
  let offset = 0;
  // A write may take fewer bytes than offered, so the rest is offered again from `offset`. Empty
  // `bytes` skip the loop and still count as written whole.
  while (offset < bytes.length) {
    const count = sys_write(file, bytes.dataStart + offset, bytes.length - offset);
    if (count <= 0) break;
    offset += count;
  }
  // Closing stands first in the condition: the other way round, `&&` would leave the file open
  // after a short write.
  return sys_close(file) >= 0 && offset == bytes.length;
}

/** False when the file could not be written whole. */
export function writeFile(path: string, bytes: Uint8Array): bool {
  return writeBytes(path, WRITE | CREATE | EMPTY, bytes);
}

export function appendLine(path: string, line: string): bool {
  return writeBytes(path, WRITE | CREATE | APPEND, Uint8Array.wrap(String.UTF8.encode(`${line}\n`)));
}

export function readLines(path: string): Array<string> {
  const bytes = readFile(path);
  if (bytes == null) return [];
  // A closing line break yields an empty last entry: "a\nb\n" becomes three strings, which is why
  // `addRecord` filters.
  return String.UTF8.decodeUnsafe(bytes.dataStart, bytes.length).split('\n');
}

export function removeFile(path: string): bool {
  writeText(pathText, path, 256);
  return sys_unlink(pathText) >= 0;
}

export function fileExists(path: string): bool {
  const file = open(path, READ);
  if (file < 0) return false;
  sys_close(file);
  return true;
}
