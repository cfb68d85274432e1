import { CanvasTexture, type Texture } from 'three';
import { isPixelHackTileset } from '../../config/tileset-defaults';
import { DEFAULT_TILE_SIZE } from '../../config/tilesets';
import { unmapLegacyTileIndex } from '../../glyphs/legacy-tile-remap';
import type { WorldView } from '../world-view';
import { applySolidColorChromaKey, applyTilesetBackgroundRemoval } from './background-removal';
import { createDrawingContext } from './drawing-context';
import { drawGlyphTextureToCanvas, type GlyphPicture, getGlyphPictureKey } from './glyph-picture';
import {
  acquireSharedTexture,
  releaseSharedTexture,
  type SharedTexture,
  type SharedTextures,
} from './shared-textures';
import { drawTileOfGrid } from './tile-grid';

const GLYPH_TEXTURE_SIZE = 256;

/** A tile of the tileset; the captured background tile goes before the number. */
export interface TileArt {
  tileIndex: number;
  useBackgroundReferenceTile?: boolean;
}

export interface TilePicture extends TileArt {
  /** Painted beneath a tile with see-through parts. */
  floorUnderlay?: TileArt | null;
  /** From 0, black, to 1, as it is. */
  darkenFactor?: number;
  /** Leave out the background that the tile was drawn on, as far as the player's settings want that. */
  isCutOut?: boolean;
}

/** Paints the textures of cells and sprites. */
export class TileTextures {
  /** What cells show, by all that went into the picture. */
  readonly glyphTextureCache: SharedTextures = new Map();

  constructor(private readonly view: Pick<WorldView, 'core' | 'stage' | 'tilesetLoader'>) {}

  /** What is still shown lives on until it is given back. */
  clearLevel(): void {
    this.glyphTextureCache.clear();
  }

  acquireGlyphTexture(key: string, createTexture: () => Texture): SharedTexture {
    return acquireSharedTexture(this.glyphTextureCache, key, createTexture);
  }

  releaseGlyphTexture(shared: SharedTexture): void {
    releaseSharedTexture(this.glyphTextureCache, shared);
  }

  acquireTilePicture(picture: TilePicture): SharedTexture {
    return this.acquireGlyphTexture(this.getTilePictureKey(picture), () => this.createTileTexture(picture));
  }

  acquireGlyphPicture(picture: GlyphPicture): SharedTexture {
    return this.acquireGlyphTexture(getGlyphPictureKey(picture), () => this.createGlyphTexture(picture));
  }

  /** Names all that the picture is made from, but for the tileset: a change of that empties the caches. */
  getTilePictureKey(picture: TilePicture): string {
    const { floorUnderlay, darkenFactor = 1, isCutOut = false } = picture;
    return [
      `tile:${this.getTileArtKey(picture)}`,
      `under:${floorUnderlay ? this.getTileArtKey(floorUnderlay) : 'none'}`,
      `bg:${isCutOut ? this.getBackgroundRemovalKey() : 'kept'}`,
      darkenFactor.toFixed(3),
    ].join('|');
  }

  private getTileArtKey({ tileIndex, useBackgroundReferenceTile }: TileArt): string {
    const { tilesetBackgroundTileId } = this.view.core.clientOptions;
    return useBackgroundReferenceTile ? `background ${tilesetBackgroundTileId}` : String(tileIndex);
  }

  private getBackgroundRemovalKey(): string {
    const { tilesetBackgroundRemovalMode, tilesetBackgroundTileId, tilesetSolidChromaKeyColorHex } =
      this.view.core.clientOptions;
    return `${tilesetBackgroundRemovalMode} ${tilesetBackgroundTileId} ${tilesetSolidChromaKeyColorHex}`;
  }

  createTileTexture(picture: TilePicture): CanvasTexture {
    const { core, stage, tilesetLoader } = this.view;
    const { floorUnderlay, darkenFactor = 1 } = picture;
    const isCutOut = picture.isCutOut === true && core.clientOptions.tilesetBackgroundRemovalMode !== 'none';
    const size = tilesetLoader.loadedTileset?.atlas.tileSize ?? DEFAULT_TILE_SIZE;
    const context = createDrawingContext('tile texture canvas', {
      width: size,
      height: size,
      willReadFrequently: picture.isCutOut,
    });
    this.drawTileArt(context, picture);
    if (isCutOut) this.applyTilesetBillboardBackgroundRemoval(context, size);
    if (floorUnderlay) {
      context.globalCompositeOperation = 'destination-over';
      this.drawTileArt(context, floorUnderlay);
    }
    if (darkenFactor < 1) {
      // What was cut out must stay see-through.
      context.globalCompositeOperation = isCutOut ? 'source-atop' : 'source-over';
      context.fillStyle = `rgba(0, 0, 0, ${1 - darkenFactor})`;
      context.fillRect(0, 0, size, size);
    }
    const texture = new CanvasTexture(context.canvas);
    stage.configureTilesetTextureSampling(texture);
    return texture;
  }

  private drawTileArt(context: CanvasRenderingContext2D, art: TileArt): void {
    const { loadedTileset, tilesetBackgroundReferenceTileCanvas } = this.view.tilesetLoader;
    if (art.useBackgroundReferenceTile && tilesetBackgroundReferenceTileCanvas) {
      context.drawImage(tilesetBackgroundReferenceTileCanvas, 0, 0);
    } else if (loadedTileset) {
      drawTileOfGrid(context, loadedTileset.atlas, art.tileIndex);
    }
  }

  private applyTilesetBillboardBackgroundRemoval(context: CanvasRenderingContext2D, size: number): void {
    const { tilesetPath, tilesetBackgroundRemovalMode, tilesetSolidChromaKeyColorHex } =
      this.view.core.clientOptions;
    const { tilesetBackgroundReferenceTilePixels } = this.view.tilesetLoader;
    const image = context.getImageData(0, 0, size, size);
    // The tiles of this set were drawn on two backgrounds.
    const isPixelHack = isPixelHackTileset(tilesetPath);
    if (tilesetBackgroundRemovalMode === 'tile' && tilesetBackgroundReferenceTilePixels) {
      applyTilesetBackgroundRemoval(image.data, tilesetBackgroundReferenceTilePixels, isPixelHack);
    }
    if (tilesetBackgroundRemovalMode === 'solid' || isPixelHack) {
      applySolidColorChromaKey(image.data, tilesetSolidChromaKeyColorHex);
    }
    context.putImageData(image, 0, 0);
  }

  createGlyphTexture(picture: GlyphPicture): CanvasTexture {
    const size = GLYPH_TEXTURE_SIZE;
    const context = createDrawingContext('glyph texture canvas', { width: size, height: size });
    drawGlyphTextureToCanvas(context, size, picture);
    const texture = new CanvasTexture(context.canvas);
    texture.anisotropy = this.view.stage.resolveTextureAnisotropyLevel();
    return texture;
  }

  /** In the tile layout of the game build. */
  resolveTilesetBackgroundReferenceTileIndex(): number {
    return this.resolveOverrideTileIndexForRuntime(this.view.core.clientOptions.tilesetBackgroundTileId);
  }

  /** The player chose the number by looking at the image as loaded. */
  resolveOverrideTileIndexForRuntime(tileIndex: number): number {
    const { loadedTileset } = this.view.tilesetLoader;
    const isRearranged = loadedTileset !== null && loadedTileset.atlas !== loadedTileset.source;
    return isRearranged ? unmapLegacyTileIndex(tileIndex) : tileIndex;
  }
}
