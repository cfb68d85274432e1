import type { RuntimeVersion } from '../../../config/runtime-version';
import { getLocaleStrings } from '../../../i18n/locale';

const { commands } = getLocaleStrings().characterSheet;

type CharacterSheetCommandId = keyof typeof commands;

export interface CharacterSheetCommand {
  /** The extended command that it runs. */
  id: CharacterSheetCommandId;
  label: string;
  detail: string;
}

/** What the character sheet offers, from the names of the commands that the game has. */
export function selectCharacterSheetCommands(
  commandNames: readonly string[],
  runtimeVersion: RuntimeVersion,
): CharacterSheetCommand[] {
  const isOffered = (id: CharacterSheetCommandId) => {
    if (runtimeVersion === 'slashem') {
      // It shows all spells by one command, "spells".
      if (id === 'seespells') return false;
      // It has the others, but doesn't list them all.
      if (id !== 'overview') return true;
    }
    return commandNames.includes(id);
  };
  const ids = Object.keys(commands) as CharacterSheetCommandId[];
  return ids.filter(isOffered).map((id) => ({ id, ...commands[id] }));
}
