import type { RuntimeVersion } from '../../../config/runtime-version';
import { MemoryFileSystem } from '../../glue/memory-file-system';
import { PersistentDirectoryType } from '../../glue/persistent-directory';
import { RunDependencies } from '../../glue/run-dependencies';
import type { RuntimeCharacterCreation } from '../../protocol';
import type { GameFileSystem, GameModule } from '../game/game-module';
import type { LocalNetHackSession } from '../local-nethack-session';
import { createSessionFixture } from '../session-fixture';
import { reportOf } from './file-sync-queue';
import { readStoredFiles, toPersistedFileBytes } from './stored-files';

// For tests: the files of a build that has no game in it.

const CREATE_AND_WRITE = 577;

export interface StartFilesOptions {
  version?: RuntimeVersion;
  characterCreation?: RuntimeCharacterCreation;
  /** Changes the files before the host sees them. */
  prepare?: (files: GameFileSystem) => void;
  /** Changes the files between the load of the saves and the restore of the scores. */
  beforeRestore?: (files: GameFileSystem) => void;
}

export interface StartedFiles {
  session: LocalNetHackSession;
  files: GameFileSystem;
}

/** The files as a game finds them when its main function runs. */
export async function startFiles(options: StartFilesOptions = {}): Promise<StartedFiles> {
  const { version = '3.6.7', characterCreation, prepare, beforeRestore } = options;
  const { session } = createSessionFixture(version, { characterCreation });
  session.startup.optionEntries = ['checkpoint'];
  const dependencies = new RunDependencies();
  const files: GameFileSystem = new MemoryFileSystem(new PersistentDirectoryType());
  const module: GameModule = {
    FS: files,
    ENV: {},
    addRunDependency: dependencies.add,
    removeRunDependency: dependencies.remove,
  };
  session.host.nethackModule = module;
  prepare?.(files);
  session.files.prepareGameFileSystem(module);
  await dependencies.whenNone();
  beforeRestore?.(files);
  await reportOf((callback) => module.__vrlHydrateRootPersistence?.(callback));
  module.__vrlFlushRootPersistence?.('postRun');
  return { session, files };
}

export function writeGameFile(files: GameFileSystem, path: string, text: string): void {
  const stream = files.open(path, CREATE_AND_WRITE, 0o644);
  files.writeFile(stream.path ?? path, text);
  files.close(stream);
}

/** Null when there is no such file. */
export function readGameFile(files: GameFileSystem, path: string): string | null {
  return files.analyzePath(path).exists ? files.readFile(path, { encoding: 'utf8' }) : null;
}

export function syncGameFiles(files: GameFileSystem): Promise<unknown> {
  return reportOf((callback) => files.syncfs(callback));
}

/** The texts that a database holds, by path. */
export async function readStoredTexts(databaseName: string): Promise<Record<string, string>> {
  const stored = await readStoredFiles({ databaseName, storeName: 'FILE_DATA', databaseVersion: 21 });
  const decoder = new TextDecoder();
  const texts = [...stored].map(([path, record]) => {
    return [path, decoder.decode(toPersistedFileBytes(record) ?? new Uint8Array())] as const;
  });
  return Object.fromEntries(texts);
}
