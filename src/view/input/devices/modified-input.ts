import { RUNTIME_INPUT_TOKENS } from '../../../runtime/protocol';

const MODIFIER_KEYS = ['Alt', 'Meta', 'Control', 'Shift'];

export function isAltOrMeta({ key }: KeyboardEvent): boolean {
  return key === 'Alt' || key === 'Meta';
}

/** The game's input for a key that is pressed with Ctrl, Alt or Meta; null for any other key. */
export function getModifiedInput(event: KeyboardEvent, altOrMetaHeld: boolean): string | null {
  const key = getMetaPrimaryKey(event);
  if (key === null || MODIFIER_KEYS.includes(event.key) || isTypedWithAltGraph(event)) return null;
  if (event.ctrlKey) return RUNTIME_INPUT_TOKENS.ctrlInputPrefix + key;
  if (!event.altKey && !event.metaKey && !altOrMetaHeld) return null;
  return RUNTIME_INPUT_TOKENS.metaInputPrefix + (event.shiftKey ? key.toUpperCase() : key);
}

/** Ctrl, Alt and Shift with a letter open the developers' panels. */
export function isDeveloperShortcut(event: KeyboardEvent, letter: string): boolean {
  const { ctrlKey, altKey, shiftKey, metaKey } = event;
  return ctrlKey && altKey && shiftKey && !metaKey && getMetaPrimaryKey(event) === letter;
}

/** By its place on the keyboard, since Alt and Shift change what a key writes. */
export function getMetaPrimaryKey({ code, key }: KeyboardEvent): string | null {
  const place = /^(?:Key([A-Z])|Digit(\d))$/.exec(code);
  if (place) return (place[1] ?? place[2]).toLowerCase();
  return key.length === 1 ? key.toLowerCase() : null;
}

/**
 * Many keyboards write "@", "\" or "[" with AltGr, which Windows reports as Ctrl and Alt. Alt alone is a Mac's
 * Option key, which some browsers call AltGr as well.
 */
function isTypedWithAltGraph(event: KeyboardEvent): boolean {
  const isOptionKey = event.altKey && !event.ctrlKey;
  return event.key.length === 1 && event.getModifierState('AltGraph') && !isOptionKey;
}
