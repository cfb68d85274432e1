import type { GameBridge, GameHelpers, GetPointerValue } from '../runtime/worker/game/game-bridge';
import type { GameModule, GameValueType } from '../runtime/worker/game/game-module';

// Reads and writes the game's memory in place of the loader's own accessors. Ours are there before they are needed.

const TEXT_MAX_BYTES = 1024;

const READ_TYPES: Record<string, GameValueType> = {
  p: '*',
  c: 'i8',
  b: 'i8',
  '0': 'i8',
  '1': 'i16',
  '2': 'i32',
  n: 'i32',
  i: 'i32',
  f: 'float',
  d: 'double',
};

const WRITE_TYPES: Record<string, GameValueType> = {
  p: '*',
  c: 'i8',
  b: 'i8',
  '1': 'i16',
  i: 'i32',
  f: 'float',
  d: 'double',
};

function readStandbyPointerValue(module: GameModule | null, address: number, type: string): unknown {
  if (!module) return address;
  if (type === 's') return address === 0 ? '' : (module.UTF8ToString?.(address) ?? '');
  const readType = READ_TYPES[type];
  if (!readType) return address;
  if (type === 'p' && address === 0) return 0;
  const value = module.getValue?.(address, readType) ?? 0;
  if (type === 'c') return String.fromCharCode(value);
  return type === 'b' ? value !== 0 : value;
}

function writeStandbyPointerValue(
  module: GameModule | null,
  address: number,
  type: string,
  value: unknown,
): void {
  if (!module) return;
  if (type === 's') {
    module.stringToUTF8?.(String(value ?? ''), address, TEXT_MAX_BYTES);
    return;
  }
  const writeType = WRITE_TYPES[type];
  if (writeType) module.setValue?.(address, type === 'b' ? Number(Boolean(value)) : Number(value), writeType);
}

/** For a game whose loader installs none, or does so late. */
export function createStandbyAccessors(readModule: () => GameModule | null): GameHelpers {
  return {
    getPointerValue: (_name, address, type) => readStandbyPointerValue(readModule(), address, type),
    setPointerValue: (_name, address, type, value) =>
      writeStandbyPointerValue(readModule(), address, type, value),
  };
}

/** The accessors of a loader may refuse the type "v" of callbacks without a value. */
export function installHelperCompatibilityShims(bridge: GameBridge | undefined): void {
  const helpers = bridge?.helpers;
  const previous = helpers?.getPointerValue;
  if (!helpers || !previous || previous.__vrlVoidCompatPatched) return;
  const patched: GetPointerValue = (name, address, type) =>
    type === 'v' ? 0 : previous(name, address, type);
  patched.__vrlVoidCompatPatched = true;
  helpers.getPointerValue = patched;
}
