import { sanitizeStartupOptionEntries } from '../../config/startup-option-entries';

// What the view's input must know of the options that the game was started with.

const NUMBER_PAD_PREFIX = 'number_pad:';
const NUMBER_PAD_OFF_VALUES = ['0', '-1'];

/** Null when no entry sets the number pad. */
export function extractNumberPadModeEnabledFromOptionTokens(entries: unknown): boolean | null {
  const values = readEntries(entries)
    .filter((entry) => entry.startsWith(NUMBER_PAD_PREFIX))
    .map((entry) => entry.slice(NUMBER_PAD_PREFIX.length).trim())
    .filter((value) => value !== '');
  const lastValue = values.at(-1);
  return lastValue === undefined ? null : !NUMBER_PAD_OFF_VALUES.includes(lastValue);
}

export function resolveStartupNumberPadModeEnabled(entries: unknown): boolean {
  return extractNumberPadModeEnabledFromOptionTokens(entries) ?? true;
}

export function resolveStartupExtmenuEnabled(entries: unknown): boolean {
  return isOptionSwitchedOn(entries, 'extmenu');
}

/** False when no entry names the option. */
function isOptionSwitchedOn(entries: unknown, name: string): boolean {
  const switches = readEntries(entries).filter((entry) => entry === name || entry === `!${name}`);
  return switches.at(-1) === name;
}

function readEntries(entries: unknown): string[] {
  return sanitizeStartupOptionEntries(entries).map((entry) => entry.trim().toLowerCase());
}
