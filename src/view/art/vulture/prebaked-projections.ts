/*
 * Loads a manifest of ready-made square pictures, then hands them out by art and projection.
 * Loading the manifest has to finish before find can return a picture; find itself never waits, so
 * whoever draws gets an image or null at once. Both work on one map by URL, where a picture goes
 * from 'loading' to an image or 'failed', and from 'failed' back to 'loading' when it is wanted
 * again.
 */
import { loadTilesetImage } from '../../../tilesets/atlas-image';
import type { VultureTileLookup } from '../../../tilesets/vulture/vulture-translator';
import {
  buildVultureProjectionProfileSignature,
  resolveVulturePrebakedProjectionLookupKey,
  type SquareProjection,
} from './projection-profile';

interface VulturePrebakedProjectionManifest {
  /** Of the profile that the pictures were made with. */
  profileSignature: string;
  /** The pictures below the data root, by what they show. */
  entries: ReadonlyMap<string, string>;
}

/** Null for a manifest that can't be used. */
function normalizeVulturePrebakedProjectionManifest(
  value: unknown,
): VulturePrebakedProjectionManifest | null {
  if (typeof value !== 'object' || value === null) return null;
  const { profileSignature, entries } = value as Record<string, unknown>;
  if (typeof profileSignature !== 'string' || !profileSignature) return null;
  if (typeof entries !== 'object' || entries === null) return null;
  // Entries whose value is no string are dropped one by one; the manifest is refused only if none
  // is left.
  const paths = Object.entries(entries).filter(
    (entry): entry is [string, string] => typeof entry[1] === 'string',
  );
  return paths.length > 0 ? { profileSignature, entries: new Map(paths) } : null;
}

/** Faces that were stretched to squares beforehand. What has none is stretched when it is first seen. */
export class PrebakedProjections {
  private manifest: VulturePrebakedProjectionManifest | null = null;
  private readonly imageByUrl = new Map<string, HTMLImageElement | 'loading' | 'failed'>();
  private disposed = false;

  constructor(private readonly dataRootUrl: string) {}

  /** Done when every picture has arrived or failed. */
  async ensureVulturePrebakedProjectionManifest(): Promise<void> {
    const url = `${this.dataRootUrl}/prebaked/projection-manifest.json`;
    try {
      const response = await fetch(url);
      if (!response.ok) throw new Error(`HTTP ${response.status}`);
      const manifest = normalizeVulturePrebakedProjectionManifest(await response.json());
      if (!manifest) throw new Error('Invalid manifest payload');
      // A manifest of another profile is no error: no picture is requested, nothing is logged, and
      // find keeps returning null.
      if (manifest.profileSignature !== buildVultureProjectionProfileSignature()) return;
      const paths = new Set(manifest.entries.values());
      // A load turns its own failure into 'failed' instead of rejecting, so one missing picture
      // doesn't cut short the wait for the others.
      await Promise.all([...paths].map((path) => this.loadVulturePrebakedProjectionImage(path)));
      this.manifest = manifest;
    } catch (error) {
      if (this.disposed) return;
      console.warn(`Failed to load Vulture prebaked projection manifest from '${url}':`, error);
    }
  }

  /** Null where there is none, or not yet. */
  find(lookup: VultureTileLookup, projection: SquareProjection): HTMLImageElement | null {
    const path = this.manifest?.entries.get(resolveVulturePrebakedProjectionLookupKey(lookup, projection));
    if (path === undefined) return null;
    const image = this.imageByUrl.get(this.resolveVulturePrebakedProjectionAssetUrl(path));
    // Asks again without waiting. The state is 'loading' before this call returns, so drawing
    // again meanwhile starts no further request.
    if (image === 'failed') void this.loadVulturePrebakedProjectionImage(path);
    return typeof image === 'object' ? image : null;
  }

  private async loadVulturePrebakedProjectionImage(path: string): Promise<void> {
    const url = this.resolveVulturePrebakedProjectionAssetUrl(path);
    this.imageByUrl.set(url, 'loading');
    const image = await loadTilesetImage(url).catch(() => 'failed' as const);
    // A picture that arrives after dispose must not refill the emptied map.
    if (!this.disposed) this.imageByUrl.set(url, image);
  }

  private resolveVulturePrebakedProjectionAssetUrl(path: string): string {
    // Backslashes are turned first, so that a leading dot and backslash is stripped too. With the
    // root 'art', './prebaked\ice.png' becomes 'art/prebaked/ice.png'.
    return `${this.dataRootUrl}/${path.replaceAll('\\', '/').replace(/^\.?\//, '')}`;
  }

  dispose(): void {
    this.disposed = true;
    this.manifest = null;
    this.imageByUrl.clear();
  }
}
