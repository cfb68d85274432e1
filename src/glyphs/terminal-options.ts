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

/** What each of the game's switches sets. */
const SWITCHES = new Map<string, (isOn: boolean) => Partial<TerminalOptionStates>>([
  ['hilite_pet', (hilitePet) => ({ hilitePet })],
  ['hilite_pile', (hilitePile) => ({ hilitePile })],
  ['use_inverse', (useInverse) => ({ useInverse })],
  ['ibmgraphics', (isOn) => ({ symsetHint: isOn ? 'ibm' : null })],
  ['decgraphics', (isOn) => ({ symsetHint: isOn ? 'dec' : null })],
]);

function parseTerminalOption(entry: string): Partial<TerminalOptionStates> {
  const text = entry.trim().toLowerCase();
  const symset = /^symset\s*:(.*)/.exec(text)?.[1];
  if (symset !== undefined) {
    return { symsetHint: (['ibm', 'dec'] as const).find((hint) => symset.includes(hint)) ?? null };
  }
  const [, off, name] = /^(!|no)?(.*)/.exec(text) ?? [];
  return SWITCHES.get(name)?.(off === undefined) ?? {};
}
