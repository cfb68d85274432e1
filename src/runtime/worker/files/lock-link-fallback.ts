/*
 * Wraps `link` on the game's file system so that a lock file can still be made when a hard link is
 * refused for too many links. The original `link` runs first; only that refusal, and only for a
 * target ending in `_lock`, leads to `createReplacementLock`, which tries a symbolic link and then
 * a copy. `open` and `unlink` are wrapped too, but just to log. Flags on the file system object
 * keep a second call from wrapping anything twice.
 */
import type { GameFileSystem, GameModule } from '../game/game-module';
import { getFileName } from './game-file-paths';

// SLASH'EM takes some of its locks by linking a file to a name that ends in "_lock", and the builds' file
// system refuses hard links. Here such a link becomes a symbolic one, or a copy.

const LOG_PREFIX = "[Slash'EM startup FS]";
const LISTED_MEMBERS = 40;
const LISTED_ENTRIES = 20;

/** Marks that the host leaves on a file system when it has changed it. */
type PatchedFileSystem = GameFileSystem & {
  __vrlSlashEmLockLinkFallbackPatched?: boolean;
} & Partial<Record<`__vrlSlashEmStartupTrace_${string}`, boolean>>;

export function patchSlashEmLockLinkFallback({ FS }: GameModule): void {
  const fileSystem = FS as PatchedFileSystem | undefined;
  if (!fileSystem) {
    console.warn(`${LOG_PREFIX} Skipping lock fallback install because FS is unavailable.`);
    return;
  }
  const { link } = fileSystem;
  if (typeof link !== 'function') {
    const members = Object.keys(fileSystem).slice(0, LISTED_MEMBERS);
    console.warn(`${LOG_PREFIX} Skipping lock fallback install because FS.link is unavailable.`, members);
    return;
  }
  if (fileSystem.__vrlSlashEmLockLinkFallbackPatched) {
    console.log(`${LOG_PREFIX} Lock fallback already installed on this module instance.`);
    return;
  }
  console.log(`${LOG_PREFIX} Installing lock fallback diagnostics.`, describeFileSystem(fileSystem));
  traceOperation(fileSystem, 'open');
  traceOperation(fileSystem, 'unlink');
  fileSystem.link = (source, target) => {
    const isWatched = isWatchedPath(source) || isWatchedPath(target);
    // A function, so that each log line shows both paths as they are at that moment, and unwatched
    // links that succeed cost no lookup.
    const states = () => [describePath(fileSystem, source), describePath(fileSystem, target)];
    if (isWatched) console.log(`${LOG_PREFIX} link() attempt`, ...states());
    try {
      const result = link.call(fileSystem, source, target);
      if (isWatched) console.log(`${LOG_PREFIX} link() success`, ...states());
      return result;
    } catch (error) {
      if (isWatched) console.warn(`${LOG_PREFIX} link() failed`, ...states(), describeError(error));
      // Both conditions must hold: linking `perm` to `perm_lock` with errno 31 goes on, while a
      // target `perm.bak` or another kind of error reaches the game unchanged.
      if (!isLockPath(target) || !isTooManyLinksError(error)) throw error;
      const replacement = createReplacementLock(fileSystem, source, target);
      if (!replacement) {
        console.warn(`${LOG_PREFIX} link() fallback could not create replacement lock artifact.`);
        throw error;
      }
      console.warn(
        `${LOG_PREFIX} Applied ${replacement} fallback for lock-file link: ${source} -> ${target}`,
      );
      console.log(`${LOG_PREFIX} link() fallback success`, ...states());
      return undefined;
    }
  };
  fileSystem.__vrlSlashEmLockLinkFallbackPatched = true;
}

function createReplacementLock(
  fileSystem: GameFileSystem,
  source: string,
  target: string,
): 'symlink' | 'copy' | null {
  const { analyzePath, readFile, writeFile } = fileSystem;
  if (![analyzePath, readFile, writeFile].every((operation) => typeof operation === 'function')) {
    console.warn(`${LOG_PREFIX} Lock fallback prerequisites are unavailable.`);
    return null;
  }
  // An existing target means that the lock may be held already; writing over it could give it to
  // two holders.
  if (!fileSystem.analyzePath(source).exists || fileSystem.analyzePath(target).exists) {
    const states = [describePath(fileSystem, source), describePath(fileSystem, target)];
    console.warn(
      `${LOG_PREFIX} Lock fallback cannot proceed because source/target state is incompatible.`,
      ...states,
    );
    return null;
  }
  if (typeof fileSystem.symlink === 'function') {
    try {
      fileSystem.symlink(source, target);
      return 'symlink';
    } catch (error) {
      const text = `${LOG_PREFIX} Lock-file symlink fallback failed for ${source} -> ${target}:`;
      console.warn(text, describeError(error));
    }
  }
  // Unlike a link, a copy doesn't show later changes of its source. An error here isn't caught and
  // reaches the game in place of the one from `link`.
  fileSystem.writeFile(target, fileSystem.readFile(source));
  return 'copy';
}

