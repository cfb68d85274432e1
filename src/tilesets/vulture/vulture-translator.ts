import { VULTURE_TILE_SIZE } from '../../config/tilesets';
import { drawIsoFloorToTopDownTexture, drawSourcePicture, drawSpriteWithHotspot } from './tile-drawing';
import { VultureTileLookups, type VultureTileRequest, type VultureWallFaceRequest } from './tile-lookups';
import type { VultureTileLookup } from './tile-names';
import { VultureAssets, type VulturePicture } from './vulture-assets';

export type { VultureTileRequest, VultureWallFaceRequest } from './tile-lookups';
export type { VultureTileLookup } from './tile-names';

export interface VultureTranslatorOptions {
  /** Where the tileset's files lie. */
  dataRootUrl: string;
  /** Called when more can be drawn than before, or when something will never come; at most once a frame. */
  onAssetReady?: () => void;
  runtimeVersion?: string;
}

/** A square canvas to draw on. */
interface DrawingTarget {
  context: CanvasRenderingContext2D;
  /** Its side in pixels. */
  size: number;
}

/**
 * The isometric tileset for one game build: which of its pictures stands for what the game shows, and how that is
 * drawn. Nothing here fails: what has no picture, or none yet, gives null or false.
 */
export class VultureTilesetTranslator {
  readonly nominalTileSize = VULTURE_TILE_SIZE;
  private readonly assets: VultureAssets;
  private readonly lookups: VultureTileLookups;

  /** Loads nothing yet. */
  constructor({ dataRootUrl, onAssetReady = () => {}, runtimeVersion = '3.6.7' }: VultureTranslatorOptions) {
    this.assets = new VultureAssets(dataRootUrl.replace(/\/+$/, ''), onAssetReady);
    this.lookups = new VultureTileLookups(runtimeVersion);
  }

  // --- its files

  ensureAssetLoadingStarted(): void {
    this.assets.ensureAssetLoadingStarted();
  }

  /** Afterwards nothing that turns up on the map has to wait for its picture. */
  prefetch(): void {
    void this.assets.prefetch();
  }

  isAssetCompilationInProgress(): boolean {
    return this.assets.isAssetCompilationInProgress();
  }

  dispose(): void {
    this.assets.dispose();
  }

  // --- what the game tells

  setRuntimeObjectTileIndexByObjectId(tileIndices: readonly number[] | null): void {
    this.lookups.setRuntimeObjectTileIndexByObjectId(tileIndices);
  }

  // --- which picture

  resolveLookupForTile(request: VultureTileRequest): VultureTileLookup | null {
    this.assets.ensureAssetLoadingStarted();
    return this.assets.isReady ? this.lookups.resolveLookupForTile(request) : null;
  }

  resolveWallFaceLookup(request: VultureWallFaceRequest): VultureTileLookup | null {
    return this.lookups.resolveWallFaceLookup(request);
  }

  /** The ground under a door. */
  resolveDoorwayFloorLookup(x: number | null, y: number | null): VultureTileLookup {
    return this.lookups.resolveDoorwayFloorLookup(x, y);
  }

  /** The map symbol that a tile shows, as 3.6.7 counts them. */
  resolveCmapIndexForTileIndex(tileIndex: number): number | null {
    return this.lookups.resolveCmapIndexForTileIndex(tileIndex);
  }

  // --- drawing; what is on the canvas already stays beneath

  drawLookupTile({
    context,
    size,
    lookup,
    forBillboard,
  }: DrawingTarget & { lookup: VultureTileLookup; forBillboard: boolean }): boolean {
    const picture = this.findPicture(lookup);
    if (!picture) return false;
    if (lookup.projection === 'iso_floor' && !forBillboard) {
      drawIsoFloorToTopDownTexture(context, size, picture, lookup.category === 'floor');
    } else {
      drawSpriteWithHotspot(context, size, picture, forBillboard);
    }
    return true;
  }

  /** The picture as it was painted, alone on the canvas. */
  drawLookupSourcePreview({ context, size, lookup }: DrawingTarget & { lookup: VultureTileLookup }): boolean {
    const picture = this.findPicture(lookup);
    if (picture) drawSourcePicture(context, size, picture);
    return picture !== null;
  }

  /** It couldn't be drawn, but will be at any moment. */
  isOnItsWay({ category, name }: VultureTileLookup): boolean {
    return this.assets.isOnItsWay(category, name);
  }

  private findPicture({ category, name }: VultureTileLookup): VulturePicture | null {
    this.assets.ensureAssetLoadingStarted();
    return this.assets.findPicture(category, name);
  }
}
