// Compiles the dungeon game once for each build: npx tsx games/build.ts [build ...]
import { once } from 'node:events';
import { mkdir, rename, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Worker } from 'node:worker_threads';
import { GAME_FILE_NAMES, PUBLIC_FOLDER, SMALL_DUNGEON_FOLDER } from './game-files';
import { generateTables } from './generate-tables';
import { GAME_BUILDS, type GameBuild } from './tables/game-build';

const ROOT = dirname(dirname(fileURLToPath(import.meta.url)));
const GENERATED = 'games/generated';
/** Players get it too: the real game of this build isn't made here yet. */
const PLAYED_BUILD: GameBuild = '5.0';
/** Every build's source imports its tables under this one name. */
const TABLES = `${GENERATED}/tables.ts`;

async function compile(build: GameBuild): Promise<Uint8Array> {
  const tables = generateTables(build);
  // For whoever looks up an error of the compiler.
  await writeFile(join(ROOT, GENERATED, `tables-${GAME_FILE_NAMES[build]}.ts`), tables);
  const worker = new Worker(new URL('./compile-game.mjs', import.meta.url), {
    // Keeps the TypeScript loader of this process out.
    execArgv: [],
    workerData: { root: ROOT, tablesPath: TABLES, tables },
  });
  try {
    const [game] = await once(worker, 'message');
    return game;
  } catch (error) {
    throw new Error(`${build} does not compile:\n${error instanceof Error ? error.message : error}`);
  }
}

/** Others may be playing the old file: the new one takes its place whole. */
async function putInPlace(folder: URL, name: string, contents: Uint8Array): Promise<void> {
  const path = fileURLToPath(new URL(name, folder));
  await writeFile(`${path}.new`, contents);
  await rename(`${path}.new`, path);
}

async function buildGame(build: GameBuild): Promise<void> {
  const game = await compile(build);
  const name = `${GAME_FILE_NAMES[build]}.wasm`;
  await putInPlace(SMALL_DUNGEON_FOLDER, name, game);
  if (build === PLAYED_BUILD) await putInPlace(PUBLIC_FOLDER, name, game);
}

await mkdir(join(ROOT, GENERATED), { recursive: true });
const chosen = GAME_BUILDS.filter((build) => process.argv.includes(build));
await Promise.all((chosen.length > 0 ? chosen : GAME_BUILDS).map(buildGame));
