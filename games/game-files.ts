import type { GameBuild } from './tables/game-build';

/** Served as it is; the games and their loaders lie in it. */
export const PUBLIC_FOLDER = new URL('../public/', import.meta.url);

/** Names of the files of each build, without their extension. */
export const GAME_FILE_NAMES: Readonly<Record<GameBuild, string>> = {
  '3.6.7': 'nethack-367',
  '5.0': 'nethack-5',
  slashem: 'slashem',
};
