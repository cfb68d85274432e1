// Makes a game of its released source, for the site's root: node games/real/build.mjs nethack|slashem
import { rename, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { compileGame } from './compile-game.mjs';
import { GAMES } from './game-parts.mjs';
import { getSource } from './game-source.mjs';
import { makeSuspendable } from './make-suspendable.mjs';
import { inWorkFolder } from './work-folder.mjs';

const PUBLIC_FOLDER = new URL('../../public/', import.meta.url);

const report = (work) => console.log(work);

/** Others may be playing the old file: the new one takes its place whole. */
async function putInPlace(name, contents) {
  const path = fileURLToPath(new URL(name, PUBLIC_FOLDER));
  await writeFile(`${path}.new`, contents);
  await rename(`${path}.new`, path);
}

async function build(name) {
  const game = GAMES[name];
  if (!game) throw new Error(`How to use it: node games/real/build.mjs ${Object.keys(GAMES).join('|')}`);
  await inWorkFolder(name, async (folder) => {
    report('fetching its source');
    const archive = await getSource(name, folder);
    const { module, license } = await compileGame(game, archive, folder, report);
    report('letting it wait for its player');
    await putInPlace(`${game.fileName}.wasm`, makeSuspendable(module));
    // The last file: where it lies, the game is whole.
    await putInPlace(`${game.fileName}-license.txt`, license);
  });
}

try {
  await build(process.argv[2]);
} catch (error) {
  console.error(error.message);
  // Threads may still be compiling.
  process.exit(1);
}
