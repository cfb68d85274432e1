import type { GameFileSystem } from '../game/game-module';

// Replaces operations of the file system, which the game's system calls look up at each call. So the host
// learns what the game does to its files.

const WRITE_ACCESS = 3;

/** Makes the game open and unlink its level files at the paths that `remap` gives. */
export function redirectLevelFiles(fileSystem: GameFileSystem, remap: (path: string) => string): void {
  const open = fileSystem.open.bind(fileSystem);
  const unlink = fileSystem.unlink.bind(fileSystem);
  fileSystem.open = (path, flags) => open(remap(path), flags);
  fileSystem.unlink = (path) => unlink(remap(path));
}

export interface FileChangeHandlers {
  whenWritten: (path: string) => void;
  whenRemoved: (path: string) => void;
}

export function watchFiles(fileSystem: GameFileSystem, handlers: FileChangeHandlers): void {
  const close = fileSystem.close.bind(fileSystem);
  const unlink = fileSystem.unlink.bind(fileSystem);
  fileSystem.close = (stream) => {
    close(stream);
    if (stream.flags & WRITE_ACCESS) handlers.whenWritten(stream.path);
  };
  fileSystem.unlink = (path) => {
    unlink(path);
    handlers.whenRemoved(path);
  };
}
