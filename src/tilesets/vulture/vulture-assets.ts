import { loadTilesetImage } from '../atlas-image';
import { VultureTileConfig, type VultureTileEntry } from './tile-config';

/** A picture that is ready to be drawn. */
export interface VulturePicture extends VultureTileEntry {
  image: HTMLImageElement;
}

/**
 * The files of the tileset. Each is asked for when something is first drawn with it, or a little ahead, and once only:
 * one that failed stays away.
 */
export class VultureAssets {
  private config: VultureTileConfig | 'unasked' | 'loading' | 'failed' = 'unasked';
  /** Nobody waits yet for what is fetched "ahead". */
  private readonly imageByUrl = new Map<string, HTMLImageElement | 'ahead' | 'loading' | 'failed'>();
  private pendingAssetReadyCallback = false;
  private disposed = false;

  /** `onAssetReady` hears that files arrived or failed for which somebody waits, once a frame however many they were. */
  constructor(
    private readonly dataRootUrl: string,
    private readonly onAssetReady: () => void,
  ) {}

  get isReady(): boolean {
    return this.config instanceof VultureTileConfig;
  }

  isAssetCompilationInProgress(): boolean {
    return this.config === 'loading' || [...this.imageByUrl.values()].includes('loading');
  }

  ensureAssetLoadingStarted(): void {
    if (this.config !== 'unasked' || this.disposed) return;
    this.config = 'loading';
    void this.loadConfig();
  }

  private async loadConfig(): Promise<void> {
    const configUrl = `${this.dataRootUrl}/config/vulture_tiles.conf`;
    try {
      const response = await fetch(configUrl);
      if (!response.ok) throw new Error(`HTTP ${response.status}`);
      const text = await response.text();
      if (this.disposed) return;
      this.config = new VultureTileConfig(text);
    } catch (error) {
      if (this.disposed) return;
      console.warn(`Failed to load Vulture tile config from '${configUrl}':`, error);
      this.config = 'failed';
    }
    this.notifyAssetReady();
  }

  /** Null for a name that has no picture, and while that is not here yet. */
  findPicture(category: string, name: string): VulturePicture | null {
    if (!(this.config instanceof VultureTileConfig)) return null;
    const entry = this.config.resolveTileEntry(category, name);
    const image = entry && this.getLoadedImage(this.resolveAssetUrl(entry.path));
    return image && { ...entry, image };
  }

  /** It has been asked for, and may still come. */
  isOnItsWay(category: string, name: string): boolean {
    if (!(this.config instanceof VultureTileConfig)) return false;
    const entry = this.config.resolveTileEntry(category, name);
    return entry !== null && this.imageByUrl.get(this.resolveAssetUrl(entry.path)) === 'loading';
  }

  /** One after the other, so that what is seen now goes first. */
  async fetchAhead(names: readonly { category: string; name: string }[]): Promise<void> {
    for (const { category, name } of names) {
      if (!(this.config instanceof VultureTileConfig)) return;
      const entry = this.config.resolveTileEntry(category, name);
      const url = entry && this.resolveAssetUrl(entry.path);
      if (!url || this.imageByUrl.has(url)) continue;
      this.imageByUrl.set(url, 'ahead');
      await this.loadImage(url);
    }
  }

  private resolveAssetUrl(path: string): string {
    return `${this.dataRootUrl}/${path.replaceAll('\\', '/').replace(/^\.?\//, '')}`;
  }

  private getLoadedImage(url: string): HTMLImageElement | null {
    const image = this.imageByUrl.get(url);
    if (!image || image === 'ahead') this.imageByUrl.set(url, 'loading');
    if (!image) void this.loadImage(url);
    return typeof image === 'object' ? image : null;
  }

  private async loadImage(url: string): Promise<void> {
    const image = await loadTilesetImage(url).catch(() => 'failed' as const);
    if (this.disposed) return;
    const isAwaited = this.imageByUrl.get(url) === 'loading';
    this.imageByUrl.set(url, image);
    if (isAwaited) this.notifyAssetReady();
  }

  private notifyAssetReady(): void {
    if (this.pendingAssetReadyCallback) return;
    this.pendingAssetReadyCallback = true;
    requestAnimationFrame(() => {
      this.pendingAssetReadyCallback = false;
      if (!this.disposed) this.onAssetReady();
    });
  }

  dispose(): void {
    this.disposed = true;
    this.config = 'unasked';
    this.imageByUrl.clear();
  }
}
