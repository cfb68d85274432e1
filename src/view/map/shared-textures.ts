import type { Texture } from 'three';

/**
 * A texture that several cells or sprites show, made once. Who shows it keeps this record and gives the record
 * back: after the cache was emptied, another texture may be known by the same key.
 */
export interface SharedTexture {
  readonly key: string;
  readonly texture: Texture;
  /** How many show it. */
  refCount: number;
}

export type SharedTextures = Map<string, SharedTexture>;

export function acquireSharedTexture(
  cache: SharedTextures,
  key: string,
  createTexture: () => Texture,
): SharedTexture {
  let shared = cache.get(key);
  if (!shared) {
    shared = { key, texture: createTexture(), refCount: 0 };
    cache.set(key, shared);
  }
  shared.refCount += 1;
  return shared;
}

export function releaseSharedTexture(cache: SharedTextures, shared: SharedTexture): void {
  shared.refCount -= 1;
  if (shared.refCount > 0) return;
  shared.texture.dispose();
  if (cache.get(shared.key) === shared) cache.delete(shared.key);
}
