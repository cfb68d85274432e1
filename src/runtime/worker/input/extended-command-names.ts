// The names of extended commands ("#pray"), as typed by the player and as the game lists them.

export interface ExtendedCommandEntry {
  /** Place in the game's table; this is what the game is answered with. */
  index: number;
  /** In lower case. */
  name: string;
  flags: number;
}

/** These two stand in the table but are no commands of their own. */
const PSEUDO_COMMANDS = ['', '#', '?'];

/** Among a command's flags; SLASH'EM only has such commands in its table while it needs them. */
const DEBUG_FLAG = 4;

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

export function isDebugCommand(entry: ExtendedCommandEntry): boolean {
  return (entry.flags & DEBUG_FLAG) !== 0;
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
