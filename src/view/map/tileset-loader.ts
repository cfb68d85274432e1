import type { ClientOptions } from '../../config/client-options';
import { findTilesetByPath, getTilesetAssetUrl, type TilesetEntry } from '../../config/tilesets';
import { loadTileGrid } from '../../tilesets/atlas-image';
import { type LoadedTileset, type PreparedTileset, prepareTileset } from '../../tilesets/loaded-tileset';
import { captureBackgroundTile } from '../../tilesets/tile-cutting';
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
  /** A load whose number is no longer this one changes nothing more. */
  private tilesetTextureLoadRequestId = 0;

  constructor(private readonly view: Pick<WorldView, 'core' | 'publisher'>) {}

  /** Another tileset was chosen, or the player's own one has another image. */
  isLoadDue({ tilesetPath }: ClientOptions): boolean {
    return getTilesetAssetUrl(tilesetPath) !== this.requestedUrl;
  }

  /**
   * An atlas takes its time, while the tileset before it stays. One that fails to load changes nothing. `onChange` is
   * called when there is another tileset, or none any more.
   */
  loadTilesetTexture({ tilesetPath, tilesetMode }: ClientOptions, onChange: () => void): void {
    this.tilesetTextureLoadRequestId += 1;
    this.requestedUrl = getTilesetAssetUrl(tilesetPath);
    const entry = findTilesetByPath(tilesetPath);
    if (!entry || entry.source === 'vulture') {
      this.loadedTileset = null;
      onChange();
      this.view.publisher.setTilesetCompilationLoadingVisible(false);
      return;
    }
    this.view.publisher.setTilesetCompilationLoadingVisible(tilesetMode === 'tiles');
    void this.loadAtlas(entry, this.tilesetTextureLoadRequestId, onChange);
  }

  private async loadAtlas(entry: TilesetEntry, requestId: number, onChange: () => void): Promise<void> {
    const isStale = () => requestId !== this.tilesetTextureLoadRequestId;
    try {
      const source = await loadTileGrid(entry);
      if (isStale()) return;
      const tileset = await prepareTileset(entry, source, this.view.core.resolveRuntimeVersion());
      if (isStale()) return;
      this.loadedTileset = this.addBackground(tileset);
      onChange();
    } catch (error) {
      if (isStale()) return;
      console.warn(`Failed to load tileset atlas: ${entry.path}`, error);
    }
    this.view.publisher.setTilesetCompilationLoadingVisible(false);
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
    this.loadedTileset = null;
  }
}
