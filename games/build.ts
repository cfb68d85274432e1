// Compiles the dungeon game once for each build: npx tsx games/build.ts [build ...]
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname, join, relative, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';
import asc from 'assemblyscript/asc';
import binaryen from 'binaryen';
import { GAME_FILE_NAMES, PUBLIC_FOLDER } from './game-files';
import { generateTables } from './generate-tables';
import { GAME_BUILDS, type GameBuild } from './tables/game-build';

const ROOT = dirname(dirname(fileURLToPath(import.meta.url)));
const GENERATED = 'games/generated';
/** Every build's source imports its tables under this one name. */
const TABLES = `${GENERATED}/tables.ts`;

async function compile(build: GameBuild): Promise<Uint8Array> {
  const tablesFile = `${GENERATED}/tables-${GAME_FILE_NAMES[build]}.ts`;
  await writeFile(join(ROOT, tablesFile), generateTables(build));
  let binary: Uint8Array | undefined;
  const { error, stderr } = await asc.main(
    [
      'games/dungeon/index.ts',
      '--outFile=game.wasm',
      '--runtime=incremental',
      // Optimised below, which is faster and gives the same.
      '--optimizeLevel=0',
      '--use=abort=games/dungeon/failure/fail',
    ],
    {
      readFile: async (name, baseDirectory) => {
        const path = relative(ROOT, resolve(ROOT, baseDirectory, name));
        return readFile(join(ROOT, path === TABLES ? tablesFile : path), 'utf8').catch(() => null);
      },
      writeFile: (name, contents) => {
        if (name.endsWith('.wasm') && typeof contents !== 'string') binary = contents;
      },
      listFiles: () => [],
    },
  );
  if (error || !binary) throw new Error(`${build} does not compile:\n${stderr.toString()}`);
  return binary;
}

/** What the compiler's output uses, and every browser of the last years runs. */
const FEATURES =
  binaryen.Features.BulkMemory |
  binaryen.Features.BulkMemoryOpt |
  binaryen.Features.SignExt |
  binaryen.Features.MutableGlobals |
  binaryen.Features.NontrappingFPToInt;

/** Lets the game be suspended inside a callback; nothing else it calls ever waits. */
function makeSuspendable(binary: Uint8Array): Uint8Array {
  const module = binaryen.readBinary(binary);
  module.setFeatures(FEATURES);
  binaryen.setOptimizeLevel(2);
  binaryen.setShrinkLevel(1);
  module.optimize();
  binaryen.setPassArgument('asyncify-imports', 'env.local_callback');
  binaryen.setPassArgument('asyncify-ignore-indirect', '1');
  module.runPasses(['asyncify']);
  module.optimize();
  const suspendable = module.emitBinary();
  module.dispose();
  return suspendable;
}

/** Others may be playing the old file: the new one takes its place whole. */
async function putInPlace(path: string, contents: Uint8Array): Promise<void> {
  const unfinished = `${path}.${process.pid}.new`;
  await writeFile(unfinished, contents);
  await rename(unfinished, path);
}

export async function buildGames(builds: readonly GameBuild[] = GAME_BUILDS): Promise<void> {
  await mkdir(join(ROOT, GENERATED), { recursive: true });
  for (const build of builds) {
    const game = makeSuspendable(await compile(build));
    await putInPlace(join(fileURLToPath(PUBLIC_FOLDER), `${GAME_FILE_NAMES[build]}.wasm`), game);
    const kilobytes = (size: number): string => `${Math.round(size / 1000)} kB`;
    console.log(
      `${GAME_FILE_NAMES[build]}.wasm: ${kilobytes(game.length)}, ${kilobytes(gzipSync(game).length)} compressed`,
    );
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const chosen = GAME_BUILDS.filter((build) => process.argv.includes(build));
  await buildGames(chosen.length > 0 ? chosen : GAME_BUILDS);
}
