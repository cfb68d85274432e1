import type { ClientOptions } from '../../config/client-options';
import { computeTilesetTileSize } from '../../config/tileset-defaults';
import type { TileLayoutVersion } from '../../config/tileset-table';
import { findTilesetByPath, findTilesetPathFor50Layout, type TilesetEntry } from '../../config/tilesets';
import { needsLegacyTileRemap } from '../../glyphs/legacy-tile-remap';
import type { WorldView } from '../world-view';
import { createDrawingContext } from './drawing-context';
import { compileLegacyTilesetAtlasToNh5 } from './legacy-atlas';
import { createTileGrid, drawTileOfGrid, hasTile, type TileGrid } from './tile-grid';

/** All that belongs to the tileset on screen. */
interface LoadedTileset {
  /** From which tiles are cut. */
  atlas: TileGrid;
  layoutVersion: TileLayoutVersion;
  /** As loaded; another one than `atlas` where that was put together for the game build. */
  source: TileGrid;
}

type LoaderParts = Pick<
  WorldView,
  'core' | 'publisher' | 'tileUpdateQueue' | 'tileTextures' | 'glyphMaterials' | 'entityBillboards'
>;

/** Gets the tileset ready that the player has chosen. */
export class TilesetLoader {
  /**
   * Replaced as a whole, and only by a tileset that is ready. The atlas itself is never a texture: it may be larger
   * than the GPU takes.
   */
  loadedTileset: LoadedTileset | null = null;
  /** The tile that shows nothing but background, cut from the image as loaded. */
  tilesetBackgroundReferenceTileCanvas: HTMLCanvasElement | null = null;
  /** Its pixels: red, green, blue and alpha, row by row. */
  tilesetBackgroundReferenceTilePixels: Uint8ClampedArray | null = null;
  /** A load whose number is no longer this one changes nothing more. */
  private tilesetTextureLoadRequestId = 0;

  constructor(private readonly view: LoaderParts) {}

  /** Without a tileset the map shows characters, whatever the player chose. */
  get isTileArtReady(): boolean {
    return this.view.core.clientOptions.tilesetMode === 'tiles' && this.loadedTileset !== null;
  }

  get loadedTilesetTileLayoutVersion(): TileLayoutVersion {
    return this.loadedTileset?.layoutVersion ?? 'unknown';
  }

  /** While an atlas loads, the previous tileset stays in use; it also stays when loading fails. */
  loadTilesetTexture({ tilesetPath, tilesetMode }: ClientOptions): void {
    this.tilesetTextureLoadRequestId += 1;
    const entry = findTilesetByPath(tilesetPath);
    if (!entry || entry.source === 'vulture') {
      this.replaceTileset(null);
      this.view.publisher.setTilesetCompilationLoadingVisible(false);
      return;
    }
    this.view.publisher.setTilesetCompilationLoadingVisible(tilesetMode === 'tiles');
    void this.loadAtlas(entry, this.tilesetTextureLoadRequestId);
  }

  private async loadAtlas(entry: TilesetEntry, requestId: number): Promise<void> {
    const isStale = () => requestId !== this.tilesetTextureLoadRequestId;
    try {
      const source = await loadTileGrid(entry);
      if (isStale()) return;
      const tileset = await this.prepareTileset(entry, source);
      if (isStale()) return;
      this.replaceTileset(tileset);
    } catch (error) {
      if (isStale()) return;
      console.warn(`Failed to load tileset atlas: ${entry.path}`, error);
    }
    this.view.publisher.setTilesetCompilationLoadingVisible(false);
  }

  private async prepareTileset(
    { path, tileLayoutVersion }: TilesetEntry,
    source: TileGrid,
  ): Promise<LoadedTileset> {
    const runtimeVersion = this.view.core.resolveRuntimeVersion();
    if (!needsLegacyTileRemap(runtimeVersion, source.tileCount, tileLayoutVersion)) {
      return { atlas: source, layoutVersion: tileLayoutVersion, source };
    }
    const atlas = compileLegacyTilesetAtlasToNh5(source, await loadFuseBase(path));
    return { atlas, layoutVersion: '5.0', source };
  }

  private replaceTileset(tileset: LoadedTileset | null): void {
    this.loadedTileset = tileset;
    this.captureTilesetBackgroundReferenceTile();
    this.invalidateTilesetDependentCaches();
    this.view.tileUpdateQueue.refreshTilesFromStateCache();
  }

  /** The player chose the tile by looking at the image as loaded. */
  captureTilesetBackgroundReferenceTile(): void {
    this.tilesetBackgroundReferenceTileCanvas = null;
    this.tilesetBackgroundReferenceTilePixels = null;
    const source = this.loadedTileset?.source;
    const tileIndex = this.view.core.clientOptions.tilesetBackgroundTileId;
    if (!source || !hasTile(source, tileIndex)) return;
    const size = source.tileSize;
    const context = createDrawingContext('background tile canvas', {
      width: size,
      height: size,
      willReadFrequently: true,
    });
    drawTileOfGrid(context, source, tileIndex);
    // Tile 0, a monster, means that no background was chosen: the colour in the tile's corner stands for it.
    if (tileIndex === 0) fillWithCorner(context, size);
    this.tilesetBackgroundReferenceTileCanvas = context.canvas;
    this.tilesetBackgroundReferenceTilePixels = context.getImageData(0, 0, size, size).data;
  }

  /** For changes of what all pictures are made from. The cells must be drawn again afterwards. */
  invalidateTilesetDependentCaches(): void {
    this.view.glyphMaterials.clearLevel();
    this.view.tileTextures.clearLevel();
    this.invalidateBillboardTextureCaches();
  }

  invalidateBillboardTextureCaches(): void {
    this.view.entityBillboards.clearLevel();
  }

  dispose(): void {
    this.tilesetTextureLoadRequestId += 1;
    this.loadedTileset = null;
    this.tilesetBackgroundReferenceTileCanvas = null;
    this.tilesetBackgroundReferenceTilePixels = null;
  }
}

function fillWithCorner(context: CanvasRenderingContext2D, size: number): void {
  context.globalCompositeOperation = 'copy';
  context.drawImage(context.canvas, 0, 0, 1, 1, 0, 0, size, size);
}

async function loadTileGrid({ path, assetUrl }: TilesetEntry): Promise<TileGrid> {
  const image = await loadTilesetImage(assetUrl || path);
  return createTileGrid(image, computeTilesetTileSize(image.width, path));
}

async function loadTilesetImage(url: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = url;
  try {
    await image.decode();
  } catch (error) {
    throw new Error(`Failed to load tileset atlas image: ${url}`, { cause: error });
  }
  return image;
}

/** The same art drawn for the "5.0" layout. It only adds to an atlas that can do without. */
async function loadFuseBase(path: string): Promise<TileGrid | null> {
  const entry = findTilesetByPath(findTilesetPathFor50Layout(path));
  if (!entry) return null;
  try {
    return await loadTileGrid(entry);
  } catch (error) {
    console.warn(`Failed to load fuse base tileset atlas: ${entry.path}`, error);
    return null;
  }
}
