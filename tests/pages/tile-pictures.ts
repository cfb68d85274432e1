/*
 * Puts three checks on `window`: one scans the monster sprites of a tileset, one compares a sprite
 * with the interface's icon of the same tile, one reads a single pixel. Each opens its tileset
 * anew through the real loader, paints from the resulting art object and examines the bytes of the
 * `ImageData`. Nothing is kept here between calls, but opening a tileset also sets the active
 * glyph catalog, on which the glyph lookups depend.
 */
import './at-site-root';
import { renderAtlasTileDataUrl } from '../../src/app/tiles/atlas-tile-images';
import { loadTileAtlas } from '../../src/app/tiles/tileset-atlas';
import type { ClientOptions } from '../../src/config/client-options';
import { normalizeClientOptions } from '../../src/config/client-options-normaliser';
import type { RuntimeVersion } from '../../src/config/runtime-version';
import { DEFAULT_TILESET_PATH } from '../../src/config/tileset-table';
import {
  getGlyphCatalogEntry,
  getGlyphKindRange,
  setActiveGlyphCatalog,
} from '../../src/glyphs/glyph-registry';
import { createDrawingContext, readPixels } from '../../src/tilesets/drawing-context';
import { measurePictureContent } from '../../src/view/art/sprite-picture';
import { TileAtlasArt, type TilePicture } from '../../src/view/art/tile-atlas-art';
import { TilesetLoader } from '../../src/view/map/tileset-loader';
import type { WorldView } from '../../src/view/world-view';

// Paints tiles of the real tilesets and tells what is in the pictures.

async function openTileset(
  runtimeVersion: RuntimeVersion,
  tilesetPath: string,
  options: Partial<ClientOptions> = {},
): Promise<TileAtlasArt> {
  await setActiveGlyphCatalog(runtimeVersion);
  const clientOptions = { ...normalizeClientOptions({ tilesetPath }), ...options };
  // The loader gets only these two parts of a view, and the cast hides that from the compiler. Any
  // other member it comes to read is undefined until it is added here.
  const loader = new TilesetLoader({
    core: { clientOptions, resolveRuntimeVersion: () => runtimeVersion },
    publisher: { setTilesetCompilationLoadingVisible: () => {} },
  } as unknown as WorldView);
  await new Promise<void>((resolve) => loader.loadTilesetTexture(clientOptions, resolve));
  if (!loader.loadedTileset) throw new Error(`No tileset: ${tilesetPath}`);
  return new TileAtlasArt(loader.loadedTileset, clientOptions);
}

function paint(art: TileAtlasArt, tile: TilePicture): ImageData {
  return readPixels(art.pictureTile(tile).paint().canvas);
}

/**
 * A pixel has four bytes, and the last of them, at index 3, 7, 11 and so on, is its alpha.
 */
const countPixels = ({ data }: ImageData, isCounted: (alpha: number) => boolean) =>
  data.filter((value, i) => i % 4 === 3 && isCounted(value)).length;

const testWindow = {
  /** The monsters whose sprite is empty, or is still a full square. */
  async findBadSprites(runtimeVersion: RuntimeVersion, tilesetPath: string): Promise<number[]> {
    const art = await openTileset(runtimeVersion, tilesetPath);
    // Without a range for monsters both bounds are 0, so no glyph is painted and the result is
    // empty.
    const { start, endExclusive } = getGlyphKindRange('mon') ?? { start: 0, endExclusive: 0 };
    const glyphs = Array.from({ length: endExclusive - start }, (_, i) => start + i);
    return glyphs.filter((glyph) => {
      const tileIndex = getGlyphCatalogEntry(glyph)?.tileIndex ?? -1;
      const sprite = paint(art, { tileIndex, isCutOut: true });
      const { width } = measurePictureContent(sprite);
      // For a sprite of 32 by 32 pixels the limit is 921.6, so 922 pixels that aren't fully
      // transparent make it a full square.
      return width < 0.15 || countPixels(sprite, (alpha) => alpha > 0) > 0.9 * sprite.width * sprite.height;
    });
  },

  /** How much of a tile's sprite differs from its icon in the interface, as a share of the tile. */
  async compareWithIcon(tileIndex: number, tilesetBackgroundTileId: number): Promise<number> {
    const options = { tilesetBackgroundTileId, tilesetBackgroundRemovalMode: 'tile' } as const;
    const art = await openTileset('3.6.7', DEFAULT_TILESET_PATH, options);
    const sprite = paint(art, { tileIndex, isCutOut: true });
    const removal = { ...normalizeClientOptions({ tilesetPath: DEFAULT_TILESET_PATH }), ...options };
    const icon = new Image();
    icon.src = renderAtlasTileDataUrl(await loadTileAtlas(DEFAULT_TILESET_PATH), tileIndex, removal) ?? '';
    // Until it is decoded, the image may have no size and no pixels to draw.
    await icon.decode();
    const context = createDrawingContext('test icon', icon);
    context.drawImage(icon, 0, 0);
    const { data } = readPixels(context.canvas);
    // Bytes are compared, not pixels: a pixel that differs only in red counts as a quarter.
    return data.filter((value, i) => value !== sprite.data[i]).length / data.length;
  },

  /** Red, green, blue and alpha of one pixel. */
  async readPixel(
    runtimeVersion: RuntimeVersion,
    tilesetPath: string,
    picture: TilePicture,
    [x, y]: [number, number],
  ): Promise<number[]> {
    const image = paint(await openTileset(runtimeVersion, tilesetPath), picture);
    // Rows follow each other from the top: in a picture 32 wide, x 3 and y 2 give (2 * 32 + 3) * 4
    // = 268.
    const offset = (y * image.width + x) * 4;
    return [...image.data.slice(offset, offset + 4)];
  },
};
export type TilePicturesTestWindow = typeof testWindow;
Object.assign(window, testWindow);
