import { REST_KEYS } from './key-names';

/**
 * The game's input for a key press while it waits for a place on the map; null for a key without a meaning. All
 * characters have one: they move the cursor, pick its cell, or jump from thing to thing.
 */
export function resolvePositionKey(
  event: KeyboardEvent,
  /** What the key stands for as the player sees the map. */
  direction: string | null,
): string | null {
  const { key, code } = event;
  if (event.altKey || event.ctrlKey || event.metaKey) return null;
  if (REST_KEYS.includes(key) || ['NumpadDecimal', 'Numpad5'].includes(code)) return '.';
  if (key === 'Enter') return key;
  return direction ?? (key.length === 1 ? key : null);
}
