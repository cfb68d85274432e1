import type { ClientOptions } from '../../config/client-options';
import { findTilesetByPath, getTilesetAssetUrl, type TilesetEntry } from '../../config/tilesets';
import { loadTileGrid } from '../../tilesets/atlas-image';
import { type LoadedTileset, type PreparedTileset, prepareTileset } from '../../tilesets/loaded-tileset';
import { captureBackgroundTile } from '../../tilesets/tile-cutting';
import { VultureTileset } from '../art/vulture/vulture-tileset';
import type { WorldView } from '../world-view';

/** Gets the tileset ready that the player has chosen. */
export class TilesetLoader {
  /**
   * Replaced as a whole, and only by a tileset that is ready. The atlas itself is never a texture: it may be larger
   * than the GPU takes.
   */
  loadedTileset: LoadedTileset | null = null;
  /** Of the image asked for last, whether it has arrived or not. */
  private requestedUrl: string | null = null;
  /** The isometric art has no atlas; while it is in use, `loadedTileset` is null. */
  vultureTileset: VultureTileset | null = null;
  /** A load whose number is no longer this one changes nothing more. */
  private tilesetTextureLoadRequestId = 0;

  constructor(private readonly view: Pick<WorldView, 'core' | 'frameClock' | 'publisher' | 'connection'>) {}

  /** Another tileset was chosen, or the player's own one has another image. */
  isLoadDue({ tilesetPath }: ClientOptions): boolean {
    return getTilesetAssetUrl(tilesetPath) !== this.requestedUrl;
  }

  /**
   * A tileset takes its time, while the one before it stays. One that fails to load changes nothing. `onChange` is
   * called when there is another tileset, or none any more, and when there is more of it to be seen.
   */
  loadTilesetTexture({ tilesetPath, tilesetMode }: ClientOptions, onChange: () => void): void {
    this.tilesetTextureLoadRequestId += 1;
    this.requestedUrl = getTilesetAssetUrl(tilesetPath);
    const entry = findTilesetByPath(tilesetPath);
    if (!entry) {
      this.replaceTileset(null, null);
      onChange();
      this.view.publisher.setTilesetCompilationLoadingVisible(false);
      return;
    }
    this.view.publisher.setTilesetCompilationLoadingVisible(tilesetMode === 'tiles');
    const requestId = this.tilesetTextureLoadRequestId;
    if (entry.source === 'vulture') void this.loadVultureTileset(entry, requestId, onChange);
    else void this.loadAtlas(entry, requestId, onChange);
  }

  private async loadAtlas(entry: TilesetEntry, requestId: number, onChange: () => void): Promise<void> {
    const isStale = () => requestId !== this.tilesetTextureLoadRequestId;
    try {
      const source = await loadTileGrid(entry);
      if (isStale()) return;
      const tileset = await prepareTileset(entry, source, this.view.core.resolveRuntimeVersion());
      if (isStale()) return;
      this.replaceTileset(this.addBackground(tileset), null);
      onChange();
    } catch (error) {
      if (isStale()) return;
      console.warn(`Failed to load tileset atlas: ${entry.path}`, error);
    }
    this.view.publisher.setTilesetCompilationLoadingVisible(false);
  }

  private async loadVultureTileset(
    { assetUrl }: TilesetEntry,
    requestId: number,
    onChange: () => void,
  ): Promise<void> {
    const { core, publisher, frameClock } = this.view;
    const isStale = () => requestId !== this.tilesetTextureLoadRequestId;
    const showChange = () => {
      onChange();
      // Only the frame that follows asks for the pictures of all that is seen.
      requestAnimationFrame(() => {
        if (isStale() || tileset.translator.isAssetCompilationInProgress()) return;
        publisher.setTilesetCompilationLoadingVisible(false);
        // Which shows again where the player aims.
        frameClock.requestFrame();
      });
    };
    const tileset = new VultureTileset(assetUrl, core.resolveRuntimeVersion(), showChange);
    await tileset.load();
    if (isStale()) {
      tileset.dispose();
      return;
    }
    this.replaceTileset(null, tileset);
    this.updateObjectTiles();
    showChange();
  }

  private replaceTileset(tileset: LoadedTileset | null, vultureTileset: VultureTileset | null): void {
    this.vultureTileset?.dispose();
    this.loadedTileset = tileset;
    this.vultureTileset = vultureTileset;
  }

  /** After the game has told which tile each object has. */
  updateObjectTiles(): void {
    const { runtimeObjectTileIndexByObjectId } = this.view.connection;
    this.vultureTileset?.translator.setRuntimeObjectTileIndexByObjectId(runtimeObjectTileIndexByObjectId);
  }

  /** Takes over changed settings, unless they are for a tileset that is still loading, or could not be loaded. */
  captureTilesetBackgroundReferenceTile(): void {
    const tileset = this.loadedTileset;
    const chosen = findTilesetByPath(this.view.core.clientOptions.tilesetPath);
    if (tileset && tileset.path === chosen?.path) this.loadedTileset = this.addBackground(tileset);
  }

  private addBackground(tileset: PreparedTileset): LoadedTileset {
    const { tilesetBackgroundTileId, tilesetBackgroundRemovalMode, tilesetSolidChromaKeyColorHex } =
      this.view.core.clientOptions;
    return {
      ...tileset,
      backgroundTile: captureBackgroundTile(tileset.source, tilesetBackgroundTileId),
      backgroundRemoval: { tilesetBackgroundRemovalMode, tilesetSolidChromaKeyColorHex },
    };
  }

  dispose(): void {
    this.tilesetTextureLoadRequestId += 1;
    this.view.publisher.setTilesetCompilationLoadingVisible(false);
    this.replaceTileset(null, null);
  }
}
