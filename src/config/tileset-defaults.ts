import { normalizeHexColor } from './hex-color';
import {
  type BackgroundRemovalMode,
  PIXELHACK_TILESET_PATH,
  TILESET_BACKGROUND_REMOVAL_MODES,
  TILESET_BACKGROUND_TILE_IDS,
  TILESET_CHROMA_KEY_COLORS,
  TILESET_TILES_PER_ROW,
  TILESET_WEAPON_SPRITE_FLIP_X,
} from './tileset-table';
import {
  DEFAULT_TILE_SIZE,
  findTilesetByPath,
  stripTilesetVersionSuffix,
  type TilesetEntry,
} from './tilesets';

const DEFAULT_TILES_PER_ROW = 40;
const DEFAULT_TILESET_BACKGROUND_TILE_ID = 0;
const DEFAULT_TILESET_BACKGROUND_REMOVAL_MODE: BackgroundRemovalMode = 'tile';
const DEFAULT_WEAPON_SPRITE_FLIP_X = true;

export function getTilesetTilesPerRow(path: string): number {
  return TILESET_TILES_PER_ROW.get(path.trim()) ?? DEFAULT_TILES_PER_ROW;
}

/** The edge of a tile in pixels, from the width of the atlas image. */
export function computeTilesetTileSize(imageWidth: number, path: string): number {
  const width = Math.trunc(imageWidth);
  return width > 0 ? Math.max(1, Math.trunc(width / getTilesetTilesPerRow(path))) : DEFAULT_TILE_SIZE;
}

export function getTilesetDefaultBackgroundTileId(path: string): number {
  return findByLabel(TILESET_BACKGROUND_TILE_IDS, path) ?? DEFAULT_TILESET_BACKGROUND_TILE_ID;
}

export function getTilesetDefaultChromaKeyColor(path: string): string {
  return normalizeHexColor(findByLabel(TILESET_CHROMA_KEY_COLORS, path));
}

/** Built-in tilesets only: an upload may bear the name of one without being the same picture. */
function findByLabel<Value>(table: ReadonlyMap<string, Value>, path: string): Value | undefined {
  const entry = findBuiltinTileset(path);
  return entry && (table.get(stripTilesetVersionSuffix(entry.label)) ?? table.get(entry.label));
}

function findBuiltinTileset(path: string): TilesetEntry | undefined {
  const entry = findTilesetByPath(path);
  return entry?.source === 'builtin' ? entry : undefined;
}

export function getTilesetDefaultBackgroundRemovalMode(path: string): BackgroundRemovalMode {
  const entry = findBuiltinTileset(path);
  if (!entry) return DEFAULT_TILESET_BACKGROUND_REMOVAL_MODE;
  const listed = TILESET_BACKGROUND_REMOVAL_MODES.get(entry.path);
  if (listed) return listed;
  return /^assets\/(?:slashem|5\.0)\//.test(entry.path) ? 'solid' : DEFAULT_TILESET_BACKGROUND_REMOVAL_MODE;
}

/** Such a tileset keeps its backgrounds, whatever the player's options say. */
export function isTilesetBackgroundRemovalDisabled(path: string): boolean {
  return getTilesetDefaultBackgroundRemovalMode(path) === 'none';
}

export function getTilesetDefaultWeaponSpriteFlipX(path: string): boolean {
  return TILESET_WEAPON_SPRITE_FLIP_X.get(path.trim()) ?? DEFAULT_WEAPON_SPRITE_FLIP_X;
}

/** The one atlas that needs both ways of background removal, so its settings are not the player's. */
export function isPixelHackTileset(path: string): boolean {
  return path.trim() === PIXELHACK_TILESET_PATH;
}
