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

const COMMAND_IDS: readonly CharacterSheetCommandId[] = [
  'enhance',
  'technique',
  'conduct',
  'overview',
  'spells',
  'seespells',
  'known',
  'pray',
];

/** SLASH'EM has these commands, but doesn't list them all. */
const SLASHEM_COMMAND_IDS: readonly CharacterSheetCommandId[] = [
  'enhance',
  'technique',
  'conduct',
  'spells',
  'known',
  'pray',
];

/** What the character sheet offers, from the names of the commands that the game has. */
export function selectCharacterSheetCommands(
  commandNames: readonly string[],
  runtimeVersion: RuntimeVersion,
): CharacterSheetCommand[] {
  const isSlashem = runtimeVersion === 'slashem';
  const isOffered = (id: CharacterSheetCommandId) => {
    // SLASH'EM shows all spells by one command, "spells".
    if (isSlashem && id === 'seespells') return false;
    return commandNames.includes(id) || (isSlashem && SLASHEM_COMMAND_IDS.includes(id));
  };
  return COMMAND_IDS.filter(isOffered).map((id) => ({ id, ...commands[id] }));
}
