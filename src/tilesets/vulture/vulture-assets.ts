import { loadTilesetImage } from '../atlas-image';
import { VultureTileConfig, type VultureTileEntry } from './tile-config';

/** A picture that is ready to be drawn. */
export interface VulturePicture extends VultureTileEntry {
  image: HTMLImageElement;
}

/** In this order: a ray is gone before a picture that is asked for then has arrived, and statues can wait. */
const PREFETCHED_CATEGORIES = ['misc', 'explosion', 'monster', 'object', 'statue'];
/** A browser fetches six files at a time, and what is seen now must not wait for these. */
const PREFETCHES_AT_ONCE = 3;
/** In milliseconds: for longer, nobody is to be missing on the map. */
const LONGEST_ABSENCE = 400;

/**
 * The files of the tileset. Each is asked for when something is first drawn with it, or a little ahead, and once only:
 * one that failed stays away.
 */
export class VultureAssets {
  private config: VultureTileConfig | 'unasked' | 'loading' | 'failed' = 'unasked';
  /** Nobody waits yet for what is fetched "ahead", and for what is "late" already too long. */
  private readonly imageByUrl = new Map<string, HTMLImageElement | 'ahead' | 'loading' | 'late' | 'failed'>();
  private pendingAssetReadyCallback = false;
  private disposed = false;

  /**
   * `onAssetReady` hears that files for which somebody waits arrived, failed or are late, once a frame however many they
   * are.
   */
  constructor(
    private readonly dataRootUrl: string,
    private readonly onAssetReady: () => void,
  ) {}

  get isReady(): boolean {
    return this.config instanceof VultureTileConfig;
  }

  isAssetCompilationInProgress(): boolean {
    return this.config === 'loading' || [...this.imageByUrl.values()].some(isAwaited);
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

  /** It has been asked for, and may come at any moment. */
  isOnItsWay(category: string, name: string): boolean {
    if (!(this.config instanceof VultureTileConfig)) return false;
    const entry = this.config.resolveTileEntry(category, name);
    return entry !== null && this.imageByUrl.get(this.resolveAssetUrl(entry.path)) === 'loading';
  }

  async prefetch(): Promise<void> {
    const { config } = this;
    if (!(config instanceof VultureTileConfig)) return;
    const urls = PREFETCHED_CATEGORIES.flatMap((category) => config.listPaths(category))
      .map((path) => this.resolveAssetUrl(path))
      .values();
    const fetchRest = async () => {
      for (const url of urls) {
        if (this.disposed) return;
        if (this.imageByUrl.has(url)) continue;
        this.imageByUrl.set(url, 'ahead');
        await this.loadImage(url);
      }
    };
    await Promise.all(Array.from({ length: PREFETCHES_AT_ONCE }, fetchRest));
  }

  private resolveAssetUrl(path: string): string {
    return `${this.dataRootUrl}/${path.replaceAll('\\', '/').replace(/^\.?\//, '')}`;
  }

  private getLoadedImage(url: string): HTMLImageElement | null {
    const image = this.imageByUrl.get(url);
    if (!image || image === 'ahead') this.awaitImage(url);
    if (!image) void this.loadImage(url);
    return typeof image === 'object' ? image : null;
  }

  private awaitImage(url: string): void {
    // Over a slow line, who looks different at each turn would be missing again and again.
    const isLineSlow = [...this.imageByUrl.values()].includes('late');
    this.imageByUrl.set(url, isLineSlow ? 'late' : 'loading');
    if (isLineSlow) return;
    setTimeout(() => {
      if (this.imageByUrl.get(url) !== 'loading') return;
      this.imageByUrl.set(url, 'late');
      this.notifyAssetReady();
    }, LONGEST_ABSENCE);
  }

  private async loadImage(url: string): Promise<void> {
    const image = await loadTilesetImage(url).catch(() => 'failed' as const);
    if (this.disposed) return;
    const stateBefore = this.imageByUrl.get(url);
    this.imageByUrl.set(url, image);
    if (isAwaited(stateBefore)) this.notifyAssetReady();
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

function isAwaited(state: unknown): boolean {
  return state === 'loading' || state === 'late';
}
