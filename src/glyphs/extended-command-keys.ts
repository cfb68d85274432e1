export interface ExtendedCommandKey {
  key: string;
  /** Absent for a key that is pressed alone. */
  modifier?: 'meta' | 'ctrl';
}

/** SLASH'EM's commands that have a key of their own, in the order of their names. */
const EXTENDED_COMMAND_KEYS: Readonly<Record<string, ExtendedCommandKey>> = {
  '2weapon': { key: '2', modifier: 'meta' },
  adjust: { key: 'a', modifier: 'meta' },
  apply: { key: 'a' },
  attributes: { key: 'x', modifier: 'ctrl' },
  autopickup: { key: '@' },
  borrow: { key: 'b', modifier: 'meta' },
  call: { key: 'C' },
  cast: { key: 'Z' },
  chat: { key: 'c', modifier: 'meta' },
  close: { key: 'c' },
  dip: { key: 'd', modifier: 'meta' },
  drop: { key: 'd' },
  eat: { key: 'e' },
  engrave: { key: 'E' },
  enhance: { key: 'k', modifier: 'meta' },
  explore: { key: 'X' },
  fight: { key: 'F' },
  fire: { key: 'f' },
  force: { key: 'f', modifier: 'meta' },
  glance: { key: ';' },
  history: { key: 'V' },
  invoke: { key: 'i', modifier: 'meta' },
  jump: { key: 'j', modifier: 'meta' },
  kick: { key: 'd', modifier: 'ctrl' },
  known: { key: '\\' },
  look: { key: ':' },
  loot: { key: 'l', modifier: 'meta' },
  monster: { key: 'm', modifier: 'meta' },
  name: { key: 'n', modifier: 'meta' },
  offer: { key: 'o', modifier: 'meta' },
  open: { key: 'o' },
  options: { key: 'O' },
  pay: { key: 'p' },
  pickup: { key: ',' },
  pray: { key: 'p', modifier: 'meta' },
  prevmsg: { key: 'p', modifier: 'ctrl' },
  puton: { key: 'P' },
  quaff: { key: 'q' },
  quit: { key: 'q', modifier: 'meta' },
  quiver: { key: 'Q' },
  read: { key: 'r' },
  redraw: { key: 'r', modifier: 'ctrl' },
  remove: { key: 'R' },
  rub: { key: 'r', modifier: 'meta' },
  search: { key: 's' },
  sit: { key: 's', modifier: 'meta' },
  spells: { key: '+' },
  takeoff: { key: 'T' },
  takeoffall: { key: 'A' },
  technique: { key: 't', modifier: 'meta' },
  teleport: { key: 't', modifier: 'ctrl' },
  throw: { key: 't' },
  travel: { key: '_' },
  twoweapon: { key: '2', modifier: 'meta' },
  untrap: { key: 'u', modifier: 'meta' },
  version: { key: 'v', modifier: 'meta' },
  versionshort: { key: 'v' },
  wear: { key: 'W' },
  whatdoes: { key: '&' },
  whatis: { key: '/' },
  wield: { key: 'w' },
  wipe: { key: 'w', modifier: 'meta' },
  youpoly: { key: 'y', modifier: 'meta' },
  zap: { key: 'z' },
};

export const EXTENDED_COMMAND_NAMES: readonly string[] = Object.freeze(Object.keys(EXTENDED_COMMAND_KEYS));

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