/** Logs every access to lock files, since this is where a start of SLASH'EM may fail. */
function traceOperation(fileSystem: PatchedFileSystem, name: 'open' | 'unlink'): void {
  const flag = `__vrlSlashEmStartupTrace_${name}` as const;
  const operation = fileSystem[name] as (path: string, ...rest: unknown[]) => unknown;
  // A second wrapper would log each access twice, so the flag stops it; it is set only where there
  // is an operation to wrap.
  if (fileSystem[flag] || typeof operation !== 'function') return;
  fileSystem[flag] = true;
  const traced = (path: string, ...rest: unknown[]): unknown => {
    if (!isWatchedPath(path)) return operation.call(fileSystem, path, ...rest);
    const state = () => ({ cwd: fileSystem.cwd(), path: describePath(fileSystem, path) });
    console.log(`${LOG_PREFIX} ${name}() attempt`, state());
    try {
      const result = operation.call(fileSystem, path, ...rest);
      console.log(`${LOG_PREFIX} ${name}() success`, state());
      return result;
    } catch (error) {
      console.warn(`${LOG_PREFIX} ${name}() failed`, state(), describeError(error));
      throw error;
    }
  };
  Object.assign(fileSystem, { [name]: traced });
}

function isLockPath(path: unknown): boolean {
  // Upper and lower case count alike, and only the end matters: `PERM_LOCK` matches, `perm_lock.1`
  // doesn't.
  return typeof path === 'string' && /_lock$/i.test(path);
}

function isWatchedPath(path: unknown): boolean {
  // Being watched only adds logs; whether the fallback may act is decided by `isLockPath` alone.
  return isLockPath(path) || (typeof path === 'string' && /^(perm|record)$/i.test(getFileName(path)));
}

function isTooManyLinksError(error: unknown): boolean {
  const { errno, message } = describeError(error);
  // One sign is enough: an error without a number still counts when its text has `EMLINK`, in
  // upper or lower case.
  return errno === 31 || errno === 34 || /too many links|emlink/i.test(message);
}

function describeError(error: unknown): {
  message: string;
  errno: number | null;
  code: string | number | null;
} {
  // Takes whatever was thrown: null gets the message `null`, a plain string is its own message,
  // and an errno given as the text `'31'` comes out as null.
  const { message, errno, code } = (error ?? {}) as { message?: unknown; errno?: unknown; code?: unknown };
  return {
    message: typeof message === 'string' && message !== '' ? message : String(error),
    errno: typeof errno === 'number' ? errno : null,
    code: typeof code === 'string' || typeof code === 'number' ? code : null,
  };
}

function describePath(fileSystem: GameFileSystem, path: string): Record<string, unknown> {
  if (typeof fileSystem.analyzePath !== 'function') return { path, exists: null };
  try {
    const { exists, object } = fileSystem.analyzePath(path);
    // Without a node there is no mode, and both type fields are then null rather than false.
    // Otherwise the mask keeps the file type bits: 0o040755 gives 0o040000, a directory.
    const mode = object?.mode ?? null;
    const isFile = mode === null ? null : fileSystem.isFile(mode);
    return {
      path,
      exists,
      objectMode: mode,
      isDir: mode === null ? null : (mode & 0o170000) === 0o040000,
      isFile,
    };
  } catch (error) {
    // A failed lookup must not throw, or a log line would break the very operation it reports on.
    return { path, exists: null, analyzeError: String(error) };
  }
}

function describeFileSystem(fileSystem: GameFileSystem): Record<string, unknown> {
  const list = (path: string): string[] | string => {
    try {
      return fileSystem.readdir(path).slice(0, LISTED_ENTRIES);
    } catch (error) {
      // A missing `/save` must not stop the install, so the failure itself becomes the logged
      // entry.
      return `readdir-error:${error}`;
    }
  };
  // `perm` and `perm_lock` are relative paths, so `cwd` tells where they were looked up.
  return {
    cwd: fileSystem.cwd(),
    hasSymlink: typeof fileSystem.symlink === 'function',
    hasOpen: typeof fileSystem.open === 'function',
    hasUnlink: typeof fileSystem.unlink === 'function',
    rootEntries: list('/'),
    saveEntries: list('/save'),
    perm: describePath(fileSystem, 'perm'),
    permLock: describePath(fileSystem, 'perm_lock'),
  };
}
