import type { OptionRow, TilesetRules } from './client-option-rows';
import { CLIENT_OPTION_TABLE } from './client-option-table';
import {
  CLIENT_OPTION_ROWS,
  type ClientOptions,
  resolveFpsModeForTilesetMode,
  type TilesetMap,
} from './client-options';
import { isPlainObject } from './plain-object';
import { isKnownTilesetPath } from './tilesets';

type StoredOptions = Readonly<Record<string, unknown>>;

/**
 * Makes any value a complete and valid record: a stored one of an older version, an edited one, or none.
 * Uploaded tilesets must be registered before; settings of tilesets that nobody knows are dropped.
 */
export function normalizeClientOptions(input?: unknown): ClientOptions {
  const stored: StoredOptions = isPlainObject(input) ? input : {};
  const { read, defaultValue } = CLIENT_OPTION_TABLE.tilesetPath;
  const tilesetPath = read(stored.tilesetPath) ?? defaultValue;

  const fields: Record<string, unknown> = {};
  for (const [key, row] of CLIENT_OPTION_ROWS) {
    const value = readPlainField(stored, key, row);
    if (!row.byTileset) {
      fields[key] = value ?? row.defaultValue;
      continue;
    }
    const entries = readTilesetMap(stored[`${key}ByTileset`], row, row.byTileset);
    fields[key] = resolveTilesetOption(row.byTileset, tilesetPath, entries[tilesetPath], value);
    fields[`${key}ByTileset`] = entries;
  }
  return settleConflicts(fields as unknown as ClientOptions);
}

function readPlainField(
  stored: StoredOptions,
  key: string,
  { read, formerKey }: OptionRow<unknown>,
): unknown {
  return read(stored[key]) ?? (formerKey && read(stored[formerKey]));
}

/** Keeps what was set for known tilesets. */
function readTilesetMap<Value>(
  stored: unknown,
  { read }: OptionRow<Value>,
  { readEntry, getDefault }: TilesetRules<Value>,
): TilesetMap<Value> {
  const map: TilesetMap<Value> = {};
  if (!isPlainObject(stored)) return map;
  for (const [key, value] of Object.entries(stored)) {
    const path = key.trim();
    if (!isKnownTilesetPath(path)) continue;
    const entry = readEntry ? readEntry(value, path) : (read(value) ?? getDefault(path));
    if (entry !== undefined) map[path] = entry;
  }
  return map;
}

function resolveTilesetOption<Value>(
  { isFixed, withoutEntry, getDefault }: TilesetRules<Value>,
  path: string,
  entry: Value | undefined,
  plainValue: Value | undefined,
): Value {
  if (isFixed(path)) return getDefault(path);
  return entry ?? (withoutEntry === 'default' ? undefined : plainValue) ?? getDefault(path);
}

function settleConflicts(options: ClientOptions): ClientOptions {
  return {
    ...options,
    fpsMode: resolveFpsModeForTilesetMode(options.fpsMode, options.tilesetMode),
    // A dark wall drawn with a tile has no colour of its own.
    darkCorridorWallSolidColorOverrideEnabled:
      options.darkCorridorWallSolidColorOverrideEnabled && !options.darkCorridorWallTileOverrideEnabled,
  };
}
