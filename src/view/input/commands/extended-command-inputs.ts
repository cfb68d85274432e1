import { getCommandKey, type NumberPadSetting } from '../../../config/directions';
import { GAME_COMMANDS } from '../../../config/game-commands';
import type { RuntimeVersion } from '../../../config/runtime-version';
import { type ExtendedCommandKey, getExtendedCommandKey } from '../../../glyphs/extended-command-keys';
import { RUNTIME_INPUT_TOKENS } from '../../../runtime/protocol';

/** The inputs that run a command by its keys; null when its name has to be typed after "#". */
export function resolvePreferredKeyboardInputForExtendedCommand(
  name: string,
  runtimeVersion: RuntimeVersion,
  numberPad: NumberPadSetting,
): string[] | null {
  const isSlashEm = runtimeVersion === 'slashem';
  if (isSlashEm && name === 'seespells') return ['I', '+'];
  if (!isSlashEm) {
    const command = Object.values(GAME_COMMANDS).find((each) => each.name === name);
    if (!command || command.typed) return null;
    if (numberPad > 0 && command.numberPadKey) return [command.numberPadKey];
  }
  const key = getExtendedCommandKey(name);
  return key && [encodeKey({ ...key, key: getCommandKey(key.key, numberPad) })];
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
export function nameCommand(inputs: readonly string[], numberPad: NumberPadSetting): string {
  const keys = isThingChosen(inputs) ? inputs.slice(1) : inputs;
  if (keys[0] === '#' && keys.length > 1) return keys.slice(1, -1).join('');
  return keys.length === 1 ? (NAMES_BY_KEY.get(getCommandKey(keys[0], numberPad)) ?? '') : '';
}

function encodeKey({ key, modifier }: ExtendedCommandKey): string {
  if (modifier === 'ctrl') return RUNTIME_INPUT_TOKENS.ctrlInputPrefix + key;
  return modifier === 'meta' ? RUNTIME_INPUT_TOKENS.metaInputPrefix + key : key;
}
