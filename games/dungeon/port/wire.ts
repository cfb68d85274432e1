// One call to the page: arguments are laid out in memory as the loader reads them, one 4-byte slot each.
// Only one call is ever under way, so the block is fixed memory.
import { local_callback } from '../host-imports';

const MAX_ARGUMENTS = 12;
/** Longer texts are cut: no window of the page shows a line of that length. */
const TEXT_BYTES = 2048;
const MAX_TEXTS = 3;

const slots: usize = memory.data(MAX_ARGUMENTS * 4, 8);
const values: usize = memory.data(MAX_ARGUMENTS * 4, 8);
const texts: usize = memory.data(MAX_TEXTS * TEXT_BYTES, 8);
const callName: usize = memory.data(64, 8);
const callFormat: usize = memory.data(16, 8);

/** Where the answer of a call arrives; texts may be up to 256 bytes long. */
export const answer: usize = memory.data(256, 8);

/** Name of the function on the page that every call goes to. */
const pageFunction: usize = memory.data(64, 8);

let argumentCount: i32 = 0;
let textCount: i32 = 0;

export function writeText(address: usize, text: string, byteLimit: i32): void {
  // Three bytes hold any code unit, so a cut text is sure to fit.
  const length = String.UTF8.byteLength(text) < byteLimit ? text.length : (byteLimit - 1) / 3;
  const written = String.UTF8.encodeUnsafe(changetype<usize>(text), length, address);
  store<u8>(address + written, 0);
}

export function readText(address: usize): string {
  let length = 0;
  while (load<u8>(address + length) != 0) length++;
  return String.UTF8.decodeUnsafe(address, length);
}

export function setPageFunction(name: usize): void {
  writeText(pageFunction, readText(name), 64);
}

function addSlot(address: usize): void {
  store<u32>(slots + argumentCount * 4, <u32>address);
  argumentCount++;
}

/** A number, a character or a truth value (1 or 0): little-endian, so one form serves every width. */
export function value(number: i32): void {
  const address = values + argumentCount * 4;
  store<i32>(address, number);
  addSlot(address);
}

/** An address that the page itself reads or writes. */
export function pointer(address: usize): void {
  addSlot(address);
}

export function text(line: string): void {
  const address = texts + textCount * TEXT_BYTES;
  textCount++;
  writeText(address, line, TEXT_BYTES);
  addSlot(address);
}

/** Sends what was laid out and waits for the answer. */
export function send(name: string, format: string): i32 {
  writeText(callName, name, 64);
  writeText(callFormat, format, 16);
  argumentCount = 0;
  textCount = 0;
  store<i32>(answer, 0);
  local_callback(pageFunction, callName, answer, callFormat, slots);
  return load<i32>(answer);
}
