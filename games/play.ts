// Plays a game build in the terminal, by keys given beforehand:
//   npx tsx games/play.ts --build 3.6.7 --keys "hjkl,\n" [--real] [--options "name:Tarn,role:Valkyrie"] [--files folder] [--resume Tarn]
// Keys: \e Escape, \n Enter, ^X Control and X, {12,7} a click on a cell, {12,7,2} with the other button.
// --real plays what players get, else it is the small dungeon.
// --files keeps the game's files in a folder, so that the next run finds saved games; --trace shows every callback.
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { PUBLIC_FOLDER } from './game-files';
import { GAME_BUILDS, type GameBuild } from './tables/game-build';
import { TextPlayer } from './text-player';

const print = (line: string): void => {
  process.stdout.write(`${line}\n`);
};

function readFolder(folder: string): Map<string, Uint8Array> {
  if (!existsSync(folder)) return new Map();
  return new Map(
    readdirSync(folder).map((name) => [decodeURIComponent(name), readFileSync(join(folder, name))]),
  );
}

function writeFolder(folder: string, files: ReadonlyMap<string, Uint8Array>): void {
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  for (const [path, contents] of files) writeFileSync(join(folder, encodeURIComponent(path)), contents);
}

const { values } = parseArgs({
  options: {
    build: { type: 'string', default: '3.6.7' },
    keys: { type: 'string', default: '' },
    options: { type: 'string', default: 'name:Tester,role:Valkyrie,checkpoint' },
    real: { type: 'boolean', default: false },
    files: { type: 'string' },
    resume: { type: 'string' },
    trace: { type: 'boolean', default: false },
  },
});
const build = GAME_BUILDS.find((candidate) => candidate === values.build) as GameBuild;
if (!build) throw new Error(`No such build: ${values.build}. There are ${GAME_BUILDS.join(', ')}.`);

// What the loader logs would stand between the game's lines.
console.log = () => {};
process.on('unhandledRejection', (failure) => {
  if ((failure as Error)?.name === 'ExitStatus') return;
  console.error(failure);
  process.exitCode = 1;
});

const player = await TextPlayer.start({
  build,
  folder: values.real ? PUBLIC_FOLDER : undefined,
  options: values.options,
  resumedName: values.resume,
  files: values.files ? readFolder(values.files) : undefined,
  onLine: print,
  onCallback: values.trace ? ({ name, args }) => print(`    ${name} ${JSON.stringify(args)}`) : undefined,
});
await player.type(values.keys);
if (values.files) writeFolder(values.files, player.copyFiles());
print(`\n${player.port.drawMap()}\n`);
print([...player.port.status].map(([field, value]) => `${field.slice(3)} ${value}`).join('  '));
if (player.ending) print(`The game ended with status ${player.ending.status}.`);
