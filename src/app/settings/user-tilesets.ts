/*
 * Prepares uploaded images for use as tilesets: it works out the tile size from the image, refuses
 * pictures that can't be an atlas, and keeps the name suffix uniform. Stored records can have
 * their size worked out again and are then reduced to the fields the tileset registry takes.
 * Nothing here writes to the database.
 */
import { computeTilesetTileSize } from '../../config/tileset-defaults';
import { DEFAULT_TILE_SIZE, type UserTilesetSource } from '../../config/tilesets';
import { getLocaleStrings } from '../../i18n/locale';
import { loadTilesetImage, measureImage } from '../../tilesets/atlas-image';
import type { UserTilesetLayoutVersion, UserTilesetRecord } from './user-tileset-store';

/** The layout that an upload is taken to have until the player says otherwise. */
export const DEFAULT_USER_TILESET_LAYOUT: UserTilesetLayoutVersion = '3.6.7';

/** In points: 10,000 tiles with 96 a side are 92 million. */
const LARGEST_TILESET = 100_000_000;
/** In pixels a side. */
const SMALLEST_TILE = 8;
/** The monsters alone are more in every layout. */
const FEWEST_ROWS = 9;

const USER_TILESET_SUFFIX = ' (user)';

export function stripUserTilesetSuffix(label: string): string {
  // Removes one suffix at the end, in any case: "Mine (USER) " gives "Mine".
  return label.replace(/\s*\(user\)\s*$/i, '').trim();
}

export function withUserTilesetSuffix(label: string): string {
  // Stripping first keeps the suffix from doubling, so "Mine" and "Mine (user)" both give "Mine
  // (user)".
  const name = stripUserTilesetSuffix(label);
  return name ? `${name}${USER_TILESET_SUFFIX}` : getLocaleStrings().app.tilesets.userTilesetSuffix;
}

export async function detectTilesetImageTileSize(image: Blob): Promise<number> {
  if (typeof window === 'undefined') return DEFAULT_TILE_SIZE;
  const texts = getLocaleStrings().app.tilesets;
  const address = URL.createObjectURL(image);
  try {
    // Measured before decoding, so that an oversized image is refused without being unpacked. A
    // failed measurement counts as 0 and passes the limit, leaving it to the decoding below to
    // report the unreadable image.
    const size = await measureImage(address).catch(() => 0);
    if (size > LARGEST_TILESET) throw new Error(texts.imageTooLarge);
    const { naturalWidth, naturalHeight } = await loadTilesetImage(address).catch(() => {
      throw new Error(texts.failedToReadImage);
    });
    const tileSize = computeTilesetTileSize(naturalWidth, '');
    // An image 640 wide with tiles of 16 needs a height of at least 144.
    if (tileSize < SMALLEST_TILE || naturalHeight < tileSize * FEWEST_ROWS) {
      throw new Error(texts.imageTooSmall);
    }
    return tileSize;
  } finally {
    // The address keeps the image in memory until it is revoked, so this also has to happen after
    // an error.
    URL.revokeObjectURL(address);
  }
}

/** An earlier release may have stored another size for the same image. */
export function refreshUserTilesetTileSizes(
  records: readonly UserTilesetRecord[],
): Promise<UserTilesetRecord[]> {
  // A record whose image can't be measured keeps its stored size, so one bad upload doesn't fail
  // the whole list.
  return Promise.all(
    records.map(async (record) => ({
      ...record,
      tileSize: await detectTilesetImageTileSize(record.blob).catch(() => record.tileSize),
    })),
  );
}

export function toUserTilesetRegistryEntries(records: readonly UserTilesetRecord[]): UserTilesetSource[] {
  return records.map(({ id, label, tileSize, tileLayoutVersion, blob }) => ({
    id,
    label,
    tileSize,
    tileLayoutVersion,
    blob,
  }));
}
