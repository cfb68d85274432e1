import { existsSync, readFileSync } from 'node:fs';
import type { GameBuild } from './tables/game-build';

/** Served as it is: the loaders and the games that players get. */
export const PUBLIC_FOLDER = new URL('../public/', import.meta.url);

/** The small dungeon, once for each build. It has the seeds and the debug commands that tests need. */
export const SMALL_DUNGEON_FOLDER = new URL('generated/', import.meta.url);

/** Names of the files of each build, without their extension. */
export const GAME_FILE_NAMES: Readonly<Record<GameBuild, string>> = {
  '3.6.7': 'nethack-367',
  '5.0': 'nethack-5',
  slashem: 'slashem',
};

/** Whether players get the build's real game. Where the set-up could not make it, the small dungeon stands in. */
export function hasRealGame(build: GameBuild): boolean {
  const [played, small] = [PUBLIC_FOLDER, SMALL_DUNGEON_FOLDER].map(
    (folder) => new URL(`${GAME_FILE_NAMES[build]}.wasm`, folder),
  );
  return existsSync(played) && !readFileSync(played).equals(readFileSync(small));
}
