import '../../src/view/scene/display-color';

import { normalizeClientOptions } from '../../src/config/client-options-normaliser';
import type { RuntimeVersion } from '../../src/config/runtime-version';
import {
  getGlyphCatalogEntry,
  getGlyphKindRange,
  setActiveGlyphCatalog,
} from '../../src/glyphs/glyph-registry';
import { measurePictureContent } from '../../src/view/entities/billboard-picture';
import { readPixels } from '../../src/view/map/drawing-context';
import { type TilePicture, TileTextures } from '../../src/view/map/tile-textures';
import { TilesetLoader } from '../../src/view/map/tileset-loader';
import type { WorldView } from '../../src/view/world-view';

// Paints tiles of the real tilesets and tells what is in the pictures.

// Tilesets lie beside the client's own page.
document.head.append(Object.assign(document.createElement('base'), { href: '../../' }));

async function openTileset(runtimeVersion: RuntimeVersion, tilesetPath: string): Promise<TileTextures> {
  await setActiveGlyphCatalog(runtimeVersion);
  const core = {
    clientOptions: normalizeClientOptions({ tilesetPath }),
    resolveRuntimeVersion: () => runtimeVersion,
  };
  const nothing = { clearLevel: () => {}, refreshTilesFromStateCache: () => {} };
  const parts = {
    core,
    stage: { configureTilesetTextureSampling: () => {} },
    tileUpdateQueue: nothing,
    glyphMaterials: nothing,
    tileTextures: nothing,
    entityBillboards: nothing,
  };
  return new Promise((resolve) => {
    const publisher = {
      setTilesetCompilationLoadingVisible: (isVisible: boolean) => {
        if (!isVisible) resolve(new TileTextures({ ...parts, tilesetLoader } as unknown as WorldView));
      },
    };
    const tilesetLoader = new TilesetLoader({ ...parts, publisher } as unknown as WorldView);
    tilesetLoader.loadTilesetTexture(core.clientOptions);
  });
}

function paint(textures: TileTextures, picture: TilePicture): ImageData {
  return readPixels(textures.createTileTexture(picture).image);
}

const countPixels = ({ data }: ImageData, isCounted: (alpha: number) => boolean) =>
  data.filter((value, i) => i % 4 === 3 && isCounted(value)).length;

const testWindow = {
  /** The monsters whose sprite is empty, or is still a full square. */
  async findBadSprites(runtimeVersion: RuntimeVersion, tilesetPath: string): Promise<number[]> {
    const textures = await openTileset(runtimeVersion, tilesetPath);
    const { start, endExclusive } = getGlyphKindRange('mon') ?? { start: 0, endExclusive: 0 };
    const glyphs = Array.from({ length: endExclusive - start }, (_, i) => start + i);
    return glyphs.filter((glyph) => {
      const tileIndex = getGlyphCatalogEntry(glyph)?.tileIndex ?? -1;
      const sprite = paint(textures, { tileIndex, isCutOut: true });
      const { width } = measurePictureContent(sprite);
      return width < 0.15 || countPixels(sprite, (alpha) => alpha > 0) > 0.9 * sprite.width * sprite.height;
    });
  },

  /** Red, green, blue and alpha of one pixel. */
  async readPixel(
    runtimeVersion: RuntimeVersion,
    tilesetPath: string,
    picture: TilePicture,
    [x, y]: [number, number],
  ): Promise<number[]> {
    const image = paint(await openTileset(runtimeVersion, tilesetPath), picture);
    const offset = (y * image.width + x) * 4;
    return [...image.data.slice(offset, offset + 4)];
  },
};
export type TilePicturesTestWindow = typeof testWindow;
Object.assign(window, testWindow);
