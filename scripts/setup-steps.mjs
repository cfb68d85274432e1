import { readdirSync } from 'node:fs';
import { PROJECT_ROOT } from './run-command.mjs';

/**
 * What has to be made before the client can be served or tested. A step runs when something has changed that it is made
 * of, or when one of its outputs is missing; steps that don't wait for each other run side by side.
 *
 * - `program`: a script and its arguments. What it imports belongs to the step by itself.
 * - `inputs`: the files and folders that it reads besides; of scripts among them the imports count, too
 * - `settings`: what it takes from the environment
 * - `says`: the program tells on its standard output what it is doing
 * - `standIn`: where a game can't be made, except in CI, another step's file takes its place
 *
 * @typedef {{
 *   name: string, after?: string[], program: string[], inputs: string[], outputs: string[],
 *   settings?: [string, string | undefined][], says?: boolean, standIn?: { step: string, file: string },
 * }} SetupStep
 */

/** @type {SetupStep} */
export const PACKAGES_STEP = {
  name: 'packages',
  program: [],
  inputs: ['package.json'],
  outputs: ['node_modules/.package-lock.json'],
};

const GAME_FILES = ['nethack-367', 'nethack-5', 'slashem'];

/**
 * A game made of its released source.
 * @returns {SetupStep}
 */
const makeGame = (name, id, fileName) => ({
  name,
  program: ['games/real/build.mjs', id],
  inputs: ['games/real'],
  outputs: [`public/${fileName}.wasm`, `public/${fileName}-license.txt`],
  says: true,
  standIn: { step: 'small dungeon', file: `games/generated/${fileName}.wasm` },
});

/** @type {SetupStep[]} */
export const ASSET_STEPS = [
  {
    name: 'small dungeon',
    program: ['games/build.ts'],
    inputs: ['games/dungeon'],
    outputs: [...GAME_FILES.map((name) => `games/generated/${name}.wasm`), 'public/nethack-5.wasm'],
  },
  makeGame('NetHack 3.6.7', 'nethack', 'nethack-367'),
  makeGame("SLASH'EM", 'slashem', 'slashem'),
  {
    name: 'game loaders',
    program: ['games/build-loaders.ts'],
    inputs: [],
    outputs: GAME_FILES.map((name) => `public/${name}.js`),
  },
  {
    name: 'glyph catalogues',
    after: ['NetHack 3.6.7', "SLASH'EM", 'small dungeon', 'game loaders'],
    program: ['games/build-catalogues.ts'],
    inputs: GAME_FILES.flatMap((name) => [`public/${name}.wasm`, `public/${name}.js`]),
    outputs: ['src/glyphs/generated'],
  },
  {
    name: 'tilesets',
    program: ['art/draw-tilesets.ts'],
    inputs: [],
    outputs: ['public/assets/3.6', 'public/assets/5.0', 'public/assets/slashem'],
  },
  {
    name: 'isometric art',
    program: ['art/draw-isometric-art.ts'],
    inputs: [],
    outputs: ['public/assets/vulture'],
  },
  {
    name: 'sounds',
    program: ['art/sounds/make-sound-pack.ts'],
    inputs: [],
    outputs: ['public/soundpacks/Default.soundpack.zip'],
  },
];

/**
 * The client as a folder of files that any server can give.
 * @returns {SetupStep}
 */
const buildSite = (name, folder, { options = [], pages = [] } = {}) => ({
  name,
  after: ['glyph catalogues', 'tilesets', 'isometric art', 'sounds'],
  program: ['node_modules/vite/bin/vite.js', 'build', ...options],
  inputs: [
    'index.html',
    'src',
    'public',
    'vite.config.ts',
    ...readdirSync(PROJECT_ROOT).filter((file) => file.startsWith('.env')),
    ...pages,
  ],
  outputs: [`${folder}/index.html`],
  settings: Object.entries(process.env).filter(([variable]) => variable.startsWith('VITE_')),
});

export const SITE_STEP = buildSite('site', 'dist');

/** The same site with the pages that only the browser tests open. */
export const TEST_SITE_STEP = buildSite('site for the browser tests', '.cache/test-site', {
  options: ['--mode', 'browser-tests'],
  pages: ['tests/pages'],
});
