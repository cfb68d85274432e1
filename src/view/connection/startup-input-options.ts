import { readNumberPadFromRuntimeGlobals } from '../../config/number-pad-mode';
import { sanitizeStartupOptionEntries } from '../../config/startup-option-entries';
import { splitRuntimeOptionList } from '../../glyphs/terminal-options';
import type { RuntimeGlobalsSnapshot } from '../../runtime/protocol';

// What the view's input must know of the game's options.

const NUMBER_PAD_PREFIX = 'number_pad:';
const NUMBER_PAD_OFF_VALUES = ['0', '-1'];

/** Null when no entry sets the number pad. */
function extractNumberPadModeEnabledFromOptionTokens(entries: unknown): boolean | null {
  const values = readEntries(entries)
    .filter((entry) => entry.startsWith(NUMBER_PAD_PREFIX))
    .map((entry) => entry.slice(NUMBER_PAD_PREFIX.length).trim())
    .filter((value) => value !== '');
  const lastValue = values.at(-1);
  return lastValue === undefined ? null : !NUMBER_PAD_OFF_VALUES.includes(lastValue);
}

/** The game's setting, else the option that it was started with, else null. */
export function extractRuntimeNumberPadModeEnabled(snapshot: RuntimeGlobalsSnapshot | null): boolean | null {
  const options = splitRuntimeOptionList(snapshot?.configuredNethackOptions);
  return readNumberPadFromRuntimeGlobals(snapshot) ?? extractNumberPadModeEnabledFromOptionTokens(options);
}

export function resolveStartupNumberPadModeEnabled(entries: unknown): boolean {
  return extractNumberPadModeEnabledFromOptionTokens(entries) ?? true;
}

/** False when no entry names the option. */
export function resolveStartupExtmenuEnabled(entries: unknown): boolean {
  const switches = readEntries(entries).filter((entry) => entry === 'extmenu' || entry === '!extmenu');
  return switches.at(-1) === 'extmenu';
}

function readEntries(entries: unknown): string[] {
  return sanitizeStartupOptionEntries(entries).map((entry) => entry.trim().toLowerCase());
}
