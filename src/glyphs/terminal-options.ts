/** The line-drawing character sets that the game can show walls with. */
export type SymsetHint = 'ibm' | 'dec';

/** Those of the game's own display options that decide how its characters look. */
export interface TerminalOptionStates {
  hilitePet: boolean;
  hilitePile: boolean;
  /** Swap the colours of detected monsters, and of lava, ice and sinks, whose characters others share. */
  useInverse: boolean;
  symsetHint: SymsetHint | null;
}

export const DEFAULT_TERMINAL_OPTION_STATES: Readonly<TerminalOptionStates> = {
  hilitePet: false,
  hilitePile: false,
  useInverse: true,
  symsetHint: null,
};

export function splitRuntimeOptionList(text: unknown): string[] {
  if (typeof text !== 'string') return [];
  return text
    .split(',')
    .map((entry) => entry.trim())
    .filter((entry) => entry !== '');
}

/** Null for an entry that is about another option. */
function parseToggleOption(entry: string, name: string): boolean | null {
  const text = entry.trim().toLowerCase();
  if (text === name) return true;
  return text === `!${name}` || text === `no${name}` ? false : null;
}

/** Null for an entry that is about another option, or has no value. */
function parseValueOption(entry: string, name: string): string | null {
  const text = entry.trim();
  const colon = text.indexOf(':');
  if (colon < 1 || text.slice(0, colon).trim().toLowerCase() !== name) return null;
  return text.slice(colon + 1).trim();
}

function parseSymsetHint(value: string): SymsetHint | null {
  const name = value.toLowerCase();
  if (name.includes('ibm')) return 'ibm';
  return name.includes('dec') ? 'dec' : null;
}

/** Later entries win over earlier ones. */
export function parseTerminalOptionStates(
  lists: readonly (readonly unknown[] | null | undefined)[],
): TerminalOptionStates {
  const states = { ...DEFAULT_TERMINAL_OPTION_STATES };
  for (const entry of lists.flatMap((list) => list ?? [])) {
    if (typeof entry === 'string') Object.assign(states, parseTerminalOption(entry));
  }
  return states;
}

function parseTerminalOption(entry: string): Partial<TerminalOptionStates> {
  const hilitePet = parseToggleOption(entry, 'hilite_pet');
  if (hilitePet !== null) return { hilitePet };
  const hilitePile = parseToggleOption(entry, 'hilite_pile');
  if (hilitePile !== null) return { hilitePile };
  const useInverse = parseToggleOption(entry, 'use_inverse');
  if (useInverse !== null) return { useInverse };
  const hasIbmGraphics = parseToggleOption(entry, 'ibmgraphics');
  if (hasIbmGraphics !== null) return { symsetHint: hasIbmGraphics ? 'ibm' : null };
  const hasDecGraphics = parseToggleOption(entry, 'decgraphics');
  if (hasDecGraphics !== null) return { symsetHint: hasDecGraphics ? 'dec' : null };
  const symset = parseValueOption(entry, 'symset');
  return symset === null ? {} : { symsetHint: parseSymsetHint(symset) };
}
