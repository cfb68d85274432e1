import { type GameBridge, gameBridgeGlobals } from '../src/runtime/worker/game/game-bridge';
import type { GameModuleFactory, GameModuleOptions } from '../src/runtime/worker/game/game-module';
import { GAME_FILE_NAMES, PUBLIC_FOLDER } from './game-files';
import type { GameBuild } from './tables/game-build';

/** Loads the build that players get, without playing it: its lookups answer as soon as it knows whom to call. */
export async function openGame(build: GameBuild): Promise<GameBridge> {
  const loader = new URL(`${GAME_FILE_NAMES[build]}.js`, PUBLIC_FOLDER);
  const { default: createModule } = (await import(loader.href)) as { default: GameModuleFactory };
  gameBridgeGlobals.nethackGlobal = undefined;
  const locateFile = (name: string): string => new URL(name, PUBLIC_FOLDER).href;
  const module = await createModule({ locateFile } as GameModuleOptions);
  module.ccall?.('shim_graphics_set_callback', null, ['string'], ['nobody']);
  return gameBridgeGlobals.nethackGlobal ?? {};
}
