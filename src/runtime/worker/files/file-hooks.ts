import { isCheckpointLevelFileName } from '../../../config/save-names';
import type { GameFileStream, GameFileSystem } from '../game/game-module';
import { getFileName, normalizeRuntimeFsPath } from './game-file-paths';
import type { RootPersistence } from './root-persistence';

// Replaces operations of the file system, which the game's system calls look up at each call. So the host
// learns what the game does to its files.

/** Write access, or the flags to create, empty or append. */
const WRITING_FLAGS = 3 | 64 | 512 | 1024;

/** Makes the game open and unlink its level files at the paths that `remap` gives. */
export function redirectLevelFiles(fileSystem: GameFileSystem, remap: (path: string) => string): void {
  const open = fileSystem.open.bind(fileSystem);
  const unlink = fileSystem.unlink.bind(fileSystem);
  fileSystem.open = (path, ...rest) => open(remap(path), ...rest);
  fileSystem.unlink = (path) => unlink(remap(path));
}

/** Tells `rootFiles` which top-level files the game writes or removes. */
export function watchRootFiles(fileSystem: GameFileSystem, rootFiles: RootPersistence): void {
  const open = fileSystem.open.bind(fileSystem);
  const unlink = fileSystem.unlink.bind(fileSystem);
  fileSystem.open = (path, flags, ...rest) => {
    const stream = open(path, flags, ...rest);
    if (mayWrite(stream, flags) && rootFiles.isChangeByGame(path) && rootFiles.isExistingFile(path)) {
      stream.__vrlRootPersistenceWritable = true;
    }
    return stream;
  };
  fileSystem.unlink = (path) => {
    const isChange = rootFiles.isChangeByGame(path);
    unlink(path);
    if (isChange) rootFiles.noteRemovedFile(path);
  };
}

function mayWrite(stream: GameFileStream, flags: string | number): boolean {
  if (typeof flags === 'string' && /[wa+]/.test(flags)) return true;
  const numericFlags = stream.flags ?? flags;
  return typeof numericFlags === 'number' && (numericFlags & WRITING_FLAGS) !== 0;
}

export interface ClosedFileHandlers {
  saveDirectory: string;
  workingDirectory: string;
  rootFiles: RootPersistence | null;
  onLevelFileClosed: () => void;
}

export function watchClosedFiles(fileSystem: GameFileSystem, handlers: ClosedFileHandlers): void {
  const { saveDirectory, workingDirectory, rootFiles, onLevelFileClosed } = handlers;
  const close = fileSystem.close.bind(fileSystem);
  fileSystem.close = (stream) => {
    const path = normalizeRuntimeFsPath(stream.path, workingDirectory);
    const isLevelFile = path.startsWith(`${saveDirectory}/`) && isCheckpointLevelFileName(getFileName(path));
    const isRootChange =
      Boolean(stream.__vrlRootPersistenceWritable) &&
      Boolean(rootFiles?.isChangeByGame(path)) &&
      Boolean(rootFiles?.isExistingFile(path));
    close(stream);
    if (isLevelFile) onLevelFileClosed();
    if (isRootChange) rootFiles?.noteWrittenFile();
  };
}
