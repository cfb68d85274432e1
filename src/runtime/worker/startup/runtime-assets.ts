import { resolveAppAssetUrl } from '../../../config/app-asset-url';
import type { RuntimeVersion } from '../../../config/runtime-version';
import type { GameModuleFactory } from '../game/game-module';

// Where the files of the game builds are, and how they are loaded.

interface RuntimeBuild {
  wasm: string;
  loader: string;
  /** Change it with the build's files: it keeps browsers from serving old ones out of their caches. */
  tag: string;
}

const RUNTIME_BUILDS: Record<RuntimeVersion, RuntimeBuild> = {
  '3.6.7': {
    wasm: 'nethack-367.wasm',
    loader: 'nethack-367.js',
    tag: '36701-1798761600000.3670001-1798761600000',
  },
  '5.0': { wasm: 'nethack-5.wasm', loader: 'nethack-5.js', tag: '50001-1798761600000.5000001-1798761600000' },
  slashem: { wasm: 'slashem.wasm', loader: 'slashem.js', tag: '34301-1798761600000.3430001-1798761600000' },
};

export function getRuntimeModuleAssetPath(version: RuntimeVersion): string {
  return RUNTIME_BUILDS[version].loader;
}

export function getRuntimeWasmAssetPath(version: RuntimeVersion): string {
  return RUNTIME_BUILDS[version].wasm;
}

export function readRuntimeBuildTag(version: RuntimeVersion): string {
  return RUNTIME_BUILDS[version].tag;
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
