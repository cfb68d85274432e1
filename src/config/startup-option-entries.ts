import { RUNTIME_VERSIONS, type RuntimeVersion } from './runtime-version';
import { STARTUP_INIT_OPTIONS_BY_KEY } from './startup-option-table';
import {
  isRuntimeVersionSupported,
  isStartupInitOptionSupported,
  type StartupOptionEntry,
  sanitizeStartupInitOptionValue,
} from './startup-options';

/** Options accepted in a list of entries although the start screens do not offer them. */
const ALLOWED_EXTRA_STARTUP_OPTIONS: readonly {
  readonly key: string;
  readonly value: string;
  readonly supportedRuntimeVersions: readonly RuntimeVersion[];
}[] = [{ key: 'getpos.autodescribe', value: 'nothing', supportedRuntimeVersions: ['3.6.7', '5.0'] }];

/** Without checkpoints a closed page loses the game. */
const FORCED_STARTUP_OPTION_ENTRIES: Readonly<Record<RuntimeVersion, readonly StartupOptionEntry[]>> = {
  '3.6.7': ['checkpoint'],
  '5.0': ['checkpoint'],
  slashem: ['checkpoint'],
};

/** Options that the client sets in each build. They come first, so the player's entries can overrule them. */
const BASE_RUNTIME_OPTION_ENTRIES: Readonly<Record<RuntimeVersion, readonly StartupOptionEntry[]>> = {
  '3.6.7': [
    'color',
    'mouse_support',
    'runmode:walk',
    'time',
    'showexp',
    'showscore',
    'statushilites',
    'force_invmenu',
    'boulder:0',
    'clicklook',
  ],
  '5.0': [
    'color',
    'mouse_support',
    'runmode:walk',
    'time',
    'showexp',
    'showscore',
    'statushilites',
    'force_invmenu',
    'boulder:0',
    '!bones',
  ],
  slashem: ['color', 'mouse_support', 'runmode:walk', 'time', 'showexp', 'showscore', 'boulder:0'],
};

/** SLASH'EM's own options for what later builds choose with "symset", by lower-cased name. */
const SLASHEM_SYMBOL_SETS: ReadonlyMap<string, string> = new Map([
  ['ibmgraphics', 'IBMgraphics'],
  ['decgraphics', 'DECgraphics'],
]);

function getStartupOptionEntryName(entry: StartupOptionEntry): string {
  const [name = ''] = entry.replace(/^!/, '').split(':');
  return name.toLowerCase();
}

/** The entry as the game should get it, or null where the build would not understand it. */
export function sanitizeStartupInitOptionEntry(
  entry: unknown,
  version?: RuntimeVersion | null,
): StartupOptionEntry | null {
  if (typeof entry !== 'string' || entry.includes(',')) return null;
  const trimmed = entry.trim();
  const negated = trimmed.startsWith('!');
  const body = negated ? trimmed.slice(1).trim() : trimmed;
  if (!body) return null;

  const colon = body.indexOf(':');
  const rawValue = colon < 0 ? null : body.slice(colon + 1);
  const name = (colon < 0 ? body : body.slice(0, colon)).trim().toLowerCase();
  const toggled = (key: string) => (negated ? `!${key}` : key);

  const symbolSet = version === 'slashem' && rawValue === null ? SLASHEM_SYMBOL_SETS.get(name) : undefined;
  if (symbolSet) return toggled(symbolSet);

  const rule = STARTUP_INIT_OPTIONS_BY_KEY.get(name);
  if (rule?.control === 'boolean') {
    return rawValue === null && isStartupInitOptionSupported(rule, version) ? toggled(rule.key) : null;
  }
  if (negated || rawValue === null) return null;
  if (!rule) return resolveAllowedExtraStartupOption(name, rawValue, version);
  if (!isStartupInitOptionSupported(rule, version)) return null;

  const value = String(sanitizeStartupInitOptionValue(rule, rawValue, version)).trim();
  return value ? `${rule.key}:${value}` : null;
}

function resolveAllowedExtraStartupOption(
  name: string,
  value: string,
  version?: RuntimeVersion | null,
): StartupOptionEntry | null {
  const extra = ALLOWED_EXTRA_STARTUP_OPTIONS.find((option) => option.key === name);
  if (!extra || !isRuntimeVersionSupported(version, extra.supportedRuntimeVersions)) return null;
  return value.trim().toLowerCase() === extra.value ? `${extra.key}:${extra.value}` : null;
}

/** One entry an option: a later entry takes the place of an earlier one. */
export function sanitizeStartupOptionEntries(
  entries: unknown,
  version?: RuntimeVersion | null,
): StartupOptionEntry[] {
  if (!Array.isArray(entries)) return [];
  const byOption = new Map<string, StartupOptionEntry>();
  for (const entry of entries) {
    const sanitized = sanitizeStartupInitOptionEntry(entry, version);
    if (sanitized === null) continue;
    const name = getStartupOptionEntryName(sanitized);
    const isSymbolSet = version === 'slashem' && SLASHEM_SYMBOL_SETS.has(name);
    byOption.set(isSymbolSet ? 'symset' : name, sanitized);
  }
  return [...byOption.values()];
}

export function getForcedStartupOptionEntries(version?: RuntimeVersion | null): StartupOptionEntry[] {
  if (version) return copyEntries(FORCED_STARTUP_OPTION_ENTRIES, version);
  return keepLastOfEachName(RUNTIME_VERSIONS.flatMap((known) => FORCED_STARTUP_OPTION_ENTRIES[known]));
}

/** The player's entries with those that every game of the build must have. */
export function mergeForcedStartupOptionEntries(
  entries: unknown,
  version?: RuntimeVersion | null,
): StartupOptionEntry[] {
  return keepLastOfEachName([
    ...sanitizeStartupOptionEntries(entries, version),
    ...getForcedStartupOptionEntries(version),
  ]);
}

export function getBaseRuntimeOptionEntries(version: RuntimeVersion): StartupOptionEntry[] {
  return copyEntries(BASE_RUNTIME_OPTION_ENTRIES, version);
}

/** Stored games and old pages may name a build that this client does not have. */
function copyEntries(
  table: Readonly<Record<RuntimeVersion, readonly StartupOptionEntry[]>>,
  version: RuntimeVersion,
): StartupOptionEntry[] {
  return Object.hasOwn(table, version) ? [...table[version]] : [];
}

function keepLastOfEachName(entries: readonly StartupOptionEntry[]): StartupOptionEntry[] {
  return [...new Map(entries.map((entry) => [getStartupOptionEntryName(entry), entry])).values()];
}
