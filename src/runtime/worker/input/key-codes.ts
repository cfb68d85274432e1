/*
 * Maps key names through a fixed order of lookups, with the number pad setting deciding what
 * direction keys become, and recognises the keys and the message of a travel prompt.
 */
import { findDirection, getDirectionKey, type NumberPadSetting } from '../../../config/directions';

// From the name of a key to the character code that the game reads.

const PERIOD_KEYS = new Set([' ', 'Space', 'Spacebar', '.', 'Period', 'Decimal', 'NumpadDecimal']);

const CONTROL_KEYS: Record<string, number> = { Enter: 13, Escape: 27, Backspace: 8, Tab: 9, Delete: 127 };

export function normalizeInputKey(key: string): string {
  return key === '\r' || key === '\n' ? 'Enter' : key;
}

export function processKey(key: string, numberPad: NumberPadSetting): number {
  if (PERIOD_KEYS.has(key)) return 46;
  if (key === 'Numpad5') return (numberPad > 0 ? '5' : '.').charCodeAt(0);
  // Single characters skip the lookup, so a typed 'k' stays 107 with either setting.
  const direction = key.length > 1 && findDirection(key, numberPad);
  if (direction) return getDirectionKey(direction, numberPad).charCodeAt(0);
  // The own-property test keeps a key named like an inherited member, such as 'toString', from
  // returning a function.
  if (Object.hasOwn(CONTROL_KEYS, key)) return CONTROL_KEYS[key];
  return key.length > 0 ? key.charCodeAt(0) : 0;
}

export function isTravelPositionSelectionInput(key: string): boolean {
  return ['Enter', '.', ',', ';', ':'].includes(normalizeInputKey(key));
}

export function isTravelDestinationPrompt(text: unknown): boolean {
  return typeof text === 'string' && text.trim().toLowerCase() === 'where do you want to travel to?';
}
