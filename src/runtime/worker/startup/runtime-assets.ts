import { resolveAppAssetUrl } from '../../../config/app-asset-url';
import type { RuntimeVersion } from '../../../config/runtime-version';
import type { GameModuleFactory } from '../game/game-module';

// Where the files of the game builds are, and how they are loaded.

const RUNTIME_BUILDS: Record<RuntimeVersion, { wasm: string; loader: string }> = {
  '3.6.7': { wasm: 'nethack-367.wasm', loader: 'nethack-367.js' },
  '5.0': { wasm: 'nethack-5.wasm', loader: 'nethack-5.js' },
  slashem: { wasm: 'slashem.wasm', loader: 'slashem.js' },
};

export function getRuntimeModuleAssetPath(version: RuntimeVersion): string {
  return RUNTIME_BUILDS[version].loader;
}

export function getRuntimeWasmAssetPath(version: RuntimeVersion): string {
  return RUNTIME_BUILDS[version].wasm;
}

/** Changes with the games' files, and so keeps browsers from taking old ones out of their caches. Empty outside a site. */
export function readRuntimeBuildTag(version: RuntimeVersion): string {
  const digest: string = import.meta.env?.VITE_GAMES_DIGEST ?? '';
  return digest && `${version}-${digest}`;
}

export function appendRuntimeBuildTagToUrl(address: string, version: RuntimeVersion): string {
  const trimmed = address.trim();
  const tag = readRuntimeBuildTag(version);
  if (trimmed === '' || tag === '' || trimmed.startsWith('file:')) return trimmed;
  try {
    const url = new URL(trimmed, globalThis.location?.href ?? import.meta.url);
    url.searchParams.set('vrl_rt', tag);
    return url.href;
  } catch {
    return trimmed;
  }
}

export function resolveWasmAssetUrl(path: string, version: RuntimeVersion): string {
  return appendRuntimeBuildTagToUrl(resolveAppAssetUrl(path), version);
}

export async function loadRuntimeFactory(version: RuntimeVersion): Promise<GameModuleFactory> {
  const moduleUrl = resolveWasmAssetUrl(getRuntimeModuleAssetPath(version), version);
  console.log('Loading NetHack runtime factory', {
    runtimeVersion: version,
    source: 'public-runtime',
    moduleUrl,
    runtimeBuildTag: readRuntimeBuildTag(version),
  });
  // The loader is served as it is: the bundler must neither resolve nor rewrite it.
  const loader: { default: GameModuleFactory } = await import(/* @vite-ignore */ moduleUrl);
  return loader.default;
}
