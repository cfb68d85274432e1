// The saved game, and the checkpoint files from which an interrupted game goes on.
// The base file holds the hero and the level under his feet; each level left behind has a file of its own.

import { BUILD } from '../../generated/tables';
import { game, ResumeFault } from '../game';
import { Level } from '../world/level';
import { Archive } from './archive';
import { fileExists, readFile, removeFile, writeFile } from './files';

/** Grows with what a save holds. Who reads a newer field asks for the format first. */
const FORMAT: i32 = 3;
const OLDEST_FORMAT: i32 = 2;
const MAX_LEVELS: i32 = 32;
/** From this size on the page offers a base file for resuming. */
const CHECKPOINT_BYTES: i32 = 80;

/** Built from the name alone: the page looks for the same names. */
function lockBase(name: string): string {
  return `0${name.replaceAll('.', '_').replaceAll('/', '_').replaceAll(' ', '_')}`;
}

function savePath(): string {
  return `/save/${lockBase(game.name)}`;
}

function levelFile(number: i32): string {
  return `${lockBase(game.name)}.${number}`;
}

function keepHeader(archive: Archive): void {
  archive.format = archive.number(FORMAT);
  const isKnown = archive.format >= OLDEST_FORMAT && archive.format <= FORMAT;
  if (archive.number(BUILD) != BUILD || !isKnown) archive.isBroken = true;
}

function writeLevel(number: i32, level: Level): bool {
  const archive = new Archive();
  keepHeader(archive);
  level.keep(archive);
  return writeFile(levelFile(number), archive.written());
}

/** An empty lock: tells other starts that a game of this name runs. */
export function takeLock(): void {
  writeFile(levelFile(0), new Uint8Array(4));
}

export function writeCheckpoint(): void {
  for (let i = 0; i < game.others.length; i++) {
    if (!writeLevel(i + 1, game.others[i])) return;
  }
  const archive = new Archive();
  keepHeader(archive);
  archive.number(game.resumeFault);
  game.keep(archive);
  archive.number(game.others.length);
  game.level.keep(archive);
  while (archive.written().length < CHECKPOINT_BYTES) archive.number(0);
  writeFile(levelFile(0), archive.written());
}

export function removeCheckpoint(): void {
  for (let i = 0; removeFile(levelFile(i)); i++) {}
}

export function hasCheckpoint(): bool {
  return fileExists(levelFile(0));
}

export function canResume(name: string): bool {
  const bytes = readFile(`${lockBase(name)}.0`);
  if (bytes == null || bytes.length < CHECKPOINT_BYTES) return false;
  const archive = new Archive(bytes);
  keepHeader(archive);
  const fault = archive.number(0);
  if (fault == ResumeFault.Crash) unreachable();
  return !archive.isBroken && fault == ResumeFault.None;
}

export function resumeCheckpoint(): bool {
  const bytes = readFile(levelFile(0));
  if (bytes == null || bytes.length < CHECKPOINT_BYTES) return false;
  const archive = new Archive(bytes);
  keepHeader(archive);
  archive.number(0);
  if (archive.isBroken) return false;
  game.keep(archive);
  const count = archive.number(0);
  game.level = new Level();
  game.level.keep(archive);
  if (archive.isBroken || count < 0 || count > MAX_LEVELS) return false;
  for (let i = 0; i < count; i++) {
    const levelBytes = readFile(levelFile(i + 1));
    if (levelBytes == null) return false;
    const levelArchive = new Archive(levelBytes);
    keepHeader(levelArchive);
    const level = new Level();
    if (!levelArchive.isBroken) level.keep(levelArchive);
    if (levelArchive.isBroken) return false;
    game.others.push(level);
  }
  return true;
}

export function saveGame(): bool {
  const archive = new Archive();
  keepHeader(archive);
  game.keep(archive);
  archive.number(game.others.length);
  for (let i = 0; i < game.others.length; i++) game.others[i].keep(archive);
  game.level.keep(archive);
  return writeFile(savePath(), archive.written());
}

export function hasSavedGame(): bool {
  return fileExists(savePath());
}

/** The file stays until the game runs: the caller removes it with `removeSavedGame`. */
export function restoreGame(): bool {
  const bytes = readFile(savePath());
  if (bytes == null) return false;
  const archive = new Archive(bytes);
  keepHeader(archive);
  if (archive.isBroken) return false;
  game.keep(archive);
  const count = archive.length(0);
  for (let i = 0; i < count && !archive.isBroken; i++) {
    const level = new Level();
    level.keep(archive);
    game.others.push(level);
  }
  game.level = new Level();
  game.level.keep(archive);
  return !archive.isBroken;
}

export function removeSavedGame(): void {
  removeFile(savePath());
}
