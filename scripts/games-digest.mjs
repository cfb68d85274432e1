import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Changes with the games and their loaders, which lie at the top of `public/` and of the site. */
export function digestGames(folder) {
  const hash = createHash('sha256');
  for (const name of readdirSync(folder)
    .filter((file) => /\.(js|wasm)$/.test(file))
    .sort()) {
    hash.update(readFileSync(join(folder, name)));
  }
  return hash.digest('hex').slice(0, 16);
}
