/*
 * Turns the addresses and argument lists that a game build hands over into checked numbers, texts
 * and glyph records. Reads go through `normalizeWasmPointer`, which refuses a bad address before
 * the module's `getValue` or `UTF8ToString` sees it. Where the fields of a glyph record lie comes
 * from the contract for the host's runtime version, built on first use and then kept. The same
 * contract serves two checks: one compares ABI tags and throws, the other looks at a callback's
 * arguments, warns and returns false.
 */
import { getGameBridge } from './game-bridge';
import type { GameHost } from './game-host';
import type { GameValueType } from './game-module';
import {
  buildDefaultRuntimePointerContract,
  normalizePointerAbiTag,
  type RuntimePointerContract,
} from './pointer-contracts';

/**
 * A record with a glyph number above this counts as unreadable.
 */
const HIGHEST_GLYPH = 1_000_000;

export interface PointerCheck {
  /** Whether 0 passes; it is never read. */
  allowZero?: boolean;
  /**
   * The address must be a multiple of this; 1, the default, switches the test off.
   */
  alignment?: number;
  /** Bytes from the address on that must lie inside the game's memory. */
  minBytes?: number;
  /**
   * False skips the test against the end of the memory, and `minBytes` then has no effect.
   */
  enforceBounds?: boolean;
}

export interface DecodedGlyphInfo {
  pointer: number;
  glyph: number;
  ttychar: number | null;
  color: number | null;
  tileIndex: number | null;
}

/** Reads the game's memory. No read throws: what can't be read is null, or the empty text. */
export class GameMemory {
  /** The build's layouts; null until they are first used. */
  runtimePointerContract: RuntimePointerContract | null = null;
  runtimePointerContractValidated = false;
  /** Causes that have been warned about. */
  readonly pointerContractViolationKeys = new Set<string>();

  constructor(private readonly parts: { host: GameHost }) {}

  /**
   * Gives the address as a whole number, or null as soon as one test fails. Without a loaded
   * module even a permitted 0 gives null.
   */
  normalizeWasmPointer(value: unknown, check: PointerCheck = {}): number | null {
    const { allowZero = false, alignment = 1, minBytes = 1, enforceBounds = true } = check;
    const module = this.parts.host.nethackModule;
    if (!module) return null;
    const address = Math.trunc(toNumber(value));
    if (!Number.isFinite(address) || address < 0) return null;
    // Zero is settled here, so a permitted 0 never meets the alignment and bounds tests.
    if (address === 0) return allowZero ? 0 : null;
    if (alignment > 1 && address % alignment !== 0) return null;
    // The length is read anew on each call because the array is replaced when memory grows. With
    // 65536 bytes, a 4-byte value at 65532 passes, since its end is exactly 65536, and one at
    // 65533 fails.
    if (enforceBounds && address + minBytes > module.HEAPU8.length) return null;
    return address;
  }

  /**
   * The width in `minBytes` isn't worked out from `type`, so the caller must keep the two in step.
   */
  readRuntimeValue(
    address: unknown,
    type: GameValueType,
    check: Pick<PointerCheck, 'minBytes' | 'alignment'>,
  ): number | null {
    const pointer = this.normalizeWasmPointer(address, check);
    return pointer === null ? null : (this.parts.host.nethackModule?.getValue(pointer, type) ?? null);
  }

  readRuntimeI16(address: unknown, unsigned = false): number | null {
    const value = this.readRuntimeValue(address, 'i16', { minBytes: 2 });
    // The mask drops the sign: -1 becomes 65535.
    return value !== null && unsigned ? value & 0xffff : value;
  }

  readRuntimeI32(address: unknown): number | null {
    return this.readRuntimeValue(address, 'i32', { minBytes: 4 });
  }

  /** Reads a 4-byte slot. With `isAddress` its content must be a valid address or 0. */
  readPointerSlotValue(slot: unknown, isAddress = false): number | null {
    const value = this.readRuntimeValue(slot, isAddress ? '*' : 'i32', { minBytes: 4, alignment: 4 });
    // A refused slot arrives here as null, which `toNumber` makes NaN, so the answer stays null
    // and can't be mistaken for a stored 0.
    return isAddress ? this.normalizeWasmPointer(value, { allowZero: true }) : value;
  }

  /** A name in printable ASCII; anything else gives the empty text. */
  readHeapCString(address: unknown, maxLength = 128): string {
    const pointer = this.normalizeWasmPointer(address);
    const text =
      pointer === null ? '' : (this.parts.host.nethackModule?.UTF8ToString(pointer, maxLength) ?? '');
    // One character outside the range from space to tilde, a tab or line break included, discards
    // the whole text instead of cutting it there.
    return /^[ -~]*$/.test(text) ? text : '';
  }

  /**
   * Only the first byte is known to lie in memory; whoever reads more from this address must check
   * the size again. A name that isn't published gives null.
   */
  resolveRuntimeExportedPointer(name: string): number | null {
    const pointers = getGameBridge()?.pointers;
    return this.normalizeWasmPointer(pointers?.[name]);
  }

