import type { RuntimeVersion } from '../../config/runtime-version';
import { findTilesetByPath } from '../../config/tilesets';
import { loadGlyphCatalogModule } from '../../glyphs/glyph-registry';
import runtimeWorkerUrl from '../../runtime/worker/runtime-worker.ts?worker&url';
import {
  getRuntimeModuleAssetPath,
  getRuntimeWasmAssetPath,
  resolveWasmAssetUrl,
} from '../../runtime/worker/startup/runtime-assets';

/** Fetched, or on the way. */
const prefetchedUrls = new Set<string>();

/**
 * Fetches the files of a game that the player may start soon. The game asks for the same addresses and finds them in
 * the browser's cache; what fails here is fetched when the game asks.
 */
export function prefetchGame(runtimeVersion: RuntimeVersion, tilesetPath: string): void {
  loadGlyphCatalogModule(runtimeVersion).catch(() => {});
  void prefetch(runtimeWorkerUrl);
  void prefetch(resolveWasmAssetUrl(getRuntimeModuleAssetPath(runtimeVersion), runtimeVersion));
  void prefetch(resolveWasmAssetUrl(getRuntimeWasmAssetPath(runtimeVersion), runtimeVersion));
  const tileset = findTilesetByPath(tilesetPath);
  // An uploaded one is there already, and the isometric art is many files.
  if (tileset?.source === 'builtin') void prefetch(tileset.assetUrl);
}

async function prefetch(url: string): Promise<void> {
  if (prefetchedUrls.has(url)) return;
  prefetchedUrls.add(url);
  try {
    const response = await fetch(url, { priority: 'low' });
    // Only a body that was read to its end is kept.
    await response.arrayBuffer();
    if (!response.ok) prefetchedUrls.delete(url);
  } catch {
    prefetchedUrls.delete(url);
  }
}
