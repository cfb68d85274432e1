// From the name of a key to the character code that the game reads.

const PERIOD_KEYS = new Set([' ', 'Space', 'Spacebar', '.', 'Period', 'Decimal', 'NumpadDecimal']);

/** The character for each key with the number pad on, and with it off: NetHack's two movement layouts. */
const LAYOUT_KEYS: Record<string, readonly [on: string, off: string]> = {
  ArrowLeft: ['4', 'h'],
  ArrowRight: ['6', 'l'],
  ArrowUp: ['8', 'k'],
  ArrowDown: ['2', 'j'],
  Numpad1: ['1', 'b'],
  Numpad2: ['2', 'j'],
  Numpad3: ['3', 'n'],
  Numpad4: ['4', 'h'],
  Numpad5: ['5', '.'],
  Numpad6: ['6', 'l'],
  Numpad7: ['7', 'y'],
  Numpad8: ['8', 'k'],
  Numpad9: ['9', 'u'],
  Home: ['7', 'y'],
  PageUp: ['9', 'u'],
  End: ['1', 'b'],
  PageDown: ['3', 'n'],
};

const CONTROL_KEYS: Record<string, number> = { Enter: 13, Escape: 27, Backspace: 8, Tab: 9, Delete: 127 };

const DIRECTION_KEY_NAMES = new Set(Object.keys(LAYOUT_KEYS).filter((key) => key !== 'Numpad5'));

export function normalizeInputKey(key: string): string {
  return key === '\r' || key === '\n' ? 'Enter' : key;
}

export function processKey(key: string, numberPadModeEnabled: boolean): number {
  if (PERIOD_KEYS.has(key)) return 46;
  if (Object.hasOwn(LAYOUT_KEYS, key)) return LAYOUT_KEYS[key][numberPadModeEnabled ? 0 : 1].charCodeAt(0);
  if (Object.hasOwn(CONTROL_KEYS, key)) return CONTROL_KEYS[key];
  return key.length > 0 ? key.charCodeAt(0) : 0;
}

export function isDirectionalMovementInput(key: unknown, numberPadModeEnabled: boolean): boolean {
  if (typeof key !== 'string' || key === '') return false;
  if (key.length > 1) return DIRECTION_KEY_NAMES.has(key);
  return numberPadModeEnabled ? /^[1-46-9]$/.test(key) : /^[hjklyubn]$/i.test(key);
}

export function isPositionModeInitiatorInput(key: string): boolean {
  return key === ';';
}

export function isFarLookExitInput(key: string): boolean {
  return key === 'Escape' || normalizeInputKey(key) === 'Enter';
}

export function isTravelPositionSelectionInput(key: string): boolean {
  return ['Enter', '.', ',', ';', ':'].includes(normalizeInputKey(key));
}

export function isTravelDestinationPrompt(text: unknown): boolean {
  return typeof text === 'string' && text.trim().toLowerCase() === 'where do you want to travel to?';
}
