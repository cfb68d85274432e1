import type { ClientOptions } from './client-options';
import { isRuntimeVersion, type RuntimeVersion } from './runtime-version';
import {
  BUILTIN_TILESET_DEFINITIONS,
  type BuiltinTilesetDefinition,
  DEFAULT_TILESET_PATH,
  DEFAULT_TILESET_PATHS_BY_RUNTIME,
  type TileLayoutVersion,
} from './tileset-table';

export interface TilesetEntry {
  /** Registry key: an asset path, "user:" and an upload's id, or "vulture:" and a data root. */
  readonly path: string;
  readonly label: string;
  /** Edge of a tile as shown to the player, in pixels; the atlas loader measures the image itself. */
  readonly tileSize: number;
  readonly source: 'builtin' | 'user' | 'vulture';
  /** Address of the atlas image, relative to the page; for Vulture art the folder of its data. */
  readonly assetUrl: string;
  readonly tileLayoutVersion: TileLayoutVersion;
}

/** What the registry reads of a stored upload. */
export interface UserTilesetSource {
  readonly id: string;
  readonly label?: string | null;
  readonly tileSize?: number;
  readonly tileLayoutVersion?: string;
  readonly blob?: Blob | null;
}

export const DEFAULT_TILE_SIZE = 32;
export const USER_TILESET_PATH_PREFIX = 'user:';
const VULTURE_TILESET_PATH_PREFIX = 'vulture:';
const VULTURE_TILESET_LABEL = 'Vulture (isometric)';
const VULTURE_DEFAULT_DATA_ROOT = 'assets/vulture/win/vulture/gamedata';
export const VULTURE_TILE_SIZE = 112;

/** Which layouts a build can draw. The view rebuilds a 3.6.7 atlas into the numbering of the 5.0 build. */
const LAYOUTS_BY_RUNTIME: Readonly<Record<RuntimeVersion, readonly TileLayoutVersion[]>> = {
  '3.6.7': ['3.6.7'],
  '5.0': ['3.6.7', '5.0'],
  slashem: ['slashem', '3.4.3'],
};

export const BUILTIN_TILESETS: readonly TilesetEntry[] = [
  ...BUILTIN_TILESET_DEFINITIONS.map(createBuiltinTilesetEntry),
  createVultureTilesetEntry(getVultureTilesetPath('')),
];

/** The player's uploads; replaced only as a whole, by registerUserTilesets. */
export let userTilesets: readonly TilesetEntry[] = [];
/** Every tileset, the built-in ones first: where several would do, the first in this order is taken. */
let tilesetRegistry: readonly TilesetEntry[] = BUILTIN_TILESETS;
let knownTilesetsByPath: ReadonlyMap<string, TilesetEntry> = indexByPath(tilesetRegistry);

function rebuildTilesetRegistry(): void {
  tilesetRegistry = [...BUILTIN_TILESETS, ...userTilesets];
  knownTilesetsByPath = indexByPath(tilesetRegistry);
}

function indexByPath(entries: readonly TilesetEntry[]): ReadonlyMap<string, TilesetEntry> {
  return new Map(entries.map((entry) => [entry.path, entry]));
}

function createBuiltinTilesetEntry(definition: BuiltinTilesetDefinition): TilesetEntry {
  return { ...definition, source: 'builtin', assetUrl: definition.path };
}

// Layouts and labels

function normalizeUserTileLayoutVersion(value: unknown): TileLayoutVersion {
  return value === 'slashem' || value === '5.0' || value === '3.6.7' || value === '3.4.3' ? value : 'unknown';
}

function isTileLayoutCompatible(layout: TileLayoutVersion, runtime: RuntimeVersion): boolean {
  if (layout === 'unknown') return true;
  return isRuntimeVersion(runtime) && LAYOUTS_BY_RUNTIME[runtime].includes(layout);
}

function isTilesetCompatibleWithRuntime(entry: TilesetEntry, runtime: RuntimeVersion): boolean {
  return isTileLayoutCompatible(entry.tileLayoutVersion, runtime);
}

/** "Nevanda (3.4.3)" becomes "Nevanda". */
export function stripTilesetVersionSuffix(label: string): string {
  return label.trim().replace(/\s+\(\d+(?:\.\d+)*\)$/, '');
}

function isSameArt(label: string, otherLabel: string): boolean {
  return (
    stripTilesetVersionSuffix(label).toLowerCase() === stripTilesetVersionSuffix(otherLabel).toLowerCase()
  );
}

function findCompatibleTilesetByLabel(label: string, runtime: RuntimeVersion): TilesetEntry | null {
  return listTilesetsForRuntime(runtime).find((entry) => isSameArt(entry.label, label)) ?? null;
}

/** The 5.0 atlas of the same art, on which the view rebuilds a 3.6.7 atlas for the 5.0 build. */
export function findTilesetPathFor50Layout(path: string): string | null {
  const entry = findTilesetByPath(path);
  if (entry?.tileLayoutVersion !== '3.6.7') return null;
  const counterpart = tilesetRegistry.find(
    (candidate) => candidate.tileLayoutVersion === '5.0' && isSameArt(candidate.label, entry.label),
  );
  return counterpart?.path ?? null;
}

