import {
  isCheckpointLevelFileName,
  isLockFileName,
  isReservedRootFileName,
  runtimeSaveDirectory,
} from '../../../config/save-names';

// Which of the game's files are kept, and where, is decided by their paths alone.

/** Where the games, which run in "/", keep their saves and level files. */
export function getRuntimeCheckpointStorageDir(): string {
  return runtimeSaveDirectory('/');
}

export function getFileName(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1);
}

/** An absolute path without "." and ".."; empty when `path` is no text. */
export function normalizeRuntimeFsPath(path: unknown, workingDirectory: string): string {
  if (typeof path !== 'string' || path === '') return '';
  const text = path.replaceAll('\\', '/').trim();
  const components: string[] = [];
  for (const component of (text.startsWith('/') ? text : `${workingDirectory}/${text}`).split('/')) {
    if (component === '..') components.pop();
    else if (component !== '' && component !== '.') components.push(component);
  }
  return `/${components.join('/')}`;
}

/** The normalised path of something that lies directly in "/", else an empty text. */
export function toTopLevelRootPath(path: unknown, workingDirectory: string): string {
  const normalized = normalizeRuntimeFsPath(path, workingDirectory);
  return /^\/[^/]+$/.test(normalized) ? normalized : '';
}

/** Scores and whatever else the game itself keeps in "/". */
export function isPersistableRootPath(path: unknown, workingDirectory: string): boolean {
  const name = toTopLevelRootPath(path, workingDirectory).slice(1);
  return (
    name !== '' && !isReservedRootFileName(name) && !isLockFileName(name) && !isCheckpointLevelFileName(name)
  );
}

/** Puts level files, which the game opens by bare name, into the save directory, where they are kept. */
export function remapCheckpointLevelFilePath<Path>(
  path: Path,
  saveDirectory: string,
  workingDirectory: string,
): Path | string {
  if (typeof path !== 'string') return path;
  const text = path.replaceAll('\\', '/').trim().replace(/^\.\//, '');
  const name = getFileName(text);
  if (!isCheckpointLevelFileName(name) || text.startsWith(`${saveDirectory}/`)) return path;
  const directory = text.includes('/') ? text.slice(0, -name.length - 1) || '/' : '.';
  const gameDirectories = ['.', '/', workingDirectory.replace(/\/+$/, '')];
  if (!gameDirectories.includes(directory)) return path;
  const remapped = `${saveDirectory}/${name}`;
  console.log(`Remapping checkpoint level file path: ${path} -> ${remapped}`);
  return remapped;
}
