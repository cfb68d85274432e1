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

function encodeKey({ key, modifier }: ExtendedCommandKey): string {
  if (modifier === 'ctrl') return RUNTIME_INPUT_TOKENS.ctrlInputPrefix + key;
  return modifier === 'meta' ? RUNTIME_INPUT_TOKENS.metaInputPrefix + key : key;
}
