/*
 * Bundles one shared loader entry with Vite once for each game build, fixing the build's name in
 * the code as `__GAME_BUILD__`.
 */
import { fileURLToPath } from 'node:url';
import { build } from 'vite';
import { GAME_FILE_NAMES, PUBLIC_FOLDER } from './game-files';
import { GAME_BUILDS } from './tables/game-build';

// Makes the module that loads each game build, beside the game itself.

const entry = fileURLToPath(new URL('../src/runtime/glue/loader.ts', import.meta.url));

for (const gameBuild of GAME_BUILDS) {
  // The output folder also holds the game's .wasm files, so Vite must not empty it.
  await build({
    configFile: false,
    publicDir: false,
    logLevel: 'warn',
    define: { __GAME_BUILD__: JSON.stringify(gameBuild) },
    build: {
      target: 'es2022',
      outDir: fileURLToPath(PUBLIC_FOLDER),
      emptyOutDir: false,
      lib: { entry, formats: ['es'], fileName: () => `${GAME_FILE_NAMES[gameBuild]}.js` },
      rollupOptions: { external: [/^node:/] },
    },
  });
}
