import type { RuntimeVersion } from '../../../config/runtime-version';
import { type ExtendedCommandKey, getExtendedCommandKey } from '../../../glyphs/extended-command-keys';
import { RUNTIME_INPUT_TOKENS } from '../../../runtime/protocol';

/** Commands whose key is the same in every build. SLASH'EM has keys for more of them. */
const KEYED_COMMANDS = new Set([
  ...['apply', 'call', 'cast', 'close', 'dip', 'drop', 'eat', 'engrave', 'fire', 'force', 'glance', 'invoke'],
  ...['kick', 'loot', 'name', 'offer', 'open', 'pickup', 'puton', 'quaff', 'quiver', 'read', 'remove', 'rub'],
  ...['search', 'takeoff', 'throw', 'untrap', 'wear', 'wield', 'zap'],
]);

/** Letters that don't move the hero are commands. */
const NUMBER_PAD_KEYS = new Map([
  ['loot', 'l'],
  ['name', 'N'],
  ['untrap', 'u'],
]);

/** The inputs that run a command by its keys; null when its name has to be typed after "#". */
export function resolvePreferredKeyboardInputForExtendedCommand(
  name: string,
  runtimeVersion: RuntimeVersion,
  numberPadMode: boolean,
): string[] | null {
  const isSlashEm = runtimeVersion === 'slashem';
  if (isSlashEm && name === 'seespells') return ['I', '+'];
  if (!isSlashEm && !KEYED_COMMANDS.has(name)) return null;
  const numberPadKey = !isSlashEm && numberPadMode ? NUMBER_PAD_KEYS.get(name) : undefined;
  if (numberPadKey) return [numberPadKey];
  const key = getExtendedCommandKey(name);
  return key && [encodeKey(key)];
}

function encodeKey({ key, modifier }: ExtendedCommandKey): string {
  if (modifier === 'ctrl') return RUNTIME_INPUT_TOKENS.ctrlInputPrefix + key;
  return modifier === 'meta' ? RUNTIME_INPUT_TOKENS.metaInputPrefix + key : key;
}