// Lookup

export function findTilesetByPath(path: unknown): TilesetEntry | null {
  if (typeof path !== 'string') return null;
  const registered = knownTilesetsByPath.get(path.trim());
  if (registered) return registered;
  return isVultureTilesetPath(path) ? createVultureTilesetEntry(path) : null;
}

export function isKnownTilesetPath(path: unknown): boolean {
  return findTilesetByPath(path) !== null;
}

export function getTilesetAssetUrl(path: unknown): string | null {
  return findTilesetByPath(path)?.assetUrl.trim() || null;
}

export function listTilesetsForRuntime(runtime: RuntimeVersion): TilesetEntry[] {
  return tilesetRegistry.filter((entry) => isTilesetCompatibleWithRuntime(entry, runtime));
}

export function getDefaultTilesetPathForRuntime(runtime: RuntimeVersion): string {
  const preferredPath = DEFAULT_TILESET_PATHS_BY_RUNTIME[runtime];
  const preferred = BUILTIN_TILESETS.find((entry) => entry.path === preferredPath);
  return (preferred ?? listTilesetsForRuntime(runtime)[0])?.path ?? DEFAULT_TILESET_PATH;
}

/** Carries a chosen tileset over to a build: itself, the same art in another layout, or the build's default. */
export function resolveTilesetPathForRuntime(path: string, runtime: RuntimeVersion): string {
  const entry = findTilesetByPath(path);
  // The general default means that the player never chose: the build's own default suits better.
  if (!entry || entry.path === DEFAULT_TILESET_PATH) return getDefaultTilesetPathForRuntime(runtime);
  if (isTilesetCompatibleWithRuntime(entry, runtime)) return entry.path;
  return findCompatibleTilesetByLabel(entry.label, runtime)?.path ?? getDefaultTilesetPathForRuntime(runtime);
}

// Vulture art

function normalizeVultureDataRoot(text: string): string {
  return text.trim().replaceAll('\\', '/').replace(/\/+$/, '') || VULTURE_DEFAULT_DATA_ROOT;
}

export function getVultureTilesetPath(root: string): string {
  return `${VULTURE_TILESET_PATH_PREFIX}${normalizeVultureDataRoot(root)}`;
}

export function isVultureTilesetPath(path: string): boolean {
  return path.trim().startsWith(VULTURE_TILESET_PATH_PREFIX);
}

export function isVultureTilesActive(options: ClientOptions): boolean {
  return options.tilesetMode === 'tiles' && isVultureTilesetPath(options.tilesetPath);
}

function createVultureTilesetEntry(path: string): TilesetEntry {
  const key = path.trim();
  return {
    path: key,
    label: VULTURE_TILESET_LABEL,
    tileSize: VULTURE_TILE_SIZE,
    source: 'vulture',
    assetUrl: normalizeVultureDataRoot(key.slice(VULTURE_TILESET_PATH_PREFIX.length)),
    tileLayoutVersion: '3.6.7',
  };
}

// Uploads

export function getUserTilesetPath(id: string): string {
  return `${USER_TILESET_PATH_PREFIX}${id.trim()}`;
}

function formatUserTilesetLabel(label: string): string {
  const name = label.trim() || 'User Tileset';
  return /\(user\)$/i.test(name) ? name : `${name} (user)`;
}

/**
 * Replaces all uploads. Client options must be normalised again afterwards: what they say of an upload is
 * dropped while the registry does not know it.
 */
export function registerUserTilesets(records: readonly UserTilesetSource[]): void {
  for (const entry of userTilesets) releaseImageUrl(entry.assetUrl);

  const uploads = new Map<string, TilesetEntry>();
  for (const record of records) {
    const path = getUserTilesetPath(record.id);
    if (path === USER_TILESET_PATH_PREFIX || uploads.has(path)) continue;
    uploads.set(path, {
      path,
      label: formatUserTilesetLabel(record.label ?? path),
      tileSize: normalizeTileSize(record.tileSize),
      source: 'user',
      assetUrl: createImageUrl(record.blob),
      tileLayoutVersion: normalizeUserTileLayoutVersion(record.tileLayoutVersion),
    });
  }
  userTilesets = [...uploads.values()];
  rebuildTilesetRegistry();
}

function normalizeTileSize(size: number | undefined): number {
  return size !== undefined && Number.isFinite(size) ? Math.max(1, Math.trunc(size)) : DEFAULT_TILE_SIZE;
}

function createImageUrl(blob: Blob | null | undefined): string {
  return blob && typeof URL.createObjectURL === 'function' ? URL.createObjectURL(blob) : '';
}

function releaseImageUrl(url: string): void {
  if (!url.startsWith('blob:')) return;
  try {
    URL.revokeObjectURL(url);
  } catch {
    // Then the browser releases the image when the page closes.
  }
}
