/**
 * Describes the keys that the interface keeps for itself and builds the help text from the same
 * table, so that a key changed there is also changed in the help.
 */
interface InterfaceKey {
  key: string;
  /** Held with it, in the order in which they are written. */
  modifiers?: readonly string[];
  help: string;
}

/** The interface's own keys. The game gets the others. */
export const INTERFACE_KEYS = {
  inventory: { key: 'i', help: 'Open/close inventory dialog' },
  commandName: { key: '#', help: 'Start extended command mode (#command + Enter)' },
  close: { key: 'Escape', help: 'Close dialogs or cancel actions' },
  lastMessage: { key: 'm', modifiers: ['Ctrl'], help: 'Toggle latest NetHack message' },
  frameRate: {
    key: 'f',
    modifiers: ['Ctrl', 'Shift', 'Alt'],
    help: 'Toggle FPS/frame/render time overlay',
  },
} as const satisfies Record<string, InterfaceKey>;

/** For the browser's console. */
export const KEY_HELP: readonly string[] = [
  'Movement controls:',
  '  Arrow keys - Cardinal directions (N/S/E/W)',
  '  Numpad 1-9 - All directions including diagonals',
  '  Home/PgUp/End/PgDn - Diagonal movement (NW/NE/SW/SE)',
  '  Numpad 5 or Space - Wait/rest',
  'Interface controls:',
  ...Object.values<InterfaceKey>(INTERFACE_KEYS).map((each) => `  ${nameKey(each)} - ${each.help}`),
];

/**
 * Modifiers come first, in the order of the table, and the letter is capitalised: `frameRate`
 * gives `Ctrl+Shift+Alt+F`. A key without modifiers is put in quotes, except Escape, which is
 * written `ESC`.
 */
function nameKey({ key, modifiers }: InterfaceKey): string {
  if (modifiers) return [...modifiers, key.toUpperCase()].join('+');
  return key === 'Escape' ? 'ESC' : `'${key}'`;
}
