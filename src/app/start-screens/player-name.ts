import type { RuntimeVersion } from '../../config/runtime-version';
import { sanitizeStartupOptionEntries } from '../../config/startup-option-entries';
import type { StartupOptionEntry } from '../../config/startup-options';

export const DEFAULT_PLAYER_NAME = 'Web_user';
export const MAX_PLAYER_NAME_LENGTH = 30;

/** The game gives debug mode to nobody else. */
const DEBUG_PLAYER_NAME = 'wizard';

/** The game gets the name inside a list that commas divide. */
export function sanitizePlayerName(name: string | null | undefined): string {
  const cleaned = (name ?? '').replaceAll(',', ' ').replace(/\s+/g, ' ').trim();
  return cleaned.slice(0, MAX_PLAYER_NAME_LENGTH) || DEFAULT_PLAYER_NAME;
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
