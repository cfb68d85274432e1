// Compiles one build of the dungeon game: a worker thread of games/build.ts. It is no TypeScript because the
// compilers are huge files, which the TypeScript loader would read for most of a minute.
import { readFile } from 'node:fs/promises';
import { join, relative, resolve } from 'node:path';
import { parentPort, workerData } from 'node:worker_threads';
import asc from 'assemblyscript/asc';
import binaryen from 'binaryen';

/** What the compiler's output uses, and every browser of the last years runs. */
const FEATURES =
  binaryen.Features.BulkMemory |
  binaryen.Features.BulkMemoryOpt |
  binaryen.Features.SignExt |
  binaryen.Features.MutableGlobals |
  binaryen.Features.NontrappingFPToInt;

/** `tables` stands for the file `tablesPath`, which every build's source imports. */
async function compile({ root, tablesPath, tables }) {
  let binary;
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
        const path = relative(root, resolve(root, baseDirectory, name));
        return path === tablesPath ? tables : readFile(join(root, path), 'utf8').catch(() => null);
      },
      writeFile: (name, contents) => {
        if (name.endsWith('.wasm')) binary = contents;
      },
      listFiles: () => [],
    },
  );
  if (error || !binary) throw new Error(stderr.toString());
  return binary;
}

/** Asyncify lets the game be suspended inside a callback; nothing else it calls ever waits. */
function makeSuspendable(binary) {
  const module = binaryen.readBinary(binary);
  module.setFeatures(FEATURES);
  binaryen.setOptimizeLevel(2);
  binaryen.setShrinkLevel(1);
  module.optimize();
  binaryen.setPassArgument('asyncify-imports', 'env.local_callback');
  module.runPasses(['asyncify']);
  module.optimize();
  const suspendable = module.emitBinary();
  module.dispose();
  return suspendable;
}

parentPort.postMessage(makeSuspendable(await compile(workerData)));
