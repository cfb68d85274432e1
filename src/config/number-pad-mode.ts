import type { NumberPadSetting } from './directions';
import { isPlainObject } from './plain-object';

const SETTINGS: readonly NumberPadSetting[] = [-1, 0, 1, 2, 3, 4];

/** Where the game builds keep their number-pad setting, below a snapshot's globals. */
const NUMBER_PAD_GLOBAL_PATHS: readonly (readonly string[])[] = [
  ['iflags', 'num_pad'],
  ['iflags', 'number_pad'],
  ['flags', 'num_pad'],
  ['flags', 'number_pad'],
  ['g', 'iflags', 'num_pad'],
  ['g', 'iflags', 'number_pad'],
  ['g', 'flags', 'num_pad'],
  ['g', 'flags', 'number_pad'],
];

function readObjectPath(value: unknown, path: readonly string[]): unknown {
  let current = value;
  for (const name of path) {
    if (!isPlainObject(current)) return null;
    current = current[name];
  }
  return current;
}

/** Reads the game's many spellings of on and off; null for anything else. */
function parseBooleanLike(value: unknown): boolean | null {
  if (typeof value === 'boolean') return value;
  if (typeof value === 'number') return Number.isFinite(value) ? Math.trunc(value) > 0 : null;
  if (typeof value !== 'string') return null;
  const text = value.trim().toLowerCase();
  if (['1', 'true', 'on'].includes(text)) return true;
  if (['0', '-1', 'false', 'off'].includes(text)) return false;
  return null;
}

/** Whether the running game takes digits as directions; null when its globals do not say. */
export function readNumberPadFromRuntimeGlobals(snapshot: unknown): boolean | null {
  const globals = readObjectPath(snapshot, ['nethackGlobal', 'globals']);
  for (const path of NUMBER_PAD_GLOBAL_PATHS) {
    const mode = parseBooleanLike(readObjectPath(globals, path));
    if (mode !== null) return mode;
  }
  return null;
}

/** What the game reports of its option. */
export function readNumberPadSetting(mode: unknown): NumberPadSetting {
  return SETTINGS.find((each) => each === Number(mode)) ?? 1;
}
