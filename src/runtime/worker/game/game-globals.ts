import { getGameBridge } from './game-bridge';

/** A live global of the game by its path of member names; some builds hold theirs under a member `g`. */
export function readGlobalValue(...path: string[]): unknown {
  const globals = getGameBridge()?.globals;
  return walk(globals, path) ?? walk(globals?.g, path) ?? null;
}

function walk(root: unknown, path: readonly string[]): unknown {
  let value = root;
  for (const name of path) {
    if (value === null || typeof value !== 'object') return null;
    value = (value as Record<string, unknown>)[name];
  }
  return value;
}
