import { mkdir, readdir, readFile, stat, writeFile } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { x as unpack } from 'tar';
import { ARCHIVE_PATHS, getGameFlags, getToolFlags, TOOLS } from './game-parts.mjs';
import { Toolchain } from './toolchain.mjs';

/** Our own folders, by the names that the compiler sees. */
const PORT_FOLDERS = Object.fromEntries(
  ['/port', '/port-nethack', '/port-slashem'].map((folder) => [folder, join(import.meta.dirname, folder)]),
);

/**
 * Makes one of GAMES of its released source in an empty folder; `report` hears what is being done.
 * @returns {Promise<{ module: Uint8Array, license: Uint8Array }>} the module, which can't be suspended yet
 */
export async function compileGame(game, archive, root, report) {
  report('unpacking its source');
  const source = join(root, 'game');
  await Promise.all(['game', 'logs', 'objects', 'usr'].map((name) => mkdir(join(root, name))));
  const [toolchain] = await Promise.all([
    Toolchain.load(root, PORT_FOLDERS),
    unpack({ file: archive, cwd: source, strip: 1, filter: (path) => ARCHIVE_PATHS.test(path) }),
  ]);
  // Everything else needs the headers that this makes. The tools look for the source in their parent folder.
  await makeTool(toolchain, game, 'makedefs');
  await toolchain.run('/objects/makedefs', [game.makedefs], { '..': source });
  report('compiling');

  const sources = [
    ...(await listLargestFirst(join(source, 'src'))).map((name) => `/game/src/${name}`),
    ...(await listPort('/port')),
    ...(await listPort(game.port)),
    ...game.furtherSources,
  ];
  const objects = await Promise.all([
    makeData(toolchain, game, source),
    ...sources.map((path) => compile(toolchain, path, getGameFlags(game, path))),
  ]);

  const flags = ['--no-entry', '--strip-debug', '--initial-memory=33554432', '-z', 'stack-size=1048576'];
  await toolchain.link(objects.flat(), '/objects/game', flags);
  await toolchain.close();
  return {
    module: await readFile(join(root, 'objects/game')),
    license: await readFile(join(source, 'dat/license')),
  };
}

async function listPort(folder) {
  const names = await readdir(PORT_FOLDERS[folder]);
  return names.filter((name) => name.endsWith('.c')).map((name) => `${folder}/${name}`);
}

/** Long compilations that begin last would keep one thread busy alone. */
async function listLargestFirst(folder) {
  const names = (await readdir(folder)).filter((name) => name.endsWith('.c'));
  const sizes = await Promise.all(names.map(async (name) => (await stat(join(folder, name))).size));
  return names.sort((a, b) => sizes[names.indexOf(b)] - sizes[names.indexOf(a)]);
}

async function compile(toolchain, source, flags, prefix = '') {
  const object = `/objects/${prefix}${source.slice(1).replaceAll('/', '-')}.o`;
  await toolchain.compile(source, object, flags);
  return object;
}

async function makeTool(toolchain, game, name) {
  const objects = await Promise.all(
    TOOLS[name].map((source) => compile(toolchain, source, getToolFlags(game), `${name}-`)),
  );
  await toolchain.link(['/usr/lib/wasm32-wasip1/crt1-command.o', ...objects], `/objects/${name}`, [
    '--strip-all',
  ]);
}

/** Makes the dungeon, its levels and the tile numbers, and packs all data into object files. */
async function makeData(toolchain, game, source) {
  const data = join(source, 'dat');
  const levels = (await readdir(data)).filter((name) => name.endsWith('.des'));
  const runTool = async (name, args, folders) => {
    await makeTool(toolchain, game, name);
    await toolchain.run(`/objects/${name}`, args, folders);
  };
  await Promise.all([
    runTool('lev_comp', levels, { '/': data }),
    runTool('dgn_comp', ['dungeon.pdf'], { '/': data }),
    runTool('tilemap', [], { '..': source }),
  ]);

  const names = (await readdir(data)).filter((name) => game.data.test(name));
  const paths = [...names.map((name) => `dat/${name}`), 'doc/Guidebook.txt'];
  const files = paths.map(
    (path, index) => `static const unsigned char file${index}[] = {\n#embed "/game/${path}" suffix(, 0)\n};`,
  );
  const entries = paths.map(
    (path, index) => `{ "${basename(path)}", file${index}, sizeof file${index} - 1 },`,
  );
  await writeFile(
    join(source, 'packed.c'),
    [
      '#include "/port/packed.h"',
      ...files,
      'const struct packed_file packed_files[] = {',
      ...entries,
      '{ 0 } };',
    ].join('\n'),
  );
  const sources = ['/game/src/tile.c', '/game/packed.c'];
  return Promise.all(sources.map((path) => compile(toolchain, path, getGameFlags(game, path))));
}
