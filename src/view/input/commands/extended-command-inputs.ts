import { GAME_COMMANDS } from '../../../config/game-commands';
import type { RuntimeVersion } from '../../../config/runtime-version';
import { type ExtendedCommandKey, getExtendedCommandKey } from '../../../glyphs/extended-command-keys';
import { RUNTIME_INPUT_TOKENS } from '../../../runtime/protocol';

/** The inputs that run a command by its keys; null when its name has to be typed after "#". */
export function resolvePreferredKeyboardInputForExtendedCommand(
  name: string,
  runtimeVersion: RuntimeVersion,
  numberPadMode: boolean,
): string[] | null {
  const isSlashEm = runtimeVersion === 'slashem';
  if (isSlashEm && name === 'seespells') return ['I', '+'];
  if (!isSlashEm) {
    const command = Object.values(GAME_COMMANDS).find((each) => each.name === name);
    if (!command || command.typed) return null;
    if (numberPadMode && command.numberPadKey) return [command.numberPadKey];
  }
  const key = getExtendedCommandKey(name);
  return key && [encodeKey(key)];
}

const NAMES_BY_KEY = new Map(
  Object.values(GAME_COMMANDS).map((command) => [encodeKey(command), command.name]),
);

/** Whether a thing of the pack comes before its command. */
export function isThingChosen([first]: readonly string[]): boolean {
  const { inventoryContextSelectionPrefix, inventoryContextSelectionCountPrefix } = RUNTIME_INPUT_TOKENS;
  return (
    first.startsWith(inventoryContextSelectionPrefix) ||
    first.startsWith(inventoryContextSelectionCountPrefix)
  );
}

/** The command that the inputs run, by its key or its name; "" for anything else. */
export function nameCommand(inputs: readonly string[]): string {
  const keys = isThingChosen(inputs) ? inputs.slice(1) : inputs;
  if (keys[0] === '#' && keys.length > 1) return keys.slice(1, -1).join('');
  return keys.length === 1 ? (NAMES_BY_KEY.get(keys[0]) ?? '') : '';
}

function encodeKey({ key, modifier }: ExtendedCommandKey): string {
  if (modifier === 'ctrl') return RUNTIME_INPUT_TOKENS.ctrlInputPrefix + key;
  return modifier === 'meta' ? RUNTIME_INPUT_TOKENS.metaInputPrefix + key : key;
}
