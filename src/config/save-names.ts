import { isPlainObject } from './plain-object';
import { isRuntimeVersion, isSmallDungeon, type RuntimeVersion } from './runtime-version';

/** Part of the names under which games are stored: with a changed id, every save of the build is lost. */
const BUILD_IDS: Readonly<Record<RuntimeVersion, string>> = {
  '3.6.7': 'wasm-367-forked',
  '5.0': 'wasm-5-forked',
  slashem: 'slashem-343-forked',
};

/** Heroes fit only their own game. Under 5.0 no other than the small dungeon has ever been played. */
const STAND_IN_IDS: Readonly<Partial<Record<RuntimeVersion, string>>> = {
  '3.6.7': 'small-dungeon-367',
  slashem: 'small-dungeon-slashem',
};

/** The directories under which a build's save directory may stand. */
const SAVE_DIRECTORY_BASES: readonly string[] = ['/', '/nethack'];

/** In bytes. A smaller level-0 file is the game's lock alone, from which nothing can be resumed. */
const RESUMABLE_SAVE_MIN_BYTES = 80;

/**
 * A write-ahead log in the database of the saves: the changes that the other has yet to take. It has no time, by which
 * files are told from other records.
 */
export const UNFINISHED_ROOT_FILES_KEY = '/unfinished-root-files';

export function slugifyBuildId(text: string | null | undefined, fallback: string): string {
  const slug = (text ?? '')
    .trim()
    .toLowerCase()
    .replace(/[^a-z0-9._-]+/g, '-')
    .replace(/-+/g, '-')
    .replace(/^-|-$/g, '');
  return slug || fallback;
}

/** Unknown builds share the files of the default one. */
export function getRuntimeBuildId(version: string | null | undefined): string {
  const knownVersion = isRuntimeVersion(version) ? version : '3.6.7';
  return getStandInId(knownVersion) ?? BUILD_IDS[knownVersion];
}

/** Of the small dungeon where it plays for a build that has heroes of its own; else undefined. */
export function getStandInId(version: RuntimeVersion): string | undefined {
  return isSmallDungeon(version) ? STAND_IN_IDS[version] : undefined;
}

export function normalizeDirectoryPath(path: string | null | undefined): string {
  const trimmed = (path ?? '').replaceAll('\\', '/').trim().replace(/\/+$/, '');
  return trimmed.startsWith('/') ? trimmed : `/${trimmed}`;
}

/** The save directory of a build, which is also the name of the object database that keeps it. */
export function getSaveDirectoryPath(version: string | null | undefined, base = '/'): string {
  return joinDirectory(base, `save-${getRuntimeBuildId(version)}`);
}

/** That of the build's own game, whatever plays for it now. */
export function getRealSaveDirectoryPath(version: RuntimeVersion): string {
  return `/save-${BUILD_IDS[version]}`;
}

function listSaveDirectoryPaths(version: string | null | undefined): string[] {
  return [...new Set(SAVE_DIRECTORY_BASES.map((base) => getSaveDirectoryPath(version, base)))];
}

/** Where a build keeps its files outside the save directory: scores, options, symbols. */
export function getRootDirectoryPath(version: string | null | undefined): string {
  return `/root-${getRuntimeBuildId(version)}`;
}

function listRootDirectoryPaths(version: string | null | undefined): string[] {
  return isRuntimeVersion(version) ? [getRootDirectoryPath(version)] : [];
}

/** The mount point of the save directory in the game's own file system. */
export function runtimeSaveDirectory(workingDirectory: string): string {
  return joinDirectory(workingDirectory, 'save');
}

function joinDirectory(base: string, name: string): string {
  const directory = normalizeDirectoryPath(base);
  return directory === '/' ? `/${name}` : `${directory}/${name}`;
}

