import type { RuntimeVersion } from '../../config/runtime-version';
import { formatHeroFileName } from '../../config/save-names';
import { sanitizeStartupOptionEntries } from '../../config/startup-option-entries';
import type { StartupOptionEntry } from '../../config/startup-options';
import { cutToUtf8Bytes } from '../../runtime/worker/game/utf8-text';

export const DEFAULT_PLAYER_NAME = 'Web_user';
export const MAX_PLAYER_NAME_LENGTH = 30;
/** The game counts bytes, and a letter can have up to four. */
const MAX_PLAYER_NAME_BYTES = 31;

/** The game gives debug mode to nobody else. */
const DEBUG_PLAYER_NAME = 'wizard';

/**
 * The game's name for a hero whose name was typed. The game gets it inside a list that commas divide, and a backslash
 * would lead the hero's files into another directory.
 */
export function sanitizePlayerName(name: string | null | undefined): string {
  const cleaned = (name ?? '').replace(/[,\\\s]+/g, ' ').trim();
  const shortened = cleaned.slice(0, MAX_PLAYER_NAME_LENGTH).replace(/[\ud800-\udbff]$/, '');
  return cutToUtf8Bytes(shortened, MAX_PLAYER_NAME_BYTES).trim() || DEFAULT_PLAYER_NAME;
}

/** Whether two names stand for the same files of the game. */
export function isSameHero(name: string, otherName: string): boolean {
  return formatHeroFileName(sanitizePlayerName(name)) === formatHeroFileName(sanitizePlayerName(otherName));
}

/** The name under which the game runs and saves. */
export function resolveEffectivePlayerName(config: {
  name?: string;
  runtimeVersion?: RuntimeVersion;
  initOptions?: StartupOptionEntry[];
}): string {
  const entries = sanitizeStartupOptionEntries(config.initOptions, config.runtimeVersion);
  return entries.includes('playmode:debug') ? DEBUG_PLAYER_NAME : sanitizePlayerName(config.name);
}
