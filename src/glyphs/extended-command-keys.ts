import { GAME_COMMANDS } from '../config/game-commands';

export interface ExtendedCommandKey {
  key: string;
  /** Absent for a key that is pressed alone. */
  modifier?: 'meta' | 'ctrl';
}

/** SLASH'EM's commands that have a key of their own. */
const EXTENDED_COMMAND_KEYS: Readonly<Record<string, ExtendedCommandKey>> = Object.fromEntries(
  Object.values(GAME_COMMANDS)
    .filter(({ typed }) => typed !== 'always')
    .map(({ name, key, modifier }) => [name, modifier ? { key, modifier } : { key }]),
);

export const EXTENDED_COMMAND_NAMES: readonly string[] = Object.freeze(
  Object.keys(EXTENDED_COMMAND_KEYS).sort(),
);

export function getExtendedCommandKey(name: string | null | undefined): ExtendedCommandKey | null {
  const command = normalizeCommandName(name);
  return Object.hasOwn(EXTENDED_COMMAND_KEYS, command) ? EXTENDED_COMMAND_KEYS[command] : null;
}

/** The names as commands are told apart, in the order in which they first come; "#" and "?" are no commands. */
export function normalizeRuntimeExtendedCommands(names: readonly string[]): string[] {
  return [...new Set(names.map(normalizeCommandName))].filter(
    (name) => name !== '' && name !== '#' && name !== '?',
  );
}

/** What the interface offers: what the game names, and for SLASH'EM, which names few, all that have a key. */
export function buildExtendedCommandList(runtimeVersion: string, names: readonly string[]): string[] {
  if (runtimeVersion !== 'slashem') return normalizeRuntimeExtendedCommands(names);
  const commands = normalizeRuntimeExtendedCommands([...names, ...EXTENDED_COMMAND_NAMES]);
  return commands.sort((a, b) => a.localeCompare(b));
}

function normalizeCommandName(name: string | null | undefined): string {
  return (name ?? '').trim().toLowerCase();
}
