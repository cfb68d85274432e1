/*
 * Reads stored per-tileset settings back into typed maps. Each exported normalizer hands a value
 * reader to one shared loop, which checks the container and the paths, so the readers deal with
 * single values only. A reader either repairs a bad value with a fallback or returns null to drop
 * the entry.
 */
import { isPlainObject } from '../i18n/merge-locale-overlay';
import { clientOptionDefaults, type TilesetMap } from './client-options';
import { normalizeHexColor } from './hex-color';
import {
  getTilesetDefaultBackgroundRemovalMode,
  getTilesetDefaultChromaKeyColor,
  isTilesetBackgroundRemovalDisabled,
} from './tileset-defaults';
import type { BackgroundRemovalMode } from './tileset-table';
import { isKnownTilesetPath } from './tilesets';

/** Keeps what was set for known tilesets; an entry whose value reads as null is dropped. */
function normalizeTilesetMap<Value>(
  stored: unknown,
  readValue: (value: unknown, path: string) => Value | null,
): TilesetMap<Value> {
  const map: TilesetMap<Value> = {};
  if (!isPlainObject(stored)) return map;
  for (const [key, storedValue] of Object.entries(stored)) {
    const path = key.trim();
    if (!isKnownTilesetPath(path)) continue;
    const value = readValue(storedValue, path);
    // Keys are compared after trimming, so two that differ only in outer blanks share one entry
    // and the later wins. False and 0 are kept, as only null drops an entry.
    if (value !== null) map[path] = value;
  }
  return map;
}

export function normalizeTilesetBooleanMap(stored: unknown): TilesetMap<boolean> {
  // Boolean never returns null, so every known path stays; a stored null reads as false and the
  // string 'false' as true.
  return normalizeTilesetMap(stored, Boolean);
}

export const normalizeTilesetWeaponSpriteFlipMap = normalizeTilesetBooleanMap;

export function normalizeTilesetTileIdMap(stored: unknown): TilesetMap<number> {
  // Has no fallback: 12.9 becomes 12 and -3 becomes 0, but the string '12' is dropped.
  return normalizeTilesetMap(stored, (value) =>
    typeof value === 'number' && Number.isFinite(value) ? Math.max(0, Math.trunc(value)) : null,
  );
}

export const normalizeTilesetBackgroundTileIdMap = normalizeTilesetTileIdMap;

export function normalizeTilesetSolidColorMap(stored: unknown): TilesetMap<string> {
  return normalizeTilesetMap(stored, (value) =>
    normalizeHexColor(value, clientOptionDefaults.darkCorridorWallSolidColorHex),
  );
}

export function normalizeTilesetSolidColorFpsMap(stored: unknown): TilesetMap<string> {
  return normalizeTilesetMap(stored, (value) =>
    normalizeHexColor(value, clientOptionDefaults.darkCorridorWallSolidColorHexFps),
  );
}

export function normalizeTilesetGridDarknessMap(stored: unknown): TilesetMap<number> {
  return normalizeTilesetMap(stored, (value) =>
    clampPercent(value, clientOptionDefaults.darkCorridorWallSolidColorGridDarknessPercent),
  );
}

export function normalizeTilesetBackgroundRemovalModeMap(stored: unknown): TilesetMap<BackgroundRemovalMode> {
  // The path decides first: where the tileset's default is 'none', a stored 'tile' is overridden.
  // Elsewhere 'none' remains a valid choice.
  return normalizeTilesetMap(stored, (value, path) =>
    isTilesetBackgroundRemovalDisabled(path)
      ? 'none'
      : normalizeBackgroundRemovalMode(value, getTilesetDefaultBackgroundRemovalMode(path)),
  );
}

export function normalizeTilesetChromaKeyColorMap(stored: unknown): TilesetMap<string> {
  return normalizeTilesetMap(stored, (value, path) =>
    normalizeHexColor(value, getTilesetDefaultChromaKeyColor(path)),
  );
}

/**
 * The fallback is rounded and clamped as well. 99.6 gives 100 and -5 gives 0, while the string
 * '50' gives the fallback.
 */
export function clampPercent(value: unknown, fallback: number): number {
  const percent = typeof value === 'number' && Number.isFinite(value) ? value : fallback;
  return Math.min(100, Math.max(0, Math.round(percent)));
}

export function normalizeBackgroundRemovalMode(
  value: unknown,
  fallback: BackgroundRemovalMode,
): BackgroundRemovalMode {
  // The match is exact, so 'Solid' yields the fallback.
  return value === 'none' || value === 'solid' || value === 'tile' ? value : fallback;
}
