/**
 * What has to be made before the client can be served or tested. A step runs when one of its inputs has
 * changed or one of its outputs is missing; steps that don't wait for each other run side by side.
 *
 * - `says`: the command tells on its standard output what it is doing
 * - `standIn`: where the command fails, except in CI, another step's file takes the place of the first output
 *
 * @typedef {{
 *   name: string, after?: string[], inputs: string[], outputs: string[], command: string[],
 *   says?: boolean, standIn?: { step: string, file: string },
 * }} SetupStep
 */

const tsx = (script, ...args) => ['node', 'node_modules/tsx/dist/cli.mjs', script, ...args];
const vite = (...args) => ['node', 'node_modules/vite/bin/vite.js', ...args];

const siteInputs = [
  'index.html',
  'src',
  'public',
  'vite.config.ts',
  'scripts/content-policy.mjs',
  'package-lock.json',
];

/**
 * A game made of its released source.
 * @returns {SetupStep}
 */
const makeGame = (name, id, fileName) => ({
  name,
  inputs: ['games/real', 'package-lock.json'],
  outputs: [`public/${fileName}.wasm`, `public/${fileName}-license.txt`],
  command: ['node', 'games/real/build.mjs', id],
  says: true,
  standIn: { step: 'small dungeon', file: `games/generated/${fileName}.wasm` },
});

/** @type {SetupStep[]} */
export const ASSET_STEPS = [
  makeGame('NetHack 3.6.7', 'nethack', 'nethack-367'),
  makeGame("SLASH'EM", 'slashem', 'slashem'),
  {
    name: 'small dungeon',
    inputs: [
      'games/dungeon',
      'games/tables',
      'games/build.ts',
      'games/compile-game.mjs',
      'games/game-files.ts',
      'games/generate-tables.ts',
      'package-lock.json',
    ],
    outputs: [
      'games/generated/nethack-367.wasm',
      'games/generated/nethack-5.wasm',
      'games/generated/slashem.wasm',
      'public/nethack-5.wasm',
    ],
    command: tsx('games/build.ts'),
  },
  {
    name: 'game loaders',
    inputs: [
      'src/runtime/glue',
      'src/runtime/worker/game/game-bridge.ts',
      'src/runtime/worker/startup/runtime-assets.ts',
      'games/build-loaders.ts',
      'package-lock.json',
    ],
    outputs: ['public/nethack-367.js', 'public/nethack-5.js', 'public/slashem.js'],
    command: tsx('games/build-loaders.ts'),
  },
  {
    name: 'glyph catalogues',
    after: ['NetHack 3.6.7', "SLASH'EM", 'small dungeon', 'game loaders'],
    inputs: [
      'games/build-catalogues.ts',
      'games/open-game.ts',
      'games/tables',
      'src/glyphs/packed-catalog.ts',
      'public/nethack-367.wasm',
      'public/nethack-5.wasm',
      'public/slashem.wasm',
      'public/nethack-367.js',
      'public/nethack-5.js',
      'public/slashem.js',
    ],
    outputs: ['src/glyphs/generated'],
    command: tsx('games/build-catalogues.ts'),
  },
  {
    name: 'tilesets',
    inputs: ['art', 'games/tables', 'src/glyphs/legacy-tile-remap.ts', 'package-lock.json'],
    outputs: ['public/assets/3.6', 'public/assets/5.0', 'public/assets/slashem'],
    command: tsx('art/draw-tilesets.ts'),
  },
  {
    name: 'isometric art',
    inputs: ['art', 'games/tables', 'src/glyphs/legacy-tile-remap.ts', 'package-lock.json'],
    outputs: ['public/assets/vulture'],
    command: tsx('art/draw-isometric-art.ts'),
  },
  {
    name: 'sounds',
    inputs: ['art/sounds', 'src/sounds', 'package-lock.json'],
    outputs: ['public/soundpacks/Default.soundpack.zip'],
    command: tsx('art/sounds/make-sound-pack.ts'),
  },
];

/** @type {SetupStep} */
export const SITE_STEP = {
  name: 'site',
  after: ['glyph catalogues', 'tilesets', 'isometric art', 'sounds'],
  inputs: siteInputs,
  outputs: ['dist/index.html'],
  command: vite('build'),
};

/** The same site with the pages that only the browser tests open. */
/** @type {SetupStep} */
export const TEST_SITE_STEP = {
  name: 'site for the browser tests',
  after: ['glyph catalogues', 'tilesets', 'isometric art', 'sounds'],
  inputs: [...siteInputs, 'tests/pages'],
  outputs: ['.cache/test-site/index.html'],
  command: vite('build', '--mode', 'browser-tests'),
};