  decodeGlyphInfoPointer(address: unknown): DecodedGlyphInfo | null {
    const layout = this.getRuntimePointerContract().glyphInfo;
    if (!layout) return null;
    const check = { minBytes: layout.minBytes, alignment: layout.pointerAlignment };
    // The whole record is tested once here, so a bad address is refused before any field is read.
    const pointer = this.normalizeWasmPointer(address, check);
    if (pointer === null) return null;
    const glyph = this.readRuntimeI32(pointer + layout.glyphOffset);
    if (glyph === null || glyph < 0 || glyph > HIGHEST_GLYPH) return null;
    const tileAddress = pointer + layout.tileIndexOffset;
    // The 16-bit index is read unsigned, so 40000 doesn't turn negative; a negative 32-bit index
    // becomes null below.
    const tileIndex =
      layout.tileIndexType === 'i16'
        ? this.readRuntimeI16(tileAddress, true)
        : this.readRuntimeI32(tileAddress);
    return {
      pointer,
      glyph,
      ttychar: this.readRuntimeI32(pointer + layout.ttyCharOffset),
      color: this.readRuntimeI32(pointer + layout.colorOffset),
      tileIndex: tileIndex !== null && tileIndex >= 0 ? tileIndex : null,
    };
  }

  getRuntimePointerContract(): RuntimePointerContract {
    // The first call fixes the contract; a version that the host takes on later doesn't rebuild
    // it.
    this.runtimePointerContract ??= buildDefaultRuntimePointerContract(this.parts.host.runtimeVersion);
    return this.runtimePointerContract;
  }

  readRuntimeExportedPointerAbiTag(): string {
    const bridge = getGameBridge();
    const scope = bridge?.constants?.VRL;
    // The first place that holds something other than null or undefined wins, even if it holds an
    // empty text.
    const tag =
      scope?.POINTER_ABI_TAG ?? scope?.pointer_abi_tag ?? bridge?.pointerAbiTag ?? bridge?.pointerAbi;
    return normalizePointerAbiTag(tag, '');
  }

  /** Throws when the build and the host don't agree, before the game runs. */
  validateRuntimePointerContract(): void {
    // Only success is remembered: after a mismatch the flag stays false, and the next call
    // compares and throws again.
    if (this.runtimePointerContractValidated) return;
    const { abiTag } = this.getRuntimePointerContract();
    const published = this.readRuntimeExportedPointerAbiTag();
    // A build that publishes no tag passes.
    if (published && published !== abiTag) {
      throw new Error(`WASM pointer ABI tag mismatch (runtime=${published}, configured=${abiTag}).`);
    }
    this.runtimePointerContractValidated = true;
    console.log(`Pointer contract ready (runtime=${this.parts.host.runtimeVersion}, abi=${abiTag})`);
  }

  /**
   * False means that the arguments must not be used. A callback that the contract doesn't list
   * passes both tests.
   */
  validateCallbackPointerContract(name: string, args: readonly unknown[]): boolean {
    const contract = this.getRuntimePointerContract();
    const counts = contract.callbackArgCounts[name];
    if (counts && !counts.includes(args.length)) {
      const message = `${name} received unexpected arg count ${args.length} (expected ${counts.join(', ')}).`;
      // The key leaves out the count, so a second wrong count for the same callback stays silent.
      this.notePointerContractViolation(`arg-count-${name}`, message);
      return false;
    }
    for (const { index, label, bytes, alignment, required } of contract.callbackPointers[name] ?? []) {
      // Optional pointers aren't tested at all. For a required one 0 fails too, because
      // `allowZero` isn't passed.
      if (!required || this.normalizeWasmPointer(args[index], { alignment, minBytes: bytes }) !== null)
        continue;
      const message = `${name} received invalid pointer at arg ${index} (${label}).`;
      this.notePointerContractViolation(`arg-pointer-${name}-${index}`, message);
      return false;
    }
    return true;
  }

  /** Warns once for each key. */
  notePointerContractViolation(key: string, message: string): void {
    if (this.pointerContractViolationKeys.has(key)) return;
    this.pointerContractViolationKeys.add(key);
    console.warn(`[POINTER_CONTRACT] ${message}`);
  }
}

/** What a callback answers when its arguments can't be used. */
export function getSafeCallbackDefaultReturn(name: string): number {
  if (name === 'shim_get_ext_cmd') return -1;
  return ['shim_nh_poskey', 'shim_nhgetch', 'shim_yn_function'].includes(name) ? 27 : 0;
}

/**
 * Null, blank text, booleans and objects give NaN. Plain `Number` would turn null and blank text
 * into 0, which could then pass as a permitted zero address.
 */
function toNumber(value: unknown): number {
  if (typeof value === 'number') return value;
  if (typeof value === 'bigint') return Number(value);
  return typeof value === 'string' && value.trim() !== '' ? Number(value) : Number.NaN;
}
