/*
 * Builds the async function that loads one build: it creates the module, runs the host's steps
 * around the start of the game and returns the module. The order is preInit, the request for the
 * address, preRun, the wait for the game, onRuntimeInitialized and postRun.
 */
import type { RuntimeVersion } from '../../config/runtime-version';
import type { GameModule, GameModuleFactory, GameModuleOptions } from '../worker/game/game-module';
import { getRuntimeWasmAssetPath } from '../worker/startup/runtime-assets';
import { type StartingModule, startGame } from './game-instance';
import { MemoryFileSystem } from './memory-file-system';

/** Makes the function by which a host loads one build of the game. */
export function createModuleFactory(build: RuntimeVersion, loaderUrl: string): GameModuleFactory {
  return async (options: Partial<GameModuleOptions> = {}) => {
    const module: StartingModule = { FS: new MemoryFileSystem(), ENV: {}, calledRun: false };
    for (const step of options.preInit ?? []) step(module);
    const file = getRuntimeWasmAssetPath(build);
    const address = options.locateFile?.(file) ?? new URL(file, loaderUrl).href;
    // Fetched while the steps below read the saved games.
    const game = readGame(address).then((bytes) => startGame(build, module, bytes, options));
    // If a preRun step throws, nothing awaits this promise, and its own failure would be reported
    // as unhandled. The await below still sees the failure.
    game.catch(() => {});
    for (const step of options.preRun ?? []) step(module);
    try {
      await game;
    } catch (error) {
      options.onAbort?.(error);
      throw error;
    }
    module.calledRun = true;
    options.onRuntimeInitialized?.();
    for (const step of options.postRun ?? []) step(module);
    return module as StartingModule & GameModule;
  };
}

async function readGame(address: string): Promise<Uint8Array<ArrayBuffer>> {
  // Node's fetch doesn't take file addresses, so these are read from disk.
  if (address.startsWith('file:')) {
    const { readFile } = await import('node:fs/promises');
    return new Uint8Array(await readFile(new URL(address)));
  }
  const response = await fetch(address);
  if (!response.ok) throw new Error(`${address} can't be loaded: ${response.status}`);
  return new Uint8Array(await response.arrayBuffer());
}