/** Every object database that may hold files of a build: the fixed names, then what the host has besides. */
export async function listSaveDatabaseNames(version: string | null | undefined): Promise<string[]> {
  const names = new Set([...listSaveDirectoryPaths(version), ...listRootDirectoryPaths(version)]);
  const buildId = getRuntimeBuildId(version);
  const endings = isRuntimeVersion(version) ? [`save-${buildId}`, `root-${buildId}`] : [`save-${buildId}`];
  try {
    for (const database of await listHostDatabases()) {
      const name = typeof database.name === 'string' ? database.name.trim() : '';
      if (endings.some((ending) => name === ending || name.endsWith(`/${ending}`))) names.add(name);
    }
  } catch (error) {
    console.warn('Failed to enumerate IndexedDB save databases:', error);
  }
  return [...names];
}

async function listHostDatabases(): Promise<IDBDatabaseInfo[]> {
  const canList = typeof indexedDB !== 'undefined' && typeof indexedDB.databases === 'function';
  return canList ? indexedDB.databases() : [];
}

// --- the files

/** What the host or the build brings at every start, and directories. */
const RESERVED_ROOT_NAMES: ReadonlySet<string> = new Set([
  'nhdat',
  'symbols',
  'sysconf',
  'perm',
  'timestamp',
  '.keep',
  'save',
  'tmp',
  'home',
  'dev',
  'proc',
]);

/** With one line for each game that has ended. */
const SCORE_FILE_NAMES: ReadonlySet<string> = new Set(['record', 'logfile', 'xlogfile']);

export function isReservedRootFileName(fileName: string): boolean {
  return RESERVED_ROOT_NAMES.has(fileName.toLowerCase());
}

export function isScoreFileName(fileName: string): boolean {
  return SCORE_FILE_NAMES.has(fileName.toLowerCase());
}

/** Of a file that the game changes, not of a hero. */
export function isLockFileName(fileName: string): boolean {
  return /^[a-z]?lock$|[._]lock$/i.test(fileName);
}

/** What dead heroes leave to others. */
export function isBonesFileName(fileName: string): boolean {
  return /^bon\d?[a-z].*\.|\.bn$/i.test(fileName);
}

/** A hero's name as it stands in the names of the game's files. */
export function formatHeroFileName(heroName: string): string {
  return heroName.replace(/[./ ]/g, '_');
}

/** What the names of a hero's files begin with: the number of the player's account, which is 0 here, and his name. */
export function getHeroFile(heroName: string): string {
  return `0${formatHeroFileName(heroName)}`;
}

/** "0Tarn" for all files of Tarn, whatever his name is; empty for files that belong to no hero. */
export function heroFileOf(fileName: string): string {
  return /^\d[^.]*/.exec(fileName)?.[0] ?? '';
}

/** The game names its level files after a lock: "1lock.0" and so on, one a level. */
export function isCheckpointLevelFileName(name: unknown): boolean {
  return /^[^/\\]+\.[0-9]+$/.test(String(name));
}

/** By this file a hero's game tells others that it runs. */
export function isHeroLockFileName(fileName: string): boolean {
  return heroFileOf(fileName) !== '' && fileName === `${heroFileOf(fileName)}.0`;
}

export function isResumableSaveSize(size: unknown): boolean {
  return typeof size === 'number' && Number.isFinite(size) && size >= RESUMABLE_SAVE_MIN_BYTES;
}

/** The first file of a checkpoint, which holds what belongs to no level. */
export function isCheckpointFile(fileName: string, size: number | null): boolean {
  return fileName.endsWith('.0') && isResumableSaveSize(size);
}

/** Whether a hero can be loaded from this file of his. */
export function isLoadableFile(fileName: string, size: number | null): boolean {
  return !isCheckpointLevelFileName(fileName) || isCheckpointFile(fileName, size);
}

/** The size of a stored game file; null for a directory and for contents that are no bytes. */
export function getStoredFileByteLength(record: unknown): number | null {
  const contents = isPlainObject(record) ? record.contents : null;
  if (typeof contents !== 'object' || contents === null) return null;
  const { byteLength, length } = contents as { byteLength?: unknown; length?: unknown };
  const size = typeof byteLength === 'number' ? byteLength : length;
  return typeof size === 'number' && Number.isFinite(size) && size >= 0 ? Math.trunc(size) : null;
}
