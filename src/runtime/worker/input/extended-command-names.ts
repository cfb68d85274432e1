import { GAME_COMMANDS } from '../../../config/game-commands';

// The names of extended commands ("#pray"), as typed by the player and as the game lists them.

export interface ExtendedCommandEntry {
  /** Place in the game's table; this is what the game is answered with. */
  index: number;
  /** In lower case. */
  name: string;
  /** The key that the game binds to the command; with Alt, the letter's code plus 128. */
  keyCode: number;
  flags: number;
}

const META_KEY_BIT = 128;

/** These two stand in the table but are no commands of their own. */
const PSEUDO_COMMANDS = ['', '#', '?'];

/** The table of SLASH'EM holds no keys, so its commands for Alt are listed here; some have two keys or two names. */
const SLASHEM_META_COMMANDS = [
  ...Object.values(GAME_COMMANDS).filter(({ modifier, typed }) => modifier === 'meta' && typed !== 'always'),
  // Players know this one by the letter that it has in the other builds.
  { key: 'e', name: 'enhance' },
];

export function isSubmitKey(key: string): boolean {
  return key === 'Enter' || key === '\r' || key === '\n';
}

export function isCommandCharacter(key: string): boolean {
  return /^[a-z0-9_?-]$/i.test(key);
}

export function isLikelyExtendedCommandName(text: string): boolean {
  return /^[a-z0-9_?#-]{1,32}$/i.test(text);
}

export function isListedCommand(entry: ExtendedCommandEntry): boolean {
  return !PSEUDO_COMMANDS.includes(entry.name.trim());
}

/** The name in a sequence of "#", letters and a submit key; null for any other sequence. */
export function extractExtendedCommandSubmission(inputs: readonly string[]): string | null {
  if (inputs.length < 2 || inputs[0] !== '#' || !isSubmitKey(inputs[inputs.length - 1])) return null;
  let name = '';
  for (const input of inputs.slice(1, -1)) {
    if (input === 'Backspace') name = name.slice(0, -1);
    else if (isCommandCharacter(input)) name += input.toLowerCase();
    else if (input !== '#') return null;
  }
  return name;
}

/** The index of a command by its name or by the only beginning that fits; -1 when there is none. */
export function findExtendedCommandIndex(entries: readonly ExtendedCommandEntry[], text: string): number {
  const name = text.trim().toLowerCase().replace(/^#+/, '');
  if (name === '') return -1;
  const exact = entries.find((entry) => entry.name === name);
  if (exact) return exact.index;
  const candidates = entries.filter((entry) => entry.name.startsWith(name));
  return candidates.length === 1 ? candidates[0].index : -1;
}

/** The command that a letter or digit runs with Alt. */
export function findMetaBoundCommandName(
  entries: readonly ExtendedCommandEntry[],
  key: string,
  isSlashEm: boolean,
): string | null {
  const primaryKey = key.toLowerCase();
  if (!/^[a-z0-9]$/.test(primaryKey)) return null;
  const names = SLASHEM_META_COMMANDS.filter((command) => command.key === primaryKey).map(({ name }) => name);
  const slashEmEntry = isSlashEm ? entries.find((entry) => names.includes(entry.name)) : undefined;
  if (slashEmEntry) return slashEmEntry.name;
  const bound = entries.filter((entry) => entry.keyCode === primaryKey.charCodeAt(0) + META_KEY_BIT);
  return (bound.find(isListedCommand) ?? bound[0])?.name ?? null;
}
