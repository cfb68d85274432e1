/*
 * Builds the list of option entries for a game's start and joins it with commas into one text. The
 * version's base entries come first, then the character, then the startup options merged with the
 * forced ones, and the window type last. Values for the character that aren't text or are empty
 * after cleaning count as not chosen. They give no entry, except that role, race, gender and
 * alignment become `random` in random mode.
 */
import type { RuntimeVersion } from '../../../config/runtime-version';
import { DEFAULT_RUNTIME_VERSION, isRuntimeVersion } from '../../../config/runtime-version';
import {
  getBaseRuntimeOptionEntries,
  mergeForcedStartupOptionEntries,
  sanitizeStartupOptionEntries,
} from '../../../config/startup-option-entries';
import { cleanOptionText } from '../../../config/startup-options';
import type { RuntimeStartupOptions } from '../../protocol';
import { cutToUtf8Bytes } from './utf8-text';

// The option string that a game starts with.

const PLAYER_NAME_MAX_LENGTH = 30;
/** The game's buffer holds 32 bytes with the closing zero. */
const PLAYER_NAME_MAX_BYTES = 31;

/**
 * Whatever the guard refuses, undefined included, gives the default version instead of an error.
 */
export function normalizeRuntimeVersion(version: unknown): RuntimeVersion {
  return isRuntimeVersion(version) ? version : DEFAULT_RUNTIME_VERSION;
}

function normalizeCharacterOptionValue(text: unknown): string {
  return typeof text === 'string' ? cleanOptionText(text) : '';
}

export function normalizeCharacterNameValue(text: unknown): string {
  // `slice` counts UTF-16 units, while the second limit counts bytes, so both are needed: 30
  // letters of two bytes each pass the first, and the byte limit then keeps 15 of them, 30 bytes.
  const name = normalizeCharacterOptionValue(text).slice(0, PLAYER_NAME_MAX_LENGTH);
  // The cut may have left half of a character.
  return cutToUtf8Bytes(name.replace(/[\ud800-\udbff]$/, ''), PLAYER_NAME_MAX_BYTES);
}

function buildCharacterCreationRuntimeOptions({ characterCreation }: RuntimeStartupOptions): string[] {
  if (!characterCreation || typeof characterCreation !== 'object') return [];
  const name = normalizeCharacterNameValue(characterCreation.name);
  const nameEntry = name === '' ? [] : [`name:${name}`];
  // A resumed game gets the name alone; role, race, gender and alignment are dropped even if they
  // are set.
  if (characterCreation.mode === 'resume') return nameEntry;
  const unchosen = characterCreation.mode === 'random' ? 'random' : '';
  const choices = (['role', 'race', 'gender', 'align'] as const).flatMap((key) => {
    // In random mode with only the role set to Valkyrie, this gives `role:Valkyrie`,
    // `race:random`, `gender:random` and `align:random`.
    const choice = normalizeCharacterOptionValue(characterCreation[key]) || unchosen;
    return choice === '' ? [] : [`${key}:${choice}`];
  });
  return [...choices, ...nameEntry];
}

function buildStartupInitRuntimeOptions(options: RuntimeStartupOptions, version: RuntimeVersion): string[] {
  return mergeForcedStartupOptionEntries(options.initOptions, version);
}

/** Whether the game's own menu of extended commands was chosen over the page's. */
export function resolveStartupExtmenuEnabled(initOptions: unknown, version: RuntimeVersion): boolean {
  // Only an entry that is exactly `extmenu` counts, so a negated `!extmenu` doesn't.
  return sanitizeStartupOptionEntries(initOptions, version).includes('extmenu');
}

export function buildRuntimeOptionEntries(options: RuntimeStartupOptions, version: RuntimeVersion): string[] {
  return [
    ...getBaseRuntimeOptionEntries(version),
    ...buildCharacterCreationRuntimeOptions(options),
    ...buildStartupInitRuntimeOptions(options, version),
    'windowtype:shim',
  ];
}

/** The value for NETHACKOPTIONS: what the build's environment already holds comes first. */
export function joinRuntimeOptions(existing: string | undefined, entries: readonly string[]): string {
  const before = (existing ?? '').trim();
  // Blank existing text is left out, or the result would start with a comma. "a,b" with the entry
  // "c" gives "a,b,c".
  return [...(before === '' ? [] : [before]), ...entries].join(',');
}
