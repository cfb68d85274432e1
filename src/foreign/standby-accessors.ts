import type { GameBridge, GameHelpers, GetPointerValue } from '../runtime/worker/game/game-bridge';
import type { GameModule, GameValueType } from '../runtime/worker/game/game-module';

// A polyfill for the loader's accessors: reads and writes the game's memory. Ours are there before they are needed.

const TEXT_MAX_BYTES = 1024;

const VALUE_TYPES: Record<string, GameValueType> = {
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

/** The game takes no answers of these types. */
const READ_ONLY_TYPES = ['0', '2', 'n'];

/** For a game whose loader installs none, or does so late. */
export function createStandbyAccessors(readModule: () => GameModule | null): GameHelpers {
  return {
    getPointerValue(_name, address, type) {
      const module = readModule();
      const valueType = VALUE_TYPES[type];
      if (type === 's') return module?.UTF8ToString(address) ?? address;
      if (!module || !valueType || (type === 'p' && address === 0)) return address;
      const value = module.getValue(address, valueType);
      if (type === 'c') return String.fromCharCode(value);
      return type === 'b' ? value !== 0 : value;
    },
    setPointerValue(_name, address, type, value) {
      const valueType = READ_ONLY_TYPES.includes(type) ? undefined : VALUE_TYPES[type];
      if (type === 's') readModule()?.stringToUTF8(String(value ?? ''), address, TEXT_MAX_BYTES);
      else if (valueType)
        readModule()?.setValue(address, Number(type === 'b' ? Boolean(value) : value), valueType);
    },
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
